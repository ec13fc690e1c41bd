/*
 * Ties a scene node to the engine's sound: isMusic_ decides whether volume, state and stopping
 * concern the engine's one music or this source's own effect_.
 */
#include "game/audio/audio_source.h"

#include "engine/scene/node.h"

namespace Vellmoor {

using engine::TheSound;

void AudioSource::PlayMusic(const std::string& key, float volume, bool loops) {
    isMusic_ = true;
    loops_ = loops;
    // Needs isMusic_ to be set already, or the volume would go to effect_. Coming before the
    // start, it holds from the first note.
    SetVolume(volume);
    TheSound().PlayMusic(key, loops);
}

void AudioSource::PlaySound(const std::string& key, float volume, float pitch, bool loops) {
    loops_ = loops;
    volume_ = volume;
    effect_ = TheSound().PlayEffect(key, volume, loops, pitch);
}

void AudioSource::SetVolume(float volume) {
    volume_ = volume;
    if (isMusic_)
        TheSound().SetMusicVolume(volume);
    else
        effect_.SetVolume(volume);
}

void AudioSource::OnFrame() {
    bool isPlaying = isMusic_ ? TheSound().IsMusicPlaying() : effect_.IsPlaying();
    // A source that loops is not ended here; somebody has to destroy its node.
    if (!loops_ && !isPlaying) GetNode().Destroy();
}

void AudioSource::OnDestroy() {
    if (isMusic_)
        TheSound().StopMusic();
    else
        effect_.Stop();
}

}  // namespace Vellmoor
