// vellmoor-pack [--list|--mend] [CONTENT [PACKED]]: checks the game's content and packs it, or lists its
// tables, or what they name that isn't there yet. Without folders it takes those that lie nearest to it.
// vellmoor-pack --commands [WORD]: what can stand in a line of script and has to do with that word.
// vellmoor-pack --publish FOLDER ADDRESS: writes the lists by which games find the patch in that folder.
#include <iostream>

#include "base/process_wide.h"
#include "content/bundles/hot_patch_tools.h"
#include "content/bundles/pack_bundles.h"
#include "content/pack_tables.h"
#include "engine/platform/files.h"
#include "engine/platform/log.h"
#include "script/commands/all_commands.h"

using namespace Vellmoor;

int main(int count, char** arguments) {
    engine::LogListener log([](const engine::LogLine& line) {
        if (line.level > engine::LogLevel::Info) std::cerr << line.message << '\n';
    });
    std::vector<std::string> folders(arguments + 1, arguments + count);
    bool lists = std::erase(folders, "--list") > 0;
    bool mends = std::erase(folders, "--mend") > 0;
    bool publishes = !folders.empty() && folders[0] == "--publish";
    bool guides = !folders.empty() && folders[0] == "--commands";
    if (folders.size() > 0 && !publishes && !guides) engine::SetPackageFolder(folders[0]);
    if (folders.size() > 1 && !publishes && !guides) engine::SetPackedFolder(folders[1]);
    ScriptCommands commands;
    AddAllCommands(commands);
    bool done = engine::Guarded("vellmoor-pack", [&] {
        if (publishes) {
            if (folders.size() != 3) throw Error("--publish wants FOLDER ADDRESS");
            return HotPatchTools::GenHotPatchIndexFile(folders[1], folders[2]);
        }
        if (guides) return ListCommands(std::cout, commands, folders.size() > 1 ? folders[1] : "");
        if (mends && !ListWhatToMend(std::cout, commands))
            throw Error("the game can't do without what comes first");
        if (mends) return;
        if (lists && !ListTables(std::cout, std::cerr)) throw Error("not all rows could be read");
        if (lists) return;
        if (!PackTables(std::cerr, commands)) throw Error("nothing was packed");
        PackBundles(engine::PackageFolder(), engine::PackedFolder());
    });
    ClearProcessWide();
    return done ? 0 : 1;
}
