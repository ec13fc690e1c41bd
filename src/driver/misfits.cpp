#include "driver/misfits.h"

#include <algorithm>

#include "driver/controls.h"
#include "engine/player.h"
#include "engine/widgets/canvas.h"
#include "engine/widgets/control.h"
#include "engine/widgets/group.h"
#include "engine/widgets/image.h"
#include "engine/widgets/label.h"
#include "engine/widgets/rect.h"
#include "engine/widgets/scroll_area.h"

namespace Vellmoor {

using namespace engine;

namespace {

constexpr float slack = 3;      // units that nobody sees
constexpr float thumb = 64;     // the least height and width of what is touched, on a screen 1080 wide
constexpr float legible = 22;   // the least size of letters there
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

// Of two that stand on the same place each hides part of the other; a third of a line is more than a tail.
bool LieOver(const PixelArea& a, const PixelArea& b) {
    PixelArea both = a.Intersection(b);
    return both.width > slack * ScreenFit::Now().scale && both.height > std::min(a.height, b.height) / 3;
}

// As the player sees them: a long line shrinks to its place, and whatever stands on something small is small.
float SizeOfLetters(const Label& label, const Rect& rect) {
    float shrunk = label.Block(rect.Size()).CaretAt(0).height / label.Block({}).CaretAt(0).height;
    float unit = OnScreen(rect, {0, 0, 1000, 0}).width / 1000;
    return label.FontSize() * shrunk * unit / ScreenFit::Now().scale;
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
        LookAtRows(node);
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
        if (float size = SizeOfLetters(*label, rect); size < legible)
            Add(node, "is too small to read: " + std::to_string(static_cast<int>(size)));
        letters = letters.Intersection(seen);
        if (letters.IsNothing()) return;
        for (const Text& other : texts_) {
            if (ShownText(*other.node) == ShownText(node)) continue;  // the same once more, lit
            if (LieOver(letters, other.letters)) Add(node, "lies over " + PathOf(*other.node));
        }
        texts_.push_back({&node, letters});
    }

    // Rows are copies of one original, so they have one name.
    void LookAtRows(const Node& list) {
        const Node* before = nullptr;
        for (const auto& row : list.Children()) {
            if (!IsSeen(*row) || ShownText(*row).empty() || Rect::Of(*row) == nullptr) continue;
            if (before != nullptr && before->Name() == row->Name() && LieOver(BoxOf(*before), BoxOf(*row)))
                return Add(*row, "lies over the row before it");
            before = row.get();
        }
    }

    static PixelArea BoxOf(const Node& node) { return OnScreen(*Rect::Of(node), Rect::Of(node)->Local()); }

    static float UnitOf(const Rect& rect) { return OnScreen(rect, {0, 0, 1000, 0}).width / 1000; }

    static bool IsCut(const PixelArea& box, const PixelArea& view, float unit) {
        float least = slack * unit;
        auto seen = box.Intersection(view);
        return seen.width < box.width - least || seen.height < box.height - least;
    }

    void Add(const Node& node, const std::string& what) { lines += Describe(node, what); }

    std::vector<Text> texts_;
};

// All that the player reads in a window, and where.
struct SeenText {
    const Node* node;
    PixelArea letters;
};

void GatherTexts(const Node& node, PixelArea seen, std::vector<SeenText>& texts) {
    if (!IsSeen(node)) return;
    if (const Rect* rect = Rect::Of(node)) {
        auto label = node.Get<Label>();
        if (label && !WithoutTags(label->GetText()).empty()) {
            auto letters = LettersOf(*label, *rect).Intersection(seen);
            if (!letters.IsNothing()) texts.push_back({&node, letters});
        }
        if (node.Get<ScrollArea>()) seen = seen.Intersection(OnScreen(*rect, rect->Local()));
    }
    for (const auto& child : node.Children()) GatherTexts(*child, seen, texts);
}

std::vector<SeenText> TextsOf(const Node& window) {
    std::vector<SeenText> texts;
    GatherTexts(window, ScreenFit::Now().Whole(), texts);
    return texts;
}

// Where a window lets nothing be seen of those behind it. What lets touches through is mist, a shadow or a
// mark.
void GatherPictures(const Node& node, std::vector<PixelArea>& places) {
    if (!IsSeen(node)) return;
    const Rect* rect = Rect::Of(node);
    auto image = node.Get<Image>();
    if (rect != nullptr && image && image->GetColor().a >= 0.5f && image->CatchesPointer({}))
        places.push_back(OnScreen(*rect, rect->Local()));
    for (const auto& child : node.Children()) GatherPictures(*child, places);
}

// Behind a question or a page that takes the whole screen nothing can be touched, nor need it be read.
bool IsInUse(const Node& node) {
    if (!IsSeen(node)) return false;
    auto control = node.Get<Control>();
    if (control && control->IsInteractable() && Player::WhatCovers(*control).empty()) return true;
    return std::ranges::any_of(node.Children(), [](const auto& child) { return IsInUse(*child); });
}

}  // namespace

std::string DescribeTextsBehind(const Node& place, const Node& window) {
    const Rect& rect = *Rect::Of(place);
    PixelArea strip = OnScreen(rect, rect.Local());
    std::string lines;
    for (const auto& [node, letters] : TextsOf(window)) {
        auto hidden = letters.Intersection(strip);
        if (hidden.width > slack && hidden.height > slack) lines += Describe(*node, "lies where news pass");
    }
    return lines;
}

std::string DescribeTextsBehind(const std::vector<const Node*>& windows, const Node& window) {
    if (!IsInUse(window)) return "";
    std::string lines;
    auto texts = TextsOf(window);
    for (const Node* front : windows) {
        std::vector<PixelArea> places;
        GatherPictures(*front, places);
        for (const auto& text : TextsOf(*front)) places.push_back(text.letters);
        for (const auto& [node, letters] : texts) {
            auto hides = [&letters](const PixelArea& place) { return LieOver(letters, place); };
            if (std::ranges::any_of(places, hides)) lines += Describe(*node, "lies behind " + front->Name());
        }
    }
    return lines;
}

std::string DescribeMisfits(const Node& window) {
    Misfits misfits;
    misfits.Look(window, ScreenFit::Now().Whole(), ScreenFit::Now().Whole());
    return misfits.lines;
}

}  // namespace Vellmoor
