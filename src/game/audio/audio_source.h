// A piece of music or a sound that plays in the scene: it ends with its node, and its node ends with it.
#pragma once

#include "engine/platform/sound.h"
#include "engine/scene/component.h"

namespace Vellmoor {

class AudioSource final : public engine::Component {
  public:
    // There is one music at a time; another one takes its place.
    void PlayMusic(const std::string& key, float volume, bool loops);
    void PlaySound(const std::string& key, float volume, float pitch, bool loops);

    float Volume() const { return volume_; }
    void SetVolume(float volume);

  protected:
    void OnFrame() override;
    void OnDestroy() override;

  private:
    bool isMusic_ = false;
    bool loops_ = false;
    float volume_ = 1;
    engine::PlayingEffect effect_;
};

}  // namespace Vellmoor
