// What the adventure map asks of its windows. None of them changes anything: they show and answer, and the
// map sees to the rest.
#pragma once

#include <string>
#include <vector>

#include "adventure/map/raids.h"
#include "app/core/requests/request.h"

namespace Vellmoor {

class XXMapInteractionSP;

// What the player has touched: places that stand together, or somebody on his way.
struct XXInteractionTrigger {
    std::string key;                        // of his interaction; of the tag where the places stand
    std::string type;                       // "Role" or "Event"
    std::vector<std::string> locationKeys;  // of an event
};

// The player has touched the land, and perhaps nothing on it.
struct XXMapTouch {
    std::vector<XXInteractionTrigger> triggers;
};

// Several things wait there: which of them? No answer where he lets them be.
struct SelectXXMapInteraction {
    using Answer = std::string;
    std::vector<Shared<XXMapInteractionSP>> interactions;
};

// Whoever is touched shows where he wants to go. True once the player touches him again, to meet him.
struct ShowWayOfXXMapInteraction {
    using Answer = bool;
    Shared<XXMapInteractionSP> interaction;
};

// What it is, and who goes there: nobody where nobody has to be sent. No answer where he lets it be.
struct ConfirmXXMapInteraction {
    using Answer = std::vector<Shared<RoleSP>>;
    Shared<XXMapInteractionSP> interaction;
};

// Who fights for a place that is raided: its defenders, and whoever was sent to help, the leaders first.
// Those who help have paid for it. No answer where the player gives it up.
struct DefendXXMapLocation {
    using Answer = std::vector<Shared<RoleSP>>;
    Raid raid;
};

// The ten days are over. Done when he has read what there is to read, and goes home.
struct OfferWayHome {
    using Answer = void;
};

}  // namespace Vellmoor
