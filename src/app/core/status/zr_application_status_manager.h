// Knows the status that the program is in, and leads it into the next one:
//     ZRApplicationStatusManager::Instance()->EnterStatus<GuanLiState>();
// Statuses are made when they are first entered, and kept.
#pragma once

#include "app/core/application/update_gate.h"
#include "app/core/status/zr_base_application_status.h"
#include "base/classes.h"
#include "base/process_wide.h"

namespace Vellmoor {

// Its gate spaces out the fixed updates of the status, and with them its frame updates.
class ZRApplicationStatusManager : public UpdateGate {
  public:
    static ZRApplicationStatusManager* Instance() { return &ProcessWide<ZRApplicationStatusManager>(); }

    // By the full name of a registered class; a module name may follow it: "Vellmoor.GuanLiState,Vellmoor".
    void EnterStatus(std::string_view statusName) { Enter(statusName, false); }
    template <class Status>
    void EnterStatus() {
        EnterStatus(NameOf<Status>());
    }
    // The same, but the status first loads its test data.
    void EnterTestModel(std::string_view statusName) { Enter(statusName, true); }
    template <class Status>
    void EnterTestModel() {
        EnterTestModel(NameOf<Status>());
    }

    ZRBaseApplicationStatus& GetStatus(std::string_view statusName);
    template <class Status>
    Status& GetStatus() {
        return static_cast<Status&>(GetStatus(NameOf<Status>()));
    }
    // Null before the first, and while one is being left.
    ZRBaseApplicationStatus* CurrentAppState() const { return currentAppState_; }

    void AppUpdate();
    void AppFixedUpdate(float step = engine::Clock::fixedStep);
    void AppOnGuiPass();

  private:
    // Whoever names the class itself need not have registered it.
    template <class Status>
    static std::string NameOf() {
        Classes<ZRBaseApplicationStatus>().Add<Status>();
        return FullClassName(typeid(Status));
    }

    // Whoever is left or entered may lead on to another status: the newest change alone enters one.
    void Enter(std::string_view statusName, bool withTestData);
    // An error is logged, and the frame goes on.
    void Tell(const char* what, void (ZRBaseApplicationStatus::*call)());

    std::map<std::string, std::unique_ptr<ZRBaseApplicationStatus>, std::less<>> statusList_;
    ZRBaseApplicationStatus* currentAppState_ = nullptr;
    int64_t lastChange_ = 0;
};

}  // namespace Vellmoor
