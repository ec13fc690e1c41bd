// What all records of a save tree hold at one moment, as plain texts one behind the other. Taking it down is
// quick; any thread may then make the archive of it, while the game goes on.
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "persist/save/save_class.h"

namespace Vellmoor {

class Transcript {
  public:
    // An error in any record is raised here. Main thread only.
    static Transcript Of(Saveable& root);

    void Add(const Saveable& record, int32_t id);
    // For the record that was added last:
    void AddAttribute(std::string_view key, std::string_view text);
    void AddAttribute(const Field& field, const void* place);  // unless it is no part of the save

    // The JSON text: one table of attributes for each record, under its save name.
    std::string ToArchive() const;

  private:
    // Small, because there are many: memory that is touched for the first time costs the frame more than the
    // writing. A save is a few megabytes.
    struct Record {
        const SaveClass* saveClass;
        int32_t id;
        uint32_t attributes = 0;
    };
    struct Attribute {
        uint32_t textEnd, keyEnd;
    };

    void EndAttribute(std::string_view key);

    std::vector<Record> records_;
    std::vector<Attribute> attributes_;
    std::string texts_;  // of each attribute its text, then its key
};

}  // namespace Vellmoor
