// Collects what changed in a save tree since the last submit: one table of changes for each changed record,
// the parent's before its children's.
#pragma once

#include "persist/save/save_walk.h"
#include "persist/save/submit_log.h"

namespace Vellmoor {

class SubmitWalk final : public SaveWalk {
  public:
    SubmitWalk(JsonTable& submit, SubmitStatics& counts, SubmitLogger& log)
        : submit_(submit), counts_(counts), log_(log) {}

  protected:
    void Enter(std::string_view attribute, Saveable& record) override;
    void Leave() override { log_.Out(); }

  private:
    JsonTable& submit_;
    SubmitStatics& counts_;
    SubmitLogger& log_;
};

}  // namespace Vellmoor
