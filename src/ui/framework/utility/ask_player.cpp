#include "ui/framework/utility/ask_player.h"

#include "app/core/requests/reply.h"
#include "ui/framework/utility/ui_utility.h"

namespace Vellmoor {

engine::CompletionOf<std::optional<int>> AskPlayer(const std::string& question, const Choices& choices) {
    Reply<int> reply;
    UIUtility::OpenSystemPopUpPanel2TwoSelect(
        question, choices.first, choices.second, [reply] { reply.Send(0); }, [reply] { reply.Send(1); });
    return reply.Awaited();
}

}  // namespace Vellmoor
