/*
 * Sets up small fights and checks the short texts that tell the player what matters at the moment,
 * and the count of enemies that a skill would reach. Fighters are added to the field first; then
 * both sides get their main units and the fight starts. The texts are read from the state of the
 * field, so a test changes that state, by letting time pass, taking health or changing the leader,
 * and asks again.
 */
#include "ui/screens/battle/worth_knowing.h"

#include "battle/fighters_on_field.h"

namespace Vellmoor {
namespace {

using testing::HasSubstr;

class WorthKnowingOfAFight : public FightersOnField {
  protected:
    BattleUnit& Add(int team, engine::Vector2 place, std::vector<std::string> skills = {}) {
        // The number of units already on the field goes into the name, so fighters differ by name
        // and a text can be traced to one of them.
        auto sheet = Somebody("人" + std::to_string(field->GetBattleUnits().size()));
        sheet.skills = std::move(skills);
        sheet.fixMaxHp = 100'000;
        return field->Add(team, std::move(sheet), place);
    }
    // Both sides need their units before the player takes the lead and the fight starts, so
    // fighters are added before this is called.
    void Begin(BattleField::Units ours, BattleField::Units theirs) {
        field->ConfigMainBattleUnitGroup(BattleSide::Ours, std::move(ours));
        field->ConfigMainBattleUnitGroup(BattleSide::Enemies, std::move(theirs));
        field->LetPlayerLead();
        field->BattleStart();
    }
    std::unique_ptr<BattleField> field = Field();
};

TEST_F(WorthKnowingOfAFight, OneSeesOfEachHeroWhatHeCanDoBeforeOnePicksHim) {
    auto &leader = Add(101, {0, -5}, {"听松护体", "鹤唳长空"}), &plain = Add(102, {2, -5});
    Begin({&leader, &plain}, {&Add(301, {0, 5})});
    EXPECT_EQ(AtAGlance(leader).text, "") << "there isn't enough rage yet";
    EXPECT_EQ(AtAGlance(plain).text, "没有奥义");
    // In this time the leader gathers the rage that was lacking, and the technique's name takes
    // the place of the empty text.
    Pass(*field, 8.5f);
    EXPECT_EQ(AtAGlance(leader).text, "鹤唳长空");
    // Takes three quarters of the health that is left. The technique is still known, but the
    // warning goes before it.
    leader.ChangeHp(-leader.CurrentHp() * 3 / 4);
    EXPECT_EQ(AtAGlance(leader).text, "撑不住了") << "this is more urgent";
}

TEST_F(WorthKnowingOfAFight, WhoeverHasNoTechniqueIsToldHowToGetOne) {
    auto &leader = Add(101, {0, -5}, {"鹤唳长空"}), &plain = Add(102, {2, -5});
    Begin({&leader, &plain}, {&Add(301, {0, 5})});
    EXPECT_THAT(ForWhoeverLeads(*field).text, HasSubstr("伤害240%"));
    // The same question now concerns the new leader, who was added without skills, so the hint
    // replaces the technique's description.
    field->ChangeMainBattleUnit(plain);
    EXPECT_THAT(ForWhoeverLeads(*field).text, HasSubstr(plain.Name() + "还没有奥义"));
}

TEST_F(WorthKnowingOfAFight, ABlowThatGathersComesBeforeAllElse) {
    auto &leader = Add(101, {0, -1}, {"鹤唳长空"}), &enemy = Add(301, {0, 1}, {"一刀断缆"});
    Begin({&leader}, {&enemy});
    bool isTold = false;
    // The warning stands only while the blow gathers, so the text is looked at every tenth of a
    // second, for 15 s at most, until it has been seen once.
    for (int tenth = 0; tenth < 150 && !isTold; ++tenth) {
        Pass(*field, 0.1f);
        isTold = ForWhoeverLeads(*field).text == enemy.Name() + "要使一刀断缆！趁现在打断。";
    }
    EXPECT_TRUE(isTold);
}

TEST_F(WorthKnowingOfAFight, OnlyEnemiesWithinReachAreCounted) {
    auto &leader = Add(101, {0, 0}, {"平地惊雷", "听松护体"}), &friendly = Add(102, {1, 0});
    auto &near = Add(301, {0, 2}), &far = Add(301, {0, 9});
    Begin({&leader, &friendly}, {&near, &far});
    // The friend at distance 1 is nearer than the enemy at 2 and still isn't counted, and the
    // enemy at 9 is out of reach. That leaves one.
    EXPECT_EQ(CountReached(leader, leader.Skills.at(0)), 1u);
    EXPECT_EQ(CountReached(leader, leader.Skills.at(1)), 0u) << "it only helps";
}

}  // namespace
}  // namespace Vellmoor
