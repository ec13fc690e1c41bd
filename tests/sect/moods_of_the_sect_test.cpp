// What the sect is like, its people feel.
#include "role/members.h"
#include "role/people.h"
#include "sect/standing/hallvar_states.h"

namespace Vellmoor {
namespace {

using namespace XiaKeExtension;
using MoodsOfTheSect = People;

// Compares a hero's attribute before and after a state of the sect comes and goes, for a member
// and for one who joins later.
TEST_F(MoodsOfTheSect, AreFeltByEverybodyAtOnceAndByNewcomers) {
    auto hero = Make("石敢"), newcomer = Make("顾长亭");
    AddXiaKeMember(hero);
    float before = GetXiaKBaseAttributeFinalNumber(*hero, "外功");
    GainHallvarState("同仇敌忾");
    EXPECT_EQ(GetXiaKBaseAttributeFinalNumber(*hero, "外功"), before + 1);

    // Measured while the state already holds, so the later +1 can come from joining alone.
    float alone = GetXiaKBaseAttributeFinalNumber(*newcomer, "外功");
    AddXiaKeMember(newcomer);
    EXPECT_EQ(GetXiaKBaseAttributeFinalNumber(*newcomer, "外功"), alone + 1);

    RemoveHallvarState("同仇敌忾");
    EXPECT_EQ(GetXiaKBaseAttributeFinalNumber(*hero, "外功"), before);
}

}  // namespace
}  // namespace Vellmoor
