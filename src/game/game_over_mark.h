// That the player has lost: marked where it happens, shown by a window when the moment has come.
#pragma once

#include <string>

namespace Vellmoor {

bool isGameOver();
const std::string& GameOverDesc();
const std::string& GameOverPic();  // see GetStoryCarPicture()
void SetGameOverTag(bool value, const std::string& desc, const std::string& pic);

}  // namespace Vellmoor
