// The panel of those who write content: what they put in comes out again.
#include "avatar/creator/head_avata_panel_ui.h"

#include "avatar/avatar_windows.h"
#include "ui/framework/windows.h"

namespace Vellmoor {
namespace {

// Three fields split by '#': the template letter, fourteen slider values and ten part variants.
constexpr auto woman =  // 陆九音
    "D#0.52,0.50,0.52,0.62,0.48,0.38,0.50,0.50,0.40,0.52,0.46,0.54,0.50,0.50#3,2,4,1,1,1,1,0,0,3";

// The colours have no sliders, and nothing is drawn by them.
std::string WithoutColors(std::string_view text) {
    // ToStr writes a template letter before each part, so the expected text goes the same way as
    // the panel's: parsed, changed and written again.
    auto data = HeadAvataData::ParseFromStr(text);
    for (auto part : {HeadSliderValuePart::color, HeadSliderValuePart::bodyColor})
        data.sliderValues[static_cast<size_t>(part)] = 0;
    return data.ToStr();
}

class Creator : public Windows {
  protected:
    Creator() {
        // The layout and the prefabs must be in files, and the windows registered, before OpenUI
        // builds the panel from them.
        files["Assets/layouts/Debug/HeadAvataPanelUI.xml"] =
            *engine::ReadFile(engine::PackageFolder() + "/layouts/Debug/HeadAvataPanelUI.xml");
        for (std::string name : {"BaseSideBarToggle", "BaseSideBarButton"})
            files["Prefab/Base/" + name] =
                *engine::ReadFile(engine::PackageFolder() + "/Prefab/Base/" + name + ".xml");
        AddAvatarWindows();
        panel = &Manager().OpenUI<HeadAvataPanelUI>();
        // Lets the panel finish opening before anything is clicked.
        Pass(1);
    }
    void Click(const char* name) { player.Click(*panel->GetNode().Find(name)->Get<engine::Button>()); }
    std::string Text() { return panel->GetNode().Find("inputFieldStr")->Get<engine::TextInput>()->GetText(); }

    engine::Handle<HeadAvataPanelUI> panel;
};

TEST_F(Creator, GivesTheFaceBackThatItWasOpenedWith) {
    std::string head;
    // Neither a real answer nor a possible flag, so a callback that never came would be noticed.
    int sex = -1, calls = 0;
    panel->Show(woman, [&](const std::string& text, int flag) {
        head = text;
        sex = flag;
        ++calls;
    });
    Click("ConfirmButton");
    EXPECT_EQ(head, WithoutColors(woman));
    EXPECT_EQ(sex, 1);
    // The callback is used up by the first confirmation; a second must not report again.
    panel->OnConfirm();
    EXPECT_EQ(calls, 1);
}

TEST_F(Creator, ReadsAndShowsTheTextOfAPortrait) {
    auto input = panel->GetNode().Find("inputFieldStr")->Get<engine::TextInput>();
    input->SetText(woman);
    Click("loadStrBtn");
    // The field now holds the long form, with zeros for the colours, which shows that the text was
    // read and written anew.
    EXPECT_EQ(Text(), WithoutColors(woman));
    Click("MaleButton");
    EXPECT_TRUE(Text().starts_with("C#"));
    auto before = Text();
    panel->OnNextPreset();
    EXPECT_NE(Text(), before);
    panel->OnPrevPreset();
    // One step forward and one back must end on the same preset.
    EXPECT_EQ(Text(), before);
}

}  // namespace
}  // namespace Vellmoor
