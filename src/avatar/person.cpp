/*
 * Builds a fighter out of four sprites and plays his drawings moment by moment. Dress creates the
 * parts, Play chooses a move, OnFrame lets its time run, and ShowMoment finds the drawing for time
 * and view and places body, head and weapons. The place shown last is kept in shown_, so that
 * frames without a change set no sprites; whatever changes weapons or clothes clears it, and the
 * next ShowMoment draws anew.
 */
#include "avatar/person.h"

#include <cmath>
#include <numbers>

#include "avatar/head_picture.h"
#include "engine/loop/clock.h"
#include "engine/stage/figure.h"
#include "role/records/role_sp.h"

namespace Vellmoor {

using namespace engine;

namespace {

constexpr float size = 0.43f;  // so that a grown man is 1.9 units tall

}  // namespace

Person& Person::Dress(Node& node, const RoleSP& hero) {
    return Dress(node, hero.LiHuiData.Get());
}

Person& Person::Dress(Node& node, std::string_view portrait) {
    if (!node.Get<Figure>()) node.Add<Figure>();
    auto& person = node.Add<Person>();
    person.clothes_ = &PeopleLooks::Instance().ClothesWith(portrait);
    person.face_ = BareHead(portrait);
    person.back_ = BackOfHead(portrait);
    // The parts hang under a node of their own, so that TurnTo can mirror them without touching
    // the scale of the given node.
    person.upright_ = Node::Create("person", &node);
    person.upright_->SetLocalScale({size, size, 1});
    person.body_ = &person.AddPart("body");
    person.head_ = &person.AddPart("head");
    person.head_->GetNode().SetLocalScale({FighterPlace::sizeOfHead, FighterPlace::sizeOfHead, 1});
    person.weapon_ = &person.AddPart("weapon");
    person.second_ = &person.AddPart("second");
    // ShowMoment follows arms_ without a check, so arms have to be chosen before the first move is
    // played.
    person.Take("");
    person.Stand();
    return person;
}

SpriteView& Person::AddPart(std::string_view name) {
    auto& view = Node::Create(name, upright_)->Add<SpriteView>();
    view.SetFacesCamera(true);
    return view;
}

void Person::Take(std::string_view weapon) {
    arms_ = &PeopleLooks::Instance().ArmsOf(Text(weapon));
    shown_ = nullptr;
}

void Person::TakeInLeftHand(std::string_view weapon) {
    secondArms_ = weapon.empty() ? nullptr : &PeopleLooks::Instance().ArmsOf(Text(weapon));
    shown_ = nullptr;
}

void Person::Wear(const Clothes& clothes) {
    clothes_ = &clothes;
    shown_ = nullptr;
}

void Person::Run(float speed) {
    Play("run", 0.62f, true);
    // Has to come after Play, which sets the speed back to 1.
    speed_ = speed;
}

Person::Move Person::Strike(float seconds) {
    return Play(arms_->strikes, seconds);
}

Person::Move Person::Play(std::string_view moves, float seconds, bool repeats) {
    // A repeating move that is asked for again runs on from where it is and just takes the new
    // length, so Run may be called again and again without starting over.
    bool goesOn = repeats && repeats_ && !isOver_ && moves_ == moves;
    // Never zero, since ShowMoment divides by it.
    seconds_ = std::max(seconds, 0.01f);
    speed_ = 1;
    if (!goesOn) {
        if (moves_ != moves) moments_ = FighterDrawings::Moments(moves);
        moves_ = moves;
        passed_ = 0;
        repeats_ = repeats;
        isOver_ = false;
        ++move_;
        ShowMoment();
    }
    return {this, move_};
}

void Person::ShowAhead(int number) {
    constexpr std::array<std::string_view, 5> views{"rd", "r", "ru", "d", "u"};
    auto all = FighterDrawings::Moments("stand run be back dead " + arms_->strikes);
    // Goes through all moments in one view before the next view begins: with 40 moments, number 85
    // is moment 5 in view 2, "ru".
    auto index = static_cast<size_t>(number);
    moments_ = {all[index % all.size()]};
    // Without a name here, the next Play of a named move loads its moments again in place of this
    // single one.
    moves_.clear();
    view_ = views[index / all.size() % views.size()];
    ShowMoment();
}

void Person::TurnTo(Vector2 way) {
    // No direction, so he keeps looking where he did.
    if (way == Vector2()) return;
    // Eight ways of 45 degrees each, from the right to the right; to the left he is mirrored.
    constexpr std::array<std::string_view, 8> views{"r", "ru", "u", "ru", "r", "rd", "d", "rd"};
    float turn = std::atan2(way.y, way.x) / (std::numbers::pi_v<float> / 4);
    // Straight left is 4 eighths: 12 % 8 = 4, which is "r" mirrored. Straight down is -2, and the
    // added 8 makes it 6, "d", instead of a negative index.
    auto side = static_cast<size_t>(std::lround(turn) + 8) % views.size();
    looksLeft_ = side >= 3 && side <= 5;
    view_ = views[side];
    upright_->SetLocalScale({looksLeft_ ? -size : size, size, 1});
    ShowMoment();
}

void Person::OnFrame() {
    if (isOver_) return;
    passed_ += TheClock().FrameTime() * speed_;
    if (passed_ >= seconds_) {
        // The remainder keeps the time that ran over, so a loop doesn't lose a little at each end.
        // A single move stops, and is shown once more in its last moment.
        if (repeats_)
            passed_ = std::fmod(passed_, seconds_);
        else
            isOver_ = true;
    }
    ShowMoment();
}

void Person::ShowMoment() {
    auto count = static_cast<float>(moments_.size());
    // With 4 moments in 2 seconds, 1.1 seconds give 2.2 and so index 2. At the very end the result
    // would be 4, which the clamp holds at 3.
    const auto& moment =
        moments_[static_cast<size_t>(std::clamp(passed_ / seconds_ * count, 0.f, count - 1))];
    const auto& place = FighterDrawings::PlaceOn(moment, view_);
    if (shown_ == &place) return;
    shown_ = &place;
    body_->SetSprite(FighterDrawings::Body(moment, view_, *clothes_));
    ShowHead(place);
    ShowWeapon(*weapon_, arms_, arms_->inLeftHand, moment, place);
    ShowWeapon(*second_, secondArms_, true, moment, place);
}

// All parts are held where he stands, so that they stay together however the camera leans: it is the pivot
// that brings each to its place.
void Person::ShowHead(const FighterPlace& place) {
    bool isBehind = view_ == "ru" || view_ == "u";
    // The sprite is later turned by the tilt and scaled with its node, so the way to the head is
    // first turned back and divided by that scale.
    auto way = TurnedBy(place.Head(), -place.tilt) * (1 / FighterPlace::sizeOfHead);
    const auto& seen = isBehind ? back_ : face_;
    auto middle = seen->Size() * 0.5f;
    // A pivot moved one way shifts the drawing the other way. The head is mirrored, so x has the
    // opposite sign to that in ShowWeapon.
    head_->SetSprite(SpriteOf(seen, {middle.x + way.x, middle.y - way.y}));
    head_->SetMirrored(true);  // portraits look to the left
    head_->SetTurn(place.tilt);
    head_->SetOrder(isBehind ? 1 : -1);  // his collar lies before his neck, and his hair on his back
}

void Person::ShowWeapon(SpriteView& view, const ArmsRule* arms, bool isLeft, const FighterMoment& moment,
                        const FighterPlace& place) {
    // An empty left hand has no arms, and some arms have no drawings; either way the node is
    // switched off.
    bool isHeld = arms != nullptr && !arms->drawings.empty();
    view.GetNode().SetActive(isHeld);
    if (!isHeld) return;
    bool strikes = moment.move == arms->strikes;
    // Moments count from 1. With 3 drawings, moment 5 of the strike shows index 1; in other moves
    // the first drawing stays.
    auto number = strikes ? static_cast<size_t>(moment.number - 1) % arms->drawings.size() : 0;
    auto weapon = LoadSprite("Assets/art/fighters/fighters.sheet#" + arms->drawings[number]);
    if (!weapon) return;
    auto way = TurnedBy(place.Hand(isLeft), -place.points);
    view.GetNode().SetLocalScale({place.length, 1, 1});
    // The node is stretched along the weapon by place.length, so x is divided by it to keep the
    // grip in the hand: at a length of 0.5, a way of 10 needs 20 in the drawing.
    view.SetSprite(SpriteOf(weapon->GetPicture(), weapon->Pivot() - Vector2{way.x / place.length, way.y}));
    view.SetTurn(place.points);
    // Beyond the 1 and -1 of the head, so the weapon lies before or behind it in any view.
    view.SetOrder(place.inFront ? 2 : -2);
}

}  // namespace Vellmoor
