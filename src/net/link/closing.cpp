// How a link's status changes, and all the ways in which it ends.
#include "net/link/exit_exception.h"
#include "net/link/link_loggers.h"
#include "net/link/rdt_client.h"
#include "util/common/string_ext.h"

namespace Vellmoor {

void RDTClient::Close(const char* how, RDTSigals signal) {
    link::life->Debug("RDTC{0} {1} called.", {DisplayName(), how});
    {
        std::lock_guard guard(lock_);
        // Set under the same lock as isStarted_ is read, so that a link that hasn't started yet
        // keeps a note of the close instead of getting a signal.
        isStoppedBeforeStarted_ = !isStarted_;
        if (!isStarted_) return;
    }
    batch_.Send(SignalItem(signal));
}

void RDTClient::SendClose_MT() {
    SendRecord_MT(RDTUpDataTypeTag::CLOSE, "\xFF", "CLOSE");
}

// The server has nothing more to say.
void RDTClient::ProcessClose_MT() {
    if (IsClosable(Status())) {
        // The event comes first; if its callback throws, no CLOSE is sent. From Closing1 only the
        // status moves on.
        InvokeEvent_MT(PlayerLinkStatus::Closing2);
        SendClose_MT();
    } else if (Status() == PlayerLinkStatus::Closing1) {
        InvokeEvent_MT(PlayerLinkStatus::Closing2);
    }
}

void RDTClient::SetStatus(PlayerLinkStatus status) {
    std::lock_guard guard(lock_);
    status_ = status;
    statusHistory_.push_back(status);
}

void RDTClient::SetExitMessage(const std::string& message) {
    std::lock_guard guard(lock_);
    exitMessage_ = message;
}

void RDTClient::InvokeEvent_MT(PlayerLinkStatus status) {
    SetStatus(status);
    try {
        Event.Call(*this, status);
    } catch (...) {
        // A listener that has thrown isn't called again, not even for the exit that its own
        // exception brings about.
        Event.Clear();
        if (!IsDead(status)) {
            link::life->Error(std::current_exception(), "调用Event [{0}] 回调出现异常，终止连接。",
                              {NameOf(status)});
            throw ExitException(PlayerLinkStatus::CallbackException, "调用Event回调出现异常。");
        }
        link::life->Error(std::current_exception(), "调用Event [{0}] 回调出现异常。", {NameOf(status)});
        // A link already dead can't be ended a second time, so nothing is thrown: the status is
        // replaced, and the old message is kept inside the new one.
        SetExitMessage(
            StringExt::f("调用Event [{0}] 回调出现异常。原始退出消息：[{1}]", NameOf(status), ExitMessage()));
        SetStatus(PlayerLinkStatus::CallbackException);
    }
}

void RDTClient::InvokeExitEvent_MT(PlayerLinkStatus status, const std::string& message) {
    // The first end wins; a later one neither calls the event nor replaces the message.
    if (IsDead(Status())) {
        link::life->Warn("InvokeExitEvent_MT重入 C{0} {1} {2} omitted.",
                         {DisplayName(), NameOf(status), message});
        return;
    }
    SetExitMessage(message);
    // Message and line are settled before the event, so its callback finds the reason in place and
    // the line already gone.
    line_.reset();
    InvokeEvent_MT(status);
}

// An error of whoever uses the link ends it.
void RDTClient::CallBack_MT(const char* message, const std::function<void()>& call) {
    try {
        call();
    } catch (...) {
        link::life->Error(std::current_exception(), message);
        throw ExitException(PlayerLinkStatus::CallbackException, message);
    }
}

// Inside of a catch block.
void RDTClient::ProcessException_MT(const char* message) {
    try {
        // Rethrown to learn its type: an ExitException brings its own status, everything else
        // becomes InnerException. With no exception being handled, this would end the program.
        throw;
    } catch (const ExitException& end) {
        InvokeExitEvent_MT(end.Status, end.what());
    } catch (...) {
        link::life->Error(std::current_exception(), message);
        InvokeExitEvent_MT(PlayerLinkStatus::InnerException, message);
    }
}

}  // namespace Vellmoor
