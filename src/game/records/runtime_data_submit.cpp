#include "base/not_built.h"
#include "base/numbers.h"
#include "engine/platform/log.h"
#include "game/records/runtime_data.h"
#include "game/records/runtime_data_server.h"
#include "game/settings/common_setting.h"
#include "log/game_debug.h"

#include "util/container/container.h"
#include "util/tasks/kt_utils_ex.h"

namespace Vellmoor {

void RuntimeData::AddLog(int typeId, const std::string& content) {
    log_ += log_.empty() ? content : "\n" + std::to_string(typeId) + "#" + content;
}

void RuntimeData::Submit(Callback onSuccess) {
    auto now = Container::Resolve<IRuntimeDataServer>()->Now();
    if (!onSuccess && now - lastSubmitTime_ < SUBMIT_TIME_SPAN_IN_SECONDS) return;
    lastSubmitTime_ = now;
    BaseSubmit(std::move(onSuccess));
}

void RuntimeData::ForceSubmit() {
    Submit([] {});
}

void RuntimeData::BaseSubmit(Callback onSuccess) {
    RuntimeVersion += 1;
    auto submit = pending_.Next(*this);
    auto answer = [root = weak_from_this(), number = submit.number,
                   onSuccess = std::move(onSuccess)](int result) {
        engine::Log("BaseSubmit：" + std::to_string(result));
        if (auto living = root.lock()) living->OnAnswer(number, result);
        if (result == 0 && onSuccess) engine::Guarded("after a submit", onSuccess);
    };
    Container::Resolve<IRuntimeDataServer>()->Submit(submit.changes, std::exchange(log_, {}), answer);
}

void RuntimeData::OnAnswer(int number, int result) {
    if (result == 0) {
        engine::Log("提交数据正常！");
        pending_.Acknowledge(number);
        return;
    }
    if (onFailure_) onFailure_();
    engine::LogError("提交数据异常！");
}

void RuntimeData::GameSubmit(Callback onSuccess) {
    onFailure_ = &GameSumitFailure;
    if (CommonSetting::GM_STORY_STEST_MODE) {
        if (onSuccess) onSuccess();
        return;
    }
    std::string state = LastRunGameState() == GameStatus::GuanLi    ? "管理"
                        : LastRunGameState() == GameStatus::XingXia ? "行侠"
                                                                    : "其他";
    Submit([root = weak_from_this(), state, onSuccess = std::move(onSuccess)] {
        if (onSuccess) onSuccess();
        auto living = root.lock();
        if (living) GameDebug::Log(state + "状态-Version：" + std::to_string(living->RuntimeVersion));
    });
}

void RuntimeData::GameSumitFailure() {
    // 【2】账号异常，请重新登录游戏
    NotBuilt("VellmoorGame.ForceExitGame");
}

void RuntimeData::GameSubmitWithDelay(Callback onSuccess, float seconds) {
    GameDebug::Log("延迟：" + ToText(seconds) + "秒提交");
    KTUtilsEx::CallWithDelay([root = shared_from_this(), onSuccess] { root->GameSubmit(onSuccess); },
                             seconds);
}

void RuntimeData::GameSubmitNextFrame(Callback onSuccess) {
    GameDebug::Log("延迟一帧-提交");
    KTUtilsEx::CallWithDelay([root = shared_from_this(), onSuccess] { root->GameSubmit(onSuccess); }, 0);
}

}  // namespace Vellmoor
