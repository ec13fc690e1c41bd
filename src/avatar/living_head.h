// A large portrait that is alive: it breathes, makes the gestures that go with what is said, and changes its
// face within a few frames. Every drawing lies on the screen by itself, so that moving costs no painting.
//     head->Bind(portrait), head->Appear("笑");
//     head->Speak("笑");
// The gestures stand in content/people.xml.
#pragma once

#include "avatar/head_avata.h"
#include "avatar/people_looks.h"
#include "engine/loop/tween.h"

namespace Vellmoor {

class LivingHead final : public HeadAvata {
  public:
    COMPONENT_FIELDS(LivingHead);

    // What is drawn so faintly is being painted, to be there in time.
    static constexpr float unseen = 0.004f;

    // He holds his head as it goes with this face, without a trace of who was seen here before.
    void Appear(std::string_view face = "");
    // What goes with that face as he begins to speak. Several gestures take turns.
    void Speak(std::string_view face);
    // All of it can be seen at once. That takes some frames after it has first been drawn.
    bool IsPainted() const;
    const HeadMove& Bearing() const { return bearing_; }  // how he holds his head now

    void Draw(const engine::Brush& brush) override;

  protected:
    void Compose() override;
    void OnFrame() override;

  private:
    // A drawing on its way from one face to the next. Eyes and lips close over the change, brows move, and a
    // blush fades.
    struct SeenPiece {
        HeadPiece piece;
        float alpha = 1, openness = 1;
    };

    float Breaths() const;
    std::vector<SeenPiece> SeenPieces() const;
    HeadPiece Moved(HeadPiece piece) const;
    bool IsHeld(const HeadPiece& piece) const;
    void DrawPiece(const SeenPiece& seen, const engine::Brush& brush) const;

    FIELD(engine::Vector2, neck);  // from the middle of the head, in units of the drawings: it turns there
    FIELD(float, breath);          // so far the shoulders rise
    FIELD(float, breathSeconds, 4.f);   // in and out
    FIELD(float, changeSeconds, 0.2f);  // from one face to the next

    std::vector<HeadPiece> before_, now_;
    float changed_ = 1;  // the part of the way from the one to the other
    HeadMove bearing_;
    engine::Tween changing_, moving_;
    size_t gestures_ = 0;
    float breathed_ = 0;  // seconds
};

}  // namespace Vellmoor
