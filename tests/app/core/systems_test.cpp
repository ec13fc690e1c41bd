/*
 * Checks how game systems are made on demand, run by priority and ended together. GetGameSystem
 * creates a system the first time its type is asked for and returns the same object afterwards;
 * Update and Destroy then go through those that exist. The systems write into the diary, which
 * shows the order. Later tests let a system fail, ask for another one or end them all while such a
 * pass is still going on.
 */
#include <gmock/gmock.h>

#include "app/core/systems/zr_game_system_manager.h"
#include "diary.h"
#include "play_game.h"

namespace Vellmoor {
namespace {

using testing::ElementsAre;

// Each pair of letter and priority makes a class of its own, so systems that differ only in their
// letter are kept apart by type.
template <char name, int priority>
struct System : ZRGameSystem {
    int Priority() const override { return priority; }
    void OnCreate() override { Note(std::string("create ") + name); }
    void OnInit() override { Note(std::string("init ") + name); }
    void Update(float elapseSeconds, float /*realElapseSeconds*/) override {
        // Throws before the note, so a failed update leaves nothing in the diary.
        if (elapseSeconds > 1) throw Error(std::string("too long for ") + name);
        Note(std::string(1, name));
    }
    void Destroy() override { Note(std::string("destroy ") + name); }
};
using A = System<'A', 5>;
using B = System<'B', 0>;
using C = System<'C', 60>;
using D = System<'D', 5>;
using E = System<'E', 10>;

class SystemsTest : public PlayGame {
  protected:
    Diary& diary = TheDiary();
};

TEST_F(SystemsTest, RunByPriorityAndEndTheOtherWayRound) {
    ZRGameSystemManager::GetGameSystem<A>();
    ZRGameSystemManager::GetGameSystem<B>();
    ZRGameSystemManager::GetGameSystem<C>();
    ZRGameSystemManager::GetGameSystem<D>();
    auto& e = ZRGameSystemManager::GetGameSystem<E>();
    EXPECT_EQ(&e, &ZRGameSystemManager::GetGameSystem<E>());
    // Making a system calls OnCreate alone; an "init" line would show up here.
    EXPECT_THAT(diary, ElementsAre("create A", "create B", "create C", "create D", "create E"));
    diary.clear();
    ZRGameSystemManager::Update(0.1f, 0.02f);
    // The highest priority runs first: 60, 10, 5, 5, 0. A and D are equal and keep the order in
    // which they were made.
    EXPECT_THAT(diary, ElementsAre("C", "E", "A", "D", "B"));
    diary.clear();
    ZRGameSystemManager::Destroy();
    ZRGameSystemManager::Update(0.1f, 0.02f);
    // The exact reverse of the running order, also between A and D. The update after it finds no
    // system left.
    EXPECT_THAT(diary, ElementsAre("destroy B", "destroy D", "destroy A", "destroy E", "destroy C"));
}

TEST_F(SystemsTest, OneThatFailsEveryTimeStopsNoOther) {
    ZRGameSystemManager::GetGameSystem<A>();
    ZRGameSystemManager::GetGameSystem<B>();
    // Two seconds are over the limit of one, so both systems throw in each of the 99 passes, and B
    // still gets its turn after A has failed.
    for (int frame = 0; frame < 99; ++frame) ZRGameSystemManager::Update(2, 0.02f);
    EXPECT_THAT(errors, ElementsAre("too long for A", "too long for B", "too long for A", "too long for B"))
        << "once, and again the tenth time";
}

struct Caravan : ZRGameSystem {
    void Update(float, float) override { Note("the caravan moves"); }
};
struct SpecialCaravan : Caravan {
    void Update(float, float) override {
        // Adds a system while the pass over the systems is running. The lookup goes by the exact
        // type, so this derived object is not returned.
        ZRGameSystemManager::GetGameSystem<Caravan>();
        Note("the special one moves");
        // Ends this system too, while its own update is still running.
        if (ends) ZRGameSystemManager::Destroy();
    }
    bool ends = false;
};

TEST_F(SystemsTest, OneMayAskForOthersOrEndThemAllWhileItRuns) {
    auto& special = ZRGameSystemManager::GetGameSystem<SpecialCaravan>();
    ZRGameSystemManager::Update(0.1f, 0.02f);
    // The new caravan does not move in the pass in which it was made.
    EXPECT_THAT(diary, ElementsAre("the special one moves")) << "and stands for no caravan of its base class";
    special.ends = true;
    // The caravan's turn would come in this pass, after the special one, but by then everything
    // has ended. The third pass finds nothing.
    ZRGameSystemManager::Update(0.1f, 0.02f);
    ZRGameSystemManager::Update(0.1f, 0.02f);
    EXPECT_THAT(diary, ElementsAre("the special one moves", "the special one moves"));
}

struct Innkeeper : ZRGameSystem {
    void Destroy() override {
        // By now the caravan has ended, since it was made later and the last made goes first. This
        // asks for it anew in the middle of Destroy.
        ZRGameSystemManager::GetGameSystem<Caravan>();
        Note("the inn closes");
    }
};

TEST_F(SystemsTest, OneMayAskForOthersWhileItEnds) {
    ZRGameSystemManager::GetGameSystem<Innkeeper>();
    ZRGameSystemManager::GetGameSystem<Caravan>();
    ZRGameSystemManager::Destroy();
    // The caravan asked for during the ending must not move here.
    ZRGameSystemManager::Update(0.1f, 0.02f);
    EXPECT_THAT(diary, ElementsAre("the inn closes"));
}

}  // namespace
}  // namespace Vellmoor
