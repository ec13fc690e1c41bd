// The log lines that games have sent, the newest million of them. They have a file of their own: however many
// come, the players' saves lose no room by it.
#pragma once

#include <mutex>
#include <string>

#include "backend/log_service.h"
#include "engine/platform/sql.h"

namespace Vellmoor::server {

class LogLines {
  public:
    explicit LogLines(const std::string& file, int64_t most = 1'000'000);

    void Add(const LogService::PutLogs& lines);
    LogService::GetLogsResponse Find(const LogService::GetLogs& wanted);

  private:
    std::mutex lock_;
    const engine::SqlFile file_;
    const int64_t most_;
};

}  // namespace Vellmoor::server
