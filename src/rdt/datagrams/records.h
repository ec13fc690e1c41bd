// What the engines carry whole: a kind, a number, and at least one byte of it.
#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

#include "base/enum_names.h"

namespace Vellmoor {

class SegmentLog;

NAMED_ENUM(RDTUpDataTypeTag, NONE, HANDSHAKE1, HANDSHAKE2, HANDSHAKE3, CLOSE, APP, APPZIPPED, MAX);

namespace DataPackUtils {

inline constexpr size_t RDTUPDATA_PACK_ADDED_SIZE = 3;

// With `tryZip` the data is zipped where that makes it shorter.
std::string ConvertAppData2RDTUpData(RDTUpDataTypeTag type, std::string_view data, uint16_t seq,
                                     bool tryZip = false, SegmentLog* zipLog = nullptr);
std::string GetCloseSB(uint16_t seq);

struct RDTUpData {
    RDTUpDataTypeTag type;
    uint16_t seq;
    std::string_view data;
};
// Nothing for what is no record.
std::optional<RDTUpData> TryUnPackRDTUpData2AppData(std::string_view record);
// Raises an error for what isn't zipped, or is longer than it says.
std::string UnzipAppData(std::string_view data);

}  // namespace DataPackUtils

}  // namespace Vellmoor
