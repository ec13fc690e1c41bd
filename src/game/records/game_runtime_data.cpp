/*
 * Answers questions about the running game from its saved fields. Both Instance methods go through
 * the current save root, so they follow it when another save is loaded. Counters and exploration
 * rates live in string dictionaries under keys made or passed in here.
 */
#include "game/records/game_runtime_data.h"

#include "base/format.h"
#include "base/numbers.h"
#include "game/records/runtime_data.h"
#include "log/game_debug.h"
#include "role/records/role_sp.h"

namespace Vellmoor {

Shared<GameRuntimePool> GameRuntimePool::Instance() {
    return GameRuntimeData::Instance()->GameRuntimePoolData.Get();
}

Shared<GameRuntimeData> GameRuntimeData::Instance() {
    return RuntimeData::Instance()->GameRuntimeData.Get();
}

std::string GameRuntimeData::SaveDesc() const {
    std::string state = TextOfSavedStatus(LastRunGameState, CurrentIndependentScene.Get());
    // Statuses such as Loading have no text, nor has an unnamed independent scene.
    if (state.empty()) state = "无";
    return Format("游戏内时间：{0}\n状态：{1}\n读档上限：{2}", {GameTimes, state, 0});
}

Shared<RoleSP> GameRuntimeData::UserRole() const {
    // The tag is accepted anywhere in the key, and the first match in list order is taken.
    auto isUser = [](const auto& role) { return role->Key.Get().find(userKeyTag) != std::string::npos; };
    auto found = std::ranges::find_if(XiaKeMembers, isUser);
    return found == XiaKeMembers.end() ? nullptr : *found;
}

int32_t GameRuntimeData::LocationInteractionCount(std::string_view scene) {
    return KeyValues->GetOrInit("LocationInteractionCount_" + std::string(scene), 0);
}

void GameRuntimeData::SetLocationInteractionCount(std::string_view scene, int32_t count) {
    // The prefix must match the one in the getter, or the count is written where nobody reads it.
    KeyValues->Set("LocationInteractionCount_" + std::string(scene), count);
}

int32_t GameRuntimeData::GetTravelExploreRate(std::string_view key) {
    auto stored = TravelExploreRateInfo->Get(key);
    if (!stored.IsMissing()) return ParseInt(stored).value_or(0);
    GameDebug::LogWarning("当前没有此探索度Key对应的数值：" + std::string(key));
    // Storing 0 makes the key known, so the warning isn't repeated at the next question.
    AddTravelExploreRate(key, 0);
    return 0;
}

void GameRuntimeData::AddTravelExploreRate(std::string_view key, int32_t value) {
    auto stored = TravelExploreRateInfo->Get(key);
    // Only what is added to is held below the whole.
    auto rate = stored.IsMissing() ? value : std::min(ParseInt(stored).value_or(0) + value, 100);
    TravelExploreRateInfo->Set(key, rate);
}

}  // namespace Vellmoor
