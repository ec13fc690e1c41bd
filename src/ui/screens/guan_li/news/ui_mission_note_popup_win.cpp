/*
 * Shows the journal of open notes and, on a second page, the lineage missions with their points.
 * For each note the table row is turned into terms (hours, days left) and a place to go on, and a
 * touch on that place closes the window and opens the building there. Notes are rebuilt whenever
 * the sorting changes, while the lineage page is filled once per opening. ShowLineageMissions
 * takes the window as an argument, so other windows can show the same list.
 */
#include "ui/screens/guan_li/news/ui_mission_note_popup_win.h"

#include <limits>

#include "app/core/systems/zr_game_system_manager.h"
#include "app/loading/game_loading_state.h"
#include "base/format.h"
#include "base/lines.h"
#include "game/records/game_runtime_data.h"
#include "game/texts/tag_translation.h"
#include "places/location_interactions.h"
#include "places/places_in_sight.h"
#include "script/script_values.h"
#include "sect/records/lineage_mission_sp.h"
#include "sect/standing/lineage_missions.h"
#include "story/records/game_story_note_sp.h"
#include "story/story_notes.h"
#include "story/tables/game_story_note_table.h"
#include "territory/economy/hours_spoken_for.h"
#include "territory/happenings/interaction_execution.h"
#include "territory/records/territory_location_interaction_sp.h"
#include "territory/records/territory_location_sp.h"
#include "territory/tables/territory_location_interaction_table.h"
#include "ui/framework/utility/detail_view_requests.h"
#include "ui/framework/utility/ui_utility.h"
#include "ui/framework/windows/shared_widgets.h"
#include "ui/screens/guan_li/news/lineage_texts.h"
#include "util/common/vellmoor_game_utility.h"
#include "world/game_world_system.h"
#include "world/text_now.h"

namespace Vellmoor {

namespace {

// Nowhere while he is away.
LookAtBuild WhereItGoesOn(const GameStoryNoteTable& note) {
    // The empty result has no place, which RefreshNoteList takes as nowhere to go and so hides the
    // button.
    if (GameLoadingState::s_targetState() != GameStatus::GuanLi) return {};
    auto places = PlacesInSight();
    // Each line reads key#page, and the first whose building is in sight wins, so the order in the
    // table is a preference. A line ending in #营建 opens Construction, and a page not named here
    // falls back to Interaction.
    for (const auto& line : Lines(note.leadsTo)) {
        auto [key, page] = CutAt(line, '#');
        auto place =
            std::ranges::find_if(places, [&](const auto& one) { return one->BuildEntityKey.Get() == key; });
        if (place == places.end()) continue;
        return {.sceneKey = GameTerritorySystem::HALLVAR_SCENE_KEY,
                .place = *place,
                .page = page == "差事"   ? LookAtBuild::WorkProject
                        : page == "营建" ? LookAtBuild::Construction
                        : page == "管事" ? LookAtBuild::Info
                                         : LookAtBuild::Interaction};
    }
    return {};
}

// Nothing where the note alone doesn't tell what will be done.
std::optional<int> HoursFor(const GameStoryNoteTable& note) {
    // Stays unset if no key has a row, which differs from a known cost of 0. With several
    // interactions the dearest counts: 2 and 5 hours give 5.
    std::optional<int> most;
    for (const auto& key : Lines(note.goesOnWith)) {
        if (auto row = TerritoryLocationInteractionTable::GetTable(key))
            most = std::max(most.value_or(0), row->SpendInAll());
    }
    return most;
}

// The way is known already, but nothing waits there in these ten days.
bool IsStillToCome(const GameStoryNoteTable& note) {
    auto things = Lines(note.goesOnWith);
    // A note that names no interactions isn't still to come; without this check none_of would be
    // true for the empty list.
    return !things.empty() && std::ranges::none_of(things, [](const auto& key) {
        auto thing = GetInteractionMatchTableKey(key);
        return thing && IsInteractionShown(*thing);
    });
}

// What it takes, and how long there is time for it.
std::string TermsOf(const GameStoryNoteTable& note) {
    std::vector<std::string> terms;
    auto hours = HoursFor(note);
    if (hours && *hours > 0) terms.push_back(Format("花{0}个沙漏", {*hours}));
    // Free of cost is worth saying only where the note leads somewhere.
    if (hours && *hours == 0 && !note.leadsTo.empty()) terms.push_back("不花沙漏");
    // The warning to hurry also comes when the days left just equal daysAway, as only a longer
    // term escapes it.
    if (auto left = DaysLeft(note))
        terms.push_back(Format(*left > daysAway ? "还剩{0}天" : "还剩{0}天，得赶在下山前", {*left}));
    return Join(terms, "，");
}

}  // namespace

void UINoteItem::Bind(const std::string& title, const std::string& times, const std::string& desc,
                      const std::string& terms) {
    titleText->SetText(VellmoorGameUtility::TranslationDescMatchLabel(title));
    timesText->SetText(times);
    descText->SetText(VellmoorGameUtility::TranslationDescMatchLabel(desc));
    termsText->SetText(terms);
}

// An empty name hides both label and button, so the text set below isn't seen then.
void UINoteItem::LeadTo(const std::string& place, std::function<void()> go) {
    placeText->GetNode().SetActive(!place.empty());
    goBtn->GetNode().SetActive(!place.empty());
    placeText->SetText(Format("去{0} ›", {place}));
    WhileInUse(goBtn->clicked, std::move(go));
}

void UILienageMissionItem::Bind(const LineageMissionSP& mission) {
    nameText->SetText(GetMissionTitleName(mission));
    detailText->SetText(GetMissionDetail(mission));
    numberText->SetText(
        Format("传承点数：{0}", {VellmoorGameUtility::StringNumber(GetLineageScore(mission))}));
}

// Clears the window's earlier mission rows first, so it can be called again without doubling them.
void ShowLineageMissions(ZRUIBase& window, const engine::Handle<engine::Node>& content) {
    window.DestroyAllWidget<UILienageMissionItem>();
    for (const auto& mission : GameRuntimeData::Instance()->LineageMissionList)
        window.AddWidget<UILienageMissionItem>(OriginalOf<UILienageMissionItem>(), content).Bind(*mission);
}

// The toggles are set before their handlers are attached, and pages and lists are then filled by
// direct calls. Tabs, title and page are put back here because OnlyLookLineage may have changed
// them; it must therefore be called after opening.
void UIMissionNotePopupWin::OnOpen() {
    WhileInUse(returnBtn->clicked, &UIMissionNotePopupWin::Close);
    sortToggles.at(ByStart)->SetOn(true);
    pageSwitchToggles.at(0)->SetOn(true);
    pageTabs->SetActive(true);
    titleText->SetText("记事");
    ShowPage(true);
    WhileInUse(sortToggles.at(ByStart)->changed,
               [this](bool isOn) { RefreshNoteList(isOn ? ByStart : ByEnd); });
    WhileInUse(pageSwitchToggles.at(0)->changed, &UIMissionNotePopupWin::ShowPage);
    // Comes before the lists, as score and rows depend on which missions are finished.
    UpdateLineageMissionFinish();
    RefreshNoteList(ByStart);
    RefreshLineageMissionList();
}

void UIMissionNotePopupWin::ShowPage(bool areNotes) {
    notePageGo->SetActive(areNotes);
    lineageMissionPageGo->SetActive(!areNotes);
}

void UIMissionNotePopupWin::OnlyLookLineage() {
    pageTabs->SetActive(false);
    titleText->SetText("细数平生");
    ShowPage(false);
}

void UIMissionNotePopupWin::RefreshNoteList(Sorting sorting) {
    DestroyAllWidget<UINoteItem>();
    constexpr int never = std::numeric_limits<int>::max();
    // By start, every key is 0 and the notes stay in the order they came. By end, the key is the
    // closing time, and 0, which means no end, becomes the largest int: 0, 12, 5 are shown as 5,
    // 12, 0.
    std::multimap<int, Shared<GameStoryNoteSP>> ordered;  // equals keep their order
    for (const auto& note : GetGameStoryNotes()) {
        if (note->IsRemove) continue;
        int closes = sorting == ByEnd ? GetCloseTimes(*note) : 0;
        ordered.emplace(sorting == ByEnd && closes == 0 ? never : closes, note);
    }
    for (const auto& [time, note] : ordered) {
        auto row = GameStoryNoteTable::GetTable(note->Key);
        if (!row) continue;
        auto& item = AddWidget<UINoteItem>(noteItemPrefab, noteContent);
        auto next = WhereItGoesOn(*row);
        auto terms = TermsOf(*row);
        // Said only where a place is in sight; otherwise there is no button whose silence needs
        // explaining.
        if (next.place && IsStillToCome(*row)) terms += "，这一旬还没有动静";
        if (sorting == ByEnd && time == never) terms += terms.empty() ? "不限日子" : "，不限日子";
        item.Bind(row->title, note->TimeScore, TextNow(row->descNow, row->desc), terms);
        // The target is captured by value because the touch comes long after this loop has ended.
        item.LeadTo(next.place ? next.place->ShowName() : "", [this, next] {
            Close();
            UIUtility::OpenDoMainBuildDetail(next);
        });
    }
    // It opens like any journal, where it was last written in.
    sorting == ByStart ? noteList->ScrollToEnd() : noteList->SetScrolled({});
    // Follows every rebuild, a mere change of sorting included.
    SetNoteNewTagPass();
    Tell(GameStoryNoteChange());
}

void UIMissionNotePopupWin::RefreshLineageMissionList() {
    lineageScore->SetText(SumOfLineage(GetSumLineageScore(), System<GameWorldSystem>().GameWorldLevel()));
    ShowLineageMissions(*this, lineageMissionContent);
}

}  // namespace Vellmoor
