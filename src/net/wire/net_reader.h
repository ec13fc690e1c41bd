// Reads a message of the server: its head at once, its body value by value, in the order in which the server
// wrote them. A body that is too short gives 0 or an empty text and an error in the log, so that a newer
// client can read the replies of an older server.
#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "base/date_time.h"
#include "net/wire/net_packer.h"

namespace Vellmoor {

struct RecvPackageHead {
    int32_t ErrorCode = 0;
    int32_t MsgId = 0;  // of the request that is answered
    std::string Description;
    int32_t ActionId = 0;
    std::string StrTime;  // the milliseconds that the server took, in digits

    // Takes the head off the data and leaves the body. False when the sizes don't fit, which is logged.
    static bool TryParse(std::string& data, RecvPackageHead& head);
};

class NetReader {
  public:
    // A frame without its length. What is no message, or needs a crypter where there is none, is an error.
    NetReader(std::string frame, const TDES* crypter);

    const RecvPackageHead& Head() const { return head_; }
    double ServerProcessMS() const;
    // All of it: the newer form leaves what is behind the first bytes to whoever is on the way.
    bool IsEnciphered() const;
    const std::string& Buffer() const { return message_.data; }
    int64_t RecvTicks() const { return recvTicks_; }  // on the engine's clock

    // For the log.
    size_t NetLen() const { return netLen_; }
    size_t DataLen() const { return dataLen_; }
    int32_t ZipMS() const { return message_.zipMS; }
    int32_t CryptMS() const { return message_.cryptMS; }
    std::string ZipEncyptStatus() const;

    uint8_t getByte();
    int8_t getSByte();  // above 127 it raises an IndexError
    int16_t getShort();
    uint16_t getUShort();
    int32_t getInt() { return TryGetInt().value_or(0); }
    int32_t ReverseInt();  // with its bytes the other way round
    uint32_t getUInt();
    int64_t getLong();
    uint64_t getULong();
    float getFloat();
    double getDouble();
    DateTime getDateTime();  // in the player's time zone
    std::string readString() { return TryReadString().value_or(""); }
    std::string ReadBytesWithHeader() { return TryReadBytes(true).value_or(""); }

    // Nothing where the others would give their 0.
    std::optional<int32_t> TryGetInt(bool logError = true);
    std::optional<std::string> TryReadString(bool logError = true);
    std::optional<std::string> TryReadBytes(bool logError = false);

    // A group of values behind its own size; recordEnd() skips those that this client doesn't know. False for
    // a record without content.
    bool recordBegin();
    void recordEnd();
    uint8_t getRecordNumber();  // how many records follow

  private:
    // What the log says when the body or the innermost record ends before the value.
    struct Complaints {
        std::string_view length, record;
    };

    std::optional<std::string_view> Take(int64_t size, Complaints complaints, bool logError = true);
    template <class Number>
    Number Get(Complaints complaints);
    void Complain(std::string_view text) const;
    size_t Left() const { return Buffer().size() - streamPos_; }

    const int64_t recvTicks_;
    const size_t netLen_;
    NetPacker::Packed message_;  // without its head
    const size_t dataLen_;
    RecvPackageHead head_;

    size_t streamPos_ = 0;
    std::vector<size_t> recordEnds_;  // of the records that are being read, the innermost last
};

}  // namespace Vellmoor
