/*
 * Shows one post as a taken or an empty seat. Init sets the post and its touch handler, and Bind
 * then changes the holder without touching either.
 */
#include "ui/screens/guan_li/people/ui_guan_li_team_pos_item.h"

#include "game/texts/display_texts.h"
#include "role/records/role_sp.h"

namespace Vellmoor {

void UIGuanLiTeamPosItem::Init(XiaKeHallvarPost post, Callback look) {
    post_ = post;
    PostText->SetText(VellmoorGameUtility::XiaKeHallvarPostToChineseText(post));
    // Reads xiake_ when touched, so the last bound holder goes out, null for an empty seat. The
    // copy holds even if look rebinds this seat.
    lookDetailButton->clicked.Add(this, [this, look] { look(Shared<RoleSP>(xiake_)); });
    GetNode().SetActive(true);
    Bind(nullptr);
}

void UIGuanLiTeamPosItem::Bind(const Shared<RoleSP>& role) {
    xiake_ = role;
    bool isTaken = role != nullptr;
    noneBg->SetActive(!isTaken);
    normalBg->SetActive(isTaken);
    nameText->SetText(isTaken ? role->Name() : "空缺");
    if (isTaken) headAvata->Bind(role->LiHuiData.Get());
}

}  // namespace Vellmoor
