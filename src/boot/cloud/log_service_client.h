// Speaks with the log service, on the calling thread. A request that fails raises a RestError.
#pragma once

#include <atomic>

#include "backend/log_service.h"
#include "backend/request_signature.h"
#include "boot/cloud/cloud_log_settings.h"

namespace Vellmoor {

class LogServiceClient {
  public:
    static constexpr float timeout = 10;  // seconds

    explicit LogServiceClient(const IALiCloudBasicSettings& settings)
        : endPoint_(settings.EndPoint()), key_{settings.AccesskeyId(), settings.AccessKey()} {}

    void Put(const LogService::PutLogs& request, const std::atomic<bool>& isGivenUp) const;
    LogService::GetLogsResponse Get(const LogService::GetLogs& request) const;

  private:
    std::string Post(std::string_view path, std::string body, const std::atomic<bool>& isGivenUp) const;

    std::string endPoint_;
    Vellmoor::AccessKey key_;
};

}  // namespace Vellmoor
