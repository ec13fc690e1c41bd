/*
 * Shows a hero on a pooled card and reports a press on it. Bind() stores the role and the
 * callback, then Refresh() draws from the stored role, so it needs a Bind() before it. Refresh()
 * also empties the state line and shows the grade anew, so SetState() and HideGrade() must follow
 * it.
 */
#include "ui/screens/cards/ui_xia_ke_car_item.h"

#include "resource/paths/picture_paths.h"
#include "role/attributes/base_attributes.h"
#include "role/records/role_sp.h"

namespace Vellmoor {

namespace {

struct Grade {
    const char* seal;
    const char* frame;
};

// Ordered by level from 1, so level 1 lies at index 0.
constexpr std::array grades{
    Grade{ConStr::XiaKeCarAptitudeLevelIconLv1, ConStr::XiaKeCarAptitudeLevelKuangLv1},
    Grade{ConStr::XiaKeCarAptitudeLevelIconLv2, ConStr::XiaKeCarAptitudeLevelKuangLv2},
    Grade{ConStr::XiaKeCarAptitudeLevelIconLv3, ConStr::XiaKeCarAptitudeLevelKuangLv3},
    Grade{ConStr::XiaKeCarAptitudeLevelIconLv4, ConStr::XiaKeCarAptitudeLevelKuangLv4},
    Grade{ConStr::XiaKeCarAptitudeLevelIconLv5, ConStr::XiaKeCarAptitudeLevelKuangLv5},
};

}  // namespace

void UIXiaKeCarItem::Bind(const Shared<RoleSP>& role, Callback clickCallback) {
    EndUse();  // of whoever was bound before
    xiake_ = role;
    clickCallback_ = std::move(clickCallback);
    WhileInUse(clickButton->clicked, &UIXiaKeCarItem::OnLookDetail);
    Show();
    Refresh();
}

void UIXiaKeCarItem::Refresh(const Values& /*args*/) {
    headAvata->Bind(xiake_->LiHuiData.Get());
    nameText->SetText(xiake_->Name());
    SetState("");
    SetAptitudeUI(XiaKeExtension::GetXiaKeAptitudeLeve(*xiake_));
}

void UIXiaKeCarItem::SetState(const std::string& text) {
    stateText->SetText(text);
    // An empty text hides the line altogether.
    stateText->GetNode().SetActive(!text.empty());
}

void UIXiaKeCarItem::SetAptitudeUI(int32_t level) {
    // With five grades, levels 1 to 5 are known; 0 or 6 hides both pictures and never reaches the
    // array.
    bool isKnown = level >= 1 && level <= std::ssize(grades);
    levelIcon->GetNode().SetActive(isKnown);
    levelKuang->GetNode().SetActive(isKnown);
    if (!isKnown) return;
    levelIcon->SetSprite(grades[level - 1].seal);
    levelKuang->SetSprite(grades[level - 1].frame);
}

// A copy is called: the callback may give this card back.
void UIXiaKeCarItem::OnLookDetail() {
    // The role is copied too, since OnDespawn() clears xiake_ while the callback may still be
    // using its reference.
    if (auto call = clickCallback_) call(Shared<RoleSP>(xiake_));
}

// Clearing both releases the role and whatever the callback holds while the card lies in the pool.
void UIXiaKeCarItem::OnDespawn() {
    clickCallback_ = nullptr;
    xiake_ = nullptr;
    Hide();
}

}  // namespace Vellmoor
