/*
 * Lets the player put together a newcomer's past, one experience at a time. The deal keeps count
 * of picks and points and makes the offers; the window shows them and gives each choice back to
 * it. After each choice ShowProgress redraws the numbers and RunLogic either lays out new offers
 * or calls End. Only End brings up the confirm button, which closes the window and answers the
 * request.
 */
#include "ui/screens/heroes/joining/ui_xia_ke_experience_select_win.h"

#include "base/field_text.h"
#include "base/format.h"
#include "base/utf8.h"
#include "engine/loop/call_after.h"
#include "engine/widgets/input.h"
#include "engine/widgets/widget_tweens.h"
#include "game/texts/tag_translation.h"
#include "life/experiences.h"
#include "role/memory/behavior_reports.h"
#include "role/records/role_sp.h"
#include "story/tables/role_talk_table.h"
#include "story/talks/talks.h"
#include "ui/screens/heroes/pickers/role_facts.h"

namespace Vellmoor {

using VellmoorGameUtility::TranslationDescMatchLabel;

void UIExperienceItem::Bind(const Shared<RoleSP>& role, const Experience& experience, int pointsLeft,
                            const std::function<void()>& callback) {
    descText->SetText(TranslationDescMatchLabel(experience->desc, role));
    pointText->SetText(experience->point);
    bringsText->SetText(
        Join(Split(XiaKeExtension::ColourEffects(TellWhatItBrings(*experience)), "\n"), "　"));
    // A cost below zero gives points back: with 5 left, a cost of -2 leaves 7 and takes the
    // returned colour. Zero counts as spent.
    int cost = FromText<int>(experience->point);
    pointText->SetColor(cost < 0 ? returned : spent);
    restText->SetText(Format("还剩{0}点", {pointsLeft - cost}));
    WhileInUse(clickBtn->clicked, callback);
}

void UIXiaKeExperienceSelectWin::OnClose() {
    DestroyAllWidget<UIExperienceItem>();
    deal_.reset();
    role_ = nullptr;
    desc_.clear();
}

void UIXiaKeExperienceSelectWin::Bind(const SelectExperience& asked, const ReplyTo<SelectExperience>& reply) {
    OnClose();
    role_ = asked.role;
    deal_.emplace(role_);
    headAvata->Bind(role_->LiHuiData.Get());
    WhileInUse(confirmBtn->clicked, [this, reply] { CloseWith(reply, true); });
    // Progress comes before logic, here and after each choice: End replaces the line of picks left
    // and blanks the points left, and ShowProgress would write them back.
    ShowProgress();
    RunLogic();
}

void UIXiaKeExperienceSelectWin::ShowProgress() {
    titleText->SetText(Format("{0}的经历", {role_->Name()}));
    picksLeftText->SetText(Format("还能挑{0}段往事", {deal_->mostPicks - deal_->picks}));
    numberText->SetText(Format("经历次数：{0}/{1}", {deal_->picks, deal_->mostPicks}));
    pointsLeftText->SetText(Format("还有{0}点可花", {deal_->PointsLeft()}));
    pontText->SetText(Format("经历点数：{0}/{1}", {deal_->spentPoints, deal_->mostPoints}));
    descText->SetText(desc_);
    // What was chosen last has its place only once all is laid out.
    engine::CallAfter(engine::NextFrame(), this, [this] { pastArea->ScrollToEnd(); });
    // Read from the hero afresh each time, so the numbers include what the last choice did to him.
    attributesText->SetText(WorthIn({"外功", "内功", "轻功", "智慧", "管理"}, *role_));
}

void UIXiaKeExperienceSelectWin::RunLogic() {
    DestroyAllWidget<UIExperienceItem>();
    tipsText->GetNode().SetActive(false);
    lastWordsText->GetNode().SetActive(false);
    confirmBtn->GetNode().SetActive(false);
    // The reasons to stop are tried in this order, and the deal is asked for offers only when
    // picks and points both remain.
    if (deal_->picks >= deal_->mostPicks) return End("能挑的都挑了");
    if (deal_->IsSpent()) return End("经历点数到达上限，经历结束");
    auto offers = deal_->Offer();
    if (offers.empty()) return End("没有可选经历，经历结束");
    menuRect->GetNode().SetActive(true);
    for (const auto& offer : offers)
        AddWidget<UIExperienceItem>(menuitemTemplate, &menuRect->GetNode())
            .Bind(role_, offer, deal_->PointsLeft(), [this, offer] { SelectTheExperience(offer); });
    // The second touch of a quick hand must not choose what nobody has read.
    constexpr float comesIn = 0.3f;
    engine::TheInput().LetBeRead(comesIn);
    menuRect->SetBlocksInput(false);
    // After an earlier round the menu is fully visible, so it must go back to 0 or there would be
    // nothing to fade in.
    menuRect->SetAlpha(0);
    // Input comes back only when the fade ends; without this step the offers could be seen but not
    // chosen.
    engine::FadeTo(*menuRect, 1, comesIn).OnComplete([this] { menuRect->SetBlocksInput(true); });
}

void UIXiaKeExperienceSelectWin::SelectTheExperience(const ExperienceDeal::Experience& experience) {
    if (!desc_.empty()) desc_ += "\n";
    desc_ += TranslationDescMatchLabel(experience->desc, role_);
    // The deal takes the experience before RunLogic, which removes the item whose handler holds it
    // and asks for offers that depend on this choice.
    deal_->Take(experience);
    ShowProgress();
    RunLogic();
}

void UIXiaKeExperienceSelectWin::End(const std::string& tip) {
    picksLeftText->SetText("往事说完了");
    pointsLeftText->SetText("");
    menuRect->GetNode().SetActive(false);
    tipsText->GetNode().SetActive(true);
    tipsText->SetText(tip);
    lastWordsText->GetNode().SetActive(true);
    auto lastWords = NextTalk(role_, "往事说完");
    // With no closing talk for this hero the line is left blank.
    lastWordsText->SetText(lastWords ? lastWords->row->says : "");
    confirmBtn->GetNode().SetActive(true);
}

}  // namespace Vellmoor
