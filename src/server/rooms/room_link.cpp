/*
 * Carries one client's talk with a room over datagrams. Incoming segments enter the engine in
 * Take, and Read sorts the records that come out by their type; outgoing messages become numbered
 * records, whose segments the engine passes to Output for wrapping and sending. Answer has to come
 * first, since it feeds in the handshake. After that the owner calls Update regularly and drops
 * the link once HasEnded says so.
 */
#include "server/rooms/room_link.h"

#include <arpa/inet.h>

namespace Vellmoor::server {

namespace {

constexpr int64_t lastWords = 1000;  // ms in which a client may ask again whether its last message has come

}  // namespace

Peer Peer::Of(const IPEndPoint& place) {
    in_addr address{};
    inet_pton(AF_INET, place.address.c_str(), &address);
    return {ntohl(address.s_addr), place.port};
}

std::string Peer::ToText() const {
    in_addr address{htonl(host)};
    char text[INET_ADDRSTRLEN] = "";
    inet_ntop(AF_INET, &address, text, sizeof(text));
    return std::string(text) + ":" + std::to_string(port);
}

// The engine's callback holds `this`, so the link must stay where it was built. clock_ is declared
// before engine_ and lastHeard_, because both use it while they are built.
RoomLink::RoomLink(const Ends& ends, Clock clock, SendDatagram send)
    : ends_(ends),
      clock_(std::move(clock)),
      send_(std::move(send)),
      engine_(clock_, false, 0, [this](uint32_t seq, std::string_view segments) { Output(seq, segments); }),
      lastHeard_(clock_()) {
    engine_.SetUpForLink();
}

void RoomLink::Answer(std::string_view firstSegments, const HandShakeAnswer& answer) {
    engine_.Input(firstSegments, 0);
    // The handshake's record is taken out and dropped, as the caller has read it already; left
    // inside, it would reach Read with the first Take.
    engine_.Recv();
    SendRecord(RDTUpDataTypeTag::HANDSHAKE2, DataPackUtils::PackHandShakeAnswer(answer));
    engine_.Update();
}

void RoomLink::Output(uint32_t sendSeq, std::string_view segments) {
    send_(ends_.client, DataPackUtils::PackRDTDownData2UDPData(static_cast<uint8_t>(random_()), ends_.session,
                                                               ends_.clientSession, segments, sendSeq));
}

void RoomLink::SendRecord(RDTUpDataTypeTag type, std::string_view data) {
    engine_.Send(DataPackUtils::ConvertAppData2RDTUpData(type, data, seq_), seq_);
    ++seq_;
}

void RoomLink::Send(std::string_view message) {
    if (!hasClosed_) SendRecord(RDTUpDataTypeTag::APP, message);
}

void RoomLink::Close() {
    // Goes past Send, which refuses as soon as hasClosed_ is set.
    if (!std::exchange(hasClosed_, true)) SendRecord(RDTUpDataTypeTag::CLOSE, "\xFF");
}

void RoomLink::Take(const DataPackUtils::RDTDownData& data,
                    const std::function<void(std::string_view)>& hear) {
    lastHeard_ = clock_();
    engine_.Input(data.segments, data.sendSN);
    while (auto record = engine_.Recv()) Read(*record, hear);
}

void RoomLink::Read(std::string_view record, const std::function<void(std::string_view)>& hear) {
    auto read = DataPackUtils::TryUnPackRDTUpData2AppData(record);
    if (!read) throw DataInvalidException("消息格式不对");
    switch (read->type) {
        case RDTUpDataTypeTag::APP:
            return hear(read->data);
        case RDTUpDataTypeTag::APPZIPPED:
            return hear(DataPackUtils::UnzipAppData(read->data));
        case RDTUpDataTypeTag::HANDSHAKE3:
            Usage = DataPackUtils::TryUnpackHandShake3Data(read->data).value_or(LinkUsage());
            return;
        case RDTUpDataTypeTag::CLOSE:
            hasPeerClosed_ = true;
            return Close();
        default:
            throw DataInvalidException("消息类型不对");
    }
}

bool RoomLink::WantsMore() const {
    const auto& sending = engine_.Sending();
    // With 100 segments of 1000 bytes the window is 100,000 bytes, and more is wanted while less
    // than 200,000 are queued or under way.
    int64_t window = int64_t{sending.SndWinUpLimit} * engine_.MSS();
    return !hasClosed_ && sending.SndQueueDataSize() + sending.SndBufDataSize() < 2 * window;
}

bool RoomLink::HasEnded() const {
    // Whatever Take gets starts the silence anew, so a client that repeats its last message still
    // finds the link there.
    int64_t silence = clock_() - lastHeard_;
    if (hasClosed_ && hasPeerClosed_ && engine_.Idle()) return silence > lastWords;
    return silence > RDTGlobalOptions::MaxTimeNoData.count();
}

}  // namespace Vellmoor::server
