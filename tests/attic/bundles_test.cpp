// Other ways to load from bundles.
#include "attic/bundles/asset_bundle_manager_archive_v1.h"
#include "attic/bundles/smart_ab_cache_cleaner.h"
#include "attic/bundles/smart_ab_loader.h"
#include "resource/packed_game.h"

namespace Vellmoor {
namespace {

using testing::ElementsAre;

constexpr auto one = "Assets/3D/one.prefab", two = "Assets/3D/two.prefab", none = "Assets/3D/none.prefab";

struct OtherLoaders : PackedGame {
    OtherLoaders() { Add("models", {{one, "<Node/>"}, {two, "<Node/>"}}); }
    // The name is written down before anything is thrown, so a callback that fails still counts as
    // answered. The callback keeps a pointer to the fixture and must not outlive it.
    auto Note(const std::string& name) {
        return [this, name](const SmartABLoader::Template& original) {
            came.push_back(name + (original ? "" : " missing"));
            if (name == "throws") throw Error("the callback's own");
        };
    }
    // Returns only when that many answers have come. The pause leaves time to load, and Pass lets
    // the answers through.
    void PassUntil(size_t count) {
        while (came.size() < count) {
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
            Pass(0);
        }
    }
    std::vector<std::string> came;
};

TEST_F(OtherLoaders, EachRequestHasItsAnswerWhateverGoesWrong) {
    SmartABLoader loader;
    loader.LoadTemplateFromABAsync("models", one, Note("throws"));
    loader.LoadTemplateFromABAsync("lost", one, Note("of a lost bundle"));
    loader.LoadTemplateFromABAsync("models", none, Note("none"));
    loader.LoadTemplateFromABAsync("models", two, Note("two"));
    PassUntil(4);
    // Answers keep the order of the requests. A lost bundle and an unknown prefab are answered
    // with an empty template, and the first callback's exception does not stop the rest.
    EXPECT_THAT(came, ElementsAre("throws", "of a lost bundle missing", "none missing", "two"));
    // This template is loaded by now, so the callback runs within the call and no frame has to
    // pass.
    loader.LoadTemplateFromABAsync("models", two, Note("known"));
    EXPECT_EQ(came.back(), "known");
    EXPECT_EQ(Errors().size(), 2u);

    SmartABLoader::Template original = loader.LoadTemplateFromAB("models", two);
    // Unloading with true takes the templates along: original turns empty although it is still
    // held here.
    loader.UnloadAssetBundle("models", true);
    EXPECT_FALSE(original);
}

TEST_F(OtherLoaders, TemplatesComeOneAtATime) {
    AssetBundleManagerArchiveV1 archive(ResourceLoader::AssetLoader());
    archive.LoadTemplateCachedAsyncInner(one, Note("throws"));
    archive.LoadTemplateCachedAsyncInner(none, Note("none"));
    archive.LoadTemplateCachedAsyncInner(two, Note("two"));
    // Nothing is answered within the calls themselves; it takes frames.
    EXPECT_TRUE(came.empty());
    PassUntil(3);
    EXPECT_THAT(came, ElementsAre("throws", "none missing", "two"));
    EXPECT_GE(Errors().size(), 2u);
}

TEST_F(OtherLoaders, ACleanerUnloadsWhatCameAfterIt) {
    Pack("early", {{"a", "a"}});
    Pack("late", {{"b", "b"}});
    LoadedBundles bundles([this](const std::string& name) { return folder + "/" + name; });
    bundles.Open("early");
    {
        // The cleaner leaves alone what was open when it was made. At the end of the block it
        // unloads late, which was opened since, and early stays until UnloadNamed.
        auto cleaner = SmartABCacheCleaner::NewInstance(bundles);
        bundles.Open("late");
        EXPECT_THAT(cleaner.Added(), ElementsAre("late"));
    }
    EXPECT_THAT(bundles.Names(), ElementsAre("early"));
    SmartABCacheCleaner::UnloadNamed(bundles, true);
    EXPECT_TRUE(bundles.Names().empty());
}

}  // namespace
}  // namespace Vellmoor
