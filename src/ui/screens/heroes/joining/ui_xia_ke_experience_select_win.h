// Somebody new tells of his past, and the player chooses what it was.
#pragma once

#include <optional>

#include "avatar/head_avata.h"
#include "engine/widgets/scroll_area.h"
#include "life/experience_deal.h"
#include "life/joining.h"
#include "ui/framework/windows/window.h"

namespace Vellmoor {

// One offer on the menu. It knows nothing of the deal: points left come in as a number, and a
// click goes out through the callback.
class UIExperienceItem final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(UIExperienceItem);
    using Experience = ExperienceDeal::Experience;

    void Bind(const Shared<RoleSP>& role, const Experience& experience, int pointsLeft,
              const std::function<void()>& callback);

  private:
    FIELD_AS("experienceBtn", Handle<Button>, clickBtn);
    FIELD_AS("DesText", Handle<Label>, descText);
    FIELD_AS("PointText", Handle<Label>, pointText);
    FIELD(Handle<Label>, bringsText);
    FIELD(Handle<Label>, restText);  // how many points are left after it
    // The colour of a cost of zero or more; the one below marks a cost under zero.
    FIELD(engine::Color, spent);
    FIELD(engine::Color, returned);
};

// Works in rounds, each one a choice and new offers, until the deal has nothing more to give.
class UIXiaKeExperienceSelectWin final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UIXiaKeExperienceSelectWin);

    // The request must carry a hero, as he is read at once.
    void Bind(const SelectExperience& asked, const ReplyTo<SelectExperience>& reply);

  private:
    void OnClose() override;
    void ShowProgress();
    // Starts a round or ends the telling; expects deal_ to be there.
    void RunLogic();
    void SelectTheExperience(const ExperienceDeal::Experience& experience);
    // The tip tells the player why it is over.
    void End(const std::string& tip);

    FIELD(Handle<HeadAvata>, headAvata);
    FIELD(Handle<Label>, titleText);
    FIELD(Handle<Label>, picksLeftText);
    FIELD(Handle<Label>, numberText);
    FIELD(Handle<Label>, pointsLeftText);
    FIELD(Handle<Label>, pontText);
    FIELD(Handle<engine::ScrollArea>, pastArea);
    FIELD(Handle<Label>, descText);
    FIELD(Handle<Label>, attributesText);  // how he stands by now
    FIELD(Handle<Label>, lastWordsText);
    FIELD(Handle<Label>, tipsText);
    FIELD(Handle<Button>, confirmBtn);
    FIELD(Handle<Group>, menuRect);
    FIELD(Handle<Node>, menuitemTemplate);

    Shared<RoleSP> role_;
    // Optional because a deal can't be made before the hero is known. It lives from Bind to
    // OnClose.
    std::optional<ExperienceDeal> deal_;
    // One line for each experience chosen, in the order chosen.
    std::string desc_;  // the story so far
};

}  // namespace Vellmoor
