// The player gives a hero something to wear, and sees what it does.
#include "app/core/systems/zr_game_system_manager.h"
#include "articles/article_generation.h"
#include "articles/article_system.h"
#include "articles/tables/article_table.h"
#include "engine/widgets/toggle.h"
#include "fighters/battle_atrribute.h"
#include "game/records/game_runtime_data.h"
#include "role/members.h"
#include "role/records/role_sp.h"
#include "role/xiake_extension.h"
#include "role/xiake_system.h"
#include "ui/framework/utility/detail_view_requests.h"
#include "ui/screens/played_screens.h"

namespace Vellmoor {
namespace {

using namespace XiaKeExtension;

// Puts a weapon on a hero through the album and checks that his fighting values rise at once, in
// the record and on the page. The page is read once before and once after, by the same method, so
// that the two texts differ by the weapon alone. The warehouse has to hold the weapon before the
// choice is opened.
class EquipmentOfHeroes : public PlayedScreens {
  protected:
    void Turn(const char* tab) {
        engine::Player(GetEngine()).Click(*On("UIRoleDetailPanel", tab).Get<engine::Toggle>());
        Pass(1);
    }
    // As the page about fighting tells it.
    std::string FightingPage() {
        // This leaves the album at the attributes, so a test that goes on with the equipment has
        // to turn back to its tab.
        Turn("ToggleAttribute");
        Turn("AttributeViewToggles[1]");
        return DescribeControls(Windows().GetUI("UIRoleAttributeDetailPanel")->GetNode());
    }
};

TEST_F(EquipmentOfHeroes, HelpsAsSoonAsItIsWorn) {
    GameRuntimeData::Instance()->LastRunGameState = GameStatus::GuanLi;
    auto hero = System<XiaKeSystem>().CreateRoleInstanceFromXml("秋白露");
    AddXiaKeMember(hero);
    System<ArticleSystem>().AddArticleWareHouse(GenerateNativeAriticle("竹剑"));
    Ask(LookAtRoles{{hero}});
    Pass(1);
    auto before = FightingPage();

    Turn("ToggleEquipment");
    Press("UIRoleEquipBackpackDetailPanel", "currentEquipGo[0].slotButton");
    Pass(1);
    // Nothing is picked first: the window opens with a weapon already chosen, and confirming puts
    // it on.
    Press("UISelectEquipmentToRolePopUpWin", "comfirmBtn");
    Pass(1);
    EXPECT_TRUE(GetCurrentEquipment(*hero, ArticleType::Weapon));
    // The weapon adds 3, from 4 to 7. The value is first worked out from the hero himself, then
    // read from the page, so a failure tells which of the two is wrong.
    EXPECT_EQ(BattleAttr(*hero).GetShenShou(), 7);
    EXPECT_THAT(before, testing::HasSubstr("身手 4"));
    EXPECT_THAT(FightingPage(), testing::HasSubstr("身手 7"));
}

}  // namespace
}  // namespace Vellmoor
