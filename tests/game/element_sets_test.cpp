/*
 * Looks up sets of texts by a reference, either the key alone or key@number for one part. The
 * lookups are static and read the process-wide ConfigTable, so the fixture puts a set there and
 * clears it afterwards. An unknown key logs an error, while an empty or missing part quietly gives
 * an empty text.
 */
#include "game/tables/element_sets.h"

#include <gmock/gmock.h>

#include "base/process_wide.h"
#include "log/game_errors.h"
#include "persist/tables/bean_dict.h"
#include "persist/tables/config_table_basic.h"

namespace Vellmoor {
namespace {

using testing::ElementsAre;

class Sets : public testing::Test {
  protected:
    Sets() {
        auto set = MakeShared<ElementSets>();
        set->key = "去处";
        set->valueStr1 = "酒馆\n茶楼";
        set->valueStr3 = "客栈";
        // InitBind joins the parts to the whole text, so it has to follow the assignments.
        set->InitBind();
        ConfigTable::Instance().Values().Add("Vellmoor.ElementSets", {}).Add("去处", set);
    }
    // Otherwise the table would still hold this set in later tests of the same process.
    ~Sets() override { ClearProcessWide(); }

    GameErrors errors;
};

TEST_F(Sets, AreNamedWholeOrByOnePart) {
    for (const auto& [reference, text] : std::map<std::string, std::string>{{"去处", "酒馆\n茶楼\n客栈"},
                                                                            {"去处@1", "酒馆\n茶楼"},
                                                                            {"去处@3", "客栈"},
                                                                            {"去处@2", ""},
                                                                            {"去处@0", ""},
                                                                            {"去处@21", ""},
                                                                            {"别处", ""}}) {
        EXPECT_EQ(ElementSets::GetElementSetsStrValue(reference), text) << reference;
    }
    EXPECT_THROW(ElementSets::GetElementSetsStrValue("去处@三"), FormatError);
    EXPECT_THAT(errors.Take(), ElementsAre("集合Key为空：别处"));
}

TEST_F(Sets, GiveTheirPartsAndElements) {
    auto set = ElementSets::GetElementSets("去处");
    EXPECT_THAT(set->GetAllElement(), ElementsAre("酒馆", "茶楼", "客栈"));
    // The range is a start counted from 0 and a count: parts 2 and 3 here. 3 + 17 just reaches the
    // end of the 20 parts, and 19 + 2 goes beyond it.
    EXPECT_EQ(set->GetRangeValueStr(1, 2), "客栈");
    EXPECT_EQ(set->GetRangeValueStr(3, 17), "");
    EXPECT_THROW(set->GetRangeValueStr(19, 2), IndexError);
    EXPECT_FALSE(ElementSets::GetElementSets("别处"));
    EXPECT_THAT(errors.Take(), ElementsAre("集合Key为空：别处"));
}

TEST(Set, BeginsWithALineBreakWhereItsFirstPartIsEmpty) {
    // Empty parts further on, such as part 2 of "去处", leave no line break behind.
    ElementSets set;
    set.valueStr2 = "A";
    set.InitBind();
    EXPECT_EQ(set.ValueStr(), "\nA");
}

}  // namespace
}  // namespace Vellmoor
