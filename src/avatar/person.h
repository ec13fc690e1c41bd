// Somebody in the world whom one knows: his own head on a drawn body in his own clothes, and in his hand what
// he fights with. He stands where his node is, and is a Figure among all that is seen there.
//     auto& person = Person::Dress(*node, *hero);
//     person.Take("剑");
//     person.TurnTo({1, 0});
//     person.Run();
//     co_await person.Strike();
#pragma once

#include "avatar/fighter_drawings.h"
#include "engine/stage/sprite_view.h"

namespace Vellmoor {

class RoleSP;

class Person final : public engine::Component {
  public:
    // What a move began. It runs until he does something else, or has shown its last moment for its time.
    class Move {
      public:
        Move() = default;
        Move(engine::Handle<const Person> person, int number) : person_(std::move(person)), number_(number) {}
        bool IsRunning() const { return person_ && person_->move_ == number_ && !person_->isOver_; }

      private:
        engine::Handle<const Person> person_;
        int number_ = 0;
    };

    // With nothing in his hands until he takes something.
    static Person& Dress(engine::Node& node, const RoleSP& hero);
    static Person& Dress(engine::Node& node, std::string_view portrait);
    void Take(std::string_view weapon);            // a row of WuXueFeatureTable: 剑, 拳
    void TakeInLeftHand(std::string_view weapon);  // another one, beside it
    void Wear(const Clothes& clothes);             // instead of those that go with his portrait

    void Stand() { Play("stand", 1.6f, true); }
    void Run(float speed = 1);
    Move Strike(float seconds = 0.45f);
    // "gather turn": see FighterDrawings::Moments. They share the seconds evenly.
    Move Play(std::string_view moves, float seconds, bool repeats = false);
    void SetSpeed(float speed) { speed_ = speed; }  // 2 is twice as fast, 0 stands still
    // Where that leads on the screen: x to the right, y up, or away from whoever looks.
    void TurnTo(engine::Vector2 way);
    std::string_view View() const { return view_; }  // r, ru, u, rd or d; to the left he is mirrored
    bool LooksLeft() const { return looksLeft_; }

    const ArmsRule& Arms() const { return *arms_; }
    // One of all moments that he has in a fight, so that it is painted before it is needed.
    void ShowAhead(int number);
    // Body, head and weapon, as they are seen now.
    std::vector<engine::Handle<engine::SpriteView>> Parts() const { return {body_, head_, weapon_, second_}; }

  protected:
    void OnFrame() override;

  private:
    engine::SpriteView& AddPart(std::string_view name);
    void ShowMoment();
    void ShowHead(const FighterPlace& place);
    void ShowWeapon(engine::SpriteView& view, const ArmsRule* arms, bool isLeft, const FighterMoment& moment,
                    const FighterPlace& place);

    const Clothes* clothes_ = nullptr;
    const ArmsRule *arms_ = nullptr, *secondArms_ = nullptr;
    engine::PictureRef face_, back_;
    engine::Handle<engine::Node> upright_;  // all that turns with him
    engine::Handle<engine::SpriteView> body_, head_, weapon_, second_;

    std::string moves_;
    std::vector<FighterMoment> moments_;
    float seconds_ = 1, passed_ = 0, speed_ = 1;
    bool repeats_ = true, isOver_ = true;
    int move_ = 0;
    std::string_view view_ = "rd";
    bool looksLeft_ = false;
    const FighterPlace* shown_ = nullptr;
};

}  // namespace Vellmoor
