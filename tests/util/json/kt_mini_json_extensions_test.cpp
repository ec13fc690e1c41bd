/*
 * Exercises the JSON functions behind KTMiniJsonExtensions, whose version, function table and
 * warning level are static and so shared between tests. In the version set at the start, a damaged
 * text gives an empty result and a log line, whereas ORG throws. The fixture collects the log
 * lines and calls ClearProcessWide after each test.
 */
#include "util/json/kt_mini_json_extensions.h"

#include <gmock/gmock.h>

#include "base/process_wide.h"
#include "util/json/logged_lines.h"
#include "util/json/mini_json.h"

namespace Vellmoor {
namespace {

using testing::AllOf;
using testing::ElementsAre;
using testing::HasSubstr;

class KTMiniJsonExtensionsTest : public testing::Test {
  protected:
    // This body runs before logged_ is destroyed, so the listener still hears whatever is logged
    // during the clearing.
    ~KTMiniJsonExtensionsTest() override { ClearProcessWide(); }

    LoggedLines logged_;
};

TEST_F(KTMiniJsonExtensionsTest, TurnsTablesMapsAndListsIntoTextAndBack) {
    EXPECT_EQ(KTMiniJsonExtensions::toJson(JsonTable{{"b", 1}, {"a", "李"}}), R"({"b":1, "a":"李"})");
    EXPECT_EQ(KTMiniJsonExtensions::toJson(std::map<std::string, std::string>{{"path", "1"}}),
              R"({"path":"1"})");
    EXPECT_EQ(KTMiniJsonExtensions::toJson(JsonList{3, 1}, true), "[3, 1]");
    std::vector<int> ids{3, 1, 2};
    EXPECT_EQ(KTMiniJsonExtensions::toJson(ids, false), "[3, 1, 2]");
    // Sorting works on the caller's own vector, as the check of ids below shows.
    EXPECT_EQ(KTMiniJsonExtensions::toJson(ids, true), "[1, 2, 3]");
    EXPECT_THAT(ids, ElementsAre(1, 2, 3));

    EXPECT_EQ(KTMiniJsonExtensions::hashtableFromJson(R"({"a":1})")->Get("a").As<int>(), 1);
    EXPECT_EQ(KTMiniJsonExtensions::arrayListFromJson("[1, 2]")->Count(), 2u);
    // Sound JSON of the other kind also gives nothing, but it is not an error and logs no line.
    EXPECT_FALSE(KTMiniJsonExtensions::hashtableFromJson("[1,2]"));
    EXPECT_FALSE(KTMiniJsonExtensions::arrayListFromJson("{}"));
    EXPECT_THAT(logged_.Take(), ElementsAre());
}

TEST_F(KTMiniJsonExtensionsTest, LogsDamagedTextsOnceAndGivesNothing) {
    EXPECT_FALSE(KTMiniJsonExtensions::hashtableFromJson(R"({"a":[1,2})"));
    EXPECT_EQ(logged_.Take().size(), 1u);
    // The number in brackets in the log line is the length of the text: 9 characters here, and
    // LEN[5] for the list below.
    EXPECT_FALSE(KTMiniJsonExtensions::hashtableFromJson(R"({"a":1-2})"));
    EXPECT_THAT(logged_.Take(),
                ElementsAre(AllOf(HasSubstr("[9] hashtableFromJson出现异常"), HasSubstr("1-2"))));
    EXPECT_FALSE(KTMiniJsonExtensions::arrayListFromJson("[1-2]"));
    EXPECT_THAT(logged_.Take(), ElementsAre(HasSubstr("arrayListFromJson出现异常..ම..LEN[5]ඉ")));
}

TEST_F(KTMiniJsonExtensionsTest, WarnsOfSlowReading) {
    // No duration is below zero, so even the shortest text counts as slow.
    KTMiniJsonExtensions::WarnLevel = -1;
    KTMiniJsonExtensions::hashtableFromJson("{}");
    KTMiniJsonExtensions::arrayListFromJson("[]");
    // Set back before the checks, so that later tests do not run with -1.
    KTMiniJsonExtensions::WarnLevel = 500;
    EXPECT_THAT(logged_.Take(), ElementsAre(HasSubstr("[2] To HashTable, using ["),
                                            HasSubstr("To ArrayList时间过长..ම..LEN[2] [")));
}

TEST_F(KTMiniJsonExtensionsTest, ChangesItsVersionAsAWholeAndItsFunctionsAlone) {
    const JsonList list{"李"};
    EXPECT_EQ(KTMiniJsonExtensions::CurrentVersion(), MiniJsonVersion::OV);
    KTMiniJsonExtensions::SetMiniJsonVersion(MiniJsonVersion::ORG);
    EXPECT_EQ(KTMiniJsonExtensions::toJson(list), R"(["\u674e"])");
    EXPECT_THROW(KTMiniJsonExtensions::arrayListFromJson("[1-2]"), FormatError);
    // An unknown version is remembered and reported, but the functions of ORG stay in place, so
    // the text is still escaped.
    KTMiniJsonExtensions::SetMiniJsonVersion(static_cast<MiniJsonVersion>(7));
    EXPECT_EQ(static_cast<int>(KTMiniJsonExtensions::CurrentVersion()), 7);
    EXPECT_EQ(KTMiniJsonExtensions::toJson(list), R"(["\u674e"])");

    // Replaces one function of the current set. Choosing a version afterwards puts in its whole
    // set, which removes this one again.
    KTMiniJsonExtensions::Functions().ListToJsonFunc = [](const JsonList&, bool) { return Text("mine"); };
    EXPECT_EQ(KTMiniJsonExtensions::toJson(list), "mine");
    KTMiniJsonExtensions::SetMiniJsonVersion(MiniJsonVersion::ORG_UNICODE_FIXED);
    EXPECT_EQ(KTMiniJsonExtensions::toJson(list), R"(["李"])");
}

}  // namespace
}  // namespace Vellmoor
