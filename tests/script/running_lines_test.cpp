// What becomes of lines that are run, alone and together, and of what they ask.
#include "script/conditions.h"
#include "script/small_scripts.h"

namespace Vellmoor {
namespace {

class RunningLines : public SmallScripts {
  protected:
    // Four commands that show one behaviour each: Wait gives up a frame, Refuse fails with a
    // reason, Gain counts 1 where no amount is given, and Rest takes 7 days where none are.
    RunningLines() {
        Scripts().Commands().Add({
            Command("Wait", []() -> engine::Routine { co_await engine::NextFrame(); }),
            Command("Refuse", [] { FailLine("今日不见客"); }),
            Command("Gain",
                    [](ScriptCall& call, std::string what, std::optional<Amount> count) {
                        // These values fill {0} and {1} of the texts set by Tell below.
                        call.Tell({what, count ? count->number : 1});
                    }),
            Command("Rest",
                    [](ScriptCall& call, std::optional<int32_t> days) { call.Tell({days.value_or(7)}); }),
        });
        Tell("Gain", "获得{0}{1}件");
        Tell("Rest", "休息{0}天");
    }
};

TEST_F(RunningLines, TellThePlayerOnceWhatHasChanged) {
    EXPECT_TRUE(Run("Gain:折扇"));
    EXPECT_EQ(Scripts().CurrentExcuteResult()->GetEffectDesc(), "获得折扇1件");
    // The line fails because 三 can't be read as an amount. The description must be empty then,
    // with nothing left over from the 折扇 gained just before.
    for (bool logs : {true, false}) {
        GameDebug::SetDebugActive(logs);
        EXPECT_FALSE(Run("Gain:折扇,三")) << "an argument that can't be read fails the line, log or not";
        errors.Take();
        EXPECT_EQ(Scripts().CurrentExcuteResult()->GetEffectDesc(), "");
    }
}

// "Rest:" is read as one empty argument, not as none. An optional parameter has to take that as
// left out, hence 7 days and no error.
TEST_F(RunningLines, MayLeaveOutTheirOnlyArgument) {
    for (auto [line, told] : {std::pair("Rest:3", "休息3天"), {"Rest:", "休息7天"}}) {
        EXPECT_TRUE(Run(line));
        EXPECT_EQ(Scripts().CurrentExcuteResult()->GetEffectDesc(), told);
    }
}

// A command nobody knows leaves no line to name, so the result says null. A refusal names its line
// and puts the reason behind "#".
TEST_F(RunningLines, SayWhyTheyFail) {
    EXPECT_FALSE(Run("Nope:1"));
    EXPECT_EQ(LastResult(), "<color=red>【null】运行Failure</color>");
    EXPECT_FALSE(Run("Refuse:"));
    EXPECT_EQ(LastResult(), "<color=red>【Refuse:】运行Failure\n#今日不见客</color>");
    errors.Take();
}

TEST_F(RunningLines, EndWithTheFirstThatFails) {
    auto run = [](std::vector<std::string> lines) {
        return Scripts().ExcuteScriptCollection(lines, GameScriptExcuteMode::Normal);
    };
    // Wait stops in the middle of the collection; the flag after it must be set all the same
    // before the run counts as done.
    EXPECT_TRUE(run({"[$N]=DefineInt:Local,1", "Wait:", "AddGameFlagNormal:A"}));
    EXPECT_FALSE(run({"AddGameFlagNormal:A", "Refuse:", "AddGameFlagNormal:A"}));
    // One from the first collection and one from the line before the refusal; the line after it is
    // never reached. The error counts lines from 0, so 第1行 is the second.
    EXPECT_EQ(CountOf("A"), 2);
    EXPECT_FALSE(Memory().HasData("[$N]")) << "it was only for the first collection";
    EXPECT_THAT(errors.Take(), testing::ElementsAre("脚本集运行出错：第1行脚本运行失败：Refuse:"));
}

TEST_F(RunningLines, AskWhatHolds) {
    Flags().AddGameFlagNormal("K", 2);
    // K stands at 2. A bare key asks whether it is there, a number alone means at least so many.
    // An unknown command doesn't hold, and "!" turns that round; an operator that can't be read
    // fails the condition with or without "!".
    std::map<std::string, bool> answers = {{"CDTHasGameFlag:K", true},
                                           {"CDTHasGameFlag:K,3", false},
                                           {"CDTHasGameFlag:K,<,3", true},
                                           {"!CDTHasGameFlag:K,<,3", false},
                                           {"!CDTNope:1", true},
                                           {"CDTNope:1", false},
                                           {"CDTHasGameFlag:K,!=,3", false},
                                           {"!CDTHasGameFlag:K,!=,3", false},
                                           {"", false}};
    for (const auto& [condition, answer] : answers) EXPECT_EQ(Holds(condition), answer) << condition;

    // "&" divides the list into two entries. The first holds through K, as one side of "|" is
    // enough; the second fails because there is no L. So the list as a whole fails with 1 entry
    // holding. An empty list holds, unlike the empty text above.
    auto list = CreateConditionList("CDTNope:|CDTHasGameFlag:K&CDTHasGameFlag:L", '&');
    EXPECT_FALSE(JudgeConditionList(list, nullptr));
    EXPECT_EQ(JudgeConditionListEnableCount(list, nullptr), 1);
    EXPECT_TRUE(JudgeConditionList({}, nullptr));
    errors.Take();
}

// With K at 1 the condition fails and the inner line isn't run, yet the outer line succeeds. At 2
// it adds 5, which makes 7, and three times 2 more make 13.
TEST_F(RunningLines, RunOthersUnderAConditionOrSeveralTimes) {
    Flags().AddGameFlagNormal("K", 1);
    EXPECT_TRUE(Run("ConditionRunCommand*CDTHasGameFlag:K,>=,2#AddGameFlagNormal:K,5"));
    EXPECT_EQ(CountOf("K"), 1);
    Flags().AddGameFlagNormal("K", 1);
    EXPECT_TRUE(Run("ConditionRunCommand*CDTHasGameFlag:K,>=,2#AddGameFlagNormal:K,5"));
    EXPECT_EQ(CountOf("K"), 7);
    EXPECT_TRUE(Run("RepeatRunCommand*3#AddGameFlagNormal:K,2"));
    EXPECT_EQ(CountOf("K"), 13);
}

}  // namespace
}  // namespace Vellmoor
