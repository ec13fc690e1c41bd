/*
 * Carries a test client from the request for a room to the end of its link. CreateRoom asks for
 * the room, Enter builds the link from the answer and connects it, and the first Connected status
 * starts MainThread on the thread pool. Received data goes straight to the derived class. SendAll
 * is the shared sending loop, which keeps the queue filled in proportion to the send window.
 */
#include "net/rooms/room_test_client.h"

#include "engine/loop/clock.h"
#include "net/rooms/speedy_logger.h"
#include "rdt/rooms/room_setups.h"
#include "util/common/string_ext.h"

namespace Vellmoor {

void RoomTestClient::CreateRoom(const char* roomLogicPK, const std::string& setup, int32_t expireMS) {
    roomLogicPK_ = roomLogicPK;
    GameService::CreateRoomAsGuest request;
    request.RoomLogicPK = roomLogicPK;
    request.Name = StringExt::f("带宽测试房间-{0}-{1}", user_.name,
                                engine::LocalTime(UtcNow()).ToText("yyyy_MM/dd-hh:mm:ss.fff"));
    request.MaxUserCount = 1;
    request.RoomLogicSetupData = setup;
    request.GuestName = user_.name;
    request.ExpireMS = expireMS;
    // The callback owns the client, which may have no other owner until the answer comes.
    calls_.rest(request, [self = shared_from_this()](const auto& response) { self->Enter(response); });
}

void RoomTestClient::Enter(const GameService::CreateRoomResponse& response) {
    if (!response.Success) return calls_.error(response.ErrorMsg);
    auto settings = user_.link;
    settings.displayName = user_.id;
    settings.state = this;
    link_ = RDTClient::Create(settings);
    auto usage = link_->Facts().usage;
    usage.UserName = user_.name;
    usage.UsageDesc = roomLogicPK_;
    link_->SetUsage(usage);
    // The link's thread keeps this alive through the last callback; its events may not, or neither would ever
    // end.
    link_->RecvData.Add([this](IPlayerLink&, std::string_view data) { PlayerLink_RecvData(data); });
    link_->Event.Add([this](IPlayerLink&, PlayerLinkStatus status) { PlayerLink_Event(status); });
    const auto& place = response.RoomInfo.RoomEndPoint;
    link_->Connect(
        {.server = place.KTNetServerEndPoint,
         .sessionId = user_.sessionId,
         .handShakeData = RoomClientHandShakeData::GetBytes(static_cast<uint32_t>(place.RoomKey))},
        [self = shared_from_this()](RDTClient& link, PlayerLinkStatus) { self->calls_.exit(link); });
}

void RoomTestClient::PlayerLink_Event(PlayerLinkStatus status) {
    if (IsDead(status)) return calls_.exit(*link_);
    // The flag lets only the first Connected start the thread. The queued action owns the client
    // until MainThread has returned.
    if (status == PlayerLinkStatus::Connected && sendThreadRunning_.TrySetFlag())
        KTThreadPool::QueueAction([self = shared_from_this()] { self->RunMainThread(); });
}

void RoomTestClient::RunMainThread() {
    speedy::logger->Info("▼▼▼ {0}开始执行。", {threadName_});
    try {
        // Whatever MainThread throws is logged here and goes no further.
        MainThread();
        speedy::logger->Info("▲▲▲ {0}正常退出。", {threadName_});
    } catch (...) {
        speedy::logger->Error(std::current_exception(), "▲▲▲ {0}异常退出。", {threadName_});
    }
}

int64_t RoomTestClient::WindowSize() const {
    auto* engine = link_->Secret();
    // Widened before the multiplication, so that the product is not computed in 32 bits.
    return int64_t{engine->Sending().SndWinUpLimit} * engine->MSS();
}

// A link may die meanwhile, so nobody waits for long.
bool RoomTestClient::WaitForRoom(int64_t most) {
    // The event may not come once the link is dead, so the status is looked at again after at most
    // 100 ms.
    while (link_->SendingSize() > most && IsUpAlive(link_->Status()))
        link_->Secret()->Sending().SndQueueLowEvent.Wait(std::chrono::milliseconds(100));
    return IsUpAlive(link_->Status());
}

bool RoomTestClient::SendAll(const std::function<std::optional<std::string>()>& next) {
    auto& sending = link_->Secret()->Sending();
    // Each round begins at two windows or less and fills up to four: with a window of 100 KB, it
    // waits for 200 KB and stops at 400 KB. The window is measured anew each time, as it may
    // change.
    while (WaitForRoom(2 * WindowSize())) {
        sending.SndQueueLowEventThreshold = WindowSize();
        bool leavesTogether = sending.SndQueueCount() == 0;
        // With an empty queue, flushing is held back until the batch is complete, so that its
        // messages leave together.
        if (leavesTogether) link_->SetSuspendFlush(true);
        std::optional<std::string> message;
        // The size is tested before `next` is asked, since a message taken but not sent would be
        // lost.
        while (link_->SendingSize() < 4 * WindowSize() && (message = next())) {
            if (!link_->Send(*message)) break;
        }
        if (leavesTogether) link_->SetSuspendFlush(false);
        // No message means that `next` has run out. After a full queue or a refused Send it still
        // holds one, and WaitForRoom decides whether to go on.
        if (!message) return true;
    }
    return false;
}

}  // namespace Vellmoor
