/*
 * Clicks a button inside a component laid out from text and checks which message the screen label
 * shows afterwards.
 */
#include "app/flow/start_nut_component.h"

#include "boot/screen_label.h"
#include "engine/layout/component_names.h"
#include "engine/on_screen.h"
#include "engine/widgets/button.h"

namespace Vellmoor {
namespace {

class StartScreen : public engine::OnScreen {};

TEST_F(StartScreen, TellsHowToGetTheDemonstration) {
    // The layout below calls the component by its type name, so the type is registered before
    // Show.
    engine::AddToLayouts<StartNutComponent>();
    Show(
        "<StartNutComponent width='400' height='200'><Button name='BeginGameButton' width='200' height='90'/>"
        "</StartNutComponent>");
    Pass(0.1f);
    player.Click(The<engine::Button>("BeginGameButton"));
    Pass(0.1f);
    EXPECT_EQ(ScreenLabel::Instance().Message(), "需要在代码中启动KTFRAME_ENABLE_NUTDEMO宏。");
}

}  // namespace
}  // namespace Vellmoor
