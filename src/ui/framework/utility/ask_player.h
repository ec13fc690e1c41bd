// A question with up to three buttons, for a routine that goes on with what the player chose:
//     auto choice = co_await AskPlayer("是否覆盖该档案？", {"是", "否"});
//     if (choice != 0) co_return;
// The answer is empty when the question went away unanswered: he wanted neither, or the game left for another
// place.
#pragma once

#include <string>

#include "engine/loop/completion.h"

namespace Vellmoor {

struct Choices {
    std::string first = "确定", second;
    std::string neither;  // leaves the question without an answer
};

engine::CompletionOf<std::optional<int>> AskPlayer(const std::string& question, const Choices& choices = {});

// One line of text that may be written. Empty also when the player wants none.
engine::CompletionOf<std::optional<std::string>> AskPlayerForText(const std::string& title,
                                                                  const std::string& suggestion = "");

}  // namespace Vellmoor
