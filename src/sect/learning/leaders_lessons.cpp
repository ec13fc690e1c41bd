/*
 * Works out who can learn from whom, gives an hour's experience and words the pupil's progress.
 * LearnFrom compares the whole number before and after the gain, and either announces the new one
 * or lets WayOf estimate the hours still to go. Classes are always measured against the leader,
 * while LearnFrom takes any teacher.
 */
#include "sect/learning/leaders_lessons.h"

#include <algorithm>
#include <cmath>

#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "base/numbers.h"
#include "base/utf8.h"
#include "game/leader.h"
#include "game/tables/element_sets.h"
#include "role/attributes/base_attributes.h"
#include "role/records/role_sp.h"
#include "role/xiake_system.h"
#include "script/conditions.h"
#include "script/flags/recent_news.h"

namespace Vellmoor {

namespace {

constexpr char hasGrown[] = "刚长进";

// As it stands on his page.
float NumberOf(RoleSP& role, std::string_view attribute) {
    return XiaKeExtension::GetXiaKBaseAttributeFinalNumber(role, attribute);
}

// What his page has rounded away helps him or holds him up in the next hour.
float ExactNumberOf(RoleSP& role, std::string_view attribute) {
    using XiaKeExtension::GetXiaKeBaseAttributeNumber;
    // Adds to the shown number what rounding took from the base. With 3.9 shown, a rounded base of
    // 3.9 and an exact one of 3.86, this gives 3.86.
    return NumberOf(role, attribute) + GetXiaKeBaseAttributeNumber(role, attribute, false) -
           GetXiaKeBaseAttributeNumber(role, attribute);
}

std::string Times(float times) {
    constexpr std::string_view counts = "一两三四五六七八九十";
    // Rounds up to whole lessons and picks that character: 2.3 becomes 3, at index 2, hence 三.
    // Beyond ten there is no character left, and WayOf takes the empty text as too far off to
    // count.
    return std::string(Characters(counts, static_cast<size_t>(std::max(1.0f, std::ceil(times))) - 1, 1));
}

// To the next whole number, or as far as the teacher has come himself.
std::string WayOf(RoleSP& teacher, RoleSP& pupil, std::string_view attribute, float learntInAnHour) {
    // A goal counts as reached 0.05 short of it, so 3.95 is enough for 4.
    constexpr float roundedUp = 0.05f;
    bool isLeaderTeaching = &teacher == Leader().Get();
    auto asTeacher = Format("跟{0}一样", {isLeaderTeaching ? "你" : teacher.Name()});
    float number = NumberOf(pupil, attribute), teachers = NumberOf(teacher, attribute);
    if (number >= teachers) return asTeacher + "了";
    int32_t next = TruncateToInt(number) + 1;
    // A pupil at 3.2 who gains 0.1 an hour needs 0.75 more to reach 4 under a teacher at 5, so
    // eight lessons. Under one at 3.6 the goal is 3.6 itself, 0.35 away, and four will do.
    float goal = std::min(teachers, static_cast<float>(next));
    auto hours = Times((goal - roundedUp - ExactNumberOf(pupil, attribute)) / learntInAnHour);
    if (hours.empty()) return Format("离{0}还早", {next});
    return Format("再{0}{1}回就", {isLeaderTeaching ? "教" : "学", hours}) +
           (teachers < static_cast<float>(next) ? asTeacher : Format("到{0}", {next}));
}

}  // namespace

float LeadersLead(RoleSP& pupil, std::string_view attribute) {
    // A leader must exist when this is called.
    return NumberOf(*Leader(), attribute) - NumberOf(pupil, attribute);
}

bool LeaderKnowsMoreOf(RoleSP& pupil, std::string_view attribute) {
    return LeadersLead(pupil, attribute) > 0;
}

HourOfLesson LearnFrom(RoleSP& teacher, RoleSP& pupil, std::string_view attribute, int32_t exp) {
    auto wholeBefore = TruncateToInt(NumberOf(pupil, attribute));
    float gained = XiaKeExtension::ChangeXiaKeBaseAttributeExp(pupil, attribute, static_cast<float>(exp));
    auto whole = TruncateToInt(NumberOf(pupil, attribute));
    // Cleared first, so that an hour without growth ends the mark left by an earlier one.
    LeaveMind(pupil, hasGrown);
    if (whole > wholeBefore) StayOnMind(pupil, hasGrown);
    // Experience as a share of a point: 30 gained at 300 a point is 0.1. At least 1 is assumed,
    // which keeps WayOf from dividing by zero when nothing was gained.
    float learnt =
        std::max(1.0f, gained) / static_cast<float>(XiaKeExtension::ExpOfOnePoint(pupil, attribute));
    HourOfLesson hour{.exp = static_cast<int32_t>(std::lround(gained)), .hasGrown = whole > wholeBefore};
    hour.progress = hour.hasGrown ? Format("到{0}了", {whole}) : WayOf(teacher, pupil, attribute, learnt);
    return hour;
}

std::vector<Shared<RoleSP>> ClassFor(std::string_view attribute) {
    auto pupils = System<XiaKeSystem>().GetCanDoInteractionMembers(0);
    std::erase_if(pupils, [&](const Shared<RoleSP>& member) {
        return !LeaderKnowsMoreOf(*member, attribute) ||
               !ConditionsHold(ElementSets::GetElementSetsStrValue("听得了课"), member);
    });
    return pupils;
}

// Five of them learn together what three would learn alone. However many more come, it never is twice as
// much.
float HeardInClassOf(size_t pupils) {
    constexpr float othersInTheRoom = 5;
    // One pupil hears 6/6, all of it. Five hear 6/10 each, 3 in all; twenty hear 6/25 each, 4.8 in
    // all, and the total stays below 6.
    return (1 + othersInTheRoom) / (static_cast<float>(pupils) + othersInTheRoom);
}

}  // namespace Vellmoor
