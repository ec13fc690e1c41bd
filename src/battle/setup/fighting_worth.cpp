#include "battle/setup/fighting_worth.h"

#include <algorithm>
#include <cmath>

#include "fighters/battle_atrribute.h"

namespace Vellmoor {

namespace {

float Share(int32_t percent) {
    return static_cast<float>(std::clamp(percent, 0, 100)) * 0.01f;
}

// What comes about in one of two ways.
float Either(int32_t percent, int32_t orPercent) {
    return 1 - (1 - Share(percent)) * (1 - Share(orPercent));
}

// By how much his hand is quicker than somebody who is as light on his feet as he is.
int32_t Ahead(BattleAtrribute& numbers) {
    return std::max(0, numbers.GetShenShou() - numbers.GetShenFa());
}

// A good sword makes the hand surer, not the blow heavier: so much more his blows do on average.
float MoreBySureHand(BattleAtrribute& numbers) {
    float often = Either(numbers.GetBaoJiProb(), BattleAtrribute::GetBaoJiProb_ShenShou(Ahead(numbers)));
    return 1 + often * (static_cast<float>(numbers.GetBaoJiDamage()) * 0.01f - 1);
}

// Whoever dodges every second blow stands twice as long.
float LongerByDodging(BattleAtrribute& numbers) {
    constexpr float leastHits = 0.1f;
    float dodged = Either(numbers.GetShanBiProb(), BattleAtrribute::GetShanBiProb_ShenFa(Ahead(numbers)));
    return 1 / std::max(leastHits, 1 - dodged);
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
    float stands = hp * (armour + 100) / 100 * LongerByDodging(numbers);

    float secondsOfBlow = BattleTools::WeaponBaseAttackTimes(sheet.weapon) +
                          BattleTools::WeaponBaseAttackIdleTimes(sheet.weapon);
    float strikes = numbers.BareBlow() * static_cast<float>(numbers.GetAttackSpeed()) * 0.01f / secondsOfBlow;
    return std::sqrt(stands * strikes * MoreBySureHand(numbers));
}

}  // namespace Vellmoor
