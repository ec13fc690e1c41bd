/*
 * Turns commands into descriptions for writers and prints those that match a word. DescribeCommand
 * works from the command alone, taking names and types of arguments from their forms; ListCommands
 * adds the name and tips that the row of the command holds, filters, and prints one line for each
 * way of writing it.
 */
#include "content/command_guide.h"

#include <ostream>

#include "base/utf8.h"
#include "script/tables/game_script_format.h"

namespace Vellmoor {

namespace {

// Of a form in one pair of braces: kinds of values are written small, tables are not.
void DescribeKind(std::string_view kind, GameScriptFormatArgs& described) {
    // "ElementSets of RoleTrait" is described as a key named RoleTrait with the tag type
    // ElementSets; "RoleTrait" alone gets the tag type Table.
    constexpr std::string_view ofSets = "ElementSets of ";
    bool isSet = kind.starts_with(ofSets);
    if (isSet) kind.remove_prefix(ofSets.size());
    described.name = kind;
    if (kind[0] >= 'a' && kind[0] <= 'z') {
        described.dataType = kind;
        return;
    }
    described.dataType = "key";
    described.dataTagType = isSet ? "ElementSets" : "Table";
    described.dataTag = kind;
}

GameScriptFormatArgs DescribeArgument(const Command::Argument& argument) {
    const std::string& form = argument.form;
    GameScriptFormatArgs described;
    // The first closing brace has to be the last character: "{role}" is one kind, but
    // "{role}*{land}" is not, and is shown as a choice under its whole form.
    if (form.starts_with('{') && form.find('}') == form.size() - 1) {
        DescribeKind(std::string_view(form).substr(1, form.size() - 2), described);
    } else {
        described = {.name = form, .dataTag = form, .dataTagType = "Choice", .dataType = "word"};
    }
    // The order shows: a list that may be missing reads "role...?".
    if (argument.isList) described.name += "...";
    if (argument.mayBeMissing) described.name += "?";
    return described;
}

void Print(std::ostream& output, const GameScriptComponent& command) {
    bool isAction = command.type == GameScriptType::ActionCommand;
    output << command.showName << '\n';
    for (const auto& item : command.itemList) {
        std::vector<std::string> names;
        for (const auto& argument : item.argsList) names.push_back(argument.name);
        // Arguments follow * and are parted by # for an action, as in "Name*role#land", and follow
        // : with commas for the others.
        output << "    " << command.key << (isAction ? "*" : ":") << Join(names, isAction ? "#" : ",")
               << '\n';
    }
    if (!command.tips.empty()) output << "    " << command.tips << '\n';
}

}  // namespace

GameScriptComponent DescribeCommand(const Command& command) {
    GameScriptComponent described{.key = command.Name(), .type = GameScriptType::NormalCommand};
    for (const auto& way : command.Ways()) {
        // One way that takes lines makes the whole command an action, so Print writes its other
        // ways with * and # too.
        if (way.TakesLines()) described.type = GameScriptType::ActionCommand;
        auto& item = described.itemList.emplace_back();
        for (const auto& argument : way.arguments) item.argsList.push_back(DescribeArgument(argument));
    }
    return described;
}

void ListCommands(std::ostream& output, const ContentTables& content, const ScriptCommands& commands,
                  std::string_view word) {
    for (const auto& row : content.rows) {
        auto format = row.row.As<GameScriptFormat>();
        const auto* command = format ? commands.Find(format->commandKey) : nullptr;
        if (command == nullptr) continue;
        auto described = DescribeCommand(*command);
        described.showName = format->showName;
        described.tips = format->tips;
        // The match minds upper and lower case, and an empty word lists every command that has a
        // row.
        if ((described.key + described.showName + described.tips).find(word) != std::string::npos)
            Print(output, described);
    }
}

}  // namespace Vellmoor
