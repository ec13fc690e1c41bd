/*
 * Fills a scrolling menu with entries and, for the grid, arranges it by a map of texts. OnInit
 * binds the handles that the other methods follow without a check, so it has to come first. Config
 * looks for four switches in the map and calls one setter for each that is on; the setters read
 * their numbers through Measure and pass them to the rect, the panel or the grid.
 */
#include "avatar/kit/list_views.h"

#include "base/errors.h"
#include "base/numbers.h"
#include "engine/widgets/arrangement.h"
#include "log/game_debug.h"

namespace Vellmoor {

namespace {

float Measure(const BaseGridView::Settings& settings, const std::string& key) {
    auto found = settings.find(key);
    auto number = found == settings.end() ? std::nullopt : ParseReal(found->second);
    if (!number) throw FormatError("no measure of a menu: " + key);
    return static_cast<float>(*number);
}

}  // namespace

void BaseListView::OnInit() {
    BaseUI::Bind(listItem, "ListItem");
    BaseUI::Bind(selectMenu, "SelectMenu");
    selectMenu->Clear();
}

void BaseListView::Refresh() {
    selectMenu->Clear();
}

void BaseListView::Bind(const Handle<Node>& entry) {
    // AddItem follows the entry without a check, so an empty handle has to stop here; the menu
    // stays as it was.
    if (entry)
        selectMenu->AddItem(entry);
    else
        GameDebug::Log("Empty List Item");
}

void BaseGridView::OnInit() {
    BaseListView::OnInit();
    BaseUI::Bind(girdItem, "GridItem");
    BaseUI::Bind(selectPanel, "SelectMenu/SelectPanel");
    BaseUI::Bind(selectContent, "SelectMenu/SelectPanel/SelectContent");
}

void BaseGridView::Config(const Settings& settings) {
    // Just the exact text "true" switches a group on; "True" or "1" leaves it off. The groups are
    // applied one by one, so a FormatError in a later one leaves the earlier ones in force.
    auto wants = [&](const char* key) {
        auto found = settings.find(key);
        return found != settings.end() && found->second == "true";
    };
    if (wants("MenuSize")) SetMenuSize(settings);
    if (wants("ContentSize")) SetContentSize(settings);
    if (wants("ColumnCount")) SetColumnCount(settings);
    if (wants("CellSize")) SetCellSize(settings);
}

void BaseGridView::SetMenuSize(const Settings& settings) {
    auto& rect = *Rect::Of(selectMenu->GetNode());
    rect.SetSize({Measure(settings, "MenuSize_w"), Measure(settings, "MenuSize_h")});
    rect.SetPosition({Measure(settings, "MenuSize_x"), Measure(settings, "MenuSize_y")});
}

void BaseGridView::SetContentSize(const Settings& settings) {
    selectPanel->SetLocalScale(
        {Measure(settings, "ContentSize_scale_x"), Measure(settings, "ContentSize_scale_y"), 1});
    // The offsetMax values change their sign on the way: an offsetMax_x of -20 becomes a right
    // margin of 20.
    Rect::Of(*selectPanel)
        ->SetMargin({.left = Measure(settings, "ContentSize_offsetMin_x"),
                     .bottom = Measure(settings, "ContentSize_offsetMin_y"),
                     .right = -Measure(settings, "ContentSize_offsetMax_x"),
                     .top = -Measure(settings, "ContentSize_offsetMax_y")});
}

void BaseGridView::SetColumnCount(const Settings& settings) {
    // The text is read as a real number and cut towards zero, so "3.9" gives 3 columns.
    selectContent->Get<engine::Grid>()->SetColumns(static_cast<int>(Measure(settings, "ColumnCount_count")));
}

void BaseGridView::SetCellSize(const Settings& settings) {
    auto cells = selectContent->Get<engine::Grid>();
    cells->SetCell({Measure(settings, "CellSize_w"), Measure(settings, "CellSize_h")});
    cells->SetGap({Measure(settings, "CellSize_spacing_x"), Measure(settings, "CellSize_spacing_y")});
}

}  // namespace Vellmoor
