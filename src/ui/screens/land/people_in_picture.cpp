#include "ui/screens/land/people_in_picture.h"

#include "engine/widgets/button.h"
#include "engine/widgets/image.h"
#include "engine/widgets/rect.h"
#include "role/records/role_sp.h"

namespace Vellmoor {

void PersonInPicture::Bind(const Shared<RoleSP>& role) {
    role_ = role;
    face->BindHeadOnly(role->LiHuiData.Get());
    robe->SetColor(robes[std::hash<std::string>()(role->Key.Get()) % robes.size()]);
}

void PeopleInPicture::ShowPeople(const std::vector<Shared<RoleSP>>& people) {
    for (size_t i = 0; i < people.size(); ++i) {
        auto& shown = Person(i);
        shown.Bind(people[i]);
        Place(shown, i, people.size());
        shown.GetNode().SetActive(true);
    }
    for (size_t i = people.size(); i < people_.size(); ++i) people_[i]->GetNode().SetActive(false);
}

PersonInPicture& PeopleInPicture::Person(size_t index) {
    while (people_.size() <= index) {
        auto shown = person->GetNode().Copy(&GetNode())->Get<PersonInPicture>();
        shown->TouchArea().clicked.Add(this, [this, shown] { touched.Send(shown->Role()); });
        people_.push_back(shown);
    }
    return *people_[index];
}

void PeopleInPicture::Place(PersonInPicture& shown, size_t index, size_t count) {
    auto& rect = *engine::Rect::Of(shown.GetNode());
    float room = engine::Rect::Of(GetNode())->Width() - rect.Width();
    float pace = std::min(rect.Width() * 0.95f, count > 1 ? room / static_cast<float>(count - 1) : 0);
    auto step = static_cast<float>((index + 1) / 2) * (index % 2 == 1 ? 1.f : -1.f);
    float toMiddle = count % 2 == 0 ? -0.5f : 0;
    rect.SetPosition({(step + toMiddle) * pace, index % 2 == 1 ? rect.Height() * 0.05f : 0});
}

}  // namespace Vellmoor
