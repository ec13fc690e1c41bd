/*
 * Carries log lines from whatever thread writes them to the log service. Write puts them into
 * batches under the lock, and one thread per target takes the oldest batch, turns it into a
 * request, posts it and removes it, or tries again after a pause. Stop and that thread signal each
 * other through the flags beside the queue. At the boot, IceBind must come before ColdBind: the
 * first lets targets be made, the second starts them.
 */
#include "boot/cloud/cloud_log_target.h"

#include "base/process_wide.h"
#include "boot/cloud/cloud_log_settings.h"
#include "boot/cloud/cloud_log_source.h"
#include "boot/cloud/log_service_client.h"
#include "engine/platform/device.h"
#include "log/ali_log_helper.h"
#include "log/cloud/log_with_key.h"
#include "log/describe_error.h"
#include "util/common/clocks.h"
#include "util/common/ext.h"
#include "util/common/string_ext.h"
#include "util/container/container.h"
#include "util/container/kt_common.h"

namespace Vellmoor {

namespace {

constexpr int longestPause = 60;  // seconds
constexpr auto lastTry = std::chrono::seconds(2);

struct OpenedTargets {
    using EndsFirst = void;
    ~OpenedTargets() {
        // One after the other, so each target may use up its own two seconds of waiting.
        for (const auto& target : all) target->Stop();
    }

    std::vector<std::shared_ptr<ALiCloudLogTargetV1>> all;
    bool isStarted = false;
};

}  // namespace

ALiCloudLogTargetV1::ALiCloudLogTargetV1(std::string logStoreUD) : logStoreUD_(std::move(logStoreUD)) {
    AliLogHelper::AliCloudLogTargetEverRunned = true;
    SharedG::BirthDay();
    KTCommon::TryLogInMainThreadInEngine("阿里云日志启动成功");
}

ALiCloudLogTargetV1::~ALiCloudLogTargetV1() {
    Stop();
}

void ALiCloudLogTargetV1::Start() {
    // Settings, source and names must be set before the thread starts, since Fill and
    // CreateLogItem read them without the lock.
    settings_ = IALiCloudBasicSettings::Current();
    source_ = Container::TryResolve<IALiCloudLogSourceAgent>();
    if (!source_) source_ = MakeShared<FixedAliCloudLogSourceAgent>();
    deviceId_ = KTCommon::GetDeviceId();
    sysUserName_ = KTCommon::GetSysUser();
    KTCommon::BasicLog("DeviceID=[{0}] [{1}]", {deviceId_, KTCommon::KTVersion});
    // Set before the thread runs; otherwise a Stop right after the start would take it for ended
    // and give up at once.
    hasEnded_ = false;
    thread_.emplace();
    thread_->Start([this] { Work(); }, "CloudLog");
}

void ALiCloudLogTargetV1::Stop() {
    {
        std::unique_lock guard(lock_);
        ends_ = true;
        gotLines_.notify_all();
        changed_.notify_all();
        // Releases the lock while waiting, so the thread can go on posting. A target that was
        // never started has hasEnded_ true and doesn't wait here.
        changed_.wait_for(guard, lastTry, [this] { return hasEnded_; });
        // From now on WaitForBatch hands out nothing, even if batches are left, and a Put under
        // way is given the same flag.
        isGivenUp_ = true;
    }
    thread_.reset();
}

// --- Gathering, on any thread ---

void ALiCloudLogTargetV1::Write(CloudLine line) {
    // Before the start poster_ is the id of no thread, so no line is turned away here.
    if (std::this_thread::get_id() == poster_.load())
        return;  // what posting logs would have to be posted, too
    std::lock_guard guard(lock_);
    if (ends_) return;
    Add(std::move(line));
    // A thread that is busy posting needs no signal: it looks at the queue again before it waits.
    if (isIdle_) gotLines_.notify_all();
}

void ALiCloudLogTargetV1::Add(CloudLine line) {
    // A sealed batch is being read without the lock and must not grow. With 8 batches of 4095
    // lines, at most 32760 lines are kept.
    bool needsBatch = logRequests_.empty() || logRequests_.back()->isSealed ||
                      logRequests_.back()->lines.size() >= LIMIT_LOG_COUNT;
    if (needsBatch) logRequests_.push_back(std::make_shared<PutLogsRequestEx>(sendSeq_++));
    logRequests_.back()->lines.push_back(std::move(line));
    if (logRequests_.size() <= MostBatches) return;

    // The batch may be on its way just now; the posting thread's own pointer keeps it alive.
    auto lost = logRequests_.front();
    logRequests_.pop_front();
    // Note calls Add again, but the newest batch was begun just above and has room, so no further
    // one is begun and the recursion ends.
    Note(KTLogLevel::Warn,
         StringExt::f("Seq#{0} 积压过久，丢弃了 {1} 条记录。", lost->SeqId, lost->lines.size()));
}

// Goes past Write, which would drop lines of the posting thread and take the lock a second time.
void ALiCloudLogTargetV1::Note(KTLogLevel level, std::string message) {
    Add({UtcNow(), "ALiLog", level, std::move(message)});
}

// --- Posting, on a thread of its own ---

void ALiCloudLogTargetV1::Work() {
    poster_ = std::this_thread::get_id();
    for (int pause = 1; auto batch = WaitForBatch();) {
        if (Post(*batch)) {
            Remove(batch);
            pause = 1;
            continue;
        }
        std::unique_lock guard(lock_);
        if (ends_) break;
        // Stop cuts the pause short, and the loop then makes one more try; if that fails as well,
        // the break above ends it. The pauses run 1, 2, 4, 8, 16, 32 and then 60 seconds, until a
        // success sets them back to 1.
        changed_.wait_for(guard, std::chrono::seconds(pause), [this] { return ends_; });
        pause = std::min(2 * pause, longestPause);
    }
    std::lock_guard guard(lock_);
    // Changed under the lock, so that Stop can't miss it between its check and its wait.
    hasEnded_ = true;
    changed_.notify_all();
}

// Nothing once the end has come and all is posted.
ALiCloudLogTargetV1::Batch ALiCloudLogTargetV1::WaitForBatch() {
    std::unique_lock guard(lock_);
    isIdle_ = true;
    gotLines_.wait(guard, [this] { return !logRequests_.empty() || ends_; });
    isIdle_ = false;
    // The end alone is no reason to leave: batches still queued are handed out until Stop gives
    // up.
    if (logRequests_.empty() || isGivenUp_) return nullptr;
    if (logRequests_.size() > 1) {
        std::vector<std::string> seqs;
        // Newest first: batches 3, 4 and 5 are listed as 5, 4, 3.
        for (const auto& batch : logRequests_) seqs.insert(seqs.begin(), std::to_string(batch->SeqId));
        Note(KTLogLevel::Debug,
             StringExt::f("需要连续提交 {0} 批记录: [{1}]", seqs.size(), StringExt::JoinC(seqs, ", ")));
    }
    // Taken only after the note, which may itself begin a ninth batch and so push out the front
    // one.
    auto oldest = logRequests_.front();
    oldest->isSealed = true;
    return oldest;
}

bool ALiCloudLogTargetV1::Post(PutLogsRequestEx& batch) {
    // Only before the first try, so that a repeated post sends the same items with the same
    // numbers.
    if (batch.PostCount++ == 0) Fill(batch);
    auto tell = [&](const char* result) {
        if (ALiCloudLogTargetV1Config::InternalLogInEngineMainThread)
            KTCommon::TryLogInMainThreadInEngine("阿里云日志 PutLog {0} {1}", {result, batch.lines.size()});
    };
    try {
        if (ALiCloudLogTargetDevTrigger::EnumPutLogException) throw Error("aahqysw");
        // A batch without any item counts as posted, and no request is made. The lock isn't held
        // here, so a slow service doesn't hold up those who write.
        if (!batch.Value.Logs.empty()) LogServiceClient(*settings_).Put(batch.Value, isGivenUp_);
        tell("success");
        return true;
    } catch (const std::exception&) {
        tell("failure");
        std::lock_guard guard(lock_);
        Note(KTLogLevel::Error,
             StringExt::f("{3}..ම..Seq#{0} 第{1}次提交失败, {2} 条记录。ඉ", batch.SeqId, batch.PostCount,
                          batch.lines.size(), DescribeError(std::current_exception())));
        return false;
    }
}

void ALiCloudLogTargetV1::Remove(const Batch& batch) {
    std::lock_guard guard(lock_);
    // By identity and not from the front: Add may have dropped this batch during the post, and
    // then another one stands there.
    std::erase(logRequests_, batch);
}

void ALiCloudLogTargetV1::Fill(PutLogsRequestEx& batch) {
    float allMem = AliLogHelper::CurrentAllMemUse;
    // Without a figure the text stays empty, and addVisible leaves the field out. Both memory
    // figures are taken once for the whole batch.
    allMem_ = allMem > 0 ? FormatOne(allMem, "0.0") : "";
    mem_ = FormatOne(StringExt::ToM(engine::OwnMemory()), "0.0");

    auto& request = batch.Value;
    request.Project = settings_->Project();
    request.LogStore = logStoreUD_.empty() ? settings_->LogStore() : logStoreUD_;
    request.Topic = source_->ApplicationName();
    request.Source = source_->UserName();
    for (const auto& line : batch.lines) {
        auto item = CreateLogItem(batch.SeqId, line);
        if (!item.Contents.empty()) request.Logs.push_back(std::move(item));
    }
}

// Empty for a line that says nothing.
LogService::LogItem ALiCloudLogTargetV1::CreateLogItem(int sendSeq, const CloudLine& line) {
    auto pairs = LogWithKey::FromLegacy(line.message);
    if (pairs.empty()) return {};

    LogService::LogItem item;
    item.Time = static_cast<int64_t>(line.time.UnixSeconds());
    // Contents is a flat list in which each key is followed by its value; both must be added
    // together.
    auto add = [&](const char* key, std::string value) {
        item.Contents.emplace_back(key);
        item.Contents.emplace_back(std::move(value));
    };
    auto addVisible = [&](const char* key, std::string value) {
        if (StringExt::Visible(value)) add(key, std::move(value));
    };
    TimeSpan age = line.time - SharedG::BirthDay();
    addVisible("deviceid", deviceId_);
    add("exeage", StringExt::FormatTimeSpanShort(age, false));
    add("exeageint", std::to_string(std::chrono::duration_cast<std::chrono::seconds>(age).count()));
    add("mem", mem_);
    addVisible("allmem", allMem_);
    add("sendseq", std::to_string(sendSeq));
    // Runs on across batches and needs no lock, being used on the posting thread alone. Lines
    // without fields have returned above and take no number.
    add("seq", std::to_string(logSeq_++));
    add("logtime", Ext::ToBJString(line.time, "yyyy/MM/dd HH:mm:ss.fff"));
    add("logger", line.logger);
    add("loglevel", NameOf(line.level));
    addVisible("os", source_->OS());
    addVisible("app", source_->ApplicationName());
    addVisible("user", source_->UserName());
    add("sysuser", sysUserName_);
    for (auto pair = pairs.rbegin(); pair != pairs.rend(); ++pair) add(pair->Key.c_str(), pair->Value);
    return item;
}

// --- At the boot ---

void CloudLog::IceBind() {
    // Registered even where no service is set, so it must stand before the return.
    Container::Register<IALiCloudLogSourceAgent>([] { return MakeShared<EngineALiCloudLogSourceAgent>(); });
    if (!DefaultALiCloudBasicSettings::AreThere()) return;
    CloudOutput::Install([](const std::string& store) {
        auto& opened = ProcessWide<OpenedTargets>();
        auto target = std::make_shared<ALiCloudLogTargetV1>(store);
        opened.all.push_back(target);
        // Targets made before ColdBind only gather lines until it starts them; later ones start at
        // once.
        if (opened.isStarted) target->Start();
        return target;
    });
}

void CloudLog::ColdBind() {
    auto& opened = ProcessWide<OpenedTargets>();
    opened.isStarted = true;
    for (const auto& target : opened.all) target->Start();
}

}  // namespace Vellmoor
