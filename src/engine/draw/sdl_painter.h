// The one painter: draws through an SDL renderer, which is a graphics card or plain memory.
#pragma once

#include <SDL.h>

#include "engine/draw/renditions.h"

namespace Vellmoor::engine {

// Areas that touch each other still do in whole pixels, and a thin line does not vanish.
SDL_Rect WholePixels(const PixelArea& area);

class SdlPainter : public PixelPainter {
  public:
    // `memory` is where the renderer draws when it does so without a graphics card.
    explicit SdlPainter(SDL_Renderer* renderer, SDL_Surface* memory = nullptr)
        : renderer_(renderer), memory_(memory), renditions_(renderer) {}

    void Clear(const Color& color) override;
    void DrawPicture(const PictureRef& picture, const PixelArea& from, const PixelArea& to,
                     const DrawStyle& style) override;
    void FillArea(const PixelArea& area, const Color& color) override;
    void DrawPolyline(const std::vector<Vector2>& points, float width, const Color& color) override;
    void FillTriangle(Vector2 a, Vector2 b, Vector2 c, const Color& color) override;
    void PushClip(const PixelArea& area) override;
    void PopClip() override;
    std::vector<uint8_t> ReadPixels(int& width, int& height) override;

    void EndFrame() { renditions_.EndFrame(); }
    bool WantsAnotherFrame() const { return renditions_.HadStandIns(); }
    SDL_Renderer* Renderer() { return renderer_; }
    Renditions& GetRenditions() { return renditions_; }

  private:
    bool IsVisible(const PixelArea& area, float degrees) const;
    void ApplyClip();

    SDL_Renderer* renderer_;
    SDL_Surface* memory_;
    Renditions renditions_;
    std::vector<SDL_Rect> clips_;
};

}  // namespace Vellmoor::engine
