// One request on its way through the server, and what the server has to answer it with.
#pragma once

#include <memory>

#include "server/clients/client.h"
#include "server/clients/seats.h"
#include "server/clients/sessions.h"
#include "server/data/accounts.h"
#include "server/data/roles.h"
#include "server/data/saves.h"
#include "server/settings.h"
#include "server/wire/reply.h"
#include "server/wire/request.h"
#include "util/pack/rsa_key.h"

namespace Vellmoor::server {

// Shared by all clients.
struct Hall {
    explicit Hall(Settings told);

    const Settings settings;
    DataFile data;
    const RsaKey key;
    Accounts accounts{data};
    Roles roles{data};
    Saves saves{data};
    Sessions sessions;
    Seats seats;
};

struct Visit {
    Hall& hall;
    const std::shared_ptr<Client>& client;
    const int64_t account;  // that has logged in, if any; never one that the request names
    const Request& request;
    Reply& reply;
};

}  // namespace Vellmoor::server
