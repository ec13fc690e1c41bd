// Web requests against a real server: what goes out, what comes back, and every way to fail.
#include "engine/platform/http.h"

#include <gmock/gmock.h>

#include "engine/loop/routine.h"
#include "engine/platform/files.h"
#include "engine/platform/small_web_server.h"
#include "engine/platform/threads.h"
#include "engine/play.h"

namespace Vellmoor::engine {
namespace {

using testing::HasSubstr;
using testing::StartsWith;

// Answers by path alone: "GET /news?p=1 HTTP/1.1" gives "/news?p=1". Paths without a rule get
// their own request back as the body, which lets a test read what was really sent.
std::string Serve(const std::string& request) {
    auto path = request.substr(request.find('/'), request.find(" HTTP") - request.find('/'));
    if (path == "/missing") return SmallWebServer::Answer("no such page", "404 Not Found");
    if (path == "/moved") return "HTTP/1.1 302 Found\r\nLocation: /here\r\nContent-Length: 0\r\n\r\n";
    // A redirect that leaves the web for a local file, which a client must not follow.
    if (path == "/to-a-file")
        return "HTTP/1.1 302 Found\r\nLocation: file:///etc/passwd\r\nContent-Length: 0\r\n\r\n";
    if (path == "/large") return SmallWebServer::Answer(std::string(300'000, 'x'));
    // Cut to 500 bytes with the header included, so the 1000 bytes of the body cannot all arrive.
    if (path == "/half") return SmallWebServer::Answer(std::string(1000, 'x')).substr(0, 500);
    // The empty text means that no answer comes; whoever asks for this path has to time out,
    // cancel or give up.
    if (path == "/never") return "";
    return SmallWebServer::Answer(request);
}

class Http : public Play {
  protected:
    // Lets frames pass until the call is done. It has no limit of its own, so a call to "/never"
    // needs a timeout. The answer belongs to the call, which must outlive the reference.
    const HttpAnswer& WaitFor(const HttpCall& call) {
        while (!call.Done().IsDone()) LetAFramePass();
        return call.Answer();
    }
    void LetAFramePass() {
        // The server and the transfer run in real time, so frames alone would only spin.
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
        Frame();
    }

    SmallWebServer server_{Serve};
};

TEST_F(Http, SendsWhatItIsGivenAndBringsTheAnswerHome) {
    // Both calls are under way before either is waited for, so their answers must not get mixed
    // up.
    HttpCall get({.url = server_.Url() + "/news?p=1"});
    HttpCall post({.url = server_.Url() + "/post",
                   .method = "POST",
                   .headers = {"Content-Type: application/json", "Authorization: Bearer x"},
                   .body = "{\"名\":1}"});
    EXPECT_THAT(WaitFor(get).body, StartsWith("GET /news?p=1 HTTP/1.1\r\n"));
    EXPECT_TRUE(get.Answer().Succeeded());
    EXPECT_EQ(get.Answer().status, 200);
    EXPECT_EQ(get.Progress(), 1);
    EXPECT_EQ(get.BytesReceived(), get.Answer().body.size());

    EXPECT_THAT(WaitFor(post).body, StartsWith("POST /post HTTP/1.1\r\n"));
    EXPECT_THAT(post.Answer().body, HasSubstr("Content-Type: application/json\r\n"));
    EXPECT_THAT(post.Answer().body, HasSubstr("Authorization: Bearer x\r\n"));
    // The body follows the empty line that ends the headers, with its UTF-8 bytes unchanged.
    EXPECT_THAT(post.Answer().body, testing::EndsWith("\r\n\r\n{\"名\":1}"));
}

TEST_F(Http, FilesTravelAsPartsOfAForm) {
    HttpCall call({.url = server_.Url() + "/upload",
                   .method = "POST",
                   .parts = {{"zipped0", "App.bin", std::string("a\0b", 3)}, {"plain1", "Seg.bin", "c"}}});
    EXPECT_THAT(WaitFor(call).body, HasSubstr("Content-Type: multipart/form-data; boundary="));
    EXPECT_THAT(call.Answer().body, HasSubstr("form-data; name=\"zipped0\"; filename=\"App.bin\"\r\n"));
    // Nine bytes: two line ends, the three bytes of the file and another line end. The length
    // keeps the zero byte from cutting the text short.
    EXPECT_THAT(call.Answer().body, HasSubstr(std::string("\r\n\r\na\0b\r\n", 9)));
    EXPECT_THAT(call.Answer().body, HasSubstr("form-data; name=\"plain1\"; filename=\"Seg.bin\"\r\n"));
}

// The status is 0 where no whole answer came, and only then is it a network error. A 404 is an
// answer, though it too carries an error text.
TEST_F(Http, EachFailureSaysWhatItWas) {
    struct Case {
        std::string url;
        int status;
        float timeout = 0;
    };
    // "/half" begins like a good answer but still counts as 0, since its body breaks off. File
    // addresses fail both when asked for directly and through a redirect.
    for (const auto& [url, status, timeout] : std::vector<Case>{{server_.Url() + "/missing", 404},
                                                                {server_.Url() + "/to-a-file", 0},
                                                                {server_.Url() + "/half", 0},
                                                                {server_.Url() + "/never", 0, 0.05f},
                                                                {"http://127.0.0.1:1/", 0},
                                                                {"file:///etc/passwd", 0},
                                                                {"nonsense://", 0}}) {
        HttpCall call({.url = url, .timeout = timeout});
        EXPECT_NE(WaitFor(call).error, "") << url;
        EXPECT_EQ(call.Answer().status, status) << url;
        EXPECT_EQ(call.Answer().IsNetworkError(), status == 0) << url;
    }
    // A redirect within the web is followed, and the answer is that of the last address.
    HttpCall moved({.url = server_.Url() + "/moved"});
    EXPECT_THAT(WaitFor(moved).body, StartsWith("GET /here"));
}

TEST_F(Http, CanBeCancelledOrForgotten) {
    HttpCall call({.url = server_.Url() + "/never"});
    { HttpCall forgotten({.url = server_.Url() + "/large"}); }
    EXPECT_FALSE(call.Done().IsDone());
    // The call that was not cancelled still counts as work under way.
    EXPECT_TRUE(IsAnythingBusy());
    call.Cancel();
    // Cancelling ends the call at once, without a frame in between.
    EXPECT_TRUE(call.Done().IsDone());
    EXPECT_EQ(call.Answer().error, "cancelled");
    // This also covers the forgotten call: if it still counted after its object was gone, the game
    // would stay busy.
    EXPECT_FALSE(IsAnythingBusy());
}

TEST_F(Http, ManyTravelAtOnceAndEachIsAnsweredOnceOnTheMainThread) {
    std::multiset<size_t> answers;
    auto mainThread = std::this_thread::get_id();
    for (int i = 0; i < 20; ++i) {
        // The callback holds references to locals of the test, so the test must not end before
        // nothing is busy. The set needs no lock because every callback runs on the main thread.
        SendHttp({.url = server_.Url() + "/large"}, [&](const HttpAnswer& answer) {
            EXPECT_EQ(std::this_thread::get_id(), mainThread);
            answers.insert(answer.body.size());
        });
    }
    while (IsAnythingBusy()) LetAFramePass();
    EXPECT_EQ(answers.count(300'000), 20u);
    // Together with the count above, this shows that no call was answered twice or with a body of
    // another size.
    EXPECT_EQ(answers.size(), 20u);
}

TEST_F(Http, AnAnswerGoesIntoAFileAndHasAnEnd) {
    auto file = DataFolder() + "/answer";
    WriteFile(file, "what was there");
    // The limit is inclusive: exactly 300,000 bytes pass, while 299,999 below are one too few.
    HttpCall whole({.url = server_.Url() + "/large", .file = file, .mostBytes = 300'000});
    EXPECT_TRUE(WaitFor(whole).Succeeded());
    // Bytes are counted even when they go to a file, and the file's former text is replaced, not
    // added to.
    EXPECT_EQ(whole.BytesReceived(), 300'000u);
    EXPECT_EQ(ReadFile(file), std::string(300'000, 'x'));

    // Too long for a file, too long for memory, and a file in a folder that does not exist.
    for (const auto& request : std::vector<HttpRequest>{
             {.url = server_.Url() + "/large", .file = file, .mostBytes = 299'999},
             {.url = server_.Url() + "/large", .mostBytes = 299'999},
             {.url = server_.Url() + "/large", .file = DataFolder() + "/no/folder"},
         }) {
        HttpCall call(request);
        EXPECT_FALSE(WaitFor(call).Succeeded());
        // A failed call hands over no part of the body.
        EXPECT_EQ(call.Answer().body, "");
    }
}

// FetchHttp() blocks the thread that calls it and needs no frames. It looks at the flag while it
// waits, so another thread can end a request that would never be answered.
TEST_F(Http, AThreadOfItsOwnCanWaitAndGiveUp) {
    std::atomic<bool> isGivenUp = false;
    EXPECT_EQ(FetchHttp({.url = server_.Url() + "/large"}, isGivenUp).body.size(), 300'000u);
    EXPECT_EQ(FetchHttp({.url = server_.Url() + "/missing"}, isGivenUp).status, 404);
    std::thread impatient([&] {
        std::this_thread::sleep_for(std::chrono::milliseconds(50));
        isGivenUp = true;
    });
    EXPECT_FALSE(FetchHttp({.url = server_.Url() + "/never"}, isGivenUp).Succeeded());
    impatient.join();
    // Such requests leave nothing behind that counts as busy.
    EXPECT_FALSE(IsAnythingBusy());
}

// The address is taken by value because a coroutine keeps its own copy, while a reference to a
// temporary would dangle after the first wait. The vector is only referred to and must outlive the
// routine.
Routine Fetch(std::string url, std::vector<int>& statuses) {
    for (const char* page : {"/missing", "/here"}) {
        HttpCall call({.url = url + page});
        co_await call.Done();
        statuses.push_back(call.Answer().status);
    }
}

TEST_F(Http, ARoutineWaitsForTheAnswer) {
    std::vector<int> statuses;
    auto fetching = StartRoutine(Fetch(server_.Url(), statuses));
    while (fetching.IsRunning()) LetAFramePass();
    // A 404 ends only its own call; the routine goes on to the next page.
    EXPECT_EQ(statuses, (std::vector{404, 200}));
}

TEST_F(Http, AddressesAreEscaped) {
    // Escaping works byte by byte in UTF-8, so one Chinese character becomes three groups such as
    // %E4%BE%A0. The tilde stays as it is.
    EXPECT_EQ(EscapeUrl("侠 客&a=b/~"), "%E4%BE%A0%20%E5%AE%A2%26a%3Db%2F~");
    EXPECT_EQ(EscapeUrl(""), "");
    EXPECT_EQ(EscapeUrl(std::string(9'000'000, '%')).size(), 27'000'000);  // a save is a text, too
}

}  // namespace
}  // namespace Vellmoor::engine
