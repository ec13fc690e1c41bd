/*
 * Keeps the people and articles of a scene in the game's memory, each under a fixed key, so that
 * script lines and code share them. Nothing is held here: every getter looks the entry up again
 * and gives something empty where there is none. An entry stays until it is overwritten or
 * removed, so whoever starts something new has to clear what no longer applies.
 */
#include "story/scenes/scene_memory.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "articles/records/article_instance_sp.h"
#include "game/leader.h"
#include "role/records/role_sp.h"
#include "script/memory/game_memeory_data_create.h"
#include "script/memory/game_memeory_data_system_key.h"
#include "script/memory/game_memory_system.h"

namespace Vellmoor {

namespace {

using namespace GameMemeoryDataCreate;
using namespace GameMemeoryDataSystemKey;

// Each SetData and RemoveData below names this same store, so that an entry is removed from where
// it was put.
constexpr auto store = GameMemorySaveType::Save;

GameMemorySystem& Memory() {
    return System<GameMemorySystem>();
}

// Empty when there is none, which is nothing unusual here.
template <class Data>
Shared<Data> Find(std::string_view key) {
    return Memory().HasData(key) ? Memory().GetData<Data>(key) : nullptr;
}

// Can be empty for two reasons: there is no entry, or the role that it refers to isn't found any
// more.
Shared<RoleSP> FindRoleOf(std::string_view key) {
    auto data = Find<GameMemeoryRoleSp>(key);
    return data ? data->Value.Find() : nullptr;
}

}  // namespace

// Nobody is not a way to clear the entry: the former worker would stay. That takes RemoveWorker().
void AddSelectWoker(const Shared<RoleSP>& role) {
    if (role) Memory().SetData(CreateRole(InteractionWorker, role), store);
}
Shared<RoleSP> GetWorker() {
    return FindRoleOf(InteractionWorker);
}
void RemoveWorker() {
    Memory().RemoveData(InteractionWorker, store);
}

// The list has its own key and leaves the single worker as he is. SendWorkers() in
// scene_choice.cpp keeps the two in step.
void AddSelectWokers(const std::vector<Shared<RoleSP>>& roles) {
    Memory().SetData(CreateRoles(InteractionWorkers, roles), store);
}
std::vector<Shared<RoleSP>> GetWorkers() {
    auto data = Find<GameMemeoryRoleSpList>(InteractionWorkers);
    return data ? data->Value.Get() : std::vector<Shared<RoleSP>>();
}
void RemoveWorkers() {
    Memory().RemoveData(InteractionWorkers, store);
}

// The list goes first, then the single worker, then the leader; they are never mixed. The result
// is empty only if there is no leader either.
std::vector<Shared<RoleSP>> WhoTakesPart() {
    auto roles = GetWorkers();
    if (roles.empty() && GetWorker()) roles.push_back(GetWorker());
    auto leader = Leader();
    if (roles.empty() && leader) roles.push_back(leader);
    return roles;
}

void AddInteractionRole(const Shared<RoleSP>& role) {
    if (role) Memory().SetData(CreateRole(InteractionRole, role), store);
}
Shared<RoleSP> GetInteractionNPC() {
    return FindRoleOf(InteractionRole);
}
void RemoveInteractionRole() {
    Memory().RemoveData(InteractionRole, store);
}

// Whoever is met is always first. The second is the single worker, even when a list of several was
// sent.
std::vector<Shared<RoleSP>> WhoSpeakTogether() {
    auto speaker = GetInteractionNPC(), other = GetWorker();
    if (!speaker) return {};
    return {speaker, other ? other : Leader()};
}

void AddSubmitArticle(const Shared<ArticleInstanceSP>& article) {
    Memory().SetData(CreateArticle(SubmitArticle, article), store);
}
Shared<ArticleInstanceSP> GetSubmitArticle() {
    auto data = Find<GameMemeoryArticleSp>(SubmitArticle);
    return data ? data->Value.Find() : nullptr;
}
void RemoveSubmitArticle() {
    Memory().RemoveData(SubmitArticle, store);
}

// Kept apart from the single article: setting or removing one leaves the other untouched.
void AddSubmitArticleList(const std::vector<Shared<ArticleInstanceSP>>& articles) {
    Memory().SetData(CreateArticleList(SubmitArticleList, articles), store);
}
std::vector<Shared<ArticleInstanceSP>> GetSubmitArticleList() {
    auto data = Find<GameMemeoryArticleSpList>(SubmitArticleList);
    return data ? data->Value.Get() : std::vector<Shared<ArticleInstanceSP>>();
}
void RemoveSubmitArticleList() {
    Memory().RemoveData(SubmitArticleList, store);
}

void RemoveAVGTriggerArticle() {
    Memory().RemoveData(AVGTriggerArticle, store);
}

}  // namespace Vellmoor
