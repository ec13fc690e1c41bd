// Chooses what a hero does. From the kind of day that he feels like, the choice goes down to one event: at
// each level by weight, after his character, his mood and his work have had their say.
#pragma once

#include <string>
#include <vector>

#include "base/shared.h"
#include "role/records/xia_ke_behavior_report.h"

namespace Vellmoor {

class Participants;
class RoleSP;

struct ChosenBehavior {
    XiaKeBehavior type = XiaKeBehavior::Common;
    std::string event;  // empty when nothing fits
};

// Who takes part is chosen among the others, and joins the participants.
ChosenBehavior ChooseBehavior(Participants& participants, const std::vector<Shared<RoleSP>>& others);

}  // namespace Vellmoor
