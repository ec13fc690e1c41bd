// What the player can answer in a scene, and what he can do with whoever he meets.
#pragma once

#include "story/scenes/scene_view.h"
#include "ui/screens/story/contest/chance_label.h"
#include "ui/screens/story/scene/ui_avg_paged_menu.h"

namespace Vellmoor {

// What can't be chosen can still be read: its text is often the reason.
class UIAVGMenuItem : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(UIAVGMenuItem);

    void WhenClicked(std::function<void()> call) { WhileInUse(clickBtn->clicked, std::move(call)); }

  protected:
    void Offer(const std::string& what, bool isEnabled);
    void LookFaint();
    const engine::Color& OffColor() const { return offColor; }

  private:
    FIELD(Handle<Button>, clickBtn);
    FIELD(Handle<Label>, text);
    FIELD(engine::Color, onColor);
    FIELD(engine::Color, offColor);
};

class UIAVGSelectItem final : public UIAVGMenuItem {
  public:
    COMPONENT_FIELDS(UIAVGSelectItem);

    void Bind(const AddSelectItem& choice);

  private:
    void OnCreate() override;

    FIELD(Handle<Node>, costGo);
    FIELD(Handle<Label>, priceText);
    FIELD(Handle<ChanceLabel>, chanceText);
    FIELD(std::vector<Handle<Image>>, costItems);  // one for each point

    engine::Color priceColor_, pointColor_;  // on ink; what can't be paid stands on paper
};

class UIAVGDialogueMenu final : public UIAVGPagedMenu {
  public:
    COMPONENT_FIELDS(UIAVGDialogueMenu);

    void AddSelectItem(const Vellmoor::AddSelectItem& choice);
    void ClearMenu();
    // The last words before it, so that nobody has to keep in mind what he is asked.
    void SetQuestion(const std::string& words);

  private:
    FIELD(Handle<Label>, questionText);
    FIELD(Handle<Node>, hoursGo);  // only where a choice takes some
    FIELD(Handle<Label>, hoursText);
};

class UIAVGActionItem final : public UIAVGMenuItem {
  public:
    COMPONENT_FIELDS(UIAVGActionItem);

    void Bind(const OfferActions::Item& item);

  private:
    FIELD(Handle<Node>, newMark);
};

class UIAVGActionMenu final : public UIAVGPagedMenu {
  public:
    COMPONENT_FIELDS(UIAVGActionMenu);

    void Offer(const OfferActions& asked);

  private:
    FIELD(Handle<Label>, greetingText);
    FIELD(Handle<Label>, changesText);
};

}  // namespace Vellmoor
