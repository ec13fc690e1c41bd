/*
 * Puts several kinds of singleton through their life: first use, repeated use, disposal and a new
 * start. Initialisers write to the shared diary, so its entries tell how often each one ran. The
 * scene singletons are also checked for the node they sit on, and the last kinds for refusing to
 * be constructed beside their instance.
 */
#include <gmock/gmock.h>

#include <thread>

#include "app/core/diary.h"
#include "attic/singletons/engine_singleton.h"
#include "attic/singletons/kt_singleton.h"
#include "attic/singletons/singleton.h"
#include "engine/play.h"

namespace Vellmoor {
namespace {

using testing::ElementsAre;

class SingletonsTest : public engine::Play {
  protected:
    Diary& diary = TheDiary();
};

class Library : public Singleton<Library> {
    friend Singleton<Library>;
    Library() = default;
    void OnSingletonInit() override { Note("the library opens"); }
};

TEST_F(SingletonsTest, ThereIsOneLibraryForAllThreads) {
    std::array<Shared<Library>, 4> seen;
    std::vector<std::thread> threads;
    // Each thread writes to its own element, so the array needs no lock; the single diary entry
    // then proves that the race made one library.
    for (auto& library : seen) threads.emplace_back([&library] { library = Library::Instance(); });
    for (auto& thread : threads) thread.join();
    EXPECT_THAT(seen, testing::Each(Library::Instance()));
    EXPECT_THAT(diary, ElementsAre("the library opens"));
    Library::Instance()->Dispose();
    // The array still owns the old library, so its address can't be used again and the comparison
    // is sound.
    EXPECT_NE(Library::Instance(), seen[0]);
}

struct Musician : EngineSingleton<Musician> {
    // "Stage" exists and "Left" doesn't, so the missing end of the path is made under the stage
    // that is there.
    static constexpr auto PathInHierarchy = "Stage/Left";
    void OnSingletonInit() override { Note("the musician tunes"); }
};
struct Cook : EngineSingleton<Cook> {};

TEST_F(SingletonsTest, AnEngineSingletonIsFoundOrMadeInTheScene) {
    auto stage = engine::Node::Create("Stage", engine::Node::Create("Teahouse"));
    auto& musician = Musician::Instance();
    EXPECT_EQ(musician.GetNode().Name(), "Left");
    EXPECT_EQ(musician.GetNode().Parent(), stage);
    EXPECT_EQ(&Musician::Instance(), &musician);

    // A cook already in the scene is taken as the instance. After Dispose the next call makes a
    // new one, on a node named after the class.
    auto& cook = engine::Node::Create("Kitchen")->Add<Cook>();
    EXPECT_EQ(&Cook::Instance(), &cook);
    cook.Dispose();
    EXPECT_EQ(Cook::Instance().GetNode().Name(), "Cook");
    EXPECT_THAT(diary, ElementsAre("the musician tunes"));

    using Creator = EngineSingletonCreator;
    // With both flags false a missing object is not made, and an empty path finds nothing.
    EXPECT_FALSE(Creator::FindSceneObject("Stage/Right", false, false));
    EXPECT_FALSE(Creator::FindSceneObject("", true, false));
}

struct Greeter {
    virtual ~Greeter() = default;
    virtual std::string Greet() const { return "幸会"; }
};
struct Clerk : KTSingleton<Clerk> {
    int letters = 0;
};
struct Envoy : SingletonI<Envoy, Greeter> {};

TEST_F(SingletonsTest, AreReachedOnlyThroughTheirInstance) {
    // The instances belong to the process and outlive a test. Clearing them first lets aside be
    // constructed; clearing at the end gives a fresh clerk with 0 letters.
    ClearProcessWide();
    Clerk aside;  // before the first use nothing forbids it, but it isn't the one
    Clerk::Instance()->letters = 3;
    EXPECT_EQ(aside.letters, 0);
    EXPECT_EQ(Clerk::Instance()->letters, 3);
    // The instance exists by now, so constructing another clerk is an error that names the class.
    EXPECT_EQ(ErrorOf([] { Clerk(); }), "程序编写错误，KTSingleton<Clerk>只可以通过.Instance来引用。");

    EXPECT_EQ(Envoy::Instance()->Greet(), "幸会");
    EXPECT_EQ(ErrorOf([] { Envoy(); }), "程序编写错误，SingletonI<Envoy>只可以通过.Instance来引用。");
    ClearProcessWide();
    EXPECT_EQ(Clerk::Instance()->letters, 0);
}

}  // namespace
}  // namespace Vellmoor
