// How the player reads about a hero's day. An event has one text for everybody, or lines for those who take
// part: "0:" for the hero, "1:" to "3:" for the others. Names stand there as [name@1], and what changed
// hands, fell to pieces or came to light as [item], [building] and [trait].
#pragma once

#include <string>
#include <string_view>

namespace Vellmoor {

class Participants;

// What operations of the event leave for the text.
struct ToldDetails {
    std::string article, building, trait;
    int sponsorText = 0;  // which text is the hero's
};
// Of the event under way.
ToldDetails& DetailsToTell();

std::string TellEvent(std::string_view description, int text, const Participants& participants);

}  // namespace Vellmoor
