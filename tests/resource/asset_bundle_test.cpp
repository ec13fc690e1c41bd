#include "resource/bundles/asset_bundle.h"

#include <gtest/gtest.h>

#include <fstream>

#include "base/random.h"
#include "engine/platform/files.h"
#include "resource/bundles/resource_index.h"

namespace Vellmoor {
namespace {

struct AssetBundleTest : testing::Test {
    void Write(std::string_view bytes) { std::ofstream(file, std::ios::binary) << bytes; }

    const std::string file = engine::DataFolder() + "/test.bundle";
};

TEST_F(AssetBundleTest, GivesEachAssetBackAsItWasAndPacksWhatGetsSmaller) {
    std::string noise(5000, '\0');
    for (char& byte : noise) byte = static_cast<char>(SharedRandom().Integer(0, 255));
    std::map<std::string, std::string> assets{
        {"Assets/诗.txt", std::string(100000, 'x')}, {"Assets/empty.txt", ""}, {"Assets/noise.png", noise}};
    WriteAssetBundle(file, assets);
    EXPECT_LT(engine::ReadFile(file)->size(), 7000u);

    AssetBundle bundle(file);
    EXPECT_EQ(bundle.Assets().size(), 3u);
    for (const auto& [name, bytes] : assets) EXPECT_EQ(bundle.Read(name), bytes) << name;
    EXPECT_EQ(bundle.Read("Assets/诗"), std::nullopt);
}

TEST_F(AssetBundleTest, ACutOrForeignFileIsRefusedWhenItIsOpened) {
    EXPECT_THROW(AssetBundle("/nowhere.bundle"), engine::FileError);
    WriteAssetBundle(file, {{"a", "some text"}, {"b", "some more"}});
    std::string whole = *engine::ReadFile(file);
    for (size_t size = 0; size < whole.size(); ++size) {
        Write(whole.substr(0, size));
        EXPECT_THROW(AssetBundle{file}, Error) << "cut after " << size << " bytes";
    }
    Write("PK" + whole);
    EXPECT_THROW(AssetBundle{file}, FormatError);
}

// Whatever a damaged file says, reading it ends, with its content or with an error.
TEST_F(AssetBundleTest, DamagedBundlesAndIndexesEndInAnErrorAtWorst) {
    std::string text = "<rows>" + std::string(300, 'a') + "</rows>";
    WriteAssetBundle(file, {{"Assets/a.xml", text}, {"Assets/b.xml", text}, {"Assets/c.png", "png"}});
    std::string bundle = *engine::ReadFile(file);
    ResourceIndex index;
    for (const char* key : {"Assets/a.xml", "Assets/b.xml", "Assets/c.png"})
        index.Add(key, "test.bundle", {"other.bundle"});
    std::string indexBytes = index.Write();

    Random random;
    random.Seed(7);
    auto damage = [&](std::string bytes) {
        for (int i = random.Integer(1, 4); i > 0; --i) {
            auto place = static_cast<size_t>(random.Integer(0, static_cast<int>(bytes.size()) - 1));
            bytes[place] = static_cast<char>(random.Integer(0, 255));
        }
        return bytes;
    };
    for (int round = 0; round < 1000; ++round) {
        try {
            Write(damage(bundle));
            AssetBundle damaged(file);
            for (const auto& asset : damaged.Assets()) damaged.Read(asset.name);
        } catch (const std::exception&) {
        }
        try {
            auto damaged = ResourceIndex::Read(damage(indexBytes));
            if (auto* pair = damaged.Find("Assets/a.xml")) pair->AllABNames();
        } catch (const std::exception&) {
        }
    }
}

}  // namespace
}  // namespace Vellmoor
