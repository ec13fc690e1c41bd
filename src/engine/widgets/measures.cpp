/*
 * Turns anchors, lengths and margins into text and back. Each Read() builds its result apart and
 * sets `place` only when the whole text is understood; otherwise it returns false and leaves
 * `place` as it was.
 */
#include "engine/widgets/measures.h"

#include <optional>
#include <vector>

#include "base/numbers.h"
#include "base/utf8.h"

namespace Vellmoor::engine {

namespace {

std::vector<std::string> Words(std::string_view text) {
    std::vector<std::string> words = Split(text, " ");
    // Several spaces in a row leave empty pieces, which would be taken for unknown words.
    std::erase(words, "");
    return words;
}

// One word that is no number spoils the whole, but an empty text gives an empty list, not nullopt.
std::optional<std::vector<float>> Numbers(std::string_view text) {
    std::vector<float> numbers;
    for (const auto& word : Words(text)) {
        auto number = ParseReal(word);
        if (!number) return std::nullopt;
        numbers.push_back(static_cast<float>(*number));
    }
    return numbers;
}

std::string Joined(std::initializer_list<float> numbers) {
    std::string text;
    for (float number : numbers) {
        if (!text.empty()) text += ' ';
        AppendText(text, number);
    }
    return text;
}

// Each side word sets one axis and leaves the other, which starts at the center: "top wide" gives
// low 0 1 and high 1 1. "fill" sets both axes, so it undoes the words before it. "center" is
// accepted and changes nothing.
bool Apply(std::string_view word, Anchors& anchors) {
    if (word == "left")
        anchors.low.x = anchors.high.x = 0;
    else if (word == "right")
        anchors.low.x = anchors.high.x = 1;
    else if (word == "bottom")
        anchors.low.y = anchors.high.y = 0;
    else if (word == "top")
        anchors.low.y = anchors.high.y = 1;
    else if (word == "wide")
        anchors.low.x = 0, anchors.high.x = 1;
    else if (word == "tall")
        anchors.low.y = 0, anchors.high.y = 1;
    else if (word == "fill")
        anchors = Anchors::Fill();
    else if (word != "center")
        return false;
    return true;
}

}  // namespace

std::string Anchors::ToText() const {
    // Unset anchors become an empty text, which Read() takes as unset again. "top left" comes out
    // as "0 1 0 1".
    return given ? Joined({low.x, low.y, high.x, high.y}) : "";
}

bool Anchors::Read(std::string_view text, Anchors& place) {
    Anchors anchors;
    anchors.given = !Words(text).empty();
    if (auto numbers = Numbers(text); numbers && numbers->size() == 4) {
        anchors.low = {(*numbers)[0], (*numbers)[1]};
        anchors.high = {(*numbers)[2], (*numbers)[3]};
    } else if (numbers && numbers->size() == 2) {
        anchors.low = anchors.high = {(*numbers)[0], (*numbers)[1]};
    } else {
        // Three numbers end up here too and are refused, as no word matches them. An empty text
        // passes through with nothing applied.
        for (const auto& word : Words(text)) {
            if (!Apply(word, anchors)) return false;
        }
    }
    place = anchors;
    return true;
}

std::string Length::ToText() const {
    return IsAuto() ? "auto" : Vellmoor::ToText(units);
}

bool Length::Read(std::string_view text, Length& place) {
    auto number = ParseReal(text);
    // A negative number is refused because negative units mean "auto" inside.
    if (text != "auto" && (!number || *number < 0)) return false;
    place = number ? Length(static_cast<float>(*number)) : Length();
    return true;
}

std::string Margins::ToText() const {
    return Joined({left, bottom, right, top});
}

bool Margins::Read(std::string_view text, Margins& place) {
    auto numbers = Numbers(text);
    if (!numbers) return false;
    const auto& n = *numbers;
    // "40 20" gives left 40, bottom 20, right 40, top 20. An empty text has no numbers and is
    // refused, unlike with anchors.
    if (n.size() == 1)
        place = {n[0], n[0], n[0], n[0]};
    else if (n.size() == 2)
        place = {n[0], n[1], n[0], n[1]};
    else if (n.size() == 4)
        place = {n[0], n[1], n[2], n[3]};
    else
        return false;
    return true;
}

}  // namespace Vellmoor::engine
