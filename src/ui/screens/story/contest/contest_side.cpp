#include "ui/screens/story/contest/contest_side.h"

#include "game/story_car_picture.h"
#include "role/records/role_sp.h"

namespace Vellmoor {

void ContestSide::ShowRole(const Shared<RoleSP>& role) {
    faceGo->SetActive(true);
    pictureImage->GetNode().SetActive(false);
    headAvata->Bind(role->LiHuiData.Get());
    sideName->SetText(role->Name());
}

void ContestSide::ShowThing(const std::string& name, const std::string& picture) {
    auto sprite = GetStoryCarPicture(picture);
    faceGo->SetActive(false);
    pictureImage->GetNode().SetActive(sprite != nullptr);
    if (sprite) pictureImage->SetSprite(sprite);
    sideName->SetText(name);
}

}  // namespace Vellmoor
