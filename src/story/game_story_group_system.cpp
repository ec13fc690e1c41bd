/*
 * Indexes the table's nodes by the key that leads to them, and records which nodes of a group the
 * player has reached. A group's name is itself such a key, so one index serves for roots and
 * followers alike. Finishing a node that isn't an End, or beginning a group in the XingXia state,
 * passes the row on to SelectStoryNodeHappenStory.
 */
#include "story/game_story_group_system.h"

#include "base/find.h"
#include "game/records/game_runtime_data.h"
#include "log/game_debug.h"
#include "persist/tables/config_table.h"
#include "story/following_stories.h"
#include "story/records/story_group_tree_record_sp.h"
#include "story/tables/story_group_node.h"

namespace Vellmoor {

void GameStoryGroupSystem::OnInit() {
    // Without this a second call would list every child twice.
    childrenOf_.clear();
    for (const auto& node : ConfigTable::GetAll<StoryGroupNode>())
        childrenOf_[node->headNodeEventKey].push_back(node->nodeEventKey);
}

std::vector<std::string> GameStoryGroupSystem::GetChildsForHeadNode(std::string_view head) const {
    auto children = childrenOf_.find(head);
    return children == childrenOf_.end() ? std::vector<std::string>() : children->second;
}

Row<StoryGroupNode> GameStoryGroupSystem::GetStoryGroupRoot(std::string_view groupName) const {
    auto nodes = GetChildsForHeadNode(groupName);
    // Where several nodes hang under the group's name, the first one read from the table is the
    // root.
    if (!nodes.empty()) return GetStoryGroupNode(nodes[0]);
    GameDebug::LogError("故事组根节点为空：" + std::string(groupName));
    return nullptr;
}

Row<StoryGroupNode> GameStoryGroupSystem::GetStoryGroupNode(std::string_view key) {
    return ConfigTable::Get<StoryGroupNode>(key);
}

Shared<StoryGroupTreeRecordSP> GameStoryGroupSystem::GetStoryGroupRecord(std::string_view groupName) const {
    return FindFirst(GameRuntimeData::Instance()->StoryGroupTreeRecordList,
                     [&](const auto& record) { return record.RootKey.Get() == groupName; });
}

void GameStoryGroupSystem::AddStoryGroupRecord(std::string_view groupName) {
    auto root = GetStoryGroupRoot(groupName);
    if (!root) return;  // nobody could ever look at it
    auto record = MakeShared<StoryGroupTreeRecordSP>();
    record->RootKey = Text(groupName);
    // Listed before a story is chosen, so that GetStoryGroupRecord already finds the group by
    // then.
    GameRuntimeData::Instance()->StoryGroupTreeRecordList.push_back(record);
    GameDebug::Log("添加一个事件组：" + std::string(groupName));
    if (GameRuntimeData::Instance()->LastRunGameState == GameStatus::XingXia)
        SelectStoryNodeHappenStory(*root);
}

void GameStoryGroupSystem::AddStoryGroupNode(std::string_view groupName, std::string_view node) {
    auto record = GetStoryGroupRecord(groupName);
    auto row = GetStoryGroupNode(node);
    // A node counts once: a repeated call ends here and chooses no further story.
    if (!record || !row || record->finishNodeDic->ContainsKey(node)) return;
    // The key alone tells that the node was reached; the check above doesn't look at the value.
    record->finishNodeDic->Set(node, "add");
    if (row->NodeType() == StoryGroupNodeType::End)
        record->IsFinish = true;
    else
        SelectStoryNodeHappenStory(*row);
}

}  // namespace Vellmoor
