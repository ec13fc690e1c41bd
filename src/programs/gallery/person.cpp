/*
 * Builds a figure from a shadow and five animated sprites on one node and plays the same clip on
 * all five together. Dress adds the parts from back to front, and parts_ keeps their animations in
 * that order for Play and Strike.
 */
#include "programs/gallery/person.h"

namespace Vellmoor {

using namespace engine;

namespace {
const std::string sheet = "Assets/art/stage/stage.sheet";
}

Person& Person::Dress(Node& node, const Looks& looks) {
    node.Add<Figure>();
    auto& person = node.Add<Person>();
    auto shadow = Node::Create("shadow", &node);
    shadow->SetLocalScale({looks.size, looks.size, 1});
    auto& view = shadow->Add<SpriteView>();
    view.SetSprite(sheet + "#shadow");
    view.SetFacesCamera(true);

    // The sleeve must come last: Strike returns the run of the last part, which therefore needs
    // strike frames of its own.
    person.AddPart("run", looks, {});
    person.AddPart("robe", looks, looks.robe);
    person.AddPart(looks.hasHat ? "hat" : "head", looks, {});
    person.AddPart("sword", looks, {}, true);
    person.AddPart("sleeve", looks, looks.robe, true);
    person.Stand();
    return person;
}

// Each lies in front of those that came before it.
void Person::AddPart(std::string_view name, const Looks& looks, const Color& color, bool strikes) {
    auto node = Node::Create(name, &GetNode());
    node->SetLocalScale({looks.size, looks.size, 1});
    auto& view = node->Add<SpriteView>();
    view.SetFacesCamera(true);
    view.SetColor(color);
    view.SetOrder(static_cast<int>(parts_.size()) + 1);

    auto& animation = node->Add<Animation>();
    auto moving = FramesOf(sheet, (strikes ? "carry-" : "") + std::string(name));
    // Only the legs have frames for standing; the other parts hold the first frame of their
    // movement. Parts that do not strike use the resting frames for that clip too, so Play finds
    // all three names on every part.
    auto resting = name == "run" ? FramesOf(sheet, "stand") : std::vector{moving.front()};
    animation.AddClip("run", moving, 0.64f);
    animation.AddClip("stand", resting, 1);
    animation.AddClip("strike", strikes ? FramesOf(sheet, "strike-" + std::string(name)) : resting, 0.35f,
                      false);
    parts_.emplace_back(&animation);
}

void Person::Play(std::string_view clip, float speed) {
    for (const auto& part : parts_) {
        part->SetSpeed(speed);
        part->Play(clip);
    }
}

void Person::Run(float speed) {
    Play("run", speed);
}

// Play returns nothing, so the last part is started once more to get a run for the caller.
Animation::Run Person::Strike() {
    Play("strike");
    return parts_.back()->Play("strike");
}

// This overwrites the scale of the whole node, which is why the size from Looks is set on the
// parts instead.
void Person::FaceRight(bool right) {
    GetNode().SetLocalScale({right ? 1.f : -1.f, 1, 1});
}

}  // namespace Vellmoor
