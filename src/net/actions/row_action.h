// Writes and reads any action that a row describes.
#pragma once

#include "net/actions/action_row.h"
#include "net/actions/game_action.h"

namespace Vellmoor {

class RowAction : public GameAction {
  public:
    explicit RowAction(ActionRow row) : GameAction(row.id), row_(std::move(row)) {}

    bool EncryptStatus() const override { return row_.encrypted; }

  protected:
    void SendParameter(NetWriter& writer, const ActionParam& param) override;
    ActionResult DecodePackage(NetReader& reader) override;

  private:
    const ActionRow row_;
};

}  // namespace Vellmoor
