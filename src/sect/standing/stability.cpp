/*
 * Works out where the sect's stability tends to and how far it moves there. GetBaseHallvarWenDing
 * adds up five sources anew at each call, and GetHallvarWenDingChangeValue turns its distance from
 * the stored value into one step. That step is only computed: it takes a call of
 * ChangeHallvarWenDing to store a change, keep it in range and announce it.
 */
#include "sect/standing/stability.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "base/field_text.h"
#include "base/numbers.h"
#include "game/config/game_string_key_config.h"
#include "game/config/running_config.h"
#include "game/records/game_runtime_data.h"
#include "log/game_debug.h"
#include "places/game_territory_system.h"
#include "places/location_effects.h"
#include "role/attributes/base_attributes.h"
#include "role/records/role_sp.h"
#include "role/xiake_system.h"
#include "script/effects/trigger_sums.h"
#include "sect/hallvar_system.h"
#include "sect/sect_messages.h"
#include "sect/standing/hallvar_states.h"
#include "territory/records/territory_location_sp.h"
#include "territory/tables/building_structure.h"
#include "util/common/vellmoor_game_utility.h"

namespace Vellmoor {

namespace {

constexpr int most = 100;
constexpr int heldByAnybody = 3;  // with no management at all
constexpr char chivalry[] = "[HallvarXiaYi]";

// Up means towards plus infinity: 1.2 becomes 2, but -1.2 becomes -1. Gains are rounded in the
// sect's favour, and so are losses.
int RoundedUp(double number) {
    return TruncateToInt(std::ceil(number));
}

int FromStates(std::string_view attribute) {
    auto states = GetAllHallvarStateTriggerMachine();
    return states.GetTriggersSumInt("TRGT1hallvarAttrAdd", 0, attribute, 1) -
           states.GetTriggersSumInt("TRGT1hallvarAttrDecr", 0, attribute, 1);
}

// How many people the head of the sect can hold together.
double ManagementOfHead() {
    auto head = System<XiaKeSystem>().GetXiaKeMemberWithPost(XiaKeHallvarPost::ZhangMen);
    if (head) return XiaKeExtension::GetXiaKeBaseAttributeNumber(*head, GetStringKeyConfig().GuanLi);
    GameDebug::LogWarning("掌门为空！");
    return 0;
}

}  // namespace

int GetHallvarWenDing() {
    return GameRuntimeData::Instance()->CurrentHallvarWenDing();
}

// The result is held between -100 and 100, so 130 is stored as 100. The message goes out after
// storing, so that listeners read the new value.
void ChangeHallvarWenDing(Sign sign, int wending) {
    int changed = VellmoorGameUtility::ChangeNumber(GetHallvarWenDing(), sign, wending);
    GameRuntimeData::Instance()->SetCurrentHallvarWenDing(std::clamp(changed, -most, most));
    Tell(HallvarWenDingChange());
}

// The sum is not clamped and may lie beyond 100 either way; only the stored value is kept in
// range.
int GetBaseHallvarWenDing() {
    return GetBaseHallvarWenDingFromHallvarState() + GetBaseHallvarWenDingFromShengWang() +
           GetBaseHallvarWenDingFromHallvarXiaYi() + GetBaseHallvarWenDingFromBuilding() +
           GetBaseHallvarWenDingFromXiaKeMemberCount();
}

int GetBaseHallvarWenDingFromHallvarState() {
    return FromStates("基础稳定");
}

// Fame weighs on stability: level 4 gives -8.
int GetBaseHallvarWenDingFromShengWang() {
    return -2 * System<HallvarSystem>().GetShengWangLv();
}

int GetBaseHallvarWenDingFromHallvarXiaYi() {
    // Dividing by 5.0 keeps the fraction for the rounding: 12 gives 2.4 and so 3, -12 gives -2.4
    // and so -2.
    return RoundedUp(GetHallvarXiaYi() / 5.0);
}

int GetBaseHallvarWenDingFromBuilding() {
    int sum = 0;
    for (const auto& location : System<GameTerritorySystem>().GetHallvarLocationList()) {
        bool isOwn = location->PropertyType == TerritoryPropertyType::Hallvar;
        if (isOwn && !location->CurrentBuildTeamKey.Get().empty())
            sum += ComputeLocationBaseWenDing(*location);
    }
    return sum;
}

int GetBaseHallvarWenDingFromXiaKeMemberCount() {
    double management = ManagementOfHead();
    // Signed, since members less heldByAnybody can fall below zero, where an unsigned size would
    // wrap around.
    auto members = static_cast<double>(System<XiaKeSystem>().GetXiaKeMembers().size());
    // With a management of 10, 11 members give 0 and 15 give (15 - 3 - 10) * -3 = -6. Without a
    // head the management is 0.
    return management + 2 > members ? 0 : RoundedUp((members - heldByAnybody - management) * -3);
}

// The counterpart of the member count above: 15 members want 12, and up to 3 want none.
WantedManagement ManagementOfAllMembers() {
    auto members = static_cast<int>(System<XiaKeSystem>().GetXiaKeMembers().size());
    return {std::max(0, members - heldByAnybody), TruncateToInt(ManagementOfHead())};
}

int ComputeLocationBaseWenDing(TerritoryLocationSP& location) {
    auto building = location.GetBuildingStructure();
    if (!building || building->wendingRewardValue.empty()) return 0;
    double value = FromText<double>(building->wendingRewardValue) * FinalScaleLv(location);

    auto& effects = TriggerMachineOf(location);
    const auto& stability = GetStringKeyConfig().HallvarAttr_BaseWenDing;
    value += Get_TRGT1BuildEarningsAdd_Number(effects, stability) -
             Get_TRGT1BuildEarningsDecr_Number(effects, stability);
    int percent = Get_TRGT1BuildEarningsAddPer_Number(effects, stability) -
                  Get_TRGT1BuildEarningsDecrPer_Number(effects, stability);
    // Flat effects are already in the value, so the percentage applies to them too. Halves go to
    // the even number: 5 with 10 percent more is 5.5 and gives 6, with 50 percent less it is 2.5
    // and gives 2.
    return TruncateToInt(RoundHalfToEven((100 + percent) * value / 100));
}

int GetHallvarWenDingChangeValue() {
    int current = GetHallvarWenDing(), base = GetBaseHallvarWenDing();
    // It falls faster than it rises.
    double drift = (base - current) / (current < base ? 20.0 : 10.0);
    // From -10 towards 30 the step is 40 / 20 = 2, from 30 towards -10 it is -40 / 10 = -4.
    // Rounding up lifts even a gap of 1 by a full point, while a fall of less than 10 comes to 0.
    // What the states add is not scaled by the distance.
    return RoundedUp(drift) + FromStates("稳定变化");
}

int GetHallvarXiaYi() {
    return GameRuntimeData::Instance()->KeyValues->GetOrInit<int32_t>(chivalry, 0);
}

void SetHallvarXiaYi(int number) {
    GameRuntimeData::Instance()->KeyValues->Set(chivalry, number);
}

}  // namespace Vellmoor
