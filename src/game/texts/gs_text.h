// The short texts that the game shows by key, filled with what they tell of:
//     GSText::GetText(GSTextKey::SaleGoods, {30}) gives "出售物品获得30银两"
#pragma once

#include <string>

#include "base/value.h"

namespace Vellmoor {

class GSText {
  public:
    // Without arguments the text comes as it is written, braces included. Empty for an unknown key, and for a
    // text that wants other arguments.
    static std::string GetText(const std::string& key, const Values& args = {});
};

}  // namespace Vellmoor
