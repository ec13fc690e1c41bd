// Whom the leader decides about: his face, his post, his gifts and how he feels.
#pragma once

#include <vector>

#include "avatar/head_avata.h"
#include "ui/framework/windows/window.h"

namespace Vellmoor {

class RoleSP;

class UIGuanLiRegulatorRoleInfoCar final : public ReusedView {
  public:
    COMPONENT_FIELDS(UIGuanLiRegulatorRoleInfoCar);
    void BindRoleAttribute(RoleSP& role);

  private:
    FIELD(Handle<Label>, nameText);
    FIELD(Handle<Label>, infoText);
    FIELD(Handle<HeadAvata>, headAvata);
    FIELD(std::vector<engine::Color>, aptitudeColors);  // of each grade
    FIELD(std::vector<Handle<Image>>, aptitudeCubs);
    FIELD(std::vector<Handle<Label>>, aptitudeTexts);
    FIELD(std::vector<Handle<Label>>, attributesNumberText);
};

}  // namespace Vellmoor
