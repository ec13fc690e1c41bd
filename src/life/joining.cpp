/*
 * Takes a chosen newcomer into the sect step by step: first arts, ties with up to three members,
 * the member list, the report of his joining, and last the message on the screen.
 */
#include "life/joining.h"

#include "base/format.h"
#include "life/recruits.h"
#include "log/game_debug.h"
#include "role/members.h"
#include "role/memory/joining_report.h"
#include "role/records/role_sp.h"
#include "role/wuxue/training.h"
#include "ui/framework/utility/ui_utility.h"

namespace Vellmoor {

void TakeIntoSect(const Shared<RoleSP>& role) {
    XiaKeExtension::TeachFirstArts(*role);
    ConfigSelectXiaKeRelation(role);
    AddXiaKeMember(role);
    RememberJoining(role);
    GameDebug::Log("添加选拔角色：" + role->Key.Get());
    UIUtility::DisplyPopUpText(Format("【{0}】加入门派", {role->Name()}));
}

}  // namespace Vellmoor
