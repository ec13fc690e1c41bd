// Where the records learn the classes of their children, so that their headers need none of them.
#include "adventure/records/location_explore_tree_sp.h"
#include "adventure/records/xx_map_interaction_sp.h"
#include "adventure/records/xx_story_event_sp.h"
#include "game/records/screen_play_time_sp.h"

namespace Vellmoor {

LocationExploreTreeSP::LocationExploreTreeSP() = default;
XXMapInteractionSP::XXMapInteractionSP() = default;
XXMapLocationSP::XXMapLocationSP() = default;
XXMapInteracionOverFeedbackRecordSP::XXMapInteracionOverFeedbackRecordSP() = default;
XXStoryEventSP::XXStoryEventSP() = default;
XXStoryDayLineSP::XXStoryDayLineSP() = default;
StoryProgressSP::StoryProgressSP() = default;
StoryFutureRecordSP::StoryFutureRecordSP() = default;

}  // namespace Vellmoor
