/*
 * Plays music and sounds from a small packed game and checks how long their sources live and how
 * loud they are. CacheAudio has to run before music can be found by name. The handles that the
 * player returns turn false once their source is gone, and the tests use this to see what was
 * removed. Volume reaches a playing source with the next frame, so Pass stands between a change
 * and its check.
 */
#include "game/audio/audio_play_manager.h"

#include <sys/resource.h>

#include <csignal>

#include "engine/platform/settings.h"
#include "game/config/game_setting.h"
#include "resource/packed_game.h"
#include "resource/paths/con_str.h"

namespace Vellmoor {
namespace {

class Music : public PackedGame {
  protected:
    // Without this entry IS_SILENCE would be true, and the music would play at volume 0.
    Music() : PackedGame({{"Assets/GameSetting.xml", "<GameSetting IS_SILENCE='false'/>"}}) {
        index.Add(ConStr::MusicPath, "music", {});
        Add("music", {{"Assets/BuildSource/Music/main_BGM.ogg", "-"},
                      {"Assets/BuildSource/Music/battle_BGM.ogg", "-"}});
    }
    static AudioPlayManager& Player() { return AudioPlayManager::Instance(); }
    static size_t Sources() { return Player().GetNode().Children().size(); }
};

TEST_F(Music, TakesThePlaceOfTheOneBefore) {
    EXPECT_FALSE(Player().PlayBGM(AudioBGM::MAIN_STATE_BGM, true));  // not known yet
    Player().CacheAudio();
    auto first = Player().PlayBGM(AudioBGM::MAIN_STATE_BGM, true);
    ASSERT_TRUE(first);
    EXPECT_EQ(first->GetNode().Name(), "Audio:main_BGM");
    Pass(1);
    // An unknown name starts nothing and leaves the current music playing.
    EXPECT_FALSE(Player().PlayBGM("none", true));
    EXPECT_TRUE(first);

    EXPECT_TRUE(Player().PlayBGM(AudioBGM::BATTLE_STATE_BGM, true));
    EXPECT_FALSE(first);
    EXPECT_EQ(Sources(), 1);
    EXPECT_EQ(Player().CurrentBGMName(), "battle_BGM");
    Player().StopBGM();
    EXPECT_TRUE(Player().CheckBGMNULL());
    // Pausing and stopping must also work when no music is left.
    Player().PauseBGM();
    Player().StopBGM();
}

TEST_F(Music, IsAsLoudAsThePlayerWantsAlsoBeforeItPlays) {
    EXPECT_EQ(Player().GetVolume(), 1);
    Player().SetVolume(0.25f);
    EXPECT_EQ(engine::Settings().GetFloat("VOLUME_SETTING"), 0.25f);
    Player().CacheAudio();
    auto music = Player().PlayBGM(AudioBGM::MAIN_STATE_BGM, true);
    EXPECT_EQ(music->Volume(), 0.25f);
    Player().SetVolume(0.5f);
    Pass(0.1f);
    EXPECT_EQ(music->Volume(), 0.5f);

    // Silence mutes the source but leaves the player's chosen volume as it was.
    GameSetting::Setting().IS_SILENCE = true;
    Pass(0.1f);
    EXPECT_EQ(music->Volume(), 0);
    EXPECT_EQ(Player().GetVolume(), 0.5f);
}

TEST_F(Music, StaysAsLoudAsThePlayerWantsOnAFullDisk) {
    Player().CacheAudio();
    Player().SetVolume(1);
    // Writing beyond the file size limit raises SIGXFSZ, which ends the process by default. When
    // it is ignored, the write fails with an error instead, as on a full disk.
    std::signal(SIGXFSZ, SIG_IGN);
    rlimit usual;
    getrlimit(RLIMIT_FSIZE, &usual);
    // Lowering just the soft limit allows the process to raise it again afterwards.
    rlimit full{0, usual.rlim_max};
    setrlimit(RLIMIT_FSIZE, &full);
    Player().SetVolume(0.25f);
    setrlimit(RLIMIT_FSIZE, &usual);
    EXPECT_EQ(engine::Settings().GetFloat("VOLUME_SETTING"), 1);
    EXPECT_EQ(Player().PlayBGM(AudioBGM::MAIN_STATE_BGM, true)->Volume(), 0.25f);

    Player().SetVolume(0.5f);
    EXPECT_EQ(engine::Settings().GetFloat("VOLUME_SETTING"), 0.5f);
}

TEST_F(Music, SoundsEndWithTheirEmitter) {
    auto clip = std::make_shared<const AudioClip>("drum", "Assets/BuildSource/Music/main_BGM.ogg");
    auto drummer = engine::Node::Create("drummer");
    auto drum = Player().Play(clip, drummer, true);
    EXPECT_EQ(drum->GetNode().Parent(), drummer);
    Pass(0.1f);
    ASSERT_TRUE(drum);
    drummer->Destroy();
    EXPECT_FALSE(drum);
    auto once = Player().Play(clip, engine::Vector3(1, 2), false);
    Pass(0.1f);
    EXPECT_FALSE(once);
}

}  // namespace
}  // namespace Vellmoor
