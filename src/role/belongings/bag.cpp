/*
 * Manages everything a role carries in a single list, where being worn is a flag on the article
 * and not a place of its own. Lookups walk that list and stop at the first match. Adding merges
 * materials into stacks, and removing shrinks a stack or drops the article. Whatever changes the
 * worn flag of a carried article ends in EffectsChanged, so that the role's effects are rebuilt.
 * Offers for trade lie in a separate list.
 */
#include "role/belongings/bag.h"

#include "articles/article_facts.h"
#include "articles/records/article_instance_sp.h"
#include "articles/tables/article_table.h"
#include "base/find.h"
#include "role/attributes/trigger_machine.h"
#include "role/records/role_sp.h"
#include "sect/records/transaction_table_sp.h"

namespace Vellmoor {

using namespace XiaKeExtension;

namespace {

using Article = Shared<ArticleInstanceSP>;

bool IsPermitted(ArticleInstanceSP& article, int permissionTag) {
    if (permissionTag == 1) return article.Permission() == AticlePermission::Public;
    if (permissionTag == 2) return article.Permission() == AticlePermission::Private;
    return true;
}

}  // namespace

Articles XiaKeExtension::GetArticleList(const RoleSP& role, bool includEquip,
                                        const std::vector<std::string>& exceptTag, int permissionTag) {
    // A copy of the list, so erasing below leaves the bag as it is. The articles themselves are
    // shared with it.
    Articles articles = role.ArticleList.Get();
    if (includEquip && exceptTag.empty()) return articles;
    auto isExcepted = [](ArticleInstanceSP& article, const std::vector<std::string>& tags) {
        return std::ranges::any_of(tags, [&](const auto& tag) { return ArticleFacts::HasTag(article, tag); });
    };
    // A single reason is enough to drop an article, and so is a single one of the excepted tags.
    std::erase_if(articles, [&](const Article& article) {
        return !IsPermitted(*article, permissionTag) || (!includEquip && article->IsEquiped()) ||
               isExcepted(*article, exceptTag);
    });
    return articles;
}

// --- One of them ---

Article XiaKeExtension::GetArticleMatchSourceKey(const RoleSP& role, std::string_view key) {
    // Takes the first match, be it private or public. The overload below tells them apart.
    return FindFirst(role.ArticleList,
                     [&](ArticleInstanceSP& article) { return article.SourceKey() == key; });
}
Article XiaKeExtension::GetArticleMatchSourceKey(const RoleSP& role, std::string_view key, bool isPrivate) {
    return FindFirst(role.ArticleList, [&](ArticleInstanceSP& article) {
        return article.SourceKey() == key && article.IsPrivate() == isPrivate;
    });
}
Article XiaKeExtension::GetArticleMatchName(const RoleSP& role, std::string_view name) {
    return FindFirst(role.ArticleList,
                     [&](ArticleInstanceSP& article) { return ArticleFacts::Name(article) == name; });
}
bool XiaKeExtension::HasArticleMatchSourceKey(const RoleSP& role, std::string_view key) {
    return static_cast<bool>(GetArticleMatchSourceKey(role, key));
}
bool XiaKeExtension::HasArticleMatchName(const RoleSP& role, std::string_view name) {
    return static_cast<bool>(GetArticleMatchName(role, name));
}
// Searches the whole list, worn articles included.
bool XiaKeExtension::HasArticleInWareHouseMatchTag(const RoleSP& role, std::string_view tag) {
    return static_cast<bool>(FindFirst(
        role.ArticleList, [&](ArticleInstanceSP& article) { return ArticleFacts::HasTag(article, tag); }));
}
bool XiaKeExtension::HasArticleInWareHouseMatchFeature(const RoleSP& role, std::string_view feature) {
    return static_cast<bool>(FindFirst(role.ArticleList, [&](ArticleInstanceSP& article) {
        return ArticleFacts::HasFeature(article, feature);
    }));
}

// --- Coming and going ---

void XiaKeExtension::AddArticle(RoleSP& role, const Article& article) {
    if (ArticleFacts::IsMaterial(*article)) {
        // Private and public materials of one kind form separate stacks. With 3 in the stack, 2
        // more make it 5, and the article passed in never enters the list itself.
        auto stack = GetArticleMatchSourceKey(role, article->SourceKey(), article->IsPrivate());
        if (stack) return stack->SetArticleCount(stack->ArticleCount() + article->ArticleCount());
    }
    article->SetInBackpack(true);
    // A flag left over from elsewhere would make GetCurrentEquipment take the newcomer for worn.
    article->SetIsEquiped(false);
    role.ArticleList.push_back(article);
}

void XiaKeExtension::RemoveArticle(RoleSP& role, const Article& article, int count) {
    if (ArticleFacts::IsMaterial(*article)) {
        // From a stack of 5, taking 2 leaves 3 and ends here. Taking 5 or more goes on to remove
        // the stack.
        article->SetArticleCount(article->ArticleCount() - count);
        if (article->ArticleCount() > 0) return;
    }
    // Dropping an article from the list doesn't refresh the effects, but TakeOff does. Without it
    // the role would keep the effects of something it no longer has.
    if (article->IsEquiped()) TakeOff(role, article);
    article->SetInBackpack(false);
    role.ArticleList.Remove(article);
}

void XiaKeExtension::RemoveArticle(RoleSP& role, std::string_view key, int count) {
    // Works on the first match alone, and does nothing when no article has this key.
    if (auto article = GetArticleMatchSourceKey(role, key)) RemoveArticle(role, article, count);
}

// --- Equipment ---

Article XiaKeExtension::GetCurrentEquipment(const RoleSP& role, ArticleType type) {
    return FindFirst(role.ArticleList, [&](ArticleInstanceSP& article) {
        return article.IsEquiped() && ArticleFacts::Type(article) == type;
    });
}

void XiaKeExtension::SetCurrentEquipment(RoleSP& role, const Article& equip) {
    auto type = ArticleFacts::Type(*equip);
    // One pass puts on and takes off. Articles are compared by identity, so a second piece with
    // the same key comes off, while other types keep their state.
    for (const auto& article : role.ArticleList) {
        if (ArticleFacts::Type(*article) == type) article->SetIsEquiped(article == equip);
    }
    // Once, after the loop, so that the rebuild sees the final choice and no state in between.
    EffectsChanged(role);
}

void XiaKeExtension::TakeOff(RoleSP& role, const Article& equip) {
    equip->SetIsEquiped(false);
    EffectsChanged(role);
}

// --- Trade ---

Shared<TransactionTableSP> XiaKeExtension::GetTransaction(const RoleSP& role, std::string_view key) {
    return FindByKey(role.TransactionTableList, key);
}

void XiaKeExtension::RemoveTransaction(RoleSP& role, std::string_view key) {
    // An unknown key is ignored.
    if (auto offer = GetTransaction(role, key)) role.TransactionTableList.Remove(offer);
}

}  // namespace Vellmoor
