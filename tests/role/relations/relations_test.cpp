// What people are to each other, and why.
#include <set>

#include "base/utf8.h"
#include "game/tables/element_sets.h"
#include "role/people.h"
#include "role/records/role_relation_table_sp.h"
#include "role/records/xia_ke_behavior_report.h"
#include "role/relations/relation_texts.h"
#include "role/tables/relation_desc_table.h"

namespace Vellmoor {
namespace {

using namespace XiaKeExtension;

class Relations : public People {
  protected:
    Relations() {
        for (const auto& role : {hero, other}) GameRuntimeData::Instance()->NPCRoles.push_back(role);
    }
    bool Is(const char* word) { return CheackIsRalationShipType(*GetRelationTable(*hero, "秋白露"), word); }

    Shared<RoleSP> hero = Make("顾长亭"), other = Make("秋白露");
};

TEST_F(Relations, AreOneOfAKindAndARivalryOnTop) {
    ChangeRelationNumber(*hero, "秋白露", 150, false);
    EXPECT_EQ(GetRelationTable(*hero, "秋白露")->RelationNumber.Get(), 100);
    EXPECT_TRUE(Is("相识"));
    ChangeRelationShip(*hero, "秋白露", "恋人");
    EXPECT_TRUE(Is("恋人"));
    EXPECT_FALSE(Is("相识"));
    ChangeRelationShip(*hero, "秋白露", "情敌");
    EXPECT_TRUE(Is("情敌") && Is("恋人"));

    RemoveRelationShip(*hero, "秋白露", "恋人");
    ASSERT_TRUE(GetRelationTable(*hero, "秋白露")) << "still rivals";
    RemoveRelationShip(*hero, "秋白露", "情敌");
    EXPECT_FALSE(GetRelationTable(*hero, "秋白露"));
}

TEST_F(Relations, DependOnTheTalentsOfBoth) {
    ChangeRelationNumber(*hero, "秋白露", Sign::Becomes, 30);
    GainTrait(*other, "手脚不净", RoleTraitPermission::Public);
    GainTrait(*other, "人见人爱", RoleTraitPermission::Public);
    EXPECT_EQ(GetRelationNumberWithSb(*hero, "秋白露"), 38);
    GainTrait(*hero, "明察秋毫", RoleTraitPermission::Public);  // who sees what the other's hands do
    EXPECT_EQ(GetRelationNumberWithSb(*hero, "秋白露"), 20);

    auto detail = GetRelationNumberDetailWithSb(*hero, "秋白露");
    EXPECT_THAT(detail, testing::HasSubstr("顾长亭对秋白露的好感：20"));
    EXPECT_THAT(detail, testing::HasSubstr("------秋白露的天赋<color=red>手脚不净</color>：-18"));
    EXPECT_THAT(detail, testing::HasSubstr("------秋白露的天赋<color=red>人见人爱</color>：+8"));
    EXPECT_THAT(detail, testing::EndsWith("\n------社交因素：30"));
    GetRoleTrait(*other, "手脚不净")->TraitPermission = RoleTraitPermission::Private;
    EXPECT_THAT(GetRelationNumberDetailWithSb(*hero, "秋白露"),
                testing::HasSubstr("天赋<color=red>还看不透</color>：-18"));
    EXPECT_EQ(GetRelationNumberDetailWithSb(*other, "顾长亭"), "");
}

TEST_F(Relations, AreToldByWhatTheyLatelyDidTogether) {
    EXPECT_EQ(TellWhatLiesBetween(*hero, *other), "");
    ChangeRelationNumber(*hero, "秋白露", -15, false);
    auto atFirstSight = Split(TellWhatLiesBetween(*hero, *other), "\n")[1];
    EXPECT_THAT(ElementSets::GetElementSets("一见就不顺眼")->GetAllElement(),
                testing::Contains(atFirstSight));
    auto live = [&](const char* date, const char* text) {
        AddBehaviorReport(*hero,
                          {.type = XiaKeBehavior::Social, .date = date, .text = text, .effects = "心情-2"});
    };
    live("1/1/3", "借了秋白露的伞。");
    live("1/1/4", "扫了一天地。");
    live("1/1/5", "把秋白露的伞弄丢了。");
    EXPECT_EQ(TellWhatLiesBetween(*hero, *other),
              "顾长亭说起秋白露：\n【1年1月5日】把秋白露的伞弄丢了。\n【1年1月3日】借了秋白露的伞。");
}

TEST_F(Relations, BeginWithEachFirstImpressionThatThereIs) {
    for (auto [liking, key] : {std::pair(20, "一见就顺眼"), {-20, "一见就不顺眼"}, {1, "只是面熟"}}) {
        ChangeRelationNumber(*hero, "秋白露", liking, true);
        std::set<std::string> said;
        for (size_t i = 1; i < 30; ++i) {
            hero->Key = Text(std::string(i, 'a'));
            said.insert(Split(TellWhatLiesBetween(*hero, *other), "\n")[1]);
        }
        const auto& all = ElementSets::GetElementSets(key)->GetAllElement();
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
    EXPECT_EQ(bands, "122334455667");
}

}  // namespace
}  // namespace Vellmoor
