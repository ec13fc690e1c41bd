/*
 * Finds the secret techniques of a role in two separate ways. GetMatchAoYi derives them from the
 * features of the arts in first position, matched against groups of features, while GetConfigAoYi
 * reads them from the role's row and looks at no arts.
 */
#include "arts/secret_techniques.h"

#include "arts/martial_arts.h"
#include "arts/records/wu_xue_sp.h"
#include "base/field_text.h"
#include "base/lines.h"
#include "base/utf8.h"
#include "role/records/role_sp.h"
#include "role/tables/role_structure_table.h"

namespace Vellmoor {

namespace {

using Counts = std::map<std::string, int>;

// Each art counts once for each of its features, whatever their levels are.
Counts CountFeaturesInUse(const RoleSP& role) {
    Counts counts;
    for (const auto& art : role.WuXueList) {
        if (art->WuXueState != WuXueSPState::FirstPos) continue;
        for (const auto& feature : FeatureList(*art)) ++counts[feature.Key];
    }
    return counts;
}

// The counts come by value because each feature met uses one up: "剑#剑" needs two arts with 剑, and
// with one the second test sees 0. On a shared map, one group would take features from the next.
bool Suffices(Counts counts, std::string_view featureGroup) {
    return std::ranges::all_of(Split(featureGroup, "#"),
                               [&](const auto& feature) { return counts[feature]-- > 0; });
}

}  // namespace

OrderedMap<std::vector<Row<WuXueAoYiTable>>> WuxueAoYiMatchDic() {
    OrderedMap<std::vector<Row<WuXueAoYiTable>>> byGroup;
    for (const auto& technique : ConfigTable::GetAll<WuXueAoYiTable>()) {
        // The group's text is the key as written, so the same features in another order form a
        // group of their own.
        auto* group = byGroup.Find(technique->featureGroup);
        if (group == nullptr) group = &byGroup.Add(technique->featureGroup, {});
        group->push_back(technique);
    }
    return byGroup;
}

std::vector<Row<WuXueAoYiTable>> GetMatchAoYi(const RoleSP& role) {
    std::vector<Row<WuXueAoYiTable>> unlocked;
    auto counts = CountFeaturesInUse(role);
    for (const auto& [features, techniques] : WuxueAoYiMatchDic()) {
        // Groups don't compete: one art can help to unlock several, and each brings all its
        // techniques.
        if (Suffices(counts, features)) unlocked.insert(unlocked.end(), techniques.begin(), techniques.end());
    }
    return unlocked;
}

std::vector<ConfiguredAoYi> GetConfigAoYi(const RoleSP& role) {
    std::vector<ConfiguredAoYi> configured;
    auto row = RoleStructureTable::GetTable(role.XmlRoleKey);
    if (!row) return configured;
    for (const auto& line : Lines(row->battleAoYi)) {
        auto parts = Split(line, "#");
        auto technique = WuXueAoYiTable::GetTable(parts[0]);
        // A line is a key, # and a number. An unknown key is passed over before its number is
        // read; for a known one the number must be there, as at() throws without it.
        if (technique) configured.push_back({technique, FromText<int32_t>(parts.at(1))});
    }
    return configured;
}

}  // namespace Vellmoor
