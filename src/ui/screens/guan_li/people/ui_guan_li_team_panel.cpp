#include "ui/screens/guan_li/people/ui_guan_li_team_panel.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "resource/paths/template_paths.h"
#include "resource/resource_loader.h"
#include "role/records/role_kinds.h"
#include "role/xiake_system.h"
#include "ui/screens/guan_li/people/look_at_first.h"

namespace Vellmoor {

void UIGuanLiTeamPanel::InitTeamPostItem() {
    auto original = ResourceLoader::LoadTemplateCached(ConStr::WindowPath("GuanLi", "UIGuanLiTeamPosItem"));
    for (auto post = XiaKeHallvarPost::ZhangMen; post <= XiaKeHallvarPost::ZhiKe;
         post = static_cast<XiaKeHallvarPost>(static_cast<int>(post) + 1)) {
        auto item = original->Copy(teamContent)->Get<UIGuanLiTeamPosItem>();
        item->Init(post, [this](const auto& holder) { LookPostRolesDetail(holder); });
        posts_.push_back(item);
    }
}

void UIGuanLiTeamPanel::Refresh(const Values& /*args*/) {
    for (const auto& post : posts_)
        post->Bind(System<XiaKeSystem>().GetXiaKeMemberWithPost(post->PostType()));
}

void UIGuanLiTeamPanel::LookPostRolesDetail(const Shared<RoleSP>& current) {
    std::vector<Shared<RoleSP>> holders;
    for (const auto& post : posts_) {
        if (post->XiaKe()) holders.push_back(post->XiaKe());
    }
    LookAtFirst(current, holders);
}

}  // namespace Vellmoor
