/*
 * Starts web requests and shows the main thread how they fare. HttpCall and the thread that
 * carries the requests each hold a share of one HttpTransfer, so either may let go first; SendHttp
 * leaves a callback in it and keeps no share. EscapeUrl stands apart and only prepares text for an
 * address.
 */
#include "engine/platform/http.h"

#include <curl/curl.h>

#include "engine/platform/http_thread.h"

namespace Vellmoor::engine {

HttpCall::HttpCall(HttpRequest request) : transfer_(std::make_shared<HttpTransfer>(std::move(request))) {
    SendTransfer(transfer_);
}

HttpCall::~HttpCall() {
    // transfer_ is null after a move, and the request then belongs to the new owner.
    if (transfer_) Cancel();
}

const Completion& HttpCall::Done() const {
    return transfer_->done;
}
const HttpAnswer& HttpCall::Answer() const {
    return transfer_->answer;
}
size_t HttpCall::BytesReceived() const {
    return transfer_->received;
}

float HttpCall::Progress() const {
    if (Done().IsDone()) return 1;
    // Read once, for the other thread may change it between the test and the division.
    size_t expected = transfer_->expected;
    return expected == 0 ? 0 : static_cast<float>(transfer_->received) / static_cast<float>(expected);
}

void HttpCall::Cancel() {
    if (Done().IsDone()) return;
    // Finish makes the call done without waiting for the thread, which drops the transfer when it
    // next looks at this flag. An answer that still comes is ignored by Finish.
    transfer_->cancelled = true;
    transfer_->Finish({.error = "cancelled"});
}

void SendHttp(HttpRequest request, std::function<void(const HttpAnswer&)> done) {
    auto transfer = std::make_shared<HttpTransfer>(std::move(request));
    transfer->then = std::move(done);
    SendTransfer(transfer);
}

// The web library's own function gives up at 8 MB, and a save that goes to a server is larger.
std::string EscapeUrl(std::string_view text) {
    static constexpr auto stays = [] {
        constexpr std::string_view plain =
            "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789-_.~";
        std::array<bool, 256> found{};
        for (char letter : plain) found[static_cast<uint8_t>(letter)] = true;
        return found;
    }();

    std::string escaped;
    for (char letter : text) {
        auto byte = static_cast<uint8_t>(letter);
        if (stays[byte]) {
            escaped += letter;
        } else {
            constexpr auto digits = "0123456789ABCDEF";
            // "/" is 0x2F, which gives the digits 2 and 15, hence "%2F".
            escaped += {'%', digits[byte >> 4], digits[byte & 15]};
        }
    }
    return escaped;
}

}  // namespace Vellmoor::engine
