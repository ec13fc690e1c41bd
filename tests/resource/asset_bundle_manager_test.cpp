#include "resource/bundles/asset_bundle_manager.h"

#include "packed_game.h"

namespace Vellmoor {
namespace {

using engine::Handle;
using engine::Node;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

const std::string hero = "Assets/Effects/Hero.prefab", cloud = "Assets/Effects/Cloud.prefab",
                  storm = "Assets/3D/Storm.prefab";

struct AssetBundleManagerTest : PackedGame {
    AssetBundleManager& manager = ResourceLoader::AssetLoader();

    std::vector<std::string> OpenBundles() {
        std::vector<std::string> names;
        for (const auto& [name, hot] : manager.CloneCachedABDevOnly()) names.push_back(name);
        return names;
    }
};

// As another tool writes it, too.
constexpr std::string_view foreignIndex =
    "\x0a\x36\x08\xa5\xef\xd8\x07\x12\x2f\x08\xa5\xef\xd8\x07\x12\x08t.bundle\x1a\x08m.bundle\x22\x14"
    "Assets/T/Hero.prefab";

TEST_F(AssetBundleManagerTest, ReadsTheIndexAndOpensWhatABundleNeedsFirst) {
    index.Add("Assets/T/Hero.prefab", "t.bundle", {"m.bundle"});
    EXPECT_EQ(index.Write(), foreignIndex);

    WriteIndex(std::string(foreignIndex));
    Pack("t.bundle", {});
    Pack("m.bundle", {});
    std::vector<std::string> opened;
    manager.SetABFilePathDelegate([&](const std::string& name) {
        opened.push_back(name);
        return folder + "/" + name;
    });
    const auto* pair = manager.GetResourceABPair("Assets/T/Hero.prefab/");
    ASSERT_NE(pair, nullptr);
    EXPECT_EQ(pair->ABName, "t.bundle");
    EXPECT_EQ(pair->Crc, 16136101);
    EXPECT_NE(manager.LoadABCachedByPath("Assets/T/Hero.prefab"), nullptr);
    EXPECT_THAT(opened, ElementsAre(KTEngineEnv::ResourceABIndexABName, "m.bundle", "t.bundle"));
    EXPECT_THROW(manager.SetABFilePathDelegate(nullptr), Error);  // it is hot now
}

TEST_F(AssetBundleManagerTest, EachFailureIsToldOnceAndNotTriedAgain) {
    Add("t.bundle", {{"Assets/Effects/a.txt", "江湖"}});
    index.Add("Assets/Effects/b.txt", "lost.bundle", {});
    WriteIndex(index.Write());

    EXPECT_EQ(manager.LoadAsset<TextAsset>("Assets/Effects/a.txt")->text, "江湖");
    EXPECT_THAT(Errors(), IsEmpty());
    for (const char* key : {"Assets/Effects/A.txt", "Assets/Effects/b.txt", "Assets/Effects/c.txt/"}) {
        EXPECT_EQ(manager.LoadAsset<TextAsset>(key), nullptr);
        EXPECT_FALSE(Errors().empty()) << key;
        EXPECT_EQ(manager.LoadAsset<TextAsset>(key), nullptr);
        EXPECT_THAT(Errors(), IsEmpty()) << key;
    }
    Pack("lost.bundle", {{"Assets/Effects/b.txt", "late"}});
    EXPECT_EQ(manager.LoadAsset<TextAsset>("Assets/Effects/b.txt"), nullptr);

    EXPECT_THAT(manager.LoadAllAsset<AudioClip>("Assets/Effects/a.txt"), IsEmpty());
    EXPECT_EQ(manager.LoadTemplateCached(hero), nullptr);
    EXPECT_TRUE(manager.TryGetTemplateFromCache(hero).has_value());
    EXPECT_THAT(Errors(), testing::Each(HasSubstr(hero)));
}

TEST_F(AssetBundleManagerTest, WithoutAnIndexTheFirstToAskHearsWhy) {
    EXPECT_THROW(manager.ContainsPathKey(hero), Error);
    EXPECT_FALSE(manager.ContainsPathKey(hero));
    EXPECT_FALSE(manager.IsCold());
    EXPECT_THAT(Errors(), ElementsAre(HasSubstr(KTEngineEnv::ResourceABIndexABName)));
}

struct Blade {
    FIELD(Text, name);
    FIELD(int32_t, edge);
};

TEST_F(AssetBundleManagerTest, AFolderGivesAllAssetsOfOneType) {
    Add("blades",
        {{"Assets/3D/blades/1.asset", "<Blade><name>青锋</name><edge>7</edge></Blade>"},
         {"Assets/3D/blades/2.asset", "<Blade><edge>9</edge></Blade>"},
         {"Assets/3D/blades/broken.asset", "<Blade><edge>"},
         {"Assets/3D/blades/ring.svg", "<svg xmlns='http://www.w3.org/2000/svg' width='8' height='4'/>"},
         {"Assets/3D/blades/swing.ogg", "sound"}});
    index.Add("Assets/3D/blades/", "blades", {});
    WriteIndex(index.Write());

    auto blades = manager.LoadAllAsset<Blade>("Assets/3D/blades/");
    ASSERT_EQ(blades.size(), 2u);
    EXPECT_EQ(blades[0]->name, "青锋");
    EXPECT_EQ(blades[1]->edge, 9);
    EXPECT_THAT(Errors(), ElementsAre(HasSubstr("broken.asset")));

    EXPECT_EQ(manager.LoadAllAsset<engine::Sprite>("Assets/3D/blades")[0]->Size(), (engine::Vector2{8, 4}));
    EXPECT_EQ(manager.LoadAllAsset<AudioClip>("Assets/3D/blades")[0]->name, "swing");
    EXPECT_EQ(manager.LoadAssetSubAstSprite("Assets/3D/blades", "Assets/3D/blades/ring.svg").size(), 1u);
    static_assert(!AssetClass<Node>);  // a template is no asset
}

TEST_F(AssetBundleManagerTest, UnloadingKeepsOnlyWhatTheKeptPathsNeed) {
    Add("a", {{hero, "<Node/>"}}, {"shared"});
    Add("b", {{cloud, "<Node/>"}}, {"shared", "own"});
    Pack("shared", {});
    Pack("own", {});
    auto kept = manager.LoadTemplateCached(hero), dropped = manager.LoadTemplateCached(cloud);
    EXPECT_THAT(OpenBundles(), ElementsAre("a", "b", "own", "shared"));

    manager.UnloadAllExcept({hero});
    EXPECT_THAT(OpenBundles(), ElementsAre("a", "shared"));
    EXPECT_EQ(manager.LoadTemplateCached(hero), kept);
    EXPECT_TRUE(dropped.IsLost());
    EXPECT_EQ(manager.LoadTemplateCached(cloud)->Name(), "Cloud");

    manager.UnloadAllExcept({});
    EXPECT_THAT(OpenBundles(), IsEmpty());
    EXPECT_THAT(Errors(), IsEmpty());
}

// --- Over some frames ---

TEST_F(AssetBundleManagerTest, ACallbackMayAskForMoreTemplates) {
    Add("a", {{hero, "<Node/>"}, {cloud, "<Node/>"}});
    Add("b", {{storm, "<Node/>"}});
    std::vector<std::string> came;
    auto note = [&](Handle<Node> original) { came.push_back(original ? original->Name() : "none"); };
    manager.LoadTemplateCachedAsyncQuick(hero, [&](Handle<Node> original) {
        note(original);
        manager.LoadTemplateCachedAsyncQuick(cloud, note);
        manager.LoadTemplateCachedAsyncQuick(storm, note);
        throw Error("this stops nobody else");
    });
    manager.LoadTemplateCachedAsyncQuick(hero, note);
    EXPECT_THAT(came, IsEmpty());
    EXPECT_TRUE(manager.RefreshBound());
    EXPECT_THROW(manager.LoadABByName("a"), Error);  // it is on its way

    PassUntilLoaded();
    EXPECT_THAT(came, testing::UnorderedElementsAre("Hero", "Hero", "Cloud", "Storm"));
    EXPECT_FALSE(manager.RefreshBound());
    EXPECT_THAT(Errors(), ElementsAre(HasSubstr("this stops nobody else")));

    manager.LoadTemplateCachedAsyncQuick(storm, note);  // known: at once
    EXPECT_EQ(came.size(), 5u);
    EXPECT_FALSE(manager.RefreshBound());
}

TEST_F(AssetBundleManagerTest, WhatCannotBeLoadedIsAnsweredWithNothing) {
    Add("a", {{hero, "<Node"}}, {"lost.bundle"});
    Add("b", {{cloud, "<Node"}});
    int answers = 0;
    for (const auto& key : {hero, cloud, storm}) {
        manager.LoadTemplateCachedAsyncQuick(key, [&](Handle<Node> original) {
            ++answers;
            EXPECT_EQ(original, nullptr);
        });
        manager.LoadTemplateCachedAsyncQuick(key, nullptr);
    }
    PassUntilLoaded();
    EXPECT_EQ(answers, 3);
    EXPECT_FALSE(manager.RefreshBound());
    auto errors = Errors();
    for (const auto& key : {hero, cloud, storm}) EXPECT_THAT(errors, testing::Contains(HasSubstr(key)));
}

TEST_F(AssetBundleManagerTest, TheRoutineBringsAKnownTemplateInTheNextFrame) {
    Add("a", {{hero, "<Node/>"}});
    manager.LoadTemplateCached(hero);
    Handle<Node> came;
    engine::StartRoutine(
        manager.LoadTemplateCachedAsync(hero, [&](Handle<Node> original) { came = original; }));
    EXPECT_EQ(came, nullptr);
    Pass(0.01f);
    EXPECT_EQ(came, manager.LoadTemplateCached(hero));
}

TEST_F(AssetBundleManagerTest, APictureIsReadFromABundleThatIsStillBeingOpened) {
    Add("a", {{hero, "<Node/>"},
              {"Assets/Effects/ring.svg", "<svg xmlns='http://www.w3.org/2000/svg' width='8' height='4'/>"}});
    manager.LoadTemplateCachedAsyncQuick(hero, nullptr);
    EXPECT_NE(engine::LoadSprite("Assets/Effects/ring.svg"), nullptr);
    PassUntilLoaded();
    EXPECT_NE(manager.LoadTemplateCached(hero), nullptr);
}

}  // namespace
}  // namespace Vellmoor
