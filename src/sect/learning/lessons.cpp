#include "sect/learning/lessons.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "role/records/role_sp.h"
#include "role/traits/studies.h"
#include "script/flags/game_record_system.h"
#include "sect/hallvar_system.h"
#include "territory/work/duties.h"

namespace Vellmoor {

Verdict CanPayLessons(size_t students) {
    int fee = feeOfLesson * static_cast<int>(students);
    if (System<HallvarSystem>().GetHallvarMoney().liang >= fee) return Verdict::Yes();
    return Verdict::No(Format("学费要{0}两，匣子里没有这么多。", {fee}));
}

Verdict BeginLessons(const std::vector<Shared<RoleSP>>& students, RoleSP& teacher, const std::string& skill) {
    if (auto verdict = CanPayLessons(students.size()); !verdict) return verdict;
    System<HallvarSystem>().ChangeHallvarMoney(Sign::Minus, feeOfLesson * static_cast<int>(students.size()));
    for (const auto& student : students) {
        CallAway(*student);
        XiaKeExtension::BeginSkillStudy(*student, teacher, skill);
        RecordFlagList(student->GameRecordFlagList, student->Name())
            .AddGameFlagNormal("师从·" + teacher.Key, 1);  // both will speak of it
    }
    return Verdict::Yes();
}

}  // namespace Vellmoor
