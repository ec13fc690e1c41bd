// Where the player gives the leader of his sect a face. He begins with a ready-made one, changes part by
// part, and keeps what he likes; the new game goes on once he confirms.
#pragma once

#include <map>

#include "avatar/editor/head_menu.h"
#include "avatar/head_avata.h"
#include "engine/loop/tween.h"
#include "ui/framework/windows/window.h"

namespace Vellmoor {

struct NewGameConfirmHeadAvataEditor {};
struct NewGameLeaveHeadAvataEditor {};  // back to the step before

class UIHeadAvataEditorPanel final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UIHeadAvataEditorPanel);

    // Raises an error where the text is no portrait; the head stays as it was.
    void LoadHead(const std::string& text);
    std::string PresentHead() const { return draft_.Compose().ToStr(); }

    engine::Routine EnterAnim() override;
    engine::Routine ExitAnim() override;

  private:
    void OnOpen() override;
    void OnClose() override;

    // --- What the player does ---
    void BeginWithTheHeadChosenBefore();
    void OnSexChange(size_t index);
    void OnRandomHead();
    void OnSlider(size_t index, float value);
    void OnBackHair(float value);
    void OnChoose(HeadPart part, const HeadMenuEntry& entry);
    void StepPreset(int step);
    void KeepHead() const;

    // --- What he sees ---
    void ShowHead();
    void ShowControls();
    void MarkPresentItem();
    void ShowPresets();
    void ShowPanel(HeadPart part);
    void HideAllPanel();
    void ClearMenuItem();

    template <class Action>
    void WhenTurnedOn(const std::vector<Handle<Toggle>>& toggles, Action action);

    FIELD(Handle<HeadAvata>, headAvata);
    FIELD(Handle<Node>, partRect);  // the parts of the face to turn to
    FIELD(std::vector<Handle<Toggle>>, typeToggles);
    FIELD(std::vector<Handle<Toggle>>, partToggles);
    FIELD(Handle<Toggle>, paintToggle);  // women have no beards, they paint their faces
    FIELD(std::vector<Handle<Toggle>>, sexToggles);
    FIELD(Handle<Node>, eyeAdjustWidget);
    FIELD(Handle<Node>, noseAdjustWidget);
    FIELD(Handle<Node>, mouthAdjustWidget);
    FIELD(Handle<Node>, browAdjustWidget);
    FIELD(Handle<Node>, bhairAdjustWidget);
    FIELD(std::vector<Handle<Slider>>, adjustSliders);  // in the order of HeadSliderValuePart
    FIELD(Handle<Slider>, bhairSlider);
    FIELD(Handle<Button>, randomBtn);
    FIELD(Handle<Button>, confirmBtn);
    FIELD(Handle<Button>, returnBtn);
    FIELD(Handle<Button>, prevPresetBtn);
    FIELD(Handle<Button>, nextPresetBtn);
    FIELD(Handle<Button>, resetBtn);
    FIELD(Handle<ToggleGroup>, itemMenuContent);
    FIELD(Handle<Node>, presetTips);
    FIELD(Handle<Node>, presetContent);
    FIELD(Handle<Node>, materialItem);  // hidden originals
    FIELD(Handle<Node>, presetItem);

    HeadDraft draft_;
    std::string headBefore_;  // to which he can go back
    std::map<std::string, std::string>
        headsLeft_;  // by template: who looks at the others finds his own again
    engine::Tween fade_;
    std::optional<HeadPart> shownPart_;  // whose drawings lie in the menu; none while heads do
    int currentPresetIndex_ = 0;
    bool isShowingValues_ = false;  // the controls change by themselves, not by the player's hand
};

}  // namespace Vellmoor
