// What a hero wears in one place: he may change it, or take it off.
#pragma once

#include "base/shared.h"
#include "ui/framework/windows/answering_window.h"
#include "ui/screens/cards/looked_at.h"

namespace Vellmoor {

class UILookEquipmentDetailPopUpWin final : public AnsweringWindow {
  public:
    COMPONENT_FIELDS(UILookEquipmentDetailPopUpWin);

    void OnBindLook(const Shared<RoleSP>& role, const Shared<ArticleInstanceSP>& article,
                    std::function<void()> callback);

  private:
    void OnOpen() override;
    void OnClose() override;
    void OnChangeClick();
    void OnDischargeClick();

    FIELD(Handle<LookedAt>, lookedAt);
    FIELD(Handle<Button>, closeBtn);
    FIELD(Handle<Button>, changeBtn);
    FIELD(Handle<Button>, disChargeBtn);

    Shared<RoleSP> currentRole_;
    Shared<ArticleInstanceSP> currentArticle_;
    std::function<void()> callback_;
};

}  // namespace Vellmoor
