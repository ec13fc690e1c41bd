// Who goes to work is chosen by the player, also when everybody has work already.
#include "app/core/systems/zr_game_system_manager.h"
#include "engine/widgets/toggle.h"
#include "game/records/game_runtime_data.h"
#include "role/members.h"
#include "role/records/role_sp.h"
#include "role/traits/traits.h"
#include "role/wuxue/martial_arts.h"
#include "role/wuxue/training.h"
#include "role/xiake_system.h"
#include "sect/small_land.h"
#include "territory/records/territory_location_sp.h"
#include "territory/records/work_project_sp.h"
#include "ui/screens/land/pages/choose_people.h"
#include "ui/screens/played_screens.h"
#include "work/pay_of_work.h"
#include "work/worker_project_system.h"

namespace Vellmoor {
namespace {

// Starts the routine that asks who shall do a job, clicks in the picker as the player would, and
// then looks up who has which job. The constructor provides three members, the first of them the
// leader, and two jobs in one hall. A test gives people other duties, starts Go, and then uses
// Tick and Confirm, or Choose for both in a row.
class Jobs : public PlayedScreens {
  protected:
    static constexpr char picker[] = "UISelectRoleToDoPopUpWin";

    Jobs() {
        for (int i = 0; i < 3; ++i)
            AddXiaKeMember(System<XiaKeSystem>().CreateRoleInstanceRandomCustom("山里少年"));
        // His key is changed before any job is given out, because workers are looked up by their
        // key.
        Member(0)->Key = GameRuntimeData::userKeyTag;
        hall_ = AddPlace("鹤鸣殿", 1);
        patrol_ = Job("巡山");
        welcome_ = Job("迎香客");
    }
    static Shared<RoleSP> Member(size_t i) { return System<XiaKeSystem>().GetXiaKeMembers().at(i); }
    static WorkerProjectSystem& Work() { return System<WorkerProjectSystem>(); }
    Shared<WorkProjectSP> Job(const char* key) {
        Work().AddWorkProject(key, *hall_, 1, -1, 2);
        return Work().GetWorkeProject(key, *hall_);
    }

    // The job is taken by value, so the routine holds its own share of it while it waits for the
    // player.
    static engine::Routine Go(Shared<WorkProjectSP> job) { co_await ChooseWorkers(job); }
    void Tick(const Shared<RoleSP>& role) {
        auto toggle = "roleList[~" + role->Name() + "].multiSelectToggle";
        // The picker opens some time after the routine starts, and again after a question, so each
        // step first waits up to a second for it.
        ASSERT_TRUE(Play([] { return IsOpen(picker); }, 1));
        Pass(0.5f);
        engine::Player(GetEngine()).Click(*On(picker, toggle).Get<engine::Toggle>());
    }
    void Confirm() {
        ASSERT_TRUE(Play([] { return IsOpen(picker); }, 1));
        Pass(0.5f);
        Press(picker, "confirmBtn");
        Pass(0.5f);
    }
    void Choose(const Shared<RoleSP>& role) {
        Tick(role);
        Confirm();
    }
    static std::string JobOf(const Shared<RoleSP>& role) {
        // Somebody without work yields an empty string, which the tests compare with directly.
        auto job = Work().GetWorkProjectSPMatchWorker(role->Key);
        return job ? job->Key.Get() : "";
    }

    Shared<TerritoryLocationSP> hall_;
    Shared<WorkProjectSP> patrol_, welcome_;
};

TEST_F(Jobs, TakeSomebodyAwayFromAnotherWhereNobodyIsFree) {
    // With both others on patrol, only the leader has no job. Choosing Member(2) must move him
    // alone and leave Member(1) where he was.
    Work().AddWorkerToWorkProject(patrol_, *Member(1));
    Work().AddWorkerToWorkProject(patrol_, *Member(2));
    engine::StartRoutine(Go(welcome_));
    Choose(Member(2));
    EXPECT_EQ(JobOf(Member(2)), "迎香客");
    EXPECT_EQ(JobOf(Member(1)), "巡山");
}

TEST_F(Jobs, TakeSomebodyAwayFromPractisingToo) {
    Work().AddWorkerToWorkProject(patrol_, *Member(1));
    // Practice is no job, so JobOf would not show it; the test therefore also checks that the
    // training has ended.
    XiaKeExtension::BeginWuXueTraining(*Member(2), "推云掌");
    engine::StartRoutine(Go(welcome_));
    Choose(Member(2));
    EXPECT_EQ(JobOf(Member(2)), "迎香客");
    EXPECT_EQ(XiaKeExtension::GetLearningWuXue(*Member(2)), "");
}

TEST_F(Jobs, AreLeftByTheLeaderOnlyIfThePlayerMeansIt) {
    engine::StartRoutine(Go(welcome_));
    Tick(Member(1));
    Choose(Member(0));
    // The second button turns the question down and leads back to the picker, where the next
    // Confirm sends Member(1) without the leader.
    EXPECT_THAT(Answer("button2"), testing::HasSubstr("没人做"));
    Confirm();  // whoever was to go with him is still ticked
    EXPECT_EQ(JobOf(Member(0)), "");
    EXPECT_EQ(JobOf(Member(1)), "迎香客");
}

TEST_F(Jobs, AreOfferedToNobodyWhoIsIll) {
    auto best = WhoSuits(*welcome_);
    ASSERT_TRUE(best);
    // Asserted, because without the illness the second call would have no reason to name somebody
    // else.
    ASSERT_TRUE(XiaKeExtension::GainTrait(*best, "风寒", RoleTraitPermission::Public));
    auto next = WhoSuits(*welcome_);
    ASSERT_TRUE(next);
    EXPECT_NE(next, best);
}

}  // namespace
}  // namespace Vellmoor
