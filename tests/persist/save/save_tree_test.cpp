// Trees of records, written to archives and read back.
#include <gtest/gtest.h>

#include "base/process_wide.h"
#include "persist/save/save_facade.h"
#include "persist/save/saveable_dictionary.h"
#include "persist/save/saveable_pojo.h"
#include "util/json/json_reader.h"

namespace Vellmoor {
namespace {

// Builds one hero with a value of nearly every kind, writes the tree to text and reads it back
// through Loaded. Records refer to one another by id in the archive, so loading has to restore
// shared references as well as values. The last check saves the loaded tree again and compares the
// two texts.
class HorseSP : public SaveablePojo<HorseSP> {
  public:
    SAVED(Text, Name);
    SAVED(int32_t, Speed, 7);
};

class HeroSP : public SaveablePojo<HeroSP> {
  public:
    SAVED(Text, Name);
    SAVED(int32_t, Hp, 100);
    SAVED(float, Mood);
    SAVED(double, Money);
    SAVED_AS("SelfFaction", Text, Faction);
    SAVED_CHILD(HorseSP, Horse);
    SAVED_LIST(HorseSP, Herd);
    SAVED_TEXTS(Nicknames);
    SAVED_NUMBERS(int32_t, Scores);
    SAVED_CHILD(SaveableStringDictionary, Notes);
};

struct SaveTree : testing::Test {
    SaveTree() { ClearProcessWide(); }

    Shared<HeroSP> root = Saveable::Facade::CreateRoot<HeroSP>();

    Shared<HeroSP> Loaded(const Text& archive) {
        auto table = ReadJson(archive).AsTable();
        return Saveable::Facade::LoadRoot<HeroSP>(table);
    }
};

TEST_F(SaveTree, ComesBackAsItWas) {
    root->Name = "李青";
    root->Hp += 5;
    // 0.1 has no exact binary form, so the text must carry enough digits to give the same float
    // again.
    root->Mood = 0.1f;
    root->Money = 1.5e20;
    // An empty text is a value of its own and must not come back as a missing one.
    root->Faction = "";
    root->Horse->Name = "踏雪";
    // The same horse is reached in two ways, as child and as first of the herd.
    root->Herd.push_back(root->Horse.Get());
    root->Herd.push_back(MakeShared<HorseSP>());
    // The text looks like a list itself, so its quotes, comma and brackets must not split the list
    // that holds it.
    root->Nicknames.push_back("[\"快剑\", null]");
    root->Scores = {3, -4};
    root->Notes->Set("a:b", "c\n\"d\"");

    auto archive = Saveable::Facade::Save(*root);
    auto loaded = Loaded(archive);
    ASSERT_TRUE(loaded);
    EXPECT_EQ(loaded->Name.Get(), "李青");
    EXPECT_EQ(loaded->Hp, 105);
    EXPECT_EQ(loaded->Mood, 0.1f);
    EXPECT_FALSE(loaded->Faction.Get().IsMissing());
    // This compares references, not contents: both must lead to one horse, not to two equal ones.
    EXPECT_EQ(loaded->Herd[0], loaded->Horse.Find());
    EXPECT_EQ(loaded->Nicknames[0], "[\"快剑\", null]");
    EXPECT_EQ(loaded->Notes->Get("a:b"), "c\n\"d\"");
    // Equal archives also cover what is not asked for singly, such as Money, Scores and the second
    // horse.
    EXPECT_EQ(Saveable::Facade::Save(*loaded), archive);
}

}  // namespace
}  // namespace Vellmoor
