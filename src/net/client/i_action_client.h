// How the game talks to one server: it names an action, gives its values and says what to do with the answer.
//     client->Send({.actionId = 405,
//                   .param = {{"roleIndex", 1}},
//                   .callback = [](const ActionResult& reply) { Show(reply.Get<int32_t>("roleId")); }});
// Answers and failures arrive in a later frame, never out of the call that sends. Main thread only.
#pragma once

#include <cstdint>
#include <string>

#include "base/shared.h"
#include "net/actions/action_request.h"

namespace Vellmoor {

class IActionClientContext;
struct RpcMessage;
struct SctSocketOptionsDevOnly;

class IActionClient {
  public:
    virtual ~IActionClient() = default;

    // Of a failure, both the application's default error handler and the request's error callback are told.
    virtual void Send(ActionRequest request) = 0;
    // The error callback deals with a failure alone. Without one it is for the default error handler.
    virtual void SendEx(ActionRequest request) = 0;
    // One after the other. One that fails holds the queue and goes to the default error handler, which has to
    // resume or clear the queue. The error callback is told when the action is given up for good: when the
    // queue is cleared, or when the server has refused the action three times.
    virtual void SendInActionQueue(ActionRequest request) = 0;
    // One way: nothing comes back, not even a failure.
    virtual void SendObject(const Shared<RpcMessage>& object) = 0;

    // Sends nothing more from the queue until it is resumed. What had failed is then sent again.
    virtual void PauseActionQueue() = 0;
    virtual void ResumeActionQueue() = 0;
    // The queue is empty and open again.
    virtual void ClearActionQueue(const std::string& reason, bool noCallback) = 0;
    virtual bool ActionQueuePaused() const = 0;
    virtual int QueuedCount() const = 0;  // the one under way included

    // For the answers of this connection and of those that follow it.
    virtual void SetCryptKey(const std::string& key) = 0;
    // Closes the connection: whatever waits for an answer has failed. The next request opens a new one.
    virtual void ResetSocket() = 0;
    virtual bool IsConnected() const = 0;
    // Ends the client. Later requests fail at once.
    virtual void Destroy(const std::string& reason, bool noCallback) = 0;

    virtual void HideLoading() = 0;
    virtual bool EnableDefaultErrorHandler() const = 0;
    virtual void SetEnableDefaultErrorHandler(bool enable) = 0;
    virtual void SimuReceiveError() = 0;  // to try out what happens then

    virtual const std::string& URL() const = 0;  // "host:port"
    virtual int32_t SeqId() const = 0;
    virtual int32_t SockSeqId() const = 0;  // -1 without a connection
    virtual IActionClientContext& Context() const = 0;
    virtual const SctSocketOptionsDevOnly& SocketOptions() const = 0;
};

}  // namespace Vellmoor
