/*
 * Checks searching, filling and emptying a small node tree. Two nodes share the name "Text", one
 * directly below the window and one deeper inside the frame, so the tests can tell which one a
 * search prefers. Destroyed nodes are recognised by their handles, which then test as false.
 */
#include "util/common/scene_tools.h"

#include "engine/play.h"
#include "util/common/zr_utility.h"

namespace Vellmoor {
namespace {

using namespace ZRUtility;
using engine::Handle;
using engine::Node;

struct Lamp : engine::Component {};

class SceneToolsTest : public engine::Play {
  protected:
    // Parents are declared before their children, because members are initialised in this order
    // and each child needs its parent's handle.
    Handle<Node> window_ = Node::Create("window");
    Handle<Node> frame_ = Node::Create("frame", window_);
    Handle<Node> deep_ = Node::Create("Text", frame_);
    Handle<Node> near_ = Node::Create("Text", window_);
};

TEST_F(SceneToolsTest, ADirectChildIsFoundBeforeDeeperOnes) {
    // The frame was created first, so a search that went down each branch in turn would meet
    // `deep_` before `near_`.
    EXPECT_EQ(SceneTools::FindTheChildNode(window_, "Text"), near_);
    near_->Destroy();
    EXPECT_EQ(SceneTools::FindTheChildNode(window_, "Text"), deep_);
    EXPECT_FALSE(SceneTools::GetTheChildNodeComponetScripts<Lamp>(window_, "Text"));
    EXPECT_FALSE(SceneTools::AddChildNodeCompnent<Lamp>(window_, "none"));
}

TEST_F(SceneToolsTest, AComponentTakesThePlaceOfItsKind) {
    deep_->Add<Lamp>();
    deep_->Add<Lamp>();
    auto lamp = SceneTools::AddChildNodeCompnent<Lamp>(frame_, "Text");
    // Both earlier lamps are gone and only the newly added one is left.
    EXPECT_EQ(deep_->Components().size(), 1u);
    // The lookup stops at the named node and does not go on to the lamp on its child.
    EXPECT_EQ(SceneTools::GetTheChildNodeComponetScripts<Lamp>(window_, "frame"), nullptr);
    EXPECT_EQ(SceneTools::GetTheChildNodeComponetScripts<Lamp>(frame_, "Text"), lamp);
}

TEST_F(SceneToolsTest, NodesMoveInAndGo) {
    near_->SetLocalPosition({3, 4, 5});
    SceneTools::AddChildNodeToParentNode(frame_, near_);
    EXPECT_EQ(near_->Parent(), frame_);
    EXPECT_EQ(near_->LocalPosition(), engine::Vector3());
    SceneTools::DestroyChildren(window_);
    EXPECT_TRUE(window_->Children().empty());
    // `near_` had moved below the frame, so it went together with it.
    EXPECT_FALSE(near_);
    KTEngineTools::SafeDestroy(near_);
    EXPECT_TRUE(errors.empty());
}

TEST(ZRUtilityNames, StandForOneImplementation) {
    EXPECT_EQ(ZRMath::GetRandomInt(3, 3), 3);
    EXPECT_EQ(ZRMath::Angle({1, 0}), 90);
    EXPECT_EQ(ZRUtility::Text::ColorText("x", "#FF0000", true), "<color=#FF0000>x</color>");
    EXPECT_EQ(ZRUtility::Text::GetTypeNameNSA<DateTime>(), "Vellmoor.DateTime");
    EXPECT_EQ(ZRUtility::Text::GetFullName<DateTime>("now"), "Vellmoor.DateTime.now");
}

}  // namespace
}  // namespace Vellmoor
