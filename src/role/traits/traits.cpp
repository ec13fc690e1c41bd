/*
 * Manages the list of traits that a role has and decides which of them can stand together. A trait
 * carries its key and its own state, while type, series and strength are looked up in its row at
 * each use. GainTrait weighs a newcomer against a rival of the same series and then relies on
 * AddTrait, which adds without such a check. Adding and removing end in EffectsChanged, so code
 * that changes the list directly has to see that it follows.
 */
#include "role/traits/traits.h"

#include "base/find.h"
#include "log/game_debug.h"
#include "role/attributes/trigger_machine.h"
#include "role/records/role_sp.h"
#include "role/tables/role_trait.h"

namespace Vellmoor {

using namespace XiaKeExtension;

namespace {

using Trait = Shared<RoleTraitSP>;

std::optional<RoleTraitSeries> SeriesOf(const RoleTraitSP& trait, std::string_view name) {
    auto row = TraitData(trait);
    if (!row) return std::nullopt;
    for (const auto& series : row->Series()) {
        if (series.name == name) return series;
    }
    return std::nullopt;
}

Trait MakeTrait(const RoleTrait& row, RoleTraitPermission permission) {
    auto trait = MakeShared<RoleTraitSP>();
    trait->InitBind();
    trait->Key = Text(row.key);
    trait->TraitPermission = permission;
    // A duration is set just for states that can end; other traits keep the one they were made
    // with.
    bool ends = row.TraitType() == RoleTraitType::State &&
                row.DurationType() != RoleTraitStateDurationType::Constance;
    if (ends) trait->Duration = row.DurationValue();
    if (row.TraitType() == RoleTraitType::Skill) trait->Exp = 0;
    return trait;
}

struct Rival {
    Trait trait;
    RoleTraitSeries series;  // the newcomer's place in the series that both belong to
};
// Of the newcomer's series only the first one counts in which the role has a trait.
std::optional<Rival> FindRival(const RoleSP& role, const RoleTrait& newcomer) {
    for (const auto& series : newcomer.Series()) {
        if (auto trait = GetRoleTraitSPMatchSeries(role, series.name)) return Rival{trait, series};
    }
    return std::nullopt;
}

}  // namespace

// --- What there is ---

const Traits& XiaKeExtension::GetRoleTraits(const RoleSP& role) {
    return role.RoleTraitList.Get();
}
Traits XiaKeExtension::GetRoleTraits(const RoleSP& role, RoleTraitPermission permission) {
    // This is a copy, so the filter below leaves the role's own list alone.
    Traits traits = role.RoleTraitList.Get();
    std::erase_if(traits, [&](const auto& trait) { return trait->TraitPermission.Get() != permission; });
    return traits;
}
Trait XiaKeExtension::GetRoleTrait(const RoleSP& role, std::string_view key) {
    return FindByKey(role.RoleTraitList, key);
}
bool XiaKeExtension::HasTrait(const RoleSP& role, std::string_view key) {
    return static_cast<bool>(GetRoleTrait(role, key));
}
Trait XiaKeExtension::GetRoleTraitSPMatchSeries(const RoleSP& role, std::string_view series) {
    // The first match in list order wins, and a trait without a row matches no series.
    return FindFirst(role.RoleTraitList,
                     [&](const RoleTraitSP& trait) { return SeriesOf(trait, series).has_value(); });
}

Row<RoleTrait> XiaKeExtension::TraitData(const RoleTraitSP& trait) {
    return ConfigTable::Get<RoleTrait>(trait.Key);
}
int32_t XiaKeExtension::SeriesStrength(const RoleTraitSP& trait, std::string_view series) {
    auto own = SeriesOf(trait, series);
    return own ? own->strength : 0;
}

// --- How they come and go ---

void XiaKeExtension::AddTrait(RoleSP& role, const Trait& trait) {
    // Neither a duplicate nor a rival is looked for here; GainTrait does that before it adds.
    role.RoleTraitList.push_back(trait);
    EffectsChanged(role);
}

void XiaKeExtension::AddTrait(RoleSP& role, std::string_view key, RoleTraitPermission permission) {
    if (auto row = RoleTrait::GetTrait(key)) AddTrait(role, MakeTrait(*row, permission));
}

bool XiaKeExtension::GainTrait(RoleSP& role, std::string_view key, RoleTraitPermission permission) {
    if (HasTrait(role, key)) return false;
    auto row = RoleTrait::GetTrait(key);
    if (!row) return false;
    auto rival = FindRival(role, *row);
    if (!rival) {
        AddTrait(role, key, permission);
        GameDebug::Log("获得特性：" + row->key);
        return true;
    }

    const auto& [trait, series] = *rival;
    auto names = [&](const char* between) { return row->key + between + trait->Key.Get(); };
    GameDebug::Log("发现相同系别的特性：" + trait->Key);
    int32_t strength = SeriesStrength(*trait, series.name);
    // Size decides here, not sign: 3 replaces 2 and also -2.
    if (std::abs(series.strength) > std::abs(strength)) {
        // Taken from the list directly, because AddTrait calls EffectsChanged right after;
        // RemoveTrait would call it once more in between.
        role.RoleTraitList.Remove(trait);
        AddTrait(role, key, permission);
        GameDebug::Log("投放特性系别[" + series.name + "]强度大于原来特性，进行覆盖！：" + names("——>"));
        return true;
    }
    // Same strength and same sign: 2 joins 2 and both stay.
    if (series.strength == strength) {
        AddTrait(role, key, permission);
        GameDebug::Log("投放特性不能覆盖原有特性,与原有同系别特性共存" + names("========"));
        return true;
    }
    // 2 against -2 is refused with a message. Anything weaker, such as 1 or -1 against 2, is
    // refused without one.
    if (series.strength == -strength)
        GameDebug::Log("投放特性不能覆盖原有特性，且不能共存" + names("XXXX—>"));
    return false;
}

void XiaKeExtension::RemoveTrait(RoleSP& role, std::string_view key) {
    if (auto trait = GetRoleTrait(role, key)) RemoveTraits(role, {trait});
}

// Takes out the whole batch before EffectsChanged runs once. The traits must be a separate list:
// GetRoleTraits without a permission returns the role's own, which would change under the loop.
void XiaKeExtension::RemoveTraits(RoleSP& role, const Traits& traits) {
    for (const auto& trait : traits) {
        role.RoleTraitList.Remove(trait);
        GameDebug::Log("成功移除特性：" + trait->Key);
    }
    EffectsChanged(role);
}

Trait XiaKeExtension::RevealTrait(RoleSP& role, std::string_view key) {
    auto trait = GetRoleTrait(role, key);
    // The pointer is shared with the role's list, so this changes the trait that the role has.
    if (trait) trait->TraitPermission = RoleTraitPermission::Public;
    return trait;
}

}  // namespace Vellmoor
