/*
 * Keeps the music clips by name and turns a request to play into a scene node with an AudioSource,
 * which does the playing. The PlayBGM overloads all end in PlayMusic, which puts the new source in
 * the place of the current one. Sounds from Play are not remembered here: whoever wants to change
 * one later needs the handle that is returned. CacheAudio has to run before a piece can be found
 * by name or read ahead by ReadMusic.
 */
#include "game/audio/audio_play_manager.h"

#include "engine/platform/log.h"
#include "engine/platform/settings.h"
#include "game/config/game_setting.h"
#include "resource/paths/con_str.h"
#include "resource/resource_loader.h"

namespace Vellmoor {

void AudioPlayManager::CacheAudio() {
    clips_.clear();
    // Of two clips with the same name, the one loaded later stays.
    for (const auto& clip : ResourceLoader::LoadAllAsset<AudioClip>(ConStr::MusicPath))
        clips_[clip->name] = clip;
}

engine::Routine AudioPlayManager::ReadMusic() {
    // The loop keeps its place in clips_ from frame to frame, so CacheAudio must not run before it
    // ends: clearing the map would invalidate the iterator.
    for (const auto& [name, clip] : clips_) {
        engine::TheSound().ReadMusic(clip->key);
        co_await engine::NextFrame();
    }
}

float AudioPlayManager::GetVolume() const {
    // A choice that could not be stored goes before the stored one, and without either it is 1.
    // The limits apply on reading: a stored 1.5 comes out as 1.
    return std::clamp(unstoredVolume_.value_or(engine::Settings().GetFloat(VOLUME_SETTING, 1)), 0.f, 1.f);
}

// On a full disk he hears what he has chosen all the same, until the program ends.
void AudioPlayManager::SetVolume(float volume) {
    if (currentBGMSource_) currentBGMSource_->SetVolume(volume);
    // Set before the write is tried, so that GetVolume already has the choice if Set throws. A
    // write that succeeds clears it, and the settings count again.
    unstoredVolume_ = volume;
    try {
        engine::Settings().Set(VOLUME_SETTING, volume);
        unstoredVolume_.reset();
    } catch (const engine::SettingsError& error) {
        engine::LogWarning(error.what());
    }
}

AudioPlayManager::Source AudioPlayManager::PlayBGM(std::string_view name, bool isLoop) {
    auto clip = clips_.find(name);
    if (clip == clips_.end()) return {};
    currentBGMName_ = name;
    return PlayBGM(clip->second, isLoop);
}
AudioPlayManager::Source AudioPlayManager::PlayBGM(const Clip& clip, bool isLoop) {
    // The empty emitter makes MakeSource hang the node under the manager's own.
    return PlayBGM(clip, Emitter(), isLoop, GetVolume());
}
AudioPlayManager::Source AudioPlayManager::PlayBGM(const Clip& clip, const Emitter& emitter, bool isLoop,
                                                   float volume) {
    return PlayMusic(MakeSource(clip, emitter), clip, isLoop, volume);
}
AudioPlayManager::Source AudioPlayManager::PlayBGM(const Clip& clip, engine::Vector3 point, bool isLoop,
                                                   float volume) {
    return PlayMusic(MakeSource(clip, point), clip, isLoop, volume);
}

AudioPlayManager::Source AudioPlayManager::PlayMusic(Source source, const Clip& clip, bool isLoop,
                                                     float volume) {
    // The old source has to go before the new one plays: its OnDestroy stops the engine's one
    // music, whichever piece that is, and would silence the new one.
    StopBGM();
    source->PlayMusic(clip->key, volume, isLoop);
    return currentBGMSource_ = source;
}

void AudioPlayManager::StopBGM() {
    if (!CheckBGMNULL()) currentBGMSource_->GetNode().Destroy();
}
void AudioPlayManager::PauseBGM() {
    if (!CheckBGMNULL()) engine::TheSound().PauseMusic();
}
void AudioPlayManager::ReStoreBGM() {
    if (!CheckBGMNULL()) engine::TheSound().ResumeMusic();
}
bool AudioPlayManager::CheckBGMNULL() const {
    // True means that there is no music, so callers act on the negated answer.
    if (currentBGMSource_) return false;
    engine::LogWarning("当前没有BGM对象");
    return true;
}

AudioPlayManager::Source AudioPlayManager::Play(const Clip& clip, const Emitter& emitter, bool isLoop,
                                                float volume, float pitch) {
    // currentBGMSource_ is left alone, so sounds may overlap and StopBGM does not end them.
    auto source = MakeSource(clip, emitter);
    source->PlaySound(clip->key, volume, pitch, isLoop);
    return source;
}
AudioPlayManager::Source AudioPlayManager::Play(const Clip& clip, engine::Vector3 point, bool isLoop,
                                                float volume, float pitch) {
    auto source = MakeSource(clip, point);
    source->PlaySound(clip->key, volume, pitch, isLoop);
    return source;
}

AudioPlayManager::Source AudioPlayManager::MakeSource(const Clip& clip, const Emitter& emitter) {
    auto node = engine::Node::Create("Audio:" + clip->name, emitter ? emitter : Emitter(&GetNode()));
    return &node->Add<AudioSource>();
}
AudioPlayManager::Source AudioPlayManager::MakeSource(const Clip& clip, engine::Vector3 point) {
    // Made without a parent, so the node is tied neither to an emitter nor to the manager.
    auto node = engine::Node::Create("Audio:" + clip->name);
    node->SetPosition(point);
    return &node->Add<AudioSource>();
}

void AudioPlayManager::OnFrame() {
    bool isSilent = isSilence || GameSetting::Setting().IS_SILENCE;
    // Repeated in each frame, because PlayMusic and SetVolume put a volume back on the source. The
    // player's stored choice is not touched.
    if (isSilent && currentBGMSource_) currentBGMSource_->SetVolume(0);
}

}  // namespace Vellmoor
