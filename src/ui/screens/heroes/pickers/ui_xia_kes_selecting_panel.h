// One of these heroes, for whoever asks.
#pragma once

#include <vector>

#include "base/shared.h"
#include "ui/framework/windows/answering_window.h"

namespace Vellmoor {

// Declares a window that takes a list of heroes and a callback, and answers with at most one of
// them. Cards and callback belong to one binding, and both are dropped before the next.
class RoleSP;

class UIXiaKesSelectingPanel final : public AnsweringWindow {
  public:
    COMPONENT_FIELDS(UIXiaKesSelectingPanel);
    using Role = Shared<RoleSP>;

    void BindSelecting(const std::vector<Role>& roles, std::function<void(const Role& role)> callback);

  private:
    void OnOpen() override;
    void OnClose() override;
    void SelectXiaKe(const Role& role);

    FIELD(Handle<Button>, cancelBtn);
    FIELD(Handle<Node>, roleContent);

    // Null while nobody waits for an answer.
    std::function<void(const Role&)> clickCallback_;
};

}  // namespace Vellmoor
