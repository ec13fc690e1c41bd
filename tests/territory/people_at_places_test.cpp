// Who stands in the picture of a place.
#include "territory/happenings/people_at_places.h"

#include "territory/economy/location_services.h"
#include "territory/interactions/location_interactions.h"
#include "territory/land.h"

namespace Vellmoor {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

using PeopleAtPlaces = Land;

TEST_F(PeopleAtPlaces, AreItsStewardWhoWorksAndWhoCanBeMetEachOnce) {
    auto smithy = Add("铁匠棚");
    EXPECT_THAT(PeopleAt(*smithy), IsEmpty());

    auto guest = AddMember("客"), worker = AddMember("工"), steward = AddMember("管");
    AddTerritoryLocationInteraction(*smithy, "打铁", "客");
    AddTerritoryLocationInteraction(*smithy, "打铁", "工");
    Work().AddWorkProject("看炉子", *smithy, 1, -1, 2);
    Work().AddWorkerToWorkProject(Work().GetWorkeProject("看炉子", *smithy), *worker);
    SetLocationRegulator(*smithy, *steward);
    EXPECT_THAT(PeopleAt(*smithy), ElementsAre(steward, worker, guest));

    Work().RemoveWorkerToWorkProject("工");
    RemoveLocationRegulator(*smithy);
    EXPECT_THAT(PeopleAt(*smithy), ElementsAre(guest, worker));
}

}  // namespace
}  // namespace Vellmoor
