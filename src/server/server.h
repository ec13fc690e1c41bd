// The server that the game plays against: index and game server in one, for one player on his own machine or
// for many over the network. It works from its construction to its end.
//     server::Server server({.dataFile = folder + "/server.db", .gameVersion = "1.2.0"});
// Each client has a thread of its own that answers its requests one after the other. What it may touch
// depends on its login alone (actions/), what is kept lies in data/, what travels is written and read in
// wire/.
//
// In a test, `TestServer server;` (tests/server/test_server.h) runs one on a free port, stops and starts it
// again, and tells what clients have asked for. `ServerProcess` (tests/server/server_process.h) starts the
// program as a game does for its own player, and can be killed. The log has a line for each request.
#pragma once

#include <atomic>
#include <list>
#include <memory>
#include <string>

#include "server/clients/turns.h"
#include "server/settings.h"
#include "server/wire/listener.h"
#include "util/tasks/kt_thread.h"

namespace Vellmoor::server {

struct Action;
struct Client;
struct FrameHead;
struct Hall;

class Server {
  public:
    // Raises an error when it can't listen there or has no data file.
    explicit Server(Settings settings);
    ~Server();
    Server(const Server&) = delete;

    std::string Address() const { return listener_.Address(); }
    std::string PublicKey() const;  // for the settings of its players
    Hall& GetHall() const { return *hall_; }

  private:
    struct Visitor;

    void Welcome();
    void Serve(const std::shared_ptr<Client>& client);
    Turn WaitForATurn(const Client& client, const FrameHead& head, const Action* action);
    Turn WaitForAGuess(const Client& client);
    std::string Answer(const std::shared_ptr<Client>& client, std::string frame);

    const std::unique_ptr<Hall> hall_;
    const Listener listener_;
    std::atomic<bool> ends_ = false;
    Turns quickOnes_, largeOnes_, passwords_;
    std::list<Visitor> visitors_;
    KTThread welcoming_;  // the last, for it uses the others
};

}  // namespace Vellmoor::server
