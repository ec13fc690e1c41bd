#include "ui/screens/story/scene/ui_avg_role_head.h"

#include "engine/loop/clock.h"
#include "engine/widgets/canvas.h"
#include "engine/widgets/widget_tweens.h"
#include "game/leader.h"
#include "role/records/role_sp.h"

namespace Vellmoor {

namespace {

constexpr double longestWait = 0.4;

bool IsOfLeader(const std::string& portrait) {
    auto leader = Leader();
    return leader && leader->LiHuiData.Get() == portrait;
}

}  // namespace

void UIAVGRoleHead::Display(const DisplayRoleHead& speaker) {
    Show();
    nameText->SetText(speaker.name);
    nameRect->SetActive(!speaker.name.empty());
    if (speaker.portrait == drawn_) {
        headAvata->MakeFace(speaker.face);
        return headAvata->Speak(speaker.face);
    }
    drawn_.reset();
    face->GetNode().SetActive(false);
    drawing_.Stop();
    rising_.Kill();
    appearing_.Kill();
    drawing_ = engine::StartRoutine(*this, ShowFace(speaker));
}

void UIAVGRoleHead::StandBeside(float paper) {
    constexpr float gap = 4;
    auto& name = *Rect::Of(*nameRect);
    auto margin = name.GetMargin();
    float foot = (paper + gap - Rect::Of(GetNode())->Position().y) / GetNode().LocalScale().x;
    float top = Rect::Of(GetNode())->Height() - foot - name.Height();
    if (std::exchange(margin.top, top) != top) name.SetMargin(margin);
}

float UIAVGRoleHead::NameTop() const {
    return Rect::Of(GetNode())->Height() - Rect::Of(*nameRect)->GetMargin().top;
}

// A new face takes as long as all that comes with it: it is read in one frame, and drawn in the next. Nobody
// sees eyes without a head meanwhile. What lies behind the paper is never painted, and not waited for.
engine::Routine UIAVGRoleHead::ShowFace(DisplayRoleHead speaker) {
    co_await engine::NextFrame();
    headAvata->Bind(speaker.portrait);
    headAvata->MakeFace(speaker.face);
    // Where the window is wide, he stands on the left of the paper and looks at it.
    headAvata->SetMirrored(engine::ScreenFit::Now().isWide || IsOfLeader(speaker.portrait));
    co_await engine::NextFrame();
    face->SetAlpha(LivingHead::unseen);
    face->GetNode().SetActive(true);
    double latest = engine::TheClock().Seconds() + longestWait;
    co_await engine::Until(
        [=, this] { return headAvata->IsPainted() || engine::TheClock().Seconds() > latest; });
    headAvata->Appear(speaker.face);
    ComeIn();
    headAvata->Speak(speaker.face);
    drawn_ = std::move(speaker.portrait);
}

void UIAVGRoleHead::ComeIn() {
    auto& place = *Rect::Of(face->GetNode());
    place.SetPosition({0, -comesFrom});
    rising_ = engine::MoveTo(place, {}, comesIn).With(engine::Ease::OutCirc);
    appearing_ = engine::FadeTo(*face, 1, comesIn / 2);
}

}  // namespace Vellmoor
