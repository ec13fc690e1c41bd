/*
 * Sets what the last period brought and cost beside what the next one is expected to. The past
 * comes from the scores of the HallvarBook, the future from one TenDaysAhead that ShowBooks takes
 * at the start and hands on, so that the forecast text and the columns rest on the same numbers.
 * All lines come from one pool and go back to it before the page is filled again.
 */
#include "ui/screens/guan_li/hall/books_page.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "base/numbers.h"
#include "game/leader.h"
#include "role/purse/personal_money.h"
#include "role/records/role_sp.h"
#include "sect/hallvar_system.h"
#include "sect/money/hallvar_books.h"
#include "sect/records/lineage_mission_sp.h"
#include "sect/standing/lineage_missions.h"
#include "sect/tables/lineage_mission_table.h"
#include "territory/economy/ten_days_ahead.h"
#include "util/common/vellmoor_game_utility.h"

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
    // The first period has its own change, each later one the same `later`, which std::exchange
    // puts in place after the first round. With 100 liang, wages of 30, a change of -40 and then
    // -25, the silver goes 100, 60, 35, 10, so 3 periods can begin. A round needs a change below
    // 0, so the silver shrinks until the loop ends.
    int periods = 0, change = ahead.Change(), later = ahead.Later().Change();
    for (; liang >= ahead.wages && change < 0; liang += std::exchange(change, later)) ++periods;
    return periods;
}

std::string HowLongItLasts(int liang, const TenDaysAhead& ahead) {
    // Judged by the change of the periods after the next, when `ahead.Later()` holds. The order of
    // the checks matters, as each one relies on those before it having failed.
    int wages = ahead.wages, change = ahead.Later().Change();
    // Asked first, or a sect that does well in the long run would read that all is fine while it
    // can't pay at the gate. With 50 liang, 30 of debts due and wages of 40, only 20 are left for
    // them.
    if (change >= 0 && liang >= 0 && liang - ahead.debts < wages)
        return "往后周转得开，只是俸禄要先付，眼下还差几两。";
    if (liang >= 0 && change == 0) return "进的和出的一样多。一文不多，一文不少。";
    if (change >= 0 && liang < 0) return "账还欠着，好在一旬比一旬少。";
    if (change >= 0 && liang < 2 * wages) return "进的比出的多。哪一旬差了几两，杂货铺的掌柜肯借。";
    // At least two rounds of wages are in hand here, as anything less was answered above.
    if (change >= 0) return "进的比出的多，夜里睡得着。";
    if (liang < 0) return "俸禄欠着。能挣，能卖，杂货铺的掌柜也肯借，只是不能拖。";
    // From here the silver is not below 0 and the later change is, so counting periods makes
    // sense.
    int periods = PeriodsThatCanBegin(liang, ahead);
    if (periods < 1)
        return Format("出门前先付俸禄，还差{0}两。杂货铺的掌柜肯借，他先问吃了没有。", {wages - liang});
    return Format("每旬先付俸禄，照这样还够{0}旬。", {periods});
}

}  // namespace

void BooksPage::ShowBooks() {
    auto ahead = LookTenDaysAhead();
    widgets_.ReturnAll("lines");
    ShowForecast(ahead);
    ShowWealth();

    // The road has a line of its own and is taken out of the other income below, or it would stand
    // in the books twice.
    double road = GetHallvarDataScore(ROAD_IN_COME);
    Add(inComeContent, BUILD_IN_COME, GetHallvarDataScore(BUILD_IN_COME), NumberOrNone(ahead.houses));
    Add(inComeContent, WORK_IN_COME, GetHallvarDataScore(WORK_IN_COME), NumberOrNone(ahead.work));
    Add(inComeContent, ROAD_IN_COME, road, "看缘分");
    Add(inComeContent, "其他收入", GetOtherHallvarInCome(true) - road, none);
    Add(inComeContent, SUM_IN_COME, GetHallvarDataScore(SUM_IN_COME), NumberOrNone(ahead.Income()));
    Add(outlayContent, XIAKE_WAGE_OUTLAY, GetHallvarDataScore(XIAKE_WAGE_OUTLAY), NumberOrNone(ahead.wages));
    Add(outlayContent, BUILD_OUTLAY, GetHallvarDataScore(BUILD_OUTLAY), NumberOrNone(ahead.upkeep));
    // This line appears only when something was paid, and nothing is foretold for it.
    if (double pensions = GetHallvarDataScore(WAIMEN_DEAD_OUTLAY); pensions > 0)
        Add(outlayContent, WAIMEN_DEAD_OUTLAY, pensions, none);
    Add(outlayContent, "其他支出", GetOtherHallvarOutlay(true), NumberOrNone(ahead.gifts + ahead.debts));
    Add(outlayContent, SUM_OUTLAY, GetHallvarDataScore(SUM_OUTLAY), NumberOrNone(ahead.Outlay()));

    auto tell = [this](std::string_view word, const std::string& number) {
        dynamic_cast<HallvarStateLine&>(widgets_.Add(line, otherContent, "lines"))
            .Bind(std::string(word), number);
    };
    tell("赢得声望", Signed(GetFame(SUM_FAME)));  // the page beside tells where it came from
    if (int dead = GetHallvarOtherScore(WAIMEN_DEAD_COUNT)) tell(WAIMEN_DEAD_COUNT, std::to_string(dead));
    // Cut to whole liang before the test, so 0.8 gives no line rather than a line with 0.
    if (int kept = TruncateToInt(GetHallvarDataScore(XIAKE_TANWU_OUTLAY)))
        tell("进了管事袖子的银两", std::to_string(kept));
}

void BooksPage::ShowForecast(const TenDaysAhead& ahead) {
    auto change = Signed(ahead.Change());
    int liang = System<HallvarSystem>().GetHallvarMoney().liang;
    // A debt is turned positive for the text, as the word before it already says what it is: -35
    // reads as 欠债35两.
    moneyText->SetText(liang < 0 ? Format("欠债{0}两　下一旬约{1}", {-liang, change})
                                 : Format("门派资金{0}两　下一旬约{1}", {liang, change}));
    // He can only empty it where wages are short.
    int own = liang < ahead.wages ? XiaKeExtension::GetPersonalMoneyLiang(*Leader()) : 0;
    // HowLongItLasts gives a sentence in every case. Those around it drop out when their sum is 0,
    // so the text never gets empty.
    forecastText->SetText(
        (ahead.debts > 0 ? Format("这一旬有{0}两的账到期。", {ahead.debts}) : "") +
        HowLongItLasts(liang, ahead) +
        (ahead.work > 0 ? Format("差事时多时少，上下{0}两是常事。", {ahead.WorkVaries()}) : "") +
        (ahead.gifts > 0 ? Format("答应山下的善举，每旬{0}两。", {ahead.gifts}) : "") +
        (own > 0 ? Format("掌门自己的钱袋里，还有{0}两。", {own}) : ""));
}

// Whoever wants to be rich sees how far he is, once he owes nobody.
void BooksPage::ShowWealth() {
    auto goal = GetMissionAbout("GameAsset");
    bool isInDebt = System<HallvarSystem>().GetHallvarMoney().liang < 0;
    // Must come before the return, or the text of an earlier visit would stay on the page.
    wealthText->GetNode().SetActive(goal && !isInDebt);
    if (!goal || isInDebt) return;
    int current = GetMissionTargetAttribute(*goal).current;
    auto wealth = Format("家底{0}两（存货、屋舍都打了折）", {current});
    // Takes the first step in the order of the list that is still ahead, not the nearest by
    // number. With 800 now and steps at 500, 1000 and 2000, it names the one at 1000 and the 200
    // that are wanting.
    for (const auto& step : goal->ChildList) {
        auto row = LineageMissionTable::GetTable(step->Key);
        bool isStillAhead = row && row->TargetNumber() > current && !WasTold(*step);
        if (!isStillAhead) continue;
        wealth += Format("，再有{0}两便是{1}", {row->TargetNumber() - current, row->name});
        break;
    }
    wealthText->SetText(wealth + "。");
}

void BooksPage::Add(const Handle<Node>& content, std::string_view word, double last,
                    const std::string& ahead) {
    // The cast is to a reference, so a `line` without a HallvarStateLine throws std::bad_cast.
    // Fractions of the last period are cut off.
    dynamic_cast<HallvarStateLine&>(widgets_.Add(line, content, "lines"))
        .Bind(std::string(word), std::to_string(TruncateToInt(last)), ahead);
}

}  // namespace Vellmoor
