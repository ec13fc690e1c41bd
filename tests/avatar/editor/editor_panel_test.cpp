// The editor as the player uses it: by touches, up to what the new game is told.
#include "avatar/editor/ui_head_avata_editor_panel.h"

#include "avatar/avatar_windows.h"
#include "avatar/editor/ui_nei_lian_material_item.h"
#include "avatar/editor/ui_nei_lian_pre_set_item.h"
#include "game/saves/vellmoor_game_save_mgr.h"
#include "online/accounts/local_save_data.h"
#include "ui/framework/popups/ui_text_input_pop_up_win.h"
#include "ui/framework/windows.h"

namespace Vellmoor {
namespace {

using engine::Button;
using engine::Handle;
using engine::Label;
using engine::Slider;
using engine::Toggle;
using testing::ElementsAre;
using testing::EndsWith;
using testing::HasSubstr;
using testing::IsEmpty;

// Twelve sliders in the middle and the last two at zero.
const std::string neutral = "0.50,0.50,0.50,0.50,0.50,0.50,0.50,0.50,0.50,0.50,0.50,0.50,0.00,0.00";

class EditorPanelTest : public Windows {
  protected:
    EditorPanelTest() {
        // The prefabs have to be in files before a window is opened, since the windows are built
        // from them.
        AddFiles("/templates/UI/Main", "Assets/BuildSource/Prefabs/UI/Main/", ".prefab", files);
        AddAvatarWindows();
    }

    void Open() {
        panel = &Manager().OpenUI<UIHeadAvataEditorPanel>();
        // Long enough for the panel to have come in; CanBeUsedWhileItStillComesIn does without
        // this wait.
        Pass(3);
    }
    template <class Control>
    void Click(std::string_view name, size_t index = 0) {
        player.Click(Find<Control>(name, index));
    }
    // Several nodes may share a name, as the toggles of a row do. The index counts them in the
    // order of the tree, and at() throws if there are too few.
    template <class Control>
    Control& Find(std::string_view name, size_t index = 0) {
        std::vector<Handle<Control>> found;
        Collect(panel->GetNode(), name, found);
        return *found.at(index);
    }
    UINeiLianPreSetItem& Row(size_t index) { return *panel->GetWidgetList<UINeiLianPreSetItem>().at(index); }
    std::string TextOf(UINeiLianPreSetItem& row) {
        return row.GetNode().Find("text")->Get<Label>()->GetText();
    }
    void ClickIn(UINeiLianPreSetItem& row, std::string_view button) {
        player.Click(*row.GetNode().Find(button)->Get<Button>());
    }
    void ChooseEntry(size_t index) { player.Click(*panel->GetWidgetList<UINeiLianMaterialItem>().at(index)); }

    Handle<UIHeadAvataEditorPanel> panel;

  private:
    template <class Control>
    static void Collect(const engine::Node& node, std::string_view name,
                        std::vector<Handle<Control>>& found) {
        for (const auto& child : node.Children()) {
            // A node is taken before its children, which gives Find its stable order.
            if (child->Name() == name) found.push_back(child->template Get<Control>());
            Collect(*child, name, found);
        }
    }
};

TEST_F(EditorPanelTest, GivesTheNewGameWhatThePlayerMadeOfAReadyMadeHead) {
    int confirmed = 0;
    struct Hearer : Listener {
        // A local struct can't capture the counter, so it gets a pointer, set before it starts to
        // listen.
        int* count;
        void OnConfirm(const NewGameConfirmHeadAvataEditor&) { ++*count; }
    } hearer;
    hearer.count = &confirmed;
    Listen(&hearer, &Hearer::OnConfirm);

    Open();
    // A fresh editor shows the first preset of template C.
    EXPECT_EQ(panel->PresentHead(), HeadAvataTemplates::Instance().GetTemplate("C")->preset.front());
    EXPECT_EQ(panel->GetWidgetList<UINeiLianPreSetItem>().size(), 5u);

    Click<Toggle>("sexToggles", 1);
    Click<Toggle>("typeToggles", 2);
    Click<Toggle>("partToggles", 2);
    // Entries count from 0 and variants from 1, so entry 3 gives eye "4".
    ChooseEntry(3);
    // How far 80 units move the value depends on the width of the slider, so the check below asks
    // for a bound and not for a number.
    player.Drag(Find<Slider>("adjustSliders", 3), {80, 0});
    auto head = HeadAvataData::ParseFromStr(panel->PresentHead());
    EXPECT_EQ(head.GetPart(HeadPart::eye), "4");
    EXPECT_GT(head.GetValue(HeadSliderValuePart::eyeScale), 0.6f);
    Click<Button>("confirmBtn");
    EXPECT_EQ(confirmed, 1);
    // The saved sex is not the index of the toggle: toggle 1 is saved as 0, and toggle 2 as 1.
    EXPECT_EQ(LocalSaveData::NewGame().NewGameSelectSex, 0);
    EXPECT_EQ(LocalSaveData::NewGame().NewGameSelectLiHuiData, panel->PresentHead());

    Click<Toggle>("sexToggles", 2);
    Click<Button>("confirmBtn");
    EXPECT_EQ(LocalSaveData::NewGame().NewGameSelectSex, 1);
    EXPECT_THAT(errors, IsEmpty());
}

// Each choice of the sex toggles has a head of its own. Random heads are made for two of them, so
// coming back to the preset would not pass for coming back to the face.
TEST_F(EditorPanelTest, KeepsAFaceForEachWhileThePlayerLooksAround) {
    Open();
    Click<Button>("randomBtn");
    auto man = panel->PresentHead();
    Click<Toggle>("sexToggles", 1);
    Click<Button>("randomBtn");
    auto woman = panel->PresentHead();
    // The way back leads over the third choice, so that more than the last head must be
    // remembered.
    Click<Toggle>("sexToggles", 2);
    Click<Toggle>("sexToggles", 0);
    EXPECT_EQ(panel->PresentHead(), man);
    Click<Toggle>("sexToggles", 1);
    EXPECT_EQ(panel->PresentHead(), woman);
}

TEST_F(EditorPanelTest, CanBeUsedWhileItStillComesIn) {
    panel = &Manager().OpenUI<UIHeadAvataEditorPanel>();
    // Less than the wait in Open: the button must work before the panel has settled.
    Pass(1.1f);
    auto first = panel->PresentHead();
    Click<Button>("nextPresetBtn");
    EXPECT_NE(panel->PresentHead(), first);
    Manager().CloseUI(panel);
    // Closing must not wait for the entrance to end, or the panel would still be clearly visible
    // now.
    Pass(0.7f);
    EXPECT_LT(panel->PanelCanvas().Alpha(), 0.2f) << "and leaves at once";
}

TEST_F(EditorPanelTest, MarksWhatTheHeadHasAndTakesAnOrnamentOffAgain) {
    // Asks the panel for its list each time, so a list rebuilt after a click is no trouble.
    auto isMarked = [&](size_t index) {
        return panel->GetWidgetList<UINeiLianMaterialItem>().at(index)->GetNode().Get<Toggle>()->IsOn();
    };
    auto ornament = [&] {
        return HeadAvataData::ParseFromStr(panel->PresentHead()).GetPart(HeadPart::fitem);
    };
    Open();
    Click<Toggle>("typeToggles", 4);
    ChooseEntry(0);
    // Another ornament takes the place of the first: the part becomes "2" and the mark moves with
    // it.
    ChooseEntry(1);
    EXPECT_EQ(ornament(), "2");
    EXPECT_TRUE(!isMarked(0) && isMarked(1));
    // Choosing the ornament that is worn takes it off, which is variant "0".
    ChooseEntry(1);
    EXPECT_EQ(ornament(), "0");
    EXPECT_FALSE(isMarked(1));
    // Put on again, so that the random head has something to take away.
    ChooseEntry(1);
    Click<Button>("randomBtn");
    EXPECT_EQ(ornament(), "0");
    EXPECT_FALSE(isMarked(1)) << "any head comes without ornaments";

    Click<Toggle>("typeToggles", 1);
    ChooseEntry(4);
    // For hair the second click changes nothing, unlike for ornaments, since hair can't be hidden.
    ChooseEntry(4);
    EXPECT_TRUE(isMarked(4)) << "nobody can do without hair";
}

TEST_F(EditorPanelTest, KeepsHeadsUnderNamesAndTakesThemBackWhole) {
    // As an earlier version wrote it, with back hair of another style.
    std::string head = "C#" + neutral + "#C*1,C*2,C*3,C*1,C*1,C*1,C*1,C*0,C*0,C*0#C*3", old = head;
    // The stored text has '|' where the editor writes '#', and loading must turn it back. Below, a
    // head saved by the editor is read back with its '#' unchanged.
    std::replace(old.begin(), old.end(), '#', '|');
    auto& saves = VellmoorGameSaveMgr::Instance();
    saves.SaveUserLiHui("C", 1, old, "旧容");
    Open();
    // Row 0 has no head and shows the word for empty; row 1 shows the name given to slot 1.
    EXPECT_EQ(TextOf(Row(0)) + TextOf(Row(1)), "空旧容");

    player.Click(Row(1));
    ClickIn(Row(1), "loadBtn");
    EXPECT_EQ(panel->PresentHead(), head);
    // Both the text of the panel and the head it draws must have taken over the back hair.
    EXPECT_EQ(Find<HeadAvata>("headAvata").Data()->ToStr(), head);
    Click<Toggle>("typeToggles", 1);
    // The slider holds a place in the list of fitting back hair, not the variant: place 2 stands
    // for C*3.
    EXPECT_EQ(Find<Slider>("bhairSlider").Value(), 2) << "the second of those that go with this hair";
    // Dragged beyond its left end, the slider stops at 0, and the text loses its last field, the
    // back hair.
    player.Drag(Find<Slider>("bhairSlider"), {-900, 0});
    EXPECT_THAT(panel->PresentHead(), EndsWith("C*0")) << "its own again";

    // The rows of saved heads are used from the first tab.
    Click<Toggle>("typeToggles", 0);
    player.Click(Row(0));
    ClickIn(Row(0), "saveBtn");
    Pass(0.5f);
    auto popUp = Manager().GetUI<UITextInputPopUpWin>();
    // Stops here if no window came, since the next line looks inside it.
    ASSERT_TRUE(popUp);
    auto& name = *popUp->GetNode().Find("inputField")->Get<engine::TextInput>();
    // The suggested name counts from 1, so row 0 offers 预设1.
    EXPECT_EQ(name.GetText(), "预设1");
    name.SetText("青衫客");
    ClickOn(*popUp, "confirmBtn");
    EXPECT_EQ(TextOf(Row(0)), "青衫客");
    EXPECT_EQ(saves.GetUserLiHui("C", 0), panel->PresentHead());
}

}  // namespace
}  // namespace Vellmoor
