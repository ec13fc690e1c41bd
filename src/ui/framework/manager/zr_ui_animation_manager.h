// Lets windows come and go in their own time. Meanwhile a window takes no input; what it is to do afterwards
// is done once, also when its animation fails or another one cuts it short.
#pragma once

#include "ui/framework/windows/zr_ui_base.h"

namespace Vellmoor {

class ZRUIAnimationManager {
  public:
    static void StartEnterAnim(ZRUIBase& ui, ZRUICallBack callBack);
    static void StartExitAnim(ZRUIBase& ui, ZRUICallBack callBack);
    // Cuts a running animation short, and does at once what was to follow it.
    static void End(ZRUIBase& ui);
    // For a window that is about to be destroyed: nothing follows any more.
    static void Forget(ZRUIBase& ui);

  private:
    static void Start(ZRUIBase& ui, engine::Routine animation, std::function<void()> whenOver);
    static engine::Routine Play(ZRUIBase& ui, engine::Routine animation);
};

}  // namespace Vellmoor
