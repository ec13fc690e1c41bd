// The rows of the save and load window: a slot to save into, and a saved game to go on with.
#pragma once

#include "ui/framework/windows/window.h"

namespace Vellmoor {

struct GameSaveSummary;

class SaveSlotItem : public ZRUIWidget {
  protected:
    void Tell(const std::string& title, const std::string& saveTimes, const std::string& desc);

    FIELD_AS("SaveBtn", Handle<Button>, ctrBtn);

  private:
    FIELD_AS("Title", Handle<Label>, titleText);
    FIELD_AS("SaveTime", Handle<Label>, saveTimesText);
    FIELD_AS("Desc", Handle<Label>, descText);
};

class UISaveItem final : public SaveSlotItem {
  public:
    COMPONENT_FIELDS(UISaveItem);

    // Null for an empty slot. `saved` is called when a game lies in it.
    void Bind(int saveId, const GameSaveSummary* summary, std::function<void()> saved);

  private:
    void SaveClick();

    int saveId_ = 0;
    bool isNone_ = true;
    std::function<void()> saved_;
};

class UILoadItem final : public SaveSlotItem {
  public:
    COMPONENT_FIELDS(UILoadItem);

    void Bind(const GameSaveSummary& summary, bool isNewest);

  private:
    void LoadClick();

    FIELD(Handle<Node>, normalFace);  // not for the automatic slot
    FIELD(Handle<Node>, newestText);

    int saveId_ = 0;
};

}  // namespace Vellmoor
