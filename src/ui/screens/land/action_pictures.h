// Pictures of what can be done, of jobs and of finds: those that have one of their own are named
// "Interaction-...", the others are pictures of articles.
#pragma once

#include <string>

namespace Vellmoor {

inline std::string PictureOfAction(const std::string& name) {
    const char* folder = name.starts_with("Interaction") ? "InteractionIcon/" : "articleIcons/";
    return std::string("Assets/BuildSource/GameUI/").append(folder).append(name).append(".png");
}

}  // namespace Vellmoor
