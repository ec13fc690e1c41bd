/*
 * Registers the story adventure under a condition. On entry it starts the music, prepares two
 * procedures, opens three windows and then starts one procedure: the test one in either test mode,
 * otherwise the one that lets the days pass.
 */
#include "app/flow/modes/stories/story_mode.h"

#include "app/flow/modes/stories/gm_story_test_procedure.h"
#include "app/flow/modes/stories/loading_xing_xia_procedure.h"
#include "app/flow/modes/stories/xing_xia_time_pass_procedure.h"
#include "app/loading/modes.h"
#include "game/audio/audio_play_manager.h"
#include "game/settings/common_setting.h"
#include "log/game_debug.h"
#include "sect/warehouse/carried_articles.h"
#include "ui/framework/manager/zr_ui_manager.h"

namespace Vellmoor {

namespace {

bool IsTest() {
    return CommonSetting::GM_STORY_STEST_MODE || CommonSetting::GM_STORY_GTEST_MODE;
}

}  // namespace

void AddStoryMode() {
    // The condition goes along as a function, so the settings are read when it is called and not
    // at registration. Either test mode is enough by itself; without one, PLAYS_STORY_ADVENTURE
    // has to be true.
    AddMode<XingXiaState, LoadingXingXiaProcedure>(
        GameStatus::XingXia, [] { return IsTest() || CommonSetting::PLAYS_STORY_ADVENTURE; });
}

void XingXiaState::OnEnterStatus() {
    AudioPlayManager::Instance().PlayBGM(AudioBGM::XINGXIA_STATE_BGM, true);
    GameDebug::Log("进入行侠状态");
    InitProcedures<GMStoryTestProcedure, XingXiaTimePassProcedure>();
    CheackXiaKeGiveBackArticle();
    auto& windows = ZRUIManager::Instance();
    for (const char* window : {"UIXingXiaTopBarPanel", "UIXingXiaRolesSelectPanel", "UIXingXiaPreparePanel"})
        windows.OpenUI(window);
    IsTest() ? StartProcedure<GMStoryTestProcedure>() : StartProcedure<XingXiaTimePassProcedure>();
}

}  // namespace Vellmoor
