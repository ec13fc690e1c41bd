// What the application runs: the game object, statuses with their procedures, and game systems. What such a
// part listens to and the routines that it starts end with it, so nobody has to take them back by hand.
#pragma once

#include "engine/loop/routine.h"
#include "engine/loop/routine_list.h"
#include "engine/scene/object.h"

namespace Vellmoor {

class ApplicationPart : public engine::Object {
  public:
    // Its first step runs at once.
    engine::RoutineHandle Start(engine::Routine routine);

    // Parts often end inside one of their own calls: their handlers and routines end now, their memory stays
    // until the frame is over.
    static void End(std::unique_ptr<ApplicationPart> part);

  private:
    engine::RoutineList routines_;
};

}  // namespace Vellmoor
