#include "server/clients/client.h"

#include "server/wire/reply.h"

namespace Vellmoor::server {

// Whoever doesn't take the news now learns of it when he connects again.
void Client::Push(const Reply& news) {
    if (!socket.Push(news.Frame(Cipher()))) socket.Break();
}

}  // namespace Vellmoor::server
