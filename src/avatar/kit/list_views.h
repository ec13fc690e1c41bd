// Panels around a menu of entries: a plain list, and a grid whose measures come as texts.
#pragma once

#include <map>

#include "avatar/kit/base_ui.h"
#include "avatar/kit/select_menu.h"

namespace Vellmoor {

class BaseListView : public BaseUI {
  public:
    COMPONENT_FIELDS(BaseListView);

    void OnInit() override;
    void Refresh() override;  // without entries again
    using BaseUI::Bind;
    void Bind(const Handle<Node>& entry);

    Handle<SelectMenu> selectMenu;
    Handle<Node> listItem;
};

class BaseGridView final : public BaseListView {
  public:
    COMPONENT_FIELDS(BaseGridView);
    using Settings = std::map<std::string, std::string>;

    void OnInit() override;

    // Applies each of "MenuSize", "ContentSize", "ColumnCount" and "CellSize" that is "true". Raises a
    // FormatError for a measure that is missing or no number.
    void Config(const Settings& settings);
    void SetMenuSize(const Settings& settings);
    void SetContentSize(const Settings& settings);
    void SetColumnCount(const Settings& settings);
    void SetCellSize(const Settings& settings);

    Handle<Node> selectPanel, selectContent, girdItem;
};

}  // namespace Vellmoor
