/*
 * Lists the members except the leader, sorted by what the dropdown selects, with buttons for wage,
 * expulsion and post. The index of the choice is the only state kept here; Refresh reads the
 * members anew each time. It runs when the order changes, when a message tells of a change among
 * the people, and when the panel is shown again after a window it stepped aside for.
 */
#include "ui/screens/guan_li/regulator/ui_guan_li_regulator_role_panel.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "base/numbers.h"
#include "game/texts/display_texts.h"
#include "role/attributes/attribute_names.h"
#include "role/identity/identity.h"
#include "role/identity/office.h"
#include "role/purse/wage.h"
#include "role/records/role_sp.h"
#include "role/xiake_system.h"
#include "sect/member_orders.h"
#include "ui/screens/guan_li/regulator/ui_guan_li_regulator_role_ctr_win.h"
#include "ui/screens/guan_li/regulator/ui_guan_li_regulator_salary_ctr_win.h"

namespace Vellmoor {

using namespace XiaKeExtension;

namespace {

// One choice of the dropdown: the text in the list, the attribute that is sorted and shown, and
// the title of its column.
struct Sorting {
    const char* option;
    const char* attribute;
    const char* heading;
};
// The position here is the index that the dropdown reports, so options and entries must keep the
// same order. The first entry has to stay the one for grades, because Refresh treats entry 0
// differently.
constexpr std::array sortings{Sorting{"资质排序", "资质等级", "资质"}, Sorting{"心情排序", "心情", "心情"},
                              Sorting{"侠义排序", "侠义", "侠义"}, Sorting{"忠诚排序", "掌门好感", "忠诚"}};

}  // namespace

void UIGuanLiRegulatorRolePanel::OnOpen() {
    RegulatorTable::OnOpen();
    std::vector<Text> options;
    for (const auto& sorting : sortings) options.emplace_back(sorting.option);
    dropdown->SetOptions(options);
    WhileInUse(&UIGuanLiRegulatorRolePanel::OnPeopleChange);
    WhileInUse(dropdown->changed, &UIGuanLiRegulatorRolePanel::RefreshSortType);
    // dropIndex_ outlives a closed panel, so each opening goes back to the first entry. This also
    // draws the table.
    RefreshSortType(0);
}

void UIGuanLiRegulatorRolePanel::RefreshSortType(int index) {
    dropIndex_ = static_cast<size_t>(index);
    Refresh();
}

void UIGuanLiRegulatorRolePanel::Refresh(const Values& /*args*/) {
    const auto& sorting = sortings.at(dropIndex_);
    sortedBy->SetText(sorting.heading);
    auto members = XiaKeSystem::FiltrateSortRoleListFormAttribute(System<XiaKeSystem>().GetXiaKeMembers(),
                                                                  sorting.attribute, true);
    // The leader is taken out after sorting, and erase_if keeps the others in their order. The
    // rows are counted only after this, so the index of a row fits the shortened list.
    std::erase_if(members, [](const auto& member) {
        return GetXiaKeHallvarPost(*member) == XiaKeHallvarPost::ZhangMen;
    });
    ShowRows(members.size(), [=, this](Row& row, size_t index) {
        const auto& member = members[index];
        row.BindLabel(0, member->Name());
        float number = GetXiaKeAttributeNumberForChinese(*member, sorting.attribute);
        // Compares pointers and not letters, which works because sorting is taken from this very
        // array.
        bool isGrade = sorting.heading == sortings[0].heading;  // told everywhere as from 丁 to 绝
        // A grade is cut to a whole number before it is named, so 2.8 reads as grade 2; other
        // attributes are shown as numbers.
        row.BindLabel(1, isGrade ? VellmoorGameUtility::AptitudeToChinese(TruncateToInt(number))
                                 : ToText(number));
        // Each handler holds its own member, so a click reaches the right one even after the list
        // was sorted anew.
        row.BindLabelBtn(2, Format("{0}两", {GetWage(*member).liang}),
                         [this, member](int) { OnChangeWageClick(member); });
        row.BindIconBtn(3, "exit", [this, member](int) { OnExpelClick(member); });
        row.BindIconBtn(4, "lock", {});  // nobody is imprisoned here yet
        row.BindLabelBtn(5, OfficeOf(*member), [this, member](int) { OnChangePostClick(member); });
    });
}

void UIGuanLiRegulatorRolePanel::OnChangeWageClick(const Shared<RoleSP>& role) {
    StepAsideFor<UIGuanLiRegulatorSalaryCtrWin>().Bind(role);
}

void UIGuanLiRegulatorRolePanel::OnExpelClick(const Shared<RoleSP>& role) {
    // Expulsion and change of post share one window and differ only in the orders passed to it.
    StepAsideFor<UIGuanLiRegulatorRoleCtrWin>().Bind(role, ExpelOrders());
}

void UIGuanLiRegulatorRolePanel::OnChangePostClick(const Shared<RoleSP>& role) {
    StepAsideFor<UIGuanLiRegulatorRoleCtrWin>().Bind(role, PostOrders());
}

}  // namespace Vellmoor
