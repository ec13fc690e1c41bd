// The keys of the short texts that the game's rules show. The texts themselves are rows of the key-value
// table.
#pragma once

namespace Vellmoor::GSTextKey {

// Names the keys as constants, so that a mistyped key fails to compile and doesn't just find no
// text. GSText::GetText looks for the value, not the constant's name, among the table's rows, so
// changing a value here without its row loses the text. As inline constants they can be included
// in many source files without clashing.
inline constexpr char TerritoryConstructionBuilding[] = "TEXT.TerritoryConstructionBuilding";
inline constexpr char TerritoryConstructionBuildFinish[] = "TEXT.TerritoryConstructionBuildFinish";
// The spelling is part of the key and has to match the row letter for letter.
inline constexpr char TerritoryConstructionDestroing[] = "TEXT.TerritoryConstructionDestroing";
inline constexpr char TerritoryConstructionDestroyFinish[] = "TEXT.TerritoryConstructionDestroyFinish";
inline constexpr char TerritoryConstructionExtension[] = "TEXT.TerritoryConstructionExtension";
// The value has a dot before the number, which a C++ name can't have, so search the tables for the
// value and not for this name.
inline constexpr char TerritoryConstructionExtensionFinish1[] = "TEXT.TerritoryConstructionExtensionFinish.1";
inline constexpr char TerritoryConstructionExtensionFinish2[] = "TEXT.TerritoryConstructionExtensionFinish.2";
inline constexpr char TerritoryConstructionRepairDoing[] = "TEXT.TerritoryConstructionRepairDoing";
inline constexpr char TerritoryConstructionRepairFinish[] = "TEXT.TerritoryConstructionRepairFinish";
inline constexpr char ChangeRoleEquipment[] = "TEXT.ChangeRoleEquipment";
inline constexpr char DisChargeRoleEquipment[] = "TEXT.DisChargeRoleEquipment";
inline constexpr char UseWuXueMijiToRole[] = "TEXT.UseWuXueMijiToRole";
inline constexpr char UseWuXueMijiToHallvar[] = "TEXT.UseWuXueMijiToHallvar";
inline constexpr char LeavingTheGate[] = "TEXT.LeavingTheGate";
inline constexpr char SecretBirthday[] = "TEXT.SecretBirthday";
inline constexpr char StartTravel[] = "TEXT.StartTravel";
inline constexpr char TravelComeBackToPreCellDesc[] = "TEXT.TravelComeBackToPreCellDesc";
inline constexpr char TerritoryInteractionNoEnoughSpend[] = "TEXT.TerritoryInteractionNoEnoughSpend";
inline constexpr char TerritoryInteractionSpendComesBack[] = "TEXT.TerritoryInteractionSpendComesBack";
inline constexpr char TerritoryInteractionNoEnoughSpendDescTime[] =
    "TEXT.TerritoryInteractionNoEnoughSpendDescTime";
inline constexpr char TerritoryInteractionNoEnoughWorker[] = "TEXT.TerritoryInteractionNoEnoughWorker";
inline constexpr char TerritoryInteractionTimeDescPass[] = "TEXT.TerritoryInteractionTimeDescPass";
inline constexpr char TerritoryEveryInteractionLimit[] = "TEXT.TerritoryEveryInteractionLimit";
// Has a default text in gs_text.cpp, with one placeholder, for when the table has no row.
inline constexpr char TerritoryBuildTeamChangNengLimit[] = "TEXT.TerritoryBuildTeamChangNengLimit";
inline constexpr char WhereArtsAreFound[] = "TEXT.WhereArtsAreFound";
inline constexpr char NoHallvarWuXue[] = "TEXT.NoHallvarWuXue";
inline constexpr char NoHallvarWuXueXiuLianRole[] = "TEXT.NoHallvarWuXueXiuLianRole";
inline constexpr char Yes[] = "TEXT.Yes";
inline constexpr char No[] = "TEXT.No";
inline constexpr char IfCancelRoleXiuLianWuXue[] = "TEXT.IfCancelRoleXiuLianWuXue";
inline constexpr char IfNewGame[] = "TEXT.IfNewGame";
inline constexpr char LineagePointSpendLimit[] = "TEXT.LineagePointSpendLimit";
inline constexpr char RoleSoliderGroupCountLimit[] = "TEXT.RoleSoliderGroupCountLimit";
inline constexpr char MoneyLimit[] = "TEXT.MoneyLimit";
// The default text takes four arguments in this order: 30, 银两, 剑 and 2 give 花费30银两购买了剑X2.
inline constexpr char BuyGoods[] = "TEXT.BuyGoods";
// Its default text takes the amount alone, as the unit 银两 is already written in it.
inline constexpr char SaleGoods[] = "TEXT.SaleGoods";

}  // namespace Vellmoor::GSTextKey
