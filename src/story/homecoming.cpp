#include "story/homecoming.h"

#include "adventure/tables/story_event_construction.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "game/config/game_screen_play_config.h"
#include "game/config/running_config.h"
#include "game/settings/common_setting.h"
#include "role/records/role_sp.h"
#include "role/xiake_system.h"
#include "script/flags/game_record_system.h"
#include "sect/standing/lineage_missions.h"
#include "story/game_avg_system.h"
#include "story/scenes/scene_memory.h"
#include "story/talks/talks.h"

namespace Vellmoor {

namespace {

// Whoever closes the game in the middle of it hears it again the next time.
void TellOpening() {
    bool isTold = System<GameRecordSystem>().SystemFlagActive(GameSystemFlag::SYS_GUANLI_OPENING_TOLD);
    const auto& opening = CurrentScenario().openingScene;
    if (isTold || opening.empty() || !CommonSetting::TELLS_OPENING) return;
    System<GameAVGSystem>().RunAVGStory(opening, nullptr);
}

void TellReachedGoal() {
    for (auto goal = TakeReachedGoal(); !goal.empty(); goal = TakeReachedGoal()) {
        auto scene = "传承·" + goal;
        if (ConfigTable::Get<StoryEventConstruction>(scene))
            return System<GameAVGSystem>().RunAVGStory(scene, nullptr);
    }
}

// What can't wait until he meets people. Whoever closes the game before he has read it meets it again.
void WalkInOn(const std::string& topic) {
    if (!System<GameAVGSystem>().IsAllOver()) return;
    for (const auto& member : System<XiaKeSystem>().GetXiaKeMembers()) {
        if (!CannotWait(member, topic)) continue;
        AddInteractionRole(member);
        return System<GameAVGSystem>().RunAVGStory("进门·" + topic, nullptr);
    }
}

}  // namespace

void TellWhatAwaitsHimAtHome(bool isJustHome) {
    TellOpening();
    WalkInOn("掌门生辰");  // goals and lovers have time
    if (isJustHome && System<GameAVGSystem>().IsAllOver()) TellReachedGoal();
    WalkInOn("撞见");
}

}  // namespace Vellmoor
