/*
 * Fills a bar with copies of two originals, toggles before buttons, in a grid whose cells fit the
 * window's mode. Names must be set before the controls are made, because Add writes them only
 * while copying.
 */
#include "avatar/kit/base_side_bar.h"

#include "engine/widgets/arrangement.h"

namespace Vellmoor {

void BaseSideBar::Init(int toggleLength, int buttonLength, UIWindowShowMode mode) {
    bool isWindow = mode == UIWindowShowMode::Window_White;
    auto cells = GetNode().Get<engine::Grid>();
    cells->SetCell(isWindow ? engine::Vector2{150, 50} : engine::Vector2{65, 75});
    cells->SetGap({0, 15});
    std::string kind = isWindow ? "_Window_White" : "";
    BindTemplate(toggle_, "Prefab/Base/BaseSideBarToggle" + kind);
    BindTemplate(button_, "Prefab/Base/BaseSideBarButton" + kind);
    // Later calls stop here, since DestroyChildren would end the controls that Toggles and Buttons
    // still hold.
    if (std::exchange(isInit_, true)) return;
    GetNode().DestroyChildren();
    SetToggles(toggleLength);
    SetButtons(buttonLength);
}

template <class Control>
void BaseSideBar::Add(const Handle<Node>& original, int count, const std::vector<std::string>& names,
                      std::vector<Handle<Control>>& controls, std::vector<Handle<Label>>& texts) {
    texts.clear();
    for (int i = 0; i < count; ++i) {
        auto node = AddCopy(original, &GetNode());
        auto text = node->FindPath("Text");
        controls.push_back(node->template Get<Control>());
        // A copy without a text gets a null entry, so that texts and controls keep the same index.
        texts.push_back(text ? text->template Get<Label>() : nullptr);
        auto index = static_cast<size_t>(i);
        if (index < names.size()) SetText(*controls.back(), names[index]);
    }
}

void BaseSideBar::SetToggles(int count) {
    // Toggles are made once: another count is ignored as soon as there are some.
    if (!Toggles.empty() || count < 1) return;
    Add(toggle_, count, ToggleNames, Toggles, ToggleTexts);
    ResetToggles();
}

void BaseSideBar::SetButtons(int count) {
    if (!Buttons.empty() || count < 1) return;
    Add(button_, count, ButtonNames, Buttons, ButtonTexts);
}

void BaseSideBar::ResetToggles() {
    for (size_t i = 0; i < Toggles.size(); ++i) Toggles[i]->SetOn(i == 0);
}

}  // namespace Vellmoor
