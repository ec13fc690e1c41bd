// What stands on somebody's page of great days.
#include "role/memory/great_days.h"

#include "game/running_game.h"
#include "role/memory/behavior_reports.h"
#include "role/records/role_sp.h"
#include "role/records/xia_ke_behavior_report.h"

namespace Vellmoor {
namespace {

class GreatDays : public RunningGame {
  protected:
    // The role is created by its member initialiser before this body runs, and it is bound here
    // before any test writes to it.
    GreatDays() { role->InitBind(); }

    void EatBuns(int count) {
        for (int i = 0; i < count; ++i)
            XiaKeExtension::AddBehaviorReport(*role, {.type = XiaKeBehavior::Common,
                                                      .date = "1/1/1",
                                                      .text = "包子" + std::to_string(i),
                                                      .isImportant = true});
    }
    // Copies the texts in the order the page gives them; the tests below rely on the newest
    // standing in front.
    std::vector<std::string> Page() const {
        std::vector<std::string> page;
        for (const auto& day : XiaKeExtension::GreatDaysOf(*role)) page.emplace_back(day->Desc.Get());
        return page;
    }

    Shared<RoleSP> role = MakeShared<RoleSP>();
};

TEST_F(GreatDays, OutlastAllThatWasOnlyImportant) {
    RememberGreatDay(*role, "大锅点着了。");
    EatBuns(20);
    // Twenty-one entries were written and twelve stay. The great day keeps its place although it
    // is the oldest, which leaves eleven places for the newest buns.
    EXPECT_EQ(Page().size(), 12);
    EXPECT_EQ(Page().front(), "包子19");
    EXPECT_EQ(Page().back(), "大锅点着了。");
    for (int i = 0; i < 15; ++i) RememberGreatDay(*role, "又一天");
    // One great day and fifteen more make sixteen, so the limit of twelve that cut the buns
    // doesn't cut great days.
    EXPECT_EQ(Page().size(), 16);  // no bun is left
}

}  // namespace
}  // namespace Vellmoor
