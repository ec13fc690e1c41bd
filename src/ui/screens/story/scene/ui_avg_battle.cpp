/*
 * Asks the player whether to fight, showing both leaders and a verdict in words on their
 * strengths. BindBattle keeps the reply and fills both fighters. Either button ends in Decide,
 * which sends the answer.
 */
#include "ui/screens/story/scene/ui_avg_battle.h"

#include <algorithm>
#include <array>

#include "base/format.h"
#include "role/records/role_sp.h"
#include "role/xiake_extension.h"
#include "ui/framework/utility/ui_utility.h"

namespace Vellmoor {

namespace {

// In words: a second pair of numbers beside both 武力 would seem to contradict them. Whoever is worth a
// twentieth more than the other nearly always wins where nobody steers.
std::string WhoIsStronger(int32_t ours, int32_t theirs) {
    struct Odds {
        int32_t percent;
        const char* words;
    };
    // Must stay in falling order, as the first row that fits is taken. The closing 0 catches
    // whatever is left, provided ours isn't negative.
    constexpr std::array odds{Odds{130, "你这边强得多。"}, Odds{105, "你占上风。"},
                              Odds{90, "不相上下，看谁出招准。"}, Odds{75, "对面占上风。"},
                              Odds{0, "对面强得多，硬碰要吃亏。"}};
    if (theirs <= 0) return "";
    // Whole numbers, rounded down: 210 against 200 gives 105 and the second row, 209 gives 104 and
    // the third.
    int32_t percent = 100 * ours / theirs;
    const auto* fitting =
        std::ranges::find_if(odds, [percent](const Odds& each) { return percent >= each.percent; });
    return std::string("武力只论本身。\n算上兵刃和随从，") + fitting->words;
}

}  // namespace

void UIAVGFighter::OnCreate() {
    // Added once. It reads role_ at the time of the click, so it follows each later Bind.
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
    strengthText->SetText(WhoIsStronger(asked.ourStrength, asked.theirStrength));
    retreatBtn->GetNode().SetActive(asked.canRetreat);
    Show();
}

void UIAVGBattle::Decide(bool fights) {
    Hide();
    // The reply is taken out before it is sent, so a second press sends nothing, and a new battle
    // bound during Send keeps its own reply.
    if (auto reply = std::exchange(reply_, {})) reply->Send(fights);
}

}  // namespace Vellmoor
