/*
 * Turns records made of FIELD members into JSON text and back, and nested maps into JSON tables
 * and back. The record test writes an Armory, reads the text into a new one and writes that again,
 * comparing texts instead of fields. The map test sorts before it converts, so that the encoded
 * text has a known order.
 */
#include <gmock/gmock.h>

#include "util/json/json_dict_extensions.h"
#include "util/json/kt_smart_json_extensions.h"
#include "util/json/mini_json.h"

namespace Vellmoor {
namespace {

NAMED_ENUM(Metal, Iron, Silver);

struct Blade {
    FIELD(Text, name);
    FIELD(Metal, metal, Metal::Iron);
};

struct Armory {
    FIELD(int64_t, id);
    FIELD(float, rate, 0.5f);
    FIELD(std::vector<Blade>, blades);
    FIELD(Shared<Blade>, best);
    FIELD(bool, open, true);
};

TEST(KTSmartJson, WritesAndReadsAnyRecordWithFields) {
    Armory armory;
    // A double cannot hold this number exactly. It is expected in quotes, and the reader takes
    // that form as well as the bare 3 further down.
    armory.id = INT64_MAX;
    armory.blades = {Blade{"青锋", Metal::Silver}, Blade{}};
    auto json = KTSmartJsonExtensions::KTSmartToJson(armory);
    EXPECT_EQ(json,
              R"({"id":"9223372036854775807", "rate":0.5, "blades":[{"name":"青锋", "metal":"Silver"}, )"
              R"({"name":null, "metal":"Iron"}], "best":null, "open":true})");

    auto read = KTSmartJsonExtensions::KTSmartFromJson<Armory>(json);
    EXPECT_EQ(KTSmartJsonExtensions::KTSmartToJson(read), json);
    // Absent members keep their defaults, so rate stays 0.5. The unknown name is passed over, and
    // an enum may come as its number, here 1 for Silver.
    read = KTSmartJsonExtensions::KTSmartFromJson<Armory>(R"({"id":3, "best":{"metal":1}, "unknown":1})");
    EXPECT_EQ(read.id, 3);
    EXPECT_EQ(read.rate, 0.5f);
    EXPECT_EQ(read.best->metal, Metal::Silver);
    EXPECT_THROW(KTSmartJsonExtensions::KTSmartFromJson<Armory>(R"({"id":"three"})"), FormatError);
    EXPECT_THROW(KTSmartJsonExtensions::KTSmartFromJson<Armory>(R"({"id")"), FormatError);
    // Rounded to 15 digits, 1234567890123456 would come back as 1234567890123460. The last id is
    // -2^53, the edge of the range in which a double holds every integer.
    for (int64_t id : {int64_t{999'999'999'999'999}, int64_t{1'234'567'890'123'456}, -(int64_t{1} << 53)}) {
        armory.id = id;
        json = KTSmartJsonExtensions::KTSmartToJson(armory);
        EXPECT_EQ(KTSmartJsonExtensions::KTSmartFromJson<Armory>(json).id, id);
    }
    EXPECT_EQ(KTSmartJsonExtensions::KTSmartFromJson<std::vector<int32_t>>("[1, 2]"),
              (std::vector<int32_t>{1, 2}));
}

TEST(JsonDictExtensions, TurnsNestedMapsIntoTablesAndBack) {
    std::unordered_map<std::string, std::unordered_map<std::string, std::string>> nested{
        {"b", {{"y", "2"}, {"x", "1"}}}, {"a", {}}};
    auto sorted = JsonDictExtensions::ToSorted(nested);
    auto table = JsonDictExtensions::ToHashtable(sorted);
    EXPECT_EQ(MiniJSONV2::jsonEncode(table), R"({"a":{}, "b":{"x":"1", "y":"2"}})");
    EXPECT_EQ(JsonDictExtensions::ToStrDictDict(table), sorted);
    EXPECT_THROW(JsonDictExtensions::ToStrDictDict({{"a", 1}}), CastError);
    EXPECT_THROW(JsonDictExtensions::ToStrDictDict({{"a", JsonTable{{"x", nullptr}}}}), Error);

    EXPECT_THAT(JsonDictExtensions::ToStrDict(R"({"k":"v", "n":1})"),
                testing::ElementsAre(std::pair("k", "v"), std::pair("n", "1")));
    // Keys are sorted at both depths, while the list keeps its 2 before its 1.
    JsonTable mixed{{"b", JsonTable{{"d", 1}, {"c", 2}}}, {"a", JsonList{2, 1}}};
    EXPECT_EQ(MiniJSONV2::jsonEncode(JsonDictExtensions::ToSortedStrDict(mixed)),
              R"({"a":[2, 1], "b":{"c":2, "d":1}})");
}

}  // namespace
}  // namespace Vellmoor
