// Where a widget lies and how large it is: tied to a point or a stretch of its parent, with a size of its own
// or the size that its content needs. Every node of a window has one. Measures are scene units, y upwards.
//
// Sizes are always true: whoever asks for one gets it as if the frame had just been laid out.
#pragma once

#include <optional>

#include "engine/scene/component.h"
#include "engine/widgets/measures.h"

namespace Vellmoor::engine {

class Canvas;

class Rect final : public Component {
  public:
    // The rectangle of that node, or null.
    static Rect* Of(const Node& node);

    const Fields& GetFields() const override { return FieldsOf<Rect>(); }
    void* FieldsPlace() override { return this; }
    std::unique_ptr<Component> MakeAnother() const override;

    Vector2 Size() const;
    float Width() const { return Size().x; }
    float Height() const { return Size().y; }
    // The rectangle in the node's own coordinates, whose origin is the pivot.
    Area Local() const;

    // From now on it has this size, whatever it is tied to.
    void SetSize(Vector2 size) { SetWidth(size.x), SetHeight(size.y); }
    void SetWidth(float width);
    void SetHeight(float height);
    // From now on it is as large as its content needs.
    void FitToContent();

    // How far it lies from the place that its anchors, or the row or column above, give it.
    Vector2 Position() const;
    void SetPosition(Vector2 position);

    const Anchors& GetAnchors() const { return at_; }
    void SetAnchors(const Anchors& anchors);
    const Margins& GetMargin() const { return margin_; }
    void SetMargin(const Margins& margin);
    // Covers its parent exactly.
    void Fill();
    // The point that stands still when the node is turned or scaled, from 0 0 (lower left) to 1 1.
    Vector2 Pivot() const { return pivot_.given ? pivot_.low : (at_.low + at_.high) * 0.5f; }
    void SetPivot(Vector2 pivot);

    // Between the node's own coordinates and points of the screen (pixels, y downwards).
    Vector2 ToScreen(Vector2 local) const;
    Vector2 FromScreen(Vector2 pixel) const;
    bool CoversScreenPoint(Vector2 pixel) const { return Local().Contains(FromScreen(pixel)); }
    // The canvas that it is shown on; empty while it stands on none.
    Handle<Canvas> GetCanvas() const;

    // --- For rows, columns and widgets that lay out others ---

    // What the widget wants, with its margin. Empty when it has no wish of its own and takes what it gets.
    std::optional<float> WantedWidth();
    std::optional<float> WantedHeight(float roomWidth);
    float Grow() const { return grow_; }
    // The children that a row or column puts in order: those that are shown and not free.
    std::vector<Rect*> ArrangedChildren() const;
    // Takes its place in this part of the parent. Where it is arranged and has no size, it fills that room.
    void PlaceIn(const Area& room, bool isArranged);
    // Its content has changed: whatever depends on its size is laid out again before the next frame is drawn.
    void NeedsLayout();

  protected:
    void OnEnable() override { NeedsLayout(); }
    void OnDisable() override;
    void OnChildrenChange() override { NeedsLayout(); }

  private:
    friend void LayOutNow();

    struct Stretch {
        float start, length;
    };
    Stretch Cover(Stretch room, float low, float high, float pivot, std::optional<float> length) const;

    Rect* Parent() const;
    bool CanBeWider() const;  // than its parent
    void MakeTrue() const;
    bool WasMovedByHand() const;
    void PutAt(Vector2 place);
    bool HasForgotten() const;
    void PlaceChildren();
    std::optional<float> ContentWidth();
    std::optional<float> ContentHeight(float width);

    FIELD_AS("at", Anchors, at_);
    FIELD_AS("x", float, x_);
    FIELD_AS("y", float, y_);
    FIELD_AS("width", Length, width_);
    FIELD_AS("height", Length, height_);
    FIELD_AS("margin", Margins, margin_);
    // A point like "top left" or "0.5 0"; unset, it is the middle of what the widget is tied to.
    FIELD_AS("pivot", Anchors, pivot_);
    // In a row or column: its share of the room that is left over.
    FIELD_AS("grow", float, grow_);
    // In a row or column: left out, and placed by its anchors.
    FIELD_AS("free", bool, free_);

    Vector2 size_;
    Vector2 base_;                    // where the anchors or the arrangement put the pivot
    Vector2 placed_;                  // the node's position as it was written here last
    const void* placedIn_ = nullptr;  // the parent at that time
    bool stale_ = true;

    // What the content wanted when it was last asked; forgotten when it changes.
    struct Wish {
        bool isKnown = false;
        float forWidth = 0;
        std::optional<float> length;
    };
    Wish contentWidth_, contentHeight_;
};

// Lays out whatever changed since the last time. Frames do this themselves, and so does asking for a size.
void LayOutNow();

}  // namespace Vellmoor::engine
