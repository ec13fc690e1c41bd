// What a request of the back end says about itself, next to its fields:
//     struct GetRoomList : IReturn<GetRoomListResponse> {
//         static constexpr RouteAttribute route{"/Room/GetAll"};
//         static constexpr AuthenticateAttribute authenticate{};
// Whoever sends it takes the address and the answer's class from there, and so does whoever answers.
#pragma once

#include <string_view>

namespace Vellmoor {

struct RouteAttribute {
    std::string_view Path;   // "/KeyValue/{Key}": the request's own field of that name stands in it
    std::string_view Verbs;  // any, where none is named
    std::string_view Summary, Notes;
    int Priority = 0;
};

// Only for who has logged in, and shows it by his bearer token.
struct AuthenticateAttribute {};

// How a record is stored by the platform.
struct PrimaryKeyAttribute {
    std::string_view field;
};
struct CustomFieldAttribute {
    std::string_view field;
    std::string_view Sql;
};

template <class T>
struct IReturn {
    using Response = T;
};
struct IReturnVoid {
    using Response = void;
};

}  // namespace Vellmoor
