// What a tree tells the server: only what changed, and everything that the server has not acknowledged.
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "base/process_wide.h"
#include "persist/save/pending_submits.h"
#include "persist/save/save_diagnostics.h"
#include "test_records.h"
#include "util/json/json_writer.h"

namespace Vellmoor {
namespace {

// Checks the changes that a tree reports, as compact JSON from TextOf. GenerateSubmit gives what
// has changed since it was last called and thereby uses it up, so two calls in a row give the
// changes once. PendingSubmits stands above that: it numbers what it hands out and repeats it
// until it is acknowledged. The last test looks at the counts and log lines that arise on the way.
std::string TextOf(const JsonTable& changes) {
    JsonWriter writer({.spaceBetweenItems = false});
    writer.Tree(changes);
    return writer.Take();
}

struct Submit : testing::Test {
    Submit() {
        ClearProcessWide();
        root = Saveable::Facade::CreateRoot<HeroSP>();
        // A new root is news itself. Taking that here lets the tests begin with nothing left to
        // tell.
        Changes();
    }
    std::string Changes() {
        JsonTable submit;
        Saveable::Facade::GenerateSubmit(*root, submit);
        return TextOf(submit);
    }
    Shared<HeroSP> root;
};

TEST_F(Submit, TellsOnlyWhatChanged) {
    root->Name = "李青";
    root->Hp = 90;
    EXPECT_EQ(Changes(), R"({"Vellmoor.HeroSP:1":{"Name":"李青","Hp":"90"}})");
    // Setting an equal value, or adding 0, is no change.
    root->Name = "李青";
    root->Hp += 0;
    EXPECT_EQ(Changes(), "{}");
    root->Name = nullptr;
    EXPECT_EQ(Changes(), R"({"Vellmoor.HeroSP:1":{"Name":null}})");
}

TEST_F(Submit, TellsOfListsByTheirText) {
    root->Herd.push_back(MakeShared<HorseSP>());
    // A list is told as one text of ids, and a record that is new to the tree brings its "_id"
    // even when no attribute was set.
    EXPECT_EQ(Changes(), R"({"Vellmoor.HeroSP:1":{"Herd":"[1]"},"Vellmoor.HorseSP:1":{"_id":"1"}})");
    // Edit opens the list for changes, but its text is still "[1]" afterwards, so nothing is told.
    root->Herd.Edit();
    EXPECT_EQ(Changes(), "{}");
    root->Herd.push_back(nullptr);
    // An empty place in the list is written as -1.
    EXPECT_EQ(Changes(), R"({"Vellmoor.HeroSP:1":{"Herd":"[1, -1]"}})");
    root->Herd.clear();
    EXPECT_EQ(Changes(), R"({"Vellmoor.HeroSP:1":{"Herd":null}})");
}

TEST_F(Submit, ALoadedTreeIsNoNews) {
    // Horse and Herd name the same record, 2. Values that came from the archive count as known
    // already.
    root = LoadHero(R"({"Vellmoor.HeroSP:1":{"_id":"1","Hp":"5","Horse":"2","Herd":"[2]","Notes":"1"},
                        "Vellmoor.HorseSP:2":{"_id":"2"}, "Vellmoor.SaveableStringDictionary:1":{"_id":"1","a":"b"}})");
    root->Herd.Edit();
    EXPECT_EQ(Changes(), "{}");
    root->Notes->Set("a", "c");
    EXPECT_EQ(Changes(), R"({"Vellmoor.SaveableStringDictionary:1":{"a":"c"}})");
}

TEST_F(Submit, AClearedRecordTellsOfEachAttribute) {
    root->Hp = 5;
    root->Horse->Speed = 3;
    root->Scores = {1};
    root->Clear();
    // Only attributes that had been set are told as null, so Name is absent. The horse is no
    // longer reached from the root, and its Speed is not told either.
    EXPECT_EQ(Changes(), R"({"Vellmoor.HeroSP:1":{"Hp":null,"Horse":null,"Scores":null}})");
    EXPECT_EQ(root->Hp, 100);
}

TEST_F(Submit, ARenamedRecordIsToldAnew) {
    auto twin = MakeShared<HorseSP>();
    twin->Name = "追风";
    root->Herd = {MakeShared<HorseSP>(), twin};
    Changes();
    // Id 1 belongs to the first horse, so twin gets the next free one, 3. To the server that is a
    // new record: it is told with all its values, and the herd changes from "[1, 2]" to "[1, 3]".
    twin->SetId(1);
    EXPECT_EQ(Changes(),
              R"({"Vellmoor.HeroSP:1":{"Herd":"[1, 3]"},"Vellmoor.HorseSP:3":{"_id":"3","Name":"追风"}})");
}

TEST_F(Submit, WhatFailsGoesAlongWithTheNext) {
    PendingSubmits pending;
    root->Hp = 1;
    auto first = pending.Next(*root);
    root->Name = "李青";
    root->Hp = 2;
    auto second = pending.Next(*root);
    EXPECT_EQ(TextOf(first.changes), R"({"Vellmoor.HeroSP:1":{"Hp":"1"}})");
    // The first was not acknowledged, so the second covers it too; where both have Hp, the newer 2
    // counts.
    EXPECT_EQ(TextOf(second.changes), R"({"Vellmoor.HeroSP:1":{"Hp":"2","Name":"李青"}})");

    root->Mood = 1;
    pending.Acknowledge(first.number);  // late: what the second told may still be lost
    EXPECT_EQ(TextOf(pending.Next(*root).changes),
              R"({"Vellmoor.HeroSP:1":{"Name":"李青","Hp":"2","Mood":"1"}})");
    // Acknowledging the latest number settles the earlier ones as well, so nothing is left over
    // from the second.
    pending.Acknowledge(3);
    EXPECT_EQ(TextOf(pending.Next(*root).changes), "{}");
}

TEST_F(Submit, ARecordThatFailsLosesNoChange) {
    PendingSubmits pending;
    root->Hp = 1;
    root->Horse->Name = "踏雪";
    root->Horse->isIll = true;
    // The ill horse throws from TakeChanges in the middle of the walk. The changes of the hero
    // must survive that, and the next call tells both records.
    EXPECT_THROW(pending.Next(*root), Error);
    root->Horse->isIll = false;
    EXPECT_EQ(
        TextOf(pending.Next(*root).changes),
        R"({"Vellmoor.HeroSP:1":{"Hp":"1","Horse":"1"},"Vellmoor.HorseSP:1":{"_id":"1","Name":"踏雪"}})");
}

TEST_F(Submit, IsCountedAndLogged) {
    auto& hooks = Saveable::DebugFacade::GetHooks();
    std::vector<std::string> lines;
    hooks.SubmitRuntimeAction = [&](int, int, const JsonTable&, std::vector<std::string> log) {
        lines = log;
    };
    root->Horse->Foal->Name = "小雪";
    Changes();
    EXPECT_EQ(lines, std::vector<std::string>());

    // Until a writer for the changes is given here, the hook gets no lines.
    Saveable::DebugFacade::EnableSubmitLog(&TextOf);
    root->Horse->Foal->Name = "小云";
    // This marks the root as touched without changing its text, so the root is counted as ignored.
    root->Scores.Edit();
    Changes();
    // The path down to the changed record is listed with one more tab per level, and only the foal
    // has a line of changes.
    EXPECT_THAT(lines, testing::ElementsAre("Vellmoor.HeroSP:1★", "\tHorse - Vellmoor.HorseSP:1★",
                                            "\t\tFoal - Vellmoor.HorseSP:2★", "\t\t\t{\"Name\":\"小云\"}"));
    // The totals include the call in the fixture: 1 + 3 + 3 = 7 records visited and 1 + 3 + 1 = 5
    // told.
    EXPECT_THAT(Saveable::DebugFacade::GetSubmitStatics(),
                testing::MatchesRegex("#2 .* 遍历 .3. 提交 .1. 忽略 .1.. 累计遍历 .7. 提交 .5. 忽略 .1.。"));
}

}  // namespace
}  // namespace Vellmoor
