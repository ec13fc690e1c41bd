// Base of the saved records of the game: their attributes are the SAVED fields that the class declares.
#pragma once

#include "persist/save/saveable.h"
#include "persist/save/saved.h"

namespace Vellmoor {

class SaveablePojo : public Saveable {
 public:
    using Saveable::Saveable;

    void Clear() override;
    void Reset() override;
    void ForEachChild(const VisitChild& visit) const override;

    // While an attribute is traced, each submit logs its new value.
    void TraceAttr(std::string_view attribute, bool traced = true);

 protected:
    void WriteAttributes(JsonTable& attributes) const override;
    void ReadAttributes(const JsonTable& attributes, RecordSource& records) override;
    void TakeChanges(JsonTable& changes) override;
};

}  // namespace Vellmoor
