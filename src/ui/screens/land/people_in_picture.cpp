#include "ui/screens/land/people_in_picture.h"

#include <cmath>

#include "engine/widgets/button.h"
#include "engine/widgets/image.h"
#include "engine/widgets/rect.h"
#include "role/records/role_sp.h"

namespace Vellmoor {

namespace {

constexpr float closest = 0.55f;  // of a person's width, before others have to stand behind
constexpr size_t mostRows = 3;

}  // namespace

void PersonInPicture::Bind(const Shared<RoleSP>& role) {
    role_ = role;
    face->BindHeadOnly(role->LiHuiData.Get());
    robe->SetColor(robes[std::hash<std::string>()(role->Key.Get()) % robes.size()]);
}

void PeopleInPicture::ShowPeople(const std::vector<Shared<RoleSP>>& people) {
    joining_.Stop();
    for (size_t i = 0; i < people_.size(); ++i) {
        if (i < people.size()) Show(people, i);
        people_[i]->GetNode().SetActive(i < people.size());
    }
    joining_ = engine::StartRoutine(*this, LetOthersJoin(people));
}

// It takes some milliseconds to paint a new face: all at once, they would hold the frame.
engine::Routine PeopleInPicture::LetOthersJoin(std::vector<Shared<RoleSP>> people) {
    while (people_.size() < people.size()) {
        AddPerson();
        Show(people, people_.size() - 1);
        people_.back()->GetNode().SetActive(true);
        co_await engine::NextFrame();
    }
}

void PeopleInPicture::Show(const std::vector<Shared<RoleSP>>& people, size_t index) {
    people_[index]->Bind(people[index]);
    Place(*people_[index], index, people.size());
}

float PeopleInPicture::PlaceOf(const Shared<RoleSP>& role) const {
    auto found = std::ranges::find_if(people_, [&](const auto& shown) { return shown->Role() == role; });
    return found == people_.end() ? 0 : engine::Rect::Of((*found)->GetNode())->Position().x;
}

void PeopleInPicture::AddPerson() {
    auto shown = person->GetNode().Copy(&GetNode())->Get<PersonInPicture>();
    shown->TouchArea().clicked.Add(this, [this, shown] { touched.Send(shown->Role()); });
    people_.push_back(shown);
    for (size_t i = people_.size(); i-- > 0;) people_[i]->GetNode().MoveToFront();
}

// The first ones stand in front, from the middle to both sides.
void PeopleInPicture::Place(PersonInPicture& shown, size_t index, size_t count) {
    auto& rect = *engine::Rect::Of(shown.GetNode());
    float room = engine::Rect::Of(GetNode())->Width() - rect.Width();
    auto rows = std::clamp<size_t>(static_cast<size_t>(std::ceil(static_cast<float>(count) * rect.Width() *
                                                                 closest / (room + rect.Width()))),
                                   1, mostRows);
    size_t inRow = (count + rows - 1) / rows, row = index / inRow, place = index % inRow;
    size_t here = std::min(inRow, count - row * inRow);

    float size = rows > 1 ? std::pow(0.85f, static_cast<float>(rows - 1 + row)) : 1;
    float pace = std::min(rect.Width() * 0.95f * size, here > 1 ? room / static_cast<float>(here - 1) : 0);
    auto step = static_cast<float>((place + 1) / 2) * (place % 2 == 1 ? 1.f : -1.f);
    float toMiddle = here % 2 == 0 ? -0.5f : 0,
          back = static_cast<float>(row) * 0.36f + (place % 2 == 1 ? 0.05f : 0);
    rect.SetPosition({(step + toMiddle) * pace, rect.Height() * size * back});
    shown.GetNode().SetLocalScale({size, size, 1});
}

}  // namespace Vellmoor
