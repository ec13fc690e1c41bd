#include "battle/setup/fighting_worth.h"

#include <algorithm>
#include <cmath>

#include "fighters/battle_atrribute.h"

namespace Vellmoor {

namespace {

float Share(int32_t percent) {
    return static_cast<float>(std::clamp(percent, 0, 100)) * 0.01f;
}

// A good sword makes the hand surer, not the blow heavier: so much more his blows do on average, against
// somebody who is as light on his feet as he is.
float MoreBySureHand(BattleAtrribute& numbers) {
    float often = Share(numbers.GetBaoJiProb());
    int32_t ahead = std::max(0, numbers.GetShenShou() - numbers.GetShenFa());
    often += (1 - often) * Share(BattleAtrribute::GetBaoJiProb_ShenShou(ahead));
    return 1 + often * (static_cast<float>(numbers.GetBaoJiDamage()) * 0.01f - 1);
}

}  // namespace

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
    return std::sqrt(stands * strikes * MoreBySureHand(numbers));
}

}  // namespace Vellmoor
