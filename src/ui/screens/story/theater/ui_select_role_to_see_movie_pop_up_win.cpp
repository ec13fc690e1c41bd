/*
 * Lets the player choose who sees a play, and has the sect pay. Bind sets the play and the
 * callback; each choice comes back through OnChoice to Refresh, which counts heads and price anew.
 * ConfirmSelectClick buys the tickets, hands the chosen roles to the callback and closes.
 */
#include "ui/screens/story/theater/ui_select_role_to_see_movie_pop_up_win.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "base/utf8.h"
#include "game/money.h"
#include "role/condition/out_of_bed.h"
#include "role/members.h"
#include "role/records/role_sp.h"
#include "role/xiake_extension.h"
#include "role/xiake_system.h"
#include "sect/hallvar_system.h"
#include "sect/money/deals.h"
#include "story/tables/theater_movie_table.h"
#include "story/theater.h"
#include "ui/framework/utility/ui_utility.h"

namespace Vellmoor {

namespace {

std::string AffectedAttributes(const TheaterMovieTable& movie) {
    constexpr std::string_view tag = "attr:";
    std::vector<std::string> names;
    for (const auto& line : Split(movie.aboutEffects, "\n")) {
        // Of the lines "attr:a", "b" and "attr:c" the first and last are kept, without their tag,
        // and joined as "a、c".
        if (line.starts_with(tag)) names.push_back(line.substr(tag.size()));
    }
    return Join(names, "、");
}

}  // namespace

void UISelectRoleToSeeMoviePopUpWin::OnOpen() {
    RolePickerWindow::OnOpen();
    WhileInUse(confirmBtn->clicked, &UISelectRoleToSeeMoviePopUpWin::ConfirmSelectClick);
    WhileInUse(closeBtn->clicked, [this] { Close(); });
}

void UISelectRoleToSeeMoviePopUpWin::Bind(const std::string& movieKey,
                                          std::function<void(const Roles& roles)> confirm) {
    // The key must have a row in the table, as movie_ is read right away and again at each
    // refresh.
    movie_ = TheaterMovieTable::GetTheaterMovieTable(movieKey);
    confirm_ = std::move(confirm);
    playText->SetText(Format("谁去看《{0}》？", {movie_->key}));
    // Comes before Refresh, so that the count and the price do not start from an earlier choice.
    ForgetChoice();
    OnFilter();
    Refresh();
}

int UISelectRoleToSeeMoviePopUpWin::MostChosen() const {
    // Before Bind there is no play, and nobody can be chosen.
    return movie_ ? movie_->viewsNumber : 0;
}

void UISelectRoleToSeeMoviePopUpWin::Refresh() {
    titleText->SetText(Format("剧目类型：{0}\n影响属性：{1}", {movie_->type, AffectedAttributes(*movie_)}));
    const std::array infos = {Format("可选人数：{0}", {movie_->viewsNumber}),
                              Format("已选人数：{0}", {Chosen().size()}),
                              Format("门派资金：{0}", {System<HallvarSystem>().GetHallvarMoney().liang}),
                              Format("花费金额：{0}", {PriceOfTickets(*movie_, Chosen().size())})};
    for (size_t i = 0; i < infos.size(); ++i) infoTexts[i]->SetText(infos[i]);
    confirmBtn->SetInteractable(!Chosen().empty());
}

void UISelectRoleToSeeMoviePopUpWin::OnFilter() {
    ShowCards(Filtered(WhoCanComeAlong(0)));
    // Whoever was looked at may have been filtered out, so the view of him is dropped.
    Look(nullptr);
}

void UISelectRoleToSeeMoviePopUpWin::OnLook(const Role& role) {
    // Looking at nobody empties the view; the lines below need a role.
    if (!role) return lookedAt->Clear();
    lookedAt->Show(role);
    for (const auto& line : Split(movie_->aboutEffects, "\n")) {
        auto effect = GetEffectStringFormRoleAttrTag(line, *role);
        // A line that yields no text for this role is not shown.
        if (!effect.empty()) lookedAt->AddLine(effect);
    }
}

void UISelectRoleToSeeMoviePopUpWin::ConfirmSelectClick() {
    auto roles = Chosen();
    SectCustomer sect;
    // Payment comes before the callback. If it fails, the reason is shown while the window, the
    // choice and confirm_ stay, so the player can try again with fewer people.
    if (auto paid = BuyTickets(*movie_, roles.size(), sect); !paid)
        return UIUtility::OpenSystemPopUpPanelTips(paid.Why());
    if (auto confirm = std::exchange(confirm_, nullptr)) confirm(roles);
    Close();
}

}  // namespace Vellmoor
