/*
 * Queues short messages and lets them rise and fade in a strip. New text first tries to join an
 * equal line through JoinsTheSame, and otherwise enters waiting_, where ordinary news stands
 * before costs. OnFrame takes the next entry when the strip is empty and untilNext_ has run out,
 * then moves what is shown through Rise. While Quiet reigns, Wait clears the strip instead and
 * puts unread lines back.
 */
#include "ui/framework/popups/ui_common_feedback_popu_win.h"

#include <algorithm>

#include "base/utf8.h"
#include "engine/loop/clock.h"
#include "engine/text/text_block.h"
#include "ui/framework/widgets/quiet.h"

namespace Vellmoor {

using engine::Between;
using engine::Vector3;

namespace {

std::string WithTimes(const std::string& news, int times) {
    return times > 1 ? news + " ×" + std::to_string(times) : news;
}

size_t LettersIn(const std::string& news) {
    return CharacterCount(engine::WithoutTags(news));
}

// Digits inside tags don't count.
bool TellsNumbers(const std::string& news) {
    return engine::WithoutTags(news).find_first_of("0123456789") != news.npos;
}

}  // namespace

void UIFeedbackPopUpTextItem::Bind(std::string_view news, int times) {
    news_ = news;
    times_ = times;
    canvas->SetAlpha(news.empty() ? 0 : 1);  // an empty line is a pause
    text->SetText(WithTimes(news_, times));
    // Back to the start: a shown line that is joined by the same news rises anew.
    GetNode().SetLocalPosition({});
}

void UICommonFeedbackPopuWin::AddFeedbackText(std::string_view txt) {
    auto costs = std::ranges::find_if(waiting_, &Waiting::isCost);
    for (auto& line : Split(txt, "\n")) {
        // Inserting invalidates the iterator, so it is renewed from the result. With A and the
        // cost C waiting, "X\nY" gives A, X, Y, C.
        if (!JoinsTheSame(line)) costs = std::next(waiting_.insert(costs, {std::move(line)}));
    }
}

void UICommonFeedbackPopuWin::AddCost(std::string_view txt) {
    if (!JoinsTheSame(txt)) waiting_.push_back({.text = std::string(txt), .isCost = true});
}

bool UICommonFeedbackPopuWin::JoinsTheSame(std::string_view line) {
    // Empty lines are pauses, and each keeps its own place.
    if (line.empty()) return false;
    for (const auto& shown : GetWidgetList<UIFeedbackPopUpTextItem>()) {
        if (shown->News() != line) continue;
        shown->Bind(line, shown->Times() + 1);
        return true;
    }
    auto same = std::ranges::find(waiting_, line, &Waiting::text);
    if (same == waiting_.end()) return false;
    ++same->times;
    return true;
}

void UICommonFeedbackPopuWin::AddFeedbackPopUpText(std::string_view txt, int times) {
    AddWidget<UIFeedbackPopUpTextItem>(uiFeedbackPopUpTextItem, singlePopUpContent).Bind(txt, times);
}

void UICommonFeedbackPopuWin::Forget() {
    waiting_.clear();
    DestroyAllWidget<UIFeedbackPopUpTextItem>();
}

void UICommonFeedbackPopuWin::OnClose() {
    // What still waits in waiting_ is kept, unlike in Forget.
    DestroyAllWidget<UIFeedbackPopUpTextItem>();
}

constexpr float breath = 0.4f;  // after a scene, or before the next one

// What nobody had time to read begins again.
void UICommonFeedbackPopuWin::Wait() {
    untilNext_ = breath;
    for (const auto& line : GetWidgetList<UIFeedbackPopUpTextItem>()) {
        // With fadePosY at 200, a line at 90 begins again and one at 110 counts as read.
        bool isRead = line->GetNode().LocalPosition().y > fadePosY / 2;
        if (!isRead && !line->tellsCost) waiting_.push_front({line->News(), line->Times()});
    }
    DestroyAllWidget<UIFeedbackPopUpTextItem>();
    DropCostsOfWhatIsOver();
}

// After the next scene they would seem to be its price.
void UICommonFeedbackPopuWin::DropCostsOfWhatIsOver() {
    // The waiting time stands still during the quiet, so a cost that came in it, or up to 0.4
    // seconds before, stays.
    std::erase_if(waiting_, [](const Waiting& news) { return news.isCost && news.waited > breath; });
}

// What was gained or bought can be seen where it belongs, and means nothing minutes later on another page.
void UICommonFeedbackPopuWin::DropWhatIsOld() {
    constexpr float old = 12;
    for (auto& news : waiting_) news.waited += engine::TheClock().FrameTime();
    std::erase_if(waiting_, [](const Waiting& news) { return news.waited > old && TellsNumbers(news.text); });
}

// As many as fit into the strip: one by one, the last would come long after what it tells.
UICommonFeedbackPopuWin::Waiting UICommonFeedbackPopuWin::TakeNext() {
    constexpr size_t lettersInStrip = 26;
    auto next = waiting_.front();
    waiting_.pop_front();
    for (; !waiting_.empty(); waiting_.pop_front()) {
        const auto& other = waiting_.front();
        bool isPause = next.text.empty() || other.text.empty();
        auto both = WithTimes(next.text, next.times) + "　" + WithTimes(other.text, other.times);
        // Lines of 10 and 12 letters make 23 with the space and fit; 5 more would make 29, so that
        // line stays in the queue. The first is taken whatever its length.
        if (isPause || LettersIn(both) > lettersInStrip) break;
        // Any count is now written in the text, so times falls back to 1.
        next = {.text = both, .isCost = next.isCost || other.isCost};
    }
    return next;
}

void UICommonFeedbackPopuWin::OnFrame() {
    if (Quiet::Reigns()) return Wait();
    DropWhatIsOld();
    untilNext_ -= engine::TheClock().FrameTime();
    auto lines = GetWidgetList<UIFeedbackPopUpTextItem>();
    if (lines.empty() && !waiting_.empty() && untilNext_ <= 0) {
        untilNext_ = rateTime;
        auto next = TakeNext();
        AddFeedbackPopUpText(next.text, next.times);
        GetWidgetList<UIFeedbackPopUpTextItem>().back()->tellsCost = next.isCost;
    }
    if (lines.empty()) return;
    GetNode().MoveToFront();
    for (const auto& line : lines) {
        if (!Rise(*line)) DestroyWidget(*line);
    }
}

bool UICommonFeedbackPopuWin::Rise(UIFeedbackPopUpTextItem& line) const {
    constexpr float nearEnough = 10;
    constexpr float quicklyRead = 14;  // so many characters; longer lines stay longer
    constexpr float hurry = 1.5f;      // what waits would come late
    Node& node = line.GetNode();
    Vector3 place = node.LocalPosition();
    // Each step covers only a part of the remaining way, so the line would hardly ever arrive; it
    // ends 10 short of the top.
    if (place.y >= removePosY - nearEnough) return false;

    float seconds = engine::TheClock().FrameTime();
    // 28 letters halve the pace, and with others waiting it is 0.75. The inner limit of 1 keeps an
    // empty line from dividing by zero.
    float pace = std::min(1.f, quicklyRead / std::max(1.f, static_cast<float>(LettersIn(line.News()))));
    if (!waiting_.empty()) pace *= hurry;
    // The limit of 1 keeps a long frame from carrying the line past its goal.
    node.SetLocalPosition(Between(place, Vector3(0, removePosY), std::min(1.f, seconds * moveSpeed * pace)));
    if (node.LocalPosition().y >= fadePosY)
        line.canvas->SetAlpha(Between(line.canvas->Alpha(), 0, std::min(1.f, seconds * fadeSpeed)));
    return true;
}

}  // namespace Vellmoor
