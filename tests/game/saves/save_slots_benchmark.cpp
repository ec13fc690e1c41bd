// Saving a game of 5,000 roles into a slot and loading it again, and the longest that any frame waits for it.
// The same work without a thread beside the frames shows what that is worth; machines are noisy, so only the
// ratios of one run count.
#include <chrono>
#include <cstdio>
#include <thread>

#include "base/process_wide.h"
#include "engine/loop/main_thread.h"
#include "engine/platform/files.h"
#include "engine/platform/log.h"
#include "engine/platform/settings.h"
#include "game/records/large_game.h"
#include "game/saves/vellmoor_game_save_mgr.h"
#include "persist/save/save_facade.h"
#include "util/json/json_reader.h"

namespace Vellmoor {
namespace {

constexpr int rounds = 9;
using Clock = std::chrono::steady_clock;

double Milliseconds(const std::function<void()>& work) {
    auto start = Clock::now();
    work();
    return std::chrono::duration<double, std::milli>(Clock::now() - start).count();
}

struct Step {
    const char* name;
    std::vector<double> whole{}, longestFrame{};

    // Frames go on while it works. The call itself is part of one.
    void Run(const std::function<void(VellmoorGameSaveMgr::Callback)>& operation) {
        bool isDone = false;
        double longest = 0;
        whole.push_back(Milliseconds([&] {
            longest = Milliseconds([&] {
                operation([&](int result) {
                    isDone = true;
                    if (result != 0) std::printf("%s failed\n", name);
                });
            });
            while (!isDone) {
                longest = std::max(longest, Milliseconds([] { engine::RunMainThreadCalls(); }));
                std::this_thread::sleep_for(std::chrono::microseconds(100));
            }
        }));
        longestFrame.push_back(longest);
    }
    static double Median(std::vector<double> times) {
        std::ranges::sort(times);
        return times[times.size() / 2];
    }
    void Print() const {
        std::printf("%-18s %7.1f ms, longest frame %6.1f ms\n", name, Median(whole), Median(longestFrame));
    }
};

void SaveAtOnce() {
    engine::SettingsChange change(engine::Settings());
    change.Set("AtOnce", Saveable::Facade::Save(*RuntimeData::Instance()));
    change.Commit();
}

void LoadAtOnce() {
    RuntimeData::LoadRoot(RuntimeData::Read(ReadJson(engine::Settings().GetText("AtOnce")).AsTable()));
}

int Run() {
    engine::SetDataFolder("/tmp/vellmoor-saves-benchmark");
    engine::LogListener nobodyReadsIt([](const engine::LogLine&) {});
    FillWithRoles(*RuntimeData::New());
    auto& saves = VellmoorGameSaveMgr::Instance();
    Step save{"save"}, load{"load"}, saveAtOnce{"save in one frame"}, loadAtOnce{"load in one frame"};
    for (int i = 0; i < rounds; ++i) {
        save.Run([&](auto callback) { saves.SaveGameDataLocal(1, callback); });
        saveAtOnce.Run([](auto callback) { SaveAtOnce(), callback(0); });
        load.Run([&](auto callback) { saves.LoadLocalGameSave(1, callback); });
        loadAtOnce.Run([](auto callback) { LoadAtOnce(), callback(0); });
    }
    for (const auto* step : {&save, &saveAtOnce, &load, &loadAtOnce}) step->Print();
    ClearProcessWide();
    return 0;
}

}  // namespace
}  // namespace Vellmoor

int main() {
    return Vellmoor::Run();
}
