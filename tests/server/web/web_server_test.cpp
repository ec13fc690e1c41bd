// The HTTP side: what routes are told, what clients get, and what no client may do to it.
#include "server/web/web_server.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "base/errors.h"
#include "engine/logged_errors.h"
#include "engine/platform/files.h"
#include "server/web/raw_web_client.h"

namespace Vellmoor::server {
namespace {

using testing::EndsWith;
using testing::HasSubstr;
using testing::StartsWith;

// Runs a web server with a handful of routes and checks the replies as raw text. Tell() writes
// everything a route learns about a request into its answer, so a test reads from the client's
// side what the server understood. The other routes send a file or throw, which shows how results
// and errors become statuses. Ask() sends one request and reads until the server closes; the tests
// for odd requests write to the connection themselves.
WebAnswer Tell(const WebRequest& request) {
    std::string told = request.method + " " + request.path + " by " + request.clientHost + " at " +
                       request.reachedHost + " " + std::string(request.Header("X-Sign")) + "[" +
                       request.body + "]";
    for (const auto& part : request.parts)
        told += "(" + part.field + "," + part.file + "," + part.bytes + ")";
    return {told};
}

class Web : public testing::Test {
  protected:
    std::string Ask(const std::string& method, const std::string& path, const std::string& body = "",
                    const std::string& headers = "") const {
        return RawWebClient::Ask(web_.Address(), method, path, body, headers);
    }

    const std::string file_ = engine::DataFolder() + "/sent.bin";
    // The number after a handler is the largest body in bytes that its route takes. A path that
    // ends in a slash also takes what lies below it. file_ must stay declared first, as a handler
    // reads it.
    const WebServer web_{"127.0.0.1",
                         0,
                         {{"POST", "/tell", Tell, 1000},
                          {"GET", "/below/", Tell},
                          {"GET", "/file", [this](const WebRequest&) { return WebAnswer{.file = file_}; }},
                          {"GET", "/wrong", [](const WebRequest&) -> WebAnswer { throw FormatError("no"); }},
                          {"GET", "/broken", [](const WebRequest&) -> WebAnswer { throw Error("secret"); }}}};
};

TEST_F(Web, ARouteHearsWhatItsClientSays) {
    EXPECT_THAT(Ask("POST", "/tell", "{\"a\":1}", "X-Sign: 7\r\n"),
                EndsWith("POST /tell by 127.0.0.1 at 127.0.0.1 7[{\"a\":1}]"));
    // The path arrives decoded and without its query. The header wasn't sent and reads as empty
    // text, hence nothing before the bracket.
    EXPECT_THAT(Ask("GET", "/below/%E6%9D%8E/a?b=c"),
                EndsWith("GET /below/李/a by 127.0.0.1 at 127.0.0.1 []"));
    // A form arrives as parts and leaves the body empty. The line break inside the first part
    // belongs to its bytes; only the one before a boundary is cut off.
    EXPECT_THAT(
        Ask("POST", "/tell",
            "--x\r\nContent-Disposition: form-data; name=\"plain0\"; filename=\"a.bin\"\r\n\r\n1\r\n2\r\n"
            "--x\r\nContent-Disposition: form-data; name=\"plain1\"; "
            "filename=\"b.bin\"\r\n\r\n3\r\n--x--\r\n",
            "Content-Type: multipart/form-data; boundary=x\r\n"),
        EndsWith("[](plain0,a.bin,1\r\n2)(plain1,b.bin,3)"));
}

TEST_F(Web, SendsFilesAndSaysWhatWentWrong) {
    // The file is looked for at each request, so the same route finds it once it has been written.
    EXPECT_THAT(Ask("GET", "/file"), StartsWith("HTTP/1.1 404"));
    engine::WriteFile(file_, "the file");
    EXPECT_THAT(Ask("GET", "/file"), EndsWith("the file"));

    // A known path with the wrong method is a 404 as well, and so is /below without its slash.
    for (auto [method, path, status] : {std::tuple("GET", "/tell", "404"),
                                        {"GET", "/below", "404"},
                                        {"GET", "/", "404"},
                                        {"GET", "/wrong", "400"}}) {
        EXPECT_THAT(Ask(method, path), StartsWith(std::string("HTTP/1.1 ") + status)) << path;
    }
    // It has to exist before the request, to catch the error that is logged. The client gets a
    // bare 500, and the message goes to the log alone.
    engine::LoggedErrors errors;
    EXPECT_THAT(Ask("GET", "/broken"), AllOf(StartsWith("HTTP/1.1 500"), Not(HasSubstr("secret"))));
    EXPECT_THAT(errors.Take(), testing::ElementsAre(HasSubstr("secret")));
}

TEST_F(Web, NoBodyIsTakenBeyondItsLimit) {
    // The limit itself is still allowed: 1000 bytes pass, 1001 don't.
    EXPECT_THAT(Ask("POST", "/tell", std::string(1000, 'x')), EndsWith("x]"));
    EXPECT_THAT(Ask("POST", "/tell", std::string(1001, 'x')), StartsWith("HTTP/1.1 413"));

    RawWebClient endless(web_.Address());  // says nothing of its length
    endless.Write("POST /tell HTTP/1.1\r\nHost: x\r\nTransfer-Encoding: chunked\r\n\r\n");
    // 64 is hexadecimal for the 100 bytes of each chunk. The loop ends only when a write fails, so
    // the server has to hang up by itself once the body grows too long.
    while (endless.Write("64\r\n" + std::string(100, 'x') + "\r\n")) {
    }
    EXPECT_EQ(endless.ReadAll(), "");

    for (std::string wrong : {"", "\r\n\r\n", "GET", "GET /../../etc/passwd HTTP/1.1\r\n\r\n",
                              "POST /tell HTTP/1.1\r\nContent-Length: -1\r\n\r\n",
                              "POST /tell HTTP/1.1\r\nContent-Length: 99999999999999999999\r\n\r\n"}) {
        // The replies aren't read, and each client leaves at once. What counts is that the server
        // still answers the request below.
        RawWebClient(web_.Address()).Write(wrong);
    }
    EXPECT_THAT(Ask("POST", "/tell", "still here"), HasSubstr("still here"));
}

}  // namespace
}  // namespace Vellmoor::server
