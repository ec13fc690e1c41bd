/*
 * Adds up in silver what the sect owns: its money, the warehouse, what its members have, and its
 * buildings. ComputeGameAsset sums up each group in turn, and logs it as it goes into the total;
 * the money goes in without a line of its own. Halves are rounded to the even number throughout,
 * so results can be one lower than expected.
 */
#include "round/game_asset.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "articles/article_facts.h"
#include "articles/article_system.h"
#include "articles/records/article_instance_sp.h"
#include "base/field_text.h"
#include "base/numbers.h"
#include "log/game_debug.h"
#include "places/game_territory_system.h"
#include "role/records/role_sp.h"
#include "role/xiake_extension.h"
#include "role/xiake_system.h"
#include "sect/hallvar_system.h"
#include "territory/records/territory_location_sp.h"
#include "territory/tables/building_structure.h"

namespace Vellmoor {

namespace {

// One piece counts in full, and the rest of a pile what a shop pays for it: else the sect would seem poorer
// after each sale.
int WorthOf(ArticleInstanceSP& article) {
    int worth = ArticleFacts::Worth(article);
    // Five pieces worth 10 each count 10 + 0.5 * 10 * 4 = 30. A single piece adds nothing to its
    // own worth.
    return worth + static_cast<int>(RoundHalfToEven(0.5 * worth * (article.ArticleCount() - 1)));
}

}  // namespace

int GameAsset::OfPersonalArticle(int worth) {
    // Half the worth: 5 gives 2.5 and so 2, while 7 gives 3.5 and so 4.
    return static_cast<int>(RoundHalfToEven(0.5 * worth));
}

int GameAsset::OfBuilding(int buildingCost, int extensionCount) {
    auto extensions = static_cast<float>(extensionCount);
    // Each extension adds more than the one before: the factor is 1 without any, 1.5 with one,
    // 2.125 with two. A building that costs 100 thus counts 100, 150 and 212.
    float factor = 1 + 0.4375f * extensions + 0.0625f * extensions * extensions;
    return static_cast<int>(RoundHalfToEven(factor * static_cast<float>(buildingCost)));
}

int ComputeGameAsset() {
    auto tell = [](std::string_view what, int worth) {
        GameDebug::Log(std::string(what) + std::to_string(worth));
        return worth;
    };
    GameDebug::Log("--------------资产统计--------------");

    int articles = 0;
    for (const auto& article : System<ArticleSystem>().GetWareHouseArticleList())
        articles += WorthOf(*article);

    int members = 0;
    for (const auto& role : System<XiaKeSystem>().GetXiaKeMembers()) {
        members += XiaKeExtension::GetPersonalMoneyLiang(*role);
        // A pile is lowered twice here: three pieces worth 10 count 20 by WorthOf, and half of
        // that, 10, once they belong to a member. His money counts in full.
        for (const auto& article : XiaKeExtension::GetArticleList(*role))
            members += GameAsset::OfPersonalArticle(WorthOf(*article));
    }

    int buildings = 0;
    for (const auto& location : System<GameTerritorySystem>().GetHallvarLocationList()) {
        auto structure = location->GetBuildingStructure();
        // A place counts only with a build team key and a structure. The check must stay ahead of
        // the next line, which reads the cost from the structure.
        if (location->CurrentBuildTeamKey.Get().empty() || !structure) continue;
        buildings += GameAsset::OfBuilding(structure->BuildingCost(), location->CurrentExtensionCount);
    }

    int sum = System<HallvarSystem>().GetHallvarMoney().liang;
    sum += tell("门派物品总价值：", articles);
    sum += tell("侠客总价值：", members);
    sum += tell("建筑总价值：", buildings);
    GameDebug::Log("----------------------------");
    return sum;
}

}  // namespace Vellmoor
