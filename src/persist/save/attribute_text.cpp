/*
 * Turns one attribute of a record into text and back. Children are written as their ids, lists in
 * brackets, and everything else as plain text; AddAttributeText() and AttributeReader choose
 * between these forms by the same tests. Reading asks the RecordSource for each child, and an
 * ArchiveLoader may create that child on the spot, so one attribute can bring in a whole branch of
 * the tree. Most damage ends in a warning and a value left out, but a reference that isn't a
 * number throws.
 */
#include "persist/save/attribute_text.h"

#include "base/format.h"
#include "base/numbers.h"
#include "persist/save/saveable.h"
#include "util/json/json_reader.h"
#include "util/json/json_writer.h"

namespace Vellmoor {

namespace {

constexpr int32_t noRecord = -1;  // an empty place in a list of records

// Writes a single value without quotes. ReadPlainText() is its counterpart, and the two have to
// know the same kinds.
void AddPlainText(const FieldType& type, const void* place, std::string& text) {
    switch (type.kind) {
        case FieldKind::Bool:
            text += *static_cast<const bool*>(place) ? '1' : '0';
            break;
        case FieldKind::Int32:
        // An enum is read as an int32_t, so a saved enum must have that size.
        case FieldKind::Enum:
            AppendText(text, int64_t{*static_cast<const int32_t*>(place)});
            break;
        case FieldKind::Int64:
            AppendText(text, *static_cast<const int64_t*>(place));
            break;
        case FieldKind::Float:
            AppendText(text, *static_cast<const float*>(place));
            break;
        case FieldKind::Double:
            AppendText(text, *static_cast<const double*>(place));
            break;
        case FieldKind::Text:
            text += *static_cast<const Text*>(place);
            break;
        // A list within a list ends here, too, since AddListText() passes its items on to this
        // function.
        default:
            throw Error("a saved attribute can't be a " + FullClassName(type.type));
    }
}

void AddJsonText(const Text& item, std::string& text) {
    JsonWriter json;
    // Keeps a missing text apart from an empty one, which is written as a text of its own.
    item.IsMissing() ? json.Missing() : json.Text(item);
    text += json.Take();
}

// False, and nothing changes, when the text is no number.
bool ReadNumber(const FieldType& type, void* place, std::string_view text) {
    // Tried as a whole number first, as a double can't hold every int64_t: 9007199254740993 would
    // turn into 9007199254740992.
    auto whole = ParseLong(text);
    auto number = whole ? std::optional<double>(static_cast<double>(*whole)) : ParseReal(text);
    if (!number) return false;
    switch (type.kind) {
        // 1 alone means true; 0 and 2 both give false.
        case FieldKind::Bool:
            *static_cast<bool*>(place) = *number == 1;
            break;
        case FieldKind::Int32:
        case FieldKind::Enum:
            *static_cast<int32_t*>(place) = TruncateToInt(*number);
            break;
        // Takes the whole number itself, not its copy in double. Text with a fraction has no such
        // number and is truncated.
        case FieldKind::Int64:
            *static_cast<int64_t*>(place) = whole.value_or(TruncateToLong(*number));
            break;
        case FieldKind::Float:
            *static_cast<float*>(place) = static_cast<float>(*number);
            break;
        default:
            *static_cast<double*>(place) = *number;
    }
    return true;
}

// Text accepts whatever comes, so false can come from numbers alone.
bool ReadPlainText(const FieldType& type, void* place, std::string_view text) {
    if (type.kind != FieldKind::Text) return ReadNumber(type, place, text);
    *static_cast<Text*>(place) = text;
    return true;
}

int32_t IdOf(Saveable* child) {
    // A child that isn't to be submitted is written as if there were none.
    return child == nullptr || child->IsIgnoreSubmit() ? noRecord : child->Id();
}

bool AddChildrenText(const SavedAccess::Children& children, const void* place, std::string& text) {
    size_t count = children.count(place);
    // A single child that is absent writes nothing at all. In a list it writes -1, which keeps the
    // places of the others: "[4, -1, 9]".
    if (!children.isList) {
        auto id = count == 0 ? noRecord : IdOf(children.at(place, 0));
        if (id != noRecord) AppendText(text, int64_t{id});
        return id != noRecord;
    }
    for (size_t i = 0; i < count; ++i) {
        text += i == 0 ? "[" : ", ";
        AppendText(text, int64_t{IdOf(children.at(place, i))});
    }
    // An empty list has no brackets either, and the result false says that nothing was added.
    if (count > 0) text += ']';
    return count > 0;
}

bool AddListText(const ListAccess& list, const void* place, std::string& text) {
    auto* items = const_cast<void*>(place);  // only read: the access knows no list that can't change
    size_t count = list.count(place);
    for (size_t i = 0; i < count; ++i) {
        text += i == 0 ? "[" : ", ";
        const void* item = list.at(items, i);
        // Texts in a list are quoted as JSON, or a comma within one would look like the end of the
        // item.
        if (list.item().kind == FieldKind::Text) {
            AddJsonText(*static_cast<const Text*>(item), text);
        } else {
            AddPlainText(list.item(), item, text);
        }
    }
    if (count > 0) text += ']';
    return count > 0;
}

// Reads one attribute, and names it in whatever there is to say about it.
class AttributeReader {
  public:
    AttributeReader(const Field& field, Saveable& owner, RecordSource& records)
        : field_(field), place_(field.In(&owner)), owner_(owner), records_(records) {}

    void Read(std::string_view text) {
        const auto* children = SavedAccessOf(field_).children;
        // Asked before the kind of the field, because children are stored as ids whether they are
        // one or many.
        if (children != nullptr && !children->isList) {
            ReadChild(text, *children);
        } else if (children != nullptr || field_.type.kind == FieldKind::List) {
            ReadList(text, children);
        } else if (ReadPlainText(field_.type, place_, text)) {
            // Marked after the value was read successfully. AddAttributeText() leaves out what has
            // no mark, so a value that couldn't be read isn't written back as if it were real.
            SavedAccessOf(field_).mark(place_).present = true;
        } else {
            WarnOfNoNumber(text, field_.type);
        }
    }

  private:
    void ReadChild(std::string_view text, const SavedAccess::Children& children) {
        // Text without a number can't refer to any record and throws. A number without a record is
        // milder: it gives a warning, and the field stays as it was.
        auto id = ParseInt(text);
        if (!id)
            throw FormatError(owner_.SaveNameG() + "." + field_.key +
                              " names no record: " + std::string(text));
        if (auto child = records_.Find(children.saveClass(), *id)) {
            children.add(place_, std::move(child));
        } else {
            records_.Warn(Format("[{0}].{1} = {2}#{3}，存档找不到这个POJO",
                                 {owner_.SaveNameG(), field_.key, children.saveClass().fullName, *id}));
        }
    }

    void ReadList(std::string_view text, const SavedAccess::Children* children) {
        JsonValue items;
        try {
            // When this throws, items keeps its initial value, which is no list, and the test
            // below handles both cases with one warning.
            items = ReadJson(text);
        } catch (const FormatError&) {
            // told below, with the name of the list
        }
        if (!items.IsList()) {
            return records_.Warn(
                Format("服务端返回的数据解析错误：{0}.GetList({1})，数据：[{2}]，没有创建List。",
                       {owner_.SaveNameG(), field_.key, text}));
        }
        for (const auto& item : items.AsList()) {
            // An item that fails is reported and skipped, and the rest of the list is still read.
            bool added = children != nullptr ? AddChild(item, *children) : AddItem(item);
            if (added) continue;
            const auto& name = children != nullptr ? children->saveClass().fullName
                                                   : FullClassName(field_.type.list->item().type);
            records_.Warn(Format("加载的List里面有NULL。{0}.{1}<{2}>[{3}]",
                                 {owner_.SaveNameG(), field_.key, name, item.ToText()}));
        }
    }

    // A record that is missing leaves no hole: every loop over the list would stumble over it.
    bool AddChild(const JsonValue& item, const SavedAccess::Children& children) {
        // Ids may stand as text or as numbers: "7" and 7 name the same record.
        auto id = item.IsText() ? ParseInt(item.AsText()) : item.As<int32_t>();
        if (!id)
            throw FormatError(owner_.SaveNameG() + "." + field_.key + " names no record: " + item.ToText());
        // -1 was written on purpose for an empty place, so it is added as null without asking for
        // a record. If record 9 is missing, "[4, -1, 9]" becomes record 4 and a null, with a
        // warning for 9.
        auto child = *id == noRecord ? nullptr : records_.Find(children.saveClass(), *id);
        if (child == nullptr && *id != noRecord) return false;
        children.add(place_, std::move(child));
        return true;
    }

    bool AddItem(const JsonValue& item) {
        if (item.IsMissing()) return false;
        const auto& list = *field_.type.list;
        // The item is appended first, because reading needs a place to write to.
        if (ReadPlainText(list.item(), list.append(place_), item.ToText())) return true;
        // Takes back the item just appended, which the text couldn't fill.
        list.removeLast(place_);
        // Names the text and the type that it didn't fit. ReadList() then adds a warning with the
        // owner and the list.
        WarnOfNoNumber(item.ToText(), list.item());
        return false;
    }

    void WarnOfNoNumber(std::string_view text, const FieldType& type) {
        records_.Warn(Format("无法将数据 {0} 转化为 {1}", {text, FullClassName(type.type)}));
    }

    const Field& field_;
    void* place_;
    Saveable& owner_;
    RecordSource& records_;
};

}  // namespace

// On false the text is unchanged, whichever way was taken, so the caller can tell an absent
// attribute from an empty text.
bool AddAttributeText(const Field& field, const void* place, std::string& text) {
    const auto* children = SavedAccessOf(field).children;
    if (children != nullptr) return AddChildrenText(*children, place, text);
    if (field.type.kind == FieldKind::List) return AddListText(*field.type.list, place, text);
    // mark() wants a place that can change, but here the mark is just read.
    if (!SavedAccessOf(field).mark(const_cast<void*>(place)).present) return false;
    AddPlainText(field.type, place, text);
    return true;
}

// The reader holds references to its arguments, and lives no longer than this one call.
void ReadAttributeText(const Field& field, Saveable& owner, std::string_view text, RecordSource& records) {
    AttributeReader(field, owner, records).Read(text);
}

}  // namespace Vellmoor
