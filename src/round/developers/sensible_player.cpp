/*
 * Makes the decisions of a careful player for one period at home. SpendXunAtHome runs them in a
 * fixed order, and each step notes in done_ what it did, while the public totals grow over the
 * whole game. Wishes lists everything that could be built; Ideas keeps what can be begun and paid
 * for now, and Build acts on it. WaitsFor goes through the wishes again to name what is still out
 * of reach. Recruiting and building measure themselves by MoneyToSpare, so that wages and upkeep
 * stay covered.
 */
#include "round/developers/sensible_player.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "articles/article_facts.h"
#include "articles/article_system.h"
#include "articles/records/article_instance_sp.h"
#include "base/format.h"
#include "base/utf8.h"
#include "life/recruits.h"
#include "places/game_territory_system.h"
#include "places/houses.h"
#include "places/places_in_sight.h"
#include "role/attributes/base_attributes.h"
#include "role/members.h"
#include "role/records/role_sp.h"
#include "role/xiake_system.h"
#include "round/developers/things_to_spend_on.h"
#include "script/conditions.h"
#include "sect/hallvar_system.h"
#include "sect/money/deals.h"
#include "sect/money/hallvar_books.h"
#include "sect/money/shops.h"
#include "sect/records/transaction_table_sp.h"
#include "sect/spending_points.h"
#include "sect/tables/transaction_table.h"
#include "territory/building/building_system.h"
#include "territory/economy/best_openings.h"
#include "territory/economy/location_services.h"
#include "territory/economy/ten_days_ahead.h"
#include "territory/happenings/interaction_execution.h"
#include "territory/records/building_plan_sp.h"
#include "territory/records/territory_location_sp.h"
#include "territory/records/work_project_sp.h"
#include "territory/tables/build_team_table.h"
#include "territory/tables/building_structure.h"
#include "territory/tables/territory_build_extension_table.h"
#include "territory/tables/territory_location_interaction_table.h"
#include "territory/tables/work_project_table.h"
#include "work/worker_project_system.h"
#include "world/calendar.h"

namespace Vellmoor {

namespace {

constexpr char generalStore[] = "柳溪杂货铺";
constexpr std::string_view goodWorks = "银子的去处·山下", smallWorks = "木匠的单子·挑";

HallvarSystem& Sect() {
    return System<HallvarSystem>();
}
BuildingSystem& Building() {
    return System<BuildingSystem>();
}
WorkerProjectSystem& Work() {
    return System<WorkerProjectSystem>();
}

// One of each kind is enough.
bool Stands(std::string_view building) {
    return System<GameTerritorySystem>().HasTerritoryLocationBuildEntity(building);
}

// The leader is none of them: he will be on the road.
std::vector<Shared<RoleSP>> IdleHands() {
    auto idle = System<XiaKeSystem>().GetCanDoWorkMembers();
    std::erase_if(idle,
                  [](const auto& member) { return member->RoleCtrlValue == RoleControlType::UserRole; });
    return idle;
}

// What ten days cost, whatever he builds.
int RunningCosts() {
    return static_cast<int>(GetHallvarDataScore(HallvarBook::XIAKE_WAGE_OUTLAY) +
                            GetHallvarDataScore(HallvarBook::BUILD_OUTLAY));
}

// The next steps of its tree that a house of the sect could take.
std::vector<Row<TerritoryBuildExtensionTable>> OpenExtensions(TerritoryLocationSP& house) {
    std::vector<Row<TerritoryBuildExtensionTable>> open;
    // A house that cannot be extended at all is ruled out before its single steps are looked at.
    if (!IsStanding(house) || !Building().CanExtend(house)) return open;
    for (const auto& key : house.GetExtensionTableRecord()) {
        auto node = TerritoryBuildExtensionTable::GetTerritoryBuildExtensionTable(key);
        // Goes past the finished steps to the first open one: with A and B done and C after them,
        // C is offered. Where several steps follow, the first line is taken. A finished step with
        // none after it stays, and CanExtend decides about it.
        while (node && house.HasExtensionFinishRecord(node->key) && !node->nextTableKeys.empty())
            node = ConfigTable::Get<TerritoryBuildExtensionTable>(Split(node->nextTableKeys, "\n")[0]);
        if (node && Building().CanExtend(house, *node)) open.push_back(node);
    }
    return open;
}

}  // namespace

std::vector<std::string> SensiblePlayer::SpendXunAtHome() {
    // Only this period is reported. Collecting and selling come before whatever costs money, and
    // recruiting comes before the jobs, so that a newcomer can start to work at once.
    done_.clear();
    Collect();
    Sell();
    if (!onlySaves_) Recruit();
    HandOutJobs();
    PostStewards();
    Build();
    if (!onlySaves_) Spend();
    return done_;
}

void SensiblePlayer::HandOutJobs() {
    for (const auto& hero : IdleHands()) {
        // Asked anew for each hero, after those before him have taken their places.
        auto best = BestOpening(hero);
        if (!best.project || !Work().CanWork(*best.project, *hero)) continue;
        Work().AddWorkerToWorkProject(best.project, *hero);
        done_.push_back(hero->Name() + "去" + best.project->Table()->name);
    }
}

// Whoever counts and manages best gets the largest house.
void SensiblePlayer::PostStewards() {
    auto members = System<XiaKeSystem>().GetXiaKeMembers();
    // Whoever already looks after a place keeps it and gets no second one.
    std::erase_if(members, [](const auto& role) { return !role->GarrisonLocation.Get().empty(); });
    auto skill = [](const auto& role) {
        return XiaKeExtension::GetXiaKeBaseAttributeNumber(*role, "智慧") +
               XiaKeExtension::GetXiaKeBaseAttributeNumber(*role, "管理");
    };
    std::ranges::sort(members, std::greater(), skill);
    auto next = members.begin();
    for (const auto& place : PlacesInSight()) {
        // The sorted members are handed out from the top, and next moves on only when a post is
        // filled. With sums of 90, 70 and 50 and two open places, the first two are posted and the
        // third stays free.
        if (next == members.end()) return;
        if (!place->GarrisonRole().empty() || !CanHaveRegulator(*place)) continue;
        SetLocationRegulator(*place, **next);
        done_.push_back((*next)->Name() + "管" + place->ShowName());
        ++next;
    }
}

void SensiblePlayer::Collect() {
    System<GameTerritorySystem>().SetCurrentEnterScene("");
    for (const auto& place : PlacesInSight()) {
        if (!CanCollectResources(*place) || !HasInteractionPoints(1)) continue;
        // Counts silver only, as the change in the sect's money; goods that were brought in show
        // up later under sold.
        int before = Sect().GetHallvarMoney().liang;
        GoCollecting({place});
        collected += Sect().GetHallvarMoney().liang - before;
    }
}

Shared<TransactionTableSP> SensiblePlayer::Shop() const {
    auto store = System<GameTerritorySystem>().GetTerritoryLocationMatchBuildEntityKey(generalStore);
    // Null where the store does not stand; Sell and BuyPlan both test for it.
    return store ? ShopOfPlace(*store, generalStore) : nullptr;
}

// Everything that nobody wears, builds from or reads.
void SensiblePlayer::Sell() {
    auto shop = Shop();
    auto row = shop ? TransactionTable::GetTable(shop->Key) : nullptr;
    if (!row) return;
    auto goods = GenerateTransactionRecycleGoodsList(System<ArticleSystem>().GetWareHouseArticleList(),
                                                     row->purchasTags);
    for (const auto& good : goods) {
        const auto& article = good->AticleInstance.Get();
        int price = good->Price;
        // No more than the shop can pay for: of 5 pieces at 30 each, a shop with 100 takes 3. Its
        // money is read again for each good, since earlier sales use it up.
        int count = std::min(article->ArticleCount(), shop->CurrentMoney / price);
        if (count < 1) continue;
        SectCustomer sect;
        // The namespace has to be named, because within the class a plain Sell means the member
        // without arguments. Only a sale that succeeds counts.
        if (Vellmoor::Sell(*shop, sect, {{article, count, price}})) sold += price * count;
    }
}

// One a month, if there is work that feeds him.
void SensiblePlayer::Recruit() {
    // The month is noted only when somebody is taken in, so a period that fails a condition below
    // does not use it up.
    if (lastRecruitMonth_ == GameMonth()) return;
    auto& people = System<XiaKeSystem>();
    auto isWanted = [](const auto& member) { return BestOpening(member).pay > 0; };
    // Three things must hold: nobody is idle, at least one member could find a job that pays, and
    // the outlay of two periods is covered.
    if (!IdleHands().empty() || std::ranges::none_of(people.GetXiaKeMembers(), isWanted) ||
        MoneyToSpare() < 0)
        return;
    const auto& candidates = SimpleSelectXiaKe(3, 2, "All");
    if (candidates.empty()) return;
    auto chosen = candidates.front();
    ConfigSelectXiaKeRelation(chosen);
    AddXiaKeMember(chosen);
    lastRecruitMonth_ = GameMonth();
    done_.push_back("收了" + chosen->Name());
}

// --- Building ---

// The outlay of two periods stays in hand.
int SensiblePlayer::MoneyToSpare() const {
    // With 1000 liang and costs of 300 it gives 400. It can be negative, and then nobody is
    // recruited.
    return Sect().GetHallvarMoney().liang - 2 * RunningCosts();
}

std::vector<SensiblePlayer::Idea> SensiblePlayer::Ideas() const {
    auto ideas = Wishes();
    // A plan that costs exactly what is to spare stays in.
    std::erase_if(ideas, [&](const Idea& idea) {
        return idea.plan->SpendMoney > MoneyToSpare() || !Building().CanBuild(*idea.place, *idea.plan);
    });
    return ideas;
}

// Whatever it costs.
std::vector<SensiblePlayer::Idea> SensiblePlayer::Wishes() const {
    std::vector<Idea> ideas;
    auto team = Building().GetCurrentBuildTeam();
    auto add = [&](const Place& place, const Plan& plan) {
        // The team is joined to the plan before it goes on the list, so callers ask for its price
        // and for CanBuild with a team in place.
        Building().ConnectBuilTeamToBuildingPlan(plan, team);
        ideas.push_back({place, plan});
    };
    for (const auto& place : PlacesInSight()) {
        for (const auto& plan : Building().GetBuildingEnablePlanList(*place)) {
            // A repair is wanted although the building stands; a new one only where none of its
            // kind does. Tearing down is never a wish.
            bool isNeeded = plan->PlanType == BuildingPlanType::Repair || !Stands(plan->BuildEntityKey);
            if (isNeeded && plan->PlanType != BuildingPlanType::Destroy) add(place, plan);
        }
        auto nodes = OpenExtensions(*place);
        for (const auto& node : nodes) add(place, Building().GenerateExtensionPlan(*place, *node, 1));
        // The plain extension is offered only where the tree has no open step for this house.
        if (nodes.empty() && IsStanding(*place) && Building().CanExtend(*place))
            add(place, Building().GenerateNormalExtensionPlan(*place));
    }
    return ideas;
}

// A roof before a larger one, and the cheapest first.
void SensiblePlayer::Build() {
    // Comes first, so that a plan bought now can already be among the ideas below.
    BuyPlan();
    for (auto ideas = Ideas(); !ideas.empty(); ideas = Ideas()) {
        auto order = [](const Idea& idea) {
            // False sorts before true, so a repair for 500 goes before an extension for 100; among
            // repairs and new houses the lower price wins.
            return std::pair(idea.plan->PlanType == BuildingPlanType::Extension, idea.plan->SpendMoney.Get());
        };
        auto best = std::ranges::min_element(ideas, {}, order);
        bool isNew = best->plan->PlanType != BuildingPlanType::Extension;
        // Leaving here keeps the loop from choosing the same refused idea for ever. After a
        // success the ideas are made anew, because money and teams have changed.
        if (!Building().ComfirmBuildingPlan(best->place, best->plan)) return;
        if (isNew) ++built;
        done_.push_back((isNew ? "动工" : "扩建") + best->place->ShowName());
    }
}

// The grocer's list of good works, from the top, and one thing from the carpenter's, if he has rested.
void SensiblePlayer::Spend() {
    SpendOnFirst(goodWorks);
    auto carpenter = ConfigTable::Get<TerritoryLocationInteractionTable>("木匠的单子");
    if (ConditionsHold(carpenter->conditions)) SpendOnFirst(smallWorks);
}

void SensiblePlayer::SpendOnFirst(std::string_view list) {
    auto things = ThingsToSpendOn(list);
    // The order of the list decides, not the price: the first thing he can afford is bought, and
    // only that one. If there is none, nothing happens.
    auto first = std::ranges::find(things, true, &ThingToSpendOn::isAffordable);
    if (first == things.end()) return;
    first->Buy();
    given += first->price;
    done_.push_back(first->name);
}

// The cheapest of what he lacks silver for; else what waits for hands or hours.
std::string SensiblePlayer::WaitsFor() const {
    int money = Sect().GetHallvarMoney().liang;
    // Three periods of the expected gain are added, and a loss counts as 0. With 100 liang and a
    // gain of 50 it is 250: a thing for 80 is resting, one for 200 is lacking, and one for 300 is
    // not mentioned.
    int inMonth = money + 3 * std::max(0, LookTenDaysAhead().Change());
    std::vector<std::pair<int, std::string>> lacking, resting;
    auto wish = [&](int price, const std::string& name) {
        if (price <= inMonth) (price > money ? lacking : resting).emplace_back(price, name);
    };
    for (auto list : {goodWorks, smallWorks}) {
        for (const auto& thing : ThingsToSpendOn(list)) wish(thing.price, thing.name);
    }
    for (const auto& [place, plan] : Wishes()) {
        // A place where work is already going on is not waiting for anything.
        if (!Building().HasBuildingOrExtensioningLocation(*place)) wish(plan->SpendMoney, place->ShowName());
    }
    if (!lacking.empty()) {
        // Pairs compare by price first and by name where prices are equal. A price of 200 with 100
        // in hand is told as lacking 100.
        const auto& [price, name] = std::ranges::min(lacking);
        return Format("{0}（差{1}两）", {name, price - money});
    }
    return resting.empty() ? "" : std::ranges::min(resting).second + "（等人手）";
}

// When no plan lies in the warehouse, and there is money for the house, too.
void SensiblePlayer::BuyPlan() {
    auto shop = Shop();
    if (!shop || !System<ArticleSystem>().GetBuildPlanArticle().empty()) return;
    for (const auto& good : shop->GoodsList) {
        const auto& article = good->AticleInstance.Get();
        if (!ArticleFacts::HasTag(*article, "BuildPlan") || Stands(ArticleFacts::Configs(*article))) continue;
        // As much again as the plan costs must be to spare: one for 200 is bought only from 400
        // upwards.
        if (MoneyToSpare() < 2 * good->Price) continue;
        Sect().ChangeHallvarMoney(Sign::Minus, good->Price);
        System<ArticleSystem>().AddArticleWareHouse(article);
        done_.push_back("买了" + ArticleFacts::Name(*article));
        // Takes the good out of the list that the loop is walking through, so the method has to
        // end here. It also keeps him to one plan at a time.
        return RemoveGoods(*shop, good);
    }
}

}  // namespace Vellmoor
