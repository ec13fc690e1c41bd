// What the program itself says in front of all windows, as the game has it.
#include <gmock/gmock.h>

#include "app/core/application/zr_application_manager.h"
#include "app/core/status/zr_base_application_status.h"
#include "base/classes.h"
#include "engine/engine.h"
#include "engine/widgets/group.h"
#include "engine/widgets/label.h"

namespace Vellmoor {
namespace {

// Runs the application in an engine that lives in memory, with the layout of the real labels. Each
// test calls Start first, as there is no engine before.
class ApplicationLabelsTest : public testing::Test {
  protected:
    void Start(bool displySystemInfo) {
        // The configuration names both classes as text, so they are registered before the
        // application is created.
        Classes<ZRBaseGame>().Add<ZRBaseGame>();
        Classes<ZRBaseApplicationStatus>().Add<ZRBaseApplicationStatus>();
        ZRApplicationConfig config{.GameNameSpace = "Vellmoor",
                                   .games = "ZRBaseGame",
                                   .status = "ZRBaseApplicationStatus",
                                   .labels = "Assets/layouts/Application.xml",
                                   .displySystemInfo = displySystemInfo,
                                   .gameConsoleEnable = true};
        engine = std::make_unique<engine::Engine>(engine::Engine::Options{.inMemory = true},
                                                  std::make_unique<ZRApplicationManager>(config));
        engine->Pass(1.2f);
    }
    ~ApplicationLabelsTest() override {
        // With the variable set, the last screen of each test is saved in that folder under the
        // test's name; otherwise no picture is made.
        if (const char* folder = std::getenv("VELLMOOR_PICTURES")) {
            std::string test = testing::UnitTest::GetInstance()->current_test_info()->name();
            engine->GetScreen().SavePicture(folder + ("/" + test) + ".png");
        }
        // The engine goes first, so that nothing of it still runs when the shared state is
        // cleared.
        engine.reset();
        ClearProcessWide();
    }

    std::unique_ptr<engine::Engine> engine;
};

TEST_F(ApplicationLabelsTest, TellDevelopersHowTheProgramRuns) {
    Start(true);
    auto& application = *ZRApplicationManager::Instance();
    EXPECT_THAT(application.SystemInfo->GetText(),
                testing::MatchesRegex("FPS:(29|30)\nAlloc Memory : .*M\n(.*\n)*.*M"));
    EXPECT_TRUE(application.AppLoging->IsActive());
    EXPECT_EQ(application.AppLoging->GetText(), "开始第一个游戏状态Vellmoor.ZRBaseApplicationStatus");
}

TEST_F(ApplicationLabelsTest, TellPlayersOnlyOfALongWait) {
    Start(false);
    auto& application = *ZRApplicationManager::Instance();
    EXPECT_FALSE(application.SystemInfo->IsActive() || application.AppLoging->IsActive());

    // The fading is done by the group on the parent node, so its alpha tells what a player sees.
    auto& waiting = *application.ShowLoading->GetNode().Parent()->Get<engine::Group>();
    // Together the two waits last 0.6 seconds, but each is short by itself. The break between them
    // must start the delay anew, so nothing shows.
    for (float wait : {0.3f, 0.3f}) {
        application.ShowLoading->SetEnabled(true);
        engine->Pass(wait);
        EXPECT_EQ(waiting.Alpha(), 0);
        application.ShowLoading->SetEnabled(false);
        engine->Pass(0.1f);
    }
    // One wait of a whole second is long enough for the sign to be fully visible.
    application.ShowLoading->SetEnabled(true);
    engine->Pass(1);
    EXPECT_EQ(waiting.Alpha(), 1);
}

}  // namespace
}  // namespace Vellmoor
