// A cook who is hungry finds out by himself how to come by a soup.
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "planner/goap_agent.h"

namespace Vellmoor {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

// Gives an agent a few facts, actions and goals and checks which actions it takes, and in what
// order. Setting a fact makes the agent look for a goal, plan the actions that lead to it and
// enter the first of them. Step notes its label on entering and ends at once, on a later frame or
// not at all, as the flags of the fixture say. The order in done is thus the plan as it was
// carried out.
enum class Do { Rest, Eat, Cook, Fetch, Flee };
enum class Want { Food, Safety };
enum class Fact { Hungry, Soup, Water, Fire, Asleep };

struct Words {
    using Action = Do;
    using Goal = Want;
    using Key = Fact;
};
using Agent = GOAPAgent<Words>;
using State = GOAPState<Fact>;

class Cook : public testing::Test {
  protected:
    struct Step final : GOAPActionHandler<Words> {
        Step(Cook& test, GOAPAction<Words> action)
            : GOAPActionHandler(test.agent, std::move(action)), test(test) {}
        void Enter() override {
            GOAPActionHandler::Enter();
            test.done.push_back(Label());
            // Completes while still being entered, so a whole plan can run within a single Set.
            if (test.isQuick) OnComplete();
        }
        void Execute() override {
            GOAPActionHandler::Execute();
            ++test.steps;
            // Without this flag an action goes on for good, which lets a test interrupt it.
            if (test.ends) OnComplete();
        }
        Cook& test;
    };

    // The last two braces of an action are the facts it needs and the facts it brings about. Eat
    // needs soup, Cook makes it from water, and Fetch needs nothing.
    Cook() {
        Add({Do::Rest, 1, 0, false, {}, {}});
        Add({Do::Eat, 1, 0, false, {{Fact::Soup, true}}, {{Fact::Hungry, false}, {Fact::Soup, false}}});
        Add({Do::Cook, 1, 0, false, {{Fact::Water, true}}, {{Fact::Soup, true}}});
        Add({Do::Fetch, 1, 0, false, {}, {{Fact::Water, true}}});
        agent.GoalManager().AddGoal({Want::Food, 1, {{Fact::Hungry, true}}, {{Fact::Hungry, false}}});
    }
    void Add(GOAPAction<Words> action) {
        agent.ActionManager().AddActionHandler(std::make_unique<Step>(*this, std::move(action)));
    }

    // Fire is left out, so the agent does not know it at first. Asleep, given once more at the
    // end, is the fact that stops the agent.
    Agent agent{{{Fact::Hungry, false}, {Fact::Soup, false}, {Fact::Water, false}, {Fact::Asleep, false}},
                Fact::Asleep};
    std::vector<Do> done;
    bool isQuick = false, ends = false;
    int steps = 0;
};

TEST(Facts, AreComparedByThoseThatTheOtherHas) {
    State known{{Fact::Soup, true}, {Fact::Water, false}};
    EXPECT_TRUE(known.ContainState({}));
    EXPECT_TRUE(known.ContainState({{Fact::Water, false}}));
    EXPECT_FALSE(known.ContainState({{Fact::Fire, false}})) << "what nobody knows isn't false";
    // An unknown fact counts as different even from false. Soup agrees and is left out.
    EXPECT_THAT(known.GetValueDifferences({{Fact::Fire, false}, {Fact::Water, true}, {Fact::Soup, true}}),
                ElementsAre(Fact::Fire, Fact::Water));
    EXPECT_FALSE(known.Set(Fact::Soup, true)) << "no news";
    // Even false is news for a fact that was unknown.
    EXPECT_TRUE(known.Set(Fact::Fire, false));
    EXPECT_TRUE(known.GetSameData({{Fact::Soup, false}}).Get(Fact::Soup)) << "its own value";
    EXPECT_TRUE(known.InversionValue().Get(Fact::Water));
}

TEST_F(Cook, DoesFirstWhatTheRestNeeds) {
    isQuick = true;
    agent.Set(Fact::Hungry, true);
    // The plan is found backwards: not being hungry takes Eat, that takes soup from Cook, and that
    // takes water from Fetch.
    EXPECT_THAT(done, ElementsAre(Do::Fetch, Do::Cook, Do::Eat));
    EXPECT_FALSE(agent.Get(Fact::Hungry));
}

TEST_F(Cook, IsntAskedAgainForWhatWasDoneAtOnce) {
    isQuick = true;
    agent.Set(Fact::Hungry, true);
    // The plan has ended within Set, so a frame finds nothing to execute.
    agent.FrameFun();
    EXPECT_EQ(steps, 0);
    agent.Set(Fact::Hungry, true);
    EXPECT_EQ(done.back(), Do::Eat) << "a second meal, so the first plan has ended";
}

TEST_F(Cook, RestsWhereNothingHelps) {
    // No action brings about fire, so this goal has no plan although it is active. Rest, which
    // needs nothing, is what remains.
    agent.GoalManager().AddGoal({Want::Safety, 5, {{Fact::Water, true}}, {{Fact::Fire, true}}});
    agent.Set(Fact::Water, true);
    EXPECT_THAT(done, ElementsAre(Do::Rest));
}

TEST_F(Cook, DropsEverythingForWhatInterrupts) {
    // With true as its fourth value this action may break into a running plan.
    Add({Do::Flee, 1, 9, true, {{Fact::Fire, true}}, {{Fact::Fire, false}}});
    agent.GoalManager().AddGoal({Want::Safety, 5, {{Fact::Fire, true}}, {{Fact::Fire, false}}});
    agent.Set(Fact::Hungry, true);
    agent.Set(Fact::Fire, true);
    EXPECT_THAT(done, ElementsAre(Do::Fetch, Do::Flee));
    EXPECT_TRUE(agent.Get(Fact::Water)) << "what was left counts as done";
    ends = true;
    // Flee, Cook and Eat take one Execute each, so four frames are enough. Fetch is not repeated,
    // because Water already holds.
    for (int i = 0; i < 4; ++i) agent.FrameFun();
    EXPECT_THAT(done, ElementsAre(Do::Fetch, Do::Flee, Do::Cook, Do::Eat));
}

TEST_F(Cook, DoesNothingMoreOnceItIsOver) {
    // Must be set first: the hunger that follows then starts no plan.
    agent.Set(Fact::Asleep, true);
    agent.Set(Fact::Hungry, true);
    agent.FrameFun();
    EXPECT_THAT(done, IsEmpty());
}

}  // namespace
}  // namespace Vellmoor
