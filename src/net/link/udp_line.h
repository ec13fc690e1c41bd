// A UDP socket that speaks with one peer. Its datagrams are never cut up on their way.
#pragma once

#include <atomic>
#include <optional>

#include "net/link/link_line.h"
#include "util/tasks/kt_thread.h"

namespace Vellmoor {

class UdpLine : public LinkLine {
  public:
    UdpLine(const IPEndPoint& server, LineEars ears);
    ~UdpLine() override;  // nothing is heard any more when it returns
    int Send(std::string_view datagram) override;

  private:
    void Listen() const;

    const LineEars ears_;
    const int socket_;
    std::atomic<bool> ends_ = false;
    std::optional<KTThread> listening_;
};

}  // namespace Vellmoor
