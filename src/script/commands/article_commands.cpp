// What brings articles into the game, and takes them out of it.
#include "adventure/stories/xingxia_system.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "articles/article_facts.h"
#include "articles/article_generation.h"
#include "articles/article_system.h"
#include "articles/records/article_instance_sp.h"
#include "articles/tables/article_affix_table.h"
#include "articles/tables/article_table.h"
#include "log/game_debug.h"
#include "role/records/role_sp.h"
#include "role/xiake_extension.h"
#include "role/xiake_system.h"
#include "script/commands/all_commands.h"
#include "script/memory/game_memeory_data_system_key.h"
#include "script/memory/game_memory_system.h"
#include "sect/hallvar_system.h"
#include "util/common/vellmoor_game_utility.h"

namespace Vellmoor {

// Where an article goes, and where it is taken from.
struct ArticleTarget : std::string {};
struct ArticlePlace : std::string {};
// The general ArgumentType is only declared, so this form must stand before the commands that use
// it.
template <>
struct ArgumentType<ArticleTarget> {
    static std::string Form() { return "WareHouse|ArticleUser|{role}"; }
    // Keeps the text as it is. Who is meant is settled only when the article is handed over,
    // because that can depend on the main role of the call.
    static ArticleTarget Read(const std::string& text) { return {text}; }
};
template <>
struct ArgumentType<ArticlePlace> {
    // "Global" has a meaning only for taking away: the warehouse is searched, and then the
    // members.
    static std::string Form() { return "WareHouse|Global|{role}"; }
    static ArticlePlace Read(const std::string& text) { return {text}; }
};

namespace {

using Article = Shared<ArticleInstanceSP>;
using ArticleKey = RowKey<ArticleTable>;
using Owner = std::optional<Written<"Private">>;  // "Private" makes it a hero's own

ArticleSystem& WareHouse() {
    return System<ArticleSystem>();
}

void GiveTo(RoleSP& role, const Article& article, bool isPrivate) {
    // Marked before it is handed over, so that AddArticle already gets it with its final owner.
    article->SetIsPrivate(isPrivate);
    XiaKeExtension::AddArticle(role, article);
}

// What the use of an article yields goes where that one is.
void GiveToUser(const Shared<RoleSP>& role, const Article& article) {
    if (!role) return GameDebug::LogError("物品使用方式-添加物品失败，角色为空：");
    const auto& memory = System<GameMemorySystem>();
    // Without the memory of the article in use there is no telling where the new one belongs, so
    // it is given to nobody and the error is logged.
    if (!memory.HasData(GameMemeoryDataSystemKey::UsingArticle))
        return GameDebug::LogError("物品使用方式-添加物品失败，正在使用的远：" + role->Name());
    auto used = memory.GetArticle(GameMemeoryDataSystemKey::UsingArticle);
    // The new article follows the used one. If that was private, the role gets the new one as
    // private; if it was merely in a backpack, the role gets it as not private; otherwise it goes
    // to the warehouse.
    if (used->IsPrivate() || used->InBackpack()) return GiveTo(*role, article, used->IsPrivate());
    article->SetIsPrivate(false);
    WareHouse().AddArticleWareHouse(article);
}

void Give(const ScriptCall& call, const Article& article, const ArticleTarget& target, const Owner& owner) {
    // Comes first because the warehouse needs no role. The owner plays no part here, nor for the
    // user of an article; "Private" counts only for a role that is named.
    if (target == "WareHouse") return WareHouse().AddArticleWareHouse(article);
    auto role =
        target == "ArticleUser" ? call.MainRole() : GetScriptTargetValueRole(target, false, call.MainRole());
    // The plain word and the memory key of the user lead to the same rule. An empty role is passed
    // on and logged there, whereas a named role that is not found simply gets nothing.
    if (target == "ArticleUser" || target == GameMemeoryDataSystemKey::ArticleUser)
        return GiveToUser(role, article);
    if (role) GiveTo(*role, article, owner == "Private");
}

Article Made(Article article, const ArticleKey& key) {
    // FailLine throws, so a key that yields no article ends the line before anything is given or
    // told.
    if (!article) FailLine("没有这件物品：" + key);
    return article;
}

void Add(ScriptCall& call, ArticleKey key, ArticleTarget target, Owner owner) {
    auto article = Made(GenerateNativeAriticle(key, true), key);
    Give(call, article, target, owner);
    call.Tell({ArticleFacts::Name(*article)});
}

void AddWithAffix(ScriptCall& call, Written<"Random|{ArticleAffixTable}"> affix, ArticleKey key,
                  ArticleTarget target, Owner owner) {
    // "Random" is a word of the line only and is not passed on as the key of an affix. Otherwise
    // the view looks into affix, which lives until the function ends.
    auto article =
        Made(GenerateNativeAffixAriticle(affix == "Random" ? std::string_view() : affix, key), key);
    Give(call, article, target, owner);
    call.Tell({ArticleFacts::Name(*article)});
}

// The level of the affix follows the sect's fame or the story, or is written.
int32_t AffixLevel(const std::string& source, const ArticleKey& key) {
    // A written number is the level itself: "7" gives 7. Only the two words go on to the reckoning
    // below, which also takes in the level of the article from its table.
    if (source != "ShengWangLv" && source != "StoryLv") return ReadInt(source);
    int32_t level = source == "StoryLv" ? System<XingXiaSystem>().GetCurrentStoryProgressLevel()
                                        : System<HallvarSystem>().GetShengWangLv();
    return ComputerArticleAffixGainLv(ReadInt(ArticleTable::GetArticleTable(key)->level), level);
}

void AddOfLevel(ScriptCall& call, Written<"ShengWangLv|StoryLv|{int}"> source, ArticleKey key,
                ArticleTarget target, Owner owner) {
    auto article = Made(GenerateNativeAriticleFromGain(key, AffixLevel(source, key)), key);
    Give(call, article, target, owner);
    call.Tell({ArticleFacts::Name(*article)});
}

ExcuteResult AddMaterials(ScriptCall& call, ArticleKey key, int32_t count, ArticleTarget target,
                          Owner owner) {
    auto article = Made(GenerateNativeAriticle(key, true), key);
    // The type is read from the finished article, so one of the wrong type has been made by now
    // and is dropped. The line is skipped with a description and does not fail.
    if (ArticleFacts::Type(*article) != ArticleType::Material) {
        call.result.AddDesc("非材料物品，无法使用此命令添加：" + key);
        return ExcuteResult::Skip;
    }
    // Set before the article is given, so that a count of 5 arrives as one pile of 5.
    article->SetArticleCount(count);
    Give(call, article, target, owner);
    call.Tell({ArticleFacts::Name(*article), count});
    return ExcuteResult::Success;
}

ExcuteResult AddUsed(ScriptCall& call, ArticleKey key, int32_t useCount, ArticleTarget target, Owner owner) {
    auto article = Made(GenerateNativeAriticle(key, true), key);
    if (ArticleFacts::Type(*article) != ArticleType::Consumable) {
        call.result.AddDesc("非消耗物品，无法使用此命令添加：" + key);
        return ExcuteResult::Skip;
    }
    // Replaces the use count that the article was made with, and does so before anybody receives
    // it.
    article->SetCurrentUseCount(useCount);
    Give(call, article, target, owner);
    call.Tell({ArticleFacts::Name(*article)});
    return ExcuteResult::Success;
}

// --- Taking them away ---

// By the key of a memory, or else the first that `find` gives.
template <class Find>
Article RememberedOr(const std::string& key, Find find) {
    // A memory that holds no article gives null; the search is then not tried, so no other article
    // is taken in its place.
    return VellmoorGameUtility::IsMemeoryDataTag(key) ? FindArticle(key) : find();
}

// One of them, from the warehouse or else from the first member who has one.
void RemoveAnywhere(const std::string& key) {
    // The search goes by source key, so a remembered article is first turned into its source. What
    // is removed may therefore be another piece of the same kind. If the memory is empty, so is
    // the source, and nothing is taken.
    auto source = key;
    if (VellmoorGameUtility::IsMemeoryDataTag(key)) {
        auto article = FindArticle(key);
        source = article ? article->SourceKey() : "";
    }
    if (source.empty()) return;
    if (WareHouse().HasArticleInWareHouseMatchSourceKey(source))
        return WareHouse().RemoveArticleWareHouse(source, 1);
    for (const auto& member : System<XiaKeSystem>().GetXiaKeMembers()) {
        if (XiaKeExtension::HasArticleMatchSourceKey(*member, source))
            return XiaKeExtension::RemoveArticle(*member, source, 1);
    }
}

void TellRemoved(ScriptCall& call, const std::string& name, int32_t had, int32_t count) {
    // Tells what was really taken: of 2 pieces, a count of 5 removes 2, and 2 is told.
    call.Tell({name, std::min(had, count)});
}

void RemoveFromWareHouse(ScriptCall& call, const std::string& key, int32_t count) {
    auto article = RememberedOr(key, [&] { return WareHouse().GetArticleInWareHouseMatchSourceKey(key); });
    if (!article) return;
    // Name and count are read before the removal, which may change the article; the message needs
    // them as they were.
    auto name = ArticleFacts::Name(*article);
    int32_t had = article->ArticleCount();
    WareHouse().RemoveArticleWareHouse(article, count);
    TellRemoved(call, name, had, count);
}

// A range such as "3-8" has become one number when the count is read, so the amount removed and
// the amount told rest on the same one.
void Remove(ScriptCall& call, ArticlePlace place, Written<"{article}"> key, Amount count) {
    if (place == "WareHouse") return RemoveFromWareHouse(call, key, count);
    // The count is not passed on: one piece is taken whatever the line says, and the call is told
    // nothing.
    if (place == "Global") return RemoveAnywhere(key);
    auto role = GetScriptTargetValueRole(place, false, call.MainRole());
    if (!role) return;
    auto article = RememberedOr(key, [&] { return XiaKeExtension::GetArticleMatchSourceKey(*role, key); });
    if (!article) return;
    auto name = ArticleFacts::Name(*article);
    int32_t had = article->ArticleCount();
    XiaKeExtension::RemoveArticle(*role, article, count);
    TellRemoved(call, name, had, count);
}

}  // namespace

// The owner comes last and is optional, so AddNativeAriticle takes two or three arguments, and
// those that also name an affix, a level or a number take three or four. RemoveArticle needs all
// three of its own.
std::vector<Command> ArticleCommands() {
    return {
        Command("AddNativeAriticle", Add),
        Command("AddNativeAffixAriticle", AddWithAffix),
        Command("AddNativeAffixAriticleMatchLv", AddOfLevel),
        Command("AddMaterialsAriticle", AddMaterials),
        Command("AddUsedAriticle", AddUsed),
        Command("RemoveArticle", Remove),
    };
}

}  // namespace Vellmoor
