/*
 * Draws a journey's road as two rows of marks joined by lines, and moves the map so that the party
 * stays in view. CreateMap builds everything for one road and sets the step that At uses for its
 * places. ShowParty comes after it, colours the marks it left and works out where the map should
 * be. OnFrame then glides there a little on each frame.
 */
#include "ui/screens/journey/road_map.h"

#include <cmath>

#include "engine/loop/clock.h"
#include "travel/journey.h"

namespace Vellmoor {

using namespace engine;

namespace {

constexpr float apart = 25;  // each row from the middle
constexpr Color ink{0.17f, 0.15f, 0.13f}, ahead{0.17f, 0.15f, 0.13f, 0.42f}, cinnabar{0.69f, 0.19f, 0.13f};

// The first match wins, so a goal or a gate keeps its icon even if a story or an element is on the
// same cell. An empty result makes AddCell draw a plain dot.
std::string IconOf(const TravelTerrainData& cell) {
    using enum ElementType;
    if (cell.cellType == TravelCellType::TargetPoint) return "marker";
    if (cell.cellType == TravelCellType::StartingPoint || cell.cellType == TravelCellType::ComeBackPoint)
        return "gate";
    if (!cell.xxStoryEventKey.empty()) return "talk";
    switch (cell.elementType) {
        case Transaction:
            return "trade";
        case Battle:
            return "swords";
        case Collect:
            return "herb";
        case Treasure:
            return "chest";
        case ExploreShop:
            return "load";
        case Station:
            return "tea";
        case Branch:
            return "trail";
        case Barrier:
            return "rules";
        default:
            return "";
    }
}

}  // namespace

// The half puts a cell in the middle of its step: with a step of 40, cell 0 is at 20 and cell 2 at
// 100. It needs step_, so CreateMap must have run.
Vector2 RoadMap::At(int32_t id, MapRow row) const {
    float y = row == MapRow::Up ? apart : row == MapRow::Down ? -apart : 0;
    return {step_ * (static_cast<float>(id) + 0.5f), y};
}

// A line is one copy stretched to the distance between both ends, centred halfway and turned by
// the angle of the way. From (20, 0) to (60, 25) it is about 47 long and turned by about 32
// degrees.
void RoadMap::AddLine(Vector2 from, Vector2 to) {
    auto drawn = line->Copy(mapMoveCenter);
    drawn->SetActive(true);
    auto& rect = *Rect::Of(*drawn);
    auto way = to - from;
    rect.SetWidth(std::hypot(way.x, way.y));
    rect.SetPosition((from + to) * 0.5f);
    drawn->SetLocalRotation(
        Rotation::About({0, 0, 1}, std::atan2(way.y, way.x) * 180 / std::numbers::pi_v<float>));
    cells_.push_back(drawn);
}

void RoadMap::AddCell(const TravelTerrainData& cell, MapRow row) {
    auto icon = IconOf(cell);
    auto drawn = (icon.empty() ? dot : sign)->Copy(mapMoveCenter);
    drawn->SetActive(true);
    if (!icon.empty()) drawn->Get<Image>()->SetSprite("Assets/art/icons/" + icon + ".svg");
    Rect::Of(*drawn)->SetPosition(At(cell.terrainID, row));
    cells_.push_back(drawn);
    // Lines go into cells_ alone, to be destroyed later. A mark also keeps the ground and id, by
    // which ShowParty finds the cell again.
    marks_.push_back({drawn->Get<Image>(), cell.groundID, cell.terrainID});
}

void RoadMap::CreateMap(const Road& road) {
    // The marks hold images of these nodes, so both lists are emptied together before the new road
    // is drawn.
    for (const auto& cell : cells_) cell->Destroy();
    cells_.clear();
    marks_.clear();
    last_ = road.OverID();
    float width = Rect::Of(GetNode())->Width();
    // Ids run from 0 to last_, hence the one more. With the default limits, a width of 1000 and 20
    // cells give a step of 50; 40 cells would give 25, which is raised to 34, and the map becomes
    // 1360 wide and has to move.
    step_ = std::clamp(width / static_cast<float>(last_ + 1), narrowestStep, widestStep);
    auto rowOf = [&](const TravelTerrainData& cell, MapRow row) {
        return cell.IsShared() ? MapRow::Center : row;
    };
    for (auto [cells, row] : {std::pair{&road.TravelCellDataArrayA(), MapRow::Up},
                              std::pair{&road.TravelCellDataArrayB(), MapRow::Down}}) {
        for (size_t i = 1; i < cells->size(); ++i) {
            const auto &from = *(*cells)[i - 1], &to = *(*cells)[i];
            // Two shared neighbours lie in the middle row on both roads, and the pass over the
            // upper road has already joined them.
            if (row == MapRow::Down && from.IsShared() && to.IsShared()) continue;
            AddLine(At(from.terrainID, rowOf(from, row)), At(to.terrainID, rowOf(to, row)));
        }
    }
    for (const auto& cell : road.TravelCellDataArrayA()) {
        // A cell where the road can be changed gets an upright line between the rows; a shared
        // cell has no second place to lead to.
        if (cell->enableChangeRoad && !cell->IsShared())
            AddLine(At(cell->terrainID, MapRow::Up), At(cell->terrainID, MapRow::Down));
    }
    for (const auto& cell : road.TravelCellDataArrayA()) AddCell(*cell, rowOf(*cell, MapRow::Up));
    for (const auto& cell : road.TravelCellDataArrayB()) {
        if (!cell->IsShared()) AddCell(*cell, MapRow::Down);
    }
    // The cells were copied into the same parent, so the party's tag is put back at the end of its
    // children.
    xiakeTag->SetSiblingIndex(mapMoveCenter->Children().size() - 1);
}

// Without a current cell, colours and position stay as they were.
void RoadMap::ShowParty(const Journey& journey) {
    auto cell = journey.CurrentCell();
    if (!cell) return;
    auto row = cell->IsShared() ? MapRow::Center : cell->groundID == GroundID::A ? MapRow::Up : MapRow::Down;
    auto place = At(cell->terrainID, row);
    Rect::Of(*xiakeTag)->SetPosition(place);
    for (const auto& [image, groundID, id] : marks_) {
        auto marked = journey.CurrentRoad()->GetTravelTerrainData(groundID, id);
        bool isGoal = marked->cellType == TravelCellType::TargetPoint && id > cell->terrainID;
        // The goal is red only while it lies ahead. Cell 0 counts as walked even if its enterCount
        // is 0.
        image->SetColor(isGoal ? cinnabar : id == 0 || marked->enterCount > 0 ? ink : ahead);
        // The party's tag takes the place of the mark on its own cell.
        image->GetNode().SetActive(marked != cell);
    }
    float room = Rect::Of(GetNode())->Width(), whole = step_ * static_cast<float>(last_ + 1);
    // A map that fits is centred: 600 in a room of 800 starts at 100. A longer one keeps the party
    // at two fifths of the room without baring either end: with 1360 in 800, a party at 500 gives
    // -180, and one at 100 gives 0 rather than 220.
    wanted_ = whole <= room ? (room - whole) / 2 : std::clamp(room * 0.4f - place.x, room - whole, 0.f);
}

// The map follows him, unless all of it can be seen.
void RoadMap::OnFrame() {
    auto& rect = *Rect::Of(*mapMoveCenter);
    // Each frame covers a share of what is left, 8 percent at 0.02 seconds. The limit of 1 keeps a
    // long frame from overshooting.
    float x = rect.Position().x, next = x + (wanted_ - x) * std::min(1.f, 4 * TheClock().FrameTime());
    if (std::abs(next - x) > 0.1f) rect.SetPosition({next, 0});
}

}  // namespace Vellmoor
