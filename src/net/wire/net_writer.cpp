/*
 * Collects the pairs of a request and joins them only in PostData(), behind a start that holds the
 * message's id. PostData() changes nothing in the writer, so it can be called again. The raw
 * bytes, if there are any, follow the escaped text as they are.
 */
#include "net/wire/net_writer.h"

#include "base/errors.h"
#include "base/process_wide.h"
#include "engine/platform/http.h"
#include "net/wire/net_packer.h"
#include "net/wire/wire_numbers.h"
#include "util/common/string_ext.h"
#include "util/pack/digests.h"

namespace Vellmoor {

namespace {

struct MessageIds {
    std::atomic<int32_t> last = 0;
};

}  // namespace

// The counter is atomic, so writers on different threads get different ids, the first being 1.
// MsgId has to be declared before start_, which is built from it.
NetWriter::NetWriter(uint32_t devflag, const Text& deviceId)
    : MsgId(++ProcessWide<MessageIds>().last),
      start_(StringExt::f("MsgId={0}&Sid=&St=&devflag={1}", MsgId, devflag)) {
    if (!deviceId.IsMissing()) start_ += "&__KTLog_DeviceID=" + deviceId;
}

void NetWriter::writeInt32(std::string_view key, int32_t value) {
    pairs_.push_back({std::string(key), std::to_string(value), false});
}

void NetWriter::writeString(std::string_view key, Text value) {
    if (!value.IsMissing()) pairs_.push_back({std::string(key), std::move(value), true});
}

void NetWriter::WriteBytes(std::string bytes) {
    if (bytes_) throw Error("WriteBytes只能用一次");
    bytes_ = std::move(bytes);
}

std::string NetWriter::PostData(bool needLength) const {
    std::string query = start_;
    for (const auto& pair : pairs_) {
        query += "&" + pair.key + "=";
        query += pair.isText ? engine::EscapeUrl(pair.value) : pair.value;
    }
    // The sign is made from the query with its texts already escaped, and then the whole is
    // escaped again. An "&" inside a text therefore travels as "%2526".
    query += "&sign=" + MD5Utils::Encrypt(query);

    std::string body = "?d=" + engine::EscapeUrl(query);
    if (bytes_) body += "\r\n\r\n" + *bytes_;
    return needLength ? WithLength(body) : body;
}

std::string NetWriter::BuildHearbeatPackage(uint32_t devflag, int32_t& msgId) {
    NetWriter writer(devflag);
    msgId = writer.MsgId;
    writer.writeInt32("actionId", 1);
    return NetPacker::ZipCryptAddLength(NetWriterConfig::ForceOldProtocol, writer.PostData(true), false,
                                        nullptr)
        .data;
}

std::string NetWriter::Trace() const {
    std::string text;
    for (const auto& pair : pairs_) text += pair.key + ":" + pair.value + " ";
    return text;
}

}  // namespace Vellmoor
