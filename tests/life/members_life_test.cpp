// What the days do to those who live in the sect, and how somebody comes to it.
#include "articles/records/article_instance_sp.h"
#include "base/format.h"
#include "fighters/battle_atrribute.h"
#include "life/experiences.h"
#include "life/living_sect.h"
#include "life/recruits.h"
#include "places/location_interactions.h"
#include "role/condition/rest.h"
#include "role/records/role_state_machine_sp.h"
#include "role/relations/relation_texts.h"
#include "role/tables/relation_desc_table.h"
#include "role/tables/role_structure_table.h"
#include "role/tables/role_trait.h"
#include "script/conditions.h"
#include "sect/hallvar_system.h"
#include "territory/records/territory_location_interaction_sp.h"
#include "world/game_world_system.h"

namespace Vellmoor {
namespace {

using namespace XiaKeExtension;
using testing::ElementsAre;

// Tests drive single steps of a day, such as healing, traits or the refresh of places, so that a
// result can be traced to one of them.
class LifeOfMembers : public LivingSect {
  protected:
    // Fixes all five aptitudes, so that none is left to whoever the hero happens to be: 6 and 7
    // add up to 6 + 4 * 7 = 34.
    static void SetAptitudes(RoleSP& role, int first, int others) {
        role.ZhiHuiAptitude = first;
        role.GuanLiAptitude = role.WaiGongAptitude = role.NeiGongAptitude = role.QingGongAptitude = others;
    }
    // Adds a row whose key is also its name and which has a series of its own. The effect is a
    // script line; attributes may limit how long the trait lasts.
    static Shared<RoleTrait> AddTrait(const char* key, const char* effect, const char* attributes = "") {
        auto trait = MakeShared<RoleTrait>();
        trait->key = trait->name = key;
        trait->type = "State";
        trait->series = Text(std::string(key) + "#1");
        trait->attri = attributes;
        trait->dynamicEffect = effect;
        AddRow(trait);
        return trait;
    }
    // Where somebody stands, and with which words he can be met.
    static std::string PlaceOf(std::string_view key) { return Somebody(key)->GlobalPos.Get(); }
};

TEST_F(LifeOfMembers, PointsComeBackOneByOne) {
    auto hero = People().GetXiaKeMembers().back();
    // He starts without traits, so that none of them can have a say in the days counted below.
    for (const auto& trait : Traits(GetRoleTraits(*hero))) RemoveTraits(*hero, {trait});
    SetAptitudes(*hero, 6, 7);
    SetXiaKeOccupyExection(*hero, "差事", 2);
    ChangeXiaKeExecution(*hero, 2, true);
    std::vector<int> gained;
    for (int day = 1; day <= 16; ++day) {
        // Compared before and after, because many days pass without a whole point.
        int before = GetXiaKeExecution(*hero);
        RunXiaKeRestoreExecutionLogic();
        if (GetXiaKeExecution(*hero) > before) gained.push_back(day);
        // The two occupied points are released at the end of day 4. The expected days fit six days
        // for a point from then on: 4 + 6 = 10 and 10 + 6 = 16.
        if (day == 4) SetXiaKeOccupyExection(*hero, "差事", 0);
    }
    EXPECT_THAT(gained, ElementsAre(10, 16));

    int most = BattleAttr(*hero).GetMaxHp();
    // One below the maximum shows that healing stops there; 25 above it shows that too much health
    // is brought down to it.
    for (int before : {most - 1, most + 25}) {
        hero->Hp = before;
        RunXiaKeRestoreHpLogic();
        EXPECT_EQ(hero->Hp, most) << before;
    }
}

TEST_F(LifeOfMembers, TellsHowLongTheyNeedToBeWholeAgain) {
    auto hero = People().GetXiaKeMembers().back();
    int most = BattleAttr(*hero).GetMaxHp();
    hero->Hp = most;
    ChangeXiaKeExecution(*hero, GetXiaKeMaxExecution(*hero), true);
    // Whoever lacks neither points nor health gets no text at all.
    EXPECT_EQ(TellRest(*hero), "");

    ChangeXiaKeExecution(*hero, -1, false);
    hero->Hp = most / 2;
    // Asked before the loops below, which make him whole again.
    auto told = TellRest(*hero);
    int days = 0, nights = 0;
    // The forecast is checked against the game's own recovery: each loop runs one kind of it and
    // counts the steps. One point is missing, so days is the wait for that point.
    for (; GetXiaKeExecution(*hero) < GetXiaKeMaxExecution(*hero); ++days) RunXiaKeRestoreExecutionLogic();
    for (; hero->Hp < most; ++nights) RunXiaKeRestoreHpLogic();
    EXPECT_EQ(told, Format("再歇{0}天添1点行动力，气血{1}天养好", {days, nights}));
}

TEST_F(LifeOfMembers, TraitsMayGiveAndTakeEachOther) {
    auto hero = People().GetXiaKeMembers().back();
    for (const auto& trait : Traits(GetRoleTraits(*hero))) RemoveTraits(*hero, {trait});
    // 甲状 brings 乙状, and 丙状 takes 甲状 away and lasts one day itself.
    AddTrait("甲状", "XiaKeGainTrait:乙状,1");
    AddTrait("乙状", "");
    AddTrait("丙状", "XiaKeRemoveTrait:甲状", "DurationType:DayTime,1");
    for (const char* key : {"甲状", "丙状"}) GainTrait(*hero, key, RoleTraitPermission::Public);
    // One run has to cope with a list that grows and shrinks under it: 乙状 comes in, 甲状 is removed,
    // 丙状 runs out. Only 乙状 is left.
    RunRoleTrait(RoleTraitStateDurationType::DayTime);
    // An assertion, because the next line reads the first element.
    ASSERT_EQ(hero->RoleTraitList.size(), 1u);
    EXPECT_EQ(hero->RoleTraitList[0]->Key.Get(), "乙状");
}

TEST_F(LifeOfMembers, TheLogTellsOnlyOfTraitsWhoseEffectFails) {
    auto hero = People().GetXiaKeMembers().back();
    AddTrait("开怀", "ChangeXiaKeAdvAttribute:心情,+,1");
    AddTrait("无门", "NoSuchCommand:1");
    for (const char* key : {"开怀", "无门"}) GainTrait(*hero, key, RoleTraitPermission::Public);
    int64_t seen = 0;
    // Moves seen behind the lines logged so far, so that told holds just what the run of the
    // traits adds.
    engine::LogLinesSince(seen);
    RunRoleTrait(RoleTraitStateDurationType::DayTime);
    std::vector<std::string> told;
    for (const auto& line : engine::LogLinesSince(seen)) told.push_back(line.message);
    // The log has to quote the effect that no command answers to, and to keep quiet about the one
    // that worked.
    EXPECT_THAT(told, testing::Contains(testing::HasSubstr("NoSuchCommand:1")));
    EXPECT_THAT(told, testing::Not(testing::Contains(testing::HasSubstr("心情,+,1"))));
}

TEST_F(LifeOfMembers, LoveIsJudgedAfterAllThatSomebodyFeels) {
    // The test reaches up to index 4, so a new game has to begin with five members or more.
    auto members = People().GetXiaKeMembers();
    auto& hero = *members[0];
    GainTrait(hero, "Sys恋爱", RoleTraitPermission::Public);
    // Kept to compare the object itself: a trait that was removed and gained anew would be another
    // one.
    auto had = GetRoleTrait(hero, "Sys恋爱");
    // The friend is entered before the lover. A check that judged at the first relation would end
    // the love here.
    ChangeRelationShip(hero, members[1]->Key, "好友");
    ChangeRelationShip(hero, members[2]->Key, "恋人");
    RefreshXiaKeAutoGainTraitXun();
    EXPECT_TRUE(GetRoleTrait(hero, "Sys恋爱") == had) << "it never ended";
    for (int i : {3, 4}) ChangeRelationShip(hero, members[static_cast<size_t>(i)]->Key, "情敌");
    RefreshXiaKeAutoGainTraitXun();
    EXPECT_TRUE(HasTrait(hero, "Sys绿帽"));
    // Member 4 is still a rival, yet with one rival gone and the lover turned friend both traits
    // have to go.
    RemoveRelationShip(hero, members[3]->Key, "情敌");
    ChangeRelationShip(hero, members[2]->Key, "好友");
    RefreshXiaKeAutoGainTraitXun();
    EXPECT_FALSE(HasTrait(hero, "Sys绿帽") || HasTrait(hero, "Sys恋爱"));
}

TEST_F(LifeOfMembers, TheKeeperSweepsUntilHeFallsIll) {
    EXPECT_EQ(PlaceOf("顾长亭"), "HallvarScene#HallvarGroup#鹤鸣殿");
    // The name behind the @ is the person whom the script is about.
    Run("XiaKeGainTrait:风寒,1@顾长亭");
    // Gaining the trait does not have to move him at once; the places are compared after a
    // refresh.
    RefreshAllNPCStateLine();
    EXPECT_EQ(PlaceOf("顾长亭"), "HallvarScene#HouShanGroup#温泉眼");
    // Ten days of traits only, without the rest of a day, are enough for the illness to end.
    for (int day = 0; day < 10; ++day) RunRoleTrait(RoleTraitStateDurationType::DayTime);
    RefreshAllNPCStateLine();
    EXPECT_EQ(PlaceOf("顾长亭"), "HallvarScene#HallvarGroup#鹤鸣殿");
}

TEST_F(LifeOfMembers, MembersAreFoundWhereTheirDayLeadsThem) {
    auto hero = People().GetXiaKeMembers().back();
    GainTrait(*hero, "风寒", RoleTraitPermission::Public);
    RefreshAllNPCStateLine();
    EXPECT_EQ(PlaceOf(hero->Key), "HallvarScene#HallvarGroup#客舍");
    auto meeting = GetInteractionMatchRoleKey(hero->Key);
    // Without this the next line could go through a null pointer.
    ASSERT_TRUE(meeting);
    EXPECT_EQ(meeting->InteractionTableKey.Get(), "弟子·病着");

    // Illness goes before work: the state changes, the place does not.
    hero->BehaviorStateValue = XiaKeBehaviorState::Working;
    RefreshAllNPCStateLine();
    EXPECT_EQ(PlaceOf(hero->Key), "HallvarScene#HallvarGroup#客舍") << "whoever is ill stays in bed";

    RemoveTrait(*hero, "风寒");
    RefreshAllNPCStateLine();  // he can only be at one place
    // He is still Working and no longer ill, so he has no place of his own and there is no
    // interaction to meet him by.
    EXPECT_EQ(PlaceOf(hero->Key), "");
    EXPECT_FALSE(GetInteractionMatchRoleKey(hero->Key));
}

TEST_F(LifeOfMembers, NoTwoSpendTheirFreeDaysAlikeNorAlwaysTheSame) {
    for (int i = 0; i < 4; ++i) AddXiaKeMember(Make("山里少年"));
    auto idle = People().GetXiaKeMembers();
    // The hero of the player and the keeper are left out; the keeper has his own fixed place, as
    // the test above shows.
    std::erase_if(idle, [](const auto& one) { return one->Key == "主角" || one->Key == "顾长亭"; });
    // A trait such as an illness would decide how the day is spent, so nobody keeps one.
    for (const auto& one : idle) {
        for (const auto& trait : Traits(GetRoleTraits(*one))) RemoveTraits(*one, {trait});
    }
    auto whatTheyDo = [&] {
        RefreshAllNPCStateLine();
        std::vector<std::string> lines;
        for (const auto& one : idle) lines.push_back(one->RoleStateMachine->CurrentStateLineKey());
        return lines;
    };
    // The first refresh lets everybody settle, here and after the ten days; the second one is
    // compared.
    whatTheyDo();
    auto first = whatTheyDo();
    // As many different lines as people, so the content needs at least one free line for each of
    // them.
    EXPECT_EQ(std::set(first.begin(), first.end()).size(), idle.size());
    EXPECT_EQ(whatTheyDo(), first);  // nobody runs about while the day lasts
    System<GameWorldSystem>().DayPass(10);
    whatTheyDo();
    // The lists are compared as a whole, so one person who does something else is enough.
    EXPECT_NE(whatTheyDo(), first);
}

TEST_F(LifeOfMembers, SomebodyOfTheWorldJoinsOnce) {
    auto hero = Somebody("石敢");
    ASSERT_TRUE(HasNpc("石敢") && HasNpc("秋白露"));
    std::map<int, int> drawn;  // by row: the second fits a warm heart, and weighs half as much as the first
    for (int i = 0; i < 6000; ++i) ++drawn[SelectRelationDescID(*hero, "秋白露")];
    for (const auto& [id, times] : drawn) {
        auto row = RelationDescTable::GetTable(std::to_string(id));
        EXPECT_EQ(row->relation, "好友");
        EXPECT_TRUE(ConditionsHold(row->myMatchCondition, hero)) << id;
    }
    // With weights of two to one about 4000 and 2000 are expected. The tolerance lets the first be
    // drawn one to three times as often as the second, and fails if the second never comes.
    EXPECT_NEAR(drawn[1], 2 * drawn[2], drawn[2]);
    EXPECT_FALSE(SelectRelationDesc(*hero, "秋白露").empty());
    EXPECT_EQ(SelectRelationDesc(*hero, "没有这个人"), "");

    // He leaves the people of the world before he becomes a member, so he is not counted in both.
    RemoveNpc(hero);
    EXPECT_FALSE(HasNpc("石敢"));
    auto before = People().GetXiaKeMembers().size();
    AddXiaKeMember(hero);
    // Adding him again must change nothing: the count below grows by one.
    AddXiaKeMember(hero);
    EXPECT_EQ(People().GetXiaKeMembers().size(), before + 1);
    EXPECT_EQ(hero->FixWage.Get(), "8.39");
    for (const auto& article : hero->ArticleList) EXPECT_TRUE(article->IsPrivate());

    // Leaving takes two steps, the tag and then the sweep that acts on it. The test still holds
    // the role, so it can see that his articles are gone.
    XiaKeExtension::SetWaitRemoveTag(*hero, XiaKeWaitRemoveTag::DestroyAndLegacy);
    CheackWaitRemoveRole();
    EXPECT_FALSE(People().HasXiaKeMember("石敢"));
    EXPECT_TRUE(hero->ArticleList.empty());
}

TEST_F(LifeOfMembers, CandidatesGrowWithTheFameOfTheSect) {
    ASSERT_EQ(System<HallvarSystem>().GetShengWangLv(), 1);
    int seen = 0;
    for (int grade = 1; grade <= 5; ++grade) {
        // Fame is at its first level throughout; the grade is passed in by hand.
        for (const auto& role : SimpleSelectXiaKe(20, grade, "All")) {
            EXPECT_EQ(GetXiaKeAptitudeLeve(*role), grade);
            EXPECT_FALSE(People().HasXiaKeMemberMatchTemplate(role->XmlRoleKey.Get()));
            // The value is known for an aptitude of 8 in 智慧, so others are passed over; the count
            // after the loops makes sure that at least one was checked.
            if (GetXiaKeBaseAttributeAptitude(*role, "智慧") != 8) continue;
            EXPECT_FLOAT_EQ(GetXiaKeBaseAttributeNumber(*role, "智慧"), 4.6f);
            ++seen;
        }
    }
    EXPECT_GT(seen, 0);

    // One of the labels fits nobody, which must not keep the two candidates from being found.
    auto labelled = SimpleSelectXiaKe(2, 2, "医者&山民#没有这个标签");
    EXPECT_EQ(labelled.size(), 2u);
}

TEST_F(LifeOfMembers, WhatHappensToOnePersonOnlyIsRemembered) {
    EXPECT_FALSE(HasOnlyOneExperience("得遇异人"));
    SetExperienceOnlyOneMark("得遇异人");
    EXPECT_TRUE(HasOnlyOneExperience("得遇异人"));

    // The same experience fits one template and not the other, so the set depends on who asks.
    auto painter = Make("采药人"), scholar = Make("落第书生");
    EXPECT_FALSE(GetMatchXiaKeExperienceSelectSets(painter).HasElement("没考上的榜"));
    EXPECT_TRUE(GetMatchXiaKeExperienceSelectSets(scholar).HasElement("没考上的榜"));
}

}  // namespace
}  // namespace Vellmoor
