// The save slots: those that the player may write, or those that hold a game to go on with.
#pragma once

#include "ui/framework/windows/window.h"

namespace Vellmoor {

class UISystemSaveOrLoadWin final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UISystemSaveOrLoadWin);

    void DisplySaveView();
    void DisplyLoadView();

  private:
    void OnOpen() override;
    void ShowView(bool isSaving);
    void RefreshSaveView();
    void RefreshLoadView();

    FIELD(Handle<Node>, titleSave);
    FIELD(Handle<Node>, titleLoad);
    FIELD(Handle<Node>, saveView);
    FIELD(Handle<Node>, loadView);
    FIELD(Handle<Button>, returnBtn);
    FIELD(Handle<Node>, uiSaveItemTemplate);
    FIELD(Handle<Node>, uiSaveItemContent);
    FIELD(Handle<Node>, uiLoadItemTemplate);
    FIELD(Handle<Node>, uiLoadItemContent);
    FIELD(Handle<Label>, loadTitleText);
    FIELD(Handle<Label>, freeLoadsText);  // how many loads cost the player nothing
};

}  // namespace Vellmoor
