// A window of the desktop.
#include "base/errors.h"
#include "engine/painters/card_painter.h"
#include "engine/painters/memory_painter.h"
#include "engine/platform/log.h"
#include "engine/screen/input.h"

namespace Vellmoor::engine {

namespace {

// Some systems offer a graphics card that is only imitated by the processor: plain software drawing is
// faster.
bool IsRealCard(SDL_Renderer* renderer) {
    SDL_RendererInfo info;
    if (SDL_GetRendererInfo(renderer, &info) != 0 || !(info.flags & SDL_RENDERER_ACCELERATED)) return false;
    using GetString = const unsigned char* (*)(unsigned);
    auto getString = reinterpret_cast<GetString>(SDL_GL_GetProcAddress("glGetString"));
    constexpr unsigned glRenderer = 0x1F01;
    // Only renderers whose name starts with "opengl", "opengles2" among them, can be asked for the
    // card's name. The others count as real on the strength of the accelerated flag alone.
    const auto* answer = getString == nullptr || !std::string_view(info.name).starts_with("opengl")
                             ? nullptr
                             : getString(glRenderer);
    if (answer == nullptr) return true;
    std::string_view card = reinterpret_cast<const char*>(answer);
    return card.find("llvmpipe") == std::string_view::npos &&
           card.find("softpipe") == std::string_view::npos &&
           card.find("SwiftShader") == std::string_view::npos;
}

// Pairs one successful start of SDL's video with one quit. A failed start is remembered rather
// than raised, and a copy is forbidden because it would quit twice.
class Video {
  public:
    Video() : works_(SDL_InitSubSystem(SDL_INIT_VIDEO) == 0) {}
    ~Video() {
        if (works_) SDL_QuitSubSystem(SDL_INIT_VIDEO);
    }
    Video(const Video&) = delete;
    bool Works() const { return works_; }

  private:
    bool works_;
};

// The wanted size, made smaller in the same shape where the desktop has less room.
SDL_Point FitToDesktop(int width, int height) {
    SDL_Rect room;
    if (SDL_GetDisplayUsableBounds(0, &room) != 0) return {width, height};
    float borders = 0.94f;  // leaves room for the title bar
    // The 1 keeps the window from growing beyond the wanted size. For 1080 by 1920 on a desktop
    // with room for 1920 by 1040, the height decides: 0.94 * 1040 / 1920 is about 0.509, which
    // gives 549 by 977.
    float scale = std::min({1.f, borders * room.w / width, borders * room.h / height});
    return {static_cast<int>(width * scale), static_cast<int>(height * scale)};
}

// Draws on a graphics card. The card forgets a frame once it is shown, so the game is drawn on a canvas that
// stays.
class CardCanvas {
  public:
    explicit CardCanvas(SDL_Renderer* renderer) : renderer_(renderer), painter_(renderer) { FitToWindow(); }

    CardPainter& GetPainter() { return painter_; }

    void FitToWindow() {
        // While a texture is the target, SDL reports its size as the output size, so the window
        // has to be the target before the question.
        SDL_SetRenderTarget(renderer_, nullptr);
        int width = 0, height = 0;
        SDL_GetRendererOutputSize(renderer_, &width, &height);
        texture_.reset(
            SDL_CreateTexture(renderer_, SDL_PIXELFORMAT_ARGB8888, SDL_TEXTUREACCESS_TARGET, width, height));
        SDL_SetRenderTarget(renderer_, texture_.get());
        // What was drawn so far went with the old texture.
        painter_.StartAnew();
    }

    void Present() {
        if (painter_.IsHeldBack()) return;
        SDL_SetRenderTarget(renderer_, nullptr);
        SDL_RenderCopy(renderer_, texture_.get(), nullptr, nullptr);
        SDL_RenderPresent(renderer_);
        // Drawing goes to the canvas again; otherwise the next frame would land in the window's
        // own buffer and be missing from later copies.
        SDL_SetRenderTarget(renderer_, texture_.get());
    }

  private:
    SDL_Renderer* renderer_;
    CardPainter painter_;
    Owned<SDL_Texture, SDL_DestroyTexture> texture_;
};

class WindowScreen : public Screen {
  public:
    WindowScreen(const std::string& title, int width, int height) {
        if (!video_.Works()) throw Error(SDL_GetError());
        // Otherwise SDL would also report each touch as a mouse event, and one tap would arrive
        // twice.
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");  // fingers come as such
        auto size = FitToDesktop(width, height);
        window_.reset(SDL_CreateWindow(title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, size.x,
                                       size.y, SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI));
        if (!window_) throw Error(SDL_GetError());
        SDL_SetWindowMinimumSize(window_.get(), 270, 480);
        // SDL may start with text input switched on; here it waits until StartTextInput is called.
        SDL_StopTextInput();
        renderer_.reset(SDL_CreateRenderer(window_.get(), -1, SDL_RENDERER_PRESENTVSYNC));
        // An imitated card is given up before anything is drawn with it, since a window can't use
        // a renderer and a window surface together.
        if (renderer_ && !IsRealCard(renderer_.get())) renderer_.reset();
        // Without a renderer, the hint keeps SDL from putting the window surface on the card after
        // all. It has to be set before the surface is first fetched.
        if (renderer_)
            onCard_ = std::make_unique<CardCanvas>(renderer_.get());
        else
            SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0");
        // Fills in width_ and height_ and, without a card, creates the painter in memory, so
        // GetPainter has nothing to return before this.
        FitToWindow();
    }

    PixelPainter& GetPainter() override {
        if (onCard_) return onCard_->GetPainter();
        return *inMemory_;
    }
    int Width() const override { return width_; }
    int Height() const override { return height_; }

    void Show(const std::vector<PixelArea>& changed) override {
        Present(changed);
        GetPainter().EndFrame();
    }

    std::vector<InputEvent> TakeInput() override {
        std::vector<InputEvent> input;
        for (SDL_Event event; SDL_PollEvent(&event) != 0;) {
            bool isLost = event.type == SDL_RENDER_TARGETS_RESET || event.type == SDL_RENDER_DEVICE_RESET;
            // Done before the event is translated, because finger positions and PixelsPerPoint use
            // the new size. After a reset the canvas has lost its picture and is made anew too.
            if (isLost || IsOfWindow(event, SDL_WINDOWEVENT_SIZE_CHANGED)) FitToWindow();
            if (isLost) input.push_back({.kind = InputEvent::Kind::Resized});  // all has to be drawn again
            // The window lost its contents but the kept picture did not, so it is shown again
            // without drawing and without ending a frame.
            if (IsOfWindow(event, SDL_WINDOWEVENT_EXPOSED)) Present({Whole()});
            bool isFinger =
                event.type == SDL_FINGERDOWN || event.type == SDL_FINGERMOTION || event.type == SDL_FINGERUP;
            auto translated = isFinger ? fingers_.Translate(event.tfinger, {1.f * width_, 1.f * height_})
                                       : Translate(event, PixelsPerPoint());
            if (translated) input.push_back(std::move(*translated));
        }
        return input;
    }

    void StartTextInput(const PixelArea& where) override {
        auto scale = PixelsPerPoint();
        // Goes from pixels back to points, the opposite of Translate: at two pixels per point, an
        // x of 200 becomes 100.
        SDL_Rect area{static_cast<int>(where.x / scale.x), static_cast<int>(where.y / scale.y),
                      static_cast<int>(where.width / scale.x), static_cast<int>(where.height / scale.y)};
        SDL_SetTextInputRect(&area);
        SDL_StartTextInput();
    }
    void StopTextInput() override { SDL_StopTextInput(); }

  private:
    static bool IsOfWindow(const SDL_Event& event, SDL_WindowEventID id) {
        // SDL_Event is a union, so the window part may be read only after the type has been
        // checked.
        return event.type == SDL_WINDOWEVENT && event.window.event == id;
    }

    // Run at the start, on a new size and after a reset. A memory painter is replaced along with
    // its picture, so references to the old one must not be kept.
    void FitToWindow() {
        SDL_GetWindowSizeInPixels(window_.get(), &width_, &height_);
        if (onCard_)
            onCard_->FitToWindow();
        else
            inMemory_ = std::make_unique<MemoryPainter>(width_, height_);
    }

    void Present(const std::vector<PixelArea>& changed) {
        // The card shows its whole canvas whatever the areas say; only the way through memory
        // copies them one by one.
        if (onCard_) return onCard_->Present();
        // Fetched each time, because a change of the window's size makes the earlier surface
        // invalid.
        auto* surface = SDL_GetWindowSurface(window_.get());
        std::vector<SDL_Rect> areas;
        for (const auto& area : changed) {
            SDL_Rect pixels = WholePixels(area), place = pixels;
            // The blit cuts place down to what fits on the surface, so the update below names only
            // pixels that exist.
            SDL_BlitSurface(&inMemory_->Pixels(), &pixels, surface, &place);
            areas.push_back(place);
        }
        SDL_UpdateWindowSurfaceRects(window_.get(), areas.data(), static_cast<int>(areas.size()));
    }

    Vector2 PixelsPerPoint() const {
        int width = 1, height = 1;
        SDL_GetWindowSize(window_.get(), &width, &height);
        // A window 800 points wide with 1600 pixels gives 2.
        return {static_cast<float>(width_) / width, static_cast<float>(height_) / height};
    }

    // Members are destroyed from the last to the first, so the order matters: the canvas's texture
    // goes before its renderer, the renderer before the window, and video is quit after them.
    Video video_;
    Owned<SDL_Window, SDL_DestroyWindow> window_;
    Owned<SDL_Renderer, SDL_DestroyRenderer> renderer_;
    std::unique_ptr<CardCanvas> onCard_;  // one of these two
    std::unique_ptr<MemoryPainter> inMemory_;
    int width_ = 0, height_ = 0;
    Fingers fingers_;
};

}  // namespace

std::unique_ptr<Screen> OpenWindow(const std::string& title, int width, int height) {
    // A constructor that throws has already released the members it had built. Only Error turns
    // into null; other exceptions pass through to the caller.
    try {
        return std::make_unique<WindowScreen>(title, width, height);
    } catch (const Error& error) {
        LogError(std::string("No window can be opened: ") + error.what());
        return nullptr;
    }
}

}  // namespace Vellmoor::engine
