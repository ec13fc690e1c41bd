#include "ui/screens/story/scene/ui_avg_role_head.h"

#include "game/leader.h"
#include "role/records/role_sp.h"

namespace Vellmoor {

namespace {

bool IsOfLeader(const std::string& portrait) {
    auto leader = Leader();
    return leader && leader->LiHuiData.Get() == portrait;
}

}  // namespace

void UIAVGRoleHead::Display(const DisplayRoleHead& speaker) {
    Show();
    const auto& portrait = speaker.portrait;
    nameText->SetText(speaker.name);
    nameRect->SetActive(!speaker.name.empty());
    for (auto& head : {firstLook, headAvata}) head->MakeFace(speaker.face);
    if (portrait == drawn_) return headAvata->StartWink();
    drawn_.reset();
    face->SetActive(false);
    drawing_.Stop();
    drawing_ = engine::StartRoutine(*this, ShowFace(portrait));
}

float UIAVGRoleHead::NameTop() const {
    return Rect::Of(GetNode())->Height() - Rect::Of(*nameRect)->GetMargin().top;
}

// A new face takes as long as all that comes with it: it is read in one frame, and drawn in the next.
engine::Routine UIAVGRoleHead::ShowFace(std::string portrait) {
    co_await engine::NextFrame();
    firstLook->Bind(portrait);
    headAvata->Bind(portrait);
    for (auto& head : {firstLook, headAvata}) head->SetMirrored(IsOfLeader(portrait));
    co_await engine::NextFrame();
    face->SetActive(true);
    headAvata->StartWink();
    drawn_ = std::move(portrait);
}

}  // namespace Vellmoor
