/*
 * Works out which part of the screen the game uses and at what scale, and keeps all canvases that
 * are shown fitted to it. Screen size, fit and the ordered list of canvases are shared by the
 * whole process. A new screen size goes through FitAllTo(), which fits those shown; a canvas
 * enabled later takes the current fit as it joins the list.
 */
#include "engine/widgets/canvas.h"

#include "base/process_wide.h"
#include "engine/widgets/rect.h"

namespace Vellmoor::engine {

namespace {

struct Canvases {
    int width = 1080, height = 1920;  // of the screen
    // Reckoned from width and height, which therefore have to be declared before it.
    ScreenFit fit = ScreenFit::For(width, height);
    bool keepsShape = false;
    std::vector<Canvas*> shown;  // by order; those of one order as they came
    Handle<Canvas> main;
};

Canvases& The() {
    return ProcessWide<Canvases>();
}

bool IsWide(int width, int height) {
    return static_cast<float>(width) >= Canvas::wideShape * static_cast<float>(height);
}

}  // namespace

ScreenFit ScreenFit::For(int screenWidth, int screenHeight) {
    return For(screenWidth, screenHeight, IsWide(screenWidth, screenHeight));
}

ScreenFit ScreenFit::For(int screenWidth, int screenHeight, bool isWide) {
    // A screen without extent counts as one pixel, so that nothing is divided by zero.
    auto width = static_cast<float>(std::max(1, screenWidth)),
         height = static_cast<float>(std::max(1, screenHeight));
    // Makes a difference only when the wide shape is kept on a screen that is no longer wide: then
    // only so much height is used as that shape allows.
    float used = isWide ? std::min(height, width / Canvas::wideShape) : height;
    float least = isWide ? Canvas::wideHeight : Canvas::referenceHeight;
    // Height per width, kept between the lowest and the tallest shape allowed.
    float wanted = std::clamp(used / width, least / Canvas::referenceWidth,
                              Canvas::tallestHeight / Canvas::referenceWidth);
    // A screen too wide for that shape leaves room at the sides, one too tall leaves it above and
    // below; the view sits in the middle.
    float viewWidth = std::min(width, used / wanted), viewHeight = viewWidth * wanted;
    return {{(width - viewWidth) / 2, (height - viewHeight) / 2, viewWidth, viewHeight},
            viewWidth / Canvas::referenceWidth,
            isWide};
}

const ScreenFit& ScreenFit::Now() {
    return The().fit;
}

std::vector<Canvas*> Canvas::All() {
    return The().shown;
}

Canvas& Canvas::Main() {
    auto& main = The().main;
    // Made when first asked for, and again if it has gone since.
    if (!main) {
        auto node = Node::Create("Canvas");
        node->SurviveSceneChange();
        main = &node->Add<Canvas>();
    }
    return *main;
}

void Canvas::FitAllTo(int screenWidth, int screenHeight) {
    auto& the = The();
    the.width = screenWidth;
    the.height = screenHeight;
    bool isWide = the.keepsShape ? the.fit.isWide : IsWide(screenWidth, screenHeight);
    the.fit = ScreenFit::For(screenWidth, screenHeight, isWide);
    for (Canvas* canvas : All()) canvas->FitTo(the.fit);
    NoteLookChange();
}

void Canvas::TakeShapeOfScreen() {
    auto& the = The();
    // Let go for a moment so that FitAllTo() may choose the shape anew, then held. Until the first
    // call the shape follows every new screen size; afterwards it changes only here.
    the.keepsShape = false;
    if (!HasShapeOfScreen()) FitAllTo(the.width, the.height);
    the.keepsShape = true;
}

bool Canvas::HasShapeOfScreen() {
    return IsWide(The().width, The().height) == The().fit.isWide;
}

void Canvas::OnEnable() {
    auto& shown = The().shown;
    // Before the first of a higher order, so those of equal order stay as they came.
    auto after =
        std::find_if(shown.begin(), shown.end(), [&](Canvas* other) { return other->order_ > order_; });
    shown.insert(after, this);
    FitTo(The().fit);
    LooksDifferent();
}

void Canvas::OnDisable() {
    std::erase(The().shown, this);
    LooksDifferent();
}

void Canvas::SetOrder(int order) {
    bool isShown = IsActive();
    // Its spot in the list depends on the order, so it is taken out before the change and put in
    // again after it.
    if (isShown) OnDisable();
    order_ = order;
    if (isShown) OnEnable();
}

void Canvas::FitTo(const ScreenFit& fit) {
    fit_ = fit;
    if (beside_) fit_.view = fit.Whole();
    // The size is in the canvas's own units: a view 540 pixels wide at a scale of 0.5 is 1080
    // wide.
    GetRect().SetSize({fit_.view.width / fit_.scale, fit_.view.height / fit_.scale});
}

std::vector<PixelArea> Canvas::Areas() const {
    const auto &game = ScreenFit::Now().view, all = ScreenFit::Now().Whole();
    // In the wide shape the strip runs across the whole screen, beyond the view's sides.
    if (!beside_ && fit_.isWide) return {{0, fit_.view.y, all.width, fit_.view.height}};
    if (!beside_) return {fit_.view};
    // The bars around the view. As that is centred, one margin serves both sides: a view of 1000
    // on a screen of 2000 leaves 0 to 500 and 1500 to 2000. Bars thinner than a pixel are dropped
    // below.
    std::vector<PixelArea> areas{{0, 0, game.x, all.height},
                                 {game.x + game.width, 0, game.x, all.height},
                                 {0, 0, all.width, game.y},
                                 {0, game.y + game.height, all.width, game.y}};
    std::erase_if(areas, [](const PixelArea& area) { return area.width < 1 || area.height < 1; });
    return areas;
}

Vector2 Canvas::ToPixel(Vector2 world) const {
    // The canvas has its origin in the middle of the view and y upwards, pixels count downwards
    // from the top, hence the minus. FromPixel() is the exact reverse, so both must change
    // together.
    return {fit_.view.x + fit_.view.width / 2 + world.x * fit_.scale,
            fit_.view.y + fit_.view.height / 2 - world.y * fit_.scale};
}

Vector2 Canvas::FromPixel(Vector2 pixel) const {
    return {(pixel.x - fit_.view.x - fit_.view.width / 2) / fit_.scale,
            (fit_.view.y + fit_.view.height / 2 - pixel.y) / fit_.scale};
}

}  // namespace Vellmoor::engine
