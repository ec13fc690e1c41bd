/*
 * Makes the pop-ups, which answer by callback, into something a coroutine can await. Each function
 * creates a typed reply, gives copies of it to the window's callbacks and returns what the reply
 * will complete.
 */
#include "ui/framework/utility/ask_player.h"

#include "app/core/requests/reply.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/framework/popups/ui_text_input_pop_up_win.h"
#include "ui/framework/utility/ui_utility.h"

namespace Vellmoor {

namespace {

// Only names the type of the answer for ReplyTo; it carries no data.
struct Choose {
    using Answer = int;
};
struct Write {
    using Answer = std::string;
};

}  // namespace

engine::CompletionOf<std::optional<int>> AskPlayer(const std::string& question, const Choices& choices) {
    ReplyTo<Choose> reply;
    // The first button answers 0 and the second 1. The word for neither has no callback, so
    // leaving sends nothing.
    UIUtility::OpenSystemPopUpPanel2TwoSelect(
        question, choices.first, choices.second, [reply] { reply.Send(0); }, [reply] { reply.Send(1); },
        choices.neither);
    return reply.Awaited();
}

engine::CompletionOf<std::optional<std::string>> AskPlayerForText(const std::string& title,
                                                                  const std::string& suggestion) {
    ReplyTo<Write> reply;
    ZRUIManager::Instance().OpenUI<UITextInputPopUpWin>().Bind(
        title, suggestion, [reply](const std::string& text) { reply.Send(text); }, {});
    return reply.Awaited();
}

}  // namespace Vellmoor
