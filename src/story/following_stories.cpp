/*
 * Picks which results of a story group node come about and plans a story for each of them. The
 * node's type decides whether one result is drawn by weight, one is drawn among those whose
 * conditions hold, or all that hold are taken. During an adventure the planned stories are asked
 * for right after the last of them is planned.
 */
#include "story/following_stories.h"

#include "app/core/requests/request.h"
#include "base/random.h"
#include "base/utf8.h"
#include "game/random_element_sets.h"
#include "game/records/game_runtime_data.h"
#include "log/game_debug.h"
#include "script/conditions.h"
#include "script/script_values.h"
#include "story/story_requests.h"
#include "story/tables/story_group_node.h"

namespace Vellmoor {

namespace {

using Result = StoryGroupNode::Result;

bool EnableHappen(const Result& result) {
    return ConditionsHold(result.happenConditionStrList);
}

std::vector<Result> ChooseByWeight(const std::vector<Result>& results) {
    std::vector<std::string> lines;
    // The index serves as the key, so the draw leads back to its result.
    for (size_t i = 0; i < results.size(); ++i)
        lines.push_back(std::to_string(i) + "^" + results[i].happenConditionStrList);
    auto pool = RandomElementSets::CreateRandomElementSetsForStr(Join(lines, "\n"), "default");
    auto drawn = pool.PopupElement();
    if (!drawn) return {};
    return {results[static_cast<size_t>(ReadInt(drawn->key))]};
}

std::vector<Result> ChooseResults(const StoryGroupNode& node) {
    auto results = node.ResultList();
    std::erase_if(results, [](const auto& result) { return result.story.empty(); });
    if (results.empty()) return {};
    // Comes before the conditions are checked, because here the same field holds the weight.
    if (node.ResultType() == StoryGroupNodeResultType::OrRandom) return ChooseByWeight(results);
    std::erase_if(results, [](const auto& result) { return !EnableHappen(result); });
    if (node.ResultType() != StoryGroupNodeResultType::Or || results.empty()) return results;
    return {SharedRandom().Element(results)};
}

void Plan(const Result& result) {
    PlanStory plan{result.story};
    // For nexMonth the days stay as PlanStory sets them; otherwise the number after the colon
    // counts.
    if (result.happenTime != "nexMonth") plan.days = ReadInt(CutAt(result.happenTime, ':').second);
    Ask(plan);
    GameDebug::Log("添加一个故事组事件：" + result.story + ":" + result.happenTime);
}

}  // namespace

void SelectStoryNodeHappenStory(const StoryGroupNode& node) {
    auto results = ChooseResults(node);
    for (const auto& result : results) Plan(result);
    bool isInAdventure = GameRuntimeData::Instance()->LastRunGameState == GameStatus::XingXia;
    if (!results.empty() && isInAdventure) Ask(TakePlannedStories());
}

}  // namespace Vellmoor
