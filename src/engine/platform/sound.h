// Music and effects. Until a device is opened, and where there is none, all of it is silent; nobody else need
// care.
#pragma once

#include <memory>
#include <string>
#include <string_view>

namespace Vellmoor::engine {

// An effect that was started. Once it has ended, its calls do nothing.
class PlayingEffect {
  public:
    bool IsPlaying() const;
    void SetVolume(float volume) const;
    void Stop() const;

  private:
    friend class Sound;
    int channel_ = 0;
    int number_ = 0;  // tells it from the next effect on that channel
};

// Main thread only. Volumes go from 0 to 1; keys are those of the assets: "Assets/Music/main.ogg".
class Sound {
  public:
    Sound();
    ~Sound();

    // For programs that the player hears. False, with the reason in the log, when there is no device.
    bool OpenDevice();

    // Takes the place of the music that plays now. A piece that loops goes on where it was left, so nobody
    // hears its beginning at each turn. False, with an error in the log, when it cannot be read; the old music
    // then goes on.
    bool PlayMusic(std::string_view key, bool loops = true, float fadeSeconds = 0);
    // Ahead, where there is time for it: a frame would take too long. It stays then.
    bool ReadMusic(std::string_view key);
    void StopMusic(float fadeSeconds = 0);
    void PauseMusic();
    void ResumeMusic();
    void SetMusicVolume(float volume);
    bool IsMusicPlaying() const;  // or pausing; it ends by itself only when it doesn't loop

    // At pitch 2 it sounds an octave higher and lasts half as long.
    PlayingEffect PlayEffect(std::string_view key, float volume = 1, bool loops = false, float pitch = 1);

  private:
    friend class PlayingEffect;
    struct State;
    std::unique_ptr<State> state_;
};

Sound& TheSound();

}  // namespace Vellmoor::engine
