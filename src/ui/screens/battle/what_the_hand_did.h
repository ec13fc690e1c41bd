// What the player's hand did in a fight, counted as it is seen: the card tells it afterwards.
#pragma once

#include <string>
#include <utility>
#include <vector>

namespace Vellmoor {

class WhatTheHandDid {
  public:
    void Used(std::string_view technique);
    void Hurt(int damage) { damage_ += damage; }
    void Dodged() { ++dodged_; }
    void Prevented() { ++prevented_; }  // a blow of theirs that was interrupted
    std::string Told(int rageLeft) const;

  private:
    std::vector<std::pair<std::string, int>> techniques_;  // as they came first
    int damage_ = 0, dodged_ = 0, prevented_ = 0;
};

}  // namespace Vellmoor
