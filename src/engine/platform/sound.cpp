/*
 * Plays music and effects through SDL_mixer and keeps what it has loaded until the end. Music is
 * read from the assets as bytes, decoded from them while it plays, and resumed at the place noted
 * when it was last left. Effects are loaded whole, once for each key and pitch, and each start
 * gets a number by which its PlayingEffect later recognises it. Without a device the keys of music
 * are still read and checked, but nothing reaches the mixer.
 */
#include "engine/platform/sound.h"

#include <SDL.h>
#include <SDL_mixer.h>

#include "base/process_wide.h"
#include "engine/pictures/sprite.h"
#include "engine/platform/log.h"

namespace Vellmoor::engine {

namespace {

// Also the size of `numbers`, so that a channel of the mixer can serve as its index.
constexpr int channelCount = 32;
constexpr int sampleRate = 44100;

int ToMixerVolume(float volume) {
    // With the mixer's maximum of 128, 0.5 becomes 64 and 1.7 becomes 128.
    return static_cast<int>(std::clamp(volume, 0.0f, 1.0f) * MIX_MAX_VOLUME);
}
int ToMilliseconds(float seconds) {
    return static_cast<int>(seconds * 1000);
}

bool ReadAsset(std::string_view key, std::string& bytes) {
    if (Assets().Read(key, bytes)) return true;
    LogError("there is no sound " + std::string(key));
    return false;
}

// Nothing is copied: the bytes must outlive whatever still reads from the result.
SDL_RWops* InMemory(const std::string& bytes) {
    return SDL_RWFromConstMem(bytes.data(), static_cast<int>(bytes.size()));
}

void LogUnreadable(std::string_view key) {
    LogError("cannot play " + std::string(key) + ": " + Mix_GetError());
}

struct FreeMixed {
    void operator()(Mix_Music* music) const { Mix_FreeMusic(music); }
    void operator()(Mix_Chunk* chunk) const { Mix_FreeChunk(chunk); }
};

struct FreeStream {
    void operator()(SDL_AudioStream* stream) const { SDL_FreeAudioStream(stream); }
};

// As a tape does that runs at another speed.
void ChangePitch(Mix_Chunk& effect, float pitch) {
    // The samples are declared to be of another rate and converted back. At pitch 2 they count as
    // 88,200 a second, so half as many remain at 44,100. This needs 16-bit stereo, to which the
    // mixer has converted the effect on loading.
    int recorded = static_cast<int>(sampleRate * pitch);
    std::unique_ptr<SDL_AudioStream, FreeStream> tape(
        SDL_NewAudioStream(AUDIO_S16SYS, 2, recorded, AUDIO_S16SYS, 2, sampleRate));
    SDL_AudioStreamPut(tape.get(), effect.abuf, static_cast<int>(effect.alen));
    // Without the flush the last samples would stay in the stream and be missing from the size.
    SDL_AudioStreamFlush(tape.get());
    int size = SDL_AudioStreamAvailable(tape.get());
    SDL_free(effect.abuf);
    // From SDL's allocator, because Mix_FreeChunk gives it back there.
    effect.abuf = static_cast<Uint8*>(SDL_malloc(static_cast<size_t>(size)));
    effect.alen = static_cast<Uint32>(SDL_AudioStreamGet(tape.get(), effect.abuf, size));
}

// `mixed` stands after `bytes` so that it is destroyed first.
struct Music {
    std::string key;
    std::string bytes;  // it is decoded from them while it plays
    std::unique_ptr<Mix_Music, FreeMixed> mixed;
};
using EffectSound = std::unique_ptr<Mix_Chunk, FreeMixed>;

}  // namespace

struct Sound::State {
    bool hasDevice = false;
    float musicVolume = 1;
    // Entries of a map don't move, so pointers to a piece, and the mixer's into its bytes, stay
    // valid as others are added.
    std::map<std::string, Music, std::less<>> pieces;   // the player comes back to the same few all the time
    const Music* music = nullptr;                       // that plays now
    std::map<std::string, double, std::less<>> leftAt;  // seconds into each piece
    std::map<std::pair<std::string, float>, EffectSound> effects;  // by key and pitch
    std::array<int, channelCount> numbers{};  // of the effect that each channel played last
    int lastNumber = 0;

    void RememberPlace() {
        if (music && Mix_PlayingMusic() != 0) leftAt[music->key] = Mix_GetMusicPosition(music->mixed.get());
    }

    // These are null, with an error in the log, when it cannot be read.
    const Music* Piece(std::string_view key) {
        auto& piece = pieces[std::string(key)];
        piece.key = key;
        if (piece.bytes.empty() && !ReadAsset(key, piece.bytes)) return nullptr;
        // A piece read before there was a device gets past this the first time it is wanted with
        // one, and is decoded then.
        if (!hasDevice || piece.mixed) return &piece;
        piece.mixed.reset(Mix_LoadMUS_RW(InMemory(piece.bytes), 1));
        if (piece.mixed) return &piece;
        LogUnreadable(key);
        return nullptr;
    }
    Mix_Chunk* Effect(std::string_view key, float pitch) {
        auto id = std::pair(std::string(key), pitch);
        if (auto known = effects.find(id); known != effects.end()) return known->second.get();
        std::string bytes;
        if (!ReadAsset(key, bytes)) return nullptr;
        EffectSound effect(Mix_LoadWAV_RW(InMemory(bytes), 1));
        if (!effect) LogUnreadable(key);
        if (effect && pitch != 1) ChangePitch(*effect, pitch);
        // An effect that can't be decoded is stored as null, so its error is logged once. Each new
        // pitch adds a copy that stays.
        return (effects[std::move(id)] = std::move(effect)).get();
    }
};

Sound::Sound() : state_(std::make_unique<State>()) {}

Sound::~Sound() {
    if (!state_->hasDevice) return;
    // Music and effects have to be freed while the mixer is still open.
    state_->pieces.clear();
    state_->effects.clear();
    Mix_CloseAudio();
    SDL_QuitSubSystem(SDL_INIT_AUDIO);
}

bool Sound::OpenDevice() {
    if (state_->hasDevice) return true;
    SDL_InitSubSystem(SDL_INIT_AUDIO);
    if (Mix_OpenAudio(sampleRate, AUDIO_S16SYS, 2, 2048) != 0) {
        LogWarning(std::string("the game stays silent: ") + Mix_GetError());
        SDL_QuitSubSystem(SDL_INIT_AUDIO);
        return false;
    }
    Mix_AllocateChannels(channelCount);
    state_->hasDevice = true;
    SetMusicVolume(state_->musicVolume);  // the mixer begins at its loudest
    return true;
}

bool Sound::ReadMusic(std::string_view key) {
    return state_->Piece(key) != nullptr;
}

bool Sound::PlayMusic(std::string_view key, bool loops, float fadeSeconds) {
    const auto* music = state_->Piece(key);
    if (music == nullptr || !state_->hasDevice) return music != nullptr;
    // Before the halt, after which there is no position to ask for, and before `music` changes, as
    // the place is noted under the old key.
    state_->RememberPlace();
    Mix_HaltMusic();  // one that still fades out would be waited for
    state_->music = music;
    // A piece not heard before has no entry and gets 0. The mixer answers -1 where it can't tell a
    // position, hence the maximum.
    auto begins = loops ? std::max(0., state_->leftAt[std::string(key)]) : 0;
    return Mix_FadeInMusicPos(state_->music->mixed.get(), loops ? -1 : 1, ToMilliseconds(fadeSeconds),
                              begins) == 0;
}

void Sound::StopMusic(float fadeSeconds) {
    state_->RememberPlace();
    Mix_FadeOutMusic(ToMilliseconds(fadeSeconds));
}
void Sound::PauseMusic() {
    Mix_PauseMusic();
}
void Sound::ResumeMusic() {
    Mix_ResumeMusic();
}
void Sound::SetMusicVolume(float volume) {
    state_->musicVolume = volume;
    Mix_VolumeMusic(ToMixerVolume(volume));
}

bool Sound::IsMusicPlaying() const {
    return Mix_PlayingMusic() != 0;
}

PlayingEffect Sound::PlayEffect(std::string_view key, float volume, bool loops, float pitch) {
    PlayingEffect started;
    // Written this way round it also turns away NaN, which would upset the order of the map.
    if (!state_->hasDevice || !(pitch > 0)) return started;
    auto* effect = state_->Effect(key, pitch);
    int channel = effect == nullptr ? -1 : Mix_PlayChannel(-1, effect, loops ? -1 : 0);
    if (channel < 0) return started;  // unreadable, or more effects at once than anyone could tell apart

    // A channel keeps the volume of its last effect, so it is set at each start.
    Mix_Volume(channel, ToMixerVolume(volume));
    started.channel_ = channel;
    // The first number is 1, which leaves 0 for an effect that never started.
    started.number_ = state_->numbers[static_cast<size_t>(channel)] = ++state_->lastNumber;
    return started;
}

bool PlayingEffect::IsPlaying() const {
    // If effect 7 ended on channel 3 and effect 8 now plays there, the channel's number is 8, and
    // the handle of 7 no longer touches it.
    bool isLast = number_ != 0 && TheSound().state_->numbers[static_cast<size_t>(channel_)] == number_;
    return isLast && Mix_Playing(channel_) != 0;
}

void PlayingEffect::SetVolume(float volume) const {
    if (IsPlaying()) Mix_Volume(channel_, ToMixerVolume(volume));
}

void PlayingEffect::Stop() const {
    if (IsPlaying()) Mix_HaltChannel(channel_);
}

Sound& TheSound() {
    return ProcessWide<Sound>();
}

}  // namespace Vellmoor::engine
