// Who stands in the picture of a place.
#include "territory/happenings/people_at_places.h"

#include "places/location_interactions.h"
#include "role/members.h"
#include "role/records/role_trait_sp.h"
#include "role/traits/traits.h"
#include "territory/economy/location_services.h"
#include "territory/happenings/interaction_execution.h"
#include "territory/land.h"

namespace Vellmoor {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

using PeopleAtPlaces = Land;

// Asks PeopleAt who is to be seen at a forge while stewards, workers and guests come and go.
// People get there in three ways: by looking after the place, by a job, or by an interaction that
// names them. Each test sets up some of these, takes one away or makes someone ill, and compares
// the list, order included.
TEST_F(PeopleAtPlaces, AreItsStewardWhoWorksAndWhoCanBeMetEachOnce) {
    auto smithy = Add("铁匠棚");
    EXPECT_THAT(PeopleAt(*smithy), IsEmpty());

    auto guest = AddMember("客"), worker = AddMember("工"), steward = AddMember("管");
    AddTerritoryLocationInteraction(*smithy, "打铁", "客");
    // The worker is named twice, here and by his job, yet may appear once. Without the job he is
    // still there through this interaction, and the list then follows the order of the
    // interactions: guest before worker.
    AddTerritoryLocationInteraction(*smithy, "打铁", "工");
    Work().AddWorkProject("看炉子", *smithy, 1, -1, 2);
    Work().AddWorkerToWorkProject(Work().GetWorkeProject("看炉子", *smithy), *worker);
    SetLocationRegulator(*smithy, *steward);
    EXPECT_THAT(PeopleAt(*smithy), ElementsAre(steward, worker, guest));

    Work().RemoveWorkerToWorkProject("工");
    RemoveLocationRegulator(*smithy);
    EXPECT_THAT(PeopleAt(*smithy), ElementsAre(guest, worker));
}

TEST_F(PeopleAtPlaces, LeaveNothingToTalkToWhenTheyLeaveForGood) {
    auto smithy = Add("铁匠棚");
    auto guest = AddMember("客");
    AddTerritoryLocationInteraction(*smithy, "打铁", "客");
    ASSERT_FALSE(smithy->InteractionTables.empty());
    RemoveXiaKeMember(guest);
    EXPECT_TRUE(smithy->InteractionTables.empty());

    // Added after the guest has gone, so no removal can clean it up; it has to be hidden when it
    // is shown.
    auto leftInAnOldSave = AddTerritoryLocationInteraction(*smithy, "打铁", "客");
    EXPECT_FALSE(IsInteractionShown(*leftInAnOldSave));
}

TEST_F(PeopleAtPlaces, DoNotSeeWhoIsIllAtHisWork) {
    auto smithy = Add("铁匠棚");
    Work().AddWorkProject("看炉子", *smithy, 1, -1, 1);
    auto worker = AddMember("工");
    Work().AddWorkerToWorkProject(Work().GetWorkeProject("看炉子", *smithy), *worker);
    System<XiaKeSystem>().InitRoleInteractionMachine(worker, "门中弟子");
    EXPECT_THAT(PeopleAt(*smithy), ElementsAre(worker));
    XiaKeExtension::AddTrait(*worker, "风寒", RoleTraitPermission::Public);
    // The illness comes first and the refresh after it, so that his state is worked out anew. He
    // still holds the job, so it is the state that keeps him out of the picture.
    System<XiaKeSystem>().RefreshRoleInteractionStateLine(worker);
    EXPECT_THAT(PeopleAt(*smithy), IsEmpty());
}

}  // namespace
}  // namespace Vellmoor
