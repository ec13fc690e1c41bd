// The detail views' windows stand above the game's domains, whose records they show. Here is what UIUtility,
// from below, hands to them: each of these windows derives from its interface.
#pragma once

#include <string>
#include <vector>

#include "app/core/events/messages.h"
#include "base/shared.h"

namespace Vellmoor {

class RoleSP;

class IRoleDetailPanel {
  public:
    virtual ~IRoleDetailPanel() = default;
    // Looks at the first one, at its bag if `showBag`.
    virtual void BindRoleList(const std::vector<Shared<RoleSP>>& roles, bool showBag) = 0;
};

class ITerritoryBuildToolBarPanel {
  public:
    virtual ~ITerritoryBuildToolBarPanel() = default;
    // The visitor may be empty: then the player looks at a place of his own.
    virtual void Bind(const std::string& sceneKey, const Shared<RoleSP>& visitor) = 0;
};

class IStrategyTreePanel {
  public:
    virtual ~IStrategyTreePanel() = default;
    virtual void Bind(const std::string& treeKey) = 0;
};

// The adventure's time stands still while the player looks at a role.
struct XingXiaTimeProgressPause {};
struct XingXiaTimeProgressGo {};

// What else has to make room for a detail view. The game registers its own in the container.
class IDetailViewStage {
  public:
    virtual ~IDetailViewStage() = default;
    // The story cards lie over the screen while the adventure runs, and only then.
    virtual void ShowStoryCars(bool isShown) = 0;
    virtual void PlayBGM(const std::string& name) = 0;
};

}  // namespace Vellmoor
