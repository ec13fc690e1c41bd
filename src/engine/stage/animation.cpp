/*
 * Plays named clips on the SpriteView of the same node. Play() picks a clip and sets the time
 * back; OnFrame() then adds to passed_, and ShowFrame() turns that time into a frame. isOver_
 * stops the clock, and run_ tells one start from the next.
 */
#include "engine/stage/animation.h"

#include "engine/loop/clock.h"

namespace Vellmoor::engine {

void Animation::AddClip(std::string name, std::vector<SpriteRef> frames, float seconds, bool repeats) {
    if (frames.empty() || seconds <= 0) throw Error("the clip " + name + " has nothing to show");
    clips_[std::move(name)] = {std::move(frames), seconds, repeats};
}

Animation::Run Animation::Play(std::string_view name) {
    auto found = clips_.find(name);
    if (found == clips_.end()) throw Error("there is no clip " + std::string(name));
    bool goesOn = !isOver_ && playing_ == name && found->second.repeats;
    if (!goesOn) {
        playing_ = name;
        passed_ = 0;
        isOver_ = false;
        ++run_;
        ShowFrame(found->second);
    }
    return {this, run_};
}

void Animation::SetMirrored(bool mirrored) {
    if (auto view = GetNode().Get<SpriteView>()) view->SetMirrored(mirrored);
}

void Animation::OnFrame() {
    if (isOver_) return;
    // This finds the clip while isOver_ is false: Play() has checked the name, and clips are only
    // added or replaced.
    const auto& clip = clips_.find(playing_)->second;
    passed_ += TheClock().FrameTime() * speed_;
    if (passed_ >= clip.seconds) {
        if (clip.repeats)
            passed_ = std::fmod(passed_, clip.seconds);
        else
            isOver_ = true;
    }
    ShowFrame(clip);
}

void Animation::ShowFrame(const Clip& clip) {
    if (!view_) view_ = GetNode().Get<SpriteView>();
    auto count = static_cast<float>(clip.frames.size());
    // With 4 frames in 0.8 seconds, 0.5 gives 2.5 and so frame 2; at 0.8 the 4 is clamped to 3.
    auto frame = static_cast<size_t>(std::clamp(passed_ / clip.seconds * count, 0.f, count - 1));
    if (view_ && view_->GetSprite() != clip.frames[frame]) view_->SetSprite(clip.frames[frame]);
}

std::unique_ptr<Component> Animation::MakeAnother() const {
    auto copy = std::make_unique<Animation>();
    // passed_, run_ and view_ stay fresh, so the copy begins the clip anew and looks for the view
    // on its own node.
    copy->clips_ = clips_;
    copy->playing_ = playing_;
    copy->speed_ = speed_;
    copy->isOver_ = isOver_;
    return copy;
}

std::vector<SpriteRef> FramesOf(std::string_view sheet, std::string_view name) {
    std::vector<SpriteRef> frames;
    for (const auto& key : SpriteKeysOf(sheet, name)) frames.push_back(LoadSprite(key));
    return frames;
}

}  // namespace Vellmoor::engine
