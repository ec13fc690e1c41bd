#include "persist/save/archive_writer.h"

#include "base/numbers.h"
#include "util/json/json_writer.h"

namespace Vellmoor {

void ArchiveWriter::Enter(std::string_view, Saveable& record) {
    const auto& saveClass = record.GetSaveClass();
    ids_.Add(saveClass, record.Id());

    saveName_ = saveClass.fullName + ":";
    size_t idPlace = saveName_.size();
    AppendText(saveName_, int64_t{record.Id()});
    archive_.Key(saveName_);
    archive_.BeginTable();
    archive_.Key(Saveable::ATTR_NAME_ID_STR);
    archive_.Text(std::string_view(saveName_).substr(idPlace));
    record.WriteAttributes(archive_);
    archive_.EndTable();
}

}  // namespace Vellmoor
