#include "territory/economy/day_together.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "game/texts/tag_translation.h"
#include "role/records/role_sp.h"
#include "role/relations/relations.h"
#include "story/tables/role_talk_table.h"
#include "story/talks/talks.h"

namespace Vellmoor {

std::vector<std::string> SpendDayTogether(const Shared<RoleSP>& helper, bool isInTown) {
    constexpr int closer = 1;
    XiaKeExtension::ChangeRelationNumberWithZhangMen(*helper, closer);
    std::vector<std::string> told;
    if (auto moment = NextTalk(helper, isInTown ? "同去帮工" : "同去采集"))
        told.push_back(VellmoorGameUtility::TranslationDescMatchLabel(moment->row->says, helper));
    told.push_back(Format("{0}忠诚+{1}", {helper->Name(), closer}));
    return told;
}

}  // namespace Vellmoor
