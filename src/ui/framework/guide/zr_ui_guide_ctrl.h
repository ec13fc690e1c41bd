// Darkens the screen but for a hole over one control, and lets touches through there alone: so a lesson can
// make the player press it. The hole can shrink from the whole screen down to the control.
#pragma once

#include "engine/scene/links.h"
#include "engine/widgets/rect.h"
#include "engine/widgets/widget.h"

namespace Vellmoor {

class ZRUIGuideCtrl : public engine::Widget {
  public:
    // Without a target there is no hole, and nothing gets through.
    void SetTarget(engine::Handle<engine::Rect> target);
    // Shrinks the hole once more, from large to small.
    void Play();

    bool CatchesPointer(engine::Vector2 local) const override;
    void Draw(const engine::Brush& brush) override;

  protected:
    void OnCreate() override;
    void OnFrame() override;

    // Half of the hole's width and height, in scene units: for a target of that size, and where it covers the
    // whole screen.
    virtual engine::Vector2 SizeAround(engine::Vector2 target) const = 0;
    virtual engine::Vector2 Largest(engine::Vector2 middle) const = 0;
    // Everything but the hole, whose middle and size are pixels here.
    virtual void DrawAround(const engine::Brush& brush, engine::Vector2 middle,
                            engine::Vector2 hole) const = 0;

    float DistanceToCorner(engine::Vector2 middle, int corner) const;  // 0 lower left, then clockwise

    FIELD_AS("color", engine::Color, color_, engine::Color{0, 0, 0, 0.7f});

  private:
    void InitData();
    void OnKey(const std::string& key);

    FIELD(engine::Maybe<engine::Rect>, Target);
    FIELD(bool, ShowAnim);
    FIELD(float, ShrinkTime, 0.5f);

    engine::Vector2 middle_, hole_, target_, velocity_;
};

class ZRUICircleGuideCtrl final : public ZRUIGuideCtrl {
  public:
    COMPONENT_FIELDS(ZRUICircleGuideCtrl);

  private:
    engine::Vector2 SizeAround(engine::Vector2 target) const override;
    engine::Vector2 Largest(engine::Vector2 middle) const override;
    void DrawAround(const engine::Brush& brush, engine::Vector2 middle, engine::Vector2 hole) const override;
};

class ZRUIRectGuideCtrl final : public ZRUIGuideCtrl {
  public:
    COMPONENT_FIELDS(ZRUIRectGuideCtrl);

  private:
    engine::Vector2 SizeAround(engine::Vector2 target) const override;
    engine::Vector2 Largest(engine::Vector2 middle) const override;
    void DrawAround(const engine::Brush& brush, engine::Vector2 middle, engine::Vector2 hole) const override;
};

}  // namespace Vellmoor
