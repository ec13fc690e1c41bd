/*
 * Passes each call on to ServerTools and folds its two outcomes, an answer or a failure, into the
 * single callback that ISaveServer offers. A failure then shows as a number other than 0 where a
 * result is expected, and as nullopt where texts are. The token is the exception: it is only
 * handed over, and nothing comes back.
 */
#include "game/saves/game_save_server.h"

#include "online/saves/saves.h"

namespace Vellmoor {

namespace {

constexpr int32_t noAnswer = 1;

// What takes the place of an answer when there is none.
template <class Answer, class Nothing>
ServerTools::Failure OrElse(const Answer& answer, Nothing nothing) {
    // The error code and its text end here. The callback is copied, as it must outlive the call
    // that made the request.
    return [=](ErrorCode, const std::string&) { answer(nothing); };
}

ServerTools::TableCallback AsTexts(const ISaveServer::Found& answer) {
    return [answer](const JsonTable& table) {
        ISaveServer::Texts texts;
        // An empty table becomes an empty map, which is still an answer and differs from the
        // nullopt of a failure.
        for (auto [path, text] : table) texts.emplace(path, text.AsText());
        answer(std::move(texts));
    };
}

}  // namespace

void GameSaveServer::SaveDataByPath(const Texts& data, const Texts& summaries, Result answer) {
    ServerTools::SaveDataByPath(data, summaries, answer, OrElse(answer, noAnswer));
}

void GameSaveServer::LoadDataByPath(const std::vector<std::string>& paths, Found answer) {
    ServerTools::LoadDataByPath(paths, AsTexts(answer), OrElse(answer, std::nullopt));
}

void GameSaveServer::LoadSummaryByPath(const std::vector<std::string>& paths, Found answer) {
    ServerTools::LoadSummaryByPath(paths, AsTexts(answer), OrElse(answer, std::nullopt));
}

void GameSaveServer::SelectRole(int32_t roleIndex, int32_t roleId, const std::string& name, Result answer) {
    // Success brings no number here, so the 0 for done is supplied.
    ServerTools::SelectRole(roleIndex, roleId, name, [answer] { answer(0); }, OrElse(answer, noAnswer));
}

void GameSaveServer::SyncDataNew(int32_t roleIndex, int32_t roleId,
                                 std::function<void(const Text& json)> answer) {
    ServerTools::SyncDataNew(
        roleIndex, roleId, [answer](const std::string& json) { answer(json); }, OrElse(answer, Text()));
}

void GameSaveServer::SetRuntimeDataToken(const std::string& token) {
    ServerTools::SetRuntimeDataToken(token);
}

void GameSaveServer::DeleteKeyvaluesNew(int32_t roleId, const std::string& keyList, Result answer) {
    ServerTools::DeleteKeyvaluesNew(roleId, keyList, answer, OrElse(answer, noAnswer));
}

}  // namespace Vellmoor
