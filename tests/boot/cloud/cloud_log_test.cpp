// Log lines on their way to a service outside that comes and goes.
#include <gmock/gmock.h>

#include "backend/request_signature.h"
#include "boot/cloud/cloud_log_target.h"
#include "boot/cloud/downloader.h"
#include "boot/kt_boot_app.h"
#include "engine/platform/files.h"
#include "engine/platform/small_web_server.h"
#include "engine/play.h"
#include "util/common/clocks.h"
#include "util/json/kt_smart_json_extensions.h"

namespace Vellmoor {
namespace {

using engine::SmallWebServer;
using LogService::PutLogs;

// Keeps what is posted to it while it is there.
class CloudLogTest : public engine::Play {
  protected:
    CloudLogTest() {
        // The server is a member and already runs when this body begins, so its address is known.
        // The variables have to be set before a test makes a target or boots.
        setenv("VELLMOOR_LOG_SERVICE", service_.Url().c_str(), 1);
        setenv("VELLMOOR_LOG_KEY", "me:secret of the test", 1);
    }
    ~CloudLogTest() override {
        unsetenv("VELLMOOR_LOG_SERVICE");
        unsetenv("VELLMOOR_LOG_KEY");
    }

    // Answers like the service: 503 while it is away, 403 if the signature doesn't fit the body,
    // and otherwise it keeps the lines. Only a post that is let in counts for the lines, the store
    // and hasSecret_.
    std::string Serve(const std::string& request) {
        if (isAway_) return SmallWebServer::Answer("", "503 Service Unavailable");
        auto body = request.substr(request.find("\r\n\r\n") + 4);
        // 13 is the length of "X-Signature: ", so the signature runs from there to the end of its
        // line.
        auto begin = request.find("X-Signature: ") + 13;
        auto signature = request.substr(begin, request.find("\r\n", begin) - begin);
        if (!RequestSignature::IsGood(signature, {"me", "secret of the test"}, UtcNow(), PutLogs::route.Path,
                                      body))
            return SmallWebServer::Answer("", "403 Forbidden");
        std::lock_guard guard(lock_);
        // Once true it stays true, so one post that carries the secret in the open is enough to be
        // noticed.
        hasSecret_ |= request.find("secret") != request.npos;
        auto post = KTSmartJsonExtensions::KTSmartFromJson<PutLogs>(body);
        EXPECT_LE(post.Logs.size(), ALiCloudLogTargetV1::LIMIT_LOG_COUNT);
        lines_.insert(lines_.end(), post.Logs.begin(), post.Logs.end());
        store_ = post.LogStore;
        return SmallWebServer::Answer("");
    }
    // Contents holds keys and values in turn, such as msg, last. A key without a value at the end
    // is passed over, and a missing key gives "none".
    static std::string Field(const LogService::LogItem& item, std::string_view key) {
        for (size_t i = 0; i + 1 < item.Contents.size(); i += 2) {
            if (item.Contents[i] == key) return item.Contents[i + 1];
        }
        return "none";
    }
    // All lines that have arrived, once one says so.
    std::vector<LogService::LogItem> LinesUpTo(const std::string& message) {
        auto saysSo = [&](const auto& line) { return Field(line, "msg") == message; };
        // The sleep stands in the loop's head so that it runs after the guard is gone; otherwise
        // Serve could hardly get at the lock. Only lines that are new since the last look are
        // checked, but all are returned. There is no time limit, so ask for a line that is sure to
        // come.
        for (size_t seen = 0;; std::this_thread::sleep_for(std::chrono::milliseconds(1))) {
            std::lock_guard guard(lock_);
            auto fresh = lines_.begin() + static_cast<ptrdiff_t>(seen);
            if (std::any_of(fresh, lines_.end(), saysSo)) return lines_;
            seen = lines_.size();
        }
    }

    std::atomic<bool> isAway_ = false;
    std::mutex lock_;
    std::vector<LogService::LogItem> lines_;
    std::string store_;  // of the last post
    bool hasSecret_ = false;
    // Declared last, so it goes first, before the lock and the lines that Serve uses.
    SmallWebServer service_{[this](const std::string& request) { return Serve(request); }};
};

// The logger is "Test", which tells these lines from those the target writes itself.
CloudLine Line(std::string message, DateTime time = UtcNow()) {
    return {time, "Test", KTLogLevel::Info, std::move(message)};
}

TEST_F(CloudLogTest, WhileTheServiceIsAwayNothingIsLostOrMixedUp) {
    ALiCloudLogTargetV1 target("");
    target.Start();
    isAway_ = true;
    for (int i = 0; i < 5000; ++i) target.Write(Line(std::to_string(i)));
    isAway_ = false;
    target.Write(Line("last"));

    int next = 0, seq = 0;
    for (const auto& line : LinesUpTo("last")) {
        EXPECT_EQ(Field(line, "seq"), std::to_string(seq++));
        // Every line has a seq without gaps, also those of the target, but the numbers are only in
        // the lines of "Test". The bound leaves out "last", which comes from the same logger and
        // is no number.
        if (Field(line, "logger") == "Test" && next < 5000)
            EXPECT_EQ(Field(line, "msg"), std::to_string(next++));
    }
    EXPECT_EQ(next, 5000);
    EXPECT_FALSE(hasSecret_);
}

TEST_F(CloudLogTest, OfTooMuchTheOldestGoesAndALineSaysSo) {
    ALiCloudLogTargetV1 target("");
    constexpr size_t most = ALiCloudLogTargetV1::MostBatches * ALiCloudLogTargetV1::LIMIT_LOG_COUNT;
    // One line more than there is room for. The target starts only afterwards, so nothing can
    // leave in the meantime.
    for (size_t i = 0; i <= most; ++i) target.Write(Line(std::to_string(i)));
    target.Start();
    auto lines = LinesUpTo(std::to_string(most));
    // A whole batch goes, not a single line. As the lines count from 0, the first one left bears
    // the size of a batch as its number.
    EXPECT_EQ(Field(lines[0], "msg"), std::to_string(ALiCloudLogTargetV1::LIMIT_LOG_COUNT));
    LinesUpTo("Seq#0 积压过久，丢弃了 4095 条记录。");
}

TEST_F(CloudLogTest, ALineCarriesWhoWroteItAndItsOwnFields) {
    ALiCloudLogTargetV1 target("mine");
    target.Start();
    // 90061 seconds are 86400 + 3600 + 60 + 1: one day, one hour, one minute and one second. The
    // marked part at the front becomes fields, user and city, and only what follows it stays as
    // the message.
    target.Write(Line("☸→✄user✄7✄city✄洛阳✄←☸到了", SharedG::BirthDay() + std::chrono::seconds(90'061)));
    target.Stop();  // posts what is left
    EXPECT_EQ(store_, "mine");
    ASSERT_EQ(lines_.size(), 1u);
    const auto& line = lines_[0];
    EXPECT_EQ(Field(line, "exeage"), "1天01小时01分1秒");
    EXPECT_EQ(Field(line, "exeageint"), "90061");
    EXPECT_EQ(Field(line, "msg"), "到了");
    auto dict = Downloader::ToDictList({line}).at(0);
    EXPECT_EQ(dict["city"], "洛阳");
    EXPECT_EQ(dict["loglevel"], "Info");
}

TEST_F(CloudLogTest, TheConfigurationLeadsThere) {
    // The configuration has to lie there before IceBind. Only "analytics" has a rule, so "Other"
    // isn't enabled for Debug.
    engine::WriteFile(engine::DataFolder() + "/Jotwell/Jotwell.xml",
                      "<log layout=\"{message}\"><cloud name=\"cloud\"/>"
                      "<rule logger=\"analytics\" levels=\"Debug\" to=\"cloud\"/></log>");
    KTBootApp::IceBind();
    KTBootApp::ColdBind(nullptr);
    KTLogManager::GetLogger("analytics")->Debug("heard");
    EXPECT_FALSE(KTLogManager::GetLogger("Other")->IsDebugEnabled());
    LinesUpTo("heard");
    engine::RemoveFile(engine::DataFolder() + "/Jotwell/Jotwell.xml");
}

TEST_F(CloudLogTest, WithoutAServiceNothingIsWrittenForIt) {
    // The constructor has set the key. Without it the target takes nothing, although the rule
    // would lead there from Debug on.
    unsetenv("VELLMOOR_LOG_KEY");
    engine::WriteFile(
        engine::DataFolder() + "/Jotwell/Jotwell.xml",
        "<log layout=\"{message}\"><cloud name=\"cloud\"/><rule levels=\"Debug\" to=\"cloud\"/></log>");
    KTBootApp::IceBind();
    EXPECT_FALSE(KTLogManager::GetLogger("analytics")->IsDebugEnabled());
    engine::RemoveFile(engine::DataFolder() + "/Jotwell/Jotwell.xml");
}

}  // namespace
}  // namespace Vellmoor
