// Base of everything that is part of a saved game. The whole state of a game is one tree of these records; each
// has an id that is unique in its class, and parents name their children by it.
#pragma once

#include <cstdint>
#include <memory>
#include <string>

#include "persist/save/saved.h"

namespace Vellmoor {

class Saveable;

// What the save tree knows of a record's class. Made by SAVE_CLASS.
struct SaveClass {
    std::string fullName;  // as in save names: "Vellmoor.RoleSP"
    const Fields& (*fields)();
    std::shared_ptr<Saveable> (*create)();
};

class Saveable : public std::enable_shared_from_this<Saveable> {
 public:
    // A temporary record is never saved or submitted and has no id.
    explicit Saveable(bool ignoreSubmit = false);
    virtual ~Saveable();
    Saveable(const Saveable&) = delete;

    virtual const SaveClass& GetSaveClass() const = 0;
    // Runs once the whole tree is loaded: here a record binds its links to others.
    virtual void InitBind() {}

    // The id; a record without one gets the next of its class. 0 and an error in the log for a temporary record.
    int32_t Id();
    void SetId(int32_t id);
    bool HasId() const { return id_ != 0; }
    // "Vellmoor.RoleSP:5"; empty for a temporary record.
    std::string SaveName();

    bool IsIgnoreSubmit() const { return ignoreSubmit_; }
    // Makes it and all records below it temporary.
    void IgnoreSubmit();

    // Removes every attribute; the id stays. The next submit tells the server so.
    virtual void Clear();
    // Forgets everything, the id and what was submitted too.
    virtual void Reset();

    // Calls visit(attribute key, child) for each child record.
    template <class Visit>
    void ForEachChild(Visit visit);

 private:
    friend class Archiver;
    friend class ArchiveLoader;
    friend class SubmitWalk;

    int32_t id_ = 0;
    bool idChanged_ = false;
    bool ignoreSubmit_ = false;
    uint32_t walk_ = 0;  // the last walk over the tree that came here
    // The text last sent for each list and child, so that only real changes are sent again.
    std::unique_ptr<std::map<std::string, std::string>> lastSubmitted_;
};

}  // namespace Vellmoor

// In a record's class: its full name in saves, under which old saves find it again.
#define SAVE_CLASS(Class, name)                                                          \
 public:                                                                                 \
    static const ::Vellmoor::SaveClass* ClassOfRecord() {                                \
        static const ::Vellmoor::SaveClass saveClass{                                    \
            name, &::Vellmoor::FieldsOf<Class>,                                          \
            []() -> std::shared_ptr<::Vellmoor::Saveable> { return std::make_shared<Class>(); }}; \
        return &saveClass;                                                               \
    }                                                                                    \
    const ::Vellmoor::SaveClass& GetSaveClass() const override { return *ClassOfRecord(); }
