// Counts the frames of each half second of game time.
#pragma once

namespace Vellmoor {

class FPSCounter {
  public:
    void Count(float frameTime) {
        ++frameCount_;
        rateDuration_ += frameTime;
        if (rateDuration_ <= calcRate) return;
        fps_ = static_cast<int>(static_cast<float>(frameCount_) / rateDuration_);
        frameCount_ = 0;
        rateDuration_ = 0;
    }
    int Fps() const { return fps_; }

  private:
    static constexpr float calcRate = 0.5f;

    int frameCount_ = 0, fps_ = 0;
    float rateDuration_ = 0;
};

}  // namespace Vellmoor
