// What the program is doing as a whole: main menu, management, travel. Exactly one status is current:
//     class GameStartState : public ZRBaseApplicationStatus {
//         void OnEnterStatus() override {
//             InitProcedures<GameStartAnimationProcedure, GameStartLoadingProcedure>();
//             StartProcedure<GameStartLoadingProcedure>();
//         }
//     };
// A status object lives on when it is left, and is entered again. Its procedures are made anew each time.
#pragma once

#include "app/core/status/zr_procedure_base.h"

namespace Vellmoor {

class ZRBaseApplicationStatus : public ApplicationPart {
  public:
    using ChangStateFinish = std::function<void()>;

    virtual void EnterStatusTestData() {}  // before it is entered, outside the release
    virtual void OnEnterStatus() {}
    virtual void OnExitStatus() { ShutdownProcedure(); }
    virtual void OnUpdate();
    virtual void OnFixedUpdate() {}
    virtual void OnGuiPass() {}
    // The change to this status, which is entered when the routine calls the handle.
    virtual engine::Routine InChangeStatus(ChangStateFinish handle);

    // Those of before are dropped.
    template <std::derived_from<ZRProcedureBase>... Procedures>
    void InitProcedures() {
        std::vector<std::unique_ptr<ZRProcedureBase>> procedures;
        (procedures.push_back(std::make_unique<Procedures>()), ...);
        InitProcedures(std::move(procedures));
    }
    void InitProcedures(std::vector<std::unique_ptr<ZRProcedureBase>> procedures);

    // Enters a procedure without leaving another.
    void StartProcedure(std::string_view fullName);
    template <class Procedure>
    void StartProcedure() {
        StartProcedure(FullClassName(typeid(Procedure)));
    }

    // Leaves the current procedure and enters another one, or the same again.
    void ChangeProcedure(std::string_view fullName);
    template <class Procedure>
    void ChangeProcedure() {
        ChangeProcedure(FullClassName(typeid(Procedure)));
    }

    // Null when it isn't registered.
    ZRProcedureBase* GetProcedure(std::string_view fullName) const;
    template <class Procedure>
    Procedure* GetProcedure() const {
        return static_cast<Procedure*>(GetProcedure(FullClassName(typeid(Procedure))));
    }
    template <class Procedure>
    bool HasProcedure() const {
        return GetProcedure<Procedure>() != nullptr;
    }

    // Leaves the current procedure and ends them all.
    void ShutdownProcedure();

  private:
    struct Registered {
        std::string fullName;
        std::unique_ptr<ZRProcedureBase> procedure;
    };

    void Enter(ZRProcedureBase& procedure);
    void LeaveProcedure();
    void EndProcedures();

    std::vector<Registered> procedures_;
    ZRProcedureBase* currentProcedure_ = nullptr;
    int64_t lastChange_ = 0;
};

}  // namespace Vellmoor
