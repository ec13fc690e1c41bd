/*
 * Swaps the account's weak entry under the lock and pushes the news to the client that lost it
 * after the lock is released, so nobody else's login waits for that push.
 */
#include "server/clients/seats.h"

#include "server/clients/client.h"
#include "server/wire/reply.h"

namespace Vellmoor::server {

namespace {

constexpr int32_t broadcast = 2001;
constexpr int32_t loggedInElsewhere = 1;

}  // namespace

void Seats::Take(int64_t account, const std::shared_ptr<Client>& client) {
    std::shared_ptr<Client> previous;
    {
        std::lock_guard guard(lock_);
        // A client that logs in again to its own account loses its entry here, so the exchange
        // finds nobody and it isn't told that it replaced itself.
        Free(*client);
        previous = std::exchange(seats_[account], client).lock();
        if (previous != nullptr) {
            // With account 0, a later Leave by the replaced client erases nothing and the
            // newcomer's entry stays.
            previous->account = 0;
            previous->isReplaced = true;
        }
        client->account = account;
        client->isReplaced = false;
    }
    if (previous == nullptr) return;
    Reply news(0, broadcast);
    previous->Push(news.Text("您的帐号已在其它地方登录，请重新登录！").Int(loggedInElsewhere));
}

void Seats::Leave(Client& client) {
    std::lock_guard guard(lock_);
    Free(client);
    client.account = 0;
}

void Seats::Free(const Client& client) {
    if (client.account != 0) seats_.erase(client.account);
}

}  // namespace Vellmoor::server
