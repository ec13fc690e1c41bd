// Maps of texts, numbers and records that are part of a save.
#include <gmock/gmock.h>

#include "base/process_wide.h"
#include "engine/logged_errors.h"
#include "persist/save/max_id_utils.h"
#include "persist/save/saveable_pojo_dictionary.h"
#include "test_records.h"
#include "util/json/logged_lines.h"

namespace Vellmoor {
namespace {

// Fills the text, number and record dictionaries of a stable and checks what a save keeps of them.
// StableSP carries them as children, along with typed entries that live as text in KeyValues, and
// offers HighestIds as the store of given ids for the whole tree. Most tests change the fixture's
// stable and go through SavedAndLoaded, which writes it, parses the text and builds a second tree.
// What they ask of that second tree has therefore been through the archive, while stable itself
// stays as it was.
class StableSP : public SaveablePojo<StableSP>, public IMaxIDStore {
  public:
    SAVED_CHILD(SaveableStringDictionary, KeyValues);
    SAVED_CHILD(SaveableNumberDictionary<int32_t>, Counts);
    SAVED_CHILD(SaveablePojoDictionary<HorseSP>, Horses);
    SAVED_CHILD(SaveableNumberDictionary<int32_t>, HighestIds);
    // The value lies in KeyValues under the name "Boxes", so setting that text directly changes
    // what Boxes() gives.
    KEY_VALUE(int32_t, Boxes, 4);
    // The key in KeyValues is "[Open]", not the name of the accessor.
    KEY_VALUE_AS("[Open]", bool, IsOpen, true);

    SaveableNumberDictionary<int32_t>& MaxIDDictSharedByAllSPojoRoot() override { return *HighestIds; }
};

struct Dictionary : testing::Test {
    Dictionary() { ClearProcessWide(); }
    Shared<StableSP> stable = MakeShared<StableSP>();

    Shared<StableSP> SavedAndLoaded() {
        auto table = TableOf(Save(*stable));
        return Saveable::Facade::LoadRoot<StableSP>(table);
    }
};

TEST_F(Dictionary, KeepsTheOrderInWhichEntriesCame) {
    for (const char* key : {"丙", "甲", "乙"}) stable->KeyValues->Set(key, "1");
    stable->KeyValues->Remove("甲");
    stable->KeyValues->Remove("never there");
    // A removed key has lost its place: set again, 甲 comes after 乙, which gives 丙, 乙, 甲.
    stable->KeyValues->Set("甲", "2");
    // "_id" is the key under which a record writes its own id, beside the entries, so it is not
    // taken as an entry.
    stable->KeyValues->Set("_id", "no name for an entry");
    auto loaded = SavedAndLoaded();
    std::string entries;
    for (auto [key, text] : *loaded->KeyValues) entries += std::string(key) + text.ToText();
    EXPECT_EQ(entries, "丙1乙1甲2");
}

TEST_F(Dictionary, AMissingTextTakesTheEntryOut) {
    stable->KeyValues->Set("a", "1");
    stable->KeyValues->Set("a", nullptr);
    EXPECT_EQ(stable->KeyValues->Count(), 0u);
    EXPECT_TRUE(stable->KeyValues->Get("a").IsMissing());
}

TEST_F(Dictionary, TypedEntriesBeginWithTheirInitialValue) {
    EXPECT_EQ(stable->Boxes(), 4);
    EXPECT_EQ(stable->KeyValues->Get("Boxes"), "4");
    stable->SetBoxes(stable->Boxes() + 1);
    EXPECT_EQ(SavedAndLoaded()->Boxes(), 5);

    EXPECT_TRUE(stable->IsOpen());
    // The capitalised text counts as false; it does not fall back to the initial value, which is
    // true.
    stable->KeyValues->Set("[Open]", "True");
    EXPECT_FALSE(stable->IsOpen());
    stable->KeyValues->Set("Boxes", "many");
    engine::LoggedErrors errors;
    EXPECT_EQ(stable->Boxes(), 4) << "what can't be read begins anew, too";
    // The first reading has reported the bad text and put 4 in its place, so two readings log one
    // error.
    EXPECT_EQ(stable->Boxes(), 4);
    EXPECT_EQ(errors.Take().size(), 1u);
}

TEST_F(Dictionary, NumbersAreMadeWhenTheyAreRead) {
    EXPECT_FALSE(stable->Counts->ContainsKey("visits"));
    // Get adds the missing entry with 0, while ContainsKey above adds nothing. With guests that
    // makes the two entries counted after loading.
    EXPECT_EQ(stable->Counts->Get("visits"), 0);
    stable->Counts->Set("guests", -3);
    auto loaded = SavedAndLoaded();
    EXPECT_EQ(loaded->Counts->Count(), 2u);
    EXPECT_EQ(loaded->Counts->Get("guests"), -3);
}

TEST_F(Dictionary, HoldsRecordsByName) {
    stable->Horses->Set("grey", MakeShared<HorseSP>());
    stable->Horses->Get("grey")->Name = "踏雪";
    stable->Horses->Set("black", MakeShared<HorseSP>());
    stable->Horses->Remove("black");
    auto loaded = SavedAndLoaded();
    EXPECT_EQ(loaded->Horses->Count(), 1u);
    EXPECT_EQ(loaded->Horses->Get("grey")->Name, "踏雪");
    // Unlike a number, a missing record is not made by Get, which gives an empty reference.
    EXPECT_FALSE(loaded->Horses->Get("black"));
}

TEST_F(Dictionary, LeavesTemporaryRecordsOut) {
    stable->Horses->Set("own", MakeShared<HorseSP>());
    stable->Horses->Set("borrowed", MakeShared<HorseSP>());
    stable->Horses->Get("borrowed")->IgnoreSubmit();
    LoggedLines log;
    auto loaded = SavedAndLoaded();
    EXPECT_TRUE(loaded->Horses->ContainsKey("own"));
    EXPECT_FALSE(loaded->Horses->ContainsKey("borrowed"));
    // Leaving out a record that was marked on purpose must not be logged as a programming error.
    EXPECT_THAT(log.Take(), testing::Not(testing::Contains(testing::HasSubstr("程序编写错误"))));
}

TEST_F(Dictionary, ARootMayKeepTheIdsThatWereEverGiven) {
    stable->Horses->Set("sold", MakeShared<HorseSP>());
    Save(*stable);
    stable->Horses->Remove("sold");
    SavedAndLoaded();
    // The sold horse had id 1 and is gone from the last archive. HighestIds still remembers it
    // there, so the next horse gets 2 and no old id is given twice.
    EXPECT_EQ(MakeShared<HorseSP>()->Id(), 2);
}

}  // namespace
}  // namespace Vellmoor
