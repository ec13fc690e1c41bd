/*
 * Keeps the journey as XML under one key of the game's stored values and restores it from there.
 * The text alone isn't enough: BindRows has to tie the offer and the roads to the content tables
 * again before the journey can be used.
 */
#include "travel/run/saved_journey.h"

#include "game/records/game_runtime_data.h"
#include "log/game_debug.h"
#include "story/auto_save.h"
#include "travel/journey.h"
#include "travel/tables/travel_global_config.h"
#include "util/common/xml_record.h"

namespace Vellmoor {

namespace {

constexpr char key[] = "CurrentTravel";

SaveableStringDictionary& Values() {
    return *GameRuntimeData::Instance()->KeyValues;
}

bool BindRows(Journey& journey) {
    if (!journey.offerKey.empty()) journey.offer = TravelGlobalConfig::GetTravailConfig(journey.offerKey);
    if (!journey.mainRoad || !journey.mainRoad->BindRows()) return false;
    journey.road = journey.mainRoad->Config();
    if (journey.extraRoad && !journey.extraRoad->BindRows()) return false;
    // A place that the road no longer has makes the journey unusable.
    return journey.CurrentCell() != nullptr;
}

}  // namespace

void SaveJourney(const Journey& journey) {
    Values().Set(key, Text(WriteXml(journey)));
    // The text must be among the values before the game is written.
    AutoSave();
}

bool HasSavedJourney() {
    return Values().ContainsKey(key);
}

bool LoadSavedJourney(Journey& journey) {
    try {
        ReadXml(Values().Get(key), FieldsOf<Journey>(), &journey);
        if (BindRows(journey)) return true;
    } catch (const Error& error) {
        GameDebug::LogError(std::string("旅途存档无法读取：") + error.what());
    }
    // Unreadable text and missing rows end alike: no half-bound road stays, but the fields already
    // read do.
    journey.mainRoad = journey.extraRoad = nullptr;
    return false;
}

void ForgetSavedJourney() {
    Values().Remove(key);
}

}  // namespace Vellmoor
