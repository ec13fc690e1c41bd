// What somebody who answers a request holds until the answer is known. Copies are one and the same reply: the
// first answer counts, and when the last copy goes without one, the asker hears that there is none.
#pragma once

#include "engine/loop/completion.h"

namespace Vellmoor {

// What comes back where nothing else does: it is over.
struct Done {};

template <class R>
concept Request = requires {
    typename R::Answer;
};

template <Request R>
class ReplyTo {
  public:
    using Answer = std::conditional_t<std::is_void_v<typename R::Answer>, Done, typename R::Answer>;

    // Without a value: there is none.
    void Send(std::optional<Answer> answer) const { open_->End(std::move(answer)); }
    void Send() const requires std::is_void_v<typename R::Answer> { open_->End(Done()); }
    // Whoever keeps this sets an end to it: when it goes, an answer that hasn't come won't come any more.
    std::shared_ptr<void> Deadline() const {
        return {open_.get(), [open = open_](void*) { open->End({}); }};
    }

    const engine::CompletionOf<std::optional<Answer>>& Awaited() const { return open_->awaited; }

  private:
    struct Open {
        Open() = default;
        Open(const Open&) = delete;
        ~Open() { End({}); }
        void End(std::optional<Answer> answer) const {
            if (!awaited.IsDone()) awaited.Finish(std::move(answer));
        }
        engine::CompletionOf<std::optional<Answer>> awaited;
    };
    std::shared_ptr<Open> open_ = std::make_shared<Open>();
};

}  // namespace Vellmoor
