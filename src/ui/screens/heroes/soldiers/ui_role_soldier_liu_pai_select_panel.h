// Which school shall send new followers?
#pragma once

#include <string>
#include <vector>

#include "ui/framework/windows/answering_window.h"

namespace Vellmoor {

// Declares the school picker and its row. The row knows nothing of schools: it gets a name, an
// icon and an action, and the panel puts the school's index into that action.
class LiuPaiSelectItem final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(LiuPaiSelectItem);
    void Bind(const std::string& name, const std::string& weaponIcon, const std::function<void()>& select);

  private:
    FIELD_AS("schoolButton", Handle<Button>, button);
    FIELD_AS("Text", Handle<Label>, nameText);
    FIELD_AS("Icon", Handle<Image>, icon);
};

class UIRoleSoldierLiuPaiSelectPanel final : public AnsweringWindow {
  public:
    // Callers pass names but get back a LiuPaiIndex, not a position in their list.
    COMPONENT_FIELDS(UIRoleSoldierLiuPaiSelectPanel);
    using Callback = std::function<void(int32_t index)>;

    void Bind(const std::vector<std::string>& names, Callback callback);

  private:
    void OnOpen() override;
    void OnClose() override;
    void SelectLiuPai(int32_t index);

    FIELD(Handle<Button>, closeBtn);
    FIELD(Handle<Node>, schoolContent);
    FIELD(Handle<Node>, schoolItem);

    // Emptied by the first choice or by OnClose, so one binding gives at most one answer.
    Callback callback_;
};

}  // namespace Vellmoor
