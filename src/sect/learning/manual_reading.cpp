/*
 * Spends a manual on one member or on the whole sect. For a member it becomes experience in the
 * art, and for the sect it becomes an art that members can practise. The two differ in when the
 * manual goes: a member's is taken whatever he gained, the sect's only after the art was new to
 * it.
 */
#include "sect/learning/manual_reading.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "articles/article_facts.h"
#include "articles/article_system.h"
#include "articles/manuals.h"
#include "articles/records/article_instance_sp.h"
#include "arts/tables/wu_xue_table.h"
#include "base/format.h"
#include "game/texts/gs_text.h"
#include "game/texts/gs_text_key.h"
#include "role/records/role_sp.h"
#include "role/wuxue/martial_arts.h"
#include "sect/hallvar_system.h"
#include "sect/warehouse/equipment.h"
#include "ui/framework/utility/ui_utility.h"

namespace Vellmoor {

void UseWuXueMijiToRole(const Shared<RoleSP>& role, const Shared<ArticleInstanceSP>& article) {
    auto art = ArticleFacts::Configs(*article);
    // The art receives twice the manual's computed experience, and what counts below is the gain
    // reported back.
    int gained = XiaKeExtension::LearnWuXue(*role, art, 2 * ComputeWuXueMiJiExp(*article)).gained;
    GameDebug::Log(Format("{0}武学【{1}】修炼经验增加：{2}", {role->Name(), art, gained}));
    if (gained > 0)
        UIUtility::DisplyPopUpText(
            GSText::GetText(GSTextKey::UseWuXueMijiToRole, {role->Name(), art, gained}));
    TakeAway(role, article);
}

void UseWuXueMijiToHallvar(const Shared<ArticleInstanceSP>& article) {
    auto art = WuXueTable::GetTable(ArticleFacts::Configs(*article));
    // GainHallvarWuXue does the learning within this test. An unknown art or one already held ends
    // here, before the manual is removed.
    if (!art || !System<HallvarSystem>().GainHallvarWuXue(art->key)) return;
    GameDebug::Log("获得门派武学" + art->showName);
    UIUtility::DisplyPopUpText(GSText::GetText(GSTextKey::UseWuXueMijiToHallvar, {art->showName}));
    System<ArticleSystem>().RemoveArticleWareHouse(article);
}

}  // namespace Vellmoor
