// What somebody's menu had closed when the player looked, and offers by now, has a mark until he has tried
// it: it may stand on a page that he has long stopped turning to.
#pragma once

#include <string>
#include <vector>

#include "story/scenes/scene_view.h"

namespace Vellmoor {

void MarkWhatIsNew(std::vector<OfferActions::Item>& menu);  // that the player is about to see
void RememberAsTried(const std::string& action);

}  // namespace Vellmoor
