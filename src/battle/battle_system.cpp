/*
 * Answers a request for a Fight with a routine that builds a field, lets it be watched or steps it
 * to its end, settles gains and losses and replies with a report. The members describe the current
 * fight, so what Faced, Field and LastReport give changes while the routine runs. Teams made
 * beforehand by Face are used again if the same fight is then asked for. Init drops everything,
 * even while a fight is being watched.
 */
#include "battle/battle_system.h"

#include <cmath>
#include <ranges>

#include "app/core/requests/request.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "articles/records/article_instance_sp.h"
#include "battle/field/watch_battle.h"
#include "battle/settlement/report_of_fight.h"
#include "battle/settlement/settlement_of_fight.h"
#include "battle/setup/field_of_fight.h"
#include "battle/setup/fighting_worth.h"
#include "role/attributes/base_attributes.h"
#include "role/records/role_sp.h"
#include "role/xiake_system.h"

namespace Vellmoor {

namespace {

bool AreSame(const Fight& a, const Fight& b) {
    return a.field == b.field && a.level == b.level && a.ours == b.ours && a.theirs == b.theirs;
}

}  // namespace

void BattleSystem::OnCreate() {
    AnswerTo<Fight>([this](const Fight& fight, const ReplyTo<Fight>& reply) {
        // FightOut takes both by value, since these references needn't last beyond its first wait.
        engine::StartRoutine(FightOut(fight, reply));
    });
}

void BattleSystem::Init() {
    fight_ = {};
    teams_ = {};
    field_ = nullptr;
    report_ = {};
    areSwordsDrawn_ = true;
    isBattleSumUp_ = false;
}

// --- Before it begins ---

void BattleSystem::Face(const Fight& fight) {
    auto row = BattleFieldConfigTable::GetTable(fight.field);
    fight_ = fight;
    // Without a row for the field the teams are left blank, though Faced still gives the fight.
    teams_ = row ? BattleTeams(fight, *row) : BattleTeams();
    areSwordsDrawn_ = true;
}

int32_t BattleSystem::StrengthOf(BattleSide side) const {
    float sum = 0;
    for (const auto& [id, team] : teams_.All()) {
        if (SideOfTeam(id) != side) continue;
        for (const auto& role : team) sum += WorthOf(teams_.SheetOf(role, id));
    }
    // Rounded once at the end: two of 10.4 make 21, not 20.
    return static_cast<int32_t>(std::lrint(sum));
}

std::vector<BattleSystem::Team> BattleSystem::GetSoliders(int teamID) const {
    std::vector<Team> kinds;
    auto found = teams_.All().find(teamID);
    if (found == teams_.All().end()) return kinds;
    for (const auto& role : found->second) {
        if (role->XiaKeBattleIdentityValue.Get() != XiaKeBattleIdentity::Soldier) continue;
        // A kind is opened with its first soldier, so each[0] exists. The names A, B, A give two
        // kinds, of two and of one.
        auto kind = std::ranges::find(kinds, role->Name(), [](const Team& each) { return each[0]->Name(); });
        kind == kinds.end() ? kinds.push_back({role}) : kind->push_back(role);
    }
    return kinds;
}

void BattleSystem::StandAgainst(const Shared<RoleSP>& ours, const Shared<RoleSP>& stranger) {
    Init();
    // Only fight_ is filled; teams_ stays as Init left it until Face is called.
    fight_ = {.field = "", .ours = {ours}, .theirs = {stranger}};
    areSwordsDrawn_ = false;
}

// --- While it is fought ---

engine::Routine BattleSystem::FightOut(Fight fight, ReplyTo<Fight> reply) {
    auto row = BattleFieldConfigTable::GetTable(fight.field);
    if (!row) co_return;
    if (!AreSame(fight, fight_)) Face(fight);
    auto teams = teams_;  // whoever faces others meanwhile, changes nothing here
    // The local pointer keeps the field alive over the wait below, even if Init lets go of field_.
    auto field = field_ = FieldOf(teams, *row, static_cast<uint64_t>(SharedRandom().Integer(0, INT32_MAX)));
    Spoils spoils;
    // The field is captured as a plain pointer, because the field itself holds this callback and a
    // shared one would keep it alive for good.
    field->WhenEnemyDies = [&spoils, &teams, field = field.get()](BattleUnit& dead, BattleUnit* killer) {
        const auto& ours = teams.HeroesOn(BattleSide::Ours);
        auto winner = killer != nullptr ? killer->Role() : ours.empty() ? nullptr : ours[0];
        auto dropped = spoils.ComputeArticleDraw(winner.Get(), dead.Role());
        for (const auto& article : dropped) field->Watcher().OnDrop(*article, dead.Place());
    };

    if (IsAnswered<WatchBattle>()) co_await Ask(WatchBattle{field, row});
    if (field_ != field) co_return;  // the player has left this game meanwhile
    // Whoever watched may have started or finished it already; what is left is fought here in one
    // go.
    if (field->CurentState() == BattleFieldState::Ready) field->BattleStart();
    while (!field->IsOver()) field->Step();
    // The callback refers to spoils and teams, which end with this routine, while others may still
    // hold the field.
    field->WhenEnemyDies = nullptr;

    auto report = ReportOf(*field, teams);
    if (report.isWon) SettleVictory(teams, *row, spoils, report);
    SettleLosses(teams, *row, *field, report);
    report_ = report;
    isBattleSumUp_ = true;
    if (IsAnswered<ShowBattleReport>()) co_await Ask(ShowBattleReport{report});
    isBattleSumUp_ = false;
    field_ = nullptr;
    fight_.field = "";  // the next one with the same people is another fight
    reply.Send(report);
}

// --- Of the last one ---

// Whoever is weaker than all who went, would have been no help.
bool BattleSystem::WasMissed(const RoleSP& member) const {
    auto strength = [](const Shared<RoleSP>& role) { return XiaKeExtension::GetXiaKeWuLi(*role); };
    auto atHome = System<XiaKeSystem>().GetXiaKeMembers();
    std::erase_if(atHome, [this](const Shared<RoleSP>& role) {
        return role->RoleCtrlValue == RoleControlType::UserRole || std::ranges::count(report_.ours, role) > 0;
    });
    // Both max_element and min below need somebody to choose from.
    if (atHome.empty() || report_.ours.empty()) return false;
    auto strongest = *std::ranges::max_element(atHome, {}, strength);
    // Of equals the first counts, so at most one member was missed. If the weakest who went has
    // 300, then 300 at home suffices and 299 doesn't.
    return strongest.Get() == &member &&
           strength(strongest) >= std::ranges::min(report_.ours | std::views::transform(strength));
}

}  // namespace Vellmoor
