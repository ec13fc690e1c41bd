// Trees of records, written to archives and read back, whatever state the archive is in.
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "base/process_wide.h"
#include "engine/platform/threads.h"
#include "persist/save/archive_loader.h"
#include "persist/save/max_id_utils.h"
#include "test_records.h"
#include "util/common/string_ext_files.h"

namespace Vellmoor {
namespace {

using testing::ElementsAre;
using testing::HasSubstr;

// Builds trees of HeroSP and HorseSP records, saves them as JSON text and loads them again, from
// good archives and damaged ones. An archive is flat: each record stands under its class name and
// id, and references are written as ids, which the loader turns back into shared objects. Ids come
// from counters that the whole process shares, so the fixture clears them along with the list of
// bound records. The tests rely on that, since they spell out ids from 1 on.
struct Archive : testing::Test {
    Archive() {
        ClearProcessWide();
        HorseSP::bound.clear();
    }
    // Made before the constructor's body runs, as member initialisers are, yet the tests still
    // find it under id 1.
    Shared<HeroSP> root = Saveable::Facade::CreateRoot<HeroSP>();
};

TEST_F(Archive, HoldsEachRecordOnceUnderItsSaveName) {
    root->Name = "李\"青\"";
    root->Hp += 5;
    root->Mood = 0.1f;
    root->Money = 1.5e20;
    // This is 2^53 + 1, which a double can't hold; it would come back as ...992 if numbers went
    // through one.
    root->Luck = 9007199254740993;
    root->IsGod = true;
    root->Faction = "";
    root->Horse->Name = "踏雪";
    // The first entry is the same object as Horse, so it must not be written twice. The list
    // becomes "[1, 2, -1]", with -1 for the null.
    root->Herd = {root->Horse.Get(), MakeShared<HorseSP>(), nullptr};
    root->Nicknames.push_back("快剑");
    root->Scores = {3, -4};
    // The key has a colon, which in the names of records separates class and id, and the value has
    // a line break that must be escaped.
    root->Notes->Set("a:b", "c\nd");
    auto archive = Save(*root);
    EXPECT_EQ(archive, R"({"Vellmoor.HeroSP:1":{"_id":"1", "Name":"李\"青\"", "Hp":"105", "Mood":"0.1", )"
                       R"("Money":"1.5E+20", "Luck":"9007199254740993", "IsGod":"1", "SelfFaction":"", )"
                       R"("Horse":"1", "Herd":"[1, 2, -1]", "Nicknames":"[\"快剑\"]", "Scores":"[3, -4]", )"
                       R"("Notes":"1"}, "Vellmoor.HorseSP:1":{"_id":"1", "Name":"踏雪"}, )"
                       R"("Vellmoor.HorseSP:2":{"_id":"2"}, )"
                       R"("Vellmoor.SaveableStringDictionary:1":{"_id":"1", "a:b":"c\nd"}})");

    auto loaded = LoadHero(archive);
    ASSERT_TRUE(loaded);
    EXPECT_EQ(loaded->Hp, 105);
    EXPECT_EQ(loaded->Mood, 0.1f);
    EXPECT_EQ(loaded->Luck, 9007199254740993);
    // Both references have to lead to one object again, not to two equal copies.
    EXPECT_EQ(loaded->Herd[0], loaded->Horse.Find());
    EXPECT_FALSE(loaded->Herd[2]);
    EXPECT_EQ(loaded->Notes->Get("a:b"), "c\nd");
    EXPECT_EQ(Save(*loaded), archive);
}

// Reading Hp puts its default of 100 into the save, whereas reading Name adds nothing, since it
// has no value to write.
TEST_F(Archive, ADefaultThatWasReadIsSaved) {
    EXPECT_EQ(root->Hp, 100);
    EXPECT_TRUE(root->Name.Get().IsMissing());
    EXPECT_EQ(Save(*root), R"({"Vellmoor.HeroSP:1":{"_id":"1", "Hp":"100"}})");
}

// Null removes the attribute altogether, so neither an empty text nor a null is written.
TEST_F(Archive, ATextThatIsSetToMissingLeavesIt) {
    root->Name = "李青";
    root->Name = nullptr;
    EXPECT_EQ(Save(*root), R"({"Vellmoor.HeroSP:1":{"_id":"1"}})");
}

// Each case sets one bad attribute beside a good Name. The load must succeed, name the culprit in
// a warning, keep the Name and leave Hp at its default, even where Hp itself is unreadable.
TEST_F(Archive, OneBadAttributeCostsNothingElse) {
    struct Case {
        const char* attribute;
        const char* warning;
    };
    for (auto [attribute, warning] : {
             Case{R"("Hp": "viele")", "无法将数据 viele 转化为 int"},
             Case{R"("Hat": "red")", "在类定义里面找不到属性 [Hat]"},
             Case{R"("Horse": "8")", "[Vellmoor.HeroSP:3].Horse = Vellmoor.HorseSP#8，存档找不到这个POJO"},
             Case{R"("Herd": "[2, 8]")", "加载的List里面有NULL。Vellmoor.HeroSP:3.Herd<Vellmoor.HorseSP>[8]"},
             Case{R"("Herd": "[2")", "Vellmoor.HeroSP:3.GetList(Herd)，数据：[[2]，没有创建List。"},
             Case{R"("Scores": "[1, \"x\"]")", "加载的List里面有NULL。Vellmoor.HeroSP:3.Scores<int>[x]"},
         }) {
        auto archive = TableOf(R"({"Vellmoor.HeroSP:3": {"_id": "3", )" + std::string(attribute) +
                               R"(, "Name": "李青"}, "Vellmoor.HorseSP:2": {"_id": "2"}})");
        ArchiveLoader loader(archive);
        // The loader returns the base type. The cast holds because the root was asked for by
        // HeroSP's own class.
        auto hero = std::static_pointer_cast<HeroSP>(loader.LoadRoot(SaveClassOf<HeroSP>()));
        ASSERT_TRUE(hero);
        EXPECT_THAT(loader.Warnings(), testing::Contains(HasSubstr(warning)));
        EXPECT_EQ(hero->Name, "李青");
        EXPECT_EQ(hero->Hp, 100);
        EXPECT_FALSE(hero->Horse.Has());
    }
}

// In "[3, -1, 7]" the -1 is a null that was saved and stays, while 7 has no record and is dropped,
// so two entries remain. The unreadable "x" goes from the numbers in the same way.
TEST_F(Archive, AMissingRecordLeavesNoHoleInAList) {
    auto hero =
        LoadHero(R"({"Vellmoor.HeroSP:1": {"_id": "1", "Herd": "[3, -1, 7]", "Scores": "[1, \"x\", 2]"},
                             "Vellmoor.HorseSP:3": {"_id": "3"}})");
    ASSERT_EQ(hero->Herd.size(), 2u);
    EXPECT_EQ(hero->Herd[0]->Id(), 3);
    EXPECT_FALSE(hero->Herd[1]);
    EXPECT_THAT(hero->Scores.Get(), ElementsAre(1, 2));
}

// Loading takes the records it uses out of the table. Of four entries the hero and horse 2 are
// taken; horse 1 and the token remain, which makes the count 2.
TEST_F(Archive, WhatNobodyRefersToStaysInIt) {
    auto archive =
        TableOf(R"({"Vellmoor.HeroSP:1": {"_id": "1", "Horse": "2"}, "Vellmoor.HorseSP:1": {"_id": "1"},
                               "Vellmoor.HorseSP:2": {"_id": "2"}, "runtimedataToken": "secret"})");
    ASSERT_TRUE(Saveable::Facade::LoadRoot<HeroSP>(archive));
    EXPECT_EQ(archive.Count(), 2u);
    EXPECT_TRUE(archive.Has("Vellmoor.HorseSP:1"));
}

// The token stands before the hero and has no class or id, so the search for the root must pass
// over it.
TEST_F(Archive, AServersTokenIsNoRecord) {
    auto file =
        StringExt::WriteAllText(testing::TempDir() + "/archive.json",
                                R"({"runtimedataToken":"x","Vellmoor.HeroSP:1":{"_id":"1","Hp":"3"}})");
    EXPECT_EQ(Saveable::Facade::LoadRoot<HeroSP>(file)->Hp, 3);
}

TEST_F(Archive, AFailedLoadLeavesTheIdsInUse) {
    // Asking for the id claims number 1. The last check depends on it: the next horse must get 2,
    // not 10, although the first broken archive has a horse 9.
    root->Horse->Id();
    // In turn: no hero, a name without a colon, nothing at all, an id that contradicts its name,
    // and a record that is no table. All of them give null, while a reference that isn't a number
    // throws.
    for (const char* broken : {R"({"Vellmoor.HorseSP:9": {"_id": "9"}})", R"({"no colon": {}})", "{}",
                               R"({"Vellmoor.HeroSP:5": {"_id": "6"}})", R"({"Vellmoor.HeroSP:5": 0})"}) {
        EXPECT_FALSE(LoadHero(broken)) << broken;
    }
    EXPECT_THROW(LoadHero(R"({"Vellmoor.HeroSP:5": {"_id": "5", "Horse": "white"}})"), FormatError);
    EXPECT_EQ(MakeShared<HorseSP>()->Id(), 2);
}

// Horse 1 is listed, but as a number instead of a table. The reference must end up empty rather
// than point to something that is no HorseSP.
TEST_F(Archive, ADamagedOneCannotPassARecordForAnother) {
    auto hero = LoadHero(R"({"Vellmoor.HeroSP:1": {"_id": "1", "Horse": "1"}, "Vellmoor.HorseSP:1": 0})");
    EXPECT_FALSE(hero->Horse.Has());
}

// Each of the 99,999 horses names the next as its foal. Following such a chain by recursion could
// exhaust the stack, so the loader has to give up with a FormatError.
TEST_F(Archive, AnEndlessChainIsAnError) {
    std::string archive = R"({"Vellmoor.HeroSP:1": {"_id": "1", "Horse": "1"})";
    for (int i = 1; i < 100'000; ++i) {
        auto id = std::to_string(i);
        archive += ", \"Vellmoor.HorseSP:" + id + R"(": {"_id": ")" + id + R"(", "Foal": ")" +
                   std::to_string(i + 1) + "\"}";
    }
    EXPECT_THROW(LoadHero(archive + "}"), FormatError);
}

// The highest loaded id counts, not the last in the list: 9 and 3 give 10 next. Setting an id by
// hand moves the counter as well, from 50 to 51.
TEST_F(Archive, NewRecordsCountOnFromTheLoadedOnes) {
    auto hero = LoadHero(R"({"Vellmoor.HeroSP:4": {"_id": "4", "Herd": "[9, 3]"},
                             "Vellmoor.HorseSP:3": {"_id": "3"}, "Vellmoor.HorseSP:9": {"_id": "9"}})");
    EXPECT_EQ(MakeShared<HorseSP>()->Id(), 10);
    auto horse = MakeShared<HorseSP>();
    horse->SetId(50);
    EXPECT_EQ(MakeShared<HorseSP>()->Id(), 51);
}

// All three horses claim id 5, and one name in the archive can hold only one of them. Saving
// therefore has to tell them apart, or two would be lost on loading.
TEST_F(Archive, TwoRecordsWithOneIdAreBothKept) {
    for (const char* name : {"踏雪", "追风", "乌云"}) {
        auto horse = MakeShared<HorseSP>();
        horse->Name = name;
        horse->SetId(5);
        root->Herd.push_back(horse);
    }
    MaxIDUtils::Reset();  // as when the records come from an older tree
    auto loaded = LoadHero(Save(*root));
    ASSERT_EQ(loaded->Herd.size(), 3u);
    EXPECT_EQ(loaded->Herd[0]->Name, "踏雪");
    EXPECT_EQ(loaded->Herd[1]->Name, "追风");
    EXPECT_EQ(loaded->Herd[2]->Name, "乌云");
}

// One record that can't be written makes the whole result missing, so no partial archive is
// mistaken for a good one. The tree stays usable, and the next save succeeds.
TEST_F(Archive, ARecordThatFailsFailsTheSave) {
    root->Horse->isIll = true;
    EXPECT_TRUE(Saveable::Facade::Save(*root).IsMissing());
    root->Horse->isIll = false;
    EXPECT_THAT(Save(*root), HasSubstr("HorseSP:1"));
}

TEST_F(Archive, ALargeOneReadsLikeASmallOne) {
    constexpr int horses = 3000;
    std::string herd, records;
    for (int i = 1; i <= horses; ++i) {
        auto horse = MakeShared<HorseSP>();
        horse->Foal = MakeShared<HorseSP>();
        root->Herd.push_back(horse);
        // Horse i gets 2i - 1 and its foal 2i, so the 3000 pairs run from 1 and 2 to 5999 and
        // 6000. Each foal is written directly after its horse.
        auto id = std::to_string(2 * i - 1), foal = std::to_string(2 * i);
        herd += (i == 1 ? "" : ", ") + id;
        records += ", \"Vellmoor.HorseSP:" + id + R"(":{"_id":")" + id + R"(", "Foal":")" + foal + "\"}";
        records += ", \"Vellmoor.HorseSP:" + foal + R"(":{"_id":")" + foal + "\"}";
    }
    EXPECT_EQ(Save(*root), R"({"Vellmoor.HeroSP:1":{"_id":"1", "Herd":"[)" + herd + "]\"}" + records + "}");

    root->Herd[horses / 2]->isIll = true;
    EXPECT_TRUE(Saveable::Facade::Save(*root).IsMissing());
}

// The thread sanitizer watches this.
TEST_F(Archive, IsReadBesideAGameThatGoesOn) {
    for (int i = 0; i < 3000; ++i) root->Herd.push_back(MakeShared<HorseSP>());
    auto archive = Save(*root);
    std::shared_ptr<BuiltTree> tree;
    std::atomic<bool> isBuilt = false;
    engine::RunOnWorker([&] {
        tree = std::make_shared<BuiltTree>(SaveClassOf<HeroSP>(), TableOf(archive));
        // Set last, after tree is assigned: the other thread reads tree only once it sees this.
        // The loop below also keeps the locals alive until then, as the worker holds them by
        // reference.
        isBuilt = true;
    });
    do {
        root->Hp += 1;
        root->Herd.push_back(MakeShared<HorseSP>());
        Save(*root);
    } while (!isBuilt);
    // The worker only builds; the tree becomes the game's records here, on the game's own thread.
    // The new horses made meanwhile must not have changed its ids, so it saves to the same text.
    auto loaded = Saveable::Facade::TakeOver<HeroSP>(*tree);
    EXPECT_EQ(Save(*loaded), archive);
}

// A temporary record has id 0 and no save name. A reference to it is left out, and in a list it
// becomes -1, so the other horse keeps its place and gets id 1.
TEST_F(Archive, TemporaryRecordsStayOut) {
    root->Horse->IgnoreSubmit();
    root->Herd = {root->Horse.Get(), MakeShared<HorseSP>()};
    EXPECT_EQ(root->Horse->Id(), 0);
    EXPECT_EQ(root->Horse->SaveNameG(), "");
    EXPECT_EQ(Save(*root), R"({"Vellmoor.HeroSP:1":{"_id":"1", "Herd":"[-1, 1]"}, )"
                           R"("Vellmoor.HorseSP:1":{"_id":"1"}})");
}

TEST_F(Archive, RecordsBindAfterTheLoadAndTheRootLast) {
    auto archive = TableOf(R"({"Vellmoor.HeroSP:1": {"_id": "1", "Horse": "2", "Herd": "[1, 2]"},
                               "Vellmoor.HorseSP:1": {"_id": "1"}, "Vellmoor.HorseSP:2": {"_id": "2"}})");
    // Loading empties the table it reads, so the first load gets a copy.
    auto copy = archive;
    Saveable::Facade::LoadRoot<HeroSP>(copy, true);
    EXPECT_TRUE(HorseSP::bound.empty());
    auto hero = Saveable::Facade::LoadRoot<HeroSP>(archive);
    // Horse 2 is bound first, through Horse, and not again as the second of the herd. Horse 1
    // follows, and the hero comes last, when all it refers to is ready.
    EXPECT_THAT(HorseSP::bound, ElementsAre(hero->Horse.Find().Get(), hero->Herd[0].Get(), hero.Get()));
}

#ifndef NDEBUG
TEST_F(Archive, ACycleIsAMistakeOfTheProgram) {
    // Runs the death test in a fresh process instead of a plain fork, which is risky once other
    // threads exist.
    testing::FLAGS_gtest_death_test_style = "threadsafe";
    auto horse = root->Horse.Get();
    horse->Foal = horse;
    EXPECT_DEATH(Save(*root), "no cycles");
    // The death happens in the child process, so here the horse still owns itself and would never
    // be freed without this.
    horse->Foal = nullptr;
}
#endif

}  // namespace
}  // namespace Vellmoor
