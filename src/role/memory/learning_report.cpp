#include "role/memory/learning_report.h"

#include "arts/martial_arts.h"
#include "arts/records/wu_xue_sp.h"
#include "base/format.h"
#include "game/leader.h"
#include "game/records/game_runtime_data.h"
#include "game/records/screen_play_time_sp.h"
#include "role/memory/behavior_reports.h"
#include "role/records/role_sp.h"
#include "role/records/xia_ke_behavior_report.h"
#include "role/wuxue/martial_arts.h"

namespace Vellmoor {

void RememberLearning(RoleSP& role, const WuXueSP& art) {
    auto text = Format("练成了{0}。", {NameOfArt(art.Key)});
    if (auto used = XiaKeExtension::GetWuXue(role, TypeOf(art), WuXueSPState::FirstPos)) {
        bool isLeader = Leader().Get() == &role;
        text += Format(isLeader ? "主修还是{0}，手还没有改过来。" : "主修还是{0}，换不换，等掌门一句话。",
                       {NameOfArt(used->Key)});
    }
    // Two who have learned it on one day did so each for himself, and each is told.
    auto event = Format("练成·{0}·{1}", {art.Key.Get(), role.Key.Get()});
    XiaKeExtension::AddBehaviorReport(role,
                                      {.type = XiaKeBehavior::XiWu,
                                       .event = event,
                                       .date = GameRuntimeData::Instance()->CurrentGameTime->DaysBefore(0),
                                       .text = text,
                                       .isImportant = true});
}

}  // namespace Vellmoor
