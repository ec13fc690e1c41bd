// Writes a save tree as an archive: one table of attributes for each record, under its save name.
#pragma once

#include "persist/save/saveable.h"

namespace Vellmoor {

class ArchiveWriter {
 public:
    // Gives every record below the root an id of its own. A record that two parents share is written once; two
    // records with one id would hide each other, so the second gets a new one.
    JsonTable Write(Saveable& root);

    // The same ids, without writing.
    static void GenAllIDs(Saveable& root);

 private:
    void WriteBelow(Saveable& record);

    JsonTable archive_;
    uint32_t walk_ = 0;
};

}  // namespace Vellmoor
