/*
 * Plays the game by calling its own steps in the order of a period: the work at home, the days on
 * the road, the settlement and the return. PlayYear begins a new game and lets the players of this
 * folder act in it, while Ledger turns the books into lines of the report. PassDays takes the
 * running game forward through the same daily and settling steps, but nobody acts at home.
 * LastRunGameState has to follow in PlayYear: GuanLi at home, XingXia on the road.
 */
#include "round/developers/played_year.h"

#include "adventure/map/days_on_the_map.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "base/random.h"
#include "base/utf8.h"
#include "game/game_over_mark.h"
#include "game/records/game_runtime_data.h"
#include "online/accounts/local_save_data.h"
#include "role/xiake_system.h"
#include "round/developers/feelings_among_members.h"
#include "round/developers/fighting_player.h"
#include "round/developers/heard_of_people.h"
#include "round/developers/record_of_fights.h"
#include "round/developers/sensible_player.h"
#include "round/developers/unseen_journeys.h"
#include "round/game_over.h"
#include "round/new_game.h"
#include "round/passing_time.h"
#include "round/settlement/settlement.h"
#include "round/system_refresh.h"
#include "round/vellmoor_game.h"
#include "sect/hallvar_system.h"
#include "sect/money/hallvar_books.h"
#include "sect/standing/lineage_missions.h"
#include "territory/economy/ten_days_ahead.h"
#include "util/common/vellmoor_game_utility.h"
#include "world/game_world_system.h"

namespace Vellmoor {

namespace {

using namespace HallvarBook;

void BeginGame(int worldLevel) {
    // What is left of the last game is cleared before the systems start again, and the choices are
    // filled in before ConfigNewGameData, which is handed none of them.
    ClearGameRound();
    auto& game = *VellmoorGame::Instance();
    game.GameSystemClear();
    game.OnGameSystemInit();
    auto& choices = LocalSaveData::NewGame();
    choices.NewGameLineageUserRoleTemplate = "游侠出身";
    choices.GameLevel = worldLevel;
    choices.NewGameSelectSex = 1;
    choices.NewGameUserNameFirst = "沈";
    choices.NewGameUserNameLast = "知微";
    choices.NewGameUserHallvarNameFirst = "鹤";
    choices.NewGameUserHallvarNameLast = "鸣";
    ConfigNewGameData();
}

// What the player finds when he comes home.
void ComeHome() {
    ConfigGuanLi();
    SystemRefresh();
    System<HallvarSystem>().GrantAfterRewardShengWang(false);
}

// Line does more than write: it adds the income in the books to the sums. Call it once for each
// state of the books, or the same income counts twice in Sum.
class Ledger {
  public:
    std::string Line(const std::vector<std::string>& done, const std::string& waitsFor = "") {
        // Counts the periods in which something was done and something still waits; either alone
        // does not count.
        if (!done.empty() && !waitsFor.empty()) ++periodsOfWant_;
        auto& sect = System<HallvarSystem>();
        int income = Score(SUM_IN_COME), work = Score(WORK_IN_COME), houses = Score(BUILD_IN_COME);
        income_ += income;
        work_ += work;
        houses_ += houses;
        lowest_ = std::min(lowest_, sect.GetHallvarMoney().liang);
        highest_ = std::max(highest_, sect.GetHallvarMoney().liang);
        auto ahead = LookTenDaysAhead();
        return Format(
            "{0}  银两{1}  声望{2}（{3}级）  门人{4}  收{5}（屋{6} 工{7}）  支{8}（俸{9} 修{10}）  "
            "下旬料{11}（屋{12} 工{13}）  {14}  等着{15}\n",
            {System<GameWorldSystem>().CurrentTime(), sect.GetHallvarMoney().liang, sect.GetShengWang(),
             sect.GetShengWangLv(), System<XiaKeSystem>().GetXiaKeMembers().size(), income, houses, work,
             Score(SUM_OUTLAY), Score(XIAKE_WAGE_OUTLAY), Score(BUILD_OUTLAY),
             VellmoorGameUtility::StringNumber(ahead.Change()), ahead.houses, ahead.work, Join(done, "，"),
             waitsFor.empty() ? "：无" : waitsFor});
    }
    // The next year begins anew.
    std::string Want() { return Format("{0}旬有事做，也有事等着。\n", {std::exchange(periodsOfWant_, 0)}); }
    std::string Sum(const SensiblePlayer& player) const {
        return Format(
            "共收入{0}：屋舍{1}，差事{2}，采集{3}，卖货{4}。盖起或修好{5}处，行善{6}。银两最少{7}，最多{8}"
            "，传承{9}点。\n",
            {income_, houses_, work_, player.collected, player.sold, player.built, player.given, lowest_,
             highest_, GetSumLineageScore()});
    }

  private:
    static int Score(std::string_view tag) { return static_cast<int>(GetHallvarDataScore(tag)); }

    int income_ = 0, work_ = 0, houses_ = 0, lowest_ = 0, highest_ = 0;
    int periodsOfWant_ = 0;
};

}  // namespace

// A new frame begins where it does in the game: a benchmark looks for the longest one.
engine::Routine PlayYear(YearToPlay year, std::string& report) {
    // The year is copied into the routine, but report and year.heard are only referred to and must
    // live until it ends. The seed is set before BeginGame, so that what a new game draws by
    // chance is repeatable, too.
    SharedRandom().Seed(year.seed);
    BeginGame(year.worldLevel);
    ComeHome();
    SensiblePlayer player(year.saves);
    std::optional<FightingPlayer> fighter;
    if (year.fights) fighter.emplace();
    Ledger ledger;
    UnseenJourneys journeys;
    // Made before the first period and kept to the end of the routine, because it hears of fights
    // only while it exists.
    RecordOfFights fights;
    YearOfFeelings feelings;
    // The end of the game is looked for only between periods, so one that has begun is settled in
    // full.
    for (int period = 0; period < year.periods && !isGameOver(); ++period) {
        GameRuntimeData::Instance()->LastRunGameState = GameStatus::GuanLi;
        std::vector<std::string> done;
        // With idlePeriods at 3, the periods 0, 1 and 2 pass without work at home. Journeys are
        // not held back by it.
        if (period >= year.idlePeriods) {
            // The fighter comes first because his list replaces done; the other player's is then
            // added behind it.
            if (fighter) done = co_await fighter->SpendXunAtHome();
            std::ranges::copy(player.SpendXunAtHome(), std::back_inserter(done));
        }
        if (year.travels || year.fights) {
            if (auto brought = co_await journeys.TravelOnce(); !brought.empty()) done.push_back(brought);
        }
        if (auto news = fights.News(); !news.empty()) done.push_back(news);
        // Written before he sets out, while the books still show what he found at home.
        report += ledger.Line(done, player.WaitsFor());
        if (year.heard) year.heard->ComeHome();
        co_await engine::NextFrame();
        GameRuntimeData::Instance()->LastRunGameState = GameStatus::XingXia;
        MapDays::SetOut();
        ConfigXingXiaRoundLogic();
        for (bool isOver = false; !isOver;) {
            if (fighter) {
                co_await fighter->SpendDayOnTheRoad();
            } else {
                MapDays::PassOverToday();
                co_await LiveToday();
            }
            if (year.heard) year.heard->HearOfDay();
            // Asked after the day has been lived. The last day is still heard of, but no next day
            // begins after it: EndXun takes over.
            isOver = IsLastDayOfXun();
            if (!isOver) BeginNextDay();
        }
        EndXun();
        MapDays::ComeHome();
        co_await engine::NextFrame();
        ComeHome();
        feelings.LookBack();
        // True for period 35, 71 and so on. A game of fewer than 36 periods gets neither text.
        if ((period + 1) % 36 == 0) report += feelings.Tell() + ledger.Want();
        co_await engine::NextFrame();
    }
    GameRuntimeData::Instance()->LastRunGameState = GameStatus::GuanLi;  // now it can be saved and played on
    UpdateLineageMissionFinish();
    // One more line after the last return takes the income of the last period into the sums, so it
    // must come before Sum. With nothing done it does not count as a period of want.
    report += ledger.Line({}) + ledger.Sum(player);
    if (journeys.count > 0) report += Format("远行{0}趟，银两{1}。\n", {journeys.count, journeys.earned});
    if (fighter) report += fights.Sum() + fighter->Sum();
    if (isGameOver()) report += "这一局到此为止：" + GameOverDesc() + "\n";
}

engine::Routine PassDays(int days) {
    for (int day = 0; day < days; ++day) {
        MapDays::PassOverToday();
        co_await LiveToday();
        // The calendar decides when to settle, not the count of days passed here: begun two days
        // before the last of a period, the third pass settles it. Days after the last settlement
        // stay open.
        if (!IsLastDayOfXun()) {
            BeginNextDay();
            continue;
        }
        ConfigXingXiaRoundLogic();  // the wages of these ten days: the next ones are due when he sets out
        EndXun();
        ComeHome();
    }
    GameRuntimeData::Instance()->SetIsJustHome(true);  // nobody has told him of them
}

}  // namespace Vellmoor
