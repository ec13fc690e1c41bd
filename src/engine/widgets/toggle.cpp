/*
 * Switches toggles on and off and keeps at most one on in a group. Membership is decided by the
 * toggle in GetGroup; the group only gathers candidates, from the nodes below it and from its
 * guests, and asks each one. Turning a toggle on makes its group turn the others off before its
 * own signal is sent.
 */
#include "engine/widgets/toggle.h"

namespace Vellmoor::engine {

namespace {

void Collect(const Node& node, std::vector<Handle<Toggle>>& toggles) {
    if (auto toggle = node.Get<Toggle>()) toggles.push_back(toggle);
    for (const auto& child : node.Children()) Collect(*child, toggles);
}

}  // namespace

// --- ToggleGroup ---

std::vector<Handle<Toggle>> ToggleGroup::Members() const {
    std::vector<Handle<Toggle>> toggles;
    Collect(GetNode(), toggles);
    toggles.insert(toggles.end(), guests_.begin(), guests_.end());
    // Drops toggles that are gone, that have left, or that stand below a nested group of their
    // own.
    std::erase_if(toggles, [&](const auto& toggle) { return !toggle || toggle->GetGroup().Get() != this; });
    return toggles;
}

Handle<Toggle> ToggleGroup::On() const {
    for (const auto& toggle : Members()) {
        if (toggle->IsOn()) return toggle;
    }
    return {};
}

void ToggleGroup::TurnOffAllBut(const Toggle& toggle) const {
    for (const auto& other : Members()) {
        // Each SetOn sends a signal whose listeners may destroy toggles later in the list, hence
        // the check of the handle.
        if (other && other.Get() != &toggle) other->SetOn(false);
    }
}

// --- Toggle ---

void Toggle::OnCreate() {
    ShowMark();
}

void Toggle::ShowMark() const {
    if (mark_) mark_->SetActive(on_);
    if (offMark_) offMark_->SetActive(!on_);
}

void Toggle::SetOn(bool on) {
    if (on == on_) return;
    on_ = on;
    ShowMark();
    LooksDifferent();
    // Listeners of the others may destroy this toggle while the group turns them off, so nothing
    // of it is touched afterwards unless the handle still holds.
    Handle<Toggle> self(this);
    if (auto group = GetGroup(); on && group) group->TurnOffAllBut(*this);
    if (self) changed.Send(on);
}

Handle<ToggleGroup> Toggle::GetGroup() const {
    // After LeaveGroup this is empty, so the search upwards is skipped.
    if (belongs_ != Belongs::ByPlace) return group_;
    for (const Node* node = &GetNode(); node != nullptr; node = node->Parent().Get()) {
        if (auto group = node->Get<ToggleGroup>()) return group;
    }
    return {};
}

void Toggle::SetGroup(Handle<ToggleGroup> group) {
    belongs_ = Belongs::ToGiven;
    group_ = group;
    if (!group) return;
    // Taking itself out first keeps a toggle that is given the same group again from being listed
    // twice.
    std::erase_if(group->guests_, [&](const auto& guest) { return !guest || guest.Get() == this; });
    group->guests_.push_back(this);
    if (on_) group->TurnOffAllBut(*this);
}

void Toggle::LeaveGroup() {
    belongs_ = Belongs::ToNone;
    group_ = {};
}

void Toggle::OnClick(PointerEvent& /*event*/) {
    if (!IsInteractable()) return;
    auto group = GetGroup();
    if (on_ && group && !group->AllowsNone()) return;
    SetOn(!on_);
}

}  // namespace Vellmoor::engine
