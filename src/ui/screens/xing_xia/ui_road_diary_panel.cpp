/*
 * Writes the leader's diary of the current ten days and measures how long its newest page takes to
 * read. ShowDays() rebuilds the list, and each ShowDay() starts the countdown afresh, so that of
 * the last day remains. OnFrame() runs it down unless the player is reading back, and HasRead()
 * tells when it is over. Reading begins with the wait button or by scrolling away from openedAt_,
 * and both pass through SetReading(). At the end OfferWayHome() swaps the buttons.
 */
#include "ui/screens/xing_xia/ui_road_diary_panel.h"

#include <algorithm>
#include <cmath>

#include "adventure/tables/story_event_construction.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "base/utf8.h"
#include "engine/loop/clock.h"
#include "engine/platform/settings.h"
#include "game/leader.h"
#include "game/tables/element_sets.h"
#include "game/texts/gs_text.h"
#include "game/texts/gs_text_key.h"
#include "resource/paths/con_str.h"
#include "role/condition/health.h"
#include "role/condition/mood.h"
#include "role/memory/behavior_reports.h"
#include "role/memory/news_from_home.h"
#include "role/records/role_sp.h"
#include "role/records/xia_ke_behavior_report.h"
#include "role/tables/behavior_event_table.h"
#include "sect/hallvar_system.h"
#include "util/common/vellmoor_game_utility.h"
#include "world/calendar.h"
#include "world/game_world_system.h"
#include "world/in_season.h"
#include "world/text_now.h"

namespace Vellmoor {

namespace {

constexpr char inAHurry[] = "ROAD_IN_A_HURRY";  // whoever was, is it on the next journey, too

// Year and month are those of now, so day has to lie in the current month.
auto ReportsOf(const RoleSP& role, int day) {
    return XiaKeExtension::ReportsOfDay(role, GameYear(), GameMonth(), day);
}

// Ordinary behaviour is looked up before story scenes; an event in neither table gives an empty
// text, which callers take as no picture.
std::string PictureOf(const std::string& event) {
    if (auto behavior = ConfigTable::Get<BehaviorEventTable>(event)) return behavior->picture;
    auto scene = ConfigTable::Get<StoryEventConstruction>(event);
    return scene ? scene->picture : Text();
}

// Without the element set no picture counts as indoors, and the season stays visible.
bool IsBelowARoof(const std::string& picture) {
    auto rooms = ElementSets::GetElementSets("屋里的画");
    return rooms && std::ranges::find(rooms->GetAllElement(), picture) != rooms->GetAllElement().end();
}

}  // namespace

void DiaryDayLine::Bind(const std::string& date, const std::string& text) {
    dateText->SetText(date);
    dateText->GetNode().SetActive(!date.empty());
    lineText->SetText(text);
}

void UIRoadDiaryPanel::OnOpen() {
    homeBtn->GetNode().SetActive(false);
    waitBtn->GetNode().SetActive(true);
    hurryBtn->GetNode().SetActive(true);
    turnHint->SetActive(true);
    WhileInUse(waitBtn->clicked, [this] { SetReading(!isReading_); });
    WhileInUse(hurryBtn->clicked, [this] {
        SetHurrying(!isHurrying_);
        engine::Settings().Set(inAHurry, isHurrying_ ? 1 : 0);
    });
    // A touch on the page also ends reading back, because HasRead() stays false while isReading_
    // is set, even with no seconds left.
    WhileInUse(page->clicked, [this] {
        SetReading(false);
        unreadSeconds_ = 0;
    });
    SetReading(false);
    SetHurrying(engine::Settings().GetInt(inAHurry) != 0);
    nothing->SetText(TextNow(GSText::GetText(GSTextKey::LeavingTheGate), ""));
    ShowDays();
}

void UIRoadDiaryPanel::ShowDays() {
    DestroyAllWidget<DiaryDayLine>();
    DestroyAllWidget<DiaryHomeLine>();
    NewsFromHome home(PeopleAtHome());
    float today = 0;
    // In the second ten days this starts at (2 - 1) * 10 + 1 = 11 and ends with today.
    for (int day = (GameXun() - 1) * 10 + 1; day <= GameDay(); ++day) {
        // Measured before the day's lines are added, this is where its page begins; after the loop
        // it is the top of the last day.
        today = Rect::Of(*dayContent)->Height();
        ShowDay(day, home);
    }
    days->SetScrolled({0, today});
    // Read back instead of copied from today, so that OnFrame() compares with the place the scroll
    // area really took.
    openedAt_ = days->Scrolled().y;
    ShowWhereHeIs();
}

void UIRoadDiaryPanel::ShowDay(int day, NewsFromHome& home) {
    auto date = VellmoorGameUtility::TimeInfoFormatToChinese(
        VellmoorGameUtility::TimeInfoToStringFormat(GameYear(), GameMonth(), day));
    // Both are set anew for each day, so earlier pages add nothing to the wait for the last one.
    unreadSeconds_ = secondsForPage;
    isDayImportant_ = false;
    for (const auto& report : ReportsOf(*Leader(), day)) {
        AddWidget<DiaryDayLine>(line, dayContent).Bind(date, XiaKeExtension::InTwoLines(*report));
        // Only the first line of a report counts as reading time. With the default fields, 50
        // letters make 2 + 50 * 0.08 = 6 seconds.
        auto letters = CharacterCount(Split(report->Desc, "\n")[0]);
        unreadSeconds_ += secondsForLetter * static_cast<float>(letters);
        isDayImportant_ = isDayImportant_ || report->IsImportant;
        // Later reports of the same day then get an empty date, which makes Bind() hide their
        // label.
        date.clear();
    }
    for (const auto& text : home.OfDay(GameYear(), GameMonth(), day, static_cast<size_t>(newsFromHome)))
        AddWidget<DiaryHomeLine>(homeLine, dayContent).Bind(text);
}

void UIRoadDiaryPanel::ShowWhereHeIs() {
    auto leader = Leader();
    dayTimeText->SetText(System<GameWorldSystem>().CurrentTimeChineseString());
    // Rounded before the comparison below, so 0.996 counts as whole and is not shown, while 0.994
    // shows as 99%.
    auto hp = std::lround(XiaKeExtension::GetHpPrecent(*leader) * 100);
    int mood = XiaKeExtension::GetMoodFinal(*leader);
    constexpr long whole = 100;  // then a night has mended what the day tells of
    stateText->SetText((hp < whole ? Format("气血 {0}%　", {hp}) : "") +
                       Format("心情 {0}　门派资金 {1}两",
                              // what he spends on the road is the sect's
                              {mood, System<HallvarSystem>().GetHallvarMoney().liang}));
    seasonImage->SetSprite(Format("Assets/art/road/{0}.png", {GameSeason()}));
    // The last of today's reports that has a picture wins; if none has, the one of setting out
    // stays.
    std::string picture(firstPicture);
    for (const auto& report : ReportsOf(*leader, GameDay())) {
        // What he did at home this morning has none.
        if (auto seen = PictureOf(report->Event.Get()); !seen.empty()) picture = seen;
    }
    placeImage->SetSprite(InSeason(ConStr::StoryCarPicturePath + picture + ".png"));
    // Under a roof the season's picture is hidden, as it belongs outdoors.
    seasonImage->GetNode().SetActive(!IsBelowARoof(picture));
}

void UIRoadDiaryPanel::OnFrame() {
    constexpr float byAccident = 20;
    // Scrolling by more than this from where the page was opened counts as reading back; a smaller
    // slip of the finger does not stop the journey.
    if (!isReading_ && std::abs(days->Scrolled().y - openedAt_) > byAccident) SetReading(true);
    // An important day runs at normal speed even in a hurry. Otherwise, with hurry at 10, a frame
    // of 0.02 seconds takes off 0.2.
    bool isFast = isHurrying_ && !isDayImportant_;
    if (!isReading_) unreadSeconds_ -= engine::TheClock().FrameTime() * (isFast ? hurry : 1);
}

void UIRoadDiaryPanel::SetReading(bool isReading) {
    isReading_ = isReading;
    // The present place becomes the new starting point. Without this, going on from further up
    // would make OnFrame() see the old distance and start reading again at once.
    openedAt_ = days->Scrolled().y;
    waitText->SetText(isReading ? "接着走" : "且慢");
}

void UIRoadDiaryPanel::SetHurrying(bool isHurrying) {
    isHurrying_ = isHurrying;
    hurryText->SetText(isHurrying ? "慢慢走" : "快些走");
}

engine::Completion UIRoadDiaryPanel::OfferWayHome() {
    engine::Completion chosen;
    waitBtn->GetNode().SetActive(false);
    hurryBtn->GetNode().SetActive(false);
    turnHint->SetActive(false);
    homeBtn->GetNode().SetActive(true);
    // The handler holds its own copy, since the local one is gone once this returns. OnOpen() puts
    // the buttons back for the next journey.
    WhileInUse(homeBtn->clicked, [chosen] { chosen.Finish(); });
    return chosen;
}

}  // namespace Vellmoor
