#include "persist/save/attribute_text.h"

#include "base/format.h"
#include "base/numbers.h"
#include "persist/save/saveable.h"
#include "persist/save/saved.h"
#include "util/json/json_reader.h"
#include "util/json/json_writer.h"

namespace Vellmoor {

namespace {

constexpr int32_t noRecord = -1;  // an empty place in a list of records

std::string PlainText(const FieldType& type, const void* place) {
    switch (type.kind) {
        case FieldKind::Int32:
        case FieldKind::Enum: return std::to_string(*static_cast<const int32_t*>(place));
        case FieldKind::Int64: return std::to_string(*static_cast<const int64_t*>(place));
        case FieldKind::Float: return ToText(*static_cast<const float*>(place));
        case FieldKind::Double: return ToText(*static_cast<const double*>(place));
        case FieldKind::Text: return *static_cast<const Text*>(place);
        default: throw Error("a saved attribute can't be a " + std::string(type.type.name()));
    }
}

// False, and nothing changes, when the text is no such number.
bool ReadPlainText(const FieldType& type, void* place, std::string_view text) {
    if (type.kind == FieldKind::Text) {
        *static_cast<Text*>(place) = text;
        return true;
    }
    auto number = ParseReal(text);
    if (!number) return false;
    switch (type.kind) {
        case FieldKind::Int32:
        case FieldKind::Enum: *static_cast<int32_t*>(place) = TruncateToInt(*number); break;
        case FieldKind::Int64: *static_cast<int64_t*>(place) = ParseLong(text).value_or(TruncateToLong(*number)); break;
        case FieldKind::Float: *static_cast<float*>(place) = static_cast<float>(*number); break;
        case FieldKind::Double: *static_cast<double*>(place) = *number; break;
        default: return false;
    }
    return true;
}

JsonValue ItemValue(const FieldType& type, const void* place) {
    switch (type.kind) {
        case FieldKind::Int32: return *static_cast<const int32_t*>(place);
        case FieldKind::Int64: return *static_cast<const int64_t*>(place);
        case FieldKind::Float: return *static_cast<const float*>(place);
        case FieldKind::Double: return *static_cast<const double*>(place);
        default: return *static_cast<const Text*>(place);
    }
}

std::string ChildrenText(const Field& field, const void* place) {
    const SavedAccess& access = SavedAccessOf(field);
    size_t count = access.childCount(place);
    if (field.type.kind != FieldKind::List) return count == 0 ? "" : std::to_string(access.child(place, 0)->Id());

    std::string text = "[";
    for (size_t i = 0; i < count; ++i) {
        Saveable* child = access.child(place, i);
        if (i > 0) text += ", ";
        text += std::to_string(child == nullptr ? noRecord : child->Id());
    }
    return text + "]";
}

std::string PlainListText(const ListAccess& list, const void* place) {
    JsonWriter writer;
    writer.BeginList();
    auto* changeable = const_cast<void*>(place);  // only read: the access knows no list that can't change
    for (size_t i = 0, count = list.count(place); i < count; ++i) {
        writer.Tree(ItemValue(list.item(), list.at(changeable, i)));
    }
    writer.EndList();
    return writer.Take();
}

std::optional<JsonList> ReadList(std::string_view text) {
    try {
        JsonValue read = ReadJson(text);
        if (read.IsList()) return std::move(read).AsList();
    } catch (const FormatError&) {
        // reported by the caller, who knows whose list it is
    }
    return std::nullopt;
}

void ReadChild(const Field& field, void* place, std::string_view text, const std::string& saveName,
               RecordSource& records) {
    const SavedAccess& access = SavedAccessOf(field);
    auto id = ParseInt(text);
    if (!id) throw FormatError(saveName + "." + field.key + " names no record: " + std::string(text));
    if (auto child = records.Find(access.childClass(), *id)) {
        access.addChild(place, std::move(child));
        return;
    }
    records.Warn(Format("[{0}].{1} = {2}#{3}，存档找不到这个POJO", {saveName, field.key, access.childClass().fullName, *id}));
}

void ReadChildren(const Field& field, void* place, const JsonList& ids, const std::string& saveName,
                  RecordSource& records) {
    const SavedAccess& access = SavedAccessOf(field);
    for (const JsonValue& item : ids) {
        auto id = item.As<int32_t>();
        auto child = id == noRecord ? nullptr : records.Find(access.childClass(), id);
        if (child != nullptr || id == noRecord) {
            access.addChild(place, std::move(child));
        } else {
            // Every loop over the list would stumble over a hole that nobody made on purpose.
            records.Warn(Format("加载的List里面有NULL。{0}.{1}<{2}>[{3}]", {saveName, field.key, access.childClass().fullName, id}));
        }
    }
}

void ReadPlainList(const Field& field, void* place, const JsonList& items, const std::string& saveName,
                   RecordSource& records) {
    const FieldType& type = field.type.list->item();
    for (const JsonValue& item : items) {
        void* added = field.type.list->append(place);
        if (!item.IsMissing() && ReadPlainText(type, added, item.ToText())) continue;
        field.type.list->removeLast(place);
        records.Warn(Format("无法将数据 {0} 转化为 {1}", {item.ToText(), type.type.name()}));
        records.Warn(Format("加载的List里面有NULL。{0}.{1}<{2}>[{3}]", {saveName, field.key, type.type.name(), item.ToText()}));
    }
}

}  // namespace

std::string AttributeText(const Field& field, const void* place) {
    if (HoldsChildren(field)) return ChildrenText(field, place);
    return field.type.kind == FieldKind::List ? PlainListText(*field.type.list, place) : PlainText(field.type, place);
}

void ReadAttributeText(const Field& field, void* place, std::string_view text, const std::string& saveName,
                       RecordSource& records) {
    if (field.type.kind != FieldKind::List) {
        if (HoldsChildren(field)) {
            ReadChild(field, place, text, saveName, records);
        } else if (!ReadPlainText(field.type, place, text)) {
            records.Warn(Format("无法将数据 {0} 转化为 {1}", {text, field.type.type.name()}));
        }
        return;
    }
    auto items = ReadList(text);
    if (!items) {
        records.Warn(Format("服务端返回的数据解析错误：{0}.GetList({1})，数据：[{2}]，没有创建List。", {saveName, field.key, text}));
    } else if (HoldsChildren(field)) {
        ReadChildren(field, place, *items, saveName, records);
    } else {
        ReadPlainList(field, place, *items, saveName, records);
    }
}

}  // namespace Vellmoor
