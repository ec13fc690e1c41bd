// Fetches one text from the first of several mirrors that has it:
//     DownloaderMirrored::GetText<int>({{1, near}, {2, far}}, [](int tag, const std::string& text) {...},
//     failed);
#pragma once

#include <functional>
#include <string>
#include <vector>

#include "base/utf8.h"
#include "engine/loop/routine.h"
#include "engine/platform/http.h"

namespace Vellmoor {

class DownloaderMirrored {
  public:
    // One of the two is called, once. Without a network the other mirrors aren't tried.
    template <class Tag>
    static engine::Routine GetText(
        std::vector<std::pair<Tag, std::string>> urls,
        std::function<void(const Tag& tag, const std::string& text)> callback,
        std::function<void(bool isNetworkError, const std::string& lastError)> error) {
        std::string lastError = "NA";
        for (const auto& [tag, url] : urls) {
            engine::HttpCall call({.url = url});
            co_await call.Done();
            const auto& answer = call.Answer();
            if (answer.IsNetworkError()) co_return error(true, answer.error);
            if (answer.Succeeded() && !Trim(answer.body).empty()) co_return callback(tag, answer.body);
            lastError = answer.error;
        }
        error(false, lastError);
    }
};

}  // namespace Vellmoor
