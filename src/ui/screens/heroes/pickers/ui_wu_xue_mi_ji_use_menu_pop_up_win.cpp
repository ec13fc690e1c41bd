/*
 * Asks what becomes of a manual: it goes to the library of the sect, or to one reader. The library
 * is answered with null, a reader with his role, and the cancel button closes without either.
 */
#include "ui/screens/heroes/pickers/ui_wu_xue_mi_ji_use_menu_pop_up_win.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "articles/article_facts.h"
#include "articles/records/article_instance_sp.h"
#include "base/verdict.h"
#include "role/pick_roles.h"
#include "role/records/role_sp.h"
#include "role/wuxue/martial_arts.h"
#include "role/xiake_system.h"
#include "sect/hallvar_system.h"

namespace Vellmoor {

namespace {

// The level is tested first, so a manual at -1 is refused as a fragment even where the art is
// known; from 0 on it depends on whether the sect has the art.
Verdict CanGoIntoTheLibrary(ArticleInstanceSP& manual) {
    if (ArticleFacts::AffixLevel(manual) < 0) return Verdict::No("是残本，只够一个人读。");
    bool isKnown = System<HallvarSystem>().HasHallvarWuXue(ArticleFacts::Configs(manual));
    return isKnown ? Verdict::No("这门武学，门中已经有了。") : Verdict::Yes();
}

}  // namespace

void UIWuXueMiJiUseMenuPopUpWin::Bind(const SelectWuXueMiJiReader& asked, const Reply& reply) {
    nameText->SetText(ArticleFacts::Name(*asked.miji));
    auto verdict = CanGoIntoTheLibrary(*asked.miji);
    useToHallvarBtn->SetInteractable(static_cast<bool>(verdict));
    whyNotText->GetNode().SetActive(!verdict);
    whyNotText->SetText(verdict ? "" : verdict.Why());
    WhileInUse(useToHallvarBtn->clicked, [this, reply] { CloseWith(reply, nullptr); });
    // The manual is captured by itself, since asked is a reference and the click comes after Bind
    // has returned.
    WhileInUse(useToXiaKeBtn->clicked, [this, miji = asked.miji, reply] { UseToXiaKe(miji, reply); });
    WhileInUse(cancelBtn->clicked, [this] { Close(); });
}

void UIWuXueMiJiUseMenuPopUpWin::UseToXiaKe(const Shared<ArticleInstanceSP>& miji, const Reply& reply) {
    std::string art = ArticleFacts::Configs(*miji);
    auto members = System<XiaKeSystem>().GetXiaKeMembers();
    std::erase_if(members, [&](const auto& role) { return !XiaKeExtension::CanLearnWuXue(role, art); });
    PickRoles pick{.selectRoles = members, .infoType = PickRolesInfo::LearnWuXue, .infoScript = art};
    // Without a choice nothing is answered and this menu stays open, so the player can still
    // decide otherwise.
    Ask(this, pick, [this, reply](const auto& chosen) {
        if (chosen) CloseWith(reply, chosen->front());
    });
}

}  // namespace Vellmoor
