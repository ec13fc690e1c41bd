/*
 * Gives a gallery window a scene and a camera that live as long as it is open. OnOpen makes both
 * before it calls BuildScene, because a derived window builds through Scene, Camera and Put, which
 * need them. OnClose undoes this and shows the other windows again.
 */
#include "programs/gallery/world_sample.h"

#include "role/records/role_sp.h"
#include "role/tables/role_structure_table.h"
#include "ui/framework/manager/zr_ui_manager.h"

namespace Vellmoor {

using namespace engine;

void WorldSample::OnOpen() {
    ZRUIManager::Instance().HideOtherUI(UIName());
    WhileInUse(closeBtn->clicked, [this] { Close(); });
    scene_ = Node::Create(UIName() + " scene");
    camera_ = &Node::Create("camera", scene_)->Add<engine::Camera>();
    BuildScene();
}

void WorldSample::OnClose() {
    if (scene_) scene_->Destroy();
    ZRUIManager::Instance().ShowOtherUI(UIName());
}

SpriteView& WorldSample::Put(std::string_view sprite, Vector3 place, float scale) const {
    auto node = Node::Create(sprite, scene_);
    node->SetLocalPosition(place);
    node->SetLocalScale({scale, scale, 1});
    auto& view = node->Add<SpriteView>();
    view.SetSprite(std::string(stage) + std::string(sprite));
    return view;
}

Shared<RoleSP> WorldSample::KnownHero(size_t number) {
    auto rows = ConfigTable::GetAll<RoleStructureTable>();
    // The number counts only rows that have a fixLiHui1 and wraps around: with 5 such rows, 7
    // gives the one at index 2.
    std::erase_if(rows, [](const auto& row) { return row->fixLiHui1.empty(); });
    const auto& row = *rows.at(number % rows.size());
    auto hero = MakeShared<RoleSP>();
    hero->SurName = row.surname;
    hero->SuffixName = row.suffixName;
    hero->LiHuiData = row.fixLiHui1;
    return hero;
}

}  // namespace Vellmoor
