#include "ui/framework/popups/ui_common_feedback_popu_win.h"

#include "base/utf8.h"
#include "engine/loop/clock.h"

namespace Vellmoor {

using engine::Between;
using engine::Vector3;

void UICommonFeedbackPopuWin::AddFeedbackText(std::string_view txt) {
    for (auto& line : Split(txt, "\n")) {
        waiting_.push_back(std::move(line));
        if (waiting_.size() == 1) times_ = rateTime;
    }
}

void UICommonFeedbackPopuWin::AddFeedbackPopUpText(std::string_view txt) {
    auto& line = AddWidget<UIFeedbackPopUpTextItem>(uiFeedbackPopUpTextItem, singlePopUpContent);
    line.canvas->SetAlpha(txt.empty() ? 0 : 1);  // an empty line is a pause
    line.text->SetText(txt);
}

void UICommonFeedbackPopuWin::Forget() {
    waiting_.clear();
    DestroyAllWidget<UIFeedbackPopUpTextItem>();
}

void UICommonFeedbackPopuWin::OnClose() {
    DestroyAllWidget<UIFeedbackPopUpTextItem>();
}

void UICommonFeedbackPopuWin::OnFrame() {
    if (!waiting_.empty()) times_ += engine::TheClock().FrameTime();
    if (!waiting_.empty() && times_ >= rateTime) {
        times_ = 0;
        AddFeedbackPopUpText(waiting_.front());
        waiting_.pop_front();
    }
    auto lines = GetWidgetList<UIFeedbackPopUpTextItem>();
    if (lines.empty()) return;
    GetNode().MoveToFront();
    for (const auto& line : lines) {
        if (!Rise(*line)) DestroyWidget(*line);
    }
}

bool UICommonFeedbackPopuWin::Rise(UIFeedbackPopUpTextItem& line) const {
    constexpr float nearEnough = 60;
    Node& node = line.GetNode();
    Vector3 place = node.LocalPosition();
    if (place.y >= removePosY - nearEnough) return false;

    float seconds = engine::TheClock().FrameTime();
    node.SetLocalPosition(Between(place, Vector3(0, removePosY), std::min(1.f, seconds * moveSpeed)));
    if (node.LocalPosition().y >= fadePosY)
        line.canvas->SetAlpha(Between(line.canvas->Alpha(), 0, std::min(1.f, seconds * fadeSpeed)));
    return true;
}

}  // namespace Vellmoor
