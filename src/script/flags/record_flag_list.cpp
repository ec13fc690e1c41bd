/*
 * Works on a list of flags that belongs to the game or a role, so changes show there at once.
 * Lookups go by key through GetGameFlagKey and give the first match. Countdowns are written as
 * text, read by CreateRecordFlagForStr, and then wait in the list for books to count them on.
 */
#include "script/flags/record_flag_list.h"

#include "log/game_debug.h"
#include "script/flags/record_flag_text.h"

namespace Vellmoor {

namespace {

// Done, and gone, when it has heard of that so often.
Shared<GameRecordFlagSP> CreateCountdown(std::string_view key, int32_t count, const std::string& heardOf) {
    // The key and the event are alternatives in one row, so a book with the event counts even
    // though it says nothing of FlagKey.
    return CreateRecordFlagForStr("AnyOne*WhenIsOn*CountFinish#" + std::to_string(count) +
                                  "*FlagKey:" + std::string(key) + "|" + heardOf);
}

}  // namespace

Shared<GameRecordFlagSP> RecordFlagList::GetGameFlagKey(std::string_view key) const {
    if (key.empty()) return nullptr;
    auto found = std::ranges::find_if(flags_, [&](const auto& flag) { return flag->GetKey() == key; });
    return found == flags_.end() ? nullptr : *found;
}

bool RecordFlagList::HasGameFlagKey(std::string_view key) const {
    return GetGameFlagKey(key) != nullptr;
}

int32_t RecordFlagList::CountOf(std::string_view key) const {
    auto flag = GetGameFlagKey(key);
    if (!flag) return 0;
    // A countdown counts the days that have passed, so it stands at 0 on its first one.
    bool isCountdown = flag->FlagType == RecordFlagType::CountFinish;
    // After 0, 1 and 2 passed days this gives 1, 1 and 2.
    return isCountdown ? std::max(1, flag->CurrentCount.Get()) : flag->CurrentCount.Get();
}

void RecordFlagList::AddGameFlag(const Shared<GameRecordFlagSP>& flag) {
    flags_.push_back(flag);
    GameDebug::Log("添加" + owner_ + "Flag：" + flag->GetKey());
}

void RecordFlagList::AddGameFlagNormal(std::string_view key, int32_t count) {
    auto flag = GetGameFlagKey(key);
    // The new flag is assigned inside the call, so that the next line counts on it as on one that
    // was found.
    if (!flag) AddGameFlag(flag = CreateRecordFlagForStr("AnyOne*None*Normal*FlagKey:" + std::string(key)));
    flag->CurrentCount += count;
}

void RecordFlagList::AddGameFlagAfterMonth(std::string_view key, int32_t count) {
    AddGameFlag(CreateCountdown(key, count, "MonthPass"));
}

void RecordFlagList::AddGameFlagAfterDay(std::string_view key, int32_t count) {
    AddGameFlag(CreateCountdown(key, count, "DayPass"));
}

void RecordFlagList::RemoveGameFlagKey(std::string_view key, int32_t count) {
    auto flag = GetGameFlagKey(key);
    if (!flag) return;
    if (count == -1) return RemoveGameFlagKey(flag);
    flag->CurrentCount -= count;
    GameDebug::Log("移除" + owner_ + "Flag计数：" + std::string(key) + "：" + std::to_string(count) +
                   "  ——> 剩余计数：" + std::to_string(flag->CurrentCount));
    if (flag->CurrentCount <= 0) RemoveGameFlagKey(flag);
}

void RecordFlagList::RemoveGameFlagKey(const Shared<GameRecordFlagSP>& flag) {
    // The caller's own pointer keeps the flag alive for the log, so don't pass a reference to the
    // element inside flags_.
    flags_.Remove(flag);
    GameDebug::Log("移除" + owner_ + "Flag：" + flag->GetKey());
}

}  // namespace Vellmoor
