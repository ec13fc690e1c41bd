// What windows and the widgets on them have in common. Both outlive their use: closed or given back, they
// wait hidden for the next time, and must hear nothing until then.
#pragma once

#include "app/core/events/messages.h"
#include "base/signal.h"
#include "base/value.h"
#include "engine/scene/component.h"

namespace Vellmoor {

namespace engine {
class Button;
class DropDown;
class Group;
class Image;
class Label;
class Rect;
class ScrollArea;
class Slider;
class TextInput;
class Toggle;
class ToggleGroup;
}  // namespace engine

class ReusedView : public engine::Component {
  public:
    template <class T>
    using Handle = engine::Handle<T>;
    using Node = engine::Node;
    using Button = engine::Button;
    using DropDown = engine::DropDown;
    using Group = engine::Group;
    using Image = engine::Image;
    using Label = engine::Label;
    using Rect = engine::Rect;
    using ScrollArea = engine::ScrollArea;
    using Slider = engine::Slider;
    using TextInput = engine::TextInput;
    using Toggle = engine::Toggle;
    using ToggleGroup = engine::ToggleGroup;

    virtual void Show();
    virtual void Hide();
    // Something that it shows has changed, or it shall show these.
    virtual void Refresh(const Values& /*args*/) {}

    // Its use is over: whatever it subscribed to by WhileInUse() ends, and what it kept goes.
    void EndUse() {
        use_.StopListening();
        auto ending = std::exchange(kept_, {});
    }
    void KeepWhileInUse(std::shared_ptr<void> thing) { kept_.push_back(std::move(thing)); }

  protected:
    // Calls that method until the window closes, or the widget goes back to its pool:
    //     WhileInUse(confirm->clicked, &NameWindow::OnConfirm);
    //     WhileInUse(&TopBar::OnMoneyChange);  // a message: void OnMoneyChange(const HallvarMoneyChange&)
    template <class... Arguments, std::derived_from<ReusedView> Class>
    void WhileInUse(Signal<Arguments...>& signal, void (Class::*method)(Arguments...)) {
        signal.Add(CallWhileInUse<Arguments...>(method));
    }
    template <class... Arguments, std::invocable<Arguments...> Call>
    void WhileInUse(Signal<Arguments...>& signal, Call call) {
        signal.Add(typename Signal<Arguments...>::Handler(use_.Life(), std::move(call)));
    }
    template <std::derived_from<ReusedView> Class>
    void WhileInUse(const EventKey& event, void (Class::*method)(const Values&)) {
        ZRGlobalEvent::AddEvent(event, CallWhileInUse<const Values&>(method));
    }
    template <class Message, std::derived_from<ReusedView> Class>
    void WhileInUse(void (Class::*method)(const Message&)) {
        Handle<Class> self = dynamic_cast<Class*>(this);
        Listen<Message>(use_.Life(), [self, method](const Message& message) {
            if (self) (self.Get()->*method)(message);
        });
    }

  private:
    template <class... Arguments, class Class>
    typename Signal<Arguments...>::Handler CallWhileInUse(void (Class::*method)(Arguments...)) {
        Handle<Class> self = dynamic_cast<Class*>(this);
        return {use_.Life(), [self, method](Arguments... arguments) {
                    if (self) (self.Get()->*method)(arguments...);
                }};
    }

    struct Use : Listener {};
    Use use_;
    std::vector<std::shared_ptr<void>> kept_;
};

}  // namespace Vellmoor
