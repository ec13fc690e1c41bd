#include "net/client/action_client.h"

#include "base/numbers.h"
#include "base/process_wide.h"
#include "engine/loop/main_thread.h"
#include "engine/platform/log.h"
#include "log/kt_log_manager.h"
#include "net/actions/action_factory.h"
#include "net/actions/action_names.h"
#include "net/actions/built_in_actions.h"
#include "net/client/server_calls.h"
#include "net/wire/net_packer.h"
#include "net/wire/net_writer.h"
#include "util/common/string_ext.h"

namespace Vellmoor {

namespace {

const LazyLogger logger("AClient");

// Replies that took longer are logged as slow.
constexpr int ServerProcessMSLevel = 500, NetTimeMSLevel = 500;

struct ClientNumbers {
    int32_t last = 0;
};

std::string TimingText(int32_t zipMS, int32_t cryptMS) {
    return (zipMS >= 1 ? StringExt::f(" 压[{0}]", zipMS) : "") +
           (cryptMS >= 1 ? StringExt::f(" 密[{0}]", cryptMS) : "");
}

std::pair<std::string, int32_t> HostAndPort(const std::string& url) {
    auto colon = url.rfind(':');
    auto port = colon == url.npos ? std::nullopt : ParseInt(std::string_view(url).substr(colon + 1));
    if (!port || *port < 1 || *port > UINT16_MAX) throw FormatError("不是服务器地址：" + url);
    return {url.substr(0, colon), *port};
}

}  // namespace

ActionClient::ActionClient(std::string url, Shared<IActionClientContext> context,
                           Shared<IActionClientDefaultErrorHandler> errorHandler,
                           Shared<SctSocketOptionsDevOnly> options)
    : url_(std::move(url)),
      seqId_(++ProcessWide<ClientNumbers>().last),
      context_(std::move(context)),
      errorHandler_(std::move(errorHandler)),
      options_(std::move(options)),
      queue_(*context_, seqId_, [this](const Shared<GameAction>& action) { SendAction(action, false); }) {
    context_->OnUpdate.Add(this, &ActionClient::Update);
    context_->OnAppQuit.Add(this, &ActionClient::OnAppQuit);
    logger->Info("▲▲▲ NetCreated [{1}] N#{0}", {seqId_, url_});
}

void ActionClient::Send(ActionRequest request) {
    if (RefuseIfClosed(request, "上层应用程序编写错误：ActionClient已经关闭。请重建ActionClient N#{0}"))
        return;
    SendAction(ActionFactory::Create(std::move(request), *context_), false);
}

void ActionClient::SendEx(ActionRequest request) {
    if (RefuseIfClosed(request, "上层应用程序编写错误：ActionClient已经关闭。请重建ActionClient N#{0}"))
        return;
    auto action = ActionFactory::Create(std::move(request), *context_);
    action->ErrorCallbackIsEnough = true;
    SendAction(action, false);
}

void ActionClient::SendInActionQueue(ActionRequest request) {
    if (RefuseIfClosed(
            request,
            "上层应用程序编写错误：ActionClient已经被销毁，如需SendInActionQueue，请重建ActionClient. N#{0}"))
        return;
    queue_.Add(ActionFactory::Create(std::move(request), *context_));
}

void ActionClient::SendObject(const Shared<RpcMessage>& object) {
    if (closed_) return;
    SendAction(ActionFactory::Create({.actionId = 9, .param = {{"object", object}}}, *context_), true);
}

// A request that nobody could tell of its failure is a mistake of the caller. Others hear of it in the next
// frame: a callback that tries again at once would never come to an end.
bool ActionClient::RefuseIfClosed(const ActionRequest& request, std::string_view message) const {
    if (!closed_) return false;
    if (!request.errorCallback) {
        logger->Fatal(message, {seqId_});
        throw Error(StringExt::f(message, seqId_));
    }
    engine::RunOnMainThread(
        [tell = request.errorCallback] { tell(ErrorCode::UserCanceled, "用户关闭ActionClient"); });
    return true;
}

void ActionClient::SendAction(const Shared<GameAction>& action, bool ignoreReturn) {
    Transmit({action, action->WriteRequest(*context_, *options_), ignoreReturn});
}

void ActionClient::Transmit(const WrittenAction& written) {
    // What the server answers from then on is enciphered with the key that this client is about to get.
    if (bringsKey_) return behindKey_.push_back(written);
    const auto& [action, writer, ignoreReturn] = written;
    if (!action->EncryptStatus()) bringsKey_ = action;

    if (!socket_) {
        auto [host, port] = HostAndPort(url_);
        socket_ = std::make_shared<SocketConnect>(host, port, *context_, *options_, crypter_);
    }

    auto build = [writer = writer, crypter = crypter_, encrypted = action->EncryptStatus(), client = seqId_,
                  socket = SockSeqId(), id = action->ActionId, name = GetActionName(action->ActionId),
                  limit = SocketConnect::GetSimpleTimeoutString(socket_->CalcTimeOut(*action))] {
        auto body = writer->PostData(false);
        auto frame = NetPacker::ZipCryptAddLength(NetWriterConfig::ForceOldProtocol, body,
                                                  body.size() > NetPacker::largestPlainBody,
                                                  encrypted && crypter->HasKey() ? crypter.Get() : nullptr);
        logger->Debug("N#{0} M#{1} S#{2} A#{3:D3} >> [{4}] [{5:n0}]{6}{7}[{8:n0}] 限{9}{10}",
                      {client, writer->MsgId, socket, id, name, body.size(), frame.zipped ? "小" : "大",
                       frame.encrypted ? "黑" : "白", frame.data.size(), limit,
                       TimingText(frame.zipMS, frame.cryptMS)});
        return std::move(frame.data);
    };
    socket_->Send(action, std::move(build), ignoreReturn);
}

void ActionClient::Update() {
    if (!socket_) return;
    socket_->Update();
    Deliver(socket_);
}

void ActionClient::Deliver(std::shared_ptr<SocketConnect> socket) {
    auto self = shared_from_this();  // a callback may let go of this client
    while (true) {
        // Dropped before its failures are told: a callback may send again at once.
        if (socket->Closed() && socket_ == socket) socket_ = nullptr;
        auto info = socket->Dequeue();
        if (!info) return;
        OnSocketRespond(*info, socket->SeqId());
        if (info->Action == bringsKey_) TransmitWhatWaited();
    }
}

void ActionClient::TransmitWhatWaited() {
    bringsKey_ = nullptr;
    for (const auto& written : std::exchange(behindKey_, {})) {
        if (!closed_) {
            Transmit(written);
        } else if (!written.action->IsQueued) {
            written.action->InvokeErrorCallback(ErrorCode::UserCanceled, "用户关闭ActionClient");
        }
    }
}

void ActionClient::OnSocketRespond(const ActionExecInfo& info, int32_t socketSeqId) {
    auto& action = *info.Action;
    if (info.Code != ErrorCode::Success) return OnActionError(action, socketSeqId, info.Code, info.Message);
    if (action.IsQueued && !queue_.IsCurrent(action)) {
        logger->Warn("被抛弃的Action成功，回调略。 收到 [{1}]。N#{0} ", {seqId_, action.DebugString()});
        return;
    }
    if (!action.TryDecodePackage(*info.Reader)) {
        logger->Error("数据解码错误，关闭当前Socket. N#{0} S#{1} A#{2:D3} 返回。总耗时[{3}ms]",
                      {seqId_, socketSeqId, action.ActionId, info.NetTimeMS()});
        CloseSocket("Action数据解码错误", false);
        return OnActionError(action, socketSeqId, ErrorCode::DecodeError, "decode package fail.");
    }
    LogRespond(info, socketSeqId);
    if (action.IsQueued) queue_.OnCurrentActionSuccess();
    if (!TryProcessPushObject(action))
        action.InvokeCallback(info.NetTimeMS(), info.Reader->ServerProcessMS());
}

void ActionClient::LogRespond(const ActionExecInfo& info, int32_t socketSeqId) const {
    const auto& action = *info.Action;
    const auto& reader = *info.Reader;
    double server = reader.ServerProcessMS();
    int32_t total = info.NetTimeMS(), net = TruncateToInt(total - server);
    bool slow = server > ServerProcessMSLevel || net > NetTimeMSLevel;
    auto text = StringExt::f(
        "N#{0} M#{1} S#{2} A#{3:D3} {4} << [{5}] [{6:n0}]{7}[{8:n0}] 服[{9:n0}]+网[{10:n0}]=[{11:n0}ms] {12}",
        seqId_, action.MsgId, socketSeqId, action.ActionId, GetActionName(action.ActionId),
        action.ContextString(), reader.DataLen(), reader.ZipEncyptStatus(), reader.NetLen(), server, net,
        total, TimingText(reader.ZipMS(), reader.CryptMS()));
    slow ? logger->Warn("响应慢 " + text) : logger->Debug(text);
}

void ActionClient::OnActionError(GameAction& action, int32_t socketSeqId, ErrorCode code,
                                 const std::string& message) {
    if (action.IsQueued) {
        if (!queue_.IsCurrent(action)) {
            logger->Warn("被抛弃的Action失败，回调略过。N#{0} S#{1} Action Error: A#{2} [{3}]-[{4}]，",
                         {seqId_, socketSeqId, action.ActionId, NameOf(code), message});
            return;
        }
        logger->Error("[{3}]-[{4}] Action Error: A#{2}..ම..N#{0} S#{1}ඉ",
                      {seqId_, socketSeqId, action.ActionId, NameOf(code), message});
        if (queue_.OnCurrentActionFailed(code, message))
            InvokeDefaultErrorHandler(action, socketSeqId, code, message);
        return;
    }
    if (!action.ErrorCallbackIsEnough || !action.Request.errorCallback)
        InvokeDefaultErrorHandler(action, socketSeqId, code, message);
    action.InvokeErrorCallback(code, message);
}

void ActionClient::InvokeDefaultErrorHandler(const GameAction& action, int32_t socketSeqId, ErrorCode code,
                                             const std::string& message) {
    if (!enableDefaultErrorHandler_) {
        logger->Warn(
            "当前缺省的ErrorHandler被禁用，应用必须有额外机制来得知gameAction出现错误..ම..N#{0}_S#{1}ඉ",
            {seqId_, socketSeqId});
        return;
    }
    // What else has finished must still reach its callbacks.
    engine::Guarded("the default error handler",
                    [&] { errorHandler_->OnActionError(*this, socketSeqId, action, code, message); });
}

bool ActionClient::TryProcessPushObject(const GameAction& action) {
    auto* push = dynamic_cast<const Action7*>(&action);
    if (push == nullptr) return false;
    auto object = push->TheObject;
    if (!object) return true;

    auto type = MessageName(*object);
    if (!push->Sys) {
        logger->Debug("N#{0} S#{1} 收到的APP对象：[{2}]，通知上层。", {seqId_, SockSeqId(), type});
        engine::Guarded("an object from the server", [&] { context_->OnObjectPushedFromServer(object); });
    } else if (auto order = object.As<RPC::DisconnectCmd>()) {
        logger->Warn("服务端要求客户端断开连接，原因：[{2}]..ම..N#{0} S#{1}ඉ",
                     {seqId_, SockSeqId(), order->Reason});
        CloseSocket("服务端命令断开", false);
    } else if (auto call = object.As<RPC::ServerCall>()) {
        SendObject(MakeShared<RPC::ServerCallReturn>(ProcessServerCall(*this, *call)));
    } else {
        logger->Warn("收到未知的系统对象：[{2}]..ම..N#{0} S#{1}ඉ", {seqId_, SockSeqId(), type});
    }
    return true;
}

void ActionClient::CloseSocket(std::string_view reason, bool noCallback) {
    if (!socket_) return;
    logger->Info("关闭连接 [{2}] N#{0} S#{1}", {seqId_, SockSeqId(), reason});
    socket_->Close(!noCallback);
    Deliver(socket_);
}

void ActionClient::Destroy(const std::string& reason, bool noCallback) {
    auto self = shared_from_this();
    StopListening();
    closed_ = true;
    queue_.Clear("ActionClient.Destroy", noCallback);
    CloseSocket("ActionClient.Destroy", noCallback);
    behindKey_.clear();
    logger->Info("▼▼▼ Net Destroyed [{0}] [{1}] N#{2}", {url_, reason, seqId_});
}

void ActionClient::OnAppQuit() {
    logger->Info("退出游戏。");
    Destroy("游戏退出", true);
}

void ActionClient::SimuReceiveError() {
    if (socket_) {
        socket_->SimuRecvError();
    } else {
        logger->Warn("当前没有连接，无法模拟接收错误。N#{0}", {seqId_});
    }
}

}  // namespace Vellmoor
