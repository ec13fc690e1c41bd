#include "persist/save/archive_writer.h"

#include <unordered_map>

#include "log/kt_log_manager.h"
#include "persist/save/max_id_utils.h"

namespace Vellmoor {

namespace {

using RecordsById = std::unordered_map<const SaveClass*, std::unordered_map<int32_t, const Saveable*>>;

void GiveIds(Saveable& record, RecordsById& records) {
    if (record.IsIgnoreSubmit()) return;
    const Saveable*& owner = records[&record.GetSaveClass()][record.Id()];
    if (owner == &record) return;
    if (owner != nullptr) {
        auto taken = record.SaveNameG();
        record.SetId(MaxIDUtils::SafetGetNextID(record.GetSaveClass()));
        records[&record.GetSaveClass()][record.Id()] = &record;
        KTLogManager::GetLogger("Submit")->Error("{0} 的ID重复，改为 {1}", {taken, record.SaveNameG()});
    } else {
        owner = &record;
    }
    record.ForEachChild([&](std::string_view, Saveable& child) { GiveIds(child, records); });
}

}  // namespace

void ArchiveWriter::GenAllIDs(Saveable& root) {
    RecordsById records;
    GiveIds(root, records);
}

JsonTable ArchiveWriter::Write(Saveable& root) {
    static uint32_t lastWalk = 0;  // main thread only, as the whole tree
    walk_ = ++lastWalk;
    GenAllIDs(root);
    WriteBelow(root);
    return std::move(archive_);
}

void ArchiveWriter::WriteBelow(Saveable& record) {
    if (record.IsIgnoreSubmit() || std::exchange(record.walk_, walk_) == walk_) return;
    JsonTable attributes;
    attributes.Set(Saveable::ATTR_NAME_ID_STR, std::to_string(record.Id()));
    record.WriteAttributes(attributes);
    archive_.Set(record.SaveNameG(), std::move(attributes));
    record.ForEachChild([this](std::string_view, Saveable& child) { WriteBelow(child); });
}

}  // namespace Vellmoor
