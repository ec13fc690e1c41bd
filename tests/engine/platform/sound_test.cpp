// Music and effects, played by the mixer into a device that swallows them.
#include "engine/platform/sound.h"

#include <SDL_mixer.h>
#include <gtest/gtest.h>

#include <thread>

#include "base/process_wide.h"
#include "engine/pictures/sprite.h"

namespace Vellmoor::engine {
namespace {

// Silence of so many samples, 8 bits each at 8,000 a second.
std::string Wave(uint32_t samples) {
    // Copies the first bytes as they lie in memory, low byte first on a little-endian machine, as
    // a WAV header needs. With size 2 the upper half is dropped, so such values must stay below
    // 65,536.
    auto number = [](uint32_t value, size_t size) {
        return std::string(reinterpret_cast<char*>(&value), size);
    };
    // The size after RIFF counts all that follows it: 836 for 800 samples. Samples of 8 bits are
    // unsigned, so silence is the middle value 0x80, not zero.
    return "RIFF" + number(36 + samples, 4) + "WAVEfmt " + number(16, 4) + number(1, 2) + number(1, 2) +
           number(8000, 4) + number(8000, 4) + number(1, 2) + number(8, 2) + "data" + number(samples, 4) +
           std::string(samples, '\x80');
}

// The long piece lasts ten seconds, the short one a tenth of a second. An unknown key gives false,
// while broken.wav is found but holds no sound that can be decoded.
class TestAssets final : public AssetSource {
    bool Read(std::string_view key, std::string& bytes) override {
        if (key == "long.wav")
            bytes = Wave(80'000);
        else if (key == "short.wav")
            bytes = Wave(800);
        else if (key == "broken.wav")
            bytes = "RIFF? no";
        else
            return false;
        return true;
    }
};

class SoundTest : public testing::Test {
  protected:
    SoundTest() { SetAssetSource(std::make_unique<TestAssets>()); }
    ~SoundTest() override { ClearProcessWide(); }
};

TEST_F(SoundTest, IsSilentWithoutADeviceAndStillKnowsWhatIsMissing) {
    EXPECT_TRUE(TheSound().PlayMusic("long.wav"));
    EXPECT_FALSE(TheSound().PlayMusic("none.wav"));
    TheSound().PauseMusic();
    TheSound().StopMusic(1);
    EXPECT_FALSE(TheSound().PlayEffect("short.wav").IsPlaying());

    // Nothing here unsets this variable again, so a test that opens a device has to set its own
    // driver first.
    setenv("SDL_AUDIODRIVER", "none such", 1);
    EXPECT_FALSE(TheSound().OpenDevice());
    EXPECT_TRUE(TheSound().PlayMusic("long.wav"));
}

TEST_F(SoundTest, GoesOnWithAPieceWhereItWasLeft) {
    setenv("SDL_AUDIODRIVER", "dummy", 1);
    auto& sound = TheSound();
    ASSERT_TRUE(sound.OpenDevice());
    ASSERT_TRUE(sound.PlayMusic("long.wav"));
    // Six of the ten seconds are gone. Neither another piece in between nor StopMusic may lose
    // that place; only the false further down starts from the beginning.
    Mix_SetMusicPosition(6);
    ASSERT_TRUE(sound.PlayMusic("short.wav"));
    ASSERT_TRUE(sound.PlayMusic("long.wav"));
    EXPECT_GE(Mix_GetMusicPosition(nullptr), 6);
    sound.StopMusic();
    ASSERT_TRUE(sound.PlayMusic("long.wav"));
    EXPECT_GE(Mix_GetMusicPosition(nullptr), 6);
    ASSERT_TRUE(sound.PlayMusic("long.wav", false));
    EXPECT_LT(Mix_GetMusicPosition(nullptr), 6);
}

TEST_F(SoundTest, PlaysMusicAndEffectsEachWithItsVolume) {
    setenv("SDL_AUDIODRIVER", "dummy", 1);
    auto& sound = TheSound();
    sound.SetMusicVolume(0.5f);
    ASSERT_TRUE(sound.OpenDevice());
    EXPECT_TRUE(sound.PlayMusic("short.wav", true, 0.01f));
    EXPECT_FALSE(sound.PlayMusic("broken.wav"));
    EXPECT_FALSE(sound.PlayMusic("none.wav"));
    std::this_thread::sleep_for(std::chrono::milliseconds(300));  // three times its length
    EXPECT_TRUE(Mix_PlayingMusic());
    // Passing -1 asks for the volume without changing it. Half of it was set before the device
    // opened, so it must have been kept until then.
    EXPECT_EQ(Mix_VolumeMusic(-1), MIX_MAX_VOLUME / 2);
    sound.PauseMusic();
    EXPECT_TRUE(Mix_PausedMusic());
    sound.ResumeMusic();
    EXPECT_FALSE(Mix_PausedMusic());

    // None of them ends by itself, however long this takes: each keeps a channel of its own.
    constexpr bool loops = true;
    auto loud = sound.PlayEffect("short.wav", 1, loops);
    auto quiet = sound.PlayEffect("short.wav", 0.25f, loops);
    EXPECT_TRUE(loud.IsPlaying());
    loud.Stop();
    EXPECT_FALSE(loud.IsPlaying());
    EXPECT_TRUE(quiet.IsPlaying());

    auto next = sound.PlayEffect("short.wav", 1, loops);  // on the channel of the one that was stopped
    // The old handle must not stop the newer sound that took over its channel.
    loud.Stop();
    EXPECT_TRUE(next.IsPlaying());
    EXPECT_FALSE(sound.PlayEffect("none.wav").IsPlaying());
    EXPECT_FALSE(sound.PlayEffect("broken.wav").IsPlaying());

    auto low = sound.PlayEffect("short.wav", 1, loops, 0.5f);
    auto high = sound.PlayEffect("short.wav", 1, loops, 2);
    ASSERT_TRUE(low.IsPlaying() && high.IsPlaying());
    // Channels 0 and 1 are taken by next and quiet, so low is on 2 and high on 3. Half speed
    // doubles the length and double speed halves it: 2 / 0.5 = 4.
    EXPECT_NEAR(Mix_GetChunk(2)->alen / static_cast<double>(Mix_GetChunk(3)->alen), 4, 1);
    EXPECT_FALSE(sound.PlayEffect("short.wav", 1, loops, 0).IsPlaying());

    EXPECT_TRUE(sound.IsMusicPlaying());
    sound.StopMusic();
    EXPECT_FALSE(sound.IsMusicPlaying());
}

}  // namespace
}  // namespace Vellmoor::engine
