// A picture, or a named frame of a sheet, with the pivot and the size at which it is meant to be seen.
// Found by path key: "Assets/art/fan.svg", or a sheet's frame "Assets/art/faces.sheet#mouth3".
//
// A key is the path below the package folder, with "Assets/" in front. A picture that is asked for as ".png"
// may lie there as a drawing of the same name, ".svg". A sheet is a small XML file:
//     <sheet picture="faces.png">
//         <frame name="mouth3" area="0 40 100 60" pivot="50 20"/>
//         <frame name="panel" file="panel.svg" borders="48 48 48 48" repeats="true"/>
//     </sheet>
// area: x, y, width and height in the sheet's picture, from its upper left corner; or a file of its own.
// size: in scene units; as large as the area when it is missing. pivot: from the lower left corner; else the
// middle. borders: left, bottom, right, top; what lies between them is stretched or, on demand, repeated.
#pragma once

#include <array>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/draw/painter.h"
#include "engine/geometry.h"

namespace Vellmoor::engine {

class Sprite {
  public:
    virtual ~Sprite() = default;

    const std::string& Key() const { return key_; }
    // For whoever makes something new of it.
    virtual std::shared_ptr<const Picture> GetPicture() const = 0;
    Vector2 Size() const { return size_; }    // in scene units; an SVG's is the one that its file names
    Vector2 Pivot() const { return pivot_; }  // from the lower left corner, in scene units
    // Frame borders that keep their size when the sprite is stretched: left, bottom, right, top.
    const std::array<float, 4>& Borders() const { return borders_; }
    bool IsFrame() const { return borders_ != std::array<float, 4>{}; }

    // Draws it to fill that area. A vector picture is rendered once for each size in use and kept.
    virtual void Draw(Painter& painter, const PixelArea& to, const DrawStyle& style) const = 0;
    // Draws only a part, each measure from 0 to 1 of the whole, y from the top: for bars that fill up.
    virtual void DrawPart(Painter& painter, const PixelArea& part, const PixelArea& to,
                          const DrawStyle& style) const = 0;

  protected:
    std::string key_;
    Vector2 size_, pivot_;
    std::array<float, 4> borders_{};
};

using SpriteRef = std::shared_ptr<const Sprite>;

// Null, with an error in the log, when there is none or it cannot be read. Each key is loaded once while in
// use.
SpriteRef LoadSprite(std::string_view key);
// One that is put together while the game runs, as a head is: it has no key. The pivot as above.
SpriteRef SpriteOf(PictureRef picture, Vector2 pivot);
// The keys of all frames of a sheet whose names begin so, in the order of its file.
std::vector<std::string> SpriteKeysOf(std::string_view sheet, std::string_view begin = {});

// Where sprites, layouts, sounds and other assets are read from: the package folder until the game puts its
// bundles in front of it.
class AssetSource {
  public:
    virtual ~AssetSource() = default;
    // False when there is no such asset.
    virtual bool Read(std::string_view key, std::string& bytes) = 0;
};
void SetAssetSource(std::unique_ptr<AssetSource> source);
AssetSource& Assets();

}  // namespace Vellmoor::engine
