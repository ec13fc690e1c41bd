/*
 * Looks up the places, roads and ways of a map by scanning its vectors from front to back, and
 * adds or removes places and roads. The lookups hand out pointers into those vectors, so adding or
 * removing a place or road can leave pointers taken before dangling. None of the edits touches
 * navDatas: the ways still describe the old roads until they are built anew.
 */
#include "adventure/tables/xx_map_config.h"

#include <algorithm>

namespace Vellmoor {

namespace {

template <class Items>
auto* FindKey(const Items& items, std::string_view key) {
    auto found = std::ranges::find(items, key, [](const auto& item) { return std::string_view(item.key); });
    return found == items.end() ? nullptr : &*found;
}

template <class Items>
bool RemoveKey(Items& items, std::string_view key) {
    // Only the first entry with the key goes; a duplicate behind it stays and is found from then
    // on.
    auto* found = FindKey(items, key);
    // FindKey gives a pointer, but erase wants an iterator, so the distance from the start of the
    // data is counted off again from begin().
    if (found != nullptr) items.erase(items.begin() + (found - items.data()));
    return found != nullptr;
}

}  // namespace

const std::vector<XXMapNavData>& XXMapConfig::Ways() const {
    // It outlives the call, so a reference can be returned even when navDatas is null.
    static const std::vector<XXMapNavData> none;
    return navDatas ? navDatas->all : none;
}

const XXMapLocationTag* XXMapConfig::GetLocation(int x, int y) const {
    auto found = std::ranges::find_if(
        locations, [&](const auto& location) { return location.x == x && location.y == y; });
    return found == locations.end() ? nullptr : &*found;
}

const XXMapLocationTag* XXMapConfig::GetLocation(std::string_view tag) const {
    return FindKey(locations, tag);
}

const XXMapConfigLocationPath* XXMapConfig::GetLocationPath(std::string_view path) const {
    return FindKey(paths, path);
}

void XXMapConfig::AddLocation(std::string_view tag, int x, int y) {
    auto& location = locations.emplace_back();
    location.key = Text(tag);
    location.x = x;
    location.y = y;
}

void XXMapConfig::AddPath(std::string_view path, int days, engine::Vector3 start, engine::Vector3 end,
                          int vertexCount, int anchorCount) {
    auto& added = paths.emplace_back();
    added.key = Text(path);
    added.startPoint = start;
    added.endPoint = end;
    added.vertexCount = vertexCount;
    added.spendTimes = days;
    auto half = (end - start) * 0.5f;
    // A negative count becomes 0 before the cast, which would otherwise make a huge size of it.
    added.anchorPoints.assign(static_cast<size_t>(std::max(anchorCount, 0)),
                              engine::Vector3(half.x, half.y, 0));
}

bool XXMapConfig::RemoveLocation(std::string_view tag) {
    return RemoveKey(locations, tag);
}

bool XXMapConfig::RemovePath(std::string_view path) {
    return RemoveKey(paths, path);
}

std::vector<const XXMapNavData*> XXMapConfig::GetNavData(std::string_view startTag,
                                                         std::string_view endTag) const {
    std::vector<const XXMapNavData*> found;
    // Direction counts: a way from A to B isn't found when asked from B to A.
    for (const auto& way : Ways()) {
        if (way.startlocationTag == startTag && way.endlocationTag == endTag) found.push_back(&way);
    }
    return found;
}

const XXMapNavData* XXMapConfig::GetNearNavData(std::string_view startTag, std::string_view endTag) const {
    auto ways = GetNavData(startTag, endTag);
    // Among ways of equal spend the first wins. The check for empty comes first because there
    // would be no element to dereference.
    return ways.empty() ? nullptr : *std::ranges::min_element(ways, {}, &XXMapNavData::spend);
}

const XXMapNavData* XXMapConfig::GetFarNavData(std::string_view startTag, std::string_view endTag) const {
    auto ways = GetNavData(startTag, endTag);
    return ways.empty() ? nullptr : *std::ranges::max_element(ways, {}, &XXMapNavData::spend);
}

}  // namespace Vellmoor
