// Who comes into the world, and what he brings along.
#include "articles/records/article_instance_sp.h"
#include "arts/records/wu_xue_sp.h"
#include "base/field_text.h"
#include "base/utf8.h"
#include "role/creation/template_steps.h"
#include "role/members.h"
#include "role/people.h"
#include "role/records/role_relation_table_sp.h"
#include "role/records/xia_ke_behavior_report.h"
#include "role/role_templates.h"
#include "sect/records/faction_sp.h"

namespace Vellmoor {
namespace {

using namespace XiaKeExtension;
using Creation = People;

TEST_F(Creation, MakesAThousandPeopleOfWhomNoTwoAreAlike) {
    auto faction = MakeShared<FactionSP>();
    faction->InitBind();
    faction->Key = "药庄";
    // The faction must be known before anyone joins it, since AddXiaKeNPC is given only its key.
    GameRuntimeData::Instance()->FactionList.push_back(faction);

    std::set<std::string> keys, days;
    int onA30th = 0;
    for (int i = 0; i < 1000; ++i) {
        auto role = Make("采药人");
        roles().AddXiaKeNPC(role, "药庄");
        keys.insert(role->Key);
        // Birthdays read as month/day, so the second part is the day.
        auto day = Split(role->Birthday.Get(), "/").at(1);
        days.insert(day);
        if (day == "30") ++onA30th;

        int likings = 0, count = 0;
        for (const auto& [tag, number] : GetHobbyDic(*role)) {
            likings += number;
            ++count;
        }
        // Each person has three tastes, and likes and dislikes cancel out.
        EXPECT_EQ(likings, 0);
        EXPECT_EQ(count, 3);
    }
    EXPECT_EQ(faction->FactionRoles.size(), 1000u);
    EXPECT_EQ(keys.size(), 1000u);
    EXPECT_FALSE(days.contains("0"));
    // If all thirty days are equally likely, 1000 people give about 33. The wide margin only makes
    // sure that the last day can be drawn and is not favoured.
    EXPECT_NEAR(onA30th, 33, 30);
    EXPECT_THAT(Errors(), testing::IsEmpty());
}

TEST_F(Creation, LetsThePeopleOfAStoryGrowByLevel) {
    auto bandit = roles().CreateRoleInstanceFromXmlGrouth("断雁寨喽啰", 3);
    EXPECT_EQ(GetXiaKeBaseAttributeNumber(*bandit, "外功"), 13);
    for (const char* attribute : {"内功", "轻功", "智慧", "管理"})
        EXPECT_EQ(GetXiaKeBaseAttributeNumber(*bandit, attribute), 6) << attribute;
    EXPECT_EQ(BattleAttr(*bandit).GetMaxHp(), 825);
    EXPECT_EQ(BattleAttr(*bandit).GetWaiJin(), 42);
    // The growth of level 3 is already in the numbers above, while the template level on the role
    // stays 0.
    EXPECT_EQ(bandit->GrowthTemplateLv.Get(), 0);
}

TEST_F(Creation, ChoosesTheTemplateThatServesALevel) {
    for (auto [key, levels] : {std::pair("门人", "1,2"), {"门人#1", "3,4"}})
        AddTemplate(key).diffLevel = levels;
    // A level at the end of one template's range also names the next template: 2 gives "门人" and
    // "门人#1". Level 4 ends the last range and has no successor, and 9 lies beyond all ranges and
    // falls back to the last template.
    for (auto [level, first, second] : {std::tuple(1, "门人", ""),
                                        {2, "门人", "门人#1"},
                                        {3, "门人#1", ""},
                                        {4, "门人#1", ""},
                                        {9, "门人#1", ""}}) {
        auto found = roles().SelectRoleInstanceFromXmlMatchLevelTemplate("门人", level);
        EXPECT_EQ(found.first->key, first) << level;
        EXPECT_EQ(found.second ? found.second->key : "", second) << level;
    }
    // An unknown key yields no role, only an error in the log.
    EXPECT_FALSE(roles().CreateRoleInstanceFromXmlGrouth("无此人", 1));
    EXPECT_THAT(Errors(), testing::Contains("难度成长角色创建失败：无此人  ：1"));
}

TEST_F(Creation, GivesPeopleOfTheStoryTheirThingsAndTheirPast) {
    auto guard = Make("顾长亭");
    EXPECT_EQ(guard->Birthday.Get(), "9/9");
    auto sword = GetArticleMatchSourceKey(*guard, "竹剑");
    // An assertion, because the lines below dereference the sword.
    ASSERT_TRUE(sword);
    EXPECT_TRUE(sword->IsEquiped());
    EXPECT_TRUE(sword->IsPrivate());
    ASSERT_EQ(guard->BehaviorReportList.size(), 1u);
    EXPECT_THAT(XiaKeBehaviorReportToString(*guard), testing::HasSubstr("扫完了第七千三百遍院子"));

    auto carrier = Make("石敢");
    // The relation exists although 秋白露 herself was never created here.
    EXPECT_EQ(GetRelationTable(*carrier, "秋白露")->RelationNumber.Get(), 20);
}

TEST_F(Creation, HandsGrowthToWhoIsThereAlready) {
    auto saved = roles().CreateRoleInstanceFromXmlGrouth("断雁寨喽啰", 1);
    // Handing over the same growth twice must not add up: the attribute stays 17 and the art is
    // not learned again.
    for (int i = 0; i < 2; ++i) {
        auto grown = roles().CreateRoleInstanceFromXmlGrouth("断雁寨喽啰", 4);
        roles().SynchronizationRoleXMLGrowth(*saved, *grown);
        EXPECT_EQ(GetXiaKeBaseAttributeNumber(*saved, "外功"), 17);
        EXPECT_EQ(saved->WuXueList.size(), 1u);
    }
}

TEST_F(Creation, GivesWhoeverMayBeChosenTheHairOfNobodyElse) {
    auto& row = AddTemplate("门外人");
    row.age = "20";
    row.birthday = "1#1-1#9";
    row.lihuiManHead = row.lihuiFelmaleHead = "901\n902\n903";
    // A single face and a single body leave the hair as the only difference, so three distinct
    // results mean three distinct heads.
    row.lihuiManFace = row.lihuiFelmaleFace = "0.5#1,2,3,4,5,6";
    row.lihuiManBody = row.lihuiFelmaleBody = "1";
    row.gender = "1";
    for (auto* aptitude : {&row.zhihuiAptitude, &row.guanliAptitude, &row.waigongAptitude,
                           &row.neigongAptitude, &row.qinggongAptitude})
        *aptitude = "3";
    std::set<std::string> faces;
    for (int i = 0; i < 3; ++i) {
        auto candidate = roles().CreateRoleInstanceRandomCustom("门外人");
        faces.insert(std::string(candidate->LiHuiData.Get()));
        // A candidate's hair is avoided only once he stands in this list, so each one is added
        // before the next is drawn.
        ReadySelectXiaKes().push_back(candidate);
    }
    ReadySelectXiaKes().clear();
    EXPECT_EQ(faces.size(), 3u);
}

TEST_F(Creation, AvoidsTheHairOfStrangersAndEvenMoreThatOfOnesOwnPeople) {
    auto& row = AddTemplate("门外人");
    row.lihuiManFace = "0.5#1,2,3,4,5,6";
    row.lihuiManBody = "1";
    // The line break separates the two heads to choose from.
    row.lihuiManHead = "8\n901";  // many on the road wear that cap
    auto face = DrawFace(row, 1);
    EXPECT_THAT(face, testing::HasSubstr("#901,"));

    auto candidate = Make("顾长亭");
    // Now one of the player's own candidates has 901. That weighs more than all the strangers with
    // 8, so the next draw turns back to 8.
    candidate->LiHuiData = Text(face);
    ReadySelectXiaKes().push_back(candidate);
    EXPECT_THAT(DrawFace(row, 1), testing::HasSubstr("#8,"));
    ReadySelectXiaKes().clear();
}

TEST_F(Creation, PutsAFaceTogetherFromWhatTheTemplateOffers) {
    auto& row = AddTemplate("画中人");
    row.lihuiFelmaleHead = "h1#h2";
    row.lihuiFelmaleFace = "F#a,b,d,4,5,6,7,8,9";
    row.lihuiFelmaleBody = "B3";
    // The head's two halves go to the front and the end, and the body comes after the first part
    // of the face. Eight parts of the face are used, so the 9 is dropped.
    EXPECT_EQ(row.GetRandomLihuiDataStr(0), "D#F#h1,a,B3,b,d,4,5,6,7,8#h2");
    // For 1 the male fields are read, and those are empty here.
    EXPECT_EQ(row.GetRandomLihuiDataStr(1), "");

    row.lihuiFelmaleFace = "F#a,b,d,4,5,6";
    row.burden = "C*8";
    // The face has only six parts this time. A 0 fills the seventh place, and the burden takes the
    // eighth.
    EXPECT_EQ(row.GetRandomLihuiDataStr(0), "D#F#h1,a,B3,b,d,4,5,6,0,C*8#h2");
}

}  // namespace
}  // namespace Vellmoor
