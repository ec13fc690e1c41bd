/*
 * Packs content folders into bundles and checks that the game's loader gets the files back by the
 * keys it asks with. The first test settles how a path becomes a key and a key the name of a
 * bundle, and the others build on that. They pack small folders written on the spot, or the real
 * content, and look at what can be loaded, what a second run writes again and what is refused.
 * Packing has to come before ResourceLoader::UsePackedFiles, which turns the loader to the packed
 * folder.
 */
#include "content/bundles/pack_bundles.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <filesystem>

#include "base/process_wide.h"
#include "content/bundles/path_keys.h"
#include "content/bundles/real_content.h"
#include "engine/layout/layouts.h"
#include "engine/platform/files.h"
#include "resource/bundles/asset_bundle_manager.h"
#include "resource/paths/con_str.h"
#include "resource/resource_loader.h"

namespace Vellmoor {
namespace {

TEST(PathKeys, FilesAreFoundByTheKeysThatTheGameAsksFor) {
    // Each case holds a file, the key the game uses for it and the bundle it belongs in. Below
    // BuildSource the first two folders, in lower case and joined by an underscore, name the
    // bundle: GameUI/Normal/Icons/... goes to gameui_normal. A file directly in BuildSource gets a
    // bundle of its own, and art goes to builtin.bundle.
    const std::tuple<const char*, std::string, const char*> cases[] = {
        {"templates/UI/Common/UISystemMenuWin.xml", ConStr::WindowPath("Common", "UISystemMenuWin"),
         "buildsource_prefabs_ui_common"},
        {"BuildSource/GameUI/Normal/Icons/normal-icons-travel-Battle-style_0.svg",
         ConStr::TravelMapCellBattle, "gameui_normal"},
        {"BuildSource/ScriptObject/Configs/Model2DConfig.xml", ConStr::Model2DConfig, "scriptobject_configs"},
        {"BuildSource/ScriptObject/XXMap/north.xml", "Assets/BuildSource/ScriptObject/XXMap/north.xml",
         "scriptobject_xxmap"},
        {"BuildSource/names.txt", ConStr::Names, "names"},
        {"BuildSource/names2.txt", ConStr::Names2, "names2"},
        {"art/icons/sword.svg", "Assets/art/icons/sword.svg", "builtin.bundle"},
    };
    for (const auto& [file, key, bundle] : cases) {
        EXPECT_EQ(PathKeyOf(file), key);
        // The bundle is worked out from the key and not from the file, so a wrong key would put a
        // file into the wrong bundle as well.
        EXPECT_EQ(BundleOf(key), bundle);
    }
}

class PackBundlesTest : public testing::Test {
  protected:
    PackBundlesTest() { engine::SetPackedFolder(packed); }
    ~PackBundlesTest() override {
        // What the loader keeps for the whole process is dropped along with the files, so that the
        // next test starts afresh.
        ClearProcessWide();
        std::filesystem::remove_all(folder);
    }
    void Write(const std::string& file, std::string_view text) {
        engine::WriteFile(content + "/" + file, text);
    }

    // The order matters: content and packed are built from folder, and members are initialised in
    // the order of their declaration.
    const std::string folder = engine::DataFolder() + "/pack", content = folder + "/content",
                      packed = folder + "/packed";
};

TEST_F(PackBundlesTest, TheGameFindsEverythingWithoutTheContentFolder) {
    Write("theme/theme.xml", "<theme/>");
    Write("UIPrefabs/UIStartLoadingPanel.xml", "<Node><Node name=\"built in\"/></Node>");
    // The layout asks for a.png while the file is a.svg. The reference has to lead to the bundle
    // gameui_normal all the same.
    Write("templates/UI/Common/UISystemMenuWin.xml",
          "<Node has=\"Image\" sprite=\"Assets/BuildSource/GameUI/Normal/a.png\"/>");
    Write("BuildSource/GameUI/Normal/a.svg",
          "<svg xmlns='http://www.w3.org/2000/svg' width='8' height='4'/>");
    Write("BuildSource/names.txt", "李 王");
    Write("tables/role.xml", "<rows/>");
    PackBundles(content, packed);
    // With the source gone, whatever loads from here on can only come from the packed files.
    std::filesystem::remove_all(content);
    ResourceLoader::UsePackedFiles();

    // The first loading panel must be there before the index is read, so it may not depend on it.
    EXPECT_TRUE(engine::LayoutTemplate(UIResourcesPath::UIStartLoadingPanel)->Find("built in"));
    EXPECT_TRUE(ResourceLoader::IsCold());  // the index is still unread

    const auto* menu =
        ResourceLoader::AssetLoader().GetResourceABPair(ConStr::WindowPath("Common", "UISystemMenuWin"));
    EXPECT_THAT(menu->DepdentABNames, testing::ElementsAre("gameui_normal"));
    EXPECT_EQ(ResourceLoader::LoadAllAsset<engine::Sprite>(ConStr::NormalPath).size(), 1u);
    EXPECT_NE(ResourceLoader::LoadAsset<engine::Sprite>("Assets/BuildSource/GameUI/Normal/a.png"), nullptr);
    EXPECT_EQ(ResourceLoader::LoadAssetbundleText("names"), "李 王");
    EXPECT_EQ(ResourceLoader::LoadBinary(ConStr::Names), "李 王");
    // Tables are left out of the bundles, which is also why the next test skips them.
    EXPECT_FALSE(ResourceLoader::ExistPath("Assets/tables/role.xml"));
}

TEST_F(PackBundlesTest, EveryFileOfTheRealContentComesBackByItsKey) {
    PlayRealContent();
    int count = 0;
    for (const auto& file : engine::ListFiles(engine::PackageFolder())) {
        if (file.starts_with("tables/")) continue;
        std::string bytes;
        EXPECT_TRUE(engine::Assets().Read(PathKeyOf(file), bytes)) << file;
        // ReadFile gives an optional, so a file that can't be read is unequal to any bytes.
        EXPECT_EQ(bytes, engine::ReadFile(engine::PackageFolder() + "/" + file)) << file;
        ++count;
    }
    // Without this, an empty listing would let the loop pass without having compared anything.
    EXPECT_GT(count, 50);
}

TEST_F(PackBundlesTest, OnlyWhatHasChangedIsPackedAgain) {
    Write("theme/theme.xml", "<theme/>");
    Write("BuildSource/names.txt", "李 王");
    Write("BuildSource/names2.txt", "清 风");
    PackBundles(content, packed);
    engine::WriteFile(packed + "/notes", "no bundle");
    auto written = [&](const char* file) { return std::filesystem::last_write_time(packed + "/" + file); };
    // All files get the zero time of the file clock. After the second run, one that still has it
    // was left alone, and one with another time was written again.
    for (const auto& file : engine::ListFiles(packed))
        std::filesystem::last_write_time(packed + "/" + file, {});

    Write("BuildSource/names.txt", "李 张");
    std::filesystem::remove(content + "/BuildSource/names2.txt");
    PackBundles(content, packed);
    EXPECT_EQ(written("builtin.bundle"), std::filesystem::file_time_type());
    EXPECT_NE(written("names"), std::filesystem::file_time_type());
    // The index has to follow, since the bundle names2 is gone.
    EXPECT_NE(written("ktframework_resourceabindex.bundle"), std::filesystem::file_time_type());
    EXPECT_FALSE(std::filesystem::exists(packed + "/names2"));
    // Bundles without content are removed, but a file that is no bundle stays.
    EXPECT_TRUE(std::filesystem::exists(packed + "/notes"));
}

TEST_F(PackBundlesTest, TwoFilesThatCannotBeToldApartAreRefused) {
    Write("BuildSource/GameUI/Normal/a.svg", "<svg/>");
    // Both pictures get the same key, as an svg is asked for as a png.
    Write("BuildSource/GameUI/Normal/a.png", "png");
    EXPECT_THROW(PackBundles(content, packed), Error);

    // The first clash has to go, or it would be the reason for the second refusal too.
    std::filesystem::remove_all(content);
    Write("3D/snow-pine-gate-44.txt", "both have the same CRC-32");
    Write("3D/lamp-tiger-gate-82.txt", "both have the same CRC-32");
    EXPECT_THROW(PackBundles(content, packed), Error);
    // Neither refusal has left a packed folder behind, so clashes are found before the first
    // write.
    EXPECT_FALSE(std::filesystem::exists(packed));
}

}  // namespace
}  // namespace Vellmoor
