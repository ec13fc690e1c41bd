#include "sect/learning/leaders_lessons.h"

#include <algorithm>
#include <cmath>

#include "base/format.h"
#include "base/numbers.h"
#include "base/utf8.h"
#include "game/leader.h"
#include "role/attributes/base_attributes.h"
#include "role/records/role_sp.h"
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
    return NumberOf(role, attribute) + GetXiaKeBaseAttributeNumber(role, attribute, false) -
           GetXiaKeBaseAttributeNumber(role, attribute);
}

std::string Times(float times) {
    constexpr std::string_view counts = "一两三四五六七八九十";
    return std::string(Characters(counts, static_cast<size_t>(std::max(1.0f, std::ceil(times))) - 1, 1));
}

// To the next whole number, or as far as the leader has come himself.
std::string WayOf(RoleSP& pupil, std::string_view attribute, float learntInAnHour) {
    constexpr float roundedUp = 0.05f;
    float number = NumberOf(pupil, attribute), leaders = NumberOf(*Leader(), attribute);
    if (number >= leaders) return "跟你一样了";
    int32_t next = TruncateToInt(number) + 1;
    float goal = std::min(leaders, static_cast<float>(next));
    auto hours = Times((goal - roundedUp - ExactNumberOf(pupil, attribute)) / learntInAnHour);
    if (hours.empty()) return Format("离{0}还早", {next});
    return Format("再教{0}回就", {hours}) +
           (leaders < static_cast<float>(next) ? "跟你一样" : Format("到{0}", {next}));
}

}  // namespace

bool LeaderKnowsMoreOf(RoleSP& pupil, std::string_view attribute) {
    return NumberOf(*Leader(), attribute) > NumberOf(pupil, attribute);
}

HourOfLesson LearnFromLeader(RoleSP& pupil, std::string_view attribute, int32_t exp) {
    auto wholeBefore = TruncateToInt(NumberOf(pupil, attribute));
    float gained = XiaKeExtension::ChangeXiaKeBaseAttributeExp(pupil, attribute, static_cast<float>(exp));
    auto whole = TruncateToInt(NumberOf(pupil, attribute));
    LeaveMind(pupil, hasGrown);
    if (whole > wholeBefore) StayOnMind(pupil, hasGrown);
    float learnt =
        std::max(1.0f, gained) / static_cast<float>(XiaKeExtension::ExpOfOnePoint(pupil, attribute));
    return {static_cast<int32_t>(std::lround(gained)),
            whole > wholeBefore ? Format("到{0}了", {whole}) : WayOf(pupil, attribute, learnt)};
}

}  // namespace Vellmoor
