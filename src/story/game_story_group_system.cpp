#include "story/game_story_group_system.h"

#include "base/not_built.h"
#include "story/records/story_group_tree_record_sp.h"

namespace Vellmoor {

Shared<StoryGroupTreeRecordSP> GameStoryGroupSystem::GetStoryGroupRecord(std::string_view groupName) const {
    NotBuilt("GameStoryGroupSystem.GetStoryGroupRecord", {groupName});
    return nullptr;
}

void GameStoryGroupSystem::AddStoryGroupRecord(std::string_view groupName) {
    NotBuilt("GameStoryGroupSystem.AddStoryGroupRecord", {groupName});
}

void GameStoryGroupSystem::AddStoryGroupNode(std::string_view groupName, std::string_view node) {
    NotBuilt("GameStoryGroupSystem.AddStoryGroupNode", {groupName, node});
}

}  // namespace Vellmoor
