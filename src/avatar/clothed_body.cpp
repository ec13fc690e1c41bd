#include "avatar/clothed_body.h"

#include "base/format.h"
#include "base/process_wide.h"
#include "base/recently_used.h"
#include "engine/pictures/sprite.h"

namespace Vellmoor {

using engine::Vector2;

namespace {

constexpr char folder[] = "Assets/art/people/";

// The drawings have these where the clothes have their colours.
constexpr std::string_view robeMark = "#0a0b01", borderMark = "#0a0b02", innerMark = "#0a0b03";

void Paint(std::string& svg, std::string_view mark, const Text& color) {
    for (auto at = svg.find(mark); at != std::string::npos; at = svg.find(mark, at + color.size()))
        svg.replace(at, mark.size(), color);
}

engine::PictureRef Dressed(const std::string& drawing, const Clothes& clothes) {
    std::string svg;
    if (!engine::Assets().Read(folder + drawing + ".svg", svg)) return nullptr;
    Paint(svg, robeMark, clothes.robe);
    Paint(svg, borderMark, clothes.border);
    Paint(svg, innerMark, clothes.inner);
    return engine::ReadPicture(svg);
}

std::vector<ClothedBody::Step> StepsOf(std::string_view pose, const Clothes& clothes) {
    std::vector<ClothedBody::Step> steps;
    auto sheet = std::string(folder) + "people.sheet";
    auto frames = engine::SpriteKeysOf(sheet);
    for (int number = 1;; ++number) {
        auto drawing = Format("{0}{1}-{2}", {pose, number, clothes.cut});
        auto key = sheet + "#" + drawing;
        if (std::ranges::find(frames, key) == frames.end()) return steps;
        auto neck = engine::LoadSprite(key)->Pivot();
        auto picture = Dressed(drawing, clothes);
        if (picture) steps.push_back({picture, {neck.x - picture->Size().x / 2, neck.y}});
    }
}

struct DressedBodies {
    RecentlyUsed<std::vector<ClothedBody::Step>> recent{128};
};

}  // namespace

void ClothedBody::Show(std::string_view pose, const Clothes& clothes) {
    auto key = Format("{0} {1}", {pose, clothes.with});
    auto& bodies = ProcessWide<DressedBodies>().recent;
    auto* known = bodies.Find(key);
    steps_ = known ? *known : bodies.Keep(key, StepsOf(pose, clothes));
    step_ = 0;
    LooksDifferent();
}

bool ClothedBody::Move() {
    if (steps_.size() < 2) return false;
    step_ = (step_ + 1) % steps_.size();
    LooksDifferent();
    return true;
}

Vector2 ClothedBody::Neck() const {
    return steps_.empty() ? Vector2() : steps_[step_].neck;
}

void ClothedBody::Draw(const engine::Brush& brush) {
    if (steps_.empty()) return;
    const auto& picture = steps_[step_].picture;
    brush.painter.DrawPicture(picture, {0, 0, picture->Size().x, picture->Size().y}, brush.area,
                              {.tint = brush.tint, .scale = brush.scale});
}

}  // namespace Vellmoor
