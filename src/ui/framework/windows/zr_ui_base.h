// Base of every window. The window manager opens, closes and reuses it; the window binds its controls by
// name, overrides the hooks that it needs and takes its rows from pools. docs/windows.md shows a whole one.
#pragma once

#include <functional>
#include <string>
#include <vector>

#include "app/core/requests/reply.h"
#include "base/enum_names.h"
#include "engine/loop/routine.h"
#include "engine/scene/links.h"
#include "engine/scene/node.h"
#include "ui/framework/windows/reused_view.h"
#include "ui/framework/windows/widget_pools.h"

namespace Vellmoor {

// The layers, from back to front.
NAMED_ENUM(ZRUIType, GameUI, Fixed, Normal, TopBar, PopUp);

class ZRUIBase;
using ZRUICallBack = std::function<void(ZRUIBase& ui)>;

class ZRUIBase : public ReusedView {
  public:
    ZRUIType UIType() const { return type_; }
    // The name of its class, by which the manager knows it.
    const std::string& UIName() const { return GetNode().Name(); }
    bool EnterOrExitAnimatinPlaying() const { return isAnimating_; }
    // Its opacity, and whether it takes input.
    Group& PanelCanvas();

    // --- Hooks. OnCreate comes once, before all others; an error in one is logged, and the rest goes on. ---

    virtual void OnSpawn() {}    // it was made, or came out of the resource loader's pool
    virtual void OnDespawn() {}  // it is given back
    virtual void OnOpen() {}     // each time that it opens, before it comes in
    virtual void OnClose() {}    // each time that it has closed
    virtual void OnShow() {}     // it was hidden for a while, and is seen again
    virtual void OnHide() {}

    // How it comes and goes, for those that take their time over it. Others can be used at once, also a
    // pop-up, which is still seen to appear.
    virtual engine::Routine EnterAnim();
    virtual engine::Routine ExitAnim();
    virtual void OnCompleteEnterAnim() {}
    virtual void OnCompleteExitAnim() {}

    // --- Widgets. Without a name, all of one class share a pool. ---

    template <std::derived_from<ZRUIWidget> T>
    T& AddWidget(const Handle<Node>& original, const Handle<Node>& content,
                 const std::string& groupName = GroupOf<T>()) {
        return dynamic_cast<T&>(widgets_.Add(original, content, groupName));
    }
    template <std::derived_from<ZRUIWidget> T>
    std::vector<Handle<T>> GetWidgetList(const std::string& groupName = GroupOf<T>()) const {
        std::vector<Handle<T>> list;
        for (const auto& widget : widgets_.All(groupName)) list.push_back(&dynamic_cast<T&>(*widget));
        return list;
    }
    void DestroyWidget(ZRUIWidget& widget) { widgets_.Return(widget); }
    void DestroyAllWidget(const std::string& groupName) { widgets_.ReturnAll(groupName); }
    template <std::derived_from<ZRUIWidget> T>
    void DestroyAllWidget() {
        DestroyAllWidget(GroupOf<T>());
    }
    void ClearAllWidgets() { widgets_.Forget(); }

  protected:
    // Asks the manager to close it, with its exit animation.
    void Close();
    // For one that answers a request: closing would end it without an answer.
    template <Request R>
    void CloseWith(const ReplyTo<R>& reply, typename R::Answer answer) {
        reply.Send(std::move(answer));
        Close();
    }
    void SetUIType(ZRUIType type) { type_ = type; }  // before the window is first opened

  private:
    friend class ZRUIAnimationManager;
    friend class ZRUIManager;

    template <class T>
    static const std::string& GroupOf() {
        static const std::string name = PlainClassName(typeid(T));
        return name;
    }

    FIELD_AS("UIType", ZRUIType, type_, ZRUIType::Normal);

    WidgetPools widgets_;
    std::string hideGroup_;  // the group that hid it
    bool isAnimating_ = false;
    engine::RoutineHandle animation_, appearing_;
    std::function<void()> whenAnimated_;
};

}  // namespace Vellmoor
