/*
 * Turns a line of text into a GameScript, finds its command by ScriptName and runs it, leaving the
 * outcome in current_. A text goes through CreateGameScriptExcuteContent to the overload that
 * takes a content, which calls RunGameScriptMethod and deals with what that throws. Work that
 * takes time is started in Begin and belongs to working_, so that Clear can stop it. Commands must
 * be in commands_ before a line can find them.
 */
#include "script/game_script_system.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "game/config/game_setting.h"
#include "log/game_debug.h"
#include "role/records/role_sp.h"
#include "script/effects/global_triggers.h"
#include "script/memory/game_memory_system.h"

namespace Vellmoor {

GameScriptType GameScriptSystem::CheackAndGetScriptType(std::string_view text) {
    // The star is looked for first, since both sides of it may have colons: "A:1*B:2" is an
    // ActionCommand, "B:2" a NormalCommand and "B" None.
    if (text.find('*') != text.npos) return GameScriptType::ActionCommand;
    return text.find(':') != text.npos ? GameScriptType::NormalCommand : GameScriptType::None;
}

Shared<GameScript> GameScriptSystem::CreateGameScriptFromString(std::string_view text) {
    return CreateGameScriptFromString(text, CheackAndGetScriptType(text));
}

Shared<GameScript> GameScriptSystem::CreateGameScriptFromString(std::string_view text, GameScriptType type) {
    if (type == GameScriptType::None) return nullptr;
    try {
        return MakeShared<GameScript>(text, type);
    } catch (const ScriptError&) {
        return nullptr;  // the log has it already
    }
}

GameScriptExcuteContent GameScriptSystem::CreateGameScriptExcuteContent(std::string_view text) {
    return {.gameScript = CreateGameScriptFromString(text)};
}

bool GameScriptSystem::ExcuteGameScript(std::string_view line, Mode mode) {
    auto content = CreateGameScriptExcuteContent(line);
    if (content.gameScript) return ExcuteGameScript(content, mode);

    // The empty gameScript doesn't tell whether the type was None or a ScriptError was raised, so
    // the type is asked again for the message.
    bool isNone = CheackAndGetScriptType(line) == GameScriptType::None;
    GameDebug::LogError((isNone ? "脚本类型为空：" : "脚本创建错误：") + std::string(line));
    current_ = MakeShared<GameScriptExcuteResult>(std::string(line), ExcuteResult::Failure);
    return false;
}

bool GameScriptSystem::ExcuteGameScript(GameScriptExcuteContent& content, Mode mode) {
    auto failure = MakeShared<GameScriptExcuteResult>(content.gameScript, ExcuteResult::Failure);
    try {
        current_ = MakeShared<GameScriptExcuteResult>(RunGameScriptMethod(content, mode));
    } catch (const std::exception& error) {
        failure->AddDesc(error.what());
        // Set before the error may be thrown on, so that CurrentExcuteResult() speaks of this line
        // in both cases.
        current_ = failure;
        GameDebug::LogError("ExcuteGameScript报错！" + failure->ToDesc());
        if (!GameSetting::Setting().EXCUTE_SCRIPT_TRY_CATH_ENABLE) throw;
        return false;
    }
    // Skip and Waite count as success here; a line whose work still goes on gives true.
    bool hasFailed = current_->excuteResult == ExcuteResult::Failure;
    // People weigh what they may do by hundreds of lines a day, which would hide all others in the log.
    if (hasFailed || !content.randomElement) GameDebug::Log(current_->ToDesc());
    return !hasFailed;
}

GameScriptExcuteResult GameScriptSystem::RunGameScriptMethod(GameScriptExcuteContent& content, Mode mode) {
    const auto* command = commands_.Find(content.gameScript->ScriptName);
    // An unknown command gives a failed result instead of an exception, with "null" in place of
    // the line.
    if (command == nullptr) return {"null", ExcuteResult::Failure};

    GameScriptExcuteResult result(content.gameScript, ExcuteResult::Success);
    ScriptCall call{content, mode, result};
    try {
        command->Run(call);
        // This stays inside the try because Begin throws what the work failed with. A
        // CommandFailure becomes a failed result; other errors go on to the caller.
        if (call.work) Begin(call);
    } catch (const CommandFailure& failure) {
        result.excuteResult = ExcuteResult::Failure;
        result.AddDesc(failure.what());
    }
    return result;
}

void GameScriptSystem::Begin(ScriptCall& call) {
    auto work = engine::StartRoutine(*this, working_, std::move(*call.work));
    if (work.Error()) std::rethrow_exception(work.Error());
    // Work that has already ended leaves the result at Success and without a handle, so there is
    // nothing to wait for.
    if (!work.IsRunning()) return;
    call.result.work = work;
    call.result.excuteResult = ExcuteResult::Waite;
}

bool GameScriptSystem::ExcuteScriptCollection(const std::vector<std::string>& lines, Mode mode) {
    // The search itself runs the lines and stops at the first that gives false. A line that ends
    // in Waite gives true, so the next one starts without waiting for it. An empty list succeeds.
    auto failed =
        std::ranges::find_if(lines, [&](const auto& line) { return !ExcuteGameScript(line, mode); });
    // Done before either return, so that a failed collection leaves no Local values behind.
    System<GameMemorySystem>().ClearData(GameMemorySaveType::Local);
    if (failed == lines.end()) return true;
    GameDebug::LogError("脚本集运行出错：第" + std::to_string(failed - lines.begin()) + "行脚本运行失败：" +
                        *failed);
    return false;
}

void GameScriptSystem::Clear() {
    AllTriggers() = GlobalTriggers();  // the next sect has other buildings
    working_.StopAll();
    current_ = nullptr;
}

}  // namespace Vellmoor
