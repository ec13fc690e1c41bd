// States of the sect: how they stack, give way to each other, and end.
#include "sect/standing/hallvar_states.h"

#include "game/added_rows.h"
#include "game/records/game_runtime_data.h"
#include "game/running_game.h"
#include "script/game_script_system.h"
#include "sect/records/hallvar_state_sp.h"
#include "sect/standing/stability.h"
#include "sect/tables/hallvar_state_table.h"

namespace Vellmoor {
namespace {

using testing::ElementsAre;

// Adds rows for made-up states, gains, strengthens or ends them, and checks which keys are left
// and what stability they give. State builds a row that does not stack and has no duration; tests
// fill in more before AddRow. A row has to be there before its state is gained. Keys lists the
// states in the order the game holds them, which the comparisons rely on.
class SectStates : public RunningGame {
  protected:
    static Shared<HallvarStateTable> State(const char* key, const char* series) {
        auto row = MakeShared<HallvarStateTable>();
        row->key = key;
        row->series = series;
        row->overlayMode = "None";
        return row;
    }
    static std::vector<std::string> Keys() {
        std::vector<std::string> keys;
        for (const auto& state : GetAllHallvarState()) keys.push_back(state->Key.Get());
        return keys;
    }
};

TEST_F(SectStates, AddUpWithEveryGain) {
    auto calm = State("静", "+"), order = State("肃", "+");
    calm->constEffect = "TRGT1hallvarAttrAdd:基础稳定,3";
    order->overlayMode = "Add";
    order->maxSuperposition = "3";
    order->constEffect = "TRGT1hallvarAttrAdd:基础稳定,4";
    order->constEffectOverlay = "TRGT1hallvarAttrAdd:基础稳定,2";
    AddRow(calm);
    AddRow(order);

    GainHallvarState("静");
    // The calm gives 3 and the first order 4, which makes 7. The second order changes nothing yet;
    // the third and the fourth add 2 each, for 9 and 11.
    for (int stability : {7, 7, 9, 11}) {
        GainHallvarState("肃");
        EXPECT_EQ(GetBaseHallvarWenDingFromHallvarState(), stability);
        // Asking must not add the effect a second time.
        EXPECT_EQ(GetBaseHallvarWenDingFromHallvarState(), stability) << "asked again";
    }
    GainHallvarState("肃");
    EXPECT_EQ(GetBaseHallvarWenDingFromHallvarState(), 11) << "no more than three times";
    // However often it was gained, a stacking state remains one entry.
    EXPECT_THAT(Keys(), ElementsAre("静", "肃"));
}

TEST_F(SectStates, OfASeriesKeepTheStrongest) {
    for (const char* grade : {"1", "2"})
        AddRow(State((std::string("民心") + grade).c_str(), (std::string("民心#+#") + grade).c_str()));

    UpgreatHallvarState("民心", "民心", 5, 2);
    EXPECT_THAT(Keys(), ElementsAre("民心1")) << "it begins with the first";
    UpgreatHallvarState("民心", "民心", 5, 2);
    // Gaining a weaker grade of the same series does not push out the stronger one.
    GainHallvarState("民心1");
    EXPECT_THAT(Keys(), ElementsAre("民心2"));
    // The next grade has no row, so the step is logged as an error and the grade held before
    // stays.
    UpgreatHallvarState("民心", "民心", 1, 9);
    EXPECT_THAT(Keys(), ElementsAre("民心2")) << "there is no third one";
    EXPECT_THAT(Errors(), ElementsAre(testing::HasSubstr("民心3")));
    DemoteHallvarState("民心", "民心", 1);
    EXPECT_THAT(Keys(), ElementsAre("民心1"));
    // Below the first grade there is nothing, so the state itself goes.
    DemoteHallvarState("民心", "民心", 1);
    EXPECT_THAT(Keys(), ElementsAre());
}

TEST_F(SectStates, EndWithTheirTime) {
    auto feast = State("酒宴", "+"), law = State("门规", "+");
    feast->timeofDuration = "Day:3";
    AddRow(feast);
    AddRow(law);
    GainHallvarState("酒宴");
    GainHallvarState("门规");
    RunHallvarStateLogic(DurationMode::Day, 2);
    // Periods of another kind do not count: two days and nine xun leave one of the three days, and
    // the next day ends the feast.
    RunHallvarStateLogic(DurationMode::Xun, 9);
    EXPECT_THAT(Keys(), ElementsAre("酒宴", "门规"));
    RunHallvarStateLogic(DurationMode::Day, 1);
    EXPECT_THAT(Keys(), ElementsAre("门规"));
}

TEST_F(SectStates, MayEndEachOtherInOnePeriod) {
    auto end = [](const std::string& state) { RemoveHallvarState(state); };
    System<GameScriptSystem>().Commands().Add({Command("EndState", end)});
    auto thief = State("内贼", "-"), gold = State("藏金", "+");
    // The lines run in order, so the thief ends the gold and then itself while its own effect is
    // still running.
    thief->dynamicEffect = "EndState:藏金\nEndState:内贼";
    gold->dynamicEffect = "EndState:门规";
    AddRow(State("门规", "+"));
    GainHallvarState("门规");
    AddRow(thief);
    AddRow(gold);
    // The thief has to be gained before the gold. In the other order the gold would act first and
    // end 门规, and the check would fail.
    GainHallvarState("内贼");
    GainHallvarState("藏金");
    RunHallvarStateXunFeedback();
    EXPECT_THAT(Keys(), ElementsAre("门规")) << "what was gone did nothing any more";
}

TEST_F(SectStates, LastForEverWhenTheyAreMeantTo) {
    auto oath = State("誓", "+");
    // -1 stands for no end. Counted down like other durations it would be over after the first
    // day.
    oath->timeofDuration = "Day:-1";
    AddRow(oath);
    GainHallvarState("誓");
    RunHallvarStateLogic(DurationMode::Day, 30);
    EXPECT_THAT(Keys(), ElementsAre("誓"));
}

TEST_F(SectStates, DoNothingOnceContentHasForgottenThem) {
    GainHallvarState("同仇敌忾");
    // Renames a held state to a key without a row, as if its row had been taken out of the
    // content. It stays in the list without effect, and other states can still be gained beside
    // it, but gaining it anew throws.
    GetHallvarState("同仇敌忾")->Key = "旧日的心事";
    EXPECT_EQ(GetBaseHallvarWenDingFromHallvarState(), 0);
    RunHallvarStateLogic(DurationMode::Day, 1);
    RunHallvarStateXunFeedback();
    GainHallvarState("新观落成");
    EXPECT_THAT(Keys(), ElementsAre("旧日的心事", "新观落成"));
    EXPECT_THROW(GainHallvarState("旧日的心事"), std::exception);
    Errors();
}

}  // namespace
}  // namespace Vellmoor
