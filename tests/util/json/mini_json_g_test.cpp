/*
 * Covers a plain form of JSON without quotes, written either from a tree by toJsonG or from
 * finished JSON text by the Decode functions. Reading goes through hashtableFromJsonG and
 * arrayListFromJsonG, which give nothing for the wrong kind of root. Long decoded texts are spread
 * over indented lines, and short ones stay on one.
 */
#include "util/json/mini_json_g.h"

#include <gmock/gmock.h>

namespace Vellmoor {
namespace {

using testing::HasSubstr;
using Extensions = MiniJSONGExtensions;

TEST(MiniJSONG, WritesSortedPlainTexts) {
    JsonTable table{{"name", "Li"}, {"level", 3}, {"items", JsonList{"b", "a"}}};
    EXPECT_EQ(Extensions::toJsonG(table, true), "{items:[a, b], level:3, name:Li}");
    EXPECT_EQ(Extensions::toJsonG(table, false), "{name:Li, level:3, items:[a, b]}");
    // Sorting is the default, and unlike MiniJSONV2 it also reorders a JsonList. A text and a
    // number have no common order, hence the CastError below.
    EXPECT_EQ(Extensions::toJsonG(JsonList{3, 1, 2}), "[1, 2, 3]");
    EXPECT_THROW(Extensions::toJsonG(JsonList{"a", 1}), CastError);
}

TEST(MiniJSONG, ReadsLikeTheOldestDialect) {
    EXPECT_EQ(Extensions::hashtableFromJsonG(R"({"a":"\u674e"})")->Get("a").AsText(), "李");
    EXPECT_FALSE(Extensions::hashtableFromJsonG("[]"));
    EXPECT_EQ(Extensions::arrayListFromJsonG("[1]")->Count(), 1u);
    // The timer is static and is filled by the call above, so that call has to come first.
    EXPECT_GT(Extensions::ArrayListFromJsonExeTimer.Elapsed().count(), 0);
    // The first half of a surrogate pair stands at the end of the text, with no second half to
    // read.
    EXPECT_THROW(Extensions::arrayListFromJsonG(R"(["\ud83d"])"), IndexError);
}

TEST(MiniJSONG, TakesQuotesAndEscapesOutOfALine) {
    // Escapes are resolved only within quotes, so the third text stays as it is. In the last one
    // the closing quote is absent, and what follows the opening quote is dropped.
    const std::pair<const char*, const char*> cases[] = {
        {R"({"a":"x\u0041"})", "{a:xA}"},
        {R"({"a":"[\"\\u674e\"]"})", "{a:[李]}"},  // escaped twice
        {R"(a\u0041b)", R"(a\u0041b)"},
        {R"({"a":"cut)", "{a:"},
    };
    for (const auto& [text, expected] : cases)
        EXPECT_EQ(Extensions::DecodeFromNiniJsonOutPutOneLine(text), expected);
}

TEST(MiniJSONG, SpreadsLongTextsOverIndentedLines) {
    // These 152 characters shrink to 148 without their quotes and stay on one line, so the
    // original is not put in front even though true asks for it.
    std::string shortText = R"({"a":")" + std::string(144, 'x') + R"("})";
    EXPECT_EQ(Extensions::DecodeFromMiniJsonOutput(shortText, true), "{a:" + std::string(144, 'x') + "}");

    std::string filler(120, 'x');
    // The braces of {0} belong to a text and must not open an indented table, and the line break
    // within that text becomes a space.
    JsonTable table{{"R:1", JsonTable{{"_id", "1"}, {"text", "{0}两\n"}}},
                    {"R:2", JsonTable{{"_id", "2"}, {"ids", JsonList{1, 2}}}},
                    {"R:3", JsonTable{{"filler", filler}}}};
    const std::string expected =
        "{R:1:\n\t\t{\t_id:1, text:{0}两 },\n"
        "\tR:2:\n\t\t{\t_id:2, ids:[1, 2]},\n"
        "\tR:3:\n\t\t{\tfiller:" +
        filler + "}}";
    auto json = MiniJSONV2::jsonEncode(table);
    EXPECT_EQ(Extensions::DecodeFromMiniJsonOutput(json, false), expected);
    EXPECT_EQ(Extensions::DecodeFromMiniJsonOutput(json, true),
              json + "\n" + std::string(54, '-') + "\n" + expected);
}

}  // namespace
}  // namespace Vellmoor
