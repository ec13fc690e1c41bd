// One request on its way through the server.
#pragma once

#include <memory>

#include "server/actions/hall.h"
#include "server/clients/client.h"
#include "server/wire/reply.h"
#include "server/wire/request.h"

namespace Vellmoor::server {

struct Visit {
    Hall& hall;
    const std::shared_ptr<Client>& client;
    const int64_t account;  // that has logged in, if any; never one that the request names
    const Request& request;
    Reply& reply;
};

}  // namespace Vellmoor::server
