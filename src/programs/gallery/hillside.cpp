/*
 * Shows a piece of land where forty villagers walk about; the player leads the first and can click
 * on any of them to have him struck. BuildScene lays out the land, then adds the villagers, whose
 * index in villagers_ is also their number, with 0 for the player's. OnFrame moves each one and
 * lets the camera follow the first. Hit marks the striker as busy, which keeps Move away from him
 * until his blow is over.
 */
#include "programs/gallery/hillside.h"

#include "base/random.h"
#include "engine/loop/clock.h"
#include "engine/loop/tween.h"
#include "engine/stage/figure.h"
#include "engine/stage/overhead.h"
#include "engine/widgets/input.h"
#include "engine/widgets/rect.h"
#include "engine/widgets/widget_tweens.h"
#include "role/records/role_sp.h"

namespace Vellmoor {

using namespace engine;

namespace {

constexpr int people = 40;
constexpr float width = 26, depth = 26;  // of the land where one can walk
constexpr float headHeight = 1.75f;

float Chance(float low, float high) {
    return static_cast<float>(SharedRandom().Real(low, high));
}

Vector3 AnyPlace() {
    // The middle of the land is the origin, so x and z each lie between -13 and 13.
    return {Chance(-width / 2, width / 2), 0, Chance(-depth / 2, depth / 2)};
}

}  // namespace

void Hillside::OnOpen() {
    WorldSample::OnOpen();
    WhileInUse(TheInput().world.clicked, &Hillside::SendTheFirst);
}

void Hillside::BuildScene() {
    // Starts from nothing: the numbers held by the click handlers are right only if the list
    // begins empty. The name tags hang under names and not under a villager, so they are removed
    // separately.
    villagers_.clear();
    names->DestroyChildren();
    Camera().SetSize(6.5f);
    seen_ = {};
    // Before the villagers, since they look for their places on the ground's map.
    BuildLand();
    for (int i = 0; i < people; ++i) AddVillager(i);
}

void Hillside::BuildLand() {
    auto& sky = Put("meadow", {0, 0, 60}, 12);
    sky.SetFacesCamera(true);
    sky.SetOrder(-2);
    auto& meadow = Put("meadow", {}, 3.2f);
    meadow.SetOrder(-1);
    meadow.GetNode().SetLocalRotation(Rotation::FromAngles({90, 0, 0}));
    Scene()->Add<WalkArea>().SetCorners({{-width / 2, 0, -depth / 2},
                                         {width / 2, 0, -depth / 2},
                                         {width / 2, 0, depth / 2},
                                         {-width / 2, 0, depth / 2}});
    for (int i = 0; i < 60; ++i) {
        bool isGrass = i >= 30;
        // The first thirty repeat four kinds, the other thirty are grass: 7 % 4 is 3, a rock with
        // radius 1, while 30 is grass and blocks nobody.
        const char* kind = isGrass ? "grass" : std::array{"pine", "tree", "pine", "rock"}[i % 4];
        auto& thing = Put(kind, AnyPlace(), Chance(0.8f, 1.2f));
        thing.SetFacesCamera(true);
        thing.SetMirrored(SharedRandom().Chance(0.5));
        if (!isGrass)
            thing.GetNode().Add<RoundObstacle>().SetRadius(kind == std::string_view("rock") ? 1 : 0.4f);
    }
    // Nine peaks, from x = -20 to 20 in steps of 5, each shifted by up to 1. Their z is 13 plus 3
    // to 7, so they stand beyond the edge where one can walk.
    for (int i = -4; i <= 4; ++i)
        Put("peak", {i * 5 + Chance(-1, 1), 0, depth / 2 + Chance(3, 7)}, Chance(1.1f, 1.7f))
            .SetFacesCamera(true);
}

void Hillside::AddVillager(int number) {
    auto node = Node::Create("villager", Scene());
    auto place = number == 0 ? Vector2() : TheGround().Map().RandomPlace({});
    // The map is flat: its y is the world's z.
    node->SetLocalPosition({place.x, 0, place.y});
    Villager villager;
    auto role = KnownHero(static_cast<size_t>(number));
    villager.person = &Person::Dress(*node, *role);
    villager.person->Take("剑");
    villager.walker = &node->Add<Walker>();
    villager.walker->SetSpeed(number == 0 ? 3.2f : Chance(1.2f, 2.4f));
    // A different first rest for each, so that they don't all set off at once.
    villager.rest = Chance(0, 2);
    auto& touch = node->Add<TouchArea>();
    touch.SetSize({1, headHeight});
    touch.SetMiddle({0, headHeight / 2});
    touch.SetFacesCamera(true);
    // Takes the number and not a reference, because villagers_ may move its elements as it grows.
    touch.clicked.Add(this, [this, number](PointerEvent&) { Start(Hit(static_cast<size_t>(number)), true); });
    villagers_.push_back(villager);

    ShowName(node, number == 0 ? "你" : role->Name());
}

void Hillside::ShowName(const Handle<Node>& villager, std::string_view text) {
    auto tag = nameTag->Copy(names);
    tag->GetBelow<Label>()->SetText(text);
    tag->Get<Overhead>()->Follow(villager, {0, headHeight});
    tag->SetActive(true);
}

// --- Life ---

void Hillside::OnFrame() {
    if (!Scene()) return;
    float seconds = TheClock().FrameTime();
    for (auto& villager : villagers_) Move(villager, seconds);
    FollowTheFirst(seconds);
}

void Hillside::Move(Villager& villager, float seconds) {
    // Walking or standing would replace the movement of his blow.
    if (villager.isBusy) return;
    auto& walker = *villager.walker;
    if (walker.IsWalking()) {
        villager.person->Run(walker.Velocity().Length() / 2);
        villager.person->TurnTo({walker.Heading().x, walker.Heading().z});
        return;
    }
    villager.person->Stand();
    bool isYours = &villager == &villagers_.front();
    // The player's villager waits for a click. For the others the rest runs down only while they
    // stand: 0.5 left, at 0.25 seconds a frame, is over in the second frame.
    if (isYours || (villager.rest -= seconds) > 0) return;
    villager.rest = Chance(0.5f, 4);
    auto place = TheGround().Map().RandomPlace(OnGround(walker.GetNode().Position()));
    walker.WalkTo({place.x, 0, place.y});
}

void Hillside::FollowTheFirst(float seconds) {
    auto way = villagers_.front().walker->GetNode().Position() - seen_;
    // Covers a share of the remaining way: 30% in a frame of 0.1 seconds. The limit of 1 keeps a
    // frame longer than a third of a second from overshooting.
    seen_ = seen_ + way * std::min(1.f, seconds * 3);
    auto& eye = Camera().GetNode();
    // The rotation has to be set before the position, which steps 40 back along the new forward
    // direction.
    eye.SetLocalRotation(Rotation::FromAngles({tilt->Value(), 0, 0}));
    eye.SetLocalPosition(seen_ + Vector3{0, 1, 0} - eye.Forward() * 40);
}

void Hillside::SendTheFirst(PointerEvent& event) {
    auto place = Camera().ToGround(event.place);
    // A click on a villager already means a blow, so it must not send the first one there too.
    if (place && TouchArea::At(event.place).empty()) villagers_.front().walker->WalkTo(*place);
}

// The nearest of the others strikes.
Routine Hillside::Hit(size_t number) {
    auto& victim = villagers_[number];
    auto place = victim.walker->GetNode().Position();
    auto distance = [&](const Villager& villager) {
        // The victim himself and all who are busy count as 1e6 away, so a free villager on this
        // land comes before them.
        bool isFree = &villager != &victim && !villager.isBusy;
        return isFree ? (villager.walker->GetNode().Position() - place).Length() : 1e6f;
    };
    auto& striker =
        *std::min_element(villagers_.begin(), villagers_.end(),
                          [&](const auto& a, const auto& b) { return distance(a) < distance(b); });
    striker.isBusy = true;
    striker.walker->Stop();
    auto way = place - striker.walker->GetNode().Position();
    striker.person->TurnTo({way.x, way.z});
    // The blow starts here and runs on while the routine waits: the flash and the number come 0.15
    // seconds into it, and the second wait lasts for what is left.
    auto blow = striker.person->Strike();
    co_await Seconds(0.15f);
    victim.walker->GetNode().Get<Figure>()->Flash();
    ShowDamage(&victim.walker->GetNode(), SharedRandom().Integer(12, 99));
    co_await blow;
    striker.isBusy = false;
}

void Hillside::ShowDamage(const Handle<Node>& villager, int damage) {
    auto number = damageText->GetNode().Copy(names);
    auto label = number->Get<Label>();
    label->SetText("-" + std::to_string(damage));
    number->SetActive(true);
    Handle<Overhead> overhead = number->Get<Overhead>();
    Tween(*label, 0.9f, [overhead, villager](float part) {
        // The number climbs from 1.95 to 3.15 above the villager's feet in 0.9 seconds. He may be
        // gone before that, hence the check of his handle.
        if (villager) overhead->Follow(villager, {0, headHeight + 0.2f + 1.2f * part});
    }).OnComplete([number] { number->Destroy(); });
}

}  // namespace Vellmoor
