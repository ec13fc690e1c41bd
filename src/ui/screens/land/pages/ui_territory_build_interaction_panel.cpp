/*
 * Keeps the list of what can be done at a place. ShowPlace builds it anew: collecting, then an
 * entry for each usable record, which Arrange sorts and JudgeConditions shows, hides or locks.
 * While the page is in use, messages change the list without a rebuild: the points are counted
 * again, entries whose record is gone shrink away, and after a story scene the new records are
 * added to those already listed. A click goes to Choose or Collect, and both ask for a verdict
 * before anything happens.
 */
#include "ui/screens/land/pages/ui_territory_build_interaction_panel.h"

#include <algorithm>
#include <limits>
#include <map>

#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "engine/loop/tween.h"
#include "game/leader.h"
#include "log/game_debug.h"
#include "places/game_territory_system.h"
#include "places/location_interactions.h"
#include "role/records/role_sp.h"
#include "role/xiake_system.h"
#include "script/flags/game_record_system.h"
#include "sect/hallvar_system.h"
#include "sect/spending_points.h"
#include "story/story_notes.h"
#include "territory/economy/location_services.h"
#include "territory/happenings/interaction_execution.h"
#include "territory/happenings/unseen_events.h"
#include "territory/records/territory_location_interaction_sp.h"
#include "territory/records/territory_location_sp.h"
#include "territory/tables/territory_location_interaction_table.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/framework/utility/ui_utility.h"
#include "ui/framework/windows/shared_widgets.h"
#include "ui/screens/land/pages/pages_of_place.h"
#include "ui/screens/land/pages/ui_collect_resources_panel.h"
#include "util/common/vellmoor_game_utility.h"

namespace Vellmoor {

namespace {

constexpr float goneSeconds = 0.25f;

bool IsThere(const TerritoryLocationSP& location, const Shared<TerritoryLocationInteractionSP>& interaction) {
    // Looks for the record itself and not for its table key, since another record with the same
    // row must not keep an entry alive.
    return std::ranges::find(location.InteractionTables, interaction) != location.InteractionTables.end();
}

// What happens there: a feast that won't wait and takes no time, what the journal sends one for, what else
// won't wait, what has come since, what is always there; then who is there: strangers before one's own, who
// come in the order in which they joined. What is over for these ten days hides none of them.
std::pair<size_t, std::string> PlaceInList(const Shared<TerritoryLocationInteractionSP>& interaction) {
    // The values are the order in the list. The place among the members is added to the value of
    // member, so the third to join gets 7 + 2 = 9; a new rank must therefore stay below member,
    // while over is far beyond any sum.
    constexpr size_t collecting = 0, feast = 1, inJournal = 2, leaving = 3, passing = 4, always = 5,
                     stranger = 6, member = 7, over = std::numeric_limits<size_t>::max();
    if (!interaction) return {collecting, ""};
    auto key = interaction->InteractionRoleKey.Get();
    bool isMeeting = !key.empty(), leavesSoon = !isMeeting && LeavesSoon(*interaction);
    // Comes before the tests for feast and journal, so an event that has had its turn sinks to the
    // end even if the journal names it.
    if (!isMeeting && HasHadItsTurn(*interaction)) return {over, ""};
    if (leavesSoon && interaction->Table()->SpendInAll() == 0) return {feast, ""};
    // Meetings reach this test, too: a person whose entry is in the journal stands above strangers
    // and members.
    if (IsInJournal(interaction->InteractionTableKey.Get())) return {inJournal, ""};
    bool isAlwaysThere = interaction->Table()->RetainMode() == InteractionRetainModeType::Const;
    if (!isMeeting) return {leavesSoon ? leaving : isAlwaysThere ? always : passing, ""};
    auto members = System<XiaKeSystem>().GetXiaKeMembers();
    auto found = std::ranges::find_if(members, [&](const auto& role) { return role->Key.Get() == key; });
    // The key is the second thing to sort by, so strangers keep the same order among themselves,
    // however the records are ordered.
    if (found == members.end()) return {stranger, key};
    return {member + static_cast<size_t>(found - members.begin()), ""};
}

}  // namespace

void UITerritoryBuildInteractionPanel::OnCreate() {
    PlacePage::OnCreate();
    place->meet = [this](const Shared<RoleSP>& role) { Meet(role); };
    // The window is made behind a loading cover, and most places have no more to do.
    for (int i = 0; i < 8; ++i) AddWidget<Item>(OriginalOf<Item>("GuanLi"), itemContent);
    DestroyAllWidget<Item>();
}

void UITerritoryBuildInteractionPanel::OnOpen() {
    WhileInUse(&UITerritoryBuildInteractionPanel::OnCountChange);
    WhileInUse(&UITerritoryBuildInteractionPanel::OnRemove);
    WhileInUse(&UITerritoryBuildInteractionPanel::OnExitAVG);
    WhileInUse(&UITerritoryBuildInteractionPanel::OnPointedOut);
}

void UITerritoryBuildInteractionPanel::ShowPlace() {
    DestroyAllWidget<Item>();
    AddCollect();
    GameDebug::Log("刷新全部交互选项:" + std::to_string(Place()->InteractionTables.size()));
    for (const auto& interaction : Place()->InteractionTables) Add(interaction);
    Arrange();
    JudgeConditions();
    RefreshPoints();
    // Comes before the message, so that whoever hears it finds the events of this place already
    // dealt with.
    SeeEventsAt(*Place());
    Tell(EventsSeen());
}

// --- The list ---

void UITerritoryBuildInteractionPanel::AddCollect() {
    if (!IsForCollecting(*Place())) return;
    AddWidget<Item>(OriginalOf<Item>("GuanLi"), itemContent).BindCollect(*Place(), [this] { Collect(); });
}

void UITerritoryBuildInteractionPanel::Add(const Interaction& interaction) {
    auto leader = Leader();
    bool isOneself = leader && interaction->InteractionRoleKey == leader->Key;
    // Without a row there is nothing to draw, and both Bind and PlaceInList read the row without a
    // test. The leader gets no entry for meeting himself; if there is no leader, nobody is taken
    // for him.
    if (!interaction->Table() || isOneself) return;
    auto& item = AddWidget<Item>(OriginalOf<Item>("GuanLi"), itemContent);
    item.Bind(interaction, [this, &item] { Choose(item); });
    GameDebug::Log(" - 添加交互选项:" + interaction->InteractionTableKey.Get());
}

void UITerritoryBuildInteractionPanel::AddNew() {
    auto items = GetWidgetList<Item>();
    for (const auto& interaction : Place()->InteractionTables) {
        // Compares records, so entries already listed keep their widgets and only what is new gets
        // one. Entries whose record is gone are not removed here; that is left to OnRemove.
        bool isListed =
            std::ranges::any_of(items, [&](const auto& item) { return item->Interaction() == interaction; });
        if (!isListed) Add(interaction);
    }
    Arrange();
}

// Who has been talked to is listed anew, and stays where the player knows him.
void UITerritoryBuildInteractionPanel::Arrange() {
    // Several entries can have the same rank, such as two passing events. A multimap keeps them
    // all, in the order in which they were put in, where a map would keep only the first.
    std::multimap<std::pair<size_t, std::string>, Handle<Item>> items;
    for (const auto& item : GetWidgetList<Item>()) items.emplace(PlaceInList(item->Interaction()), item);
    // The front is the end of the list. Moving each entry there in turn leaves them in sorted
    // order: ranks 0, 2 and 5 are moved one after the other, and 5 ends up last.
    for (const auto& [place, item] : items) item->GetNode().MoveToFront();
}

void UITerritoryBuildInteractionPanel::JudgeConditions() {
    for (const auto& item : GetWidgetList<Item>()) {
        // The collecting entry has no record to judge and is left visible.
        if (item->Interaction()) item->GetNode().SetActive(IsInteractionShown(*item->Interaction()));
        item->ShowTurn();
    }
}

void UITerritoryBuildInteractionPanel::RefreshPoints() {
    auto& sect = System<HallvarSystem>();
    auto scene = System<GameTerritorySystem>().CurrentEnterScene();
    // Counted for the scene the player has entered, not for the place on the page.
    int count = sect.GetLocationInteracionCount(scene);
    // The same count is shown in one of two ways, as points out of a maximum or as a time of day,
    // so just one of these labels is on.
    countText->GetNode().SetActive(!AreInteractionPointsHours());
    timeBarText->GetNode().SetActive(AreInteractionPointsHours());
    refillText->GetNode().SetActive(scene == HallvarSystem::mainScene);
    if (AreInteractionPointsHours())
        timeBarText->SetText(VellmoorGameUtility::AncientTimeChinese(count));
    else
        countText->SetText(Format("交互点数：{0}/{1}", {count, sect.GetMaxLocationInteracionCount(scene)}));
}

// --- The player chooses ---

void UITerritoryBuildInteractionPanel::Choose(Item& item) {
    // A hold of its own on the record, which lasts through DoInteraction even if the entry gives
    // up its record meanwhile.
    auto interaction = item.Interaction();
    if (!interaction) return;
    if (auto verdict = CanDoInteraction(*interaction); !verdict)
        return UIUtility::OpenSystemPopUpPanelTips(verdict.Why());
    // Comes before DoInteraction, so that the entry is not touched after a call that may change
    // the list.
    if (interaction->Table()->RetainMode() == InteractionRetainModeType::Once) TakeAway(item);
    DoInteraction(Place(), interaction);
}

void UITerritoryBuildInteractionPanel::Meet(const Shared<RoleSP>& role) {
    for (const auto& item : GetWidgetList<Item>()) {
        // Goes through Choose, so the same tests, tips and removal apply as for a click on the
        // entry. Only a person without an entry here gets the detail window instead.
        if (item->Interaction() && item->Interaction()->InteractionRoleKey == role->Key) return Choose(*item);
    }
    UIUtility::OpenLookRoleDetail(role);
}

void UITerritoryBuildInteractionPanel::Collect() {
    auto verdict = CanCollectResources(*Place());
    // Asked only if the first verdict was good, so the tip names the first thing in the way. The 1
    // has to agree with the cost that BindCollect shows.
    if (verdict) verdict = HasInteractionPoints(1);
    if (!verdict) return UIUtility::OpenSystemPopUpPanelTips(verdict.Why());
    ZRUIManager::Instance().OpenUI<UICollectResourcesPanel>().Bind(Place());
}

void UITerritoryBuildInteractionPanel::TakeAway(Item& item) {
    auto& rect = *Rect::Of(item.GetNode());
    auto interaction = item.Interaction();
    Handle<Item> handle = &item;
    // The full height is read once, at the start, and each step is reckoned from it: 80 becomes 80
    // * (1 - 0.5) = 40 halfway. Reading it anew at each step would shrink what is already shrunk.
    engine::Tween(item, goneSeconds, [&rect, full = rect.Height()](float part) {
        rect.SetHeight(full * (1 - part));
    }).OnComplete([this, handle, interaction] {
        // Undoes the shrinking, or the widget would come back without height when it is used for
        // another entry.
        Rect::Of(handle->GetNode())->FitToContent();
        // Within the quarter of a second the list may have been rebuilt and this widget given
        // another record. Destroying it then would take away the wrong entry.
        if (handle->Interaction() == interaction) DestroyWidget(*handle);
    });
}

void UITerritoryBuildInteractionPanel::OnRemove(const RemoveInteractionTable& removed) {
    if (!Place()) return;
    GameDebug::Log("移除交互选项：" + removed.tableKey);
    for (const auto& item : GetWidgetList<Item>()) {
        // The key in the message is only logged. What goes is decided by the records still at the
        // place, so another entry with the same row stays, and so does collecting.
        if (item->Interaction() && !IsThere(*Place(), item->Interaction())) TakeAway(*item);
    }
}

// It comes to the top of the list, and nods.
void UITerritoryBuildInteractionPanel::OnPointedOut(const HappeningPointedOut& happening) {
    const engine::Vector3 larger{1.06f, 1.06f, 1}, usual{1, 1, 1};
    constexpr float seconds = 0.25f;
    for (const auto& item : GetWidgetList<Item>()) {
        // Matched by title, so if several entries share it, all of them come up and nod.
        if (!item->Interaction() || item->Interaction()->Table()->title != happening.title) continue;
        auto& node = item->GetNode();
        node.MoveToBack();
        // Four steps of 0.25 seconds, larger and back twice, make one second and end at the usual
        // size.
        engine::Sequence({ScaleTo(node, larger, seconds), ScaleTo(node, usual, seconds),
                          ScaleTo(node, larger, seconds), ScaleTo(node, usual, seconds)});
    }
}

void UITerritoryBuildInteractionPanel::OnExitAVG(const ExitAVG&) {
    // The message can come while the page has no place, and everything below needs one.
    if (!Place()) return;
    place->ShowPlace(*Place());
    AddNew();
    // Comes after AddNew so that new entries are judged as well. The old ones are judged again,
    // because a scene can change what their conditions ask for.
    JudgeConditions();
}

}  // namespace Vellmoor
