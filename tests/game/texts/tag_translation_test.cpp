/*
 * Checks how tags in square brackets become words about a role, colours and numbers. The wording
 * depends on the role's sex and post, while the numbers of factions come from GameRuntimeData,
 * which the test fills before it translates. A tag that nothing is known for stays in the text as
 * it is.
 */
#include "game/texts/tag_translation.h"

#include <gtest/gtest.h>

#include "base/process_wide.h"
#include "game/records/game_runtime_data.h"
#include "role/records/role_sp.h"
#include "sect/records/faction_sp.h"

namespace Vellmoor {
namespace {

using namespace VellmoorGameUtility;

class Tags : public testing::Test {
  protected:
    // GameRuntimeData outlives a test; without this, the faction and the points would still be
    // there for the next one.
    ~Tags() override { ClearProcessWide(); }

    static Shared<RoleSP> Role(bool isMan, XiaKeHallvarPost post) {
        auto role = MakeShared<RoleSP>();
        role->SurName = "秋";
        role->SuffixName = "白露";
        role->GenderValue = isMan;
        role->HallvarPost = post;
        return role;
    }
    const Shared<RoleSP> head = Role(true, XiaKeHallvarPost::ZhangMen);
    const Shared<RoleSP> woman = Role(false, XiaKeHallvarPost::None);
};

TEST_F(Tags, AreSaidDifferentlyToTheHeadOfTheSect) {
    // [he] turns into 你 for the head, but [forcehe] keeps the third person even then.
    std::string text =
        "[name][send]下山，[xing][shixiong]说[he]会带[them]回来，[zhiwei]、[forcehe]、[learningWuXue]、["
        "other]";
    EXPECT_EQ(TranslationDescMatchLabel(text, head),
              "你亲自下山，秋师兄说你会带你们回来，掌门、他、武学、[other]");
    EXPECT_EQ(TranslationDescMatchLabel(text, woman),
              "秋白露派秋白露下山，秋师姐说她会带他们回来，女侠、她、武学、[other]");
    // Without a role there is no sex to go by, so a fixed placeholder comes out.
    EXPECT_EQ(TranslationRoleCallTag("[he]", {}), "[未知代称]");
    EXPECT_EQ(TranslationRoleCallTag("[miechenga]", woman), "臭小娘们");
}

TEST_F(Tags, StandForColoursAndNumbers) {
    auto faction = MakeShared<FactionSP>();
    faction->Key = "镖局";
    faction->RelationNumber = -5;
    faction->RenQingNumber = 12;
    GameRuntimeData::Instance()->FactionList.push_back(faction);
    GameRuntimeData::Instance()->SetHallvarRenCaiPoint(7);
    // 山寨 isn't in FactionList, so its tag survives, while both tags of 镖局 give its numbers.
    EXPECT_EQ(
        TranslationDescMatchLabel("<color=[ColorRed]>[factionRelation=镖局]</color>/[factionRenQing=镖局]/"
                                  "[factionRelation=山寨]/[rencaipoint]",
                                  woman),
        "<color=#b10000>-5</color>/12/[factionRelation=山寨]/7");
}

}  // namespace
}  // namespace Vellmoor
