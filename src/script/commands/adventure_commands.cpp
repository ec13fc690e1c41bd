// What changes the adventure map: its stories, its events, its places, and what the sect finds out and plans.
#include "adventure/explore_trees.h"
#include "adventure/map/xingxia_go_system.h"
#include "adventure/records/location_explore_tree_sp.h"
#include "adventure/records/xx_map_interaction_sp.h"
#include "adventure/stories/adventure_messages.h"
#include "adventure/stories/xingxia_system.h"
#include "adventure/tables/location_explore_tree_table.h"
#include "adventure/tables/story_event_construction.h"
#include "adventure/tables/xx_map_interaction_table.h"
#include "adventure/tables/xx_map_location_table.h"
#include "app/core/events/messages.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "game/records/runtime_data.h"
#include "log/game_debug.h"
#include "script/commands/all_commands.h"
#include "script/conditions.h"
#include "script/game_script_system.h"
#include "sect/records/faction_sp.h"
#include "sect/records/strategy_tree_sp.h"
#include "sect/standing/strategy_trees.h"
#include "sect/tables/faction_table.h"
#include "sect/tables/strategy_tree_table.h"
#include "story/game_story_group_system.h"
#include "story/tables/story_group_node.h"
#include "util/common/vellmoor_game_utility.h"
#include "world/game_world_system.h"

namespace Vellmoor {

namespace {

using Story = RowKey<StoryEventConstruction>;
using Event = RowKey<XXMapInteractionTable>;

XingXiaSystem& Stories() {
    return System<XingXiaSystem>();
}
XingXiaGoSystem& Map() {
    return System<XingXiaGoSystem>();
}

// Decides for future and prepared stories whether the map must take notice of them at once.
bool IsOnTheMap() {
    return RuntimeData::Instance()->LastRunGameState() == GameStatus::XingXia;
}

void AddFutureStory(Story key, int32_t days) {
    // The row is tested first, because both other tests look into it. The conditions are judged
    // when the line runs, whatever number of days is written. A story that fails them is only
    // logged, and the script goes on.
    auto story = StoryEventConstruction::GetStoryEvent(key);
    if (!story || !ConditionsHold(story->happenConditions) ||
        !Stories().CheackXXStoryHappenModeEnable(*story))
        return GameDebug::Log("未来事件不满足触发条件，无法添加：" + key);
    Stories().AddFutureEventRecord(key, days);
    // Comes after the record is added, so that the match can find the new story too.
    if (IsOnTheMap()) Stories().AddMatchCurrentXunRecordStory();
}

void AddPreparedStory(Story key, std::optional<int32_t> wait) {
    if (wait) {
        // The written wait is passed for both numbers, so that 3 becomes 3 and 3. Without one, the
        // choice is left to AddPrepareStoryEvent.
        Stories().AddPrepareStoryEvent(key, Sign::Becomes, *wait, *wait);
    } else {
        Stories().AddPrepareStoryEvent(key);
    }
    if (IsOnTheMap()) Tell(InitUIPrepareBoxs());
}

// The event comes into being only if there is somebody or something that it can be about.
template <class Create>
void AddEvent(const Event& key, Create create) {
    // The conditions are tested before create runs, so that an event that may not happen is not
    // even made.
    if (!ConditionsHold(XXMapInteractionTable::GetTable(key)->extractConditions))
        return GameDebug::LogWarning("(添加失败)地图交互事件不满足触发条件，无法添加：" + key);
    auto event = create();
    if (!event) return GameDebug::LogWarning("(添加失败)地图交互事件没有可执行对象：" + key);
    // The target is set before the event goes onto the map. An event that is turned down here is
    // dropped without a warning, unlike in the two cases above.
    if (Map().ConfigInteractionTarget(event)) Map().AddXXMapInteraction(event);
}

// Ends the line with a CommandFailure when there is no such tree, so that callers can use the
// reference without a test of their own.
LocationExploreTreeSP& ExploreTree(const std::string& key) {
    auto tree = GetExploreTree(key);
    if (!tree) FailLine("没有这棵探索树：" + key);
    return *tree;
}

void ChangeExplorePoint(ScriptCall& call, std::string key, Sign sign, int32_t points) {
    // Looked up before all else, so that a wrong key fails the line before anything is changed or
    // told.
    auto& tree = ExploreTree(key);
    // Times leaves the count of points alone, but the call is still told the sign and the number.
    if (sign != Sign::Times)
        tree.PointCount = VellmoorGameUtility::ChangeNumber(tree.PointCount, sign, points);
    call.Tell({tree.TreeKey, TextOf(sign), points});
}

void OpenPlan(ScriptCall& call, std::string key, RowKey<StrategyTreeTable> node) {
    // The node is opened before anything is looked up, since the rest serves only the message. If
    // the tree, its faction or the row is not found, the message is left out and the opening
    // stands.
    OpenStrategyNode(key, node);
    auto tree = GetStrategyTree(key);
    auto row = StrategyTreeTable::GetTable(node);
    if (!tree || !row || !System<GameWorldSystem>().GetFaction(tree->FactionKey)) return;
    call.Tell({FactionTable::GetTable(tree->FactionKey)->name, row->openingDesc});
}

}  // namespace

// The parameters of each function settle how its line is written. A ScriptCall in front is no
// argument of the line; the functions here take it to tell the call what has been done, such as
// the key of the node.
std::vector<Command> AdventureCommands() {
    return {
        Command("AddFutureXXStory", AddFutureStory),
        Command("AddPrepareXXStory", AddPreparedStory),
        Command("XXFeedbackDescDisplay", [](bool shown) { Stories().DisplyFeedback = shown; }),
        Command(
            "AddXXMapInteraction",
            [](Event key, int32_t day) {
                // Two arguments, a key and a day, choose this function; four, with year and month
                // as well, choose the next. The inner function may hold references to them, as
                // AddEvent calls it before it returns.
                AddEvent(key, [&] { return Map().CreateXXMapInteraction(key, day, false); });
            },
            [](Event key, int32_t year, int32_t month, int32_t day) {
                AddEvent(key, [&] { return Map().CreateXXMapInteraction(key, year, month, day, false); });
            }),
        Command("RemoveXXMapInteraction", [](Event key) { Map().RemoveXXMapInteraction(key); }),
        Command("SetXXMapInteractionLoseEfficacy",
                [](Event key) { Map().SetXXMapInteractionLoseEfficacy(key); }),
        Command("SetXXMapLocationDisplay",
                [](RowKey<XXMapLocationTable> key, std::string shown) {
                    auto location = System<GameWorldSystem>().GetLocation(key);
                    // A place that the world does not have is passed over without a log, and
                    // nobody is told of a change.
                    if (!location) return;
                    location->Disply = Text(shown);
                    // Told after the value is set, so that whoever listens reads the new one.
                    Tell(XXMapInteracionDataChange());
                }),
        Command("AddStoryGroup",
                [](std::string group) {
                    auto& groups = System<GameStoryGroupSystem>();
                    // A group that already has a record keeps it, so that the same line can run
                    // twice without adding a second.
                    if (!groups.GetStoryGroupRecord(group)) groups.AddStoryGroupRecord(group);
                }),
        Command("AddStoryGroupNode",
                [](std::string group, RowKey<StoryGroupNode> node) {
                    auto& groups = System<GameStoryGroupSystem>();
                    // The group must have its record before its nodes come: a node for an unknown
                    // group is ignored, and no group is made for it.
                    if (groups.GetStoryGroupRecord(group)) groups.AddStoryGroupNode(group, node);
                }),
        Command("OpenExploreTree", [](std::string root, int32_t points) { OpenExploreTree(root, points); }),
        Command("ActiveExploreTreeNode",
                [](ScriptCall& call, std::string tree, RowKey<LocationExploreTreeTable> node) {
                    ActiveExploreTreeNode(tree, node);
                    call.Tell({node});
                }),
        Command("CloseExploreTreeNode",
                [](ScriptCall& call, std::string tree, RowKey<LocationExploreTreeTable> node) {
                    CloseExploreTreeNode(tree, node);
                    call.Tell({node});
                }),
        Command("ChangeExplorePoint", ChangeExplorePoint),
        Command("FinishExploreTree", [](std::string tree) { ExploreTree(tree).FinishTag = true; }),
        Command("OpenStrategyTree", [](std::string root) { OpenStrategyTree(root); }),
        Command("OpenStrategyTreeNode", OpenPlan),
        Command("CloseStrategyTreeNode",
                [](std::string tree, RowKey<StrategyTreeTable> node) { CloseStrategyTreeNode(tree, node); }),
    };
}

}  // namespace Vellmoor
