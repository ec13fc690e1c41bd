// Whether the tables are being edited: the game then reads them as they are now, and not from the packed file.
#pragma once

namespace Vellmoor {

struct EditModeManager {
    static inline bool EditMode = false;
};

}  // namespace Vellmoor
