// The road of a journey from above: both rows of its cells, what waits on them, and where the party is.
#pragma once

#include "ui/framework/windows/window.h"

namespace Vellmoor {

class Road;
class TravelTerrainData;
struct Journey;

class RoadMap final : public engine::Component {
  public:
    COMPONENT_FIELDS(RoadMap);
    template <class T>
    using Handle = engine::Handle<T>;

    void CreateMap(const Road& road);
    void ShowParty(const Journey& journey);

  protected:
    void OnFrame() override;

  private:
    enum class MapRow { Up, Center, Down };

    engine::Vector2 At(int32_t id, MapRow row) const;
    void AddLine(engine::Vector2 from, engine::Vector2 to);
    void AddCell(const TravelTerrainData& cell, MapRow row);

    FIELD(Handle<engine::Node>, mapMoveCenter);
    FIELD(Handle<engine::Node>, line);  // the hidden originals
    FIELD(Handle<engine::Node>, dot);
    FIELD(Handle<engine::Node>, sign);
    FIELD(Handle<engine::Node>, xiakeTag);
    FIELD(float, widestStep, 62);
    FIELD(float, narrowestStep, 34);

    struct Mark {
        Handle<engine::Image> image;
        std::string groundID;
        int32_t id;
    };

    std::vector<Handle<engine::Node>> cells_;
    std::vector<Mark> marks_;  // those that stand for a cell
    int32_t last_ = 0;
    float step_ = 0, wanted_ = 0;
};

}  // namespace Vellmoor
