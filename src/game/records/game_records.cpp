// Where the records learn the classes of their children, so that their headers need none of them.
#include "adventure/records/location_explore_tree_sp.h"
#include "adventure/records/xx_map_interaction_sp.h"
#include "adventure/records/xx_story_event_sp.h"
#include "articles/records/article_instance_sp.h"
#include "game/records/game_runtime_data.h"
#include "game/records/game_save_file_sp.h"
#include "game/records/screen_play_time_sp.h"
#include "role/records/role_sp.h"
#include "script/records/game_memeory_data.h"
#include "script/records/game_record_flag_sp.h"
#include "script/records/game_script_delay_machine.h"
#include "sect/records/faction_sp.h"
#include "sect/records/hallvar_liu_pai_template_sp.h"
#include "sect/records/hallvar_state_sp.h"
#include "sect/records/hallvar_wu_xue_sp.h"
#include "sect/records/lineage_mission_sp.h"
#include "sect/records/strategy_tree_sp.h"
#include "story/records/game_story_note_sp.h"
#include "story/records/story_group_tree_record_sp.h"
#include "territory/records/building_plan_sp.h"
#include "territory/records/territory_location_scene_sp.h"
#include "territory/records/work_project_sp.h"
#include "travel/records/travel_global_sp.h"

namespace Vellmoor {

GameRuntimePool::GameRuntimePool() = default;
GameRuntimeData::GameRuntimeData() = default;
GameSaveFileSP::GameSaveFileSP() = default;

}  // namespace Vellmoor
