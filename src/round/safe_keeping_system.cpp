#include "round/safe_keeping_system.h"

#include "adventure/explore_trees.h"
#include "app/core/events/messages.h"
#include "engine/loop/call_after.h"
#include "round/saved_rounds.h"
#include "sect/sect_messages.h"
#include "story/scenes/scene_messages.h"

namespace Vellmoor {

void SafeKeepingSystem::OnCreate() {
    SaveAfter<HallvarMoneyChange>();
    SaveAfter<LocationInteracionCountChange>();
    SaveAfter<ExploreNodeBought>();
    SaveAfter<ExitAVG>();
}

// By then he has got what he paid for. Of many things that follow each other the last one counts.
template <class Message>
void SafeKeepingSystem::SaveAfter() {
    Listen<Message>(Life(), [this](const Message&) {
        constexpr float soon = 1;
        next_.Stop();
        next_ = engine::CallAfter(engine::Seconds(soon), this, &SaveAtRest);
    });
}

}  // namespace Vellmoor
