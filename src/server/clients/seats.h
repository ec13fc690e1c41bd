// Each account is played from one place at a time, or two games would save over each other: whoever logs in
// takes the seat, and the client that had it is told so and can't touch the account any more.
#pragma once

#include <cstdint>
#include <map>
#include <memory>
#include <mutex>

namespace Vellmoor::server {

struct Client;

class Seats {
  public:
    void Take(int64_t account, const std::shared_ptr<Client>& client);
    void Leave(Client& client);

  private:
    void Free(const Client& client);

    std::mutex lock_;
    std::map<int64_t, std::weak_ptr<Client>> seats_;
};

}  // namespace Vellmoor::server
