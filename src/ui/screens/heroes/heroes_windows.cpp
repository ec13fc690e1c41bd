#include "ui/screens/heroes/heroes_windows.h"

#include "ui/framework/windows/window_list.h"
#include "ui/screens/heroes/pickers/ui_select_role_to_do_pop_up_win.h"
#include "ui/screens/heroes/pickers/ui_select_role_to_equip_pop_up_win.h"
#include "ui/screens/heroes/pickers/ui_select_role_to_learning_skill_pop_up_win.h"
#include "ui/screens/heroes/pickers/ui_wu_xue_mi_ji_use_menu_pop_up_win.h"

namespace Vellmoor {

namespace {

void AddPickers() {
    AddWindow<UISelectRoleToDoPopUpWin>("Common").Answers<PickRoles>();
    AddWindow<UISelectRoleToEquipPopUpWin>("Common").Answers<SelectRoleToEquip>();
    AddWindow<UISelectRoleToLearningSkillPopUpWin>("GuanLi").Answers<LearnSkillFrom>();
    AddWindow<UIWuXueMiJiUseMenuPopUpWin>("Common").Answers<SelectWuXueMiJiReader>();
}

}  // namespace

void AddHeroWindows() {
    AddPickers();
}

}  // namespace Vellmoor
