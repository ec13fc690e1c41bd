// What waits on the adventure map: it comes on its day, stays for some, and goes by itself or when it was
// lived. Whom it is about belongs to the map meanwhile, and is free again as soon as it is gone. All of it
// lies in the run's data.
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "app/core/systems/zr_game_system.h"
#include "base/shared.h"

namespace Vellmoor {

class RoleSP;
class XXMapInteracionOverFeedbackRecordSP;
class XXMapInteractionSP;

// Something has come, gone, or has fewer days left.
struct XXMapInteracionDataChange {};
struct XingXiaOverFeedbackRecordChange {};

class XingXiaGoSystem : public ZRGameSystem {
  public:
    using Interaction = Shared<XXMapInteractionSP>;
    using Interactions = std::vector<Interaction>;
    using Roles = std::vector<Shared<RoleSP>>;

    void OnInit() override { ClearInteraction(); }

    // --- Which there are; empty where there is none ---

    const Interactions& GetXXMapInteractions() const;
    Interaction GetXXMapInteraction(std::string_view key) const;
    bool HasXXMapInteraction(std::string_view key) const {
        return static_cast<bool>(GetXXMapInteraction(key));
    }
    // Events that can be touched at that place today.
    Interactions GetLocationInteractions(std::string_view location) const;
    int GetInteractionCurExtractionCount() const;
    int GetInteractionCurRoleExtractionCount() const;

    // --- How they come ---

    // So many days from today, or on a date. Nobody knows it yet. Empty without such a row.
    Interaction CreateXXMapInteraction(std::string_view key, int32_t day, bool extraction);
    Interaction CreateXXMapInteraction(std::string_view key, int32_t year, int32_t month, int32_t day,
                                       bool extraction);
    // Chooses whom it is about, who belongs to the map from now on. False when there is nobody.
    bool ConfigInteractionTarget(const Interaction& interaction);
    // One that is there already stays the only one of its key.
    void AddXXMapInteraction(const Interaction& interaction);

    // --- How they go on ---

    // Each has one day less, before another begins.
    void CountDownRemainingTime();
    // Begins what is due today, and ends what is over, with what that brings.
    void UpdateXXMapInteraction();
    // "Current" is the one that the player is in.
    void SetXXMapInteractionLoseEfficacy(std::string_view key);
    void RemoveXXMapInteraction(std::string_view key);

    // --- The one that the player is in ---

    const Interaction& CurrentInteraction() const { return current_; }
    void EnterInteraction(const Interaction& interaction) { current_ = interaction; }
    // Those who go there; without anybody, the leader. Its scene or its menu goes on by itself; false where
    // it has none.
    bool ExecuteInteraction(const Interaction& interaction, const Roles& roles);
    // It is over: what happens only once goes.
    void FinishInteraction();
    void ClearInteraction() { current_ = nullptr; }

    // --- What became of those that ran out of time, until the player has read it ---

    void AddXXMapInteractionOverFeedbackRecord(std::string_view key, std::string_view title,
                                               std::string_view desc);
    Shared<XXMapInteracionOverFeedbackRecordSP> GetXXMapInteractionRecord(std::string_view key) const;
    void RemoveXXMapInteractionRecord(std::string_view key);

  private:
    Interaction Create(std::string_view key, bool extraction);
    void Begin(XXMapInteractionSP& interaction);
    void RunOut(XXMapInteractionSP& interaction);

    Interaction current_;
};

}  // namespace Vellmoor
