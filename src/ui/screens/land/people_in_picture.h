// People who stand in a picture, small, each with his own face. `<People name="people"/>` lies over its lower
// edge:
//     people->ShowPeople(PeopleAt(*location));
//     people->touched.Add(this, &Hall::OnTouch);
#pragma once

#include <vector>

#include "avatar/head_avata.h"
#include "engine/loop/routine.h"
#include "engine/scene/component.h"
#include "engine/widgets/button.h"
#include "engine/widgets/image.h"

namespace Vellmoor {

class RoleSP;

// One of them. His size is that of the layout.
class PersonInPicture final : public engine::Component {
  public:
    COMPONENT_FIELDS(PersonInPicture);

    void Bind(const Shared<RoleSP>& role);
    const Shared<RoleSP>& Role() const { return role_; }
    engine::Button& TouchArea() const { return *touch; }

  private:
    FIELD(engine::Handle<engine::Button>, touch);
    FIELD(engine::Handle<engine::Image>, robe);
    FIELD(engine::Handle<HeadAvata>, face);
    FIELD(std::vector<engine::Color>, robes);  // his own among them follows from who he is

    Shared<RoleSP> role_;
};

class PeopleInPicture final : public engine::Component {
  public:
    COMPONENT_FIELDS(PeopleInPicture);

    Signal<const Shared<RoleSP>&> touched;

    // From the middle to both sides, closer together the more they are. Where there were fewer before, the
    // others join them one by one.
    void ShowPeople(const std::vector<Shared<RoleSP>>& people);

    // How far from the middle he stands; 0 for somebody who isn't there.
    float PlaceOf(const Shared<RoleSP>& role) const;

  private:
    engine::Routine LetOthersJoin(std::vector<Shared<RoleSP>> people);
    void Show(const std::vector<Shared<RoleSP>>& people, size_t index);
    void AddPerson();
    void Place(PersonInPicture& person, size_t index, size_t count);

    FIELD(engine::Handle<PersonInPicture>, person);  // the hidden original

    std::vector<engine::Handle<PersonInPicture>> people_;
    engine::RoutineHandle joining_;
};

}  // namespace Vellmoor
