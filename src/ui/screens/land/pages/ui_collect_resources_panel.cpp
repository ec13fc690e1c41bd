/*
 * Sends the player collecting from one place, alone, with a companion picked from the faces, or
 * with a helper chosen in a separate window. Bind stores the place and OnOpen fills the faces and
 * connects the buttons. Each way ends in Collect, which passes the places and the helper to
 * GoCollecting and hands the lines that come back to the report window. Collect does nothing
 * without a stored place, so Bind has to come before the first press.
 */
#include "ui/screens/land/pages/ui_collect_resources_panel.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "game/leader.h"
#include "places/territory_messages.h"
#include "role/attributes/attribute_names.h"
#include "role/pick_roles.h"
#include "role/records/role_sp.h"
#include "role/xiake_system.h"
#include "territory/economy/location_services.h"
#include "territory/records/territory_location_sp.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/framework/windows/shared_widgets.h"
#include "ui/screens/cards/ui_role_frame_item.h"
#include "ui/screens/land/pages/ui_repor_list_pop_up_win_a.h"

namespace Vellmoor {

namespace {

using Locations = GameTerritorySystem::Locations;

constexpr size_t mostFaces = 3;

std::vector<Shared<RoleSP>> Helpers() {
    auto helpers = System<XiaKeSystem>().GetNoCdMembers();
    std::erase(helpers, Leader());
    return helpers;
}

// A day together brings people closer: those who are farthest from the leader come first.
std::vector<Shared<RoleSP>> WhoNeedsADayOut() {
    auto helpers = Helpers();
    std::ranges::sort(helpers, {}, [](const auto& role) {
        return XiaKeExtension::GetXiaKeAttributeNumberForChinese(*role, "忠诚");
    });
    // The smaller number is taken because resize would otherwise fill up with null roles: five
    // helpers are cut to three, two stay two.
    helpers.resize(std::min(helpers.size(), mostFaces));
    return helpers;
}

}  // namespace

void UICollectResourcesPanel::ShowHelpers() {
    DestroyAllWidget<UIRoleFrameItem>();
    for (const auto& helper : WhoNeedsADayOut()) {
        auto& face = AddWidget<UIRoleFrameItem>(OriginalOf<UIRoleFrameItem>(), helperContent);
        face.NormalBind(helper);
        face.selectToggle->SetGroup(helperContent->Get<engine::ToggleGroup>());
        WhileInUse(face.selectToggle->changed, [this](bool) { ShowWhoGoes(); });
    }
    ShowWhoGoes();
}

// The choice is read from the toggles each time and not kept in a field, so the label and the
// button cannot disagree about who goes.
Shared<RoleSP> UICollectResourcesPanel::Companion() const {
    for (const auto& face : GetWidgetList<UIRoleFrameItem>())
        if (face->selectToggle->IsOn()) return face->GetRole();
    return nullptr;
}

void UICollectResourcesPanel::ShowWhoGoes() {
    auto companion = Companion();
    collectText->SetText(companion ? Format("和{0}同去", {companion->Name()}) : "独自去");
}

void UICollectResourcesPanel::Bind(const Shared<TerritoryLocationSP>& location) {
    location_ = location;
    auto others = OthersOnTheWay(location);
    // Switched off on every Bind, so that a round chosen for an earlier place does not carry over.
    // With no others on the way the toggle is hidden as well, and Collect goes to this one place.
    everywhere->SetOn(false);
    everywhere->GetNode().SetActive(!others.empty());
    everywhereText->SetText(Format("顺路再去{0}处，一处一个沙漏", {others.size()}));
}

void UICollectResourcesPanel::OnOpen() {
    ShowHelpers();
    // Companion is called at the press and not when the button is connected, so the face that is
    // on at that moment counts.
    WhileInUse(CollectBtn->clicked, [this] { Collect(Companion()); });
    WhileInUse(AssistCollectBtn->clicked, &UICollectResourcesPanel::CollectWithHelp);
    WhileInUse(CloseBtn->clicked, [this] { Close(); });
}

// Once: a second press comes while the window is still on its way out.
void UICollectResourcesPanel::Collect(const Shared<RoleSP>& helper) {
    auto location = std::exchange(location_, nullptr);
    if (!location) return;
    auto found = GoCollecting(everywhere->IsOn() ? RoundFrom(location) : Locations{location}, helper);
    Tell(TerritoryLocationUIRefresh());  // there is less left for the next time
    ZRUIManager::Instance().OpenUI<UIReporListPopUpWinA>().Bind(found);
    Close();
}

void UICollectResourcesPanel::CollectWithHelp() {
    PickRoles asked{.selectRoles = Helpers(), .title = "谁来帮忙"};
    // No answer, or an empty one, leaves the window open and the place stored, so the player can
    // still go alone or ask again.
    Ask(this, asked, [this](const auto& picked) {
        if (picked && !picked->empty()) Collect(picked->front());
    });
}

}  // namespace Vellmoor
