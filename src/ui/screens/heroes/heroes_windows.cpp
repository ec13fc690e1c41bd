/*
 * Registers the windows about heroes, each with the string it is registered under, the widgets
 * listed beside it and, where it has one, the request it answers. AddHeroWindows is the one entry
 * point and runs four groups, split by subject. A window without Answers is opened and bound
 * directly by other code, as the look window does with the selecting one for equipment.
 */
#include "ui/screens/heroes/heroes_windows.h"

#include "ui/framework/utility/detail_view_requests.h"
#include "ui/framework/windows/window_list.h"
#include "ui/screens/heroes/album/ui_relation_info_item.h"
#include "ui/screens/heroes/album/ui_role_attribute_detail_panel.h"
#include "ui/screens/heroes/album/ui_role_behavior_detail_panel.h"
#include "ui/screens/heroes/album/ui_role_detail_panel.h"
#include "ui/screens/heroes/album/ui_role_equip_backpack_detail_panel.h"
#include "ui/screens/heroes/album/ui_role_talent_detail_panel.h"
#include "ui/screens/heroes/arts/ui_role_wu_xue_panel.h"
#include "ui/screens/heroes/arts/ui_wu_xue_ao_yi_select_panel.h"
#include "ui/screens/heroes/arts/ui_wu_xue_detail_selecti_pop_up_win.h"
#include "ui/screens/heroes/equipment/ui_look_equipment_detail_pop_up_win.h"
#include "ui/screens/heroes/equipment/ui_select_equipment_to_role_pop_up_win.h"
#include "ui/screens/heroes/joining/ui_xia_ke_experience_select_win.h"
#include "ui/screens/heroes/pickers/ui_select_role_to_do_pop_up_win.h"
#include "ui/screens/heroes/pickers/ui_select_role_to_equip_pop_up_win.h"
#include "ui/screens/heroes/pickers/ui_select_role_to_learning_skill_pop_up_win.h"
#include "ui/screens/heroes/pickers/ui_wu_xue_mi_ji_use_menu_pop_up_win.h"
#include "ui/screens/heroes/pickers/ui_xia_kes_selecting_panel.h"
#include "ui/screens/heroes/soldiers/ui_look_soldier_detail_panel.h"
#include "ui/screens/heroes/soldiers/ui_role_soldier_liu_pai_select_panel.h"
#include "ui/screens/heroes/soldiers/ui_role_soldier_panel.h"
#include "ui/screens/heroes/training/ui_hallvar_wu_xue_menu_panel.h"

namespace Vellmoor {

namespace {

// The request named in Answers belongs with the window's Bind: UIXiaKeExperienceSelectWin takes a
// SelectExperience and a ReplyTo for the same type. If one changes, the other must follow.
void AddPickers() {
    AddWindow<UISelectRoleToDoPopUpWin>("Common").Answers<PickRoles>();
    AddWindow<UISelectRoleToEquipPopUpWin>("Common").Answers<SelectRoleToEquip>();
    // The one window here registered under "GuanLi" and not "Common".
    AddWindow<UISelectRoleToLearningSkillPopUpWin>("GuanLi").Answers<LearnSkillFrom>();
    AddWindow<UIWuXueMiJiUseMenuPopUpWin>("Common").Answers<SelectWuXueMiJiReader>();
    // Unlike the other pickers it answers no request.
    AddWindow<UIXiaKesSelectingPanel>("Common");
    AddWindow<UIXiaKeExperienceSelectWin, UIExperienceItem>("Common").Answers<SelectExperience>();
}

// The two equipment windows stand in this group as well, beside the backpack panel.
void AddAlbum() {
    AddWindow<UIRoleDetailBgPanel>("Common");
    AddWindow<UIRoleDetailPanel, UIRoleSelectListHeadItem>("Common").Answers<LookAtRoles>();
    AddWindow<UIRoleAttributeDetailPanel, UIRoleBattleAttributeItem>("Common");
    // These belong to no single window's line, so they are added to the layouts on their own.
    engine::AddToLayouts<UIRoleAttributeItem, UIRoleInfoItem>();
    AddWindow<UIRoleTalentDetailPanel, UITraitInfoItem>("Common");
    AddWindow<UIRoleBehaviorDetailPanel, UIExperienceInfoItem, UIRelationInfoItem>("Common");
    AddWindow<UIRelationFormDetailWin>("Common");
    AddWindow<UIRoleEquipBackpackDetailPanel>("Common");
    AddWindow<UISelectEquipmentToRolePopUpWin>("Common");
    // Its change button opens the window of the line above, so the two belong together.
    AddWindow<UILookEquipmentDetailPopUpWin>("Common");
}

// The item types beside a window are those it adds at run time: UIWuXueDetailSelectiPopUpWin makes
// a WuXueSelectItem for each art, and UIWuXueAoYiSelectPanel a UIAoYiItem for each row.
void AddArts() {
    AddWindow<UIRoleWuXuePanel, UISkillTag>("Common");
    AddWindow<UIWuXueDetailSelectiPopUpWin, WuXueSelectItem>("Common");
    AddWindow<UIWuXueAoYiSelectPanel, UIAoYiItem>("Common");
    AddWindow<UIHallvarWuXueMenuPanel>("Common").Answers<LookAtHallvarWuXue>();
    // Parts for layouts, with no window line of their own here.
    engine::AddToLayouts<UIWuXueXiuLianPanel, UIWuXueXiuLianBox, UIWuXueXiuLianRoleBox>();
}

void AddSoldiers() {
    AddWindow<UIRoleSoldierPanel, UIRoleSoldierItem>("Common");
    AddWindow<UIRoleSoldierLiuPaiSelectPanel, LiuPaiSelectItem>("Common");
    AddWindow<UILookSoldierDetailPanel, UITraitItem>("Common");
}

}  // namespace

// A new group has to be called here, since the helpers can't be reached from outside.
void AddHeroWindows() {
    AddPickers();
    AddAlbum();
    AddArts();
    AddSoldiers();
}

}  // namespace Vellmoor
