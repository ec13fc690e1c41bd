// An attribute of a record is used like the value that it holds.
#include "persist/save/saved.h"

#include <gtest/gtest.h>

#include "base/format.h"
#include "base/process_wide.h"
#include "test_records.h"

namespace Vellmoor {
namespace {

// Uses attributes of a hero where plain values are expected: in arithmetic, comparisons, joined
// texts, formatting and calls. Greet and Length take a std::string and a string_view, so passing
// an attribute to them needs no cast.
std::string Greet(const std::string& name) {
    return "你好，" + name;
}
size_t Length(std::string_view text) {
    return text.size();
}

TEST(Saved, IsUsedLikeItsValue) {
    ClearProcessWide();
    HeroSP hero;
    hero.Name = "李青";
    hero.Hp -= 30;
    // Hp began at 100 and is now 70, and 70 / 4 gives 17.5, which a float holds exactly.
    hero.Mood = hero.Hp / 4.0f;
    int hp = hero.Hp;
    EXPECT_EQ(hp, 70);
    EXPECT_TRUE(hero.Hp > 60 && hero.Mood == 17.5f && !hero.IsGod);
    EXPECT_TRUE(hero.Name == "李青" && hero.Name != "李" && hero.Name == hero.Name);
    EXPECT_TRUE(hero.Name == Text("李青") && hero.Name == std::string("李青") &&
                std::string_view("李青") == hero.Name);
    EXPECT_TRUE(hero.Hp == hero.Hp && 70 == hero.Hp && hero.Hp != hp + 1);
    EXPECT_EQ(Greet(hero.Name) + Greet("王" + hero.Name), "你好，李青你好，王李青");
    EXPECT_EQ(hero.Name + "、" + hero.Name, "李青、李青");
    // Length counts bytes: two characters of three bytes each in UTF-8.
    EXPECT_EQ(Length(hero.Name), 6u);
    EXPECT_EQ(Format("{0}：{1:000}", {hero.Name, hero.Hp}), "李青：070");

    hero.Scores = {5, 7, 5};
    // Only the first 5 goes, which leaves 7 + 5 = 12.
    EXPECT_TRUE(hero.Scores.Remove(5));
    EXPECT_FALSE(hero.Scores.Contains(9));
    int sum = 0;
    for (int score : hero.Scores) sum += score;
    EXPECT_EQ(sum, 12);
}

}  // namespace
}  // namespace Vellmoor
