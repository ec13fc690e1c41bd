// Martial arts in full. The player picks one of several, or only looks at one.
#pragma once

#include <vector>

#include "base/shared.h"
#include "ui/framework/windows/answering_window.h"
#include "ui/screens/cards/looked_at.h"
#include "ui/screens/cards/ui_battle_model_image.h"

namespace Vellmoor {

class WuXueSP;

// One line of the list. The window reaches into its toggle to choose the first art, which is why
// that field is public.
class WuXueSelectItem final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(WuXueSelectItem);
    using Callback = std::function<void(const Shared<WuXueSP>& art)>;

    void Bind(const Shared<WuXueSP>& art, Callback selectCallback);

    FIELD_AS("selectToggle", Handle<Toggle>, toggle);

  private:
    // Starts off, so that turning it on later is a real change and reaches the handler set in
    // Bind.
    void OnSpawn() override { toggle->SetOn(false); }

    FIELD_AS("Label", Handle<Label>, nameText);
    FIELD_AS("Tag", Handle<Node>, equippedTag);
};

class UIWuXueDetailSelectiPopUpWin final : public AnsweringWindow {
  public:
    COMPONENT_FIELDS(UIWuXueDetailSelectiPopUpWin);
    using Art = Shared<WuXueSP>;
    using Callback = std::function<void(const Art& art)>;

    // Needs the window's toggles to report: the first art is shown through its item and not by a
    // direct call.
    void Bind(const std::vector<Art>& list, Callback confirmCallback);
    void Bind(const Art& art);  // only to look at

  private:
    void OnOpen() override;
    void OnClose() override;
    // Takes null for nothing chosen.
    void OnSelectLook(const Art& art);
    void ShowStance(const WuXueTable& art);
    void OnConfirmSelectClick();

    FIELD(Handle<Button>, closeBtn);
    FIELD(Handle<Button>, confirmBtn);
    FIELD(Handle<LookedAt>, lookedAt);
    FIELD(Handle<UIBattleModelImage>, stance);  // of whoever strikes with it
    FIELD(Handle<ScrollArea>, artList);
    FIELD(Handle<Node>, artContent);
    FIELD(Handle<Node>, artItem);

    // Follows whatever is shown, so it is also what confirming answers with. Null after OnClose
    // and for an empty list.
    Art currentSelect_;
    // Null when the window was bound to a single art.
    Callback confirmCallback_;
};

}  // namespace Vellmoor
