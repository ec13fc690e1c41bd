// What becomes of a datagram that has come.
#include "net/link/exit_exception.h"
#include "net/link/ktudp_ping_helper.h"
#include "net/link/link_loggers.h"
#include "net/link/rdt_client.h"
#include "util/common/string_ext.h"
#include "util/pack/bin_op.h"

namespace Vellmoor {

namespace {

std::string RandomBytes(Random& random, size_t size) {
    std::string bytes(size, '\0');
    for (char& byte : bytes) byte = static_cast<char>(random.Integer(0, UINT8_MAX));
    return bytes;
}

}  // namespace

// On the line's thread.
void RDTClient::Hear(std::string datagram) {
    // exchange(false) makes the switch good for one datagram: that one is dropped, and the next is
    // heard as usual.
    if (RDTGlobalOptions::SimuUdpReceiveExceptionClient.exchange(false)) {
        link::life->Warn("RDTC{0} UDP接收异常", {DisplayName()});
        // The failure travels as a signal because this runs on the line's thread.
        // TryProcessSignal_MT turns it into the ExitException later, while the link works through
        // its queue.
        batch_.Send(SignalItem(RDTSigals::ReceiveFail));
        return;
    }
    LinkItem item(std::move(datagram));
    // The stamps are taken on arrival, not on processing, so that ProcessDatagram_MT can tell how
    // long the datagram lay in the queue. With UDPRawTS 1000 and a clock at 1007 by then, it has
    // waited 7.
    item.State = {.Direction = RDTDataDirection::RECEIVE,
                  .TS = IClock(),
                  .UDPRawTS = SharedG::Clock().Elapsed().count()};
    queue_.Enqueue(std::move(item));
}

void RDTClient::ProcessReceivedUDP_MT(std::string datagram, const RDTSBState& arrival, uint32_t wakeupTS) {
    // This switch stays on until somebody turns it off. Each datagram is then preceded by noise of
    // the same length, which takes the same path, and the genuine one still follows.
    if (RDTGlobalOptions::SimuUdpTrashPacketClient)
        ProcessDatagram_MT(RandomBytes(random_, datagram.size()), {}, 0);
    ProcessDatagram_MT(std::move(datagram), arrival, wakeupTS);
}

// Sorts a datagram three ways: an answer to a ping, data for this session, or trash. Only data for
// this session reaches the engine.
void RDTClient::ProcessDatagram_MT(std::string datagram, const RDTSBState& arrival, uint32_t wakeupTS) {
    auto size = static_cast<int32_t>(datagram.size());
    auto type = DataPackUtils::UnPackUDPData(datagram);
    if (type == UDPDataTypeTag::PONG) {
        // ping_ is null until the link is connected with EnableMTUPing on, and stays null if
        // StartPing failed. The size is that of the whole datagram: a PONG of 1400 bytes that
        // OnPong accepts lets the engine go up to 1400.
        if (ping_ && ping_->OnPong(size)) ownEngine_->IncUDPPacketMTUTo(static_cast<uint32_t>(size));
        return;
    }
    auto data = type ? DataPackUtils::UnPackDecryptedUDPData2RDTDownData(datagram) : std::nullopt;
    // Trash leaves before anything below is touched. It neither enters the records nor renews
    // lastReceived_, so a stranger's datagrams can't pass for news from the server.
    if (!data || data->localSessionID != target_.sessionId) return trashBW_.SetLastSize(size);

    auto waited = SharedG::Clock().Elapsed().count() - arrival.UDPRawTS;
    records_.UDPRecv.Add({static_cast<uint16_t>(size), data->sendSN, arrival.TS, sleepTS_, wakeupTS, IClock(),
                          static_cast<uint32_t>(waited), static_cast<uint32_t>(loopNo_)});
    debugInfo_.UdpHeader.Recv.SetLastSize(DataPackUtils::SESSION_HEAD_SIZE);
    debugInfo_.RAWRecvBandwidth.SetLastSize(size);
    lastReceived_ = world_.clock();
    ProcessRDTDownData_MT(*data);
}

void RDTClient::ProcessRDTDownData_MT(const DataPackUtils::RDTDownData& data) {
    auto& logger = link::datagrams.Value();
    if (IsTracable(logger))
        DataPackUtils::TraceRDTDownBuffer(logger, "<<", data.segments, "UDPCR", "C", DisplayName());
    // One datagram may complete no record, one or several, since the engine puts them together
    // from segments. That is why Recv is asked until it has nothing more.
    ownEngine_->Input(data.segments, data.sendSN);
    while (auto record = ownEngine_->Recv()) ProcessRDTUpData_MT(std::move(*record), data.remoteSessionID);
}

void RDTClient::ProcessRDTUpData_MT(std::string record, uint16_t remoteSessionId) {
    // Spoils one record while keeping its length: five bytes become a zero byte and four random
    // ones.
    if (RDTGlobalOptions::SimuRDTUpDataFormatErrorClient.exchange(false))
        record = '\0' + RandomBytes(random_, record.size() - 1);
    auto read = DataPackUtils::TryUnPackRDTUpData2AppData(record);
    if (!read) {
        throw ExitException(PlayerLinkStatus::DataError, "RDT输出的数据格式不对，无法UnPackRDTUpDownData。");
    }
    // MAX has no case of its own below, so the record ends in the default branch and raises
    // DataError.
    if (RDTGlobalOptions::SimuRDTUpDataTypeErrorClient.exchange(false)) read->type = RDTUpDataTypeTag::MAX;
    // Counts the bytes as they came. A zipped record counts with its zipped size, because
    // Deliver_MT unzips it only later.
    debugInfo_.AppData.Recv.SetLastSize(static_cast<int64_t>(read->data.size()));
    debugInfo_.RDTUpHeader.Recv.SetLastSize(DataPackUtils::RDTUPDATA_PACK_ADDED_SIZE);

    switch (read->type) {
        case RDTUpDataTypeTag::APP:
        case RDTUpDataTypeTag::APPZIPPED:
            LogAppReceive("APPCR", *read, record);
            return Deliver_MT(*read);
        case RDTUpDataTypeTag::CLOSE:
            LogAppReceive("CLOSE", *read, record);
            return ProcessClose_MT();
        case RDTUpDataTypeTag::HANDSHAKE2:
            LogAppReceive("NK2CR", *read, record);
            return ProcessHandShake2Data_MT(read->data, remoteSessionId);
        default:
            throw ExitException(PlayerLinkStatus::DataError, "RDT输出的数据格式不对：rdtUpDataType不对。");
    }
}

void RDTClient::Deliver_MT(const DataPackUtils::RDTUpData& record) {
    // Without a subscriber, or once the status no longer allows it, the record is dropped silently
    // and not even unzipped.
    if (RecvData.IsEmpty() || !IsUpAlive(Status())) return;
    // Stands outside the if block so that the unzipped bytes are still there when RecvData gets
    // them.
    std::string unzipped;
    auto data = record.data;
    if (record.type == RDTUpDataTypeTag::APPZIPPED) {
        try {
            data = unzipped = DataPackUtils::UnzipAppData(data);
        } catch (const Error&) {
            // Turned into an ExitException so that the failure carries DataError, just like a
            // record that can't be unpacked.
            throw ExitException(PlayerLinkStatus::DataError, "RDT输出的APPZIP数据解压错误");
        }
    }
    CallBack_MT("调用RecvData过程出现异常。RecvData实现者BUG。", [&] { RecvData.Call(*this, data); });
}

void RDTClient::LogAppReceive(const char* title, const DataPackUtils::RDTUpData& read,
                              std::string_view record) {
    auto size = read.data.size();
    // The record is kept whether or not anybody traces. Only the costly hex text below depends on
    // the logger.
    records_.App.Add({AppDataDir::RECV, read.seq, IClock(), static_cast<int32_t>(size), loopNo_});
    auto& logger = link::messages.Value();
    if (!IsTracable(logger)) return;
    std::string sizeBefore;
    // A zipped payload begins with two bytes that are read here as its size before zipping. A
    // shorter one has nothing to read, and the note stays empty.
    if (read.type == RDTUpDataTypeTag::APPZIPPED && size >= 2)
        sizeBefore = StringExt::f(" Zipped[{0:D3}]", BinOp::DecodeUShort(read.data, 0));
    logger.Trace(
        "{0} ←←        C{1}[{2:D3}     appS_{3:X4} *{4}]{5}",
        {title, DisplayName(), size, read.seq,
         StringExt::ToHex(record.substr(0, RDTGlobalOptions::BufferTraceMaxLength), true), sizeBefore});
}

}  // namespace Vellmoor
