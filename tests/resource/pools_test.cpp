#include "engine/player.h"
#include "engine/widgets/button.h"
#include "engine/widgets/canvas.h"
#include "engine/widgets/rect.h"
#include "packed_game.h"
#include "resource/pools/pool_checks.h"
#include "resource/pools/pool_root.h"
#include "resource/pools/scene_utility.h"

namespace Vellmoor {
namespace {

using engine::Component;
using engine::Handle;
using engine::Node;

const std::string hero = "Assets/Effects/Hero.prefab";

struct PoolsTest : PackedGame {
    PoolsTest() { Add("a", {{hero, "<Node><Node name=\"sword\"/></Node>"}}); }

    TemplatePool& Pool() { return *PoolRoot::Instance().Find(ResourceLoader::LoadTemplateCached(hero)); }
    std::vector<Handle<Node>> Spawn(int count) {
        std::vector<Handle<Node>> clones;
        for (int i = 0; i < count; ++i) clones.push_back(ResourceLoader::Spawn(hero));
        return clones;
    }
    static std::vector<std::string> NamesOf(const std::vector<Handle<Node>>& nodes) {
        std::vector<std::string> names;
        for (const auto& node : nodes) names.push_back(node->Name());
        return names;
    }
};

TEST_F(PoolsTest, AFullPoolDestroysWhatComesBackAndGivesTheLastOneFirst) {
    ResourceLoader::ResetPoolConfig({{.Path = hero, .Cap = 2}});
    auto clones = Spawn(3);
    EXPECT_THAT(NamesOf(clones), testing::ElementsAre("Hero 0", "Hero 1", "Hero 2"));
    for (const auto& clone : clones) ResourceLoader::DespawnOrDestory(clone);

    EXPECT_EQ(Pool().Count().Cloned, 3);
    EXPECT_EQ(Pool().Count().Destoried, 1);
    EXPECT_EQ(Pool().Count().MaxAllocated, 3);
    EXPECT_EQ(Pool().Cached(), 2);
    EXPECT_THAT(NamesOf(Spawn(3)), testing::ElementsAre("Hero 2", "Hero 1", "Hero 3"));
}

TEST_F(PoolsTest, TheChecksTellHowItIs) {
    auto original = ResourceLoader::LoadTemplateCached(hero);
    ResourceLoader::AssertEmpty();
    ResourceLoader::AssertNotInPool(original);
    EXPECT_THROW(ResourceLoader::AssertInPool(original, 0, 0, 0), Error);
    auto clones = Spawn(2);
    ResourceLoader::DespawnOrDestory(clones[0]);
    ResourceLoader::AssertPoolCount(1);
    ResourceLoader::AssertAllocatedCount(1);
    ResourceLoader::AssertInPool(original, 2, 1, 2);
    ResourceLoader::AssertInAllocated(clones[1], original);
    EXPECT_THROW(ResourceLoader::AssertInAllocated(clones[0], original), Error);
    EXPECT_THROW(ResourceLoader::AssertEmpty(), Error);
}

TEST_F(PoolsTest, GivingBackTwiceCountsOnce) {
    auto clones = Spawn(2);
    ResourceLoader::DespawnOrDestory(clones[0]);
    ResourceLoader::DespawnOrDestory(clones[0]);
    EXPECT_TRUE(clones[0]);
    EXPECT_FALSE(clones[0]->IsActive());

    ResourceLoader::DespawnOrDestory(clones[1], 1);
    Pass(0.6f);
    ResourceLoader::DespawnOrDestory(clones[1], 1);
    EXPECT_TRUE(clones[1]->IsActive());
    Pass(0.5f);
    EXPECT_FALSE(clones[1]->IsActive());
    EXPECT_EQ(Pool().Cached(), 2);
    EXPECT_THAT(NamesOf(Spawn(2)), testing::ElementsAre("Hero 1", "Hero 0"));
}

TEST_F(PoolsTest, WhatBelongsToNoPoolIsDestroyedAtOnce) {
    auto plain = ResourceLoader::CreateTemplateInstance(hero);
    EXPECT_FALSE(ResourceLoader::CanBePooled(hero));
    ResourceLoader::DespawnOrDestory(plain, 5);
    EXPECT_TRUE(plain.IsLost());

    auto pooled = ResourceLoader::Spawn(hero);
    EXPECT_TRUE(ResourceLoader::CanBePooled(hero));
    auto copy = pooled->Copy();
    ResourceLoader::DespawnOrDestory(copy);
    EXPECT_TRUE(copy.IsLost());

    ResourceLoader::PoolClearExcept({});
    EXPECT_EQ(ResourceLoader::PoolCount(), 0);
    EXPECT_TRUE(pooled);
    ResourceLoader::DespawnOrDestory(pooled);
    EXPECT_TRUE(pooled.IsLost());
    EXPECT_EQ(ResourceLoader::Spawn(Handle<Node>()), nullptr);
    EXPECT_EQ(Errors().size(), 1);
}

TEST_F(PoolsTest, ACopyThatWasDestroyedIsNotMissedForEver) {
    auto clones = Spawn(3);
    ResourceLoader::DespawnOrDestory(clones[2]);
    clones[0]->Destroy();
    clones[2]->Destroy();
    Pass(0.1f);
    EXPECT_EQ(Pool().Allocated(), 1);
    EXPECT_EQ(ResourceLoader::AllocatedCount(), 1);
    EXPECT_EQ(Pool().Cached(), 0);
}

TEST_F(PoolsTest, ACopyForAParentThatIsGoneStaysInItsPool) {
    auto original = ResourceLoader::LoadTemplateCached(hero);
    ResourceLoader::DespawnOrDestory(Spawn(1)[0]);
    auto parent = Node::Create("camp");
    parent->Destroy();
    EXPECT_ANY_THROW(ResourceLoader::Spawn(original, {}, {}, parent));
    ResourceLoader::AssertInPool(original, 1, 1, 1);
    EXPECT_TRUE(Spawn(1)[0]->IsActive());
    ResourceLoader::AssertInPool(original, 1, 0, 1);
}

TEST_F(PoolsTest, LayersReachAsFarAsTheyAreAskedTo) {
    auto soldier = Spawn(1)[0];
    VellmoorGameUtility::ChangeLayer(soldier, "Role");
    EXPECT_EQ(soldier->Layer(), "Role");
    EXPECT_EQ(soldier->Find("sword")->Layer(), "");
    VellmoorGameUtility::ChangeLayersRecursively(soldier, "Enemy");
    EXPECT_EQ(soldier->Find("sword")->Layer(), "Enemy");
    EXPECT_EQ(soldier->Copy()->Find("sword")->Layer(), "Enemy");
}

TEST_F(PoolsTest, UnloadingEndsTheirPoolsAndLeavesWhatIsInUse) {
    auto clone = ResourceLoader::Spawn(hero);
    auto original = ResourceLoader::LoadTemplateCached(hero);
    ResourceLoader::UnloadAllExcept("test", {hero});
    EXPECT_EQ(ResourceLoader::PoolCount(), 1);
    ResourceLoader::UnloadAllExcept("test", {});
    EXPECT_EQ(ResourceLoader::PoolCount(), 0);
    EXPECT_TRUE(original.IsLost());
    EXPECT_TRUE(clone->IsActive());
}

TEST_F(PoolsTest, ATemplateHasOnePathAndTheNameOfItsFile) {
    auto original = ResourceLoader::LoadTemplateCached(hero);
    EXPECT_THROW(ResourceLoader::Spawn(original, "Assets/Effects/hero2.prefab"), Error);
    EXPECT_TRUE(ResourceLoader::Spawn(original, "Assets/Effects/hero.prefab"));
    EXPECT_THROW(ResourceLoader::Spawn(original, "Assets/3D/Hero.prefab"), Error);
    EXPECT_THROW(ResourceLoader::ResetPoolConfig({{.Path = hero}, {.Path = "Assets/3D/hero.prefab"}}), Error);
}

class Sleeper : public Component, public ISpawnDespawnReceivable {
  public:
    COMPONENT_FIELDS(Sleeper);
    void OnSpawn() override { ++awoken; }
    void OnDespawn() override { ++asleep; }
    int awoken = 0, asleep = 0;
};

TEST_F(PoolsTest, TellsComponentsThatWantToKnow) {
    auto original = ResourceLoader::LoadTemplateCached(hero);
    original->Add<Sleeper>();
    auto quiet = ResourceLoader::SpawnComponent(original->Get<Sleeper>());
    EXPECT_EQ(quiet->awoken, 0);
    ResourceLoader::ResetPoolConfig({{.Path = hero, .NotifyType = NotificationTypeLP::SendMessage}});
    auto told = ResourceLoader::SpawnComponent(original->Get<Sleeper>());
    ResourceLoader::DespawnOrDestory(told);
    EXPECT_EQ(told->awoken, 1);
    EXPECT_EQ(told->asleep, 1);
}

struct Spark : Component {
    COMPONENT_FIELDS(Spark);
    void OnDisable() override { ResourceLoader::DespawnWhenDisable(this); }
};

TEST_F(PoolsTest, WhatGivesItselfBackWhenItIsHiddenComesBackOnce) {
    ResourceLoader::LoadTemplateCached(hero)->Add<Spark>();
    auto clones = Spawn(2);
    ResourceLoader::DespawnOrDestory(clones[0]);
    clones[1]->SetActive(false);  // its effect is over
    Pass(0.3f);
    EXPECT_EQ(Pool().Cached(), 2);
    EXPECT_EQ(Pool().Allocated(), 0);
    auto again = Spawn(2);
    EXPECT_NE(again[0], again[1]);
}

TEST_F(PoolsTest, AUsedWidgetLiesWhereItsLayoutPutsIt) {
    const std::string row = "Assets/Effects/Row.prefab";
    Add("rows", {{row, "<Image at=\"top left\" x=\"30\" width=\"10\" height=\"10\"/>"}});
    auto widget = ResourceLoader::Spawn(row);
    auto place = [&] { return widget->Get<engine::Rect>()->Position(); };
    EXPECT_EQ(place(), (engine::Vector2{30, 0}));
    widget->Get<engine::Rect>()->SetPosition({500, 500});
    ResourceLoader::DespawnOrDestory(widget);
    widget = ResourceLoader::Spawn(row);
    EXPECT_EQ(widget->Name(), "Row 0");
    EXPECT_EQ(place(), (engine::Vector2{30, 0}));
}

TEST_F(PoolsTest, ClearingANodeGivesItsPooledChildrenBack) {
    auto parent = Node::Create("list");
    auto late = ResourceLoader::Spawn(ResourceLoader::LoadTemplateCached(hero), {}, {}, parent);
    auto pooled = ResourceLoader::Spawn(ResourceLoader::LoadTemplateCached(hero), {}, {}, parent);
    auto plain = Node::Create("plain", parent);
    ResourceLoader::DespawnOrDestory(late, 0.5f);
    VellmoorGameUtility::DestroyChildren(parent);
    EXPECT_TRUE(parent->Children().empty());
    EXPECT_TRUE(plain.IsLost());
    EXPECT_EQ(Pool().Cached(), 1);
    Pass(1);
    EXPECT_EQ(Pool().Cached(), 2);
}

TEST_F(PoolsTest, WhatLetsThePointerThroughCannotBeTouched) {
    const std::string gate = "Assets/Effects/Gate.prefab";
    Add("gates", {{gate, "<Node><Node name=\"bell\" has=\"Button\" width=\"90\" height=\"90\"/></Node>"}});
    auto window = ResourceLoader::Spawn(gate);
    window->SetParent(&engine::Canvas::Main().GetNode());
    auto bell = window->Find("bell")->Get<engine::Button>();
    EXPECT_EQ(engine::Player::WhatCovers(*bell), "");
    VellmoorGameUtility::TurnRaycastTargetOff(window, false);
    EXPECT_NE(engine::Player::WhatCovers(*bell), "");
    VellmoorGameUtility::TurnRaycastTargetOff(window, true);
    EXPECT_EQ(engine::Player::WhatCovers(*bell), "");
}

// --- Ahead of their use ---

TEST_F(PoolsTest, PoolsFillThemselvesAndTellHowFarTheyAre) {
    float part = -1;
    bool isDone = false;
    auto progress = [&](bool done, float now) {
        EXPECT_FALSE(isDone);
        EXPECT_GE(now, part);
        part = now;
        isDone = done;
    };
    engine::StartRoutine(ResourceLoader::PreLoadAsync(progress));
    EXPECT_TRUE(isDone);

    ResourceLoader::ResetPoolConfig({{.Path = hero, .Preload = 20}, {.Path = "Assets/lost.prefab"}});
    for (auto* preload :
         {+[](ResourceLoader::PreloadProgress progress) { return ResourceLoader::PreLoadAsync(progress); },
          +[](ResourceLoader::PreloadProgress progress) {
              return ResourceLoader::PreloadAsyncV0(progress, {}, "test");
          }}) {
        ResourceLoader::UnloadAllExcept("test", {});
        isDone = false;
        part = -1;
        engine::StartRoutine(preload(progress));
        PassUntilLoaded();
        for (int frame = 0; frame < 100 && !isDone; ++frame) Pass(0.03f);
        EXPECT_TRUE(isDone);
        EXPECT_EQ(part, 1);
        EXPECT_EQ(Pool().Cached(), 20);
    }
    EXPECT_THAT(Errors(), testing::Each(testing::HasSubstr("lost.prefab")));
}

}  // namespace
}  // namespace Vellmoor
