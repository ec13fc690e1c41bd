/*
 * Checks how events reach their listeners: by an enum member, by a text, or by the type of an
 * object. Listeners write what they hear into the shared diary, while what they throw is gathered
 * in errors, so a test can compare both lists in order. Most of the cases concern a chain that
 * changes while it runs, because a handler throws, destroys another listener, removes the event or
 * adds a new handler. The last tests do the same for typed events and for messages sent with Tell.
 */
#include <gmock/gmock.h>

#include "app/core/events/game_global_msg.h"
#include "app/core/events/messages.h"
#include "diary.h"
#include "engine/play.h"

namespace Vellmoor {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

struct Friend : Listener {
    explicit Friend(std::string name) : name(std::move(name)) {}

    void OnNews(const Values& args) {
        // Without arguments the name stands alone, so the diary also shows whether the arguments
        // came through.
        Note(name + (args.empty() ? "" : " hears of " + args[0].As<std::string>()));
    }
    void OnBadNews(const Values&) { throw Error(name + " faints"); }

    std::string name;
};

class GlobalEventsTest : public engine::Play {
  protected:
    // The diary is emptied first and returned as a copy, so each result holds the lines of this
    // one dispatch.
    std::vector<std::string> Dispatch(const EventKey& key, const Values& args = {}) {
        diary.clear();
        ZRGlobalEvent::DispatchEvent(key, args);
        return diary;
    }

    Diary& diary = TheDiary();
    Friend an{"An"}, bo{"Bo"}, chen{"Chen"};
    const EventKey news = GameGlobalMsg::OnGameStoryNoteChange;
};

TEST_F(GlobalEventsTest, MessagesKeepTheirNumbers) {
    EXPECT_EQ(static_cast<int>(GameGlobalMsg::OnNewGameSettingConfirm), 14);
    EXPECT_EQ(static_cast<int>(GameGlobalMsg::OnRoleHpChange), 60);
    EXPECT_EQ(static_cast<int>(GameGlobalMsg::OnComCompetitionOver), 71);
    const auto& members = NamesOf(GameGlobalMsg{}).Members();
    ASSERT_EQ(members.size(), 72u);
    // Number and position must agree for each member. One put in the middle would shift those
    // behind it and fail here, even if the count were corrected.
    for (int i = 0; i < 72; ++i) EXPECT_EQ(members[i].number, i) << members[i].name;
}

TEST_F(GlobalEventsTest, ReachThoseWhoListenToThatVeryEvent) {
    // A member of another enum is a key of its own: Bo is silent when news is sent out and hears
    // Other::Note alone.
    enum class Other { Note = 51 };
    ZRGlobalEvent::AddEvent(news, {&an, &Friend::OnNews});
    // Under an enum member the same handler may stand twice. It is then called twice, and one
    // RemoveEvent takes away one of the two.
    ZRGlobalEvent::AddEvent(news, {&an, &Friend::OnNews});
    ZRGlobalEvent::AddEvent(Other::Note, {&bo, &Friend::OnNews});
    // The last argument marks a handler that is dropped after its first dispatch.
    ZRGlobalEvent::AddEvent(news, {&chen, &Friend::OnNews}, true);
    EXPECT_THAT(Dispatch(news, {"rain"}),
                ElementsAre("An hears of rain", "An hears of rain", "Chen hears of rain"));
    EXPECT_THAT(Dispatch(news), ElementsAre("An", "An")) << "Chen wanted to hear it once";
    ZRGlobalEvent::RemoveEvent(news, {&an, &Friend::OnNews});
    EXPECT_THAT(Dispatch(news), ElementsAre("An"));
    EXPECT_THAT(Dispatch(Other::Note), ElementsAre("Bo"));
    ZRGlobalEvent::RemoveAllEvent();
    EXPECT_THAT(Dispatch(news), IsEmpty());
}

TEST_F(GlobalEventsTest, AFailureStopsAChainUnderAMemberButNoOneUnderAText) {
    // Both kinds of key get the same four handlers: two lasting ones, then two for one use, with a
    // failing one first in each pair.
    for (const EventKey& key : {news, EventKey("news")}) {
        ZRGlobalEvent::AddEvent(key, {&an, &Friend::OnBadNews});
        ZRGlobalEvent::AddEvent(key, {&bo, &Friend::OnNews});
        ZRGlobalEvent::AddEvent(key, {&chen, &Friend::OnBadNews}, true);
        ZRGlobalEvent::AddEvent(key, {&chen, &Friend::OnNews}, true);
    }
    // An's failure keeps Bo from hearing the news, yet the handlers for one use still run, and
    // Chen's failure there does not stop the next.
    EXPECT_THAT(Dispatch(news), ElementsAre("Chen"));
    // Under a text Bo is reached in spite of An's failure.
    EXPECT_THAT(Dispatch("news"), ElementsAre("Bo", "Chen"));
    EXPECT_THAT(errors, ElementsAre("An faints", "Chen faints", "An faints", "Chen faints"));
}

TEST_F(GlobalEventsTest, UnderATextEachStandsOnce) {
    // The second AddEvent under a text leaves a log line and adds nothing, unlike under an enum
    // member.
    for (int i = 0; i < 2; ++i) ZRGlobalEvent::AddEvent("news", {&an, &Friend::OnNews});
    EXPECT_EQ(engine::LastLogLines(1)[0].message, "already existing EventType: news");
    EXPECT_THAT(Dispatch("news"), ElementsAre("An"));
}

// Ends somebody who would have been next, or the whole event.
struct Bandit : Listener {
    // Owned here, so that a handler can end the victim's life in the middle of a dispatch that has
    // yet to reach it.
    std::unique_ptr<Friend> victim = std::make_unique<Friend>("the victim");

    void OnNews(const Values&) { victim.reset(); }
    // The first argument names the event to remove, which may be the one being dispatched.
    void OnNewsOfLoot(const Values& args) { ZRGlobalEvent::RemoveEvent(args[0].As<std::string>()); }
};

TEST_F(GlobalEventsTest, AHandlerMayDestroyTheOwnerOfTheNext) {
    // Four rounds, each key with lasting and with single-use handlers. The victim stands between
    // the bandit and An: it must not be called once it is gone, and An must still be reached.
    for (const EventKey& key : {news, EventKey("news")}) {
        for (bool useOnce : {false, true}) {
            Bandit bandit;
            ZRGlobalEvent::AddEvent(key, {&bandit, &Bandit::OnNews}, useOnce);
            ZRGlobalEvent::AddEvent(key, {bandit.victim.get(), &Friend::OnNews}, useOnce);
            ZRGlobalEvent::AddEvent(key, {&an, &Friend::OnNews}, useOnce);
            EXPECT_THAT(Dispatch(key), ElementsAre("An"));
            // An outlives the round. A lasting handler of his would be called again in the next
            // one and give a second line.
            ZRGlobalEvent::RemoveEvent(key);
        }
    }
    Bandit bandit;
    ZRGlobalEvent::AddEvent("loot", {&bandit, &Bandit::OnNewsOfLoot}, true);
    ZRGlobalEvent::AddEvent("loot", {&an, &Friend::OnNews}, true);
    // Removing the whole event from within also silences those who were still waiting in the
    // chain, though An himself is alive.
    EXPECT_THAT(Dispatch("loot", {"loot"}), IsEmpty());
    EXPECT_THAT(errors, IsEmpty());
}

struct Guest : Listener {
    // Adds a handler to the very event that is being dispatched.
    void OnArrival(const Values&) { ZRGlobalEvent::AddEvent("arrival", {this, &Guest::OnWelcome}, true); }
    void OnWelcome(const Values&) { Note("welcome"); }
};

TEST_F(GlobalEventsTest, WhoComesToAnEventUsedOnceStillHearsIt) {
    Guest guest;
    ZRGlobalEvent::AddEvent("arrival", {&guest, &Guest::OnArrival}, true);
    // The handler added on the way is called in the same dispatch and used up by it, so the second
    // dispatch finds nobody.
    EXPECT_THAT(Dispatch("arrival"), ElementsAre("welcome"));
    EXPECT_THAT(Dispatch("arrival"), IsEmpty());
}

struct Duel {
    std::string winner;
};
struct Gossip : Listener {
    // A typed handler gets the object itself and, beside it, the same kind of argument list as the
    // other events.
    void OnDuel(const Duel& duel, const Values& args) {
        Note(duel.winner + " won " + args[0].As<std::string>());
    }
};

TEST_F(GlobalEventsTest, AnObjectOfAClassIsAnEventToo) {
    Gossip gossip;
    ZRGlobalEvent::AddTypeEvent<Duel>({&gossip, &Gossip::OnDuel});
    // One lasting and one single-use registration of the same handler: the horse is heard of
    // twice, the sword once, and nothing after the removal.
    ZRGlobalEvent::AddTypeEvent<Duel>({&gossip, &Gossip::OnDuel}, true);
    ZRGlobalEvent::DispatchTypeEvent(Duel{"An"}, {"a horse"});
    ZRGlobalEvent::DispatchTypeEvent(Duel{"Bo"}, {"a sword"});
    ZRGlobalEvent::RemoveTypeEvent<Duel>({&gossip, &Gossip::OnDuel});
    ZRGlobalEvent::DispatchTypeEvent(Duel{"Chen"}, {"nothing"});
    EXPECT_THAT(diary, ElementsAre("An won a horse", "An won a horse", "Bo won a sword"));
}

struct Host : Listener {
    void OnDuel(const Duel& duel) { Note("the host thanks " + duel.winner); }
    void OnFaint(const Duel&) { throw Error("the host faints"); }
};

TEST_F(GlobalEventsTest, AMessageReachesAllWhoStillListen) {
    auto host = std::make_unique<Host>();
    Host heir;
    Listen(host.get(), &Host::OnFaint);
    Listen(host.get(), &Host::OnDuel);
    Listen(&heir, &Host::OnDuel);
    Tell(Duel{"An"});
    // The failing handler comes first, and those behind it are still called.
    EXPECT_THAT(errors, ElementsAre("the host faints"));
    // With the host both of his handlers go, the failing one too, so Bo is thanked by the heir
    // alone.
    host.reset();
    Tell(Duel{"Bo"});
    EXPECT_THAT(diary, ElementsAre("the host thanks An", "the host thanks An", "the host thanks Bo"));
}

}  // namespace
}  // namespace Vellmoor
