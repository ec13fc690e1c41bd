/*
 * Turns the text fields of a trait's row into types, numbers and lists; nothing is kept, so a call
 * parses its field again.
 */
#include "role/tables/role_trait.h"

#include "base/field_text.h"
#include "base/utf8.h"
#include "game/tables/attribute_lines.h"

namespace Vellmoor {

RoleTraitType RoleTrait::TraitType() const {
    return FromText<RoleTraitType>(type);
}

std::vector<RoleTraitSeries> RoleTrait::Series() const {
    std::vector<RoleTraitSeries> all;
    if (series.empty()) return all;
    for (const auto& line : Split(series, "\n")) {
        // A line of two parts has no middle one: a#3 gives the name a, an empty middle and
        // strength 3, while a#b#-2 gives a, b and -2.
        auto parts = Split(line, "#");
        all.push_back({parts[0], parts.size() == 3 ? parts[1] : "",
                       FromText<int32_t>(parts.size() == 3 ? parts[2] : parts.at(1))});
    }
    return all;
}

std::string RoleTrait::SkillKey() const {
    return TraitType() == RoleTraitType::Skill ? key.substr(0, key.find('L')) : "";
}

int32_t RoleTrait::Level() const {
    if (TraitType() != RoleTraitType::Skill) return 0;
    auto parts = Split(key, "L");
    // A skill key without an L counts as level 1; 锻造L2 gives 2.
    return parts.size() > 1 ? FromText<int32_t>(parts[1]) : 1;
}

std::string RoleTrait::SkillRequirementAttr() const {
    return AttributeLines(attri).Argument("SkillRequirementAttr", 0);
}

RoleTraitStateDurationType RoleTrait::DurationType() const {
    auto type = AttributeLines(attri).Argument("DurationType", 0);
    // Without a DurationType line a state has no end.
    return type.empty() ? RoleTraitStateDurationType::Constance : FromText<RoleTraitStateDurationType>(type);
}

int32_t RoleTrait::DurationValue() const {
    return AttributeLines(attri).Number("DurationType", 1);
}

}  // namespace Vellmoor
