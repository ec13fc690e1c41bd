/*
 * Shows one side of a contest either as a face or as a picture. Each way switches the other off,
 * so a side can be filled again without clearing it first.
 */
#include "ui/screens/story/contest/contest_side.h"

#include "role/records/role_sp.h"
#include "world/story_car_picture.h"

namespace Vellmoor {

// Needs a role: it is dereferenced at once.
void ContestSide::ShowRole(const Shared<RoleSP>& role) {
    ShowFace(role->Name(), role->LiHuiData.Get());
}

void ContestSide::ShowFace(const std::string& name, const std::string& portrait) {
    faceGo->SetActive(true);
    pictureImage->GetNode().SetActive(false);
    headAvata->Bind(portrait);
    sideName->SetText(name);
}

void ContestSide::ShowThing(const std::string& name, const std::string& picture) {
    auto sprite = GetStoryCarPicture(picture);
    faceGo->SetActive(false);
    // Without a picture the name stands alone.
    pictureImage->GetNode().SetActive(sprite != nullptr);
    if (sprite) pictureImage->SetSprite(sprite);
    sideName->SetText(name);
}

}  // namespace Vellmoor
