// A map to push with a finger and to zoom with two. Its places can be touched.
#pragma once

#include "engine/stage/touch_area.h"
#include "engine/widgets/label.h"
#include "programs/gallery/world_sample.h"

namespace Vellmoor {

class LandMap final : public WorldSample {
  public:
    COMPONENT_FIELDS(LandMap);

  protected:
    void BuildScene() override;

  private:
    struct Site {
        std::string_view name, icon, tale;
        engine::Vector3 place;
    };
    static const std::vector<Site>& Sites();

    void AddSite(const Site& site);
    void AddRoad(const std::vector<engine::Vector3>& corners);
    void Choose(const Handle<Node>& place, const Site& site);

    FIELD(Handle<Node>, names);
    FIELD(Handle<Node>, nameTag);
    FIELD(Handle<Label>, tale);

    Handle<Node> chosen_;
};

}  // namespace Vellmoor
