/*
 * Lets words rise over figures without covering each other or the widgets to be kept clear. Rise
 * adds a word; each frame OnFrame ages them, removes those that are over, gathers the room already
 * taken and then seats one word after the other.
 */
#include "ui/screens/battle/floating_words.h"

#include <algorithm>

#include "engine/loop/clock.h"
#include "engine/stage/camera.h"
#include "engine/widgets/rect.h"
#include "ui/screens/battle/room_for_words.h"

namespace Vellmoor {

using namespace engine;

void FloatingWords::Rise(const Handle<Node>& figure, const FloatingWord& said) {
    auto node = word->GetNode().Copy(&GetNode());
    auto label = node->Get<Label>();
    label->SetText(said.text);
    label->SetFontSize(said.size);
    label->SetColor(said.color);
    node->SetActive(true);
    rising_.push_back({figure, label, said.seconds, 0, {}});
}

void FloatingWords::Clear() {
    for (auto& each : rising_) {
        if (each.label) each.label->GetNode().Destroy();
    }
    rising_.clear();
    // The widgets are forgotten too, and have to be named again before words avoid them.
    clear_.clear();
}

// Ends a word early if its figure is gone, and destroys the label as it answers.
bool FloatingWords::HasGone(Rising& each) const {
    bool isOver = !each.figure || each.age >= each.seconds;
    if (isOver && each.label) each.label->GetNode().Destroy();
    return isOver;
}

// Over his head; it rises quickly at first, so that it is read where it began.
Area FloatingWords::WantedPlace(const Rising& each) const {
    constexpr float overHead = 2.9f, rise = 0.8f, gap = 6;
    const auto* field = Rect::Of(GetNode());
    // Halfway through its time `left` is 0.5, and 0.6 of the 0.8 units are already climbed.
    float left = 1 - each.age / each.seconds;
    auto over = each.figure->Position() + Vector3{0, overHead + rise * (1 - left * left)};
    auto place = field->FromScreen(Camera::Current()->ToScreen(over)) + each.aside;
    auto size = Rect::Of(each.label->GetNode())->Size() + Vector2{2 * gap, 0};
    return {place.x - size.x / 2, place.y, size.x, size.y};
}

void FloatingWords::TakeRoomOfWidgets() {
    const auto* field = Rect::Of(GetNode());
    std::erase_if(clear_, [](const auto& widget) { return !widget; });
    taken_.clear();
    for (const auto& widget : clear_) {
        if (!widget->IsActive()) continue;
        const auto* rect = Rect::Of(*widget);
        auto local = rect->Local();
        // By way of the screen, since the widgets may hang under other parents than the words.
        auto low = field->FromScreen(rect->ToScreen({local.x, local.y})),
             high = field->FromScreen(rect->ToScreen({local.Right(), local.Top()}));
        taken_.push_back({low.x, low.y, high.x - low.x, high.y - low.y});
    }
}

void FloatingWords::OnFrame() {
    if (!Camera::Current()) return;
    for (auto& each : rising_) each.age += TheClock().FrameTime();
    // Has to come before WantedPlace, which needs a living figure.
    std::erase_if(rising_, [this](auto& each) { return HasGone(each); });
    if (rising_.empty()) return;
    TakeRoomOfWidgets();
    auto field = Rect::Of(GetNode())->Local();
    for (auto& each : rising_) {
        // Older words stand first in the list and choose first; newer ones give way.
        auto wanted = WantedPlace(each), found = FindRoom(wanted, taken_, field);
        // The push is kept for the next frame, where WantedPlace adds it, so a word doesn't spring
        // back.
        each.aside = each.aside + Vector2{found.x - wanted.x, found.y - wanted.y};
        taken_.push_back(found);
        Rect::Of(each.label->GetNode())->SetPosition({found.x + found.width / 2, found.y});
        float left = 1 - each.age / each.seconds;
        // Full until the last third of its time, then fading: at a tenth left, alpha is 0.3.
        each.label->SetColor(each.label->GetColor().WithAlpha(std::min(1.f, 3 * left)));
    }
}

}  // namespace Vellmoor
