// The one generator behind every roll of the game: seeded once, so that a run can be played again.
#pragma once

#include <cstdint>
#include <random>
#include <vector>

namespace Vellmoor {

class Random {
  public:
    Random();  // seeded from the system's entropy
    void Seed(uint64_t seed) { engine_.seed(seed); }

    double Next();                         // in [0, 1)
    double Real(double low, double high);  // in [low, high)
    int Integer(int low, int high);        // both ends included; low must not be above high
    bool Chance(double probability);       // never at 0 or below, always at 1 or above

    // The list must not be empty.
    template <class List>
    auto& Element(List& list) {
        return list[static_cast<size_t>(Integer(0, static_cast<int>(list.size()) - 1))];
    }
    template <class List>
    void Shuffle(List& list) {
        for (size_t i = list.size(); i > 1; --i) {
            std::swap(list[i - 1], list[static_cast<size_t>(Integer(0, static_cast<int>(i) - 1))]);
        }
    }

  private:
    std::mt19937_64 engine_;
};

// Main thread only.
Random& SharedRandom();

}  // namespace Vellmoor
