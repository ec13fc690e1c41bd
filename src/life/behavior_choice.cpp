#include "life/behavior_choice.h"

#include <algorithm>
#include <array>
#include <unordered_set>

#include "app/core/systems/zr_game_system_manager.h"
#include "base/lines.h"
#include "base/utf8.h"
#include "game/config/game_screen_play_config.h"
#include "game/config/running_config.h"
#include "game/random_element_sets.h"
#include "life/participants.h"
#include "log/game_debug.h"
#include "role/attributes/trigger_machine.h"
#include "role/attributes/xia_ke_attribute.h"
#include "role/memory/behavior_reports.h"
#include "role/memory/last_times.h"
#include "role/records/role_sp.h"
#include "role/records/xia_ke_behavior_report.h"
#include "role/relations/shared_stories.h"
#include "role/tables/behavior_event_table.h"
#include "role/tables/behavior_filtrate_table.h"
#include "role/tables/role_trait.h"
#include "role/traits/traits.h"
#include "script/conditions.h"
#include "work/inclination.h"
#include "world/calendar.h"

namespace Vellmoor {

namespace {

using Role = Shared<RoleSP>;
using Roles = std::vector<Role>;
using Filter = BehaviorFiltrateTable;

constexpr char anybody[] = "Random";

bool IsGod(const RoleSP& role) {
    return role.RoleGodValue.Get() != RoleGodType::None;
}

// --- One level: what may come next is weighed, and drawn until something fits ---

template <class Row, class Fits>
std::string Draw(RandomElementSets pool, const Role& sponsor, Fits fits) {
    Inclination inclination(sponsor);
    for (const auto& element : pool.randomElenmentSets()) {
        if (auto row = ConfigTable::Get<Row>(element->key)) inclination.Weigh(element, *row);
    }

    while (auto element = pool.PopupElement()) {
        auto row = ConfigTable::Get<Row>(element->key);
        if (!row) {
            GameDebug::LogWarning("行为筛选表中不存在行为：" + element->key);
        } else if (ConditionsHold(row->conditionScripts, sponsor) && fits(*row)) {
            return element->key;
        }
    }
    return "";
}

template <class Row>
std::string Draw(RandomElementSets pool, const Role& sponsor) {
    return Draw<Row>(std::move(pool), sponsor, [](const Row&) { return true; });
}

RandomElementSets WhatFollows(const std::string& key) {
    auto row = ConfigTable::Get<Filter>(key);
    if (!row) GameDebug::LogError("没有对应的行为筛选项：" + key);
    return RandomElementSets::CreateRandomElementSetsForStr(row ? row->relationSets : "", "default");
}

// --- Who takes part ---

// With anybody the first one is as good as all others: they come in random order.
bool AddPartner(Participants& participants, const Text& condition, Roles& candidates) {
    for (const auto& candidate : candidates) {
        participants.AddMember(candidate);
        if (condition == anybody || JudgeConditionList(CreateConditionList(condition, '\n'))) {
            std::erase(candidates, Role(candidate));
            return true;
        }
        participants.RemoveLastMember();
    }
    return false;
}

// Their places are filled from the first on, and one that stays empty spoils it.
bool FindPartners(const Filter& row, Participants& participants, Roles candidates) {
    const std::array conditions{row.memberFiltrateCondition1, row.memberFiltrateCondition2,
                                row.memberFiltrateCondition3};
    for (const auto& condition : conditions) {
        if (condition.empty() || !AddPartner(participants, condition, candidates)) break;
    }
    auto wanted = std::ranges::count_if(conditions, [](const Text& each) { return !each.empty(); });
    if (std::ssize(participants.Members()) == wanted) return true;
    participants.RemoveMembers();
    return false;
}

// --- The way down ---

struct Mood {
    XiaKeBehavior type = XiaKeBehavior::Common;
    std::string key;
};

Mood ChooseMood(const Role& sponsor) {
    const auto* scenario = GetCurrentGameScreenPlayConfig();
    if (scenario == nullptr) return {};
    const auto& moods = IsGod(*sponsor) ? scenario->GodBaseBehaviorConfig : scenario->XiaKeBaseBehaviorConfig;
    RandomElementSets pool("default");
    for (const auto& mood : moods) pool.AddElment("", mood.key, mood.weight);
    auto key = Draw<Filter>(std::move(pool), sponsor);
    for (const auto& mood : moods) {
        if (mood.key == key) return {mood.type, key};
    }
    return {};
}

// Who can't stop talking doesn't sit there for an afternoon and say four words.
bool IsUnlike(const RoleSP& role, const std::string& event) {
    return std::ranges::any_of(XiaKeExtension::GetRoleTraits(role), [&](const auto& trait) {
        auto row = XiaKeExtension::TraitData(*trait);
        return row && std::ranges::count(Lines(row->unlike), event) > 0;
    });
}

bool SuitsAll(const std::string& event, const Participants& participants) {
    return !IsUnlike(*participants.Sponsor(), event) &&
           std::ranges::none_of(participants.Members(),
                                [&](const Role& member) { return IsUnlike(*member, event); });
}

// Between two whose story is still under way none other begins, and none that others had this year.
bool MayBegin(const BehaviorEventTable& event, const Participants& participants) {
    if (event.next.empty()) return true;
    const auto& members = participants.Members();
    return !members.empty() && !SharedStories::IsUnderWay(*participants.Sponsor(), *members[0]) &&
           LastTimes::Lived().HasRested(event.key, LastTimes::year, Today());
}

void Remember(const std::string& event, const Participants& participants) {
    LastTimes::Lived().Remember(event, Today());
    const auto& members = participants.Members();
    if (members.empty()) return;
    SharedStories::LeaveOpen(*participants.Sponsor(), *members[0],
                             *ConfigTable::Get<BehaviorEventTable>(event), Today());
}

std::string PictureOf(const std::string& event) {
    auto row = ConfigTable::Get<BehaviorEventTable>(event);
    return row ? std::string(row->picture) : "";
}

struct Diary {
    std::unordered_set<std::string> events;
    std::unordered_set<std::string> pictures;  // above its last pages
};

Diary DiaryOf(const RoleSP& role) {
    constexpr int stillSeen = 20;  // days
    Diary diary;
    for (const auto& report : role.BehaviorReportList) diary.events.insert(report->Event.Get());
    for (const auto& report : XiaKeExtension::ReportsSince(role, Today() - stillSeen)) {
        if (auto picture = PictureOf(report->Event.Get()); !picture.empty()) diary.pictures.insert(picture);
    }
    return diary;
}

constexpr int anything = -1;

// How new something has to be.
struct Newness {
    int days;
    bool hasNewPicture = false;
};

// What of it nobody has done for so many days, and he himself not as far back as his diary goes.
RandomElementSets Rested(RandomElementSets events, const Diary& diary, const Newness& wanted) {
    auto lived = LastTimes::Lived();
    int today = Today();
    events.RemoveIf([&](const std::string& event) {
        return !lived.HasRested(event, wanted.days, today) ||
               (wanted.days != anything && diary.events.contains(event)) ||
               (wanted.hasNewPicture && diary.pictures.contains(PictureOf(event)));
    });
    return events;
}

std::string DrawEvent(RandomElementSets events, const Participants& participants) {
    return Draw<BehaviorEventTable>(
        std::move(events), participants.Sponsor(), [&](const BehaviorEventTable& event) {
            return MayBegin(event, participants) && SuitsAll(event.key, participants);
        });
}

// What has rested for a year, best with another picture than of late, else what has rested longest.
template <class Search>
std::string FindRested(Search search) {
    if (auto event = search(Newness{LastTimes::year, true}); !event.empty()) return event;
    for (int days : {LastTimes::year, 180, 90, 60, 40, 20, 10, 5, 0, anything}) {
        if (auto event = search(Newness{days}); !event.empty()) return event;
    }
    return "";
}

// What he has begun with one of the others and what is due by now comes before all else. Where it can't go on
// it is over.
std::string GoOnWithStory(Participants& participants, const Roles& others) {
    const auto& sponsor = participants.Sponsor();
    for (const auto& other : others) {
        auto next = SharedStories::TakeUp(*sponsor, *other, Today());
        if (next.empty()) continue;
        participants.AddMember(other);
        auto pool = RandomElementSets::CreateRandomElementSetsForStr(next, "default");
        auto event = FindRested([&](const Newness& wanted) {
            return Draw<BehaviorEventTable>(Rested(pool, Diary(), wanted), sponsor);
        });
        if (!event.empty()) return event;
        participants.RemoveLastMember();
    }
    return "";
}

// Who never spends his day like that isn't drawn into it by others either: he may be far away.
std::string ChooseEvent(const std::string& mood, Participants& participants, Roles others) {
    const auto& sponsor = participants.Sponsor();
    if (mood.empty()) return "";
    std::erase_if(
        others, [&](const Role& other) { return XiaKeExtension::XiaKeAttr(*other).IsBehaviorDisable(mood); });
    auto occasion = Draw<Filter>(WhatFollows(mood), sponsor);
    if (occasion.empty()) return "";
    auto diary = DiaryOf(*sponsor);
    std::unordered_set<std::string> lonely;  // actions for which nobody was found: nor will anybody be later
    return FindRested([&](const Newness& wanted) {
        std::string event;
        Draw<Filter>(WhatFollows(occasion), sponsor, [&](const Filter& action) {
            auto events = Rested(WhatFollows(action.key), diary, wanted);
            if (events.GetElementCount() == 0 || lonely.contains(action.key)) return false;
            if (!FindPartners(action, participants, others)) return lonely.insert(action.key), false;
            event = DrawEvent(std::move(events), participants);
            if (event.empty()) participants.RemoveMembers();
            return !event.empty();
        });
        return event;
    });
}

std::string ChooseCommonEvent(const Participants& participants) {
    const auto* scenario = GetCurrentGameScreenPlayConfig();
    if (scenario == nullptr || scenario->CommonBehaviorSets.empty()) return "";
    auto diary = DiaryOf(*participants.Sponsor());
    return FindRested([&](const Newness& wanted) {
        auto pool = RandomElementSets::CreateRandomElementSetsForElementSets(scenario->CommonBehaviorSets);
        return DrawEvent(Rested(std::move(pool), diary, wanted), participants);
    });
}

ChosenBehavior Choose(Participants& participants, const Roles& others) {
    auto mood = ChooseMood(participants.Sponsor());
    bool isFeast = mood.type == XiaKeBehavior::BirthdayParty;  // then nothing else matters
    if (auto next = isFeast ? "" : GoOnWithStory(participants, others); !next.empty())
        return {XiaKeBehavior::Social, next};
    auto event = ChooseEvent(mood.key, participants, others);
    if (event.empty()) {
        participants.RemoveMembers();  // they had no part in what happens instead
        event = ChooseCommonEvent(participants);
    }
    return {mood.type, event};
}

}  // namespace

ChosenBehavior ChooseBehavior(Participants& participants, const Roles& others) {
    auto chosen = Choose(participants, others);
    if (!chosen.event.empty()) Remember(chosen.event, participants);
    return chosen;
}

}  // namespace Vellmoor
