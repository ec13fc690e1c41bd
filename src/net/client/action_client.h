// The client behind IActionClient. It opens a connection with its first request and drops it when it has
// closed; the next request opens another.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "base/signal.h"
#include "net/client/action_client_context.h"
#include "net/client/action_error_handler.h"
#include "net/client/action_queue.h"
#include "net/client/i_action_client.h"
#include "net/connection/socket_connect.h"
#include "net/connection/socket_options.h"

namespace Vellmoor {

// Ties one server address to the things that have to outlast a single connection: the queue, the
// crypter, the context and the client's own number. Requests enter through the Send methods, and
// the queue methods forward to queue_, which decides when a queued action may start. The
// connection itself is only a pointer, socket_, which may be null, so callers can use the client
// whether or not one exists. Outcomes come back through the private OnSocketRespond and
// OnActionError, which are given the number of the connection concerned.
class ActionClient : public IActionClient,
                     public Listener,
                     public std::enable_shared_from_this<ActionClient> {
  public:
    ActionClient(std::string url, Shared<IActionClientContext> context,
                 Shared<IActionClientDefaultErrorHandler> errorHandler,
                 Shared<SctSocketOptionsDevOnly> options);

    void Send(ActionRequest request) override;
    void SendEx(ActionRequest request) override;
    void SendInActionQueue(ActionRequest request) override;
    void SendObject(const Shared<RpcMessage>& object) override;

    // Only keeps the next action from starting. One that is already under way goes on, and its
    // success still takes it off the queue.
    void PauseActionQueue() override { queue_.Pause(); }
    void ResumeActionQueue() override { queue_.Resume(); }
    void ClearActionQueue(const std::string& reason, bool noCallback) override {
        queue_.Clear(reason, noCallback);
    }
    bool ActionQueuePaused() const override { return queue_.Paused(); }
    int QueuedCount() const override { return queue_.Count(); }

    void SetCryptKey(const std::string& key) override { crypter_->Init(key); }
    // Passes false for noCallback, unlike Destroy, which leaves that choice to its caller.
    void ResetSocket() override { CloseSocket("ActionClient.ResetSocket", false); }
    // Tells whether a socket object is held; the object isn't asked what state it is in.
    bool IsConnected() const override { return socket_ != nullptr; }
    void Destroy(const std::string& reason, bool noCallback) override;

    // Lasts only until the queue sends its next action, which sets the indicator afresh.
    void HideLoading() override { context_->SetShowLoading(false); }
    bool EnableDefaultErrorHandler() const override { return enableDefaultErrorHandler_; }
    void SetEnableDefaultErrorHandler(bool enable) override { enableDefaultErrorHandler_ = enable; }
    void SimuReceiveError() override;

    const std::string& URL() const override { return url_; }
    int32_t SeqId() const override { return seqId_; }
    int32_t SockSeqId() const override { return socket_ ? socket_->SeqId() : -1; }
    IActionClientContext& Context() const override { return *context_; }
    const SctSocketOptionsDevOnly& SocketOptions() const override { return *options_; }

    void Update();  // once a frame, by the context

  private:
    void OnAppQuit();
    bool RefuseIfClosed(const ActionRequest& request, std::string_view message) const;
    struct WrittenAction {
        Shared<GameAction> action;
        // Shared and const, so a holder can keep the written bytes but can't alter them through
        // this pointer.
        std::shared_ptr<const NetWriter> writer;
        bool ignoreReturn = false;
    };
    void SendAction(const Shared<GameAction>& action, bool ignoreReturn);
    void Transmit(const WrittenAction& written);
    void TransmitWhatWaited();
    void CloseSocket(std::string_view reason, bool noCallback);

    void Deliver(std::shared_ptr<SocketConnect> socket);
    void OnSocketRespond(const ActionExecInfo& info, int32_t socketSeqId);
    void OnActionError(GameAction& action, int32_t socketSeqId, ErrorCode code, const std::string& message);
    void InvokeDefaultErrorHandler(const GameAction& action, int32_t socketSeqId, ErrorCode code,
                                   const std::string& message);
    bool TryProcessPushObject(const GameAction& action);
    void LogRespond(const ActionExecInfo& info, int32_t socketSeqId) const;

    const std::string url_;
    const int32_t seqId_;
    const Shared<IActionClientContext> context_;
    const Shared<IActionClientDefaultErrorHandler> errorHandler_;
    const Shared<SctSocketOptionsDevOnly> options_;
    // Every connection uses this one, so a new one understands the server at once.
    const Shared<TDES> crypter_ = MakeShared<TDES>();

    // The queue keeps a plain reference to its context. Members are destroyed in reverse order, so
    // context_ has to stay declared above it.
    ActionQueue queue_;
    // Null while there is no connection; SockSeqId then gives -1.
    std::shared_ptr<SocketConnect> socket_;
    Shared<GameAction> bringsKey_;  // under way
    // Entries have the form that Transmit takes, and each keeps its action alive while it waits.
    std::vector<WrittenAction> behindKey_;
    bool enableDefaultErrorHandler_ = true;
    bool closed_ = false;
};

}  // namespace Vellmoor
