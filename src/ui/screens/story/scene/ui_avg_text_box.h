// A sheet of paper on which a line is written. When it is read, the scene goes on: after so many seconds, or
// by the player's touch. A touch while the line is still being written shows all of it at once.
#pragma once

#include <functional>
#include <optional>

#include "engine/loop/routine.h"
#include "engine/loop/tween.h"
#include "ui/framework/windows/window.h"
#include "ui/screens/story/scene/sect_in_picture.h"

namespace Vellmoor {

class UIAVGTextBox : public ReusedView {
  public:
    COMPONENT_FIELDS(UIAVGTextBox);

    void Init();
    void Display(const std::string& text, std::optional<float> seconds, std::function<void()> whenRead);
    bool WaitsForTouch() const { return whenRead_ && waitsForTouch_; }
    // Before that, a touch was meant for what lay here before the line.
    bool WasSeen() const;
    void ReadOn();
    void HideLine();
    void HideAtOnce();
    void HideFading();
    // Whatever it would still do: the scene goes on. The line stays as far as it is written.
    void Cancel();

    // The log of the scene, and its end for whoever is in a hurry.
    FIELD(Handle<Button>, logBtn);
    FIELD(Handle<Button>, skipBtn);

  protected:
    void OnCreate() override;

  private:
    engine::Routine Write(std::string text, std::optional<float> seconds);
    void ShowWholeLine();
    void ShowButtons(bool areShown);

    FIELD(Handle<Group>, canvas);
    FIELD(Handle<Node>, sheet);
    FIELD(Handle<Label>, lineText);
    FIELD(Handle<Node>, clickTips);
    FIELD(Handle<Button>, wholeLineBtn);  // lies over everything that a touch could mean otherwise

    std::function<void()> whenRead_;
    bool waitsForTouch_ = false;
    double shownAt_ = 0;
    engine::Tween typing_, fading_;
    engine::RoutineHandle writing_;
};

// What somebody says.
class UIAVGDialogue final : public UIAVGTextBox {
  public:
    COMPONENT_FIELDS(UIAVGDialogue);
};

// What is told, perhaps with a picture.
class UIAVGDesc final : public UIAVGTextBox {
  public:
    COMPONENT_FIELDS(UIAVGDesc);

    void ShowPicture(const std::string& name);

  private:
    FIELD(Handle<Image>, picImage);
    FIELD(Handle<Node>, around);
    FIELD(std::vector<engine::Maybe<SectInPicture>>, sect);
};

}  // namespace Vellmoor
