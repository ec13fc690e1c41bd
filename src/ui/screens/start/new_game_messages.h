// What the player chose in the main menu, and which of the windows of a new game he has confirmed.
#pragma once

#include "app/core/events/messages.h"

namespace Vellmoor {

struct EnterNewGame {};
struct EnterContinueGame {};

struct NewGameConfirmLevelSelect {};
struct NewGameConfirmStorySelect {};
struct NewGameConfirmYSSelect {};
struct NewGameRefreshPointShopSpend {};  // the player chose something to buy, or left it
struct NewGameConfirmPointShopSelect {};
struct NewGameSettingConfirm {};
struct NewGameStepBack {};  // from whichever of them is open to the one before

}  // namespace Vellmoor
