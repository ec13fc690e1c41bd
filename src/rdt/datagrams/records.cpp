/*
 * Puts a head of three bytes before the data that an engine carries, and takes it off again.
 * ConvertAppData2RDTUpData zips on request and then marks the record as APPZIPPED. A reader calls
 * TryUnPackRDTUpData2AppData first, and UnzipAppData on the data of that kind.
 */
#include "rdt/datagrams/records.h"

#include "base/errors.h"
#include "rdt/engine/segment_log.h"
#include "rdt/rdt_global_options.h"
#include "util/common/string_ext.h"
#include "util/pack/bin_op.h"
#include "util/pack/zip.h"

namespace Vellmoor {

namespace {

constexpr size_t headSize = DataPackUtils::RDTUPDATA_PACK_ADDED_SIZE;

// The kind takes byte 0, the number bytes 1 and 2, and the data starts at 3.
std::string RecordOf(RDTUpDataTypeTag type, uint16_t seq, std::string_view data) {
    std::string record(headSize, '\0');
    record[0] = static_cast<char>(type);
    BinOp::EncodeUShort(seq, record, 1);
    return record.append(data);
}

// The size before, then the zipped bytes. Nothing when that isn't shorter, or the size doesn't fit its 16
// bits.
std::optional<std::string> Zipped(std::string_view data, SegmentLog* log) {
    if (data.size() > UINT16_MAX) return std::nullopt;
    auto zipped = Deflate(data, ZipForm::Zlib, 9);
    // Logged before the comparison, so attempts whose result is thrown away count as well.
    if (log != nullptr) log->AddZip(data.size(), zipped.size());
    if (zipped.size() >= data.size()) return std::nullopt;
    std::string size(2, '\0');
    BinOp::EncodeUShort(static_cast<uint16_t>(data.size()), size, 0);
    return size + zipped;
}

}  // namespace

std::string DataPackUtils::ConvertAppData2RDTUpData(RDTUpDataTypeTag type, std::string_view data,
                                                    uint16_t seq, bool tryZip, SegmentLog* zipLog) {
    constexpr size_t most = RDTGlobalOptions::MaxAppSendSize;
    // The limit holds for the data before zipping, however small it might become.
    if (data.size() > most)
        throw Error(StringExt::f("RDT底层不建议发送超大数据: [{0}]>[{1}]", data.size(), most));
    if (tryZip) {
        // The kind that was passed in is replaced, since the kind alone tells the reader to unzip.
        if (auto zipped = Zipped(data, zipLog)) return RecordOf(RDTUpDataTypeTag::APPZIPPED, seq, *zipped);
    }
    return RecordOf(type, seq, data);
}

std::string DataPackUtils::GetCloseSB(uint16_t seq) {
    // The one byte is needed because TryUnPackRDTUpData2AppData refuses a record with nothing
    // behind its head.
    return RecordOf(RDTUpDataTypeTag::CLOSE, seq, "\xFF");
}

std::optional<DataPackUtils::RDTUpData> DataPackUtils::TryUnPackRDTUpData2AppData(std::string_view record) {
    if (record.size() <= headSize) return std::nullopt;
    auto type = static_cast<RDTUpDataTypeTag>(static_cast<uint8_t>(record[0]));
    if (type <= RDTUpDataTypeTag::NONE || type >= RDTUpDataTypeTag::MAX) return std::nullopt;
    // The data is a view into the record and must not outlive its bytes.
    return RDTUpData{type, BinOp::DecodeUShort(record, 1), record.substr(headSize)};
}

std::string DataPackUtils::UnzipAppData(std::string_view data) {
    // Takes the two bytes of the size off the front, which leaves just the zipped stream for
    // Inflate.
    size_t size = BinOp::DecodeUShort(data);
    return Inflate(data, ZipForm::Zlib, size);
}

}  // namespace Vellmoor
