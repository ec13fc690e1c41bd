// A saved map from names to records, in the order in which they came.
#pragma once

#include "base/format.h"
#include "base/numbers.h"
#include "persist/save/saveable.h"
#include "persist/save/transcript.h"
#include "util/json/json_value.h"

namespace Vellmoor {

// Holds the entries in a vector and searches it from the front, which keeps their order at the
// cost of one pass for each lookup. Archives and submits name a record here only by its id as
// text; its own attributes are reached through ForEachChild. Set and ReadAttributes are the two
// ways in and neither stores an empty record, so loops over entries_ may use each one unchecked.
// Changed names are gathered in changed_ until TakeChanges turns them into ids or nulls.
template <class Record>
class SaveablePojoDictionary : public Saveable {
  public:
    SaveablePojoDictionary() : Saveable(SaveClassOf<SaveablePojoDictionary>()) {}

    // Empty where there is no such entry. An empty record takes the entry out.
    Shared<Record> Get(std::string_view key) const {
        auto found = Find(key);
        return found == entries_.end() ? Shared<Record>() : found->second;
    }
    void Set(std::string_view key, const Shared<Record>& record) {
        // Get is empty for an unknown name, so removing what is not there ends here, and the first
        // branch below always adds a real record.
        if (RefuseReservedKey(key) || Get(key) == record) return;
        auto found = Find(key);
        if (found == entries_.end()) {
            entries_.emplace_back(key, record);
        } else if (record) {
            // Find is const and gives a read-only iterator, so its distance from the start serves
            // as index for the write.
            entries_[static_cast<size_t>(found - entries_.begin())].second = record;
        } else {
            entries_.erase(found);
        }
        changed_.Set(key, nullptr);
    }
    void Remove(std::string_view key) { Set(key, nullptr); }

    size_t Count() const { return entries_.size(); }
    bool ContainsKey(std::string_view key) const { return Find(key) != entries_.end(); }
    auto begin() const { return entries_.begin(); }
    auto end() const { return entries_.end(); }

    std::vector<std::string> ChangedAttrs() const override {
        std::vector<std::string> changed;
        for (auto [key, nothing] : changed_) changed.emplace_back(key);
        return changed;
    }
    void Clear() override {
        // Before the entries go, since the names to mark are taken from them.
        MarkAll();
        entries_.clear();
    }
    void Reset() override {
        Saveable::Reset();
        entries_.clear();
        changed_ = {};
    }
    void ForEachChild(const VisitChild& visit) const override {
        for (const auto& [key, record] : entries_) visit(key, *record);
    }

  protected:
    void WriteAttributes(Transcript& transcript) const override {
        for (const auto& [key, record] : entries_) {
            // A temporary record is left out, as its Id() would log an error and give 0. For
            // others this call may give the first id.
            if (!record->IsIgnoreSubmit()) transcript.AddAttribute(key, std::to_string(record->Id()));
        }
    }
    void ReadAttributes(JsonTable& attributes, RecordSource& records) override {
        const auto& saveClass = SaveClassOf<Record>();
        for (auto [key, value] : attributes) {
            if (key == ATTR_NAME_ID_STR) continue;
            auto id = ParseInt(value.ToText());
            // Text that is no number is treated like an id without a record: a warning, and no
            // entry.
            auto record = id ? records.Find(saveClass, *id) : nullptr;
            if (record != nullptr) {
                // The cast holds because the search asked for the class of Record.
                entries_.emplace_back(key, std::static_pointer_cast<Record>(record));
            } else {
                records.Warn(Format("[{0}].{1} = {2}#{3}，存档找不到这个POJO",
                                    {SaveNameG(), key, saveClass.fullName, value.ToText()}));
            }
        }
    }
    bool TakeChanges(JsonTable& changes) override {
        for (auto [key, nothing] : changed_) {
            auto record = Get(key);
            // Looks at the entry as it is now: a name set and then removed before the submit sends
            // one null, and one removed and then set to a record with id 7 sends "7".
            bool isSaved = record && !record->IsIgnoreSubmit();
            changes.Set(key, isSaved ? JsonValue(std::to_string(record->Id())) : JsonValue());
        }
        return std::exchange(changed_, {}).Count() > 0;
    }
    void MarkAll() override {
        // Adds to the marks already there, so names removed earlier still go out as null.
        for (const auto& [key, record] : entries_) changed_.Set(key, nullptr);
    }

  private:
    auto Find(std::string_view key) const {
        return std::find_if(entries_.begin(), entries_.end(),
                            [key](const auto& entry) { return entry.first == key; });
    }

    std::vector<std::pair<std::string, Shared<Record>>> entries_;
    JsonTable changed_;  // the keys that changed since the last submit
};

}  // namespace Vellmoor
