// Somebody who walks over the adventure map, as everybody knows him. Over his head stands what he is, and for
// how many days he can still be met.
#pragma once

#include "adventure/map/map_requests.h"
#include "engine/scene/node.h"
#include "engine/stage/camera.h"
#include "ui/screens/xing_xia/map/map_label.h"

namespace Vellmoor {

class Ferry;
class Person;
class XXMapInteractionSP;

class MapRoleItem {
  public:
    MapRoleItem(const Shared<XXMapInteractionSP>& interaction, const engine::Handle<engine::Node>& ground,
                const engine::Handle<engine::Node>& sign);

    const std::string& Key() const { return key_; }
    void RefreshInteraction();
    void Refresh(float dayProgress, bool isWalking, const Ferry& ferry);
    void SetScale(float scale);
    void Remove();
    bool IsSeen() const { return node_->IsActive(); }
    engine::Area Body() const;  // what he covers of the land
    MapLabel& Sign() { return sign_; }
    std::optional<XXInteractionTrigger> TriggerAt(engine::Vector2 pixel, const engine::Camera& camera) const;
    // Where he was when the player looked: whoever walks fast has gone on when the finger comes.
    std::optional<XXInteractionTrigger> TriggerLatelyAt(engine::Vector2 pixel,
                                                        const engine::Camera& camera) const;

  private:
    std::string key_;
    Shared<XXMapInteractionSP> interaction_;
    engine::Handle<engine::Node> node_, boat_;
    MapLabel sign_;
    engine::Handle<Person> person_;
    bool isWalking_ = false;
};

}  // namespace Vellmoor
