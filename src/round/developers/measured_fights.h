// The same fight many times over, unseen: how often it is won, how long it takes and what it costs. Nobody is
// hurt by it. Of a single one, all that happened.
#pragma once

#include <string>
#include <vector>

namespace Vellmoor {

struct FightsToMeasure {
    std::string field;
    int count = 1;
    // By their keys. Without any the leader goes alone; where the field brings nobody, others are needed.
    std::vector<std::string> ours = {}, theirs = {};
    int level = 0;  // of the enemies; 0 for the sect's fame
    bool withTechniques = true;
};

std::string MeasureFights(const FightsToMeasure& fights);

}  // namespace Vellmoor
