/*
 * Fills the adventure map for one period, from today to the end day that GetEndDayMatchStartDay
 * gives. ConfigXXMapInteraction sets the clock, adds dated entries, then those whose conditions
 * hold, then raids and planned stories, and draws at random last, so that a draw can be checked
 * against what is already on the map. Conditional and drawn entries both pass MayComeNow, which
 * reads the flags that RememberMeeting sets. What Draw picks stays off the map until Commit has
 * given it a day.
 */
#include "adventure/map/map_period.h"

#include "adventure/map/interaction_targets.h"
#include "adventure/map/map_interactions.h"
#include "adventure/map/map_places.h"
#include "adventure/map/raids.h"
#include "adventure/map/xingxia_go_system.h"
#include "adventure/stories/future_stories.h"
#include "adventure/stories/sets_of_sets.h"
#include "adventure/stories/story_calendar.h"
#include "adventure/stories/story_marks.h"
#include "adventure/tables/story_event_construction.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "base/lines.h"
#include "base/random.h"
#include "engine/platform/log.h"
#include "game/config/game_screen_play_config.h"
#include "game/config/running_config.h"
#include "game/leader.h"
#include "game/records/screen_play_time_sp.h"
#include "game/tables/element_sets.h"
#include "script/conditions.h"
#include "script/flags/game_record_system.h"
#include "script/script_values.h"
#include "sect/hallvar_system.h"
#include "sect/standing/stability.h"
#include "world/calendar.h"
#include "world/game_world_system.h"

namespace Vellmoor {

namespace {

using Interaction = XingXiaGoSystem::Interaction;
using Rules = std::vector<XXMapInteractionExtractConfig>;

XingXiaGoSystem& Map() {
    return System<XingXiaGoSystem>();
}

// In 独木桥·又见 the old man of 独木桥 comes back.
std::string Resting(std::string_view story) {
    // A name without the dot is kept whole, since find then gives npos: 独木桥·又见 and 独木桥 both become
    // 歇着·独木桥.
    return "歇着·" + std::string(story.substr(0, story.find("·")));
}

// Whoever can only be talked to tells no story by himself, and is known by his own name.
std::string MeetingOf(const XXMapInteractionTable& row) {
    auto story = StoryOf(row);
    return story.empty() ? std::string(row.key) : story;
}

// Whoever may come back in two ways waits for him in one.
bool IsSomebodyNew(const XXMapInteractionTable& row, const std::vector<Interaction>& drawn) {
    // Those drawn in the same round have to be compared too, as they aren't on the map before
    // Commit. Others without a story are passed over, or their empty names would count as the same
    // person.
    auto isSame = [who = Resting(StoryOf(row))](const Interaction& other) {
        auto story = StoryOf(*TableOf(*other));
        return !story.empty() && Resting(story) == who;
    };
    return std::ranges::none_of(drawn, isSame) && std::ranges::none_of(Map().GetXXMapInteractions(), isSame);
}

// The leader can't touch what happens where he sees nothing.
bool CanBeReached(const XXMapInteractionSP& interaction, const XXMapInteractionTable& row) {
    if (TypeOf(interaction) == XXMapInteractionType::PassiveEvent) return true;
    // The row tells whether a place is needed at all, the interaction which one it has, so it must
    // have been created before it is asked about.
    return row.StartLocation().empty() || IsOpened(interaction.StartLocation.Get());
}

struct Days {
    int first, last;
    int Any() const { return SharedRandom().Integer(first, last); }
};

Days DaysOfPeriod(const ScreenProgressConfgData* month) {
    int today = GameDay();
    // Only the first of the month is moved. With startDay 11, day 1 becomes 11, and a startDay of
    // 0 becomes 1. The last day is worked out from the moved day, so the shift has to come first.
    if (today == 1 && month != nullptr) today = std::max(1, month->startDay);
    return {today, GetEndDayMatchStartDay(today)};
}

using Say = void (*)(std::string_view);

// The target is settled before the interaction goes on the map, so one without a target is
// dropped. The caller chooses how loudly that is said: an error for a date set by the scenario, a
// warning for one that only had its conditions met.
void AddOnDay(const std::string& key, int day, const char* kind, Say sayWhoIsMissing) {
    auto interaction = Map().CreateXXMapInteraction(key, GameYear(), GameMonth(), day, false);
    if (!interaction) return GameDebug::LogError(std::string("添加") + kind + "交互失败为空：" + key);
    if (!Map().ConfigInteractionTarget(interaction))
        return sayWhoIsMissing(std::string("配置") + kind + "交互失败，没有交互对象：" + key);
    Map().AddXXMapInteraction(interaction);
}

bool IsListed(const std::string& key) {
    bool isListed = Map().HasXXMapInteraction(key);
    if (isListed) GameDebug::LogWarning("(添加失败)已经存在相同的交互：" + key);
    return isListed;
}

void ConfigScreenInteraction(const GameScreenPlayConfig& scenario, Days days) {
    for (const auto& event : scenario.gameScreenXXStoryEvent) {
        engine::Guarded("添加剧本交互失败：" + event.xxmapInteraction, [&] {
            // The date is year/month/day. Reading the third part with at() throws where parts are
            // missing, before the other two are read unchecked. With days 11 to 20, "3/5/12" is
            // added in month 5 of year 3, on day 12.
            auto date = Split(event.happenTime, "/");
            int day = ReadInt(date.at(2));
            bool isThisMonth = ReadInt(date[0]) == GameYear() && ReadInt(date[1]) == GameMonth();
            if (!isThisMonth || day < days.first || day > days.last || IsListed(event.xxmapInteraction))
                return;
            AddOnDay(event.xxmapInteraction, day, "剧本", &GameDebug::LogError);
        });
    }
}

void ConfigNecessityXXMapInteracion(const GameScreenPlayConfig& scenario, Days days) {
    if (scenario.nessnecessityXXStoryEventSets.empty()) return;
    GameDebug::Log("---------添加满足条件必然发生交互---------");
    for (const auto& line :
         Lines(ElementSets::GetElementSetsStrValue(scenario.nessnecessityXXStoryEventSets))) {
        engine::Guarded("添加满足条件必然发生交互失败：" + line, [&] {
            // Only what stands before the first ^ is the key; the rest of the line isn't used
            // here.
            auto key = Split(line, "^")[0];
            if (key.empty() || IsListed(key)) return;
            auto row = XXMapInteractionTable::GetTable(key);
            // Whoever is busy elsewhere comes in another period.
            if (row && MayComeNow(*row))
                AddOnDay(key, days.Any(), "满足条件必然发生", &GameDebug::LogWarning);
        });
    }
    GameDebug::Log("-----------------------------");
}

// --- What is drawn ---

RandomElementSets GetRandomInteractionConfigSets(const std::string& setsKey) {
    auto pool = PoolOfSets(setsKey);
    // Logged before Draw pops anything, so the log shows the whole pool.
    GameDebug::Log(setsKey + ":随机交互集合：\n" + pool.ToString());
    return pool;
}

struct Wanted {
    std::string sets;
    int count = 0;
};

// The first rule that fits, and wants anything.
Wanted CountFor(const Rules& rules, int value) {
    Wanted wanted;
    for (const auto& rule : rules) {
        // A rule that fits but rolls 0 doesn't end the search: if the first rolls 0 and the next
        // fitting one rolls 2, the second one's set is used with 2. Where all roll 0, the count
        // stays 0 and Draw returns nothing.
        if (wanted.count > 0 || !rule.MatchWenDing(value)) continue;
        wanted = {rule.SetsKey, SharedRandom().Integer(rule.minCount, rule.maxCount)};
    }
    return wanted;
}

// A rejected candidate uses up no place: popping goes on until enough are drawn or the pool has
// nothing left, so fewer than wanted may come back.
std::vector<Interaction> Draw(const Wanted& wanted, int mostRoles) {
    std::vector<Interaction> drawn;
    if (wanted.sets.empty() || wanted.count < 1) return drawn;
    auto pool = GetRandomInteractionConfigSets(wanted.sets);
    while (static_cast<int>(drawn.size()) < wanted.count) {
        auto element = pool.PopupElement();
        if (!element) break;
        auto row = XXMapInteractionTable::GetTable(element->key);
        if (!row || Map().HasXXMapInteraction(element->key) || !MayComeNow(*row)) continue;
        if (!IsSomebodyNew(*row, drawn)) continue;
        // Created this early because its type and its start location are read from the
        // interaction. It isn't on the map yet, and is simply let go if a later check fails.
        auto interaction = Map().CreateXXMapInteraction(element->key, 0, true);
        bool isRole = TypeOf(*interaction) == XXMapInteractionType::Role;
        if ((isRole && mostRoles < 1) || !CanBeReached(*interaction, *row)) continue;
        if (!Map().ConfigInteractionTarget(interaction)) continue;
        // Counted only once a target is found. With mostRoles 1, the first role leaves 0, and
        // after that only other types are taken. A limit that starts below 1 lets no role in at
        // all.
        mostRoles -= isRole ? 1 : 0;
        drawn.push_back(interaction);
    }
    return drawn;
}

void Commit(const std::vector<Interaction>& drawn, Days days, const std::string& by) {
    GameDebug::Log("---------添加随机旬交互（" + by + "）---------");
    for (const auto& interaction : drawn) {
        interaction->Extraction = false;
        // Each gets a day of its own within the period, before the map receives it.
        SetHappenTimes(*interaction, GameYear(), GameMonth(), days.Any());
        Map().AddXXMapInteraction(interaction);
        GameDebug::Log(interaction->Key + " 触发时间：" + interaction->HappenTimes->ToString());
    }
    GameDebug::Log("-----------------------------");
}

// Drawn without a limit on roles, and committed before the fame draw begins, so that the latter
// finds these keys and stories on the map and doesn't repeat them.
void ConfigRandomInteractionXunWenDing(const GameScreenPlayConfig& scenario, Days days) {
    constexpr int anyNumber = 100;
    auto wanted = CountFor(scenario.XunXXMapInteractionExtractConfig, GetHallvarWenDing());
    GameDebug::Log(Format("旬随机交互数量（稳定）：{0}", {wanted.count}));
    Commit(Draw(wanted, anyNumber), days, "稳定");
}

void ConfigRandomInteractionXunShengWang(const GameScreenPlayConfig& scenario, Days days) {
    auto wanted =
        CountFor(scenario.XunXXMapInteractionNormalExtractConfig, System<HallvarSystem>().GetShengWangLv());
    int limit = scenario.xxInteractionExtractionCountLimit, there = Map().GetInteractionCurExtractionCount();
    // The rolled count is cut to the room that is left: 3 wanted with a limit of 5 and 4 there
    // leaves 1, and with 5 there nothing is drawn.
    wanted.count = std::min(wanted.count, limit - there);
    if (wanted.count < 1)
        return GameDebug::Log(Format("已达到抽取上限跳过本次抽取：{0}/{1}", {there, limit}));
    GameDebug::Log(Format("旬随机交互数量（声望）：{0}", {wanted.count}));
    int roles = scenario.xxInteractionRoleExtractionCountLimit - Map().GetInteractionCurRoleExtractionCount();
    Commit(Draw(wanted, roles), days, "声望");
}

}  // namespace

void ConfigXXMapInteraction() {
    const auto& scenario = CurrentScenario();
    const auto* month = scenario.GetMatchScreenProgress(GameYear(), GameMonth());
    auto days = DaysOfPeriod(month);
    // Everything below must see the first day of the period, which may lie later than the day on
    // the clock.
    System<GameWorldSystem>().SetCurrentGameTime(GameYear(), GameMonth(), days.first);

    ConfigScreenInteraction(scenario, days);
    ConfigNecessityXXMapInteracion(scenario, days);
    GenerateFactionXiJi(days.first, days.last);
    StoryCalendar::Clear();
    FutureStories::TakeThoseOfThisXun();
    // A month that has no entry in the scenario still gets its random draws; only an entry that
    // says no stops them.
    if (month != nullptr && !month->hasRandomStory) return;
    engine::Guarded("配置旬随机事件出错！1", [&] { ConfigRandomInteractionXunWenDing(scenario, days); });
    engine::Guarded("配置旬随机事件出错！2", [&] { ConfigRandomInteractionXunShengWang(scenario, days); });
}

// A row without a story passes on its own conditions and the resting flag alone. One that names a
// story whose row can't be found is refused.
bool MayComeNow(const XXMapInteractionTable& row) {
    if (!ConditionsHold(row.extractConditions)) return false;
    if (System<GameRecordSystem>().GameFlags().HasGameFlagKey(Resting(MeetingOf(row)))) return false;
    auto key = StoryOf(row);
    if (key.empty()) return true;
    auto story = StoryEventConstruction::GetStoryEvent(key);
    return story && StoryMarks::MayHappenAgain(*story) && StoryMarks::FitsTo(*story, Leader());
}

void RememberWhoHasGone(const XXMapInteractionTable& row) {
    auto meeting = MeetingOf(row);
    bool isResting = System<GameRecordSystem>().GameFlags().HasGameFlagKey(Resting(meeting));
    // Whoever rests already keeps his flag as it is; setting it again would count the half year
    // from his leaving instead of from the meeting.
    if (!isResting) RememberMeeting(meeting);
}

void RememberMeeting(std::string_view story) {
    constexpr int halfAYear = 180;
    // The name is shortened by Resting here, so callers pass the full one, and a meeting under one
    // name keeps away all that share the part before the dot.
    System<GameRecordSystem>().GameFlags().AddGameFlagAfterDay(Resting(story), halfAYear);
}

}  // namespace Vellmoor
