/*
 * Checks how text of the form key:arguments is taken apart, where a single attribute throws on bad
 * text and a group of lines falls back to the caller's default.
 */
#include "game/tables/attribute_lines.h"

#include <gtest/gtest.h>

#include "base/errors.h"
#include "log/game_debug.h"

namespace Vellmoor {
namespace {

TEST(Attribute, IsAKeyWithItsArguments) {
    // The second colon ends the arguments, so "那边" is dropped.
    MGAttribute attribute("Garrison:1,0.5,坡上:那边");
    EXPECT_EQ(attribute.key, "Garrison");
    EXPECT_EQ(attribute.ToString(), "Garrison:1,0.5,坡上");
    EXPECT_EQ(attribute.GetParamInt(0), 1);
    EXPECT_EQ(attribute.GetParamDouble(1), 0.5);
    EXPECT_THROW(attribute.GetParamInt(1), FormatError);
    EXPECT_THROW(attribute.GetParamString(3), FormatError);
    EXPECT_THROW(MGAttribute("Garrison"), FormatError);
}

TEST(AttributeLines, AnswerForWhatIsMissing) {
    // Argument 0 of "Level" is the sign and argument 1 the number. Keys must match whole: "Lev"
    // finds nothing.
    AttributeLines lines("Level:+,3\nLevel:=,5\nDone\nEmpty:");
    EXPECT_EQ(lines.Number("Level", 1, 9), 3) << "the first line counts";
    EXPECT_EQ(lines.Number("Level", 2, 9), 9);
    EXPECT_EQ(lines.Number("Empty", 0, 9), 9);
    EXPECT_TRUE(lines.Has("Empty"));
    EXPECT_FALSE(lines.Has("Done")) << "it has no colon";
    EXPECT_EQ(lines.Argument("Lev", 0, "none"), "none");
}

}  // namespace
}  // namespace Vellmoor
