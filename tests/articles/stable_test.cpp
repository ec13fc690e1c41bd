// Horses in the stable: what they bring, and what ten days do for them.
#include "articles/stable.h"

#include "articles/article_system.h"
#include "articles/records/article_instance_sp.h"
#include "game/records/game_runtime_data.h"
#include "game/running_game.h"

namespace Vellmoor {
namespace {

class Stable : public RunningGame {};

TEST_F(Stable, HorsesRestWithThePeriodAndCanBeTakenOutThen) {
    System<ArticleSystem>().AddArticleWareHouse("青骢马");
    auto horse = System<ArticleSystem>().GetArticleInWareHouseMatchSourceKey("青骢马");
    EquipHorse(*horse);
    EXPECT_EQ(GameRuntimeData::Instance()->CurrentHorsePower, 30);
    EXPECT_FALSE(horse->CanUnEquip());
    GameRuntimeData::Instance()->CurrentHorsePower = 28;
    RestHorses();
    EXPECT_EQ(GameRuntimeData::Instance()->CurrentHorsePower, GetEquipedHorseMaxPower());
    EXPECT_TRUE(horse->CanUnEquip());
}

}  // namespace
}  // namespace Vellmoor
