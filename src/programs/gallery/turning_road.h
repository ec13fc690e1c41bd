// Somebody on a long road: wheels of scenery turn under his feet, the far one slower than the near ones.
#pragma once

#include "avatar/person.h"
#include "programs/gallery/world_sample.h"

namespace Vellmoor {

class TurningRoad final : public WorldSample {
  public:
    COMPONENT_FIELDS(TurningRoad);

    void OnOpen() override;

  protected:
    void BuildScene() override;
    void OnFrame() override;

  private:
    struct Wheel {
        Handle<Node> node;
        float degrees = 0;  // a second, as he runs
        float angle = 0;
    };

    Handle<Node> AddWheel(float radius, float depth, float degrees);
    void AddTile(const Handle<Node>& wheel, float radius, int number,
                 const std::vector<std::string_view>& things, float size);

    FIELD(Handle<Button>, rest);
    FIELD(Handle<Button>, walk);
    FIELD(Handle<Button>, run);

    std::vector<Wheel> wheels_;
    Handle<Person> traveller_;
    float pace_ = 1, wanted_ = 1;
};

}  // namespace Vellmoor
