// One step within a status, such as the login or the selection of a new game. Of a status's procedures at
// most one is current, and is updated every frame.
#pragma once

#include "app/core/application/application_part.h"
#include "base/fields.h"

namespace Vellmoor {

class ZRBaseApplicationStatus;

class ZRProcedureBase : public ApplicationPart {
  public:
    virtual void OnEnter() {}
    virtual void OnUpdate() {}
    virtual void OnExit() {}
    virtual void OnDestroy() {}

    void Init(ZRBaseApplicationStatus& ownerStatus) { ownerStatus_ = &ownerStatus; }
    // Null when the owner is of another class.
    template <class Status>
    Status* GetOwneState() const {
        return dynamic_cast<Status*>(ownerStatus_);
    }

    // Asks the status to leave this procedure and to enter that one.
    template <std::derived_from<ZRProcedureBase> Procedure>
    void ChangeProcedure() {
        ChangeProcedure(FullClassName(typeid(Procedure)));
    }

  private:
    void ChangeProcedure(const std::string& fullName);

    ZRBaseApplicationStatus* ownerStatus_ = nullptr;
};

}  // namespace Vellmoor
