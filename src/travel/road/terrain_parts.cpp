/*
 * Fills the free cells of both rows part by part with weighted lines from the part's pool.
 * ConfigTerrainParts walks the parts, Fill goes over the cells of one row, and LayOneOf draws
 * until Lay accepts a line. Cells laid earlier are not replaced; they cut the row into gaps, and a
 * line has to fit whole into the gap it starts in.
 */
#include "travel/road/terrain_parts.h"

#include <numeric>

#include "base/errors.h"
#include "base/numbers.h"
#include "base/utf8.h"
#include "game/random_element_sets.h"
#include "game/texts/display_texts.h"

namespace Vellmoor {

namespace {

constexpr char acrossBoth[] = "A&B#";

struct Run {
    TerrainType terrain;
    int32_t count;
};

std::vector<Run> RunsOf(const std::string& spec) {
    std::vector<Run> runs;
    for (const auto& item : Split(spec, "&")) {
        auto parts = Split(item, "*");
        // "OfficeRoad*2&River" gives runs of 2 and 1, three cells in all. A count that can't be
        // read, or is below zero, becomes 0.
        int32_t count = parts.size() == 2 ? ParseInt(parts[1]).value_or(0) : 1;
        runs.push_back({VellmoorGameUtility::TextToTerrainType(parts[0]), std::max(0, count)});
    }
    return runs;
}

int32_t LengthOf(const std::vector<Run>& runs) {
    return std::accumulate(runs.begin(), runs.end(), 0,
                           [](int32_t sum, const Run& run) { return sum + run.count; });
}

class TerrainPart {
  public:
    TerrainPart(Road& road, const char* groundID, int32_t first, int32_t end)
        : road_(road), groundID_(groundID), first_(first), end_(end) {}

    void Fill(const RandomElementSets& pool) {
        for (int32_t id = first_; id <= end_; ++id) {
            if (IsFree(groundID_, id)) LayOneOf(pool, id);
        }
    }

  private:
    bool IsFree(const char* groundID, int32_t id) const {
        return id < road_.TravelCellCount() && !road_.GetTravelTerrainData(groundID, id);
    }

    int32_t FreeFrom(int32_t id) const {
        int32_t count = 0;
        while (id + count <= end_ && IsFree(groundID_, id + count)) ++count;
        return count;
    }

    void LayOneOf(const RandomElementSets& pool, int32_t id) {
        std::set<std::string> refused;
        // Each refusal leaves one line fewer to draw, so the loop ends. In a gap of one cell all
        // longer lines are refused, and a pool with nothing else raises the error.
        while (auto drawn = pool.GetRandomElement(refused)) {
            if (Lay(drawn->key, id)) return;
            refused.insert(drawn->key);
        }
        throw Error("已无地形符合配置：" + std::to_string(id));
    }

    // False where it doesn't fit, and for a line that would lay nothing.
    bool Lay(const std::string& spec, int32_t id) {
        // Asked before RunsOf, which would split the mark at its "&". The size counts the closing
        // zero, hence 1 less: "A&B#River" leaves "River".
        if (spec.starts_with(acrossBoth)) {
            if (!CanBeShared(id)) return false;
            Place(GroundID::both, id,
                  VellmoorGameUtility::TextToTerrainType(spec.substr(std::size(acrossBoth) - 1)));
            return true;
        }
        auto runs = RunsOf(spec);
        int32_t length = LengthOf(runs);
        if (length == 0 || length > FreeFrom(id)) return false;
        for (const auto& run : runs) {
            for (int32_t i = 0; i < run.count; ++i) Place(groundID_, id++, run.terrain);
        }
        return true;
    }

    // Both rows are there to choose from on the first cell, and wherever he may change from one to the other.
    // The cell's number needn't stand alone for that: 2 is part of 12.
    bool CanBeShared(int32_t id) const {
        bool isForChange = road_.Config()->fixChangeRoad.find(std::to_string(id)) != std::string::npos;
        // When row B is filled, row A has no free cell left in the part, so shared cells come from
        // the pass for A.
        return id != 1 && !isForChange && IsFree(GroundID::A, id) && IsFree(GroundID::B, id);
    }

    void Place(const char* groundID, int32_t id, TerrainType terrain) {
        road_.AddTerrainData(groundID, id, TravelCellType::NormalPoint, terrain);
    }

    Road& road_;
    const char* groundID_;
    int32_t first_, end_;
};

}  // namespace

// Each part also takes the first cell of the next one, where that is still free.
void ConfigTerrainParts(Road& road) {
    const auto& config = *road.Config();
    struct Part {
        const Text& weights;
        int32_t length;
    };
    std::vector<Part> parts{{config.terrainWeightPart1, config.lengthPart1},
                            {config.terrainWeightPart2, config.lengthPart2},
                            {config.terrainWeightPart3, config.lengthPart3}};
    if (config.goAndBack == 1) {
        // The index starts from the size before anything is added, so parts 1, 2, 3 become 1, 2,
        // 3, 3, 2, 1.
        for (size_t i = parts.size(); i-- > 0;) parts.push_back(parts[i]);
    }
    int32_t next = 1;
    for (const auto& part : parts) {
        auto pool = RandomElementSets::CreateRandomElementSetsForStr(part.weights, "地形");
        // With lengths 3 and 4, the first part covers cells 1 to 4; the second starts at 4, finds
        // it taken and fills 5 to 8.
        for (const char* row : {GroundID::A, GroundID::B})
            TerrainPart(road, row, next, next + part.length).Fill(pool);
        next += part.length;
    }
}

}  // namespace Vellmoor
