/*
 * Slides the main menu in and out, and turns its buttons into messages. OnOpen sets the hidden
 * state from which EnterAnim starts, and ExitAnim leads back to it. Whether there is a save
 * decides two things: if the continue button is seen, and if a new game asks first.
 */
#include "ui/screens/start/ui_main_menu_panel.h"

#include "engine/widgets/widget_tweens.h"
#include "env/game_settings.h"
#include "game/saves/vellmoor_game_save_mgr.h"
#include "game/texts/gs_text.h"
#include "game/texts/gs_text_key.h"
#include "ui/framework/utility/ask_player.h"
#include "ui/screens/start/new_game_messages.h"

namespace Vellmoor {

using engine::FadeTo;
using engine::MoveTo;
using engine::Seconds;

void UIMainMenuPanel::OnOpen() {
    WhileInUse(newGameButton->clicked, &UIMainMenuPanel::OnNewGame);
    WhileInUse(continueGameButtion->clicked, &UIMainMenuPanel::OnContinueGame);
    versionText->SetText(GameSettings::GAME_VERSION);
    leftMenuRect->SetPosition(leftMenu_HidePos);
    PanelCanvas().SetAlpha(0);
    continueGameButtion->GetNode().SetActive(VellmoorGameSaveMgr::Instance().HasGameSaveSummary());
}

engine::Routine UIMainMenuPanel::EnterAnim() {
    FadeTo(PanelCanvas(), 1, leftMenuAnimationTimes);
    MoveTo(*leftMenuRect, leftMenu_ShowPos, leftMenuAnimationTimes);
    co_await Seconds(leftMenuAnimationTimes + 0.2f);
}

engine::Routine UIMainMenuPanel::ExitAnim() {
    FadeTo(PanelCanvas(), 0, leftMenuAnimationTimes);
    MoveTo(*leftMenuRect, leftMenu_HidePos, leftMenuAnimationTimes + 0.2f);
    // The wait ends with the fade, 0.2 seconds before the menu has arrived: with the default, 1
    // against 1.2. The rest of the way is not seen, as alpha is 0 by then.
    co_await Seconds(leftMenuAnimationTimes);
}

void UIMainMenuPanel::OnNewGame() {
    Start(AskForNewGame());
}

engine::Routine UIMainMenuPanel::AskForNewGame() {
    if (VellmoorGameSaveMgr::Instance().HasGameSaveSummary()) {
        auto choice = co_await AskPlayer(GSText::GetText(GSTextKey::IfNewGame),
                                         {GSText::GetText(GSTextKey::Yes), GSText::GetText(GSTextKey::No)});
        // The choice is the place in the list above: 0 is Yes. Anything else ends here, and
        // nothing is told.
        if (choice != 0) co_return;
    }
    Tell(EnterNewGame());
}

void UIMainMenuPanel::OnContinueGame() {
    Tell(EnterContinueGame());
}

}  // namespace Vellmoor
