// Whom the player sends to learn something spends most days on it, and comes back when he can do it.
#include "role/traits/studies.h"
#include "arts/records/wu_xue_sp.h"
#include "engine/loop/routine.h"
#include "life/xiake_behavior_system.h"
#include "role/people.h"
#include "role/wuxue/training.h"
#include "round/new_game.h"
#include "world/game_world_system.h"

namespace Vellmoor {
namespace {

using namespace XiaKeExtension;

TEST_F(People, LearnWhatTheyAreSentToLearn) {
    ConfigNewGameData();
    // Four members are needed, as the indexes go up to 3.
    auto members = roles().GetXiaKeMembers();
    auto fighter = members[1], smith = members[2], master = members[3];
    BeginWuXueTraining(*fighter, "推云掌");
    ForceSetXiaKeBaseAttribute(*smith, "外功", 10);
    BeginSkillStudy(*smith, *master, "锻造L1");

    auto isFree = [](const Shared<RoleSP>& hero) {
        return hero->BehaviorStateValue.Get() == XiaKeBehaviorState::None;
    };
    // Ends as soon as both are free; a hundred days is the limit, so a study without end fails
    // below instead of hanging.
    for (int day = 0; day < 100 && !(isFree(fighter) && isFree(smith)); ++day) {
        System<GameWorldSystem>().DayPass(1);
        bool isOver = false;
        // The day's behavior runs over several frames and reports its end through the callback, so
        // the frames are passed by hand, at most 1000 of 0.03 seconds, which is 30 seconds of game
        // time.
        RunBehaviorLogin([&] { isOver = true; });
        for (int frame = 0; frame < 1000 && !isOver; ++frame) Pass(0.03f);
    }
    EXPECT_EQ(GetWuXue(*fighter, "推云掌")->WuXueState.Get(), WuXueSPState::Idle);
    EXPECT_TRUE(HasTrait(*smith, "锻造L1"));

    const auto& life = fighter->BehaviorReportList.Get();
    auto learnt = std::ranges::find_if(
        life, [](const auto& day) { return day->Event.Get().starts_with("练成·推云掌"); });
    // Finding it at the very beginning is ruled out too, because std::prev needs a day before it.
    ASSERT_TRUE(learnt != life.end() && learnt != life.begin());
    EXPECT_THAT((*std::prev(learnt))->Desc.Get(), testing::HasSubstr("推云掌经验")) << "what taught him it";
}

}  // namespace
}  // namespace Vellmoor
