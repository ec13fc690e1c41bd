// Somebody who walks over the adventure map, as everybody knows him.
#pragma once

#include "adventure/map/map_requests.h"
#include "engine/scene/node.h"
#include "engine/stage/camera.h"

namespace Vellmoor {

class Person;
class XXMapInteractionSP;

class MapRoleItem {
  public:
    MapRoleItem(const Shared<XXMapInteractionSP>& interaction, const engine::Handle<engine::Node>& ground,
                const engine::Handle<engine::Node>& name);

    const std::string& Key() const { return key_; }
    void Refresh(float dayProgress, bool isWalking);
    void SetScale(float scale);
    void Remove();
    std::optional<XXInteractionTrigger> TriggerAt(engine::Vector2 pixel, const engine::Camera& camera) const;

  private:
    std::string key_;
    Shared<XXMapInteractionSP> interaction_;
    engine::Handle<engine::Node> node_, name_;
    engine::Handle<Person> person_;
    bool isWalking_ = false;
};

}  // namespace Vellmoor
