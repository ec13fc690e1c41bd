// What people are to each other, and why.
#include <set>

#include "base/lines.h"
#include "role/people.h"
#include "role/records/role_relation_table_sp.h"
#include "role/relations/changes_of_heart.h"
#include "role/relations/first_impression.h"
#include "role/relations/occasion.h"
#include "role/tables/first_impression_table.h"
#include "role/tables/relation_desc_table.h"

namespace Vellmoor {
namespace {

using namespace XiaKeExtension;

// Hero and other are made by their initialisers, after People has chosen the scenario and before
// this body runs. The body enters both among the NPCs of the game, since most calls here name the
// other person only by key.
class Relations : public People {
  protected:
    Relations() {
        for (const auto& role : {hero, other}) GameRuntimeData::Instance()->NPCRoles.push_back(role);
    }
    // Takes the relation without a check, so it may be asked only while there is one; after the
    // last tie is removed there is none.
    bool Is(const char* word) { return CheackIsRalationShipType(*GetRelationTable(*hero, "秋白露"), word); }

    Shared<RoleSP> hero = Make("顾长亭"), other = Make("秋白露");
};

TEST_F(Relations, AreOneOfAKindAndARivalryOnTop) {
    ChangeRelationNumber(*hero, "秋白露", 150, false);
    // The 150 is cut to 100, the upper end of the scale. This first change also creates the
    // relation, which begins as 相识.
    EXPECT_EQ(GetRelationTable(*hero, "秋白露")->RelationNumber.Get(), 100);
    EXPECT_TRUE(Is("相识"));
    ChangeRelationShip(*hero, "秋白露", "恋人");
    // 恋人 takes the place of 相识, whereas 情敌 below joins what is there.
    EXPECT_TRUE(Is("恋人"));
    EXPECT_FALSE(Is("相识"));
    ChangeRelationShip(*hero, "秋白露", "情敌");
    EXPECT_TRUE(Is("情敌") && Is("恋人"));

    RemoveRelationShip(*hero, "秋白露", "恋人");
    ASSERT_TRUE(GetRelationTable(*hero, "秋白露")) << "still rivals";
    RemoveRelationShip(*hero, "秋白露", "情敌");
    // The relation goes with its last tie; it doesn't fall back to 相识.
    EXPECT_FALSE(GetRelationTable(*hero, "秋白露"));
}

TEST_F(Relations, DependOnTheTalentsOfBoth) {
    ChangeRelationNumber(*hero, "秋白露", Sign::Becomes, 30);
    GainTrait(*other, "手脚不净", RoleTraitPermission::Public);
    GainTrait(*other, "人见人爱", RoleTraitPermission::Public);
    // Gives 30+8: the charm counts at once, while 手脚不净 has no effect until the hero has the talent
    // to notice it. Then 18 go off and 20 remain.
    EXPECT_EQ(GetRelationNumberWithSb(*hero, "秋白露"), 38);
    GainTrait(*hero, "明察秋毫", RoleTraitPermission::Public);  // who sees what the other's hands do
    EXPECT_EQ(GetRelationNumberWithSb(*hero, "秋白露"), 20);

    auto detail = GetRelationNumberDetailWithSb(*hero, "秋白露");
    EXPECT_THAT(detail, testing::HasSubstr("顾长亭对秋白露的好感：20"));
    EXPECT_THAT(detail, testing::HasSubstr("------秋白露的天赋<color=red>手脚不净</color>：-18"));
    EXPECT_THAT(detail, testing::HasSubstr("------秋白露的天赋<color=red>人见人爱</color>：+8"));
    // The last line is the stored number without the talents, and the lines add up to the total:
    // 30-18+8=20.
    EXPECT_THAT(detail, testing::EndsWith("\n------社交因素：30"));
    // A private trait loses its name in the text but still counts with its full -18.
    GetRoleTrait(*other, "手脚不净")->TraitPermission = RoleTraitPermission::Private;
    EXPECT_THAT(GetRelationNumberDetailWithSb(*hero, "秋白露"),
                testing::HasSubstr("天赋<color=red>还看不透</color>：-18"));
    // Liking goes one way: what the hero thinks of her gives her no relation to him, and without
    // one the detail is empty.
    EXPECT_EQ(GetRelationNumberDetailWithSb(*other, "顾长亭"), "");
}

TEST_F(Relations, AreToldByWhatChangedThem) {
    EXPECT_EQ(TellWhatLiesBetween(*hero, *other), "") << "they haven't met";
    ChangeRelationNumber(*hero, "秋白露", -15, false);
    auto firstSight = Split(TellWhatLiesBetween(*hero, *other), "\n")[1];
    EXPECT_THAT(firstSight, testing::HasSubstr("-15"));

    auto happen = [&](const std::string& what, int number) {
        // Needs a name, so that it lives until the end of the lambda and the change below falls
        // under it; an unnamed one would be gone before.
        Occasion occasion(what);
        ChangeRelationNumber(*hero, "秋白露", number, false);
    };
    happen("借了伞，没有还", -3);
    happen("只是路过", 0);
    happen("还了伞", 200);
    auto told = Split(TellWhatLiesBetween(*hero, *other), "\n");
    // Title and three changes. 只是路过 changed nothing and leaves no line, and the rest stand newest
    // first.
    ASSERT_EQ(told.size(), 4u);
    EXPECT_EQ(told[0], "顾长亭说起秋白露：");
    // The number was at -15-3=-18 and stops at 100, so of the 200 only 118 took effect, and that
    // is what is told.
    EXPECT_THAT(told[1], testing::AllOf(testing::StartsWith("【"), testing::HasSubstr("还了伞"),
                                        testing::HasSubstr("+118")))
        << "as far as it went";
    EXPECT_THAT(told[2], testing::HasSubstr("借了伞，没有还"));
    EXPECT_EQ(told[3], firstSight);
}

TEST_F(Relations, KeepInMindWhatWasNewOrWeighedMost) {
    auto happen = [&](const std::string& what, int number) {
        Occasion occasion(what);
        ChangeRelationNumber(*hero, "秋白露", number, false);
    };
    happen("救过命", 40);
    // Five times the same occasion becomes one entry of +5, which is enough to outweigh the small
    // matters of +2 that follow.
    for (int day = 0; day < 5; ++day) happen("一同赶路", 1);
    for (int day = 0; day < 8; ++day) happen("小事" + std::to_string(day), 2);
    auto told = TellWhatLiesBetween(*hero, *other);
    for (auto remembered : {"救过命", "一同赶路", "+5", "小事7", "小事6", "小事5"})
        EXPECT_THAT(told, testing::HasSubstr(remembered));
    for (auto forgotten : {"小事0", "小事3"}) EXPECT_THAT(told, testing::Not(testing::HasSubstr(forgotten)));
    // Ten entries came together and six are kept, so 小事0 to 小事3 drop out; four times 2 is the 8 in
    // the last line.
    EXPECT_THAT(told, testing::HasSubstr("+8")) << "what is forgotten still counts";
    EXPECT_EQ(Lines(told).size(), 8u) << "six changes below their title, and the rest in one";
}

TEST_F(Relations, BeginWithAReasonForEachLiking) {
    // Goes through the whole scale, 0 included, so that no gap between the rows of the table
    // leaves somebody speechless.
    for (int liking = -100; liking <= 100; ++liking)
        EXPECT_NE(TellFirstImpression(*hero, *other, liking), "") << liking;

    auto quiet = GainTrait(*hero, "闷葫芦", RoleTraitPermission::Public);
    auto talkative = GainTrait(*other, "话痨", RoleTraitPermission::Public);
    // GainTrait can refuse a trait, and then the checks below would say nothing about the clash of
    // characters.
    ASSERT_TRUE(quiet && talkative);
    EXPECT_THAT(TellFirstImpression(*hero, *other, -8), testing::HasSubstr("脾气合不来"));
    // The clash explains a dislike but is no reason for a liking, so it mustn't appear with a
    // positive number.
    EXPECT_THAT(TellFirstImpression(*hero, *other, 20), testing::Not(testing::HasSubstr("脾气合不来")));
}

TEST_F(Relations, BeginWithEachFirstImpressionThatThereIs) {
    // Without traits no reason can come from character; rows of that kind are skipped below and
    // would otherwise mix their lines in.
    for (const auto& role : {hero, other}) role->RoleTraitList.clear();
    for (const auto& row : ConfigTable::GetAll<FirstImpressionTable>()) {
        if (row->IsOfCharacter()) continue;
        std::set<std::string> said;
        for (size_t i = 1; i < 40; ++i) {
            // The key is all that changes between the 39 calls, so the choice among the lines of a
            // row has to vary with it.
            hero->Key = Text(std::string(i, 'a'));
            said.insert(TellFirstImpression(*hero, *other, row->lowest));
        }
        auto all = Lines(row->says);
        // Equality tests both ways: each line of the row is reached, and none of another row is
        // said at this liking.
        EXPECT_EQ(said, std::set<std::string>(all.begin(), all.end())) << "many people say the same of one";
    }
}

TEST_F(Relations, AreToldInSevenBands) {
    RelationDescTable row;
    row.descRange1 = "1", row.descRange2 = "2", row.descRange3 = "3", row.descRange4 = "4";
    row.descRange5 = "5", row.descRange6 = "6", row.descRange7 = "7";
    std::string bands;
    for (int number : {-71, -70, -41, -40, -11, -10, 10, 11, 40, 41, 70, 71})
        bands += row.GetDescRange(number);
    // The limits 10, 40 and 70 belong to the inner band on both sides: -71 gives 1, -70 and -41
    // give 2, while 70 still gives 6 and 71 gives 7.
    EXPECT_EQ(bands, "122334455667");
}

}  // namespace
}  // namespace Vellmoor
