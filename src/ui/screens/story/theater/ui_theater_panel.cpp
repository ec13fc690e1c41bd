/*
 * Lists the plays of a theater and sends people to see one. With a visitor set, a click makes him
 * buy his own ticket; without one, it opens the picker, where the sect pays. Both ways lead to
 * See, which stores the reports in takenHome_ and starts the play. When the scene is over,
 * OnExitAVG shows those reports and closes the panel.
 */
#include "ui/screens/story/theater/ui_theater_panel.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "role/records/role_sp.h"
#include "sect/money/deals.h"
#include "story/game_avg_system.h"
#include "story/records/theater_sp.h"
#include "story/tables/theater_movie_table.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/framework/utility/ui_utility.h"
#include "ui/screens/land/pages/ui_repor_list_pop_up_win_a.h"
#include "ui/screens/story/theater/ui_select_role_to_see_movie_pop_up_win.h"
#include "util/common/vellmoor_game_utility.h"

namespace Vellmoor {

void UIOperasItem::Bind(const MovieOnBill& movie, std::function<void()> whenChosen) {
    auto row = TheaterMovieTable::GetTheaterMovieTable(movie.key);
    nameText->SetText(row->key);
    descText->SetText(row->desc);
    infoText->SetText(Format("唱到{0}\n茶钱{1}两",
                             {VellmoorGameUtility::TimeInfoFormatToChinese(movie.endTime), row->price}));
    picImage->SetSprite(Format("Assets/BuildSource/GameUI/TheaterIcon/{0}.png", {row->picture}));
    WhileInUse(interactionBtn->clicked, std::move(whenChosen));
}

void UITheaterPanel::OnOpen() {
    WhileInUse(closeBtn->clicked, [this] { Close(); });
    WhileInUse(&UITheaterPanel::OnExitAVG);
}

void UITheaterPanel::OnClose() {
    targetRole_ = nullptr;
    // Reports left over would be shown at the end of some other scene after the next opening.
    takenHome_.clear();
}

void UITheaterPanel::Bind(const LookAtTheater& asked) {
    targetRole_ = asked.visitor;
    titleText->SetText(asked.theater->Name.Get());
    theaterDesc->SetText(asked.theater->Desc.Get());
    DestroyAllWidget<UIOperasItem>();
    for (const auto& movie : GetMovies(*asked.theater)) {
        // A play without a row is left off the list, because the item and the purchase both read
        // the row without asking.
        if (!TheaterMovieTable::GetTheaterMovieTable(movie.key)) continue;
        // The key is copied into the click, which comes after the loop and its list are gone.
        AddWidget<UIOperasItem>(itemTemplate, itemContent).Bind(movie, [this, key = movie.key] {
            ComfirmOperaClick(key);
        });
    }
}

void UITheaterPanel::ComfirmOperaClick(const std::string& movieKey) {
    if (targetRole_) return ComfirmTargetSeeMovie(movieKey);
    // The picker has already bought the tickets when it calls back, so See asks for no money.
    ZRUIManager::Instance().OpenUI<UISelectRoleToSeeMoviePopUpWin>().Bind(
        movieKey, [this, movieKey](const auto& roles) { See(movieKey, roles); });
}

// He pays for himself.
void UITheaterPanel::ComfirmTargetSeeMovie(const std::string& movieKey) {
    PersonCustomer visitor(targetRole_);
    // Without payment nothing is played: the visitor's reason is shown and the list stays open.
    if (auto paid = BuyTickets(*TheaterMovieTable::GetTheaterMovieTable(movieKey), 1, visitor); !paid)
        return UIUtility::OpenSystemPopUpPanelTips(paid.Why());
    See(movieKey, {targetRole_});
}

void UITheaterPanel::See(const std::string& movieKey, const std::vector<Shared<RoleSP>>& roles) {
    if (roles.empty()) return;
    // Stored before the play starts, since its end is recognised by takenHome_ being filled.
    takenHome_ = GenerateXiaKeSeeMovieReport(movieKey, roles);
    System<GameAVGSystem>().RunAVGStory(PlayTheMovie(*TheaterMovieTable::GetTheaterMovieTable(movieKey)),
                                        nullptr);
}

void UITheaterPanel::OnExitAVG(const ExitAVG& /*told*/) {
    // The end of a scene that brought no reports from here leaves the panel open.
    if (takenHome_.empty()) return;
    ZRUIManager::Instance().OpenUI<UIReporListPopUpWinA>().Bind(takenHome_);
    // Closes last, because OnClose clears takenHome_, which the report window has to be given
    // first.
    Close();
}

}  // namespace Vellmoor
