// People who stand in a picture, small, each with his own face and clothes, and busy with what he does now.
// `<People name="people"/>` lies over its lower edge:
//     people->ShowPeople(PeopleAt(*location));
//     people->touched.Add(this, &Hall::OnTouch);
// They stand in rows, or where the picture has a spot for them:
//     <People name="people"><Spot name="spot" poses="read|write" x="-300" y="120"/></People>
// Whoever comes to a spot that has a `pose` or a `face` of its own takes those, and stands in its `light`.
// With a `pose` all of them do the same, and with a `face` they look the same way. In a `fight` each stands
// with his weapon in his hand, once they are drawn.
#pragma once

#include <set>
#include <string>
#include <vector>

#include "avatar/clothed_body.h"
#include "avatar/head_avata.h"
#include "engine/loop/routine.h"
#include "engine/scene/component.h"
#include "engine/widgets/button.h"
#include "engine/widgets/group.h"
#include "engine/widgets/label.h"

namespace Vellmoor {

class RoleSP;

// One of them. His size is that of the layout.
class PersonInPicture final : public engine::Component {
  public:
    COMPONENT_FIELDS(PersonInPicture);

    void Bind(const Shared<RoleSP>& role, const PoseRule& pose, const std::string& look);
    void Take(const PoseRule& pose);
    void Move();
    bool ShowsName() const { return tag->IsActiveSelf(); }
    void Mark(bool hasNews);  // beside his name, as his birthday is while it can be missed
    void Stand(engine::Vector2 place, float size, bool looksRight);
    void MakeFace(const Text& look) { face->MakeFace(look); }
    void SetLight(const engine::Color& light);

    const Shared<RoleSP>& Role() const { return role_; }
    const Text& Pose() const { return pose_; }

  private:
    void PutHeadOn();

    FIELD(engine::Handle<engine::Node>, figure);
    FIELD(engine::Handle<engine::Node>, neck);
    FIELD(engine::Handle<HeadAvata>, face);
    FIELD(engine::Handle<ClothedBody>, body);
    FIELD(engine::Handle<engine::Node>, tag);
    FIELD(engine::Handle<engine::Label>, nameText);
    FIELD(engine::Handle<engine::Node>, birthdayMark);
    FIELD(engine::Handle<engine::Node>, newMark);

    Shared<RoleSP> role_;
    Text pose_;
};

// Where somebody can stand. It is the right place for these poses, and does for others when theirs are taken.
class Spot final : public engine::Component {
  public:
    COMPONENT_FIELDS(Spot);

    bool Suits(const Text& pose) const;
    engine::Vector2 Place() const;
    float Size() const { return size; }
    bool LooksRight() const { return looksRight; }
    const Text& Pose() const { return pose; }
    const Text& Face() const { return face; }
    const engine::Color& Light() const { return light; }

  private:
    FIELD(std::vector<Text>, poses);
    FIELD(float, size, 0.5f);
    FIELD(bool, looksRight);
    FIELD(Text, pose);
    FIELD(Text, face);
    FIELD(engine::Color, light);
};

class PeopleInPicture final : public engine::Component {
  public:
    COMPONENT_FIELDS(PeopleInPicture);

    Signal<const Shared<RoleSP>&> touched;

    // Where there were fewer before, the others join them one by one.
    void ShowPeople(const std::vector<Shared<RoleSP>>& people);
    size_t Spots() const { return spot.size(); }

  private:
    engine::Routine LetOthersJoin(std::vector<Shared<RoleSP>> people);
    engine::Routine LetThemMove();
    engine::Routine MarkWhoHasNews();
    bool CanBeMarked(const RoleSP& role);
    const PoseRule& PoseOf(RoleSP& role) const;
    void AddPerson();
    void Bind(size_t index, const Shared<RoleSP>& role);
    void PlaceAll(size_t count);
    void PlaceInRows(size_t count);
    void PlaceInRow(PersonInPicture& person, size_t index, size_t count, float room);
    void PlaceOnSpots(size_t count);

    FIELD(engine::Handle<PersonInPicture>, person);  // the hidden original
    FIELD(std::vector<engine::Maybe<Spot>>, spot);
    FIELD(Text, pose);
    FIELD(Text, face);
    FIELD(bool, fight);
    FIELD(float, size, 0.5f);
    FIELD(float, pace, 75.f);  // from one to the next, where they stand in rows

    std::vector<engine::Handle<PersonInPicture>> people_;
    int markedOn_ = 0;  // the day
    std::set<std::string> marked_;
    engine::RoutineHandle joining_, moving_, marking_;
};

}  // namespace Vellmoor
