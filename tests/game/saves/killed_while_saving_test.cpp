// The game may be killed at any moment while it saves: each slot then holds the old game or the new one, and
// its summary tells the truth about it.
#include <gtest/gtest.h>
#include <sys/wait.h>
#include <unistd.h>

#include <chrono>
#include <csignal>
#include <thread>

#include "app/core/systems/zr_game_system_manager.h"
#include "base/process_wide.h"
#include "base/random.h"
#include "engine/loop/main_thread.h"
#include "engine/platform/files.h"
#include "engine/platform/log.h"
#include "game/records/game_runtime_data.h"
#include "game/saves/vellmoor_game_save_mgr.h"
#include "role/records/role_sp.h"
#include "world/game_world_system.h"

namespace Vellmoor {
namespace {

constexpr int players = 5, kills = 20;  // each player plays on a device of his own, all at once
constexpr int roles = 100, slots = VellmoorGameSaveMgr::slotCount;

VellmoorGameSaveMgr& Saves() {
    return VellmoorGameSaveMgr::Instance();
}
GameWorldSystem& World() {
    return ZRGameSystemManager::GetGameSystem<GameWorldSystem>();
}

int ResultOf(const std::function<void(VellmoorGameSaveMgr::Callback)>& operation) {
    std::optional<int> answer;
    operation([&](int result) { answer = result; });
    while (!answer) engine::RunMainThreadCalls();
    return *answer;
}

// Day after day, each into the next slot. It tells of each day that is saved.
void SaveForever(int day, int tell) {
    for (int i = 0; i < roles; ++i) {
        auto role = MakeShared<RoleSP>();
        role->Key = "侠客" + std::to_string(i);
        GameRuntimeData::Instance()->NPCRoles.push_back(role);
    }
    while (write(tell, "", 1) == 1) {
        World().SetGameStartTime(1, 1, ++day);
        ResultOf([&](auto callback) { Saves().SaveGameDataLocal(day % slots, callback); });
    }
}

// Lets another process save one day or two, and kills it somewhere in the next. Gives the last day that it
// told of.
int SaveUntilKilled(int lastDay) {
    using Clock = std::chrono::steady_clock;
    int told[2];
    if (pipe(told) != 0) throw Error("no pipe");
    pid_t child = fork();
    if (child == 0) {
        SaveForever(lastDay, told[1]);
        _exit(0);
    }
    close(told[1]);
    char byte;
    EXPECT_EQ(read(told[0], &byte, 1), 1) << "it begins";
    auto begin = Clock::now();
    int savedDays = SharedRandom().Integer(1, 2);
    for (int day = 0; day < savedDays; ++day) EXPECT_EQ(read(told[0], &byte, 1), 1);
    // However fast this machine saves, it is in the middle of it.
    std::this_thread::sleep_for((Clock::now() - begin) / savedDays * SharedRandom().Integer(0, 100) / 100);
    kill(child, SIGKILL);
    waitpid(child, nullptr, 0);
    lastDay += savedDays;
    while (read(told[0], &byte, 1) == 1) ++lastDay;
    close(told[0]);
    return lastDay;
}

// The day that a slot holds; 0 for an empty one.
int DayIn(int id) {
    auto* summary = Saves().GetGameSaveSummaryById(id);
    if (summary == nullptr) return 0;
    EXPECT_EQ(ResultOf([=](auto callback) { Saves().LoadLocalGameSave(id, callback); }), 0);
    EXPECT_EQ(GameRuntimeData::Instance()->NPCRoles.size(), roles);
    EXPECT_EQ(World().CurrentTimeChineseString(), summary->gameTimes);
    return World().CurrentDay();
}

void PlayUntilKilledAgainAndAgain() {
    int lastDay = 0;
    for (int kill = 0; kill < kills; ++kill) {
        engine::LogListener nobodyReadsIt([](const engine::LogLine&) {});
        int toldDay = SaveUntilKilled(lastDay);
        ResultOf([](auto callback) { Saves().LoadAllLocalSave(callback); });
        for (int id = 0; id < slots; ++id) {
            int day = DayIn(id);
            lastDay = std::max(lastDay, day);
            ASSERT_GT(day, toldDay - slots) << "slot " << id << " lost a day";
            ASSERT_LE(day, toldDay + 1);  // stored, but killed before it could tell
        }
        ClearProcessWide();  // no thread and no open file goes over to the next process
    }
    EXPECT_GE(lastDay, kills);
}

// Gives the player's process. It ends with 0 when all is well with him.
pid_t LetPlay(const std::string& device) {
    pid_t player = fork();
    if (player != 0) return player;
    setenv("XDG_DATA_HOME", device.c_str(), 1);
    PlayUntilKilledAgainAndAgain();
    std::fflush(stdout);
    _exit(testing::Test::HasFailure() ? 1 : 0);
}

// Death tests come first, while the process that is copied for each kill is still small.
TEST(KilledWhileSavingDeathTest, LosesNothingThatWasSaved) {
    auto folder = engine::DataFolder() + "/player ";
    ClearProcessWide();
    std::vector<pid_t> processes;
    for (int i = 0; i < players; ++i) processes.push_back(LetPlay(folder + std::to_string(i)));
    for (pid_t process : processes) {
        int status = -1;
        waitpid(process, &status, 0);
        EXPECT_EQ(status, 0) << "what went wrong stands above";
    }
}

}  // namespace
}  // namespace Vellmoor
