/*
 * Passes requests on to the current client, either directly or through its action queue. Without a
 * client, the request is logged and reported as failed instead.
 */
#include "online/session/server_tools.h"

#include "engine/loop/main_thread.h"
#include "online/session/net.h"
#include "util/container/kt_utils.h"

namespace Vellmoor {

namespace {

bool FailWithoutClient(const ActionRequest& request) {
    if (Net::Instance()) return false;
    KTUtils::LogError("没有服务器连接，无法发送 A#{0}", {request.actionId});
    if (request.errorCallback) {
        // The callback is copied, as the request is gone by the time the main thread calls it.
        engine::RunOnMainThread(
            [tell = request.errorCallback] { tell(ErrorCode::UserCanceled, "没有服务器连接"); });
    }
    return true;
}

}  // namespace

void ServerTools::Send(ActionRequest request) {
    // The request is moved from after the check has read it.
    if (!FailWithoutClient(request)) Net::Instance()->Send(std::move(request));
}

void ServerTools::SendInActionQueue(ActionRequest request) {
    if (!FailWithoutClient(request)) Net::Instance()->SendInActionQueue(std::move(request));
}

}  // namespace Vellmoor
