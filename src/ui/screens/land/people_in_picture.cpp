#include "ui/screens/land/people_in_picture.h"

#include <algorithm>
#include <cmath>

#include "app/core/systems/zr_game_system_manager.h"
#include "battle/battle_system.h"
#include "battle/weapon_in_hand.h"
#include "engine/widgets/rect.h"
#include "role/records/role_sp.h"
#include "role/records/role_state_machine_sp.h"
#include "story/scenes/spoken.h"
#include "story/talks/talks.h"
#include "territory/economy/hours_spoken_for.h"
#include "territory/happenings/seen_doing.h"
#include "territory/records/work_project_sp.h"
#include "world/calendar.h"

namespace Vellmoor {

using engine::Rect;
using engine::Vector2;

namespace {

constexpr float closest = 0.55f;  // of the usual pace, before others have to stand behind
constexpr size_t mostRows = 3;
constexpr int mostMarks = 3;
constexpr float timeOfMove = 0.9f;

Text ActivityOf(RoleSP& role) {
    if (auto job = JobAtHand(role.Key)) return job->Key;
    auto machine = role.RoleStateMachine.Get();
    return machine ? machine->CurrentStateKey() : Text();
}

}  // namespace

// --- One of them ---

void PersonInPicture::Bind(const Shared<RoleSP>& role, const PoseRule& pose, const std::string& look) {
    role_ = role;
    face->MakeFace(look);
    face->BindAboveBody(role->LiHuiData.Get());
    nameText->SetText(role->Name());
    Take(pose);
}

void PersonInPicture::Take(const PoseRule& pose) {
    pose_ = pose.name;
    face->ShowEyes(pose.eyesShut);
    neck->SetLocalRotation(engine::Rotation::FromAngles({0, 0, pose.nod}));
    body->Show(pose_, PeopleLooks::Instance().ClothesWith(role_->LiHuiData.Get()));
    PutHeadOn();
}

void PersonInPicture::Move() {
    if (body->Move()) PutHeadOn();
}

void PersonInPicture::PutHeadOn() {
    Rect::Of(*neck)->SetPosition(body->Neck());
}

void PersonInPicture::Mark(bool hasNews) {
    newMark->SetActive(hasNews);
    birthdayMark->SetActive(WillMissBirthdayOf(*role_));
}

void PersonInPicture::Stand(Vector2 place, float size, bool looksRight) {
    Rect::Of(GetNode())->SetPosition(place);
    GetNode().SetLocalScale({size, size, 1});
    figure->SetLocalScale({looksRight ? -1.f : 1.f, 1, 1});
    tag->SetLocalScale({1 / size, 1 / size, 1});  // names are as large in the distance
}

void PersonInPicture::SetLight(const engine::Color& light) {
    if (auto group = GetNode().Get<engine::Group>()) group->SetLight(light);
}

// --- Where one can be ---

bool Spot::Suits(const Text& pose) const {
    return std::ranges::find(poses, pose) != poses.end();
}

Vector2 Spot::Place() const {
    return Rect::Of(GetNode())->Position();
}

// --- All of them ---

void PeopleInPicture::ShowPeople(const std::vector<Shared<RoleSP>>& people) {
    joining_.Stop();
    for (size_t i = 0; i < people_.size(); ++i) {
        if (i < people.size()) Bind(i, people[i]);
        people_[i]->GetNode().SetActive(i < people.size());
    }
    PlaceAll(std::min(people.size(), people_.size()));
    joining_ = engine::StartRoutine(*this, LetOthersJoin(people));
    if (person->ShowsName()) marking_ = engine::StartRoutine(*this, MarkWhoHasNews());
    if (!moving_.IsRunning()) moving_ = engine::StartRoutine(*this, LetThemMove(), true);
}

// It takes some milliseconds to paint somebody new: all at once, they would hold the frame. The one in which
// their picture opens has enough to do without them.
engine::Routine PeopleInPicture::LetOthersJoin(std::vector<Shared<RoleSP>> people) {
    while (people_.size() < people.size()) {
        co_await engine::NextFrame();
        AddPerson();
        Bind(people_.size() - 1, people[people_.size() - 1]);
        people_.back()->GetNode().SetActive(true);
        PlaceAll(people_.size());
    }
}

// One after the other, so that no frame has to paint them all.
engine::Routine PeopleInPicture::LetThemMove() {
    for (size_t i = 0;; ++i) {
        co_await engine::Seconds(timeOfMove / static_cast<float>(std::max<size_t>(1, people_.size())));
        if (!people_.empty()) people_[i % people_.size()]->Move();
    }
}

// One of them tells of his life, and all others wait for another day: only he is marked for it.
engine::Routine PeopleInPicture::MarkWhoHasNews() {
    co_await engine::Until([this] { return !joining_.IsRunning(); });
    bool mayTellOfHisLife = true;
    for (const auto& shown : std::vector(people_)) {
        if (!shown->GetNode().IsActiveSelf()) continue;
        bool canBeMarked = CanBeMarked(*shown->Role()), hasNews = false;
        if (canBeMarked) hasNews = HasNewsToTell(shown->Role(), false);
        if (canBeMarked && !hasNews && mayTellOfHisLife) {
            co_await engine::NextFrame();
            hasNews = HasNewsToTell(shown->Role());
            mayTellOfHisLife = !hasNews;
        }
        if (hasNews) marked_.insert(shown->Role()->Key.Get());
        shown->Mark(hasNews);
        co_await engine::NextFrame();
    }
}

// Where everybody is marked, nobody is. Who has been heard leaves no mark to the next one on the same day: it
// would run away from the player.
bool PeopleInPicture::CanBeMarked(const RoleSP& role) {
    if (std::exchange(markedOn_, Today()) != Today()) marked_.clear();
    auto wasMarked = [this](const auto& shown) {
        return shown->GetNode().IsActiveSelf() && marked_.contains(shown->Role()->Key.Get());
    };
    return marked_.contains(role.Key.Get()) || std::ranges::count_if(people_, wasMarked) < mostMarks;
}

const PoseRule& PeopleInPicture::PoseOf(RoleSP& role) const {
    const auto& looks = PeopleLooks::Instance();
    if (fight && !System<BattleSystem>().AreSwordsDrawn()) return looks.PoseNamed("stand");
    if (fight) return looks.PoseWith(Text(WeaponOf(role).kind));
    return pose.empty() ? looks.PoseDuring(ActivityOf(role)) : looks.PoseNamed(pose);
}

void PeopleInPicture::Bind(size_t index, const Shared<RoleSP>& role) {
    people_[index]->Bind(role, PoseOf(*role), face.empty() ? FaceOf(role) : std::string(face));
}

void PeopleInPicture::AddPerson() {
    auto shown = person->GetNode().Copy(&GetNode())->Get<PersonInPicture>();
    if (auto touch = shown->GetNode().Get<engine::Button>())
        touch->clicked.Add(this, [this, shown] { touched.Send(shown->Role()); });
    people_.push_back(shown);
}

void PeopleInPicture::PlaceAll(size_t count) {
    spot.empty() ? PlaceInRows(count) : PlaceOnSpots(count);

    auto inFront = people_;
    std::ranges::sort(inFront, std::greater(),
                      [](const auto& shown) { return Rect::Of(shown->GetNode())->Position().y; });
    for (const auto& shown : inFront) shown->GetNode().MoveToFront();
}

// Whoever does something has the first choice among the spots for it. The others take what is left, in its
// order. Both rather stand on the emptier side.
void PeopleInPicture::PlaceOnSpots(size_t count) {
    auto free = spot;
    float lean = 0;
    auto find = [&](auto suits) {
        auto found = std::ranges::find_if(
            free, [&](const auto& one) { return suits(*one) && one->Place().x * lean <= 0; });
        return found != free.end() ? found
                                   : std::ranges::find_if(free, [&](const auto& one) { return suits(*one); });
    };
    auto place = [&](PersonInPicture& shown, auto found) {
        shown.Stand((*found)->Place(), (*found)->Size(), (*found)->LooksRight());
        shown.SetLight((*found)->Light());
        if (const auto& own = (*found)->Pose(); !own.empty() && own != shown.Pose())
            shown.Take(PeopleLooks::Instance().PoseNamed(own));
        if (const auto& own = (*found)->Face(); !own.empty()) shown.MakeFace(own);
        lean += (*found)->Place().x;
        free.erase(found);
    };
    std::vector<PersonInPicture*> others;
    for (size_t i = 0; i < count; ++i) {
        auto made = find([&](const Spot& one) { return one.Suits(people_[i]->Pose()); });
        if (made == free.end())
            others.push_back(people_[i].Get());
        else
            place(*people_[i], made);
    }
    for (auto* shown : others) {
        if (!free.empty()) place(*shown, find([](const Spot&) { return true; }));
    }
}

// The first ones stand in front, from the middle to both sides.
void PeopleInPicture::PlaceInRows(size_t count) {
    if (count == 0) return;
    float room = Rect::Of(GetNode())->Width() - pace;  // asked before anybody moves: it lays everything out
    for (size_t i = 0; i < count; ++i) PlaceInRow(*people_[i], i, count, room);
}

void PeopleInPicture::PlaceInRow(PersonInPicture& shown, size_t index, size_t count, float room) {
    auto rows = std::clamp<size_t>(
        static_cast<size_t>(std::ceil(static_cast<float>(count) * pace * closest / (room + pace))), 1,
        mostRows);
    size_t inRow = (count + rows - 1) / rows, row = index / inRow, number = index % inRow;
    size_t here = std::min(inRow, count - row * inRow);

    float scale = rows > 1 ? std::pow(0.85f, static_cast<float>(rows - 1 + row)) : 1;
    float step = std::min(pace * scale, here > 1 ? room / static_cast<float>(here - 1) : 0);
    auto aside = static_cast<float>((number + 1) / 2) * (number % 2 == 1 ? 1.f : -1.f);
    float toMiddle = here % 2 == 0 ? -0.5f : 0;
    float back = static_cast<float>(row) * 0.36f + (number % 2 == 1 ? 0.05f : 0);
    shown.Stand({(aside + toMiddle) * step, pace * 1.6f * scale * back}, size * scale, aside < 0);
}

}  // namespace Vellmoor
