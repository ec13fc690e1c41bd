// Base of everything that is part of a saved game. The whole state of a game is one tree of these records. Each has
// an id that is unique in its class; its parents name it by that id, and an archive by its save name, class:id.
#pragma once

#include <cstdint>
#include <functional>
#include <memory>
#include <string>
#include <string_view>

#include "base/shared.h"
#include "util/json/json_value.h"

namespace Vellmoor {

class Fields;
class Saveable;

// What the save tree knows of a record's class; SAVE_CLASS makes it.
struct SaveClass {
    std::string fullName;  // as in save names: "Vellmoor.RoleSP"
    const Fields& (*fields)();
    std::shared_ptr<Saveable> (*create)();
};

// Finds the record that an attribute refers to while an archive is loaded, and gathers what was wrong with it.
class RecordSource {
 public:
    virtual ~RecordSource() = default;
    // Null where the archive has no such record.
    virtual std::shared_ptr<Saveable> Find(const SaveClass& saveClass, int32_t id) = 0;
    virtual void Warn(std::string message) = 0;
};

class Saveable : public std::enable_shared_from_this<Saveable> {
 public:
    class Facade;  // save_facade.h: makes, loads and saves whole trees

    static constexpr const char* ATTR_NAME_ID_STR = "_id";

    // A record made with `ignoreSubmit` is temporary: it is never saved or submitted and has no id.
    explicit Saveable(bool ignoreSubmit = false);
    virtual ~Saveable();
    Saveable(const Saveable&) = delete;

    virtual const SaveClass& GetSaveClass() const = 0;
    // Runs once the whole tree is loaded, the root's last: here a record binds what it looks up elsewhere.
    virtual void InitBind() {}

    // The first use gives the record its id. Of a temporary one it is 0, and an error is logged.
    int32_t Id();
    void SetId(int32_t id);
    bool HasId() const { return id_ != 0; }
    // Empty for a temporary record.
    std::string SaveNameG();

    bool IsIgnoreSubmit() const { return ignoreSubmit_; }
    void IgnoreSubmit();

    // Removes every attribute and keeps the id; the next submit tells the server.
    virtual void Clear() = 0;
    // Forgets everything, the id and the marks too.
    virtual void Reset();

    using VisitChild = std::function<void(std::string_view attribute, Saveable& child)>;
    virtual void ForEachChild(const VisitChild& visit) const = 0;

 protected:
    friend class ArchiveWriter;
    friend class ArchiveLoader;
    friend class SubmitWalk;

    // Adds each attribute that is part of the save, as text. Children are named by their ids.
    virtual void WriteAttributes(JsonTable& attributes) const = 0;
    virtual void ReadAttributes(const JsonTable& attributes, RecordSource& records) = 0;
    // Adds what changed since the last submit, null for what was removed, and takes the marks away.
    virtual void TakeChanges(JsonTable& changes) = 0;

    // "_id" is no name for an attribute: true, and an error in the log.
    bool RefuseReservedKey(std::string_view key) const;

 private:
    int32_t id_ = 0;
    bool idChanged_ = false;
    bool ignoreSubmit_;
    bool walking_ = false;  // a walk over the tree is at this record or below it
    uint32_t walk_ = 0;     // the last walk that came here
};

// "Vellmoor.RoleSP:5" and its parts. A text without a colon or number has none.
struct SaveName {
    std::string type;
    int32_t id = 0;

    std::string ToText() const;
    static std::optional<SaveName> Split(std::string_view saveName);
};

}  // namespace Vellmoor

// In a record's class: its full name, under which old saves find it again.
#define SAVE_CLASS(Class, name)                                                                   \
 public:                                                                                          \
    static const ::Vellmoor::SaveClass& ClassOfRecord() {                                         \
        static const ::Vellmoor::SaveClass saveClass{                                             \
            name, &::Vellmoor::FieldsOf<Class>,                                                   \
            []() -> std::shared_ptr<::Vellmoor::Saveable> { return std::make_shared<Class>(); }}; \
        return saveClass;                                                                         \
    }                                                                                             \
    const ::Vellmoor::SaveClass& GetSaveClass() const override { return ClassOfRecord(); }        \
                                                                                                  \
 public:
