/*
 * Tries the shared building blocks of windows: a panel, a side bar and a scrolling menu inside a
 * grid view. Each test shows a small layout, calls Init so that the component finds or makes its
 * controls, and then clicks or scrolls as a player would. The side bar makes its controls from
 * prefabs, which the fixture supplies as files.
 */
#include <gmock/gmock.h>

#include "avatar/kit/base_side_bar.h"
#include "avatar/kit/list_views.h"
#include "engine/layout/component_names.h"
#include "engine/on_screen.h"
#include "engine/widgets/arrangement.h"
#include "engine/widgets/image.h"

namespace Vellmoor {
namespace {

using engine::Handle;
using engine::Node;
using engine::Rect;
using engine::Vector2;

// Adds nothing to BasePanel; it gives the layouts a concrete panel to name.
class SamplePanel final : public BasePanel {
  public:
    COMPONENT_FIELDS(SamplePanel);
};

class KitTest : public engine::OnScreen {
  protected:
    KitTest() {
        engine::AddToLayouts<SamplePanel, SelectMenu, BaseListView, BaseGridView, BaseSideBar>();
        for (const char* name : {"BaseSideBarToggle", "BaseSideBarToggle_Window_White"})
            files["Prefab/Base/" + std::string(name)] = R"(<Node has="Toggle"><Label name="Text"/></Node>)";
        for (const char* name : {"BaseSideBarButton", "BaseSideBarButton_Window_White"})
            files["Prefab/Base/" + std::string(name)] = R"(<Node has="Button"><Label name="Text"/></Node>)";
    }
};

TEST_F(KitTest, APanelFindsItsControlsAndItsWayBack) {
    Show(
        R"(<SamplePanel width="400" height="400"><Button name="BackButton"/><Label name="TitleText"/><Node name="a"/>
            <Node name="b"/></SamplePanel>)");
    auto& panel = The<SamplePanel>("SamplePanel");
    panel.Init();
    EXPECT_TRUE(panel.TitleText);
    EXPECT_FALSE(panel.Loading) << "what isn't there stays empty";

    Handle<Rect> place = Rect::Of(*root->Find("a"));
    // The handle already holds "a" and is still bound to "b", because it is a Rect. The Node
    // handle below is full as well and keeps what it has.
    panel.Bind(place, "b");
    EXPECT_EQ(place.Get(), Rect::Of(*root->Find("b"))) << "places are looked for anew";
    Handle<Node> node = root->Find("a");
    panel.Bind(node, "b");
    EXPECT_EQ(node->Name(), "a") << "all else stays";

    // Going back hides the panel but destroys the nodes of its TempPool, so the handle to the
    // helper becomes empty.
    panel.TempPool.push_back(Node::Create("helper"));
    Handle<Node> helper = panel.TempPool[0];
    player.Click(*panel.BackButton);
    EXPECT_FALSE(root->IsActive());
    EXPECT_FALSE(helper);
    panel.Show();
    EXPECT_TRUE(root->IsActive());
}

// Three toggles and one button make four children. A second Init in another mode must reuse them,
// or there would be eight. There are only two names for three toggles, which has to be tolerated.
TEST_F(KitTest, ASideBarMakesItsControlsOnce) {
    Show(R"(<BaseSideBar has="Grid ToggleGroup" width="400" height="900"/>)");
    auto& bar = The<BaseSideBar>("BaseSideBar");
    bar.ToggleNames = {"头发", "脸部"};
    bar.Init(3, 1, UIWindowShowMode::FullScreen_Black);
    bar.Init(3, 1, UIWindowShowMode::Window_White);
    ASSERT_EQ(bar.Toggles.size(), 3u);
    EXPECT_EQ(root->Children().size(), 4u);
    EXPECT_EQ(bar.ToggleTexts[1]->GetText(), "脸部");
    EXPECT_EQ(root->Get<engine::Grid>()->Cell(), (Vector2{150, 50}));

    player.Click(*bar.Toggles[2]);
    EXPECT_TRUE(bar.Toggles[2]->IsOn());
    // Leaves the first toggle on and the others off, whichever was clicked last.
    bar.ResetToggles();
    EXPECT_TRUE(bar.Toggles[0]->IsOn());
    EXPECT_FALSE(bar.Toggles[1]->IsOn() || bar.Toggles[2]->IsOn());
}

TEST_F(KitTest, AMenuScrollsToARowOfItsCells) {
    Show(R"(<BaseGridView width="500" height="300"><SelectMenu at="fill" width="500" height="300">
            <ScrollArea name="SelectPanel" at="fill"><Grid name="SelectContent" cell="100 100" gap="0 10" columns="4"/></ScrollArea>
            </SelectMenu></BaseGridView>)");
    auto& view = The<BaseGridView>("BaseGridView");
    view.Init();
    auto& menu = *view.selectMenu;
    // An empty menu gives an empty handle.
    EXPECT_FALSE(menu.Find([](Node&) { return true; }));
    for (int i = 0; i < 40; ++i) {
        auto entry = Node::Create("entry" + std::to_string(i));
        entry->Add<Rect>();
        view.Bind(entry);
    }
    // 7, 17, 27 and 37 all fit; the first one wins.
    EXPECT_EQ(menu.Find([](Node& entry) { return entry.Name().ends_with("7"); })->Name(), "entry7");

    auto scrolled = [&] { return The<engine::ScrollArea>("SelectPanel").Scrolled().y; };
    menu.ScrollIntoViewY(9);
    // With four columns, entry 9 is in row 9 / 4 = 2. A row takes 100 for the cell and 10 for the
    // gap, so it begins at 220.
    EXPECT_FLOAT_EQ(scrolled(), 220);
    // "true" switches a setting on, and its value comes under a key of its own. With four columns
    // entry 30 would lie at 7 * 110 = 770; with none there is no row to work out, and the menu
    // stays where it is.
    view.Config({{"ColumnCount", "true"}, {"ColumnCount_count", "0"}, {"CellSize", "false"}});
    menu.ScrollIntoViewY(30);
    EXPECT_FLOAT_EQ(scrolled(), 220) << "without columns nothing moves";
    // Switched on without a size, the setting is refused.
    EXPECT_THROW(view.Config({{"CellSize", "true"}}), FormatError);
}

}  // namespace
}  // namespace Vellmoor
