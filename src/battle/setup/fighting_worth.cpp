#include "battle/setup/fighting_worth.h"

#include <cmath>

#include "fighters/battle_atrribute.h"

namespace Vellmoor {

float WorthOf(FighterSheet sheet) {
    BattleAtrribute numbers;
    numbers.Init(sheet.effects, sheet.identity);
    numbers.RefreshAttribute(sheet.waigong, sheet.neigong, sheet.qinggong, sheet.guanli, sheet.zhihui,
                             sheet.wuli, sheet.fixMaxHp);
    auto most = static_cast<float>(numbers.GetMaxHp());
    float hp =
        sheet.hpShare ? *sheet.hpShare * most : std::min(static_cast<float>(sheet.hp.value_or(0)), most);
    auto armour = 5 * static_cast<float>(numbers.GetGangJia());
    float stands = hp * (armour + 100) / 100;

    float secondsOfBlow = BattleTools::WeaponBaseAttackTimes(sheet.weapon) +
                          BattleTools::WeaponBaseAttackIdleTimes(sheet.weapon);
    float strikes = numbers.BareBlow() * static_cast<float>(numbers.GetAttackSpeed()) * 0.01f / secondsOfBlow;
    return std::sqrt(stands * strikes);
}

}  // namespace Vellmoor
