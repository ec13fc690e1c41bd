#include "ui/screens/land/country_in_season.h"

#include "engine/scene/node.h"
#include "engine/widgets/image.h"
#include "world/in_season.h"

namespace Vellmoor {

void CountryInSeason::OnEnable() {
    GetNode().Get<engine::Image>()->SetSprite(InSeason(country));
}

}  // namespace Vellmoor
