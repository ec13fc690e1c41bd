/*
 * Names the parts of a figure, lets OnChange rebuild it and looks at the body that results. The
 * weapon name decides which of two hand nodes is active. A part that can't be found leaves no body
 * at all, and a later OnChange with good names brings one back.
 */
#include "avatar/custom_outlooking.h"

#include <gmock/gmock.h>

#include "engine/on_screen.h"
#include "engine/stage/camera.h"

namespace Vellmoor {
namespace {

class Outlooking : public engine::OnScreen {
  protected:
    bool Holds(std::string_view part) {
        // Body is empty after a failed rebuild, so it's asked first.
        return looks.Body() && looks.Body()->GetNode().Find(part)->IsActive();
    }
    engine::Camera& camera = engine::Node::Create("camera")->Add<engine::Camera>();
    CustomOutlooking& looks = engine::Node::Create("figure")->Add<CustomOutlooking>();
};

TEST_F(Outlooking, PutsAFigureTogetherAndArmsEitherHandOrBoth) {
    struct Case {
        const char* weapon;
        bool right, left;
    };
    // One sword goes to the right hand, a shield to the left and a pair to both. An unknown weapon
    // leaves both hands empty and logs no error.
    for (auto [weapon, right, left] : {Case{"单剑", true, false}, {"盾", false, true}, {"双剑", true, true},
                                       {"没有这件", false, false}}) {
        looks.m_WeaponName = weapon;
        looks.OnChange();
        Pass(0.1f);
        EXPECT_EQ(Holds("weapon"), right) << weapon;
        EXPECT_EQ(Holds("second"), left) << weapon;
    }
    EXPECT_THAT(errors, testing::IsEmpty());
}

TEST_F(Outlooking, LeavesNobodyWhereAPartIsMissing) {
    looks.m_BodyName = "nobody";
    looks.OnChange();
    EXPECT_FALSE(looks.Body());
    looks.m_BodyName = "nan_body1";
    // "null" as hair means none, not a missing part, so the figure still gets its body.
    looks.m_HairName = "null";
    looks.OnChange();
    EXPECT_TRUE(looks.Body());
    // The old figure goes by its own name: m_BodyName is still good here, yet nobody appears.
    looks.m_IsOldXiake = true;
    looks.m_OldXiakeName = "nobody";
    looks.OnChange();
    EXPECT_FALSE(looks.Body());
}

}  // namespace
}  // namespace Vellmoor
