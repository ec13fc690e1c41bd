// The leader's ten days on the road. What he does there by himself are behaviours of the trait 在路上, which
// also keeps him out of everything at home; on some days a scene waits that asks him for an answer.
#pragma once

#include <string>
#include <vector>

#include "app/core/systems/zr_game_system.h"
#include "base/shared.h"
#include "engine/loop/routine.h"

namespace Vellmoor {

class RoleSP;
class XXStoryEventSP;
struct ExitAVG;
struct SceneBegins;
struct SceneFeedback;

class RoadSystem : public ZRGameSystem {
  public:
    void OnCreate() override;
    void OnInit() override { met_ = {}; }

    void SetOut();
    void ComeHome();

    // Whether somebody waits for him today.
    bool IsAwaited() const;
    // Until all of them have had their answer. The game is saved after each: whoever closes it meanwhile
    // stands before the same person again.
    engine::Routine MeetWhoWaits();

  private:
    // What the diary will tell of the scene under way.
    struct Encounter {
        Shared<XXStoryEventSP> event;
        std::string title, outcome;
        std::vector<std::string> effects;
    };

    void OnSceneBegins(const SceneBegins& scene);
    void OnSceneFeedback(const SceneFeedback& feedback);
    void OnExitAVG(const ExitAVG& over);

    Encounter met_;
};

}  // namespace Vellmoor
