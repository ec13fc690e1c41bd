// Keeps the house standing: includes point down the floors that cmake/House.cmake lists, and SDL stays in the
// engine.
#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>
#include <sstream>

namespace Vellmoor {
namespace {

// What stands between the two marks, where the line begins with the first.
std::string Between(std::string_view begin, std::string_view ends, const std::string& line) {
    if (!line.starts_with(begin)) return "";
    return line.substr(begin.size(), line.find_first_of(ends, begin.size()) - begin.size());
}

// The folders of each floor, from the ground up.
using Floors = std::vector<std::vector<std::string>>;

// The folders that a line of the house names: one that has a floor for itself, or several side by side.
std::vector<std::string> FoldersOf(const std::string& line) {
    auto folder = Between("vellmoor_folder(", " )", line);
    if (!folder.empty()) return {folder};
    std::istringstream names(Between("vellmoor_floor(", ")", line));
    std::vector<std::string> folders;
    for (std::string name; names >> name && name != "USES";) folders.push_back(name);
    return folders;
}

Floors ReadFloors() {
    Floors floors;
    std::ifstream house("cmake/House.cmake");
    for (std::string line; std::getline(house, line);) {
        auto folders = FoldersOf(line);
        if (!folders.empty()) floors.push_back(folders);
    }
    return floors;
}

// The floor of a file that is named from src/: that of the longest folder that holds it. -1 when none does.
int FloorOf(const Floors& floors, std::string_view file) {
    int found = -1;
    size_t longest = 0;
    for (size_t i = 0; i < floors.size(); ++i) {
        for (const auto& folder : floors[i]) {
            if (!file.starts_with(folder + "/") || folder.size() <= longest) continue;
            found = static_cast<int>(i);
            longest = folder.size();
        }
    }
    return found;
}

// Empty when that line may stand in that file.
std::string FaultOf(const Floors& floors, const std::string& file, const std::string& line) {
    if (!line.starts_with("#include")) return "";
    if (line.find("SDL") != std::string::npos && !file.starts_with("engine/"))
        return "SDL belongs to the engine";

    auto included = Between("#include \"", "\"", line);
    if (included.empty()) return "";
    int from = FloorOf(floors, file);
    int to = FloorOf(floors, included);
    if (to < 0) return "not named from src/, or on no floor";
    if (to > from) return "points up the floors";
    return "";
}

TEST(Floors, AFaultIsFound) {
    Floors floors{{"base"}, {"engine"}, {"app/core"}, {"role", "sect"}, {"app"}};
    EXPECT_EQ(FaultOf(floors, "app/core/a.h", R"(#include "engine/b.h")"), "");
    EXPECT_EQ(FaultOf(floors, "app/a.h", R"(#include "app/core/b.h")"), "");
    EXPECT_EQ(FaultOf(floors, "engine/a.h", "#include <SDL.h>"), "");
    EXPECT_NE(FaultOf(floors, "app/core/a.h", R"(#include "app/b.h")"), "");
    EXPECT_NE(FaultOf(floors, "base/a.h", R"(#include "engine/b.h")"), "");
    EXPECT_NE(FaultOf(floors, "app/core/a.h", R"(#include "sect/b.h")"), "");
    EXPECT_NE(FaultOf(floors, "app/a.h", R"(#include "b.h")"), "");
    EXPECT_NE(FaultOf(floors, "app/a.h", "#include <SDL2/SDL.h>"), "");
}

TEST(Floors, IncludesPointDownAndSdlStaysInTheEngine) {
    auto floors = ReadFloors();
    ASSERT_GE(floors.size(), 4u);
    for (const auto& entry : std::filesystem::recursive_directory_iterator("src")) {
        auto file = entry.path().lexically_relative("src").generic_string();
        if (!entry.is_regular_file() || file.starts_with("programs/"))
            continue;  // programs stand above all floors
        EXPECT_GE(FloorOf(floors, file), 0) << "src/" << file << " is on no floor, so nothing builds it";

        std::ifstream text(entry.path());
        int number = 0;
        for (std::string line; std::getline(text, line);) {
            ++number;
            auto fault = FaultOf(floors, file, line);
            EXPECT_EQ(fault, "") << "src/" << file << ":" << number << ": " << line;
        }
    }
}

}  // namespace
}  // namespace Vellmoor
