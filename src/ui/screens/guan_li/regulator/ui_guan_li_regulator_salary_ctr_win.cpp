/*
 * Lets the player move a wage up or down in steps and see the effect before confirming it. Bind
 * sets the role and puts the slider at 0. The two buttons merely move the slider, whose change
 * event leads to Refresh, so all three ways share one path. OnConfirm applies the steps, shows a
 * remark and closes.
 */
#include "ui/screens/guan_li/regulator/ui_guan_li_regulator_salary_ctr_win.h"

#include "base/format.h"
#include "role/purse/wage_change.h"
#include "role/records/role_sp.h"
#include "ui/framework/utility/ui_utility.h"
#include "util/common/vellmoor_game_utility.h"

namespace Vellmoor {

using VellmoorGameUtility::StringNumber;

namespace {

// What he thinks of it he says later, when he is met.
std::string FirstLook(const RoleSP& role, int steps) {
    // With 2 steps he counts once more, with -3 he says nothing, and from -4 downwards he turns
    // out his purse.
    constexpr int halfGone = -4;
    auto look = steps > 0           ? "{0}数了两遍，又数了一遍。"
                : steps <= halfGone ? "{0}把钱袋翻过来，抖了抖，又翻回去。"
                                    : "{0}数了两遍，没说话。";
    return Format(look, {role.Name()});
}

}  // namespace

void UIGuanLiRegulatorSalaryCtrWin::OnOpen() {
    RegulatorView::OnOpen();
    WhileInUse(confirmBtn->clicked, &UIGuanLiRegulatorSalaryCtrWin::OnConfirm);
    WhileInUse(reduceBtn->clicked, [this] { numberSlider->SetValue(numberSlider->Value() - 1); });
    WhileInUse(addBtn->clicked, [this] { numberSlider->SetValue(numberSlider->Value() + 1); });
    WhileInUse(numberSlider->changed, [this](float) { Refresh(); });
}

void UIGuanLiRegulatorSalaryCtrWin::OnClose() {
    RegulatorView::OnClose();
    role_ = nullptr;
}

void UIGuanLiRegulatorSalaryCtrWin::Bind(const Shared<RoleSP>& role) {
    // Set before the slider is touched, because a change event would run Refresh, which needs the
    // role.
    role_ = role;
    constexpr auto most = static_cast<float>(XiaKeExtension::mostWageSteps);
    numberSlider->SetRange(-most, most);
    numberSlider->SetValue(0);
    topInfo->BindRoleAttribute(*role);
    // Called outright, since a slider that already stood at 0 may report no change.
    Refresh();
}

void UIGuanLiRegulatorSalaryCtrWin::Refresh(const Values& /*args*/) {
    if (!role_) return;
    // Steps cuts off fractions, so 0.9 still counts as 0 and can't be confirmed.
    confirmBtn->SetInteractable(Steps() != 0);
    auto change = XiaKeExtension::PreviewWageChange(*role_, Steps());
    // One step is ten percent: -4 steps are passed on as -40.
    tipsText->SetText(Format("调整后俸禄：{0}两{1}文（{2}%）",
                             {change.wage.liang, change.wage.wen, StringNumber(Steps() * 10)}));
    feedbackText->SetText(
        Format("心情：{0} 忠诚：{1}", {StringNumber(change.mood), StringNumber(change.loyalty)}));
}

void UIGuanLiRegulatorSalaryCtrWin::OnConfirm() {
    XiaKeExtension::ChangeWageBySteps(*role_, Steps());
    // The role and the steps are read before closing, because OnClose lets go of the role.
    UIUtility::DisplyPopUpText(FirstLook(*role_, Steps()));
    OnCloseClick();
}

}  // namespace Vellmoor
