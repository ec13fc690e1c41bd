// What the save tree knows of a class of records: its name in archives, its attributes, how to make one, and
// how many there are.
#pragma once

#include <atomic>
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "base/fields.h"

namespace Vellmoor {

class Saveable;

// Records may end on any thread.
struct LifeCount {
    std::atomic<int32_t> created = 0;
    std::atomic<int32_t> destoried = 0;
    std::atomic<int32_t> noSubmit = 0;  // those that live and are temporary

    int32_t lived() const { return created - destoried; }
};

class SaveClass {
  public:
    SaveClass(std::string fullName, const Fields& (*fields)(), std::shared_ptr<Saveable> (*create)());
    SaveClass(const SaveClass&) = delete;

    const std::string fullName;  // "Vellmoor.RoleSP"
    const Fields& (*const fields)();
    std::shared_ptr<Saveable> (*const create)();
    mutable LifeCount life;

    // Those that were used so far.
    static std::vector<const SaveClass*> All();
};

template <class Record>
const SaveClass& SaveClassOf() {
    // Never destroyed: the last records may end after the program's other statics.
    static const auto& saveClass =
        *new SaveClass(FullClassName(typeid(Record)), &FieldsOf<Record>,
                       []() -> std::shared_ptr<Saveable> { return std::make_shared<Record>(); });
    return saveClass;
}

}  // namespace Vellmoor
