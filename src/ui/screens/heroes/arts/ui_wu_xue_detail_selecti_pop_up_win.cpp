/*
 * Shows a martial art in full, either as one of a list to pick from or alone to look at. Both
 * forms of Bind clear the old state and end in OnSelectLook, which keeps currentSelect_ and
 * redraws the details, the stance and the confirm button together. With a list, turning on an
 * item's toggle is what leads there. Confirming passes the art last looked at to the callback.
 */
#include "ui/screens/heroes/arts/ui_wu_xue_detail_selecti_pop_up_win.h"

#include "articles/effect_descriptions.h"
#include "arts/martial_arts.h"
#include "arts/records/wu_xue_sp.h"
#include "game/leader.h"
#include "role/records/role_sp.h"

namespace Vellmoor {

void WuXueSelectItem::Bind(const Shared<WuXueSP>& art, Callback selectCallback) {
    nameText->SetText(NameOfArt(art->Key));
    // The tag shows in every state but these two.
    equippedTag->SetActive(art->WuXueState != WuXueSPState::Idle &&
                           art->WuXueState != WuXueSPState::HallvarWuXue);
    WhileInUse(toggle->changed, [art, selectCallback = std::move(selectCallback)](bool isOn) {
        // The toggle that goes off reports as well; only the one that comes on names a choice.
        if (isOn) selectCallback(art);
    });
}

void UIWuXueDetailSelectiPopUpWin::OnOpen() {
    OnClose();
    WhileInUse(confirmBtn->clicked, &UIWuXueDetailSelectiPopUpWin::OnConfirmSelectClick);
    WhileInUse(closeBtn->clicked, [this] { Close(); });
}

void UIWuXueDetailSelectiPopUpWin::OnClose() {
    DestroyAllWidget<WuXueSelectItem>();
    currentSelect_ = nullptr;
    confirmCallback_ = nullptr;
}

void UIWuXueDetailSelectiPopUpWin::Bind(const std::vector<Art>& list, Callback confirmCallback) {
    BeginBinding();
    OnClose();
    confirmCallback_ = std::move(confirmCallback);
    artList->GetNode().SetActive(true);
    artList->SetScrolled({});
    for (const auto& art : list)
        AddWidget<WuXueSelectItem>(artItem, artContent).Bind(art, [this](const Art& chosen) {
            OnSelectLook(chosen);
        });
    auto items = GetWidgetList<WuXueSelectItem>();
    // The first art is chosen through its toggle, so that the list and the details agree. An empty
    // list has no toggle to do it, so the details are cleared directly.
    items.empty() ? OnSelectLook(nullptr) : items.front()->toggle->SetOn(true);
}

void UIWuXueDetailSelectiPopUpWin::Bind(const Art& art) {
    BeginBinding();
    // Leaves confirmCallback_ null, which is how OnSelectLook can tell that nobody waits for a
    // choice.
    OnClose();
    artList->GetNode().SetActive(false);
    OnSelectLook(art);
}

void UIWuXueDetailSelectiPopUpWin::OnSelectLook(const Art& art) {
    currentSelect_ = art;
    auto state = art ? art->WuXueState.Get() : WuXueSPState::None;
    // No art counts as state None and hides the button. An art in state HallvarWuXue can be
    // confirmed only while a callback waits for it.
    confirmBtn->GetNode().SetActive(state == WuXueSPState::Idle ||
                                    (state == WuXueSPState::HallvarWuXue && confirmCallback_));
    auto row = art ? WuXueTable::GetTable(art->Key.Get()) : Row<WuXueTable>();
    stance->GetNode().SetActive(row && row->type == static_cast<int32_t>(WuXueType::WaiGong));
    // Covers both no art and a key without a table row; everything after it reads the row.
    if (!row) return lookedAt->Clear();
    lookedAt->Show(*row);
    lookedAt->AddLine("特征：" + FeatureString(*row));
    lookedAt->AddLines(VellmoorGameUtility::ExtractWuXueTriggerDesc(*row));
    ShowStance(*row);
}

void UIWuXueDetailSelectiPopUpWin::ShowStance(const WuXueTable& art) {
    auto leader = Leader();
    // The body is the leader's, whoever owns the art, and "m" stands in when there is no leader.
    stance->SetupSprite(leader ? BattleModelOf(*leader) : "m", BattleTools::WeaponOfArt(art.key));
    stance->SetupAnimation();
    stance->PlyAnimation();
}

void UIWuXueDetailSelectiPopUpWin::OnConfirmSelectClick() {
    // The art is copied into the answer because OnClose resets currentSelect_.
    AnswerAndClose([call = std::exchange(confirmCallback_, nullptr), art = currentSelect_] {
        if (call) call(art);
    });
}

}  // namespace Vellmoor
