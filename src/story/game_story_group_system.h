// Stories that belong together, as a tree: each that is over brings those into the calendar that can follow
// it.
#pragma once

#include <map>
#include <string>
#include <vector>

#include "app/core/systems/zr_game_system.h"
#include "base/shared.h"
#include "persist/tables/base_bean.h"

namespace Vellmoor {

class StoryGroupNode;
class StoryGroupTreeRecordSP;

class GameStoryGroupSystem : public ZRGameSystem {
  public:
    void OnInit() override;

    // --- The trees of the table ---

    std::vector<std::string> GetChildsForHeadNode(std::string_view head) const;  // by what leads to them
    Row<StoryGroupNode> GetStoryGroupRoot(std::string_view groupName) const;
    static Row<StoryGroupNode> GetStoryGroupNode(std::string_view key);

    // --- How far the player has come ---

    // Empty while the group hasn't begun.
    Shared<StoryGroupTreeRecordSP> GetStoryGroupRecord(std::string_view groupName) const;
    void AddStoryGroupRecord(std::string_view groupName);
    // That story of it is over, and the next one is chosen.
    void AddStoryGroupNode(std::string_view groupName, std::string_view node);

  private:
    std::map<std::string, std::vector<std::string>, std::less<>> childrenOf_;
};

}  // namespace Vellmoor
