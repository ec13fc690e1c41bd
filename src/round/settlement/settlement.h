// What ten days come to: each step for itself, so that one that fails leaves the others alone.
#pragma once

namespace Vellmoor {

// When the player comes home, and when a new game begins.
void ConfigGuanLi();
// When the next ten days begin: the books are closed, and everybody gets his wage.
void ConfigXingXiaRoundLogic();

}  // namespace Vellmoor
