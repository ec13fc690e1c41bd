// One thing that lines of script can do or ask. The parameters of its function are the arguments of the line:
//     Command("AddHorsePower", [](int32_t power) { System<TravelSystem>().AddHorsePower(power); })
//     Command("CDTHasWorkProject", [](RowKey<WorkProjectTable> key) { return HasWorkProject(key); })
// What returns a truth value is a condition, and a routine is what takes time: whoever runs the line can wait
// for it. A routine lives longer than the call, so that it copies what it needs of that. A function that
// needs more than its arguments takes a ScriptCall first, the role that the line is about (RoleSP&), or both.
// Arguments that may be left out are std::optional; where others mean something else altogether, a command
// has several functions, of which the number of arguments chooses.
#pragma once

#include <functional>
#include <tuple>
#include <vector>

#include "log/game_debug.h"
#include "script/arguments.h"
#include "script/script_call.h"
#include "util/container/ordered_map.h"

namespace Vellmoor {

class Command {
  public:
    struct Argument {
        std::string form;
        bool mayBeMissing = false;
        bool isList = false;  // all that are left
    };
    // One of the ways in which it can be called.
    struct Way {
        std::vector<Argument> arguments;
        std::function<void(ScriptCall& call)> run;
        bool isCondition = false;

        bool Takes(size_t count) const;
        // Whole lines have commas of their own, and so may free text that becomes one: '#' parts them.
        bool TakesLines() const;
        // How they are written all together, for whoever checks content: "{change},{number}".
        std::string Form() const;
    };

    template <class... Functions>
    Command(std::string name, Functions... functions)
        : name_(std::move(name)), ways_{MakeWay(std::function(std::move(functions)))...} {}

    const std::string& Name() const { return name_; }
    const std::vector<Way>& Ways() const { return ways_; }
    bool IsCondition() const { return ways_.front().isCondition; }
    void Run(ScriptCall& call) const;

  private:
    // What is read for a parameter. A view needs a text to look at.
    template <class T>
    using Read =
        std::conditional_t<std::same_as<std::decay_t<T>, std::string_view>, std::string, std::decay_t<T>>;

    template <class T>
    struct Parameter {
        static Argument Describe() { return {ArgumentType<T>::Form()}; }
        static T Read(const GameScript& line, size_t index) {
            return ArgumentType<T>::Read(line.GetParamString(index));
        }
    };
    template <class T>
    struct Parameter<std::optional<T>> {
        static Argument Describe() { return {ArgumentType<T>::Form(), true}; }
        static std::optional<T> Read(const GameScript& line, size_t index) {
            if (index >= line.ArgumentCount()) return std::nullopt;
            return Parameter<T>::Read(line, index);
        }
    };
    template <class T>
    struct Parameter<std::vector<T>> {
        static Argument Describe() { return {ArgumentType<T>::Form(), false, true}; }
        static std::vector<T> Read(const GameScript& line, size_t index) {
            std::vector<T> all;
            for (; index < line.ArgumentCount(); ++index) all.push_back(Parameter<T>::Read(line, index));
            return all;
        }
    };

    // What is no argument of the line comes first: the call, and the role that the line is about.
    template <class Result, class... Parameters>
    static Way MakeWay(std::function<Result(Parameters...)> function) {
        return ReadArguments<Result, Parameters...>(
            [function = std::move(function)](ScriptCall&, auto&&... read) {
                return function(std::forward<decltype(read)>(read)...);
            });
    }
    template <class Result, class... Parameters>
    static Way MakeWay(std::function<Result(ScriptCall&, Parameters...)> function) {
        return ReadArguments<Result, Parameters...>(std::move(function));
    }
    template <class Result, class... Parameters>
    static Way MakeWay(std::function<Result(RoleSP&, Parameters...)> function) {
        return MakeWay(std::function<Result(ScriptCall&, RoleSP&, Parameters...)>(
            [function = std::move(function)](ScriptCall&, RoleSP& role, auto&&... read) {
                return function(role, std::forward<decltype(read)>(read)...);
            }));
    }
    // Without a role nothing is done, and no condition holds.
    template <class Result, class... Parameters>
    static Way MakeWay(std::function<Result(ScriptCall&, RoleSP&, Parameters...)> function) {
        return ReadArguments<Result, Parameters...>(
            [function = std::move(function)](ScriptCall& call, auto&&... read) {
                auto role = call.MainRole();
                if (role) return function(call, *role, std::forward<decltype(read)>(read)...);
                if (!std::same_as<Result, bool>) GameDebug::LogError("角色为空！");
                return Result();
            });
    }

    template <class Result, class... Parameters, class Function>
    static Way ReadArguments(Function function) {
        auto run = [function = std::move(function)](ScriptCall& call) {
            size_t index = 0;
            // The braces see to it that they are read in their order.
            std::tuple<Read<Parameters>...> read{Parameter<Read<Parameters>>::Read(call.Line(), index++)...};
            auto answer = [&] {
                return std::apply([&](auto&... arguments) { return function(call, std::move(arguments)...); },
                                  read);
            };
            if constexpr (std::same_as<Result, bool>) {
                call.result.JudgeResult = answer();
            } else if constexpr (std::same_as<Result, ExcuteResult>) {
                call.result.excuteResult = answer();
            } else if constexpr (std::same_as<Result, engine::Routine>) {
                call.work = answer();
            } else {
                answer();
            }
        };
        return {{Parameter<Read<Parameters>>::Describe()...}, std::move(run), std::same_as<Result, bool>};
    }

    std::string name_;
    std::vector<Way> ways_;
};

// All commands of the game, by their names.
class ScriptCommands {
  public:
    // A name that is already there raises an IndexError.
    void Add(std::vector<Command> commands);
    const Command* Find(std::string_view name) const;  // null when there is none
    const OrderedMap<Command>& All() const { return commands_; }

  private:
    OrderedMap<Command> commands_;
};

}  // namespace Vellmoor
