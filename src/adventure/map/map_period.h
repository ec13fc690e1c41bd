// What the next ten days on the adventure map will bring: what the scenario has set for a date, what has to
// come as soon as it can, raids, what was planned for these days, and what is drawn by the sect's stability
// and fame.
#pragma once

#include <string_view>

namespace Vellmoor {

class XXMapInteractionTable;

// As the leader sets out. The month may begin later than on its first day.
void ConfigXXMapInteraction();

// Whether it could come now: its own conditions hold, and so do those of the story that it tells. Nobody
// comes again within half a year.
bool MayComeNow(const XXMapInteractionTable& row);
// He has been met, under whatever name the story bears that tells of it.
void RememberMeeting(std::string_view story);
// Met or missed, he has gone, and the leader has heard what became of it.
void RememberWhoHasGone(const XXMapInteractionTable& row);

}  // namespace Vellmoor
