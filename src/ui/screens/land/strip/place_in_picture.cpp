/*
 * Works out which painted picture fits a place and dresses the widget with it. PictureOf joins the
 * location's icon with a state suffix, and StateOf chooses that suffix for both ShowPlace and
 * SmallPictureOf. ShowPlace reads everything from the records as they are now: house, wings,
 * scaffold, smoke and people. ShowFinished takes the largest extension count and the last scale
 * step instead. The widget keeps no place of its own, so a change in the records is seen only
 * after the next call.
 */
#include "ui/screens/land/strip/place_in_picture.h"

#include <algorithm>
#include <functional>

#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "base/utf8.h"
#include "places/game_territory_system.h"
#include "places/houses.h"
#include "places/location_effects.h"
#include "resource/resource_loader.h"
#include "role/condition/out_of_bed.h"
#include "role/records/role_sp.h"
#include "territory/building/building_system.h"
#include "territory/happenings/people_at_places.h"
#include "territory/records/building_plan_sp.h"
#include "territory/records/territory_location_scene_sp.h"
#include "territory/records/territory_location_sp.h"
#include "territory/records/work_project_sp.h"
#include "territory/tables/build_entity.h"
#include "ui/framework/utility/ui_utility.h"
#include "work/worker_project_system.h"
#include "world/in_season.h"

namespace Vellmoor {

namespace {

// Whatever can fall into ruin is a house, and gets wings when it grows. Woods, boats and forts have a scale,
// too.
bool CanGrow(const TerritoryLocationSP& location) {
    return !IsRuin(location) && ResourceLoader::ExistPath(PictureOf(location, "-ruin"));
}

// A tower has a picture for each storey.
std::string WithStoreys(const TerritoryLocationSP& location, int count) {
    // A count of 3 asks for "-3". Where no such picture exists the empty suffix leads back to the
    // plain one.
    auto storeys = "-" + std::to_string(count);
    return ResourceLoader::ExistPath(PictureOf(location, storeys)) ? storeys : "";
}

// The first match wins, so a ruin hides everything else, and a place with a picture for its
// storeys never shows a leak. IsLeaking can hold for places other than the hall, so the last check
// keeps "-leaking" to those that have such a picture.
std::string StateOf(TerritoryLocationSP& location) {
    if (IsRuin(location)) return "-ruin";
    if (IsTaken(location)) return "-taken";
    auto storeys = WithStoreys(location, location.CurrentExtensionCount);
    if (!storeys.empty()) return storeys;
    return IsLeaking(location) && ResourceLoader::ExistPath(PictureOf(location, "-leaking")) ? "-leaking"
                                                                                             : "";
}

// A project without workers makes no smoke.
bool IsAnybodyAtWork(TerritoryLocationSP& location) {
    return std::ranges::any_of(System<WorkerProjectSystem>().GetWorkeProjectMatchLocation(location),
                               [](const auto& project) { return !project->Workers.empty(); });
}

}  // namespace

// "small#large": what stands there, seen on the strip and from near.
std::string PictureOf(const TerritoryLocationSP& location, std::string_view state) {
    auto entity = location.GetBuildEntity();
    auto icons = entity ? Split(entity->locationIcon, "#") : std::vector<std::string>();
    // Both halves are needed: "a#b" with "-ruin" ends in "b-ruin.png", while "a" alone gives an
    // empty path, as a missing entity does.
    return icons.size() < 2
               ? ""
               : Format("Assets/BuildSource/GameUI/LocationImagePic/{0}{1}.png", {icons[1], state});
}

// A poor year may have shrunk the hall before its roof was paid for. And what is still being built counts at
// once, but keeps no rain off.
bool IsLeaking(TerritoryLocationSP& hall) {
    // Compared as text with the plan and the hall's features, so it must stay spelled as the data
    // has it.
    constexpr std::string_view newTiles = "新瓦";
    auto plan = System<BuildingSystem>().GetBuildingOrExtensionPlan(hall);
    bool isBeingTiled = plan && plan->FinishBuildFeatures.Get().find(newTiles) != std::string::npos;
    // With a final scale of 5, of which the plan brings 2, the roof is judged by 3.
    int scale = FinalScaleLv(hall) - (plan ? plan->ScaleNumber : 0);
    return (isBeingTiled || !hall.HasFeature(newTiles)) &&
           scale < GameTerritorySystem::EXTENSION_LV_NUMBER.at(1);
}

bool IsTaken(TerritoryLocationSP& location) {
    // Being open to a garrison isn't enough: the place also needs a picture of itself as taken.
    return location.EnableGarrison() && ResourceLoader::ExistPath(PictureOf(location, "-taken"));
}

std::string SmallPictureOf(TerritoryLocationSP& location) {
    auto entity = location.GetBuildEntity();
    auto name = entity ? Split(entity->locationIcon, "#")[0] : "";
    if (name.empty()) return "";
    auto path = [&](const std::string& state) {
        return Format("Assets/BuildSource/GameUI/LocationSmallIcon/{0}{1}.png", {name, state});
    };
    // StateOf asks only after the large pictures. A state that has no small one falls back to the
    // plain small picture.
    auto now = path(StateOf(location));
    return InSeason(ResourceLoader::ExistPath(now) ? now : path(""));
}

std::string PictureOfGroup(const TerritoryLocationGroupSP& group) {
    auto name = group.Pic();
    if (name.empty()) return "";
    bool isTaken =
        std::ranges::any_of(group.TerritoryMapList, [](const auto& place) { return IsTaken(*place); });
    return Format("Assets/BuildSource/GameUI/BuildGroupPic/{0}{1}.png", {name, isTaken ? "-taken" : ""});
}

// `meet` is looked up at each touch, so it can be set or changed after this. Once set, it replaces
// both answers below.
void PlaceInPicture::OnCreate() {
    people->touched.Add(this, [this](const Shared<RoleSP>& role) {
        if (meet) return meet(role);
        if (role->RoleCtrlValue == RoleControlType::Member) return UIUtility::OpenLookRoleDetail(role);
        UIUtility::DisplyPopUpText(role->Name());
    });
}

void PlaceInPicture::ShowPlace(TerritoryLocationSP& location) {
    auto picture = PictureOf(location, StateOf(location));
    // Hidden when there is no picture, or the sprite of the place shown before would stay.
    house->GetNode().SetActive(!picture.empty());
    if (!picture.empty()) house->SetSprite(InSeason(picture));

    ShowWings(CanGrow(location) ? static_cast<float>(FinalScaleLv(location)) : 0);
    scaffold->SetActive(System<BuildingSystem>().HasBuildingOrExtensioningLocation(location));
    smoke->SetActive(IsAnybodyAtWork(location));
    auto present = PeopleAt(location);
    // Taken out before ShowPeople, which would give a figure to everybody in the list.
    std::erase_if(present, std::not_fn(IsOutOfBed));
    people->ShowPeople(present);
}

void PlaceInPicture::ShowFinished(const TerritoryLocationSP& location) {
    house->SetSprite(PictureOf(location, WithStoreys(location, location.MaxExtensionCount)));
    ShowWings(CanGrow(location) ? GameTerritorySystem::EXTENSION_LV_NUMBER.back() : 0);
    scaffold->SetActive(false);
    smoke->SetActive(false);
    // An empty list hides the figures but keeps them, ready for the next ShowPlace.
    people->ShowPeople({});
}

// Each part is asked on its own, so a smaller scale also hides what a larger one had shown. Step 0
// is the house itself. The table needs five entries, since `at(4)` throws on a shorter one.
void PlaceInPicture::ShowWings(float scale) {
    auto showFrom = [&](const Handle<engine::Node>& part, size_t step) {
        part->SetActive(scale >= GameTerritorySystem::EXTENSION_LV_NUMBER.at(step));
    };
    showFrom(fence, 1);
    showFrom(leftWing, 2);
    showFrom(rightWing, 3);
    showFrom(tower, 4);
}

}  // namespace Vellmoor
