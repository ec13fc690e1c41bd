// What the server tells a client: a head that names the request and says how it went, and the fields of the
// answer one behind the other.
#pragma once

#include <chrono>
#include <cstdint>
#include <string>
#include <string_view>

#include "base/errors.h"

namespace Vellmoor {
class TDES;
}

namespace Vellmoor::server {

// How a request can fail, as clients know it.
enum class RefusalCode : int32_t {
    GeneralError = 10000,
    NeedLogIn = 10001,
    ParamError = 10003,
    ReplacedByNewLogin = 10004,
};

class Refusal : public Error {
  public:
    Refusal(RefusalCode code, const std::string& message) : Error(message), Code(code) {}
    RefusalCode Code;
};

class Reply {
  public:
    // A push answers no request: its number is 0.
    Reply(int32_t msgId, int32_t actionId) : msgId_(msgId), actionId_(actionId) {}

    Reply& Int(int32_t number);
    Reply& Long(int64_t number);
    Reply& Text(std::string_view text);
    // The answer that takes this one's place.
    Reply Refused(const Refusal& refusal) const;

    // Enciphered when there is a cipher.
    std::string Frame(const TDES* cipher) const;

  private:
    std::chrono::steady_clock::time_point begin_ = std::chrono::steady_clock::now();
    int32_t msgId_, actionId_;
    int32_t error_ = 0;
    std::string description_, body_;
};

}  // namespace Vellmoor::server
