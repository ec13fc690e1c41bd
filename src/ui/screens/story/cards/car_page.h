// What stands on a card. Each kind has a page of its own; the card itself is the same sheet of paper.
#pragma once

#include "adventure/cards/story_car.h"
#include "ui/framework/windows/window.h"

namespace Vellmoor {

class CarPage : public ReusedView {
  public:
    virtual void Bind(const Shared<StoryCar>& car) = 0;

    // The player has answered by a touch, or has done all that there is to do.
    Signal<> answered, finished;
};

}  // namespace Vellmoor
