/*
 * Unpacks one received frame and hands out its values in order. The constructor undoes the frame
 * and has TryParse() cut off the head, so the read position counts from the start of the body.
 * Apart from getRecordNumber(), the getters get their bytes from Take(), which checks them against
 * the end of the body and of the innermost open record. A broken head throws, while a body that
 * ends early only costs the value.
 */
#include "net/wire/net_reader.h"

#include <algorithm>

#include "base/errors.h"
#include "base/numbers.h"
#include "engine/loop/clock.h"
#include "log/kt_log_manager.h"
#include "net/wire/net_writer.h"
#include "net/wire/wire_numbers.h"
#include "util/container/kt_utils.h"

namespace Vellmoor {

namespace {

const LazyLogger logger("GSOCK");

constexpr size_t lengthSize = sizeof(int32_t);
// Of the calendar, counted from the start of 1970.
constexpr int64_t firstSecond = -DateTime::unixEpoch / DateTime::ticksPerSecond;
constexpr int64_t lastSecond = 253'402'300'799;

// Cuts values off the front of a head.
struct HeadBytes {
    std::string_view left;

    std::string_view Take(size_t size) {
        if (size > left.size()) throw FormatError("数据头不完整。");
        auto taken = left.substr(0, size);
        left.remove_prefix(size);
        return taken;
    }
    int32_t Int() { return NumberAt<int32_t>(Take(lengthSize)); }
    std::string Text() { return std::string(Take(static_cast<size_t>(std::max(Int(), 0)))); }
};

}  // namespace

// The size in front counts itself and must equal that of the data. With 2 bytes of description and
// 2 of time the head is six numbers and 4 bytes of text, 28 in all, so 100 bytes leave a body of
// 72. One to three bytes, or a text longer than the rest, throw instead of giving false.
bool RecvPackageHead::TryParse(std::string& data, RecvPackageHead& head) {
    if (data.empty()) {
        KTUtils::LogError("data为空");
        return false;
    }
    HeadBytes bytes{data};
    int32_t size = bytes.Int();
    if (size < 0 || static_cast<size_t>(size) != data.size()) {
        KTUtils::LogError("★★★★★★★★ nStreamSize[{0}]!=data.Length[{1}]", {size, data.size()});
        return false;
    }
    head.ErrorCode = bytes.Int();
    head.MsgId = bytes.Int();
    head.Description = bytes.Text();
    head.ActionId = bytes.Int();
    head.StrTime = bytes.Text();
    data.erase(0, data.size() - bytes.left.size());
    return true;
}

// Members are set in the order of their declaration: the clock is read before the unpacking, the
// frame is measured before it is moved away, and dataLen_ still counts the head, which TryParse()
// removes afterwards.
NetReader::NetReader(std::string frame, const TDES* crypter)
    : recvTicks_(engine::TheClock().Ticks()),
      netLen_(frame.size() + lengthSize),
      message_(
          NetPacker::DecrypeDezipWithoutLength(NetWriterConfig::ForceOldProtocol, crypter, std::move(frame))),
      dataLen_(message_.data.size()) {
    if (!RecvPackageHead::TryParse(message_.data, head_)) throw FormatError("数据无效，无法Parse。");
}

double NetReader::ServerProcessMS() const {
    return ParseReal(head_.StrTime).value_or(0);
}

bool NetReader::IsEnciphered() const {
    return message_.encrypted && NetWriterConfig::ForceOldProtocol;
}

std::string NetReader::ZipEncyptStatus() const {
    return std::string(message_.zipped ? "小" : "大") + (message_.encrypted ? "黑" : "白");
}

// The view points into Buffer(). A size that is negative or beyond the body leaves the position
// alone, but overrunning a record moves it: with the record's end at 30 and the position at 28, an
// int gives nothing and leaves 32. Further calls fail too until recordEnd() goes back to 30.
std::optional<std::string_view> NetReader::Take(int64_t size, Complaints complaints, bool logError) {
    if (size < 0 || static_cast<size_t>(size) > Left()) {
        if (logError) Complain(complaints.length);
        return std::nullopt;
    }
    auto bytes = std::string_view(Buffer()).substr(streamPos_, static_cast<size_t>(size));
    streamPos_ += bytes.size();

    if (!recordEnds_.empty() && streamPos_ > recordEnds_.back()) {
        if (logError) Complain(complaints.record);
        return std::nullopt;
    }
    return bytes;
}

void NetReader::Complain(std::string_view text) const {
    // A text without arguments is no format.
    logger->Error(text);
}

template <class Number>
Number NetReader::Get(Complaints complaints) {
    auto bytes = Take(sizeof(Number), complaints);
    return bytes ? NumberAt<Number>(*bytes) : Number{};
}

uint8_t NetReader::getByte() {
    return Get<uint8_t>({"长度越界  NetReader: getBYTE ", "记录长度越界 getBYTE"});
}
int8_t NetReader::getSByte() {
    if (Left() > 0 && static_cast<int8_t>(Buffer()[streamPos_]) < 0) throw IndexError("getSByte: above 127");
    return Get<int8_t>({"长度越界  NetReader: getSByte ", "记录长度越界 getSByte"});
}
int16_t NetReader::getShort() {
    return Get<int16_t>({"长度越界 getShort", "记录长度越界 getShort"});
}
uint16_t NetReader::getUShort() {
    return Get<uint16_t>({"长度越界 getUShort", "记录长度越界 getUShort"});
}
uint32_t NetReader::getUInt() {
    return Get<uint32_t>({"长度越界 getUInt", "记录长度越界 getUInt"});
}
int64_t NetReader::getLong() {
    return Get<int64_t>({"长度越界 readInt64", "记录长度越界 readInt64"});
}
uint64_t NetReader::getULong() {
    return Get<uint64_t>({"长度越界 getULong", "记录长度越界 getULong"});
}
float NetReader::getFloat() {
    return Get<float>({"长度越界 getFloat", "记录长度越界 getFloat"});
}
double NetReader::getDouble() {
    return Get<double>({"长度越界 getDouble", "记录长度越界 getDouble"});
}

// The bytes 00 00 01 02 are first read as 0x02010000 and come out as 258.
int32_t NetReader::ReverseInt() {
    auto bytes = BytesOf(getInt());
    std::reverse(bytes.begin(), bytes.end());
    return NumberAt<int32_t>(bytes);
}

std::optional<int32_t> NetReader::TryGetInt(bool logError) {
    auto action = std::to_string(head_.ActionId);
    // Complaints only views these joined texts, which live until the end of this statement.
    auto bytes = Take(lengthSize, {"长度越界 getInt" + action, "记录长度越界 getInt" + action}, logError);
    return bytes ? std::optional(NumberAt<int32_t>(*bytes)) : std::nullopt;
}

DateTime NetReader::getDateTime() {
    auto bytes = Take(sizeof(int64_t), {"长度越界 getDateTime", "记录长度越界 getDateTime"});
    if (!bytes) return {};

    auto seconds = NumberAt<int64_t>(*bytes);
    // Checked before the multiplication, which a wild number of seconds would overflow.
    if (seconds < firstSecond || seconds > lastSecond) {
        Complain("日期越界 getDateTime");
        return {};
    }
    return engine::LocalTime({DateTime::unixEpoch + seconds * DateTime::ticksPerSecond});
}

std::optional<std::string> NetReader::TryReadString(bool logError) {
    auto length = TryGetInt(logError);
    if (!length) return std::nullopt;
    auto text = Take(*length, {"长度越界 getString", "记录长度越界 getString"}, logError);
    return text ? std::optional(std::string(*text)) : std::nullopt;
}

std::optional<std::string> NetReader::TryReadBytes(bool logError) {
    auto length = TryGetInt(logError);
    if (!length) return std::nullopt;
    auto bytes = Take(*length, {"长度越界 getString", "记录长度越界 readBytes"}, logError);
    return bytes ? std::optional(std::string(*bytes)) : std::nullopt;
}

bool NetReader::recordBegin() {
    if (Left() < lengthSize) {
        Complain("长度越界 recordBegin ");
        return false;
    }
    // The size counts its own 4 bytes: when 12 was read and the position is now 20, 8 bytes of
    // content follow and the record ends at 28. 64 bits keep the subtraction from overflowing.
    int64_t content = int64_t{getInt()} - static_cast<int64_t>(lengthSize);
    // A record can't reach past the one around it. After an overrun the position may already be
    // behind that end, and then the new record ends where it begins.
    size_t most = recordEnds_.empty() ? Buffer().size() : std::max(recordEnds_.back(), streamPos_);
    recordEnds_.push_back(std::min(streamPos_ + static_cast<size_t>(std::max<int64_t>(content, 0)), most));
    // An empty record gives false but has left its end for recordEnd() to pop; the early return
    // above leaves none.
    return content > 0;
}

void NetReader::recordEnd() {
    if (recordEnds_.empty()) return;
    streamPos_ = recordEnds_.back();
    recordEnds_.pop_back();
}

uint8_t NetReader::getRecordNumber() {
    if (Left() > 0) return static_cast<uint8_t>(Buffer()[streamPos_++]);
    Complain("长度越界 getRecordNumber");
    return 0;
}

}  // namespace Vellmoor
