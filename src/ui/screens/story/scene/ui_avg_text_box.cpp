/*
 * Writes a line on a sheet and calls back once it is read. Display starts the routine Write, which
 * types the text and then either leaves the callback for a touch, to be called through ReadOn, or
 * waits out its time and calls ReadOn itself. Cancel drops whatever is still pending, and the ways
 * of hiding are built on it.
 */
#include "ui/screens/story/scene/ui_avg_text_box.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "engine/loop/clock.h"
#include "engine/widgets/widget_tweens.h"
#include "story/game_avg_system.h"
#include "ui/screens/story/scene/ui_avg_log_win.h"
#include "world/story_car_picture.h"

namespace Vellmoor {

void UIAVGTextBox::OnCreate() {
    wholeLineBtn->clicked.Add(this, &UIAVGTextBox::ShowWholeLine);
}

void UIAVGTextBox::Init() {
    HideAtOnce();
    ShowButtons(true);
}

void UIAVGTextBox::ShowButtons(bool areShown) {
    logBtn->GetNode().SetActive(areShown);
    skipBtn->GetNode().SetActive(areShown);
}

void UIAVGTextBox::Display(const std::string& text, std::optional<float> seconds,
                           std::function<void()> whenRead) {
    // Must come before the new callback is stored, since it clears whenRead_. The former line's
    // callback is dropped uncalled.
    Cancel();
    whenRead_ = std::move(whenRead);
    shownAt_ = engine::TheClock().Seconds();
    // A fade still under way would end in HideAtOnce and take the new line with it.
    fading_.Kill();
    Show();
    sheet->SetActive(true);
    canvas->SetAlpha(1);
    writing_ = engine::StartRoutine(*this, Write(text, seconds));
}

engine::Routine UIAVGTextBox::Write(std::string text, std::optional<float> seconds) {
    bool isSkipping = System<GameAVGSystem>().SkipDialogue();
    waitsForTouch_ = !isSkipping && !seconds;
    clickTips->SetActive(false);
    ShowButtons(!isSkipping);
    wholeLineBtn->GetNode().SetActive(!isSkipping);
    typing_ = engine::TypeOut(*lineText, text, isSkipping ? 0.1f : 0.5f);
    co_await typing_;
    wholeLineBtn->GetNode().SetActive(false);
    clickTips->SetActive(waitsForTouch_);
    if (waitsForTouch_) co_return;
    // While skipping, seconds may be empty, so isSkipping is tested before it is read. Given 2
    // seconds, the written line stays for 2 more; when skipping it does not wait here.
    if (!isSkipping && *seconds > 0) co_await engine::Seconds(*seconds);
    while (UIAVGLogWin::IsOpen()) co_await engine::NextFrame();  // he reads what was said before
    ReadOn();
}

bool UIAVGTextBox::WasSeen() const {
    constexpr double atAGlance = 0.5;
    // A line shown at 10.0 counts as seen from 10.5 on.
    return engine::TheClock().Seconds() - shownAt_ >= atAGlance;
}

void UIAVGTextBox::ReadOn() {
    // Emptied before the call, because the callback may Display the next line and store a new one.
    if (auto read = std::exchange(whenRead_, nullptr)) read();
}

void UIAVGTextBox::ShowWholeLine() {
    typing_.Kill();
    lineText->ShowAll();
}

void UIAVGTextBox::Cancel() {
    whenRead_ = nullptr;
    writing_.Stop();
    typing_.Kill();
    wholeLineBtn->GetNode().SetActive(false);
}

void UIAVGTextBox::HideLine() {
    Cancel();
    lineText->SetText("");
    sheet->SetActive(false);
}

void UIAVGTextBox::HideAtOnce() {
    HideLine();
    fading_.Kill();
    Hide();
}

void UIAVGTextBox::HideFading() {
    // Not HideLine: the text has to stay on the sheet while it fades, and is cleared when the fade
    // is complete.
    Cancel();
    fading_.Kill();
    fading_ = engine::FadeTo(*canvas, 0, 0.5f).OnComplete([this] { HideAtOnce(); });
}

void UIAVGDesc::ShowPicture(const std::string& name) {
    auto picture = GetStoryCarPicture(name);
    picImage->GetNode().SetActive(picture != nullptr);
    around->SetActive(picture != nullptr);
    if (picture) picImage->SetSprite(picture);
    // The groups are told the name even where no picture was found.
    for (const auto& group : sect) group->ShowIn(name);
}

}  // namespace Vellmoor
