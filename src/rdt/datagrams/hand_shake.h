// How two ends get to know each other: the client says what it wants, the server whether it may come in, and
// the client who it is.
#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

#include "base/date_time.h"

namespace Vellmoor {

struct HandShakeData {
    std::string serverEndPoint;  // as the client has reached it
    uint32_t displayName = 0;
    // Wishes: records and traces at the server, too.
    bool traceMe = false;
    int32_t sendlogMaxSize = 0, udpRecvRecordLength = 0;
    DateTime clockBase;
    std::string appHandShakeData;
};

struct HandShakeAnswer {
    bool isAccepted = false;
    std::string clientEndPoint;  // as the server sees it
    std::string appAnswer;
};

// Who uses a link, and what for.
struct LinkUsage {
    std::string RemoteURI, UserName = "NoName", UsageDesc = "NoUsage";
    std::string RDTSumUploadHost;  // gets the report
};

namespace DataPackUtils {

std::string PackHandShakeData(const HandShakeData& data);
std::string PackHandShakeAnswer(const HandShakeAnswer& answer);
std::string GetHandShakeData3(const LinkUsage& usage);

// Nothing for what can't be read.
std::optional<HandShakeData> TryUnpackHandShakeData(std::string_view data);
std::optional<HandShakeAnswer> TryUnpackHandShakeAnswer(std::string_view data);
std::optional<LinkUsage> TryUnpackHandShake3Data(std::string_view data);

// The first handshake in the first segment of a new link, and that segment's time.
struct FirstHandShake {
    HandShakeData data;
    uint32_t ts;
};
std::optional<FirstHandShake> TryUnpackFirstHandShake(std::string_view segments);

}  // namespace DataPackUtils

}  // namespace Vellmoor
