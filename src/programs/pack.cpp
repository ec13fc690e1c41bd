// vellmoor-pack [--list] [FOLDER]: checks the game's content and packs it, or lists what is in it. Without a
// folder it takes the content that lies nearest to it.
#include <iostream>

#include "base/process_wide.h"
#include "content/pack_tables.h"
#include "engine/platform/files.h"
#include "engine/platform/log.h"

using namespace Vellmoor;

int main(int count, char** arguments) {
    engine::LogListener log([](const engine::LogLine& line) {
        if (line.level > engine::LogLevel::Info) std::cerr << line.message << '\n';
    });
    bool lists = false;
    for (int i = 1; i < count; ++i) {
        std::string argument = arguments[i];
        if (argument == "--list")
            lists = true;
        else
            engine::SetPackageFolder(argument);
    }
    bool done = engine::Guarded("vellmoor-pack", [&] {
        if (lists)
            ListTables(std::cout);
        else if (!PackTables(std::cerr))
            throw Error("nothing was packed");
    });
    ClearProcessWide();
    return done ? 0 : 1;
}
