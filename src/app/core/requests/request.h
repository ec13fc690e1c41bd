// What one part of the game needs of another that it doesn't know: a choice of the player, or work that only
// a part above it can do. A request is a small struct beside whoever asks, and says what comes back:
//     struct PickHero {
//         using Answer = Shared<RoleSP>;  // void where nothing does
//         std::vector<Shared<RoleSP>> candidates;
//     };
//     auto hero = co_await Ask(PickHero{heroes});       // in a routine
//     Ask(this, PickHero{heroes}, [this](auto hero) {}); // elsewhere; the owner's end ends the wait
//     auto power = AskNow(PowerOf{role});               // of whoever answers before the call returns
// The answer is an std::optional: it is empty when the player chose none, or when nobody can answer.
#pragma once

#include "app/core/requests/reply.h"
#include "base/fields.h"
#include "base/process_wide.h"
#include "engine/loop/routine.h"
#include "engine/platform/log.h"

namespace Vellmoor {

template <Request R>
using AnswerOf = std::optional<typename ReplyTo<R>::Answer>;

namespace detail {

template <Request R>
struct Answerer {
    std::function<void(const R&, const ReplyTo<R>&)> call;
};

template <class Answer>
engine::Routine CallWithAnswer(std::weak_ptr<void> owner, engine::CompletionOf<Answer> asked,
                               std::function<void(Answer)> then) {
    Answer answer = co_await asked;
    if (!owner.expired()) then(std::move(answer));
}

}  // namespace detail

// Says who answers, once, at start-up. One that gives its answer at once returns it; any other keeps the
// reply until it has one:
//     AnswerTo<PowerOf>([](const PowerOf& asked) { return ComputePower(*asked.role); });
//     AnswerTo<PickHero>([](const PickHero& asked, const auto& reply) { ShowHeroes(asked.candidates, reply);
//     });
template <Request R, class Call>
void AnswerTo(Call call) {
    auto& answerer = ProcessWide<detail::Answerer<R>>().call;
    if constexpr (!std::invocable<Call, const R&>) {
        answerer = std::move(call);
    } else if constexpr (std::is_void_v<typename R::Answer>) {
        answerer = [call](const R& request, const auto& reply) {
            call(request);
            reply.Send();
        };
    } else {
        answerer = [call](const R& request, const auto& reply) { reply.Send(call(request)); };
    }
}

template <Request R>
bool IsAnswered() {
    return ProcessWide<detail::Answerer<R>>().call != nullptr;
}

// The request is on its way when this returns, also where nobody waits for the answer.
template <Request R>
engine::CompletionOf<AnswerOf<R>> Ask(const R& request) {
    ReplyTo<R> reply;
    auto answer = reply.Awaited();
    if (auto call = ProcessWide<detail::Answerer<R>>().call)
        call(request, reply);
    else
        engine::LogWarning("nobody answers " + PlainClassName(typeid(R)));
    return answer;
}

template <class Owner, Request R>
void Ask(Owner* owner, const R& request, std::type_identity_t<std::function<void(AnswerOf<R>)>> then) {
    engine::StartRoutine(detail::CallWithAnswer<AnswerOf<R>>(owner->Life(), Ask(request), std::move(then)));
}

template <Request R>
AnswerOf<R> AskNow(const R& request) {
    auto answer = Ask(request);
    if (!answer.IsDone()) throw Error(PlainClassName(typeid(R)) + " takes time to answer: wait for it");
    return answer.Result();
}

}  // namespace Vellmoor
