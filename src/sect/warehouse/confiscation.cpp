/*
 * Moves one piece from a member's bag into the warehouse and turns the loss into a change of
 * loyalty. The transfer comes first; then the worth of the piece in wages, the member's hobby and
 * the scenario's factors give the change, which is applied to the relation with the ZhangMen and
 * returned. Confiscate does not ask CanConfiscate, so callers have to do that before.
 */
#include "sect/warehouse/confiscation.h"

#include <algorithm>
#include <cmath>

#include "app/core/systems/zr_game_system_manager.h"
#include "articles/article_facts.h"
#include "articles/article_generation.h"
#include "articles/article_system.h"
#include "articles/records/article_instance_sp.h"
#include "articles/tables/article_table.h"
#include "base/format.h"
#include "base/numbers.h"
#include "game/config/game_screen_play_config.h"
#include "game/config/running_config.h"
#include "log/game_debug.h"
#include "role/attributes/attribute_names.h"
#include "role/belongings/bag.h"
#include "role/belongings/hobbies.h"
#include "role/identity/identity.h"
#include "role/purse/wage.h"
#include "role/records/role_sp.h"
#include "role/relations/occasion.h"
#include "role/relations/relations.h"

namespace Vellmoor {

using namespace XiaKeExtension;

namespace {

int32_t LoyaltyChange(RoleSP& role, ArticleInstanceSP& article) {
    const auto* scenario = GetCurrentGameScreenPlayConfig();
    // Without a scenario there are no factors to reckon with, and loyalty stays as it is.
    if (scenario == nullptr) return 0;
    int32_t hobby = GetArticleHobby(role, article);
    auto baijin = static_cast<float>(scenario->baijinValue);
    // Nobody is paid less than one, and no loyalty counts beyond its ends.
    float inWages = static_cast<float>(ArticleFacts::Worth(article)) / std::max(1.f, GetWageNumber(role));
    float loyalty = std::clamp(GetXiaKeAttributeNumberForChinese(role, "忠诚"), -100.f, 100.f);

    float change = scenario->balanceValue * scenario->moshouValue;
    if (hobby < 0) {
        change *= inWages * baijin;
    } else {
        // Loyalty 50 gives part 5 and a factor of 100 - 25 = 75. At 0 the factor is 100, and at
        // either end it falls to 0, so nothing changes there.
        float part = std::trunc(loyalty) * 0.1f;
        // The worth counts less and less as it grows: at 40 wages it gives half of baijin, and it
        // never gets beyond the whole. The branch above has no such limit.
        change *= (100 - part * part) *
                  (inWages * baijin / (inWages + 40) + scenario->hobbyValue * static_cast<float>(hobby));
    }
    GameDebug::Log((hobby < 0 ? "-1" : "1") + std::string("计算出来的忠诚改变值：") + ToText(change));
    // Rounds upwards, not away from zero: 2.1 becomes 3, -2.9 becomes -2, and -0.4 becomes 0.
    return TruncateToInt(std::ceil(change));
}

}  // namespace

bool CanConfiscate(ArticleInstanceSP& article) {
    return !ArticleFacts::HasTag(article, "DisableCoGo");
}

int32_t Confiscate(RoleSP& role, const Shared<ArticleInstanceSP>& article) {
    bool isMaterial = ArticleFacts::IsMaterial(*article);
    // A material gets a fresh piece, so clearing the flags below does not touch the stack that
    // stays with the owner.
    auto taken = isMaterial ? GenerateNativeAriticle(article->SourceKey()) : article;
    RemoveArticle(role, article, 1);
    taken->SetIsPrivate(false);
    taken->SetIsEquiped(false);
    taken->SetInBackpack(false);
    System<ArticleSystem>().AddArticleWareHouse(taken);
    // The piece is already in the warehouse by now; only the reckoning of loyalty is skipped.
    if (GetRoleCtrlType(role) == RoleControlType::UserRole) {
        GameDebug::Log("当角色是主角，不计算忠诚度");
        return 0;
    }
    int32_t change = LoyaltyChange(role, *taken);
    Occasion occasion(Format("{0}叫掌门收进了库房", {ArticleFacts::Name(*taken)}));
    if (change != 0) ChangeRelationNumberWithZhangMen(role, change);
    return change;
}

}  // namespace Vellmoor
