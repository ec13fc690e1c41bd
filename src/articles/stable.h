// The sect's horses. They stand in the warehouse; those in use carry its travellers, and give it horse power.
#pragma once

#include <vector>

#include "base/shared.h"

namespace Vellmoor {

class ArticleInstanceSP;

std::vector<Shared<ArticleInstanceSP>> GetHorseList();
std::vector<Shared<ArticleInstanceSP>> GetEquipedHorseList();
bool HasEquipedHorse(ArticleInstanceSP& horse);
// It then stays in use until the next xun.
void EquipHorse(ArticleInstanceSP& horse);
void UnEquipHorse(ArticleInstanceSP& horse);

int GetEquipedHorseMaxPower();  // with what buildings add
int GetEquipedHorseMaxRecoverPower();
int GetEquipedHorseMaxWeight();

}  // namespace Vellmoor
