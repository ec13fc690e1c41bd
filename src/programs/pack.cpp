// Checks the game's content and packs it: what the game reads, and nothing else.
#include <filesystem>
#include <iostream>

#include "base/process_wide.h"
#include "content/bundles/hot_patch_tools.h"
#include "content/bundles/pack_bundles.h"
#include "content/pack_tables.h"
#include "engine/platform/files.h"
#include "engine/platform/log.h"
#include "script/commands/all_commands.h"

using namespace Vellmoor;

namespace {

constexpr char usage[] = R"(vellmoor-pack [CONTENT [PACKED]]          checks the content and packs it
vellmoor-pack --list [CONTENT]            lists its tables with their rows
vellmoor-pack --mend [CONTENT]            lists what they name that isn't there yet
vellmoor-pack --commands [WORD]           what can stand in a line of script and has to do with that word
vellmoor-pack --publish FOLDER ADDRESS    writes the lists by which games find the patch in that folder
Without folders it takes those that lie nearest to it.
)";

void Pack(const ScriptCommands& commands) {
    // The tables come first, and if they fail, the bundles aren't written at all.
    if (!PackTables(std::cerr, commands)) throw Error("nothing was packed");
    PackBundles(engine::PackageFolder(), engine::PackedFolder());
}

void Do(const std::string& order, const std::vector<std::string>& words) {
    ScriptCommands commands;
    AddAllCommands(commands);
    // This order and --commands are dealt with before the folders are set, because their words
    // aren't content folders.
    if (order == "--publish") {
        if (words.size() != 2) throw Error("--publish wants FOLDER ADDRESS");
        return HotPatchTools::GenHotPatchIndexFile(words[0], words[1]);
    }
    if (order == "--commands") return ListCommands(std::cout, commands, words.empty() ? "" : words[0]);
    if (!words.empty()) engine::SetPackageFolder(words[0]);
    if (words.size() > 1) engine::SetPackedFolder(words[1]);
    // Looks in the folder just set, or in the one found without it, and stops here before anything
    // is read or packed.
    if (!std::filesystem::exists(engine::PackageFolder() + "/tables"))
        throw Error("there are no tables in " + engine::PackageFolder());
    if (order.empty()) return Pack(commands);
    if (order == "--mend") {
        if (!ListWhatToMend(std::cout, commands)) throw Error("the game can't do without what comes first");
    } else if (order == "--list") {
        if (!ListTables(std::cout, std::cerr)) throw Error("not all rows could be read");
    } else {
        // Reached by an order that none of the branches knows; the usage text itself is the
        // message.
        throw Error(usage);
    }
}

}  // namespace

int main(int count, char** arguments) {
    engine::LogListener log(
        [](const engine::LogLine& line) {
            // What ranks above Info goes to the error stream, which keeps it out of the listings
            // on standard output.
            if (line.level > engine::LogLevel::Info) std::cerr << line.message << '\n';
        },
        true);
    std::vector<std::string> words(arguments + 1, arguments + count);
    std::string order;
    // Only the first word can be an order. "--list content" gives the order "--list" and one
    // folder, while "content packed" leaves the order empty, which means packing.
    if (!words.empty() && words[0].starts_with("-")) {
        order = words[0];
        words.erase(words.begin());
    }
    // Whether the work succeeded becomes the exit code, after the process-wide state has been
    // cleared.
    bool done = engine::Guarded("vellmoor-pack", [&] { Do(order, words); });
    ClearProcessWide();
    return done ? 0 : 1;
}
