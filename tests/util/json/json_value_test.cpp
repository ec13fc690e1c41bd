/*
 * Checks what a JsonValue gives back for the kind it holds, and how a JsonTable keeps, finds and
 * releases its members. Asking for another kind throws instead of converting. The table tests
 * cover insertion order, random changes compared with a std::map, removal within a loop, and
 * values that live on after their table is gone.
 */
#include "util/json/json_value.h"

#include <gtest/gtest.h>

#include "base/value.h"

namespace Vellmoor {
namespace {

const std::string longText = "江湖夜雨十年灯，桃李春风一杯酒";

std::string KeysOf(const JsonTable& table) {
    std::string keys;
    // A space follows each member, the last one too, so expected texts end in a space.
    for (auto [key, value] : table) keys.append(key).append("=").append(value.ToText()).append(" ");
    return keys;
}

TEST(JsonValue, GivesBackWhatItHoldsAndRefusesOtherKinds) {
    EXPECT_EQ(sizeof(JsonValue), 16u);
    EXPECT_TRUE(JsonValue().IsMissing());
    EXPECT_TRUE(JsonValue(Text()).IsMissing());
    EXPECT_EQ(JsonValue(true).As<bool>(), true);
    EXPECT_EQ(JsonValue(3.0).As<int>(), 3);
    // Too large for an int: the result stops at the largest one, where a plain cast would be
    // undefined behaviour.
    EXPECT_EQ(JsonValue(1e300).As<int>(), INT32_MAX);
    EXPECT_EQ(JsonValue(UINT64_MAX).ToText(), "18446744073709551615");
    EXPECT_EQ(JsonValue('x').AsText(), "x");
    EXPECT_EQ(JsonValue(U'侠').AsText(), "侠");
    // The second argument counts the decimals: 150 with 2 gives 1.50 and keeps its final zero.
    EXPECT_EQ(JsonValue::Decimal(150, 2).AsText(), "1.50");
    EXPECT_EQ(JsonValue::Decimal(-5, 3).AsText(), "-0.005");
    // The lengths run past the 16 bytes of a value, so texts that cannot fit inside it are tried
    // too.
    for (size_t size = 0; size < 20; ++size) {
        std::string text(size, 'a');
        EXPECT_EQ(JsonValue(text).AsText(), text);
    }
    EXPECT_THROW(JsonValue("3").As<int>(), CastError);
    EXPECT_THROW(JsonValue(3).AsText(), CastError);
    EXPECT_THROW(JsonValue(JsonList()).AsTable(), CastError);
    EXPECT_THROW(JsonList({1, 2})[2], IndexError);
}

TEST(JsonValue, TakesArgumentsOfAnyKind) {
    EXPECT_EQ(JsonValue::From(Value(0.1f)).GetKind(), JsonValue::Kind::Float);
    EXPECT_EQ(JsonValue::From(Value(longText)).AsText(), longText);
    EXPECT_TRUE(JsonValue::From(Value()).IsMissing());
    // An unknown kind does not throw here; it is marked Unsupported, and the encoder then refuses
    // the tree that holds it.
    EXPECT_EQ(JsonValue::From(Value(std::vector<int>())).GetKind(), JsonValue::Kind::Unsupported);
}

TEST(JsonTable, KeepsTheOrderOfItsMembers) {
    JsonTable table{{"b", 1}, {"a", 2}, {"c", 3}};
    // Setting a present key keeps its place, but a key removed and set again goes to the end: b,
    // a, c becomes a, c, b.
    table.Set("a", longText);
    table.Remove("b");
    table.Set("b", 4);
    EXPECT_EQ(KeysOf(table), "a=" + longText + " c=3 b=4 ");
    EXPECT_EQ(table.Count(), 3u);
    EXPECT_TRUE(table.Get("d").IsMissing());
    EXPECT_EQ(table.Find("d"), nullptr);
}

// The same random steps on a table and on a map must leave the same members.
TEST(JsonTable, FindsItsMembersAtAnySize) {
    JsonTable table;
    std::map<std::string, int, std::less<>> expected;
    uint32_t chance = 7;
    for (int step = 0; step < 20000; ++step) {
        // The unsigned product wraps around at 2^32, and the fixed start makes each run take the
        // same steps.
        chance = chance * 1664525 + 1013904223;
        // The top 10 bits leave 1024 different keys, so 20000 steps meet the same keys again and
        // again, present and removed.
        auto key = "Vellmoor.RoleSP:" + std::to_string(chance >> 22);
        if (chance % 3 == 0) {
            EXPECT_EQ(table.Remove(key), expected.erase(key) == 1);
        } else {
            table.Set(key, step);
            expected[key] = step;
        }
        ASSERT_EQ(table.Count(), expected.size());
    }
    for (auto [key, value] : table) EXPECT_EQ(value.As<int>(), expected.find(key)->second);
    for (auto& [key, value] : expected) EXPECT_EQ(table.Get(key).As<int>(), value);
}

TEST(JsonTable, MembersCanBeTakenOutWithinALoop) {
    JsonTable table;
    for (int i = 0; i < 100; ++i) table.Set(std::to_string(i), longText);
    for (auto [key, value] : table) {
        // Taking out the current member must neither end the loop nor make it skip the next one.
        if (key != "42") EXPECT_EQ(table.Take(key).AsText(), longText);
    }
    EXPECT_EQ(KeysOf(table), "42=" + longText + " ");
}

TEST(JsonTable, ContentOutlivesTheTreeItWasTakenFrom) {
    JsonValue inner, text;
    {
        JsonTable copied = JsonTable{{longText, JsonTable{{longText, longText}}}, {"text", longText}};
        JsonTable table = copied;
        // Moves the text out of the table in place, while the line below takes the member out
        // whole. Both tables are gone before the checks.
        text = std::move(*table.Find("text"));
        inner = table.Take(longText);
    }
    EXPECT_EQ(text.AsText(), longText);
    EXPECT_EQ(inner.AsTable().Get(longText).AsText(), longText);

    // The source lies in the table that inner itself holds, so the assignment must secure the text
    // before it lets go of that table.
    inner = std::move(*inner.AsTable().Find(longText));
    EXPECT_EQ(inner.AsText(), longText);
}

TEST(JsonTable, RefusesAMissingTextInAMapOfTexts) {
    EXPECT_EQ(KeysOf(JsonTable(std::map<std::string, Text>{{"a", "1"}})), "a=1 ");
    EXPECT_THROW(JsonTable(std::map<std::string, Text>{{"a", Text()}}), Error);
}

}  // namespace
}  // namespace Vellmoor
