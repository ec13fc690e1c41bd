/*
 * Holds the cells of a road in two ways: in two rows for looking them up by number, and once each
 * in cells_, from which BindRows lays the rows again. Place writes to both, so that they agree. A
 * cell of both rows is one shared object, and a change made through one row shows in the other.
 */
#include "travel/road/road.h"

#include <algorithm>

#include "log/game_debug.h"

namespace Vellmoor {

// A distance of 20 gives 21 cells, 0 to 20. rowB_ copies rowA_, so rowA_ must stay declared before
// it.
Road::Road(const Row<TravelConfig>& config)
    : config_(config),
      rowA_(static_cast<size_t>(config->GetSumDistance()) + 1),
      rowB_(rowA_),
      key_(config->key) {}

bool Road::BindRows() {
    auto config = TravelConfig::GetTravailConfig(key_);
    if (!config) return false;
    // Taken out first, since the whole road is replaced next. A cell that fails after that leaves
    // the road partly filled.
    auto saved = std::move(cells_);
    *this = Road(config);
    for (const auto& cell : saved) {
        if (!cell->BindRows() || !Place(cell)) return false;
    }
    auto isLaid = [](const Cell& cell) { return cell != nullptr; };
    return std::ranges::all_of(rowA_, isLaid) && std::ranges::all_of(rowB_, isLaid);
}

Road::Cell Road::GetTravelTerrainData(std::string_view groundID, int32_t id) const {
    if (id < 0 || id >= TravelCellCount()) return nullptr;
    if (groundID == GroundID::A || groundID == GroundID::both) return rowA_[static_cast<size_t>(id)];
    return groundID == GroundID::B ? rowB_[static_cast<size_t>(id)] : nullptr;
}

bool Road::CheackHasTravelElementMatchID(int32_t id, ElementType type) const {
    if (id < 1) return false;
    auto has = [&](const char* row) {
        auto cell = GetTravelTerrainData(row, id);
        return cell && cell->HasElement(type);
    };
    return has(GroundID::A) || has(GroundID::B);
}

Road::Cell Road::AddTerrainData(const std::string& groundID, int32_t id, TravelCellType cellType,
                                TerrainType terrain) {
    auto cell = MakeShared<TravelTerrainData>(groundID, id, cellType, terrain);
    if (!Place(cell)) GameDebug::LogError("添加重复地块：" + cell->ID());
    return cell;
}

bool Road::Place(const Cell& cell) {
    int32_t id = cell->terrainID;
    bool isOnA = cell->groundID != GroundID::B, isOnB = cell->groundID != GroundID::A;
    if (id < 0 || id >= TravelCellCount()) return false;
    // Both rows are asked before either is written, so a refused cell leaves no trace.
    if ((isOnA && GetTravelTerrainData(GroundID::A, id)) || (isOnB && GetTravelTerrainData(GroundID::B, id)))
        return false;
    if (isOnA) rowA_[static_cast<size_t>(id)] = cell;
    if (isOnB) rowB_[static_cast<size_t>(id)] = cell;
    cells_.push_back(cell);
    return true;
}

}  // namespace Vellmoor
