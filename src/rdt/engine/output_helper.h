// Packs segments one behind the other, as many as a datagram holds.
#pragma once

#include <cstdint>
#include <functional>
#include <string>
#include <string_view>

#include "rdt/engine/segment.h"

namespace Vellmoor {

class COutputHelper {
  public:
    // Gets the segments of one datagram, which last until it returns. If it raises an error, they go out with
    // the next one.
    using Output = std::function<void(uint32_t udpSeq, std::string_view segments)>;

    explicit COutputHelper(Output output) : output_(std::move(output)) {}

    void Add(const SegmentHead& head, std::string_view payload, size_t mtu) {
        size_t place = Prepare(IRDT_OVERHEAD + payload.size(), mtu);
        head.EncodeHeader(buffer_.data() + place);
        payload.copy(buffer_.data() + place + IRDT_OVERHEAD, payload.size());
    }
    void Flush() {
        if (buffer_.empty()) return;
        output_(currentUDPSendSeq_, buffer_);
        ++currentUDPSendSeq_;
        buffer_.clear();
    }
    // Of the datagram that is being packed.
    uint32_t CurrentUDPSendSeq() const { return currentUDPSendSeq_; }

  private:
    size_t Prepare(size_t size, size_t mtu) {
        if (buffer_.size() + size > mtu) Flush();
        size_t place = buffer_.size();
        buffer_.resize(place + size);
        return place;
    }

    const Output output_;
    std::string buffer_;
    uint32_t currentUDPSendSeq_ = 0;
};

}  // namespace Vellmoor
