/*
 * Lays a road in steps that build on the ones before. The ends and the fixed cells come first, so
 * that ConfigTerrainParts fills just what is left; the steps for random stories, elements and
 * changes then use cells without asking whether they are there. Elements come after the terrain,
 * because the draw goes by terrain, and road changes after the elements, because a barrier opens
 * one. A malformed line raises its error out of BuildRoad.
 */
#include "travel/road/road_building.h"

#include "adventure/stories/story_marks.h"
#include "adventure/tables/story_event_construction.h"
#include "base/errors.h"
#include "base/field_text.h"
#include "base/lines.h"
#include "base/random.h"
#include "game/tables/element_sets.h"
#include "game/texts/display_texts.h"
#include "log/game_debug.h"
#include "travel/road/terrain_parts.h"

namespace Vellmoor {

namespace {

// "A#6#Ruins:破庙夜雨": a row, a cell, sometimes its terrain, and what belongs there.
struct FixedLine {
    std::string groundID, terrain, value;
    int32_t id;

    // The line above gives row A, cell 6, terrain Ruins and the rest as value. Without a third
    // part the terrain stays empty, and what follows a second colon is dropped.
    explicit FixedLine(const std::string& line) {
        auto sides = Split(line, ":");
        auto place = Split(sides[0], "#");
        if (sides.size() < 2 || place.size() < 2) throw FormatError("路线配置错误：" + line);
        groundID = place[0], id = FromText<int32_t>(place[1]);
        terrain = place.size() > 2 ? place[2] : "";
        value = sides[1];
    }
};

class RoadBuilder {
  public:
    RoadBuilder(Road& road, ElementDraw& elements)
        : road_(road), config_(*road.Config()), elements_(elements) {}

    void Build() {
        LayEnds();
        LayFixedStories();
        LayFixedElements();
        ConfigTerrainParts(road_);
        LayRandomStories();
        LayElements();
        OpenFixedChanges();
        OpenRandomChanges();
        LayFixedCosts();
    }

  private:
    using Cell = Road::Cell;

    void LayEnds() {
        using enum TravelCellType;
        road_.AddTerrainData(GroundID::both, 0, StartingPoint, TerrainType::Hallvar);
        auto goal = Split(config_.tagetEvent, ":");
        auto target = road_.AddTerrainData(GroundID::both, road_.TargetID(), TargetPoint,
                                           VellmoorGameUtility::TextToTerrainType(goal[0]));
        if (goal.size() > 1) target->xxStoryEventKey = goal[1];
        if (config_.goAndBack != 1) return;
        road_.AddTerrainData(GroundID::both, road_.OverID(), ComeBackPoint, TerrainType::Hallvar)
            ->xxStoryEventKey = config_.backHomeEvent;
    }

    Cell LayCell(const FixedLine& line) {
        return road_.AddTerrainData(line.groundID, line.id, TravelCellType::NormalPoint,
                                    VellmoorGameUtility::TextToTerrainType(line.terrain));
    }

    void LayFixedStories() {
        for (const auto& text : Lines(config_.fixXXStorys)) {
            FixedLine line(text);
            LayCell(line)->xxStoryEventKey = line.value;
        }
    }

    void LayFixedElements() {
        for (const auto& text : Lines(config_.fixElememet)) {
            FixedLine line(text);
            auto cell = road_.GetTravelTerrainData(line.groundID, line.id);
            // A cell that is laid already, by a fixed story or as an end, keeps its terrain; the
            // line's terrain counts only for a new one.
            if (!cell) cell = LayCell(line);
            // A name that finds nothing leaves the cell without an element, and LayElement may
            // draw one for it later.
            if (auto element = FixedElement(line.value)) cell->BindElement(element);
        }
    }

    ElementDraw::Element FixedElement(const std::string& name) {
        constexpr std::string_view ofSet = "[集合]";
        // With the marker, the rest of the name is a set to draw from; without it, the name is the
        // key of one element.
        if (name.find(ofSet) == std::string::npos) return TravelTerrainElement::GetTravelTerrainElement(name);
        return elements_.GetRandomElement(
            RandomElementSets::CreateRandomElementSetsForElementSets(Replaced(name, ofSet, "")));
    }

    // "Wood:夜遇,2": up to two stories of that set, each somewhere in a wood.
    void LayRandomStories() {
        for (const auto& line : Lines(config_.randomXXStorys)) {
            auto sides = Split(line, ":");
            auto drawn = Split(sides.at(1), ",");
            auto stories = RandomElementSets::CreateRandomElementSetsForElementSets(drawn.at(0));
            LayStories(stories, FromText<TerrainType>(sides[0]), FromText<int32_t>(drawn.at(1)));
        }
    }

    void LayStories(RandomElementSets& stories, TerrainType terrain, int32_t count) {
        // A story that is passed over doesn't lower count, so the draw goes on until enough are
        // laid, the set is empty or no cell is left.
        while (count > 0) {
            auto drawn = stories.PopupElement();
            if (!drawn) return GameDebug::Log("随机集合已经抽空！");
            auto story = StoryEventConstruction::GetStoryEvent(drawn->key);
            if (!story || !StoryMarks::FitsTo(*story, nullptr) || !StoryMarks::MayHappenAgain(*story))
                continue;
            auto cells = CellsWithoutStory(terrain);
            if (cells.empty()) return GameDebug::Log("已经没有该类型地块：" + NameOf(terrain));
            SharedRandom().Element(cells)->xxStoryEventKey = story->key;
            --count;
        }
    }

    std::vector<Cell> CellsWithoutStory(TerrainType terrain) const {
        std::vector<Cell> cells;
        for (const auto* row : {&road_.TravelCellDataArrayA(), &road_.TravelCellDataArrayB()}) {
            for (const auto& cell : *row) {
                if (cell->terrainType == terrain && cell->xxStoryEventKey.empty()) cells.push_back(cell);
            }
        }
        return cells;
    }

    // Neither row has two barriers or two fights in a row, and there is always a way around a barrier.
    void LayElements() {
        for (const char* row : {GroundID::A, GroundID::B}) {
            // The start and the last cell get nothing drawn. Row A is finished before B, which
            // MayHaveBarrier relies on when it looks beside.
            for (int32_t id = 1; id < road_.OverID(); ++id) LayElement(row, id);
        }
    }

    void LayElement(const char* row, int32_t id) {
        auto cell = road_.GetTravelTerrainData(row, id);
        // What was fixed stays. A shared cell that got its element in the pass for A is skipped in
        // the one for B.
        if (cell->elementData || cell->terrainType == TerrainType::Ground) return;
        // The rows are compared by address, so callers must pass the GroundID constants themselves
        // and not an equal text.
        auto element = row == GroundID::A && cell->terrainType == TerrainType::Shop
                           ? elements_.GetRandomElement(
                                 elements_.GetElementConfigSets(TerrainType::Shop, ElementType::ExploreShop))
                           : elements_.GetRandomElement(cell->terrainType, MayHaveBarrier(*cell, row),
                                                        MayHaveBattle(id));
        if (!element) return GameDebug::Log("没有可配置地形元素：" + cell->ID());
        cell->BindElement(element);
    }

    bool MayHaveBarrier(const TravelTerrainData& cell, const char* row) const {
        auto beside = road_.GetTravelTerrainData(GroundID::A, cell.terrainID);
        // A barrier across both rows would leave no way round. With one on A5, neither A6, B5 nor
        // B6 can draw another; fixed elements don't come through here.
        return !cell.IsShared() &&
               !road_.CheackHasTravelElementMatchID(cell.terrainID - 1, ElementType::Barrier) &&
               (row == GroundID::A || !beside->HasElement(ElementType::Barrier));
    }
    bool MayHaveBattle(int32_t id) const {
        // Looks at both rows of the cell before, so a fight on A5 also keeps B6 from drawing one.
        return !road_.CheackHasTravelElementMatchID(id - 1, ElementType::Battle);
    }

    void OpenChange(int32_t id) {
        for (const char* row : {GroundID::A, GroundID::B})
            road_.GetTravelTerrainData(row, id)->enableChangeRoad = true;
    }

    void OpenFixedChanges() {
        auto fixed = Lines(config_.fixChangeRoad);
        for (int32_t id = 1; id < road_.OverID(); ++id) {
            // Whole lines are compared, so 12 doesn't open 2. A barrier in either row opens the
            // change in both, so that he can get past it in the other.
            if (std::ranges::count(fixed, std::to_string(id)) > 0 ||
                road_.CheackHasTravelElementMatchID(id, ElementType::Barrier))
                OpenChange(id);
        }
    }

    // As many as there are cells for.
    void OpenRandomChanges() {
        std::vector<int32_t> left;
        for (int32_t id = 1; id < road_.OverID(); ++id) {
            // Row A is enough to look at, since OpenChange marks both rows; a shared cell has no
            // other row to change to.
            auto cell = road_.GetTravelTerrainData(GroundID::A, id);
            if (!cell->IsShared() && !cell->enableChangeRoad) left.push_back(id);
        }
        SharedRandom().Shuffle(left);
        // Asked for 5 with 3 cells left, it opens 3; a negative count opens none.
        auto count = std::clamp<int32_t>(config_.randomChangeRoadCount, 0, static_cast<int32_t>(left.size()));
        for (int32_t i = 0; i < count; ++i) OpenChange(left[static_cast<size_t>(i)]);
    }

    void LayFixedCosts() {
        // "B#4:3#1" gives cell 4 of row B a time of 3 and a supply of 1.
        for (const auto& text : Lines(config_.fixTimeAndSupplyCost)) {
            FixedLine line(text);
            auto cell = road_.GetTravelTerrainData(line.groundID, line.id);
            auto costs = Split(line.value, "#");
            if (cell)
                cell->SetCostTimeAndSupply(FromText<int32_t>(costs.at(0)), FromText<int32_t>(costs.at(1)));
            else
                GameDebug::LogWarning("修改固定地块消耗错误，未找到该地块：" + text);
        }
    }

    Road& road_;
    const TravelConfig& config_;
    ElementDraw& elements_;
};

}  // namespace

Road BuildRoad(const Row<TravelConfig>& config, ElementDraw& elements) {
    Road road(config);
    GameDebug::Log("旅途格子长度：" + std::to_string(road.TravelCellCount()));
    RoadBuilder(road, elements).Build();
    return road;
}

}  // namespace Vellmoor
