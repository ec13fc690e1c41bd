// What every service of the back end answers, so that its keeper can see whether it lives.
#pragma once

#include "backend/service_attrs.h"
#include "base/fields.h"

namespace Vellmoor {

struct Echo : IReturn<Echo> {
    static constexpr RouteAttribute route{"/Echo"};
    FIELD(Text, Message);
};

struct EchoLog {
    static constexpr PrimaryKeyAttribute primaryKey{"Id"};
    FIELD(int64_t, Id);  // given by the platform, in rising order
    FIELD(Text, Message);
};

struct CheckAuthStatus : IReturn<Text> {
    static constexpr RouteAttribute route{"/Default/CheckAuthStatus"};
    static constexpr AuthenticateAttribute authenticate{};
};

}  // namespace Vellmoor
