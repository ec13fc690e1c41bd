#include "ui/screens/story/scene/ui_avg_battle.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "battle/battle_system.h"
#include "log/game_debug.h"
#include "role/records/role_sp.h"
#include "role/xiake_extension.h"
#include "story/game_avg_system.h"
#include "ui/framework/utility/ui_utility.h"

namespace Vellmoor {

void UIAVGFighter::OnCreate() {
    detailBtn->clicked.Add(this, [this] { UIUtility::OpenLookRoleDetail(role_); });
}

void UIAVGFighter::Bind(const Shared<RoleSP>& role) {
    role_ = role;
    bool isThere = role != nullptr;
    headMask->SetActive(isThere);
    noneBg->SetActive(!isThere);
    detailBtn->GetNode().SetActive(isThere);
    if (isThere) headAvata->Bind(role->LiHuiData.Get());
    nameText->SetText(isThere ? role->Name() : "无人应战");
    wuliText->SetText(isThere ? Format("武力{0}", {XiaKeExtension::GetXiaKeWuLi(*role)}) : "");
}

void UIAVGBattle::OnCreate() {
    startBtn->clicked.Add(this, &UIAVGBattle::StartBattle);
    retreatBtn->clicked.Add(this, &UIAVGBattle::Retreat);
}

void UIAVGBattle::BindBattle(const Shared<RoleSP>& ours, const Shared<RoleSP>& theirs) {
    leftFighter->Bind(ours);
    rightFighter->Bind(theirs);
    canBegin_ = ours && theirs;
    const auto& battle = System<BattleSystem>();
    strengthText->SetText(Format(
        "连同兵刃和身后的人：武力{0}，对面{1}",
        {battle.StrengthOf(BattleSystem::Side::Ours), battle.StrengthOf(BattleSystem::Side::Enemies)}));
    startBtn->SetInteractable(true);
    retreatBtn->GetNode().SetActive(battle.CanRetreat());
    Show();
}

void UIAVGBattle::StartBattle() {
    startBtn->SetInteractable(false);
    Hide();
    if (canBegin_) return System<BattleSystem>().EnterBattle();
    GameDebug::LogError("对决缺少一方，自动结束AVG");
    System<GameAVGSystem>().OverAVG();
}

void UIAVGBattle::Retreat() {
    Hide();
    System<BattleSystem>().Retreat();
}

}  // namespace Vellmoor
