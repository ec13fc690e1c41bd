// Keeps all machines by the class of their owner and their name, and steps them every frame, ahead of the
// other game systems.
#pragma once

#include "app/core/systems/zr_game_system.h"
#include "attic/state_machines/zr_fsm.h"

namespace Vellmoor {

class ZRFsmManager : public ZRGameSystem {
  public:
    template <class Owner>
    ZRFsm<Owner>& CreateFsm(std::string name, Owner& owner, typename ZRFsm<Owner>::States states) {
        auto key = ZRFsmBase::KeyOf(typeid(Owner), name);
        if (fsms_.contains(key)) throw Error(Format("Already exist FSM '{0}'.", {key}));
        auto fsm = std::make_unique<ZRFsm<Owner>>(std::move(name), owner, std::move(states));
        auto& created = *fsm;
        fsms_[key] = std::move(fsm);
        return created;
    }

    // Null when there is none.
    template <class Owner>
    ZRFsm<Owner>* GetFsm(const std::string& name = "") const {
        auto found = fsms_.find(ZRFsmBase::KeyOf(typeid(Owner), name));
        return found == fsms_.end() ? nullptr : static_cast<ZRFsm<Owner>*>(found->second.get());
    }
    template <class Owner>
    bool HasFsm(const std::string& name = "") const {
        return GetFsm<Owner>(name) != nullptr;
    }
    std::vector<ZRFsmBase*> GetAllFsms() const;
    int Count() const { return static_cast<int>(fsms_.size()); }

    // False when there was none.
    template <class Owner>
    bool DestroyFsm(const std::string& name = "") {
        return DestroyFsm(ZRFsmBase::KeyOf(typeid(Owner), name));
    }
    bool DestroyFsm(const ZRFsmBase& fsm) { return DestroyFsm(fsm.Key()); }

    int Priority() const override { return 60; }
    void Update(float elapseSeconds, float realElapseSeconds) override;
    void Destroy() override;

  private:
    bool DestroyFsm(const std::string& key);

    std::map<std::string, std::unique_ptr<ZRFsmBase>> fsms_;
};

}  // namespace Vellmoor
