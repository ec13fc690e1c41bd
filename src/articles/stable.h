// The sect's horses. They stand in the warehouse; those in use carry its travellers, and give it horse power.
#pragma once

#include <string_view>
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

// What one of them brings: 马力, 马力恢复速度 or 负重.
int GetHorseValue(ArticleInstanceSP& horse, std::string_view attribute);

int GetEquipedHorseMaxPower();  // with what buildings add
int GetEquipedHorseMaxRecoverPower();
int GetEquipedHorseMaxWeight();
int GetHorseLimit();  // for how many there are stalls

// Ten days go by: they get their strength back, and can be taken out again.
void RestHorses();

}  // namespace Vellmoor
