/*
 * Lets the player shape a head from presets, part menus and sliders, and hands it to the new game.
 * Changes go into draft_, ShowHead binds the composed draft to the portrait, and ShowControls sets
 * the controls from it while isShowingValues_ mutes their handlers. LoadHead brings in a whole
 * head and notes it in headBefore_ for the reset button, while headsLeft_ holds the heads of
 * templates that the player has switched away from. ShowPresets and ShowPanel replace each other's
 * items, and an empty shownPart_ means that the presets are on show.
 */
#include "avatar/editor/ui_head_avata_editor_panel.h"

#include "avatar/editor/ui_nei_lian_material_item.h"
#include "avatar/editor/ui_nei_lian_pre_set_item.h"
#include "engine/widgets/widget_tweens.h"
#include "online/accounts/local_save_data.h"

namespace Vellmoor {

namespace {

constexpr std::array<const char*, 3> templatesBySexToggle{"C", "D", "E"};
constexpr std::array partsByToggle{HeadPart::head, HeadPart::brow,  HeadPart::eye,
                                   HeadPart::nose, HeadPart::mouth, HeadPart::beard};
// The reverse of what HeadAvataPanelUI hands to its callback, where 0 is a man.
constexpr int male = 1, female = 0;
constexpr int placesForHeads = 5;  // for each template, and they outlive all games

}  // namespace

// Each handler copies action and its index and holds nothing of the vector, so a list made just
// for the call, as with paintToggle, will do.
template <class Action>
void UIHeadAvataEditorPanel::WhenTurnedOn(const std::vector<Handle<Toggle>>& toggles, Action action) {
    for (size_t i = 0; i < toggles.size(); ++i) {
        WhileInUse(toggles[i]->changed, [action, i](bool isOn) {
            if (isOn) action(i);
        });
    }
}

void UIHeadAvataEditorPanel::OnOpen() {
    PanelCanvas().SetAlpha(0);
    headsLeft_.clear();
    // The toggles are set and the earlier head is loaded while no handler is joined yet. So
    // OnSexChange runs once, by the direct call, and can't replace the loaded head.
    typeToggles[0]->SetOn(true);
    sexToggles[0]->SetOn(true);
    OnSexChange(0);
    BeginWithTheHeadChosenBefore();

    WhenTurnedOn(sexToggles, [this](size_t i) { OnSexChange(i); });
    WhenTurnedOn(typeToggles, [this](size_t i) {
        constexpr std::array parts{HeadPart::hair, HeadPart::head, HeadPart::body, HeadPart::fitem};
        if (i == 0) return ShowPresets();
        // The presets come first among typeToggles, so toggle 2 is parts[1], the face. Its first
        // part toggle is turned on to match the panel that opens.
        if (parts[i - 1] == HeadPart::head) partToggles[0]->SetOn(true);
        ShowPanel(parts[i - 1]);
    });
    WhenTurnedOn(partToggles, [this](size_t i) { ShowPanel(partsByToggle[i]); });
    // Leads to the same part as the last of partToggles; ShowPanel shows one of the two, depending
    // on the template.
    WhenTurnedOn({paintToggle}, [this](size_t) { ShowPanel(HeadPart::beard); });
    for (size_t i = 0; i < adjustSliders.size(); ++i)
        WhileInUse(adjustSliders[i]->changed, [this, i](float value) { OnSlider(i, value); });
    WhileInUse(bhairSlider->changed, &UIHeadAvataEditorPanel::OnBackHair);
    WhileInUse(randomBtn->clicked, &UIHeadAvataEditorPanel::OnRandomHead);
    WhileInUse(confirmBtn->clicked, [this] {
        // Kept before Tell, so that whoever hears of it finds the head in the new game's data.
        KeepHead();
        Tell(NewGameConfirmHeadAvataEditor());
    });
    WhileInUse(returnBtn->clicked, [this] {
        KeepHead();
        Tell(NewGameLeaveHeadAvataEditor());
    });
    WhileInUse(prevPresetBtn->clicked, [this] { StepPreset(-1); });
    WhileInUse(nextPresetBtn->clicked, [this] { StepPreset(1); });
    WhileInUse(resetBtn->clicked, [this] {
        // Back to the head that LoadHead last brought in, such as a preset, and not to the one at
        // opening.
        draft_.Load(HeadAvataData::ParseFromStr(headBefore_));
        ShowHead();
    });
}

void UIHeadAvataEditorPanel::OnClose() {
    EndUse();
    ClearMenuItem();
}

engine::Routine UIHeadAvataEditorPanel::EnterAnim() {
    fade_ = FadeTo(PanelCanvas(), 1, 2.5f);
    // Input is let in after 1 s of a 2.5 s fade; the routine ends at 2.7 s, when the fade is over.
    co_await engine::Seconds(1);
    PanelCanvas().SetBlocksInput(true);  // whoever sees the controls may use them
    co_await engine::Seconds(1.7f);
}

engine::Routine UIHeadAvataEditorPanel::ExitAnim() {
    // The window may be left while it is still fading in, and two fades at once would pull the
    // alpha both ways.
    fade_.Kill();
    fade_ = FadeTo(PanelCanvas(), 0, 0.8f);
    co_await engine::Seconds(0.82f);
}

void UIHeadAvataEditorPanel::LoadHead(const std::string& text) {
    draft_.Load(HeadAvataData::ParseFromStr(text));
    headBefore_ = PresentHead();
    ShowHead();
}

void UIHeadAvataEditorPanel::BeginWithTheHeadChosenBefore() {
    const auto& chosen = LocalSaveData::NewGame().NewGameSelectLiHuiData;
    // Nothing was chosen before, so the head from OnSexChange(0) stays.
    if (chosen.empty()) return;
    auto data = HeadAvataData::ParseFromStr(chosen);
    for (size_t i = 0; i < sexToggles.size(); ++i) {
        if (data.templateName == templatesBySexToggle[i]) sexToggles[i]->SetOn(true);
    }
    LoadHead(chosen);
    ShowPresets();
}

void UIHeadAvataEditorPanel::OnSexChange(size_t index) {
    std::string chosen = templatesBySexToggle[index];
    // Taken before SetTemplate, while the draft still has the old template's name. Going from C to
    // D and back to C brings back the head left in C.
    if (draft_.TemplateName() != chosen) headsLeft_[draft_.TemplateName()] = PresentHead();
    draft_.SetTemplate(chosen);
    const auto& presets = draft_.Template().preset;
    if (presets.empty()) draft_.ChooseAll();
    auto left = headsLeft_.find(chosen);
    // A head left earlier comes first, then the first preset; where there are no presets, it is
    // the head that ChooseAll has just made.
    LoadHead(left != headsLeft_.end() ? left->second
             : presets.empty()        ? PresentHead()
                                      : std::string(presets.front()));
    typeToggles[0]->SetOn(true);
    // Called outright, as the toggle may be on already, and in OnOpen no handler is joined to it
    // yet.
    ShowPresets();
}

void UIHeadAvataEditorPanel::OnRandomHead() {
    draft_.ChooseAll();
    ShowHead();
}

void UIHeadAvataEditorPanel::OnSlider(size_t index, float value) {
    if (isShowingValues_) return;
    draft_.SetSlider(index, value);
    ShowHead();
}

void UIHeadAvataEditorPanel::OnBackHair(float value) {
    if (isShowingValues_) return;
    draft_.ChooseBackHair(static_cast<int>(value));
    ShowHead();
}

void UIHeadAvataEditorPanel::OnChoose(HeadPart part, const HeadMenuEntry& entry) {
    if (isShowingValues_) return;
    draft_.Choose(part, entry.source, entry.variant);
    ShowHead();
}

void UIHeadAvataEditorPanel::StepPreset(int step) {
    const auto& presets = draft_.Template().preset;
    if (presets.empty()) return;
    auto count = static_cast<int>(presets.size());
    // With 3 presets, (0 - 1 + 3) % 3 is 2, and (2 + 1 + 3) % 3 is 0.
    currentPresetIndex_ = (currentPresetIndex_ + step + count) % count;
    LoadHead(presets[static_cast<size_t>(currentPresetIndex_)]);
}

void UIHeadAvataEditorPanel::KeepHead() const {
    auto& choices = LocalSaveData::NewGame();
    // Template E is kept as male, like C.
    choices.NewGameSelectSex = draft_.TemplateName() == "D" ? female : male;
    choices.NewGameSelectLiHuiData = PresentHead();
}

// --- What he sees ---

void UIHeadAvataEditorPanel::ShowHead() {
    headAvata->Bind(draft_.Compose());
    headAvata->StartWink();
    ShowControls();
}

void UIHeadAvataEditorPanel::ShowControls() {
    isShowingValues_ = true;
    for (size_t i = 0; i < adjustSliders.size(); ++i) adjustSliders[i]->SetValue(draft_.Slider(i));
    int choices = draft_.BackHairCount();
    // While the presets are shown, shownPart_ is empty and equals no part, so the slider stays
    // hidden.
    bhairAdjustWidget->SetActive(shownPart_ == HeadPart::hair && choices > 0);
    bhairSlider->SetRange(0, static_cast<float>(std::max(1, choices)));
    bhairSlider->SetValue(static_cast<float>(draft_.BackHair()));
    MarkPresentItem();
    isShowingValues_ = false;
}

void UIHeadAvataEditorPanel::MarkPresentItem() {
    if (!shownPart_) return;
    HeadMenuEntry present{draft_.SourceOf(*shownPart_), draft_.VariantOf(*shownPart_)};
    for (const auto& item : GetWidgetList<UINeiLianMaterialItem>()) item->Mark(present);
}

void UIHeadAvataEditorPanel::HideAllPanel() {
    for (const auto& area : {presetTips, partRect, eyeAdjustWidget, noseAdjustWidget, mouthAdjustWidget,
                             browAdjustWidget, bhairAdjustWidget})
        area->SetActive(false);
}

void UIHeadAvataEditorPanel::ClearMenuItem() {
    DestroyAllWidget<UINeiLianMaterialItem>();
    DestroyAllWidget<UINeiLianPreSetItem>();
}

void UIHeadAvataEditorPanel::ShowPresets() {
    HideAllPanel();
    ClearMenuItem();
    shownPart_.reset();
    presetTips->SetActive(true);
    for (int i = 0; i < placesForHeads; ++i) {
        auto& row = AddWidget<UINeiLianPreSetItem>(presetItem, presetContent);
        // The rows are tied to the present template's name, so a change of template has to build
        // them anew. presentHead asks when it is called, and so gives the head as it is by then.
        row.Init(draft_.TemplateName(), i,
                 {.presentHead = [this] { return PresentHead(); },
                  .load = [this](const auto& head) { LoadHead(head); }});
        if (i == 0) row.OnSelect();
    }
}

void UIHeadAvataEditorPanel::ShowPanel(HeadPart part) {
    // This hides the back hair slider too. ShowControls at the end brings it back for hair, and
    // marks the present item, so the items must be there by then.
    HideAllPanel();
    ClearMenuItem();
    shownPart_ = part;
    itemMenuContent->SetAllowsNone(draft_.Template().CanHide(part));
    int number = 0;
    for (const auto& entry : MenuOf(draft_, part)) {
        auto& item = AddWidget<UINeiLianMaterialItem>(materialItem, &itemMenuContent->GetNode());
        item.Bind(++number, part, entry,
                  [this, part](const HeadMenuEntry& chosen) { OnChoose(part, chosen); });
    }
    bool isOfFace = std::find(partsByToggle.begin(), partsByToggle.end(), part) != partsByToggle.end();
    partRect->SetActive(isOfFace);
    eyeAdjustWidget->SetActive(part == HeadPart::eye);
    noseAdjustWidget->SetActive(part == HeadPart::nose);
    mouthAdjustWidget->SetActive(part == HeadPart::mouth);
    browAdjustWidget->SetActive(part == HeadPart::brow);
    bool isWoman = draft_.TemplateName() == templatesBySexToggle[1];
    partToggles.back()->GetNode().SetActive(!isWoman);
    paintToggle->GetNode().SetActive(isWoman);
    ShowControls();
}

}  // namespace Vellmoor
