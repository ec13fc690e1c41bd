// Records sent to a web service and read from its answers, against a small server.
#include <gmock/gmock.h>

#include "backend/game_service.h"
#include "backend/id_service.h"
#include "engine/loop/routine.h"
#include "engine/platform/small_web_server.h"
#include "engine/play.h"
#include "net/rest/kt_restful_client.h"
#include "net/rest/request_helper_extensions.h"

namespace Vellmoor {
namespace {

using engine::SmallWebServer;
using testing::HasSubstr;

// Answers posts by their path with fixed bodies, and posts records to those paths to see what
// comes back. A record's answer is taken either from the completion that Post returns, through
// ResultOf, or from a pair of callbacks given to the client. In both cases the test itself must
// run frames until the answer is there, which WaitFor does. A path that no branch knows ends as a
// 404.
std::string Serve(const std::string& request) {
    if (request.starts_with("POST /Room/GetAll "))
        return SmallWebServer::Answer(
            request.find("Bearer t") == std::string::npos ? "{}" : R"({"Rooms":[{"Id":7}]})");
    if (request.starts_with("POST /Upload ")) return SmallWebServer::Answer(R"({"Files":["a", "b"]})");
    if (request.starts_with("POST /broken ")) return SmallWebServer::Answer(R"({"Files":[)");
    if (request.starts_with("POST /User/DeleteMe ")) return SmallWebServer::Answer("gone");
    return SmallWebServer::Answer("", "404 Not Found");
}

class Rest : public engine::Play {
  protected:
    // Has no limit of its own: a condition that never comes true hangs the test.
    void WaitFor(std::function<bool()> happened) {
        while (!happened()) {
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
            Frame();
        }
    }
    template <class Value>
    const Value& ResultOf(const engine::CompletionOf<Value>& answer) {
        // A failed request comes out as an exception, which the EXPECT_THROW checks below rely on.
        WaitFor([&] { return answer.IsDone(); });
        return answer.Result();
    }
    // What came of a post of files: the names in the answer, or "error".
    std::string Upload(const std::string& root, const std::string& branch) {
        // Both callbacks hold a reference to this local, so the function may not return before one
        // of them has written to it.
        std::string came;
        client_.PostWithFiles<IDService::UploadFilesAsGuest>(
            root, branch, {{"plain0", "a", "1"}, {"zipped1", "b", "2"}},
            [&](const IDService::UploadFilesResult& result) {
                came += result.Files.at(0) + result.Files.at(1);
            },
            [&](std::exception_ptr) { came += "error"; });
        WaitFor([&] { return !came.empty(); });
        return came;
    }

    // Declared before the client, so it is destroyed after it.
    SmallWebServer server_{Serve};
    KTRestfulClient client_;
};

TEST_F(Rest, ARequestBringsHomeTheRecordThatItNames) {
    auto url = server_.Url() + "/Room/GetAll";
    // Without the token Serve answers "{}", and a list missing from the answer stays unset instead
    // of failing.
    EXPECT_FALSE(ResultOf(RequestHelperExtensions::Post(url, GameService::GetRoomList())).Rooms);
    engine::HttpRequest prepared{.url = url, .headers = {"Authorization: Bearer t"}};
    EXPECT_EQ(ResultOf(RequestHelperExtensions::Post(prepared, GameService::GetRoomList())).Rooms->at(0).Id,
              7);
    // The answer is no JSON; this record takes it as it stands.
    EXPECT_EQ(
        ResultOf(RequestHelperExtensions::Post(server_.Url() + "/User/DeleteMe", IDService::DeleteMe())).body,
        "gone");
    EXPECT_THROW(ResultOf(RequestHelperExtensions::Post(server_.Url() + "/none", IDService::DeleteMe())),
                 RestError);
    // The JSON breaks off inside its list, so the status is good but the reading fails.
    EXPECT_THROW(
        ResultOf(RequestHelperExtensions::Post(server_.Url() + "/broken", GameService::GetRoomList())),
        FormatError);
}

TEST_F(Rest, ACallbackHearsOneEnd) {
    // The slash between root and branch stands once in the root, and below once in the branch.
    EXPECT_EQ(Upload(server_.Url() + "/", "Upload"), "ab");
    EXPECT_EQ(Upload(server_.Url(), "/none"), "error");
    EXPECT_EQ(Upload(server_.Url(), "/broken"), "error");

    std::string heard;
    auto failed = [&](std::exception_ptr) { heard += "failed"; };
    client_.Post(
        server_.Url(), "/User/DeleteMe", IDService::DeleteMe(), [&] { heard += "done"; }, failed);
    WaitFor([&] { return !heard.empty(); });
    client_.Post(
        server_.Url(), "/User/DeleteMe", IDService::DeleteMe(), [] { throw Error("mine"); }, failed);
    // "done" has four letters, so more than four means that the second post has ended too. Its own
    // callback throws, and that exception goes to the failure callback.
    WaitFor([&] { return heard.size() > 4; });
    EXPECT_EQ(heard, "donefailed");
}

}  // namespace
}  // namespace Vellmoor
