/*
 * Gathers a record's pending changes on the way down and files them under its save name, counting
 * and logging as it goes.
 */
#include "persist/save/submit_walk.h"

namespace Vellmoor {

void SubmitWalk::Enter(std::string_view attribute, Saveable& record) {
    if (log_.IsEnabled()) log_.In(attribute, record.SaveNameG());
    ++counts_.TouchedThisRound;

    JsonTable changes;
    if (record.idChanged_) changes.Set(Saveable::ATTR_NAME_ID_STR, std::to_string(record.Id()));
    bool wasMarked = record.TakeChanges(changes);
    record.idChanged_ = false;
    if (changes.Count() > 0) {
        // The log reads the table before the move below hands it over.
        log_.Submit(changes);
        submit_.Set(record.SaveNameG(), std::move(changes));
    } else if (wasMarked) {
        // Marked, but neither an id nor an attribute ended up in the table.
        ++counts_.SkippedSubmitThisRound;
    }
}

}  // namespace Vellmoor
