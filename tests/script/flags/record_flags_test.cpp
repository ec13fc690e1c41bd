// Flags that scripts set, and how they hear of what happens.
#include "game/records/game_runtime_data.h"
#include "role/records/role_sp.h"
#include "script/flags/record_flag_text.h"
#include "script/small_scripts.h"
#include "sect/records/faction_sp.h"

namespace Vellmoor {
namespace {

class RecordFlags : public SmallScripts {
  protected:
    // All tags of one call go into one book and so happen together. A flag that waits for two
    // things needs them in the same call; two calls are two separate events.
    static void Happens(std::initializer_list<std::pair<RecordTagKey, const char*>> tags) {
        RecordBook book;
        for (const auto& [tag, value] : tags) book.AddRecord(tag, value);
        System<GameRecordSystem>().ReadRecordBookToCheackAllFlagFinish(book);
    }
    static bool Has(std::string_view key) { return Flags().HasGameFlagKey(key); }
};

// Normal flags under one key share a count: 3 + 3 - 4 = 2, and when the last 2 are taken the flag
// itself is gone, not left at 0.
TEST_F(RecordFlags, AreCounted) {
    Flags().AddGameFlagNormal("K", 3);
    Flags().AddGameFlagNormal("K", 3);
    Flags().RemoveGameFlagKey("K", 4);
    EXPECT_EQ(CountOf("K"), 2);
    Flags().RemoveGameFlagKey("K", 2);
    EXPECT_FALSE(Has("K"));
    Flags().AddGameFlagAfterDay("K", 9);
    Flags().AddGameFlagAfterDay("K", 9);
    // With -1 a whole flag is taken away. The two that wait for a day were not joined under their
    // key, so one is left.
    Flags().RemoveGameFlagKey("K", -1);
    EXPECT_TRUE(Has("K")) << "one of two";
}

TEST_F(RecordFlags, GoWhenTheirTimeHasCome) {
    auto guest = MakeShared<RoleSP>(), bandit = MakeShared<RoleSP>();
    // The guest is reached through the list of NPCs and the bandit only through his faction.
    // Passing days must find both, though neither flag is in the game's own list.
    GameRuntimeData::Instance()->NPCRoles.push_back(guest);
    auto faction = MakeShared<FactionSP>();
    faction->FactionRoles.push_back(bandit);
    GameRuntimeData::Instance()->FactionList.push_back(faction);
    // The RecordFlagList made here is gone after the line, but it writes into the role's own list,
    // which is read again below.
    for (const auto& role : {guest, bandit})
        RecordFlagList(role->GameRecordFlagList, "角色").AddGameFlagAfterDay("醉", 1);
    Flags().AddGameFlagAfterDay("D", 2);
    Flags().AddGameFlagAfterMonth("M", 1);
    // One day ends the roles' flags, leaves D one day to go and doesn't touch M, which waits for a
    // month.
    Happens({{RecordTagKey::DayPass, ""}});
    EXPECT_TRUE(Has("D") && Has("M"));
    EXPECT_TRUE(guest->GameRecordFlagList.empty() && bandit->GameRecordFlagList.empty());
    Happens({{RecordTagKey::DayPass, ""}, {RecordTagKey::MonthPass, ""}});
    EXPECT_FALSE(Has("D") || Has("M"));
}

// A save may be damaged there.
TEST_F(RecordFlags, HoldUpNoDayWhereTheyCannotBeRead) {
    // "True" stands where these kinds expect a number. Making the flag doesn't fail on it; the
    // trouble comes when the day passes. D is added after them, so it goes only if the walk
    // through the flags carries on behind the damaged ones.
    for (const char* type : {"CountFinish", "RandomFinish"})
        Flags().AddGameFlag(
            CreateRecordFlagForStr(std::string("AnyOne*WhenIsOn*") + type + "#True*DayPass|FlagKey:" + type));
    Flags().AddGameFlagAfterDay("D", 1);
    Happens({{RecordTagKey::DayPass, ""}});
    EXPECT_FALSE(Has("D") || Has("CountFinish") || Has("RandomFinish"));
    errors.Take();
}

TEST_F(RecordFlags, HearOnlyWhatTheyWaitFor) {
    // It takes a win over 甲 or 乙 and a passing day in the same book. The first book lacks the day,
    // the second has the wrong loser, so the count stays 0; the third has both. FlagKey only names
    // the flag: no book holds it, and the flag still goes on.
    auto flag =
        CreateRecordFlagForStr("AnyOne*None*CountFinish#1*BattleWin:甲|BattleWin:乙&FlagKey:胜|DayPass");
    Flags().AddGameFlag(flag);
    EXPECT_EQ(flag->GetRecordTag("BattleWin"), "甲") << "the first one answers";
    Happens({{RecordTagKey::BattleWin, "乙"}});
    Happens({{RecordTagKey::BattleWin, "丙"}, {RecordTagKey::DayPass, ""}});
    EXPECT_EQ(flag->CurrentCount, 0);
    Happens({{RecordTagKey::BattleWin, "乙"}, {RecordTagKey::DayPass, ""}});
    EXPECT_EQ(flag->FlagState, RecordFlagState::On);

    // The condition asks for the flag 胜 that was switched on above, so this half can't run before
    // the other.
    auto own = CreateRecordFlagForStr("TargetRole*None*ConditionFinish#CDTHasGameFlag:胜,>=,1*UseItem:酒");
    // A flag for TargetRole hears only books about its owner.
    own->OwnerKey = "石敢";
    Flags().AddGameFlag(own);
    RecordBook book{.targetType = RecordFlagTargetType::TargetRole, .targetOwnerKey = "秋白露"};
    book.AddRecord(RecordTagKey::UseItem, "酒");
    System<GameRecordSystem>().ReadRecordBookToCheackAllFlagFinish(book);
    EXPECT_EQ(own->FlagState, RecordFlagState::Off);
    // The same book is read again with nothing but the owner changed, so the owner alone makes the
    // difference.
    book.targetOwnerKey = "石敢";
    System<GameRecordSystem>().ReadRecordBookToCheackAllFlagFinish(book);
    EXPECT_EQ(own->FlagState, RecordFlagState::On);
}

// A part of the game that no flag has spoken of is on. It is switched by its name as text and
// asked for by the enum, so the two spellings have to agree.
TEST_F(RecordFlags, SwitchPartsOfTheGame) {
    auto& records = System<GameRecordSystem>();
    EXPECT_TRUE(records.SystemFlagActive(GameSystemFlag::SYS_GUANLI_TRAVEL_ENTER));
    records.SetSystemFlag("SYS_GUANLI_TRAVEL_ENTER", false);
    EXPECT_FALSE(records.SystemFlagActive(GameSystemFlag::SYS_GUANLI_TRAVEL_ENTER));
    records.SetSystemFlag("SYS_GUANLI_TRAVEL_ENTER", true);
    EXPECT_TRUE(records.SystemFlagActive(GameSystemFlag::SYS_GUANLI_TRAVEL_ENTER));
}

TEST_F(RecordFlags, AreRefusedWhenTheyCannotBeRead) {
    // The first has too few parts, the second an unknown target, the third an unknown kind.
    for (auto text : {"AnyOne*None", "Somebody*None*Normal*FlagKey:K", "AnyOne*None*Sometimes*FlagKey:K"})
        EXPECT_THROW(CreateRecordFlagForStr(text), ScriptError) << text;
    errors.Take();
}

}  // namespace
}  // namespace Vellmoor
