// Judges a condition that is already read, in turn with a Lua function that gets the same arguments and
// compares the same way. Machines are noisy, so only the ratio of one run counts; the goal is 2. Beside it
// the same condition is judged from its text, as tables do it.
#include <algorithm>
#include <chrono>
#include <cstdio>
#include <lua.hpp>

#include "app/core/systems/zr_game_system_manager.h"
#include "base/process_wide.h"
#include "role/records/role_sp.h"
#include "script/commands/all_commands.h"
#include "script/conditions.h"
#include "script/game_script_system.h"
#include "util/container/container.h"
#include "world/game_world_system.h"

namespace Vellmoor {
namespace {

constexpr int calls = 100000;
constexpr int rounds = 30;

class LuaCondition {
  public:
    LuaCondition() {
        luaL_openlibs(lua_);
        luaL_dostring(lua_, R"(
            year = 3
            function CDTGameWorldTimeYear(comparison, number)
                if comparison == ">" then return year > number end
                if comparison == "<" then return year < number end
                if comparison == "=" then return year == number end
                if comparison == ">=" then return year >= number end
                if comparison == "<=" then return year <= number end
                return false
            end)");
    }
    ~LuaCondition() { lua_close(lua_); }
    LuaCondition(const LuaCondition&) = delete;

    bool Holds() {
        lua_getglobal(lua_, "CDTGameWorldTimeYear");
        lua_pushstring(lua_, ">=");
        lua_pushinteger(lua_, 1);
        lua_pcall(lua_, 2, 1, 0);
        bool holds = lua_toboolean(lua_, -1) != 0;
        lua_pop(lua_, 1);
        return holds;
    }

  private:
    lua_State* lua_ = luaL_newstate();
};

// Of the fastest round, in nanoseconds a call.
struct Timer {
    double best = 1e9;

    template <class Call>
    void Run(Call call) {
        int held = 0;
        auto start = std::chrono::steady_clock::now();
        for (int i = 0; i < calls; ++i) held += call() ? 1 : 0;
        std::chrono::duration<double, std::nano> time = std::chrono::steady_clock::now() - start;
        if (held != calls) throw Error("the condition didn't hold");
        best = std::min(best, time.count() / calls);
    }
};

void Measure() {
    ContainerBySvc::ColdBind();
    auto& scripts = System<GameScriptSystem>();
    AddAllCommands(scripts.Commands());
    System<GameWorldSystem>().SetCurrentGameTime(3, 1, 1);

    constexpr auto condition = "CDTGameWorldTimeYear:>=,1";
    auto content = GameScriptSystem::CreateGameScriptExcuteContent(condition);
    LuaCondition lua;
    Timer game, script, text;
    for (int round = 0; round < rounds; ++round) {
        game.Run(
            [&] { return scripts.RunGameScriptMethod(content, GameScriptExcuteMode::Normal).JudgeResult; });
        script.Run([&] { return lua.Holds(); });
        text.Run([&] { return JudgeConditionExcute(condition, nullptr); });
    }
    std::printf("%s: %.0f ns, in Lua %.0f ns, ratio %.2f; from its text %.0f ns\n", condition, game.best,
                script.best, game.best / script.best, text.best);
}

}  // namespace
}  // namespace Vellmoor

int main() {
    Vellmoor::Measure();
    Vellmoor::ClearProcessWide();
}
