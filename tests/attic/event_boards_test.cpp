/*
 * Checks two boards that pass events on to member functions of listeners. One goes by names and
 * fits the arguments sent to the parameters of each method; the other goes by numbers and hands
 * over the key with a list of values. The listeners write into the diary, so its order shows who
 * was reached and when.
 */
#include <gmock/gmock.h>

#include "app/core/diary.h"
#include "app/core/events/game_global_msg.h"
#include "attic/event_boards/zr_event_system.h"
#include "attic/event_boards/zr_global_event_ex.h"
#include "engine/play.h"
#include "log/game_debug.h"

namespace Vellmoor {
namespace {

using testing::ElementsAre;

class OtherEventsTest : public engine::Play {
  protected:
    OtherEventsTest() { GameDebug::SetDebugActive(true); }
    Diary& diary = TheDiary();
};

struct Market : Listener {
    void OnSold(int price, const std::string& article) { Note(article + " for " + std::to_string(price)); }
    void OnPrice(int price) { Note("price " + std::to_string(price)); }
    void OnClose() { Note("closed"); }
};

TEST_F(OtherEventsTest, ListenersTakeArgumentsOfTheirOwnTypes) {
    Market market;
    for (int i = 0; i < 2; ++i) ZRGlobalEventEX::AddMsgListener("sold", &market, &Market::OnSold);
    ZRGlobalEventEX::AddMsgListener("sold", &market, &Market::OnPrice);
    ZRGlobalEventEX::AddMsgListener(GameGlobalMsg::OnHallvarMoneyChange, &market, &Market::OnPrice);
    // OnSold was added twice and is removed once, so one registration is left and "tea for 12"
    // appears a single time.
    ZRGlobalEventEX::RemoveListener("sold", &market, &Market::OnSold);
    ZRGlobalEventEX::DispatchEvent("sold", 12, "tea");
    // With one argument OnPrice fits and OnSold does not; with two it was the other way round.
    // Each mismatch is an error of its own and does not keep the other listener from its call.
    ZRGlobalEventEX::DispatchEvent("sold", 12);
    ZRGlobalEventEX::DispatchEvent(GameGlobalMsg::OnHallvarMoneyChange, "much");
    EXPECT_THAT(diary, ElementsAre("tea for 12", "price 12"));
    EXPECT_THAT(errors, ElementsAre("发送消息错误:soldanother number of arguments",
                                    "发送消息错误:soldanother number of arguments",
                                    "发送消息错误:OnHallvarMoneyChange@wanted integer, got much"));
    ZRGlobalEventEX::AddMsgListener("close", &market, &Market::OnClose);
    ZRGlobalEventEX::DispatchEvent("close");
    ZRGlobalEventEX::RemoveAllEvnt();
    ZRGlobalEventEX::DispatchEvent("close");
    EXPECT_THAT(diary, ElementsAre("tea for 12", "price 12", "closed"));
}

// Louder is one more than Audio. The test also reaches it as 6001, since enum and number are the
// same key.
enum class AudioEvent { Muted = ZREventID::Audio, Louder };

struct Speaker : Listener {
    explicit Speaker(std::string name) : name(std::move(name)) {}
    void OnEvent(int key, const Values& param) {
        Note(name + " " + std::to_string(key));
        // Given another speaker, this one takes itself out and puts that one in, while the event
        // is still being sent.
        if (param.empty()) return;
        ZREventSystem::UnRegisterEvent(key, {this, &Speaker::OnEvent});
        ZREventSystem::RegisterEvent(key, {param[0].As<Speaker*>(), &Speaker::OnEvent});
    }
    std::string name;
};

TEST_F(OtherEventsTest, ModulesListenToNumbers) {
    Speaker left("left"), right("right"), late("late");
    EXPECT_FALSE(ZREventSystem::SendEvent(AudioEvent::Louder));
    EXPECT_TRUE(ZREventSystem::RegisterEvent(AudioEvent::Louder, {&left, &Speaker::OnEvent}));
    EXPECT_FALSE(ZREventSystem::RegisterEvent(6001, {&left, &Speaker::OnEvent}));
    EXPECT_EQ(engine::LastLogLines(1)[0].message, "Already Register Same Event:6001");
    ZREventSystem::RegisterEvent(6001, {&right, &Speaker::OnEvent});

    // Both left and right put late in, but the second attempt is a duplicate, so late is called
    // once. It then takes itself out and in again without a second call.
    ZREventSystem::SendEvent(6001, {&late});
    EXPECT_THAT(diary, ElementsAre("left 6001", "right 6001", "late 6001"))
        << "each takes itself out, and who is added meanwhile is reached";
    diary.clear();
    // Only late is still registered, which is enough for true.
    EXPECT_TRUE(ZREventSystem::SendEvent(6001));
    ZREventSystem::Instance()->UnRegister(6001);
    EXPECT_FALSE(ZREventSystem::SendEvent(6001));
}

}  // namespace
}  // namespace Vellmoor
