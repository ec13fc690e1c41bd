#include "ui/screens/story/scene/ui_avg_battle.h"

#include "base/format.h"
#include "role/records/role_sp.h"
#include "role/xiake_extension.h"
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
    startBtn->clicked.Add(this, [this] { Decide(true); });
    retreatBtn->clicked.Add(this, [this] { Decide(false); });
}

void UIAVGBattle::BindBattle(const DisplaySceneBattle& asked, const ReplyTo<DisplaySceneBattle>& reply) {
    reply_ = reply;
    leftFighter->Bind(asked.ours);
    rightFighter->Bind(asked.theirs);
    strengthText->SetText(
        Format("武力只算本人。连同兵刃、随从，战力{0}，对面{1}", {asked.ourStrength, asked.theirStrength}));
    retreatBtn->GetNode().SetActive(asked.canRetreat);
    Show();
}

void UIAVGBattle::Decide(bool fights) {
    Hide();
    if (auto reply = std::exchange(reply_, {})) reply->Send(fights);
}

}  // namespace Vellmoor
