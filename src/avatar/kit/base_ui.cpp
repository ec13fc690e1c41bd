/*
 * Shows and hides panels, finds their controls and ties these to actions. Hide empties TempPool
 * and switches the node off before OnHide runs, while Show switches it on before OnShow.
 */
#include "avatar/kit/base_ui.h"

namespace Vellmoor {

JsonTable BaseUI::BaseInfo() {
    return JsonTable{{"PanelName", "BasePanel"}};
}

void BaseUI::Show() {
    GetNode().SetActive(true);
    OnShow();
}

void BaseUI::Hide() {
    DestroyTempPool();
    GetNode().SetActive(false);
    OnHide();
}

void BaseUI::DestroyTempPool() {
    // The pool is emptied first, so whatever Destroy sets off finds no old entries in it.
    for (const auto& object : std::exchange(TempPool, {})) {
        if (object) object->Destroy();
    }
}

void BaseUI::Bind(Handle<Rect>& transform, const std::string& path) {
    // A path is followed even if the field is set; without one, a set field stays.
    if (!path.empty())
        transform = FindAt<Rect>(&GetNode(), path);
    else if (!transform)
        transform = Rect::Of(GetNode());
}

engine::Handle<engine::Node> BaseUI::AddCopy(const Handle<Node>& original, const Handle<Node>& parent) {
    auto copy = original->Copy(parent);
    copy->SetLocalScale({1, 1, 1});
    if (auto* rect = Rect::Of(*copy)) rect->SetPosition({});
    copy->SetActive(true);
    return copy;
}

void BaseUI::BindListener(const Handle<Button>& button, std::function<void()> action) {
    if (!button) return;
    // Clearing drops every earlier listener, so binding twice does not act twice.
    button->clicked.Clear();
    button->clicked.Add(this, std::move(action));
}

void BaseUI::BindListener(const Handle<Toggle>& toggle, std::function<void()> action) {
    if (!toggle) return;
    toggle->changed.Clear();
    toggle->changed.Add(this, [action = std::move(action)](bool isOn) {
        if (isOn) action();
    });
}

void BaseUI::BindListener(const Handle<Slider>& slider, std::function<void(float)> action) {
    if (!slider) return;
    slider->changed.Clear();
    slider->changed.Add(this, std::move(action));
}

void BaseUI::SetText(const engine::Control& control, std::string_view text) {
    auto child = control.GetNode().FindPath("Text");
    if (auto label = child ? child->Get<Label>() : nullptr) label->SetText(text);
}

void BasePanel::Init() {
    Bind(StatusBar, "StatusBar");
    Bind(Loading, "Loading");
    Bind(BackButton, "BackButton");
    Bind(TitleText, "TitleText");
    // Bound before OnInit, so a panel can replace this action there with its own.
    BindListener(BackButton, [this] { Hide(); });
    OnInit();
}

}  // namespace Vellmoor
