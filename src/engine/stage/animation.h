// Moves the sprite on the same node: one frame after the other. Its clips keep their frames loaded.
//     animation.AddClip("run", frames, 0.5f);
//     animation.AddClip("strike", strike, 0.3f, false);
//     co_await animation.Play("strike");
#pragma once

#include <map>

#include "engine/stage/sprite_view.h"

namespace Vellmoor::engine {

class Animation final : public Component {
  public:
    // What Play() began. It runs until the clip has shown its last frame for its time, or another one plays.
    class Run {
      public:
        Run() = default;
        Run(Handle<const Animation> animation, int number)
            : animation_(std::move(animation)), number_(number) {}
        bool IsRunning() const { return animation_ && animation_->run_ == number_ && !animation_->isOver_; }

      private:
        Handle<const Animation> animation_;
        int number_ = 0;
    };

    // The frames share the seconds evenly; one that shall be held longer stands there several times.
    void AddClip(std::string name, std::vector<SpriteRef> frames, float seconds, bool repeats = true);
    bool HasClip(std::string_view name) const { return clips_.contains(name); }

    // From its first frame. A clip that repeats and plays already goes on instead.
    Run Play(std::string_view name);
    const std::string& Playing() const { return playing_; }
    void SetSpeed(float speed) { speed_ = speed; }  // 2 is twice as fast, 0 stands still
    void SetMirrored(bool mirrored);

    std::unique_ptr<Component> MakeAnother() const override;

  protected:
    void OnFrame() override;

  private:
    struct Clip {
        std::vector<SpriteRef> frames;
        float seconds = 1;
        bool repeats = true;
    };

    void ShowFrame(const Clip& clip);

    std::map<std::string, Clip, std::less<>> clips_;
    std::string playing_;
    float speed_ = 1, passed_ = 0;
    int run_ = 0;
    bool isOver_ = true;
    Handle<SpriteView> view_;
};

// Every frame of a sheet whose name begins so, in the order of the sheet: "run1", "run2" ...
std::vector<SpriteRef> FramesOf(std::string_view sheet, std::string_view name);

}  // namespace Vellmoor::engine
