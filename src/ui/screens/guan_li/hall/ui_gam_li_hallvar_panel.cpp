/*
 * Draws the courtyard and answers what is touched in it. OnOpen ties the signs, the people and the
 * game's signals to their methods, and RefreshAll then draws picture, signs and people.
 * RefreshYard fills `present_` and starts the routine `talking_`, which walks through that list
 * and tells one line after another; `told_` keeps what was said today, so a routine that starts
 * anew doesn't repeat it. Whoever changes `present_` must therefore stop the talk as well.
 */
#include "ui/screens/guan_li/hall/ui_gam_li_hallvar_panel.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "app/loading/game_loading_state.h"
#include "base/format.h"
#include "base/utf8.h"
#include "engine/loop/clock.h"
#include "engine/widgets/canvas.h"
#include "game/leader.h"
#include "game/records/game_runtime_data.h"
#include "game/texts/tag_translation.h"
#include "places/game_territory_system.h"
#include "places/houses.h"
#include "places/location_effects.h"
#include "role/condition/illness.h"
#include "role/condition/mood.h"
#include "role/purse/wage.h"
#include "role/records/role_sp.h"
#include "role/records/xia_ke_behavior_report.h"
#include "role/xiake_system.h"
#include "script/flags/game_record_system.h"
#include "sect/hallvar_system.h"
#include "sect/learning/schools.h"
#include "sect/spending_points.h"
#include "story/auto_save.h"
#include "story/records/game_story_note_sp.h"
#include "story/tables/game_story_note_table.h"
#include "story/tables/role_talk_table.h"
#include "story/talks/talks.h"
#include "story/wage_day.h"
#include "territory/economy/hours_spoken_for.h"
#include "territory/happenings/interaction_execution.h"
#include "territory/happenings/unseen_events.h"
#include "territory/records/territory_location_interaction_sp.h"
#include "territory/records/territory_location_scene_sp.h"
#include "territory/records/territory_location_sp.h"
#include "ui/framework/manager/place_beside.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/framework/utility/ui_utility.h"
#include "ui/framework/widgets/quiet.h"
#include "ui/screens/guan_li/hall/told_at_home.h"
#include "ui/screens/land/strip/place_in_picture.h"
#include "util/common/vellmoor_game_utility.h"
#include "work/worker_project_system.h"
#include "world/calendar.h"
#include "world/text_now.h"

namespace Vellmoor {

namespace {

constexpr char mainHall[] = "鹤鸣殿";
constexpr std::array scalesOfStages{15, 30, 45};
// The lamps burn at the indices 0 and 1, when few points are left.
constexpr size_t lampsAreOut = 2;  // among the lights of the day
// In seconds: how long the yard is quiet before a line, and how long the line can be read.
constexpr float silence = 8, lineStays = 6;

// How far the hall has come, and the yard with it.
size_t StageOfYard() {
    auto hall = System<GameTerritorySystem>().GetTerritoryLocationMatchBuildEntityKey(mainHall);
    // Stage 0 is the yard without a hall, or with one whose roof leaks, however large it is.
    if (!hall || IsLeaking(*hall)) return 0;
    int scale = FinalScaleLv(*hall);
    auto reached = std::ranges::count_if(scalesOfStages, [&](int needed) { return scale >= needed; });
    // Counts the thresholds that are reached: a scale of 32 passes 15 and 30 and gives 2. A small
    // hall passes none, yet gives 1, as 0 means that there is no sound hall.
    return static_cast<size_t>(std::max<std::ptrdiff_t>(1, reached));
}

Row<GameStoryNoteTable> NewestNote() {
    auto notes = GetGameStoryNotes();
    // Searched from the back, past the notes that are already removed. With none left the caller
    // gets null.
    auto newest =
        std::ranges::find_if(notes.rbegin(), notes.rend(), [](const auto& note) { return !note->IsRemove; });
    return newest == notes.rend() ? nullptr : GameStoryNoteTable::GetTable((*newest)->Key);
}

// What won't wait comes before what is new.
std::string MostUrgentNote() {
    if (auto urgent = WhatWillNotWait(); !urgent.empty()) return urgent.front();
    auto note = NewestNote();
    return note ? note->title : "";
}

// For whoever comes back after weeks, and has forgotten what he was about.
std::string WhereHeLeftOff() {
    auto note = NewestNote();
    if (!note) return "";
    // The first line is enough as a reminder; the rest stands in the note itself.
    auto begins = Split(TextNow(note->descNow, note->desc), "\n")[0];
    return "【记事】" + VellmoorGameUtility::TranslationDescMatchLabel(begins);
}

// What he pays before he leaves, and what waits for him until he is back.
std::string WhatLeavingMeans() {
    // What is left undone is gathered here and joined to the end of the text, after the wages and
    // what can't wait.
    std::vector<std::string> left;
    int points = System<HallvarSystem>().GetLocationInteracionCount();
    // Points that stand for hours are not named as a loss.
    if (!AreInteractionPointsHours() && points > 0)
        left.push_back(Format("还剩{0}个沙漏，留不到下一旬", {points}));
    auto head = Leader();
    std::vector<std::string> idle, ill, low;
    for (const auto& member : System<XiaKeSystem>().GetXiaKeMembers()) {
        if (member == head) continue;
        bool isSteward = !member->GarrisonLocation.Get().empty();
        // A steward may have no other task and still isn't idle, so his post is asked for too.
        bool isFree = member->BehaviorStateValue.Get() == XiaKeBehaviorState::None && !isSteward;
        // The ill are not also called idle. Mood is asked apart from this, so one member can be
        // named both as ill and as low.
        if (XiaKeExtension::IllnessOf(*member))
            ill.push_back(member->Name());
        else if (isFree)
            idle.push_back(member->Name());
        if (XiaKeExtension::GetMoodFinal(*member) <= XiaKeExtension::veryLow) low.push_back(member->Name());
    }
    if (!ill.empty()) left.push_back(Join(ill, "、") + "还病着");
    if (!low.empty()) left.push_back(Join(low, "、") + "心情很坏");
    constexpr size_t mostNamed = 3;
    if (!idle.empty()) {
        // Up to 3 are named, 4 or more become a number, to keep the question short.
        auto who = idle.size() > mostNamed ? Format("{0}人", {idle.size()}) : Join(idle, "、");
        left.push_back(who + "没有差事，到「门派」里安排");
    }
    int wages = XiaKeExtension::GetWagesOfMembers(), missing = MissingWages();
    auto text = Format("一去十天，先发俸禄{0}两，连掌门自己的，零头不入账。", {wages});
    // What the sect can pay is the wages less what is missing: of 120 with 20 missing, the text
    // says that there are 100.
    if (missing > 0)
        text += Format("\n门派资金只有{0}两，差的{1}两，得跟大家说一声。", {wages - missing, missing});
    if (auto missed = WhatWillNotWait(); !missed.empty())
        text += Format("\n等不到你回来的事：{0}。", {Join(missed, "、")});
    if (auto names = WhoseBirthdayHeWillMiss(); !names.empty())
        text += Format("\n{0}的生辰，还没有表示。", {Join(names, "、")});
    return left.empty() ? text : text + "\n" + Join(left, "；") + "。";
}

engine::Routine LeaveForTheRoad() {
    // The save comes first, so it holds the state before wages are spoken of. The journey loads
    // only when that talk has ended.
    AutoSave();
    co_await SpeakOfWages();
    GameLoadingState::LoadGameStatus(GameStatus::XingXia, true);
}

Shared<TerritoryLocationInteractionSP> MeetingWith(const RoleSP& role, const TerritoryLocationSP& place) {
    // The meeting must be his and must be on show now, so one that is hidden doesn't count. The
    // first that fits is taken, and null means that he can't be met there.
    auto isWithHim = [&](const auto& meeting) {
        return meeting->InteractionRoleKey == role.Key && IsInteractionShown(*meeting);
    };
    auto found = std::ranges::find_if(place.InteractionTables, isWithHim);
    return found == place.InteractionTables.end() ? nullptr : *found;
}

}  // namespace

void SceneItemBtn::Bind(const std::string& sceneKey,
                        std::function<void(const std::string& key)> clickCallback) {
    nameText->SetText(sceneKey);
    // The key is copied into the lambda, because the click comes long after the reference has
    // gone.
    WhileInUse(button->clicked, [sceneKey, call = std::move(clickCallback)] { call(sceneKey); });
}

void UIGamLiHallvarPanel::ShowYard() {
    std::string_view sheet = engine::ScreenFit::Now().isWide ? "wide-yards" : "yards";
    // The part after the # names the picture in the sheet by stage and season, so both sheets need
    // one for each pair.
    yard->SetSprite(Format("Assets/art/hall/{0}.sheet#{1}-{2}", {sheet, StageOfYard(), GameSeason()}));
    // Comes after SetSprite, as it takes the picture that was just set.
    PlaceBeside::Show(yard->GetSprite());
    air->Let(Format("Assets/art/hall/falls-{0}.svg", {GameSeason()}));
}

// What the sect has built is seen on the rocks behind its hall, the first of it in front.
void UIGamLiHallvarPanel::ShowHouses() {
    std::vector<std::string> pictures;
    auto group =
        System<GameTerritorySystem>().GetTerritoryLocationGroup(GameTerritorySystem::HALLVAR_GROUP_KEY);
    if (group) {
        // The main hall is left out, since the picture of the yard already shows it by its stage.
        for (const auto& place : group->TerritoryMapList)
            if (IsStanding(*place) && place->BuildEntityKey != mainHall)
                pictures.push_back(PictureOf(*place));
    }
    for (size_t i = 0; i < house.size(); ++i) {
        // Filled from the back of `house`, whose last entry lies in front: with 5 slots and 2
        // pictures, slots 4 and 3 are used and the others hidden. Pictures beyond the number of
        // slots are not shown.
        auto& place = *house[house.size() - 1 - i];
        place.GetNode().SetActive(i < pictures.size());
        if (i < pictures.size()) place.SetSprite(pictures[i]);
    }
}

// What good years and debts leave behind.
void UIGamLiHallvarPanel::ShowFortune() {
    for (const auto& thing : trace) thing->Look();
}

// The day goes by with what is done in it.
void UIGamLiHallvarPanel::ShowLight() {
    auto& sect = System<HallvarSystem>();
    // At least 1, because it is a divisor below and the upper bound of the clamp.
    int most = std::max(1, sect.GetMaxLocationInteracionCount(GameTerritorySystem::HALLVAR_SCENE_KEY));
    int left = std::clamp(sect.GetLocationInteracionCount(), 0, most);
    // Multiplied before it is divided, or the whole numbers would give 0 for all but a full day.
    // With 6 lights and 3 of 10 points left it is 3 * 5 / 10 = 1, and the lamps burn. All points
    // give the last light, none the first. `lights` must not be empty.
    auto hour = static_cast<size_t>(left) * (lights.size() - 1) / static_cast<size_t>(most);
    light->SetColor(lights.at(hour));
    lamps->SetActive(hour < lampsAreOut);
}

void UIGamLiHallvarPanel::OnOpen() {
    WhileInUse(xingxiaButton->Clicked(), &UIGamLiHallvarPanel::GoToXingXia);
    WhileInUse(buildButton->Clicked(), &UIGamLiHallvarPanel::LookDoMainBuild);
    WhileInUse(logButton->Clicked(), &UIGamLiHallvarPanel::LookGameStoryLog);
    WhileInUse(wuxueButton->Clicked(), &UIGamLiHallvarPanel::LookHallvarWuXue);
    WhileInUse(liupaiButton->Clicked(), &UIGamLiHallvarPanel::LookLiuPai);
    WhileInUse(travelButton->Clicked(), &UIGamLiHallvarPanel::LookTravel);
    WhileInUse(people->touched, &UIGamLiHallvarPanel::OnTouch);
    WhileInUse(leader->touched, &UIGamLiHallvarPanel::OnTouch);
    // `thing` is copied into the lambda, as the loop's own variable is gone by the time of the
    // click.
    for (const auto& thing : curiosity) WhileInUse(thing->Clicked(), [this, thing] { LookAt(*thing); });
    WhileInUse(&UIGamLiHallvarPanel::OnSystemFlagChange);
    WhileInUse(&UIGamLiHallvarPanel::OnNoteChange);
    WhileInUse(&UIGamLiHallvarPanel::OnMoneyChange);
    WhileInUse(&UIGamLiHallvarPanel::OnPointsChange);
    WhileInUse(&UIGamLiHallvarPanel::OnPeopleChange);
    WhileInUse(&UIGamLiHallvarPanel::OnWorkChange);
    WhileInUse(&UIGamLiHallvarPanel::OnExitAVG);
    WhileInUse(&UIGamLiHallvarPanel::OnNewDay);
    RefreshAll();
}

void UIGamLiHallvarPanel::RefreshAll() {
    // Notes that are done are closed before RefreshSigns picks the newest one for the sign.
    CheackStoryNoteClose();
    plaque->SetText(System<HallvarSystem>().GetHallvarName());
    ShowYard();
    ShowHouses();
    ShowFortune();
    CheackSystemFun();
    RefreshSceneItem();
    RefreshYard();
    RefreshSigns();
}

void UIGamLiHallvarPanel::CheackSystemFun() {
    auto showBy = [](const Handle<PlaceSign>& place, GameSystemFlag flag) {
        // Switching the node also takes the picture of the place along, through OnEnable and
        // OnDisable of PlaceSign.
        place->GetNode().SetActive(System<GameRecordSystem>().SystemFlagActive(flag));
    };
    showBy(xingxiaButton, GameSystemFlag::SYS_GUANLI_XINGXIA_ENTER);
    showBy(buildButton, GameSystemFlag::SYS_GUANLI_DOMAIN_ENTER);
    showBy(logButton, GameSystemFlag::SYS_GUANLI_LOG_ENTER);
    showBy(wuxueButton, GameSystemFlag::SYS_GUANLI_HALLVARWUXUE_ENTER);
    showBy(liupaiButton, GameSystemFlag::SYS_GUANLI_LIUPAI_ENTER);
    showBy(travelButton, GameSystemFlag::SYS_GUANLI_TRAVEL_ENTER);
}

void UIGamLiHallvarPanel::RefreshSceneItem() {
    // The list is built anew each time, so the old buttons must go first.
    DestroyAllWidget<SceneItemBtn>();
    const auto& scenes = GameRuntimeData::Instance()->TerritorySceneList;
    // The sect's own scene gets no button, so a menu for a single scene would offer nothing.
    sceneMenu->SetActive(scenes.size() >= 2);
    for (const auto& scene : scenes) {
        if (scene->SceneKey == GameTerritorySystem::HALLVAR_SCENE_KEY) continue;
        AddWidget<SceneItemBtn>(sceneBtnPrefab, sceneRect)
            .Bind(scene->SceneKey, &UIGamLiHallvarPanel::LookScene);
    }
}

// --- How things stand ---

void UIGamLiHallvarPanel::RefreshSigns() {
    auto& sect = System<HallvarSystem>();
    int missing = MissingWages();
    // Missing wages take the place of the usual line, in the colour of a warning.
    xingxiaButton->Tell(missing > 0 ? Format("俸禄差{0}两", {missing}) : "下山走十天", missing > 0);
    auto arts = GameRuntimeData::Instance()->HallvarWuXueList.size();
    wuxueButton->Tell(arts > 0 ? Format("架上{0}门功夫", {arts}) : "书架还空着");
    liupaiButton->Tell("外门练什么");
    travelButton->Tell("出一趟远门");
    int points = sect.GetLocationInteracionCount(),
        most = sect.GetMaxLocationInteracionCount(GameTerritorySystem::HALLVAR_SCENE_KEY);
    // The same points read as an hour of the day or as so many of the most, depending on what they
    // stand for.
    buildButton->Tell(AreInteractionPointsHours() ? VellmoorGameUtility::AncientTimeChinese(points)
                                                  : Format("{0}/{1}", {points, most}));
    buildButton->ShowDot(HasUnseenEvent());
    // The light follows the points, so it is set wherever the sign with their number is.
    ShowLight();
    logButton->Tell(MostUrgentNote());
    logButton->ShowDot(HasNewGameStoryNote());
}

// --- Who is there ---

void UIGamLiHallvarPanel::RefreshYard() {
    present_ = PeopleInYard();
    std::vector<Shared<RoleSP>> roles;
    for (const auto& person : present_) roles.push_back(person.role);
    people->ShowPeople(roles);
    auto head = Leader();
    // He has a view of his own, because PeopleInYard leaves him out.
    leader->ShowPeople({head});
    leaderName->SetText("掌门 " + head->Name());
    // The old routine may be waiting in the middle of a loop over the former `present_`. It must
    // be stopped before it can go on, or it would read a list that is no longer there.
    talking_.Stop();
    talking_ = engine::StartRoutine(*this, TellWhatPeopleDo(), true);
}

// Birthdays without delay: who leaves at once would miss them.
engine::Routine UIGamLiHallvarPanel::TellWhatPeopleDo(std::string first) {
    // A routine that was stopped while a line was showing never got to hide it, so this one does.
    talk->SetActive(false);
    // Told without TellOnce: what the player touched is answered at once, and again if he touches
    // it again.
    if (!first.empty()) co_await TellLine(std::move(first));
    // Puts today in and compares the day that was there before, so the memory is emptied once when
    // the day changes.
    if (std::exchange(toldOn_, Today()) != Today()) told_.clear();
    if (mayHaveForgotten_ && Today() > Leader()->JoinedOn) co_await TellOnce(WhereHeLeftOff(), 0);
    // Cleared after the line, not before it: if the routine is stopped while that is still due,
    // the next one tries again.
    mayHaveForgotten_ = false;
    for (const auto& person : present_) co_await TellOnce(person, person.birthday, 0);
    for (const auto& person : present_) {
        if (person.lately) {
            co_await TellOnce(person, Split(person.lately->Desc, "\n")[0], silence);
            // Remembered only once TellOnce is through. If he leaves during the silence before it,
            // the report is still news.
            RememberAsToldAtHome(*person.lately);
        }
        co_await TellOnce(person, person.doing, silence);
    }
}

// A day, however often he comes back to the yard.
engine::Routine UIGamLiHallvarPanel::TellOnce(const PersonInYard& person, const std::string& what,
                                              float delay) {
    // Takes its texts by reference, so a caller must await it within the same expression, as is
    // done above; a temporary such as a part of Split then lives long enough.
    if (!what.empty()) co_await TellOnce(Format("【{0}】{1}", {person.role->Name(), what}), delay);
}

engine::Routine UIGamLiHallvarPanel::TellOnce(std::string line, float delay) {
    // The whole line is the key, name included, so two people may say the same words.
    if (line.empty() || told_.contains(line)) co_return;
    co_await engine::Seconds(delay);
    // Asked after the delay, so a line that falls due in a time of quiet waits for its end.
    co_await engine::Until([] { return !Quiet::Reigns(); });
    co_await TellLine(line);
    // Noted after the line was shown, so one that was stopped halfway comes again. A line that
    // quiet cut short counts as told.
    told_.insert(line);
}

engine::Routine UIGamLiHallvarPanel::TellLine(std::string line) {
    talkText->SetText(line);
    talk->SetActive(true);
    // The end is reckoned once, when the lambda is made; the check then runs against that fixed
    // moment. Quiet hides the line early.
    co_await engine::Until([end = engine::TheClock().Seconds() + lineStays] {
        return Quiet::Reigns() || engine::TheClock().Seconds() >= end;
    });
    talk->SetActive(false);
}

// Whoever has time for a talk is met at once, the others are looked at. He may do something else by now than
// when the yard was opened, and somewhere else.
void UIGamLiHallvarPanel::OnTouch(const Shared<RoleSP>& role) {
    auto people = PeopleInYard();
    auto person = std::ranges::find(people, role, &PersonInYard::role);
    // Null both for whoever has left and for whoever only stands about; either way the search goes
    // on below.
    auto place = person == people.end() ? nullptr : person->place;
    auto meeting = place ? MeetingWith(*role, *place) : nullptr;
    if (!meeting) {  // a steward stands in his house, and is met where he spends his days
        place = System<GameTerritorySystem>().GetTerritoryLocationMatchLocationID(role->GlobalPos);
        meeting = place ? MeetingWith(*role, *place) : nullptr;
    }
    if (!meeting) return UIUtility::OpenLookRoleDetail(role);
    // A meeting that can't be held now tells its reason, instead of falling back to the look at
    // him.
    if (auto verdict = CanDoInteraction(*meeting); !verdict)
        return UIUtility::OpenSystemPopUpPanelTips(verdict.Why());
    DoInteraction(place, meeting);
}

void UIGamLiHallvarPanel::LookAt(const Curiosity& thing) {
    auto seen = NextTalk(Leader(), thing.Topic());
    // With nothing to say the running talk isn't disturbed.
    if (!seen) return;
    talking_.Stop();
    // The talk starts over with this line and then goes on with what is still untold, as `told_`
    // outlives the routine.
    talking_ = engine::StartRoutine(*this, TellWhatPeopleDo(seen->row->says), true);
}

// --- Where the places lead ---

void UIGamLiHallvarPanel::GoToXingXia() {
    // The journey starts only when he agrees. Its routine is not tied to this window, unlike the
    // talk, as it leads away from it.
    UIUtility::OpenSystemPopUpPanel2TwoSelect("开始行侠吗？\n" + WhatLeavingMeans(), "确定", "放弃",
                                              [] { engine::StartRoutine(LeaveForTheRoad()); });
}

void UIGamLiHallvarPanel::LookDoMainBuild() {
    auto hall = System<GameTerritorySystem>().GetTerritoryLocationMatchBuildEntityKey(mainHall);
    UIUtility::OpenDoMainBuildDetail(GameTerritorySystem::HALLVAR_SCENE_KEY, {}, hall);
}

void UIGamLiHallvarPanel::LookGameStoryLog() {
    CheackStoryNoteClose();  // some were done before they came
    ZRUIManager::Instance().OpenUI("UIMissionNotePopupWin");
}

void UIGamLiHallvarPanel::LookHallvarWuXue() {
    UIUtility::OpenLookHallvarWuXueMenu();
}

void UIGamLiHallvarPanel::LookScene(const std::string& key) {
    UIUtility::OpenDoMainBuildDetail(key, Leader());
}

// A hall that was built today has no school until somebody looks.
void UIGamLiHallvarPanel::LookLiuPai() {
    CheackAndGenHallvarLiuPai();
    // Asked after the schools were brought up to date, or a new hall would be turned away here.
    if (!AnyHallvarLiuPaiActive()) return UIUtility::OpenSystemPopUpPanelTips("目前没有开启任何流派");
    ZRUIManager::Instance().OpenUI("UIGuanLiHallvarLiuPaiPanel");
}

void UIGamLiHallvarPanel::LookTravel() {
    ZRUIManager::Instance().OpenUI("UIGuanliTravelReadyPanel");
}

}  // namespace Vellmoor
