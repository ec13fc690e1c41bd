// What the whole game asks of travel.
#pragma once

namespace Vellmoor {

class TravelFacade {
  public:
    void TravelXunPassLogic(int number = 1);
};

}  // namespace Vellmoor
