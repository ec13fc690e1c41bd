#include "persist/save/archive_writer.h"

#include "base/numbers.h"
#include "util/json/json_writer.h"

namespace Vellmoor {

void ArchiveWriter::Enter(std::string_view, Saveable& record) {
    const auto& saveClass = record.GetSaveClass();
    ids_[&saveClass].push_back(record.Id());

    text_ = saveClass.fullName;
    text_ += ':';
    size_t idPlace = text_.size();
    AppendText(text_, int64_t{record.Id()});
    archive_.Key(text_);
    archive_.BeginTable();
    archive_.Key(Saveable::ATTR_NAME_ID_STR);
    archive_.Text(std::string_view(text_).substr(idPlace));
    record.WriteAttributes(archive_);
    archive_.EndTable();
}

bool ArchiveWriter::HasRepeatedIds() {
    for (auto& [saveClass, ids] : ids_) {
        std::sort(ids.begin(), ids.end());
        if (std::adjacent_find(ids.begin(), ids.end()) != ids.end()) return true;
    }
    return false;
}

}  // namespace Vellmoor
