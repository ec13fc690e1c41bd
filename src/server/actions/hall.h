// What all clients of a server share: its settings and key, its data, and who is there.
#pragma once

#include "server/clients/guesses.h"
#include "server/clients/seats.h"
#include "server/clients/sessions.h"
#include "server/data/accounts.h"
#include "server/data/roles.h"
#include "server/data/saves.h"
#include "server/settings.h"
#include "util/pack/rsa_key.h"

namespace Vellmoor::server {

struct Hall {
    explicit Hall(Settings told);

    const Settings settings;
    DataFile data;
    const RsaKey key;
    Accounts accounts{data, settings};
    Allowance allowance{data, settings.largestAccount};
    Roles roles{data, allowance};
    Saves saves{data, allowance};
    Sessions sessions;
    Seats seats;
    Guesses guesses;
};

}  // namespace Vellmoor::server
