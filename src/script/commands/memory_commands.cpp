// Variables: "[$Price]=DefineInt:Local,30". The store tells how long they last.
#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "script/commands/all_commands.h"
#include "script/memory/game_memeory_data_create.h"
#include "script/memory/game_memory_system.h"

namespace Vellmoor {

namespace {

// Builds the commands that define variables from one template, which differs by value type,
// creating function and the word for the kind. The return key of the line names the variable; its
// arguments give the store and the value.
template <class Value, class Data>
Command Define(std::string name, std::string kind, Data (*create)(std::string_view key, Value value)) {
    // The creating function may take its value by reference; decay makes it a plain value that the
    // command can hold.
    return {std::move(name), [=](ScriptCall& call, GameMemorySaveType store, std::decay_t<Value> value) {
                const auto& key = call.Line().ReturnValueKey;
                // If AddData refuses the record, the line fails, and its text says so.
                bool isNew = System<GameMemorySystem>().AddData(create(key, value), store);
                // The kind is put in now, while the numbered places are filled by Format below.
                auto text =
                    isNew ? "定义一个{0}" + kind + "数据：{1}:{2}" : "保存{0}" + kind + "数据：{1}:{2}失败！";
                call.result.AddDesc(Format(text, {NameOf(store), key, value}));
                return isNew ? ExcuteResult::Success : ExcuteResult::Failure;
            }};
}

}  // namespace

std::vector<Command> MemoryCommands() {
    return {
        Define("DefineInt", "整数", GameMemeoryDataCreate::CreateInt),
        Define("DefineFloat", "小数", GameMemeoryDataCreate::CreateFloat),
        Define("DefineDouble", "高精度小数", GameMemeoryDataCreate::CreateDouble),
        Define("DefineString", "字符", GameMemeoryDataCreate::CreateString),
    };
}

}  // namespace Vellmoor
