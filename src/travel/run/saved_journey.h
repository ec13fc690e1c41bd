// A journey under way as one text of the saved game. It is written whenever he stands before a cell's menu,
// so that whoever loads the game finds him there, on the same road.
#pragma once

namespace Vellmoor {

struct Journey;

void SaveJourney(const Journey& journey);  // and the game with it
bool HasSavedJourney();
// False when content no longer has all of that road. What he carries is known then all the same.
bool LoadSavedJourney(Journey& journey);
void ForgetSavedJourney();

}  // namespace Vellmoor
