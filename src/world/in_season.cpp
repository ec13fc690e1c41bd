/*
 * Puts the season before the file's ending, and keeps the given path where no such picture exists.
 */
#include "world/in_season.h"

#include "resource/resource_loader.h"
#include "world/calendar.h"

namespace Vellmoor {

std::string InSeason(std::string path) {
    auto now = path;
    // The path needs a dot, or insert throws.
    now.insert(now.rfind('.'), std::string("-") + GameSeason());
    return ResourceLoader::ExistPath(now) ? now : path;
}

}  // namespace Vellmoor
