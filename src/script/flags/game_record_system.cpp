/*
 * Lets flags hear what has happened and switches them when what they wait for has come. A
 * RecordBook goes to the flags of the game and of the roles; CheackRecordFlagMatchBook decides
 * whether a flag hears it, IsDone whether it is done, and RunRecordFlag sets its state. Flags that
 * go by themselves are only marked Remove at first, and TakeOutWhatIsDone drops them after the
 * whole round. System switches are flags in the game's list too, but SetSystemFlag sets them and
 * books don't.
 */
#include "script/flags/game_record_system.h"
#include "script/conditions.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "base/numbers.h"
#include "base/random.h"
#include "game/records/game_runtime_data.h"
#include "log/game_debug.h"
#include "role/records/role_sp.h"
#include "script/flags/record_flag_text.h"
#include "script/game_script_system.h"
#include "script/script_messages.h"
#include "script/script_values.h"
#include "sect/records/faction_sp.h"
#include "story/records/game_story_note_sp.h"

namespace Vellmoor {

namespace {

// A flag for AnyOne hears books about anybody. One for a role needs a book that names a role as
// its target and carries the same owner key, so a book for AnyOne passes it by.
bool IsFor(const GameRecordFlagSP& flag, const RecordBook& book) {
    if (flag.TargetType == RecordFlagTargetType::AnyOne) return true;
    return book.targetType == RecordFlagTargetType::TargetRole && flag.OwnerKey.Get() == book.targetOwnerKey;
}

bool CheackRecordFlagMatchBook(const GameRecordFlagSP& flag, const RecordBook& book) {
    // All rows must match, but one tag is enough for a row: "FlagKey:茶凉|DayPass" is a single row
    // with two alternatives. A flag without rows hears every book that is for it.
    return IsFor(flag, book) && std::ranges::all_of(flag.RecordTagList, [&](const auto& row) {
               return std::ranges::any_of(
                   row->TagRow, [&](const auto& tag) { return book.MatchTag(tag->TagKey, tag->TagValues); });
           });
}

// Only these become done by themselves.
bool WaitsForSomething(RecordFlagType type) {
    return type == RecordFlagType::CountFinish || type == RecordFlagType::RandomFinish ||
           type == RecordFlagType::ConditionFinish;
}

std::string Describe(const GameRecordFlagSP& flag) {
    return Format(
        "{0} - 类型：{1} - 状态：{2} - 目标类型：{3} - 自动移除模式：{4} - 拥有者KEY：{5} - 当前计数：{6} - "
        "标签参数：{7}",
        {flag.GetKey(), NameOf(flag.FlagType.Get()), NameOf(flag.FlagState.Get()),
         NameOf(flag.TargetType.Get()), NameOf(flag.AutoRemoveMode.Get()), flag.OwnerKey, flag.CurrentCount,
         flag.TagParam});
}

// What nobody can read any more has come: a save that was damaged there must not hold up the days.
template <class Number>
Number ParameterOf(const GameRecordFlagSP& flag, std::optional<Number> read, Number come) {
    if (!read) GameDebug::LogError("标记的参数读不出来，算它到了：" + Describe(flag));
    return read.value_or(come);
}

// Asking changes the flag: a CountFinish goes up by one with each call, so call it once per event.
// With "CountFinish#3" the first two calls give 1 and 2, and the third reaches 3 and returns true.
bool IsDone(GameRecordFlagSP& flag) {
    auto firstParameter = CutAt(flag.TagParam, '#').first;
    switch (flag.FlagType) {
        case RecordFlagType::CountFinish:
            flag.CurrentCount += 1;
            return flag.CurrentCount >= ParameterOf(flag, ParseInt(firstParameter), 0);
        case RecordFlagType::RandomFinish:
            return SharedRandom().Chance(ParameterOf(flag, ParseReal(firstParameter), 1.0));
        default:
            // A condition takes the whole parameter, not just what stands before the first '#'.
            return JudgeConditionList(CreateConditionList(flag.TagParam.Get(), '&'), nullptr);
    }
}

void RunRecordFlag(GameRecordFlagSP& flag) {
    if (!IsDone(flag)) return;
    bool goes = flag.AutoRemoveMode == RecordFlagAutoRemoveMode::WhenIsOn;
    flag.FlagState = goes ? RecordFlagState::Remove : RecordFlagState::On;
}

RecordFlagList FlagsOf(RoleSP& role) {
    return {role.GameRecordFlagList, "角色"};
}

// Walks a copy of the list, because RemoveGameFlagKey changes the list itself.
void TakeOutWhatIsDone(RecordFlagList list, std::vector<Shared<GameRecordFlagSP>> flags) {
    for (const auto& flag : flags) {
        if (flag->FlagState == RecordFlagState::Remove) list.RemoveGameFlagKey(flag);
    }
}

}  // namespace

RecordFlagList GameRecordSystem::GameFlags() {
    return {GameRuntimeData::Instance()->GameRecordFlagList, "游戏"};
}

void GameRecordSystem::SetSystemFlag(std::string_view key, bool active) {
    auto flag = GameFlags().GetGameFlagKey(key);
    if (!flag) {
        // The key becomes part of the written form, so it must not hold the signs that part it: *,
        // &, | or :.
        flag = CreateRecordFlagForStr("AnyOne*None*System*SystemKey:" + std::string(key));
        GameFlags().AddGameFlag(flag);
    }
    flag->FlagState = active ? RecordFlagState::On : RecordFlagState::Off;
    Tell(SystemFlagChange());
}

bool GameRecordSystem::SystemFlagStateOn(std::string_view key) {
    auto flag = GameFlags().GetGameFlagKey(key);
    return !flag || flag->FlagState == RecordFlagState::On;
}

void GameRecordSystem::ReadRecordBookToCheackFlagFinish(const RecordBook* book,
                                                        const std::vector<Shared<GameRecordFlagSP>>& flags) {
    for (const auto& flag : flags) {
        // Only flags that are Off are run. One that is On or marked Remove is done already and
        // would otherwise count on.
        if (flag->FlagState != RecordFlagState::Off || !WaitsForSomething(flag->FlagType)) continue;
        bool hears = book != nullptr ? CheackRecordFlagMatchBook(*flag, *book)
                                     : flag->FlagType != RecordFlagType::CountFinish;
        if (hears) RunRecordFlag(*flag);
    }
}

void GameRecordSystem::ReadRecordBookToCheackAllFlagFinish(const RecordBook& book) {
    auto run = GameRuntimeData::Instance();
    auto roles = run->XiaKeMembers.Get();
    roles.insert(roles.end(), run->NPCRoles.begin(), run->NPCRoles.end());
    for (const auto& faction : run->FactionList)
        roles.insert(roles.end(), faction->FactionRoles.begin(), faction->FactionRoles.end());

    ReadRecordBookToCheackFlagFinish(&book, run->GameRecordFlagList.Get());
    for (const auto& role : roles) ReadRecordBookToCheackFlagFinish(&book, role->GameRecordFlagList.Get());

    // Flags are taken out only now that all have heard the book: removing them in the round above
    // would change a list while it is being walked.
    TakeOutWhatIsDone(GameFlags(), run->GameRecordFlagList.Get());
    for (const auto& role : roles) TakeOutWhatIsDone(FlagsOf(*role), role->GameRecordFlagList.Get());
}

void GameRecordSystem::ReadRecordBookToCheackStoryNoteFlag(const RecordBook& book) {
    for (const auto& note : GameRuntimeData::Instance()->GameStoryNoteList) {
        ReadRecordBookToCheackFlagFinish(&book, note->ConditionRecord1.Get());
        ReadRecordBookToCheackFlagFinish(&book, note->ConditionRecord2.Get());
    }
}

void GameRecordSystem::LogGameFlag() {
    GameDebug::Log("---------------Flag列表---------------");
    for (const auto& flag : GameRuntimeData::Instance()->GameRecordFlagList) GameDebug::Log(Describe(*flag));
    GameDebug::Log("--------------------------------------");
}

}  // namespace Vellmoor
