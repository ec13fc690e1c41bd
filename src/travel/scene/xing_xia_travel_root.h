// The land of a journey, which turns below whoever walks: mountains, woods, and both rows of the road. It
// only shows where the party is; a change of road lets both rows change places.
#pragma once

#include <array>

#include "engine/scene/component.h"
#include "engine/scene/node.h"
#include "engine/stage/sprite_view.h"
#include "travel/scene/daylight.h"
#include "travel/scene/travel_ground.h"

namespace Vellmoor {

class Person;

class XingXiaTravelRoot final : public engine::Component {
  public:
    COMPONENT_FIELDS(XingXiaTravelRoot);
    template <class T>
    using Handle = engine::Handle<T>;

    // He is on another road now: on a detour, or back from it.
    void SwitchRoad();

    // A name, and where it hangs: so far above its node.
    struct Named {
        Handle<engine::Node> node;
        std::string name;
        engine::Vector3 above;
    };
    const Handle<engine::Node>& Party() const { return party_; }
    std::vector<Named> WhoWaits() const;  // where the party stands
    Named Goal() const;                   // of this road; without a node as long as it is far

  protected:
    void OnCreate() override;
    void OnFrame() override;

  private:
    struct Row {
        Handle<TravelGround> ground;
        float distance = 0;  // 0: he walks on it, 1: it lies behind the other one
    };
    struct Background {
        Handle<engine::Node> wheel;
        float pace;  // of the road's
    };

    engine::SpriteView& Put(std::string_view sprite, const Handle<engine::Node>& parent,
                            engine::Vector3 place);
    engine::SpriteView& PutLarge(std::string_view sprite, float size, engine::Vector3 place);
    void AddBackground(float radius, float top, float depth, float pace,
                       const std::vector<std::string_view>& sprites, float degrees, float size);
    void BuildParty();
    void BindTerrainData();
    void LookAtLand();  // above the panel, or beside it where the screen is wide
    void Turn(float seconds);
    void Light(float seconds);  // of the hour
    void PlaceRow(Row& row) const;

    std::vector<Background> backgrounds_;
    std::array<Row, 2> rows_;  // A and B
    Handle<engine::Node> camera_, party_, mount_;
    Handle<engine::Node> paper_;  // fills the screen, and no more: that is painted soonest
    std::array<Handle<engine::Node>, 2> veils_;
    Handle<Person> traveller_;
    engine::Vector3 mountAt_;
    bool isAfloat_ = false;  // he goes by boat
    float bob_ = 0;
    Handle<engine::SpriteView> nightSky_, lamp_, lampInHand_;
    Handle<engine::SpriteView> mistBetweenRows_;  // in which they change places
    Daylight daylight_;
    bool isLit_ = false;
};

}  // namespace Vellmoor
