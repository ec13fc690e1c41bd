#include "driver/misfits.h"

#include <vector>

#include "driver/controls.h"
#include "engine/player.h"
#include "engine/widgets/canvas.h"
#include "engine/widgets/control.h"
#include "engine/widgets/group.h"
#include "engine/widgets/label.h"
#include "engine/widgets/rect.h"
#include "engine/widgets/scroll_area.h"

namespace Vellmoor {

using namespace engine;

namespace {

constexpr float slack = 3;      // units that nobody sees
constexpr float thumb = 64;     // the least height and width of what is touched, on a screen 1080 wide
constexpr float endless = 1e6;  // a list shows in time what it hides now

PixelArea OnScreen(const Rect& rect, const Area& area) {
    Vector2 a = rect.ToScreen({area.x, area.Top()}), b = rect.ToScreen({area.x + area.width, area.y});
    return {a.x, a.y, b.x - a.x, b.y - a.y};
}

// The room that the letters themselves take.
PixelArea LettersOf(const Label& label, const Rect& rect) {
    auto block = label.Block(rect.Size());
    Area local = rect.Local();
    float left = endless, right = -endless, bottom = endless, top = -endless;
    for (size_t i = 0; i <= block.CharacterCount(); ++i) {
        Area caret = block.CaretAt(i);
        left = std::min(left, caret.x), right = std::max(right, caret.x);
        bottom = std::min(bottom, caret.y), top = std::max(top, caret.Top());
    }
    return OnScreen(rect, {local.x + left, local.y + bottom, right - left, top - bottom});
}

bool IsSeen(const Node& node) {
    auto group = node.Get<Group>();  // a faint one comes or goes
    return node.IsActive() && (!group || group->Alpha() >= 0.5f);
}

std::string Describe(const Node& node, const std::string& what) {
    auto text = ShownText(node);
    return PathOf(node) + (text.empty() ? "" : " \"" + text + "\"") + " " + what + "\n";
}

class Misfits {
  public:
    std::string lines;

    // `view` is what can be brought into sight, `seen` what is.
    void Look(const Node& node, PixelArea view, PixelArea seen) {
        if (!IsSeen(node)) return;
        const Rect* rect = Rect::Of(node);
        if (rect != nullptr) {
            LookAtControl(node, *rect, view);
            LookAtText(node, *rect, view, seen);
            if (auto list = node.Get<ScrollArea>()) {
                view = WhatItCanShow(*list, *rect, view);
                seen = seen.Intersection(OnScreen(*rect, rect->Local()));
            }
        }
        for (const auto& child : node.Children()) Look(*child, view, seen);
    }

  private:
    struct Text {
        const Node* node;
        PixelArea letters;
    };

    static PixelArea WhatItCanShow(const ScrollArea& list, const Rect& rect, const PixelArea& view) {
        PixelArea frame = OnScreen(rect, rect.Local()).Intersection(view);
        if (list.HoldsWiderContent()) frame.x = -endless, frame.width = 2 * endless;
        if (list.Longest().y > 0) frame.y = -endless, frame.height = 2 * endless;
        return frame;
    }

    void LookAtControl(const Node& node, const Rect& rect, const PixelArea& view) {
        auto control = node.Get<Control>();
        if (!control || !control->IsInteractable()) return;  // a gauge has the build of a slider
        PixelArea box = OnScreen(rect, rect.Local());
        float unit = UnitOf(rect);
        if (IsCut(box, view, unit)) Add(node, "is cut off");
        if (box.width < thumb * unit - 1 || box.height < thumb * unit - 1)
            Add(node, "is too small for a thumb: " + std::to_string(static_cast<int>(box.width / unit)) +
                          "x" + std::to_string(static_cast<int>(box.height / unit)));
    }

    void LookAtText(const Node& node, const Rect& rect, const PixelArea& view, const PixelArea& seen) {
        auto label = node.Get<Label>();
        if (!label || WithoutTags(label->GetText()).empty()) return;
        float unit = UnitOf(rect);
        PixelArea letters = LettersOf(*label, rect);
        if (IsCut(letters, view, unit)) Add(node, "is cut off");
        if (label->Block(rect.Size()).PreferredSize().x > rect.Width() + slack)
            Add(node, "is too long for its place");
        letters = letters.Intersection(seen);
        if (letters.IsNothing()) return;
        for (const Text& other : texts_) {
            if (ShownText(*other.node) == ShownText(node)) continue;  // the same once more, lit
            PixelArea both = letters.Intersection(other.letters);
            float height = std::min(letters.height, other.letters.height);
            if (both.width > slack * unit && both.height > height / 3)
                Add(node, "lies over " + PathOf(*other.node));
        }
        texts_.push_back({&node, letters});
    }

    static float UnitOf(const Rect& rect) { return OnScreen(rect, {0, 0, 1000, 0}).width / 1000; }

    static bool IsCut(const PixelArea& box, const PixelArea& view, float unit) {
        float least = slack * unit;
        auto seen = box.Intersection(view);
        return seen.width < box.width - least || seen.height < box.height - least;
    }

    void Add(const Node& node, const std::string& what) { lines += Describe(node, what); }

    std::vector<Text> texts_;
};

std::string TextsBehind(const PixelArea& place, const Node& node, PixelArea seen) {
    if (!IsSeen(node)) return "";
    std::string lines;
    if (const Rect* rect = Rect::Of(node)) {
        auto label = node.Get<Label>();
        if (label && !WithoutTags(label->GetText()).empty()) {
            auto hidden = LettersOf(*label, *rect).Intersection(seen).Intersection(place);
            if (hidden.width > slack && hidden.height > slack)
                lines += Describe(node, "lies where news pass");
        }
        if (node.Get<ScrollArea>()) seen = seen.Intersection(OnScreen(*rect, rect->Local()));
    }
    for (const auto& child : node.Children()) lines += TextsBehind(place, *child, seen);
    return lines;
}

}  // namespace

std::string DescribeTextsBehind(const Node& place, const Node& window) {
    const Rect& rect = *Rect::Of(place);
    return TextsBehind(OnScreen(rect, rect.Local()), window, ScreenFit::Now().view);
}

std::string DescribeMisfits(const Node& window) {
    Misfits misfits;
    misfits.Look(window, ScreenFit::Now().view, ScreenFit::Now().view);
    return misfits.lines;
}

}  // namespace Vellmoor
