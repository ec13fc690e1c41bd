// Log lines on their way to a service that keeps them, and back to whoever asks for them. Each request is
// signed (request_signature.h).
#pragma once

#include "backend/service_attrs.h"
#include "base/fields.h"

namespace Vellmoor::LogService {

struct LogItem {
    FIELD(int64_t, Time);                // seconds since 1970
    FIELD(std::vector<Text>, Contents);  // a key, its value, the next key ...
};

struct PutLogs : IReturnVoid {
    static constexpr RouteAttribute route{"/logs/put", "POST"};
    FIELD(Text, Project);
    FIELD(Text, LogStore);
    FIELD(Text, Topic);
    FIELD(Text, Source);
    FIELD(std::vector<LogItem>, Logs);
};

struct GetLogsResponse {
    FIELD(std::vector<LogItem>, Logs);
    FIELD(int32_t, Count);
    FIELD(Text, Progress);
};

struct GetLogs : IReturn<GetLogsResponse> {
    static constexpr RouteAttribute route{"/logs/get", "POST"};
    FIELD(Text, Project);
    FIELD(Text, LogStore);
    FIELD(int64_t, From);  // seconds since 1970
    FIELD(int64_t, To);
    FIELD(Text, Query);  // a text that the lines contain
    FIELD(int32_t, Line, 100);
    FIELD(int32_t, Offset);
    FIELD(bool, Reverse);  // the newest first
};

}  // namespace Vellmoor::LogService
