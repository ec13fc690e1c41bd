/*
 * Keeps a list of enemies with a number for each, highest first, so that the foremost entry is the
 * one to go for. Nearness and blows add to a number through ChangeHostility, up to a limit that
 * depends on hero and profession. The entries hold bare pointers, so a unit must be removed before
 * it ceases to exist.
 */
#include "battle/units/battle_hostility_mgr.h"

#include <algorithm>

#include "base/in_order.h"
#include "battle/units/battle_unit.h"

namespace Vellmoor {

namespace {

constexpr float near = 3, notFar = 6;

// How far he is noticed at most, whatever he does.
int32_t MostAgainst(const BattleUnit& enemy) {
    if (enemy.IsHero() || enemy.Profession() == BattleProfession::Tank) return 100;
    return enemy.Profession() == BattleProfession::Shooter ? 30 : 50;
}

bool StandsOut(const BattleUnit& enemy) {
    return enemy.IsHero() || enemy.Profession() == BattleProfession::Tank;
}

}  // namespace

void BattleHostilityMgr::ChangeHostility(BattleUnit& enemy, Sign sign, int32_t number,
                                         std::optional<int32_t> limit) {
    // Becomes starts from 0, so the number given replaces the old one; Plus and Minus start from
    // what is there.
    Entry changed{&enemy, sign == Sign::Becomes ? 0 : GetHostility(enemy)};
    changed.number += sign == Sign::Minus ? -number : number;
    // The limit also pulls down a number that was already above it, even when something is added.
    if (limit) changed.number = std::min(changed.number, *limit);
    Remove(enemy);
    // The entry was taken out above and goes in again at its new place, which keeps the order that
    // GetMax relies on. Below 1 it stays out, so being in the list means having at least 1.
    if (changed.number >= 1) InsertInOrder(list_, changed, &Entry::number);
}

int32_t BattleHostilityMgr::GetHostility(const BattleUnit& enemy) const {
    auto found = std::ranges::find(list_, &enemy, &Entry::enemy);
    return found == list_.end() ? 0 : found->number;
}

BattleUnit* BattleHostilityMgr::GetMax() const {
    return list_.empty() ? nullptr : list_.front().enemy;
}

void BattleHostilityMgr::Remove(const BattleUnit& enemy) {
    std::erase_if(list_, [&](const Entry& entry) { return entry.enemy == &enemy; });
}

void BattleHostilityMgr::ChangeEnterNearbyHostility(BattleUnit& enemy) {
    // A hero counts as a hero here even if his profession is Tank, and adds 2.
    bool isTank = !enemy.IsHero() && enemy.Profession() == BattleProfession::Tank;
    ChangeHostility(enemy, Sign::Plus, isTank ? 3 : 2, MostAgainst(enemy));
}

void BattleHostilityMgr::ChangeStayNearbyHostility(BattleUnit& enemy) {
    ChangeHostility(enemy, Sign::Plus, 1, MostAgainst(enemy));
}

void BattleHostilityMgr::ChangeNormalAttackHostility(BattleUnit& attacker) {
    if (&attacker == &owner_ || attacker.CurrentAction == ActionEnum::DEAD) return;
    float distance = owner_.Distance(attacker);
    // At a distance of 5 this is 1: a hero or tank then adds 10 - 2 = 8, others 5 - 1 = 4. Beyond
    // 6 it is 2, which gives 6 and 3.
    int farther = distance <= near ? 0 : distance <= notFar ? 1 : 2;
    ChangeHostility(attacker, Sign::Plus, StandsOut(attacker) ? 10 - 2 * farther : 5 - farther,
                    MostAgainst(attacker));
}

void BattleHostilityMgr::UpdateTable(float seconds) {
    if (list_.empty()) return;
    sinceLastPurge_ += seconds;
    // Up to a second may pass before a dead enemy leaves the list, and GetMax can name him until
    // then.
    if (sinceLastPurge_ <= 1) return;
    sinceLastPurge_ = 0;
    std::erase_if(list_, [](const Entry& entry) { return entry.enemy->IsDead(); });
}

}  // namespace Vellmoor
