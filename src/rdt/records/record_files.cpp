/*
 * Turns tables of records into bytes and back. Dump and SafeLoad both let a record's Walk name the
 * fields, so one list fixes the order for writing and for reading. DumpSize has to equal the sum
 * of the walked fields' sizes, or SafeLoad would miscount the records and lose its place. Pairs of
 * sizes become CSV text instead.
 */
#include "rdt/records/record_files.h"

#include "engine/platform/files.h"
#include "util/container/kt_utils.h"

namespace Vellmoor::RecordFiles {

template <class Record>
std::string Dump(std::span<const Record> records) {
    std::string bytes;
    bytes.reserve(records.size() * Record::DumpSize);
    // A copy, since Walk isn't const. Each field goes out in its own width: an RTO of 300 becomes
    // the bytes 01 2C.
    for (Record record : records) {
        record.Walk([&bytes](auto field) {
            for (size_t i = sizeof(field); i > 0; --i)
                bytes += static_cast<char>(static_cast<uint32_t>(field) >> (8 * (i - 1)));
        });
    }
    return bytes;
}

template <class Record>
std::optional<std::vector<Record>> SafeLoad(const std::string& fileName) {
    auto bytes = engine::ReadFile(fileName).value_or("");
    // 50 bytes are two SegRecords; 51 are refused.
    if (bytes.size() % Record::DumpSize != 0) {
        KTUtils::LogError("不是有效的" + std::string(Record::fileKind) + "文件: [{0}]", {fileName});
        return std::nullopt;
    }
    std::vector<Record> records(bytes.size() / Record::DumpSize);
    const char* place = bytes.data();
    for (auto& record : records) {
        record.Walk([&place](auto& field) {
            uint32_t number = 0;
            // Without the cast to uint8_t, a signed char from 0x80 up would spread its sign over
            // the higher bytes.
            for (size_t i = 0; i < sizeof(field); ++i) number = number << 8 | static_cast<uint8_t>(*place++);
            field = static_cast<std::remove_reference_t<decltype(field)>>(number);
        });
    }
    return records;
}

// The templates have their bodies in this source file, so a new kind of record needs its own line
// below, or its callers won't link.
#define FILE_OF(Record)                                 \
    template std::string Dump(std::span<const Record>); \
    template std::optional<std::vector<Record>> SafeLoad(const std::string&)
FILE_OF(AppSendRecvRecord);
FILE_OF(SegRecord);
FILE_OF(SegRemoveRecord);
FILE_OF(UDPSendRecord);
FILE_OF(UDPRecvRecord);
#undef FILE_OF

std::string ZipLogCSV(const std::vector<ZipLogItem>& items) {
    if (items.empty()) return "";
    std::string text = "Org,Zipped\r\n";
    for (auto item : items) text += std::to_string(item.Org) + "," + std::to_string(item.Zipped) + "\r\n";
    return text;
}

}  // namespace Vellmoor::RecordFiles
