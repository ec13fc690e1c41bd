// What may depend on a role's ties to others, and on what it has become: traits, skills and arts.
#include "app/core/systems/zr_game_system_manager.h"
#include "articles/records/article_instance_sp.h"
#include "arts/records/wu_xue_sp.h"
#include "arts/tables/wu_xue_table.h"
#include "role/records/role_relation_table_sp.h"
#include "role/records/role_sp.h"
#include "role/records/role_trait_sp.h"
#include "role/relations/relation_texts.h"
#include "role/tables/role_trait.h"
#include "role/xiake_extension.h"
#include "role/xiake_system.h"
#include "script/commands/all_commands.h"

namespace Vellmoor {

namespace {

using namespace XiaKeExtension;

// Returns a reference, so nobody must be caught first: the dereference counts on FailLine not
// coming back. Conditions that would rather answer false for an unknown role test the Somebody
// themselves and don't call this.
const RoleSP& Needed(const Somebody& somebody) {
    if (!somebody) FailLine("没有找到对应的角色数据：" + somebody.key);
    return *somebody.role;
}

// Adds up the products of both strengths over the tags that the two share; a tag that only one of
// them has adds nothing. With {a: 2, b: 3} against {a: 4, c: 5} the sum is 2 * 4 = 8, and with no
// common tag it is 0.
int32_t HobbiesInCommon(const RoleSP& role, const RoleSP& other) {
    int32_t sum = 0;
    auto others = GetHobbyDic(other), own = GetHobbyDic(role);
    for (const auto& [tag, strength] : own) {
        if (const auto* same = others.Find(tag)) sum += strength * *same;
    }
    return sum;
}

bool MayLove(RoleSP& role, Somebody other) {
    if (!other) return false;
    // Between the sexes no trait is asked for. Within one sex only the trait of the first role
    // counts, so the answer can change when the two are swapped.
    if (IsMale(role) != IsMale(*other.role)) return true;
    return HasTrait(role, IsMale(role) ? "Sys龙阳之好" : "Sys百合之好");
}

// Reads the table that the first role keeps about the second, not the other way round, so the
// order of arguments matters. No table means no relation of any kind.
bool IsRelated(const RoleSP& role, const RoleSP& other, const std::string& kind) {
    auto relation = GetRelationTable(role, other.Key);
    return relation && CheackIsRalationShipType(*relation, kind);
}

// Here the members' own tables are asked about the role. RelationsOf goes the other way and counts
// the role's tables, whomever they are about, so the two counts may differ.
int32_t MembersRelatedTo(const RoleSP& role, const std::string& kind) {
    return static_cast<int32_t>(
        std::ranges::count_if(System<XiaKeSystem>().GetXiaKeMembers(),
                              [&](const auto& member) { return IsRelated(*member, role, kind); }));
}

int32_t RelationsOf(const RoleSP& role, const std::string& kind) {
    return static_cast<int32_t>(std::ranges::count_if(
        role.RelationTableList, [&](const auto& table) { return CheackIsRalationShipType(*table, kind); }));
}

// A skill without its level means any level.
bool IsLearning(RoleSP& role, Written<"{RoleTrait}|{RoleTrait ~L1}"> skill) {
    auto learning = GetLearningSkill(role);
    // Must come before the comparison, or an empty skill would match somebody who is learning
    // nothing.
    if (learning.empty()) return false;
    bool hasLevel = skill.find('L') != std::string::npos;
    // While "XL2" is being learned, "X" is compared with "X" and holds, but "XL1" is compared with
    // the whole "XL2" and doesn't. Where the learned key has no L, find gives npos and substr
    // keeps all of it.
    return skill == (hasLevel ? learning : learning.substr(0, learning.find('L')));
}

}  // namespace

std::vector<Command> RoleTiesConditions() {
    return {
        Command("CDTxiakeHobbyDeviation",
                [](RoleSP& role, Somebody other, Comparison compare, int32_t number) {
                    // The test for nobody comes first because the right side dereferences the
                    // role. An unknown role makes the condition false, whatever the comparison.
                    return other && compare(HobbiesInCommon(role, *other.role), number);
                }),
        Command("CDTRoleLikesArticle",
                [](RoleSP& role, Something what, Comparison compare, int32_t liking) {
                    return what && compare(GetArticleHobby(role, *what.article), liking);
                }),
        Command("CDTxiakeOrientationWithSb", MayLove),
        Command("CDTHasRelationShipAsAny",
                [](RoleSP& role, RelationKind kind, Comparison compare, int32_t count) {
                    // A count of 0 is compared like every other number, so a line can also ask
                    // that no member has such a relation.
                    return compare(MembersRelatedTo(role, kind), count);
                }),
        Command("CDTHasRelationShipWithAny",
                [](RoleSP& role, RelationKind kind, Comparison compare, int32_t count) {
                    return compare(RelationsOf(role, kind), count);
                }),
        Command("CDTRelationshipWithSb",
                [](RoleSP& role, Somebody other, RelationKind kind) {
                    return IsRelated(role, Needed(other), kind);
                }),
        Command("CDTRelationNumberWithSb",
                [](RoleSP& role, Somebody other, Comparison compare, int32_t number) {
                    const auto& key = Needed(other).Key.Get();
                    // Without a table the answer is false before a number is compared. So "less
                    // than 10" doesn't hold for two who have no relation at all, even if their
                    // number would count as 0.
                    return GetRelationTable(role, key) && compare(GetRelationNumberWithSb(role, key), number);
                }),
        Command("CDTLikesSbBest",
                [](RoleSP& role, Somebody other) { return WhoLikesBest(Needed(other)).Get() == &role; }),
        Command("CDTIsAtOddsWithSb",
                [](RoleSP& role, Somebody other) { return IsAtOdds(role, Needed(other)); }),
        Command("CDTHasRoleTalent",
                [](RoleSP& role, RowKey<RoleTrait> trait) { return HasTrait(role, trait); }),
        Command("CDTTraitPermission",
                [](RoleSP& role, RowKey<RoleTrait> key, Written<"-1|0|1"> permission) {
                    auto trait = GetRoleTrait(role, key);
                    // A trait that the role lacks fails for each permission, 0 included: lacking
                    // it isn't the same as having it with permission 0.
                    return trait &&
                           trait->TraitPermission == static_cast<RoleTraitPermission>(ReadInt(permission));
                }),
        Command("CDTHasTraitMatchSerie",
                [](RoleSP& role, std::string series) {
                    return GetRoleTraitSPMatchSeries(role, series) != nullptr;
                }),
        Command("CDTTraitSeriesStrength",
                [](RoleSP& role, std::string series, Comparison compare, int32_t strength) {
                    auto trait = GetRoleTraitSPMatchSeries(role, series);
                    // Having no trait of the series doesn't count as strength 0; it is false even
                    // when the line asks for less than some strength.
                    return trait && compare(SeriesStrength(*trait, series), strength);
                }),
        Command("CDTLearnSkill", IsLearning),
        Command("CDTHasSkillMatchType",
                [](RoleSP& role, SkillKey skill) { return GetSkillMatchSkillKey(role, skill) != nullptr; }),
        Command("CDTRoleHasWuXue", [](RoleSP& role, RowKey<WuXueTable> art) { return HasWuXue(role, art); }),
        Command("CDTRoleLearningWuXue",
                [](RoleSP& role, RowKey<WuXueTable> art) { return GetLearningWuXue(role) == art; }),
        Command("CDTRoleHasWuXueState",
                [](RoleSP& role, RowKey<WuXueTable> key, WuXueSPState state) {
                    auto art = GetWuXue(role, key);
                    // An art that the role doesn't have is in no state, so the condition is false
                    // for whichever state is asked.
                    return art && art->WuXueState == state;
                }),
    };
}

}  // namespace Vellmoor
