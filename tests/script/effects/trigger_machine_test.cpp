// What effects come to, for whom they count, and how they are added up.
#include "role/records/role_sp.h"
#include "script/effects/trigger_sums.h"
#include "script/small_scripts.h"

namespace Vellmoor {
namespace {

class TriggerMachine : public SmallScripts {
  protected:
    // A condition for these tests alone: it holds when the main role has the key given after the
    // colon, and fails when there is no main role.
    TriggerMachine() {
        Scripts().Commands().Add({Command("CDTIs", [](ScriptCall& call, std::string key) {
            auto role = call.MainRole();
            return role && role->Key.Get() == key;
        })});
    }
    // Only the key is filled in, since CDTIs looks at nothing else.
    static Shared<RoleSP> Role(const char* key) {
        auto role = MakeShared<RoleSP>();
        role->Key = key;
        return role;
    }

    GameScriptTriggerMachine machine;
};

TEST_F(TriggerMachine, AddsUpWhatCounts) {
    // For 乙 the Atk effects come to 3 + 4 = 7. The 50 counts only for 甲, and the 9 belongs to Def,
    // so a wrong filter would show as 57 or 16.
    machine.AddTriggerLines({"TRGT1roleBattleAttrAdd:Atk,3", "TRGT1roleBattleAttrAdd:Atk,4",
                             "TRGT1roleBattleAttrAdd:Def,9", "CDTIs:甲*TRGT1roleBattleAttrAdd:Atk,50"});
    machine.RefreshTriggetActive(Role("乙"));
    EXPECT_EQ(Get_TRGT1roleBattleAttrAdd_Number(machine, "Atk"), 7);
    EXPECT_EQ(Get_TRGT1roleBattleAttrAdd_Number(machine, "Hp"), 0);
    machine.AddTrigger("TRGT1roleBattleAttrAdd:Hp,1");
    EXPECT_EQ(Get_TRGT1roleBattleAttrAdd_Number(machine, "Hp"), 1) << "a new effect counts at once";
    // Hp now stands at 1 + 1.5 = 2.5. The sum in whole numbers refuses that instead of rounding
    // it, and the one in floats gives it back.
    machine.AddTrigger("TRGT1roleBattleAttrAdd:Hp,1.5");
    EXPECT_THROW(Get_TRGT1roleBattleAttrAdd_Number(machine, "Hp"), ScriptError);
    EXPECT_FLOAT_EQ(Get_TRGT1roleBattleAttrAdd_Number_Float(machine, "Hp"), 2.5f);
    errors.Take();
}

// Two machines take the same effect from a third, one for 甲 and one for 乙. Were the verdict kept
// in the effect itself, whoever refreshed last would decide for both; that is why both orders are
// tried.
TEST_F(TriggerMachine, JudgesASharedEffectForEachOwner) {
    GameScriptTriggerMachine sect;
    sect.AddTrigger("CDTIs:甲*TRGT1roleSoldierCountAdd:2");
    const auto& effects = sect.GetTriggerList("TRGT1roleSoldierCountAdd");
    for (bool firstFirst : {true, false}) {
        GameScriptTriggerMachine first, second;
        first.AddTriggers(effects);
        second.AddTriggers(effects);
        if (firstFirst) first.RefreshTriggetActive(Role("甲"));
        second.RefreshTriggetActive(Role("乙"));
        if (!firstFirst) first.RefreshTriggetActive(Role("甲"));
        // Asked only after both have refreshed, so that a verdict of one that reached the other
        // would be seen: 2 for 甲, 0 for 乙.
        EXPECT_EQ(first.GetTriggersSumInt("TRGT1roleSoldierCountAdd"), 2);
        EXPECT_EQ(second.GetTriggersSumInt("TRGT1roleSoldierCountAdd"), 0);
    }
}

TEST_F(TriggerMachine, ForgetsSumsThatWereAskedWhileItJudged) {
    // This condition asks the machine for a sum while the machine is still judging its effects, so
    // it captures the fixture to reach the same machine.
    Scripts().Commands().Add(
        {Command("CDTWeak", [this] { return machine.GetTriggersSumInt("TRGT1Strength") > 5; })});
    machine.AddTriggerLines({"CDTIs:甲*TRGT1Strength:3", "CDTWeak:*TRGT1Other:1"});
    machine.RefreshTriggetActive(Role("乙"));
    // CDTIs fails for 乙, so the 3 must not count. A sum kept from the middle of the refresh could
    // still hold it, and has to be dropped once all effects are judged.
    EXPECT_EQ(machine.GetTriggersSumInt("TRGT1Strength"), 0);
}

// Two lines and what each way of merging makes of them.
struct Merged {
    const char *first, *second, *same, *opposite;  // null where they don't go together
};
class Merging : public SmallScripts, public testing::WithParamInterface<Merged> {};

TEST_P(Merging, AddsAmountsOfOneKind) {
    GameScriptTrigger first(GetParam().first), second(GetParam().second);
    // An absent result becomes "nothing", and so does a null in the table, so both can be compared
    // as text and a failure prints something readable. The null has to be caught first, because a
    // std::string must not be made from it.
    auto text = [](const Trigger& merged) { return merged ? merged->GameScriptToString() : "nothing"; };
    auto wanted = [](const char* line) { return std::string(line == nullptr ? "nothing" : line); };
    EXPECT_EQ(text(MergeTriggerSame_TRGT1(first, second)), wanted(GetParam().same));
    EXPECT_EQ(text(MergeTriggerOpposite_TRGT1(first, second)), wanted(GetParam().opposite));
}

// Amounts add up, 3 + 4 = 7, when name and key agree; Atk and Def stay apart. Where only the first
// line has a condition and a target, MergeTriggerSame_TRGT1 refuses, while
// MergeTriggerOpposite_TRGT1 adds the amounts and keeps both. Lines of TRGT2 are refused by both,
// however alike they are.
INSTANTIATE_TEST_SUITE_P(
    Kinds, Merging,
    testing::Values(Merged{"TRGT1Add:Atk,3", "TRGT1Add:Atk,4", "TRGT1Add:Atk,7", "TRGT1Add:Atk,7"},
                    Merged{"TRGT1Liked:3", "TRGT1Liked:4", "TRGT1Liked:7", "TRGT1Liked:7"},
                    Merged{"TRGT1Add:Atk,3", "TRGT1Add:Def,4", nullptr, nullptr},
                    Merged{"CDTIs:甲*TRGT1Add:Atk,3@[$T]", "TRGT1Add:Atk,4", nullptr,
                           "CDTIs:甲*TRGT1Add:Atk,7@[$T]"},
                    Merged{"TRGT2Add:Atk,3", "TRGT2Add:Atk,3", nullptr, nullptr}));

}  // namespace
}  // namespace Vellmoor
