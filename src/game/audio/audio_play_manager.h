// Plays the game's music, one piece at a time, and its sounds. The states of the game start their music by
// name:
//     AudioPlayManager::Instance().PlayBGM(AudioBGM::MAIN_STATE_BGM, true);
// How loud music is, the player decides; it is stored on the device.
#pragma once

#include <optional>

#include "engine/loop/routine.h"
#include "game/audio/audio_bgm.h"
#include "game/audio/audio_source.h"
#include "resource/bundles/asset_types.h"
#include "util/container/singleton_mb.h"

namespace Vellmoor {

class AudioPlayManager : public SingletonMB<AudioPlayManager> {
  public:
    static constexpr char VOLUME_SETTING[] = "VOLUME_SETTING";

    using Clip = std::shared_ptr<const AudioClip>;
    using Source = engine::Handle<AudioSource>;
    using Emitter = engine::Handle<engine::Node>;

    bool isSilence = false;

    // Makes every piece of the music folder known by its name.
    void CacheAudio();
    engine::Routine ReadMusic();  // a piece in each frame: to begin with one would hold a frame up
    // Of the last music that was started by name.
    const std::string& CurrentBGMName() const { return currentBGMName_; }

    float GetVolume() const;
    void SetVolume(float volume);

    // Takes the place of the music that plays. Without a piece of that name it goes on, and there is no
    // source.
    Source PlayBGM(std::string_view name, bool isLoop);
    Source PlayBGM(const Clip& clip, bool isLoop);  // as loud as the player wants it
    Source PlayBGM(const Clip& clip, const Emitter& emitter, bool isLoop, float volume = 1);
    Source PlayBGM(const Clip& clip, engine::Vector3 point, bool isLoop, float volume = 1);

    // Without music, these only warn.
    void StopBGM();
    void PauseBGM();
    void ReStoreBGM();
    bool CheckBGMNULL() const;

    // A sound that comes from an emitter ends with it.
    Source Play(const Clip& clip, const Emitter& emitter, bool isLoop, float volume = 1, float pitch = 1);
    Source Play(const Clip& clip, engine::Vector3 point, bool isLoop, float volume = 1, float pitch = 1);

  protected:
    void OnFrame() override;

  private:
    Source MakeSource(const Clip& clip, const Emitter& emitter);
    Source MakeSource(const Clip& clip, engine::Vector3 point);
    Source PlayMusic(Source source, const Clip& clip, bool isLoop, float volume);

    Source currentBGMSource_;
    std::string currentBGMName_;
    std::optional<float> unstoredVolume_;
    std::map<std::string, Clip, std::less<>> clips_;
};

}  // namespace Vellmoor
