#include "story/talks/talks.h"

#include <algorithm>
#include <array>
#include <functional>

#include "app/core/systems/zr_game_system_manager.h"
#include "base/lines.h"
#include "base/random.h"
#include "base/utf8.h"
#include "game/random_element_sets.h"
#include "game/tables/element_sets.h"
#include "role/condition/out_of_bed.h"
#include "role/records/role_relation_table_sp.h"
#include "role/records/role_sp.h"
#include "role/records/role_state_machine_sp.h"
#include "role/relations/relations.h"
#include "role/relations/shared_stories.h"
#include "role/tables/role_structure_table.h"
#include "role/xiake_system.h"
#include "script/conditions.h"
#include "script/script_values.h"
#include "story/scenes/spoken.h"
#include "story/tables/role_talk_table.h"
#include "story/talks/talk_scenes.h"
#include "world/calendar.h"

namespace Vellmoor {

namespace {

using TalkRow = Row<RoleTalkTable>;

std::vector<TalkRow> TalksOn(std::string_view topic) {
    return ConfigTable::GetWhere<RoleTalkTable>(
        [topic](const RoleTalkTable& talk) { return talk.topic == topic; });
}

LastTimes::Last LastTime(std::string_view talk) {
    return LastTimes::Talks().Of(talk);
}

bool IsDoing(RoleSP& speaker, const Text& states) {
    if (states.empty()) return true;
    auto machine = speaker.RoleStateMachine.Find();
    return machine && std::ranges::count(Split(states, "\n"), std::string(machine->CurrentStateKey())) > 0;
}

// Who is no member speaks of his own home.
bool HasBeenHere(const RoleSP& speaker, int days) {
    return Today() - speaker.JoinedOn >= days;
}

bool HasSaidBefore(const RoleSP& speaker, const RoleTalkTable& talk) {
    if (talk.after.empty()) return true;
    auto before = LastTime(talk.after);
    return before.day > 0 && before.from == speaker.Key.Get() && Today() - before.day >= talk.afterDays;
}

bool IsAboutSomebody(const RoleTalkTable& talk) {
    return !talk.other.empty() || !talk.story.empty() || !talk.tie.empty();
}

bool IsTiedTo(const RoleSP& speaker, const RoleSP& other, const Text& tie) {
    if (tie.empty()) return true;
    auto relation = XiaKeExtension::GetRelationTable(speaker, other.Key);
    return relation && XiaKeExtension::CheackIsRalationShipType(*relation, tie);
}

bool IsInTheMiddleOf(const Text& story, const RoleSP& speaker, const RoleSP& other) {
    return story.empty() || std::ranges::any_of(Lines(story), [&](const std::string& line) {
               auto [begunBy, next] = CutAt(line, ':');
               return begunBy == "0" ? SharedStories::IsNext(speaker, other, next)
                                     : SharedStories::IsNext(other, speaker, next);
           });
}

// The player speaks for himself. Who is at work can't join in, unless a scene has brought the two together.
std::vector<Shared<RoleSP>> Others(const Shared<RoleSP>& speaker, const RoleTalkTable& talk) {
    auto others = System<XiaKeSystem>().GetXiaKeMembers();
    bool mustBeHere = talk.topic.empty() && LetsOtherSpeak(talk);
    std::erase_if(others, [&](const Shared<RoleSP>& other) {
        bool isAway = mustBeHere && other->BehaviorStateValue == XiaKeBehaviorState::Working;
        return other == speaker || other->RoleCtrlValue == RoleControlType::UserRole || isAway ||
               !HasBeenHere(*other, talk.daysHere) || !IsTiedTo(*speaker, *other, talk.tie) ||
               !IsInTheMiddleOf(talk.story, *speaker, *other) || !ConditionsHold(talk.other, other);
    });
    return others;
}

bool SuitsTheTwo(const Shared<RoleSP>& speaker, const RoleTalkTable& talk) {
    return std::ranges::all_of(Lines(talk.between), [&](const std::string& set) {
        return ConditionsHold(ElementSets::GetElementSetsStrValue(set), speaker);
    });
}

// All talks of a topic, such as thanks, or a single one: the greater the moment, the worse is its copy.
bool BelongsToWhoSaidIt(std::string_view topicOrTalk) {
    return std::ranges::count(Lines(ElementSets::GetElementSetsStrValue("谁说的归谁")), topicOrTalk) > 0;
}

bool IsSomebodyElses(const RoleSP& speaker, const RoleTalkTable& talk) {
    auto last = LastTime(talk.key);
    return last.day > 0 && last.from != speaker.Key.Get() && BelongsToWhoSaidIt(talk.key) &&
           System<XiaKeSystem>().HasXiaKeMember(last.from);
}

bool Fits(const Shared<RoleSP>& speaker, const RoleTalkTable& talk) {
    return IsDoing(*speaker, talk.states) && HasBeenHere(*speaker, talk.daysHere) &&
           HasSaidBefore(*speaker, talk) && !IsSomebodyElses(*speaker, talk) &&
           ConditionsHold(talk.conditions, speaker) && SuitsTheTwo(speaker, talk) &&
           (!IsAboutSomebody(talk) || !Others(speaker, talk).empty());
}

constexpr char anyChapter[] = "章回";

// One story at a time is enough for an evening.
bool IsTimeForChapter() {
    constexpr int period = 10;
    int last = LastTime(anyChapter).day;
    return last == 0 || Today() - last >= period;
}

bool HasRested(const RoleTalkTable& talk) {
    auto last = LastTime(talk.key);
    return last.day == 0 || (talk.rest > 0 && Today() - last.day >= talk.rest);
}

bool MustBeSaid(const RoleTalkTable& talk) {
    return talk.chapter || talk.urgency > 0;
}

int UrgencyOf(const RoleTalkTable& talk, bool isTimeForChapter) {
    if (!MustBeSaid(talk) || !HasRested(talk)) return 0;
    return talk.chapter && isTimeForChapter ? std::max(1, talk.urgency) : talk.urgency;
}

// Of several that can't wait, the one that has waited longest.
TalkRow MostUrgent(const std::vector<TalkRow>& talks) {
    bool isTimeForChapter = IsTimeForChapter();
    auto urgency = [&](const TalkRow& talk) { return UrgencyOf(*talk, isTimeForChapter); };
    auto most = std::ranges::max_element(
        talks, {}, [&](const TalkRow& talk) { return std::pair(urgency(talk), -LastTime(talk->key).day); });
    return most != talks.end() && urgency(*most) > 0 ? *most : nullptr;
}

// What he says of what he is doing answers the player, who has just asked about it. For a season.
bool IsFreshAnswer(const RoleTalkTable& talk) {
    constexpr int season = 90;
    if (talk.states.empty()) return false;
    auto last = LastTime(talk.key);
    return last.day == 0 || Today() - last.day >= season;
}

// By his character, or since nobody else has that name or that past.
bool IsInVoiceOfHis(const RoleTalkTable& talk) {
    constexpr std::array own{"CDTHasRoleTalent:", "CDTRoleKeyIs:", "CDTRoleTemplateKeyIs:"};
    return std::ranges::any_of(Lines(talk.conditions), [&](const std::string& condition) {
        return std::ranges::any_of(own, [&](const char* sign) { return condition.starts_with(sign); });
    });
}

// Then comes what only his character would say, by which he is known with closed eyes, and seldom what
// anybody says.
int WeightOf(const RoleTalkTable& talk) {
    constexpr int own = 6, voice = 40, goingOnNow = 100;
    if (!talk.story.empty()) return goingOnNow;
    if (IsInVoiceOfHis(talk)) return voice;
    bool isAnybodys = talk.conditions.empty() && talk.between.empty() && talk.after.empty();
    return isAnybodys && !IsAboutSomebody(talk) ? 1 : own;
}

TalkRow LeastWorn(std::vector<TalkRow> talks) {
    std::erase_if(talks, [](const TalkRow& talk) { return MustBeSaid(*talk); });
    auto answers = talks;
    std::erase_if(answers, [](const TalkRow& talk) { return !IsFreshAnswer(*talk); });
    RandomElementSets pool("闲谈");
    for (const auto& talk : answers.empty() ? talks : answers) pool.AddElment("", talk->key, WeightOf(*talk));
    auto drawn = pool.GetLongestAgo([](const std::string& talk) { return LastTime(talk).day; });
    return drawn ? ConfigTable::Get<RoleTalkTable>(drawn->key) : nullptr;
}

void Remember(std::string_view talk, const RoleSP& speaker) {
    LastTimes::Talks().Remember(talk, Today(), speaker.Key.Get());
}

bool CanSpeak(const RoleSP& speaker) {
    auto origin = ConfigTable::Get<RoleStructureTable>(speaker.XmlRoleKey.Get());
    return !origin || !origin->HasLabel("不开口");
}

// Nobody says a word.
bool IsShown(const TalkRow& talk) {
    return talk->answers.empty() && std::ranges::all_of(Lines(talk->says), [](const std::string& line) {
               return line.starts_with("（");
           });
}

// What somebody has said belongs to him as long as he is here, and he himself rests from it for so many days.
bool IsStillInTheEar(const RoleSP& speaker, const RoleTalkTable& talk, int days) {
    auto last = LastTime(talk.key);
    if (last.from == speaker.Key.Get()) return Today() - last.day < days;
    return last.day > 0 && System<XiaKeSystem>().HasXiaKeMember(last.from);
}

// Where all is worn out, it begins again.
void KeepWhatIsHisToSay(std::vector<TalkRow>& talks, const RoleSP& speaker) {
    auto isHis = [&](const TalkRow& talk) { return !IsStillInTheEar(speaker, *talk, LastTimes::year); };
    if (std::ranges::any_of(talks, isHis)) std::erase_if(talks, std::not_fn(isHis));
}

// Who can't speak shows what he means, as far as there is something to show.
std::vector<TalkRow> PossibleTalks(const Shared<RoleSP>& speaker, std::string_view topic) {
    auto possible = TalksOn(topic);
    std::erase_if(possible, [&](const TalkRow& talk) { return !Fits(speaker, *talk); });
    if (!CanSpeak(*speaker) && std::ranges::any_of(possible, IsShown))
        std::erase_if(possible, std::not_fn(IsShown));
    if (BelongsToWhoSaidIt(topic)) KeepWhatIsHisToSay(possible, *speaker);
    return possible;
}

constexpr char hasTalked[] = "CDTHasRoleFlag:聊过";

// --- Greetings ---

constexpr char greeting[] = "招呼";

bool HasGreetedToday(const RoleSP& speaker, const std::vector<TalkRow>& greetings) {
    return std::ranges::any_of(greetings, [&](const TalkRow& talk) {
        auto last = LastTime(talk->key);
        return last.from == speaker.Key.Get() && last.day == Today();
    });
}

// He is known by the way he greets, and doesn't greet in the same way within a month. What anybody may say
// belongs to him for half a year.
bool HasGreetedSoLately(const RoleSP& speaker, const RoleTalkTable& talk) {
    constexpr int month = 30, halfAYear = 180;
    auto last = LastTime(talk.key);
    bool isWayOfHis = !talk.conditions.empty();
    if (isWayOfHis || last.from == speaker.Key.Get()) return IsStillInTheEar(speaker, talk, month);
    return last.day > 0 && Today() - last.day < halfAYear;
}

// By the words that he greeted with, of all that he could have said.
std::vector<TalkRow> GreetingsSaidSince(const RoleSP& speaker, int day) {
    auto greetings = TalksOn(greeting);
    std::erase_if(greetings, [&](const TalkRow& talk) {
        auto last = LastTime(talk->key);
        return last.from != speaker.Key.Get() || last.day < day;
    });
    return greetings;
}

bool HasGreetedWithSomethingElse(const RoleSP& speaker) {
    return std::ranges::any_of(GreetingsSaidSince(speaker, Today()),
                               [](const TalkRow& talk) { return talk->states.empty(); });
}

// He is ill, low or unpaid, and speaks of that before all else.
bool MustTellHowHeIs(const Shared<RoleSP>& speaker) {
    auto urgent = MostUrgent(PossibleTalks(speaker, ""));
    return urgent && !urgent->states.empty();
}

// What only somebody like him would say comes first. Once he has said it all, he takes up what anybody may
// say, before he begins again with what is longest ago.
void BeginWithHisWays(std::vector<TalkRow>& greetings) {
    auto isHisAndNew = [](const TalkRow& talk) {
        bool isNew = !talk->conditions.empty() && LastTime(talk->key).day == 0;
        return !MustBeSaid(*talk) && (isNew || IsFreshAnswer(*talk));
    };
    if (std::ranges::any_of(greetings, isHisAndNew)) std::erase_if(greetings, std::not_fn(isHisAndNew));
}

}  // namespace

std::optional<Talk> NextTalk(const Shared<RoleSP>& speaker, std::string_view topic) {
    auto possible = PossibleTalks(speaker, topic);
    auto talk = MostUrgent(possible);
    if (!talk) talk = LeastWorn(possible);
    if (!talk) return std::nullopt;
    Remember(talk->key, *speaker);
    if (talk->chapter) Remember(anyChapter, *speaker);
    auto others = IsAboutSomebody(*talk) ? Others(speaker, *talk) : std::vector<Shared<RoleSP>>();
    return Talk{talk, speaker, others.empty() ? nullptr : SharedRandom().Element(others)};
}

bool HasSomethingNewToSay(const Shared<RoleSP>& speaker, std::string_view topic, int days) {
    return std::ranges::any_of(PossibleTalks(speaker, topic), [days](const TalkRow& talk) {
        return LastTimes::Talks().HasRested(talk->key, days, Today());
    });
}

std::string TopicWithNews(const Shared<RoleSP>& speaker, std::string_view topics, int days) {
    auto several = Split(topics, "&");
    return *std::find_if(several.begin(), several.end() - 1, [&](const std::string& topic) {
        return HasSomethingNewToSay(speaker, topic, days);
    });
}

std::string NextGreeting(const Shared<RoleSP>& speaker) {
    auto possible = PossibleTalks(speaker, greeting);
    if (HasGreetedToday(*speaker, possible)) return "";
    bool hasNothingElseOnHisMind = !IsOutOfBed(speaker) || MustTellHowHeIs(speaker);
    std::erase_if(possible, [&](const TalkRow& talk) {
        return (hasNothingElseOnHisMind && talk->states.empty()) || HasGreetedSoLately(*speaker, *talk);
    });
    auto talk = MostUrgent(possible);
    if (!talk) {
        BeginWithHisWays(possible);
        talk = LeastWorn(possible);
    }
    if (!talk) return "";
    Remember(talk->key, *speaker);
    return InHisWords(talk->says, *speaker);
}

std::vector<std::string> ChaptersTold(const Shared<RoleSP>& speaker) {
    auto chapters = ConfigTable::GetAll<RoleTalkTable>();
    std::erase_if(chapters, [&](const TalkRow& talk) {
        return !talk->chapter || LastTime(talk->key).from != speaker->Key.Get();
    });
    std::ranges::sort(chapters, {}, [](const TalkRow& talk) { return LastTime(talk->key).day; });
    std::vector<std::string> told;
    for (const auto& chapter : chapters) {
        auto thoughts = Lines(chapter->says);
        for (auto& thought : thoughts) thought = Spoken::Read(thought).words;
        told.push_back(InHisWords(Join(thoughts, "\n"), *speaker));
    }
    return told;
}

bool IsBusyWithIt(const Shared<RoleSP>& speaker) {
    constexpr int lastVisit = 15;
    return !GreetingsSaidSince(*speaker, std::max(1, Today() - lastVisit)).empty() &&
           TellsWhatHeDoes(speaker) && !CannotWait(speaker, greeting);
}

bool TellsWhatHeDoes(const Shared<RoleSP>& speaker) {
    if (ConditionsHold(hasTalked, speaker) || HasGreetedWithSomethingElse(*speaker)) return false;
    auto possible = PossibleTalks(speaker, "");
    if (auto urgent = MostUrgent(possible)) return !urgent->states.empty();
    return std::ranges::any_of(
        possible, [](const TalkRow& talk) { return !MustBeSaid(*talk) && IsFreshAnswer(*talk); });
}

bool CannotWait(const Shared<RoleSP>& speaker, std::string_view topic) {
    return MostUrgent(PossibleTalks(speaker, topic)) != nullptr;
}

// People of the world tell their stories otherwise, and nobody tells two in ten days.
bool HasNewsToTell(const Shared<RoleSP>& speaker, bool mayTellOfHisLife) {
    if (!System<XiaKeSystem>().HasXiaKeMember(speaker->Key) || ConditionsHold(hasTalked, speaker))
        return false;

    bool isTimeForChapter = mayTellOfHisLife && IsTimeForChapter();
    return CanSpeak(*speaker) &&
           std::ranges::any_of(TalksOn(""), [&](const TalkRow& talk) {
               return UrgencyOf(*talk, isTimeForChapter) > 0 && Fits(speaker, *talk);
           });
}

}  // namespace Vellmoor
