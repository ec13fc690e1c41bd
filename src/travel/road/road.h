// A generated road: numbered cells in two rows, from home to the goal and perhaps back again.
//     Road road = BuildRoad(config, elements);
//     auto cell = road.GetTravelTerrainData("B", 4);
#pragma once

#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "travel/road/travel_terrain_data.h"

namespace Vellmoor {

class Road {
  public:
    static constexpr XmlForm xmlForm{.attributes = true};
    using Cell = Shared<TravelTerrainData>;
    using Cells = std::vector<Cell>;

    Road() = default;
    explicit Road(const Row<TravelConfig>& config);  // still without any cell
    bool BindRows();  // of one that was saved; false where content no longer has all of it

    const Row<TravelConfig>& Config() const { return config_; }
    int32_t TravelCellCount() const { return static_cast<int32_t>(rowA_.size()); }
    int32_t TargetID() const { return config_->GetTargetDistance(); }
    int32_t OverID() const { return config_->GetSumDistance(); }

    // Empty entries are cells that nothing has been laid on yet.
    const Cells& TravelCellDataArrayA() const { return rowA_; }
    const Cells& TravelCellDataArrayB() const { return rowB_; }
    // "A&B" is a cell of both rows. Empty for any other ground, and beyond the ends.
    Cell GetTravelTerrainData(std::string_view groundID, int32_t id) const;
    bool CheackHasTravelElementMatchID(int32_t id, ElementType type) const;

    // Where something lies already, the new cell isn't placed, which is told in the log.
    Cell AddTerrainData(const std::string& groundID, int32_t id, TravelCellType cellType,
                        TerrainType terrain);

  private:
    bool Place(const Cell& cell);

    Row<TravelConfig> config_;
    Cells rowA_, rowB_;
    FIELD_AS("config", Text, key_);
    FIELD_AS("cell", Cells, cells_);  // all of them, each once
};

}  // namespace Vellmoor
