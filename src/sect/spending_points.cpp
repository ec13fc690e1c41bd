/*
 * Checks, shows and spends the interaction points of the scene that the player is in. The count is
 * kept by HallvarSystem for each scene, and the current scene is looked up anew in every call that
 * needs it. One system flag decides whether points are worded as hours; it changes the texts, not
 * the sums. Checking, spending and telling are separate steps, and none of them calls another.
 */
#include "sect/spending_points.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "game/texts/gs_text.h"
#include "game/texts/gs_text_key.h"
#include "places/game_territory_system.h"
#include "script/flags/game_record_system.h"
#include "sect/hallvar_system.h"
#include "ui/framework/utility/ui_utility.h"
#include "util/common/vellmoor_game_utility.h"

namespace Vellmoor {

bool AreInteractionPointsHours() {
    return System<GameRecordSystem>().SystemFlagActive(GameSystemFlag::SYS_INTERACTION_POINT_TO_DESCTIMES);
}

Verdict HasInteractionPoints(int points) {
    auto scene = System<GameTerritorySystem>().CurrentEnterScene();
    // Exactly enough is enough: 2 points left pay for a cost of 2.
    if (System<HallvarSystem>().GetLocationInteracionCount(scene) >= points) return Verdict::Yes();
    if (AreInteractionPointsHours())
        return Verdict::No(GSText::GetText(GSTextKey::TerritoryInteractionNoEnoughSpendDescTime));
    auto why = GSText::GetText(GSTextKey::TerritoryInteractionNoEnoughSpend);
    if (scene == HallvarSystem::mainScene)  // a night market is over after them
        why += GSText::GetText(GSTextKey::TerritoryInteractionSpendComesBack);
    return Verdict::No(why);
}

std::string PointsLeft() {
    auto scene = System<GameTerritorySystem>().CurrentEnterScene();
    int count = System<HallvarSystem>().GetLocationInteracionCount(scene);
    if (AreInteractionPointsHours()) return VellmoorGameUtility::AncientTimeChinese(count);
    // In the main scene a count of 3 reads "还剩3个沙漏，行侠回来补满。"; elsewhere the promise of a refill is
    // left out.
    return Format(scene == HallvarSystem::mainScene ? "还剩{0}个沙漏，行侠回来补满。" : "还剩{0}个沙漏。",
                  {count});
}

// Takes the points without asking whether they are there; that is what HasInteractionPoints
// answers.
void SpendInteractionPoints(int points) {
    if (points <= 0) return;
    auto& land = System<GameTerritorySystem>();
    System<HallvarSystem>().ChangeLocationInteracionCount(land.CurrentEnterScene(), Sign::Minus, points);
    land.CanSaveInteraciton = true;
}

void TellSpentPoints(int points) {
    if (points <= 0) return;
    UIUtility::DisplyCost(AreInteractionPointsHours()
                              ? "过去了" + VellmoorGameUtility::AncientTimePaseChinese(points) + "时辰"
                              : "交互点数 - " + std::to_string(points));
}

}  // namespace Vellmoor
