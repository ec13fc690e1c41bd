// Where the window manager gets its windows from and gives them back to. The start has only the built-in
// resources; once the packed ones can be read, the game puts the second provider in place.
#pragma once

#include <string>

#include "engine/scene/node.h"

namespace Vellmoor {

class IZRUIProvider {
  public:
    virtual ~IZRUIProvider() = default;
    // A window made from the template at that path; empty when there is none.
    virtual engine::Handle<engine::Node> Spawn(const std::string& path) = 0;
    virtual void Despawn(engine::Node& window) = 0;
};

class DefaultUIProvider : public IZRUIProvider {
  public:
    engine::Handle<engine::Node> Spawn(const std::string& path) override;
    void Despawn(engine::Node& window) override;
};

// Built-in windows come from where they always do.
class KTUIProvider final : public DefaultUIProvider {
  public:
    engine::Handle<engine::Node> Spawn(const std::string& path) override;
    void Despawn(engine::Node& window) override;
};

}  // namespace Vellmoor
