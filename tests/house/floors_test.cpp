// Keeps the house standing: a file includes only what its folder uses, as cmake/House.cmake says it, and SDL
// stays in the engine.
#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>
#include <map>
#include <set>
#include <sstream>

namespace Vellmoor {
namespace {

using Names = std::set<std::string>;

struct Folder {
    Names arrows;       // the folders that it names
    Names uses;         // those, and what comes with them
    Names keepsDataOf;  // domains whose rows and records are part of it
};
using House = std::map<std::string, Folder>;

std::string Between(std::string_view begin, std::string_view ends, const std::string& text, size_t from = 0) {
    auto at = text.find(begin, from);
    if (at == text.npos) return "";
    return text.substr(at + begin.size(), text.find_first_of(ends, at + begin.size()) - at - begin.size());
}

// "sect USES world story THREADS": a word in capitals begins a new list.
House ReadHouse(const std::string& text) {
    House house;
    const std::string call = "\nvellmoor_folder(";
    for (auto at = text.find(call); at != text.npos; at = text.find(call, at + 1)) {
        std::istringstream words(Between(call, ")", text, at));
        std::string name, list;
        words >> name;
        auto& folder = house[name];
        for (std::string word; words >> word;) {
            bool isKeyword = word.find_first_not_of("ABCDEFGHIJKLMNOPQRSTUVWXYZ_") == word.npos;
            if (isKeyword) list = word;
            if (isKeyword) continue;
            if (list == "USES") folder.arrows.insert(word);
            if (list == "ROWS_AND_RECORDS_OF") folder.keepsDataOf.insert(word);
        }
        folder.uses = folder.arrows;
        for (const auto& used : folder.arrows) folder.uses.merge(Names(house[used].uses));
    }
    return house;
}

// The folder that a file belongs to, named from src/: of those that hold it, the innermost. Empty when none
// does.
std::string FolderOf(const House& house, const std::string& file) {
    auto place = std::filesystem::path(file).parent_path();
    bool isData = place.filename() == "records" || place.filename() == "tables";
    for (const auto& [name, folder] : house) {
        if (isData && folder.keepsDataOf.contains(place.parent_path().generic_string())) return name;
    }
    for (; !place.empty(); place = place.parent_path()) {
        if (house.contains(place.generic_string())) return place.generic_string();
    }
    return "";
}

using Arrow = std::pair<std::string, std::string>;  // from a folder to one that it includes

// Empty when each arrow that the house names is taken by an include.
std::string UnusedArrows(const House& house, const std::set<Arrow>& taken) {
    std::string unused;
    for (const auto& [name, folder] : house) {
        for (const auto& used : folder.arrows) {
            if (!taken.contains({name, used})) unused += name + " doesn't need " + used + "\n";
        }
    }
    return unused;
}

// Empty when that line may stand in that file.
std::string FaultOf(const House& house, const std::string& file, const std::string& line) {
    if (!line.starts_with("#include")) return "";
    if (line.find("SDL") != line.npos && !file.starts_with("engine/")) return "SDL belongs to the engine";
    auto included = Between("#include \"", "\"", line);
    if (included.empty()) return "";
    auto from = FolderOf(house, file), to = FolderOf(house, included);
    if (to.empty()) return "not named from src/, or in no folder of the house";
    if (from != to && !house.at(from).uses.contains(to)) return from + " doesn't use " + to;
    return "";
}

TEST(House, AFaultIsFound) {
    auto house = ReadHouse(R"(
vellmoor_folder(base)
vellmoor_folder(engine USES base PACKAGES sdl2)
vellmoor_folder(game ROWS_AND_RECORDS_OF role sect
                USES engine)
vellmoor_folder(role USES game TESTS_USE sect) # people
vellmoor_folder(sect USES role)
vellmoor_folder(sect/feuds USES role)
)");
    struct Case {
        std::string file, line, fault;
    };
    for (const auto& [file, line, fault] : std::vector<Case>{
             {"sect/a.h", R"(#include "base/b.h")", ""},
             {"role/a.h", R"(#include "sect/records/b.h")", ""},
             {"engine/a.h", "#include <SDL.h>", ""},
             {"role/a.h", R"(#include "sect/b.h")", "role doesn't use sect"},
             {"role/records/a.h", R"(#include "role/b.h")", "game doesn't use role"},
             {"sect/feuds/a.h", R"(#include "sect/b.h")", "sect/feuds doesn't use sect"},
             {"sect/a.h", R"(#include "b.h")", "not named from src/, or in no folder of the house"},
             {"sect/a.h", "#include <SDL2/SDL.h>", "SDL belongs to the engine"},
         }) {
        EXPECT_EQ(FaultOf(house, file, line), fault) << file << ": " << line;
    }
}

TEST(House, AnArrowThatNobodyTakesIsFound) {
    auto house = ReadHouse(
        "\nvellmoor_folder(base)\nvellmoor_folder(role USES base)\nvellmoor_folder(sect USES base role)");
    EXPECT_EQ(UnusedArrows(house, {{"role", "base"}, {"sect", "role"}}), "sect doesn't need base\n");
}

TEST(House, IncludesFollowItsArrowsAndSdlStaysInTheEngine) {
    std::stringstream text;
    text << std::ifstream("cmake/House.cmake").rdbuf();
    auto house = ReadHouse(text.str());
    ASSERT_GE(house.size(), 20u);
    std::set<Arrow> taken;
    for (const auto& entry : std::filesystem::recursive_directory_iterator("src")) {
        auto file = entry.path().lexically_relative("src").generic_string();
        if (!entry.is_regular_file() || file.starts_with("programs/"))
            continue;  // programs stand above all of it
        if (FolderOf(house, file).empty()) {
            ADD_FAILURE() << "src/" << file << " is in no folder of the house, so nothing builds it";
            continue;
        }
        std::ifstream lines(entry.path());
        int number = 0;
        for (std::string line; std::getline(lines, line);) {
            ++number;
            EXPECT_EQ(FaultOf(house, file, line), "") << "src/" << file << ":" << number << ": " << line;
            if (line.starts_with("#include \""))
                taken.emplace(FolderOf(house, file), FolderOf(house, Between("\"", "\"", line)));
        }
    }
    EXPECT_EQ(UnusedArrows(house, taken), "");
}

}  // namespace
}  // namespace Vellmoor
