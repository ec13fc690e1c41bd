/*
 * Shows one slot for each post of the sect and lets the player fill it or look at its holder.
 * InitTeamPostItem builds the slots, and Refresh binds each to whoever holds the post now. A touch
 * on a vacant slot asks for a member and carries out the matching order, after which the slots are
 * bound again.
 */
#include "ui/screens/guan_li/people/ui_guan_li_team_panel.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "resource/paths/template_paths.h"
#include "resource/resource_loader.h"
#include "role/attributes/base_attributes.h"
#include "role/identity/identity.h"
#include "role/pick_roles.h"
#include "role/records/role_kinds.h"
#include "role/records/role_sp.h"
#include "role/xiake_system.h"
#include "sect/member_orders.h"
#include "story/tables/global_action_event.h"
#include "ui/screens/guan_li/people/look_at_first.h"

namespace Vellmoor {

namespace {

std::string WhatHelpsIn(XiaKeHallvarPost post) {
    std::string attributes;
    for (auto name : XiaKeExtension::AttributesOfPost(post)) attributes.append("A").append(name).append("\n");
    return attributes;
}

}  // namespace

// Walks the enum by number from ZhangMen to ZhiKe, so posts between them need consecutive values.
// Each call adds a full set of slots.
void UIGuanLiTeamPanel::InitTeamPostItem() {
    auto original = ResourceLoader::LoadTemplateCached(ConStr::WindowPath("GuanLi", "UIGuanLiTeamPosItem"));
    for (auto post = XiaKeHallvarPost::ZhangMen; post <= XiaKeHallvarPost::ZhiKe;
         post = static_cast<XiaKeHallvarPost>(static_cast<int>(post) + 1)) {
        auto item = original->Copy(teamContent)->Get<UIGuanLiTeamPosItem>();
        item->Init(post,
                   [this, post](const auto& holder) { holder ? LookPostRolesDetail(holder) : Fill(post); });
        posts_.push_back(item);
    }
}

void UIGuanLiTeamPanel::Refresh(const Values& /*args*/) {
    for (const auto& post : posts_)
        post->Bind(System<XiaKeSystem>().GetXiaKeMemberWithPost(post->PostType()));
}

// By the same order as among the rules of the sect.
void UIGuanLiTeamPanel::Fill(XiaKeHallvarPost post) {
    auto orders = PostOrders();
    auto order = std::ranges::find_if(
        orders, [name = NameOf(post)](const auto& key) { return key.ends_with("-" + std::string(name)); });
    auto row = order == orders.end() ? nullptr : GlobalActionEvent::GetEvent(*order);
    if (!row) return;
    PickRoles asked{.selectRoles = System<XiaKeSystem>().GetXiaKeMembers(),
                    .infoType = PickRolesInfo::Custom,
                    .infoScript = WhatHelpsIn(post),
                    .title = "谁来当" + row->title + "\n<size=32>" + row->desc + "</size>"};
    // Holders of another post aren't offered.
    std::erase_if(asked.selectRoles, [](const auto& member) {
        return XiaKeExtension::GetXiaKeHallvarPost(*member) != XiaKeHallvarPost::None;
    });
    // The key is copied, as the local list of orders ends with this method. No pick means no
    // order, but the slots are still refreshed.
    Ask(this, asked, [this, order = *order](const auto& picked) {
        if (picked) CarryOutOrder(picked->front(), order);
        Refresh();
    });
}

// Vacant slots are skipped. Touching the third of four slots, with the second vacant, shows the
// third, first and fourth holders in that order.
void UIGuanLiTeamPanel::LookPostRolesDetail(const Shared<RoleSP>& current) {
    std::vector<Shared<RoleSP>> holders;
    for (const auto& post : posts_) {
        if (post->XiaKe()) holders.push_back(post->XiaKe());
    }
    LookAtFirst(current, holders);
}

}  // namespace Vellmoor
