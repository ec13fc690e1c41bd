// Asks the log service for lines that it keeps, a page at a time. For tools: the caller waits for the answer,
// and hears of every failure.
#pragma once

#include <map>

#include "backend/log_service.h"
#include "base/date_time.h"

namespace Vellmoor {

class Downloader {
  public:
    using QueriedLogs = std::vector<LogService::LogItem>;
    using Dict = std::map<std::string, std::string>;

    static constexpr auto DateTimeFormatString = "yyyy-MM-dd HH:mm:ss";

    // An empty store is the game's own. Times are in UTC.
    static LogService::GetLogsResponse Do(const std::string& store, DateTime start, DateTime end,
                                          const std::string& query, int offset, int lines, bool reverse);
    static LogService::GetLogsResponse Do(const std::string& store, std::string_view start,
                                          std::string_view end, const std::string& query, int offset,
                                          int lines, bool reverse);
    static QueriedLogs DoGetList(const std::string& store, DateTime start, DateTime end,
                                 const std::string& query, int page, int pageSize, bool reverse);
    static QueriedLogs DoGetList(const std::string& store, std::string_view start, std::string_view end,
                                 const std::string& query, int page, int pageSize, bool reverse);

    // Of a key that comes twice in one line, the first value counts.
    static std::vector<Dict> ToDictList(const QueriedLogs& logs);
};

}  // namespace Vellmoor
