// The table at which a contest is played. It is over when the answer comes.
#pragma once

#include <memory>
#include <string>

namespace Vellmoor {

struct ComCompetitionData;

struct ComCompetitionOver {
    std::string result;  // "1": won
};

struct PlayContest {
    using Answer = void;
    std::shared_ptr<ComCompetitionData> player;  // in the round that is selected
    std::string picture = "";                    // of what he is up against, if there is one
};

}  // namespace Vellmoor
