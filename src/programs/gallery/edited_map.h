// The adventure map that is open in the editor, and all that may be done to it. Texts come as they were
// typed; what can't be done is told in the log, and changes nothing. Only saving writes the file.
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "adventure/tables/map_squares.h"
#include "adventure/tables/xx_map_config.h"
#include "base/shared.h"

namespace Vellmoor {

class EditedMap {
  public:
    using Texts = std::vector<std::string>;

    const XXMapConfig* Map() const { return map_.Get(); }  // null while none is open
    std::string Information() const;

    // An empty one, under a name that no file has yet.
    void Create(const std::string& fileName, const std::string& key);
    // One that was saved, or one of the game's own.
    void Open(const std::string& fileName);
    void Save() const;
    void BuildNavigation(const XXMapGuides& guides);

    void CreateLocation(const Texts& keyAndPlace);
    void RemoveLocation(const std::string& key);
    bool ModifyLocation(const std::string& key, const Texts& keyAndPlace);

    void CreatePath(const Texts& keyEndsDaysAnchors);
    void RemovePath(const std::string& key);
    // Its key, where it begins and ends, its days.
    bool ModifyPath(const std::string& key, const Texts& typed, int vertexCount);
    void BendPath(const std::string& key, const std::vector<engine::Vector3>& anchors);

  private:
    bool Write() const;
    bool MayStandAt(const Texts& typed, int x, int y) const;

    Shared<XXMapConfig> map_;
};

}  // namespace Vellmoor
