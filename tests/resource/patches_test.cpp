#include <sstream>

#include "packed_game.h"
#include "resource/patches/binary_resource_loader.h"
#include "resource/patches/hot_patch.h"
#include "util/common/xml_record.h"
#include "util/pack/kt_pack_tool.h"
#include "util/pack/stream_ext.h"
#include "util/pack/tdes.h"

namespace Vellmoor {
namespace {

const std::string tables = "Assets/StreamingAssets/ktframework_cevalues.bytes";

struct PatchesTest : PackedGame {
    const std::string patchFolder = engine::DataFolder() + "/brindlcove_hotpatch/";

    PatchesTest() {
        engine::WriteFile(folder + "/ktframework_cevalues.bytes", "packaged");
        engine::WriteFile(patchFolder + "ktframework_cevalues.bytes", "patched");
    }
    ~PatchesTest() override { std::filesystem::remove_all(patchFolder); }

    static void UsePatches(std::string_view versions) {
        HotPatch::ColdInit(ReadXml<GameVersions>(versions)->gameVersions.at(0));
    }
};

constexpr std::string_view patched = R"(
<gameversions>
  <gameversion v="1.2">
    <patches v="7" size="1MB" kickofftype="silent" content="更新" later="unknown">
        <patch platform="android" name="ktframework_cevalues.bytes" url="ftp://a/b" md5="ABC" size="1024.5"/>
        <patch platform="ios" name="other" url="bare" md5="" size="0"/>
    </patches>
  </gameversion>
  <gameversion v="1.3"/>
</gameversions>)";

TEST_F(PatchesTest, AListOfPatchesIsReadFromItsXml) {
    auto versions = ReadXml<GameVersions>(patched)->gameVersions;
    ASSERT_EQ(versions.size(), 2u);
    EXPECT_FALSE(versions[1].patches);
    const Patches& list = *versions[0].patches;
    EXPECT_EQ(list.version, 7);
    EXPECT_EQ(list.files.at(0).size, 1024.5f);
    EXPECT_EQ(list.files[0].getUrl(), "ftp://a/b");
    EXPECT_EQ(list.files[1].getUrl(), "");
    EXPECT_TRUE(list.ContainsFile("other"));
    EXPECT_FALSE(list.ContainsFile("Other"));
}

TEST_F(PatchesTest, APatchedFileIsUsedOnlyWhenTheListNamesItAndItIsWhole) {
    auto read = [] { return BinaryResourceLoader::LoadBinary(tables, true); };
    EXPECT_EQ(read(), "packaged");

    UsePatches(patched);
    EXPECT_EQ(read(), "packaged");  // its checksum file comes last
    engine::WriteFile(patchFolder + "ktframework_cevalues.bytes.md5", "OLD");
    EXPECT_EQ(read(), "packaged");
    engine::WriteFile(patchFolder + "ktframework_cevalues.bytes.md5", "ABC");
    EXPECT_EQ(read(), "patched");
    EXPECT_EQ(HotPatch::GetABFilePath("ktframework_cevalues.bytes"),
              patchFolder + "ktframework_cevalues.bytes");

    UsePatches("<gameversions><gameversion v=\"1\"/></gameversions>");
    EXPECT_EQ(read(), "packaged");
}

TEST_F(PatchesTest, RawFilesAreKnownByTheBeginningOfTheirKey) {
    Add("texts", {{"Assets/3D/a.txt", "in a bundle"}});
    EXPECT_EQ(BinaryResourceLoader::LoadBinary("ASSETS/StreamingAssets/ktframework_cevalues.bytes", true),
              "packaged");
    EXPECT_EQ(BinaryResourceLoader::LoadBinary("Assets/3D/a.txt", true), "in a bundle");
    EXPECT_FALSE(BinaryResourceLoader::IsRawData("Assets/StreamingAssets"));

    EXPECT_EQ(BinaryResourceLoader::LoadBinary("Assets/StreamingAssets/lost", false), std::nullopt);
    EXPECT_EQ(BinaryResourceLoader::LoadBinaryStream("Assets/StreamingAssets/lost", false), nullptr);
    EXPECT_THAT(Errors(), testing::IsEmpty());
    EXPECT_EQ(BinaryResourceLoader::LoadBinary("Assets/StreamingAssets/lost", true), std::nullopt);
    EXPECT_THAT(Errors(), testing::ElementsAre(testing::HasSubstr("加载[lost]失败")));
}

TEST_F(PatchesTest, PackedFilesAreOpenedWithTheKeyOfTheBoot) {
    TDES::LocalInstance().Init("a key of the test");
    std::string text = "一万行表格 " + std::string(20000, 'x');
    engine::WriteFile(folder + "/ktframework_cevalues.bytes",
                      KTPackTool::EasyDes(KTPackTool::IonicZip(text)));
    engine::WriteFile(folder + "/secret", TDES::LocalInstance().Encrypt(text));

    EXPECT_EQ(BinaryResourceLoader::LoadCEBinary(tables), text);
    auto stream = BinaryResourceLoader::CreateStreamFromCEBinary(tables);
    EXPECT_EQ(StreamExt::Read(*stream, text.size() + 1), text);
    EXPECT_EQ(BinaryResourceLoader::LoadDeDES("Assets/StreamingAssets/secret"), text);
    EXPECT_THROW(BinaryResourceLoader::LoadCEBinary("Assets/3D/a.txt"), Error);
    EXPECT_THROW(BinaryResourceLoader::LoadCEBinary("Assets/StreamingAssets/secret"), Error);
    EXPECT_EQ(Errors().size(), 1);
}

TEST_F(PatchesTest, ASingleBundleFileIsReadByItsName) {
    Pack("names", {{"Assets/BuildSource/names.txt", "李 王"}, {"Assets/BuildSource/more.txt", "赵"}});
    EXPECT_EQ(ResourceLoader::LoadAssetbundleText("names"), "李 王");
    EXPECT_EQ(ResourceLoader::LoadAssetbundleText("names", "more"), "赵");
    EXPECT_TRUE(ResourceLoader::LoadAssetbundleText("lost").IsMissing());
    EXPECT_THAT(Errors(), testing::ElementsAre(testing::HasSubstr("lost")));

    std::string all;
    for (const auto& text : ResourceLoader::LoadAllResourceCombineAssetBundle<TextAsset>("Texts/", "names"))
        all += text->text + "|";
    EXPECT_EQ(all, "赵|李 王|张|");
}

}  // namespace
}  // namespace Vellmoor
