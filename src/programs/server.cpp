// The server of the game: `vellmoor-server --data DIR --listen ADDRESS:PORT`. It prints the address and the
// public key that its players put into their settings, and may be killed at any moment. Where players reach
// it by another address, behind a forwarded port or in a container, `--public HOST:PORT` tells them. With
// `--local` a game runs it for its own player: it reads an account and a password, one a line, from its
// standard input, and ends when that input closes. It listens on the socket that `--socket NUMBER` hands
// over, or takes a free port. `--web ADDRESS:PORT` opens its HTTP side, which such a game never has, and with
// `--rooms` players can try their way to it out there: over HTTP they ask for a room, and enter it over UDP.
// `--patches FOLDER` hands out what `vellmoor-pack --publish` has listed there, and with VELLMOOR_LOG_KEY in
// its environment it keeps the log lines of games that have the same key.
#include <sys/resource.h>
#include <sys/stat.h>
#include <unistd.h>

#include <cstdio>
#include <iostream>

#include "base/numbers.h"
#include "base/process_wide.h"
#include "engine/platform/files.h"
#include "engine/platform/log.h"
#include "engine/platform/sql.h"
#include "env/game_settings.h"
#include "persist/tables/pack_key.h"
#include "server/data/data_file.h"
#include "server/rooms/room_server.h"
#include "server/server.h"
#include "server/web/log_routes.h"
#include "server/web/patch_routes.h"
#include "server/web/platform_routes.h"
#include "server/web/room_routes.h"
#include "server/web/upload_routes.h"
#include "util/pack/net_utils_g.h"

namespace Vellmoor {
namespace {

struct Options {
    bool isLocal = false, namesFolder = false;
    server::Settings settings;
    std::optional<IPEndPoint> web;
    bool hasRooms = false;

    static Options Take(int count, char** words) {
        Options options;
        for (int i = 1; i < count; ++i) {
            std::string name = words[i];
            if (name == "--local") {
                options.isLocal = true;
                options.settings.port = 0;
                continue;
            }
            if (name == "--rooms") {
                options.hasRooms = true;
                continue;
            }
            if (++i == count) throw FormatError(name + " wants a value");
            if (name == "--data") {
                engine::SetDataFolder(words[i]);
                options.namesFolder = true;
            } else if (name == "--listen") {
                auto place = NetUtilsG::CreateIPEndPoint(words[i], false);
                options.settings.address = place->address;
                options.settings.port = place->port;
            } else if (name == "--public") {
                options.settings.publicAddress = PublicAddress(words[i]);
            } else if (name == "--patches") {
                options.settings.patchFolder = words[i];
            } else if (name == "--web") {
                options.web = NetUtilsG::CreateIPEndPoint(words[i], false);
            } else if (name == "--socket") {
                options.settings.socket = ParseInt(words[i]).value_or(-1);
            } else {
                throw FormatError("unknown option " + name);
            }
        }
        return options;
    }

    // A game takes the port from behind the first colon.
    static std::string PublicAddress(const std::string& text) {
        auto colon = text.find(':');
        auto port = colon == text.npos ? std::nullopt : ParseInt(text.substr(colon + 1));
        if (colon == 0 || !port || *port < 1 || *port > 65535) throw FormatError("--public wants HOST:PORT");
        return text;
    }
};

std::unique_ptr<server::Server> StartWithNewFile(const server::Settings& settings) {
    try {
        return std::make_unique<server::Server>(settings);
    } catch (const engine::BrokenSqlFile&) {
        engine::PutSqlFileAside(settings.dataFile);
        return std::make_unique<server::Server>(settings);
    }
}

// A data file that many players share is worth mending. One player would only be kept from his game by a file
// that is broken, a full disk or a folder that he may not write to.
std::unique_ptr<server::Server> Start(server::Settings settings, bool isLocal) {
    if (!isLocal) return std::make_unique<server::Server>(settings);
    try {
        return StartWithNewFile(settings);
    } catch (const engine::SqlError& error) {
        engine::LogError(error.what());
        settings.dataFile = server::DataFile::none;
        return std::make_unique<server::Server>(settings);
    }
}

// What the server offers beside the game, over HTTP and on the UDP port of the same number.
class WebSide {
  public:
    WebSide(const Options& options, server::Hall& hall) {
        if (options.isLocal || !options.web) return;
        auto [address, port] = *options.web;
        if (options.hasRooms) {
            const auto& publicAddress = options.settings.publicAddress;
            auto publicHost = publicAddress.substr(0, publicAddress.find(':'));
            rooms_.emplace(address, port, engine::DataFolder() + "/rooms");
            port = rooms_->Port();
            Add(reports_.Routes());
            Add({server::RoomRoute(*rooms_, publicHost)});
            Add(server::PlatformRoutes(hall, *rooms_, publicHost));
        }
        if (!options.settings.patchFolder.empty()) Add(server::PatchRoutes(options.settings.patchFolder));
        if (const char* key = std::getenv("VELLMOOR_LOG_KEY")) {
            auto pair = AccessKey::From(key);
            if (!pair) throw FormatError("VELLMOOR_LOG_KEY wants NAME:KEY");
            logLines_.emplace(engine::DataFolder() + "/logs.db");
            Add(server::LogRoutes(*logLines_, *pair));
        }
        web_.emplace(address, port, std::move(routes_));
        std::cout << "web " << web_->Address() << std::endl;
    }

  private:
    void Add(const std::vector<server::WebRoute>& routes) {
        routes_.insert(routes_.end(), routes.begin(), routes.end());
    }

    std::vector<server::WebRoute> routes_;
    std::optional<server::LogLines> logLines_;
    std::optional<server::RoomServer> rooms_;
    server::Reports reports_{engine::DataFolder() + "/reports"};
    std::optional<server::WebServer> web_;
};

// Each player takes one, and systems allow a thousand unless they are asked for more.
void AllowManyOpenFiles() {
    rlimit limit{};
    getrlimit(RLIMIT_NOFILE, &limit);
    limit.rlim_cur = limit.rlim_max;
    setrlimit(RLIMIT_NOFILE, &limit);
}

void Run(int count, char** words) {
    umask(077);  // what players save and how they log in is nobody else's business
    auto options = Options::Take(count, words);
    // What its own player saves on this machine is no part of a server for many, unless they are told so.
    if (!options.isLocal && !options.namesFolder)
        engine::SetDataFolder(engine::DataFolder() + "/open-server");
    options.settings.dataFile = engine::DataFolder() + "/server.db";
    options.settings.gameVersion = GameSettings::GAME_VERSION;
    if (options.isLocal) {
        auto& owner = options.settings.owner;
        if (!std::getline(std::cin, owner.account) || !std::getline(std::cin, owner.password)) return;
    } else {
        options.settings.packKey = PackKey();  // the player's own game has it already
        AllowManyOpenFiles();
    }
    auto server = Start(options.settings, options.isLocal);
    const auto& publicAddress = options.settings.publicAddress;
    std::cout << "address " << (publicAddress.empty() ? server->Address() : publicAddress) << "\nkey "
              << server->PublicKey() << std::endl;
    const WebSide web(options, server->GetHall());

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
