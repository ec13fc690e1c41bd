// What is on at a theater. Whoever sees a play comes home with something.
#pragma once

#include "story/theater.h"
#include "territory/happenings/interaction_execution.h"
#include "ui/framework/windows/window.h"

namespace Vellmoor {

class UIOperasItem final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(UIOperasItem);

    void Bind(const MovieOnBill& movie, std::function<void()> whenChosen);

  private:
    FIELD(Handle<Label>, nameText);
    FIELD(Handle<Label>, descText);
    FIELD(Handle<Label>, infoText);
    FIELD(Handle<Image>, picImage);
    FIELD(Handle<Button>, interactionBtn);
};

class UITheaterPanel final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UITheaterPanel);

    void Bind(const LookAtTheater& asked);

  private:
    void OnOpen() override;
    void OnClose() override;

    void ComfirmOperaClick(const std::string& movieKey);
    void ComfirmTargetSeeMovie(const std::string& movieKey);
    void See(const std::string& movieKey, const std::vector<Shared<RoleSP>>& roles);

    FIELD(Handle<Label>, titleText);
    FIELD(Handle<Label>, theaterDesc);
    FIELD(Handle<Button>, closeBtn);
    FIELD(Handle<Node>, itemContent);
    FIELD(Handle<Node>, itemTemplate);

    Shared<RoleSP> targetRole_;
};

}  // namespace Vellmoor
