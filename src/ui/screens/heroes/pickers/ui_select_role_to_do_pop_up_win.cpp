/*
 * Lets the player tick people from an offered list and hands them to a callback once he confirms.
 * Bind copies the request into asked_, from which the list, the card texts and the labels are
 * drawn until the window closes. The request decides whether the list is filtered by duty or
 * sorted by an attribute. Confirming passes the choice on and closes; closing by the other button
 * drops the callback uncalled.
 */
#include "ui/screens/heroes/pickers/ui_select_role_to_do_pop_up_win.h"

#include "base/format.h"
#include "role/records/role_sp.h"
#include "role/xiake_system.h"
#include "ui/screens/heroes/pickers/role_facts.h"
#include "work/duties.h"

namespace Vellmoor {

namespace {

// SortedBy takes the entry at the index of the toggle that is on, so the order must be that of
// sortToggles, and there can't be more toggles than entries.
constexpr const char* sortAttributes[] = {"外功", "内功", "轻功", "管理", "智慧"};

}  // namespace

void UISelectRoleToDoPopUpWin::OnOpen() {
    RolePickerWindow::OnOpen();
    asked_ = {};
    confirmCallback_ = nullptr;
    for (size_t i = 0; i < sortToggles.size(); ++i) sortToggles[i]->SetOn(i == 0);
    for (const auto& toggle : sortToggles) {
        WhileInUse(toggle->changed, [this](bool isOn) {
            if (isOn) OnSort();
        });
    }
    WhileInUse(confirmBtn->clicked, &UISelectRoleToDoPopUpWin::ConfirmSelectClick);
    WhileInUse(closeBtn->clicked, [this] { Close(); });
}

void UISelectRoleToDoPopUpWin::OnClose() {
    RolePickerWindow::OnClose();
    asked_ = {};
    confirmCallback_ = nullptr;
}

void UISelectRoleToDoPopUpWin::Bind(const PickRoles& asked, const ReplyTo<PickRoles>& reply) {
    Bind(asked, [reply](const Roles& chosen) { reply.Send(chosen); });
}

void UISelectRoleToDoPopUpWin::Bind(const PickRoles& asked,
                                    std::function<void(const Roles& chosen)> confirmSelect) {
    BeginBinding();
    asked_ = asked;
    if (!asked.endsTheirWork) PutBestFirst(asked_);  // else the free stand before the busy
    // After PutBestFirst, which would otherwise move the suggested people away from the front, and
    // before the cards are made, which read their ticks from chosen_.
    Suggest(asked.suggestions, asked_.selectRoles);
    confirmCallback_ = std::move(confirmSelect);
    titleText->SetText(asked.title);
    titleText->GetNode().SetActive(!asked.title.empty());
    filtrateGo->SetActive(!asked.isSortable);
    sortGo->SetActive(asked.isSortable);
    asked.isSortable ? OnSort() : OnFilter();
    // After the list is shown, because OnFilter ends by looking at nobody. OnChoice is called by
    // hand below, since Suggest fills chosen_ without it and the labels would still tell of the
    // last choice.
    Look(asked.suggestions.empty() ? nullptr : asked.suggestions.front());
    OnChoice();
}

// --- Who is listed ---

void UISelectRoleToDoPopUpWin::OnFilter() {
    ShowCards(Filtered(asked_.selectRoles));
    Look(nullptr);
}

void UISelectRoleToDoPopUpWin::OnSort() {
    ShowCards(XiaKeSystem::FiltrateSortRoleListFormAttribute(asked_.selectRoles, SortedBy(), true));
}

std::string UISelectRoleToDoPopUpWin::SortedBy() const {
    return sortAttributes[std::max(0, IndexOfOn(sortToggles))];
}

void UISelectRoleToDoPopUpWin::BindCard(UIRoleFrameItem& card, const Role& role) {
    RolePickerWindow::BindCard(card, role);
    card.DisplyHp();
    card.DisPlyExcution();
    auto told = TroubleOf(*role);
    // Trouble takes the place of worth: the card has a single line on top, and worth is told just
    // of those who have no trouble.
    if (told.empty()) told = asked_.isSortable ? WorthIn({SortedBy()}, *role) : WorthFor(asked_, *role);
    if (!told.empty()) card.TellOnTop(told);
}

// --- What is told ---

void UISelectRoleToDoPopUpWin::OnLook(const Role& role) {
    if (!role) return lookedAt->Clear();
    lookedAt->Show(role);
    auto facts = FactsFor(asked_, *role);
    auto brings = asked_.whatHeBrings ? asked_.whatHeBrings(role) : "";
    if (!brings.empty()) facts.push_back(brings);
    lookedAt->AddLines(facts);
}

void UISelectRoleToDoPopUpWin::OnChoice() {
    tipsText->SetText(Format("可选人数：{0}\n已选人数：{1}", {asked_.maxSelectCount, Chosen().size()}));
    confirmBtn->SetInteractable(!Chosen().empty());
    auto ends = asked_.endsTheirWork ? WhatEndsFor(Chosen()) : "";
    endsText->SetText(ends);
    endsText->GetNode().SetActive(!ends.empty());
    busyText->SetText(asked_.whoIsBusy);
    busyText->GetNode().SetActive(ends.empty() && !asked_.whoIsBusy.empty());
}

void UISelectRoleToDoPopUpWin::ConfirmSelectClick() {
    if (Chosen().empty()) return;
    // A copy, because Chosen() refers to the very list that ForgetChoice empties.
    Roles chosen = Chosen();
    ForgetChoice();
    // The callback is moved out of the member, since OnClose sets that to null; the answer thus
    // keeps its own callback and people.
    AnswerAndClose([call = std::exchange(confirmCallback_, nullptr), chosen] {
        if (call) call(chosen);
    });
}

}  // namespace Vellmoor
