// The sect's hall, where the player comes home to: what day it is, and whose sect this is. The ways to
// heroes, buildings and stores will start from here.
#pragma once

#include "avatar/head_avata.h"
#include "ui/framework/windows/window.h"

namespace Vellmoor {

class UIGuanLiHallvarMenuBarPanel final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UIGuanLiHallvarMenuBarPanel);

    void ShowHallvarView(bool isShown);

  private:
    void OnOpen() override;

    FIELD(Handle<Label>, dayTimeText);
    FIELD(Handle<Label>, hallvarName);
    FIELD(Handle<HeadAvata>, leaderHead);
    FIELD(Handle<Button>, albumButton);  // over his face: all who belong to the sect
    FIELD(Handle<Label>, leaderName);
    FIELD(Handle<Button>, systemButton);
    FIELD(Handle<Button>, xingxiaButton);
    FIELD(Handle<Button>, landButton);
};

}  // namespace Vellmoor
