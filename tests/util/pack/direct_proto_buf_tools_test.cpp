/*
 * Checks the bytes that Serialize writes for records built with FIELD, and what Deserialize makes
 * of them. Blade is small enough to have its bytes spelled out, Hero goes there and back, and
 * Chain holds itself to test depth. Broken bytes and too deep a nesting both have to end in
 * FormatError.
 */
#include "util/pack/direct_proto_buf_tools.h"

#include <gtest/gtest.h>

#include "base/errors.h"

namespace Vellmoor {
namespace {

struct Blade {
    FIELD(Text, name);
    FIELD(int32_t, sharpness);
};

struct Hero {
    FIELD(Text, name);
    FIELD(int32_t, age);
    FIELD(std::vector<Text>, titles);
    FIELD(std::vector<Blade>, blades);
    FIELD(Shared<Blade>, favourite);
    FIELD(bool, married);
    FIELD(int64_t, fame);
    FIELD(float, height);
    FIELD(double, luck);
};

struct Chain {
    FIELD(Shared<Chain>, next);
};

TEST(Messages, NumberTheirMembersInOrder) {
    Blade blade;
    blade.name = "青霜";
    // A member starts with its number times 8 plus its wire type: 0A is member 1 with a length, 10
    // is member 2 as a varint. The explicit 10 keeps the closing zero byte, where the literal
    // would otherwise end.
    EXPECT_EQ(DirectProtoBufTools::Serialize(blade),
              std::string("\x0A\x06青霜\x10\x00", 10));  // the 0 is written
    blade.name = Text();
    blade.sharpness = -1;
    // The missing name leaves no bytes, and -1 is widened to 64 bits, so its varint takes ten.
    EXPECT_EQ(DirectProtoBufTools::Serialize(blade), "\x10\xFF\xFF\xFF\xFF\xFF\xFF\xFF\xFF\xFF\x01");
}

TEST(Messages, KeepEverythingOfARecord) {
    Hero hero;
    hero.name = "";
    hero.age = -30;
    hero.titles = {"大侠", Text(), "掌门"};
    hero.blades.resize(2);
    hero.blades[1].name = "青霜";
    hero.favourite = MakeShared<Blade>();
    hero.favourite->sharpness = 9;
    hero.married = true;
    hero.fame = int64_t{1} << 40;
    hero.height = 1.75f;
    hero.luck = -0.1;
    auto bytes = DirectProtoBufTools::Serialize(hero);
    auto read = DirectProtoBufTools::Deserialize<Hero>(bytes);
    EXPECT_EQ(DirectProtoBufTools::Serialize(read), bytes);
    EXPECT_EQ(read.titles, (std::vector<Text>{"大侠", "", "掌门"}));
    EXPECT_EQ(read.blades[1].name, "青霜");
    EXPECT_TRUE(read.blades[0].name.IsMissing());
    EXPECT_EQ(read.favourite->sharpness, 9);
    EXPECT_EQ(read.fame, hero.fame);
}

TEST(Messages, SkipUnknownMembersAndRefuseBrokenOnes) {
    EXPECT_EQ(DirectProtoBufTools::Deserialize<Blade>("\x1A\x02xy\x10\x07").sharpness, 7);
    // In turn: a length of 127 with two bytes left, a tag without its value, a text where
    // sharpness needs a varint, and a group tag on member 1.
    for (std::string broken : {"\x0A\x7Fxy", "\x10", "\x12\x01x", "\x0B"}) {
        EXPECT_THROW(DirectProtoBufTools::Deserialize<Blade>(broken), FormatError);
    }
}

TEST(Messages, EndRecordsInsideOfRecords) {
    auto chainOf = [](int links) {
        Chain chain;
        // Each round puts a copy of the chain so far under a new head, so chainOf(60) nests 59
        // records in the outermost.
        for (int i = 1; i < links; ++i) chain.next = MakeShared<Chain>(chain);
        return DirectProtoBufTools::Serialize(chain);
    };
    EXPECT_NO_THROW(DirectProtoBufTools::Deserialize<Chain>(chainOf(60)));
    EXPECT_THROW(DirectProtoBufTools::Deserialize<Chain>(chainOf(1000)), FormatError);
}

}  // namespace
}  // namespace Vellmoor
