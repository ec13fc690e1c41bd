/*
 * Ties routines to the part that starts them, and ends a part in order: its life, its routines,
 * then its memory.
 */
#include "app/core/application/application_part.h"

namespace Vellmoor {

engine::RoutineHandle ApplicationPart::Start(engine::Routine routine) {
    return engine::StartRoutine(*this, routines_, std::move(routine));
}

void ApplicationPart::End(std::unique_ptr<ApplicationPart> part) {
    part->EndLife();
    part->routines_.StopAll();
    engine::FreeAtFrameEnd(std::move(part));
}

}  // namespace Vellmoor
