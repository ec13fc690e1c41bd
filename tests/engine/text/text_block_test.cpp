/*
 * Checks how a text with tags is read, measured, broken into lines and drawn. Carets, clicks and
 * typing count the characters that remain once the tags are taken out. Sizes are checked by
 * reaching the same number in two ways: the measure of a single line against the full layout, and
 * a preferred size against a second layout made within it. Nested colours and typing are checked
 * in drawn pixels, the rest by asking for numbers.
 */
#include "engine/text/text_block.h"

#include "base/utf8.h"
#include "engine/screen/test_screen.h"
#include "engine/text/line_measures.h"
#include "engine/text/text_layout.h"
#include "engine/text/text_tags.h"

namespace Vellmoor::engine {
namespace {

TEST(TextBlock, HidesOnlyTagsThatItUnderstands) {
    // A tag is hidden only as half of a pair whose value can be read; otherwise both halves stay
    // as text. Where two pairs cross, the one that closes first counts: b ends while color is
    // still open, so b vanishes and both halves of color remain.
    for (const auto& [text, plain] : std::map<std::string, std::string>{
             {"江<color=#C23B22>湖</color>", "江湖"},
             {"<b>大<size=48>侠</size></b>", "大侠"},
             {"<color=red>红<color='green'>绿</color>红</color>", "红绿红"},
             {"<color=\"#C23B2280\">半</color>", "半"},
             {"1 < 2 > 0", "1 < 2 > 0"},
             {"<b>没有结尾", "<b>没有结尾"},
             {"没有开头</size>", "没有开头</size>"},
             {"<b>错<color=red>位</b>了</color>", "错<color=red>位了</color>"},
             {"<color=nocolor>一</color>", "<color=nocolor>一</color>"},
             {"<size=-3>二</size><quad>", "<size=-3>二</size><quad>"},
         }) {
        EXPECT_EQ(WithoutTags(text), plain);
    }
}

TEST(TextBlock, InnerTagsCountMoreThanOuterOnes) {
    auto read = ReadTags("<color=#FF0000>一<color=#00FF00>二</color></color>");
    ASSERT_EQ(read.spans.size(), 2u);
    EXPECT_EQ(read.spans[1].color, (Color{0, 1, 0, 1}));
    // Counts bytes of the plain text: the one character before it takes three in UTF-8.
    EXPECT_EQ(read.spans[1].from, 3u);

    TestScreen screen(100, 60);
    screen.painter().Clear({1, 1, 1, 1});
    TextBlock("<color=#FF0000>■<color=#00FF00>■</color></color>", {.size = 40}, {100, 60}, 1)
        .Draw(screen.painter(), {}, {});
    // At size 40 the squares cover x 0 to 40 and 40 to 80, so 20 and 60 are their middles.
    EXPECT_EQ(screen.At(20, 28), "#FF0000");
    EXPECT_EQ(screen.At(60, 28), "#00FF00");
}

TEST(TextBlock, ALineIsMeasuredAsItIsLaidOut) {
    std::vector<std::string> texts{"第123柄剑", "门派稳定 +2", "《九阳真经》：至刚至阳！", "（三两五钱）",
                                   " 空 格 "};
    for (char first = ' '; first <= '?'; ++first) {
        for (char second = ' '; second <= '?'; ++second) {
            // Every pair of the signs and digits from ' ' to '?' between two Chinese characters,
            // 31 * 31 = 961 texts. The sign that may open a tag stays out.
            if (first != '<' && second != '<') texts.push_back(std::string("剑") + first + second + "客");
        }
    }
    for (const TextStyle& style :
         {TextStyle{}, TextStyle{.size = 27.5f, .lineSpacing = 1.4f, .bold = true}}) {
        for (const auto& text : texts) {
            auto line = MeasureLine(text, style);
            ASSERT_TRUE(line) << text;
            // Compared without any tolerance: a line measured alone must be a full substitute for
            // the layout.
            EXPECT_EQ(*line, TextLayout(text, style, {}).Size()) << text;
        }
        // There is no answer for an empty text, a line break, Latin letters, a tag or an emoji;
        // whoever asks must be ready to lay these out in full.
        for (std::string text : {"", "两\n行", "Type", "<b>粗</b>", "😀"})
            EXPECT_FALSE(MeasureLine(text, style)) << text;
    }
}

TEST(TextBlock, BreaksLinesAsChineseIsWritten) {
    std::string text =
        "他说：「江湖（夜雨）十年灯！」『好』，我走。你呢？“一起”、再会；ABC words 123,456两……";
    auto characters = EachCharacter(text);
    int lines = 0;
    // 88 widths, from 190 to 799, push the breaks through the whole text.
    for (float width = 190; width < 800; width += 7) {
        TextLayout layout(text, {.size = 36}, {width, 100});
        EXPECT_LE(layout.Size().x, width);
        for (const auto& line : layout.Lines()) {
            std::string_view first = characters[line.firstCharacter],
                             last = characters[line.endCharacter - 1];
            ++lines;
            // Closing marks may not begin a line, nor opening ones end it. A search by bytes is
            // enough, since a whole UTF-8 character matches only itself.
            EXPECT_EQ(std::string_view("。，、！？」』）；：”").find(first), std::string_view::npos)
                << first << width;
            EXPECT_EQ(std::string_view("「『（“").find(last), std::string_view::npos) << last << width;
        }
    }
    // Without this the test would also pass if the loops had met hardly any lines.
    EXPECT_GT(lines, 200);
}

TEST(TextBlock, ACaretStandsWhereAClickFindsIt) {
    std::string text = "天下<size=60>武功</size>，ab\n\n唯快不破。尽在此处";
    for (auto align : {TextAlign::Left, TextAlign::Center, TextAlign::Right}) {
        TextBlock block(text, {.size = 36, .align = align, .place = TextPlace::Middle}, {200, 500}, 1);
        ASSERT_EQ(block.CharacterCount(), 18u);
        // The 18 characters include both line breaks but no tags, and i goes up to 18 itself, the
        // caret behind the last. One pixel to the right of a caret is still the front half of its
        // character, so a click there gives the same index.
        for (size_t i = 0; i <= block.CharacterCount(); ++i) {
            auto caret = block.CaretAt(i);
            EXPECT_GT(caret.height, 30);
            EXPECT_EQ(block.CharacterAt({caret.x + 1, caret.Middle().y}), i);
        }
        EXPECT_GT(block.CaretAt(0).y, block.CaretAt(18).y) << "y grows upwards";
    }
    TextBlock empty("", {.size = 36, .align = TextAlign::Center}, {200, 50}, 1);
    // Even without a character there is a caret, in the middle of the 200 and not of zero height.
    EXPECT_EQ(empty.CaretAt(0).x, 100);
    EXPECT_GT(empty.CaretAt(0).height, 30);
}

TEST(TextBlock, FitsTheSizeThatItPrefers) {
    std::string text = "落霞与孤鹜齐飞，Autumn waters";
    TextBlock free(text, {}, {0, 0}, 1);
    // Given exactly the room it asked for, the text must not break anew, as it would if the width
    // came out a trifle too small.
    TextBlock fitting(text, {}, free.PreferredSize(), 1);
    EXPECT_EQ(fitting.PreferredSize(), free.PreferredSize());
    TextBlock narrow(text, {}, {free.PreferredSize().x / 2, 0}, 1);
    EXPECT_GT(narrow.PreferredSize().y, free.PreferredSize().y * 1.9f);
    TextBlock unwrapped(text, {.wraps = false}, {50, 50}, 1);
    EXPECT_EQ(unwrapped.PreferredSize(), free.PreferredSize());
}

TEST(TextBlock, TypesOutCharacterByCharacter) {
    TextBlock block("一二<b>三</b>四", {.size = 40}, {200, 60}, 0.5f);
    for (size_t shown = 0; shown <= 4; ++shown) {
        TestScreen screen(100, 30);
        screen.painter().Clear({1, 1, 1, 1});
        block.Draw(screen.painter(), {}, {}, shown);
        int last = screen.InkedColumns().second;
        // Size 40 at a scale of 0.5 makes 20 pixels for each character. With two shown, the last
        // inked column may be 32 to 51, around their edge at 40, which leaves room for the blank
        // border of a character.
        EXPECT_EQ((last + 8) / 20, static_cast<int>(shown)) << "last column " << last;
    }
}

TEST(TextBlock, BrokenBytesDoNoHarm) {
    // FF occurs nowhere in UTF-8, and E4 opens a group of three bytes of which two are lacking.
    // Each counts as one character beside the two good ones.
    TextBlock block("江\xFF湖\xE4", {}, {300, 50}, 1);
    EXPECT_EQ(block.CharacterCount(), 4u);
}

}  // namespace
}  // namespace Vellmoor::engine
