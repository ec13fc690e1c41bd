/*
 * Saves, loads and tracks a record by going over the field table of its class, so a newly declared
 * attribute needs no code here. For plain values the mark alone decides what is submitted. Lists
 * and children also keep the hash of the text last sent or loaded, and TakeChanges skips them when
 * it is unchanged. Clear and MarkAll set that hash so that the next submit compares correctly.
 */
#include "persist/save/saveable_pojo.h"

#include "base/format.h"
#include "persist/save/attribute_text.h"
#include "persist/save/transcript.h"
#include "util/json/json_value.h"

namespace Vellmoor {

namespace {

// The hash of the text that the server has of a list or child; null for other attributes.
size_t* SentOf(const Field& field, void* record) {
    return SavedAccessOf(field).sent(field.In(record));
}
// nothingSent means that the server has no such attribute, while unknownSent forces a message.
// After Clear a child has no text, so its new hash is 0; compared with 1 it differs and null is
// sent, whereas 0 against 0 would be skipped.
constexpr size_t nothingSent = 0, unknownSent = 1;
size_t HashOf(std::string_view text) {
    return std::hash<std::string_view>()(text);
}

// Archives name attributes in the order of their fields, so the search goes on where the last one ended.
class FieldsInOrder {
  public:
    explicit FieldsInOrder(const Fields& fields) : fields_(fields), next_(fields.begin()) {}

    const Field* Find(std::string_view key) {
        // With fields a, b, c and a just found, b takes one step. An unknown key goes round once
        // and leaves the search where it was.
        for (size_t i = 0; i < fields_.Count(); ++i) {
            if (next_ == fields_.end()) next_ = fields_.begin();
            const auto& field = *next_++;
            if (field.key == key) return &field;
        }
        return nullptr;
    }

  private:
    const Fields& fields_;
    std::vector<Field>::const_iterator next_;
};

}  // namespace

void AbstractSaveable::WriteAttributes(Transcript& transcript) const {
    for (const auto& field : GetSaveClass().fields())
        transcript.AddAttribute(field, field.In(static_cast<const void*>(this)));
}

void AbstractSaveable::ReadAttributes(JsonTable& attributes, RecordSource& records) {
    FieldsInOrder fields(GetSaveClass().fields());
    for (auto [key, value] : attributes) {
        if (key == ATTR_NAME_ID_STR || value.IsMissing()) continue;
        const auto* field = fields.Find(key);
        if (field == nullptr) {
            records.Warn(Format("程序编写错误或者数据错误：[{0}] ：在类定义里面找不到属性 [{1}]。",
                                {SaveNameG(), key}));
            continue;
        }
        if (!value.IsText()) value = value.ToText();
        ReadAttributeText(*field, *this, value.AsText(), records);
        // Remembers the loaded text as sent, so a list that is only touched after loading is not
        // submitted again.
        if (auto* sent = SentOf(*field, this)) *sent = HashOf(value.AsText());
    }
}

std::vector<std::string> AbstractSaveable::ChangedAttrs() const {
    std::vector<std::string> changed;
    for (const auto& field : GetSaveClass().fields()) {
        if (MarkOf(field, this).changed) changed.push_back(field.key);
    }
    return changed;
}

bool AbstractSaveable::TakeChanges(JsonTable& changes) {
    struct Taken {
        SavedMark& mark;
        size_t* sent;
        size_t text;
    };
    std::vector<Taken> taken;
    std::string text;
    for (const auto& field : GetSaveClass().fields()) {
        auto& mark = MarkOf(field, this);
        if (!mark.changed) continue;
        text.clear();
        bool isSaved = AddAttributeText(field, field.In(this), text);
        taken.push_back({mark, SentOf(field, this), isSaved ? HashOf(text) : nothingSent});
        // Skipped but already in `taken`, so its mark is still cleared: a list that gained and
        // lost the same item sends nothing.
        if (taken.back().sent != nullptr && *taken.back().sent == taken.back().text) continue;
        changes.Set(field.key, isSaved ? JsonValue(text) : JsonValue());
    }
    // Only now: what an error keeps from being sent stays marked.
    for (auto& change : taken) {
        change.mark.changed = false;
        if (change.sent != nullptr) *change.sent = change.text;
    }
    return !taken.empty();
}

void AbstractSaveable::MarkAll() {
    for (const auto& field : GetSaveClass().fields()) {
        auto& mark = MarkOf(field, this);
        auto* sent = SentOf(field, this);
        // A plain value that is not part of the save stays unmarked. Lists and children are always
        // marked, and their hash then decides.
        mark.changed = mark.present || sent != nullptr;
        if (sent != nullptr) *sent = nothingSent;
    }
}

void AbstractSaveable::Clear() {
    // A new record of the same class supplies the default values to copy back.
    auto fresh = GetSaveClass().create();
    std::string text;
    for (const auto& field : GetSaveClass().fields()) {
        void* place = field.In(this);
        // Only the result matters: attributes outside the save are left as they are, without a
        // mark.
        if (!AddAttributeText(field, place, text)) continue;
        const auto& access = SavedAccessOf(field);
        access.children != nullptr ? access.children->clear(place)
                                   : access.copy(field.In(fresh.get()), place);
        auto& mark = MarkOf(field, this);
        // No longer present but changed, which makes the next submit send null; tracing goes on.
        mark = {false, true, mark.traced};
        if (auto* sent = SentOf(field, this)) *sent = unknownSent;
    }
}

void AbstractSaveable::Reset() {
    Saveable::Reset();
    // Clear marks what it removes, so the loop below has to come after it to take those marks away
    // again.
    Clear();
    for (const auto& field : GetSaveClass().fields()) {
        MarkOf(field, this).changed = false;
        if (auto* sent = SentOf(field, this)) *sent = nothingSent;
    }
}

void AbstractSaveable::ForEachChild(const VisitChild& visit) const {
    for (const auto& field : GetSaveClass().fields()) {
        const auto* children = SavedAccessOf(field).children;
        if (children == nullptr) continue;
        const void* place = field.In(static_cast<const void*>(this));
        // The count is read once, so `visit` must not shorten the list.
        for (size_t i = 0, count = children->count(place); i < count; ++i) {
            if (auto* child = children->at(place, i)) visit(field.key, *child);
        }
    }
}

}  // namespace Vellmoor
