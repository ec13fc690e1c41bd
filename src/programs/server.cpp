// The server of the game: `vellmoor-server --data DIR --listen ADDRESS:PORT`. It prints the address and the
// public key that its players put into their settings, and may be killed at any moment.
// With `--local` a game runs it for its own player: it reads an account and a password, one a line, from its
// standard input, takes a free port, and ends when that input closes.
#include <sys/stat.h>
#include <unistd.h>

#include <cstdio>
#include <iostream>

#include "base/process_wide.h"
#include "boot/env/game_settings.h"
#include "engine/platform/files.h"
#include "engine/platform/sql.h"
#include "persist/tables/pack_key.h"
#include "server/server.h"
#include "util/pack/net_utils_g.h"

namespace Vellmoor {
namespace {

struct Options {
    bool isLocal = false;
    server::Settings settings;

    static Options Take(int count, char** words) {
        Options options;
        for (int i = 1; i < count; ++i) {
            std::string name = words[i];
            if (name == "--local") {
                options.isLocal = true;
                options.settings.port = 0;
                continue;
            }
            if (++i == count) throw FormatError(name + " wants a value");
            if (name == "--data") {
                engine::SetDataFolder(words[i]);
            } else if (name == "--listen") {
                auto place = NetUtilsG::CreateIPEndPoint(words[i], false);
                options.settings.address = place->address;
                options.settings.port = place->port;
            } else {
                throw FormatError("unknown option " + name);
            }
        }
        return options;
    }
};

std::unique_ptr<server::Server> Start(const Options& options) {
    try {
        return std::make_unique<server::Server>(options.settings);
    } catch (const engine::BrokenSqlFile&) {
        // Many players' accounts are worth mending. One player would only be kept from his game.
        if (!options.isLocal) throw;
        engine::PutSqlFileAside(options.settings.dataFile);
        return std::make_unique<server::Server>(options.settings);
    }
}

void Run(int count, char** words) {
    umask(077);  // what players save and how they log in is nobody else's business
    auto options = Options::Take(count, words);
    options.settings.dataFile = engine::DataFolder() + "/server.db";
    options.settings.gameVersion = GameSettings::GAME_VERSION;
    if (!options.isLocal) options.settings.packKey = PackKey();  // the player's own game has it already
    auto server = Start(options);

    std::string account, password;
    if (options.isLocal && std::getline(std::cin, account) && std::getline(std::cin, password)) {
        server->SetPassword(account, password);
    }
    std::cout << "address " << server->Address() << "\nkey " << server->PublicKey() << std::endl;

    for (std::string line; options.isLocal && std::getline(std::cin, line);) {
    }
    while (!options.isLocal) pause();
}

}  // namespace
}  // namespace Vellmoor

int main(int count, char** words) {
    int exitCode = 0;
    try {
        Vellmoor::Run(count, words);
    } catch (const std::exception& error) {
        std::fprintf(stderr, "%s\n", error.what());
        exitCode = 1;
    }
    Vellmoor::ClearProcessWide();
    return exitCode;
}
