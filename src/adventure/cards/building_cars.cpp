/*
 * Turns a story row into a card by running its script lines while the card stands in a
 * process-wide slot. BuildCar chooses the type, puts the card into the slot and runs scripts, then
 * feedback; the lines reach the card through CurrentCar. The slot is emptied before BuildCar
 * returns. Spoken lines wait in a queue in XingXiaSystem, from which dialogue cards take their
 * share.
 */
#include "adventure/cards/building_cars.h"

#include "adventure/stories/story_events.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "base/lines.h"
#include "base/process_wide.h"
#include "game/config/rounding.h"
#include "game/tables/attribute_lines.h"
#include "log/game_debug.h"
#include "role/records/role_sp.h"
#include "script/game_script_system.h"
#include "sect/hallvar_system.h"
#include "travel/run/costs.h"
#include "travel/tables/travel_config.h"

namespace Vellmoor {

namespace {

using Mode = GameScriptExcuteMode;

struct BuiltNow {
    Shared<StoryCar> car;
};

XingXiaSystem& Story() {
    return System<XingXiaSystem>();
}

bool RunLine(const std::string& line, Mode mode) {
    auto content = GameScriptSystem::CreateGameScriptExcuteContent(line);
    content.MainRole = Story().currentWorker;
    return System<GameScriptSystem>().ExcuteGameScript(content, mode);
}

// Stops at the first line that fails; what the lines before it have done stays done.
bool RunLines(const std::string& lines, Mode mode) {
    return std::ranges::all_of(Lines(lines), [&](const auto& line) { return RunLine(line, mode); });
}

// What it has done is told on the card, unless a line wants that kept quiet.
bool RunFeedback(const std::string& lines, Mode mode, StoryCar* car) {
    // Set once for the whole text and read after each line has run, so a line that switches it off
    // also silences its own effect and those after it, until it is switched on again.
    Story().DisplyFeedback = true;
    for (const auto& line : Lines(lines)) {
        if (!RunLine(line, mode)) return false;
        auto effect = System<GameScriptSystem>().CurrentExcuteResult()->GetEffectDesc();
        if (car != nullptr && !effect.empty() && Story().DisplyFeedback) car->feedback.push_back(effect);
    }
    return true;
}

// "TravelConfig:去沧陵府" and "CustomTravelConfig:去沧陵府,26,...".
std::string RoadOf(const StoryEventConstruction& story) {
    AttributeLines lines(story.scripts);
    return lines.Argument(lines.Has("TravelConfig") ? "TravelConfig" : "CustomTravelConfig", 0);
}

// The target event is cut at ":" and its second part taken as a story key. Without a colon or a
// matching row the answer is 0, and no tip about days is shown.
int32_t DaysAtGoal(const TravelConfig& road) {
    auto parts = Split(road.tagetEvent, ":");
    auto goal = parts.size() > 1 ? ConfigTable::Get<StoryEventConstruction>(parts[1]) : nullptr;
    return goal ? AttributeLines(goal->scripts).Number("SetXXStoryEventCD", 0) : 0;
}

// Where the first answer leads onto a road, he reads how far that is.
void CheackTravelMsg(StoryCar& car) {
    auto next = ConfigTable::Get<StoryEventConstruction>(StoryEvents::ResultOf(*car.story, 1));
    if (!next || StoryEvents::TypeOf(*next) != StoryEventConstructionType::Travel) return;
    auto road = TravelConfig::GetTravailConfig(RoadOf(*next));
    if (!road) return;
    int32_t there = road->GetTargetDistance(), sum = road->GetSumDistance();
    // A price for one unit, multiplied by the whole distance below: at 0.5 and a distance of 26
    // the tip says 13.
    float price = ComputeSupplyPrice(sum, there, System<HallvarSystem>().GetShengWangLv());
    car.tips = {Format("目的地距离：{0}", {there}),
                Format("预期补给需消耗银两：{0}", {Round(price * static_cast<float>(sum))}),
                Format("预期消耗时间：{0}", {sum})};
    if (int32_t days = DaysAtGoal(*road); days >= 1)
        car.tips.push_back(Format("目的地事件时间：{0}", {days}));
}

bool Fill(StoryCar& car) {
    // Cleared for each card, or the wish of the former card for a worker would still hold for this
    // one when it is answered.
    Story().needSelectWorker = false;
    if (StoryEvents::IsHead(*car.story)) car.level = AttributeLines(car.story->attributes).Number("Level", 1);
    // Runs before the scripts because it replaces the whole list of tips; afterwards it would wipe
    // out those that a line had added.
    CheackTravelMsg(car);
    if (!RunLines(car.story->scripts, Mode::Story2BuildCar)) {
        GameDebug::LogWarning("（将跳过本事件）解析事件构建脚本失败：" + car.story->key);
        return false;
    }
    if (!RunFeedback(car.story->feedbackScripts, Mode::Story2BuildCar, &car)) {
        GameDebug::LogWarning("（将跳过本事件）解析事件反馈脚本失败：" + car.story->key);
        return false;
    }
    return true;
}

// Moves lines from the front of the queue and leaves the rest for a later card: of six waiting,
// the first card takes four and the next two.
void TakeLines(StoryCar& car) {
    auto& waiting = Story().dialogue;
    while (!waiting.empty() && car.dialogue.size() < StoryCar::mostLines) {
        car.dialogue.push_back(waiting.front());
        waiting.pop_front();
    }
}

}  // namespace

StoryCar& CurrentCar() {
    const auto& car = ProcessWide<BuiltNow>().car;
    if (!car) throw CastError("no story card is being built");
    return *car;
}

CarType MatchCarTypeFormScript(const std::string& scripts) {
    // The order of this table decides, not the order of the words in the script. A script with
    // both StoryNpcSay and StoryCompetition becomes CompetitionReady.
    static constexpr std::pair<std::string_view, CarType> kinds[] = {
        {"StoryCompetition", CarType::CompetitionReady},
        {"StoryConfigBranchSelect", CarType::BranchStory},
        {"StoryNpcSay", CarType::Dialogue},
        {"StoryDoRoleSay", CarType::Dialogue},
        {"StorySomebodySay", CarType::Dialogue},
        {"XXShopConfig", CarType::Shop},
        {"TravelShopConfig", CarType::TravelShop},
        {"SingleCombat", CarType::SingleCombat},
        {"NormalCombat", CarType::SingleCombat},
    };
    for (auto [word, type] : kinds)
        if (scripts.find(word) != scripts.npos) return type;
    return CarType::ChildStory;
}

Shared<StoryCar> BuildCar(const Row<StoryEventConstruction>& story) {
    auto type = StoryEvents::IsHead(*story) ? CarType::HeadStory : MatchCarTypeFormScript(story->scripts);
    auto car = MakeShared<StoryCar>(type, story);
    auto& built = ProcessWide<BuiltNow>().car;
    built = car;
    GameDebug::Log("创建事件卡牌");
    bool isDone = Fill(*car);
    built = nullptr;
    if (!isDone) return nullptr;
    // Waits until Fill is through, so that lines queued by the scripts are taken too, and asks the
    // card for its type in case a script line has changed it.
    if (car->type == CarType::Dialogue) TakeLines(*car);
    GameDebug::Log("成功解析事件：" + story->key);
    return car;
}

// Puts no card into the slot, and passes none on, so the effects of the feedback lines are told
// nowhere.
bool RunWithoutCar(const StoryEventConstruction& story) {
    return RunLines(story.scripts, Mode::Story2NoBuildCar) &&
           RunFeedback(story.feedbackScripts, Mode::Story2NoBuildCar, nullptr);
}

Shared<StoryCar> BuildDialogueCar(const Row<StoryEventConstruction>& story) {
    auto car = MakeShared<StoryCar>(CarType::Dialogue, story);
    TakeLines(*car);
    return car;
}

}  // namespace Vellmoor
