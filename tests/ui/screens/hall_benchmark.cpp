// The longest frame of the hall and of everything behind its tabs, with 60 members and 1,000 articles, and
// what the yard costs while nobody touches it.
//     taskset -c 0 build/release/hall_benchmark
#include "app/core/systems/zr_game_system_manager.h"
#include "articles/article_system.h"
#include "articles/tables/article_table.h"
#include "engine/widgets/drop_down.h"
#include "engine/widgets/toggle.h"
#include "role/members.h"
#include "role/xiake_system.h"
#include "round/new_game.h"
#include "round/settlement/settlement.h"
#include "ui/screens/guan_li/hall/ui_guan_li_hallvar_menu_bar_panel.h"
#include "ui/screens/measured_screens.h"

namespace Vellmoor {

// Fills a new game with people and articles, then measures each view behind the menu bar twice, so
// that the cost of making a window can be told from the cost of showing it again. The constructor
// prepares the sect, and Look walks through the views in a fixed order. It ends with the hall left
// alone.
class LargeSect : public MeasuredScreens {
  public:
    LargeSect() {
        ConfigNewGameData();
        ConfigGuanLi();
        auto& roles = System<XiaKeSystem>();
        // Counts the members there are, so people whom the new game already brought are part of
        // the 60.
        while (roles.GetXiaKeMembers().size() < 60)
            AddXiaKeMember(roles.CreateRoleInstanceRandomCustom("山里少年"));
        auto rows = ConfigTable::GetAll<ArticleTable>();
        // The row index wraps round at the end of the table, while the loop ends by what the
        // warehouse holds and not by the number of calls. The table must have at least one row.
        for (size_t i = 0; System<ArticleSystem>().GetWareHouseArticleList().size() < 1000; ++i)
            System<ArticleSystem>().AddArticleWareHouse(rows[i % rows.size()]->key);
    }

    void Look() {
        Windows().OpenUI("UISystemMenuWin");  // the player has seen other windows before
        Pass(1);
        Windows().CloseUI("UISystemMenuWin");
        auto& bar = Windows().OpenUI<UIGuanLiHallvarMenuBarPanel>();
        for (std::string time : {"first time: ", "again: "}) {
            Measure(time + "the hall", 2, [&] { bar.ShowHallvarView(true); });
            Measure(time + "the heroes", 2, [&] { bar.ShowXiaKeView(true); });
            Measure(time + "the warehouse", 6, [&] { bar.ShowItemView(true); });
            // TurnTo looks for its toggles in the article panel, so the warehouse has to be shown
            // first.
            for (int kind = 1; kind < 5; ++kind)
                Measure(time + "kind " + std::to_string(kind), 6, [&] { TurnTo(kind); });
            Measure(time + "the rules", 1, [&] { bar.ShowRegularView(true); });
            Measure(time + "the roster", 2, [&] { Windows().OpenUI("UIGuanLiRegulatorRolePanel"); });
            Measure(time + "sorted anew", 2, [&] {
                On("UIGuanLiRegulatorRolePanel", "dropdown")
                    .Get<engine::DropDown>()
                    ->Choose(time == "again: " ? 1 : 2);
            });
        }
        bar.ShowHallvarView(true);
        // Lets the change back to the hall run out, so that the next measurement, which does no
        // work of its own, holds nothing but the yard.
        Pass(3);
        Measure("the yard at rest", 20, {});
    }

  private:
    static void TurnTo(int kind) {
        On("UIGuanLiArticleListPanel", "classifyToggles[" + std::to_string(kind) + "]")
            .Get<engine::Toggle>()
            ->SetOn(true);
    }
};

}  // namespace Vellmoor

int main() {
    Vellmoor::LargeSect().Look();
}
