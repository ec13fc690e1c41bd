// What the player can answer in a scene, and what becomes of the articles that he hands over.
#include "adventure/tables/story_event_construction.h"
#include "app/core/requests/request.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "articles/article_system.h"
#include "articles/records/article_instance_sp.h"
#include "base/format.h"
#include "base/lines.h"
#include "base/utf8.h"
#include "game/leader.h"
#include "game/tables/element_sets.h"
#include "game/texts/tag_translation.h"
#include "role/records/role_sp.h"
#include "role/xiake_extension.h"
#include "script/commands/all_commands.h"
#include "script/commands/scene_arguments.h"
#include "script/commands/scene_of_line.h"
#include "script/conditions.h"
#include "sect/hallvar_system.h"
#include "sect/money/price_of_lines.h"
#include "story/com_competition_system.h"
#include "story/scenes/scene_choice.h"
#include "story/scenes/scene_memory.h"

namespace Vellmoor {

namespace {

using Article = Shared<ArticleInstanceSP>;
// What may be handed over, and of which type, with which feature or tag.
using ArticleKind = Written<"All|ArticleType|HasFeature|HasTag">;

// What it costs: nobody buys unseen.
int32_t PriceOf(std::string_view key) {
    auto scene = ConfigTable::Get<StoryEventConstruction>(key);
    // The price is read from the feedback scripts of the scene to which the choice leads. A key
    // without a row in that table costs 0.
    return scene ? LiangTakenBy(scene->feedbackScripts) : 0;
}

// Nor does anybody draw his sword without a look at the other's. Where several could go, or there are several
// ways to try it, the contest itself tells.
std::optional<int32_t> ChanceOf(std::string_view key) {
    constexpr std::string_view contest = "AVGCompetition:";
    auto scene = ConfigTable::Get<StoryEventConstruction>(key);
    auto who = WhoTakesPart();
    // A chance needs a row for the scene and exactly one who takes part; with nobody or with
    // several the choice is offered without one.
    if (!scene || who.size() != 1) return {};
    for (const auto& line : Lines(scene->scripts)) {
        // The colon in the prefix keeps out commands whose names merely begin alike. A contest
        // with a comma is passed over, but the search goes on, and the first one without a comma
        // decides.
        if (!line.starts_with(contest) || line.find(',') != std::string::npos) continue;
        auto round = CutAt(line, '#').second;
        return InPercent(System<ComCompetitionSystem>().ChanceToWin(round, who[0], Scene().AVGLv()));
    }
    return {};
}

// The choices of the AVGSelect commands, and those that hand over articles from a menu, come
// through here. The item is a copy, which is filled in completely before the scene gets it, as
// nothing is changed after scene.Offer.
void Offer(AddSelectItem item) {
    auto& scene = Scene();
    item.price = PriceOf(item.key);
    // With 50 liang of debt and a price of 0, max makes this 0 > 0 and the choice stays open;
    // without it, 0 > -50 would close even what is free. It can only disable, so a condition that
    // failed in OfferIf stays failed. The item's cost isn't looked at here.
    if (item.price > std::max(0, System<HallvarSystem>().GetHallvarMoney().liang)) item.isEnabled = false;
    // Only a choice that leads straight to its scene shows a chance; one with an action for the
    // panel gets none.
    if (item.action.empty()) item.chance = ChanceOf(item.key);
    item.text = VellmoorGameUtility::TranslationDescMatchLabel(item.text, GetWorker());
    Ask(HideDialogue());
    Ask(HideDesc{.keepsPicture = true});
    scene.Offer(item);
}

// The panel carries this out before the scene goes on: "AVGSelectWorkerToDo:1,A智慧,2".
std::string Action(const ScriptCall& call, const std::vector<std::string>& arguments) {
    // The name comes from the line itself, so commands that share a helper still give the panel
    // their own names.
    return call.Line().ScriptName + ":" + Join(arguments, ",");
}

void OfferWithWorkers(ScriptCall& call, std::string text, SceneKey key, int32_t count,
                      std::optional<std::string> info, std::optional<int32_t> execution) {
    // Text and key belong to the item and are left out of the action. Their order is count, info,
    // execution; a count of 1 alone gives just "1".
    std::vector<std::string> arguments = {std::to_string(count)};
    if (info) arguments.push_back(*info);
    if (execution) arguments.push_back(std::to_string(*execution));
    Offer({.text = text, .key = key, .action = Action(call, arguments)});
}

void OfferForArticle(ScriptCall& call, std::string text, SceneKey key, Place, ArticleKind classType,
                     std::optional<std::string> classArgument) {
    // Parameters count from 0, so 2 is the place. It is passed on as the line has it, which is why
    // the Place argument has no name.
    std::vector<std::string> arguments = {call.Line().GetParamString(2), classType};
    if (classArgument) arguments.push_back(*classArgument);
    Offer({.text = text, .key = key, .action = Action(call, arguments)});
}

engine::Routine AskForArticle(ScriptCall& call, SceneKey key, SceneKey otherwise, Place,
                              std::string classType) {
    // The name is written out because Action would take that of the line, AVGSubmitArticleAtOnce.
    // This choice doesn't pass through Offer, so no price or chance is worked out for it here.
    auto action = "AVGSubmitArticle:" + call.Line().GetParamString(2) + "," + classType;
    return TakeOnlyChoice({.text = "", .key = key, .action = action}, otherwise);
}

void OfferIf(std::string text, SceneKey key, int32_t cost,
             Written<"({ElementSets of condition})?"> conditionSet) {
    // An empty set counts as fulfilled and has to be tested first, since the set that is looked up
    // is dereferenced at once. Its text holds one condition on each line.
    bool holds = conditionSet.empty() || JudgeConditionList(CreateConditionList(
                                             ElementSets::GetElementSets(conditionSet)->ValueStr(), '\n'));
    // When the conditions fail the choice is still offered, but disabled. Even when they hold,
    // Offer may disable it for its price.
    Offer({.text = text, .key = key, .once = true, .cost = cost, .isEnabled = holds});
}

// --- What was handed over ---

// Lines may speak of it as often as they like, but it lies in one place.
bool IsStillInHand(const Article& article) {
    // This is more than a question, for it calls GiveAway. Ask it once for each handover, before
    // the article is changed or put anywhere; when it says no, the article must be left as it is.
    return article && System<GameAVGSystem>().GiveAway(article);
}

void GiveToSect(const Article& article) {
    if (!IsStillInHand(article)) return;
    article->SetIsPrivate(false);
    System<ArticleSystem>().AddArticleWareHouse(article);
}

// The caller has to make sure that there is somebody, because the role is dereferenced without a
// test. The article is made private here, where GiveToSect makes it public.
void GiveTo(const Somebody& somebody, const Article& article) {
    if (!IsStillInHand(article)) return;
    article->SetIsPrivate(true);
    XiaKeExtension::AddArticle(*somebody.role, article);
}

}  // namespace

std::vector<Command> SceneChoiceCommands() {
    return {
        Command("AVGSelect", [](std::string text, SceneKey key) { Offer({.text = text, .key = key}); }),
        Command("AVGSelectOne",
                [](std::string text, SceneKey key) { Offer({.text = text, .key = key, .once = true}); }),
        Command("AVGSelectSpend", [](std::string text, SceneKey key,
                                     int32_t cost) { Offer({.text = text, .key = key, .cost = cost}); }),
        Command("AVGSelectOneSpend",
                [](std::string text, SceneKey key, int32_t cost) {
                    Offer({.text = text, .key = key, .once = true, .cost = cost});
                }),
        Command("AVGSelectCondition", OfferIf),
        Command("AVGSelectWorkerToDo", OfferWithWorkers),
        Command("AVGAutoSelectWorkerToDo",
                [](ScriptCall& call, std::string text, SceneKey key, RoleKey role) {
                    Offer({.text = text, .key = key, .action = Action(call, {role})});
                }),
        Command("AVGSubmitArticle", OfferForArticle),
        Command("AVGSubmitArticleAtOnce", AskForArticle),
        Command("AVGMultipleSubmitArticle",
                [](ScriptCall& call, std::string text, SceneKey key, Place place, std::string classTypes) {
                    // The types go through as one string, however many they are, and no class
                    // argument follows them.
                    OfferForArticle(call, text, key, place, {classTypes}, {});
                }),
        Command("AVGDestroySubmitArticle", RemoveSubmitArticle),
        Command("AVGDestroySubmitArticleList", RemoveSubmitArticleList),
        Command("AVGSubmitArticleGiveToRole",
                [](Somebody somebody) {
                    auto article = GetSubmitArticle();
                    // Without a receiver or an article nothing is touched, so what was submitted
                    // remains for later lines.
                    if (!somebody || !article) return;
                    GiveTo(somebody, article);
                    RemoveSubmitArticle();
                }),
        Command("AVGSubmitArticleListGiveToRole",
                [](Somebody somebody) {
                    if (!somebody) return;
                    for (const auto& article : GetSubmitArticleList()) GiveTo(somebody, article);
                    // The list is dropped only after the loop has gone through it, and also when
                    // some of its articles were no longer in hand.
                    RemoveSubmitArticleList();
                }),
        // Lines that follow may still ask for it.
        Command("AVGSubmitArticleToHallvar",
                [] {
                    if (auto article = GetSubmitArticle()) GiveToSect(article);
                }),
        Command("AVGSubmitArticleListToHallvar",
                [] {
                    for (const auto& article : GetSubmitArticleList()) GiveToSect(article);
                    // The list is dropped at once, unlike the single article above, so a later
                    // line can't hand it on again.
                    RemoveSubmitArticleList();
                }),
    };
}

}  // namespace Vellmoor
