// The server's answer for a routine. Where there is none, ServerFailure comes out of the co_await:
//     auto roleId = co_await AskServer<int32_t>(&ServerTools::GetRoleIdByRoleIndex, 1);
//     auto [result, token] = co_await AskServer<std::pair<LoginResult, std::string>>(&ServerTools::Login,
//     ...);
#pragma once

#include "engine/loop/completion.h"
#include "online/session/server_tools.h"

namespace Vellmoor {

class ServerFailure : public Error {
  public:
    using Error::Error;
};

template <class Answer, class Operation, class... Arguments>
auto AskServer(Operation operation, const Arguments&... arguments) {
    std::conditional_t<std::is_void_v<Answer>, engine::Completion, engine::CompletionOf<Answer>> answer;
    operation(arguments..., answer, [answer](ErrorCode code, const std::string& message) {
        answer.Fail(std::make_exception_ptr(ServerFailure(NameOf(code) + " " + message)));
    });
    return answer;
}

}  // namespace Vellmoor
