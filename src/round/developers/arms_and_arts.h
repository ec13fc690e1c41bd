// Somebody who wants his people strong: he buys weapons and manuals where there is silver to spare, gives the
// best ones to the best, and lets some of them practise while the others earn.
#pragma once

#include <string>
#include <vector>

namespace Vellmoor {

class TransactionTableSP;

class ArmsAndArts {
  public:
    // One visit at home. Gives what was bought.
    std::vector<std::string> GoOn();

    int spent = 0;  // of silver

  private:
    void Buy(TransactionTableSP& shop);

    std::vector<std::string> bought_;
};

}  // namespace Vellmoor
