// The file of an adventure map: where its places lie, the roads between them, and the ways that lead over
// those roads from each place to each other. Who edits a map changes the first two; map_ways.h finds the ways
// anew.
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "base/fields.h"
#include "engine/geometry.h"
#include "util/common/xml_record.h"

namespace Vellmoor {

// As the file writes a point.
namespace XXMapFile {

struct Vector3 {
    Vector3() = default;
    Vector3(engine::Vector3 point) {
        x = point.x;
        y = point.y;
        z = point.z;
    }
    operator engine::Vector3() const { return {x, y, z}; }
    bool operator==(const Vector3&) const = default;

    FIELD(float, x);
    FIELD(float, y);
    FIELD(float, z);
};

}  // namespace XXMapFile

struct XXMapLocationTag {
    FIELD(Text, key);   // which places stand there: their positionTag
    FIELD(int32_t, x);  // in squares, home at 0
    FIELD(int32_t, y);
};

struct XXMapConfigLocationPath {
    FIELD(Text, key);
    FIELD(XXMapFile::Vector3, startPoint);  // of the tags that it joins, in squares
    FIELD(XXMapFile::Vector3, endPoint);
    FIELD(std::vector<XXMapFile::Vector3>, anchorPoints);  // they bend it, in the units of the scene
    FIELD(int32_t, vertexCount);
    FIELD(int32_t, spendTimes);  // days
};

struct XXMapNavData {
    FIELD(Text, startlocationTag);
    FIELD(Text, endlocationTag);
    FIELD(int32_t, spend);                             // days
    FIELD(std::vector<XXMapFile::Vector3>, navPoint);  // in the units of the scene
};

// A map whose ways were never looked for has none of this.
struct XXMapNavDatas {
    static constexpr XmlForm xmlForm{.attributes = true};

    FIELD_AS("XXMapNavData", std::vector<XXMapNavData>, all);
};

struct XXMapConfig {
    FIELD(Text, key);
    FIELD(Text, fileName);
    FIELD(std::vector<XXMapLocationTag>, locations);
    FIELD(std::vector<XXMapConfigLocationPath>, paths);
    FIELD(Shared<XXMapNavDatas>, navDatas);

    size_t GetLocationCount() const { return locations.size(); }
    size_t GetPathCount() const { return paths.size(); }
    const std::vector<XXMapNavData>& Ways() const;

    // Null where there is none.
    const XXMapLocationTag* GetLocation(int x, int y) const;
    const XXMapLocationTag* GetLocation(std::string_view tag) const;
    const XXMapConfigLocationPath* GetLocationPath(std::string_view path) const;
    bool HasLocationKey(std::string_view tag) const { return GetLocation(tag) != nullptr; }
    bool HasLocationXY(int x, int y) const { return GetLocation(x, y) != nullptr; }
    bool HasPath(std::string_view path) const { return GetLocationPath(path) != nullptr; }

    // Whoever adds something has seen to it that it isn't there yet.
    void AddLocation(std::string_view tag, int x, int y);
    // Its anchors begin on the straight way.
    void AddPath(std::string_view path, int days, engine::Vector3 start, engine::Vector3 end, int vertexCount,
                 int anchorCount);
    bool RemoveLocation(std::string_view tag);  // false when there is none
    bool RemovePath(std::string_view path);

    // The nearest and the farthest way between two tags; null where none leads there.
    const XXMapNavData* GetNearNavData(std::string_view startTag, std::string_view endTag) const;
    const XXMapNavData* GetFarNavData(std::string_view startTag, std::string_view endTag) const;
    std::vector<const XXMapNavData*> GetNavData(std::string_view startTag, std::string_view endTag) const;
};

}  // namespace Vellmoor
