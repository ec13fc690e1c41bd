/*
 * Keeps all entries as texts in one table and the names of changed ones in another, whose values
 * are unused. Typed writes end in SetText, which marks a key only when its text differs.
 * TakeChanges looks up the current text of each marked key, so several writes between two submits
 * send just the last.
 */
#include "persist/save/saveable_dictionary.h"

#include "base/field_text.h"
#include "engine/platform/log.h"
#include "persist/save/transcript.h"

namespace Vellmoor {

SaveableStringDictionary::SaveableStringDictionary()
    : SaveableDictionary(SaveClassOf<SaveableStringDictionary>()) {}

void SaveableDictionary::SetText(std::string_view key, const Text& text) {
    if (text.IsMissing()) return Remove(key);
    if (RefuseReservedKey(key)) return;
    const auto* known = entries_.Find(key);
    if (known != nullptr && known->AsText() == text) return;
    changed_.Set(key, nullptr);
    entries_.Set(key, text);
}

void SaveableDictionary::Remove(std::string_view key) {
    // A key that had no entry is not marked, so no needless null is sent.
    if (entries_.Remove(key)) changed_.Set(key, nullptr);
}

void SaveableDictionary::ReadOrInit(std::string_view key, const FieldType& type, void* value) {
    const auto* known = entries_.Find(key);
    if (known == nullptr) return Write(key, type, value);
    auto text = known->AsText();
    if (type.kind == FieldKind::Bool) {
        *static_cast<bool*>(value) = text == "true";
    } else if (!ReadText(text, type, value)) {
        engine::LogError(SaveNameG() + " holds no number under " + std::string(key) + ": " +
                         std::string(text));
        Write(key, type, value);
    }
}

void SaveableDictionary::Write(std::string_view key, const FieldType& type, const void* value) {
    SetText(key, TextOf(type, value));
}

void SaveableDictionary::Clear() {
    // Must come first, because MarkAll takes the keys from entries_, which is empty afterwards.
    MarkAll();
    entries_ = {};
}

void SaveableDictionary::Reset() {
    Saveable::Reset();
    entries_ = {};
    changed_ = {};
}

void SaveableDictionary::WriteAttributes(Transcript& transcript) const {
    for (auto [key, text] : entries_) transcript.AddAttribute(key, text.AsText());
}

void SaveableDictionary::ReadAttributes(JsonTable& attributes, RecordSource&) {
    entries_ = std::move(attributes);
    // The id belongs to the record itself and would otherwise count as an entry.
    entries_.Remove(ATTR_NAME_ID_STR);
    for (auto [key, text] : entries_) {
        if (text.IsMissing()) {
            entries_.Remove(key);
        } else if (!text.IsText()) {
            // A number in the archive becomes text, the form that SetText compares and ReadOrInit
            // parses.
            text = text.ToText();
        }
    }
}

std::vector<std::string> SaveableDictionary::ChangedAttrs() const {
    std::vector<std::string> changed;
    for (auto [key, nothing] : changed_) changed.emplace_back(key);
    return changed;
}

bool SaveableDictionary::TakeChanges(JsonTable& changes) {
    for (auto [key, nothing] : changed_) changes.Set(key, entries_.Get(key));
    // The marks go only after every change is in the table.
    return std::exchange(changed_, {}).Count() > 0;
}

void SaveableDictionary::MarkAll() {
    for (auto [key, text] : entries_) changed_.Set(key, nullptr);
}

}  // namespace Vellmoor
