// Log lines that are kept for whoever has the key.
#include <gmock/gmock.h>

#include "engine/platform/files.h"
#include "server/web/log_routes.h"
#include "server/web/raw_web_client.h"
#include "util/common/clocks.h"
#include "util/json/kt_smart_json_extensions.h"

namespace Vellmoor::server {
namespace {

using LogService::GetLogs;
using LogService::PutLogs;
using testing::StartsWith;

// Fills a small store of log lines and finds them again, first directly and then through the web
// route that takes them in. Item and Wanted build a line and a query for the same project and
// store, and the fixture holds a batch of five lines with times 0 to 4. Messages() turns a result
// into a string of its times, so one comparison checks which lines were found and in what order.
// This works because each time is a single digit.
LogService::LogItem Item(int64_t time, const char* message) {
    LogService::LogItem item;
    item.Time = time;
    item.Contents = {"msg", message};
    return item;
}

GetLogs Wanted(const char* query) {
    GetLogs wanted;
    wanted.Project = "p";
    wanted.LogStore = "s";
    wanted.To = 100;
    wanted.Query = query;
    return wanted;
}

struct KeptLines : testing::Test {
    KeptLines() {
        batch.Project = "p";
        batch.LogStore = "s";
        for (int i = 0; i < 5; ++i) batch.Logs.push_back(Item(i, i % 2 == 0 ? "到了\"洛阳\"" : "出发"));
    }
    std::string Messages(const GetLogs& wanted) {
        std::string times;
        for (const auto& line : lines.Find(wanted).Logs) times += std::to_string(line.Time);
        return times;
    }

    PutLogs batch;
    // The store holds eight lines, fewer than two batches.
    LogLines lines{":memory:", 8};
};

TEST_F(KeptLines, AreFoundByTheirTextAndTime) {
    lines.Add(batch);
    EXPECT_EQ(Messages(Wanted("")), "01234");
    EXPECT_EQ(Messages(Wanted("\"洛阳\"")), "024");
    // The query is searched for as plain text, so quotes and SQL words in it find nothing.
    EXPECT_EQ(Messages(Wanted("' OR 1 --")), "");
    auto some = Wanted("");
    some.From = 1;
    some.Line = 2;
    some.Offset = 1;
    // From leaves 1, 2, 3 and 4, Offset skips one and Line takes two: 2 and 3. Reversed, the skip
    // starts from the late end: 4 goes, 3 and 2 stay.
    EXPECT_EQ(Messages(some), "23");
    some.Reverse = true;
    EXPECT_EQ(Messages(some), "32");
    EXPECT_EQ(lines.Find(Wanted("出发")).Logs.at(0).Contents.at(1), "出发");
}

TEST_F(KeptLines, TheOldestGoFirst) {
    lines.Add(batch);
    lines.Add(batch);
    // Ten lines went in, so 0 and 1 of the first batch are gone, and the rest come sorted by time.
    EXPECT_EQ(Messages(Wanted("")), "01223344");
}

TEST_F(KeptLines, ComeFromAndGoToWhoeverHasTheKey) {
    AccessKey key{"me", "secret"};
    WebServer web("127.0.0.1", 0, LogRoutes(lines, key));
    auto body = KTSmartJsonExtensions::KTSmartToJson(batch);
    auto post = [&](const std::string& signature) {
        return RawWebClient::Ask(web.Address(), "POST", "/logs/put", body,
                                 "X-Signature: " + signature + "\r\n");
    };
    EXPECT_THAT(post(""), StartsWith("HTTP/1.1 403"));
    EXPECT_THAT(post(RequestSignature::Sign({"me", "guess"}, UtcNow(), "/logs/put", body)),
                StartsWith("HTTP/1.1 403"));
    // The key is right here, but an hour-old signature is refused too.
    EXPECT_THAT(post(RequestSignature::Sign(key, UtcNow() - std::chrono::hours(1), "/logs/put", body)),
                StartsWith("HTTP/1.1 403"));
    // The refused posts have left nothing behind, so the lines found at the end come from the last
    // post alone.
    EXPECT_EQ(Messages(Wanted("")), "");
    EXPECT_THAT(post(RequestSignature::Sign(key, UtcNow(), "/logs/put", body)), StartsWith("HTTP/1.1 200"));
    EXPECT_EQ(Messages(Wanted("")), "01234");
}

}  // namespace
}  // namespace Vellmoor::server
