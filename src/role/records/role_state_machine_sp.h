// Which state line and state decide where a role stands and what it offers there.
#pragma once

#include "persist/save/saveable_dictionary.h"
#include "persist/save/saveable_pojo.h"

namespace Vellmoor {

class RoleStateMachineSP : public SaveablePojo<RoleStateMachineSP> {
  public:
    RoleStateMachineSP();

    SAVED(Text, MachineKey);                           // chooses the lines that belong to it
    SAVED_CHILD(SaveableStringDictionary, KeyValues);  // also the last state of each line
    KEY_VALUE_AS("[CurrentStateLine]", Text, CurrentStateLineKey, "");
    KEY_VALUE_AS("[CurrentStateKey]", Text, CurrentStateKey, "");

    bool HasStateLine(std::string_view key) { return KeyValues->ContainsKey(RecordedAs(key)); }
    // Where the role goes on when it comes back to that line; empty when it was never there.
    Text StateLineCurrentState(std::string_view key) { return KeyValues->Get(RecordedAs(key)); }
    void SetStateLineCurrentState(std::string_view key, const Text& state) {
        if (HasStateLine(key)) KeyValues->Set(RecordedAs(key), state);
    }
    void AddStateLine(std::string_view key, const Text& state) { KeyValues->Set(RecordedAs(key), state); }

  private:
    static std::string RecordedAs(std::string_view line) { return std::string("[StateLine]:").append(line); }
};

}  // namespace Vellmoor
