// Where the leader goes when his ten days are over.
#pragma once

namespace Vellmoor {

// Home, or into the next ten days: some periods of a scenario follow each other without a day at home. A lost
// game ends here.
void GoHomeOrOn();

}  // namespace Vellmoor
