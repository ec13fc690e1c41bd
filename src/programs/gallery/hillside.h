// Forty people on a hillside walk around trees and each other. The camera goes with one of them, who walks to
// where he is sent; whoever is touched gets a blow.
#pragma once

#include "avatar/person.h"
#include "engine/stage/touch_area.h"
#include "engine/walking/walker.h"
#include "engine/widgets/label.h"
#include "engine/widgets/slider.h"
#include "programs/gallery/world_sample.h"

namespace Vellmoor {

class Hillside final : public WorldSample {
  public:
    COMPONENT_FIELDS(Hillside);

    void OnOpen() override;

  protected:
    void BuildScene() override;
    void OnFrame() override;

  private:
    struct Villager {
        Handle<Person> person;
        Handle<engine::Walker> walker;
        float rest = 0;  // seconds until he sets out again
        bool isBusy = false;
    };

    void BuildLand();
    void AddVillager(int number);
    void ShowName(const Handle<Node>& villager, std::string_view text);
    void Move(Villager& villager, float seconds);
    void FollowTheFirst(float seconds);
    void SendTheFirst(engine::PointerEvent& event);
    engine::Routine Hit(size_t number);
    void ShowDamage(const Handle<Node>& villager, int damage);

    FIELD(Handle<Slider>, tilt);
    FIELD(Handle<Node>, names);
    FIELD(Handle<Node>, nameTag);
    FIELD(Handle<Label>, damageText);

    std::vector<Villager> villagers_;
    engine::Vector3 seen_;  // the place in the middle of the screen
};

}  // namespace Vellmoor
