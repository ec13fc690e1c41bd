// Places that stand together on the adventure map: the first of them that can be seen, its name, and a red
// slip above it while something waits there.
#pragma once

#include "adventure/map/map_requests.h"
#include "adventure/tables/map_squares.h"
#include "adventure/tables/xx_map_config.h"
#include "adventure/tables/xx_map_location_table.h"
#include "engine/stage/camera.h"
#include "ui/framework/windows/window.h"

namespace Vellmoor {

class MapRoleItem;

class MapLocationGroupItem {
  public:
    // `ground` is the node of the scene on which all of them stand.
    MapLocationGroupItem(const XXMapLocationTag& tag, const engine::Handle<engine::Node>& ground);

    void AddChild(Row<XXMapLocationTable> location);
    // Of those that are there by now, the one that comes first.
    void DisplyFirst(const engine::Handle<engine::Node>& name, const engine::Handle<engine::Node>& home);
    void RefreshInteraction(const engine::Handle<engine::Node>& slip);
    // Two names in one place can't be read.
    void GiveWayTo(const std::vector<MapRoleItem>& walkers);
    void SetScale(const MapViewScale& scale);  // it isn't seen where the land isn't open yet

    // What is touched there; none where nothing waits.
    std::optional<XXInteractionTrigger> TriggerAt(engine::Vector2 pixel, const engine::Camera& camera) const;

  private:
    XXInteractionTrigger trigger_;
    std::vector<Row<XXMapLocationTable>> locations_;
    engine::Vector2 square_;
    Row<XXMapLocationTable> shown_;
    engine::Handle<engine::Node> node_, face_, tag_, slip_;
    int waiting_ = 0;
};

}  // namespace Vellmoor
