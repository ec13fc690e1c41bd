// How lines of script are taken apart and put together again.
#include "script/game_script.h"

#include "script/small_scripts.h"

namespace Vellmoor {
namespace {

// A line as it is written and the parts it should fall into. `again` is the line put together from
// those parts, which differs from `text` where something was dropped or is written in another way.
struct Parts {
    std::string text, returnKey, name;
    bool reversed;
    std::vector<std::string> arguments;
    std::string target, again;
};

class Lines : public SmallScripts, public testing::WithParamInterface<Parts> {};

TEST_P(Lines, AreTakenApart) {
    const auto& wanted = GetParam();
    auto line = GameScriptSystem::CreateGameScriptFromString(wanted.text);
    // What follows reads through the pointer, so the test has to end here if there is no line.
    ASSERT_TRUE(line);
    EXPECT_EQ(line->ReturnValueKey, wanted.returnKey);
    EXPECT_EQ(line->ScriptName, wanted.name);
    EXPECT_EQ(line->HasReverseTag, wanted.reversed);
    EXPECT_EQ(line->Argvs(), wanted.arguments);
    EXPECT_EQ(line->TargetValueKey, wanted.target);
    EXPECT_EQ(line->GameScriptToString(), wanted.again);
}

// Several leading "!" count as one reversal, and one is written back. With two "=" or two "@" the
// sign isn't read as a divider, and the text stays whole in the name or the argument. A second ":"
// drops all that follows, target included. Nothing after the colon still makes one empty argument.
// After "*" the arguments are divided by "#", so a line inside keeps its commas and its "@".
INSTANTIATE_TEST_SUITE_P(
    AllKinds, Lines,
    testing::Values(
        Parts{"[$A]=!Fight:1,2@[$B]", "[$A]", "Fight", true, {"1", "2"}, "[$B]", "[$A]=!Fight:1,2@[$B]"},
        Parts{"!!Go!:a,,b", "", "Go!", true, {"a", "", "b"}, "", "!Go!:a,,b"},
        Parts{"[$A]=[$B]=Do:1", "", "[$A]=[$B]=Do", false, {"1"}, "", "[$A]=[$B]=Do:1"},
        Parts{"Rest:", "", "Rest", false, {""}, "", "Rest:"},
        Parts{"Say:a:b@[$C]", "", "Say", false, {"a"}, "", "Say:a"},
        Parts{"Say:a@b@c", "", "Say", false, {"a@b@c"}, "", "Say:a@b@c"},
        Parts{"Act*1#Say:a,b@c", "", "Act", false, {"1", "Say:a,b@c"}, "", "Act:1#Say:a,b@c"}));

// A line without ":" or "*" is of no kind and isn't run. The second line has its colon but is
// refused for the return key, which logs two errors, the cause and the failed creation.
TEST_F(SmallScripts, KnowWhatIsNoLine) {
    EXPECT_FALSE(Run("Rest"));
    EXPECT_FALSE(Run("$A=Rest:")) << "a return key needs its brackets";
    EXPECT_THAT(
        errors.Take(),
        testing::ElementsAre("脚本类型为空：Rest", "返回值格式定义错误：$A=Rest:", "脚本创建错误：$A=Rest:"));
    EXPECT_EQ(LastResult(), "<color=red>【$A=Rest:】运行Failure</color>");
}

TEST_F(SmallScripts, TellWhatALineDoes) {
    Tell("Gain", "获得{0}{1}件，{2}");
    GameScript line("Gain:折扇,2", GameScriptType::NormalCommand);
    EXPECT_EQ(line.ToDescText(), "获得折扇2件，{2}");
    EXPECT_EQ(line.ToDescText({"蒲扇", 3, "!"}), "获得蒲扇3件，!");
    EXPECT_EQ(line.ToDescText({"蒲扇"}), "???");
    EXPECT_EQ(GameScript("Lose:折扇", GameScriptType::NormalCommand).ToDescText(), "不可描述");
}

}  // namespace
}  // namespace Vellmoor
