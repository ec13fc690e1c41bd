#include "persist/save/submit_walk.h"

#include <cassert>

namespace Vellmoor {

void SubmitWalk::Visit(Saveable& record) {
    if (record.IsIgnoreSubmit()) return;
    assert(!record.walking_ && "a record lies below itself: the save tree must have no cycles");
    if (std::exchange(record.walking_, true)) return;
    ++touched_;
    AddChangesOf(record);
    record.ForEachChild([this](std::string_view, Saveable& child) { Visit(child); });
    record.walking_ = false;
}

void SubmitWalk::AddChangesOf(Saveable& record) {
    JsonTable changes;
    record.TakeChanges(changes);
    if (std::exchange(record.idChanged_, false)) changes.Set(Saveable::ATTR_NAME_ID_STR, std::to_string(record.Id()));
    if (changes.Count() > 0) {
        submit_.Set(record.SaveNameG(), std::move(changes));
    } else {
        ++skipped_;
    }
}

}  // namespace Vellmoor
