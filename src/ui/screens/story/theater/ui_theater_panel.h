// What is on at a theater. The play is told, and then what each of those who saw it comes home with.
#pragma once

#include "story/scenes/scene_messages.h"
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
    void OnExitAVG(const ExitAVG&);  // the curtain has fallen

    FIELD(Handle<Label>, titleText);
    FIELD(Handle<Label>, theaterDesc);
    FIELD(Handle<Button>, closeBtn);
    FIELD(Handle<Node>, itemContent);
    FIELD(Handle<Node>, itemTemplate);

    Shared<RoleSP> targetRole_;
    std::vector<std::string> takenHome_;
};

}  // namespace Vellmoor
