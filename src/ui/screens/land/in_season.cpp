/*
 * Shows the country's picture in its variant for the season, chosen anew whenever the component is
 * enabled.
 */
#include "ui/screens/land/in_season.h"

#include "engine/scene/node.h"
#include "engine/widgets/image.h"
#include "resource/resource_loader.h"
#include "world/calendar.h"

namespace Vellmoor {

std::string InSeason(std::string path) {
    auto now = path;
    // The path needs a dot, since insert throws at npos.
    now.insert(now.rfind('.'), std::string("-") + GameSeason());
    return ResourceLoader::ExistPath(now) ? now : path;
}

void CountryInSeason::OnEnable() {
    GetNode().Get<engine::Image>()->SetSprite(InSeason(country));
}

}  // namespace Vellmoor
