// How somebody looks below his portrait: which clothes go with those that the portrait shows, and in which
// pose he is seen while he does something. And how he moves his head as he speaks. It all stands in
// content/people.xml.
#pragma once

#include <functional>

#include "avatar/head_avata_data.h"

namespace Vellmoor {

class Clothes {
  public:
    static constexpr XmlForm xmlForm{.attributes = true};

    FIELD_AS("with", Text, with);  // the body of the portrait, such as "C3"
    FIELD(Text, cut);
    FIELD(Text, robe);
    FIELD(Text, border);
    FIELD(Text, inner);
};

class PoseRule {
  public:
    static constexpr XmlForm xmlForm{.attributes = true};

    FIELD(Text, name);                             // of its drawings
    FIELD_AS("while", std::vector<Text>, during);  // states and jobs
    FIELD_AS("with", std::vector<Text>, weapons);  // that he fights with so, rows of WuXueFeatureTable
    FIELD(float, nod);                             // how far the head has sunk, in degrees
    FIELD(bool, eyesShut);
};

// What is seen of a weapon on the field, and how one strikes with it.
class ArmsRule {
  public:
    static constexpr XmlForm xmlForm{.attributes = true};

    FIELD_AS("with", std::vector<Text>, weapons);  // rows of WuXueFeatureTable
    FIELD(Text, strikes);                          // the move of a fighter
    FIELD(std::vector<Text>, drawings);  // one for each moment of it; of the first one at all other times
    FIELD(bool, inLeftHand);
};

// Whoever has no face of his own in a fight has that of his kind.
class ModelRule {
  public:
    static constexpr XmlForm xmlForm{.attributes = true};

    FIELD(Text, name);  // the `fixBattleModel` of role templates, or that of a school's disciples
    FIELD(Text, portrait);
};

// How somebody holds his head, in units of the drawings and in degrees. All 0 is at rest.
class HeadMove {
  public:
    static constexpr XmlForm xmlForm{.attributes = true};

    FIELD(float, seconds);  // until he holds it so
    FIELD(float, rise);
    FIELD(float, turn);  // to where he looks
    FIELD(float, lean);  // to the same side
};

class HeadGesture {
  public:
    static constexpr XmlForm xmlForm{.attributes = true};

    FIELD(Text, face);    // a row of face_table; none is calm
    FIELD(bool, blinks);  // as it begins
    FIELD_AS("move", std::vector<HeadMove>, moves);
};

class PeopleLooks {
  public:
    static constexpr XmlForm xmlForm{.attributes = true};

    FIELD(std::vector<Clothes>, clothes);
    FIELD_AS("pose", std::vector<PoseRule>, poses);
    FIELD_AS("arms", std::vector<ArmsRule>, arms);
    FIELD_AS("model", std::vector<ModelRule>, models);
    FIELD_AS("gesture", std::vector<HeadGesture>, gestures);

    // Read when it is first needed.
    static const PeopleLooks& Instance();
    // By the portrait as roles keep it. The first ones for faces that are ready-made pictures.
    const Clothes& ClothesWith(std::string_view portrait) const;
    const Clothes& ClothesNamed(std::string_view name) const;
    // The first pose where nothing else is said.
    const PoseRule& PoseDuring(const Text& activity) const;
    const PoseRule& PoseNamed(const Text& name) const;
    const PoseRule& PoseWith(const Text& weapon) const;
    const ArmsRule& ArmsOf(const Text& weapon) const;  // those of bare hands, where nothing is said
    // Of any other name only the sex counts: with an f in it, it is a woman.
    const Text& PortraitOf(std::string_view model) const;
    // That of those with this face whose turn it is. Null where there is none.
    const HeadGesture* GestureWith(std::string_view face, size_t turn) const;

  private:
    const PoseRule& PoseThat(const std::function<bool(const PoseRule&)>& fits) const;
};

}  // namespace Vellmoor
