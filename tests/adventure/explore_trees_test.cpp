// What is found out about the fort in the gorge, by points, by itself and by scripts.
#include "adventure/explore_trees.h"

#include "adventure/records/location_explore_tree_sp.h"
#include "articles/article_system.h"
#include "game/running_game.h"

namespace Vellmoor {
namespace {

using testing::ElementsAre;

// Opens the tree of the fort with two points and checks the three ways to a find: bought, due by
// itself, and set by a script. Finds are announced with ExploreNodeFound, which the fixture
// answers while it notes the title in `told`. That happens as time passes, so the tests call Pass
// before they look at the titles. The state of a node is asked of the tree itself.
class ExploreTrees : public RunningGame {
  protected:
    ExploreTrees() {
        // Opened by the key of a node, while the tree is found by its own key.
        OpenExploreTree("断雁寨·望楼", 2);
        tree = GetExploreTree("断雁寨虚实");
        AnswerTo<ExploreNodeFound>([this](const ExploreNodeFound& found) {
            told.push_back(found.node->titleName);
            return true;
        });
    }

    static ExploreNode Node(const char* key) { return LocationExploreTreeTable::GetTable(key); }

    Shared<LocationExploreTreeSP> tree;
    std::vector<std::string> told;
};

TEST_F(ExploreTrees, OpenOnce) {
    OpenExploreTree("断雁寨·望楼", 9);
    // Opening again neither replaces the tree nor adds the 9 points.
    EXPECT_EQ(tree->PointCount, 2);
    EXPECT_EQ(GetNodeState(*tree, "断雁寨·望楼"), ExploreNodeState::Active);
    EXPECT_EQ(TreeNodes(*tree).size(), 12u);
}

TEST_F(ExploreTrees, AFindCostsPointsAndNeedsItsConditions) {
    EXPECT_FALSE(CanBuyExploreNode(*tree, *Node("断雁寨·后崖")));  // dear, and nobody knows the way
    EXPECT_FALSE(CanBuyExploreNode(*tree, *Node("断雁寨·船坞")));  // nothing leads there yet
    EXPECT_FALSE(CanBuyExploreNode(*tree, *Node("断雁寨·人心")));  // found by itself
    // Costs both points and puts the map into the warehouse.
    ASSERT_TRUE(BuyExploreNode(*tree, *Node("断雁寨·水门")));
    EXPECT_EQ(tree->SpendPointCount, 2);
    EXPECT_TRUE(System<ArticleSystem>().HasArticleInWareHouseMatchSourceKey("残图·水门"));
    // A second purchase is refused and leaves the two spent points at two.
    EXPECT_FALSE(BuyExploreNode(*tree, *Node("断雁寨·水门")));
    EXPECT_EQ(tree->SpendPointCount, 2);
}

TEST_F(ExploreTrees, WhatIsDueIsToldOnceAndTakesEffectThen) {
    CheackExploreTreeNodeAutoActive();
    // 人心 is not due before 水门 has been found.
    EXPECT_TRUE(told.empty());
    BuyExploreNode(*tree, *Node("断雁寨·水门"));
    CheackExploreTreeNodeAutoActive();
    // Called twice before time passes: a find that waits to be told must not be lined up again.
    CheackExploreTreeNodeAutoActive();
    Pass(0.1f);
    EXPECT_THAT(told, ElementsAre("人心"));
    EXPECT_EQ(GetNodeState(*tree, "断雁寨·人心"), ExploreNodeState::Active);
}

TEST_F(ExploreTrees, ScriptsActivateOneAfterTheOther) {
    ActiveExploreTreeNode("断雁寨虚实", "断雁寨·鹰巢");
    ActiveExploreTreeNode("断雁寨虚实", "断雁寨·绳梯");
    // Activating it once more tells nothing new, so two titles follow in the order of the calls.
    ActiveExploreTreeNode("断雁寨虚实", "断雁寨·绳梯");
    Pass(0.1f);
    EXPECT_THAT(told, ElementsAre("鹰巢", "绳梯"));
    CloseExploreTreeNode("断雁寨虚实", "断雁寨·绳梯");
    // Closing also works on a node that was active.
    EXPECT_EQ(GetNodeState(*tree, "断雁寨·绳梯"), ExploreNodeState::Disable);
}

}  // namespace
}  // namespace Vellmoor
