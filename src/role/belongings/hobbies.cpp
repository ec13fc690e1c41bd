/*
 * Keeps a role's likes and dislikes in one text such as "酒#1,剑#-3". GetHobbyDic parses it anew at
 * each call, and the other functions build on its result.
 */
#include "role/belongings/hobbies.h"

#include "articles/article_facts.h"
#include "base/field_text.h"
#include "base/format.h"
#include "base/utf8.h"
#include "log/game_debug.h"
#include "role/records/role_sp.h"

namespace Vellmoor {

OrderedMap<int32_t> XiaKeExtension::GetHobbyDic(const RoleSP& role) {
    OrderedMap<int32_t> hobbies;
    const auto& known = role.KeyValues.Find();
    auto text = known ? known->Get("HobbyTags") : "";
    for (const auto& item : Split(text, ",")) {
        if (item.empty()) continue;
        auto parts = Split(item, "#");
        // Each item needs its "#", since at(1) throws without one.
        auto number = FromText<int32_t>(parts.at(1));
        // A repeated tag keeps its last number: "酒#1,酒#3" gives 3.
        if (auto* earlier = hobbies.Find(parts[0]))
            *earlier = number;
        else
            hobbies.Add(parts[0], number);
    }
    return hobbies;
}

void XiaKeExtension::AddHobby(RoleSP& role, std::string_view tag, int32_t number) {
    if (tag.empty()) return GameDebug::LogError("尝试添加一个空喜好：");
    if (GetHobbyDic(role).Find(tag)) return;
    std::string known = role.HobbyTags();
    // The tag itself must hold neither "," nor "#", or it would be split when read back.
    role.SetHobbyTags(Format(known.empty() ? "{0}{1}#{2}" : "{0},{1}#{2}", {known, tag, number}));
}

std::string XiaKeExtension::GetHobbyString(const RoleSP& role) {
    std::string text;
    for (const auto& [tag, number] : GetHobbyDic(role)) {
        // A tag with zero stays known but isn't shown.
        if (number != 0) text += Format(text.empty() ? "{0}({1})" : "、{0}({1})", {tag, number});
    }
    return text.empty() ? "无" : text;
}

int32_t XiaKeExtension::GetArticleHobby(const RoleSP& role, ArticleInstanceSP& article) {
    int32_t sum = 0;
    for (const auto& [tag, number] : GetHobbyDic(role)) {
        // Likes and dislikes offset each other: 2 and -3 give -1.
        if (ArticleFacts::HasTag(article, tag)) sum += number;
    }
    return sum;
}

}  // namespace Vellmoor
