/*
 * Puts a program together: screen, input, layouts and the loop that runs its frames. A frame takes
 * the input and hands it on, then records the picture in a list, compares it with the one on the
 * screen and paints only the differences. `shown_` holds that last list; where it is empty the
 * whole screen is painted.
 */
#include "engine/engine.h"

#include "base/errors.h"
#include "engine/layout/component_names.h"
#include "engine/loop/clock.h"
#include "engine/loop/frame_phases.h"
#include "engine/pictures/sprite.h"
#include "engine/platform/log.h"
#include "engine/scene/node.h"
#include "engine/stage/overhead.h"
#include "engine/stage/world_view.h"
#include "engine/widgets/canvas.h"
#include "engine/widgets/drawing.h"
#include "engine/widgets/input.h"
#include "engine/widgets/rect.h"

namespace Vellmoor::engine {

namespace {
constexpr auto timeForPictures = std::chrono::milliseconds(8);  // and for all that came before, in a frame
}

Engine::Engine(Options options, std::unique_ptr<Application> application)
    : keepsTime_(options.keepsTime), beside_(options.beside) {
    screen_ = options.inMemory ? OpenPicture(options.width, options.height)
                               : OpenWindow(options.title, options.width, options.height);
    if (!screen_) throw Error("there is no screen to play on");
    if (options.inMemory) TheClock().TakeByHand(DateTime::Of(2024, 2, 10, 9));

    AddEngineToLayouts();
    Canvas::FitAllTo(screen_->Width(), screen_->Height());
    TheInput().UseScreen(screen_.get());
    TheFrame().input.Add(this, &Engine::TakeInput);
    TheFrame().draw.Add(this, &Engine::Draw);
    // The loop gets the application last, when screen, layouts and input are ready for it.
    loop_ = std::make_unique<Loop>(std::move(application));
}

Engine::~Engine() {
    // The loop goes while the input still has its screen; left to the order of the members, it
    // would end only after the next line.
    loop_.reset();
    TheInput().UseScreen(nullptr);
}

bool Engine::Pass(float seconds) {
    float frame = 1.0f / static_cast<float>(std::max(1, TheClock().TargetFrameRate()));
    // At 60 frames a second 0.04 seconds make two full frames and one of about 0.007; 0 seconds
    // still run one frame.
    for (; seconds > frame; seconds -= frame) {
        if (!loop_->RunFrame(frame)) return false;
    }
    return loop_->RunFrame(seconds);
}

void Engine::TakeInput() {
    frameBegan_ = Moment::clock::now();
    auto events = screen_->TakeInput();
    std::move(sent_.begin(), sent_.end(), std::back_inserter(events));
    // Emptied before the events are handled, so what is sent meanwhile waits for the next frame.
    sent_.clear();
    for (const auto& event : events) Guarded("input", [&] { Take(event); });
}

void Engine::Take(const InputEvent& event) {
    switch (event.kind) {
        case InputEvent::Kind::Quit:
            return Loop::Quit();
        case InputEvent::Kind::Focus:
            // A finger that is down now may come up in another window.
            if (event.amount <= 0) TheInput().Take({InputEvent::Kind::PointerUp, {-1, -1}});
            return loop_->SetFocus(event.amount > 0);
        case InputEvent::Kind::Pause:
            return loop_->SetPaused(event.amount > 0);
        case InputEvent::Kind::Resized:
            // The old list was made for another size.
            shown_.reset();
            return Canvas::FitAllTo(screen_->Width(), screen_->Height());
        default:
            TheInput().Take(event);
    }
}

// What is on the screen stays there: only what looks different is painted.
void Engine::Draw() {
    LayOutNow();
    Overhead::PlaceAll();
    auto& painter = screen_->GetPainter();
    if (keepsTime_) painter.PaintOnlyUntil(frameBegan_ + timeForPictures);
    if (painter.WantsAnotherFrame()) shown_.reset();
    if (shown_ && shownChanges_ == LookChanges()) return;
    // Noted before drawing: a change made while drawing then counts for the next frame.
    shownChanges_ = LookChanges();

    DrawList frame(screen_->Whole());
    DrawBeside(frame);
    DrawWorld(frame, ScreenFit::Now().Whole());
    DrawCanvases(frame);
    auto changed = shown_ ? frame.DifferencesTo(*shown_) : std::vector{screen_->Whole()};
    for (const auto& area : changed) frame.Paint(painter, area);
    if (!changed.empty()) screen_->Show(changed);
    shown_ = std::move(frame);
}

// Turned round each time, so that it seems to be one wide picture.
void Engine::DrawBeside(Painter& painter) const {
    const PixelArea& view = ScreenFit::Now().view;
    float scale = ScreenFit::Now().scale;
    auto sprite = beside_.empty() || std::max(view.x, view.y) < 1 ? nullptr : LoadSprite(beside_);
    if (!sprite) return;
    constexpr Color dim{0.24f, 0.24f, 0.24f, 1};
    painter.FillArea(screen_->Whole(), {0.23f, 0.22f, 0.2f, 1});  // paper in that light
    auto size = sprite->Size() * scale;
    // With 250 pixels at the side and a sprite 100 wide, three copies go to each side. Odd ones
    // are mirrored, so that equal edges meet.
    for (int step = 1; static_cast<float>(step - 1) * size.x < view.x; ++step) {
        for (float side : {-1.f, 1.f}) {
            PixelArea area{view.x + side * static_cast<float>(step) * size.x, view.y + view.height - size.y,
                           size.x, size.y};
            sprite->Draw(painter, area, {.tint = dim, .mirrored = step % 2 != 0, .scale = scale});
        }
    }
    // Comes last and covers what reaches into the view.
    painter.FillArea(view, {0, 0, 0, 1});
}

}  // namespace Vellmoor::engine
