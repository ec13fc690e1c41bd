/*
 * Keeps the list of conditions that the sect is in and applies their effects. Gains come down to
 * Gain, which adds a state, stacks it or puts it in place of another of its series; removals come
 * down to TakeOut. Both run inside ChangeStates, which refreshes the members' triggers if the
 * states have changed. The list lives in the game's runtime records, while lengths, effect lines
 * and series are read from the table row when needed. Effect lines are scripts that may change the
 * list themselves, so a loop that runs them must not walk it directly.
 */
#include "sect/standing/hallvar_states.h"

#include <functional>
#include <map>

#include "app/core/systems/zr_game_system_manager.h"
#include "base/field_text.h"
#include "base/find.h"
#include "base/lines.h"
#include "base/utf8.h"
#include "game/records/game_runtime_data.h"
#include "role/relations/occasion.h"
#include "role/xiake_system.h"
#include "script/conditions.h"
#include "script/effects/global_triggers.h"
#include "script/game_script_system.h"
#include "sect/hallvar_system.h"
#include "sect/money/price_of_lines.h"
#include "sect/records/hallvar_state_sp.h"
#include "sect/tables/hallvar_state_table.h"

namespace Vellmoor {

namespace {

using State = Shared<HallvarStateSP>;

SavedList<State>& States() {
    return GameRuntimeData::Instance()->HallvarStateList;
}

// Old saves have states that content has no more. They do nothing until they end.
Row<HallvarStateTable> RowOf(const HallvarStateSP& state) {
    auto row = HallvarStateTable::GetTable(state.Key);
    return row ? row : MakeShared<const HallvarStateTable>();
}

constexpr int forEver = -1;

// How long a state lasts, written as "Xun:3".
struct Duration {
    DurationMode mode = DurationMode::None;
    int value = forEver;
};
// "Xun:3" gives the mode Xun and the value 3. An empty text gives None and forEver, and
// RunHallvarStateLogic passes such a state over.
Duration DurationOf(const HallvarStateTable& row) {
    if (row.timeofDuration.empty()) return {};
    auto parts = Split(row.timeofDuration, ":");
    return {FromText<DurationMode>(parts[0]), FromText<int32_t>(parts.at(1))};
}

void RunLines(std::string_view which, const std::string& lines) {
    if (lines.empty()) return;
    auto title = "============检测触发门派状态" + std::string(which) + "命令";
    GameDebug::Log(title + "============");
    for (const auto& line : Lines(lines)) System<GameScriptSystem>().ExcuteGameScript(line);
    GameDebug::Log(title + "End============");
}

// From the second gain on: the first one is what the state does anyway.
int TimesMore(const HallvarStateSP& state) {
    return std::max(0, state.OverlayEffectLv - 1);
}

State CreateHallvarState(std::string_view key) {
    auto duration = DurationOf(*HallvarStateTable::GetTable(key));  // without a row there is no such state
    auto state = MakeShared<HallvarStateSP>();
    state->Key = key;
    if (duration.mode != DurationMode::None) state->Duration = duration.value;
    return state;
}

void AddHallvarState(const State& state) {
    // Goes into the list before its lines run, so that a script that looks for the state finds it.
    States().push_back(state);
    RunLines("即时效果", RowOf(*state)->onceEffect);
    GameDebug::Log("添加一个门派状态：" + state->Key);
}

void RunHallvarStateOverlayMode(HallvarStateSP& current) {
    auto row = RowOf(current);
    switch (FromText<OverlayMode>(row->overlayMode)) {
        case OverlayMode::None:
            return;
        case OverlayMode::Overlay:
            // The time starts again and is not added up: with 1 left of "Xun:3" it becomes 3, not
            // 4.
            current.Duration = DurationOf(*row).value;
            return;
        case OverlayMode::Add:
            // At the limit neither the level rises nor the lines run. With a limit of 3, level 2
            // becomes 3, and the next gain does nothing.
            if (current.OverlayEffectLv >= FromText<int32_t>(row->maxSuperposition)) return;
            current.OverlayEffectLv += 1;
            RunLines("叠加即时效果", row->onceEffectOverlay);
    }
}

void TakeOut(const State& state) {
    GameDebug::Log("移除门派状态：" + state->Key);
    States().Remove(state);
    AllTriggers().RefreshAllHallvarStateTriggersMachine();
}

void TryToAddSameSeriesHallvarState(const State& target, const State& current) {
    // Only a weaker state is refused. One of equal strength replaces the old one and starts with
    // its full duration.
    if (SeriesOf(*RowOf(*target)).strength < SeriesOf(*RowOf(*current)).strength) return;
    TakeOut(current);
    AddHallvarState(target);
}

// A grade without a row leaves the sect with the one that it has.
void Replace(const State& state, const std::string& key) {
    if (!HallvarStateTable::GetTable(key)) return;
    // Removed first, because Gain refuses a grade weaker than the one held, and a demotion would
    // change nothing.
    RemoveHallvarState(state);
    GainHallvarState(key);
}

// Which states there are, and how often each was gained.
std::map<std::string, int> WhatIsFelt() {
    std::map<std::string, int> felt;
    // Durations are left out, so a state whose time merely started again doesn't count as a
    // change.
    for (const auto& state : States()) felt[state->Key] = TimesMore(*state);
    return felt;
}

// What the sect is like, its people feel at once. To work that out for everybody takes long, and most days
// bring only states that the sect has already.
void ChangeStates(const std::function<void()>& change) {
    auto before = WhatIsFelt();
    change();
    if (WhatIsFelt() != before) System<XiaKeSystem>().RefreshAllXiaKeMemberTriggerMachine();
}

void Gain(std::string_view key) {
    auto gained = CreateHallvarState(key);
    auto series = SeriesOf(*RowOf(*gained)).name;
    bool standsAlone = series == HallvarStateSeries().name;
    // A state that stands alone meets only its own key. One of a series meets whatever state holds
    // that series now, so that the two don't end up side by side.
    auto current = standsAlone ? GetHallvarState(key) : GetHallvarStateMatchSeries(series);
    if (!current)
        AddHallvarState(gained);
    else if (standsAlone)
        RunHallvarStateOverlayMode(*current);
    else
        TryToAddSameSeriesHallvarState(gained, current);
    AllTriggers().RefreshAllHallvarStateTriggersMachine();
}

}  // namespace

HallvarStateSeries SeriesOf(const HallvarStateTable& row) {
    auto parts = Split(row.series, "#");
    // Fewer than three parts make no series: the name keeps its default, by which Gain knows a
    // state that stands alone. With three parts the last is the strength, so "a#b#2" has strength
    // 2.
    if (parts.size() < 3) return {.zhengfu = row.series};
    return {parts[0], parts[1], FromText<int32_t>(parts[2])};
}

std::string DisplyDesc(const HallvarStateSP& state) {
    constexpr std::string_view tag = "{hallvarXiaYi}";
    // Cutting the text at the tag and joining the pieces with the number replaces every
    // occurrence.
    return Join(Split(RowOf(state)->desc, tag), DoTranslateHallvarStateDesc(tag));
}

void GainHallvarState(std::string_view key) {
    ChangeStates([&] { Gain(key); });
}

void RemoveHallvarState(std::string_view key) {
    RemoveHallvarState(GetHallvarState(key));
}

void RemoveHallvarState(const State& state) {
    // Null, as when the key isn't held, changes nothing.
    if (state) ChangeStates([&] { TakeOut(state); });
}

void UpgreatHallvarState(std::string_view skillKey, std::string_view series, int lv, int maxLv) {
    auto current = GetHallvarStateMatchSeries(series);
    if (!current) {
        // Without a state of the series the sect starts at grade 1, however large `lv` is.
        auto first = std::string(skillKey) + "1";
        GameDebug::Log(std::string("没有升级系别的状态：").append(series));
        GameDebug::Log("先自动添加一个1级状态" + first);
        return GainHallvarState(first);
    }
    // From grade 2, an `lv` of 2 with a `maxLv` of 3 gives 3, and the new key is the skill key
    // followed by "3".
    int grade = std::min(SeriesOf(*RowOf(*current)).strength + lv, maxLv);
    Replace(current, std::string(skillKey) + std::to_string(grade));
}

void DemoteHallvarState(std::string_view skillKey, std::string_view series, int lv) {
    auto current = GetHallvarStateMatchSeries(series);
    if (!current) return;
    int grade = SeriesOf(*RowOf(*current)).strength - lv;
    // Grades begin at 1: from grade 2, an `lv` of 1 leaves grade 1, and an `lv` of 2 takes the
    // state away.
    if (grade < 1) return RemoveHallvarState(current);
    Replace(current, std::string(skillKey) + std::to_string(grade));
}

State GetHallvarState(std::string_view key) {
    return FindByKey(States(), key);
}

State GetHallvarStateMatchSeries(std::string_view series) {
    return FindFirst(States(), [&](const auto& state) { return SeriesOf(*RowOf(state)).name == series; });
}

bool HasHallvarState(std::string_view key) {
    return GetHallvarState(key) != nullptr;
}

const std::vector<State>& GetAllHallvarState() {
    return States().Get();
}

void RunHallvarStateLogic(DurationMode mode, int pass) {
    // Collected first and removed afterwards, since removing inside the loop would change the list
    // that it walks.
    std::vector<State> over;
    for (const auto& state : States()) {
        auto duration = DurationOf(*RowOf(*state));
        if (duration.mode != mode || duration.value == forEver) continue;
        // With 3 left, a pass of 2 leaves 1 and the state stays; a pass of 3 leaves 0 and it ends.
        state->Duration -= pass;
        if (state->Duration < 1) over.push_back(state);
    }
    for (const auto& state : over) RemoveHallvarState(state);
}

void RunHallvarStateXunFeedback() {
    // The lines add and remove states.
    const auto states = States().Get();
    for (const auto& state : states) {
        // A state that earlier lines of this round took out must not act any more. One that they
        // added isn't in the copy and waits for the next round.
        if (!States().Contains(state)) continue;
        auto row = RowOf(*state);
        Occasion occasion(std::string(row->name));
        RunLines("动态效果", row->dynamicEffect);
        for (int i = TimesMore(*state); i > 0; --i) RunLines("动态效果", row->dynamicEffectOverlay);
    }
}

int32_t MoneyForHallvarStates() {
    int32_t sum = 0;
    for (const auto& state : States()) sum += LiangTakenBy(RowOf(*state)->dynamicEffect);
    return sum;
}

void CheackHallvarStateAutoHappen() {
    // One ChangeStates spans the whole table, and Gain and TakeOut are called directly, so that
    // the costly refresh of the members comes once at the end and not for each state.
    ChangeStates([] {
        for (const auto& row : ConfigTable::GetAll<HallvarStateTable>()) {
            if (row->autoConditions.empty()) continue;
            if (JudgeConditionList(CreateConditionList(row->autoConditions, '\n'))) {
                GameDebug::Log("触发符合条件的自动门派状态：" + row->key);
                // Reached at every check while the conditions hold, so a state that the sect
                // already has goes through its overlay mode or its series again.
                Gain(row->key);
            } else if (auto state = GetHallvarState(row->key)) {
                TakeOut(state);
                GameDebug::Log("自动门派状态移除：" + row->key);
            }
        }
    });
}

GameScriptTriggerMachine GetAllHallvarStateTriggerMachine() {
    GameScriptTriggerMachine all;
    for (const auto& state : States()) {
        auto row = RowOf(*state);
        all.AddTriggerLines(Lines(row->constEffect));
        // An OverlayEffectLv of 3 adds these lines twice, on top of the state's own.
        for (int i = TimesMore(*state); i > 0; --i) all.AddTriggerLines(Lines(row->constEffectOverlay));
    }
    return all;
}

std::vector<Shared<GameScriptTriggerMachine>> ExportTriggerMachines() {
    std::vector<Shared<GameScriptTriggerMachine>> machines;
    for (const auto& state : States()) {
        machines.push_back(MakeShared<GameScriptTriggerMachine>());
        machines.back()->AddTriggerLines(Lines(RowOf(*state)->constEffect));
    }
    return machines;
}

std::string DoTranslateHallvarStateDesc(std::string_view tag) {
    if (tag != "{hallvarXiaYi}") return std::string(tag);
    return std::to_string(System<HallvarSystem>().GetHallvarAttributeForChinese("平均侠义"));
}

}  // namespace Vellmoor
