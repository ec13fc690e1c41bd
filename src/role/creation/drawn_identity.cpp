// Age, birthday and sex of people whom nobody has described.
#include "base/field_text.h"
#include "base/utf8.h"
#include "role/creation/template_steps.h"
#include "role/tables/role_structure_table.h"
#include "util/common/draws.h"

namespace Vellmoor {

namespace {

constexpr int daysOfMonth = 30;

// Counts from 0 with months of 30 days: 3#5 is 2 * 30 + 4 = 64.
int DayOfYear(std::string_view monthAndDay) {
    auto parts = Split(monthAndDay, "#");
    return (FromText<int32_t>(parts.at(0)) - 1) * daysOfMonth + FromText<int32_t>(parts.at(1)) - 1;
}

}  // namespace

// A single age without a dash serves as both ends.
int DrawAge(std::string_view range) {
    auto ends = Split(range, "-");
    return Draws::GetRandomInt(FromText<int32_t>(ends.front()), FromText<int32_t>(ends.back()));
}

std::string DrawBirthday(std::string_view range) {
    auto ends = Split(range, "-");
    int day = Draws::GetRandomInt(DayOfYear(ends.front()), DayOfYear(ends.back()));
    // The way back from DayOfYear: 64 / 30 + 1 = 3 and 64 % 30 + 1 = 5, written 3/5.
    return std::to_string(day / daysOfMonth + 1) + "/" + std::to_string(day % daysOfMonth + 1);
}

// Only the texts 1 and 0 fix the sex; anything else, an empty column too, leaves it to the draw.
int DrawGender(const RoleStructureTable& row) {
    if (row.gender == "1") return 1;
    return row.gender == "0" ? 0 : Draws::GetRandomInt(0, 1);
}

}  // namespace Vellmoor
