// The changes of a save tree on their way to the server. What the server hasn't acknowledged goes along with
// every later submit, so that a failed one loses nothing.
#pragma once

#include <deque>

#include "util/json/json_value.h"

namespace Vellmoor {

class Saveable;

class PendingSubmits {
  public:
    struct Submit {
        int number;
        JsonTable changes;  // for each changed record its attributes; null stands for a removed one
    };

    // Everything that the server may not have yet.
    Submit Next(Saveable& root);
    // The server has this submit, and with it all before it.
    void Acknowledge(int number);

  private:
    std::deque<Submit> pieces_;  // each with what changed since the one before
    int last_ = 0;
};

}  // namespace Vellmoor
