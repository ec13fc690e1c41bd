/*
 * Checks page requests against a small local web server. A request runs as a routine that advances
 * frame by frame, so the tests drive frames themselves until it ends. The server answers with the
 * request line it received, which shows exactly how the parameters were encoded.
 */
#include "util/common/web_tools.h"

#include <gmock/gmock.h>

#include "engine/loop/clock.h"
#include "engine/platform/small_web_server.h"
#include "engine/play.h"

namespace Vellmoor {
namespace {

using engine::SmallWebServer;

std::string Serve(const std::string& request) {
    // The empty answer leaves the request waiting, which the timeout test needs.
    if (request.starts_with("GET /never")) return "";
    auto answer = request.substr(0, request.find(" HTTP"));
    return SmallWebServer::Answer(answer, request.starts_with("GET /missing") ? "404 Not Found" : "200 OK");
}

class HttpGetTest : public engine::Play {
  protected:
    // What the page said, or "error: " and why there is none.
    std::string Get(const std::string& page, WebTools::Parameters parameters) {
        std::string heard;
        auto routine = engine::StartRoutine(WebTools::HttpGet(
            server_.Url() + page, std::move(parameters), [&](const std::string& text) { heard = text; },
            [&](const std::string& error) { heard = "error: " + error; }));
        while (routine.IsRunning()) {
            // The answer arrives in real time while the routine moves in frames; without this
            // pause the frames could run out before the server replies.
            std::this_thread::sleep_for(std::chrono::milliseconds(5));
            Frame();
        }
        return heard;
    }

    SmallWebServer server_{Serve};
};

TEST_F(HttpGetTest, AsksWithItsParametersOrWithANewNumber) {
    // Values are percent-encoded as UTF-8, so the & inside a value becomes %26 and does not begin
    // another parameter.
    EXPECT_EQ(Get("/news", {{"name", "侠 客"}, {"p", "a&b"}}),
              "GET /news?name=%E4%BE%A0%20%E5%AE%A2&p=a%26b");
    EXPECT_THAT(Get("/news", {}), testing::MatchesRegex("GET /news\\?p=[0-9]+"));
}

TEST_F(HttpGetTest, TellsWhyThereIsNoPage) {
    EXPECT_THAT(Get("/missing", {}), testing::HasSubstr("error: HTTP 404"));
    auto before = engine::TheClock().FrameNumber();
    EXPECT_EQ(Get("/never", {}), "error: 请求超时");
    // The timeout is counted in frames, about 100 of them, and not in seconds.
    EXPECT_NEAR(engine::TheClock().FrameNumber() - before, 100, 2);
}

}  // namespace
}  // namespace Vellmoor
