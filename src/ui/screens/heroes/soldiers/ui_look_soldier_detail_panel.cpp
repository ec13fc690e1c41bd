/*
 * Shows one follower in full: name, figure, attribute lines, up to three martial arts and his
 * public traits. Bind stores the role and fills everything from it, while the buttons are
 * connected once in OnOpen and read the stored role when clicked. Trait rows are built anew on
 * each Bind, and the art boxes are fixed widgets that are filled or hidden.
 */
#include "ui/screens/heroes/soldiers/ui_look_soldier_detail_panel.h"

#include "arts/martial_arts.h"
#include "arts/records/wu_xue_sp.h"
#include "base/format.h"
#include "engine/widgets/pointer_listener.h"
#include "game/texts/tag_translation.h"
#include "role/records/role_sp.h"
#include "role/tables/role_trait.h"
#include "role/traits/traits.h"
#include "role/wuxue/martial_arts.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/framework/utility/ui_utility.h"
#include "ui/screens/cards/fighter_lines.h"
#include "ui/screens/cards/slot_contents.h"
#include "ui/screens/heroes/arts/ui_wu_xue_detail_selecti_pop_up_win.h"

namespace Vellmoor {

using namespace XiaKeExtension;

namespace {

// The order ties this array to wuxueBoxs: box 0 shows WaiGong, box 1 NeiGong, box 2 QingGong.
// Change both together, since ShowArts and LookWuXue use one index for the two.
constexpr WuXueType types[] = {WuXueType::WaiGong, WuXueType::NeiGong, WuXueType::QingGong};

}  // namespace

void UITraitItem::Bind(const std::string& name, const std::string& desc) {
    nameText->SetText(name);
    auto& touches = engine::PointerListener::On(GetNode());
    // Both texts are captured by value, because the press comes long after Bind's references have
    // ended.
    WhileInUse(touches.pressed, [name, desc](engine::PointerEvent& event) {
        UIUtility::DisplyFlotageTipsWin(name, desc, event.place);
    });
    WhileInUse(touches.released, [](engine::PointerEvent&) { UIUtility::HideFlotageTipsWin(); });
}

void UILookSoldierDetailPanel::OnOpen() {
    WhileInUse(closeBtn->clicked, [this] { Close(); });
    for (size_t i = 0; i < wuxueBoxs.size(); ++i)
        WhileInUse(wuxueBoxs[i]->pressed->clicked, [this, i] { LookWuXue(i); });
}

void UILookSoldierDetailPanel::OnClose() {
    DestroyAllWidget<UITraitItem>();
    role_ = nullptr;
}

// role must not be null, as it is dereferenced here. role_ is set first because ShowTraits reads
// it for the descriptions.
void UILookSoldierDetailPanel::Bind(const std::string& name, const std::string& model,
                                    const Shared<RoleSP>& role) {
    role_ = role;
    nameText->SetText(name);
    auto texts = FighterLines(*role);
    // at() throws if the layout has fewer labels than there are lines.
    for (size_t i = 0; i < std::size(texts); ++i) attributeTexts.at(i)->SetText(texts[i]);

    // The art in first position decides which weapon the figure holds; without one, an empty key
    // is passed.
    auto art = GetWuXue(*role, WuXueType::WaiGong, WuXueSPState::FirstPos);
    modelImage->SetupSprite(model, BattleTools::WeaponOfArt(art ? art->Key.Get() : ""));
    modelImage->SetupAnimation();
    modelImage->ChangeAnimationType(AnimationTypeTwoD::AttackIdle, DirTwoD::Right);
    modelImage->PlyAnimation();
    ShowArts(*role);
    ShowTraits(*role);
}

void UILookSoldierDetailPanel::ShowArts(const RoleSP& role) {
    for (size_t i = 0; i < std::size(types); ++i) {
        auto art = GetWuXue(role, types[i], WuXueSPState::FirstPos);
        // A missing art and an art without a table row end the same way, with an empty row that
        // hides the box.
        auto row = art ? WuXueTable::GetTable(art->Key.Get()) : Row<WuXueTable>();
        wuxueBoxs.at(i)->GetNode().SetActive(static_cast<bool>(row));
        if (row) wuxueBoxs[i]->Fill(ContentOf(*row));
    }
}

void UILookSoldierDetailPanel::ShowTraits(const RoleSP& role) {
    DestroyAllWidget<UITraitItem>();
    for (const auto& trait : GetRoleTraits(role, RoleTraitPermission::Public)) {
        // A trait without table data gets no row.
        if (auto row = TraitData(*trait))
            AddWidget<UITraitItem>(traitItem, traitContent)
                .Bind(row->name, VellmoorGameUtility::TranslationDescMatchLabel(row->desc, role_));
    }
}

void UILookSoldierDetailPanel::LookWuXue(size_t index) {
    if (!role_) return;
    // The art is looked up again at the click, not remembered from ShowArts, so the window opens
    // on what the follower has now.
    auto art = GetWuXue(*role_, types[index], WuXueSPState::FirstPos);
    if (art) ZRUIManager::Instance().OpenUI<UIWuXueDetailSelectiPopUpWin>().Bind(art);
}

}  // namespace Vellmoor
