#include "life/joining.h"

#include "arts/records/wu_xue_sp.h"
#include "base/format.h"
#include "life/recruits.h"
#include "log/game_debug.h"
#include "role/members.h"
#include "role/records/role_sp.h"
#include "role/xiake_extension.h"
#include "ui/framework/utility/ui_utility.h"

namespace Vellmoor {

void TakeIntoSect(const Shared<RoleSP>& role) {
    constexpr int32_t notBegun = -1;
    for (const char* art : {"乾金剑法", "乾金心法", "乾金步"})
        XiaKeExtension::GainWuXue(*role, art, WuXueSPState::FirstPos, notBegun);
    ConfigSelectXiaKeRelation(role);
    AddXiaKeMember(role);
    GameDebug::Log("添加选拔角色：" + role->Key.Get());
    UIUtility::DisplyPopUpText(Format("【{0}】加入门派", {role->Name()}));
}

}  // namespace Vellmoor
