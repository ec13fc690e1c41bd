// A place as it stands: a ruin, the house, and more of it with each step of its scale, with whoever is there
// in front of it. A house is used from the first day, so it stands behind its scaffold while somebody builds.
// `<Place name="place"/>` is transparent: what lies behind is seen.
#pragma once

#include "ui/framework/windows/window.h"
#include "ui/screens/land/people_in_picture.h"

namespace Vellmoor {

class TerritoryLocationGroupSP;
class TerritoryLocationSP;

// Its path key, of the place alone; `state` can be "-ruin", "-leaking" or "-taken". Empty where nothing is
// painted.
std::string PictureOf(const TerritoryLocationSP& location, std::string_view state = "");
// The same, small, as it stands now.
std::string SmallPictureOf(TerritoryLocationSP& location);

// The hall's roof leaks until it has new tiles, or is much larger.
bool IsLeaking(TerritoryLocationSP& hall);
// A fort that was taken takes in the sect's people from then on, and shows it.
bool IsTaken(TerritoryLocationSP& location);
// What a group of places is known by while it is rolled up.
std::string PictureOfGroup(const TerritoryLocationGroupSP& group);

class PlaceInPicture final : public engine::Component {
  public:
    COMPONENT_FIELDS(PlaceInPicture);
    template <class T>
    using Handle = engine::Handle<T>;

    void ShowPlace(TerritoryLocationSP& location);
    void ShowFinished(const TerritoryLocationSP& location);  // as it will be when nothing is left to build
    // What a touch on somebody does. By itself it opens a member's page, and a guest says his name.
    std::function<void(const Shared<RoleSP>&)> meet;

  protected:
    void OnCreate() override;

  private:
    void ShowWings(float scale);

    FIELD(Handle<engine::Image>, house);
    FIELD(Handle<engine::Node>, fence);  // what comes with the second, third, fourth and fifth step
    FIELD(Handle<engine::Node>, leftWing);
    FIELD(Handle<engine::Node>, rightWing);
    FIELD(Handle<engine::Node>, tower);
    FIELD(Handle<engine::Node>, scaffold);
    FIELD(Handle<engine::Node>, smoke);  // somebody is at work
    FIELD(Handle<PeopleInPicture>, people);
};

}  // namespace Vellmoor
