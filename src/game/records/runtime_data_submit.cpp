/*
 * Sends what has changed in the save tree, with the gathered log lines, to the server. Submit()
 * decides whether now is the time and hands over to BaseSubmit(), which takes the changes and the
 * log and settles both when the answer comes. The game's own calls go through GameSubmit(), at
 * once or from a timer, and that also sets what happens when the account is lost.
 */
#include "base/numbers.h"
#include "engine/loop/call_after.h"
#include "engine/platform/log.h"
#include "game/records/runtime_data.h"
#include "game/records/runtime_data_server.h"
#include "game/settings/common_setting.h"
#include "log/game_debug.h"

#include "ui/framework/utility/force_exit_game.h"
#include "util/container/container.h"

namespace Vellmoor {

void RuntimeData::AddLog(int typeId, const std::string& content) {
    log_ += log_.empty() ? content : "\n" + std::to_string(typeId) + "#" + content;
}

void RuntimeData::Submit(Callback onSuccess, Callback onFailure) {
    auto now = Container::Resolve<IRuntimeDataServer>()->Now();
    // Without onSuccess a call within 60 seconds of the last submit is dropped, and its onFailure
    // is not called. An empty lambda, as ForceSubmit() passes, is enough to get through.
    if (!onSuccess && now - lastSubmitTime_ < SUBMIT_TIME_SPAN_IN_SECONDS) return;
    lastSubmitTime_ = now;
    BaseSubmit(std::move(onSuccess), std::move(onFailure));
}

void RuntimeData::ForceSubmit() {
    Submit([] {});
}

void RuntimeData::BaseSubmit(Callback onSuccess, Callback onFailure) {
    RuntimeVersion += 1;
    auto submit = pending_.Next(*this);
    auto log = std::exchange(log_, {});
    // The root is held weakly: a submit on its way doesn't keep an old tree alive, and the
    // callbacks run even when it is gone.
    auto answer = [=, root = weak_from_this(), number = submit.number](SubmitResult result) {
        engine::Log("BaseSubmit：" + std::to_string(static_cast<int>(result)));
        auto living = root.lock();
        if (result == SubmitResult::Stored) {
            engine::Log("提交数据正常！");
            if (living) living->pending_.Acknowledge(number);
            if (onSuccess) engine::Guarded("after a submit", onSuccess);
            return;
        }
        engine::LogError("提交数据异常！");
        // Done before onFailure, so that a submit made from there carries the old lines again.
        if (living) living->TakeBackLog(log);
        if (onFailure) engine::Guarded("after a submit", onFailure);
        if (result == SubmitResult::AccountLost && living && living->onLostAccount_) living->onLostAccount_();
    };
    Container::Resolve<IRuntimeDataServer>()->Submit(submit.changes, log, answer);
}

void RuntimeData::TakeBackLog(const std::string& log) {
    if (log.empty()) return;
    // Older lines go first: "a" taken back after "b" has come in gives "a", then "b".
    log_ = log_.empty() ? log : log + "\n" + log_;
}

void RuntimeData::GameSubmit(Callback onSuccess) {
    onLostAccount_ = &GameSumitFailure;
    if (CommonSetting::GM_STORY_STEST_MODE) {
        if (onSuccess) onSuccess();
        return;
    }
    std::string state = LastRunGameState() == GameStatus::GuanLi    ? "管理"
                        : LastRunGameState() == GameStatus::XingXia ? "行侠"
                                                                    : "其他";
    // A callback is passed even when the caller gave none, so the one-minute limit doesn't apply
    // to the game.
    Submit([root = weak_from_this(), state, onSuccess = std::move(onSuccess)] {
        if (onSuccess) onSuccess();
        auto living = root.lock();
        if (living) GameDebug::Log(state + "状态-Version：" + std::to_string(living->RuntimeVersion));
    });
}

void RuntimeData::GameSumitFailure() {
    ForceExitGame("【2】账号异常，请重新登录游戏");
}

void RuntimeData::GameSubmitWithDelay(Callback onSuccess, float seconds) {
    GameDebug::Log("延迟：" + ToText(seconds) + "秒提交");
    // Held strongly, unlike in BaseSubmit(): the root must live until the timer has run.
    engine::CallAfter(engine::Seconds(seconds),
                      [root = shared_from_this(), onSuccess] { root->GameSubmit(onSuccess); });
}

void RuntimeData::GameSubmitNextFrame(Callback onSuccess) {
    GameDebug::Log("延迟一帧-提交");
    engine::CallAfter(engine::NextFrame(),
                      [root = shared_from_this(), onSuccess] { root->GameSubmit(onSuccess); });
}

}  // namespace Vellmoor
