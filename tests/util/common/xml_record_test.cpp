/*
 * Records are turned into XML text and read back, and the tests compare the whole text as well as
 * single fields. Map, Road and Point get an element for each field, while Patch and Patches carry
 * an xmlForm that turns simple fields into attributes. NorthernMap and northernText are the same
 * value in two shapes, so a change to one must be followed in the other. The last test damages
 * northernText and patchesText at random and checks that whatever is still readable can be written
 * and read again.
 */
#include "util/common/xml_record.h"

#include <gtest/gtest.h>

#include "base/random.h"

namespace Vellmoor {
namespace {

NAMED_ENUM(Grip, None, Left, Right);

struct Point {
    FIELD(float, x);
    FIELD(float, y);
};

struct Road {
    FIELD(Text, key);
    FIELD(Point, start);
    FIELD(std::vector<Point>, bends);
    // The last argument is the value of a field that nobody sets: NorthernMap leaves days alone
    // and still writes <days>1</days>.
    FIELD(int32_t, days, 1);
};

struct Map {
    FIELD(Text, key);
    FIELD(Text, note);
    FIELD(std::vector<Road>, roads);
    FIELD(std::vector<int32_t>, levels);
    FIELD(Shared<Map>, below);
};

struct Crew {
    FIELD(std::vector<Text>, names);
};

struct Row {
    static constexpr XmlForm xmlForm{.attributes = true};
};

struct Patch : Row {
    FIELD(Text, name);
    FIELD(float, size);
};

struct Patches : Row {
    // This hides the xmlForm of Row, so attributes has to be repeated here. The root name replaces
    // the type's own name in the outermost tag.
    static constexpr XmlForm xmlForm{.attributes = true, .root = "patches"};
    FIELD_AS("v", int32_t, version);
    FIELD(Grip, grip);
    FIELD(std::vector<float>, weights);
    FIELD_AS("patch", std::vector<Patch>, files);
    FIELD(Text, content);
};

Map NorthernMap() {
    Map map;
    map.key = "北";
    map.roads.emplace_back();
    map.roads[0].key = "<a&b> \"c\"";
    map.roads[0].start.x = -10.5f;
    map.roads[0].bends.resize(2);
    map.roads[0].bends[1].y = 0.1f;
    map.levels = {3, -4};
    map.below = MakeShared<Map>();
    map.below->note = " ";
    return map;
}

// List items are named after their type, with int for int32_t. The inner map leaves out its unset
// key and below, but writes its empty lists as <roads/> and <levels/>.
constexpr std::string_view northernText =
    "<Map><key>北</key><roads><Road><key>&lt;a&amp;b&gt; \"c\"</key><start><x>-10.5</x><y>0</y></start>"
    "<bends><Point><x>0</x><y>0</y></Point><Point><x>0</x><y>0.1</y></Point></bends><days>1</days></Road></"
    "roads>"
    "<levels><int>3</int><int>-4</int></levels><below><note> </note><roads/><levels/></below></Map>";

constexpr std::string_view patchesText =
    R"(<patches v="3" grip="Left" weights="0.5 1e+20"><patch name="a" size="1024.5"/><patch name="" size="0"/></patches>)";

TEST(XmlRecord, HoldsAnElementForEachField) {
    EXPECT_EQ(WriteXml(NorthernMap()), northernText);
    auto read = ReadXml<Map>(northernText);
    EXPECT_EQ(WriteXml(*read), northernText);
    EXPECT_EQ(read->roads.at(0).bends.at(1).y, 0.1f);
    EXPECT_TRUE(read->note.IsMissing());
    EXPECT_EQ(read->below->note, " ");
}

TEST(XmlRecord, KeepsThePlacesInAListOfTexts) {
    std::vector<Text> names{"a", Text(), "b"};
    // The unset text comes back as an empty one. Leaving it out would move "b" from place 2 to
    // place 1.
    EXPECT_EQ(ReadXml<Crew>(WriteXml(Crew{names}))->names, (std::vector<Text>{"a", "", "b"}));
}

TEST(XmlRecord, OrAnAttributeWhereItsClassSaysSo) {
    Patches patches;
    patches.version = 3;
    patches.grip = Grip::Left;
    patches.weights = {0.5f, 1e20f};
    patches.files.resize(2);
    patches.files[0].name = "a";
    patches.files[0].size = 1024.5f;
    patches.files[1].name = "";
    EXPECT_EQ(WriteXml(patches), patchesText);
    EXPECT_EQ(WriteXml(*ReadXml<Patches>(patchesText)), patchesText);
    // A text may also come from a child element in a class that uses attributes, and its CDATA and
    // plain parts are joined: "<新>" and "篇" give "<新>篇".
    EXPECT_EQ(ReadXml<Patches>("<patches v='1'><content><![CDATA[<新>]]>篇</content></patches>")->content,
              "<新>篇");
}

TEST(XmlRecord, IsReadFromFilesOfOtherWriters) {
    auto file = "\uFEFF" + WriteXml(NorthernMap(), XmlLayout::File);
    EXPECT_TRUE(
        file.starts_with("\uFEFF<?xml version=\"1.0\" encoding=\"utf-8\"?>\n<Map>\n  <key>北</key>\n"))
        << file;
    EXPECT_EQ(WriteXml(*ReadXml<Map>(file)), northernText);

    // The doctype, the unknown attributes, the comment and the unknown element with its child are
    // passed over. Road has no days element here, so days keeps its default of 1.
    auto road =
        ReadXml<Road>("<!DOCTYPE x><Road xmlns:a='b' new='1'><!-- --><newer><x/></newer><key/></Road>");
    EXPECT_EQ(road->key, "");
    EXPECT_EQ(road->days, 1);
}

TEST(XmlRecord, IsNotReadFromAnythingElse) {
    for (const char* text :
         {"", "text", "<Road>", "<Map/>", "<Road><days>many</days></Road>", "<Road><days/></Road>",
          "<Road><start><x>1,5</x></start></Road>", "<Road></Street>"}) {
        EXPECT_THROW(ReadXml<Road>(text), FormatError) << text;
    }
    std::string deep = "<Map>";
    for (int i = 0; i < 100'000; ++i) deep += "<below>";
    EXPECT_THROW(ReadXml<Map>(deep), FormatError);
    // With its end tags the document is well formed, so here the depth alone must lead to a
    // FormatError instead of an exhausted stack.
    for (int i = 0; i < 100'000; ++i) deep += "</below>";
    EXPECT_THROW(ReadXml<Map>(deep + "</Map>"), FormatError);
}

// Turns sound documents into broken ones, as a bad disk or a hostile server would.
std::string Damaged(std::string text, Random& random) {
    constexpr std::string_view signs = "<>/&;\"'= ]-!?[x0\x00\xFF";
    for (int times = random.Integer(1, 8); times > 0 && !text.empty(); --times) {
        // The loop stops at an empty text because there would be no valid index left; an erase of
        // up to 20 bytes can empty a short one.
        auto at = static_cast<size_t>(random.Integer(0, static_cast<int>(text.size()) - 1));
        auto length = static_cast<size_t>(random.Integer(1, 20));
        switch (random.Integer(0, 3)) {
            case 0:
                text[at] = random.Element(signs);
                break;
            case 1:
                text.insert(at, 1, random.Element(signs));
                break;
            case 2:
                text.erase(at, length);
                break;
            default:
                text.insert(at, text.substr(text.size() / 2, length));
        }
    }
    return text;
}

// For half a second this damages the text anew and counts the documents that can still be read. A
// FormatError is an accepted answer; an exception of another type leaves the function and fails
// the test.
template <class T>
int CountReadable(std::string_view text, Random& random) {
    int readable = 0;
    auto end = std::chrono::steady_clock::now() + std::chrono::milliseconds(500);
    while (std::chrono::steady_clock::now() < end) {
        auto damaged = Damaged(std::string(text), random);
        try {
            auto once = WriteXml(*ReadXml<T>(damaged));
            // The comparison starts from the rewritten text, since the damaged one may hold spaces
            // or unknown elements that writing doesn't give back.
            EXPECT_EQ(WriteXml(*ReadXml<T>(once)), once) << damaged;
            ++readable;
        } catch (const FormatError&) {
        }
    }
    return readable;
}

TEST(XmlRecord, SurvivesDamagedDocuments) {
    Random random;
    random.Seed(7);
    // A count of 0 would mean that the comparison inside never ran.
    EXPECT_GT(CountReadable<Map>(northernText, random), 0);
    EXPECT_GT(CountReadable<Patches>(patchesText, random), 0);
}

}  // namespace
}  // namespace Vellmoor
