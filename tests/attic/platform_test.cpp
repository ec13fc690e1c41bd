// What the system tells of the machine, and texts from mirrors.
#include <gmock/gmock.h>

#include "attic/downloads/downloader_mirrored.h"
#include "attic/platform/platform_msg_manager.h"
#include "base/errors.h"
#include "engine/platform/small_web_server.h"
#include "engine/play.h"

namespace Vellmoor {
namespace {

using engine::SmallWebServer;

using Platform = engine::Play;

// Before Init the manager gives plain defaults for memory and brightness, while the channel id is
// already there.
TEST_F(Platform, AnswersOnceItIsThere) {
    auto& manager = *PlatformMsgManager::Instance();
    EXPECT_EQ(manager.GetTotalMemory(), 0);
    EXPECT_FALSE(manager.GetOpenAutoBright());
    EXPECT_EQ(manager.GetChannelId(), "tallowmere");
    manager.Init();
    // Kept to show that a second Init leaves the script in place instead of making another.
    auto* script = manager.Script().Get();
    manager.Init();
    EXPECT_EQ(manager.Script().Get(), script);
    EXPECT_GT(manager.GetTotalMemory(), manager.GetUsedMemory());
    EXPECT_GT(manager.GetUsedMemory(), 0);
    EXPECT_FALSE(manager.IsAndroidEmulator());

    // A well-formed message waits in the script until a frame passes. The broken "{" throws at
    // once and is not queued, so one is waiting before Frame and none after it.
    script->OnMessage(R"({"iMsgId":1, "iParam1":80, "strParam1":"x"})");
    EXPECT_THROW(script->OnMessage("{"), FormatError);
    EXPECT_EQ(script->Waiting(), 1u);
    Frame();
    EXPECT_EQ(script->Waiting(), 0u);
}

struct Mirrors : engine::Play {
    // Tags the pages 0, 1, 2 and so on, runs the routine to its end and returns what both
    // callbacks wrote. They append, so a callback that came twice would show in the result.
    std::string Get(const std::vector<std::string>& pages) {
        std::vector<std::pair<int, std::string>> urls;
        for (const auto& page : pages) urls.emplace_back(static_cast<int>(urls.size()), page);
        std::string told;
        auto getting = engine::StartRoutine(DownloaderMirrored::GetText<int>(
            urls, [&](int tag, const std::string& text) { told += std::to_string(tag) + text; },
            [&](bool isNetworkError, const std::string& error) {
                told += (isNetworkError ? "network" : "") + error;
            }));
        // The routine goes on with the frames; the short sleep leaves time for an answer to arrive
        // between them.
        while (getting.IsRunning()) {
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
            Frame();
        }
        return told;
    }
    // The space after each path ends it, so "/text" doesn't also answer for longer paths.
    SmallWebServer server{[](const std::string& request) {
        if (request.starts_with("GET /text ")) return SmallWebServer::Answer("text");
        if (request.starts_with("GET /blank ")) return SmallWebServer::Answer(" \n");
        return SmallWebServer::Answer("", "404 Not Found");
    }};
};

TEST_F(Mirrors, TheFirstThatHasATextGivesIt) {
    auto url = server.Url();
    // Tag 0 gets a 404 and tag 1 only white space, so tag 2 gives its text; tag 3 would too, but
    // isn't told.
    EXPECT_EQ(Get({url + "/none", url + "/blank", url + "/text", url + "/text"}), "2text");
    EXPECT_EQ(Get({url + "/blank", url + "/none"}), "HTTP 404");
    EXPECT_TRUE(Get({"http://127.0.0.1:1/", url + "/text"}).starts_with("network"));
    // Without pages the error callback speaks, and not as a network error.
    EXPECT_EQ(Get({}), "NA");
}

}  // namespace
}  // namespace Vellmoor
