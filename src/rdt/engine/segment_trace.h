// A line in the log for each segment, for whoever follows a link step by step.
#pragma once

#include <cstdint>
#include <string_view>

#include "rdt/engine/rto_helper.h"
#include "rdt/engine/segment.h"

namespace Vellmoor {

class IKTLogger;

struct SegmentTrace {
    IKTLogger& logger;
    bool isClient;
    uint32_t displayName;

    void Sent(const Segment& segment, std::string_view payload) const;
    void Received(const SegmentHead& head, std::string_view payload, bool isNew, uint32_t bufferedMax) const;
    void RoundTrip(int64_t rtt, const CRTOHelper& rto) const;
};

}  // namespace Vellmoor
