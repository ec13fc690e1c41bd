#include "app/flow/start/ask_until_answered.h"

#include "engine/loop/clock.h"
#include "engine/platform/log.h"
#include "log/game_debug.h"
#include "online/session/net.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/framework/popups/ui_system_pop_up_tips_panel.h"

namespace Vellmoor {

using engine::Routine;
using engine::Until;

namespace {

struct Question {
    int timesAsked = 0;
    bool isAnswered = false;
    bool isRefused = false;  // the last time
    bool isRepeated = false;
};
using QuestionRef = std::shared_ptr<Question>;

// An answer to an earlier question may still be good, but a bad one says nothing about the last one.
ServerAnswer AnswerTo(const QuestionRef& question) {
    return [question, number = ++question->timesAsked](bool isGood) {
        if (isGood) question->isAnswered = true;
        if (!isGood && number == question->timesAsked) question->isRefused = true;
    };
}

Routine WaitForAnswer(QuestionRef question, double patience) {
    constexpr double shortestTry = 0.8;  // the player has to see that it was tried again
    double begun = engine::TheClock().RealSeconds();
    co_await Until([=] {
        double waited = engine::TheClock().RealSeconds() - begun;
        return question->isAnswered || waited >= (question->isRefused ? shortestTry : patience);
    });
}

// Whatever else the player is being told comes first.
Routine OfferToAskAgain(QuestionRef question) {
    auto& windows = ZRUIManager::Instance();
    co_await Until(
        [&, question] { return question->isAnswered || !windows.GetUI<UISystemPopUpTipsPanelLocalRes>(); });
    if (question->isAnswered) co_return;

    GameDebug::Log("无法连接网络");
    if (Net::Instance()) Net::Instance()->HideLoading();  // from now on the game waits for the player
    question->isRepeated = false;
    auto& popUp = windows.OpenUI<UISystemPopUpTipsPanelLocalRes>();
    popUp.InitPopupUp("无法连接网络，请检测网络状态！", "重试", "",
                      [question] { question->isRepeated = true; }, {});
    co_await Until([question] { return question->isAnswered || question->isRepeated; });
    if (!question->isRepeated) windows.CloseUI<UISystemPopUpTipsPanelLocalRes>();
}

}  // namespace

Routine AskUntilAnswered(std::function<void(const ServerAnswer&)> ask, double patience) {
    auto question = std::make_shared<Question>();
    for (;;) {
        question->isRefused = false;
        auto answer = AnswerTo(question);
        if (!engine::Guarded("a question to the server", [&] { ask(answer); })) answer(false);
        co_await WaitForAnswer(question, patience);
        if (!question->isAnswered) co_await OfferToAskAgain(question);
        if (question->isAnswered) co_return;
        GameDebug::Log("重新尝试连接网络");
    }
}

}  // namespace Vellmoor
