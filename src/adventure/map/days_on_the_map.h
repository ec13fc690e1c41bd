// The leader's ten days away from home, as far as nobody has to see them. The map tells what happens in
// between:
//     MapDays::SetOut();
//     for (co_await LiveToday(); !IsLastDayOfXun(); co_await LiveToday()) BeginNextDay();
//     MapDays::ComeHome();
#pragma once

namespace Vellmoor::MapDays {

// The trait 在路上 keeps him out of everything at home, and says what he does by himself.
void SetOut();
void ComeHome();

// Where nobody plays, nobody answers: raids are given up, and nothing that waits is met.
void PassOverToday();

// What he did on each of them, to be read before he goes home.
void ReportTenDays();

}  // namespace Vellmoor::MapDays
