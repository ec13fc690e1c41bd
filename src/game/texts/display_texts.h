// How the values of the game's enumerations read on the screen, and back. What designers may rename, such as
// attributes, comes from GameStringKeyConfig.
#pragma once

#include <string>
#include <string_view>

#include "articles/tables/article_table.h"
#include "arts/tables/wu_xue_table.h"
#include "role/records/role_relation_table_sp.h"
#include "role/records/role_kinds.h"
#include "role/records/xia_ke_behavior_report.h"
#include "role/tables/role_trait.h"
#include "sect/tables/transaction_table.h"
#include "territory/records/territory_location_sp.h"
#include "travel/tables/travel_config.h"
#include "travel/tables/travel_terrain_element.h"

namespace Vellmoor::VellmoorGameUtility {

std::string ArticleTypeToChinese(ArticleType type);
std::string ArticleTypeToChinese(std::string_view name);  // of its member; any other is an error
std::string XiaKeHallvarPostToChineseText(XiaKeHallvarPost post);
std::string IdentityLevelToChinese(int lv);
std::string WuXueTypeToChinese(WuXueType type);
std::string WuXueTypeToChinese(std::string_view name);
std::string RoleTraiteTypetoChinese(RoleTraitType type);
std::string TransactionCurrencyTypeToChinese(CurrencyType type);

std::string BehaviorChineseText(XiaKeBehavior type);
XiaKeBehavior BehaviorChineseTextToType(std::string_view text);  // any other text is a rest

// Aptitudes of 1 to 10 and more fall into five grades, from 丁 to 绝.
std::string AptitudeToChinese(int lv);
int XiaKeAptitudeNumberToLv(int number);
std::string XiaKeAptitudeNumberToLvChinese(int number);

// By the member's name or its number. Anything else is ground, and no element.
TerrainType TextToTerrainType(std::string_view text);
ElementType TextToTerrainElementType(std::string_view text);

// None for a word of another kind.
ParentChildRelationShips ParentChildRelationShipsChineseToType(std::string_view text);
LoveRelationShips LoveRelationShipsChineseToType(std::string_view text);
FriendRelationShips FriendRelationShipsChineseToType(std::string_view text);

TerritoryTerrainType TerritoryTerrainChineseToType(std::string_view text);
std::string TerritoryTerrainTypeToChinese(TerritoryTerrainType type);
TerritoryPropertyType TerritoryPropertyChineseToType(std::string_view text);

// The attribute that a god watches over.
std::string GodTypeRelationToAttrChinese(RoleGodType type);

}  // namespace Vellmoor::VellmoorGameUtility
