// What the sect and its people are worth, in liang. Halves are rounded to the even neighbour.
#pragma once

namespace Vellmoor {
int ComputeGameAsset();
}

namespace Vellmoor::GameAsset {

// An article in somebody's own bag counts half.
int OfPersonalArticle(int worth);
// Each extension costs more than the one before.
int OfBuilding(int buildingCost, int extensionCount);

}  // namespace Vellmoor::GameAsset
