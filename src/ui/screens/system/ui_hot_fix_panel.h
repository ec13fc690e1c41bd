// Offers the player a patch: how large it is and what is new. Without it he can't play, so he fetches it or
// quits.
#pragma once

#include "resource/patches/i_resource_syner_context.h"
#include "ui/framework/windows/window.h"

namespace Vellmoor {

class UIHotFixPanel final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UIHotFixPanel);

    // Earlier patches are told on a page of the web, where there is one.
    void Bind(const HotFixOffer& offer, const std::string& historyUrl);

  private:
    void OnOpen() override;

    FIELD(Handle<Label>, messageText);
    FIELD(Handle<Node>, contentRow);
    FIELD(Handle<Label>, contentTitle);
    FIELD(Handle<ScrollArea>, contentArea);
    FIELD(Handle<Label>, contentText);
    FIELD(Handle<Button>, cancelBtn);
    FIELD(Handle<Label>, cancelText);
    FIELD(Handle<Button>, confirmBtn);
    FIELD(Handle<Label>, confirmText);
    FIELD(Handle<Node>, historyRow);
    FIELD(Handle<Button>, historyBtn);
    FIELD(Handle<Label>, historyText);

    HotFixOffer offer_;
    std::string historyUrl_;
};

}  // namespace Vellmoor
