// What a player hears of his people while a year is played for him: the lines that reach him on the road, and
// what each does and says when he comes home. Whoever writes such lines reads there where they run dry.
#pragma once

#include <string>

#include "role/memory/news_from_home.h"

namespace Vellmoor {

struct Talk;

class HeardOfPeople {
  public:
    // Looks at everybody, speaks with him once, and gives each question one of its answers.
    void ComeHome();
    void HearOfDay();

    const std::string& Text() const { return text_; }

  private:
    void Listen(const Talk& talk);

    NewsFromHome news_{{}};
    std::string text_;
};

}  // namespace Vellmoor
