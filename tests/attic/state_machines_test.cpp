/*
 * Drives small state machines by hand, through updates of half a second and fired events, and
 * reads from the diary what their states did. The manager is a game system, so the machines move
 * when ZRGameSystemManager updates. Standing leaves by time and Walking by an event, which
 * together lead through a full round. The other tests cover destruction during an update, refused
 * calls and the data that a machine carries.
 */
#include <gmock/gmock.h>

#include "app/core/diary.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "attic/state_machines/zr_fsm_manager.h"
#include "engine/play.h"

namespace Vellmoor {

// Guard and its two states stand outside the unnamed namespace, so errors and state names read
// "Vellmoor.Walking", while Rival reads "Vellmoor.(anonymous namespace).Rival".
struct Guard {};

// Declared ahead because the two states change into each other.
struct Walking;
struct Standing : ZRFsmState<Guard> {
    void OnEnter(Fsm&) override { Note("stands"); }
    void OnUpdate(Fsm& fsm, float, float) override {
        // Exactly 1 is not enough: after two updates of 0.5 the guard still stands, and the third,
        // at 1.5, sends him off.
        if (fsm.CurrentStateTime() > 1) ChangeState<Walking>(fsm);
    }
    void OnLeave(Fsm&, bool isShutdown) override { Note(isShutdown ? "goes home" : "sets off"); }
};
struct Walking : ZRFsmState<Guard> {
    // The subscription belongs to this state, so the event is heard while the machine walks and
    // not while it stands.
    void OnInit(Fsm&) override { SubscribeEvent(7, {this, &Walking::OnWhistle}); }
    void OnEnter(Fsm&) override { Note("walks"); }
    void OnWhistle(Fsm& fsm, const Value& sender, const Value& /*userData*/) {
        Note("hears " + sender.As<std::string>());
        ChangeState<Standing>(fsm);
    }
};

namespace {

using testing::ElementsAre;

class FsmTest : public engine::Play {
  protected:
    auto States() { return MakeStates<Guard, Standing, Walking>(); }

    Diary& diary = TheDiary();
    ZRFsmManager& fsms = ZRGameSystemManager::GetGameSystem<ZRFsmManager>();
    Guard guard;
};

TEST_F(FsmTest, AMachineGoesFromStateToState) {
    auto& fsm = fsms.CreateFsm("", guard, States());
    fsm.Start<Standing>();
    for (int i = 0; i < 2; ++i) ZRGameSystemManager::Update(0.5f, 0.02f);
    // 0.5 has an exact binary form, so the sum can be compared without a tolerance.
    EXPECT_EQ(fsm.CurrentStateTime(), 1);
    ZRGameSystemManager::Update(0.5f, 0.02f);
    EXPECT_EQ(fsm.CurrentStateName(), "Vellmoor.Walking");
    EXPECT_EQ(fsm.CurrentStateTime(), 0);
    fsm.FireEvent("the captain", 7);
    // The first event has already led back to Standing, which doesn't listen for 7, so this one
    // leaves no entry.
    fsm.FireEvent("the captain", 7);
    EXPECT_THAT(diary, ElementsAre("stands", "sets off", "walks", "hears the captain", "stands"));
    EXPECT_TRUE(fsms.DestroyFsm<Guard>());
    EXPECT_EQ(diary.back(), "goes home");
    EXPECT_EQ(fsms.Count(), 0);
}

struct Rival : ZRFsmState<Guard> {
    void OnUpdate(Fsm&, float, float) override {
        auto& fsms = ZRGameSystemManager::GetGameSystem<ZRFsmManager>();
        // This destroys the machine whose update is running as well. What follows must not touch
        // the state or its fsm; Note needs neither.
        for (auto* fsm : fsms.GetAllFsms()) fsms.DestroyFsm(*fsm);
        Note("alone");
    }
};

TEST_F(FsmTest, AStateMayDestroyEveryMachine) {
    for (auto name : {"a", "b"}) fsms.CreateFsm(name, guard, MakeStates<Guard, Rival>()).Start<Rival>();
    ZRGameSystemManager::Update(0.5f, 0.02f);
    // Both machines were started, but the first to update destroys the other before its turn,
    // hence a single entry.
    EXPECT_THAT(diary, ElementsAre("alone"));
}

TEST_F(FsmTest, MisuseIsAnError) {
    auto& fsm = fsms.CreateFsm("night", guard, States());
    EXPECT_EQ(ErrorOf([&] { fsms.CreateFsm("night", guard, States()); }),
              "Already exist FSM 'Vellmoor.Guard.night'.");
    EXPECT_EQ(ErrorOf([&] { fsms.CreateFsm("day", guard, {}); }), "FSM states is invalid.");
    EXPECT_EQ(ErrorOf([&] { fsms.CreateFsm("day", guard, MakeStates<Guard, Rival, Rival>()); }),
              "FSM 'Vellmoor.Guard.day' state 'Vellmoor.(anonymous namespace).Rival' is already exist.");
    // A machine has no current state before Start, so there is nothing to change from.
    EXPECT_EQ(ErrorOf([&] { fsm.ChangeState<Walking>(); }), "Current state is invalid.");
    fsm.Start<Walking>();
    EXPECT_EQ(ErrorOf([&] { fsm.Start<Walking>(); }), "FSM is running, can not start again.");
    // Rival was not among the states given to CreateFsm. The refused change leaves the machine
    // walking.
    EXPECT_THAT(ErrorOf([&] { fsm.ChangeState<Rival>(); }), testing::HasSubstr("can not change state to"));
    EXPECT_EQ(fsm.CurrentStateName(), "Vellmoor.Walking");
}

TEST_F(FsmTest, CarriesNamedDataOfAnyType) {
    auto& fsm = fsms.CreateFsm("", guard, States());
    fsm.SetData("song", std::make_unique<VariableOf<Text>>());
    auto& song = *fsm.GetData("song");
    EXPECT_EQ(song.ToText(), "<Null>");
    song.SetValue("沧海");
    // A value of the wrong type throws and leaves the old one in place.
    EXPECT_THROW(song.SetValue(3), CastError);
    EXPECT_EQ(song.ToText(), "沧海");
    song.Reset();
    EXPECT_EQ(song.ToText(), "<Null>");
    EXPECT_EQ(VariableOf<int>().ToText(), "0");

    EXPECT_EQ(fsm.GetData<VariableOf<Text>>("song"), &song);
    // A wrong type throws, while an unknown name gives null and an empty name is an error.
    EXPECT_THROW(fsm.GetData<VariableOf<int>>("song"), CastError);
    EXPECT_EQ(fsm.GetData<VariableOf<int>>("dance"), nullptr);
    EXPECT_TRUE(fsm.RemoveData("song"));
    EXPECT_FALSE(fsm.HasData("song"));
    EXPECT_EQ(ErrorOf([&] { fsm.GetData(""); }), "Data name is invalid.");
}

}  // namespace
}  // namespace Vellmoor
