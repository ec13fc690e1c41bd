/*
 * Starts the boot at three depths and judges it by what it leaves behind: by bare calls of
 * ColdBind, from the awake hook of a small game, and as part of the whole game. The main witness
 * is the log, read back through engine::LastLogLines, so rewording a logged stage breaks these
 * tests as surely as reordering one. Where the boot is meant to work, the collected errors have to
 * be empty as well.
 */
#include "round/boot/crossplatform_setup_helper.h"

#include <gmock/gmock.h>

#include "app/core/play_game.h"
#include "boot/kt_boot_app.h"
#include "engine/platform/files.h"
#include "engine/play.h"
#include "game/running_game.h"
#include "persist/tables/config_table.h"
#include "persist/tables/config_table_basic.h"
#include "util/container/container.h"
#include "util/pack/tdes.h"
#include "util/tasks/main_thread_dispatcher.h"

namespace Vellmoor {
namespace {

class GameBoot : public engine::Play {};

TEST_F(GameBoot, RunsItsStagesInOrderAndOnce) {
    CrossplatformSetupHelper::ColdBind();
    // The second call must add no stage to the log: ElementsAre below takes each of the five
    // exactly once.
    CrossplatformSetupHelper::ColdBind();
    std::vector<std::string> stages;
    for (const auto& line : engine::LastLogLines(1000)) {
        if (line.message.find("Bind") != std::string::npos && line.level == engine::LogLevel::Info)
            stages.push_back(line.message);
    }
    using testing::HasSubstr;
    EXPECT_THAT(stages, testing::ElementsAre(HasSubstr("Game.ColdBind"), "KTBootApp.IceBind()",
                                             "KTBooterShared.IceBind()", HasSubstr("KTBootApp.ColdBind..."),
                                             "KTBooterShared.ColdBind()"));
    EXPECT_TRUE(KTBootApp::Inited());
    EXPECT_TRUE(Container::Resolve<IMainThreadDispatcher>());
    EXPECT_NO_THROW(TDES::LocalInstance().Encrypt("x")) << "the packs have their key";
    EXPECT_TRUE(ConfigTable::Instance().DoLoadData) << "the tables know where their file is";
    EXPECT_EQ(errors, std::vector<std::string>());
}

struct BootingGame : ZRBaseGame {
    void OnApplicationAwake() override { CrossplatformSetupHelper::ColdBind(); }
};

class BootedProgram : public PlayGame {};

TEST_F(BootedProgram, RunsOnlyWhenEveryStepOfTheBootWorked) {
    Create<BootingGame>();
    Frames(2);
    EXPECT_EQ(errors, std::vector<std::string>());

    // The first game and what it left in the process go first, so that the second boot cannot live
    // on what the first one bound.
    game.reset();
    ClearProcessWide();
    engine::SetPackageFolder(engine::DataFolder() + "/half installed");
    Create<BootingGame>();
    Frame();
    EXPECT_FALSE(game->RunFrame(0));
    EXPECT_EQ(game->ExitCode(), 1);
    EXPECT_THAT(engine::LastLogLines(1000),
                testing::Contains(testing::Field(&engine::LogLine::message, testing::HasSubstr("pack.key"))));
}

class WholeGame : public RunningGame {};

TEST_F(WholeGame, StartsFromTheEnginesFirstCallToTheFirstStatusInOrder) {
    const std::string steps[] = {"Game.ColdBind",
                                 "KTBootApp.IceBind()",
                                 "KTBooterShared.IceBind()",
                                 "KTBootApp.ColdBind...",
                                 "KTBooterShared.ColdBind()",
                                 "编译信息",
                                 "游戏启动2",
                                 "开始第一个游戏状态Vellmoor.Nothing",
                                 "创建新状态：Vellmoor.Nothing"};
    auto step = std::begin(steps);
    for (const auto& line : engine::LastLogLines(1000)) {
        // One line moves the search on by one step at most, and other lines are passed over: the
        // steps need this order, but not to be neighbours.
        if (step != std::end(steps) && line.message.find(*step) != std::string::npos) ++step;
    }
    // The message is built only on failure, when step still points at an entry; at the end of the
    // array it must not be read.
    EXPECT_EQ(step, std::end(steps)) << "not in its place: " << *step;
    EXPECT_EQ(Errors(), std::vector<std::string>());
}

}  // namespace
}  // namespace Vellmoor
