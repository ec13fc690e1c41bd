/*
 * Collects recipes by walking the table from skill key to requirement to recipes. The role's skill
 * is matched once for each key, then its level and the role's traits are tested against every
 * requirement below it. The overload with a type filters that same result by craft.
 */
#include "sect/workshop/known_recipes.h"

#include "base/field_text.h"
#include "role/traits/skills.h"
#include "role/traits/traits.h"

namespace Vellmoor {

namespace {

// "天工巧手L3": the trait, and the level of the skill. "Normal" stands for no trait.
bool Meets(const RoleSP& role, int skillLevel, const std::string& requirement) {
    // The last 'L' is the border: "天工巧手L3" gives the trait "天工巧手" and the level 3.
    auto mark = requirement.rfind('L');
    auto trait = requirement.substr(0, mark);
    if (skillLevel < FromText<int32_t>(requirement.substr(mark + 1))) return false;
    return trait == "Normal" || XiaKeExtension::HasTrait(role, trait);
}

}  // namespace

Recipes GetMatchCompositionTable(const RoleSP& role) {
    Recipes known;
    for (const auto& [skillKey, byRequirement] : GetCompositionTableDic()) {
        auto skill = XiaKeExtension::GetSkillMatchSkillKey(role, skillKey);
        if (!skill) continue;
        int level = XiaKeExtension::SkillLevel(*skill);
        for (const auto& [requirement, recipes] : byRequirement) {
            // Recipes are appended as they come, so one that stands under two fulfilled
            // requirements is in the list twice.
            if (Meets(role, level, requirement)) known.insert(known.end(), recipes.begin(), recipes.end());
        }
    }
    return known;
}

Recipes GetMatchCompositionTable(const RoleSP& role, ArticleCompositionTableType type) {
    auto known = GetMatchCompositionTable(role);
    std::erase_if(known, [&](const auto& recipe) { return TableTypeOf(*recipe) != type; });
    return known;
}

}  // namespace Vellmoor
