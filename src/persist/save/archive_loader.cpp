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

std::shared_ptr<Saveable> ArchiveLoader::LoadRoot(const SaveClass& rootClass) {
    auto id = GetRootId(rootClass, archive_);
    return id ? Find(rootClass, *id) : nullptr;
}

std::optional<int32_t> ArchiveLoader::GetRootId(const SaveClass& rootClass, const JsonTable& archive) {
    auto logger = KTLogManager::GetLogger("Booter");
    for (auto [key, attributes] : archive) {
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

std::shared_ptr<Saveable> ArchiveLoader::Find(const SaveClass& saveClass, int32_t id) {
    const auto& known = RecordsOf(saveClass).byId;
    if (auto found = known.find(id); found != known.end()) return found->second;

    auto saveName = SaveName{saveClass.fullName, id}.ToText();
    auto attributes = archive_.Take(saveName);
    if (!attributes.IsTable()) {
        Warn(Format("新版本发现空引用: [{0}]", {saveName}));
        return nullptr;
    }
    if (order_ != nullptr) *order_ << std::string(static_cast<size_t>(depth_), '\t') << saveName << '\n';
    return Create(saveClass, id, std::move(attributes).AsTable());
}

std::shared_ptr<Saveable> ArchiveLoader::Create(const SaveClass& saveClass, int32_t id,
                                                JsonTable attributes) {
    const auto* storedId = attributes.Find(Saveable::ATTR_NAME_ID_STR);
    if (storedId == nullptr) {
        Warn(Format("[{0}:{1}] 的数据里面没有ID {2}.", {saveClass.fullName, id, Saveable::ATTR_NAME_ID_STR}));
        return nullptr;
    }
    if (ParseInt(storedId->ToText()) != id) {
        Warn(Format("[{0}:{1}] 中的ID和自身不等。", {saveClass.fullName, id}));
        return nullptr;
    }
    if (depth_ == deepestTree) throw FormatError("the archive is nested too deeply at " + saveClass.fullName);

    auto record = saveClass.create();
    record->id_ = id;
    // Known before its children are made: one that refers back to it finds it.
    auto& records = RecordsOf(saveClass);
    records.byId.emplace(id, record);
    records.inOrder.push_back(record.get());
    records.highestId = std::max(records.highestId, id);
    ++depth_;
    record->ReadAttributes(attributes, *this);
    --depth_;
    return record;
}

ArchiveLoader::RecordsOfClass& ArchiveLoader::RecordsOf(const SaveClass& saveClass) {
    for (auto& records : classes_) {
        if (records->saveClass == &saveClass) return *records;
    }
    classes_.push_back(std::make_unique<RecordsOfClass>());
    classes_.back()->saveClass = &saveClass;
    return *classes_.back();
}

void ArchiveLoader::RaiseIds() const {
    for (const auto& records : classes_)
        MaxIDUtils::ResetMaxID(records->saveClass->fullName, records->highestId);
}

void ArchiveLoader::InitBind(Saveable& root) const {
    for (const auto& records : classes_) {
        for (auto* record : records->inOrder) {
            if (record != &root) record->InitBind();
        }
    }
    root.InitBind();
}

}  // namespace Vellmoor
