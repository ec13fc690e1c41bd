// What happened to those at home while the leader was away, as far as the diary of the road left it out. The
// player learns of it once, in the courtyard or in the account of how things stand.
#pragma once

namespace Vellmoor {

class XiaKeBehaviorReport;

// What ended today stands on the first page of the next journey.
bool IsForTheNextJourney(const XiaKeBehaviorReport& report);

// What nobody should miss is told each time, though.
void RememberAsToldAtHome(const XiaKeBehaviorReport& report);
bool WasToldAtHome(const XiaKeBehaviorReport& report);

// Whether he reads how things stand for the first time since he is back. Then he has read it.
bool TakeHomecoming();

}  // namespace Vellmoor
