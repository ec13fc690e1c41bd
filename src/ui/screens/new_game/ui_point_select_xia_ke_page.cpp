/*
 * Creates a real role for each project and shows it as a card that can be looked at or taken
 * along. Chosen cards are kept in selectingRolesItems_; GetSpend adds up their numbers, and
 * ConfirmSelect puts their roles into the new game. Each change to that list is told to the panel,
 * which then asks for the cost again.
 */
#include "ui/screens/new_game/ui_point_select_xia_ke_page.h"

#include <numeric>

#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "base/utf8.h"
#include "role/attributes/base_attributes.h"
#include "role/records/role_sp.h"
#include "role/tables/role_structure_table.h"
#include "role/tables/role_trait.h"
#include "role/traits/traits.h"
#include "role/xiake_system.h"
#include "ui/framework/windows/shared_widgets.h"
#include "ui/screens/new_game/role_template_texts.h"
#include "ui/screens/start/new_game_messages.h"

namespace Vellmoor {

void UIPointSelectXiaKePage::Bind(const Projects& projects) {
    Clear();
    for (const auto& project : projects) {
        auto role = System<XiaKeSystem>().CreateRoleInstanceFromXml(project->key);
        // A key from which no role can be made gets no card.
        if (!role) continue;
        auto& card = AddWidget<UIRoleFrameItem>(OriginalOf<UIRoleFrameItem>(), content);
        card.selectToggle->SetGroup(lookGroup);
        card.MutiSelectBind(role);
        card.DisPlyPointSelectMode(project->point);
        card.OnSelectLookCallback = [this](const Role& looked) { OnSelectLook(looked); };
        card.OnMultiSelectCallback2 = [this](UIRoleFrameItem& chosen, bool isOn) { OnSelect(chosen, isOn); };
    }
    auto cards = GetWidgetList<UIRoleFrameItem>();
    // Comes after the loop, when the callbacks are set and the first hero can be described at
    // once.
    if (!cards.empty()) cards.front()->selectToggle->SetOn(true);
}

void UIPointSelectXiaKePage::Clear() {
    DestroyAllWidget<UIRoleFrameItem>();
    selectingRolesItems_.clear();
    lookedAt->Clear();
}

int32_t UIPointSelectXiaKePage::GetSpend() const {
    // The project isn't kept, so its price is read back from the card, which was given it in Bind.
    return std::accumulate(selectingRolesItems_.begin(), selectingRolesItems_.end(), 0,
                           [](int32_t sum, const auto& card) { return sum + card->Number(); });
}

void UIPointSelectXiaKePage::ConfirmSelect(NewGameConfig& newGame) const {
    // Emptied first, so that confirming again after a step back doesn't bring the same heroes
    // twice.
    newGame.NewGameLineageXiaKeList.clear();
    for (const auto& card : selectingRolesItems_) newGame.NewGameLineageXiaKeList.push_back(card->GetRole());
}

void UIPointSelectXiaKePage::OnSelect(UIRoleFrameItem& card, bool isOn) {
    Handle<UIRoleFrameItem> chosen = &card;
    // The list keeps the order of choosing. The cast to void lets both branches have one type, as
    // std::erase returns a count.
    isOn ? selectingRolesItems_.push_back(chosen) : void(std::erase(selectingRolesItems_, chosen));
    if (isOn) card.selectToggle->SetOn(true);  // whoever comes along is looked at
    Tell(NewGameRefreshPointShopSpend());
}

void UIPointSelectXiaKePage::OnSelectLook(const Role& role) {
    lookedAt->Show(role);
    lookedAt->SetName(Format("【{0}】", {role->Name()}));
    // Aptitudes come from the template's row and are left out when there is none; the attributes
    // below are read from the role itself.
    if (auto row = RoleStructureTable::GetTable(role->XmlRoleKey.Get())) lookedAt->AddLine(AptitudesOf(*row));
    // The names passed in are the keys of the lookup as well as words on the screen, so rewording
    // them here would change which attribute is asked for.
    auto number = [&](const char* name) { return XiaKeExtension::GetXiaKeBaseAttributeNumber(*role, name); };
    lookedAt->AddLine(
        Format("属性：智慧{0}、管理{1}、外功{2}、内功{3}、轻功{4}",
               {number("智慧"), number("管理"), number("外功"), number("内功"), number("轻功")}));
    std::vector<std::string> traits;
    for (const auto& trait : XiaKeExtension::GetRoleTraits(*role)) {
        // Traits without data are skipped, and if no name remains the whole line is left out.
        if (auto row = XiaKeExtension::TraitData(*trait)) traits.push_back(row->name);
    }
    if (!traits.empty()) lookedAt->AddLine("特性：" + Join(traits, "、"));
}

}  // namespace Vellmoor
