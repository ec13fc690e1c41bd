#include "engine/platform/http.h"

#include <curl/curl.h>

#include "engine/platform/http_thread.h"

namespace Vellmoor::engine {

HttpCall::HttpCall(HttpRequest request) : transfer_(std::make_shared<HttpTransfer>(std::move(request))) {
    SendTransfer(transfer_);
}

HttpCall::~HttpCall() {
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
    size_t expected = transfer_->expected;
    return expected == 0 ? 0 : static_cast<float>(transfer_->received) / static_cast<float>(expected);
}

void HttpCall::Cancel() {
    if (Done().IsDone()) return;
    transfer_->cancelled = true;
    transfer_->Finish({.error = "cancelled"});
}

void SendHttp(HttpRequest request, std::function<void(const HttpAnswer&)> done) {
    auto transfer = std::make_shared<HttpTransfer>(std::move(request));
    transfer->then = std::move(done);
    SendTransfer(transfer);
}

std::string EscapeUrl(std::string_view text) {
    if (text.empty()) return "";  // a length of 0 would have it measured
    std::unique_ptr<char, decltype(&curl_free)> escaped(
        curl_easy_escape(nullptr, text.data(), static_cast<int>(text.size())), curl_free);
    return escaped.get();
}

}  // namespace Vellmoor::engine
