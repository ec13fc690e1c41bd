// What the game's log file holds when everything ends at once.
#include <gtest/gtest.h>

#include <thread>

#include "app/core/play_game.h"
#include "base/format.h"
#include "base/utf8.h"
#include "engine/platform/files.h"
#include "log/game_debug.h"

namespace Vellmoor {
namespace {

class Quitting : public PlayGame {};

TEST_F(Quitting, LosesNoLineOfTheLogEvenIfASubscriberFails) {
    Create({.debugLogFileOutPutEnable = true});
    Frame();
    auto failing = ZRApplicationManager::s_OnApplicationQuit().Add([] { throw Error("a torn letter"); });

    // Four threads log at once, so lines must neither vanish nor mix when several writers meet.
    std::vector<std::thread> threads;
    for (int thread = 0; thread < 4; ++thread) {
        threads.emplace_back([thread] {
            // Thread 2 writes 500 to 749; together the four write each number from 0 to 999 once,
            // as the loop over the text expects.
            for (int i = 0; i < 250; ++i) GameDebug::Log(Format("line {0}", {thread * 250 + i}));
        });
    }
    for (auto& thread : threads) thread.join();
    engine::Loop::Quit();
    Frame();

    const auto folder = engine::DataFolder() + "/Log";
    auto files = engine::ListFiles(folder);
    ASSERT_EQ(files.size(), 1u);
    auto text = engine::ReadFile(folder + "/" + files[0]).value();
    for (int i = 0; i < 1000; ++i) {
        EXPECT_EQ(Split(text, Format("\tline {0}\n", {i})).size(), 2u) << "line " << i;
    }
    EXPECT_NE(text.find("a torn letter"), std::string::npos);
}

}  // namespace
}  // namespace Vellmoor
