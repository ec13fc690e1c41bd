// Where the records learn the classes of their children, so that their headers need none of them.
#include "script/records/game_record_flag_sp.h"
#include "story/records/game_story_note_sp.h"
#include "story/records/story_group_tree_record_sp.h"
#include "story/records/theater_sp.h"

namespace Vellmoor {

GameStoryNoteSP::GameStoryNoteSP() = default;
StoryGroupTreeRecordSP::StoryGroupTreeRecordSP() = default;
TheaterSP::TheaterSP() = default;

}  // namespace Vellmoor
