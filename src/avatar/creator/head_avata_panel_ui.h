// For whoever writes content: puts a portrait together, from nothing or from its text, and gives its text
// back. It works by the same rules as the player's own editor.
#pragma once

#include "avatar/editor/head_menu.h"
#include "avatar/head_avata.h"
#include "avatar/kit/base_side_bar.h"
#include "avatar/kit/select_menu.h"
#include "ui/framework/windows/window.h"

namespace Vellmoor {

class HeadAvataPanelUI final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(HeadAvataPanelUI);

    using Callback = std::function<void(const std::string& head, int sex)>;  // 1 for women and youths

    using ZRUIBase::Show;
    // An empty head stands for a ready-made one.
    void Show(const std::string& startHead, Callback callback = {}, std::function<void()> closeCallback = {});
    void LoadData(const HeadAvataData& data);

    void OnConfirm();
    void OnNextPreset() { StepPreset(1); }
    void OnPrevPreset() { StepPreset(-1); }
    void OnChangeTemplate(const std::string& name);
    void Random();
    void ShowPanel(HeadPart part);

  private:
    void OnCreate() override;
    void OnOpen() override;

    void MakeSideBars();
    void StepPreset(int step);
    void LoadPreset();
    void ShowDraft();
    void ShowControls();
    void Load(HeadAvataData (*parse)(std::string_view), const Handle<TextInput>& field);

    FIELD(Handle<BaseSideBar>, SideBar);
    FIELD(Handle<BaseSideBar>, SonSideBar);
    FIELD(Handle<HeadAvata>, head);
    FIELD(Handle<Node>, templateRow);
    FIELD(Handle<Node>, controls);
    FIELD(Handle<Node>, EyePanel);
    FIELD(Handle<Node>, NosePanel);
    FIELD(Handle<Node>, MouthPanel);
    FIELD(Handle<Node>, BrowPanel);
    FIELD(Handle<Node>, BhairPanel);
    FIELD(Handle<SelectMenu>, itemMenu);
    FIELD(Handle<Node>, headAvataObj);  // a hidden original
    FIELD(std::vector<Handle<Slider>>, sliders);
    FIELD(Handle<Slider>, bhairSlider);
    FIELD(Handle<Label>, InputFieldTips);
    FIELD(Handle<TextInput>, inputFieldStr);
    FIELD(Handle<TextInput>, inputFieldXml);
    FIELD(Handle<Button>, loadStrBtn);
    FIELD(Handle<Button>, loadXmlBtn);
    FIELD(Handle<Button>, MaleButton);
    FIELD(Handle<Button>, FemaleButton);
    FIELD(Handle<Button>, ExMaleButton);
    FIELD(Handle<Button>, RandomButton);
    FIELD(Handle<Button>, ConfirmButton);
    FIELD(Handle<Button>, backBtn);

    HeadDraft draft_;
    HeadPart shownPart_ = HeadPart::hair;
    size_t currentPresetIndex_ = 0;
    bool isShowingValues_ = false;  // the controls change by themselves, not by the writer's hand
    Callback callback_;
    std::function<void()> closeCallback_;
};

}  // namespace Vellmoor
