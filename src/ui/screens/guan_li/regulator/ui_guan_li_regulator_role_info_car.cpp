/*
 * Fills the head of the window from one role, walking the lists of widgets by index. The lists
 * decide how many attributes are shown, and attributeNames tells which.
 */
#include "ui/screens/guan_li/regulator/ui_guan_li_regulator_role_info_car.h"

#include "base/numbers.h"
#include "game/texts/display_texts.h"
#include "role/attributes/attribute_names.h"
#include "role/attributes/base_attributes.h"
#include "role/identity/identity.h"
#include "role/identity/office.h"
#include "role/records/role_sp.h"

namespace Vellmoor {

using namespace XiaKeExtension;

namespace {

// The order is that of the widgets: entry 0 goes to the first cube and the first number. Neither
// list may be longer than these ten names, or at() throws.
constexpr std::array attributeNames{"外功",   "内功", "轻功", "智慧", "管理",
                                    "行动力", "俸禄", "好感", "侠义", "心情"};

}  // namespace

void UIGuanLiRegulatorRoleInfoCar::BindRoleAttribute(RoleSP& role) {
    headAvata->Bind(role.LiHuiData.Get());
    nameText->SetText(role.Name());
    infoText->SetText(OfficeOf(role));
    for (size_t i = 0; i < aptitudeCubs.size(); ++i) {
        int32_t grade = GetXiaKeBaseAttributeAptitudeLv(role, attributeNames.at(i));
        // Grades start at 1 and colours at 0, so grade 3 takes colour 2; a grade of 0 would throw.
        aptitudeCubs[i]->SetColor(aptitudeColors.at(static_cast<size_t>(grade) - 1));
        aptitudeTexts.at(i)->SetText(VellmoorGameUtility::AptitudeToChinese(grade));
    }
    for (size_t i = 0; i < attributesNumberText.size(); ++i)
        attributesNumberText[i]->SetText(
            ToText(GetXiaKeAttributeNumberForChinese(role, attributeNames.at(i))));
}

}  // namespace Vellmoor
