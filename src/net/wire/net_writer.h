// Writes the body of a request: pairs of key and value with a sign, escaped, behind "?d=".
#pragma once

#include <atomic>
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "base/text.h"
#include "util/container/kt_common.h"

namespace Vellmoor {

struct NetWriterConfig {
    // Whether frames have the form that the game's servers expect. Set once at the start.
    static inline std::atomic<bool> ForceOldProtocol = false;
};

class NetWriter {
  public:
    explicit NetWriter(uint32_t devflag, const Text& deviceId = KTCommon::GetDeviceId());

    const int32_t MsgId;  // the process counts them

    void writeInt32(std::string_view key, int32_t value);
    // A missing text writes nothing, an empty one the key alone.
    void writeString(std::string_view key, Text value);
    // Raw bytes that travel behind the text. Once.
    void WriteBytes(std::string bytes);

    // The finished body. Escapes a save of many megabytes twice, so connections call it on their own thread.
    std::string PostData(bool needLength) const;
    // A whole frame that keeps the connection alive, and the id of the answer that will come.
    static std::string BuildHearbeatPackage(uint32_t devflag, int32_t& msgId);
    std::string Trace() const;  // "key:value " for each pair

  private:
    struct Pair {
        std::string key, value;
        bool isText;
    };
    std::string start_;
    std::vector<Pair> pairs_;
    std::optional<std::string> bytes_;
};

}  // namespace Vellmoor
