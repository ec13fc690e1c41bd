/*
 * Stamps each record with the number of the current walk, so a record with several parents is
 * entered only once and no set of visited records is needed.
 */
#include "persist/save/save_walk.h"

#include <cassert>

namespace Vellmoor {

void SaveWalk::Run(Saveable& root) {
    static uint32_t last = 0;
    // Starts at 1, since 0 in lastWalk_ means that no walk has come yet.
    number_ = ++last;
    Visit("", root);
}

void SaveWalk::Visit(std::string_view attribute, Saveable& record) {
    if (record.IsIgnoreSubmit()) return;
    // Meeting a stamped record again is normal for a shared child; only one still on the path
    // means a cycle.
    if (std::exchange(record.lastWalk_, number_) == number_) {
        assert(!record.isOnPath_ && "a record lies below itself: the save tree must have no cycles");
        return;
    }
    record.isOnPath_ = true;
    Enter(attribute, record);
    record.ForEachChild([this](std::string_view name, Saveable& child) { Visit(name, child); });
    Leave();
    record.isOnPath_ = false;
}

}  // namespace Vellmoor
