// The way of a link's datagrams to its server. A test has a line of its own; the game's is a UDP socket.
#pragma once

#include <functional>
#include <memory>
#include <string>
#include <string_view>

#include "util/pack/net_utils_g.h"

namespace Vellmoor {

class LinkLine {
  public:
    virtual ~LinkLine() = default;
    // Gives the system's error, or 0. What is lost on its way is none.
    virtual int Send(std::string_view datagram) = 0;
};

// Both are called on a thread of the line.
struct LineEars {
    std::function<void(std::string datagram)> hear;
    std::function<void(int error)> fail;  // nothing comes any more
};

// What a link needs of the world.
struct LinkWorld {
    std::function<int64_t()> clock;  // milliseconds that never go back
    // Raises an error when there is no way. Without ears nothing is heard.
    std::function<std::unique_ptr<LinkLine>(const IPEndPoint& server, LineEars ears)> open;

    static LinkWorld Real();
};

}  // namespace Vellmoor
