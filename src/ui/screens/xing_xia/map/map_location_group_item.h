// Places that stand together on the adventure map: the first of them that can be seen, its name, and a red
// slip above it while something waits there. Where nothing does, a touch is told so.
#pragma once

#include "adventure/map/map_requests.h"
#include "adventure/tables/map_squares.h"
#include "adventure/tables/xx_map_config.h"
#include "adventure/tables/xx_map_location_table.h"
#include "engine/stage/camera.h"
#include "ui/framework/windows/window.h"
#include "ui/screens/xing_xia/map/map_label.h"

namespace Vellmoor {

class MapLocationGroupItem {
  public:
    // `ground` is the node of the scene on which all of them stand.
    MapLocationGroupItem(const XXMapLocationTag& tag, const engine::Handle<engine::Node>& ground);

    void AddChild(Row<XXMapLocationTable> location);
    // Of those that are there by now, the one that comes first.
    void DisplyFirst(const engine::Handle<engine::Node>& name, const engine::Handle<engine::Node>& home);
    void RefreshInteraction(const engine::Handle<engine::Node>& slip);
    void SetScale(const MapViewScale& scale);  // it isn't seen where the land isn't open yet

    MapLabel& Slip() { return slip_; }
    MapLabel& Name() { return name_; }

    // What is touched there; none where nothing waits.
    std::optional<XXInteractionTrigger> TriggerAt(engine::Vector2 pixel, const engine::Camera& camera) const;
    bool IsUnder(engine::Vector2 pixel, const engine::Camera& camera) const;
    const engine::Handle<engine::Node>& GetNode() const { return node_; }
    std::string Told() const;  // what it is, and how far

  private:
    XXInteractionTrigger trigger_;
    std::vector<Row<XXMapLocationTable>> locations_;
    engine::Vector2 square_;
    Row<XXMapLocationTable> shown_;
    engine::Handle<engine::Node> node_, face_;
    MapLabel name_, slip_;
    int waiting_ = 0, soonest_ = 0;  // things, and the days of the first that goes
};

}  // namespace Vellmoor
