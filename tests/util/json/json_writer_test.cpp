/*
 * Pins the exact text that the three encoders give for a value, and the calls that build such a
 * text piece by piece. MiniJSONV0 escapes what lies beyond ASCII, while V1 and V2 leave most of it
 * as it is unless the configuration says otherwise. A tree that cannot be written yields a missing
 * text, not an exception. The configuration is static, so a test that changes it must put it back.
 */
#include "util/json/json_writer.h"

#include <gmock/gmock.h>

#include "base/value.h"
#include "util/json/logged_lines.h"
#include "util/json/mini_json.h"

namespace Vellmoor {
namespace {

std::string Written(const JsonValue& value) {
    return MiniJSONV2::jsonEncode(value);
}

TEST(JsonWriter, WritesEachKindOfValueInItsForm) {
    // Floats are rounded to 7 digits and doubles to 15, so 16777216.0f becomes 1.677722E+07 and
    // 0.1 + 0.2 becomes 0.3. The exponent form starts where 15 digits no longer suffice, at 1E+15,
    // and below 0.0001.
    const std::pair<JsonValue, const char*> cases[] = {
        {nullptr, "null"},
        {JsonTable(), "{}"},
        {JsonList(), "[]"},
        {true, "true"},
        {std::array<int, 2>{2, 1}, "[2, 1]"},
        {std::vector<std::string>{"b", "a"}, R"(["b", "a"])"},
        {std::map<std::string, std::string>{{"k", "v"}}, R"({"k":"v"})"},
        {JsonTable{{"a", JsonList{1, JsonTable{{"b", nullptr}}}}}, R"({"a":[1, {"b":null}]})"},
        {'x', R"("x")"},
        {JsonValue::Decimal(250, 2), R"("2.50")"},
        {int8_t{-5}, "-5"},
        {INT64_MIN, "-9223372036854775808"},
        {UINT64_MAX, "18446744073709551615"},
        {0.1f, "0.1"},
        {1e15, "1E+15"},
        {123456789012345.0, "123456789012345"},
        {1e-5, "1E-05"},
        {0.0001, "0.0001"},
        {JsonList{16777216.0f, 0.1 + 0.2, 1.0 / 3, 12345678901234567.0, 'x', JsonValue::Decimal(150, 2),
                  nullptr},
         R"([1.677722E+07, 0.3, 0.333333333333333, 1.23456789012346E+16, "x", "1.50", null])"},
    };
    for (const auto& [value, expected] : cases) EXPECT_EQ(Written(value), expected);
}

// Texts of every length, for short and long ones are written by different means.
TEST(JsonWriter, EscapesWhatEachDialectEscapes) {
    struct Case {
        const char *text, *oldest, *newer;
    };
    // Beyond 16 bits a character is escaped as two halves. For U+1F600, 0x1F600 - 0x10000 =
    // 0xF600, whose upper ten bits 0x3D give d83d and whose lower ten bits 0x200 give de00.
    const Case cases[] = {
        {"a/b", "a/b", "a/b"},
        {"\"\\\b\t\n\f\r", R"(\"\\\b\t\n\f\r)", R"(\"\\\b\t\n\f\r)"},
        {"\x01\x7F", R"(\u0001\u007f)", R"(\u0001\u007f)"},
        {"\u0085", R"(\u0085)", R"(\u0085)"},
        {"·", R"(\u00b7)", "·"},
        {"李", R"(\u674e)", "李"},
        {"😀", R"(\ud83d\ude00)", "😀"},
    };
    for (const auto& [text, oldest, newer] : cases) {
        // The growing prefix moves the escaped character through offsets 0 to 39, with up to 19
        // plain characters behind it.
        for (size_t size = 0; size < 40; ++size) {
            std::string before(size, 'a'), after(size / 2, 'b');
            auto around = [&](const char* middle) { return '"' + before + middle + after + '"'; };
            JsonValue value(before + text + after);
            ASSERT_EQ(MiniJSONV0::jsonEncode(value), around(oldest));
            ASSERT_EQ(MiniJSONV1::jsonEncode(value), around(newer));
            ASSERT_EQ(MiniJSONV2::jsonEncode(value), around(newer));
        }
    }
}

TEST(JsonWriter, FollowsTheConfiguration) {
    JsonTable table{{"a", JsonList{1, "李"}}, {"b", 2}};
    KTMiniJsonConfig::SpaceBetweenItems = false;
    KTMiniJsonConfig::EscapeAllUnicode = true;
    EXPECT_EQ(MiniJSONV2::jsonEncode(table), R"({"a":[1,"\u674e"],"b":2})");
    // V1 follows the escaping switch but keeps its spaces whatever SpaceBetweenItems says.
    EXPECT_EQ(MiniJSONV1::jsonEncode(table), R"({"a":[1, "\u674e"], "b":2})");
    // Later tests expect spaces and unescaped text, so both switches must be set back.
    KTMiniJsonConfig::SpaceBetweenItems = true;
    KTMiniJsonConfig::EscapeAllUnicode = false;
    EXPECT_EQ(MiniJSONV2::jsonEncode(table), R"({"a":[1, "李"], "b":2})");
}

TEST(JsonWriter, SortsKeysAndSimpleListsAtEveryDepthWhenAsked) {
    JsonTable table{{"name", "Li"}, {"level", 3}, {"rate", 0.5f}, {"items", JsonList{1, "a"}}};
    EXPECT_EQ(MiniJSONV2::jsonEncode(table, true),
              R"({"items":[1, "a"], "level":3, "name":"Li", "rate":0.5})");
    EXPECT_EQ(MiniJSONV2::jsonEncode(table), R"({"name":"Li", "level":3, "rate":0.5, "items":[1, "a"]})");

    // A JsonList keeps its order even when it holds nothing but integers, and so does the vector
    // of doubles. The vectors of int and of string are sorted.
    JsonList lists{JsonList{3, 1, 2}, std::vector<int>{3, 1, 2}, std::vector<std::string>{"b", "a"},
                   std::vector<double>{3, 1}, JsonTable{{"😀", 1}, {"b", 2}, {"a", 3}}};
    EXPECT_EQ(MiniJSONV0::jsonEncode(lists, true),
              R"([[3, 1, 2], [1, 2, 3], ["a", "b"], [3, 1], {"a":3, "b":2, "\ud83d\ude00":1}])");
}

TEST(JsonWriter, SortsListsWithWhatIsNoNumber) {
    std::vector<float> numbers;
    // NAN compares false with everything, which breaks the ordering that std::sort relies on, so
    // it needs a rule of its own. Here the numbers come first, ascending; -99 and -96 are absent
    // because 99 and 96 are multiples of 3.
    for (int i = 0; i < 100; ++i) numbers.push_back(i % 3 == 0 ? NAN : static_cast<float>(-i));
    auto text = MiniJSONV2::jsonEncode(numbers, true);
    EXPECT_TRUE(text.starts_with("[-98, -97, -95")) << text;
}

TEST(JsonWriter, RefusesTreesThatNoReaderWouldTakeBack) {
    // One unsupported value deep in the tree makes the whole result missing, not just its own
    // member.
    EXPECT_TRUE(MiniJSONV2::jsonEncode(JsonTable{{"a", JsonList{JsonValue::From(Value(std::set<int>()))}}})
                    .IsMissing());
    JsonValue deep;
    // Wraps a null in 512 lists, the deepest nesting that is still written. One list more is
    // refused.
    for (int i = 0; i < 512; ++i) deep = JsonList{std::move(deep)};
    EXPECT_FALSE(MiniJSONV2::jsonEncode(deep).IsMissing());
    EXPECT_TRUE(MiniJSONV2::jsonEncode(JsonList{deep}).IsMissing());
}

TEST(JsonWriter, WritesZeroForWhatIsNoNumberAndLogsIt) {
    LoggedLines logged;
    EXPECT_EQ(Written(JsonList{std::nan(""), INFINITY, -INFINITY, 1}), "[0, 0, 0, 1]");
    // Three numbers were replaced, yet a single line is logged for the text.
    EXPECT_EQ(logged.Take().size(), 1u);
}

TEST(JsonWriter, WritesPieceByPieceWhatATreeWouldGive) {
    JsonWriter writer;
    // The second round shows that Take leaves the writer empty and ready for a new text. The
    // writer sets commas and spaces itself; the caller gives a key before each value in a table
    // and closes what it opened, innermost first.
    for (int i = 0; i < 2; ++i) {
        writer.BeginTable();
        writer.Key("Vellmoor.RuntimeData:3");
        writer.BeginTable();
        writer.Key("_id");
        writer.Text("3");
        writer.Key("days");
        writer.BeginList();
        writer.Integer(1);
        writer.Real(2.5);
        writer.Missing();
        writer.EndList();
        writer.EndTable();
        writer.EndTable();
        EXPECT_EQ(writer.Take(), R"({"Vellmoor.RuntimeData:3":{"_id":"3", "days":[1, 2.5, null]}})");
    }
}

}  // namespace
}  // namespace Vellmoor
