/*
 * Lets the player choose a sum with a slider and tells what it would bring before anything is
 * paid. Bind sets the place, the fixed texts and the range; from then on each change of the slider
 * runs Refresh, which reads the sum anew. Only OnConfirmClick spends, and it reads the slider once
 * more instead of a stored sum.
 */
#include "ui/screens/guan_li/regulator/ui_guan_li_regulator_location_investment_pop_up_win.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "base/numbers.h"
#include "places/game_territory_system.h"
#include "places/location_effects.h"
#include "sect/hallvar_system.h"
#include "territory/economy/location_income.h"
#include "territory/economy/location_services.h"
#include "territory/records/territory_location_sp.h"
#include "ui/framework/utility/ui_utility.h"

namespace Vellmoor {

void UIGuanLiRegulatorLocationInvestmentPopUpWin::OnOpen() {
    RegulatorView::OnOpen();
    WhileInUse(numbetCtr->changed, &UIGuanLiRegulatorLocationInvestmentPopUpWin::OnNumbetCtr);
    WhileInUse(addBtn->clicked, &UIGuanLiRegulatorLocationInvestmentPopUpWin::OnAddNumberClick);
    WhileInUse(reduceBtn->clicked, &UIGuanLiRegulatorLocationInvestmentPopUpWin::OnReduceNumberClick);
    WhileInUse(confirmBtn->clicked, &UIGuanLiRegulatorLocationInvestmentPopUpWin::OnConfirmClick);
}

void UIGuanLiRegulatorLocationInvestmentPopUpWin::OnClose() {
    RegulatorView::OnClose();
    location_ = nullptr;
}

void UIGuanLiRegulatorLocationInvestmentPopUpWin::Bind(const Shared<TerritoryLocationSP>& location) {
    // Set before the slider is touched, because a change of it leads to Refresh, which
    // dereferences location_.
    location_ = location;
    int most =
        std::max(0, System<HallvarSystem>().GetHallvarMoney().liang);  // a sect in debt has nothing to give
    nameText->SetText(location->ShowName());
    auto info = Format(
        "银子投下去不退，是帮这里把买卖做大：每旬用掉至多{0}两，换成规模经验。\n"
        "回报靠派来驻守的人带回：眼下每旬{1}两银子、{2}点人情，规模越大，带回越多。",
        {ComputeLocationInvestmentSpendMoneyEveryXun(*location),
         ComputeLocationMoneyInComeEveryXun(*location), ComputeLocationRenQingEveryXun(*location)});
    if (int left = location->InvestmentCapital(); left > 0)
        info += Format("\n先前投的，还剩{0}两没用完。", {left});
    infoText->SetText(info);
    minNumberText->SetText("0");
    maxNumberText->SetText(std::to_string(most));
    // With no money the range is 0 to 0, so the confirm button stays disabled.
    numbetCtr->SetRange(0, static_cast<float>(most));
    numbetCtr->SetValue(0);
    Refresh();
}

void UIGuanLiRegulatorLocationInvestmentPopUpWin::Refresh(const Values& /*args*/) {
    // The slider holds a float, but only whole liang count: 12.7 is shown and paid as 12.
    int liang = TruncateToInt(numbetCtr->Value());
    int exp = ComputeExpOfInvestment(*location_, liang);
    confirmBtn->SetInteractable(liang > 0);
    numberText->SetText(Format("投资金额：{0}（规模经验+{1}）", {liang, exp}));
    returnText->SetText(WhatComesBack(liang, exp));
}

// Answers in three steps: whether the scale grows at all, whether that growth brings silver, and
// only then in how many xun the sum is earned back. The check for a gain below 1 also keeps the
// division from dividing by zero.
std::string UIGuanLiRegulatorLocationInvestmentPopUpWin::WhatComesBack(int liang, int exp) const {
    int more = GameTerritorySystem::ScaleAfter(*location_, exp) - FinalScaleLv(*location_);
    if (more < 1) return "还不够让规模长一级。";
    int gain = GainOfExtension(*location_, more, "");
    if (gain < 1) return Format("规模+{0}，银子上看不出来，多的是人情。", {more});
    // Rounds up, as a part of a xun counts as a whole one: 100 liang at 30 more each xun gives
    // (100 + 29) / 30 = 4.
    return Format("规模+{0}，每旬多带回{1}两，{2}旬回本。", {more, gain, (liang + gain - 1) / gain});
}

void UIGuanLiRegulatorLocationInvestmentPopUpWin::OnConfirmClick() {
    if (!DoInvestment(*location_, TruncateToInt(numbetCtr->Value())))
        UIUtility::OpenSystemPopUpPanelTips("这笔银子没有投出去。");
    // Closes after a failure too, and runs closeCallback so that the opener can show the new
    // state.
    OnCloseClick();
}

}  // namespace Vellmoor
