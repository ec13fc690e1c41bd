/*
 * Moves running tweens on once a frame and tells their calls how far they are. A Tween is only a
 * handle: its state is shared with the list behind TheTweens, which it joins on construction, and
 * with a sequence that takes it in. RunFrame drives the tweens outside sequences, and a sequence
 * hands its time on to its parts. Kill only marks a tween as over; its calls are destroyed in
 * RunFrame, after Advance has returned, so it may be killed from within one of them.
 */
#include "engine/loop/tween.h"

#include <numbers>

#include "base/process_wide.h"
#include "engine/loop/clock.h"
#include "engine/loop/tweens.h"
#include "engine/platform/log.h"

namespace Vellmoor::engine {

namespace {

float Eased(Ease ease, float part) {
    switch (ease) {
        case Ease::Linear:
            return part;
        case Ease::InOutQuad:
            // Two parabolas that meet at 0.5: a part of 0.25 gives 0.125, one of 0.75 gives 0.875.
            return part < 0.5f ? 2 * part * part : 1 - 2 * (1 - part) * (1 - part);
        case Ease::OutCirc:
            return std::sqrt(1 - (part - 1) * (part - 1));
        case Ease::InSine:
            return 1 - std::cos(part * std::numbers::pi_v<float> / 2);
    }
    return part;
}

}  // namespace

struct Tween::State {
    std::function<void(float)> show;
    std::function<void()> onStep, onComplete;
    std::vector<Tween> parts;  // of a sequence, which has no target of its own
    size_t currentPart = 0;
    std::weak_ptr<void> target;
    double seconds = 0, passed = 0;
    int64_t firstFrame = TheClock().FrameNumber();
    Ease ease = Ease::InOutQuad;
    bool isSequence = false, isPart = false;
    bool isPaused = false, isOver = false, hasLetGo = false;
    bool isOrphaned = false;  // its target was gone before it came to its end
    bool returnsWhenKilled = false;

    bool HasLostTarget() const { return !isSequence && target.expired(); }

    // Gives back the time that is left over once it has ended.
    double Advance(double time) {
        if (isOver || isPaused) return 0;
        if (HasLostTarget()) {
            isOver = isOrphaned = true;
            return 0;
        }
        double rest = isSequence ? AdvanceParts(time) : AdvanceSelf(time);
        // The calls may kill this tween or destroy its target, so both are asked again before
        // onStep and before onComplete.
        if (!isOver && !HasLostTarget() && onStep) onStep();
        if (isOver || rest < 0 || HasLostTarget()) return 0;
        isOver = true;
        if (onComplete) onComplete();
        return rest;
    }

    // Below 0 while it has not come to its end.
    double AdvanceSelf(double time) {
        passed += time;
        // With 0.3 seconds in all and 0.29 passed, a step of 0.05 shows 1 and gives back 0.04 for
        // the next part of a sequence. A tween of 0 seconds is at its end at once, so nothing is
        // divided by 0.
        bool atEnd = passed + Clock::grain >= seconds;
        if (show) show(atEnd ? 1 : Eased(ease, static_cast<float>(passed / seconds)));
        return atEnd ? std::max(passed - seconds, 0.0) : -1;
    }

    double AdvanceParts(double time) {
        for (; currentPart < parts.size(); ++currentPart) {
            State& part = *parts[currentPart].state_;
            time = part.Advance(time);
            if (part.isOrphaned) isOver = true;
            // Advance gives 0 for a paused part as well as for one that ended just on time, so
            // isOver decides whether to go on. A part's call may also have killed the whole
            // sequence.
            if (isOver || !part.isOver) return -1;
        }
        return time;
    }

    // What the calls hold on to must not live on in a handle that somebody keeps.
    void LetGo() {
        hasLetGo = true;
        show = nullptr;
        onStep = onComplete = nullptr;
        for (const auto& part : parts) part.state_->LetGo();
        parts.clear();
    }
};

Tween::Tween(std::shared_ptr<State> state) : state_(std::move(state)) {
    TheTweens().Add(*this);
}

Tween::Tween(const Object& target, float seconds, std::function<void(float part)> show)
    : Tween(std::make_shared<State>()) {
    state_->target = target.Life();
    state_->seconds = seconds;
    state_->show = std::move(show);
}

Tween Sequence(std::vector<Tween> parts) {
    for (const auto& part : parts) part.GetState().isPart = true;
    Tween sequence(std::make_shared<Tween::State>());
    sequence.state_->isSequence = true;
    sequence.state_->parts = std::move(parts);
    return sequence;
}

Tween::State& Tween::GetState() const {
    if (!state_) throw EmptyReferenceError("Tween");
    return *state_;
}

Tween& Tween::With(Ease ease) {
    GetState().ease = ease;
    return *this;
}
Tween& Tween::OnStep(std::function<void()> call) {
    GetState().onStep = std::move(call);
    return *this;
}
Tween& Tween::OnComplete(std::function<void()> call) {
    GetState().onComplete = std::move(call);
    return *this;
}

void Tween::Pause() const {
    if (state_) state_->isPaused = true;
}
void Tween::Resume() const {
    if (state_) state_->isPaused = false;
}
void Tween::Kill() const {
    if (!IsRunning()) return;
    // Marked first, so that a Kill from within show returns at once. A shake needs the last call
    // with 1 to undo its offset.
    state_->isOver = true;
    if (state_->returnsWhenKilled) state_->show(1);
    for (const auto& part : state_->parts) part.Kill();
}
bool Tween::IsRunning() const {
    return state_ && !state_->isOver && !state_->HasLostTarget();
}

Tweens& TheTweens() {
    return ProcessWide<Tweens>();
}

Tweens::~Tweens() {
    for (const auto& tween : running_) tween->LetGo();
}

void Tweens::RunFrame() {
    const Clock& clock = TheClock();
    // The count is fixed and the pointer copied, since a call may begin tweens: they are appended,
    // perhaps moving the vector's memory, and wait for the next run.
    for (size_t i = 0, count = running_.size(); i < count; ++i) {
        auto tween = running_[i];
        if (tween->isPart) continue;
        // The frame time lies before the start of a new tween, so it first advances by 0 and shows
        // its beginning.
        bool isNew = tween->firstFrame == clock.FrameNumber();
        if (!Guarded("a tween", [&] { tween->Advance(isNew ? 0 : clock.FrameTime()); })) tween->isOver = true;
        if (tween->isOver) tween->LetGo();
    }
    std::erase_if(running_, [](const auto& tween) { return tween->hasLetGo || tween->isPart; });
}

Tween Shake(const Object& target, std::function<void(Vector2 step)> move, float seconds, float strength,
            int vibrations) {
    auto corner = [=](int index) -> Vector2 {
        // With strength 10 and 10 vibrations, corner 1 lies 9 away from the middle and corner 5
        // lies 5 away. Both ends are the middle itself, and with 0 vibrations nothing is divided.
        if (index <= 0 || index >= vibrations) return {};
        float angle = 2.5f * static_cast<float>(index);  // nearly the other way each time
        float rest = strength * (1 - static_cast<float>(index) / static_cast<float>(vibrations));
        return {std::cos(angle) * rest, std::sin(angle) * rest};
    };
    Tween shake(target, seconds,
                [move = std::move(move), corner, vibrations, offset = Vector2()](float part) mutable {
                    float way = part * static_cast<float>(vibrations);
                    int last = static_cast<int>(way);
                    Vector2 next = Between(corner(last), corner(last + 1), way - static_cast<float>(last));
                    // Only the difference to the last offset is passed on, so the steps add up to
                    // nothing once part reaches 1.
                    move(next - std::exchange(offset, next));
                });
    shake.state_->returnsWhenKilled = true;
    return shake.With(Ease::Linear);
}

}  // namespace Vellmoor::engine
