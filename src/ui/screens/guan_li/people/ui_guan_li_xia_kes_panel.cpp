/*
 * Fills two groups of cards, members and gods, through two routines, and sets the posts above
 * them. Refresh rebuilds all of it from the systems, while OnShow brings only the posts up to
 * date. The team panel is copied once in OnCreate and later just refreshed.
 */
#include "ui/screens/guan_li/people/ui_guan_li_xia_kes_panel.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "resource/paths/template_paths.h"
#include "resource/resource_loader.h"
#include "role/xiake_system.h"
#include "script/flags/game_record_system.h"
#include "ui/screens/cards/ui_xia_ke_car_item.h"
#include "ui/screens/guan_li/people/hero_cards.h"

namespace Vellmoor {

void UIGuanLiXiaKesPanel::OnCreate() {
    auto original = ResourceLoader::LoadTemplateCached(ConStr::WindowPath("GuanLi", "UIGuanLiTeamPanel"));
    team_ = original->Copy(teamRect)->Get<UIGuanLiTeamPanel>();
    team_->GetNode().SetActive(true);
}

void UIGuanLiXiaKesPanel::OnOpen() {
    Refresh();
}

void UIGuanLiXiaKesPanel::OnShow() {
    ShowPosts();
}

void UIGuanLiXiaKesPanel::OnClose() {
    // Both routines stop before the cards go, or they could add new ones to a closed panel.
    cards_.Stop();
    godCards_.Stop();
    DestroyAllWidget<UIXiaKeCarItem>();
}

void UIGuanLiXiaKesPanel::Refresh(const Values& /*args*/) {
    auto members = System<XiaKeSystem>().GetXiaKeMembers();
    auto gods = GodsToBeSeen();
    countText->SetText(Format("门下{0}人", {members.size()}));
    godsText->GetNode().SetActive(!gods.empty());
    ShowPosts();
    cards_.Stop();
    godCards_.Stop();
    cards_ = engine::StartRoutine(*this, ShowHeroCards(*this, carContent, members));
    godCards_ = engine::StartRoutine(*this, AddHeroCards(*this, godContent, gods));
}

void UIGuanLiXiaKesPanel::ShowPosts() {
    bool doPostsCount =
        System<GameRecordSystem>().SystemFlagActive(GameSystemFlag::SYS_HALLVAR_POSITION_ACTIVE);
    teamRect->SetActive(doPostsCount);
    // The team panel is refreshed only while its node is active, so the flag decides both.
    if (doPostsCount) team_->Refresh();
}

}  // namespace Vellmoor
