// What UIUtility, from below the game's domains, asks of those above it while a detail view takes the place
// of the screen.
#pragma once

#include <string>
#include <vector>

#include "app/core/events/messages.h"
#include "app/core/requests/request.h"
#include "base/shared.h"

namespace Vellmoor {

class RoleSP;
class TerritoryLocationSP;

// The views' own windows.
struct LookAtRoles {
    using Answer = void;
    std::vector<Shared<RoleSP>> roles;  // the first one is looked at
    bool showBag = false;
};
struct LookAtBuild {
    using Answer = void;
    // What there is to see of a place.
    enum Page { Info, Features, Construction, Report, WorkProject, Interaction, pageCount };

    std::string sceneKey;
    Shared<RoleSP> visitor;             // none: the player looks at a place of his own
    Shared<TerritoryLocationSP> place;  // where he begins; none: at the first place
    Page page = Interaction;            // of that place
};
struct LookAtStrategyTree {
    using Answer = void;
    std::string treeKey;
};
struct LookAtStoryLog {
    using Answer = void;
    std::string group;  // of stories; none: all that have begun
};
struct LookAtHallvarWuXue {
    using Answer = void;
};

struct ShowSystemMenu {
    using Answer = void;
};

struct PlayMusic {
    using Answer = void;
    std::string name;
};

// The adventure's time stands still while the player looks at a role.
struct XingXiaTimeProgressPause {};
struct XingXiaTimeProgressGo {};

}  // namespace Vellmoor
