// Stories that are planned for a date. When it comes, they join the others of that day.
#pragma once

#include <optional>
#include <string_view>

namespace Vellmoor::FutureStories {

// So many days from today; without a number on any day of the next month.
void Plan(std::string_view story, std::optional<int> days);
// Moves those into the calendar that are due between today and the end of the ten-day period.
void TakeThoseOfThisXun();

}  // namespace Vellmoor::FutureStories
