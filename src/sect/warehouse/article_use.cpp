/*
 * Runs the use of an article from the player's choice to the spent use. UseAricle starts a routine
 * that puts the article and its user into script memory, waits while the article is worn, read or
 * applied according to its type and interaction, then clears both entries and calls back. Effects
 * go through UseArticle, which runs the script lines one after another and then spends one use.
 * UseArticle does not set those two entries itself, so scripts that look for them depend on the
 * routine around it.
 */
#include "sect/warehouse/article_use.h"

#include <set>

#include "app/core/systems/zr_game_system_manager.h"
#include "articles/article_effects.h"
#include "articles/article_facts.h"
#include "articles/records/article_instance_sp.h"
#include "articles/tables/article_table.h"
#include "game/leader.h"
#include "role/pick_roles.h"
#include "role/wuxue/martial_arts.h"
#include "role/xiake_system.h"
#include "script/flags/recent_news.h"
#include "script/game_script_excute_content.h"
#include "script/game_script_excute_result.h"
#include "script/game_script_system.h"
#include "script/memory/game_memeory_data_create.h"
#include "script/memory/game_memeory_data_system_key.h"
#include "script/memory/game_memory_system.h"
#include "script/records/game_memeory_data.h"
#include "ui/framework/utility/ui_utility.h"

namespace Vellmoor {

namespace {

using Role = Shared<RoleSP>;
using Article = Shared<ArticleInstanceSP>;
namespace Memory = GameMemeoryDataSystemKey;

void Forget(std::string_view key) {
    System<GameMemorySystem>().RemoveData(key, GameMemorySaveType::Save);
}

void RememberArticle(std::string_view key, const Article& article) {
    // The key is cleared first so that the new entry replaces an old one instead of standing
    // beside it.
    Forget(key);
    System<GameMemorySystem>().AddData(GameMemeoryDataCreate::CreateArticle(key, article),
                                       GameMemorySaveType::Save);
}

void RememberRole(std::string_view key, const Role& role) {
    Forget(key);
    System<GameMemorySystem>().AddData(GameMemeoryDataCreate::CreateRole(key, role),
                                       GameMemorySaveType::Save);
}

bool IsWorn(ArticleType type) {
    return type == ArticleType::Weapon || type == ArticleType::Jewelry || type == ArticleType::Sundrie ||
           type == ArticleType::Armor;
}

// Holds as long as the article is there, and is no command; a condition may stand before it.
bool IsLastingEffect(std::string_view line) {
    return line.starts_with("TRGT") || line.find("*TRGT") != line.npos;
}

// Reads all amounts of the article itself, so it runs once however often it stands there.
bool RunsOnce(std::string_view line) {
    return line.starts_with("RunArticleFeedback");
}

void RunEffect(const std::string& line, const Role& role, const Article& article) {
    // The line itself starts the AVG, so the article has to be in memory before the script runs.
    // UseAndForget does not clear this key.
    if (line.find("RunNormalAVG") != line.npos) RememberArticle(Memory::AVGTriggerArticle, article);
    auto content = GameScriptSystem::CreateGameScriptExcuteContent(line);
    content.MainRole = role;
    auto& scripts = System<GameScriptSystem>();
    scripts.ExcuteGameScript(content);
    auto told = scripts.CurrentExcuteResult()->GetEffectDesc();
    if (told.empty()) return;
    // Some texts name him themselves.
    bool namesHim = !role || told.starts_with(role->Name());
    // Without a role namesHim is true, so the text is shown as it stands and role->Name() is not
    // reached.
    UIUtility::DisplyPopUpText(namesHim ? told : role->Name() + told);
}

void SpendOneUse(const Role& role, const Article& article) {
    // Other types lose no use here and stay where they are, whatever their effects did.
    if (ArticleFacts::Type(*article) != ArticleType::Consumable) return;
    if (role) StayOnMind(*role, "受过照顾");
    // From 3 uses the count falls to 2 and the article stays; from 1 it falls to 0 and the article
    // is taken away. The count never goes below zero.
    article->SetCurrentUseCount(std::max(0, article->CurrentUseCount() - 1));
    if (article->CurrentUseCount() < 1) TakeAway(role, article);
}

engine::Routine Wear(Role role, Article article) {
    // A cancelled question becomes an empty role, and then nothing is changed.
    if (!role) role = (co_await Ask(SelectRoleToEquip{article})).value_or(nullptr);
    if (role) ChangeRoleEquipment(*role, article);
}

engine::Routine Read(Role user, Article miji) {
    if (!miji->InBackpack()) {
        auto reader = co_await Ask(SelectWuXueMiJiReader{miji});
        // Two levels of emptiness differ here: no answer does nothing, an answer with an empty
        // role lets the sect read the manual, and any other answer names the reader.
        if (reader) *reader ? UseWuXueMijiToRole(*reader, miji) : UseWuXueMijiToHallvar(miji);
    } else if (XiaKeExtension::CanLearnWuXue(user, ArticleFacts::Configs(*miji))) {
        UseWuXueMijiToRole(user, miji);
    } else {
        UIUtility::OpenSystemPopUpPanelTips("该角色无法使用该物品");
    }
}

// One use for each of them.
engine::Routine UseOnChosen(Article article) {
    // Each chosen role costs one use, so no more can be chosen than there are uses left: 3 uses
    // allow 3 roles. No answer gives an empty list, and nothing is spent.
    auto chosen = co_await Ask(PickRoles{.selectRoles = System<XiaKeSystem>().GetNoCdMembers(),
                                         .maxSelectCount = article->CurrentUseCount(),
                                         .infoType = PickRolesInfo::Custom,
                                         .infoScript = ArticleFacts::UseInfoScript(*article)});
    for (const auto& role : chosen.value_or(std::vector<Role>())) UseArticle(role, article);
}

engine::Routine UseInItsWay(Role role, Role user, Article article) {
    // Worn types are settled before the interaction type is looked at. Wear gets the role as it
    // was passed, perhaps empty, so that it can ask; the other ways get the user, for whom the
    // leader stands in.
    if (IsWorn(ArticleFacts::Type(*article))) co_return co_await Wear(role, article);
    switch (ArticleFacts::InteractionType(*article)) {
        case AtcleInteractionType::WuXueMiJi:
            co_return co_await Read(user, article);
        case AtcleInteractionType::TagetUse:
            // From a bag there is no question: the case falls through and the effects go to the
            // user alone.
            if (!article->InBackpack()) co_return co_await UseOnChosen(article);
            [[fallthrough]];
        case AtcleInteractionType::Use:
            co_return UseArticle(user, article);
        case AtcleInteractionType::None:
        case AtcleInteractionType::Equip:
            break;
    }
}

// The parameters are values because the routine may wait for the player, and references could
// outlive what the caller passed.
engine::Routine UseAndForget(Role role, Article article, std::function<void()> callback) {
    auto user = role ? role : Leader();
    try {
        RememberArticle(Memory::UsingArticle, article);
        RememberRole(Memory::ArticleUser, user);
        co_await UseInItsWay(role, user, article);
    } catch (const std::exception& error) {
        // An error from the scripts ends here, so the two memory entries are still cleared and the
        // callback still comes.
        GameDebug::LogError(std::string("使用物品出错：") + error.what());
    }
    Forget(Memory::UsingArticle);
    Forget(Memory::ArticleUser);
    if (callback) callback();
}

}  // namespace

void UseAricle(const Role& role, const Article& article, std::function<void()> callback) {
    engine::StartRoutine(UseAndForget(role, article, std::move(callback)));
}

void UseArticle(const Role& role, const Article& article) {
    std::set<std::string> done;
    const auto lines = ArticleEffects::GetAllEffectScript(*article);
    for (const auto& line : lines) {
        // Only lines that RunsOnce accepts get into the set, so any other line that stands there
        // twice runs twice.
        if (IsLastingEffect(line) || done.contains(line)) continue;
        if (RunsOnce(line)) done.insert(line);
        RunEffect(line, role, article);
    }
    // One call costs one use however many lines ran, and the article may be gone after this.
    SpendOneUse(role, article);
}

}  // namespace Vellmoor
