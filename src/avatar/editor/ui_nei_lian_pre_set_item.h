// One place for a head that the player keeps: he puts the present one there under a name, or takes an earlier
// one back.
#pragma once

#include "avatar/head_avata.h"
#include "ui/framework/windows/window.h"

namespace Vellmoor {

class UINeiLianPreSetItem final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(UINeiLianPreSetItem);

    struct Editor {
        std::function<std::string()> presentHead;
        std::function<void(const std::string& head)> load;
    };
    void Init(const std::string& group, int index, Editor editor);
    void OnSelect() { toggle->SetOn(true); }

  private:
    void OnDespawn() override;
    void ShowPlace();
    void SaveLiHui();
    void DoSaveLiHui(const std::string& name);
    void LoadLiHui();

    FIELD(Handle<Toggle>, toggle);
    FIELD(Handle<HeadAvata>, head);
    FIELD(Handle<Label>, text);
    FIELD(Handle<Button>, loadBtn);
    FIELD(Handle<Button>, saveBtn);

    std::string group_, saved_;
    std::string name_;  // that the head has, or would get
    int index_ = 0;
    Editor editor_;
};

}  // namespace Vellmoor
