/*
 * Keeps one list that ties a table's node name to its row type, and hands it to the framework in
 * two shapes. ProtoBufTypes gives the types alone and XMLBeanMaps gives the names with their
 * types; since both draw on Tables(), they agree in content and order without further care.
 * LoadConfigTableData stands apart from the list and fetches the table data as one binary string.
 * The overrides keep no state in the object, so they may be called in any order, and the list is
 * built by whichever of the first two runs first.
 */
#include "game/tables/kt_config_table_init_helper.h"

#include "adventure/tables/location_explore_tree_table.h"
#include "adventure/tables/story_event_construction.h"
#include "adventure/tables/xx_map_interaction_table.h"
#include "adventure/tables/xx_map_location_table.h"
#include "articles/tables/article_affix_table.h"
#include "articles/tables/article_composition_table.h"
#include "articles/tables/article_table.h"
#include "arts/tables/wu_xue_ao_yi_table.h"
#include "arts/tables/wu_xue_feature_table.h"
#include "arts/tables/wu_xue_table.h"
#include "battle/tables/battle_action_config.h"
#include "battle/tables/battle_clip_table.h"
#include "battle/tables/battle_field_config_table.h"
#include "battle/tables/battle_team_config_table.h"
#include "env/kt_engine_env.h"
#include "game/tables/element_sets.h"
#include "game/tables/game_key_value_config_table.h"
#include "resource/patches/binary_resource_loader.h"
#include "role/tables/behavior_event_table.h"
#include "role/tables/behavior_filtrate_table.h"
#include "role/tables/first_impression_table.h"
#include "role/tables/relation_desc_table.h"
#include "role/tables/role_state_line.h"
#include "role/tables/role_state_table.h"
#include "role/tables/role_structure_table.h"
#include "role/tables/role_trait.h"
#include "role/tables/simple_behavior_event_table.h"
#include "role/tables/xia_ke_experience_select_table.h"
#include "script/tables/game_script_format.h"
#include "sect/tables/faction_table.h"
#include "sect/tables/hallvar_state_table.h"
#include "sect/tables/lineage_mission_table.h"
#include "sect/tables/lineage_point_project_table.h"
#include "sect/tables/sheng_wang_levels_table.h"
#include "sect/tables/strategy_tree_table.h"
#include "sect/tables/transaction_table.h"
#include "story/tables/competition_table.h"
#include "story/tables/face_table.h"
#include "story/tables/game_story_note_table.h"
#include "story/tables/global_action_event.h"
#include "story/tables/li_hui_config_table.h"
#include "story/tables/role_talk_table.h"
#include "story/tables/simple_select_xia_ke_config.h"
#include "story/tables/story_group_node.h"
#include "story/tables/theater_movie_table.h"
#include "territory/tables/build_entity.h"
#include "territory/tables/build_team_table.h"
#include "territory/tables/building_structure.h"
#include "territory/tables/geographical_structure.h"
#include "territory/tables/location_group_table.h"
#include "territory/tables/territory_build_extension_table.h"
#include "territory/tables/territory_build_feature.h"
#include "territory/tables/territory_location_interaction_table.h"
#include "territory/tables/territory_scene_table.h"
#include "territory/tables/work_project_table.h"
#include "travel/tables/travel_config.h"
#include "travel/tables/travel_explore_rate_table.h"
#include "travel/tables/travel_explore_shop_table.h"
#include "travel/tables/travel_global_config.h"
#include "travel/tables/travel_task_table.h"
#include "travel/tables/travel_terrain_element.h"
#include "travel/tables/travel_terrain_element_interaction.h"

namespace Vellmoor {

namespace {

// In the order that numbers the classes in table files: a new one comes last.
const std::vector<TypeNode>& Tables() {
    // A row's place here counts as much as its contents. ElementSets is at index 0,
    // StoryEventConstruction at 1 and StoryGroupNode at 2; taking out the second, or sorting the
    // list, would move StoryGroupNode to another place and so give it another number than the one
    // in table files already written. The names follow no single rule of case (wuxue_featureTable,
    // strategy_tree_Table, xxMap_location_table), so they can't be worked out from the class name
    // and have to be kept letter for letter. A new class also needs its header among the includes
    // above, because RowType::Of takes the type itself.
    static const std::vector<TypeNode> tables = {
        {"element_sets", RowType::Of<ElementSets>()},
        {"storyevent_construction", RowType::Of<StoryEventConstruction>()},
        {"story_group_node", RowType::Of<StoryGroupNode>()},
        {"travel_terrainElement_interaction", RowType::Of<TravelTerrainElementInteraction>()},
        {"travel_terrainElement", RowType::Of<TravelTerrainElement>()},
        {"travel_config", RowType::Of<TravelConfig>()},
        {"travel_global_config", RowType::Of<TravelGlobalConfig>()},
        {"travel_task", RowType::Of<TravelTaskTable>()},
        {"travel_explore_rate", RowType::Of<TravelExploreRateTable>()},
        {"travel_explore_rate_node", RowType::Of<TravelExploreRateNode>()},
        {"travel_explore_shop", RowType::Of<TravelExploreShopTable>()},
        {"travel_explore_shop_items", RowType::Of<TravelExploreShopItems>()},
        {"game_script_format", RowType::Of<GameScriptFormat>()},
        {"role_structure_table", RowType::Of<RoleStructureTable>()},
        {"role_trait", RowType::Of<RoleTrait>()},
        {"behavior_event_table", RowType::Of<BehaviorEventTable>()},
        {"behavior_filtrate_table", RowType::Of<BehaviorFiltrateTable>()},
        {"building_structure", RowType::Of<BuildingStructure>()},
        {"build_entity", RowType::Of<BuildEntity>()},
        {"geographical_structure", RowType::Of<GeographicalStructure>()},
        {"shengwang_lvs_table", RowType::Of<ShengWangLevelsTable>()},
        {"territory_build_feature", RowType::Of<TerritoryBuildFeature>()},
        {"territory_build_extension_table", RowType::Of<TerritoryBuildExtensionTable>()},
        {"territory_scene_table", RowType::Of<TerritorySceneTable>()},
        {"build_team_table", RowType::Of<BuildTeamTable>()},
        {"role_state_line", RowType::Of<RoleStateLine>()},
        {"role_state_table", RowType::Of<RoleStateTable>()},
        {"territory_location_interaction_table", RowType::Of<TerritoryLocationInteractionTable>()},
        {"theater_movie_table", RowType::Of<TheaterMovieTable>()},
        {"gamekey_value_config_table", RowType::Of<GameKeyValueConfigTable>()},
        {"article_table", RowType::Of<ArticleTable>()},
        {"article_affix_table", RowType::Of<ArticleAffixTable>()},
        {"article_composition_table", RowType::Of<ArticleCompositionTable>()},
        {"transaction_table", RowType::Of<TransactionTable>()},
        {"wuxue_table", RowType::Of<WuXueTable>()},
        {"wuxue_featureTable", RowType::Of<WuXueFeatureTable>()},
        {"wuxue_aoyi_table", RowType::Of<WuXueAoYiTable>()},
        {"global_action_event", RowType::Of<GlobalActionEvent>()},
        {"hallvar_state_table", RowType::Of<HallvarStateTable>()},
        {"lineage_pointProject_table", RowType::Of<LineagePointProjectTable>()},
        {"battlefield_config_table", RowType::Of<BattleFieldConfigTable>()},
        {"battle_team_config_table", RowType::Of<BattleTeamConfigTable>()},
        {"battle_action_config", RowType::Of<BattleActionConfig>()},
        {"game_storyNote_table", RowType::Of<GameStoryNoteTable>()},
        {"relation_descTable", RowType::Of<RelationDescTable>()},
        {"lineage_mission_table", RowType::Of<LineageMissionTable>()},
        {"simple_selectXiaKe_config", RowType::Of<SimpleSelectXiaKeConfig>()},
        {"work_project_table", RowType::Of<WorkProjectTable>()},
        {"location_exploreTree_table", RowType::Of<LocationExploreTreeTable>()},
        {"location_group_table", RowType::Of<LocationGroupTable>()},
        {"simple_behaviorEvent_table", RowType::Of<SimpleBehaviorEventTable>()},
        {"xiake_experienceSelect_table", RowType::Of<XiaKeExperienceSelectTable>()},
        {"xxMap_location_table", RowType::Of<XXMapLocationTable>()},
        {"xx_mapInteraction_table", RowType::Of<XXMapInteractionTable>()},
        {"faction_table", RowType::Of<FactionTable>()},
        {"competition_table", RowType::Of<CompetitionTable>()},
        {"strategy_tree_Table", RowType::Of<StrategyTreeTable>()},
        {"lihui_config_table", RowType::Of<LiHuiConfigTable>()},
        {"role_talk_table", RowType::Of<RoleTalkTable>()},
        {"face_table", RowType::Of<FaceTable>()},
        {"first_impression_table", RowType::Of<FirstImpressionTable>()},
        {"battle_clip_table", RowType::Of<BattleClipTable>()},
    };
    // The list is a function static: it is built once, on the first call, and lives until the
    // program ends, so the reference stays valid for callers. Being const, it can't be reordered
    // by one of them.
    return tables;
}

}  // namespace

// Walks the shared list and copies out the type of each pair, leaving the name behind. The order
// is kept, so the type at index n here belongs to the name at index n of XMLBeanMaps: index 0 is
// ElementSets in both. Don't filter or sort here, or the two results would no longer match, and
// the numbers that come from this order would change with them.
std::vector<RowType> KTConfigTableInitHelper::ProtoBufTypes() const {
    std::vector<RowType> types;
    for (const auto& [node, type] : Tables()) types.push_back(type);
    return types;
}

// Returns a copy of the whole list, since the result is a value and not a reference. A caller may
// change what it gets without touching the shared list or a later call's result, but pays for
// copying the names each time, so it is better kept than asked for in a loop.
std::vector<TypeNode> KTConfigTableInitHelper::XMLBeanMaps() const {
    return Tables();
}

// Passes on the loader's result as it is; nothing is parsed or checked here. The result is an
// optional, so a caller has to look whether it holds data before using it.
std::optional<std::string> KTConfigTableInitHelper::LoadConfigTableData() const {
    return BinaryResourceLoader::LoadBinary(KTEngineEnv::CEValuesPath, true);
}

}  // namespace Vellmoor
