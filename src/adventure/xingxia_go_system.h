// The adventure map: what happens on it, where, and whom it concerns.
#pragma once

#include "app/core/systems/zr_game_system.h"
#include "base/shared.h"

namespace Vellmoor {

class XXMapInteractionSP;

class XingXiaGoSystem : public ZRGameSystem {
  public:
    using Interaction = Shared<XXMapInteractionSP>;

    Interaction CurrentInteraction() const;  // that the player is in; empty when there is none
    Interaction GetXXMapInteraction(std::string_view key) const;

    // On that day of this period, or on a date. Empty when there is nobody whom it could concern.
    Interaction CreateXXMapInteraction(std::string_view key, int32_t day, bool extraction);
    Interaction CreateXXMapInteraction(std::string_view key, int32_t year, int32_t month, int32_t day,
                                       bool extraction);
    // Chooses whom or what it is about. False when there is nobody.
    bool ConfigInteractionTarget(const Interaction& interaction);
    void AddXXMapInteraction(const Interaction& interaction);
    void RemoveXXMapInteraction(std::string_view key);
    void SetXXMapInteractionLoseEfficacy(std::string_view key);
};

}  // namespace Vellmoor
