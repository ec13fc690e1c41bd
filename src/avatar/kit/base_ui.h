// Base of the panels that people who make portraits work with. A panel finds its controls by their paths:
//     Bind(confirm, "Buttons/Confirm");
//     BindListener(confirm, [this] { OnConfirm(); });
// Windows that players see have their controls bound by their layouts instead.
#pragma once

#include <functional>
#include <string>
#include <vector>

#include "engine/layout/layouts.h"
#include "engine/scene/node.h"
#include "engine/widgets/button.h"
#include "engine/widgets/label.h"
#include "engine/widgets/rect.h"
#include "engine/widgets/slider.h"
#include "engine/widgets/toggle.h"
#include "util/json/json_value.h"

namespace Vellmoor {

class BaseUI : public engine::Component {
  public:
    template <class T>
    using Handle = engine::Handle<T>;
    using Button = engine::Button;
    using Label = engine::Label;
    using Node = engine::Node;
    using Rect = engine::Rect;
    using Slider = engine::Slider;
    using Toggle = engine::Toggle;

    virtual void Init() { OnInit(); }
    virtual void OnInit() {}
    virtual JsonTable BaseInfo();
    virtual void Show();
    virtual void Hide();  // also ends what stands in TempPool
    virtual void OnShow() {}
    virtual void OnHide() {}
    virtual void Refresh() {}

    void DestroyTempPool();
    std::vector<Handle<Node>> TempPool;

    // --- Finds a node, or its component, at the path below the panel or the parent; "" is that one itself.
    // What has been found before stays. ---

    template <class T>
    Handle<T>& Bind(Handle<T>& field, const Handle<Node>& parent, const std::string& path) {
        if (!field) field = FindAt<T>(parent, path);
        return field;
    }
    template <class T>
    Handle<T>& Bind(Handle<T>& field, const std::string& path) {
        return Bind(field, Handle<Node>(&GetNode()), path);
    }
    // A place is looked for each time, and may be lost.
    void Bind(Handle<Rect>& transform, const std::string& path);

    // --- The hidden original of a layout, or a copy of it under that parent ---

    template <class T>
    void BindTemplate(Handle<T>& field, const std::string& path) {
        if (!field) field = FindAt<T>(engine::LayoutTemplate(path), "");
    }
    template <class T>
    void BindTemplatePanel(Handle<T>& field, const Handle<Node>& parent, const std::string& path) {
        field = FindAt<T>(AddCopy(engine::LayoutTemplate(path), parent), "");
    }

    // --- From now on the control calls this alone; one that is missing is skipped ---

    void BindListener(const Handle<Button>& button, std::function<void()> action);
    void BindListener(const Handle<Toggle>& toggle, std::function<void()> action);  // when it turns on
    void BindListener(const Handle<Slider>& slider, std::function<void(float)> action);

    // On the control's child "Text", where there is one.
    static void SetText(const engine::Control& control, std::string_view text);
    static void Clear(const Handle<Node>& parent) { parent->DestroyChildren(); }

  protected:
    // Stands at its parent's place, shown and unscaled.
    static Handle<Node> AddCopy(const Handle<Node>& original, const Handle<Node>& parent);

  private:
    template <class T>
    static Handle<T> FindAt(const Handle<Node>& parent, const std::string& path) {
        auto node = path.empty() || !parent ? parent : parent->FindPath(path);
        if constexpr (std::same_as<T, Node>)
            return node;
        else
            return node ? node->template Get<T>() : nullptr;
    }
};

// A panel with the controls that each of them has: what of them is missing stays empty.
class BasePanel : public BaseUI {
  public:
    void Init() override;

    Handle<Node> StatusBar, Loading;
    Handle<Button> BackButton;
    Handle<Label> TitleText;
};

}  // namespace Vellmoor
