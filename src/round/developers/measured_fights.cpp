/*
 * Fights one battle as often as asked, with nobody looking on, and sums the runs up in a line of
 * text. MeasureFights settles the battlefield, the level and our side once, then makes new teams
 * and a new field for each run and steps it to its end. Every finished run goes to Measured, which
 * only adds up; the averages are made at the end, in its Text. A battlefield or a person that
 * cannot be found ends the whole in a FormatError.
 */
#include "round/developers/measured_fights.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "base/errors.h"
#include "base/format.h"
#include "base/in_order.h"
#include "base/numbers.h"
#include "base/utf8.h"
#include "battle/settlement/report_of_fight.h"
#include "battle/setup/field_of_fight.h"
#include "battle/setup/fighter_of_role.h"
#include "battle/setup/fighting_worth.h"
#include "game/leader.h"
#include "role/attributes/base_attributes.h"
#include "role/records/role_sp.h"
#include "role/xiake_system.h"
#include "sect/hallvar_system.h"

namespace Vellmoor {

namespace {

// Those who came by chance have a number for a key, so members go by their names, too. Also by their place in
// the row of the strongest: 1 for the first.
Shared<RoleSP> SomebodyCalled(const std::string& key) {
    auto& people = System<XiaKeSystem>();
    XiaKeSystem::Roles members;
    for (const auto& member : people.GetXiaKeMembers()) {
        InsertInOrder(members, member,
                      [](const auto& each) { return WorthOf(SheetOf(each, XiaKeExtension::noWorldLevel)); });
    }
    // The place is tried before names and keys: with five members "2" is the second in the row,
    // while "0" or "7" is no place and is looked for as a name and then as a key.
    if (auto place = ParseInt(key); place && *place > 0 && *place <= static_cast<int>(members.size()))
        return members[static_cast<size_t>(*place - 1)];
    for (const auto& member : members) {
        if (member->Name() == key) return member;
    }
    // Somebody who already exists goes before a new one made from the table. The result can be
    // null, which PeopleOf tests for.
    auto role = people.GetGlobalXiaKeForKey(key);
    return role ? role : people.CreateRoleInstanceFromXml(key);
}

Fight::Team PeopleOf(const std::vector<std::string>& keys) {
    Fight::Team people;
    for (const auto& key : keys) {
        people.push_back(SomebodyCalled(key));
        if (!people.back()) throw FormatError("nobody is called " + key);
    }
    return people;
}

float WorthOfSide(const BattleTeams& teams, BattleSide side) {
    float sum = 0;
    for (const auto& [id, team] : teams.All()) {
        if (SideOfTeam(id) != side) continue;
        for (const auto& role : team) sum += WorthOf(teams.SheetOf(role, id));
    }
    return sum;
}

// Holds sums over all runs, and Text divides them by the number of times in seconds_. So each Add
// needs one AddWorth beside it, or the worth of the sides comes out wrong.
class Measured {
  public:
    void Add(const BattleField& fought, const BattleTeams& teams) {
        auto report = ReportOf(fought, teams);
        wins_ += report.isWon ? 1 : 0;
        seconds_.push_back(report.seconds);
        left_ += fought.HealthOf(BattleSide::Ours);
        // Only the fallen who are also among ours are counted, so opponents do not add to our
        // losses.
        for (const auto& hero : report.fallen) fallen_ += std::ranges::count(report.ours, hero) > 0 ? 1 : 0;
    }
    void AddWorth(const BattleTeams& teams) {
        ours_ += WorthOfSide(teams, BattleSide::Ours);
        theirs_ += WorthOfSide(teams, BattleSide::Enemies);
    }

    std::string Text() {
        std::ranges::sort(seconds_);
        auto count = static_cast<float>(seconds_.size());
        // Takes the time at a part of the sorted row and cuts the index down: of ten times, 0.05
        // gives index 0, 0.5 index 4 and 0.95 index 8. It works only after the sort above.
        auto at = [&](float part) { return Tenths(seconds_[static_cast<size_t>(part * (count - 1))]); };
        return Format("胜{0}% 时长{1}到{2}秒（中位{3}） 我方余{4}% 每场倒下{5}人 强弱{6}比{7}\n",
                      {Tenths(100 * static_cast<float>(wins_) / count), at(0.05f), at(0.95f), at(0.5f),
                       Tenths(100 * left_ / count), Tenths(static_cast<float>(fallen_) / count),
                       Tenths(ours_ / count), Tenths(theirs_ / count)});
    }

  private:
    // Keeps one decimal: 12.34 becomes 123.4, then 123, then 12.3.
    static float Tenths(float number) { return std::round(number * 10) / 10; }

    int wins_ = 0, fallen_ = 0;
    float left_ = 0, ours_ = 0, theirs_ = 0;
    std::vector<float> seconds_;
};

// All rage is bound, so nobody can pay for one.
void ForbidTechniques(BattleField& field) {
    for (auto side : {BattleSide::Ours, BattleSide::Enemies}) field.RageOf(side).CostFixNuQi(Rage::MAX_NUQI);
}

}  // namespace

std::string MeasureFights(const FightsToMeasure& fights) {
    auto field = BattleFieldConfigTable::GetTable(fights.field);
    if (!field) throw FormatError("there is no battlefield " + fights.field);
    Fight fight{.field = fights.field,
                .level = fights.level > 0 ? fights.level : System<HallvarSystem>().GetShengWangLv(),
                .ours = fights.ours.empty() ? Fight::Team{Leader()} : PeopleOf(fights.ours)};
    Measured measured;
    std::string log;
    for (int i = 0; i < fights.count; ++i) {
        // Asked for again in each run, unlike our side, which stays as it was put together before
        // the loop.
        fight.theirs =
            fights.theirs.empty() ? OpponentsOn(fight.field, fight.level) : PeopleOf(fights.theirs);
        BattleTeams teams(fight, *field);
        auto fought = FieldOf(teams, *field, static_cast<uint64_t>(SharedRandom().Integer(0, INT32_MAX)));
        if (fights.count == 1) fought->KeepLog();
        // The rage has to be bound before BattleStart, so that no step is fought with techniques.
        if (!fights.withTechniques) ForbidTechniques(*fought);
        fought->BattleStart();
        while (!fought->IsOver()) fought->Step();
        measured.Add(*fought, teams);
        measured.AddWorth(teams);
        for (const auto& line : fought->LogLines()) log += line + "\n";
    }
    return log + measured.Text();
}

}  // namespace Vellmoor
