// One action as the game asks for it: its number, what it is given, and what becomes of the answer.
#pragma once

#include <cstdint>
#include <functional>
#include <string>

#include "base/errors.h"
#include "net/actions/action_values.h"
#include "net/wire/error_code.h"

namespace Vellmoor {

using ActionCallback = std::function<void(const ActionResult& result)>;
using ActionErrorCallback = std::function<void(ErrorCode code, const std::string& message)>;

struct ActionRequest {
    static constexpr int32_t TIMEOUTMS_NOT_SET = -1;  // then the context's default holds

    int32_t actionId = 0;
    ActionParam param;
    ActionCallback callback;
    ActionErrorCallback errorCallback;
    int32_t timeoutMS = TIMEOUTMS_NOT_SET;
    bool showLoading = true;  // while it is queued
};

// Thrown by a callback that turns the answer down (a wrong signature, another player's token): the request
// has failed after all, and its error callback is told so.
class AnswerRefused : public Error {
  public:
    using Error::Error;
};

}  // namespace Vellmoor
