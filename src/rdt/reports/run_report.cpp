/*
 * Reads the counters of a link and its engine and turns them into a report of totals, shares,
 * speeds and texts. Fill drives it: it copies the plain facts, sets Life, sorts the counters into
 * what went up and what went down, and runs FillSums and RecalcRates once for each direction. A
 * table of member pointers tells these two which fields to write, so neither exists twice. The
 * shorter reports are built from a finished RDTRunReport; the one for real time then gets the
 * seconds since the last traffic from the link itself.
 */
#include "rdt/reports/run_report.h"

#include <limits>

#include "base/errors.h"
#include "base/utf8.h"
#include "rdt/engine/rdt_lib.h"
#include "rdt/rdt_global_options.h"
#include "util/common/ext.h"
#include "util/common/string_ext.h"
#include "util/json/kt_smart_json_extensions.h"

namespace Vellmoor {

namespace {

// The fields of one direction.
struct Direction {
    using Count = int32_t RDTRunReport::*;
    using Share = float RDTRunReport::*;
    using Words = Text RDTRunReport::*;

    // Pointers to members of RDTRunReport: `report.*to.appCount` is AppUpCount with `up` and
    // AppDownCount with `down`.
    Count appCount, appSize, netCount;
    // Stands apart from the Counts because the net size is a field of 64 bits.
    int64_t RDTRunReport::*netSize;
    Count tagCount, tagSize, appExSize, cmdCount, cmdSize, payloadCount, payloadHeadSize, payloadReCount,
        payloadReSize, udpHeadCount, udpHeadSize;
    Share app, tag, cmd, payloadHead, payloadRe, udpHead;
    Words speed, netSpeed, frequency, payloadFrequency, netFrequency, extra, appMB, netMB;
};

// Pastes Up or Down into the field names. The values go to Direction's members by position, and
// many of them share a type, so two that change places would still compile and fill the wrong
// fields. A new member needs its entry at the same place here.
#define DIRECTION(Up)                                                                                        \
    {                                                                                                        \
        &RDTRunReport::App##Up##Count, &RDTRunReport::App##Up##Size, &RDTRunReport::Net##Up##Count,          \
            &RDTRunReport::Net##Up##Size, &RDTRunReport::AppTag##Up##Count, &RDTRunReport::AppTag##Up##Size, \
            &RDTRunReport::AppEx##Up##Size, &RDTRunReport::Cmd##Up##Count, &RDTRunReport::Cmd##Up##Size,     \
            &RDTRunReport::Payload##Up##Count, &RDTRunReport::PayloadHead##Up##Size,                         \
            &RDTRunReport::PayloadRe##Up##Count, &RDTRunReport::PayloadRe##Up##Size,                         \
            &RDTRunReport::UDPHeader##Up##Count, &RDTRunReport::UDPHeader##Up##Size,                         \
            &RDTRunReport::Up##Rate_App, &RDTRunReport::Up##Rate_AppTag, &RDTRunReport::Up##Rate_Cmd,        \
            &RDTRunReport::Up##Rate_PayloadHead, &RDTRunReport::Up##Rate_PayloadRe,                          \
            &RDTRunReport::Up##Rate_UDPHead, &RDTRunReport::Up, &RDTRunReport::Net##Up,                      \
            &RDTRunReport::Up##Freq, &RDTRunReport::Payload##Up##Freq, &RDTRunReport::Net##Up##Freq,         \
            &RDTRunReport::Up##Extra, &RDTRunReport::App##Up##MB, &RDTRunReport::Net##Up##MB                 \
    }
constexpr Direction up = DIRECTION(Up), down = DIRECTION(Down);
#undef DIRECTION

// What an end has sent, or got.
struct Sums {
    // References, not copies: the numbers are read from the link's own counters when FillSums and
    // RecalcRates ask for them, so a Sums must not outlive the link.
    const DataSizeCounter &app, &tag, &cmd, &payloadHead, &payloadRe, &udpHead;
    const BandWidthUsage& net;
};

// Stops at the upper end of int32_t: 3000000000 becomes 2147483647, where a plain cast would give
// -1294967296. There is no lower limit, so negative numbers must not go below the range.
int32_t Capped(int64_t number) {
    return static_cast<int32_t>(std::min<int64_t>(number, std::numeric_limits<int32_t>::max()));
}

void FillSums(RDTRunReport& report, const Direction& to, const Sums& sums) {
    // Count and size are capped each for itself, so one can stand at its limit while the other
    // still grows.
    auto fill = [&](Direction::Count count, Direction::Count size, const DataSizeCounter& sum) {
        report.*count = Capped(sum.Count());
        report.*size = Capped(sum.Size());
    };
    fill(to.appCount, to.appSize, sums.app);
    fill(to.tagCount, to.tagSize, sums.tag);
    fill(to.cmdCount, to.cmdSize, sums.cmd);
    // The number of segments with data comes from the counter of their heads; the size beside it
    // is that of the heads alone, without the data.
    fill(to.payloadCount, to.payloadHeadSize, sums.payloadHead);
    fill(to.payloadReCount, to.payloadReSize, sums.payloadRe);
    fill(to.udpHeadCount, to.udpHeadSize, sums.udpHead);
    // Added before it is capped; the sum of two capped fields could overflow.
    report.*to.appExSize = Capped(sums.app.Size() + sums.tag.Size());
    report.*to.netCount = sums.net.CountAll();
    report.*to.netSize = sums.net.SizeAll();
    // The texts are made from the uncapped sizes, so they go on growing after appSize has stopped.
    report.*to.appMB = StringExt::ToMBKBB(sums.app.Size());
    report.*to.netMB = StringExt::ToMBKBB(sums.net.SizeFromBirth());
}

// By the whole sums: the report's own stop where 32 bits end.
void RecalcRates(RDTRunReport& report, const Direction& to, const Sums& sums) {
    // A link that has carried nothing in this direction keeps the shares the report came with,
    // instead of a division by zero. Otherwise each part is divided by the same net size: 600
    // bytes of application data in 1000 on the net give 0.6.
    if (int64_t net = sums.net.SizeFromBirth(); net != 0) {
        auto share = [net](const DataSizeCounter& part) {
            return static_cast<float>(static_cast<double>(part.Size()) / static_cast<double>(net));
        };
        report.*to.app = share(sums.app);
        report.*to.tag = share(sums.tag);
        report.*to.cmd = share(sums.cmd);
        report.*to.payloadHead = share(sums.payloadHead);
        report.*to.payloadRe = share(sums.payloadRe);
        report.*to.udpHead = share(sums.udpHead);
    }
    // Needs report.Life, so Fill has to set it first. With a Life of 10 seconds, 512000 bytes give
    // 50.0KBps and 300 messages give 30.0Hz. A Life of zero leaves these texts as they were.
    if (double life = report.Life; life != 0) {
        auto speed = [life](int64_t size) {
            return StringExt::f("{0:0.0}KBps", static_cast<double>(size) / 1024 / life);
        };
        auto frequency = [life](int64_t count) {
            return StringExt::f("{0:0.0}Hz", static_cast<double>(count) / life);
        };
        report.*to.speed = speed(sums.app.Size());
        report.*to.netSpeed = speed(sums.net.SizeFromBirth());
        report.*to.frequency = frequency(sums.app.Count());
        report.*to.payloadFrequency = frequency(sums.payloadHead.Count());
        report.*to.netFrequency = frequency(sums.net.CountFromBirth());
    }
    // Data sent again in relation to what the application sent, not to the net: 50 bytes on top of
    // 1000 are a ratio of 0.05, shown as a percentage. It can pass 100% when segments are repeated
    // often.
    if (sums.app.Size() > 0) {
        report.*to.extra = StringExt::f(
            "{0:P1}", static_cast<double>(sums.payloadRe.Size()) / static_cast<double>(sums.app.Size()));
    }
}

std::string ArgsOf(const RDTLib& engine, const LinkRecords& records) {
    // The arguments go by their position in the format, so both have to change together. MemSize
    // counts the capacity of a table, however little is in it: room for 1000 UDPRecvRecords is
    // 30000 bytes.
    return StringExt::f(
        "FastResend={0}, SndWin={1}, RecWin={2}, ACKInterval={3}, UDPBuf={4}, AppSendLogMemSize={5}, "
        "UDPRcvLogMemSize={6}",
        engine.Sending().FastResend.load(), engine.Sending().SndWinUpLimit.load(),
        engine.Receiving().RcvWinUpLimit.load(), engine.ACKFlushInterval,
        StringExt::ToMBKBB(engine.ClientSide() ? RDTGlobalOptions::ClientUDPBufferSize
                                               : RDTGlobalOptions::ServerUDPBufferSize),
        StringExt::ToMBKBB(engine.Log().SegRecords().MemSize()),
        StringExt::ToMBKBB(records.UDPRecv.MemSize()));
}

void FillFacts(RDTRunReport& report, const LinkFacts& facts) {
    report.LoopCount = facts.LoopCount;
    report.ClientSessionId = facts.ClientSessionId;
    report.ServerSessionId = facts.ServerSessionId;
    report.ClientEndPoint = facts.ClientEndPoint;
    report.ServerEndPoint = facts.ServerEndPoint;
    // Without an end point there is no host to take, and ClientIP0 keeps what it had.
    if (!facts.ClientEndPoint.empty()) report.ClientIP0 = HostOf(facts.ClientEndPoint);
    report.Birth = Ext::ToBJString(facts.BirthDay, "yyyy-MMdd-HH:mm:ss.fff");
}

}  // namespace

// Writes into a report that the caller owns, which lets an upload record be filled in place.
// Fields it doesn't name, such as ConType and ClientIP1, are left to the caller.
void RDTRunReportFiller::Fill(RDTRunReport& report, const IPlayerLink& link) {
    auto facts = link.Facts();
    report.RoomLogic = facts.usage.UsageDesc;
    report.RoomIp = facts.usage.RemoteURI;
    report.UserName = facts.usage.UserName;
    // The usage fields above are already written when this throws, so a report isn't untouched
    // after the error.
    const auto* engine = link.Secret();
    if (engine == nullptr) {
        throw Error("调用者程序编写错误：无效的IPlayerLink类型: 无法取得PlayerLinkDebugInfoRDT和RDTLib");
    }
    const auto& info = link.DebugInfo();
    const auto& log = engine->Log();

    report.RDTArgs = ArgsOf(*engine, link.Records());
    FillFacts(report, facts);
    // Has to stand before RecalcRates and LoopFreq, which divide by it.
    report.Life = static_cast<float>(info.RunningSeconds());
    report.ActiveSeconds = static_cast<float>(info.ActiveSeconds());
    auto roundTrip = engine->GetRttVerboseInfo();
    report.RTTMin = roundTrip.min;
    report.RTTMax = roundTrip.max;
    report.RTTAvg = roundTrip.avg;
    report.SendQueue = engine->Sending().SndQueueCount();
    report.SendBuf = engine->Sending().SndBufCount();
    report.CmdBuf = engine->CmdCount();
    report.Status = NameOf(link.Status());
    report.UserId = link.DisplayName();
    report.Side = engine->ClientSide() ? "C" : "S";
    report.UDPMTU = static_cast<int32_t>(engine->UDPMTU());
    // What still waits to be sent may be more than 32 bits hold, so it is capped like the sums.
    report.SndQueueRemained = Capped(link.SendingSize());

    // Goes by the order of members in Sums: app, tag, cmd, payloadHead, payloadRe, udpHead, net.
    // All but the last have one type, so the compiler wouldn't notice a swap.
    const Sums sent{info.AppData.Send,
                    info.RDTUpHeader.Send,
                    log.RDTHeaderWithoutPayload.Send,
                    log.RDTHeaderWithPayload.Send,
                    log.RDTPayloadRetrans.Send,
                    info.UdpHeader.Send,
                    info.RAWSendBandwidth};
    const Sums got{info.AppData.Recv,
                   info.RDTUpHeader.Recv,
                   log.RDTHeaderWithoutPayload.Recv,
                   log.RDTHeaderWithPayload.Recv,
                   log.RDTPayloadRetrans.Recv,
                   info.UdpHeader.Recv,
                   info.RAWRecvBandwidth};
    // Up is from client to server at both ends: a client's up is what it sent, a server's up is
    // what it got. So the reports of the two ends can be laid side by side.
    const auto& wentUp = engine->ClientSide() ? sent : got;
    const auto& wentDown = engine->ClientSide() ? got : sent;
    FillSums(report, up, wentUp);
    FillSums(report, down, wentDown);
    RecalcRates(report, up, wentUp);
    RecalcRates(report, down, wentDown);
    // 600 loops in a Life of 20 seconds give 30.0Hz.
    if (report.Life != 0)
        report.LoopFreq = StringExt::f("{0:0.0}Hz", static_cast<float>(report.LoopCount) / report.Life);

    // The index is one less than the number in the field's name; slot 4 goes to XmitOtherCount.
    report.Xmit1Count = log.XMitCounts[0];
    report.Xmit2Count = log.XMitCounts[1];
    report.Xmit3Count = log.XMitCounts[2];
    report.Xmit4Count = log.XMitCounts[3];
    report.XmitOtherCount = log.XMitCounts[4];
    report.XMitMax = log.XMitMax;
}

RDTRunReport RDTRunReportFiller::GetRDTRunReport(const IPlayerLink& link) {
    RDTRunReport report;
    Fill(report, link);
    return report;
}

// Takes the whole report first, so it throws like Fill when there is no engine.
RDTRunReportRealTime RDTRunReportFiller::GetRDTRunReportRealTime(const IPlayerLink& link, int64_t tsNowMS) {
    RDTRunReportRealTime report(GetRDTRunReport(link));
    // tsNowMS must come from the clock that LastTS was taken from, or the difference means
    // nothing. With 12500 now and 11250 at the last traffic, the text is 1.250.
    auto since = [tsNowMS](const BandWidthUsage& usage) {
        return StringExt::f("{0:0.000}", static_cast<double>(tsNowMS - usage.LastTS()) / 1000);
    };
    report.FromLastInput = since(link.DebugInfo().RAWRecvBandwidth);
    report.FromLastOutput = since(link.DebugInfo().RAWSendBandwidth);
    return report;
}

// Mostly copies; the shares, Life and the sizes of repeated data become text here. Life is rounded
// to whole milliseconds, so 12.3456 seconds are 12346. The repeated sizes come from the capped
// fields and stop growing at 2147483647 bytes, unlike UpSize and NetUpSize, whose texts were made
// from the full sums.
RDTRunReportCore::RDTRunReportCore(const RDTRunReport& report)
    : RoomLogic(report.RoomLogic),
      UserName(report.UserName),
      Status(report.Status),
      DisplayId(report.UserId),
      LoopFreq(report.LoopFreq),
      UDPMTU(report.UDPMTU),
      RDTArgs(report.RDTArgs),
      Up(report.Up),
      Down(report.Down),
      NetUp(report.NetUp),
      NetDown(report.NetDown),
      UpFreq(report.UpFreq),
      DownFreq(report.DownFreq),
      PayloadUpFreq(report.PayloadUpFreq),
      PayloadDownFreq(report.PayloadDownFreq),
      NetUpFreq(report.NetUpFreq),
      NetDownFreq(report.NetDownFreq),
      UpExtra(report.UpExtra),
      DownExtra(report.DownExtra),
      SendQueue(report.SendQueue),
      SendBuf(report.SendBuf),
      CmdBuf(report.CmdBuf),
      UpEff(StringExt::f("{0:P1}", report.UpRate_App)),
      DownEff(StringExt::f("{0:P1}", report.DownRate_App)),
      Life(StringExt::FormatTimeSpanShort(std::chrono::milliseconds(std::lround(report.Life * 1000)))),
      RTTMin(report.RTTMin),
      RTTMax(report.RTTMax),
      RTTAvg(report.RTTAvg),
      UpSize(report.AppUpMB),
      DownSize(report.AppDownMB),
      NetUpSize(report.NetUpMB),
      NetDownSize(report.NetDownMB),
      ReUpSize(StringExt::ToMBKBB(report.PayloadReUpSize)),
      ReDownSize(StringExt::ToMBKBB(report.PayloadReDownSize)),
      UpCount(report.AppUpCount),
      DownCount(report.AppDownCount),
      NetUpCount(report.NetUpCount),
      NetDownCount(report.NetDownCount) {}

// Breaks the line at each comma and blank that a quote follows, which is where the next field's
// name begins. RDTArgs has commas too, but letters follow them, so it stays on one line. A quote
// inside a text has a backslash before it and doesn't match.
std::string RDTRunReportCore::ToText() const {
    // No text has a quote that isn't escaped.
    return Replaced(KTSmartJsonExtensions::KTSmartToJson(*this), ", \"", ",\n  \"");
}

// FromLastInput and FromLastOutput can't be had from a report; GetRDTRunReportRealTime sets them
// afterwards from the link.
RDTRunReportRealTime::RDTRunReportRealTime(const RDTRunReport& report)
    : RDTRunReportCore(report),
      Xmit1Count(report.Xmit1Count),
      Xmit2Count(report.Xmit2Count),
      Xmit3Count(report.Xmit3Count),
      Xmit4Count(report.Xmit4Count),
      XmitOtherCount(report.XmitOtherCount),
      XMitMax(report.XMitMax) {}

}  // namespace Vellmoor
