// Chooses what somebody says when the player stops by. Nothing is said again before everything else that fits
// has been said, by whomever.
//     if (auto talk = NextTalk(role)) Play(*talk);
#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "persist/tables/row_type.h"
#include "role/memory/last_times.h"

namespace Vellmoor {

class RoleSP;
class RoleTalkTable;

struct Talk {
    Row<RoleTalkTable> row;
    Shared<RoleSP> speaker;
    Shared<RoleSP> other;  // whom it is about; perhaps nobody
};

// It counts as said. Empty when nothing fits.
std::optional<Talk> NextTalk(const Shared<RoleSP>& speaker, std::string_view topic = "");

// Whether there is something to say then that nobody has said for so many days. What was heard from one pair
// sounds false from another.
bool HasSomethingNewToSay(const Shared<RoleSP>& speaker, std::string_view topic, int days = LastTimes::year);

// Of several topics, 酒&茶&不说话, the first in which there is something like that; else the last one.
std::string TopicWithNews(const Shared<RoleSP>& speaker, std::string_view topics, int days = LastTimes::year);

// What he says when he is touched, before he is asked anything. Nobody greets as another one in the sect
// does, nor twice a day: then it is empty.
std::string NextGreeting(const Shared<RoleSP>& speaker);

// Whether he is so busy with something that he would tell of it, and doesn't look up to greet. Every second
// time he does.
bool IsBusyWithIt(const Shared<RoleSP>& speaker);

// What he has told of his own life, in his words: a chapter each, the first one first.
std::vector<std::string> ChaptersTold(const Shared<RoleSP>& speaker);

// Whether he would speak of what he is doing, so that the player may ask about it: not where he has just
// greeted with something else.
bool TellsWhatHeDoes(const Shared<RoleSP>& speaker);

// Whether he has something urgent to say then.
bool CannotWait(const Shared<RoleSP>& speaker, std::string_view topic);

// Whether he has something on his mind that the player would be sorry to miss. Where somebody else will tell
// of his life, his own waits for another day.
bool HasNewsToTell(const Shared<RoleSP>& speaker, bool mayTellOfHisLife = true);

}  // namespace Vellmoor
