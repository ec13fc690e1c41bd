/*
 * Draws names many times from a tiny list and compares the sets of results with all the
 * combinations that the list allows.
 */
#include "attic/names/random_name_tool.h"

#include <gmock/gmock.h>

#include "resource/packed_game.h"

namespace Vellmoor {
namespace {

using NamesOfOneText = PackedGame;

TEST_F(NamesOfOneText, AreASurnameAndAGivenName) {
    // Two surnames share the first line; with one male name and one other, that makes two men and
    // four names in all.
    Add("names", {{"names.txt", "林,叶\r\n风\r\n雪\r\n"}});
    ::RandomNameTool tool;
    std::set<std::string> men, all;
    for (int i = 0; i < 200; ++i) {
        men.insert(tool.NextMale());
        all.insert(tool.Next());
    }
    EXPECT_THAT(men, testing::ElementsAre("叶风", "林风"));
    EXPECT_THAT(all, testing::ElementsAre("叶雪", "叶风", "林雪", "林风"));

    ::RandomNameTool::Close();
    EXPECT_THROW(::RandomNameTool(), FormatError);
}

}  // namespace
}  // namespace Vellmoor
