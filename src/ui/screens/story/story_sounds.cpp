/*
 * Loads the clip that bears the sound's name and plays it; a clip that cannot be loaded is passed
 * over in silence.
 */
#include "ui/screens/story/story_sounds.h"

#include "game/audio/audio_play_manager.h"
#include "resource/resource_loader.h"

namespace Vellmoor {

void PlaySound(StorySound sound) {
    auto clip = ResourceLoader::LoadAsset<AudioClip>("Assets/BuildSource/Sound/" + NameOf(sound) + ".ogg");
    if (clip) AudioPlayManager::Instance().Play(clip, engine::Vector3(), false);
}

}  // namespace Vellmoor
