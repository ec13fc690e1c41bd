// The part of UIUtility that puts a detail view in the place of the current screen, and back.
#include "base/process_wide.h"
#include "engine/platform/log.h"
#include "ui/framework/manager/windows_ahead.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/framework/utility/detail_view_requests.h"
#include "ui/framework/utility/ui_utility.h"

namespace Vellmoor {

using Action = UIUtility::Action;
using Names = std::vector<std::string>;

namespace {

constexpr float fadeSeconds = 0.5f;

// Made ahead, created and closed as one set. UIRoleDetailPanel and UIRoleDetailBgPanel are not
// among them and are handled by name.
const Names rolePages = {"UIRoleAttributeDetailPanel", "UIRoleBehaviorDetailPanel",
                         "UIRoleTalentDetailPanel",    "UIRoleEquipBackpackDetailPanel",
                         "UIRoleWuXuePanel",           "UIRoleSoldierPanel"};
const Names buildPages = {"UITerritoryBuildInfoPanel",         "UITerritoryBuildFeaturesPanel",
                          "UITerritoryBuildConstructionPanel", "UITerritoryBuildConstructionTreePanel",
                          "UITerritoryBuildReportPanel",       "UITerritoryBuildInteractionPanel",
                          "UITerritoryBuildWorkProjectPanel"};

// What runs when the role detail closes.
struct RoleDetailCallbacks {
    // The first runs in the black, as the last step of closing; the second when the fade back is
    // done. Each is swapped for null before it is called, so it runs once, and a callback that
    // opens another role detail can store new ones without losing them afterwards.
    Action closed, seenAgain;
};

ZRUIManager& Manager() {
    return ZRUIManager::Instance();
}

// While the screen is black; it becomes visible again also when the change fails.
void BehindBlack(Action change, Action done = {}) {
    // Both actions are captured by value, because the callback may run after this function has
    // returned. The fade back starts only when the change is through, so the player never sees it
    // half done.
    Manager().OpenOcclusion(ZRUIOcclusionMode::Black, fadeSeconds, [change, done] {
        engine::Guarded("a detail view", change);
        Manager().CloseOcclusion(fadeSeconds, done);
    });
}

// A view may already be there and only show something else: what lies behind it then stays as it is.
void HideScreen(const std::string& view, const std::string& group = "") {
    // This has to run before the view opens: once the view is found, nothing gets hidden.
    if (Manager().GetUI(view)) return;
    // The group is a key: whoever hides under a name has to show again under the same name, and
    // whoever hides without one has to show without one.
    if (group.empty())
        Manager().HideOtherUI();
    else
        Manager().HideOtherUIGroup(group);
}

void ShowScreenAgain(const std::string& view, const std::string& group = "") {
    // The view's presence is the sign that a screen was hidden for it, so this has to run before
    // the view is closed. A second close finds no view and shows nothing.
    if (!Manager().GetUI(view)) return;
    if (group.empty())
        Manager().ShowOtherUI();
    else
        Manager().ShowOtherUIGroup(group);
}

void CreateAll(const Names& uiNames) {
    for (const auto& name : uiNames) Manager().PreCreateUI(name);
}

void CloseAll(const Names& uiNames) {
    for (const auto& name : uiNames) Manager().CloseUI(name);
}

// --- What happens while the screen is black ---

void DoOpenLookRoleDetail(const std::vector<Shared<RoleSP>>& roles, bool showBag) {
    // Comes before the request below, whose answer may open the very window that is looked for
    // here.
    HideScreen("UIRoleDetailPanel");
    CreateAll(rolePages);
    Manager().OpenUI("UIRoleDetailBgPanel");
    Ask(LookAtRoles{roles, showBag});
}

void DoCloseLookRoleDetail() {
    // First, while UIRoleDetailPanel still exists; closed any earlier, it would leave the old
    // screen hidden.
    ShowScreenAgain("UIRoleDetailPanel");
    CloseAll({"UIRoleDetailBgPanel", "UIRoleDetailPanel"});
    CloseAll(rolePages);
    // Comes last, so the callback finds the old screen shown and the pages closed.
    if (auto closed = std::exchange(ProcessWide<RoleDetailCallbacks>().closed, nullptr)) closed();
}

void DoOpenDoMainBuildDetail(const LookAtBuild& looked) {
    // When the tool bar is already there, only the request and the music follow: the view changes
    // what it shows, and neither the hidden screen nor the pages are touched a second time.
    if (!Manager().GetUI("UITerritoryBuildToolBarPanel")) {
        Manager().HideOtherUIGroup("DoOpenDoMainBuildDetail");
        CreateAll(buildPages);
        Manager().OpenUI("UITerritoryBuildBackgroundPanel");  // behind the page that is open
    }
    Ask(looked);
    Ask(PlayMusic{"guanli_yuefang_BGM"});
}

void DoCloseLookDoMainBuildDetail() {
    // The group name has to be the one DoOpenDoMainBuildDetail hid the screen under, and the tool
    // bar has to be open still, which is why it is closed last.
    ShowScreenAgain("UITerritoryBuildToolBarPanel", "DoOpenDoMainBuildDetail");
    CloseAll({"UITerritoryBuildBackgroundPanel"});
    CloseAll(buildPages);
    CloseAll({"UITerritoryBuildToolBarPanel"});
    // This piece is asked for whatever was playing before the view opened; nothing remembers the
    // earlier one.
    Ask(PlayMusic{"main_BGM"});
}

}  // namespace

void UIUtility::OpenLookRoleDetail(const Shared<RoleSP>& role, Action closeCallback, Action closeCallback2,
                                   bool showBag) {
    // Stored before the fade begins and kept until the view closes. Those of an earlier opening
    // that have not run yet are replaced.
    ProcessWide<RoleDetailCallbacks>() = {std::move(closeCallback), std::move(closeCallback2)};
    OpenLookRoleDetail(std::vector{role}, showBag);
}

void UIUtility::OpenLookRoleDetail(std::vector<Shared<RoleSP>> roles, bool showBag) {
    // Told at once, before it gets dark; the counterpart in CloseLookRoleDetail comes only when
    // the screen is visible again, so time stands still during both fades.
    Tell(XingXiaTimeProgressPause());
    engine::StartRoutine(MakeAhead(rolePages));  // while it gets dark: all at once they hold a frame up
    // The list moves into the callback, which needs it when the screen is black and this call is
    // long over.
    BehindBlack([roles = std::move(roles), showBag] { DoOpenLookRoleDetail(roles, showBag); });
}

void UIUtility::CloseLookRoleDetail() {
    BehindBlack(&DoCloseLookRoleDetail, [] {
        auto seenAgain = std::exchange(ProcessWide<RoleDetailCallbacks>().seenAgain, nullptr);
        // Guarded, so that a failing callback can't keep the message below from being sent,
        // without which the adventure's time would go on standing still.
        if (seenAgain) engine::Guarded("what follows the role detail", seenAgain);
        Tell(XingXiaTimeProgressGo());
    });
}

void UIUtility::OpenDoMainBuildDetail(const std::string& sceneKey, const Shared<RoleSP>& visitor,
                                      const Shared<TerritoryLocationSP>& place) {
    // The page is not given and so keeps its default, Interaction.
    OpenDoMainBuildDetail(LookAtBuild{sceneKey, visitor, place});
}
void UIUtility::OpenDoMainBuildDetail(const LookAtBuild& looked) {
    engine::StartRoutine(MakeAhead(buildPages));
    BehindBlack([looked] { DoOpenDoMainBuildDetail(looked); });
}

void UIUtility::CloseLookDoMainBuildDetail() {
    BehindBlack(&DoCloseLookDoMainBuildDetail);
}

void UIUtility::OpenStoryLogDetail(const std::string& group) {
    BehindBlack([group] {
        // Hidden without a group, so CloseLookStoryLogDetail shows the screen again without one
        // too.
        HideScreen("UIGameStoryLogPanel");
        Ask(LookAtStoryLog{group});
    });
}

void UIUtility::CloseLookStoryLogDetail() {
    BehindBlack([] {
        ShowScreenAgain("UIGameStoryLogPanel");
        Manager().CloseUI("UIGameStoryLogPanel");
    });
}

void UIUtility::OpenLookHallvarWuXueMenu() {
    BehindBlack([] {
        HideScreen("UIHallvarWuXueMenuPanel", "DoOpenLookHallvarWuXueMenu");
        Ask(LookAtHallvarWuXue());
    });
}

void UIUtility::CloseLookHallvarWuXueMenu() {
    BehindBlack([] {
        // The same group as on opening, and before the panel closes, since the panel is what
        // ShowScreenAgain looks for.
        ShowScreenAgain("UIHallvarWuXueMenuPanel", "DoOpenLookHallvarWuXueMenu");
        Manager().CloseUI("UIHallvarWuXueMenuPanel");
    });
}

void UIUtility::OpenStrategyTree(const std::string& treeKey) {
    BehindBlack([treeKey] {
        HideScreen("UIStrategyTreePanel", "DoOpenStrategyTree");
        Ask(LookAtStrategyTree{treeKey});
    });
}

void UIUtility::CloseLookStrategyTree() {
    BehindBlack([] {
        ShowScreenAgain("UIStrategyTreePanel", "DoOpenStrategyTree");
        Manager().CloseUI("UIStrategyTreePanel");
    });
}

}  // namespace Vellmoor
