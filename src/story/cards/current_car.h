// The card on which a story of the adventure map is being told. Lines of script put it together, piece by
// piece; each piece goes to the card that lies on top.
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "base/shared.h"

namespace Vellmoor {

class ArticleInstanceSP;
class RoleSP;

namespace CurrentCar {

void SetDesc(std::string_view text);
void AnimationSetDesc(std::string_view text);  // typed in letter by letter

// What the player can answer. The key tells the story which side he took.
enum class Side { Left, Right };
void SetSelect(Side side, std::string_view key, std::string_view text);
void SetAutoSelect();       // only the left way is open
void ShowNoSelectedRole();  // and somebody has to be chosen
void ConfigBranchSelect(std::string_view text, std::string_view key);

// What it costs to go on, and what it brings. Each stands on the card in words.
struct Demand {
    enum class Kind { Execution, CdTime, CostMoney, EarnMoney } kind;
    int32_t number;
    std::string text;
    std::string condition = {};  // a line that must hold
};
void AddDemand(const Demand& demand);
void AddFeedback(std::string_view text);

// A shop, a contest and a duel have cards of their own; another card makes these a CastError.
struct Shop {
    std::vector<Shared<ArticleInstanceSP>> buyList, saleList;
    float priceFactor;
    std::string buyPrices, salePrices;  // factors by tags; may be empty
};
void ShopConfig(const Shop& shop);
void SetTransactionBuyFlag(std::string_view flag);
struct CompetitionInfo {
    std::string title;
    std::string ourNumber, ourName;
    std::string targetNumber;
};
void ConfigCompetition(const CompetitionInfo& info);

}  // namespace CurrentCar
}  // namespace Vellmoor
