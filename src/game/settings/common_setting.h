// Switches of a running game, most of them for trying out stories and competitions.
#pragma once

namespace Vellmoor {

struct CommonSetting {
    static inline bool RUN_GAME_AUTO_SAVE = true;
    static inline bool TELLS_OPENING = true;  // a new game begins with the opening scene of its scenario

    static inline bool GM_STORY_STEST_MODE =
        false;  // a single story runs, and nothing of it is sent anywhere
    static inline bool GM_STORY_GTEST_MODE = false;    // a group of stories
    static inline bool PLAYS_STORY_ADVENTURE = false;  // in place of the map, for whoever tries out stories
    static inline bool GM_STORY_HAPPEN_CONDITION_DISABLE = false;

    // Results that are forced instead of played for.
    static inline bool GM_STORY_CONDITION_RESULT_ONE = false;
    static inline bool GM_STORY_CONDITION_RESULT_TWO = false;
    static inline bool GM_STORY_COMPETITION_RESULT_FAUIL = false;
    static inline bool GM_STORY_COMPETITION_RESULT_SUCCESS_ONE = false;
    static inline bool GM_STORY_COMPETITION_RESULT_SUCCESS_TWO = false;
    static inline bool GM_STORY_COMPETITION_RESULT_SUCCESS_THREE = false;

    static bool NORMAL_COMPETITION_RESULT() {
        return !GM_STORY_COMPETITION_RESULT_FAUIL && !GM_STORY_COMPETITION_RESULT_SUCCESS_ONE &&
               !GM_STORY_COMPETITION_RESULT_SUCCESS_TWO && !GM_STORY_COMPETITION_RESULT_SUCCESS_THREE;
    }
};

}  // namespace Vellmoor
