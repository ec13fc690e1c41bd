// What a role carries, and which of it is worn or wielded. Materials of one kind lie in one stack.
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "base/shared.h"

namespace Vellmoor {
class ArticleInstanceSP;
class RoleSP;
class TransactionTableSP;
enum class ArticleType : int32_t;
}  // namespace Vellmoor

namespace Vellmoor::XiaKeExtension {

using Articles = std::vector<Shared<ArticleInstanceSP>>;

// Permission 1 stands for the public ones, 2 for the private ones, all else for both.
Articles GetArticleList(const RoleSP& role, bool includEquip = true,
                        const std::vector<std::string>& exceptTag = {}, int permissionTag = 0);

// The first one; empty when there is none.
Shared<ArticleInstanceSP> GetArticleMatchSourceKey(const RoleSP& role, std::string_view key);
Shared<ArticleInstanceSP> GetArticleMatchSourceKey(const RoleSP& role, std::string_view key, bool isPrivate);
Shared<ArticleInstanceSP> GetArticleMatchName(const RoleSP& role, std::string_view name);
bool HasArticleMatchSourceKey(const RoleSP& role, std::string_view key);
bool HasArticleMatchName(const RoleSP& role, std::string_view name);
bool HasArticleInWareHouseMatchTag(const RoleSP& role, std::string_view tag);
bool HasArticleInWareHouseMatchFeature(const RoleSP& role, std::string_view feature);

void AddArticle(RoleSP& role, const Shared<ArticleInstanceSP>& article);
// What is worn is taken off first. Only of materials the count matters.
void RemoveArticle(RoleSP& role, const Shared<ArticleInstanceSP>& article, int count);
void RemoveArticle(RoleSP& role, std::string_view key, int count);

Shared<ArticleInstanceSP> GetCurrentEquipment(const RoleSP& role, ArticleType type);
// In place of any other of its type. One that isn't in the bag only takes the others off.
void SetCurrentEquipment(RoleSP& role, const Shared<ArticleInstanceSP>& equip);
void TakeOff(RoleSP& role, const Shared<ArticleInstanceSP>& equip);

// What the role offers for trade
Shared<TransactionTableSP> GetTransaction(const RoleSP& role, std::string_view key);
void RemoveTransaction(RoleSP& role, std::string_view key);

}  // namespace Vellmoor::XiaKeExtension
