/*
 * Lists the public traits of one hero, one type at a time, as cards with colours and a line of
 * progress or remaining time. The page holds just the hero and the chosen type; Bind, a change of
 * type and closing each set one of them and then call RefreshTraitList, which builds the cards
 * anew. A card looks up the table row of its trait and treats skills apart from the rest.
 */
#include "ui/screens/heroes/album/ui_role_talent_detail_panel.h"

#include "articles/effect_descriptions.h"
#include "base/format.h"
#include "base/numbers.h"
#include "base/utf8.h"
#include "game/config/game_config_system.h"
#include "game/texts/tag_translation.h"
#include "role/records/role_sp.h"
#include "role/records/role_trait_sp.h"
#include "role/traits/skills.h"
#include "role/traits/traits.h"

namespace Vellmoor {

using namespace XiaKeExtension;

namespace {

// The placeholder takes the part and the colour together: "TitleBg" with "Blue" ends in
// talentItemTitleBgBlue-style_0.png.
constexpr const char* pictures =
    "Assets/BuildSource/GameUI/Normal/herodetail/normal-herodetail-talentItem{0}-style_0.png";

std::string Told(const RoleTrait& row, const Shared<RoleSP>& role) {
    auto text = VellmoorGameUtility::TranslationDescMatchLabel(row.desc, role);
    if (row.effectScripts.empty()) return text;
    // The scripts stand one to a line in the table, and each description is put on a line of its
    // own below the text.
    for (const auto& line : VellmoorGameUtility::DescribeGameScriptTrigger(Split(row.effectScripts, "\n")))
        text += "\n" + line;
    return text;
}

}  // namespace

void UITraitInfoItem::ShowColors(const std::string& color) {
    titleImage->SetSprite(Format(pictures, {"TitleBg" + color}));
    // The bar of what isn't mastered yet is the title's own grey.
    barImage->SetSprite(Format(pictures, {(color == "Gray" ? "TitleBg" : "TitleBar") + color}));
}

void UITraitInfoItem::BindTrait(const RoleTraitSP& trait, const Shared<RoleSP>& role) {
    auto row = TraitData(trait);
    // A trait without a table row hides its card, and nothing else on it is set.
    GetNode().SetActive(static_cast<bool>(row));
    if (!row) return;
    nameText->SetText(row->name);
    descText->SetText(Told(*row, role));
    // Cleared first, because a trait with neither kind of duration below writes no tip.
    tipsText->SetText("");
    practiceWord->GetNode().SetActive(row->TraitType() == RoleTraitType::Skill);
    if (row->TraitType() == RoleTraitType::Skill) return ShowSkill(trait, *row);
    // Any other value of zhengfu leaves the pictures that the card came with.
    if (row->zhengfu == "1") ShowColors("Blue");
    if (row->zhengfu == "-1") ShowColors("Red");
    if (row->DurationType() == RoleTraitStateDurationType::DayTime)
        tipsText->SetText(Format("剩余时间：{0}", {trait.Duration.Get()}));
    if (row->DurationType() == RoleTraitStateDurationType::TravelSteps)
        tipsText->SetText(Format("剩余步数：{0}", {trait.Duration.Get()}));
}

void UITraitInfoItem::ShowSkill(const RoleTraitSP& trait, const RoleTrait& row) {
    int32_t level = SkillLevel(trait);
    ShowColors(level == 0 ? "Gray" : "Blue");
    const auto& needs = GameConfigSystem::Instance().GameConfig().TraitSkillLevelRequirement;
    // A skill counts as mastered if its key has no 'L', if it has reached the highest level, or if
    // no requirement is listed for its level. The last test also keeps the index below in range.
    // At level 1, not mastered, with Exp 30 and needs[1].x of 50.5, the tip reads 30/50.
    bool isMastered = row.key.find('L') == Text::npos || level >= highestSkillLevel ||
                      static_cast<size_t>(level) >= needs.size();
    tipsText->SetText(isMastered ? "满级"
                                 : Format("{0}/{1}", {trait.Exp.Get(),
                                                      TruncateToInt(needs[static_cast<size_t>(level)].x)}));
}

// --- The page ---

void UIRoleTalentDetailPanel::OnOpen() {
    role_ = nullptr;
    // The list is not drawn here; that waits for Bind.
    currentType_ = RoleTraitType::Talent;
    WhileInUse(&UIRoleTalentDetailPanel::SwitchTraitTypeView);
}

void UIRoleTalentDetailPanel::OnClose() {
    role_ = nullptr;
    // With the hero gone this only destroys the cards and resets the scrolling.
    RefreshTraitList();
}

void UIRoleTalentDetailPanel::Bind(const Role& role) {
    role_ = role;
    RefreshTraitList();
}

void UIRoleTalentDetailPanel::SwitchTraitTypeView(const RoleDetailPanelSecondTypeToggleIndex& chosen) {
    // The index is used as the enum value itself, so the toggles must stand in the order of
    // RoleTraitType.
    currentType_ = static_cast<RoleTraitType>(chosen.index);
    RefreshTraitList();
}

void UIRoleTalentDetailPanel::RefreshTraitList() {
    DestroyAllWidget<UITraitInfoItem>();
    list->SetScrolled({});
    if (!role_) return;
    for (const auto& trait : GetRoleTraits(*role_, RoleTraitPermission::Public)) {
        // Traits without a row are skipped here, since their type can't be known.
        auto row = TraitData(*trait);
        if (row && row->TraitType() == currentType_)
            AddWidget<UITraitInfoItem>(traitItem, itemContent).BindTrait(*trait, role_);
    }
}

}  // namespace Vellmoor
