/*
 * Colours SVG drawings for a set of clothes and gathers those of one pose in order. DressedBody
 * looks among the recently used first; for a new key StepsOf finds the frames in the sheet, and
 * DressedPicture paints and reads each drawing. A drawing that can't be had is left out, and the
 * others are still returned.
 */
#include "avatar/dressed_body.h"

#include "base/errors.h"
#include "base/format.h"
#include "base/process_wide.h"
#include "base/recently_used.h"
#include "engine/pictures/sprite.h"
#include "log/game_debug.h"

namespace Vellmoor {

namespace {

constexpr char folder[] = "Assets/art/people/";

// The drawings have these where the clothes have their colours.
constexpr std::string_view robeMark = "#0a0b01", borderMark = "#0a0b02", innerMark = "#0a0b03";

void Paint(std::string& svg, std::string_view mark, const Text& color) {
    // The search goes on behind the colour just written, so even a colour that contains the mark
    // can't keep the loop going.
    for (auto at = svg.find(mark); at != std::string::npos; at = svg.find(mark, at + color.size()))
        svg.replace(at, mark.size(), color);
}

std::vector<BodyStep> StepsOf(std::string_view pose, const Clothes& clothes) {
    std::vector<BodyStep> steps;
    auto sheet = std::string(folder) + "people.sheet";
    auto frames = engine::SpriteKeysOf(sheet);
    for (int number = 1;; ++number) {
        auto drawing = Format("{0}{1}-{2}", {pose, number, clothes.cut});
        auto key = sheet + "#" + drawing;
        // The first number missing from the sheet ends the pose; a frame that is listed but can't
        // be read is only skipped.
        if (std::ranges::find(frames, key) == frames.end()) return steps;
        auto sprite = engine::LoadSprite(key);  // none where its file is damaged
        auto picture = sprite ? DressedPicture(folder + drawing + ".svg", clothes) : nullptr;
        if (!picture) continue;
        auto neck = sprite->Pivot();
        // A pivot at x 40 in a picture 100 wide gives -10, left of the middle.
        steps.push_back({picture, {neck.x - picture->Size().x / 2, neck.y}});
    }
}

struct DressedBodies {
    RecentlyUsed<std::vector<BodyStep>> recent{128};
};

}  // namespace

engine::PictureRef DressedPicture(const std::string& file, const Clothes& clothes) {
    std::string svg;
    if (!engine::Assets().Read(file, svg)) return nullptr;
    Paint(svg, robeMark, clothes.robe);
    Paint(svg, borderMark, clothes.border);
    Paint(svg, innerMark, clothes.inner);
    try {
        return engine::ReadPicture(std::move(svg));
    } catch (const FormatError& error) {
        GameDebug::LogError(Format("{0} can't be read, and is left out: {1}", {file, error.what()}));
        return nullptr;
    }
}

std::vector<BodyStep> DressedBody(std::string_view pose, const Clothes& clothes) {
    // The key has no colours or cut, only clothes.with: two Clothes that share it get the same
    // drawings.
    auto key = Format("{0} {1}", {pose, clothes.with});
    auto& bodies = ProcessWide<DressedBodies>().recent;
    auto* known = bodies.Find(key);
    return known ? *known : bodies.Keep(key, StepsOf(pose, clothes));
}

}  // namespace Vellmoor
