// Handlers of which each stands in the list only once. A walk through it also reaches those that are added
// meanwhile, and none that is taken out before its turn.
#pragma once

#include "base/signal.h"

namespace Vellmoor {

template <class... Arguments>
class HandlerList {
  public:
    using Handler = typename Signal<Arguments...>::Handler;

    // False when an equal one is there already.
    bool Add(Handler handler) {
        std::erase_if(handlers_, [](const auto& old) { return old.second.HasEnded(); });
        if (Find(handler) != handlers_.end()) return false;
        handlers_.emplace(next_++, std::move(handler));
        return true;
    }
    void Remove(const Handler& handler) {
        if (auto found = Find(handler); found != handlers_.end()) handlers_.erase(found);
    }
    void Clear() { handlers_.clear(); }

    // After one that takes itself out comes whoever stood behind it before: none can keep the walk going for
    // ever by coming back.
    template <class Call>
    void ForEach(Call call) const {
        for (auto place = handlers_.begin(); place != handlers_.end();) {
            auto [number, handler] = *place;
            auto behind = std::next(place);
            int64_t numberBehind = behind == handlers_.end() ? INT64_MAX : behind->first;
            if (!handler.HasEnded()) call(handler);
            place = handlers_.contains(number) ? handlers_.upper_bound(number)
                                               : handlers_.lower_bound(numberBehind);
        }
    }

  private:
    auto Find(const Handler& handler) {
        return std::find_if(handlers_.begin(), handlers_.end(),
                            [&](const auto& old) { return old.second == handler; });
    }

    std::map<int64_t, Handler> handlers_;  // by the order in which they came
    int64_t next_ = 0;
};

}  // namespace Vellmoor
