// A link of the fast line as everybody sees it who doesn't build one: its user, its reports and its records.
#pragma once

#include <any>
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "base/date_time.h"
#include "rdt/datagrams/hand_shake.h"
#include "rdt/records/link_records.h"
#include "rdt/status/player_link_debug_info.h"
#include "rdt/status/player_link_status.h"

namespace Vellmoor {

class RDTLib;

// Who and what it connects.
struct LinkFacts {
    LinkUsage usage;
    DateTime BirthDay;  // in UTC; the first of all days before it has one
    int32_t LoopCount = 0, InstanceSeq = 0;
    uint8_t ClientSessionId = 0;
    uint16_t ServerSessionId = 0;
    std::string ServerEndPoint, ClientEndPoint;  // "127.0.0.1:9004"
};

struct LinkRecords {
    RecordTable<AppSendRecvRecord> App;
    RecordTable<UDPSendRecord> UDPSend;
    RecordTable<UDPRecvRecord> UDPRecv;
};

class IPlayerLink {
  public:
    virtual ~IPlayerLink() = default;

    // False when the link doesn't take it: only a connected one does. What may come later than the rest is
    // `backGround`; a link with a single queue makes no difference.
    virtual bool Send(std::string_view data, bool backGround = false, bool zip = false) = 0;
    // While it is set, what is sent waits, and then leaves together.
    virtual void SetSuspendFlush(bool suspend) = 0;
    virtual void CloseGracefully() = 0;  // once all has arrived
    virtual void CloseForcefully() = 0;  // now

    virtual uint32_t DisplayName() const = 0;  // its number in the logs
    virtual PlayerLinkStatus Status() const = 0;
    virtual std::vector<PlayerLinkStatus> StatusHistory() const = 0;
    virtual std::string VerboseStatus() const = 0;
    virtual int64_t SendingSize() const = 0;  // bytes that the peer hasn't acknowledged yet
    virtual LinkFacts Facts() const = 0;
    virtual const PlayerLinkDebugInfo& DebugInfo() const = 0;
    virtual const std::any& State() const = 0;  // whatever its maker gave it

    // None until it connects. Its figures may be read from any thread.
    virtual RDTLib* Secret() const = 0;
    // Complete once it has ended.
    virtual const LinkRecords& Records() const = 0;
};

// The address without its port, or the other text where there is none.
inline std::string HostOf(std::string_view endPoint, std::string_view otherwise = "NA") {
    auto host = endPoint.substr(0, endPoint.find(':'));
    return std::string(host.find_first_not_of(' ') == host.npos ? otherwise : host);
}

}  // namespace Vellmoor
