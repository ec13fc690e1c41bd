// That the player has lost: marked where it happens, shown by a window when the moment has come.
#pragma once

#include <string>

#include "app/core/requests/request.h"

namespace Vellmoor {

bool isGameOver();
const std::string& GameOverDesc();
const std::string& GameOverPic();  // see GetStoryCarPicture()
void SetGameOverTag(bool value, const std::string& desc, const std::string& pic);

// The player has lost, and there is nothing left in the way of telling him.
struct EndLostGame {
    using Answer = void;
};

}  // namespace Vellmoor
