#include "persist/save/save_class.h"

#include <mutex>

namespace Vellmoor {

namespace {

// Classes last as long as the program, so their list is no part of what a test clears.
struct ClassList {
    std::mutex lock;
    std::vector<const SaveClass*> classes;
};

ClassList& KnownClasses() {
    static ClassList known;
    return known;
}

}  // namespace

SaveClass::SaveClass(std::string name, const Fields& (*fieldsOf)(), std::shared_ptr<Saveable> (*make)())
    : fullName(std::move(name)), fields(fieldsOf), create(make) {
    std::scoped_lock guard(KnownClasses().lock);
    KnownClasses().classes.push_back(this);
}

std::vector<const SaveClass*> SaveClass::All() {
    std::scoped_lock guard(KnownClasses().lock);
    return KnownClasses().classes;
}

}  // namespace Vellmoor
