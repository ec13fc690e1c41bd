/*
 * Keeps the interactions of the adventure map in the run's data and takes each through its states:
 * Idle until its day, Running while it is there, LoseEfficacy when it may go. A new one is
 * created, bound to those whom it is about, and only then added. UpdateXXMapInteraction drives the
 * states and is where marked ones leave the list, so whoever marks one relies on a later call of
 * it. The interaction that the player is in is held in current_ besides, from ExecuteInteraction
 * to FinishInteraction. Changes of the list and of the feedback records are told by messages
 * without content; listeners have to read the data again.
 */
#include "adventure/map/xingxia_go_system.h"

#include "adventure/map/interaction_targets.h"
#include "adventure/map/map_interactions.h"
#include "adventure/map/map_period.h"
#include "adventure/map/map_places.h"
#include "app/core/events/messages.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "base/find.h"
#include "base/format.h"
#include "base/lines.h"
#include "engine/platform/log.h"
#include "game/leader.h"
#include "game/records/game_runtime_data.h"
#include "game/records/screen_play_time_sp.h"
#include "role/records/role_sp.h"
#include "script/game_script_system.h"
#include "story/game_avg_system.h"
#include "story/scenes/scene_memory.h"
#include "ui/framework/utility/ui_utility.h"

namespace Vellmoor {

using Interaction = XingXiaGoSystem::Interaction;

namespace {

constexpr std::string_view ofAnyKind = "Type#";

// The list lives in GameRuntimeData and not in this system, so it is looked up anew at each use
// instead of being kept.
auto& All() {
    return GameRuntimeData::Instance()->XXMapInteractionList;
}

bool IsRunning(const XXMapInteractionSP& interaction) {
    return interaction.InteractionState == XXMapInteractionState::Running;
}

// Counts by the Extraction mark alone: those that still wait for their day count as well as the
// running ones, until they are removed from the list.
int CountExtracted(bool onlyRoles) {
    return static_cast<int>(std::ranges::count_if(All(), [&](const auto& interaction) {
        return interaction->Extraction && (!onlyRoles || TypeOf(*interaction) == XXMapInteractionType::Role);
    }));
}

// A place in the row is either a key or a kind: "Type#Inn" loses its first five characters and a
// location of the type "Inn" is looked for. The start has to be settled first, because the end is
// chosen by the tag of the start. A start without a tag leaves an end of that sort empty.
void ChoosePlaces(XXMapInteractionSP& interaction, const XXMapInteractionTable& row) {
    auto start = row.StartLocation(), end = row.EndLocation();
    if (start.starts_with(ofAnyKind)) start = GetRandomLocationMatchType(start.substr(ofAnyKind.size()));
    if (end.starts_with(ofAnyKind)) {
        const auto* tag = TagOf(start);
        end = tag ? GetEnableEndLocationForType(tag->key, end.substr(ofAnyKind.size())) : "";
    }
    interaction.StartLocation = Text(start);
    interaction.EndLocation = Text(end);
}

// What it has changed, a line each.
std::string RunFeedback(const XXMapInteractionTable& row) {
    // Every line is run, but only one with an effect is shown and told. Each effect has its line
    // break in front, so that the result can be hung directly onto the tips: effects a and b give
    // "\na\nb", and none gives an empty text.
    std::string told;
    auto& scripts = System<GameScriptSystem>();
    for (const auto& line : Lines(row.overFeedbacks)) {
        scripts.ExcuteGameScript(line);
        auto effect = scripts.CurrentExcuteResult() ? scripts.CurrentExcuteResult()->GetEffectDesc() : "";
        if (effect.empty()) continue;
        GameDebug::Log(effect);
        UIUtility::DisplyPopUpText(effect);
        told += "\n" + effect;
    }
    return told;
}

}  // namespace

// This is a reference to the list in the run's data, while GetLocationInteractions builds a new
// one. Whoever adds or removes while going through it needs a copy, as UpdateXXMapInteraction
// takes one.
const XingXiaGoSystem::Interactions& XingXiaGoSystem::GetXXMapInteractions() const {
    return All().Get();
}

Interaction XingXiaGoSystem::GetXXMapInteraction(std::string_view key) const {
    return FindByKey(All(), key);
}

// An event that is still Idle isn't found here, even when today is its day, before
// UpdateXXMapInteraction has begun it. Roles and passive events are left out at their start
// location too.
XingXiaGoSystem::Interactions XingXiaGoSystem::GetLocationInteractions(std::string_view location) const {
    Interactions found;
    std::ranges::copy_if(All(), std::back_inserter(found), [&](const auto& interaction) {
        return IsRunning(*interaction) && interaction->StartLocation.Get() == location &&
               TypeOf(*interaction) == XXMapInteractionType::Event;
    });
    return found;
}

int XingXiaGoSystem::GetInteractionCurExtractionCount() const {
    return CountExtracted(false);
}
int XingXiaGoSystem::GetInteractionCurRoleExtractionCount() const {
    return CountExtracted(true);
}

// Makes the interaction without adding it to the list. Its day is still open: both forms of
// CreateXXMapInteraction set it afterwards, and hand on the null that comes from a key without a
// row.
Interaction XingXiaGoSystem::Create(std::string_view key, bool extraction) {
    auto row = XXMapInteractionTable::GetTable(key);
    if (!row) {
        GameDebug::LogError(std::string("添加地图交互失败(NULL)：").append(key));
        return nullptr;
    }
    auto interaction = MakeShared<XXMapInteractionSP>();
    interaction->Key = Text(key);
    interaction->InteractionState = XXMapInteractionState::Idle;
    // The full duration is set already now, but it doesn't shrink before the interaction runs,
    // since CountDownRemainingTime passes over Idle ones.
    interaction->RemainingTime = row->Duration();
    interaction->Extraction = extraction;
    ChoosePlaces(*interaction, *row);
    return interaction;
}

Interaction XingXiaGoSystem::CreateXXMapInteraction(std::string_view key, int32_t day, bool extraction) {
    auto interaction = Create(key, extraction);
    if (interaction) SetHappenTimesAfterDay(*interaction, day);
    return interaction;
}

Interaction XingXiaGoSystem::CreateXXMapInteraction(std::string_view key, int32_t year, int32_t month,
                                                    int32_t day, bool extraction) {
    auto interaction = Create(key, extraction);
    if (interaction) SetHappenTimes(*interaction, year, month, day);
    return interaction;
}

bool XingXiaGoSystem::ConfigInteractionTarget(const Interaction& interaction) {
    return InteractionTargets::Bind(*interaction);
}

void XingXiaGoSystem::AddXXMapInteraction(const Interaction& interaction) {
    const auto& key = interaction->Key.Get();
    if (HasXXMapInteraction(key)) {
        // The newcomer may have its targets bound by now. It never enters the list, so
        // UpdateXXMapInteraction would never free them; it has to be done here.
        InteractionTargets::Free(*interaction);
        return GameDebug::LogWarning("(添加失败)已经存在相同的交互：" + key);
    }
    All().push_back(interaction);
    // The day is read here, so it must be set before the interaction is added.
    GameDebug::Log("添加地图交互：" + key + "@" + interaction->HappenTimes->ToString());
    Tell(XXMapInteracionDataChange());
}

// Stops at 0 and leaves a negative time as it is. Nothing ends here: a running interaction with 1
// day left goes to 0, and the next UpdateXXMapInteraction lets it run out.
void XingXiaGoSystem::CountDownRemainingTime() {
    for (const auto& interaction : All()) {
        if (IsRunning(*interaction) && interaction->RemainingTime >= 1) interaction->RemainingTime -= 1;
    }
}

// Works in two passes over one copy of the list. The first begins or ends, the second clears away
// whatever has lost its efficacy, whether just now or through a mark set earlier. What is added
// during the first pass isn't looked at before the next call.
void XingXiaGoSystem::UpdateXXMapInteraction() {
    auto interactions = All().Get();  // what one brings may add others
    for (const auto& interaction : interactions) {
        engine::Guarded("an interaction of the map", [&] {
            bool isDue = interaction->InteractionState == XXMapInteractionState::Idle;
            // The return keeps one that has just begun from running out in the same pass: with a
            // duration of 0 it still stays until the next call.
            if (isDue && HappensToday(*interaction)) return Begin(*interaction);
            // What happens by itself waits until it was lived.
            bool isSudden = TypeOf(*interaction) == XXMapInteractionType::PassiveEvent;
            if (IsRunning(*interaction) && !isSudden && interaction->RemainingTime < 1) RunOut(*interaction);
        });
    }
    for (const auto& interaction : interactions) {
        if (interaction->InteractionState != XXMapInteractionState::LoseEfficacy) continue;
        // Without a row nobody is remembered, but the targets are freed and the interaction is
        // removed all the same.
        if (auto row = TableOf(*interaction)) RememberWhoHasGone(*row);
        InteractionTargets::Free(*interaction);
        All().Remove(interaction);
    }
    Tell(XXMapInteracionDataChange());
}

// Whoever is on his way is gone when he arrives, unless his row knows better.
void XingXiaGoSystem::Begin(XXMapInteractionSP& interaction) {
    interaction.InteractionState = XXMapInteractionState::Running;
    const auto* way = NearestWay(interaction.StartLocation.Get(), interaction.EndLocation.Get());
    // A role whose row gives 0 days on a way that takes 4 stays for 4, while a row with 2 days
    // keeps its 2. Without a way the time stays below 1, and the next update ends it.
    if (TypeOf(interaction) == XXMapInteractionType::Role && interaction.RemainingTime < 1 && way != nullptr)
        interaction.RemainingTime = way->spend;
}

void XingXiaGoSystem::RunOut(XXMapInteractionSP& interaction) {
    // Marked before the row is asked for, so that an interaction whose row is gone disappears too
    // instead of running on.
    interaction.InteractionState = XXMapInteractionState::LoseEfficacy;
    auto row = TableOf(interaction);
    if (!row) return;
    if (auto state = EnumFrom<RoleDriveState>(row->OverTimeTargetDriverState()))
        InteractionTargets::SetDriveState(interaction, *state);
    // The feedback scripts run even when the row has no tips; then their effects only pop up, and
    // no record is left to read.
    auto told = RunFeedback(*row);
    if (!row->overTips.empty())
        AddXXMapInteractionOverFeedbackRecord(row->key, row->overFeedbackTitle, row->overTips + told);
}

// Only marks. The interaction stays in the list, and its targets stay bound, until
// UpdateXXMapInteraction comes by. That way no feedback is run for it.
void XingXiaGoSystem::SetXXMapInteractionLoseEfficacy(std::string_view key) {
    bool isCurrent = key == "Current";
    auto interaction = isCurrent ? current_ : GetXXMapInteraction(key);
    if (interaction) interaction->InteractionState = XXMapInteractionState::LoseEfficacy;
    if (isCurrent && !interaction) GameDebug::LogWarning(std::string("当前地图交互为空：").append(key));
    Tell(XXMapInteracionDataChange());
}

// Takes it out at once, whatever its state. Neither its feedback nor the memory of who has gone
// comes into play, unlike when it ends through UpdateXXMapInteraction.
void XingXiaGoSystem::RemoveXXMapInteraction(std::string_view key) {
    auto interaction = GetXXMapInteraction(key);
    if (interaction) InteractionTargets::Free(*interaction);
    All().Remove(interaction);
    Tell(XXMapInteracionDataChange());
}

bool XingXiaGoSystem::ExecuteInteraction(const Interaction& interaction, const Roles& roles) {
    // Has to come before any script runs, so that one which names "Current" already finds this
    // interaction.
    EnterInteraction(interaction);
    auto row = TableOf(*interaction);
    if (!row) return false;
    auto& scene = System<GameAVGSystem>();
    // Scripts that start a story themselves are run directly. Otherwise the main role opens a
    // menu, which is handed the scripts. With neither, no scene starts here.
    bool tellsStory = row->interactionScripts.find("RunAVGStory") != std::string::npos;
    if (tellsStory)
        System<GameScriptSystem>().ExcuteGameScript(row->interactionScripts);
    else if (auto met = InteractionMainRole(*interaction);
             met && ModeOf(*interaction) != XXMapInteractionMode::Event)
        scene.RunInteractionMenuAVG(met->Key.Get(), "", row->interactionScripts, LevelOf(*interaction));
    if (scene.CurrentState() == AVGSystemState::OFF) {
        GameDebug::LogError("地图交互没有开始：" + interaction->Key);
        return false;
    }
    // The companions are named only once a scene is on, so a failed start leaves none behind. The
    // first of them is then also added singly.
    auto who = roles.empty() ? Roles{Leader()} : roles;
    AddSelectWokers(who);
    AddSelectWoker(who.front());
    return true;
}

void XingXiaGoSystem::FinishInteraction() {
    // Emptied first: a second call finds nothing to finish, and the update below no longer sees
    // this one as current.
    auto interaction = std::exchange(current_, nullptr);
    if (!interaction) return;
    auto row = TableOf(*interaction);
    // A passive event goes in any case, whatever its LifeType, and so does one whose row is
    // missing. An event with another LifeType than "Once" remains in its state and can be entered
    // again.
    bool staysForNextTime =
        row && row->LifeType() != "Once" && TypeOf(*interaction) != XXMapInteractionType::PassiveEvent;
    if (staysForNextTime) return;
    interaction->InteractionState = XXMapInteractionState::LoseEfficacy;
    GameDebug::Log("自动移除交互：" + interaction->Key);
    // Clears it away at once together with its targets. It is a full update, so others may begin
    // or run out here too.
    UpdateXXMapInteraction();
}

// Unlike interactions, records may share a key: nothing looks for an earlier one.
void XingXiaGoSystem::AddXXMapInteractionOverFeedbackRecord(std::string_view key, std::string_view title,
                                                            std::string_view desc) {
    auto record = MakeShared<XXMapInteracionOverFeedbackRecordSP>();
    record->Key = Text(key);
    record->Title = Text(title);
    record->Desc = Text(desc);
    GameRuntimeData::Instance()->XXMapInteracionOverFeedbackRecordList.push_back(record);
    Tell(XingXiaOverFeedbackRecordChange());
}

Shared<XXMapInteracionOverFeedbackRecordSP> XingXiaGoSystem::GetXXMapInteractionRecord(
    std::string_view key) const {
    return FindByKey(GameRuntimeData::Instance()->XXMapInteracionOverFeedbackRecordList, key);
}

void XingXiaGoSystem::RemoveXXMapInteractionRecord(std::string_view key) {
    GameRuntimeData::Instance()->XXMapInteracionOverFeedbackRecordList.Remove(GetXXMapInteractionRecord(key));
    Tell(XingXiaOverFeedbackRecordChange());
}

}  // namespace Vellmoor
