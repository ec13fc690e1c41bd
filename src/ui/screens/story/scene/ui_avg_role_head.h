// The face of whoever speaks, with the name beside it.
#pragma once

#include <optional>

#include "avatar/living_head.h"
#include "engine/loop/routine.h"
#include "story/scenes/scene_view.h"
#include "ui/framework/windows/window.h"

namespace Vellmoor {

class UIAVGRoleHead final : public ReusedView {
  public:
    COMPONENT_FIELDS(UIAVGRoleHead);

    void Display(const DisplayRoleHead& speaker);
    const std::string& Name() const { return nameText->GetText(); }
    void StandIn(const engine::Color& light) { face->SetLight(light); }
    // Where the window is wide, he has the whole height, and his name stands on the paper, which is so high.
    void StandBeside(float paper);
    float NameTop() const;  // above the foot of the face

  private:
    engine::Routine ShowFace(DisplayRoleHead speaker);
    void ComeIn();

    FIELD(Handle<Group>, face);
    FIELD(float, comesIn);    // seconds
    FIELD(float, comesFrom);  // so far below his place
    FIELD(Handle<LivingHead>, headAvata);
    FIELD(Handle<Label>, nameText);
    FIELD(Handle<Node>, nameRect);

    std::optional<std::string> drawn_;
    engine::RoutineHandle drawing_;
    engine::Tween rising_, appearing_;
};

}  // namespace Vellmoor
