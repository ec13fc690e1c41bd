// What a domain asks for is answered by a window that it doesn't know.
#include "ui/framework/utility/ask_player.h"
#include "ui/framework/windows.h"
#include "ui/framework/windows/window.h"

namespace Vellmoor {
namespace {

// The Answer type decides what the asker gets: here an optional string, empty if the window closes
// without a choice.
struct PickGuest {
    using Answer = std::string;
    std::string guest;
};
// With void there is nothing to hand over, and the request only tells when it is done.
struct ShowInn {
    using Answer = void;
};

class UIPickGuestWin final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UIPickGuestWin);

    void Bind(const PickGuest& asked, const ReplyTo<PickGuest>& reply) {
        guestBtn->GetNode().GetBelow<Label>()->SetText(asked.guest);
        // The copy of reply and asked is needed because both are references that end with Bind,
        // while the click comes later.
        WhileInUse(guestBtn->clicked, [=, this] { CloseWith(reply, asked.guest); });
        // Closing without the reply ends the request too, but with no answer.
        WhileInUse(closeBtn->clicked, [this] { Close(); });
    }

  private:
    FIELD(Handle<Button>, guestBtn);
    FIELD(Handle<Button>, closeBtn);
};

class WindowRequests : public Windows, public Listener {
  protected:
    WindowRequests() {
        files["Assets/PickGuest.xml"] = R"(
            <UIPickGuestWin at="fill"><Column>
                <Button name="guestBtn" text="?"/><Button name="closeBtn" text="告辞"/>
            </Column></UIPickGuestWin>)";
        // One window serves both requests, though its Bind takes only PickGuest.
        AddWindow<UIPickGuestWin>("Assets/PickGuest.xml").Answers<PickGuest>().Answers<ShowInn>();
    }
    void AskFor(const std::string& guest) {
        // An empty answer is noted as "none", so each request leaves exactly one entry, however it
        // ends.
        Ask(this, PickGuest{guest}, [this](auto chosen) { heard.push_back(chosen.value_or("none")); });
    }

    std::vector<std::string> heard;
};

TEST_F(WindowRequests, EndWithAnAnswerOrWithTheWindow) {
    AskFor("李慕白");
    ClickOn(*Manager().GetUI<UIPickGuestWin>(), "guestBtn");
    Pass(0);
    EXPECT_FALSE(Manager().GetUI<UIPickGuestWin>());

    AskFor("俞秀莲");
    ClickOn(*Manager().GetUI<UIPickGuestWin>(), "closeBtn");
    Pass(0);
    AskFor("玉娇龙");
    // There is one window for both, so the new request ends the one before it with "none".
    // DestroyAllUI then ends this one in the same way, which makes three after the single real
    // answer.
    AskFor("罗小虎");  // takes the window from her
    Pass(0);
    Manager().DestroyAllUI();
    Pass(0);
    EXPECT_THAT(heard, testing::ElementsAre("李慕白", "none", "none", "none"));
}

TEST_F(WindowRequests, WithoutAnAnswerEndWhenTheWindowHasClosed) {
    auto shown = Ask(ShowInn{});
    Pass(0);
    EXPECT_FALSE(shown.IsDone());
    Manager().CloseUI<UIPickGuestWin>();
    EXPECT_TRUE(shown.IsDone());
}

// The routine holds choices by reference across its pauses, so the vector must live until the
// routine has ended.
engine::Routine AskAll(std::vector<std::optional<int>>& choices) {
    choices.push_back(co_await AskPlayer("是否覆盖该档案？", {"是", "否"}));
    choices.push_back(co_await AskPlayer("真的？", {"是", "否"}));
    choices.push_back(co_await AskPlayer("已存档。"));
}

TEST_F(WindowRequests, TheQuestionsOfARoutineComeOneAfterTheOther) {
    std::vector<std::optional<int>> choices;
    auto asking = engine::StartRoutine(AskAll(choices));
    // The number in the answer is the place of the caption: button1 gives 0 and button2 gives 1.
    // Each Pass(0) lets the routine go on to its next question.
    for (const char* button : {"button1", "button2"}) {
        ClickOn(*Manager().GetUI("UISystemPopUpTipsPanel"), button);
        Pass(0);
    }
    ASSERT_TRUE(asking.IsRunning());
    // The third question is still open. Closing its window answers it with nullopt, so the routine
    // runs to its end instead of hanging.
    Manager().CloseAllUI(false);
    Pass(0);
    EXPECT_THAT(choices, testing::ElementsAre(0, 1, std::nullopt));
    EXPECT_FALSE(asking.IsRunning());
}

TEST_F(WindowRequests, AskForATextOrNone) {
    auto name = AskPlayerForText("请输入姓名", "沈映雪");
    ClickOn(*Manager().GetUI("UITextInputPopUpWin"), "confirmBtn");
    // The result is there right after the click, with no frame in between; the given name counts
    // as the text if nothing is typed.
    EXPECT_EQ(name.Result(), "沈映雪");
    auto other = AskPlayerForText("请输入姓名");
    ClickOn(*Manager().GetUI("UITextInputPopUpWin"), "cancelBtn");
    EXPECT_EQ(other.Result(), std::nullopt);
}

}  // namespace
}  // namespace Vellmoor
