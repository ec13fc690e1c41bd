// What both painters do alike: they find the pixels that fit a picture, and see whether it lies straight.
// While much of it is still being painted, the last frame stays on the screen, for a moment at most: a
// new window would seem to flicker otherwise.
#pragma once

#include "engine/draw/clips.h"
#include "engine/painters/renditions.h"

namespace Vellmoor::engine {

class RenditionPainter : public PixelPainter {
  public:
    void DrawPicture(const PictureRef& picture, const PixelArea& from, const PixelArea& to,
                     const DrawStyle& style) final;
    void DrawSlanted(const PictureRef& picture, const PixelArea& from, const Slant& to,
                     const DrawStyle& style) final;
    void PushClip(const PixelArea& area) override { clips_.Push(area); }
    void PopClip() override { clips_.Pop(); }

    void EndFrame() override;
    bool WantsAnotherFrame() const override { return wasHeldBack_ || renditions_.WantAnotherFrame(); }
    // What was drawn since the last frame should not be seen yet.
    bool IsHeldBack() const { return isHeldBack_; }
    void PaintOnlyUntil(Moment moment) override { renditions_.PaintOnlyUntil(moment); }
    Renditions& GetRenditions() { return renditions_; }

  protected:
    // A part of a picture as it was painted, and where to draw it with what.
    struct Ink {
        const PictureRef& picture;
        const Rendition& rendition;
        SDL_Rect part;
        const DrawStyle& style;
    };

    RenditionPainter(SDL_Renderer* card, int width, int height)
        : renditions_(card), width_(width), height_(height), clips_(width, height) {}

    virtual void Copy(const Ink& ink, SDL_Point to) = 0;
    virtual void Scale(const Ink& ink, const SDL_Rect& to) = 0;  // and mirror
    virtual void Turn(const Ink& ink, const Slant& to) = 0;

    const Clips& GetClips() const { return clips_; }
    void SetSize(int width, int height);

  private:
    bool IsTooLarge(int width, int height) const;
    const Rendition* WholeOf(const PictureRef& picture, int width, int height);
    void Miss(const PixelArea& place);
    void DrawInPieces(const PictureRef& picture, SDL_Point whole, const SDL_Rect& part, const SDL_Rect& to,
                      const DrawStyle& style);

    Renditions renditions_;
    int width_, height_;
    Clips clips_;
    float missing_ = 0;  // pixels of this frame
    bool isHeldBack_ = false, wasHeldBack_ = false, lacksMuch_ = false, lackedMuch_ = false;
    Moment lacksSince_;
};

}  // namespace Vellmoor::engine
