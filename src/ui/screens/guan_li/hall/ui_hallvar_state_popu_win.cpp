/*
 * Slides the sheet down and up and fills it with one of two pages, the state of the sect or its
 * books. Disply chooses the page by its toggle, whose change leads to Turn; Turn clears the old
 * rows and builds the page from the systems, and Refresh does the same for a sheet that is down.
 * News of the members is gathered from their reports, cut to a few and added below. isDown_ stays
 * true through both slides until PutAway, which ends each showing.
 */
#include "ui/screens/guan_li/hall/ui_hallvar_state_popu_win.h"
#include "ui/framework/manager/zr_ui_manager.h"

#include <algorithm>
#include <map>
#include <set>

#include "app/core/systems/zr_game_system_manager.h"
#include "articles/effect_descriptions.h"
#include "base/format.h"
#include "base/lines.h"
#include "base/numbers.h"
#include "base/utf8.h"
#include "game/config/game_screen_play_config.h"
#include "game/config/running_config.h"
#include "game/leader.h"
#include "role/memory/behavior_reports.h"
#include "role/memory/last_times.h"
#include "role/memory/learning_report.h"
#include "role/records/role_sp.h"
#include "role/records/xia_ke_behavior_report.h"
#include "role/xiake_system.h"
#include "script/conditions.h"
#include "sect/hallvar_system.h"
#include "sect/money/hallvar_books.h"
#include "sect/records/hallvar_state_sp.h"
#include "sect/standing/hallvar_states.h"
#include "sect/standing/stability.h"
#include "sect/tables/hallvar_state_table.h"
#include "ui/screens/guan_li/hall/told_at_home.h"
#include "util/common/vellmoor_game_utility.h"
#include "world/calendar.h"

namespace Vellmoor {

namespace {

using News = std::multimap<int, std::pair<std::string, Shared<XiaKeBehaviorReport>>>;  // by day

constexpr float slideSeconds = 0.3f;

std::string Signed(int number) {
    return VellmoorGameUtility::StringNumber(number);
}

// What comes and goes by itself does so overnight: creditors, too, who were paid meanwhile.
std::string TimeLeft(const HallvarStateSP& state, const HallvarStateTable& row) {
    // Asked before the duration, so a state with five days left whose conditions no longer hold is
    // still said to be gone tomorrow.
    if (!row.autoConditions.empty() && !ConditionsHold(row.autoConditions)) return "明天就散";
    if (row.timeofDuration.empty() || state.Duration < 0) return "长久";
    // The start of the text gives the unit, and whatever does not begin with the name of Day is
    // counted in 旬: a duration of 3 reads 还有3日 or 还有3旬.
    bool isInDays = row.timeofDuration.starts_with(NameOf(DurationMode::Day));
    return Format(isInDays ? "还有{0}日" : "还有{0}旬", {state.Duration.Get()});
}

// The sum of the reasons is where it tends to, not what it is. While there is a plague, it may go elsewhere.
std::string WhereStabilityGoes(int stability, int change, int ground) {
    if (change == 0) return "以上相加。稳定离它不远，下一旬不变";
    // With stability 50, ground 60 and change 2 it comes closer, to 52; with ground 40 the same
    // change leads away. The last test is for ground 50 and change -2, where the first two agree
    // although it leaves its ground.
    bool comesCloser = (ground > stability) == (change > 0) && ground != stability;
    return Format(
        comesCloser ? "以上相加。稳定慢慢向它靠，下一旬到{0}" : "以上相加。眼下有事拖着，下一旬到{0}",
        {stability + change});
}

// What everybody feels of it for as long as it lasts.
std::string EffectsOf(const HallvarStateTable& row) {
    auto effects = VellmoorGameUtility::DescribeGameScriptTrigger(Lines(row.constEffect));
    return effects.empty() ? "" : "\n" + Join(effects, "　");
}

bool NamesAnother(const XiaKeBehaviorReport& report, const RoleSP& teller) {
    // The teller is left out by key, as his own name in his report would make it one between two.
    return std::ranges::any_of(System<XiaKeSystem>().GetXiaKeMembers(), [&](const auto& other) {
        return other->Key.Get() != teller.Key.Get() &&
               report.Desc.Get().find(other->Name()) != std::string::npos;
    });
}

// What nobody should miss of those at home, and the last things that have passed between two of them.
News WhatTheDiaryLeftOut() {
    constexpr int period = 10;
    constexpr size_t mostBetweenTwo = 2;
    News told, betweenTwo;
    std::set<std::string> events;  // each is told by one of the two
    auto read = LastTimes::Read();
    for (const auto& member : System<XiaKeSystem>().GetXiaKeMembers()) {
        if (member == Leader()) continue;
        for (const auto& report : XiaKeExtension::ReportsSince(*member, Today() - period)) {
            int day = XiaKeExtension::DayOf(*report);
            bool isFromHere = WasToldAtHome(*report);
            // What was not told at home, but has the day of its report as the last one noted for
            // its event, counts as from the road. It is passed over below unless it tells of
            // learning.
            bool isFromTheRoad = !isFromHere && read.Of(report->Event).day == day;
            if (IsForTheNextJourney(*report) || (isFromTheRoad && !TellsOfLearning(*report))) continue;
            // Important reports need no further test. For the others the insert must stay last in
            // the condition: earlier, it would mark an event as told though this report is
            // refused, and the other member's report of it would be lost.
            if (report->IsImportant)
                told.emplace(day, std::pair(member->Name(), report));
            else if ((isFromHere || read.HasRested(report->Event.Get(), LastTimes::year, day)) &&
                     NamesAnother(*report, *member) && events.insert(report->Event.Get()).second)
                betweenTwo.emplace(day, std::pair(member->Name(), report));
        }
    }
    while (betweenTwo.size() > mostBetweenTwo) betweenTwo.erase(betweenTwo.begin());
    // The cut above took the oldest, as the map is sorted by day: of days 3, 5 and 9 the last two
    // stay. It comes before the merge so that important reports are not counted in it.
    told.merge(betweenTwo);
    return told;
}

}  // namespace

// Serves for states and for news alike; news puts its date where a state has the time left.
void HallvarStateItem::Bind(const std::string& name, const std::string& left, const std::string& desc,
                            bool isGood) {
    colorImage->SetColor(isGood ? good : bad);
    nameText->SetText(name);
    nameText->SetColor(isGood ? good : bad);
    leftText->SetText(left);
    descText->SetText(desc);
}

void UIHallvarStatePopuWin::OnCreate() {
    closeBtn->clicked.Add(this, &UIHallvarStatePopuWin::RollUp);
    targetBtn->clicked.Add(this, [] { ZRUIManager::Instance().OpenUI("UIGuanLiTargetPanel"); });
    // The place of a toggle is page - State, so State must be the first page and the toggles must
    // stand in the order of the pages.
    for (Page page : {State, Books})
        pageToggles.at(page - State)->changed.Add(this, [this, page](bool isOn) {
            if (!isOn) return;
            paper->SetScrolled({});
            Turn(page);
        });
}

// --- Down and up ---

void UIHallvarStatePopuWin::Disply(float start, float end, Page page, Callback callback) {
    // A call refused here drops its callback without running it.
    if (moving_.IsRunning() || isDown_) return;
    start_ = start;
    isDown_ = true;
    callback_ = std::move(callback);
    // Must be known before the page is turned, since Turn decides by it whether the books get
    // news.
    bringsNewsFirst_ = TakeHomecoming();
    auto& toggle = *pageToggles.at(page - State);
    // A toggle that is off turns the page through its changed handler. One that is on already has
    // no change to report, so the page is turned directly.
    toggle.IsOn() ? Turn(page) : toggle.SetOn(true);
    paper->SetScrolled({});  // each time it is read from the top
    GetNode().SetActive(true);
    Rect::Of(GetNode())->SetPosition({0, start});
    MoveTo(end, {});
}

void UIHallvarStatePopuWin::PutAway(float height) {
    // Stops a slide under way, which would go on moving the sheet. A callback still waiting is
    // dropped, not run.
    moving_.Kill();
    isDown_ = false;
    callback_ = nullptr;
    Rect::Of(GetNode())->SetPosition({0, height});
    GetNode().SetActive(false);
}

void UIHallvarStatePopuWin::RollUp() {
    if (moving_.IsRunning()) return;
    MoveTo(start_, [this] {
        // Taken out first, because PutAway clears it, and run last, so that it finds the sheet
        // closed.
        auto call = std::exchange(callback_, nullptr);
        PutAway(start_);
        if (call) call();
    });
}

void UIHallvarStatePopuWin::MoveTo(float height, Callback there) {
    auto& rect = *Rect::Of(GetNode());
    float from = rect.Position().y;
    // Moves evenly from where the sheet is now: from 1500 to 100, half the time gives 800.
    moving_ = engine::Tween(*this, slideSeconds, [&rect, from, height](float part) {
        rect.SetPosition({0, from + (height - from) * part});
    });
    if (there) moving_.OnComplete(std::move(there));
}

// --- What is on it ---

void UIHallvarStatePopuWin::Refresh(const Values& /*args*/) {
    if (isDown_) Turn(pageToggles.at(0)->IsOn() ? State : Books);
}

void UIHallvarStatePopuWin::Turn(Page page) {
    statePage->SetActive(page == State);
    booksPage->GetNode().SetActive(page == Books);
    // Both kinds of row go before anything is added, or each Refresh would double them. News uses
    // the same items as the states, so AddNews has to come after this.
    DestroyAllWidget<HallvarStateLine>();
    DestroyAllWidget<HallvarStateItem>();
    page == State ? ShowState() : booksPage->ShowBooks();
    news->SetActive(false);
    if (page == State || bringsNewsFirst_) AddNews();
}

void UIHallvarStatePopuWin::ShowFame() {
    using namespace HallvarBook;
    auto& sect = System<HallvarSystem>();
    int level = sect.GetShengWangLv();
    fameText->SetText(Format("声望 {0}　第{1}级", {sect.GetShengWang(), level}));
    const auto& steps = CurrentScenario().shengwangLevelCountValues;
    // The level serves as index of the fame that the next one needs: at level 2 the third entry is
    // read. A level as high as the number of entries is the last.
    bool canRise = static_cast<size_t>(level) < steps.size();
    // At the top the bar is measured against the fame itself and stands full; the 1 keeps a fame
    // of zero from dividing by zero. Below it, 150 of 200 fills three quarters and leaves 50 to
    // earn.
    int next = canRise ? steps.at(static_cast<size_t>(level)) : std::max(1, sect.GetShengWang());
    fameBar->SetValue(static_cast<float>(sect.GetShengWang()) / static_cast<float>(next));
    nextFameText->SetText(canRise ? Format("再得{0}，便到第{1}级。名声大了，上门的人和事都多。",
                                           {next - sect.GetShengWang(), level + 1})
                                  : "江湖上没有人不知道你们。");
    fameSourcesText->SetText(Format("近来挣的：行侠{0}　屋舍{1}　差事{2}　往来{3}",
                                    {Signed(GetFame(ROAD_FAME)), Signed(GetFame(HOUSE_FAME)),
                                     Signed(GetFame(WORK_FAME)), Signed(GetOtherFame())}));
    pointsText->SetText(Format(
        "交互点数 {0}/{1}",
        {sect.GetLocationInteracionCount(), sect.GetMaxLocationInteracionCount(HallvarSystem::mainScene)}));
}

void UIHallvarStatePopuWin::ShowState() {
    ShowFame();
    int stability = GetHallvarWenDing(), change = GetHallvarWenDingChangeValue();
    stabilityText->SetText(Format("稳定 {0}", {stability}));
    xiayiText->SetText(Format("门派侠义 {0}", {GetHallvarXiaYi()}));
    auto add = [this](const char* reason, const std::string& rule, int number) {
        AddWidget<HallvarStateLine>(line, stabilityContent).Bind(reason, Signed(number), rule);
    };
    add("声望", "名头越响，是非越多", GetBaseHallvarWenDingFromShengWang());
    add("侠义", "好事做多了，大家心里踏实", GetBaseHallvarWenDingFromHallvarXiaYi());
    // Its sign chooses the words as well as the number: below zero the leader's management falls
    // short, and the advice further down appears, too.
    int tooMany = GetBaseHallvarWenDingFromXiaKeMemberCount();
    auto [wanted, current] = ManagementOfAllMembers();
    add("弟子",
        tooMany < 0   ? Format("掌门的管理，不算加成是{0}，这么多人要{1}", {current, wanted})
        : tooMany > 0 ? "人不多，掌门管得过来"
                      : "人多了，要掌门的管理跟得上",
        tooMany);
    add("建筑", "屋子修好了，睡得安稳", GetBaseHallvarWenDingFromBuilding());
    add("门派状态", "眼下的事，都在下面", GetBaseHallvarWenDingFromHallvarState());
    int ground = GetBaseHallvarWenDing();
    AddWidget<HallvarStateLine>(line, stabilityContent)
        .Bind("底子", std::to_string(ground), WhereStabilityGoes(stability, change, ground));
    adviceText->GetNode().SetActive(tooMany < 0);
    AddStates();
}

void UIHallvarStatePopuWin::AddStates() {
    for (const auto& one : GetAllHallvarState()) {
        auto row = HallvarStateTable::GetTable(one->Key);
        if (!row) continue;
        // Just a "-" makes a state bad; any other entry, an empty one included, shows as good.
        bool isGood = SeriesOf(*row).zhengfu != "-";
        AddWidget<HallvarStateItem>(state, stateContent)
            .Bind(row->name, TimeLeft(*one, *row), DisplyDesc(*one) + EffectsOf(*row), isGood);
    }
    nothingText->GetNode().SetActive(GetAllHallvarState().empty());
}

// What somebody has learned to the end, and the latest of the rest: whoever looks for his purse shall find it
// below them without a search.
void UIHallvarStatePopuWin::AddNews() {
    constexpr size_t most = 3;
    auto told = WhatTheDiaryLeftOut();
    // Goes from the oldest on and spares what tells of learning. With learning on day 1 and others
    // on days 2 to 5, days 2 and 3 go and three are left. If more than three tell of learning,
    // they all stay.
    for (auto one = told.begin(); told.size() > most && one != told.end();)
        one = TellsOfLearning(*one->second.second) ? std::next(one) : told.erase(one);
    for (const auto& [day, one] : told) {
        const auto& [name, report] = one;
        // Comes after the cut, so that reports which found no place are not marked as told.
        RememberAsToldAtHome(*report);
        auto date = VellmoorGameUtility::TimeInfoFormatToChinese(report->EndTime.Get());
        AddWidget<HallvarStateItem>(state, newsContent)
            .Bind(name, date, XiaKeExtension::InTwoLines(*report), true);
    }
    news->SetActive(!told.empty());
}

}  // namespace Vellmoor
