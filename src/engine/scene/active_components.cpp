/*
 * Keeps a list of components for each hook and calls them in the order in which they came. Each
 * component remembers its place in every list, so Remove() finds it without a search. Leaving only
 * empties the place, which keeps the other places right during a run; Run() closes the gaps at its
 * end.
 */
#include "engine/scene/active_components.h"

namespace Vellmoor::engine {

void ActiveComponents::Add(Component& component) {
    for (Hook hook : {Hook::FirstFrame, Hook::FixedStep, Hook::Frame, Hook::LateFrame}) {
        auto& use = component.UseOf(hook);
        if (!use.wanted) continue;
        use.place = static_cast<uint32_t>(ListOf(hook).size());
        ListOf(hook).push_back(&component);
    }
}

void ActiveComponents::Remove(Component& component) {
    for (Hook hook : {Hook::FirstFrame, Hook::FixedStep, Hook::Frame, Hook::LateFrame}) {
        if (component.UseOf(hook).wanted) Leave(component, hook);
    }
}

void ActiveComponents::Leave(Component& component, Hook hook) {
    ListOf(hook)[component.UseOf(hook).place] = nullptr;
}

void ActiveComponents::Run(Hook hook, void (Component::*call)(), const char* name) {
    RunFirstFrames();
    // The count is fixed beforehand, so newcomers wait; the list is read afresh each time because
    // they may move its memory.
    for (size_t i = 0, count = ListOf(hook).size(); i < count; ++i) {
        Component* component = ListOf(hook)[i];
        if (component == nullptr) continue;
        component->Call(call, name);
        if (!component->UseOf(hook).wanted) Leave(*component, hook);
    }
    CloseGaps(hook);
}

// Also for those that come while others have their first frame: nobody's OnFrame may run before it.
void ActiveComponents::RunFirstFrames() {
    List& list = ListOf(Hook::FirstFrame);
    for (size_t i = 0; i < list.size(); ++i) {
        Component* component = list[i];
        if (component == nullptr) continue;
        // Before the call, so that a hook that hides or shows its own component neither empties a
        // place twice nor enters it again.
        Leave(*component, Hook::FirstFrame);
        component->StopCalling(Hook::FirstFrame);
        component->Call(&Component::OnFirstFrame, "OnFirstFrame");
    }
    list.clear();
}

void ActiveComponents::CloseGaps(Hook hook) {
    List& list = ListOf(hook);
    auto kept = std::find(list.begin(), list.end(), nullptr);
    // [A, null, B] becomes [A, B], and B's place changes from 2 to 1.
    for (auto next = kept; next != list.end(); ++next) {
        if (*next == nullptr) continue;
        (*next)->UseOf(hook).place = static_cast<uint32_t>(kept - list.begin());
        *kept++ = *next;
    }
    list.erase(kept, list.end());
}

}  // namespace Vellmoor::engine
