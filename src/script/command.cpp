/*
 * Chooses among the functions of a command by the number of arguments, and keeps the commands by
 * name. Run takes the first way that accepts the count, in the order of declaration, and that way
 * reads its own arguments.
 */
#include "script/command.h"

namespace Vellmoor {

// A list counts among the fewest, so it needs at least one entry. Two required arguments and an
// optional one take 2 or 3.
bool Command::Way::Takes(size_t count) const {
    auto fewest = static_cast<size_t>(std::ranges::count(arguments, false, &Argument::mayBeMissing));
    bool takesAll = !arguments.empty() && arguments.back().isList;
    return fewest <= count && (count <= arguments.size() || takesAll);
}

bool Command::Way::TakesLines() const {
    return std::ranges::any_of(arguments, [](const Argument& each) {
        return each.form == ArgumentType<ScriptText>::Form() || each.form == "{text}";
    });
}

std::string Command::Way::Form() const {
    const std::string separator = TakesLines() ? "#" : ",";
    std::string form;
    // Goes from the back, so that an optional argument encloses all that follows it: an int and an
    // optional real become "{int}(,{real})?".
    for (size_t i = arguments.size(); i-- > 0;) {
        const auto& argument = arguments[i];
        auto own = argument.form.find_first_of("|&") == std::string::npos ? argument.form
                                                                          : "(" + argument.form + ")";
        if (argument.isList) own += separator + "...";
        form = (i > 0 ? separator : "") + own + form;
        if (argument.mayBeMissing) form = "(" + form + ")?";
    }
    return form;
}

void Command::Run(ScriptCall& call) const {
    auto count = call.Line().ArgumentCount();
    auto way = std::ranges::find_if(ways_, [&](const Way& each) { return each.Takes(count); });
    // What is missing is then missed by the one that reads it, and what is too much is nobody's.
    (way == ways_.end() ? ways_.back() : *way).run(call);
}

void ScriptCommands::Add(std::vector<Command> commands) {
    for (auto& command : commands) {
        auto name = command.Name();
        commands_.Add(std::move(name), std::move(command));
    }
}

const Command* ScriptCommands::Find(std::string_view name) const {
    return commands_.Find(name);
}

void FailLine(const std::string& reason) {
    throw CommandFailure(reason);
}

}  // namespace Vellmoor
