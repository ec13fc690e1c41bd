/*
 * Shows the arts of one hero by place or as a full list, and lets the player change them. The view
 * toggle that is on decides the place: CurrentSelectState turns it into a state, and
 * RefreshWuXueBox draws the boxes or the list from that. A pressed box opens a picker, whose
 * answer comes back to ConfirmChangeWuXueState; this makes the change, tells which secret
 * techniques came or went, and redraws. Techniques are chosen in a panel of their own, after which
 * only their tags are redrawn.
 */
#include "ui/screens/heroes/arts/ui_role_wu_xue_panel.h"

#include <algorithm>
#include <iterator>

#include "arts/martial_arts.h"
#include "arts/records/wu_xue_sp.h"
#include "arts/tables/wu_xue_ao_yi_table.h"
#include "base/format.h"
#include "base/utf8.h"
#include "role/identity/identity.h"
#include "role/records/role_sp.h"
#include "role/wuxue/martial_arts.h"
#include "role/wuxue/secret_techniques.h"
#include "role/wuxue/training.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/framework/utility/ui_utility.h"
#include "ui/framework/windows/shared_widgets.h"
#include "ui/screens/cards/index_of_on.h"
#include "ui/screens/cards/slot_contents.h"
#include "ui/screens/cards/ui_wu_xue_frame_item.h"
#include "ui/screens/heroes/arts/ui_wu_xue_ao_yi_select_panel.h"
#include "ui/screens/heroes/arts/ui_wu_xue_detail_selecti_pop_up_win.h"
#include "ui/screens/heroes/pickers/role_facts.h"

namespace Vellmoor {

using namespace XiaKeExtension;

namespace {

// The order is that of wuxueBoxs and helperTags, which share its index, so there must be no more
// than three boxes.
constexpr WuXueType types[] = {WuXueType::WaiGong, WuXueType::NeiGong, WuXueType::QingGong};

SlotBox::Content ContentOf(const RoleSP& role, const WuXueSP& art) {
    auto row = WuXueTable::GetTable(art.Key.Get());
    // An art without a table row still fills its box, with its key for a name.
    if (!row) return {.name = art.Key.Get()};
    auto content = ContentOf(*row);
    // The features depend on the hero as well as the art, so they are put before the table's own
    // description.
    content.desc = "特征：" + GetFeatureListString(FeatureList(role, art)) + "\n" + content.desc;
    return content;
}

std::vector<std::string> NamesOfAoYi(RoleSP& role) {
    std::vector<std::string> names;
    for (const auto& technique : WuXueAoYis(role)) names.push_back(technique->name);
    return names;
}

// Arts give them together, so nobody sees from the new art alone what he forgets for it.
void TellWhichAoYiChanged(const std::vector<std::string>& before, const std::vector<std::string>& after) {
    // Tells the names in the first list that are missing from the second. With A and B before and
    // B and C after, the two calls report A as lost and C as gained; when nothing differs, nothing
    // pops up.
    auto tell = [](std::string_view what, const auto& these, const auto& butNotThose) {
        std::vector<std::string> names;
        std::ranges::copy_if(these, std::back_inserter(names),
                             [&](const auto& name) { return std::ranges::count(butNotThose, name) == 0; });
        if (!names.empty()) UIUtility::DisplyPopUpText(Format("{0}奥义：{1}", {what, Join(names, "、")}));
    };
    tell("少了", before, after);
    tell("多了", after, before);
}

}  // namespace

void UISkillTag::Bind(const std::string& name, bool isUsed) {
    for (const auto& label : names) label->SetText(name);
    toggle->SetOn(isUsed);
}

// --- The page ---

void UIRoleWuXuePanel::OnOpen() {
    currentRole_ = nullptr;
    // The hero is null at this point, so a redraw set off by resetting the toggles returns at
    // once.
    for (size_t i = 0; i < viewToggles.size(); ++i) {
        viewToggles[i]->SetOn(i == 0);
        WhileInUse(viewToggles[i]->changed, [this](bool isOn) {
            // Only the toggle that goes on says which view is wanted, so one going off is ignored.
            if (isOn) RefreshWuXueBox();
        });
    }
    for (size_t i = 0; i < wuxueBoxs.size(); ++i)
        WhileInUse(wuxueBoxs[i]->pressed->clicked, [this, i] { OnChangeWuXue(types[i]); });
    WhileInUse(aoYiDetailBtn->clicked, &UIRoleWuXuePanel::LookAoYiDetail);
}

void UIRoleWuXuePanel::OnClose() {
    DestroyAllWidget<UIWuXueFrameItem>();
    DestroyAllWidget<UISkillTag>();
    // A picker that answers after this finds another role than the one it captured, and changes
    // nothing.
    currentRole_ = nullptr;
}

void UIRoleWuXuePanel::Bind(const Role& role) {
    currentRole_ = role;
    // The toggles are left alone, so the next hero appears in the same view.
    RefreshWuXueBox();
}

// --- What it shows ---

// The first two views are places for arts, the last one lists them all.
WuXueSPState UIRoleWuXuePanel::CurrentSelectState() const {
    constexpr WuXueSPState states[] = {WuXueSPState::FirstPos, WuXueSPState::SecondPos, WuXueSPState::None};
    // A negative index, when no toggle is on, counts as the first view. The toggles must follow
    // the order of the states above.
    return states[std::max(0, IndexOfOn(viewToggles))];
}

void UIRoleWuXuePanel::RefreshWuXueBox() {
    if (!currentRole_) return;
    auto state = CurrentSelectState();
    currentGo->SetActive(state != WuXueSPState::None);
    listGo->SetActive(state == WuXueSPState::None);
    // The list needs none of the boxes, tips or techniques set below, which belong to the two
    // places.
    if (state == WuXueSPState::None) return ShowList();
    ShowBoxes();
    // Techniques are shown only with the arts of the first place. The tip takes their room when he
    // has none, and in the second view.
    bool hasAoYi = state == WuXueSPState::FirstPos && HasAoYi(*currentRole_);
    aoYiGo->SetActive(hasAoYi);
    aoYiDetailBtn->GetNode().SetActive(CanEditable(*currentRole_));
    tipsText->GetNode().SetActive(!hasAoYi);
    secondText->SetActive(state == WuXueSPState::SecondPos);
    tipsText->SetText(state == WuXueSPState::FirstPos ? "设置主武学" : "设置副武学");
    if (hasAoYi) RefreshAoYiBox();
}

void UIRoleWuXuePanel::ShowBoxes() {
    auto state = CurrentSelectState();
    for (size_t i = 0; i < wuxueBoxs.size(); ++i) {
        auto art = GetWuXue(*currentRole_, types[i], state);
        art ? wuxueBoxs[i]->Fill(ContentOf(*currentRole_, *art)) : wuxueBoxs[i]->Clear();
        // The tag appears in the first view only, on a box whose type also has an art in the
        // second place. Each box needs a tag at its index.
        helperTags.at(i)->SetActive(state == WuXueSPState::FirstPos &&
                                    GetWuXue(*currentRole_, types[i], WuXueSPState::SecondPos));
    }
}

void UIRoleWuXuePanel::ShowList() {
    DestroyAllWidget<UIWuXueFrameItem>();
    for (const auto& art : currentRole_->WuXueList) {
        auto& item = AddWidget<UIWuXueFrameItem>(OriginalOf<UIWuXueFrameItem>(), wuxueListContent);
        item.Bind(art->Key.Get());
        item.BindClick(&UIRoleWuXuePanel::LookWuXue);
        // Only arts still in practice show progress: 40 gained of 100 needed reads 40/100.
        if (art->WuXueState == WuXueSPState::Practice)
            item.DisplyBottomInfo(
                Format("{0}/{1}", {art->PracticeExp.Get(), PracticeToLearn(art->Key.Get())}));
    }
}

void UIRoleWuXuePanel::RefreshAoYiBox() {
    // This runs again after each choice of techniques, so the old tags must go or they would be
    // doubled.
    DestroyAllWidget<UISkillTag>();
    for (const auto& technique : WuXueAoYis(*currentRole_))
        AddWidget<UISkillTag>(aoYiTag, aoYiContent)
            .Bind(technique->name, IsActiveUseAoYi(*currentRole_, technique->key));
}

// --- What the player changes ---

void UIRoleWuXuePanel::OnChangeWuXue(WuXueType type) {
    if (!currentRole_) return;
    auto current = GetWuXue(*currentRole_, type, CurrentSelectState());
    // Without the right to edit, a press shows the art that is there, or a message when the box is
    // empty.
    if (!CanEditable(*currentRole_))
        return current ? LookWuXue(current->Key.Get()) : UIUtility::OpenSystemPopUpPanelTips(cantChange);
    std::vector<Shared<WuXueSP>> candidates;
    // The present art comes first. The loop then adds only idle arts of the same type, so those
    // still in practice are not offered.
    if (current) candidates.push_back(current);
    for (const auto& art : currentRole_->WuXueList) {
        if (art->WuXueState == WuXueSPState::Idle && TypeOf(*art) == type) candidates.push_back(art);
    }
    if (candidates.empty()) return UIUtility::OpenSystemPopUpPanelTips("没有当前操作,可以选择的武学");
    ZRUIManager::Instance().OpenUI<UIWuXueDetailSelectiPopUpWin>().Bind(
        candidates, [page = Handle<UIRoleWuXuePanel>(this), role = currentRole_](const auto& art) {
            // By the time the picker answers, the page may be gone or show another hero.
            if (page && page->currentRole_ == role) page->ConfirmChangeWuXueState(art);
        });
}

void UIRoleWuXuePanel::ConfirmChangeWuXueState(const Shared<WuXueSP>& art) {
    // The place is read from the toggles when the choice arrives, not when the picker was opened.
    auto state = CurrentSelectState();
    // Must be taken before the change, as the names are worked out from the hero's present arts.
    auto before = NamesOfAoYi(*currentRole_);
    // The two places are set differently: the first through ChangeMainWuXue by key, the second by
    // giving the art its state.
    state == WuXueSPState::FirstPos ? ChangeMainWuXue(*currentRole_, art->Key.Get())
                                    : SetEquipWuXueState(*currentRole_, art, state);
    TellWhichAoYiChanged(before, NamesOfAoYi(*currentRole_));
    RefreshWuXueBox();
}

void UIRoleWuXuePanel::LookWuXue(const std::string& key) {
    // A fresh record with only the key set stands in for the hero's own, so the window can show
    // any art from its key, and looking changes nothing on him.
    auto art = MakeShared<WuXueSP>();
    art->InitBind();
    art->Key = Text(key);
    ZRUIManager::Instance().OpenUI<UIWuXueDetailSelectiPopUpWin>().Bind(art);
}

void UIRoleWuXuePanel::LookAoYiDetail() {
    // The button is hidden under some of these conditions already, but the panel also needs
    // techniques to list.
    if (!currentRole_ || !CanEditable(*currentRole_) || !HasAoYi(*currentRole_)) return;
    ZRUIManager::Instance().OpenUI<UIWuXueAoYiSelectPanel>().Bind(
        WuXueAoYis(*currentRole_), GetCurrentUseAoYiKeys(*currentRole_),
        [page = Handle<UIRoleWuXuePanel>(this), role = currentRole_](const std::string& keys) {
            // The choice is stored on the captured hero even if the page has closed or moved on;
            // only the redraw depends on the page.
            role->CurrenUseAoYiKeys = Text(keys);
            if (page && page->currentRole_ == role) page->RefreshAoYiBox();
        });
}

}  // namespace Vellmoor
