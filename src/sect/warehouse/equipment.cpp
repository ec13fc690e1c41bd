/*
 * Puts equipment on roles and takes it off, moving pieces between bag and warehouse as needed. A
 * piece is brought into the bag before it is worn, and one that comes off goes to the warehouse
 * only if it is not private and the game is in the GuanLi state. Both changes end with a message
 * to the player.
 */
#include "sect/warehouse/equipment.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "articles/article_facts.h"
#include "articles/article_system.h"
#include "articles/records/article_instance_sp.h"
#include "game/records/game_runtime_data.h"
#include "game/texts/gs_text.h"
#include "game/texts/gs_text_key.h"
#include "role/belongings/bag.h"
#include "role/records/role_sp.h"
#include "ui/framework/utility/ui_utility.h"

namespace Vellmoor {

namespace {

using Article = Shared<ArticleInstanceSP>;

bool IsAtHome() {
    return GameRuntimeData::Instance()->LastRunGameState == GameStatus::GuanLi;
}

void GiveToWareHouse(RoleSP& role, const Article& article) {
    if (article->IsPrivate() || !IsAtHome()) return;
    XiaKeExtension::RemoveArticle(role, article, 1);
    System<ArticleSystem>().AddArticleWareHouse(article);
}

void TellPlayer(const char* text, const RoleSP& role, const Article& article) {
    UIUtility::DisplyPopUpText(GSText::GetText(text, {role.Name(), ArticleFacts::Name(*article)}));
}

}  // namespace

void ChangeRoleEquipment(RoleSP& role, const Article& article) {
    // Asked before the new piece is set, since afterwards the slot would name that one.
    auto worn = XiaKeExtension::GetCurrentEquipment(role, ArticleFacts::Type(*article));
    if (worn) GiveToWareHouse(role, worn);
    // A piece already in a bag is not moved, only put on.
    if (!article->InBackpack()) {
        System<ArticleSystem>().RemoveArticleWareHouse(article);
        XiaKeExtension::AddArticle(role, article);
    }
    XiaKeExtension::SetCurrentEquipment(role, article);
    TellPlayer(GSTextKey::ChangeRoleEquipment, role, article);
}

void DisChargeRoleEquipment(RoleSP& role, const Article& article) {
    XiaKeExtension::TakeOff(role, article);
    GiveToWareHouse(role, article);
    TellPlayer(GSTextKey::DisChargeRoleEquipment, role, article);
}

void TakeAway(const Shared<RoleSP>& role, const Article& article) {
    // Without a role the piece is taken from the warehouse, even if it is marked as lying in a
    // bag.
    if (article->InBackpack() && role)
        XiaKeExtension::RemoveArticle(*role, article, 1);
    else
        System<ArticleSystem>().RemoveArticleWareHouse(article);
}

}  // namespace Vellmoor
