/*
 * Switches between two pages: the sect's arts by type, and the training page embedded in this
 * window. ShowPage reads artsToggle alone and refreshes whichever page it reveals, so each is up
 * to date when it appears. The training page is opened and ended together with this window.
 */
#include "ui/screens/heroes/training/ui_hallvar_wu_xue_menu_panel.h"
#include "ui/screens/cards/index_of_on.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "arts/martial_arts.h"
#include "arts/records/wu_xue_sp.h"
#include "game/texts/gs_text.h"
#include "game/texts/gs_text_key.h"
#include "sect/hallvar_system.h"
#include "sect/learning/training_boxes.h"
#include "sect/records/hallvar_wu_xue_sp.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/framework/utility/ui_utility.h"
#include "ui/framework/windows/shared_widgets.h"
#include "ui/screens/heroes/arts/ui_wu_xue_detail_selecti_pop_up_win.h"
#include "world/text_now.h"

namespace Vellmoor {

void UIHallvarWuXueMenuPanel::OnOpen() {
    artsToggle->SetOn(true);
    artTypeToggles.at(0)->SetOn(true);
    WhileInUse(returnButton->clicked, [] { UIUtility::CloseLookHallvarWuXueMenu(); });
    // One listener is enough, since training is simply the state in which artsToggle is off.
    WhileInUse(artsToggle->changed, [this](bool /*isOn*/) { ShowPage(); });
    for (const auto& toggle : artTypeToggles) {
        WhileInUse(toggle->changed, [this](bool isOn) {
            // The toggle being switched off is ignored, so the list is built only for the one
            // switched on.
            if (isOn) ShowArts();
        });
    }
    nothing->SetText(TextNow(GSText::GetText(GSTextKey::WhereArtsAreFound), ""));
    trainingPage->Open();
    // Comes last, so the training page that Open has just filled is hidden again while artsToggle
    // is on.
    ShowPage();
}

void UIHallvarWuXueMenuPanel::OnClose() {
    trainingPage->EndUse();
    DestroyAllWidget<UIWuXueFrameItem>();
}

void UIHallvarWuXueMenuPanel::ShowPage() {
    bool isTraining = !artsToggle->IsOn();
    artsPage->SetActive(!isTraining);
    trainingPage->GetNode().SetActive(isTraining);
    isTraining ? trainingPage->Refresh() : ShowArts();
}

void UIHallvarWuXueMenuPanel::ShowArts() {
    DestroyAllWidget<UIWuXueFrameItem>();
    artList->SetScrolled({});
    // The toggles must stand in the order of WuXueType from value 1: the first toggle, index 0,
    // gives type 1.
    auto type = static_cast<WuXueType>(IndexOfOn(artTypeToggles) + 1);
    for (const auto& art : System<HallvarSystem>().GetAllHallvarWuXue()) {
        auto instance = InstanceOf(*art);
        if (TypeOf(*instance) != type) continue;
        auto& card = AddWidget<UIWuXueFrameItem>(OriginalOf<UIWuXueFrameItem>(), artContent);
        card.Bind(art->WuXueKey.Get());
        // The card passes a key, but the window needs the instance, so the one made for this card
        // is captured.
        card.BindClick([instance](const std::string& /*key*/) {
            ZRUIManager::Instance().OpenUI<UIWuXueDetailSelectiPopUpWin>().Bind(instance);
        });
    }
}

}  // namespace Vellmoor
