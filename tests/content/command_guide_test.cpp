/*
 * Checks the guide to script commands that is derived from the parameter types of their functions.
 * Each function given to a Command becomes one way to write it, and each parameter one named
 * argument. The type of the command follows from the parameters too, for it depends on whether
 * commas can part them.
 */
#include "content/command_guide.h"

#include <gmock/gmock.h>

namespace Vellmoor {
namespace {

std::vector<std::string> NamesOf(const GameScriptFormatItem& item) {
    std::vector<std::string> names;
    for (const auto& argument : item.argsList) names.push_back(argument.name);
    return names;
}

TEST(CommandGuide, TellsEachWayInWhichACommandIsWritten) {
    auto described = DescribeCommand(Command(
        "Reward", [](Sign, int32_t) {}, [](std::string, Sign, std::optional<Amount>) {}));
    EXPECT_EQ(described.type, GameScriptType::NormalCommand);
    ASSERT_EQ(described.itemList.size(), 2);
    EXPECT_THAT(NamesOf(described.itemList[0]), testing::ElementsAre("change", "int"));
    // The question mark comes from std::optional: this argument may be left out.
    EXPECT_THAT(NamesOf(described.itemList[1]), testing::ElementsAre("word", "change", "number?"));
}

TEST(CommandGuide, KnowsFromWhatAnArgumentIsChosen) {
    auto described =
        DescribeCommand(Command("Later", [](GameScriptType, ScriptText, std::vector<std::string>) {}));
    EXPECT_EQ(described.type, GameScriptType::ActionCommand) << "whole lines have commas of their own";
    const auto& arguments = described.itemList[0].argsList;
    EXPECT_EQ(arguments[0].dataTagType, "Choice");
    // For an enum the choices are its values, parted by |.
    EXPECT_EQ(arguments[0].dataTag, "None|NormalCommand|TriggerCommand|ActionCommand");
    EXPECT_EQ(arguments[1].dataType, "script");
    EXPECT_EQ(arguments[2].name, "word...");
}

TEST(CommandGuide, PartsByCommasWhereOnlyAnArgumentHasAHashOfItsOwn) {
    // The # belongs to the inside of the first argument; the two arguments are still parted by a
    // comma, so the command stays a normal one.
    auto described = DescribeCommand(Command("Named", [](Written<"{text}#{text}">, int32_t) {}));
    EXPECT_EQ(described.type, GameScriptType::NormalCommand);
}

}  // namespace
}  // namespace Vellmoor
