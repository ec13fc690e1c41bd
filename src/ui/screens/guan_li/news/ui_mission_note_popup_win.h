// What the player has begun and not finished, and what his sect shall leave to those who come after it.
#pragma once

#include <vector>

#include "ui/framework/windows/window.h"

namespace Vellmoor {

class LineageMissionSP;

class UINoteItem final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(UINoteItem);
    void Bind(const std::string& title, const std::string& times, const std::string& desc,
              const std::string& terms);
    void LeadTo(const std::string& place, std::function<void()> go);  // nowhere, where it has no name

  private:
    FIELD_AS("Title", Handle<Label>, titleText);
    FIELD_AS("Times", Handle<Label>, timesText);
    FIELD_AS("Desc", Handle<Label>, descText);
    FIELD(Handle<Label>, termsText);
    FIELD(Handle<Label>, placeText);
    FIELD(Handle<Button>, goBtn);
};

class UILienageMissionItem final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(UILienageMissionItem);
    void Bind(const LineageMissionSP& mission);

  private:
    FIELD_AS("Name", Handle<Label>, nameText);
    FIELD_AS("Number", Handle<Label>, numberText);
    FIELD_AS("Detail", Handle<Label>, detailText);
};

// The whole lineage, in place of what the window's list showed.
void ShowLineageMissions(ZRUIBase& window, const engine::Handle<engine::Node>& content);

class UIMissionNotePopupWin final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UIMissionNotePopupWin);

    // Until it is opened again.
    void OnlyLookLineage();

  private:
    enum Sorting { ByStart, ByEnd };

    void OnOpen() override;
    void ShowPage(bool areNotes);
    void RefreshNoteList(Sorting sorting);
    void RefreshLineageMissionList();

    FIELD(Handle<Label>, titleText);
    FIELD(Handle<Button>, returnBtn);
    FIELD(Handle<Node>, pageTabs);
    FIELD(std::vector<Handle<Toggle>>, pageSwitchToggles);
    FIELD(Handle<Node>, notePageGo);
    FIELD(Handle<ScrollArea>, noteList);
    FIELD(Handle<Node>, noteContent);
    FIELD(Handle<Node>, noteItemPrefab);
    FIELD(std::vector<Handle<Toggle>>, sortToggles);
    FIELD(Handle<Node>, lineageMissionPageGo);
    FIELD(Handle<Label>, lineageScore);
    FIELD(Handle<Node>, lineageMissionContent);
};

}  // namespace Vellmoor
