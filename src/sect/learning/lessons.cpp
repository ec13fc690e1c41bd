/*
 * Sends members to a teacher for a fee and calls them back. BeginLessons checks the money for the
 * whole group, takes it, and marks each student with two flags: whose pupil he is, and that he
 * came today. EndLessons reads the second flag to decide who gets his fee back and loses the
 * first.
 */
#include "sect/learning/lessons.h"

#include <algorithm>

#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "role/records/role_sp.h"
#include "role/traits/studies.h"
#include "script/flags/game_record_system.h"
#include "sect/hallvar_system.h"
#include "work/duties.h"

namespace Vellmoor {

namespace {

constexpr char cameToday[] = "今天刚拜师";

RecordFlagList FlagsOf(RoleSP& student) {
    return {student.GameRecordFlagList, student.Name()};
}

// Both will speak of it.
std::string PupilOf(const RoleSP& teacher) {
    return "师从·" + teacher.Key;
}

}  // namespace

Verdict CanPayLessons(size_t students) {
    // Three students cost 150 liang. Only whole liang are compared, so wen don't help.
    int fee = feeOfLesson * static_cast<int>(students);
    if (System<HallvarSystem>().GetHallvarMoney().liang >= fee) return Verdict::Yes();
    return Verdict::No(Format("学费要{0}两，匣子里没有这么多。", {fee}));
}

Verdict BeginLessons(const std::vector<Shared<RoleSP>>& students, RoleSP& teacher, const std::string& skill) {
    // Checked before anything changes, so a refusal leaves money and students as they were.
    if (auto verdict = CanPayLessons(students.size()); !verdict) return verdict;
    System<HallvarSystem>().ChangeHallvarMoney(Sign::Minus, feeOfLesson * static_cast<int>(students.size()));
    for (const auto& student : students) {
        CallAway(*student);
        XiaKeExtension::BeginSkillStudy(*student, teacher, skill);
        FlagsOf(*student).AddGameFlagNormal(PupilOf(teacher), 1);
        FlagsOf(*student).AddGameFlagAfterDay(cameToday, 1);
    }
    return Verdict::Yes();
}

void EndLessons(const std::vector<Shared<RoleSP>>& students, RoleSP& teacher) {
    // Has to come before the loop, which removes the very flags that the refund is counted by. If
    // two of three came today, 100 liang return, booked as income.
    System<HallvarSystem>().ChangeHallvarMoney(Sign::Plus, FeeGivenBackFor(students));
    for (const auto& student : students) {
        XiaKeExtension::EndSkillStudy(*student, teacher);
        // Whoever came earlier stops studying too, but stays marked as the teacher's pupil, and
        // his fee is kept.
        if (!HasOnlyCome(*student)) continue;
        FlagsOf(*student).RemoveGameFlagKey(PupilOf(teacher), 1);
        FlagsOf(*student).RemoveGameFlagKey(cameToday, -1);
    }
}

bool HasOnlyCome(RoleSP& student) {
    return FlagsOf(student).HasGameFlagKey(cameToday);
}

int FeeGivenBackFor(const std::vector<Shared<RoleSP>>& students) {
    return feeOfLesson * static_cast<int>(std::ranges::count_if(
                             students, [](const auto& student) { return HasOnlyCome(*student); }));
}

}  // namespace Vellmoor
