// What the file of a sprite says: which picture, how large, held where, with which borders. A plain picture
// is a sheet of one frame without a name. over="sunlight.png" lays another picture on the whole of a frame.
#pragma once

#include <map>
#include <optional>

#include "engine/pictures/pictures.h"

namespace Vellmoor::engine {

struct SpriteFrame {
    PictureRef picture;
    Vector2 size, pivot;
    FrameBorders borders;
};

class SpriteSheet {
  public:
    // Raises an error that names the fault.
    static std::shared_ptr<const SpriteSheet> Read(std::string_view key);

    // Loads its picture; those that nobody asks for stay unread.
    SpriteFrame Frame(std::string_view name) const;
    const std::vector<std::string>& Names() const { return names_; }

  private:
    struct Row {
        std::string file;  // none: a part of the sheet's own picture
        std::string over;  // lies on the whole of it, like light; none for most
        std::optional<PixelArea> area;
        std::optional<Vector2> size, pivot;
        FrameBorders borders;
    };
    void ReadRows(const std::string& folder, const std::string& xml);
    PictureRef Picture(const std::string& file) const;

    std::map<std::string, Row, std::less<>> rows_;
    std::vector<std::string> names_;  // in the order of the file
    std::string file_;
    mutable std::weak_ptr<const engine::Picture> picture_;
};

}  // namespace Vellmoor::engine
