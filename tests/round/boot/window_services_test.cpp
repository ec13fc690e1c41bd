/*
 * Reaches two services through the windows of a running game: the check of names typed into the
 * text input pop-up, and the music that is asked for by a PlayMusic request.
 */
#include "game/audio/audio_play_manager.h"
#include "game/running_game.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/framework/popups/ui_text_input_pop_up_win.h"
#include "ui/framework/utility/detail_view_requests.h"
#include "ui/framework/windows/window.h"

namespace Vellmoor {
namespace {

class WindowServices : public RunningGame {};

TEST_F(WindowServices, RefuseWhatMustNotBeWritten) {
    auto& window = ZRUIManager::Instance().OpenUI<UITextInputPopUpWin>();
    auto mayConfirm = [&](const char* text) {
        // Each call binds the same window anew, so the tip read further down belongs to the last
        // text tried.
        window.Bind("请输入捏脸预设名称", text, {}, {});
        return window.GetNode().Find("confirmBtn")->Get<engine::Button>()->IsInteractable();
    };
    EXPECT_TRUE(mayConfirm("白衣剑客"));
    EXPECT_FALSE(mayConfirm("我是系统管理员"));
    EXPECT_EQ(window.GetNode().Find("tipsText")->Get<engine::Label>()->GetText(),
              "名称中含有敏感词汇：系统管理员");
}

TEST_F(WindowServices, PlayTheMusicThatWindowsAskFor) {
    AudioPlayManager::Instance().CacheAudio();
    for (const char* music : {"guanli_yuefang_BGM", "main_BGM"}) {
        Ask(PlayMusic{music});
        // The request is not expected to take effect at once; time passes before the current music
        // is compared.
        Pass(2);
        EXPECT_EQ(AudioPlayManager::Instance().CurrentBGMName(), music);
    }
}

}  // namespace
}  // namespace Vellmoor
