// The sect's schools: up to four halls, each with the arts and the looks of its outer disciples. Buildings
// open them, and give them traits.
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "base/shared.h"

namespace Vellmoor {

class HallvarLiuPaiTemplateSP;

// Opens the halls for which buildings have come.
void CheackAndGenHallvarLiuPai();
bool HallvarLiuPaiActive(int index);  // a building stands for it
std::vector<std::string> GetLiuPaiTraits(int index);

// By index, 1 to 4, or name; empty when there is none.
Shared<HallvarLiuPaiTemplateSP> GetHallvarLiuPaiTemplate(int index);
Shared<HallvarLiuPaiTemplateSP> GetHallvarLiuPaiTemplate(std::string_view name);
const std::vector<Shared<HallvarLiuPaiTemplateSP>>& GetHallvarLiuPaiTemplates();
bool HasHallvarLiuPai(int index);
bool AnyHallvarLiuPaiActive();

// Not in the sect yet
Shared<HallvarLiuPaiTemplateSP> CreateHallvarLiuPaiTemplate(std::string_view name, std::string_view model);
// Empty when a school has that name already.
Shared<HallvarLiuPaiTemplateSP> GnerateHallvarLiuPaiTemplate(std::string_view name, std::string_view model,
                                                             int index);
void AddHallvarLiuPaiTemplate(const Shared<HallvarLiuPaiTemplateSP>& school);
void RemoveHallvarLiuPaiTemplate(std::string_view name);

}  // namespace Vellmoor
