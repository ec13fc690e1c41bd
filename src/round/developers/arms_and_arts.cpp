/*
 * Spends one visit at home on strength: it buys at the weapon rack, hands out the stock and sends
 * a few to practise. The rack's script runs while Buy answers the trade requests that arise from
 * it, so no window is needed. WhoNeeds decides both which gear is worth its silver and who gets
 * it, which keeps the two steps in agreement. Buying has to come before handing out if a purchase
 * is to be of use in the same visit.
 */
#include "round/developers/arms_and_arts.h"

#include <algorithm>

#include "app/core/systems/zr_game_system_manager.h"
#include "articles/article_facts.h"
#include "articles/article_system.h"
#include "articles/records/article_instance_sp.h"
#include "articles/tables/article_table.h"
#include "arts/tables/wu_xue_table.h"
#include "base/format.h"
#include "places/location_interactions.h"
#include "role/belongings/bag.h"
#include "role/records/role_sp.h"
#include "role/wuxue/martial_arts.h"
#include "role/xiake_system.h"
#include "round/developers/fit_people.h"
#include "round/developers/meanwhile.h"
#include "script/game_script_system.h"
#include "sect/hallvar_system.h"
#include "sect/learning/manual_reading.h"
#include "sect/learning/training_boxes.h"
#include "sect/money/deals.h"
#include "sect/records/transaction_table_sp.h"
#include "sect/warehouse/equipment.h"
#include "story/scenes/scene_windows.h"
#include "territory/happenings/interaction_execution.h"
#include "territory/records/territory_location_interaction_sp.h"
#include "territory/tables/territory_location_interaction_table.h"

namespace Vellmoor {

namespace {

using Article = Shared<ArticleInstanceSP>;

constexpr char weaponRack[] = "镖局兵器架";

HallvarSystem& Sect() {
    return System<HallvarSystem>();
}

bool IsManual(const Article& article) {
    return ArticleFacts::InteractionType(*article) == AtcleInteractionType::WuXueMiJi;
}

// An empty place counts as 0, so gear must be worth more than 0 to be needed there.
int WorthOfWorn(const RoleSP& role, ArticleType type) {
    auto worn = XiaKeExtension::GetCurrentEquipment(role, type);
    return worn ? ArticleFacts::Worth(*worn) : 0;
}

// The strongest who has nothing as good. Nobody for what can't be worn.
Shared<RoleSP> WhoNeeds(const Article& gear) {
    auto type = ArticleFacts::Type(*gear);
    // Relies on the order of the enum: whatever stands from Weapon to Jewelry counts as wearable.
    if (type < ArticleType::Weapon || type > ArticleType::Jewelry) return nullptr;
    auto members = System<XiaKeSystem>().GetXiaKeMembers();
    std::erase_if(members, [&](const auto& member) {
        // Equal worth isn't a reason to change: for gear of 30, a member who wears 30 drops out,
        // and one who wears 29 stays.
        return WorthOfWorn(*member, type) >= ArticleFacts::Worth(*gear);
    });
    // Members below half of their health are dropped here too, so there may be nobody although
    // somebody lacks such gear.
    auto strongest = FittestOf(members, 1);
    return strongest.empty() ? nullptr : strongest[0];
}

bool IsWanted(const Article& article) {
    return IsManual(article) ? !Sect().HasHallvarWuXue(ArticleFacts::Configs(*article))
                             : WhoNeeds(article) != nullptr;
}

void HandOut() {
    auto stock = System<ArticleSystem>().GetWareHouseArticleList();
    // WhoNeeds is asked again for each article, so what a hero put on earlier in this loop already
    // counts.
    for (const auto& article : stock) {
        if (IsManual(article))
            UseWuXueMijiToHallvar(article);
        else if (auto hero = WhoNeeds(article))
            ChangeRoleEquipment(*hero, article);
    }
}

// At most a third of them: somebody has to earn.
bool MayAnotherPractise() {
    constexpr auto third = 3;
    const auto& members = System<XiaKeSystem>().GetXiaKeMembers();
    auto pupils = std::ranges::count_if(
        members, [](const auto& member) { return !XiaKeExtension::GetLearningWuXue(*member).empty(); });
    // Counts the pupil who would be added. Of 9 members, 2 may be joined by a third, as 3 * 3 = 9,
    // but 3 by no fourth, as 12 > 9. With fewer than 3 members nobody practises.
    return third * (pupils + 1) <= std::ssize(members);
}

void Practise() {
    for (auto type : {WuXueType::WaiGong, WuXueType::NeiGong, WuXueType::QingGong}) {
        for (int box = 1; box <= CountOfTrainingBoxes(); ++box) {
            auto ahead = WhoSuits(box, type);
            if (ahead.who.empty() || !MayAnotherPractise()) continue;
            // MayAnotherPractise has made room for one only, so all but the first are cut off. It
            // is asked again before each box.
            ahead.who.resize(1);
            BeginPractice(box, type, ahead);
        }
    }
}

}  // namespace

std::vector<std::string> ArmsAndArts::GoOn() {
    bought_.clear();
    auto rack = GetInteractionMatchTableKey(weaponRack);
    if (rack && IsInteractionShown(*rack)) {
        // Answers trade requests only until the end of this block.
        Meanwhile<TradeWith> counter([this](const TradeWith& asked) { Buy(*asked.shop); });
        System<GameScriptSystem>().ExcuteGameScript(rack->Table()->configScripts);
    }
    HandOut();
    Practise();
    return bought_;
}

// The best that he can pay, as long as enough is left for bad days.
void ArmsAndArts::Buy(TransactionTableSP& shop) {
    constexpr int reserve = 150;
    // With 400 liang the purse is 250: a good for 250 can be had, one for 251 can't. Below the
    // reserve the purse is negative, and nothing with a price is left.
    int purse = Sect().GetHallvarMoney().liang - reserve;
    auto goods = shop.GoodsList.Get();
    std::erase_if(goods, [&](const auto& good) {
        return good->Price > purse || !IsWanted(good->AticleInstance.Get());
    });
    if (goods.empty()) return;
    // The price stands for quality here: the dearest of what is left is taken. The list can't be
    // empty at this point, which the dereference needs.
    auto best = *std::ranges::max_element(goods, {}, [](const auto& good) { return good->Price.Get(); });
    auto article = best->AticleInstance.Get();
    int price = best->Price;
    SectCustomer sect;
    // The qualified name is needed, because the member Buy hides the free function. A deal that
    // fails leaves both the sum and the list as they were.
    if (!Vellmoor::Buy(shop, sect, {{article, 1, price}})) return;
    // Grows over all visits, while bought_ starts empty at each.
    spent += price;
    bought_.push_back("买了" + ArticleFacts::Name(*article));
}

}  // namespace Vellmoor
