// What the file of a sprite says: which picture, how large, held where, with which borders. A plain picture
// is a sheet of one frame without a name.
#pragma once

#include <map>

#include "engine/draw/pictures.h"

namespace Vellmoor::engine {

struct SpriteFrame {
    PictureRef picture;
    Vector2 size, pivot;
    FrameBorders borders;
};

class SpriteSheet {
  public:
    // Reads a sheet, or a picture that is the only frame. Raises an error that names the fault.
    static std::shared_ptr<const SpriteSheet> Read(std::string_view key);

    const SpriteFrame& Frame(std::string_view name) const;  // raises an IndexError when there is none
    const std::vector<std::string>& Names() const { return names_; }

  private:
    void ReadFrames(std::string_view key, const std::string& xml);

    std::map<std::string, SpriteFrame, std::less<>> frames_;
    std::vector<std::string> names_;  // in the order of the file
};

}  // namespace Vellmoor::engine
