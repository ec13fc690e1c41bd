#include "persist/save/saveable_pojo.h"

#include "base/format.h"
#include "log/kt_log_manager.h"
#include "persist/save/attribute_text.h"

namespace Vellmoor {

namespace {

SavedMark& MarkOf(const Field& field, const Saveable* record) {
    // Reading marks what it makes part of the save, also in a record that is otherwise only read.
    return SavedAccessOf(field).mark(const_cast<void*>(field.In(static_cast<const void*>(record))));
}

// Neither an empty list nor an empty place for a child is part of an archive.
bool IsSaved(const Field& field, const SaveablePojo* record) {
    const void* place = field.In(static_cast<const void*>(record));
    if (HoldsChildren(field)) return SavedAccessOf(field).childCount(place) > 0;
    if (field.type.kind == FieldKind::List) return field.type.list->count(place) > 0;
    return MarkOf(field, record).present;
}

// True when the text of this list or child is not the one that was sent last; notes it as sent.
bool IsNews(const Field& field, void* place, const std::string& text) {
    const SavedAccess& access = SavedAccessOf(field);
    if (access.sent == nullptr) return true;
    size_t hash = std::hash<std::string>()(text);
    return std::exchange(access.sent(place), hash) != hash;
}

}  // namespace

void SaveablePojo::WriteAttributes(JsonTable& attributes) const {
    for (const Field& field : GetSaveClass().fields()) {
        if (IsSaved(field, this)) attributes.Set(field.key, AttributeText(field, field.In(this)));
    }
}

void SaveablePojo::ReadAttributes(const JsonTable& attributes, RecordSource& records) {
    const Fields& fields = GetSaveClass().fields();
    const std::string saveName = SaveNameG();
    for (auto [key, value] : attributes) {
        if (key == ATTR_NAME_ID_STR) continue;
        const Field* field = fields.Find(key);
        if (field == nullptr) {
            records.Warn(Format("程序编写错误或者数据错误：[{0}] ：在类定义里面找不到属性 [{1}]。", {saveName, key}));
            continue;
        }
        void* place = field->In(this);
        std::string text = value.ToText();
        ReadAttributeText(*field, place, text, saveName, records);
        MarkOf(*field, this) = {true, false, false};
        IsNews(*field, place, text);
    }
}

void SaveablePojo::TakeChanges(JsonTable& changes) {
    for (const Field& field : GetSaveClass().fields()) {
        SavedMark& mark = MarkOf(field, this);
        if (!std::exchange(mark.changed, false)) continue;
        void* place = field.In(this);
        std::string text = mark.present ? AttributeText(field, place) : std::string();
        if (mark.traced) KTLogManager::GetLogger("SPojoDbg")->Debug("{0}.{1} = {2}", {SaveNameG(), field.key, text});
        if (!mark.present) {
            changes.Set(field.key, nullptr);
        } else if (IsNews(field, place, text)) {
            changes.Set(field.key, text);
        }
    }
}

void SaveablePojo::Clear() {
    auto fresh = GetSaveClass().create();
    for (const Field& field : GetSaveClass().fields()) {
        SavedMark& mark = MarkOf(field, this);
        if (!mark.present) continue;
        SavedAccessOf(field).takeValue(field.In(this), field.In(fresh.get()));
        mark = {false, true, mark.traced};
    }
}

void SaveablePojo::Reset() {
    Saveable::Reset();
    Clear();
    for (const Field& field : GetSaveClass().fields()) MarkOf(field, this).changed = false;
}

void SaveablePojo::ForEachChild(const VisitChild& visit) const {
    for (const Field& field : GetSaveClass().fields()) {
        if (!HoldsChildren(field)) continue;
        const SavedAccess& access = SavedAccessOf(field);
        const void* place = field.In(this);
        for (size_t i = 0; i < access.childCount(place); ++i) {
            if (Saveable* child = access.child(place, i)) visit(field.key, *child);
        }
    }
}

void SaveablePojo::TraceAttr(std::string_view attribute, bool traced) {
    const Field* field = GetSaveClass().fields().Find(attribute);
    if (field != nullptr) MarkOf(*field, this).traced = traced;
}

}  // namespace Vellmoor
