// The lists that a publisher of patches gets for his folder.
#include "content/bundles/hot_patch_tools.h"

#include <gmock/gmock.h>

#include <filesystem>

#include "backend/patches.h"
#include "engine/platform/files.h"
#include "log/game_errors.h"
#include "util/common/xml_record.h"
#include "util/pack/direct_proto_buf_tools.h"

namespace Vellmoor {
namespace {

using testing::HasSubstr;

// Writes platform folders below static/12, has the lists generated there and reads them back. The
// folder's name, 12, comes out as the version in the list and as part of each url.
class Publishing : public testing::Test {
  protected:
    ~Publishing() override { std::filesystem::remove_all(engine::DataFolder() + "/static"); }
    // A file that isn't there reads as "none", so a comparison with "" also proves that the file
    // exists.
    std::string Read(const std::string& name) const {
        return engine::ReadFile(folder_ + "/" + name).value_or("none");
    }
    // The list is only a part of a document; wrapped in the two outer elements it goes through the
    // same reader as a whole list of versions.
    static Shared<Patches> AsVersion(const std::string& list) {
        auto versions =
            ReadXml<GameVersions>("<gameversions><gameversion>" + list + "</gameversion></gameversions>");
        return versions->gameVersions.at(0).patches;
    }

    const std::string folder_ = engine::DataFolder() + "/static/12";
};

TEST_F(Publishing, EachPlatformGetsItsListAndItsChecksums) {
    // 1,300,000 / 1024 = 1269.53, the size of the file in KB; divided by 1024 again it is 1.24,
    // the size of the whole list in MB.
    engine::WriteFile(folder_ + "/linux/bing.bytes", std::string(1'300'000, '\0'));
    // 1,049,088 / 1024 = 1024.5 exactly, so the float can be compared with ==. In MB that rounds
    // to 1.00 and is written "1MB". The & in the name has to be escaped in the XML, or the list
    // could not be read back.
    engine::WriteFile(folder_ + "/android/A&B.bundle", std::string(1'049'088, 'x'));
    HotPatchTools::GenHotPatchIndexFile(folder_, "http://h/static/");

    EXPECT_EQ(Read("linux_patches.txt"),
              "<patches v=\"12\" size=\"1.24MB\" kickofftype=\"optional\" content=\"\">\n"
              "    <patch platform=\"linux\" name=\"bing.bytes\" url=\"http://h/static/12/linux/bing.bytes\" "
              "md5=\"DEC6611A79DCA12140E20529076D12DB\" size=\"1269.53\"/>\n"
              "</patches>");
    EXPECT_EQ(Read("linux_patches.bin").size(), 48u);

    // There is no ios folder here, so the list for both platforms holds just the android file.
    auto both = AsVersion(Read("ios&android_patches.txt"));
    ASSERT_EQ(both->files.size(), 1u);
    EXPECT_EQ(both->files[0].name, "A&B.bundle");
    EXPECT_EQ(both->files[0].size, 1024.5f);
    EXPECT_EQ(AsVersion(Read("android_patches.txt"))->size, "1MB");
    EXPECT_EQ(DirectProtoBufTools::Deserialize<Md5Dict>(Read("android_patches.bin")).files.at(0).name,
              "a&b.bundle");
    EXPECT_EQ(AsVersion(Read("ios_patches.txt"))->size, "0MB");
    EXPECT_EQ(Read("ios_patches.bin"), "");
}

TEST_F(Publishing, AFolderElsewhereGetsNone) {
    GameErrors errors;
    auto elsewhere = engine::DataFolder() + "/12";
    engine::WriteFile(elsewhere + "/linux/a", "a");
    EXPECT_THROW(HotPatchTools::GenHotPatchIndexFile(elsewhere, "http://h/static/"), Error);
    // The refusal comes before anything is written: only the test's own file is there.
    EXPECT_THAT(engine::ListFiles(elsewhere), testing::ElementsAre("linux/a"));
    // The fixture removes nothing but /static, so this folder has to go here.
    std::filesystem::remove_all(elsewhere);
    EXPECT_THAT(errors.Take(), testing::ElementsAre(HasSubstr("处理过程中出现异常，请截屏发给研发。")));
}

}  // namespace
}  // namespace Vellmoor
