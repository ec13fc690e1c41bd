/*
 * Shapes a portrait from buttons, sliders, a menu and text, and keeps all of it in draft_. A
 * control writes its change into draft_, then ShowDraft composes the draft once and gives the
 * result to the portrait and the text fields. ShowControls ends that path by setting sliders and
 * marks from draft_, with isShowingValues_ raised so that these settings don't come back as new
 * choices. ShowPanel builds the menu for one part and has to run again when the template changes,
 * since the entries depend on it.
 */
#include "avatar/creator/head_avata_panel_ui.h"

#include "avatar/editor/ui_nei_lian_material_item.h"
#include "base/random.h"

namespace Vellmoor {

namespace {

// In the order of the side bar's toggle names, as MakeSideBars joins them by index: the second
// name opens HeadPart::head, which also stands first among faceParts.
constexpr std::array categories{HeadPart::hair, HeadPart::head, HeadPart::body, HeadPart::fitem,
                                HeadPart::bitem};
constexpr std::array faceParts{HeadPart::head, HeadPart::brow,  HeadPart::eye,
                               HeadPart::nose, HeadPart::mouth, HeadPart::beard};

bool IsOfFace(HeadPart part) {
    return std::ranges::find(faceParts, part) != faceParts.end();
}

}  // namespace

void HeadAvataPanelUI::OnCreate() {
    MakeSideBars();
    for (size_t i = 0; i < sliders.size(); ++i) {
        sliders[i]->changed.Add(this, [this, i](float value) {
            if (isShowingValues_) return;
            draft_.SetSlider(i, value);
            ShowDraft();
        });
    }
    bhairSlider->changed.Add(this, [this](float value) {
        if (isShowingValues_) return;
        draft_.ChooseBackHair(static_cast<int>(value));
        ShowDraft();
    });
    MaleButton->clicked.Add(this, [this] { OnChangeTemplate("C"); });
    FemaleButton->clicked.Add(this, [this] { OnChangeTemplate("D"); });
    ExMaleButton->clicked.Add(this, [this] { OnChangeTemplate("E"); });
    RandomButton->clicked.Add(this, &HeadAvataPanelUI::Random);
    ConfirmButton->clicked.Add(this, &HeadAvataPanelUI::OnConfirm);
    loadStrBtn->clicked.Add(this, [this] { Load(&HeadAvataData::ParseFromStr, inputFieldStr); });
    loadXmlBtn->clicked.Add(this, [this] { Load(&HeadAvataData::Parse, inputFieldXml); });
    // The callback is taken out before Close and called after it, so it runs at most once and may
    // open the window again with a new one.
    backBtn->clicked.Add(this, [this] {
        auto closed = std::exchange(closeCallback_, nullptr);
        Close();
        if (closed) closed();
    });
}

void HeadAvataPanelUI::MakeSideBars() {
    // Only turning on counts: when one toggle takes over from another, the one going off must not
    // open its panel too. The handler has its own copy of part, so it outlives this loop.
    auto whenOn = [this](const Handle<Toggle>& toggle, HeadPart part) {
        toggle->changed.Add(this, [this, part](bool isOn) {
            if (isOn) ShowPanel(part);
        });
    };
    SideBar->ToggleNames = {"头发", "脸部", "身体", "饰品", "背饰"};
    SideBar->ButtonNames = {"预设"};
    // Buttons and Toggles are reached only after Init has had the counts: 5 toggles for the
    // categories and 1 button for the presets.
    SideBar->Init(static_cast<int>(categories.size()), 1, UIWindowShowMode::FullScreen_Black);
    SideBar->Buttons[0]->GetNode().SetSiblingIndex(0);
    SideBar->Buttons[0]->clicked.Add(this, &HeadAvataPanelUI::OnNextPreset);
    for (size_t i = 0; i < categories.size(); ++i) whenOn(SideBar->Toggles[i], categories[i]);

    SonSideBar->ToggleNames = {"脸", "眉", "眼", "鼻", "口", "须"};
    SonSideBar->Init(static_cast<int>(faceParts.size()), 0, UIWindowShowMode::FullScreen_Black);
    for (size_t i = 0; i < faceParts.size(); ++i) whenOn(SonSideBar->Toggles[i], faceParts[i]);
}

void HeadAvataPanelUI::OnOpen() {
    Show("");
}

void HeadAvataPanelUI::Show(const std::string& startHead, Callback callback,
                            std::function<void()> closeCallback) {
    callback_ = std::move(callback);
    closeCallback_ = std::move(closeCallback);
    templateRow->SetActive(true);
    controls->SetActive(true);
    if (!startHead.empty()) {
        LoadData(HeadAvataData::ParseFromStr(startHead));
    } else {
        // Without presets the range is 0 to 0 instead of 0 to -1, and LoadPreset then turns to
        // Random before it uses the index.
        auto count = static_cast<int>(draft_.Template().preset.size());
        currentPresetIndex_ = static_cast<size_t>(SharedRandom().Integer(0, std::max(0, count - 1)));
        LoadPreset();
    }
    SideBar->ResetToggles();
    // Called outright, so that the hair menu is built even if ResetToggles changes no toggle.
    ShowPanel(HeadPart::hair);
}

void HeadAvataPanelUI::LoadData(const HeadAvataData& data) {
    // An unknown template throws IndexError here, before anything in the draft has changed.
    draft_.SetTemplate(data.templateName);
    draft_.Load(data);
    ShowDraft();
}

void HeadAvataPanelUI::Load(HeadAvataData (*parse)(std::string_view), const Handle<TextInput>& field) {
    LoadData(parse(field->GetText()));
    // The loaded text may name another template, so the menu is built again. shownPart_ stays, and
    // the writer remains at the same part.
    ShowPanel(shownPart_);
}

void HeadAvataPanelUI::OnChangeTemplate(const std::string& name) {
    draft_.SetTemplate(name);
    // Back to 0 before LoadPreset, since the old index may lie past the end of the new template's
    // list.
    currentPresetIndex_ = 0;
    LoadPreset();
    SideBar->ResetToggles();
    ShowPanel(HeadPart::hair);
}

void HeadAvataPanelUI::LoadPreset() {
    const auto& presets = draft_.Template().preset;
    if (presets.empty()) return Random();
    LoadData(HeadAvataData::ParseFromStr(presets[currentPresetIndex_]));
}

void HeadAvataPanelUI::StepPreset(int step) {
    auto count = static_cast<int>(draft_.Template().preset.size());
    if (count == 0) return;
    // count is added so that a step back from 0 doesn't go negative: with 4 presets, (0 - 1 + 4) %
    // 4 is 3, and (3 + 1 + 4) % 4 is 0. An index left from a longer list comes back into range the
    // same way.
    currentPresetIndex_ = static_cast<size_t>((static_cast<int>(currentPresetIndex_) + step + count) % count);
    LoadPreset();
}

void HeadAvataPanelUI::Random() {
    draft_.ChooseAll();
    ShowDraft();
}

// Whoever asked hears of it once; the portrait stays in view.
void HeadAvataPanelUI::OnConfirm() {
    bool isMan = draft_.TemplateName() == "B" || draft_.TemplateName() == "C";
    // The callback is moved out before it is called, so a second press finds none. B and C give
    // sex 0, other templates 1. The rows hidden below come back with the next Show.
    if (auto callback = std::exchange(callback_, nullptr)) callback(draft_.Compose().ToStr(), isMan ? 0 : 1);
    templateRow->SetActive(false);
    controls->SetActive(false);
    SideBar->SetText(*SideBar->Buttons[0], "人物\n模型");
}

void HeadAvataPanelUI::ShowDraft() {
    auto data = draft_.Compose();
    head->Bind(data);
    inputFieldStr->SetText(data.ToStr());
    inputFieldXml->SetText(data.ToXml());
    InputFieldTips->SetText(data.ToTipsStr());
    ShowControls();
}

void HeadAvataPanelUI::ShowControls() {
    isShowingValues_ = true;
    for (size_t i = 0; i < sliders.size(); ++i) sliders[i]->SetValue(draft_.Slider(i));
    int choices = draft_.BackHairCount();
    BhairPanel->SetActive(shownPart_ == HeadPart::hair && choices > 0);
    // The range goes first, so that the value meets the range of this hairstyle. With 3 choices it
    // is 0 to 3, where 0 is the hairstyle's own; with none it is 0 to 1, and the panel is hidden.
    bhairSlider->SetRange(0, static_cast<float>(std::max(1, choices)));
    bhairSlider->SetValue(static_cast<float>(draft_.BackHair()));
    HeadMenuEntry present{draft_.SourceOf(shownPart_), draft_.VariantOf(shownPart_)};
    for (const auto& item : GetWidgetList<UINeiLianMaterialItem>()) item->Mark(present);
    isShowingValues_ = false;
}

void HeadAvataPanelUI::ShowPanel(HeadPart part) {
    // Set first, as ShowControls reads it at the end to mark the present entry and to decide on
    // the back hair panel.
    shownPart_ = part;
    DestroyAllWidget<UINeiLianMaterialItem>();
    int number = 0;
    for (const auto& entry : MenuOf(draft_, part)) {
        AddWidget<UINeiLianMaterialItem>(headAvataObj, itemMenu->Content())
            .Bind(++number, part, entry, [this, part](const HeadMenuEntry& chosen) {
                if (isShowingValues_) return;
                draft_.Choose(part, chosen.source, chosen.variant);
                ShowDraft();
            });
    }
    SonSideBar->GetNode().SetActive(IsOfFace(part));
    EyePanel->SetActive(part == HeadPart::eye);
    NosePanel->SetActive(part == HeadPart::nose);
    MouthPanel->SetActive(part == HeadPart::mouth);
    BrowPanel->SetActive(part == HeadPart::brow);
    ShowControls();
}

}  // namespace Vellmoor
