/*
 * Boots the framework in its two stages and reads from the log, the settings and the screen what
 * came of it. IceBind has to come first and makes the container and the log ready; ColdBind then
 * takes the key and ends the boot, and only after it does Inited say yes. Messages gives the
 * latest log lines with the newest at the end, so a check of the last one has to follow right
 * after what it checks.
 */
#include "boot/kt_boot_app.h"

#include <gmock/gmock.h>

#include "boot/kt_shared_mb.h"
#include "boot/ov_dev_helper.h"
#include "boot/screen_label.h"
#include "engine/platform/files.h"
#include "engine/platform/settings.h"
#include "engine/play.h"
#include "env/kt_engine_env.h"
#include "log/jotwell/layout_renderers.h"
#include "log/kt_log_manager.h"
#include "util/container/container.h"
#include "util/container/kt_utils.h"
#include "util/pack/tdes.h"

namespace Vellmoor {
namespace {

using testing::Contains;
using testing::HasSubstr;

class Booting : public engine::Play {
  protected:
    static std::vector<std::string> Messages() {
        std::vector<std::string> messages;
        for (const auto& line : engine::LastLogLines(1000)) messages.push_back(line.message);
        return messages;
    }
};

TEST_F(Booting, BindsTheFrameworkInTwoStagesOnce) {
    // The count is kept in the settings beyond a run, so it is removed to start from a known
    // state. The second IceBind must not raise it.
    engine::Settings().Remove(KTEngineEnv::GameStartCount);
    KTBootApp::IceBind();
    KTBootApp::IceBind();
    EXPECT_EQ(AppRunCountLayoutRendererOV::Count, 1);
    EXPECT_EQ(engine::Settings().GetInt(KTEngineEnv::GameStartCount), 2);
    EXPECT_TRUE(Container::Resolve<KTLogManager>());
    EXPECT_FALSE(KTBootApp::Inited());
    // Before ColdBind a warning from here is dropped, not kept for later.
    OVDevHelper::WarnOnce("too early");
    EXPECT_THAT(Messages(), testing::Not(Contains(HasSubstr("too early"))));

    KTBootApp::ColdBind("a key");
    KTBootApp::ColdBind("another");
    EXPECT_TRUE(KTBootApp::Inited());
    // Encrypting the same text with a cipher made from "a key" shows that the first key holds and
    // that the second call changed nothing.
    EXPECT_EQ(TDES::LocalInstance().Encrypt("x"), TDES::Create("a key")->Encrypt("x"));
    KTUtils::LogWarning("from the utilities");
    EXPECT_THAT(Messages().back(), HasSubstr("Default      from the utilities"));
    EXPECT_THAT(Messages(), Contains(HasSubstr("Booter       编译信息 KTV20190809_NEW_RDTUPLOADER")));
    EXPECT_EQ(std::ranges::count(Messages(), "KTBootApp.IceBind()"), 1);
    EXPECT_EQ(errors, std::vector<std::string>());
}

TEST_F(Booting, SaysOnTheScreenThatTheBuildIsSpecial) {
    // The package folder and the mark in it have to be there before the boot, which reads the text
    // for the screen and the log.
    auto package = engine::DataFolder() + "/special";
    engine::SetPackageFolder(package);
    engine::WriteFile(package + "/KTFrameWork/RuntimeConfig/watermark", "内部测试");
    KTBootApp::IceBind();
    KTBootApp::ColdBind(nullptr);
    EXPECT_EQ(ScreenLabel::Instance().Message(), "内部测试");
    EXPECT_THAT(Messages(), Contains(HasSubstr("当前运行的是特别版本 [内部测试]")));
}

TEST_F(Booting, ReportsWhatNobodyCaught) {
    KTBootApp::IceBind();
    KTBootApp::ColdBind(nullptr);
    // The error doesn't get out of Guarded. It ends up in the log as Fatal, with the name given
    // here as the place.
    engine::Guarded("Battle.Run", [] { throw Error("a broken sword"); });
    EXPECT_THAT(Messages().back(),
                HasSubstr("Fatal        异常可能未捕获: a broken sword\nError in Battle.Run"));
}

}  // namespace
}  // namespace Vellmoor
