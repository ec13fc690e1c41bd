// One battle: where, against whom, and by which rules.
#pragma once

#include "persist/tables/config_table.h"

namespace Vellmoor {

// QieCuo is sparring; in the single ones nobody brings soldiers.
NAMED_ENUM(BattleType, Normal, NormalSingle, QieCuo, QieCuoSingle);
// What a defeat ends: nothing, the game if it was the player himself, the game.
NAMED_ENUM(BattleOverType, Normal, ZhangMenOver, Over);

class BattleFieldConfigTable : public KeyedPojo {
  public:
    static constexpr const char* storedName = "BattleFieldConfigTable";

    FIELD(Text, name);
    FORM_FIELD("{BattleGround}", Text, scene);
    FORM_FIELD("{BattleType}", Text, battleType);
    FORM_FIELD("XXTarget|AVGTarget|{BattleTeamConfigTable}\n...", Text, enermyTeam);  // or whoever is met
    FORM_FIELD("{BattleTeamConfigTable}\n...", Text, enermyExTeam);
    FORM_FIELD("{BattleTeamConfigTable}\n...", Text, ourExTeam);
    FORM_FIELD("{real}", Text, expValue);
    FORM_FIELD("{int}", Text, levelAddValue);
    FORM_FIELD("{BattleOverType}", Text, defeatConfig);
    // Parts of the full health; -1 leaves them as they are.
    FORM_FIELD("{real}", Text, ourHeroHpPercent);
    FORM_FIELD("{real}", Text, ourSoldierHpPercent);
    FIELD(Text, retainHp);
    FORM_FIELD("{real}", Text, enemyHeroHpPercent);
    FORM_FIELD("{real}", Text, enemySoldierHpPercent);
    FIELD(Text, ourHeroBuff);
    FIELD(Text, ourSoldierBuff);
    FIELD(Text, enemyHeroBuff);
    FIELD(Text, enemySoldierBuff);

    static Row<BattleFieldConfigTable> GetTable(std::string_view key) {
        return ConfigTable::GetOrLog<BattleFieldConfigTable>(key, GameDebug::LogWarning, "战场配置为空：");
    }
};

}  // namespace Vellmoor
