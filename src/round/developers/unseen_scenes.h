// Somebody who reads scenes that nobody sees. As long as he is there he reads quickly, and answers whatever
// they ask: he takes the first way that he hasn't tried yet, sends the fittest, and lets the dice fall.
#pragma once

#include <memory>

namespace Vellmoor {

class UnseenScenes {
  public:
    enum class Likes { WhateverComesFirst, Fights };

    explicit UnseenScenes(Likes likes);
    ~UnseenScenes();
    UnseenScenes(const UnseenScenes&) = delete;

  private:
    class Reader;
    std::unique_ptr<Reader> reader_;
};

}  // namespace Vellmoor
