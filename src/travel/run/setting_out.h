// What is done before the first step: what the traveller may take along, what it costs, and who pays.
#pragma once

#include <vector>

#include "base/verdict.h"
#include "sect/warehouse/article_stock.h"
#include "travel/journey.h"

namespace Vellmoor {

// By the office that he holds in the sect.
int32_t MostCarriedArticles(const RoleSP& traveller);
int32_t MostCarriedMoney(const Journey& journey, const RoleSP& traveller);

// Pays for his supplies, and gives him the purse that was chosen and what lies ready. All of it or nothing.
Verdict PayForJourney(Journey& journey, std::vector<TakenArticle>& packed);
// The journey can't begin after all.
void GiveBackPayment(const Journey& journey);
void GiveBackStrength(const Journey& journey);  // all that it has cost before it is paid for

TravelEnterDataRecord HowThingsStand(const Journey& journey);

}  // namespace Vellmoor
