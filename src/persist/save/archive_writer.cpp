#include "persist/save/archive_writer.h"

#include "util/json/json_writer.h"

namespace Vellmoor {

void ArchiveWriter::Enter(std::string_view, Saveable& record) {
    archive_.Key(record.SaveNameG());
    archive_.BeginTable();
    archive_.Key(Saveable::ATTR_NAME_ID_STR);
    archive_.Text(std::to_string(record.Id()));
    record.WriteAttributes(archive_);
    archive_.EndTable();
}

}  // namespace Vellmoor
