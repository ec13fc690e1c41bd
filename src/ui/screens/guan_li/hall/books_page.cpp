#include "ui/screens/guan_li/hall/books_page.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "articles/article_facts.h"
#include "articles/records/article_instance_sp.h"
#include "base/format.h"
#include "base/numbers.h"
#include "base/utf8.h"
#include "game/leader.h"
#include "places/game_territory_system.h"
#include "places/territory_messages.h"
#include "role/purse/personal_money.h"
#include "role/records/role_sp.h"
#include "role/xiake_system.h"
#include "sect/hallvar_system.h"
#include "sect/money/hallvar_books.h"
#include "sect/records/lineage_mission_sp.h"
#include "sect/standing/lineage_missions.h"
#include "sect/tables/good_deed_table.h"
#include "sect/tables/lineage_mission_table.h"
#include "story/game_avg_system.h"
#include "territory/economy/buyers_of_stock.h"
#include "territory/economy/hours_spoken_for.h"
#include "territory/economy/location_services.h"
#include "territory/economy/ten_days_ahead.h"
#include "territory/economy/ways_to_earn.h"
#include "territory/economy/ways_to_spend.h"
#include "territory/happenings/unseen_events.h"
#include "territory/records/territory_location_sp.h"
#include "territory/records/work_project_sp.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/framework/utility/ask_player.h"
#include "ui/framework/utility/ui_utility.h"
#include "ui/screens/guan_li/hall/books_offer.h"
#include "ui/screens/land/pages/choose_people.h"
#include "ui/screens/land/pages/ui_repor_list_pop_up_win_a.h"
#include "util/common/vellmoor_game_utility.h"
#include "work/worker_project_system.h"

namespace Vellmoor {

namespace {

using namespace HallvarBook;

constexpr char none[] = "－";

std::string Signed(int number) {
    return VellmoorGameUtility::StringNumber(number);
}

std::string NumberOrNone(int number) {
    return number == 0 ? none : std::to_string(number);
}

// The wages are due at the gate, before anything comes in.
int PeriodsThatCanBegin(int liang, const TenDaysAhead& ahead) {
    int periods = 0, change = ahead.Change(), later = ahead.Later().Change();
    for (; liang >= ahead.wages && change < 0; liang += std::exchange(change, later)) ++periods;
    return periods;
}

std::string HowLongItLasts(int liang, const TenDaysAhead& ahead, int couldEarn) {
    int wages = ahead.wages, change = ahead.Later().Change();
    if (change >= 0 && liang >= 0 && liang - ahead.debts < wages)
        return "往后周转得开，只是俸禄要先付，眼下还差几两。";
    if (liang >= 0 && change == 0) return "进的和出的一样多。一文不多，一文不少。";
    if (change >= 0 && liang < 0) return "账还欠着，好在一旬比一旬少。";
    if (change >= 0 && liang < 2 * wages) return "进的比出的多。哪一旬差了几两，杂货铺的掌柜肯借。";
    if (change >= 0) return "进的比出的多，夜里睡得着。";
    if (liang < 0) return "俸禄欠着。能挣，能卖，杂货铺的掌柜也肯借，只是不能拖。";
    int periods = PeriodsThatCanBegin(liang, ahead);
    if (periods < 1)
        return Format("出门前先付俸禄，还差{0}两。杂货铺的掌柜肯借，他先问吃了没有。", {wages - liang});
    auto lasts = Format("每旬先付俸禄，照这样还够{0}旬。", {periods});
    if (couldEarn < 1) return lasts;
    auto atBest = ahead.Change() + couldEarn;
    return lasts + Format("能挣的都挣上，下一旬约{0}。", {Signed(atBest)}) +
           (atBest < 0 ? "差的这点，路上和记事里多半捡得回来。" : "");
}

bool IsAnybodyIdle() {
    return std::ranges::any_of(System<XiaKeSystem>().GetCanDoWorkMembers(),
                               [](const auto& member) { return member != Leader(); });
}

// What brings most comes first: he may have other plans with it.
std::string WhatIsSold(DealItems items) {
    constexpr size_t most = 6;
    std::ranges::sort(items, std::greater(), [](const DealItem& item) { return item.count * item.price; });
    std::vector<std::string> names;
    for (const auto& item : items) {
        if (names.size() < most)
            names.push_back(Format("{0}×{1}", {ArticleFacts::Name(*item.article), item.count}));
    }
    return Join(names, "、") + (items.size() > most ? "……" : "");
}

std::string WhatTheRoundLeavesTimeFor() {
    auto things = WhatHoursAreLeftFor();
    return things.empty() ? "" : Format("给{0}留了{1}个。", {Join(things, "、"), HoursSpokenFor()});
}

// As many of them as leave the hours for what can't be done later.
size_t PlacesThatLeaveTime(size_t places) {
    int hours = HoursToSpare() - EventsThatLeaveSoon().points;
    return std::min(places, static_cast<size_t>(std::max(0, hours)));
}

std::string FirstOf(std::vector<std::string> names) {
    constexpr size_t mostNamed = 3;
    size_t all = names.size();
    names.resize(std::min(all, mostNamed));
    return Join(names, "、") + (all > mostNamed ? Format("等{0}件", {all}) : "");
}

// What happens at the places takes hours, too: the player sees what he won't have the time for, and first of
// all what he can't do later.
std::string WhatTheRoundMisses(size_t places) {
    int left = HoursToSpare() - static_cast<int>(places);
    auto missed = EventsThatLeaveSoon();
    const char* words = "过了这一旬就没有的：{0}。";
    if (missed.points <= left) {
        missed = WaitingEvents();
        words = "还有这些事也要沙漏：{0}。";
    }
    if (missed.points <= left) return "";
    return Format("走完{0}。\n", {left > 0 ? Format("只剩{0}个", {left}) : "就用光了"}) +
           Format(words, {FirstOf(missed.names)});
}

}  // namespace

void BooksPage::ShowBooks() {
    showing_.Stop();
    showing_ = Start(FindOutAndShow());
}

// In a large sect, finding what could earn more takes as long as all else: each has a frame of its own.
engine::Routine BooksPage::FindOutAndShow() {
    auto ahead = LookTenDaysAhead();
    auto ways = AdviceOfBooks(ahead);
    co_await engine::NextFrame();
    widgets_.ReturnAll("lines");
    widgets_.ReturnAll("offers");
    ShowForecast(ahead, ways);
    ShowWealth();

    double road = GetHallvarDataScore(ROAD_IN_COME);
    Add(inComeContent, BUILD_IN_COME, GetHallvarDataScore(BUILD_IN_COME), NumberOrNone(ahead.houses));
    Add(inComeContent, WORK_IN_COME, GetHallvarDataScore(WORK_IN_COME), NumberOrNone(ahead.work));
    Add(inComeContent, ROAD_IN_COME, road, "看缘分");
    Add(inComeContent, "其他收入", GetOtherHallvarInCome(true) - road, none);
    Add(inComeContent, SUM_IN_COME, GetHallvarDataScore(SUM_IN_COME), NumberOrNone(ahead.Income()));
    Add(outlayContent, XIAKE_WAGE_OUTLAY, GetHallvarDataScore(XIAKE_WAGE_OUTLAY), NumberOrNone(ahead.wages));
    Add(outlayContent, BUILD_OUTLAY, GetHallvarDataScore(BUILD_OUTLAY), NumberOrNone(ahead.upkeep));
    if (double pensions = GetHallvarDataScore(WAIMEN_DEAD_OUTLAY); pensions > 0)
        Add(outlayContent, WAIMEN_DEAD_OUTLAY, pensions, none);
    Add(outlayContent, "其他支出", GetOtherHallvarOutlay(true), NumberOrNone(ahead.gifts + ahead.debts));
    Add(outlayContent, SUM_OUTLAY, GetHallvarDataScore(SUM_OUTLAY), NumberOrNone(ahead.Outlay()));
    ShowWays(ways);
    ShowWishes(WishesOfBooks(ahead, ways));

    auto tell = [this](std::string_view word, const std::string& number) {
        dynamic_cast<HallvarStateLine&>(widgets_.Add(line, otherContent, "lines"))
            .Bind(std::string(word), number);
    };
    tell("赢得声望", Signed(GetHallvarOtherScore(NOW_SHENGWANG) - GetHallvarOtherScore(PREXUN_SHENGWANG)));
    if (int dead = GetHallvarOtherScore(WAIMEN_DEAD_COUNT)) tell(WAIMEN_DEAD_COUNT, std::to_string(dead));
    if (int kept = TruncateToInt(GetHallvarDataScore(XIAKE_TANWU_OUTLAY)))
        tell("进了管事袖子的银两", std::to_string(kept));
}

void BooksPage::ShowForecast(const TenDaysAhead& ahead, const std::vector<WayToEarn>& ways) {
    auto change = Signed(ahead.Change());
    int liang = System<HallvarSystem>().GetHallvarMoney().liang;
    moneyText->SetText(liang < 0 ? Format("欠债{0}两　下一旬约{1}", {-liang, change})
                                 : Format("门派资金{0}两　下一旬约{1}", {liang, change}));
    int couldEarn = 0;
    for (const auto& one : ways) couldEarn += one.gain;
    // He can only empty it where wages are short.
    int own = liang < ahead.wages ? XiaKeExtension::GetPersonalMoneyLiang(*Leader()) : 0;
    forecastText->SetText(
        (ahead.debts > 0 ? Format("这一旬有{0}两的账到期。", {ahead.debts}) : "") +
        HowLongItLasts(liang, ahead, couldEarn) +
        (ahead.work > 0 ? Format("差事时多时少，上下{0}两是常事。", {ahead.WorkVaries()}) : "") +
        (ahead.gifts > 0 ? Format("答应山下的善举，每旬{0}两。", {ahead.gifts}) : "") +
        (own > 0 ? Format("掌门自己的钱袋里，还有{0}两。", {own}) : ""));
}

// Whoever wants to be rich sees how far he is, once he owes nobody.
void BooksPage::ShowWealth() {
    auto goal = GetMissionAbout("GameAsset");
    bool isInDebt = System<HallvarSystem>().GetHallvarMoney().liang < 0;
    wealthText->GetNode().SetActive(goal && !isInDebt);
    if (!goal || isInDebt) return;
    int current = GetMissionTargetAttribute(*goal).current;
    auto wealth = Format("家底{0}两（存货、屋舍都打了折）", {current});
    for (const auto& step : goal->ChildList) {
        auto row = LineageMissionTable::GetTable(step->Key);
        bool isStillAhead = row && row->TargetNumber() > current && !WasTold(*step);
        if (!isStillAhead) continue;
        wealth += Format("，再有{0}两便是{1}", {row->TargetNumber() - current, row->name});
        break;
    }
    wealthText->SetText(wealth + "。");
}

void BooksPage::ShowWays(const std::vector<WayToEarn>& ways) {
    for (const auto& one : ways) {
        auto& item = dynamic_cast<BooksOffer&>(widgets_.Add(offer, waysContent, "offers"));
        item.Bind(one);
        item.WhenTouched([this, one] { Follow(one); });
    }
    noWayText->GetNode().SetActive(ways.empty());
    noWayText->SetText(IsAnybodyIdle() ? "还有人闲着，只是没有差事了。多一座屋，便多一份活。"
                                       : "人都忙着。剩下的交给日子。");
}

void BooksPage::ShowWishes(const std::vector<WayToSpend>& ways) {
    for (const auto& one : ways) {
        auto& item = dynamic_cast<BooksOffer&>(widgets_.Add(offer, wishContent, "offers"));
        item.Bind(one);
        item.WhenTouched([this, one] {
            if (one.place) return Visit(one.place, LookAtBuild::Construction);
            engine::StartRoutine(*this, DoGood(one));
        });
    }
    hasWishes_ = hasWishes_.value_or(!ways.empty());
    wishes->SetActive(*hasWishes_ && !ways.empty());
}

// Who knows where else he goes from there: when he is back, the yard lies open before him.
void BooksPage::Visit(const Shared<TerritoryLocationSP>& place, LookAtBuild::Page page) {
    leaves.Send();
    UIUtility::OpenDoMainBuildDetail(
        LookAtBuild{.sceneKey = GameTerritorySystem::HALLVAR_SCENE_KEY, .place = place, .page = page});
}

// He sees in the yard what came of it.
engine::Routine BooksPage::DoGood(WayToSpend deed) {
    auto keep = deed.everyTenDays > 0 ? Format("，往后每旬{0}两", {deed.everyTenDays}) : "";
    auto question = Format("{0}？\n花{1}两{2}。\n{3}。", {deed.what, deed.cost, keep, deed.seen});
    if (co_await AskPlayer(question, {"就这么办", "再想想"}) != 0) co_return;
    leaves.Send();
    System<GameAVGSystem>().RunAVGStory(deed.deed->scene, Shared<RoleSP>());
}

void BooksPage::Follow(const WayToEarn& advised) {
    switch (advised.by) {
        case EarningBy::Job:
        case EarningBy::Steward:
            engine::StartRoutine(*this, Appoint(advised));
            break;
        case EarningBy::Selling:
            engine::StartRoutine(*this, SellTo(advised.place));
            break;
        case EarningBy::Collecting:
            engine::StartRoutine(*this, CollectFrom(advised.place));
            break;
        default:
            Visit(advised.place, LookAtBuild::Construction);  // it is done where it stands
    }
}

// Whoever is advised goes at once, or somebody else in his place.
engine::Routine BooksPage::Appoint(WayToEarn advised) {
    bool isForJob = advised.by == EarningBy::Job;
    auto question = Format("{0}？\n每旬约多收{1}两。", {WhatToDo(advised), advised.gain});
    if (advised.exchange.who) question += Format("\n{0}。", {advised.exchange.WhoFollowsHim()});
    auto choice = co_await AskPlayer(question, {"就这么办", "换个人", "再想想"});
    if (!choice) co_return;
    if (*choice == 0)
        Send(advised);
    else if (!co_await (isForJob ? ChooseWorkers(advised.project) : ChooseSteward(advised.place)))
        co_return;
    ShowBooks();
    Tell(TerritoryLocationUIRefresh());
}

engine::Routine BooksPage::CollectFrom(Shared<TerritoryLocationSP> first) {
    auto places = RoundFrom(first);
    std::vector<std::string> names;
    for (const auto& place : places) names.push_back(place->ShowName());
    size_t fewer = PlacesThatLeaveTime(places.size());
    bool canLeaveTime = fewer > 0 && fewer < places.size();
    auto question = Format("走一圈？\n{0}。\n一处一个沙漏。{1}{2}{3}",
                           {Join(names, "、"), WhatTheRoundLeavesTimeFor(), WhatTheRoundMisses(places.size()),
                            canLeaveTime ? Format("只走{0}处，还来得及。", {fewer}) : ""});
    auto choice = co_await AskPlayer(
        question, canLeaveTime ? Choices{Format("只走{0}处", {fewer}), "都走一遍", "再想想"}
                               : Choices{"就这么办", "再想想"});
    bool goes = choice == 0 || (canLeaveTime && choice == 1);
    if (!goes) co_return;
    if (canLeaveTime && choice == 0) places.resize(fewer);
    ZRUIManager::Instance().OpenUI<UIReporListPopUpWinA>().Bind(GoCollecting(places));
    ShowBooks();
}

engine::Routine BooksPage::SellTo(Shared<TerritoryLocationSP> buyer) {
    auto spare = SpareStockFor(*buyer);
    auto question = Format("都卖给{0}？\n{1}\n得{2}两。每样留一件，要用还有。",
                           {buyer->ShowName(), WhatIsSold(spare), PriceOf(spare)});
    auto choice = co_await AskPlayer(question, {"都卖了", "自己去挑", "再想想"});
    if (!choice) co_return;
    if (*choice == 1) co_return Visit(buyer, LookAtBuild::Interaction);
    if (auto sold = SellSpareStock(*buyer); !sold) UIUtility::OpenSystemPopUpPanelTips(sold.Why());
    ShowBooks();
}

void BooksPage::Send(const WayToEarn& advised) {
    if (advised.by == EarningBy::Job)
        SendToWork(advised.project, *advised.who, advised.exchange);
    else
        SetLocationRegulator(*advised.place, *advised.who);
}

void BooksPage::Add(const Handle<Node>& content, std::string_view word, double last,
                    const std::string& ahead) {
    dynamic_cast<HallvarStateLine&>(widgets_.Add(line, content, "lines"))
        .Bind(std::string(word), std::to_string(TruncateToInt(last)), ahead);
}

}  // namespace Vellmoor
