// For windows that hand over what the player chose, and close. The callback may fill the window for the next
// choice, or close it itself: then it is left alone.
//     void OnConfirm() { AnswerAndClose([call = std::exchange(callback_, {}), chosen = chosen_] {
//     call(chosen); }); }
#pragma once

#include "ui/framework/windows/window.h"

namespace Vellmoor {

class AnsweringWindow : public ZRUIBase {
  protected:
    void BeginBinding() { ++bindings_; }  // whenever it is filled for somebody
    void AnswerAndClose(const std::function<void()>& answer);

  private:
    int bindings_ = 0;
};

}  // namespace Vellmoor
