// Web requests. They travel on a thread of their own, and their answers arrive on the main thread:
//     HttpCall call({.url = "https://example.org/news"});
//     co_await call.Done();
//     if (call.Answer().Succeeded()) Show(call.Answer().body);
#pragma once

#include <atomic>
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/loop/completion.h"

namespace Vellmoor::engine {

struct HttpTransfer;

struct HttpFormPart {
    std::string field;
    std::string file;  // the file's name
    std::string bytes;
};

struct HttpRequest {
    std::string url;
    std::string method = "GET";
    std::vector<std::string> headers;  // "Content-Type: application/json"
    std::string body;
    std::vector<HttpFormPart> parts;  // sent as multipart/form-data in place of the body
    float timeout = 0;                // seconds for all of it; 0 sets no limit
    std::string file;                 // takes the answer's body while it arrives; its folder must be there
    size_t mostBytes = 0;             // a longer answer is given up; 0 sets no limit
};

struct HttpAnswer {
    int status = 0;  // 0 when none came, because of the network, the time-out or a cancel
    std::string body;
    std::string error;  // empty on success

    bool Succeeded() const { return error.empty(); }
    bool IsNetworkError() const { return status == 0; }
};

// Main thread only. The request is on its way from the start and is given up when this ends before it.
class HttpCall {
  public:
    explicit HttpCall(HttpRequest request);
    ~HttpCall();
    HttpCall(HttpCall&&) noexcept = default;
    HttpCall& operator=(HttpCall&&) = delete;

    const Completion& Done() const;
    // Empty until it is done.
    const HttpAnswer& Answer() const;
    float Progress() const;  // of the answer, from 0 to 1; 0 as long as its size is unknown
    size_t BytesReceived() const;
    // Done at once, with an error.
    void Cancel();

  private:
    std::shared_ptr<HttpTransfer> transfer_;
};

// For requests that nobody waits for: calls `done` once, on the main thread.
void SendHttp(HttpRequest request, std::function<void(const HttpAnswer&)> done);

// For a thread of its own that can wait: gives the answer, or ends soon after `isGivenUp` was set.
HttpAnswer FetchHttp(HttpRequest request, const std::atomic<bool>& isGivenUp);

// "侠 客" as "%E4%BE%A0%20%E5%AE%A2", to be put into an address.
std::string EscapeUrl(std::string_view text);

}  // namespace Vellmoor::engine
