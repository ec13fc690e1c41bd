/*
 * Turns each event of the game's use into one debug line of named fields; every method goes
 * through Report, and none keeps any state.
 */
#include "boot/analytics/tap_db_ctrl.h"

#include "log/cloud/log_with_key.h"
#include "log/kt_log_manager.h"

namespace Vellmoor {

static void Report(const char* event, std::vector<LogWithKey> fields = {}) {
    // The event stands before its own fields: SetLevel(12) hands over event "level" first, then
    // level "12". The list is taken by value, so it can be extended here.
    fields.insert(fields.begin(), {"event", event});
    KTLogManager::GetLogger("analytics")->Debug(LogWithKey::ToLegacy(fields));
}

void TapDbCtrl::Init(const std::string& version, const std::string& channelId) {
    Report("start", {{"version", version}, {"channel", channelId}});
}
void TapDbCtrl::OnResume() {
    Report("resume");
}
void TapDbCtrl::OnStop() {
    Report("stop");
}
void TapDbCtrl::SetUser(const std::string& userId, bool isGuest) {
    if (!userId.empty())
        Report("user", {{"userid", userId}, {"usertype", isGuest ? "anonymous" : "registered"}});
}
void TapDbCtrl::SetLevel(int level) {
    Report("level", {{"level", std::to_string(level)}});
}
void TapDbCtrl::SetServer(const std::string& server) {
    if (!server.empty()) Report("server", {{"server", server}});
}

}  // namespace Vellmoor
