/*
 * Fetches pages, opens links and saves pictures of the screen. The fetch and the picture are
 * routines that wait across frames, so their results arrive through callbacks and their arguments
 * are taken by value, to outlive the caller's statement.
 */
#include "util/common/web_tools.h"

#include "engine/platform/device.h"
#include "engine/platform/http.h"
#include "engine/widgets/input.h"
#include "util/common/draws.h"

namespace Vellmoor {

namespace {

std::string Query(const WebTools::Parameters& parameters) {
    // Without parameters, a number that no cache has seen yet keeps old pages away.
    if (parameters.empty()) return "?p=" + std::to_string(Draws::GetRandomInt(0, 999'999));
    std::string query;
    for (const auto& [key, value] : parameters) {
        // Gives "?a=1&b=2". Values are escaped but keys are not, so a key must already be fit for
        // a URL.
        query += (query.empty() ? "?" : "&") + key + "=" + engine::EscapeUrl(value);
    }
    return query;
}

}  // namespace

engine::Routine WebTools::HttpGet(std::string path, Parameters parameters,
                                  std::function<void(const std::string&)> callback,
                                  std::function<void(const std::string&)> errCallback) {
    engine::HttpCall call({.url = path + Query(parameters)});
    for (int frame = 0; frame <= 100 && !call.Done().IsDone(); ++frame) co_await engine::NextFrame();

    // Asked once, so that the choice of branch and the message agree. Unlike errCallback, callback
    // is called without a test and must be set.
    bool isTooLate = !call.Done().IsDone();
    if (!isTooLate && call.Answer().Succeeded())
        callback(call.Answer().body);
    else if (errCallback)
        errCallback(isTooLate ? "请求超时" : call.Answer().error);
}

void WebTools::openURL(const std::string& url) {
    engine::OpenLink(url);
}

bool WebTools::openCommentUrl(const std::string& url) {
    openURL(url);
    return false;
}

engine::Routine WebTools::CaptureScreenshot(std::string path,
                                            std::function<void(bool, const std::string&)> callback) {
    // The picture is taken only once the frame has ended, so that it shows the whole of it.
    co_await engine::EndOfFrame();
    engine::Screen* screen = engine::TheInput().GetScreen();
    // Having no screen counts as a failed save, and the callback hears of both in the same way.
    bool isSaved = screen != nullptr && screen->SavePicture(path);
    if (callback) callback(isSaved, isSaved ? path : "截屏出错！");
}

}  // namespace Vellmoor
