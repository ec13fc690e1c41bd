// The game object: there is one, found by the name of its class, and it hears first of all that the engine
// tells the program. As it stands it runs the application's statuses.
#pragma once

#include "app/core/application/application_part.h"
#include "app/core/application/zr_application_config.h"

namespace Vellmoor {

class ZRBaseGame : public ApplicationPart {
  public:
    virtual void OnApplicationAwake() {}
    virtual void OnLauchBeforeFramework() {}
    virtual void OnLauchAfterFramework() {}
    virtual void StartFirstGameState(ApplicationMode mode, const std::string& state);
    virtual void Update();
    virtual void FixedStepUpdate();
    virtual void LateFrameUpdate() {}
    virtual void OnGuiPass();
    virtual void OnApplicationQuit() {}
    virtual void OnApplicationDestroy() {}
    virtual void OnApplicationPause(bool /*pauseStatus*/) {}
    virtual void OnApplicationFocus(bool /*focusStatus*/) {}
};

}  // namespace Vellmoor
