// Who comes to spend his days with whom, and what they begin with each other.
#include "life/company.h"

#include "base/random.h"
#include "life/behavior_choice.h"
#include "life/living_sect.h"
#include "life/participants.h"
#include "role/memory/last_times.h"
#include "role/relations/changes_of_heart.h"
#include "role/relations/relations.h"
#include "role/tables/behavior_event_table.h"
#include "role/tables/behavior_filtrate_table.h"
#include "world/calendar.h"
#include "world/game_world_system.h"

namespace Vellmoor {
namespace {

using testing::ElementsAre;

// Leaves a single path through a day: one mood, three levels of filters, then 借 or 别的. A test can
// so name the event that has to come out.
class SharedStory : public LivingSect {
  protected:
    SharedStory() {
        // Three days after 借 the tests count on 还 to follow; 不还 is written with ^0.
        AddEvent("借", "还\n不还^0", 3);
        AddEvent("还", "", 0);
        AddEvent("别的", "", 0);
        Moods().clear();
        AddMood(XiaKeBehavior::Social, "走走", 1);
        AddFilter("走走", 0, "走走1");
        AddFilter("走走1", 1, "走走2");
        // The last row is kept, so that tests can exchange the events it leads to.
        walk = AddFilter("走走2", 2, "借\n别的");
        walk->memberFiltrateCondition1 = "Random";
        LastTimes::Lived().Remember("别的", Today());  // so that the other one comes first
    }
    // An empty next ends the story there; days is how long the next part waits.
    static void AddEvent(const std::string& key, const char* next, int days) {
        auto event = MakeShared<BehaviorEventTable>();
        event->key = Text(key);
        event->next = next;
        event->nextDays = days;
        AddRow(event);
    }
    static Shared<BehaviorFiltrateTable> AddFilter(const char* key, int level, const char* next) {
        auto row = MakeShared<BehaviorFiltrateTable>();
        row->key = key;
        row->hierarchy = level;
        row->relationSets = next;
        AddRow(row);
        return row;
    }
    // Gives the event and the first companion, parted by a blank, or the event alone if nobody
    // came along. ChooseBehavior fills the participants it is given.
    static std::string DayOf(const Shared<RoleSP>& hero, const std::vector<Shared<RoleSP>>& others) {
        Participants participants(hero);
        auto event = ChooseBehavior(participants, others).event;
        return participants.Members().empty() ? event : event + " " + participants.Members()[0]->Name();
    }

    // Null until the body of the constructor sets it.
    Shared<BehaviorFiltrateTable> walk;
    // Made after the base has set up the new game, which Somebody needs to find the keeper.
    Shared<RoleSP> hero = Somebody("顾长亭"), friendOfHis = Make("采药人"), stranger = Make("山里少年");
};

TEST_F(SharedStory, GoesOnBetweenTheSameTwoWhenItsDayHasCome) {
    auto begun = "借 " + friendOfHis->Name(), ended = "还 " + friendOfHis->Name();
    EXPECT_EQ(DayOf(hero, {friendOfHis}), begun);
    EXPECT_EQ(DayOf(hero, {friendOfHis}), "别的 " + friendOfHis->Name()) << "no second one meanwhile";
    System<GameWorldSystem>().DayPass(3);
    // A Chinese character takes three bytes in UTF-8, so this compares the first one. The story is
    // due, but its partner is not among the others.
    EXPECT_NE(DayOf(hero, {stranger}).substr(0, 3), "还") << "with nobody else";
    // The stranger is first in the list, and still the story that is due picks its own partner.
    EXPECT_EQ(DayOf(hero, {stranger, friendOfHis}), ended);
    EXPECT_NE(DayOf(hero, {friendOfHis}), ended) << "it is over";
}

TEST_F(SharedStory, TheOtherOneBeginsNoneMeanwhileEither) {
    DayOf(hero, {friendOfHis});
    AddEvent("请", "还", 3);
    // 请 takes the place of 借, so a new story would be possible if the open one did not stand in
    // the way.
    walk->relationSets = "请\n别的";
    EXPECT_EQ(DayOf(friendOfHis, {hero}), "别的 " + hero->Name());
    // With somebody else he may begin one, so an open story binds the two and not the person.
    EXPECT_EQ(DayOf(friendOfHis, {stranger}), "请 " + stranger->Name());
}

// Whoever lies awake until somebody is home may be taken for in love.
TEST_F(SharedStory, OfLongingBeginOnlyBetweenGrownPeopleOfAboutTheSameAge) {
    struct Case {
        int hero, other;
        bool mayBegin;
    };
    const std::string longing = "门响·上油";
    walk->relationSets = Text(longing + "\n别的");
    // 28 and 16 are as far apart as 30 and 18, twelve years, so there it is the age of 16 that
    // forbids it, in either role. 45 and 20 are both grown but 25 years apart. The permitted pair
    // comes last, so the story it begins cannot disturb the others.
    for (auto [heroAge, otherAge, mayBegin] : {Case{28, 16, false}, Case{16, 28, false}, Case{45, 20, false},
                                               Case{20, 45, false}, Case{30, 18, true}}) {
        hero->Age = heroAge;
        stranger->Age = otherAge;
        EXPECT_EQ(DayOf(hero, {stranger}), (mayBegin ? longing : "别的") + " " + stranger->Name())
            << heroAge << " and " << otherAge;
    }
}

TEST_F(SharedStory, StaysInMindAsEachOfThemTellsIt) {
    auto quarrel = MakeShared<BehaviorEventTable>();
    quarrel->key = "争一扇窗";
    // The number before the colon says whose telling it is: 0 is the one who began, 1 his first
    // companion. The name in brackets is filled in with the other one.
    quarrel->desc1 = "0:要开窗，[name@1]要关。\n1:要关窗，[name@0]要开。";
    quarrel->feedbackScripts = "ChangRelationNumberWithSb:[$BehaviorMember1],-,3";
    quarrel->memberFeedbackScripts1 = "ChangRelationNumberWithSb:[$BehaviorSponsor],-,4";
    AddRow(quarrel);
    walk->relationSets = "争一扇窗";
    // Makes the report directly instead of choosing a day, so both memories come from this one
    // event.
    System<XiaKeBehaviorSystem>().GenerateXiaKeBehaviorReport(hero, {friendOfHis}, DateOfToday(), false);
    auto says = [](const auto& role, const auto& other) { return TellWhatLiesBetween(*role, *other); };
    EXPECT_THAT(says(hero, friendOfHis), testing::HasSubstr("要开窗，" + friendOfHis->Name() + "要关。"));
    EXPECT_THAT(says(friendOfHis, hero), testing::HasSubstr("要关窗，" + hero->Name() + "要开。"));
}

TEST_F(SharedStory, FriendsAndFoesAreMetMoreOftenThanOthers) {
    using XiaKeExtension::ChangeRelationNumber;
    auto foe = Make("落第书生");
    ChangeRelationNumber(*hero, friendOfHis->Key, 60, true);
    ChangeRelationNumber(*hero, foe->Key, -60, true);
    // A fixed seed gives the same thousand draws in every run.
    SharedRandom().Seed(1);
    std::map<std::string, int> first;
    for (int i = 0; i < 1000; ++i) ++first[InOrderOfMeeting(*hero, {stranger, friendOfHis, foe})[0]->Name()];
    // Equal chances would give about 333 each. Strong feelings of either kind have to more than
    // double the stranger's share, who must still come first at times.
    EXPECT_GT(first[friendOfHis->Name()], 2 * first[stranger->Name()]);
    EXPECT_GT(first[foe->Name()], 2 * first[stranger->Name()]);
    EXPECT_GT(first[stranger->Name()], 0);
}

}  // namespace
}  // namespace Vellmoor
