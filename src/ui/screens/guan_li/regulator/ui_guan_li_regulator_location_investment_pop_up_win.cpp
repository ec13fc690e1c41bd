#include "ui/screens/guan_li/regulator/ui_guan_li_regulator_location_investment_pop_up_win.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "base/numbers.h"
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
    location_ = location;
    int most =
        std::max(0, System<HallvarSystem>().GetHallvarMoney().liang);  // a sect in debt has nothing to give
    nameText->SetText(location->ShowName());
    infoText->SetText(Format("收益：{0}\n剩余投资金额：{1}\n每旬消耗投资资金：{2}",
                             {ComputeLocationMoneyInComeEveryXun(*location), location->InvestmentCapital(),
                              ComputeLocationInvestmentSpendMoneyEveryXun(*location)}));
    minNumberText->SetText("0");
    maxNumberText->SetText(std::to_string(most));
    numbetCtr->SetRange(0, static_cast<float>(most));
    numbetCtr->SetValue(0);
    Refresh();
}

void UIGuanLiRegulatorLocationInvestmentPopUpWin::Refresh(const Values& /*args*/) {
    numberText->SetText(Format("投资金额：{0}", {numbetCtr->Value()}));
}

void UIGuanLiRegulatorLocationInvestmentPopUpWin::OnConfirmClick() {
    if (!DoInvestment(*location_, TruncateToInt(numbetCtr->Value())))
        UIUtility::OpenSystemPopUpPanelTips("这笔银子没有投出去。");
    OnCloseClick();
}

}  // namespace Vellmoor
