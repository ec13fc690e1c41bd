/*
 * Fills the album's first page with profile, base attributes, gauges, battle values and the hero's
 * past. Bind redoes all three views for the role it gets, whichever of them is visible, so it can
 * be repeated whenever something about him changes. ShowRoleAttributeDetailView merely switches
 * between the views when a message names an index. The attribute rows and gauges are fixed and
 * filled in place, whereas battle rows are destroyed and added again, because their number depends
 * on the hero's values.
 */
#include "ui/screens/heroes/album/ui_role_attribute_detail_panel.h"

#include <cmath>

#include "base/format.h"
#include "base/numbers.h"
#include "base/utf8.h"
#include "battle/growing_stronger.h"
#include "fighters/battle_atrribute.h"
#include "game/texts/display_texts.h"
#include "game/texts/tag_translation.h"
#include "role/attributes/attribute_names.h"
#include "role/attributes/base_attributes.h"
#include "role/attributes/trigger_machine.h"
#include "role/attributes/xia_ke_attribute.h"
#include "role/condition/mood.h"
#include "role/identity/identity.h"
#include "role/records/role_sp.h"
#include "role/tables/role_structure_table.h"
#include "role/tables/xia_ke_experience_select_table.h"
#include "sect/money/where_sold.h"
#include "story/talks/talks.h"
#include "ui/framework/widgets/color_define.h"
#include "ui/screens/heroes/album/role_profile.h"

namespace Vellmoor {

using namespace XiaKeExtension;

namespace {

// These names are both the keys the values are looked up by and the words on the rows, so
// rewording one also changes what is asked for.
constexpr const char* baseAttributes[] = {"管理", "智慧", "外功", "内功", "轻功"};
constexpr const char* BattleAttributeKey[] = {"外劲",     "内劲",     "罡甲",     "身手",     "身法",
                                              "移动速度", "固定减伤", "攻击速度", "攻击强度", "攻击距离"};
// A battle value shown in percent; hasSign asks for an explicit plus or minus in front.
struct Chance {
    const char* name;
    bool hasSign = false;
};
constexpr Chance BattleAttributeProbKey[] = {
    {"暴击伤害"},   {"抗暴击伤害"}, {"暴击概率", true}, {"闪避概率", true}, {"命中概率", true},
    {"连击概率"},   {"环斩概率"},   {"格挡概率"},       {"打断概率"},       {"击退概率"},
    {"击晕概率"},   {"定身概率"},   {"减速概率"},       {"中毒概率"},       {"抗暴击概率"},
    {"抗打断概率"}, {"抗连击概率"}, {"抗环斩概率"},     {"抗格挡概率"},     {"抗击退概率"},
    {"抗击晕概率"}, {"抗定身概率"}, {"抗减速概率"},     {"抗中毒概率"},
};

std::string Signed(int32_t number) {
    // The sign is written by hand, so the number's own is taken off first: 5 gives "+5", 0 gives
    // "+0", -3 gives "-3".
    return (number < 0 ? "-" : "+") + std::to_string(std::abs(number));
}

}  // namespace

// --- Rows ---

void UIRoleAttributeItem::BindRole(RoleSP& role, const std::string& attrName) {
    int32_t lv = GetXiaKeBaseAttributeAptitudeLv(role, attrName);
    nameText->SetText(attrName);
    lvText->SetText(VellmoorGameUtility::AptitudeToChinese(lv));
    // The level is also the index into the colours, and at() throws for a level that has none.
    lvColor->SetColor(ColorDefine::Instance().AptitudeLevesColor.at(static_cast<size_t>(lv)));

    float x = GetXiaKeBaseAttributeNumber(role, attrName, false);
    // Two sources make up the bonus: the additions on the hero's attributes and the one from his
    // post in the sect. They may cancel out, and then the row counts as having no bonus.
    float bonus = XiaKeAttr(role).GetXiaKeBaseAttributeAddition(attrName) +
                  GetXiaKeBaseAttributeHallvarPositionAddition(role, attrName);
    sumText->SetText(ToText(GetXiaKBaseAttributeFinalNumber(role, attrName)));  // as all other windows say it
    std::string number = ToText(GetXiaKeBaseAttributeNumber(role, attrName));
    // A base of 5 with a bonus of -2 reads "5-2". Without a bonus the label is hidden below, and
    // the sum stands alone.
    if (bonus != 0) number += (bonus > 0 ? "+" : "-") + ToText(std::abs(bonus));
    numberText->SetText(number);
    // This flag is more than looks: HasBonus reads it back, and the page decides by it whether to
    // show the hint on bonuses.
    numberText->GetNode().SetActive(bonus != 0);
    // The whole points are cut off, so 5.25 sets the bar to 0.25 of the way to the next point.
    expFill->SetValue(x - std::trunc(x));
}

void UIRoleInfoItem::BindRole(RoleSP& role, const std::string& infoName) {
    // These ends hold for any gauge not named below, such as 忠诚; the other two depend on the role.
    int32_t min = -100, max = 100;
    if (infoName == "侠义") std::tie(min, max) = std::pair(GetXiaYiMin(role), GetXiaYiMax(role));
    if (infoName == "心情") std::tie(min, max) = std::pair(GetMoodMin(role), GetMoodiMax(role));
    int32_t value = TruncateToInt(GetXiaKeAttributeNumberForChinese(role, infoName));
    titleText->SetText(Format("{0}{1}", {infoName, value}));
    minNumberText->SetText(std::to_string(min));
    maxNumberText->SetText(std::to_string(max));
    // At least 1, so that equal ends cannot lead to a division by zero.
    float range = static_cast<float>(std::max(1, max - min));
    // Red covers the share of the gauge below zero: -100 to 100 gives 0.5, -50 to 150 gives 0.25,
    // and a gauge that starts at zero or above gives 0.
    redFill->SetFill(std::clamp(static_cast<float>(-min) / range, 0.f, 1.f));
    // The range goes first, so that the value is set against this hero's ends and not those of the
    // one shown before.
    tagSlider->SetRange(static_cast<float>(min), static_cast<float>(max));
    tagSlider->SetValue(static_cast<float>(value));
}

void UIRoleBattleAttributeItem::SetText(const std::string& name, int32_t number, bool displyFuhao) {
    nameText->SetText(name);
    numberText->SetText(displyFuhao ? Signed(number) : std::to_string(number));
}

void UIRoleBattleAttributeItem::SetTextProb(const std::string& name, int32_t number, bool displyFuhao) {
    SetText(name, number, displyFuhao);
    // SetText has already written the number, with its sign if wanted; this only appends to it, so
    // 5 becomes "+5%" or "5%".
    numberText->SetText(numberText->GetText() + "%");
}

// --- The page ---

void UIRoleAttributeDetailPanel::OnOpen() {
    // The first view stands until a message chooses another.
    ShowRoleAttributeDetailView({0});
    WhileInUse(&UIRoleAttributeDetailPanel::ShowRoleAttributeDetailView);
}

void UIRoleAttributeDetailPanel::ShowRoleAttributeDetailView(
    const RoleDetailPanelSecondTypeToggleIndex& chosen) {
    const Handle<Node>* views[] = {&roleAttributeViewGo, &battleAttributeViewGo, &roleGrowthViewGo};
    // The message names no page, only an index, so one that doesn't fit here leaves the views as
    // they are.
    if (chosen.index < 0 || chosen.index >= static_cast<int>(std::size(views))) return;
    for (int i = 0; i < static_cast<int>(std::size(views)); ++i) (*views[i])->SetActive(i == chosen.index);
}

void UIRoleAttributeDetailPanel::Bind(const Role& role) {
    auto row = RoleStructureTable::GetTable(role->XmlRoleKey.Get());
    introduceText->SetText(row ? VellmoorGameUtility::TranslationDescMatchLabel(row->desc, role) : "");
    auto profile = ProfileOf(*role);
    leftInfoText->SetText(profile.left);
    rightInfoText->SetText(profile.right);

    for (size_t i = 0; i < std::size(baseAttributes); ++i)
        uiRoleAttributeItems.at(i)->BindRole(*role, baseAttributes[i]);
    // Has to come after the rows are bound, since HasBonus tells what they have just set.
    bonusHint->GetNode().SetActive(
        std::ranges::any_of(uiRoleAttributeItems, [](const auto& item) { return item->HasBonus(); }));
    strengthText->SetText(HowHeGetsStronger(role));
    uiRoleInfoItems.at(0)->BindRole(*role, "侠义");
    uiRoleInfoItems.at(1)->BindRole(*role, "心情");
    // Only the upper ends are compared: the note appears if mood can rise to another height than
    // 侠义.
    moodText->SetActive(GetMoodiMax(*role) != GetXiaYiMax(*role));
    // Nobody is loyal to himself, and gods serve no sect.
    bool isLeader = GetXiaKeHallvarPost(*role) == XiaKeHallvarPost::ZhangMen;
    bool isGod = GetRoleGodType(*role) != RoleGodType::None;
    uiRoleInfoItems.at(2)->GetNode().SetActive(!isLeader && !isGod);
    // A hidden gauge isn't bound and keeps the last hero's loyalty, so hiding and binding must go
    // by the same condition.
    if (!isLeader && !isGod) uiRoleInfoItems.at(2)->BindRole(*role, "忠诚");
    auto trouble = WhatWeighsOn(*role);
    troubleText->SetText(trouble);
    troubleText->GetNode().SetActive(!trouble.empty());
    gaugeHints->SetActive(trouble.empty());
    contributionRow->SetActive(!isGod);
    bool isMember = role->RoleCtrlValue.Get() == RoleControlType::Member;
    auto shops = isMember ? WhereToBuyFor(*role) : "";
    hobbyHint->GetNode().SetActive(isMember);
    // The full stop is added even when no shop was found, so the line below has to judge by shops
    // and not by the label.
    hobbyShops->SetText(shops + "。");
    hobbyShops->GetNode().SetActive(!shops.empty());

    contributionLv->SetText(isLeader ? "掌门"
                                     : VellmoorGameUtility::IdentityLevelToChinese(
                                           static_cast<int>(GetXiaKeIdentityLevel(*role))));
    contributionNumber->SetText(std::to_string(role->ContributionValue.Get()));
    contributionFill->SetValue(1);
    RefreshBattleAttribute(*role);
    RefreshGrowthAttr(role);
}

void UIRoleAttributeDetailPanel::RefreshBattleAttribute(RoleSP& role) {
    // Bind runs again for the same hero too; without this his rows would pile up.
    DestroyAllWidget<UIRoleBattleAttributeItem>();
    auto& battle = BattleAttr(role);
    auto add = [this]() -> UIRoleBattleAttributeItem& {
        return AddWidget<UIRoleBattleAttributeItem>(battleAttributeItem, battleAttributeItemContent);
    };
    for (const char* name : BattleAttributeKey) {
        // A value of 0 gets no row, while a negative one does.
        if (int32_t number = battle.GetAttributeMatchKey(name)) add().SetText(name, number, false);
    }
    for (const auto& [name, hasSign] : BattleAttributeProbKey) {
        if (int32_t number = battle.GetAttributeMatchKey(name)) add().SetTextProb(name, number, hasSign);
    }
}

void UIRoleAttributeDetailPanel::RefreshGrowthAttr(const Role& role) {
    std::vector<std::string> lines;
    for (const auto& key : Split(role->ExperienceSelect(), "#")) {
        // The selection is one string of keys joined by "#". An empty piece is not looked up, and
        // a key without a row adds no line.
        auto row =
            key.empty() ? Row<XiaKeExperienceSelectTable>() : XiaKeExperienceSelectTable::GetTable(key);
        if (row) lines.push_back(VellmoorGameUtility::TranslationDescMatchLabel(row->desc, role));
    }
    experienceReportText->SetText(Join(lines, "\n"));
    experienceReportText->GetNode().SetActive(!lines.empty());
    auto told = VellmoorGameUtility::TranslationDescMatchLabel(Join(ChaptersTold(role), "\n\n"), role);
    toldText->SetText(told);
    // The placeholder is for a hero with neither a chosen past nor chapters told.
    noExperienceText->GetNode().SetActive(lines.empty() && told.empty());
}

}  // namespace Vellmoor
