// Two doors that close over the way into a battle and out of it:
//     co_await doors.CloseDoor();
#pragma once

#include "ui/framework/windows/window.h"

namespace Vellmoor {

class UIBattleLoadingPanel final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UIBattleLoadingPanel);

    void InitDoorClose();
    void InitDoorOpen();
    engine::Routine CloseDoor(float waiteTimes = 0);
    engine::Routine OpenDoor(float waiteTimes = 0);

  protected:
    void OnFrame() override;

  private:
    struct Piece {
        Handle<Node> node;
        float closed, open;
        bool isCloud;
    };
    std::array<Piece, 6> Pieces() const;
    engine::Routine DoorMove(bool opens, float waiteTimes);

    FIELD(Handle<Node>, doorRectLeft);
    FIELD(Handle<Node>, doorRectRight);
    FIELD(Handle<Node>, yunWenTL);
    FIELD(Handle<Node>, yunWenBL);
    FIELD(Handle<Node>, yunWenTR);
    FIELD(Handle<Node>, yunWenBR);
    FIELD(Handle<Node>, roundFolwer);  // turns while they are shut
};

}  // namespace Vellmoor
