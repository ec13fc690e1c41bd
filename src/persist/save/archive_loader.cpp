/*
 * Rebuilds records by recursion: Find() looks up an entry, Create() makes its record, and the
 * record's ReadAttributes() comes back to Find() for its children. An entry changes from a table
 * to the record's index in records_ as soon as the record exists, so shared and circular
 * references end at the same object. LoadRoot() comes first; RaiseIds() and InitBind() then go
 * through the records, which Remember() has grouped by class.
 */
#include "persist/save/archive_loader.h"

#include <ostream>

#include "base/format.h"
#include "base/numbers.h"
#include "log/kt_log_manager.h"
#include "persist/save/max_id_utils.h"

namespace Vellmoor {

namespace {

// No tree of the game comes near it, but a damaged archive might run on for ever.
constexpr int deepestTree = 512;

}  // namespace

std::shared_ptr<Saveable> ArchiveLoader::LoadRoot(const SaveClass& rootClass, std::ostream* order) {
    order_ = order;
    auto id = GetRootId(rootClass);
    if (!id) return nullptr;
    auto root = Find(rootClass, *id);

    JsonTable rest;
    // What still isn't a number was never reached. This can be told after the whole tree is
    // loaded, not before.
    for (auto [saveName, entry] : archive_) {
        if (!entry.IsNumber()) rest.Set(saveName, std::move(entry));
    }
    // The constructor set next_ for the table that is replaced here, so one loader loads one root.
    archive_ = std::move(rest);
    return root;
}

std::optional<int32_t> ArchiveLoader::GetRootId(const SaveClass& rootClass) const {
    auto logger = KTLogManager::GetLogger("Booter");
    // The first key of the root's class decides. A malformed key before it ends the search, and
    // keys behind it aren't looked at.
    for (auto [key, attributes] : archive_) {
        auto name = SaveName::Split(key);
        if (!name) {
            logger->Fatal("存档数据KEY格式不对：{0}", {key});
            return std::nullopt;
        }
        if (name->type == rootClass.fullName) return name->id;
    }
    logger->Fatal("存档数据格式不对，找不到类：[{0}]。", {rootClass.fullName});
    return std::nullopt;
}

// An entry whose record is made holds the record's number instead of its attributes.
std::shared_ptr<Saveable> ArchiveLoader::Find(const SaveClass& saveClass, int32_t id) {
    // Built in a member, whose memory serves again for the next name. A nested Find() overwrites
    // it.
    saveName_ = saveClass.fullName;
    saveName_ += ':';
    AppendText(saveName_, int64_t{id});

    auto* entry = id > 0 ? FindEntry() : nullptr;  // ids count from 1
    if (entry == nullptr || !(entry->IsTable() || entry->IsNumber())) {
        Warn(Format("新版本发现空引用: [{0}]", {saveName_}));
        return nullptr;
    }
    // A table is still to be made into a record; a number stands for one that was made, or that
    // failed.
    return entry->IsTable() ? Create(saveClass, id, *entry) : Made(saveClass, id, entry->As<int64_t>());
}

// The number may also come from a damaged archive.
std::shared_ptr<Saveable> ArchiveLoader::Made(const SaveClass& saveClass, int32_t id, int64_t number) const {
    // Also catches the -1 that Create() leaves in an entry which it turned down, so it isn't tried
    // again.
    if (number < 0 || static_cast<size_t>(number) >= records_.size()) return nullptr;
    const auto& record = records_[static_cast<size_t>(number)];
    // A number within the range may still belong to another record, which would then be taken for
    // the wrong class.
    return &record->GetSaveClass() == &saveClass && record->id_ == id ? record : nullptr;
}

// Archives are written in the order in which they are read: mostly it is the next one.
JsonValue* ArchiveLoader::FindEntry() {
    while (next_ != archive_.end() && (*next_).value.IsNumber()) ++next_;
    if (next_ != archive_.end() && (*next_).key == saveName_) {
        auto* entry = &(*next_).value;
        ++next_;
        return entry;
    }
    // Out of order, so it is searched by name. The place of next_ stays, and the order can be
    // picked up there again.
    return archive_.Find(saveName_);
}

std::shared_ptr<Saveable> ArchiveLoader::Create(const SaveClass& saveClass, int32_t id, JsonValue& entry) {
    // The attributes are taken out first, because the entry is about to hold a number. The -1
    // remains if a check below fails.
    auto attributes = std::move(entry).AsTable();
    entry = -1;
    const auto* storedId = attributes.Find(Saveable::ATTR_NAME_ID_STR);
    if (storedId == nullptr) {
        Warn(Format("[{0}:{1}] 的数据里面没有ID {2}.", {saveClass.fullName, id, Saveable::ATTR_NAME_ID_STR}));
        return nullptr;
    }
    // An ID that is no number differs from every id, and is turned down here as well.
    if (ParseInt(storedId->ToText()) != id) {
        Warn(Format("[{0}:{1}] 中的ID和自身不等。", {saveClass.fullName, id}));
        return nullptr;
    }
    // The root has depth 0, so 512 levels fit and the next one throws, before the recursion can
    // use up the stack.
    if (depth_ == deepestTree) throw FormatError("the archive is nested too deeply at " + saveName_);
    // Written before the children are read, whose names take the place of this one in saveName_.
    if (order_ != nullptr) *order_ << std::string(static_cast<size_t>(depth_), '\t') << saveName_ << '\n';

    auto record = saveClass.create();
    // Set before Remember(), which compares it with the highest id of the class.
    record->id_ = id;
    // Known before its children are made: one that refers back to it finds it.
    entry = records_.size();
    // Puts the record at the index that the entry has just received: the third record gets 2.
    Remember(record);
    ++depth_;
    record->ReadAttributes(attributes, *this);
    --depth_;
    return record;
}

void ArchiveLoader::Remember(const std::shared_ptr<Saveable>& record) {
    records_.push_back(record);
    // For a known class this changes nothing and returns its place. For a new one, the place is
    // the index of the group added next.
    auto [place, isNew] = classPlaces_.emplace(&record->GetSaveClass(), classes_.size());
    if (isNew) classes_.emplace_back();
    auto& ofClass = classes_[place->second];
    ofClass.highestId = std::max(ofClass.highestId, record->id_);
    // A bare pointer is enough, as records_ owns the record.
    ofClass.records.push_back(record.get());
}

void ArchiveLoader::RaiseIds() const {
    // A group is created together with its first record, so front() exists.
    for (const auto& [highestId, records] : classes_)
        MaxIDUtils::ResetMaxID(records.front()->GetSaveClass().fullName, highestId);
}

void ArchiveLoader::InitBind(Saveable& root) const {
    for (const auto& [highestId, records] : classes_) {
        for (auto* record : records) {
            // Left out here, or the root would be bound twice.
            if (record != &root) record->InitBind();
        }
    }
    root.InitBind();
}

}  // namespace Vellmoor
