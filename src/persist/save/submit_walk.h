// Collects what changed in a save tree since the last submit: one table of changes for each changed record, the
// parent's before its children's.
#pragma once

#include "persist/save/saveable.h"

namespace Vellmoor {

class SubmitWalk {
 public:
    explicit SubmitWalk(JsonTable& submit) : submit_(submit) {}
    void Visit(Saveable& record);

    int Touched() const { return touched_; }
    int Skipped() const { return skipped_; }  // marked, but with nothing new to send

 private:
    void AddChangesOf(Saveable& record);

    JsonTable& submit_;
    int touched_ = 0, skipped_ = 0;
};

}  // namespace Vellmoor
