// The records of a link as files: one behind the other, the highest byte of each number first.
//     auto records = RecordFiles::SafeLoad<SegRecord>("..._CSeg.bin");
#pragma once

#include <optional>
#include <span>
#include <string>
#include <vector>

#include "rdt/records/link_records.h"

namespace Vellmoor::RecordFiles {

template <class Record>
std::string Dump(std::span<const Record> records);

// No file has no records. One that doesn't hold whole records is logged, and gives nothing.
template <class Record>
std::optional<std::vector<Record>> SafeLoad(const std::string& fileName);

// "Org,Zipped" and a line for each; no text when there is none.
std::string ZipLogCSV(const std::vector<ZipLogItem>& items);

}  // namespace Vellmoor::RecordFiles
