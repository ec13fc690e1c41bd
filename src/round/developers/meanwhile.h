// Answers such requests in place of whoever does, and gives them back afterwards:
//     Meanwhile<ShowTravel> unseen([](const ShowTravel&) {});
//     Unseen<OpenScene, CloseScene> windows;  // nobody looks, and nobody waits
#pragma once

#include "app/core/requests/request.h"

namespace Vellmoor {

template <Request R>
class Meanwhile {
  public:
    template <class Call>
    explicit Meanwhile(Call call) : before_(ProcessWide<detail::Answerer<R>>().call) {
        AnswerTo<R>(std::move(call));
    }
    ~Meanwhile() { ProcessWide<detail::Answerer<R>>().call = std::move(before_); }
    Meanwhile(const Meanwhile&) = delete;

  private:
    decltype(detail::Answerer<R>::call) before_;
};

template <Request... R>
struct Unseen : Meanwhile<R>... {
    Unseen() : Meanwhile<R>([](const R&) {})... {}
};

}  // namespace Vellmoor
