/*
 * Starts the game's boot sequence and reads the engine's log to see which stages ran and in what
 * order, then checks what they leave behind: an initialised app, a dispatcher in the container and
 * a usable cipher.
 */
#include "game/boot/crossplatform_setup_helper.h"

#include <gmock/gmock.h>

#include "boot/kt_boot_app.h"
#include "engine/play.h"
#include "util/container/container.h"
#include "util/pack/tdes.h"
#include "util/tasks/main_thread_dispatcher.h"

namespace Vellmoor {
namespace {

class GameBoot : public engine::Play {};

TEST_F(GameBoot, RunsItsStagesInOrderAndOnce) {
    CrossplatformSetupHelper::ColdBind();
    // The second call must log no further stage, since ElementsAre below accepts exactly five
    // lines.
    CrossplatformSetupHelper::ColdBind();
    std::vector<std::string> stages;
    // Stages are recognised by "Bind" in an Info line, so rewording those messages breaks this
    // test.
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
    EXPECT_EQ(errors, std::vector<std::string>());
}

}  // namespace
}  // namespace Vellmoor
