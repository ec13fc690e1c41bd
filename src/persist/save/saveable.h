// Base of everything that is part of a saved game. The whole state of a game is one tree of these records.
// Each has an id that is unique in its class. Its parents name it by that id, an archive by class and id.
#pragma once

#include <functional>
#include <string_view>

#include "persist/save/save_class.h"

namespace Vellmoor {

class JsonTable;
class Transcript;

// Finds the records that attributes refer to while an archive is loaded, and gathers what was wrong.
class RecordSource {
  public:
    virtual ~RecordSource() = default;
    // Null where the archive has no such record.
    virtual std::shared_ptr<Saveable> Find(const SaveClass& saveClass, int32_t id) = 0;
    virtual void Warn(std::string message) = 0;
};

class Saveable {
  public:
    class Facade;       // save_facade.h: makes, loads and saves whole trees
    class DebugFacade;  // save_diagnostics.h: looks into them

    static constexpr const char* ATTR_NAME_ID_STR = "_id";

    virtual ~Saveable();
    Saveable(const Saveable&) = delete;

    const SaveClass& GetSaveClass() const { return class_; }
    // Runs once the whole tree is loaded, the root's last: here a record binds what it looks up elsewhere.
    virtual void InitBind() {}

    // The first use gives the record its id. Of a temporary one it is 0, and an error is logged.
    int32_t Id();
    void SetId(int32_t id);
    std::string SaveNameG();  // empty for a temporary record

    // Makes this record and all below it temporary: never saved or submitted, and without an id.
    void IgnoreSubmit();
    bool IsIgnoreSubmit() const { return ignoreSubmit_; }

    // The names of the attributes that changed since the last submit.
    virtual std::vector<std::string> ChangedAttrs() const = 0;
    // Removes every attribute and keeps the id; the next submit tells the server.
    virtual void Clear() = 0;
    // Forgets everything, the id and the marks too.
    virtual void Reset();

    using VisitChild = std::function<void(std::string_view attribute, Saveable& child)>;
    virtual void ForEachChild(const VisitChild& visit) const = 0;

    // For the walks over the tree: each attribute that is part of the save, as text.
    virtual void WriteAttributes(Transcript& transcript) const = 0;
    // May keep what it likes of the table.
    virtual void ReadAttributes(JsonTable& attributes, RecordSource& records) = 0;
    // Adds what changed since the last submit, null for what was removed. False when nothing was marked.
    virtual bool TakeChanges(JsonTable& changes) = 0;
    // The next submit tells everything.
    virtual void MarkAll() = 0;

  protected:
    explicit Saveable(const SaveClass& saveClass);

    // "_id" is no name for an attribute: true, and an error in the log.
    bool RefuseReservedKey(std::string_view key) const;

  private:
    friend class SaveWalk;
    friend class SubmitWalk;
    friend class ArchiveLoader;

    const SaveClass& class_;
    int32_t id_ = 0;
    uint32_t lastWalk_ = 0;   // the last walk over the tree that came here
    bool isOnPath_ = false;   // it is at this record or below it
    bool idChanged_ = false;  // since the last submit
    bool ignoreSubmit_ = false;
};

// "Vellmoor.RoleSP:5" and its parts. A text without a colon or number has none.
struct SaveName {
    std::string type;
    int32_t id = 0;

    std::string ToText() const;
    static std::optional<SaveName> Split(std::string_view saveName);
};

}  // namespace Vellmoor
