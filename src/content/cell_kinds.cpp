/*
 * Builds the one table of what may stand in the braces of a cell form. A kind either has a test
 * that the text must pass or a set of names to be found in; some bring a phrase for what is
 * expected. GameCellKinds() writes the kinds with tests and a few lists of names by hand, and
 * AddMembersOf() adds the enumerations, each under its own name. CellKind::Has() then answers for
 * both sorts.
 */
#include "content/cell_kinds.h"

#include <algorithm>
#include <set>

#include "adventure/tables/story_event_construction.h"
#include "adventure/tables/xx_map_interaction_table.h"
#include "articles/tables/article_composition_table.h"
#include "articles/tables/article_table.h"
#include "arts/records/wu_xue_sp.h"
#include "arts/tables/wu_xue_ao_yi_table.h"
#include "base/format.h"
#include "base/numbers.h"
#include "base/utf8.h"
#include "battle/tables/battle_field_config_table.h"
#include "role/records/role_sp.h"
#include "role/tables/role_trait.h"
#include "script/flags/record_flag_text.h"
#include "sect/records/faction_sp.h"
#include "sect/tables/hallvar_state_table.h"
#include "sect/tables/lineage_mission_table.h"
#include "sect/tables/strategy_tree_table.h"
#include "sect/tables/transaction_table.h"
#include "story/tables/story_group_node.h"
#include "territory/tables/building_structure.h"
#include "territory/tables/territory_build_extension_table.h"
#include "territory/tables/territory_build_feature.h"
#include "territory/tables/territory_location_interaction_table.h"
#include "travel/tables/travel_config.h"
#include "travel/tables/travel_global_config.h"
#include "travel/tables/travel_terrain_element.h"
#include "travel/tables/travel_terrain_element_interaction.h"

namespace Vellmoor {

namespace {

template <NamedEnum... Enumerations>
void AddMembersOf(CellKinds& kinds) {
    // The empty values serve only to choose the NamesOf() of each type; the pack unfolds to one
    // pointer for each enumeration.
    for (const EnumNames* names : {&NamesOf(Enumerations{})...}) {
        // operator[] makes the kind on its first member, without a test, so Has() falls back to
        // the names.
        for (const auto& member : names->Members()) kinds[names->Enumeration()].members.insert(member.name);
    }
}

// A text with places for values, as the game fills it.
bool IsPattern(std::string_view text) {
    try {
        // The values themselves don't matter; ten of them stand ready for the places "{0}" to
        // "{9}". A text that Format() throws on is refused.
        Format(text, {0, 0, 0, 0, 0, 0, 0, 0, 0, 0});
        return true;
    } catch (const std::exception&) {
        return false;
    }
}

// One that waits for something that the game tells of.
bool IsRecordFlag(std::string_view text) {
    // A flag passes only when the tags in its rows all have one of these keys; a single other key
    // refuses it.
    const std::set<std::string, std::less<>> told = {"DayPass", "MonthPass", "FlagKey", "SystemKey"};
    try {
        auto flag = CreateRecordFlagForStr(text);
        for (const auto& row : flag->RecordTagList) {
            for (const auto& tag : row->TagRow) {
                if (!told.contains(std::string(tag->TagKey))) return false;
            }
        }
        return true;
    } catch (const std::exception&) {
        return false;
    }
}

// Amounts of commands have no sign, and "2-5" draws one between both.
template <auto Parse>
bool IsAmount(std::string_view text) {
    // "5" gives one end and "5-8" two, each parsed on its own; "1-2-3" gives three and is refused.
    auto ends = Split(text, "-");
    return ends.size() <= 2 &&
           std::all_of(ends.begin(), ends.end(), [](const auto& end) { return Parse(end).has_value(); });
}

}  // namespace

bool CellKind::Has(std::string_view text) const {
    // The test goes before the names: a kind with fits never looks at its members.
    return fits ? fits(text) : members.contains(text);
}

const CellKinds& GameCellKinds() {
    // Built on the first call and kept until the program ends, so the reference stays valid; the
    // language lets one thread build it while others wait.
    static const CellKinds all = [] {
        // Entries with a function leave members empty and may add the phrase for what is expected;
        // those with .members are plain lists. "int" takes one number, while "number" also takes a
        // range like "5-8".
        CellKinds kinds = {
            {"text", {[](auto) { return true; }}},
            // Commas part the arguments of a script, so none of them may hold one.
            {"word",
             {[](auto text) { return text.find(',') == std::string_view::npos; },
              {},
              "text without a comma"}},
            {"speech",
             {[](auto text) { return text.find("〔") == std::string_view::npos; },
              {},
              "text with one face in front at most"}},
            {"pattern", {IsPattern, {}, "text that can be filled: mind its braces"}},
            {"recordFlag", {IsRecordFlag, {}, "flag that anything sets off"}},
            {"memory",
             {[](auto text) { return text.starts_with("[$") && text.ends_with(']'); },
              {},
              "key like [$Guest]"}},
            {"int", {[](auto text) { return ParseInt(text).has_value(); }, {}, "whole number"}},
            {"real", {[](auto text) { return ParseReal(text).has_value(); }, {}, "number"}},
            {"number", {IsAmount<ParseInt>, {}, "whole number like 5, nor a range like 5-8"}},
            {"realNumber", {IsAmount<ParseReal>, {}, "number like 0.5, nor a range like 0.5-2"}},
            // What is painted for battles.
            {"BattleGround",
             {.members = {"Marsh", "Gorge", "Temple", "Ridge", "Bamboo", "Inn", "Threshing", "Washing"}}},
            {"SectorAngle", {.members = {"60", "90", "120", "180"}}},
            {"FighterMove", {.members = {"stand", "run",    "be",     "back", "dead",  "sword", "lance",
                                         "hand",  "dart",   "bow",    "aim",  "lunge", "sweep", "turn",
                                         "lift",  "cleave", "gather", "kick", "leap",  "roll"}}},
            {"BattleEffect", {.members = {"剑光", "刀光", "枪风", "掌风", "音波", "鹤翼", "中毒", "眩晕"}}},
            {"comparison", {.members = {">", ">=", "=", "<=", "<"}}},
            {"change", {.members = {"+", "-", "=", "x"}}},
        };
        // Comes after the table above, so an enumeration that shared a name with an entry there
        // would add to its members instead of replacing them.
        AddMembersOf<ArticleCompositionTableType, ArticleType, AtcleInteractionType, BattleOverType,
                     BattleType, BuildingStructureType, CurrencyType, DurationMode, ElementType,
                     ExtensionTableNodeType, FactionRelation, FactionType, InteractionRetainModeType,
                     InteractionTableType, LineageMissionType, NodeType, OverlayMode, OwnerType,
                     RoleDriveState, RoleTraitStateDurationType, RoleTraitType, SkillTriggerType,
                     SkillUseRange, SkillUseTarget, StoryEventConstructionType, StoryGroupNodeResultType,
                     StoryGroupNodeType, TerrainType, TerritoryBuildFeatureType, TravelAnimationType,
                     TravelElementObjType, TravelRetainModeType, WuXueAoYiType, XiaKeHallvarPost,
                     WuXueSPState, XXMapInteractionType>(kinds);
        return kinds;
    }();
    return all;
}

}  // namespace Vellmoor
