// What the server knows of one connected client. The client's own thread works with it; others only push.
#pragma once

#include <atomic>
#include <cstdint>

#include "server/wire/client_socket.h"
#include "util/pack/tdes.h"

namespace Vellmoor::server {

class Reply;

struct Client {
    explicit Client(int number) : socket(number) {}

    const TDES* Cipher() const { return cipher.HasKey() ? &cipher : nullptr; }
    // Nobody has logged in yet.
    bool IsStranger() const { return account == 0 && !isReplaced; }
    void Push(const Reply& news);

    ClientSocket socket;
    TDES cipher;  // has a key once the session has begun
    // Whose data it may touch; 0 before the login.
    std::atomic<int64_t> account = 0;
    std::atomic<bool> isReplaced = false;  // another one has logged in with its account
};

}  // namespace Vellmoor::server
