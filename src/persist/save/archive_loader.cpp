#include "persist/save/archive_loader.h"

#include "base/format.h"
#include "base/numbers.h"
#include "log/kt_log_manager.h"

namespace Vellmoor {

std::shared_ptr<Saveable> ArchiveLoader::LoadRoot(const SaveClass& rootClass, bool noInitBind) {
    auto rootId = FindRootId(rootClass.fullName);
    if (!rootId) return nullptr;
    auto root = Find(rootClass, *rootId);
    if (root != nullptr && !noInitBind) InitBind(*root);
    return root;
}

std::optional<int32_t> ArchiveLoader::FindRootId(const std::string& rootClass) const {
    for (auto [key, attributes] : archive_) {
        auto name = SaveName::Split(key);
        if (!name) {
            KTLogManager::GetLogger("Booter")->Fatal("存档数据KEY格式不对：{0}", {key});
            return std::nullopt;
        }
        if (name->type == rootClass) return name->id;
    }
    KTLogManager::GetLogger("Booter")->Fatal("存档数据格式不对，找不到类：[{0}]。", {rootClass});
    return std::nullopt;
}

std::shared_ptr<Saveable> ArchiveLoader::Find(const SaveClass& saveClass, int32_t id) {
    auto& known = RecordsOf(saveClass).byId;
    if (auto found = known.find(id); found != known.end()) return found->second;

    auto saveName = SaveName{saveClass.fullName, id}.ToText();
    JsonValue attributes = archive_.Take(saveName);
    if (attributes.IsMissing()) {
        Warn(Format("新版本发现空引用: [{0}]", {saveName}));
        return nullptr;
    }
    if (!attributes.IsTable()) {
        Warn(Format("[{0}] 的数据格式不对。", {saveName}));
        return nullptr;
    }
    return Create(saveClass, id, attributes.AsTable());
}

std::shared_ptr<Saveable> ArchiveLoader::Create(const SaveClass& saveClass, int32_t id, const JsonTable& attributes) {
    const JsonValue* storedId = attributes.Find(Saveable::ATTR_NAME_ID_STR);
    if (storedId == nullptr) {
        Warn(Format("[{0}:{1}] 的数据里面没有ID {2}.", {saveClass.fullName, id, Saveable::ATTR_NAME_ID_STR}));
        return nullptr;
    }
    if (ParseInt(storedId->ToText()) != id) {
        Warn(Format("[{0}:{1}] 中的ID和自身不等。", {saveClass.fullName, id}));
        return nullptr;
    }

    auto record = saveClass.create();
    record->SetId(id);
    record->idChanged_ = false;
    // Known before its children are made: one that refers back to it finds it.
    auto& records = RecordsOf(saveClass);
    records.byId[id] = record;
    records.inOrder.push_back(record);
    record->ReadAttributes(attributes, *this);
    return record;
}

ArchiveLoader::ClassRecords& ArchiveLoader::RecordsOf(const SaveClass& saveClass) {
    for (auto& records : classes_) {
        if (records->saveClass == &saveClass) return *records;
    }
    classes_.push_back(std::make_unique<ClassRecords>());
    classes_.back()->saveClass = &saveClass;
    return *classes_.back();
}

void ArchiveLoader::InitBind(Saveable& root) {
    for (auto& records : classes_) {
        for (auto& record : records->inOrder) {
            if (record.get() != &root) record->InitBind();
        }
    }
    root.InitBind();
}

}  // namespace Vellmoor
