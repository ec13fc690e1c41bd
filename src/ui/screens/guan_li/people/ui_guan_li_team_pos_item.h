// One post of the sect: its holder's face, or an empty seat.
#pragma once

#include "avatar/head_avata.h"
#include "ui/framework/windows/window.h"

namespace Vellmoor {

class RoleSP;
enum class XiaKeHallvarPost : int32_t;

class UIGuanLiTeamPosItem final : public engine::Component {
  public:
    COMPONENT_FIELDS(UIGuanLiTeamPosItem);
    using Callback = std::function<void(const Shared<RoleSP>& holder)>;

    // Call it once per item, since every call adds one more handler to the button. It ends with an
    // empty seat, so Bind has to come after it.
    void Init(XiaKeHallvarPost post, Callback look);
    void Bind(const Shared<RoleSP>& role);  // or nobody

    XiaKeHallvarPost PostType() const { return post_; }
    const Shared<RoleSP>& XiaKe() const { return xiake_; }

  private:
    FIELD(engine::Handle<engine::Button>, lookDetailButton);
    FIELD(engine::Handle<engine::Node>, noneBg);
    FIELD(engine::Handle<engine::Node>, normalBg);
    // Bind leaves it alone when the seat falls empty and only hides normalBg.
    FIELD(engine::Handle<HeadAvata>, headAvata);
    FIELD(engine::Handle<engine::Label>, nameText);
    FIELD(engine::Handle<engine::Label>, PostText);

    XiaKeHallvarPost post_{};
    // Null while the seat is empty, and a touch then passes that null on.
    Shared<RoleSP> xiake_;
};

}  // namespace Vellmoor
