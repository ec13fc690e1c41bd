/*
 * Reads the rows of martial arts and turns their feature texts into WuXueFeature objects, names,
 * icons and conditions. FeatureList works in three layers: from a row, from a known art by its
 * key, and for a role, where the art in the second position may raise the features of the one in
 * the first. Effects and the list shown to the player use the raised level, while FeatureString
 * keeps the levels as the row has them.
 */
#include "arts/martial_arts.h"

#include "arts/records/wu_xue_sp.h"
#include "base/field_text.h"
#include "base/find.h"
#include "base/format.h"
#include "base/lines.h"
#include "base/utf8.h"
#include "role/records/role_sp.h"
#include "script/conditions.h"

namespace Vellmoor {

namespace {

// Only LevelOf uses this; WuXueFeature::FinalLv has its own limit of 5, so a change here doesn't
// reach features.
constexpr int highestLevel = 5;
constexpr char weaponIcon[] = "Assets/BuildSource/GameUI/Normal/Icons/normal-icons-{0}-style_0.png";

// The result points into the given vector, which must outlive it and stay unchanged.
const WuXueFeature* Find(const std::vector<WuXueFeature>& features, std::string_view key) {
    auto found = std::ranges::find(features, key, &WuXueFeature::Key);
    return found == features.end() ? nullptr : &*found;
}

// Without the # between a feature and its level.
std::string Joined(std::string_view features) {
    return Join(Split(features, "#"), "");
}

std::string WeaponOf(std::string_view feature) {
    static const std::map<std::string_view, std::string> weapons = {
        {"剑", "jianIcon"},  {"刀", "daoIcon"},     {"匕", "bishouIcon"},  {"枪", "qiangIcon"},
        {"棍", "gunIcon"},   {"鞭", "bianziIcon"},  {"掌", "zhangIcon"},   {"爪", "zhangIcon"},
        {"音", "zhangIcon"}, {"琴音", "zhangIcon"}, {"指", "zhiIcon"},     {"腿", "tuiIcon"},
        {"弓", "gongIcon"},  {"掷", "touzhiIcon"},  {"投掷", "touzhiIcon"}};
    auto found = weapons.find(feature);
    // Whatever has no entry, 拳 among them, gets the fist icon.
    return found == weapons.end() ? "quanIcon" : found->second;
}

}  // namespace

WuXueFeature::WuXueFeature(std::string_view text, bool isMainFeature) : IsMainFeature(isMainFeature) {
    auto parts = Split(text, "#");
    Key = parts[0];
    // A feature written without # has level 1.
    Lv = parts.size() > 1 ? FromText<int32_t>(parts[1]) : 1;
}

std::vector<std::string> WuXueFeature::GetAllEffectTriggers() const {
    std::vector<std::string> lines;
    if (auto row = Table()) {
        AddLines(lines, row->fixAttributes);
        AddLines(lines, row->fixBattleEffect);
        // The fixed lines above are the same at each level; these depend on FinalLv, so a level
        // lent by a second art counts here too. A feature without a row gives no lines.
        AddLines(lines, row->GetEffectTrigger(FinalLv()));
    }
    return lines;
}

std::vector<WuXueFeature> FeatureList(const WuXueTable& art) {
    std::vector<WuXueFeature> features{{art.mainFeature, true}};
    if (art.additionFeature.empty()) return features;
    for (const auto& text : Split(art.additionFeature, ",")) features.emplace_back(text, false);
    return features;
}

std::vector<WuXueFeature> FeatureList(const WuXueSP& art) {
    auto row = WuXueTable::GetTable(art.Key);
    return row ? FeatureList(*row) : std::vector<WuXueFeature>();
}

std::vector<WuXueFeature> FeatureList(const RoleSP& role, const WuXueSP& art) {
    auto features = FeatureList(art);
    // Arts in other positions neither gain nor lend here, apart from the second.
    if (art.WuXueState != WuXueSPState::FirstPos) return features;
    auto second = FindFirst(role.WuXueList, [&](const auto& other) {
        // The type must match as well, as a role may hold second positions for several kinds of
        // art.
        return other.WuXueState == WuXueSPState::SecondPos && TypeOf(other) == TypeOf(art);
    });
    if (!second) return features;

    auto lent = FeatureList(*second);
    for (auto& feature : features) {
        const auto* same = Find(lent, feature.Key);
        // The gain is at most the feature's own level: 2 with a lent 3 becomes 4, and 4 with a
        // lent 3 would be 7, which FinalLv cuts to 5. The main feature gains nothing, yet the
        // second art's main feature can lend to an additional one.
        if (same != nullptr && !feature.IsMainFeature) feature.additionLv = std::min(feature.Lv, same->Lv);
    }
    return features;
}

std::string GetFeatureListString(const std::vector<WuXueFeature>& features) {
    std::vector<std::string> texts;
    for (const auto& feature : features) texts.push_back(feature.Key + std::to_string(feature.FinalLv()));
    return Join(texts, "、");
}

std::string FeatureString(const WuXueTable& art) {
    auto text = Joined(art.mainFeature);
    return art.additionFeature.empty() ? text : text + "，" + Joined(art.additionFeature);
}

std::string NameOfArt(const std::string& key) {
    auto row = WuXueTable::GetTable(key);
    return row ? row->showName : key;
}

int LevelOf(const WuXueTable& art) {
    // Only the top is limited; a level below 1 passes through.
    return std::min(art.level, highestLevel);
}

WuXueType TypeOf(const WuXueTable& art) {
    // The row holds the type as a number, so the values of WuXueType must keep step with the
    // table.
    return static_cast<WuXueType>(art.type);
}

WuXueType TypeOf(const WuXueSP& art) {
    auto row = WuXueTable::GetTable(art.Key);
    return row ? TypeOf(*row) : WuXueType::None;
}

ConditionList PracticeConditions(const WuXueTable& art) {
    if (art.practiceCondition.empty()) return {};
    return CreateConditionList(art.practiceCondition, '\n');
}

std::string GetWuXueWeaponIcon(std::string_view wuxueKey) {
    auto row = wuxueKey.empty() ? nullptr : WuXueTable::GetTable(wuxueKey);
    if (!row) return "";
    // The main feature alone decides: "剑#3" is cut to 剑, which gives jianIcon in the path.
    return Format(weaponIcon, {WeaponOf(Split(row->mainFeature, "#")[0])});
}

}  // namespace Vellmoor
