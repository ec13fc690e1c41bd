// Why a role thinks of somebody as it does: the player reads each trait that has a part in it.
#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "base/utf8.h"
#include "game/texts/display_texts.h"
#include "role/attributes/trigger_machine.h"
#include "role/attributes/xia_ke_attribute.h"
#include "role/records/role_relation_table_sp.h"
#include "role/records/role_sp.h"
#include "role/relations/relations.h"
#include "role/traits/traits.h"
#include "role/xiake_system.h"
#include "script/effects/game_script_trigger_machine.h"
#include "util/common/vellmoor_game_utility.h"

namespace Vellmoor {

using namespace XiaKeExtension;

namespace {

struct Trait {
    Row<RoleTrait> row;
    bool isKnown;  // to the player
};

// What nobody has noticed yet counts, too, but keeps its name.
std::string Line(const RoleSP& bearer, const Trait& trait, int32_t number) {
    // A hidden trait still shows its bearer, its type and its number; only the name is replaced.
    return Format("------{0}的{1}<color=red>{2}</color>：{3}",
                  {bearer.Name(), VellmoorGameUtility::RoleTraiteTypetoChinese(trait.row->TraitType()),
                   trait.isKnown ? std::string(trait.row->name) : "还看不透",
                   VellmoorGameUtility::StringNumber(number)});
}

// What the trait itself brings with all others. Nothing where it has no such effect.
std::optional<int32_t> Balance(const RoleTrait& trait, const char* add, const char* decrease) {
    // A machine of its own is filled for each trait, so the sums hold nothing of the bearer's
    // other traits.
    if (trait.effectScripts.empty()) return std::nullopt;
    GameScriptTriggerMachine machine;
    machine.AddTriggerLines(Split(trait.effectScripts, "\n"));
    // Nothing and 0 are different answers: a trait with neither trigger gets no line, while one
    // that adds 5 and takes 5 is shown with 0.
    if (!machine.HasTrigget(add) && !machine.HasTrigget(decrease)) return std::nullopt;
    return machine.GetTriggersSumInt(add) - machine.GetTriggersSumInt(decrease);
}

std::vector<Trait> TraitsOf(const RoleSP& role) {
    std::vector<Trait> traits;
    for (const auto& trait : role.RoleTraitList) {
        // Traits without a row are left out here, so the callers can use the row unchecked. Only
        // Public counts as known; a trait that is still WaitePublic is listed as hidden.
        if (auto row = TraitData(*trait))
            traits.push_back({row, trait->TraitPermission.Get() == RoleTraitPermission::Public});
    }
    return traits;
}

}  // namespace

std::string XiaKeExtension::GetRelationNumberDetailWithSb(RoleSP& role, std::string_view memberKey) {
    auto relation = GetRelationTable(role, memberKey);
    if (!relation) return "";

    std::vector<std::string> lines;
    for (const auto& trait : TraitsOf(role)) {
        // The role's own traits are asked how he feels about all others; those of the other,
        // further down, how all others feel about him.
        auto number = Balance(*trait.row, "TRGT1roleRelationWithAllSbAdd", "TRGT1roleRelationWithAllSbDecr");
        if (number) lines.push_back(Line(role, trait, *number));
    }

    auto other = System<XiaKeSystem>().GetGlobalXiaKeForKey(memberKey);
    // If the other can't be found, this runs over an empty list, and the role's own traits and the
    // stored number are still told.
    for (const auto& trait : other ? TraitsOf(*other) : std::vector<Trait>()) {
        auto number = Balance(*trait.row, "TRGT1roleRelationFromAllSbAdd", "TRGT1roleRelationFromAllSbDecr");
        if (number) lines.push_back(Line(*other, trait, *number));
        // One trait of the other can give two lines: what it brings with everybody, and what this
        // role makes of that very trait. The second is left out at 0.
        int32_t liking = XiaKeAttr(role).RelationWithTraitReward(trait.row->name);
        if (liking != 0) lines.push_back(Line(*other, trait, liking));
    }

    // The stored number, without any share of the traits. The total in the heading comes from
    // GetRelationNumberWithSb, which adds theirs.
    lines.push_back(Format("------社交因素：{0}", {relation->RelationNumber}));
    return Format("<size=26><color=#070400>{0}对{1}的好感：{2}</color></size>\n{3}",
                  {role.Name(), other ? other->Name() : std::string(memberKey),
                   GetRelationNumberWithSb(role, memberKey), Join(lines, "\n")});
}

}  // namespace Vellmoor
