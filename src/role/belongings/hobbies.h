// What a role likes, and what it can't stand: tags of articles, each with a number.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>

#include "util/container/ordered_map.h"

namespace Vellmoor {
class ArticleInstanceSP;
class RoleSP;
}  // namespace Vellmoor

namespace Vellmoor::XiaKeExtension {

OrderedMap<int32_t> GetHobbyDic(const RoleSP& role);
void AddHobby(RoleSP& role, std::string_view tag, int32_t number);  // one that it has stays as it is
std::string GetHobbyString(const RoleSP& role);                     // "酒(1)、剑(3)", or "无"
int32_t GetArticleHobby(const RoleSP& role, ArticleInstanceSP& article);

}  // namespace Vellmoor::XiaKeExtension
