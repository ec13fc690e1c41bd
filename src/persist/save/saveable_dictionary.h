// Saved records whose attributes are free keys, chosen while the game runs: maps of texts, of numbers or of other
// records. An entry is saved, loaded and submitted like the attribute of any record.
#pragma once

#include <map>
#include <set>

#include "base/fields.h"
#include "base/format.h"
#include "base/numbers.h"
#include "persist/save/saveable.h"

namespace Vellmoor {

template <class Entry>
class SaveableDictionary : public Saveable {
 public:
    using Saveable::Saveable;
    using Entries = std::map<std::string, Entry, std::less<>>;

    size_t Count() const { return entries_.size(); }
    bool ContainsKey(std::string_view key) const { return entries_.contains(key); }
    auto begin() const { return entries_.begin(); }
    auto end() const { return entries_.end(); }

    void Remove(std::string_view key) {
        auto found = entries_.find(key);
        if (found == entries_.end()) return;
        changed_.insert(found->first);
        entries_.erase(found);
    }
    void Clear() override {
        for (const auto& [key, entry] : entries_) changed_.insert(key);
        entries_.clear();
    }
    void Reset() override {
        Saveable::Reset();
        entries_.clear();
        changed_.clear();
    }
    void ForEachChild(const VisitChild&) const override {}

 protected:
    virtual std::string TextOf(const Entry& entry) const = 0;

    void Put(std::string_view key, Entry entry) {
        if (RefuseReservedKey(key)) return;
        auto found = entries_.find(key);
        if (found != entries_.end() && found->second == entry) return;
        changed_.emplace(key);
        entries_.insert_or_assign(std::string(key), std::move(entry));
    }

    void WriteAttributes(JsonTable& attributes) const override {
        for (const auto& [key, entry] : entries_) attributes.Set(key, TextOf(entry));
    }
    void TakeChanges(JsonTable& changes) override {
        for (const auto& key : std::exchange(changed_, {})) {
            auto found = entries_.find(key);
            changes.Set(key, found == entries_.end() ? JsonValue() : JsonValue(TextOf(found->second)));
        }
    }

    Entries entries_;
    std::set<std::string> changed_;
};

class SaveableStringDictionary : public SaveableDictionary<std::string> {
    SAVE_CLASS(SaveableStringDictionary, "Vellmoor.SaveableStringDictionary")

    using SaveableDictionary::SaveableDictionary;
    // Missing where there is no such entry. A missing text takes the entry out.
    Text Get(std::string_view key) const;
    void Set(std::string_view key, const Text& text);

 protected:
    std::string TextOf(const std::string& entry) const override { return entry; }
    void ReadAttributes(const JsonTable& attributes, RecordSource& records) override;
};

// Counts by name. Reading one that is missing makes it, with 0.
class SaveableNumberDictionary : public SaveableDictionary<int32_t> {
    SAVE_CLASS(SaveableNumberDictionary, "Vellmoor.SaveableNumberDictionary")

    using SaveableDictionary::SaveableDictionary;
    int32_t Get(std::string_view key);
    void Set(std::string_view key, int32_t number) { Put(key, number); }

 protected:
    std::string TextOf(const int32_t& entry) const override { return std::to_string(entry); }
    void ReadAttributes(const JsonTable& attributes, RecordSource& records) override;
};

// Records by name. Each kind names itself for archives: class Teams : public SaveablePojoDictionary<TeamSP>.
template <class Record>
class SaveablePojoDictionary : public SaveableDictionary<Shared<Record>> {
 public:
    using SaveableDictionary<Shared<Record>>::SaveableDictionary;

    Shared<Record> Get(std::string_view key) const {
        auto found = this->entries_.find(key);
        return found == this->entries_.end() ? Shared<Record>() : found->second;
    }
    // An empty record takes the entry out.
    void Set(std::string_view key, const Shared<Record>& record) { record ? this->Put(key, record) : this->Remove(key); }
    void ForEachChild(const Saveable::VisitChild& visit) const override {
        for (const auto& [key, record] : this->entries_) visit(key, *record);
    }

 protected:
    std::string TextOf(const Shared<Record>& entry) const override { return std::to_string(entry->Id()); }
    void ReadAttributes(const JsonTable& attributes, RecordSource& records) override {
        for (auto [key, value] : attributes) {
            if (key == Saveable::ATTR_NAME_ID_STR) continue;
            auto id = ParseInt(value.ToText());
            auto record = id ? records.Find(Record::ClassOfRecord(), *id) : nullptr;
            if (record != nullptr) {
                this->entries_[std::string(key)] = std::static_pointer_cast<Record>(record);
            } else {
                records.Warn(Format("[{0}].{1} = {2}#{3}，存档找不到这个POJO", {this->SaveNameG(), key, Record::ClassOfRecord().fullName, value.ToText()}));
            }
        }
    }
};

}  // namespace Vellmoor
