/*
 * Dresses one person from a portrait text and checks how he strikes, turns and holds a weapon. The
 * fixture's person is made of sprites in child nodes, which Part looks up by name. The first test
 * instead goes through all drawings that fighters can need, so a gap in the content shows up here
 * and not in a fight.
 */
#include "avatar/person.h"

#include <gmock/gmock.h>

#include "avatar/head_picture.h"
#include "engine/on_screen.h"
#include "engine/stage/camera.h"

namespace Vellmoor {
namespace {

using engine::Node;
using engine::SpriteView;

class PersonTest : public engine::OnScreen {
  protected:
    SpriteView& Part(std::string_view name) { return *person.GetNode().Find(name)->Get<SpriteView>(); }

    // Members are made in the order they are declared, so the camera is there before the person is
    // dressed.
    engine::Camera& camera = Node::Create("camera")->Add<engine::Camera>();
    Person& person = Person::Dress(*Node::Create("somebody"), "C#0.5#3,1,1,5,1,1,3,0,0,0");
};

TEST_F(PersonTest, EverybodyIsDrawnFromEachSideWithWhateverHeFightsWith) {
    const auto& looks = PeopleLooks::Instance();
    std::map<Text, const Clothes*> ofEachCut;
    // emplace keeps the first clothes of each cut and ignores the rest, so each cut is tried once.
    // The five views cover the right side only; the left is the same drawing mirrored.
    for (const auto& clothes : looks.clothes) ofEachCut.emplace(clothes.cut, &clothes);
    std::string moves = "stand run be back dead sword lance hand dart bow";
    for (const auto& moment : FighterDrawings::Moments(moves)) {
        for (const auto& [cut, clothes] : ofEachCut) {
            for (const char* view : {"d", "rd", "r", "ru", "u"})
                EXPECT_NE(FighterDrawings::Body(moment, view, *clothes), nullptr) << cut << moment.move << view;
        }
    }
    for (const auto& rule : looks.arms) {
        // A strike that isn't among the moves above would leave its body drawings unchecked.
        EXPECT_THAT(moves, testing::HasSubstr(rule.strikes));
        for (const auto& drawing : rule.drawings)
            EXPECT_NE(engine::LoadSprite("Assets/art/fighters/fighters.sheet#" + drawing), nullptr);
    }
    EXPECT_THAT(errors, testing::IsEmpty());
}

// A blow of 0.4 seconds still runs after 0.3 and is over after 0.5. Running ends the second blow
// at once, before any time passes.
TEST_F(PersonTest, StrikesOnceAndCanBeInterrupted) {
    auto blow = person.Strike(0.4f);
    Pass(0.3f);
    EXPECT_TRUE(blow.IsRunning());
    Pass(0.2f);
    EXPECT_FALSE(blow.IsRunning());

    blow = person.Strike(0.4f);
    person.Run();
    EXPECT_FALSE(blow.IsRunning());
}

TEST_F(PersonTest, LooksWhereHeGoesAndIsMirroredToTheLeft) {
    person.TurnTo({1, 0});
    auto face = Part("head").GetSprite()->GetPicture();
    auto body = Part("body").GetSprite();
    // Slightly off the straight line, this still counts as sideways: the same body sprite with a
    // negative x scale.
    person.TurnTo({-1, 0.1f});
    EXPECT_EQ(Part("body").GetSprite(), body);
    EXPECT_LT(Part("body").GetNode().Scale().x, 0);
    person.TurnTo({0, 1});
    EXPECT_NE(Part("head").GetSprite()->GetPicture(), face) << "his hair is seen from behind";
}

TEST_F(PersonTest, HoldsWhatHeTookInHisHand) {
    EXPECT_FALSE(Part("weapon").GetNode().IsActive());
    person.Take("枪");
    Pass(0.1f);
    EXPECT_TRUE(Part("weapon").GetNode().IsActive());
    // An unknown move throws and isn't passed over in silence.
    EXPECT_THROW(person.Play("fly", 1), std::exception);
}

}  // namespace
}  // namespace Vellmoor
