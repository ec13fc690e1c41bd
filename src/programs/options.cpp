/*
 * Reads the command line as pairs of a name and a value. The data folder and the seed take effect
 * while the loop runs, so they stay set even if a later option raises an error. The size is
 * returned, and the server's settings are stored after the loop.
 */
#include "programs/options.h"

#include <string_view>

#include "base/errors.h"
#include "base/numbers.h"
#include "base/random.h"
#include "engine/platform/files.h"
#include "engine/platform/settings.h"
#include "online/servers/player_server.h"

namespace Vellmoor {

namespace {

void TakeSize(std::string_view text, ProgramOptions& options) {
    // Without an x the height stays empty and raises the error: "800x600" is taken, "800" is not.
    // The options change only once both numbers have passed.
    auto cross = text.find('x');
    auto width = ParseInt(text.substr(0, cross));
    auto height = cross == std::string_view::npos ? std::nullopt : ParseInt(text.substr(cross + 1));
    if (!width || !height || *width < 100 || *height < 100) throw FormatError("--size takes WIDTHxHEIGHT");
    options.width = *width;
    options.height = *height;
}

}  // namespace

ProgramOptions ProgramOptions::Take(int count, char** words) {
    ProgramOptions options;
    // Optional, so that an option that wasn't given leaves the stored setting alone.
    std::optional<std::string> server, serverKey;
    for (int i = 1; i < count; i += 2) {
        std::string_view name = words[i];
        // A name at the very end has no partner, and reading one would go past the words.
        if (i + 1 >= count) throw FormatError(std::string(name) + " wants a value");
        std::string_view value = words[i + 1];
        if (name == "--data") {
            engine::SetDataFolder(std::string(value));
        } else if (name == "--seed") {
            auto seed = ParseLong(value);
            if (!seed) throw FormatError("--seed takes a number");
            SharedRandom().Seed(static_cast<uint64_t>(*seed));
        } else if (name == "--size") {
            TakeSize(value, options);
        } else if (name == "--server") {
            server = value;
        } else if (name == "--server-key") {
            serverKey = value;
        } else {
            throw FormatError("unknown option " + std::string(name));
        }
    }
    // In the data folder, which may stand behind them.
    if (server) engine::Settings().Set(PlayerServer::INDEXSERVER_ADDR, *server);
    if (serverKey) engine::Settings().Set(PlayerServer::SERVER_PUBLIC_KEY, *serverKey);
    return options;
}

}  // namespace Vellmoor
