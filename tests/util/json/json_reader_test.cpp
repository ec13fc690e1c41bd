/*
 * Texts that are sound, sloppy, broken or damaged at random go through the JSON readers, and the
 * tests check what is read, what is logged and where the error is said to be. Most of them use
 * MiniJSONV2, which logs a broken structure and gives a missing value, whereas ReadJson throws.
 * Results are mostly compared after being written again, so the writer takes part in these tests
 * too. The last error is kept for each thread and dialect until the next decoding, so the order of
 * the calls matters where it is checked.
 */
#include "util/json/json_reader.h"

#include <gmock/gmock.h>

#include <chrono>
#include <thread>

#include "base/random.h"
#include "util/json/logged_lines.h"
#include "util/json/mini_json.h"

namespace Vellmoor {
namespace {

using testing::ElementsAre;
using testing::HasSubstr;

// What the newest dialect reads from a text, written again.
std::string Read(std::string_view text) {
    return MiniJSONV2::jsonEncode(MiniJSONV2::jsonDecode(text));
}

TEST(JsonReader, ForgivesWhatDoesNoHarm) {
    // Each pair holds a text and what is written after reading it. Extra commas are skipped and a
    // missing one between entries is forgiven. A repeated key takes the last value but keeps its
    // first place, so "a" comes out as 3 before "b". Numbers too large for a double become the
    // largest one, and NaN and the infinities become 0.
    const std::pair<const char*, const char*> cases[] = {
        {R"({"a":1})", R"({"a":1})"},
        {"[1, -2.5e3, true, false, null]", "[1, -2500, true, false, null]"},
        {" \t\r\n{ \"a\" : [ ] , \"b\" : { } } ", R"({"a":[], "b":{}})"},
        {R"({,"a":1,,"b":2,})", R"({"a":1, "b":2})"},
        {"[,1,,2,]", "[1, 2]"},
        {R"({"a":1 "b":2})", R"({"a":1, "b":2})"},
        {R"({"a":1} trailing)", R"({"a":1})"},
        {"nullx", "null"},
        {R"({1":2})", R"({"":2})"},
        {R"({"a":1, "b":2, "a":3})", R"({"a":3, "b":2})"},
        {"[NaN, Infinity, -Infinity, 1]", "[0, 0, 0, 1]"},
        {"[1e400, -1e400, 1e-400]", "[1.79769313486232E+308, -1.79769313486232E+308, 0]"},
        {"[1.79769313486232E+308]", "[1.79769313486232E+308]"},
        {R"(["\"\\\/\b\f\n\r\t\u674e\ud83d\ude00\u 41 "])", R"(["\"\\/\b\f\n\r\t李😀A"])"},
        {R"(["x\qy\侠z"])", R"(["xyz"])"},
    };
    for (const auto& [text, expected] : cases) EXPECT_EQ(Read(text), expected) << text;
    EXPECT_DOUBLE_EQ(ReadJson("3").As<double>(), 3);
    // With 400 zeros after the point the number is too small for a double and becomes 0. The next
    // one is too large, and stops at the lowest finite value instead of infinity.
    EXPECT_EQ(ReadJson("0." + std::string(400, '0') + "1").As<double>(), 0);
    EXPECT_EQ(ReadJson("-1" + std::string(400, '0')).As<double>(), -std::numeric_limits<double>::max());
}

TEST(JsonReader, MissesTheWholeValueWhenItsStructureIsBroken) {
    LoggedLines logged;
    // One fault anywhere costs the whole value, even deep inside as in the last text, and leaves
    // exactly one line in the log. Take empties the log, so each text is counted by itself.
    for (const char* text : {R"({"a":[1,2})", R"({"a" 1})", R"({"a":})", R"({a":1})", "[1,:]", "[+5]", "[.5]",
                             "[", "{", "]", R"(["a)", R"(["a\)", "x", R"({"a":{"b":[1}}})"}) {
        EXPECT_TRUE(MiniJSONV2::jsonDecode(text).IsMissing()) << text;
        EXPECT_EQ(logged.Take().size(), 1u) << text;
        EXPECT_FALSE(MiniJSONV2::lastDecodeSuccessful()) << text;
    }
    // A text with nothing in it also gives a missing value, but isn't logged as an error.
    for (const char* text : {"", " \n "}) {
        EXPECT_TRUE(MiniJSONV2::jsonDecode(text).IsMissing());
        EXPECT_EQ(MiniJSONV2::getLastErrorIndex(), 0);
        EXPECT_THAT(logged.Take(), ElementsAre());
    }
}

TEST(JsonReader, RaisesAnErrorForWhatIsNoNumber) {
    // Unlike a broken structure, these faults reach the caller as an exception. The success flag
    // must be false then too, although the decoding never returned.
    for (const char* text : {"[1-2]", "[-]", "[1e]", "[1.2.3]", R"(["\u12x4"])", R"(["\u    "])"}) {
        EXPECT_THROW(MiniJSONV2::jsonDecode(text), FormatError) << text;
        EXPECT_FALSE(MiniJSONV2::lastDecodeSuccessful());
    }
}

// How the five readers of texts treat the same text: what they read, "missing" or "error".
TEST(JsonReader, KeepsTheDifferencesBetweenTheReadersOfTexts) {
    struct Case {
        const char* text;
        std::array<const char*, 5> expected;  // V0, V1, then V2 with its readers 0 to 2
    };
    // The space after a closing quote matters: without it, V0, V1 and reader 0 of V2 miss a text
    // that ends with the document, as the second row shows. V0 also fails on surrogates, while the
    // others join a pair and put U+FFFD for a lone half.
    const Case cases[] = {
        {R"("李" )", {"李", "李", "李", "李", "李"}},
        {R"("李")", {"missing", "missing", "missing", "李", "李"}},
        {R"("\u674e" )", {"李", "李", "李", "李", "李"}},
        {R"("\ud83d\ude00" )", {"error", "😀", "😀", "😀", "😀"}},
        {R"("\ud83d" )", {"error", "\uFFFD", "\uFFFD", "\uFFFD", "\uFFFD"}},
        {R"("x\qy" )", {"xy", "xy", "xy", "missing", "xy"}},
        {R"("\u12")", {"missing", "missing", "missing", "12", "missing"}},
        {R"("ab)", {"missing", "missing", "missing", "missing", "missing"}},
    };
    // Turns the three possible ends of a decoding into one text, so that a row of the table can
    // hold them all. The check for a missing value comes before the conversion to keep the two
    // apart.
    auto outcome = [](JsonValue (*decode)(std::string_view), const char* text) -> std::string {
        try {
            auto value = decode(text);
            return value.IsMissing() ? "missing" : value.As<std::string>();
        } catch (const Error&) {
            return "error";
        }
    };
    for (const auto& [text, expected] : cases) {
        EXPECT_EQ(outcome(MiniJSONV0::jsonDecode, text), expected[0]) << text;
        EXPECT_EQ(outcome(MiniJSONV1::jsonDecode, text), expected[1]) << text;
        for (int version = 0; version < 3; ++version) {
            MiniJSONV2::SetParseStringVersion(version);
            MiniJSONV2::SetParseStringVersion(3);  // no version, and no change
            EXPECT_EQ(outcome(MiniJSONV2::jsonDecode, text), expected[2 + version]) << text << " " << version;
        }
    }
}

TEST(JsonReader, TellsWhereReadingFailed) {
    LoggedLines logged;
    // A success of V1 is recorded first, so that the check further down can show that the failures
    // of V2 leave it alone.
    MiniJSONV1::jsonDecode("[]");
    MiniJSONV2::jsonDecode(R"(["ab)");
    EXPECT_THAT(logged.Take(), ElementsAre(HasSubstr("parseString2出错，数据不全位置1")));
    MiniJSONV2::jsonDecode(R"("\u12")");
    EXPECT_THAT(logged.Take(), ElementsAre(HasSubstr("parseString2出错，数据不全位置2")));

    MiniJSONV2::jsonDecode("xabcdefghijklmnopqrst");
    EXPECT_EQ(MiniJSONV2::getLastErrorIndex(), 0);
    // The snippet holds the character at the error and up to 15 after it, here 16 from the start
    // of the text.
    EXPECT_EQ(MiniJSONV2::getLastErrorSnippet(), "xabcdefghijklmno");

    MiniJSONV2::jsonDecode(R"({"江湖":1, "夜雨" 2, "十年灯":3, "桃李春风一杯酒":4})");
    // The place counts characters, not bytes: the 2 that stands where a colon was due has index
    // 14. The snippet starts 5 characters earlier, at the quote with index 9, and ends 15 after
    // the error, at index 29.
    EXPECT_EQ(MiniJSONV2::getLastErrorIndex(), 14);
    EXPECT_EQ(MiniJSONV2::getLastErrorSnippet(), R"("夜雨" 2, "十年灯":3, "桃李春)");

    // Other threads and dialects have their own.
    std::thread([] { EXPECT_TRUE(MiniJSONV2::lastDecodeSuccessful()); }).join();
    EXPECT_TRUE(MiniJSONV1::lastDecodeSuccessful());
    // A successful decoding wipes the earlier error together with its snippet.
    MiniJSONV2::jsonDecode("[]");
    EXPECT_TRUE(MiniJSONV2::lastDecodeSuccessful());
    EXPECT_EQ(MiniJSONV2::getLastErrorSnippet(), "");
}

TEST(JsonReader, EndsTheNestingBeforeTheStackDoes) {
    // 512 levels are still read whole, and one more is refused. The long runs of open lists and
    // tables must end in the same way, with a logged error instead of an exhausted stack, which
    // makes three lines in all.
    std::string open(512, '['), close(512, ']');
    EXPECT_EQ(Read(open + close), open + close);
    LoggedLines logged;
    EXPECT_EQ(Read("[" + open + close + "]"), "null");
    EXPECT_EQ(Read(std::string(100'000, '[')), "null");
    std::string tables;
    for (int i = 0; i < 100'000; ++i) tables += R"({"a":)";
    EXPECT_EQ(Read(tables), "null");
    EXPECT_EQ(logged.Take().size(), 3u);
}

// A small saved game: records by name, each with its attributes as texts.
std::string SavedGame() {
    JsonTable game;
    for (int id = 0; id < 20; ++id) {
        JsonTable record{{"_id", std::to_string(id)},
                         {"Name", "李寻欢"},
                         {"MartialArtsInOrderOfMastery", R"(["小李飞刀", "轻功"])"}};
        // The story grows by 3 letters for each record, from 0 to 57, and holds a line break and
        // Chinese characters, so there are escapes and characters of several bytes to cut through.
        record.Set("Story", std::string(static_cast<size_t>(id) * 3, 's') + "\n江湖·夜雨");
        game.Set("Vellmoor.RoleSP:" + std::to_string(id), record);
    }
    return MiniJSONV2::jsonEncode(game);
}

TEST(JsonReader, GivesBackASavedGameWholeOrNotAtAll) {
    auto text = SavedGame();
    EXPECT_EQ(Read(text), text);
    // Cuts the text after each byte, also within characters and escapes. No beginning of it may
    // pass for a whole game, not even the empty one, for which ReadJson throws although MiniJSONV2
    // stays quiet.
    for (size_t size = 0; size < text.size(); ++size) {
        std::string cut(text, 0, size);
        ASSERT_THROW(ReadJson(cut), JsonStructureError) << size;
    }
}

TEST(JsonReader, HandsOverEventsWithoutATree) {
    // Writes what it hears.
    struct Echo : JsonReceiver {
        JsonWriter writer;
        void BeginTable() override { writer.BeginTable(); }
        void Key(std::string_view key) override { writer.Key(key); }
        void EndTable() override { writer.EndTable(); }
        void BeginList() override { writer.BeginList(); }
        void EndList() override { writer.EndList(); }
        void Text(std::string_view text) override { writer.Text(text); }
        void Number(double number) override { writer.Real(number); }
        void Bool(bool truth) override { writer.Bool(truth); }
        void Missing() override { writer.Missing(); }
    } echo;
    const std::string text = R"({"a":[1, true, null, "李\n"], "b":{}})";
    ReadJson(text, echo);
    // Equal texts show that the events came complete and in order, and that the text was handed
    // over with its escape already resolved, since the writer puts it back.
    EXPECT_EQ(echo.writer.Take(), text);
}

// Whatever the bytes, a reader gives a tree that can be written and read again, or an error.
TEST(JsonReader, SurvivesDamagedTexts) {
    Random random;
    random.Seed(20240229);
    const std::string good =
        R"({"x":[1.5, -2e3, true, null, "\u674e\ud83d\ude00"], "game":)" + SavedGame() + "}";
    const std::string_view parts[] = {"\"", "\\", "\\u", "{",    "}",   "[",    "]",    ",",
                                      ":",  "1e", "-",   "null", "NaN", "\xC2", "\xE6", " "};
    auto end = std::chrono::steady_clock::now() + std::chrono::seconds(1);
    int readable = 0;
    while (std::chrono::steady_clock::now() < end) {
        auto text = good;
        for (int change = random.Integer(1, 4); change > 0; --change) {
            // The index is valid because the text can't run empty: 4 changes erase at most 80
            // bytes, far fewer than it has.
            auto at = static_cast<size_t>(random.Integer(0, static_cast<int>(text.size()) - 1));
            auto part = parts[random.Integer(0, std::size(parts) - 1)];
            switch (random.Integer(0, 3)) {
                case 0:
                    // Any byte may appear here, so the text is often no longer valid UTF-8.
                    text[at] = static_cast<char>(random.Integer(0, 255));
                    break;
                case 1:
                    text.insert(at, part);
                    break;
                case 2:
                    text.replace(at, part.size(), part);
                    break;
                default:
                    text.erase(at, static_cast<size_t>(random.Integer(1, 20)));
            }
        }
        std::vector<char> exact(text.begin(), text.end());  // reading beyond its end would be noticed
        try {
            auto written = MiniJSONV2::jsonEncode(ReadJson({exact.data(), exact.size()}));
            // The second reading starts from the written text, because the damaged one may hold
            // things that the reader forgives and the writer doesn't repeat.
            auto again = MiniJSONV2::jsonEncode(ReadJson(written));
            ASSERT_TRUE(again == written) << text << "\n" << written << "\n" << again;
            ++readable;
        } catch (const Error&) {
        }
    }
    // If almost all texts ended in an error, the comparison would hardly have been tried and the
    // test would prove little.
    EXPECT_GT(readable, 100);
}

}  // namespace
}  // namespace Vellmoor
