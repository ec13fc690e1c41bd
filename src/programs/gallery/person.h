// Somebody in the samples of the world: a shadow and five sprites that move together.
#pragma once

#include "engine/stage/animation.h"
#include "engine/stage/figure.h"

namespace Vellmoor {

class Person final : public engine::Component {
  public:
    struct Looks {
        engine::Color robe;
        bool hasHat = false;
        float size = 0.7f;
    };

    // On that node, which is where he stands.
    static Person& Dress(engine::Node& node, const Looks& looks);

    void Stand() { Play("stand"); }
    void Run(float speed = 1);
    engine::Animation::Run Strike();
    void FaceRight(bool right);

  private:
    void Play(std::string_view clip, float speed = 1);
    void AddPart(std::string_view name, const Looks& looks, const engine::Color& color, bool strikes = false);

    std::vector<engine::Handle<engine::Animation>> parts_;
};

}  // namespace Vellmoor
