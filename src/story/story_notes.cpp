/*
 * Keeps the player's notes in the saved runtime data and closes them when their conditions are
 * met. A new note gets two lists of flags, made from the two conditions of its row.
 * CheackStoryNoteClose() brings the flags up to date, closes each note that has reached an end and
 * runs what the row sets for that end. Closed notes are only marked, so HasGameStoryNote() still
 * finds them and the same note can't be added twice.
 */
#include "story/story_notes.h"

#include <algorithm>
#include <array>

#include "app/core/events/messages.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "base/find.h"
#include "base/lines.h"
#include "base/numbers.h"
#include "base/utf8.h"
#include "game/records/game_runtime_data.h"
#include "game/texts/tag_translation.h"
#include "log/game_debug.h"
#include "script/flags/game_record_system.h"
#include "script/flags/record_flag_text.h"
#include "script/game_script_system.h"
#include "script/records/game_record_flag_sp.h"
#include "story/records/game_story_note_sp.h"
#include "story/tables/game_story_note_table.h"
#include "ui/framework/utility/ui_utility.h"

namespace Vellmoor {

namespace {

using Note = Shared<GameStoryNoteSP>;

auto& Notes() {
    return GameRuntimeData::Instance()->GameStoryNoteList;
}

// A closed note stays in the list: it never comes back.
void Close(GameStoryNoteSP& note) {
    note.TimeScore = "";
    note.IsNew = false;
    note.IsRemove = true;
    // Without flags neither end can be met again, see IsMet().
    note.ConditionRecord1.clear();
    note.ConditionRecord2.clear();
}

template <class Flags>
void AddFlags(Flags& flags, const std::string& condition) {
    if (condition.empty()) return;
    for (const auto& flag : CreateRecordFlagListForStr(condition)) flags.push_back(flag);
}

template <class Flags>
bool IsMet(const Flags& flags) {
    // An end without conditions must not count as reached: all_of is true for an empty list, and
    // such a note would close at once.
    return !flags.empty() && std::ranges::all_of(flags, [](const auto& flag) {
        return flag->FlagState == RecordFlagState::On;
    });
}

// 1 and 2 for the two ends, 0 while it is open.
int CanClose(const GameStoryNoteSP& note) {
    // If both ends are met at the same time, the first wins and only its feedback and tips are
    // used.
    return IsMet(note.ConditionRecord1) ? 1 : IsMet(note.ConditionRecord2) ? 2 : 0;
}

void RunStoryNoteClose(const GameStoryNoteTable& row, int end) {
    const auto& feedback = end == 1 ? row.closeFeedback1 : row.closeFeedback2;
    const auto& tips = end == 1 ? row.closeTips1 : row.closeTips2;
    if (!feedback.empty()) {
        GameDebug::Log("【执行备忘录反馈】：" + row.key + "：" + feedback);
        for (const auto& line : Split(feedback, "\n")) System<GameScriptSystem>().ExcuteGameScript(line);
    }
    if (!tips.empty()) {
        GameDebug::Log("【执行备忘录提示】：" + row.key + "：" + tips);
        UIUtility::DisplyPopUpText(VellmoorGameUtility::TranslationDescMatchLabel(tips));
    }
}

}  // namespace

// Gives nullptr both for a note that exists, even a closed one, and for a key without a row. The
// change is told after the note is in the list, so that listeners already find it.
Note AddGameStoryNote(std::string_view key, std::string_view times) {
    if (HasGameStoryNote(key)) return nullptr;
    auto row = GameStoryNoteTable::GetTable(key);
    if (!row) return nullptr;
    auto note = MakeShared<GameStoryNoteSP>();
    note->Key = Text(key);
    note->TimeScore = Text(times);
    note->IsNew = true;
    AddFlags(note->ConditionRecord1, row->closeCondition1);
    AddFlags(note->ConditionRecord2, row->closeCondition2);
    Notes().push_back(note);
    Tell(GameStoryNoteChange());
    return note;
}

void RemoveGameStoryNote(std::string_view key) {
    // Closes without the feedback and tips of either end. An unknown key is ignored.
    if (auto note = FindByKey(Notes(), key)) Close(*note);
}

bool HasGameStoryNote(std::string_view key) {
    return FindByKey(Notes(), key) != nullptr;
}

std::vector<Note> GetGameStoryNotes() {
    return Notes().Get();
}

bool HasNewGameStoryNote() {
    return std::ranges::any_of(Notes(), [](const auto& note) -> bool { return note->IsNew; });
}

void SetNoteNewTagPass() {
    for (const auto& note : Notes()) note->IsNew = false;
}

void CheackStoryNoteClose() {
    auto& records = System<GameRecordSystem>();
    // All flags are read before the first note is closed. The loop runs over a copy of the list.
    for (const auto& note : GetGameStoryNotes()) {
        records.ReadRecordBookToCheackFlagFinish(nullptr, note->ConditionRecord1.Get());
        records.ReadRecordBookToCheackFlagFinish(nullptr, note->ConditionRecord2.Get());
    }
    // What one brings may add others, or have all of them checked again: it has to be closed by then.
    for (size_t i = 0; i < Notes().size(); ++i) {
        Note note = Notes()[i];
        int end = note->IsRemove ? 0 : CanClose(*note);
        auto row = end == 0 ? nullptr : GameStoryNoteTable::GetTable(note->Key);
        if (!row) continue;  // it is open, or content no longer has it
        GameDebug::Log("【备忘录符合关闭条件】：" + row->key + "：" + std::to_string(end));
        Close(*note);
        RunStoryNoteClose(*row, end);
    }
}

bool IsInJournal(std::string_view interaction) {
    return std::ranges::any_of(Notes(), [&](const auto& note) {
        auto row = note->IsRemove ? nullptr : GameStoryNoteTable::GetTable(note->Key);
        // Has to match a whole line of the row, not a part of one.
        return row && std::ranges::count(Lines(row->goesOnWith), interaction) > 0;
    });
}

int GetCloseTimes(const GameStoryNoteSP& note) {
    // "0#1#2#3" is one month, two periods and three days: 30 + 28 + 3 = 61. Parts after the fourth
    // are ignored, and a single part that isn't a number makes the whole result 0.
    constexpr std::array days = {360, 30, 14, 1};  // of a year, a month, a period and a day
    auto row = GameStoryNoteTable::GetTable(note.Key);
    if (!row || row->closeTime.empty()) return 0;
    auto parts = Split(row->closeTime, "#");
    int sum = 0;
    for (size_t i = 0; i < std::min(parts.size(), days.size()); ++i) {
        auto number = ParseInt(parts[i]);
        if (!number) return 0;
        sum += *number * days[i];
    }
    return sum;
}

// Until the second end comes by itself: "...CDTHasGameFlag:药单·限期,<,1". Where nothing is said then,
// nothing was missed.
std::optional<int> DaysLeft(const GameStoryNoteTable& row) {
    if (row.closeTips2.empty()) return {};
    constexpr std::string_view flag = "CDTHasGameFlag:", isGone = ",<,1";
    std::string_view condition = row.closeCondition2;
    // Finds the name of the countdown between the two markers, "药单·限期" in the example above. A
    // condition without both of them has no deadline that could be read.
    auto begin = condition.find(flag), end = condition.find(isGone);
    if (begin == condition.npos || end == condition.npos) return {};
    // Moved past the marker only after the test for npos, which would no longer be recognised once
    // something is added to it.
    begin += flag.size();
    auto countdown =
        System<GameRecordSystem>().GameFlags().GetGameFlagKey(condition.substr(begin, end - begin));
    if (!countdown || countdown->FlagType != RecordFlagType::CountFinish) return {};
    // The days it runs less those already counted: 10 and 3 leave 7.
    return ParseInt(countdown->TagParam.Get()).value_or(0) - countdown->CurrentCount;
}

std::vector<Row<GameStoryNoteTable>> NotesThatExpireWithin(int days) {
    std::vector<Row<GameStoryNoteTable>> rows;
    for (const auto& note : Notes()) {
        auto row = note->IsRemove ? nullptr : GameStoryNoteTable::GetTable(note->Key);
        auto left = row ? DaysLeft(*row) : std::nullopt;
        // The limit itself is included: with 3 days left, a note is listed for 3 days but not for
        // 2. Zero days left is a value too and differs from having no deadline.
        if (left && *left <= days) rows.push_back(row);
    }
    return rows;
}

}  // namespace Vellmoor
