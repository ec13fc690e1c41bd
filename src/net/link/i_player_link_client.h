// A link as its client has it: with news for whoever wants them, told on the link's own thread.
#pragma once

#include "net/link/link_event.h"
#include "rdt/status/player_link.h"

namespace Vellmoor {

class IPlayerLinkClient : public IPlayerLink {
  public:
    LinkEvent<IPlayerLink&, std::string_view> RecvData;
    LinkEvent<IPlayerLink&, PlayerLinkStatus> Event;
    LinkEvent<IPlayerLink&, std::string_view> RefusedEvent;  // with the server's reasons
};

}  // namespace Vellmoor
