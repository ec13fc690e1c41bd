// The land of a journey, which turns below whoever walks: mountains, woods, and both rows of the road, each a
// wheel of 36 tiles. It only shows where the party is; a change of road lets both rows change places.
#pragma once

#include <array>

#include "engine/scene/component.h"
#include "engine/scene/node.h"
#include "engine/stage/sprite_view.h"
#include "travel/journey.h"
#include "travel/scene/daylight.h"

namespace Vellmoor {

class Person;

class JourneyScene final : public engine::Component {
  public:
    COMPONENT_FIELDS(JourneyScene);
    template <class T>
    using Handle = engine::Handle<T>;

    // What lies on the road now, and how it is seen there.
    void ShowRoad();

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
    static constexpr int32_t tiles = 36;

    struct Tile {
        Handle<engine::Node> node, things;
        Handle<engine::SpriteView> ground, sight;
        int32_t cell = -1;
        size_t thingsSeen = 0;
        bool isNear = false;
    };
    struct Row {
        std::string_view groundID;
        Handle<engine::Node> wheel;
        std::array<Tile, tiles> tiles;
        float distance = 0;  // 0: he walks on it, 1: it lies behind the other one
    };
    struct Backdrop {
        Handle<engine::Node> wheel;
        float pace;  // of the road's
    };

    engine::SpriteView& Put(std::string_view sprite, const Handle<engine::Node>& parent,
                            engine::Vector3 place);
    engine::SpriteView& PutLarge(std::string_view sprite, float size, engine::Vector3 place);
    void AddBackdrop(float radius, float top, float depth, float pace,
                     const std::vector<std::string_view>& sprites, float degrees, float size);
    void BuildRow(Row& row);
    void BuildParty();
    void BindTiles(Row& row, const Road& road, int32_t here);
    void Bind(Row& row, Tile& tile, const TravelTerrainData* cell);
    void AddThings(Tile& tile, const TravelTerrainData& cell);
    void LookAtLand();  // above the panel, or beside it where the screen is wide
    void Turn(float seconds);
    void Light(float seconds);  // of the hour
    void PlaceRow(Row& row) const;

    std::vector<Backdrop> backdrops_;
    std::array<Row, 2> rows_{{{"A"}, {"B"}}};
    Handle<engine::Node> camera_, party_, mount_;
    std::array<Handle<engine::Node>, 2> veils_;
    Handle<Person> traveller_;
    engine::Vector3 mountAt_;
    bool isAfloat_ = false;  // he goes by boat
    float bob_ = 0;
    Handle<engine::SpriteView> nightSky_, lamp_, lampInHand_;
    Daylight daylight_;
    bool isLit_ = false;
};

}  // namespace Vellmoor
