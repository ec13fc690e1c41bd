// What all links of the process have in common. Set before the first of them is made.
#pragma once

#include <atomic>
#include <chrono>
#include <cstdint>
#include <string>

namespace Vellmoor {

struct RDTGlobalOptions {
    static inline int32_t RecvWindow = 1024, SndWindow = 64;  // segments
    static inline uint32_t FastResend = 8;
    static inline uint32_t ACKFlushIntervalClient = 5, ACKFlushIntervalSvr = 0;  // ms
    static inline int32_t ClientUDPBufferSize = 262144, ServerUDPBufferSize = 4194304;
    static inline bool EnableMTUPing = true;
    static inline int32_t ForcedUDPMTU = 508;
    static inline int32_t RDTSegmentPoolSizeInServer = 1048576;  // below 1, each of its engines has its own
    // Bytes that each link spends at least on records of what it did.
    static inline int32_t MinUdpRcvLogMemSize = 0, MinSegLogMemSize = 0, MinAppSendRecvLogMemSize = 0;
    static inline std::string RDTSumUploadHost;  // without one, reports stay here
    static inline bool EnableRDTEncrypt = true;  // the same at both ends
    static inline size_t BufferTraceMaxLength = 32;
    static inline std::chrono::milliseconds MaxTimeNoData = std::chrono::seconds(5);
    static inline std::chrono::milliseconds ExitWaitAfterClosing2 = std::chrono::seconds(1);

    static constexpr int32_t smallestUDPMTU = 508, largestUDPMTU = 1472;
    static constexpr size_t MaxAppSendSize = 65536;

    // Each makes something fail once, and is off again; the trash goes on until it is turned off.
    using Switch = std::atomic<bool>;
    static inline Switch SimuRDTLibInputExceptionClient, SimuRDTLibUpdateExceptionClient;
    static inline Switch SimuRDTLibInputExceptionServer, SimuRDTLibUpdateExceptionServer;
    static inline Switch SimuUdpSendExcetionClient, SimuUdpReceiveExceptionClient, SimuUdpTrashPacketClient;
    static inline Switch SimuRDTUpDataFormatErrorClient, SimuRDTUpDataTypeErrorClient;
};

}  // namespace Vellmoor
