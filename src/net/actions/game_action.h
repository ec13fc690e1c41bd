// One request from the moment when the game asks for it to the end of its callbacks. The class writes what
// every request carries and keeps errors of callbacks to itself; derived classes know their own parameters
// and replies.
#pragma once

#include <cstdint>
#include <memory>
#include <string>

#include "net/actions/action_request.h"

namespace Vellmoor {

class IActionClientContext;
class NetReader;
class NetWriter;
struct SctSocketOptionsDevOnly;

class GameAction {
  public:
    explicit GameAction(int32_t actionId) : ActionId(actionId) {}
    GameAction(const GameAction&) = delete;
    virtual ~GameAction() = default;

    const int32_t ActionId;
    int32_t MsgId = -1;  // of the request that was written last
    ActionRequest Request;

    // How the client treats it.
    bool IsQueued = false;
    bool ErrorCallbackIsEnough = false;
    int Refusals = 0;

    virtual std::string ContextString() const { return ""; }  // for the log, beside the number
    virtual bool EncryptStatus() const { return true; }
    std::string DebugString() const;

    std::shared_ptr<NetWriter> WriteRequest(const IActionClientContext& context,
                                            const SctSocketOptionsDevOnly& options);
    // False, with the reason in the log, when the reply isn't what it should be.
    bool TryDecodePackage(NetReader& reader);
    // Also gives the callback the times that the action took, in all and on the server.
    void InvokeCallback(int32_t netTimeMS, double processTimeMS);
    void InvokeErrorCallback(ErrorCode code, const std::string& message);

  protected:
    virtual void SendParameter(NetWriter& writer, const ActionParam& param) = 0;
    virtual ActionResult DecodePackage(NetReader& reader) = 0;

  private:
    bool sended_ = false;
    ActionResult result_;
};

// Hooks for tools that want to see all traffic, or to wrap every callback. Set at the start, or not at all.
struct GameActionConfig {
    static GameActionConfig& Instance();

    std::function<void(int32_t actionId, const std::string& parameters)> OnSendAction;
    std::function<void(bool sent, int32_t actionId, const ActionResult& result)> OnReceiveAction;
    std::function<void(const ActionCallback& callback, const ActionResult& result)> InvokeCallbackAction;
};

}  // namespace Vellmoor
