#include "app/core/application/application_labels.h"

#include "engine/layout/component_names.h"
#include "engine/layout/layouts.h"
#include "engine/loop/clock.h"
#include "engine/widgets/canvas.h"

namespace Vellmoor {

namespace {

constexpr int inFrontOfWindows = 1000;
// Most answers come within a few frames: words that only flash up would disturb more than they tell.
constexpr float patience = 0.5f, fadeTime = 0.3f;

}  // namespace

ApplicationLabels& ApplicationLabels::Show(std::string_view layout) {
    engine::AddToLayouts<ApplicationLabels>();
    auto node = engine::Node::Create("Application");
    node->SurviveSceneChange();
    node->Add<engine::Canvas>().SetOrder(inFrontOfWindows);
    return *engine::LoadLayout<ApplicationLabels>(layout, node);
}

void ApplicationLabels::OnFrame() {
    waitedFor_ = ShowLoading->IsEnabled() ? waitedFor_ + engine::TheClock().RealFrameTime() : 0;
    waiting->SetAlpha(std::clamp((waitedFor_ - patience) / fadeTime, 0.f, 1.f));
}

}  // namespace Vellmoor
