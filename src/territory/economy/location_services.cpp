/*
 * Posts stewards, invests money and collects what a place offers. A stewardship is written down
 * twice, at the place and at the role, and the functions here change both sides together.
 * Collecting builds a pool from the building's table, by terrain and scale, draws from it what is
 * in season, and hands money to the sect and articles to the warehouse. A round does this place by
 * place for one point each, and the visits counted at a place decide when it begins to shrink.
 */
#include "territory/economy/location_services.h"

#include <algorithm>
#include <map>

#include "app/core/systems/zr_game_system_manager.h"
#include "articles/article_facts.h"
#include "articles/article_generation.h"
#include "articles/article_system.h"
#include "articles/records/article_instance_sp.h"
#include "articles/tables/article_table.h"
#include "base/format.h"
#include "base/lines.h"
#include "base/numbers.h"
#include "base/utf8.h"
#include "game/config/game_config_system.h"
#include "game/leader.h"
#include "game/tables/element_sets.h"
#include "game/texts/display_texts.h"
#include "log/game_debug.h"
#include "places/location_effects.h"
#include "places/places_in_sight.h"
#include "role/identity/identity.h"
#include "role/records/role_sp.h"
#include "role/relations/relations.h"
#include "role/xiake_system.h"
#include "sect/hallvar_system.h"
#include "sect/spending_points.h"
#include "territory/economy/day_together.h"
#include "territory/records/territory_location_sp.h"
#include "territory/tables/building_structure.h"
#include "ui/framework/utility/ui_utility.h"
#include "world/calendar.h"

namespace Vellmoor {

namespace {

using Locations = GameTerritorySystem::Locations;

constexpr char money[] = "银两";

// Clears the role's side. The place still names him until the caller clears that, too.
void DismissSteward(RoleSP& role) {
    role.GarrisonLocation = "";
    role.GarrisonLocationRecord = 0;
}

// "车前草#3-9": what there is, and the months in which it is there.
std::optional<std::string> InSeason(const std::string& entry) {
    auto parts = Split(entry, "#");
    // Without a "#" it is there all year.
    if (parts.size() < 2) return entry;
    auto months = Split(parts[1], "-");
    // A single month is its own end: "3" gives March twice. Ranges have to lie within one year,
    // since 11-2 would fit no month. Numbers that can't be read count as out of season.
    auto first = ParseInt(months[0]), last = ParseInt(months.back());
    bool isNow = first && last && *first <= GameMonth() && GameMonth() <= *last;
    return isNow ? std::optional(parts[0]) : std::nullopt;
}

// Two things, or twice as much of one. What isn't in season is a draw in vain.
std::map<std::string, int> Pick(const RandomElementSets& pool) {
    constexpr int most = 2;
    std::map<std::string, int> picks;
    int count = 0;
    // No more draws than the pool has elements, so the loop ends even when nothing is in season. A
    // pool of one element therefore gives one find at most.
    for (size_t draw = 0; draw < pool.GetElementCount() && count < most; ++draw) {
        auto drawn = pool.GetRandomElement();
        auto found = drawn ? InSeason(drawn->key) : std::nullopt;
        if (!found) continue;
        ++picks[*found];
        ++count;
    }
    return picks;
}

// Two who go together take turns at finding something.
std::string WhoFinds(const Shared<RoleSP>& helper, int place) {
    // Even finds are the helper's, odd ones the leader's, so the helper has the first. Without a
    // helper there are no names.
    return helper ? Format("【{0}】", {place % 2 == 0 ? helper->Name() : "你"}) : "";
}

int LoyaltyOf(RoleSP& helper) {
    auto leader = Leader();
    return leader ? XiaKeExtension::GetRelationNumberWithSb(helper, leader->Key) : 0;
}

std::string CollectMoney(const std::string& place, int liang) {
    System<HallvarSystem>().ChangeHallvarMoney(Sign::Plus, liang);
    return Format("在{0}帮了半天工，得了{1}两银子", {place, liang});
}

// Empty, with the reason in the log, for a key that names no article.
std::string CollectArticle(const std::string& key, TerritoryLocationSP& location, int worth, int times) {
    auto article = GenerateNativeAriticle(key);
    if (!article) return "";
    // As many as the worth buys, but at least one: with a limit of 100 and an article worth 30
    // that is 3, and 6 when it was drawn twice. An article dearer than the limit still comes once.
    int count = times * std::max(1, worth / ArticleFacts::Worth(*article));
    article->SetArticleCount(count);
    System<ArticleSystem>().AddArticleWareHouse(article);
    auto how = IsInTown(location) ? "在{0}帮了半天工，掌柜给了{1}X{2}" : "在{0}采到了{1}X{2}";
    return Format(how, {location.ShowName(), ArticleFacts::Name(*article), count});
}

std::string Exhaust(TerritoryLocationSP& location) {
    // Cut to a whole number first, so that the report names exactly what is taken away.
    int exp = TruncateToInt(GameConfigSystem::ComputeCollectResExpReduce(FinalScaleLv(location)));
    System<GameTerritorySystem>().ReduceLocationScaleExp(location, exp);
    auto why =
        IsInTown(location) ? "帮得太勤，{0}的伙计都闲着，规模经验减少{1}" : "过度采集导致{0}规模经验减少{1}";
    return Format(why, {location.ShowName(), exp});
}

Locations PlacesToCollectAt() {
    auto places = PlacesInSight();
    std::erase_if(places, [](const auto& place) {
        return place->CurrentXunCollectCount() > 0 || !CanCollectResources(*place);
    });
    return places;
}

}  // namespace

// --- Stewards ---

Verdict CanHaveRegulator(TerritoryLocationSP& location) {
    auto structure = location.GetBuildingStructure();
    if (!structure) return Verdict::No("这里没有屋舍。");
    // Without a build team the place counts as a ruin here, and a building of type "1" must be
    // repaired before it takes a steward. Type "2" depends on whether the place allows a garrison.
    bool isRuin = location.CurrentBuildTeamKey.Get().empty();
    if (structure->managerType == "1") return isRuin ? Verdict::No("先把这里修好。") : Verdict::Yes();
    bool isOpen = structure->managerType == "2" && location.EnableGarrison();
    return isOpen ? Verdict::Yes() : Verdict::No("这里用不着管事。");
}

std::vector<Shared<RoleSP>> FreeForSteward() {
    auto members = System<XiaKeSystem>().GetXiaKeMembers();
    std::erase_if(members, [](const auto& member) {
        return !member->GarrisonLocation.Get().empty() ||
               XiaKeExtension::GetXiaKeHallvarPost(*member) != XiaKeHallvarPost::None;
    });
    return members;
}

// Both old ties go before the new one is written. His former place is found through his own
// record, so overwriting that first would leave him listed there. Posting him again where he
// already serves works, too: the tie is cleared and then set anew.
void SetLocationRegulator(TerritoryLocationSP& location, RoleSP& role) {
    RemoveLocationRegulator(location);
    RemoveLocationRegulator(role);
    location.SetGarrisonRole(role.Key);
    role.GarrisonLocation = location.BuildEntityKey.Get();
    role.GarrisonLocationRecord = location.Id();
}

void RemoveLocationRegulator(TerritoryLocationSP& location) {
    auto key = location.GarrisonRole();
    if (key.empty()) return;
    if (auto role = System<XiaKeSystem>().GetGlobalXiaKeForKey(key, false)) DismissSteward(*role);
    // Cleared even when the role can't be found, so the place doesn't stay bound to a key without
    // a person.
    location.SetGarrisonRole("");
}

void RemoveLocationRegulator(RoleSP& role) {
    // Looked up before the role's record is wiped, because that record leads to the place.
    auto location = System<GameTerritorySystem>().GarrisonLocationOf(role);
    DismissSteward(role);
    // If the place names somebody else by now, his successor keeps the post.
    if (location && location->GarrisonRole() == role.Key.Get()) location->SetGarrisonRole("");
}

// --- Money ---

bool DoInvestment(TerritoryLocationSP& location, int liang) {
    auto& sect = System<HallvarSystem>();
    // Everything is checked before anything is changed, so a refusal leaves purse and place as
    // they were. Spending the very last liang is allowed.
    if (!location.EnableInvestment() || liang < 0 || sect.GetHallvarMoney().liang < liang) return false;
    sect.ChangeHallvarMoney(Sign::Minus, liang);
    location.SetInvestmentCapital(location.InvestmentCapital() + liang);
    return true;
}

// --- What grows there ---

RandomElementSets GetCollectResourcesSets(TerritoryLocationSP& location) {
    constexpr int columnsOfRank = 4;
    int rank = GameConfigSystem::Instance().ComputeTerritoryScaleRangeLv(FinalScaleLv(location));
    auto terrain = VellmoorGameUtility::TerritoryTerrainTypeToChinese(location.TerrainType);
    auto structure = location.GetBuildingStructure();
    std::vector<std::string> entries;
    for (const auto& line : Lines(structure ? structure->resourceCollectConfig : Text())) {
        auto parts = Split(line, ":");
        // A line reads "Default:set" or "terrain:set". Default lines count together with those of
        // the terrain, not instead of them.
        if (parts.size() != 2 || (parts[0] != "Default" && parts[0] != terrain)) continue;
        auto set = ElementSets::GetElementSets(parts[1]);
        // Each rank has its own four columns: rank 1 starts at 0, rank 3 at 4 * 2 = 8. A set that
        // doesn't exist adds nothing.
        auto text = set ? set->GetRangeValueStr(columnsOfRank * (rank - 1), columnsOfRank) : "";
        if (!text.empty()) entries.push_back(text);
    }
    if (entries.empty()) return RandomElementSets("default");
    auto text = Join(entries, "\n");
    GameDebug::Log("采集集合：\n" + text);
    return RandomElementSets::CreateRandomElementSetsForStr(text, "default");
}

bool IsInTown(const TerritoryLocationSP& location) {
    auto structure = location.GetBuildingStructure();
    return structure && structure->StructureType() == BuildingStructureType::Circum;
}

Verdict CanCollectResources(TerritoryLocationSP& location) {
    // Asks for the names, so the verdict and the list that is shown agree on the season.
    return NamesOfCollectResources(location).empty() ? Verdict::No("这里没有什么可采的。") : Verdict::Yes();
}

Locations OthersOnTheWay(const Shared<TerritoryLocationSP>& first) {
    auto inSight = PlacesInSight();
    if (std::ranges::find(inSight, first) == inSight.end()) return {};
    auto places = PlacesToCollectAt();
    std::erase(places, first);
    // One point is set aside for the first place: with 3 left, two others remain. The lower bound
    // of zero matters, because a negative number would become a huge size.
    int pointsLeft = System<HallvarSystem>().GetLocationInteracionCount() - 1;
    places.resize(std::min(places.size(), static_cast<size_t>(std::max(0, pointsLeft))));
    return places;
}

Locations RoundFrom(const Shared<TerritoryLocationSP>& first) {
    auto places = OthersOnTheWay(first);
    places.insert(places.begin(), first);
    return places;
}

std::string NamesOfCollectResources(TerritoryLocationSP& location) {
    auto pool = GetCollectResourcesSets(location);
    std::vector<std::string> names;
    for (const auto& element : pool.randomElenmentSets()) {
        auto found = InSeason(element->key);
        if (!found) continue;
        // Silver has no row among the articles, so it gets its name below, as does a key without
        // an article. Several such entries are still named once.
        auto article = *found == money ? nullptr : ConfigTable::Get<ArticleTable>(*found);
        auto name = article ? std::string(article->name) : "散碎银两";
        if (std::ranges::find(names, name) == names.end()) names.push_back(name);
    }
    return Join(names, "、");
}

std::vector<std::string> CollectResources(TerritoryLocationSP& location, const Shared<RoleSP>& role) {
    if (auto verdict = CanCollectResources(location); !verdict) {
        UIUtility::OpenSystemPopUpPanelTips(verdict.Why());
        return {};
    }
    int worth = GameConfigSystem::ComputeCollectResWorthUpLimit(FinalScaleLv(location), 0);
    std::vector<std::string> report;
    int finds = 0;
    // Before the finds, so that the shared moment heads the report.
    if (auto moment = role ? SpendDayTogether(role, IsInTown(location)) : ""; !moment.empty())
        report.push_back(moment);
    for (const auto& [pick, times] : Pick(GetCollectResourcesSets(location))) {
        // Halved before it is multiplied, in whole numbers: a worth of 101 drawn twice gives 50 *
        // 2 = 100.
        auto line = pick == money ? CollectMoney(location.ShowName(), worth / 2 * times)
                                  : CollectArticle(pick, location, worth, times);
        // The turn passes on with a real find; an article that couldn't be made uses up nobody's
        // turn.
        if (!line.empty()) report.push_back(WhoFinds(role, finds++) + line);
    }
    if (report.empty()) report.push_back(Format("在{0}转了一圈，空着手回来了", {location.ShowName()}));
    // Raised first and then tested: the first visit makes it 1 and costs nothing, the second makes
    // it 2 and shrinks the place. A visit without finds counts as well.
    location.SetCurrentXunCollectCount(location.CurrentXunCollectCount() + 1);
    if (location.CurrentXunCollectCount() > 1) report.push_back(Exhaust(location));
    return report;
}

std::vector<std::string> GoCollecting(const Locations& places, const Shared<RoleSP>& role) {
    std::vector<std::string> found;
    // Loyalty is noted before the round, so that what several places add is told as one sum at the
    // end.
    int spent = 0, loyalty = role ? LoyaltyOf(*role) : 0;
    for (const auto& place : places) {
        if (!HasInteractionPoints(1)) break;
        SpendInteractionPoints(1);
        ++spent;
        std::ranges::move(CollectResources(*place, role), std::back_inserter(found));
    }
    // Told once for the whole round, not at each place.
    TellSpentPoints(spent);
    if (int more = role ? LoyaltyOf(*role) - loyalty : 0; more > 0)
        found.push_back(Format("{0}忠诚+{1}", {role->Name(), more}));
    return found;
}

}  // namespace Vellmoor
