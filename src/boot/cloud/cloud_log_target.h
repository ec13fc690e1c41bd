// Posts log lines to the log service, beside the frames. Lines are gathered in numbered batches that go one
// after the other, the oldest first; while the service is away the newest ones are kept for later.
#pragma once

#include <condition_variable>
#include <deque>
#include <mutex>

#include "backend/log_service.h"
#include "log/cloud/cloud_output.h"
#include "util/tasks/kt_thread.h"

namespace Vellmoor {

class IALiCloudBasicSettings;
class IALiCloudLogSourceAgent;

struct ALiCloudLogTargetV1Config {
    static inline std::atomic<bool> InternalLogInEngineMainThread = false;  // tells there how each post went
};
struct ALiCloudLogTargetDevTrigger {
    static inline std::atomic<bool> EnumPutLogException = false;  // as if the service were away
};

class ALiCloudLogTargetV1 final : public CloudOutput {
  public:
    static constexpr size_t LIMIT_LOG_COUNT = 4095;
    static constexpr size_t MostBatches = 8;

    explicit ALiCloudLogTargetV1(std::string logStoreUD);
    ~ALiCloudLogTargetV1() override;

    void Write(CloudLine line) override;

    // Lines wait until the services are registered that tell where to and from whom.
    void Start();
    // Tries once more to post what is left, for two seconds.
    void Stop();

  private:
    struct PutLogsRequestEx {
        explicit PutLogsRequestEx(int seqId) : SeqId(seqId) {}

        const int SeqId;
        int PostCount = 0;
        std::vector<CloudLine> lines;
        bool isSealed = false;      // on its way: no line is added any more
        LogService::PutLogs Value;  // made of the lines for the first post
    };
    using Batch = std::shared_ptr<PutLogsRequestEx>;

    // Only under the lock.
    void Add(CloudLine line);
    void Note(KTLogLevel level, std::string message);

    // Only on the thread that posts.
    void Work();
    Batch WaitForBatch();
    bool Post(PutLogsRequestEx& batch);
    void Remove(const Batch& batch);
    void Fill(PutLogsRequestEx& batch);
    LogService::LogItem CreateLogItem(int sendSeq, const CloudLine& line);

    const std::string logStoreUD_;
    Shared<IALiCloudBasicSettings> settings_;
    Shared<IALiCloudLogSourceAgent> source_;
    std::string deviceId_, sysUserName_, mem_, allMem_;
    int logSeq_ = 0;

    std::mutex lock_;
    std::condition_variable gotLines_, changed_;
    std::deque<Batch> logRequests_;  // the oldest first
    int sendSeq_ = 0;
    bool isIdle_ = false, ends_ = false, hasEnded_ = true;
    std::atomic<bool> isGivenUp_ = false;
    std::atomic<std::thread::id> poster_;
    std::optional<KTThread> thread_;  // the last, for it uses the others
};

// Where a service is set, opens the way there for the log.
struct CloudLog {
    static void IceBind();
    static void ColdBind();
};

}  // namespace Vellmoor
