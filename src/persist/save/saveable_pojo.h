// Base of the saved records of the game: their attributes are the SAVED fields that the class declares.
#pragma once

#include "persist/save/saveable.h"
#include "persist/save/saved.h"

namespace Vellmoor {

class AbstractSaveable : public Saveable {
  public:
    std::vector<std::string> ChangedAttrs() const override;
    void Clear() override;
    void Reset() override;
    void ForEachChild(const VisitChild& visit) const override;

    // While an attribute is traced, the log "SPojoDbg" tells each new value.
    void TraceAttr(std::string_view attribute);
    void NoTraceAttr(std::string_view attribute);
    bool Traced(std::string_view attribute) const;

  protected:
    using Saveable::Saveable;

    void WriteAttributes(Transcript& transcript) const override;
    void ReadAttributes(JsonTable& attributes, RecordSource& records) override;
    bool TakeChanges(JsonTable& changes) override;
    void MarkAll() override;
};

// class RoleSP : public SaveablePojo<RoleSP>. Records that share attributes have their own base between.
template <class Record, class Base = AbstractSaveable>
class SaveablePojo : public Base {
  protected:
    SaveablePojo() : Base(SaveClassOf<Record>()) {}
};

}  // namespace Vellmoor
