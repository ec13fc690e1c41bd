// The pieces of music by the state of the game in which they play. Each is the name of its file.
#pragma once

namespace Vellmoor::AudioBGM {

inline constexpr char MAIN_STATE_BGM[] = "main_BGM";
inline constexpr char XINGXIA_STATE_BGM[] = "xingxia_BGM";
inline constexpr char GUANLI_YUFANG_STATE_BGM[] = "guanli_yuefang_BGM";
inline constexpr char BATTLE_STATE_BGM[] = "battle_BGM";

}  // namespace Vellmoor::AudioBGM
