// Stories that belong together, and which of them can follow which.
#pragma once

#include "app/core/systems/zr_game_system.h"
#include "base/shared.h"

namespace Vellmoor {

class StoryGroupTreeRecordSP;

class GameStoryGroupSystem : public ZRGameSystem {
  public:
    // Empty while the group hasn't begun.
    Shared<StoryGroupTreeRecordSP> GetStoryGroupRecord(std::string_view groupName) const;
    void AddStoryGroupRecord(std::string_view groupName);
    // That story of it is over, and the next one is chosen.
    void AddStoryGroupNode(std::string_view groupName, std::string_view node);
};

}  // namespace Vellmoor
