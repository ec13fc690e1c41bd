/*
 * Selects a role on the server and turns the JSON tree that comes back into the save root. Init
 * goes through SelectRole, LoadUntil and RuntimeData::Init, in this order; Load takes only the
 * middle step and hands the root to its caller. One deadline covers both requests of Init. Until
 * wraps each request, so a silent server leads to the same callback as an empty answer.
 */
#include "game/saves/save_manager.h"

#include "base/process_wide.h"
#include "base/utf8.h"
#include "engine/loop/call_after.h"
#include "engine/loop/clock.h"
#include "engine/platform/log.h"
#include "game/records/runtime_data.h"
#include "game/saves/save_server.h"
#include "persist/save/save_facade.h"
#include "util/container/container.h"
#include "util/container/kt_utils.h"
#include "util/json/json_reader.h"

namespace Vellmoor {

namespace {

constexpr double longestWait = 10;  // seconds, for all that a load asks of the server

struct Observers {
    SaveManager::Observer gotData;
};

double Now() {
    return engine::TheClock().RealSeconds();
}

// The server's answer, or an empty one when it isn't there by then. What comes second is dropped.
template <class Answer>
std::function<void(const Answer&)> Until(double latest, std::function<void(const Answer&)> hear) {
    // The flag is shared because the closure is copied: the timer and the server hold different
    // copies, and the first call has to silence both.
    auto once = [hear = std::move(hear), isWaiting = std::make_shared<bool>(true)](const Answer& answer) {
        if (std::exchange(*isWaiting, false)) hear(answer);
    };
    // Clamped at 0 for a deadline that has passed. When selecting took 4 of the 10 seconds, the
    // tree has 6 left.
    auto rest = static_cast<float>(std::max(latest - Now(), 0.));
    engine::CallAfter(engine::RealSeconds(rest), [once] { once({}); });
    return once;
}

// What the server holds but no record refers to any more.
void DeleteUnreached(ISaveServer& server, int roleId, const JsonTable& rest) {
    if (rest.Count() == 0) return;
    std::vector<std::string> names;
    for (auto [name, attributes] : rest) names.emplace_back(name);
    KTUtils::Log("服务端多余的saveName [{0}]个。", {names.size()});
    server.DeleteKeyvaluesNew(roleId, Join(names, ","), [](int result) {
        if (result != 0) engine::LogError("gc error!");
    });
}

Shared<RuntimeData> ReadTree(ISaveServer& server, int roleIndex, int roleId, const std::string& json) {
    auto tree = ReadJson(json).AsTable();
    if (const auto& observer = SaveManager::ServerDataGotAction()) observer(roleIndex, roleId, json, tree);
    // The order matters: the observer sees the tree with its token, and the token is taken out
    // before the rest is listed, since names left in the tree after LoadRoot are deleted on the
    // server.
    server.SetRuntimeDataToken(tree.Take("runtimedataToken").AsText());
    auto root = Saveable::Facade::LoadRoot<RuntimeData>(tree);
    // Without a root nothing is reached, and everything would go.
    if (root) DeleteUnreached(server, roleId, tree);
    return root;
}

using Callback = std::function<void(const Shared<RuntimeData>&)>;

void LoadUntil(double latest, int roleIndex, int roleId, const Callback& callback) {
    auto server = Container::TryResolve<ISaveServer>();
    if (!server) return callback(nullptr);
    server->SyncDataNew(roleIndex, roleId, Until<Text>(latest, [=](const Text& json) {
                            Shared<RuntimeData> root;
                            if (!json.empty()) {
                                // An error in reading ends here, so root stays empty and the
                                // callback below still comes.
                                engine::Guarded("the role's save tree",
                                                [&] { root = ReadTree(*server, roleIndex, roleId, json); });
                            }
                            if (!root) engine::LogError("服务器上没有可用的角色存档");
                            callback(root);
                        }));
}

}  // namespace

SaveManager::Observer& SaveManager::ServerDataGotAction() {
    return ProcessWide<Observers>().gotData;
}

void SaveManager::Init(int roleIndex, int roleId, const std::string& name, std::function<void()> callback) {
    double latest = Now() + longestWait;
    // The result is not looked at: after a refusal or a timeout the load goes on as well, so that
    // the callback is reached.
    auto load = [=](int /*result*/) {
        RuntimeData::roleIndex = roleIndex;
        RuntimeData::roleId = roleId;
        LoadUntil(latest, roleIndex, roleId, [callback](const Shared<RuntimeData>& root) {
            RuntimeData::Init(root);
            callback();
        });
    };
    auto server = Container::TryResolve<ISaveServer>();
    // Without a server everything runs at once, and the callback comes before Init returns.
    if (!server) return load(0);
    server->SelectRole(roleIndex, roleId, name, Until<int>(latest, load));
}

void SaveManager::Load(int roleIndex, int roleId, std::function<void(const Shared<RuntimeData>&)> callback) {
    LoadUntil(Now() + longestWait, roleIndex, roleId, callback);
}

}  // namespace Vellmoor
