// Something that an earlier life left behind: what it is, what it costs, and a box to take it.
#pragma once

#include "sect/tables/lineage_point_project_table.h"
#include "ui/framework/windows/window.h"

namespace Vellmoor {

class UIPointSelectItem final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(UIPointSelectItem);
    using Project = Row<LineagePointProjectTable>;

    void Bind(const Project& project);
    void SetPointSelectInteracion(bool enabled) { pointSelectToggle->SetInteractable(enabled); }
    const Project& GetProject() const { return projectTable_; }

    std::function<void(const Project& project)> selectLookCallback;
    std::function<void(const Project& project, bool isOn)> selectCallback;

    FIELD(Handle<Toggle>, selectLookToggle);
    FIELD(Handle<Toggle>, pointSelectToggle);

  private:
    void OnSpawn() override;
    void OnDespawn() override;

    FIELD(Handle<Label>, lableText);
    FIELD(Handle<Image>, icon);
    FIELD(Handle<Label>, numberText);

    Project projectTable_;
};

}  // namespace Vellmoor
