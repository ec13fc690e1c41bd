/*
 * Gathers what a player wants to know when choosing a hero for something: lines of facts, a short
 * text of the attributes that count, and the order of the list. The kind of request, infoType,
 * decides which of them apply, and infoScript holds either an art's key or a small script of
 * entries. AttributesThatMatter is shared by WorthFor and PutBestFirst, so the number shown and
 * the order rest on the same choice of attributes.
 */
#include "ui/screens/heroes/pickers/role_facts.h"

#include <algorithm>
#include <cmath>

#include "arts/martial_arts.h"
#include "arts/records/wu_xue_sp.h"
#include "base/field_text.h"
#include "base/format.h"
#include "base/numbers.h"
#include "base/utf8.h"
#include "fighters/battle_atrribute.h"
#include "game/config/game_config_system.h"
#include "game/config/game_string_key_config.h"
#include "role/attributes/attribute_names.h"
#include "role/attributes/trigger_machine.h"
#include "role/condition/illness.h"
#include "role/condition/mood.h"
#include "role/pick_roles.h"
#include "role/records/role_sp.h"
#include "role/soldiers/soldier_groups.h"
#include "role/tables/role_trait.h"
#include "role/traits/traits.h"
#include "role/wuxue/martial_arts.h"
#include "util/common/text_tools.h"

namespace Vellmoor {

using namespace XiaKeExtension;

namespace {

using Lines = std::vector<std::string>;

// An art he doesn't have counts as no practice, so the progress line still reads 0 of what is
// needed.
int32_t PracticeOf(const RoleSP& role, const std::string& wuxueKey) {
    auto art = GetWuXue(role, wuxueKey);
    return art ? art->PracticeExp.Get() : 0;
}

Lines ForLearning(RoleSP& role, const std::string& wuxueKey) {
    auto [name, value] = PracticeAttributeOf(wuxueKey);
    Lines lines;
    if (!name.empty()) lines.push_back(Format("{0}基础属性：{1}", {name, value}));
    lines.push_back(Format("武学进度：{0}/{1}", {PracticeOf(role, wuxueKey), PracticeToLearn(wuxueKey)}));
    return lines;
}

// An art without a practice attribute gets the progress line alone; the gain and the verdict both
// need the value to compare with.
Lines ForTraining(RoleSP& role, const std::string& wuxueKey) {
    auto [name, value] = PracticeAttributeOf(wuxueKey);
    float own = name.empty() ? 0 : GetXiaKeAttributeNumberForChinese(role, name);
    Lines lines;
    if (!name.empty()) lines.push_back(Format("{0}{1}：{2}", {name, value, own}));
    lines.push_back(
        Format("{0}：{1}/{2}", {NameOfArt(wuxueKey), PracticeOf(role, wuxueKey), PracticeToLearn(wuxueKey)}));
    if (!name.empty()) {
        lines.push_back(Format("预期每日武学经验收益：{0}",
                               {GameConfigSystem::ComputeLearnWuXueRewarExp(own, FromText<float>(value))}));
        lines.emplace_back("练得进去的日子才有，十天里约莫一半。");
    }
    // Equal is enough: an art that asks for 30 is ready at 30. Below that he may still train, and
    // only the wording differs.
    bool isReady = !name.empty() && own >= FromText<float>(value);
    if (!name.empty())
        lines.push_back(
            Format(isReady ? "这门功夫要{0}{1}，够了。" : "这门功夫要{0}{1}，还不到。练是能练，慢些。",
                   {name, value}));
    return lines;
}

Lines ForInteraction(RoleSP& role) {
    auto number = [&](const char* name) { return GetXiaKeAttributeNumberForChinese(role, name); };
    return {Format("外功:{0} 内功:{1} 轻功{2} 智慧{3} 管理{4}",
                   {number("外功"), number("内功"), number("轻功"), number("智慧"), number("管理")}),
            Format("生命值：{0}/{1}", {role.Hp.Get(), BattleAttr(role).GetMaxHp()}),
            Format("随从数：{0}", {GetSoliderGroupLiveCount(role)})};
}

// Health is told with its maximum behind it, other attributes as a single number.
std::string AttributeLine(RoleSP& role, const std::string& name) {
    const auto& names = GameStringKeyConfig::StringKey();
    float value = GetXiaKeAttributeNumberForChinese(role, name);
    if (name != names.Hp) return Format("{0}：{1}", {name, value});
    return Format("{0}：{1}/{2}", {name, value, GetXiaKeAttributeNumberForChinese(role, names.MaxHp)});
}

// "A智慧" tells an attribute, "TSys饱食" how full he is.
Lines Custom(RoleSP& role, std::string_view script) {
    Lines lines;
    for (const auto& entry : Split(script, "\n")) {
        // Guards the reads below, which take the first character as the kind and the rest as the
        // name.
        if (entry.empty()) continue;
        std::string name = entry.substr(1);
        if (entry[0] == 'A') lines.push_back(AttributeLine(role, name));
        // An entry of kind A has been dealt with above and leaves here. Of kind T only these two
        // series are told; others give no line.
        if (entry[0] != 'T' || (name != "Sys饱食" && name != "Sys抗药")) continue;
        auto trait = GetRoleTraitSPMatchSeries(role, name);
        // The line is the name of the trait he has now, not that of the entry. Without such a
        // trait nothing is added.
        if (auto row = trait ? TraitData(*trait) : Row<RoleTrait>()) lines.push_back(row->name);
    }
    return lines;
}

std::vector<std::string> AttributesThatMatter(const PickRoles& asked) {
    constexpr size_t mostCompared = 2;  // by more than that nobody compares
    if (asked.infoType == PickRolesInfo::LearnWuXue || asked.infoType == PickRolesInfo::XiuLianWuXue)
        return {PracticeAttributeOf(asked.infoScript).name};
    std::vector<std::string> names;
    if (asked.infoType != PickRolesInfo::Custom) return names;
    // Stops at two in the order of the script. Of "A智慧", "A管理", "A外功" the last is still told as a
    // fact, but not compared.
    for (const auto& entry : Split(asked.infoScript, "\n"))
        if (entry.starts_with('A') && names.size() < mostCompared) names.push_back(entry.substr(1));
    return names;
}

}  // namespace

// Stored as name#value, so "内功#30" gives 内功 and "30". With fewer than two parts both come back
// empty, which the rest of the file reads as no attribute. The value stays text.
PracticeAttribute PracticeAttributeOf(std::string_view wuxueKey) {
    auto row = WuXueTable::GetTable(wuxueKey);
    auto parts = Split(row ? std::string(row->practiceAttribute) : "", "#");
    if (parts.size() < 2) return {};
    return {parts[0], parts[1]};
}

int32_t PracticeToLearn(std::string_view wuxueKey) {
    auto row = WuXueTable::GetTable(wuxueKey);
    const auto& needed = GameConfigSystem::Instance().GameConfig().LearnWuXueLevelRequirementExp;
    // An empty table has to leave here, because clamp needs an upper bound that isn't below 1.
    if (!row || needed.empty()) return 0;
    // Levels count from 1 and indexes from 0. With five entries level 3 reads index 2, level 7 is
    // held to index 4 and level 0 to index 0.
    return needed[static_cast<size_t>(std::clamp(LevelOf(*row), 1, static_cast<int>(needed.size())) - 1)];
}

// Tells one trouble at most: illness goes before a low mood, and the mood is named only at veryLow
// or under. Empty means neither.
std::string TroubleOf(RoleSP& role) {
    if (auto illness = IllnessOf(role)) return TraitData(*illness)->name;
    int32_t mood = GetMoodFinal(role);
    return mood <= veryLow ? Format("心情{0}", {mood}) : "";
}

// For a request of kind Interaction or None no attributes matter, so the text is empty.
std::string WorthFor(const PickRoles& asked, RoleSP& role) {
    return WorthIn(AttributesThatMatter(asked), role, asked.countsOnlyTraining);
}

// Each name is followed directly by its number, with a space between one attribute and the next.
// With countsOnlyTraining the base number is used in place of the full one.
std::string WorthIn(const std::vector<std::string>& attributes, RoleSP& role, bool countsOnlyTraining) {
    Lines parts;
    for (const auto& name : attributes) {
        if (name.empty()) continue;
        float number = countsOnlyTraining ? GetXiaKeBaseAttributeNumber(role, name)
                                          : GetXiaKeAttributeNumberForChinese(role, name);
        parts.push_back(name + ToText(TextTools::FloatKeepOnePointFloat(number)));
    }
    return Join(parts, " ");
}

// Sorts the request's own list in place, by the first attribute alone even when two are shown.
// Heroes who are equal may end up in any order, as the sort isn't stable.
void PutBestFirst(PickRoles& asked) {
    const auto& names = GameStringKeyConfig::StringKey();
    auto attributes = AttributesThatMatter(asked);
    // Kind Interaction names no attribute of its own, so WuLi stands in for the order only.
    if (asked.infoType == PickRolesInfo::Interaction) attributes = {std::string(names.WuLi)};
    if (attributes.empty() || attributes.front().empty()) return;
    bool isToHeal = attributes.front() == names.Hp;
    auto worth = [&](const Shared<RoleSP>& role) {
        auto number = [&](std::string_view name) { return GetXiaKeAttributeNumberForChinese(*role, name); };
        // The sort puts the greatest first, so the ill lead and the share of health is negated to
        // bring the weakest forward. Someone ill at 90 comes before the others at 20 and 50, and
        // of those -20 beats -50.
        return isToHeal ? std::pair(IllnessOf(*role) != nullptr, -number(names.HpPrecent))
                        : std::pair(false, number(attributes.front()));
    };
    std::ranges::sort(asked.selectRoles, std::greater(), worth);
}

// The script is an art's key for the two kinds about arts and a list of entries for Custom; the
// other kinds don't read it.
std::vector<std::string> FactsFor(const PickRoles& asked, RoleSP& role) {
    switch (asked.infoType) {
        case PickRolesInfo::LearnWuXue:
            return ForLearning(role, asked.infoScript);
        case PickRolesInfo::XiuLianWuXue:
            return ForTraining(role, asked.infoScript);
        case PickRolesInfo::Interaction:
            return ForInteraction(role);
        case PickRolesInfo::Custom:
            return Custom(role, asked.infoScript);
        // Listed in place of a default, so a compiler that checks enum switches can point out a
        // kind added later.
        case PickRolesInfo::None:
            break;
    }
    return {};
}

}  // namespace Vellmoor
