/*
 * Answers what scenes ask while nobody looks, so that a story can run on. Reader gathers the
 * answers and menu actions that a scene offers, and its routine picks one every few frames through
 * GameAVGSystem; people, contests and fights are settled at once by their own handlers. What he
 * has tried is remembered until the scene closes, so new ways come before old ones. All this lasts
 * as long as the UnseenScenes object does.
 */
#include "round/developers/unseen_scenes.h"

#include <algorithm>
#include <set>

#include "adventure/tables/story_event_construction.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "battle/field/watch_battle.h"
#include "engine/loop/routine.h"
#include "role/pick_roles.h"
#include "role/records/role_sp.h"
#include "round/developers/fit_people.h"
#include "round/developers/meanwhile.h"
#include "script/script_names.h"
#include "sect/spending_points.h"
#include "story/com_competition_system.h"
#include "story/game_avg_system.h"
#include "story/scenes/hand_in.h"
#include "story/scenes/scene_view.h"
#include "story/scenes/scene_windows.h"
#include "story/story_requests.h"
#include "story/tables/competition_table.h"

namespace Vellmoor {

namespace {

using Roles = std::vector<Shared<RoleSP>>;

// Where nobody looks, nothing waits to be read. Nobody will go on with this game either.
using Pages =
    Unseen<OpenScene, DisplayBackground, DisplayRoleHead, HideRoleHead, DisplayDialogue, HideDialogue,
           DisplayDesc, HideDesc, ReadNoMore, HideForeground, SimpleSelectRole, WatchBattle, SaveGame>;

// Windows in which he does nothing: they are closed without an answer.
template <Request... R>
struct Closed : Meanwhile<R>... {
    // One base for each request type, whose handler leaves the reply untouched.
    Closed() : Meanwhile<R>([](const R&, const ReplyTo<R>&) {})... {}
};
using Counters =
    Closed<CustomSelectXiaKe, PickArticle, HandInArticles, LearnSkillFrom, TradeWith, Manufacture>;

// Looks at the scene's own script only, not at scenes that follow from it. A key without a row
// counts as no fight.
bool LeadsToFight(std::string_view scene) {
    auto row = ConfigTable::Get<StoryEventConstruction>(scene);
    return row && row->scripts.find("AVGBattle") != std::string::npos;
}

// The others are listed by what the scene asks for, the best first.
Roles Send(const PickRoles& asked) {
    bool isAboutStrength = asked.infoScript == "A武力";
    if (isAboutStrength) return FittestOf(asked.selectRoles, asked.maxSelectCount);
    auto roles = asked.selectRoles;
    // The smaller number keeps resize from filling up with empty roles: two people for three
    // places stay two.
    roles.resize(std::min(roles.size(), static_cast<size_t>(asked.maxSelectCount)));
    return roles;
}

// Whoever has the best chance, in what he is best at. Gives what follows.
std::string Compete(const OpenSceneCompetition& asked) {
    auto& contest = System<ComCompetitionSystem>();
    std::string best;
    std::shared_ptr<ComCompetitionData> player;
    for (const auto& offered : asked.rounds) {
        const auto* round = contest.GetRound(offered.key);
        if (round == nullptr) continue;
        for (const auto& each : round->ComCompetitionDataList) {
            // Only a better chance replaces the one found, so of 40, 55 and 55 the first 55 stays.
            // The round's key and the player change together, as the contest is held in his round.
            if (player && each->winPro <= player->winPro) continue;
            best = offered.key;
            player = each;
        }
    }
    auto role = player ? FindRole(player->ownerKey) : nullptr;
    // Leaves before the contest is touched, whether no round offered a player or his key belongs
    // to no role.
    if (!role) return "";
    contest.SelectCompetition(best);
    contest.RollDicData(*player, *role);
    // Fetched before Reset, because it is read from the current round.
    auto next = contest.CurrentRound()->NextStoryKey();
    contest.Reset();
    return next;
}

}  // namespace

class UnseenScenes::Reader {
  public:
    // The routine starts with the last field, when lists and handlers are already there. Move
    // answering_ further up and it would start before them.
    explicit Reader(Likes likes) : likes_(likes), answering_(engine::StartRoutine(Answer())) {}
    // Stopped before the fields go, since the routine works on them. It and the handlers hold
    // this, which is why a Reader can't be copied.
    ~Reader() { answering_.Stop(); }
    Reader(const Reader&) = delete;

  private:
    // Whom or what an answer needs is picked meanwhile. Where that fails, all answers still stand there.
    engine::Routine Answer() {
        constexpr int framesToDecide = 5;
        for (;;) {
            // Answers arrive one request at a time. The pause lets a scene put forward more than
            // its first before he decides.
            for (int i = 0; i < framesToDecide; ++i) co_await engine::NextFrame();
            // A menu goes first; answers wait until no actions are left.
            if (!actions_.empty())
                ChooseAction();
            else if (!answers_.empty())
                ChooseAnswer();
        }
    }

    // The last one leads away from there.
    void ChooseAction() {
        // Taken out before anything is executed: a new menu that the action brings up lands in the
        // empty field and isn't lost.
        auto actions = std::exchange(actions_, {});
        auto isNew = [this](const auto& item) { return item.isEnabled && !tried_.contains(item.action); };
        auto chosen = std::ranges::find_if(actions, isNew);
        // Nothing new and enabled is left, so he takes the last. There is one, as Answer calls
        // this only when the list isn't empty.
        if (chosen == actions.end()) --chosen;
        tried_.insert(chosen->action);
        System<GameAVGSystem>().ExecuteInteractionMenuAction(chosen->action);
    }

    void ChooseAnswer() {
        auto isNew = [this](const auto& answer) { return !tried_.contains(answer.key); };
        auto isWanted = [&](const auto& answer) {
            return isNew(answer) && likes_ == Likes::Fights && LeadsToFight(answer.key);
        };
        // Three tries: an untried answer that leads to a fight, then the first untried, then the
        // last of all. Of a, b and c, with a tried and c leading to a fight, he takes c if he
        // likes fights, and b otherwise.
        auto chosen = std::ranges::find_if(answers_, isWanted);
        if (chosen == answers_.end()) chosen = std::ranges::find_if(answers_, isNew);
        if (chosen == answers_.end()) --chosen;
        // The answers aren't cleared here; ClearSelectItems or the end of the scene does that. If
        // they still stand next time, this mark makes him try another.
        tried_.insert(chosen->key);
        System<GameAVGSystem>().Choose(*chosen);
    }

    void Offer(const AddSelectItem& answer) {
        // A cost of 0 or less is free. What he can't pay, what is disabled and what has no key
        // stays out of the list, so ChooseAnswer needn't ask again.
        bool isPaid = answer.cost <= 0 || HasInteractionPoints(answer.cost);
        if (answer.isEnabled && !answer.key.empty() && isPaid) answers_.push_back(answer);
    }

    // Only here is tried_ emptied. ClearSelectItems leaves it alone, so a question that comes back
    // within the scene finds its old answers marked.
    void Forget() {
        answers_.clear();
        actions_.clear();
        tried_.clear();
    }

    Likes likes_;
    std::vector<AddSelectItem> answers_;
    std::vector<OfferActions::Item> actions_;
    std::set<std::string, std::less<>> tried_;  // in this scene

    Pages pages_;
    Counters counters_;
    Meanwhile<AddSelectItem> offer_{[this](const AddSelectItem& answer) { Offer(answer); }};
    Meanwhile<ClearSelectItems> clear_{[this](const ClearSelectItems&) { answers_.clear(); }};
    Meanwhile<OfferActions> menu_{[this](const OfferActions& menu) { actions_ = menu.items; }};
    Meanwhile<HideActions> hide_{[this](const HideActions&) { actions_.clear(); }};
    Meanwhile<CloseScene> close_{[this](const CloseScene&) { Forget(); }};
    Meanwhile<PickRoles> pick_{&Send};
    Meanwhile<OpenSceneCompetition> contest_{&Compete};
    // Nobody fights whom he can't beat, unless he is cornered.
    Meanwhile<DisplaySceneBattle> fight_{[](const DisplaySceneBattle& fight) {
        // Equal strength is enough: 100 against 100 is fought, 99 against 100 only where there is
        // no retreat.
        return !fight.canRetreat || fight.ourStrength >= fight.theirStrength;
    }};
    engine::RoutineHandle answering_;
};

UnseenScenes::UnseenScenes(Likes likes) : reader_(std::make_unique<Reader>(likes)) {}
// Stands here because unique_ptr can only destroy a Reader whose class is complete, and the header
// merely declares it.
UnseenScenes::~UnseenScenes() = default;

}  // namespace Vellmoor
