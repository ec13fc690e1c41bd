// The player's own people in a picture of a scene that tells of all of them: whoever has brought them up a
// tower wants to see them there, and not strangers. Who speaks has the first spots. Or only those whom he has
// taken along into the scene, or the two of whom it tells, or one side of a fight.
// `<SectHere picture="起楼">` with a `Spot` for each of them puts it over that picture.
#pragma once

#include "engine/scene/component.h"
#include "ui/screens/land/people_in_picture.h"

namespace Vellmoor {

class SectInPicture final : public engine::Component {
  public:
    COMPONENT_FIELDS(SectInPicture);

    // Hidden in all pictures but its own.
    void ShowIn(std::string_view shownPicture);

  private:
    std::vector<Shared<RoleSP>> WhoIsSeen() const;

    FIELD(Text, picture);
    FIELD(bool, onlyThoseTakenAlong);
    FIELD(bool, onlyTheTwo);
    FIELD(bool, onlyOurFighters);
    FIELD(bool, onlyTheirFighters);
    FIELD(engine::Handle<PeopleInPicture>, people);
};

}  // namespace Vellmoor
