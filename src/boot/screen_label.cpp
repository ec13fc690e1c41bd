/*
 * Builds a canvas with one text node under it, and switches that node on and off. Show() sets text
 * and colour, ends the running routine and starts StartShow(), which does the timing.
 */
#include "boot/screen_label.h"

#include "engine/widgets/canvas.h"
#include "engine/widgets/label.h"
#include "engine/widgets/rect.h"
#include "util/common/string_ext.h"

namespace Vellmoor {

namespace {
constexpr int inFrontOfEverything = std::numeric_limits<int>::max();
}

void ScreenLabel::OnCreate() {
    GetNode().Add<engine::Canvas>().SetOrder(inFrontOfEverything);
    auto node = engine::Node::Create("text", &GetNode());
    node->Add<engine::Rect>().SetAnchors(engine::Anchors::Point(0.5f, 1));
    label_ = &node->Add<engine::Label>();
    label_->SetFontSize(48);
    SetShowing(false);
}

const std::string& ScreenLabel::Message() const {
    return label_->GetText();
}

void ScreenLabel::Show(std::string_view msg, const engine::Color& color, int count, float delay,
                       float howLong, float skipped) {
    label_->SetText(msg);
    label_->SetColor(color);
    // Stopped before anything new starts, or the old routine would go on switching the new text.
    show_.Stop();
    SetShowing(false);
    if (StringExt::Visible(msg)) show_ = Start(StartShow(count, delay, howLong, skipped));
}

engine::Routine ScreenLabel::StartShow(int count, float delay, float howLong, float skipped) {
    if (delay > 0) co_await engine::Seconds(delay);
    // With count 2, delay 1, howLong 3 and skipped 2 the text shows from second 1 to 4 and from 6
    // to 9.
    for (int i = 0; i < count; ++i) {
        SetShowing(true);
        if (howLong == Always) co_return;
        co_await engine::Seconds(howLong);
        SetShowing(false);
        co_await engine::Seconds(skipped);
    }
}

void ScreenLabel::SetShowing(bool showing) {
    label_->GetNode().SetActive(showing);
}

}  // namespace Vellmoor
