// What the program itself says in front of all windows: to players that it waits for a server, and to
// developers how it runs.
#pragma once

#include <string_view>

#include "engine/widgets/group.h"
#include "engine/widgets/label.h"

namespace Vellmoor {

class ApplicationLabels final : public engine::Component {
  public:
    COMPONENT_FIELDS(ApplicationLabels);

    // They stay through every change of the scene.
    static ApplicationLabels& Show(std::string_view layout);

    FIELD(engine::Handle<engine::Label>, AppLoging);
    FIELD(engine::Handle<engine::Label>, ShowLoading);
    FIELD(engine::Handle<engine::Label>, SystemInfo);

  protected:
    void OnCreate() override { ShowLoading->SetEnabled(false); }
    void OnFrame() override;

  private:
    FIELD(engine::Handle<engine::Group>, waiting);  // around ShowLoading

    float waitedFor_ = 0;  // seconds
};

}  // namespace Vellmoor
