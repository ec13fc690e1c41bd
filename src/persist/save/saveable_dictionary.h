// Saved records whose attributes are free keys, chosen while the game runs. An entry is saved, loaded and
// submitted like the attribute of any record, and entries keep the order in which they came.
#pragma once

#include "persist/save/saveable.h"
#include "persist/save/saved.h"
#include "util/json/json_value.h"

namespace Vellmoor {

class SaveableDictionary : public Saveable {
  public:
    size_t Count() const { return entries_.Count(); }
    bool ContainsKey(std::string_view key) const { return entries_.Has(key); }
    void Remove(std::string_view key);
    std::vector<std::string> ChangedAttrs() const override;
    void Clear() override;
    void Reset() override;
    void ForEachChild(const VisitChild&) const override {}

    // for (auto [key, text] : *role->KeyValues) Show(key, text.AsText());
    auto begin() const { return entries_.begin(); }
    auto end() const { return entries_.end(); }

  protected:
    using Saveable::Saveable;

    // Missing where there is no such entry; a missing text takes it out.
    Text GetText(std::string_view key) const { return entries_.Get(key).As<Text>(); }
    void SetText(std::string_view key, const Text& text);

    // An entry as a value of any plain type. Where there is none yet, it becomes one. It also takes the place
    // of a text that is no number, which is told in the log; only "true" is true.
    void ReadOrInit(std::string_view key, const FieldType& type, void* value);
    void Write(std::string_view key, const FieldType& type, const void* value);

    void WriteAttributes(Transcript& transcript) const override;
    void ReadAttributes(JsonTable& attributes, RecordSource& records) override;
    bool TakeChanges(JsonTable& changes) override;
    void MarkAll() override;

  private:
    JsonTable entries_;  // key and text
    JsonTable changed_;  // the keys that changed since the last submit
};

// Texts by name, and numbers and truth values among them.
class SaveableStringDictionary : public SaveableDictionary {
  public:
    SaveableStringDictionary();

    Text Get(std::string_view key) const { return GetText(key); }
    void Set(std::string_view key, const Text& text) { SetText(key, text); }

    // What is missing becomes an entry with the initial value. An enumeration is kept as its number.
    template <class T>
    T GetOrInit(std::string_view key, T initial) {
        if constexpr (std::is_enum_v<T>) {
            return static_cast<T>(GetOrInit(key, static_cast<int32_t>(initial)));
        } else {
            ReadOrInit(key, FieldTypeOf<T>(), &initial);
            return initial;
        }
    }
    template <class T>
    requires std::is_arithmetic_v<T> || std::is_enum_v<T>
    void Set(std::string_view key, T value) {
        if constexpr (std::is_enum_v<T>) {
            Set(key, static_cast<int32_t>(value));
        } else {
            Write(key, FieldTypeOf<T>(), &value);
        }
    }
};

// Numbers by name. Reading one that is missing makes it, with 0.
template <class Number>
class SaveableNumberDictionary : public SaveableDictionary {
  public:
    SaveableNumberDictionary() : SaveableDictionary(SaveClassOf<SaveableNumberDictionary>()) {}

    Number Get(std::string_view key) {
        Number number = 0;
        ReadOrInit(key, FieldTypeOf<Number>(), &number);
        return number;
    }
    void Set(std::string_view key, Number number) { Write(key, FieldTypeOf<Number>(), &number); }
};

}  // namespace Vellmoor

// A typed entry of a record's map "KeyValues", in one line like an attribute:
//     KEY_VALUE(int32_t, NowGameRound, 0);
// gives run->NowGameRound() and run->SetNowGameRound(3). The first reading stores the initial value.
#define KEY_VALUE(Type, name, initial) KEY_VALUE_AS(#name, Type, name, initial)
#define KEY_VALUE_AS(key, Type, name, initial)           \
    Type name() {                                        \
        return KeyValues->GetOrInit<Type>(key, initial); \
    }                                                    \
    void Set##name(const Type& value) {                  \
        KeyValues->Set(key, value);                      \
    }                                                    \
    static_assert(true)
