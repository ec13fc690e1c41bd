// Using articles: to wear and to take off, to eat, to read. While one is used, scripts find it and its user
// in their memory.
#pragma once

#include <functional>

#include "app/core/requests/request.h"
#include "sect/learning/manual_reading.h"
#include "sect/warehouse/equipment.h"

namespace Vellmoor {

class ArticleInstanceSP;
class RoleSP;

// Any article. Without a role the player chooses one where it matters. The callback comes when it was used,
// and also when it couldn't be, or the player chose nobody.
void UseAricle(const Shared<RoleSP>& role, const Shared<ArticleInstanceSP>& article,
               std::function<void()> callback = {});

// Its effects on one role, at the cost of one use.
void UseArticle(const Shared<RoleSP>& role, const Shared<ArticleInstanceSP>& article);

// --- What the player is asked ---

// Who shall wear it.
struct SelectRoleToEquip {
    using Answer = Shared<RoleSP>;
    Shared<ArticleInstanceSP> article;
};
// Who shall read it: a member, or the sect itself, where the role is empty.
struct SelectWuXueMiJiReader {
    using Answer = Shared<RoleSP>;
    Shared<ArticleInstanceSP> miji;
};

}  // namespace Vellmoor
