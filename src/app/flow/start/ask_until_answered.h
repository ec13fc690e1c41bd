// Questions to a server without whose answer the start can't go on:
//     co_await AskUntilAnswered([](const ServerAnswer& answer) {
//         ServerTools::ConnectIndexServer([answer](int result) { answer(result == 0); });
//     });
// Where no good answer comes in time, the player is told and can ask again. The first good one counts, to
// whichever question, and takes that pop-up away; all that come later come to nothing.
#pragma once

#include <functional>

#include "engine/loop/routine.h"

namespace Vellmoor {

using ServerAnswer = std::function<void(bool isGood)>;

// An error of the question is a bad answer.
engine::Routine AskUntilAnswered(std::function<void(const ServerAnswer& answer)> ask, double patience = 2);

}  // namespace Vellmoor
