/*
 * Checks what the environment tells about a build from files in its package folder: flag files
 * make up the message, and another file gives the day of the build. Each test has a package folder
 * of its own name and starts with process-wide state cleared, so neither files nor state come over
 * from another test.
 */
#include "env/kt_engine_env.h"

#include <gtest/gtest.h>

#include "base/process_wide.h"
#include "engine/platform/files.h"
#include "env/kt_special_version_info.h"

namespace Vellmoor {
namespace {

class Environment : public testing::Test {
  protected:
    void SetUp() override {
        ClearProcessWide();
        package = engine::DataFolder() + "/" + testing::UnitTest::GetInstance()->current_test_info()->name();
        engine::SetPackageFolder(package);
    }
    void TearDown() override { ClearProcessWide(); }

    // The file has to be written before ColdBind, so that binding finds it. Files stay, so within
    // a test the flags add up from call to call.
    std::string MessageWith(const std::string& flag, std::string_view text = "") {
        engine::WriteFile(package + "/KTFrameWork/RuntimeConfig/" + flag, text);
        KTEngineEnv::ColdBind();
        return KTEngineEnv::DevelopMsg();
    }

    std::string package;
};

// The parts keep a fixed order, whatever was written first. The file for testing hot patches is
// still there when they are disabled, but disabling wins.
TEST_F(Environment, SaysWhatIsSpecialAboutTheBuild) {
    KTEngineEnv::ColdBind();
    EXPECT_EQ(KTEngineEnv::DevelopMsg(), "");
    EXPECT_EQ(MessageWith("watermark", " \n"), "");
    EXPECT_EQ(MessageWith("hotpatch_test_in_app"), "测试热更");
    EXPECT_EQ(MessageWith("hotpatch_disabled"), "禁用热更");
    EXPECT_EQ(MessageWith("watermark", "内部"), "内部|禁用热更");
    EXPECT_EQ(MessageWith("development_build"), "内部|调试|禁用热更");
}

TEST_F(Environment, KnowsItsFoldersAndItsBuild) {
    for (const char* name : {"a.txt", "/a.txt", "\\a.txt"}) {
        EXPECT_EQ(KTEngineEnv::InPersistentDataFolder(name), engine::DataFolder() + "/a.txt");
        EXPECT_EQ(KTEngineEnv::InHotPatchFolder(name), engine::DataFolder() + "/brindlcove_hotpatch/a.txt");
    }
    EXPECT_EQ(KTEngineEnv::CurrentBuildMMDD(), "NA");
    // Found without another ColdBind, so the NA from before isn't kept.
    engine::WriteFile(package + "/KTFrameWork/lastbuildsysinfo", "builder 7 0309");
    EXPECT_EQ(KTEngineEnv::CurrentBuildMMDD(), "0309");
}

TEST_F(Environment, CollectsWordsAboutASpecialVersion) {
    EXPECT_EQ(KTSpecialVersionInfo::Info(), "");
    EXPECT_EQ(KTSpecialVersionInfo::Add("甲"), "甲");
    // 乙 isn't there, so 丙 is added at the end; 甲 is, so 丁 takes its place in the order.
    EXPECT_EQ(KTSpecialVersionInfo::Replace("乙", "丙"), "甲|丙");
    EXPECT_EQ(KTSpecialVersionInfo::Replace("甲", "丁"), "丁|丙");
}

}  // namespace
}  // namespace Vellmoor
