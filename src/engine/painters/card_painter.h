// Draws on a graphics card, through SDL.
#pragma once

#include "engine/painters/rendition_painter.h"

namespace Vellmoor::engine {

class CardPainter final : public RenditionPainter {
  public:
    explicit CardPainter(SDL_Renderer* renderer);

    // When the screen has another size, or the card has lost what was on it.
    void StartAnew();

    void Clear(const Color& color) override;
    void FillArea(const PixelArea& area, const Color& color) override;
    void DrawPolyline(const std::vector<Vector2>& points, float width, const Color& color) override;
    void FillTriangle(Vector2 a, Vector2 b, Vector2 c, const Color& color) override;
    void PushClip(const PixelArea& area) override;
    void PopClip() override;
    std::vector<uint8_t> ReadPixels(int& width, int& height) override;

  private:
    void Copy(const Ink& ink, SDL_Point to) override;
    void Scale(const Ink& ink, const SDL_Rect& to) override;
    void Turn(const Ink& ink, const Slant& to) override;
    void ApplyClip();

    SDL_Renderer* renderer_;
};

}  // namespace Vellmoor::engine
