// Two small classes of records, with attributes of every kind, for the tests of the save tree.
#pragma once

#include "persist/save/save_facade.h"
#include "persist/save/saveable_dictionary.h"
#include "persist/save/saveable_pojo.h"
#include "util/json/json_reader.h"

namespace Vellmoor {

// Supplies a horse and a hero whose attributes cover numbers, texts, lists, children and a
// dictionary, with short helpers to save and load them. A horse can be made to fail while it is
// written, and both classes note in one shared list when they are bound.
class HorseSP : public SaveablePojo<HorseSP> {
  public:
    SAVED(Text, Name);
    SAVED(int32_t, Speed, 7);
    // A child is made when it is first reached; made at once, a horse with a foal of its own class
    // would have no end.
    SAVED_CHILD(HorseSP, Foal);

    bool isIll = false;  // then it can't be written
    // Whole archives come through here and changes through TakeChanges, so both must refuse an ill
    // horse.
    void WriteAttributes(Transcript& transcript) const override {
        if (isIll) throw Error("the horse is ill");
        SaveablePojo::WriteAttributes(transcript);
    }
    bool TakeChanges(JsonTable& changes) override {
        // Thrown before the base class takes anything, so this horse keeps its changes for the
        // next attempt.
        if (isIll) throw Error("the horse is ill");
        return SaveablePojo::TakeChanges(changes);
    }
    void InitBind() override { bound.push_back(this); }
    // Holds addresses in the order of binding, for comparison only: it owns nothing, and a record
    // may be gone while its address remains.
    static inline std::vector<const void*> bound;
};

class HeroSP : public SaveablePojo<HeroSP> {
  public:
    SAVED(Text, Name);
    SAVED(int32_t, Hp, 100);
    SAVED(float, Mood);
    SAVED(double, Money);
    SAVED(int64_t, Luck);
    SAVED(bool, IsGod);
    // The archive knows this attribute as "SelfFaction".
    SAVED_AS("SelfFaction", Text, Faction);
    SAVED_CHILD(HorseSP, Horse);
    SAVED_LIST(HorseSP, Herd);
    SAVED_TEXTS(Nicknames);
    SAVED_NUMBERS(int32_t, Scores);
    SAVED_CHILD(SaveableStringDictionary, Notes);

    void InitBind() override { HorseSP::bound.push_back(this); }
};

inline std::string Save(Saveable& root) {
    return Saveable::Facade::Save(root);
}

inline JsonTable TableOf(std::string_view archive) {
    return ReadJson(archive).AsTable();
}

inline Shared<HeroSP> LoadHero(std::string_view archive) {
    auto table = TableOf(archive);
    return Saveable::Facade::LoadRoot<HeroSP>(table);
}

}  // namespace Vellmoor
