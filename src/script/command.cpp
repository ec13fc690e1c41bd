#include "script/command.h"

namespace Vellmoor {

bool Command::Way::Takes(size_t count) const {
    auto fewest = static_cast<size_t>(std::ranges::count(arguments, false, &Argument::mayBeMissing));
    bool takesAll = !arguments.empty() && arguments.back().isList;
    return fewest <= count && (count <= arguments.size() || takesAll);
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
