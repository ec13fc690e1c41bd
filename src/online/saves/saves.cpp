/*
 * Turns each call about roles and saves into one numbered action with named parameters, and
 * unpacks the reply's field for the caller's callback. Key-value saves and everything that goes by
 * path take SendInActionQueue(); the rest goes straight out by Send(). The role in play and its
 * token live in ServerSession::Current(). DeleteKeyvaluesNew() sends whatever token is there, so
 * CreateName() or SetRuntimeDataToken() has to have put it there before.
 */
#include "online/saves/saves.h"

#include "online/session/server_session.h"
#include "util/json/kt_mini_json_extensions.h"

namespace Vellmoor {

namespace {

// Keeps its own copy of the callback, since the reply comes when the caller's may be gone. The
// number is passed on as it is: one that isn't 0 reaches the callback too, not the failure
// handler.
ActionCallback ResultFor(const ServerTools::ResultCallback& callback) {
    return [callback](const ActionResult& reply) { callback(reply.Get<int32_t>("result")); };
}

// Both loads by path run through here and differ only in the action's number. The paths go out as
// one JSON text, and the "result" that comes back is again JSON inside a string, so it is parsed
// here once more.
void Load(int32_t actionId, const std::vector<std::string>& pathList,
          const ServerTools::TableCallback& callback, const ServerTools::Failure& failure) {
    auto read = [callback](const ActionResult& reply) {
        auto texts = KTMiniJsonExtensions::hashtableFromJson(reply.Get<std::string>("result"));
        // Thrown before the callback is reached, so that never has to deal with a missing table.
        if (!texts) throw AnswerRefused("存档无法解析");
        callback(*texts);
    };
    // Through the queue, as the saves are: the reconnect handler pauses it while the session is
    // being renewed.
    ServerTools::SendInActionQueue({.actionId = actionId,
                                    .param = {{"path", KTMiniJsonExtensions::toJson(JsonList(pathList))}},
                                    .callback = read,
                                    .errorCallback = failure});
}

}  // namespace

void ServerTools::GetRoleIdByRoleIndex(int32_t roleIndex, const std::function<void(int32_t)>& callback,
                                       const Failure& failure) {
    Send({.actionId = 405,
          .param = {{"roleIndex", roleIndex}},
          .callback = [callback](const ActionResult& reply) { callback(reply.Get<int32_t>("roleId")); },
          .errorCallback = failure});
}

// The session takes the role before the request goes out, not when the answer comes. From this
// call on, whoever reads the session finds the new slot and role, even while the server hasn't
// replied.
void ServerTools::SelectRole(int32_t roleIndex, int32_t roleId, const std::string& name,
                             const std::function<void()>& callback, const Failure& failure) {
    auto& session = ServerSession::Current();
    session.roleIndex = roleIndex;
    session.roleId = roleId;
    auto tell = [callback](const ActionResult&) {
        // The callback is optional here, and calling an empty std::function would throw.
        if (callback) callback();
    };
    Send({.actionId = 301,
          .param = {{"roleIndex", roleIndex}, {"roleId", roleId}, {"name", name}},
          .callback = tell,
          .errorCallback = failure});
}

void ServerTools::CreateName(const std::string& name, int32_t roleIndex,
                             const std::function<void(NameResult, int32_t)>& callback,
                             const Failure& failure) {
    // The session is filled in before the callback runs, so the callback can already use
    // GetCurrentDataToken() and gets the token of this reply.
    auto remember = [roleIndex, callback](const ActionResult& reply) {
        auto& session = ServerSession::Current();
        session.runtimeDataToken = reply.Get<std::string>("runtimeToken");
        session.roleIndex = roleIndex;
        session.roleId = reply.Get<int32_t>("roleId");
        callback(reply.Get<NameResult>("result"), session.roleId);
    };
    Send({.actionId = 302,
          .param = {{"name", name}, {"roleIndex", roleIndex}},
          .callback = remember,
          .errorCallback = failure});
}

// Hands on the text unparsed and leaves the session alone. Whoever reads the token out of it has
// to pass it to SetRuntimeDataToken() himself.
void ServerTools::SyncDataNew(int32_t roleIndex, int32_t roleId, const TextCallback& callback,
                              const Failure& failure) {
    Send({.actionId = 402,
          .param = {{"roleIndex", roleIndex}, {"roleId", roleId}},
          .callback = [callback](const ActionResult& reply) { callback(reply.Get<std::string>("data")); },
          .errorCallback = failure});
}

void ServerTools::SyncSummaryInfo(const TextCallback& callback, const Failure& failure) {
    Send({.actionId = 404,
          .callback = [callback](const ActionResult& reply) { callback(reply.Get<std::string>("result")); },
          .errorCallback = failure});
}

// The token is the caller's, not the session's. It is packed into the parameters at the call, so a
// save that waits in the queue keeps it even if the session gets another one meanwhile.
void ServerTools::SaveKeyvaluesNew(const std::string& json, int32_t roleId, const std::string& token,
                                   const std::string& log, const ResultCallback& callback,
                                   const Failure& failure) {
    ActionParam param{{"keyvalues", json}, {"roleId", roleId}, {"runtimeToken", token}};
    // Without a log the parameter is left out altogether, whereas DeleteKeyvaluesNew() sends an
    // empty one.
    if (!log.empty()) param.Set("log", log);
    SendInActionQueue({.actionId = 401,
                       .param = std::move(param),
                       .callback = ResultFor(callback),
                       .errorCallback = failure});
}

// Takes the session's token at the moment of the call and doesn't go through the queue, so it
// doesn't line up behind saves that still wait there.
void ServerTools::DeleteKeyvaluesNew(int32_t roleId, const std::string& keyList,
                                     const ResultCallback& callback, const Failure& failure) {
    Send({.actionId = 403,
          .param =
              {{"keys", keyList}, {"roleId", roleId}, {"runtimeToken", GetCurrentDataToken()}, {"log", ""}},
          .callback = ResultFor(callback),
          .errorCallback = failure});
}

void ServerTools::SetRuntimeDataToken(const std::string& runtimeDataToken) {
    ServerSession::Current().runtimeDataToken = runtimeDataToken;
}

// A reference into the session, not a copy: after the next CreateName() or SetRuntimeDataToken()
// it shows the new token. Copy it to keep the old one.
const std::string& ServerTools::GetCurrentDataToken() {
    return ServerSession::Current().runtimeDataToken;
}

// Data and summary travel in one request, each as a JSON text of its own, so neither is sent
// without the other.
void ServerTools::SaveDataByPath(const PathTexts& pathSaveData, const PathTexts& pathSummary,
                                 const ResultCallback& callback, const Failure& failure) {
    SendInActionQueue({.actionId = 431,
                       .param = {{"pathData", KTMiniJsonExtensions::toJson(pathSaveData)},
                                 {"pathSummary", KTMiniJsonExtensions::toJson(pathSummary)}},
                       .callback = ResultFor(callback),
                       .errorCallback = failure});
}

void ServerTools::LoadSummaryByPath(const std::vector<std::string>& pathList, const TableCallback& callback,
                                    const Failure& failure) {
    Load(432, pathList, callback, failure);
}

void ServerTools::LoadDataByPath(const std::vector<std::string>& pathList, const TableCallback& callback,
                                 const Failure& failure) {
    Load(433, pathList, callback, failure);
}

}  // namespace Vellmoor
