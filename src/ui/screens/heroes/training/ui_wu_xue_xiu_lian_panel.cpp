/*
 * Runs the sect's training boxes, each holding one art and the heroes who practise it. The page
 * gives every open box its number and type; a box looks up its art and fills its role boxes with
 * the learners. Clicks change the records and then send the box's changed signal, on which the
 * page sets up all boxes again from those records. No widget therefore has to correct its own
 * display after a change.
 */
#include "ui/screens/heroes/training/ui_wu_xue_xiu_lian_panel.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "arts/martial_arts.h"
#include "arts/records/wu_xue_sp.h"
#include "base/format.h"
#include "base/utf8.h"
#include "game/texts/display_texts.h"
#include "game/texts/gs_text.h"
#include "game/texts/gs_text_key.h"
#include "role/attributes/attribute_names.h"
#include "role/identity/identity.h"
#include "role/identity/office.h"
#include "role/pick_roles.h"
#include "role/records/role_sp.h"
#include "role/wuxue/martial_arts.h"
#include "role/wuxue/training.h"
#include "role/xiake_system.h"
#include "sect/hallvar_system.h"
#include "sect/learning/training_boxes.h"
#include "sect/records/hallvar_wu_xue_sp.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/framework/utility/ui_utility.h"
#include "ui/screens/cards/index_of_on.h"
#include "ui/screens/heroes/arts/ui_wu_xue_detail_selecti_pop_up_win.h"
#include "ui/screens/heroes/pickers/role_facts.h"
#include "work/duties.h"

namespace Vellmoor {

using namespace XiaKeExtension;

namespace {

// Starts from the members free of a cooldown and drops those already learning this art and those
// who can't learn it. An empty selectRoles tells the caller that nobody is left to ask.
PickRoles WhoCouldPractise(const std::string& key) {
    PickRoles asked{.infoType = PickRolesInfo::XiuLianWuXue, .infoScript = key};
    auto suited = System<XiaKeSystem>().GetNoCdMembers();
    std::erase_if(suited, [&](const auto& member) {
        return GetLearningWuXue(*member) == key || !CanLearnWuXue(member, key);
    });
    OfferFreeThenBusy(asked, suited, "人都有差事。叫谁来练" + NameOfArt(key));
    return asked;
}

}  // namespace

// --- One hero ---

void UIWuXueXiuLianRoleBox::Init(UIWuXueXiuLianBox& box, const std::string& wuxueKey) {
    // Init runs on every refresh of the box, so the earlier listeners are ended before new ones
    // are connected.
    EndUse();
    xiulianBox_ = &box;
    wuxueKey_ = wuxueKey;
    // Starts as an empty place; the box calls Refresh again with a hero for the places that are
    // taken.
    Refresh(nullptr);
    addBtn->SetInteractable(!wuxueKey.empty());
    // Without an art there is nothing to practise, so the add button is greyed out and nothing is
    // connected.
    if (wuxueKey.empty()) return;
    WhileInUse(addBtn->clicked, &UIWuXueXiuLianRoleBox::SelectRoleClick);
    WhileInUse(cancelBtn->clicked, &UIWuXueXiuLianRoleBox::CancelRoleClick);
}

void UIWuXueXiuLianRoleBox::Refresh(const Shared<RoleSP>& role) {
    role_ = role;
    addBtn->GetNode().SetActive(!role);
    roleGo->SetActive(static_cast<bool>(role));
    if (!role) return;
    auto art = GetWuXue(*role, wuxueKey_);
    // A hero who doesn't have the art yet counts as 0 practised.
    int32_t practised = art ? art->PracticeExp.Get() : 0, needed = PracticeToLearn(wuxueKey_);
    headAvata->Bind(role->LiHuiData.Get());
    nameText->SetText(role->Name());
    expText->SetText(Format("{0}/{1}", {practised, needed}));
    // The divisor is at least 1, so an art that needs 0 doesn't divide by zero. 30 of 120 fills a
    // quarter of the bar.
    expFill->SetValue(static_cast<float>(practised) / static_cast<float>(std::max(1, needed)));
    std::string post = "职务：" + OfficeOf(*role);
    auto attribute = PracticeAttributeOf(wuxueKey_).name;
    // An art that names no attribute leaves only the office; otherwise the hero's value goes on a
    // line above it.
    if (!attribute.empty())
        post = Format("{0}：{1}\n", {attribute, GetXiaKeAttributeNumberForChinese(*role, attribute)}) + post;
    infoText->SetText(post);
}

void UIWuXueXiuLianRoleBox::SelectRoleClick() {
    auto pick = WhoCouldPractise(wuxueKey_);
    if (pick.selectRoles.empty())
        return UIUtility::OpenSystemPopUpPanelTips(
            GSText::GetText(GSTextKey::NoHallvarWuXueXiuLianRole, {NameOfArt(wuxueKey_)}));
    // Heroes already learning the art take up places: if placesInBox were 3 and one was learning,
    // up to 2 more could be chosen.
    pick.maxSelectCount =
        placesInBox - static_cast<int>(System<XiaKeSystem>().GetLearningWuXueMembers(wuxueKey_).size());
    Ask(this, pick, [box = xiulianBox_, key = wuxueKey_](const auto& chosen) {
        // No answer arrives as an empty value and changes nothing.
        if (!chosen) return;
        for (const auto& role : *chosen) {
            // Each hero is called away before his training begins.
            CallAway(*role);
            BeginWuXueTraining(*role, key);
        }
        // Sent once after the loop, so choosing several heroes rebuilds the page once. The box is
        // tested because it may have gone while the player was choosing.
        if (box) box->changed.Send();
    });
}

void UIWuXueXiuLianRoleBox::CancelRoleClick() {
    if (!role_) return;
    UIUtility::OpenSystemPopUpPanel2TwoSelect(GSText::GetText(GSTextKey::IfCancelRoleXiuLianWuXue),
                                              GSText::GetText(GSTextKey::Yes), GSText::GetText(GSTextKey::No),
                                              [box = xiulianBox_, role = role_] {
                                                  // The role is captured when the question is asked,
                                                  // so the answer concerns that hero even if this
                                                  // place has since been given to another.
                                                  EndWuXueTraining(*role);
                                                  if (box) box->changed.Send();
                                              });
}

// --- One art ---

void UIWuXueXiuLianBox::Init(int index, WuXueType type) {
    index_ = index;
    wuxueType_ = type;
    Refresh();
}

// Asks the sect each time instead of keeping the key, so the box can't show an art that has been
// replaced. An empty string means an empty box.
std::string UIWuXueXiuLianBox::CurrentKey() const {
    auto art = System<HallvarSystem>().GetXiuLianBoxHallvarWuXue(index_, wuxueType_);
    return art ? art->WuXueKey.Get() : "";
}

void UIWuXueXiuLianBox::Refresh() {
    EndUse();
    std::string key = CurrentKey();
    bool hasArt = !key.empty();
    wuxueItem->Reset();
    wuxueItem->GetNode().SetActive(hasArt);
    selectBtn->GetNode().SetActive(!hasArt);
    artNameText->SetText(hasArt ? NameOfArt(key) : "");
    conditionText->SetText("");
    Suggest();
    // Init empties every place, so it has to run before the learners are filled in below.
    for (const auto& box : roleBoxs) box->Init(*this, key);
    // An empty box has its select button; a filled one opens the same choice by a click on the art
    // itself.
    if (!hasArt) return WhileInUse(selectBtn->clicked, &UIWuXueXiuLianBox::OnSelectWuXue);

    wuxueItem->Bind(key);
    wuxueItem->BindClick([this](const std::string& /*key*/) { OnSelectWuXue(); });
    if (auto [name, value] = PracticeAttributeOf(key); !name.empty())
        conditionText->SetText(Format("属性要求：{0}{1}", {name, value}));
    auto members = System<XiaKeSystem>().GetLearningWuXueMembers(key);
    // Stops at the shorter of the two lists: 2 learners in 3 places leave the third open for
    // adding.
    for (size_t i = 0; i < std::min(members.size(), roleBoxs.size()); ++i) roleBoxs[i]->Refresh(members[i]);
}

void UIWuXueXiuLianBox::OnSelectWuXue() {
    auto candidates = ArtsToPlace(wuxueType_);
    if (candidates.empty())
        return UIUtility::OpenSystemPopUpPanelTips(GSText::GetText(GSTextKey::NoHallvarWuXue));
    ZRUIManager::Instance().OpenUI<UIWuXueDetailSelectiPopUpWin>().Bind(
        candidates, [box = Handle<UIWuXueXiuLianBox>(this)](const auto& art) {
            // The box is held by a handle and tested, since the choice may be answered after it
            // has gone.
            if (box) box->ConfirmSelectWuXue(art);
        });
}

void UIWuXueXiuLianBox::ConfirmSelectWuXue(const Shared<WuXueSP>& art) {
    if (!art) return;
    PlaceArt(index_, wuxueType_, art->Key.Get());
    changed.Send();
}

void UIWuXueXiuLianBox::Suggest() {
    // Works out once who suits this box. The result is captured below, so a click starts the very
    // proposal whose text was shown.
    auto ahead = WhoSuits(index_, wuxueType_);
    std::vector<std::string> names;
    for (const auto& role : ahead.who) names.push_back(role->Name());
    auto whom = names.empty() ? "" : Join(names, "、") + "合适";
    // In an empty box the proposal also brings an art, so its name goes above the heroes; a filled
    // box already shows its art.
    if (!names.empty() && CurrentKey().empty()) whom = NameOfArt(ahead.art) + "\n" + whom;
    suggestion->Make(whom, [this, ahead] {
        BeginPractice(index_, wuxueType_, ahead);
        changed.Send();
    });
}

// --- The page ---

void UIWuXueXiuLianPanel::Open() {
    EndUse();
    // Runs before the toggles are listened to, so setting the first one doesn't build the boxes a
    // second time.
    Refresh();
    for (const auto& toggle : toggles) {
        WhileInUse(toggle->changed, [this](bool isOn) {
            if (isOn) RefreshBoxes();
        });
    }
    for (const auto& box : xiulianBoxs) WhileInUse(box->changed, &UIWuXueXiuLianPanel::RefreshBoxes);
}

void UIWuXueXiuLianPanel::Refresh() {
    toggles.at(0)->SetOn(true);
    // Called directly, so the boxes are also rebuilt when the first toggle was already on.
    RefreshBoxes();
}

void UIWuXueXiuLianPanel::RefreshBoxes() {
    auto type = static_cast<WuXueType>(IndexOfOn(toggles) + 1);
    int count = CountOfTrainingBoxes();
    noBoxText->SetActive(count == 0);
    for (int i = 0; i < static_cast<int>(xiulianBoxs.size()); ++i) {
        const auto& box = xiulianBoxs[static_cast<size_t>(i)];
        box->GetNode().SetActive(i < count);
        // The sect counts boxes from 1 and the widgets from 0. With a count of 2, widgets 0 and 1
        // become boxes 1 and 2, and the rest are hidden without being set up.
        if (i < count) box->Init(i + 1, type);
    }
}

}  // namespace Vellmoor
