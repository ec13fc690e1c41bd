// Tries out what a designer tunes by numbers: what the supplies of a journey cost, and how the dice of a
// contest fall. The driver's command `gm` calls these by name.
#pragma once

#include <string>

namespace Vellmoor {

struct TestFunTool {
    struct TravelTest {
        int targetDistance = 1, shengwangLv = 1, supplyCount = 1;
    } travelTest;
    struct DicePoint {
        float attribute = 1;
        int lv = 1;
    } dicePoint;

    float ComputeSupplyPrice() const;  // of one
    float ComputeSupplySumPrice() const;
    int GetRandomDicePointForLv() const;
    static void TimeStringTest();
};

}  // namespace Vellmoor
