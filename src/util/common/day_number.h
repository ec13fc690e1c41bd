// A date of the game as one number, so that dates can be compared. Each of its months has thirty days.
#pragma once

namespace Vellmoor {

constexpr int DayNumber(int year, int month, int day) {
    return year * 360 + month * 30 + day;
}

}  // namespace Vellmoor
