// What earlier lives have left to spend on a new one, and what every life gets.
#pragma once

namespace Vellmoor {

int LineagePoints();  // of the current scenario

}  // namespace Vellmoor
