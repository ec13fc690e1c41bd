// What leads out of the game: a page that is fetched or shown, and a picture of the screen.
#pragma once

#include <functional>
#include <string>
#include <utility>
#include <vector>

#include "engine/loop/routine.h"

namespace Vellmoor::WebTools {

using Parameters = std::vector<std::pair<std::string, std::string>>;

// Hands the page's text to `callback`, or the reason why there is none to `errCallback`, which may be
// missing. A server that has not answered after 100 frames has failed.
engine::Routine HttpGet(std::string path, Parameters parameters,
                        std::function<void(const std::string&)> callback,
                        std::function<void(const std::string&)> errCallback);

void openURL(const std::string& url);
bool openCommentUrl(const std::string& url);  // false: nobody learns whether the player wrote something

// Saves what the screen shows at the end of this frame. `callback`, which may be missing, hears whether that
// went well, and then the path or else a line to show.
engine::Routine CaptureScreenshot(std::string path, std::function<void(bool, const std::string&)> callback);

}  // namespace Vellmoor::WebTools
