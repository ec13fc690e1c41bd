// One side of a contest: somebody with his face, or what he has to deal with, as the scene has shown it.
#pragma once

#include "avatar/head_avata.h"
#include "ui/framework/windows/window.h"

namespace Vellmoor {

class RoleSP;

class ContestSide final : public ReusedView {
  public:
    COMPONENT_FIELDS(ContestSide);

    void ShowRole(const Shared<RoleSP>& role);
    void ShowFace(const std::string& name, const std::string& portrait);
    void ShowThing(const std::string& name, const std::string& picture);

  private:
    FIELD(Handle<Node>, faceGo);
    FIELD(Handle<HeadAvata>, headAvata);
    FIELD(Handle<Image>, pictureImage);
    FIELD(Handle<Label>, sideName);
};

}  // namespace Vellmoor
