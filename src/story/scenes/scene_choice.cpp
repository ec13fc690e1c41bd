/*
 * Settles what a choice costs and needs before the story moves on. The action of a choice is cut
 * into a picker's name and its arguments, and PickFor runs the picker that bears this name. What
 * was picked goes into the scene's memory, where later script lines find it, and the picker
 * answers whether anything was picked at all. Points are checked before the picking and spent only
 * after it, so that giving up costs none. The next story key is set last.
 */
#include "story/scenes/scene_choice.h"

#include "app/core/requests/request.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "articles/article_facts.h"
#include "articles/article_generation.h"
#include "articles/article_lists.h"
#include "articles/article_system.h"
#include "articles/records/article_instance_sp.h"
#include "articles/tables/article_table.h"
#include "base/format.h"
#include "base/lines.h"
#include "base/numbers.h"
#include "base/utf8.h"
#include "game/leader.h"
#include "game/tables/element_sets.h"
#include "log/game_debug.h"
#include "role/condition/out_of_bed.h"
#include "role/pick_roles.h"
#include "role/records/role_sp.h"
#include "role/xiake_extension.h"
#include "role/xiake_system.h"
#include "script/conditions.h"
#include "script/script_names.h"
#include "script/script_values.h"
#include "sect/money/where_sold.h"
#include "sect/spending_points.h"
#include "story/game_avg_system.h"
#include "story/scenes/hand_in.h"
#include "story/scenes/scene_memory.h"
#include "ui/framework/utility/ui_utility.h"

namespace Vellmoor {

namespace {

using Article = Shared<ArticleInstanceSP>;
using Arguments = std::vector<std::string>;
using IsPicked = engine::RoutineOf<bool>;

// Script may leave out trailing arguments. A missing one reads as an empty string, which is static
// so that the reference outlives the call.
const std::string& ArgumentOf(const Arguments& arguments, size_t index) {
    static const std::string missing;
    return index < arguments.size() ? arguments[index] : missing;
}

// Only checks, and tells the player why not; Pay() does the spending later. A cost of zero or less
// passes without a look at the points.
bool CanPay(int32_t cost) {
    auto verdict = cost > 0 ? HasInteractionPoints(cost) : Verdict::Yes();
    if (!verdict) UIUtility::OpenSystemPopUpPanelTips(verdict.Why());
    return static_cast<bool>(verdict);
}

void Pay(int32_t cost) {
    if (cost <= 0) return;
    SpendInteractionPoints(cost);
    TellSpentPoints(cost);
}

// Whoever was picked before stays at home.
void SendWorkers(const std::vector<Shared<RoleSP>>& roles) {
    // There has to be at least one role. The first is kept as the single worker even when several
    // go. With just one, the list is removed, since WhoTakesPart() would otherwise prefer the list
    // of an earlier choice.
    AddSelectWoker(roles[0]);
    roles.size() > 1 ? AddSelectWokers(roles) : RemoveWorkers();
}

void PutBestFirst(std::vector<Shared<RoleSP>>& roles, std::string_view attribute) {
    std::ranges::sort(roles, std::greater(), [&](const auto& role) {
        return XiaKeExtension::GetXiaKBaseAttributeFinalNumber(*role, attribute);
    });
}

// The arguments are how many may go, title#facts, and the power each spends. "2,下棋靠智慧#A智慧,10" lets
// two go, lists the highest 智慧 first and takes 10 from each. Without numbers it is one person and
// no power. They are passed by value, because the routine is suspended while the player decides.
IsPicked PickWorkers(Arguments arguments) {
    int32_t power = ParseInt(ArgumentOf(arguments, 2)).value_or(0);
    auto [title, facts] = CutAt(ArgumentOf(arguments, 1), '#');  // "下棋靠智慧#A智慧"
    auto members = WhoCanComeAlong(power);
    std::erase(members, GetInteractionNPC());  // he is already there
    if (facts.starts_with('A')) PutBestFirst(members, facts.substr(1));
    int most = ParseInt(ArgumentOf(arguments, 0)).value_or(1);
    // Where there is room for all, all are suggested: three members for three places, but nobody
    // if there are four. A negative number is raised to 0 first, as it would turn into a huge
    // size_t.
    bool canAllGo = members.size() <= static_cast<size_t>(std::max(0, most));
    PickRoles asked{.selectRoles = members,
                    .maxSelectCount = most,
                    .infoType = PickRolesInfo::Custom,
                    .infoScript = std::string(facts),
                    .title = std::string(title),
                    .suggestions = canAllGo ? members : std::vector<Shared<RoleSP>>()};
    // Only the suggestion goes without him; he can still be selected if he is among the members.
    std::erase(asked.suggestions, Leader());  // he doesn't send himself
    auto roles = co_await Ask(asked);
    // Leaves before any power is spent and before the workers of an earlier choice are replaced.
    if (!roles || roles->empty()) co_return false;
    for (const auto& role : *roles) {
        if (power <= 0) break;
        XiaKeExtension::ChangeXiaKeExecution(*role, -power, false);
        UIUtility::DisplyPopUpText(Format("{0}消耗{1}行动力", {role->Name(), power}));
    }
    SendWorkers(*roles);
    co_return true;
}

// For a worker whom the script names itself. Where the key leads to nobody, the answer is false,
// just as if the player had picked no one.
bool SendKnownWorker(const std::string& key) {
    auto role = GetScriptTargetValueRole(key, false);
    if (!role) {
        GameDebug::LogError("自动选人失败：" + key);
        return false;
    }
    SendWorkers({role});
    return true;
}

// --- What the player hands over comes from the warehouse, or from whoever carries it ---

std::vector<Article> ArticlesOf(const std::string& source) {
    if (source == "WareHouse") return System<ArticleSystem>().GetWareHouseArticleList();
    auto role = FindRole(source);
    return role ? XiaKeExtension::GetArticleList(*role) : std::vector<Article>();
}

// Reads the source the same way as ArticlesOf(), so both have to be given the same string. A role
// that can't be found has no articles and loses none.
void TakeFrom(const std::string& source, const Article& article, int32_t count) {
    if (source == "WareHouse") return System<ArticleSystem>().RemoveArticleWareHouse(article, count);
    if (auto role = FindRole(source)) XiaKeExtension::RemoveArticle(*role, article, count);
}

// Everybody in the sect knows it, and the album tells it, too. Where there is nothing for him yet, it helps
// to know who sells it.
std::string TasteOf(const Shared<RoleSP>& role, bool hasSomethingForHim) {
    std::vector<std::string> likes, dislikes;
    if (!role) return "";
    // The sign decides: above zero is a liking, below zero a dislike, and zero is left out. With 酒
    // at 2 and 茶 at -1 the name is followed by "喜欢酒，见不得茶。"
    for (const auto& [tag, number] : XiaKeExtension::GetHobbyDic(*role))
        if (number != 0) (number > 0 ? likes : dislikes).push_back(tag);
    std::vector<std::string> taste;
    if (!likes.empty()) taste.push_back("喜欢" + Join(likes, "、"));
    if (!dislikes.empty()) taste.push_back("见不得" + Join(dislikes, "、"));
    auto shops = hasSomethingForHim ? "" : WhereToBuyFor(*role);
    return (taste.empty() ? "" : role->Name() + Join(taste, "，") + "。") +
           (shops.empty() ? "" : "\n库里没有。" + shops + "。");
}

// Somebody may come back for it. Tells the player why he doesn't find it there.
std::string LeaveOutWhatStoriesNeed(std::vector<Article>& articles) {
    // Each line of the set reads article#conditions#reason. The conditions are tested first,
    // because erase_if already removes the articles. A reason is given only if something was
    // really withheld, and once even if several lines share it.
    std::vector<std::string> reasons;
    for (const auto& line : Lines(ElementSets::GetElementSetsStrValue("故事还要用"))) {
        auto parts = Split(line, "#");
        auto isIt = [&](const Article& article) { return article->SourceKey() == parts.at(0); };
        if (!ConditionsHold(parts.at(1)) || std::erase_if(articles, isIt) == 0) continue;
        if (std::ranges::count(reasons, parts.at(2)) == 0) reasons.push_back(parts[2]);
    }
    return Join(reasons, "");
}

// What he likes best; nothing where he likes none of it.
Article FavouriteOf(const Shared<RoleSP>& role, const std::vector<Article>& articles) {
    if (!role || articles.empty()) return nullptr;
    auto liking = [&](const Article& article) { return XiaKeExtension::GetArticleHobby(*role, *article); };
    // The check for an empty list above is needed, as max_element would give its end here, which
    // can't be read. Of equal likings the first article wins.
    auto best = *std::ranges::max_element(articles, {}, liking);
    return liking(best) > 0 ? best : nullptr;
}

IsPicked PickOneArticle(Arguments arguments) {
    auto source = ArgumentOf(arguments, 0);
    GameDebug::Log("AVGSubmitArticle:" + source);
    PickArticle asked{ConditionClassifyArticleList(ArticlesOf(source), ArgumentOf(arguments, 1),
                                                   {ArgumentOf(arguments, 2)})};
    // Has to come before the suggestion, so that nothing withheld is recommended. The suggestion
    // in turn decides whether TasteOf() names shops.
    auto reasons = LeaveOutWhatStoriesNeed(asked.articles);
    asked.suggestion = FavouriteOf(GetInteractionNPC(), asked.articles);
    asked.advice = Join({TasteOf(GetInteractionNPC(), asked.suggestion != nullptr), reasons}, "");
    auto picked = co_await Ask(asked);
    if (!picked || !picked->article) co_return false;
    auto handedOver = picked->article;
    // Of a material only a part of the pile may be handed over. The scene therefore remembers a
    // new article with the same key and the picked count, while TakeFrom() below still gets the
    // one from the source.
    if (ArticleFacts::IsMaterial(*handedOver)) {
        handedOver = GenerateNativeAriticle(picked->article->SourceKey());
        handedOver->SetArticleCount(picked->count);
    }
    TakeFrom(source, picked->article, picked->count);
    AddSubmitArticle(handedOver);
    co_return true;
}

IsPicked PickSomeArticles(Arguments arguments) {
    auto source = ArgumentOf(arguments, 0);
    GameDebug::Log("AVGMultipleSubmitArticle:" + source);
    auto picked = co_await Ask(HandInArticles{ArticlesOf(source), ArgumentOf(arguments, 1), source});
    // Without an answer nothing is remembered and nothing taken.
    if (!picked) co_return false;
    AddSubmitArticleList(*picked);
    for (const auto& article : *picked) {
        if (!ArticleFacts::IsMaterial(*article)) TakeFrom(source, article, 1);
    }
    co_return true;
}

IsPicked PickFor(std::string picker, Arguments arguments) {
    if (picker == "AVGSelectWorkerToDo") co_return co_await PickWorkers(arguments);
    if (picker == "AVGAutoSelectWorkerToDo") co_return SendKnownWorker(ArgumentOf(arguments, 0));
    if (picker == "AVGSubmitArticle") co_return co_await PickOneArticle(arguments);
    if (picker == "AVGMultipleSubmitArticle") co_return co_await PickSomeArticles(arguments);
    // Any other action, such as an empty one, needs nobody to be picked, and the choice goes
    // through at once.
    co_return true;
}

}  // namespace

engine::Routine TakeChoice(AddSelectItem choice) {
    auto& scene = System<GameAVGSystem>();
    if (!CanPay(choice.cost)) co_return;
    if (choice.once) scene.AddSelectOneRecord(choice.key);
    auto [picker, arguments] = CutAt(choice.action, ':');
    // A false answer ends the routine before the points are spent and the next key is set, so the
    // scene stays where it is.
    if (!co_await PickFor(std::string(picker), Split(arguments, ","))) co_return;
    Pay(choice.cost);
    scene.RememberAnswer(choice.text);
    scene.SetNextStoryKey(choice.key);
    if (choice.key != "Over") Ask(ClearSelectItems());  // the last ones go with the panel
}

// Unlike TakeChoice(), it neither checks nor spends points and doesn't remember an answer. A key
// is set in either case, so the scene can't stop here when nobody is picked.
engine::Routine TakeOnlyChoice(AddSelectItem choice, std::string otherwise) {
    auto [picker, arguments] = CutAt(choice.action, ':');
    bool isPicked = co_await PickFor(std::string(picker), Split(arguments, ","));
    System<GameAVGSystem>().SetNextStoryKey(isPicked ? choice.key : otherwise);
}

}  // namespace Vellmoor
