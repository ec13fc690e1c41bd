// Makes the report of a link, at any time and on any thread, and shorter copies of it for people:
//     auto report = RDTRunReportFiller::GetRDTRunReport(link);
//     log(RDTRunReportCore(report).ToText());
#pragma once

#include "rdt/reports/rdt_run_report.h"
#include "rdt/status/player_link.h"

namespace Vellmoor {

struct RDTRunReportCore {
    RDTRunReportCore() = default;
    explicit RDTRunReportCore(const RDTRunReport& report);

    FIELD(Text, RoomLogic);
    FIELD(Text, UserName);
    FIELD(Text, Status);
    FIELD(int64_t, DisplayId);
    FIELD(Text, LoopFreq);
    FIELD(int32_t, UDPMTU);
    FIELD(Text, RDTArgs);
    FIELD(Text, Up);
    FIELD(Text, Down);
    FIELD(Text, NetUp);
    FIELD(Text, NetDown);
    FIELD(Text, UpFreq);
    FIELD(Text, DownFreq);
    FIELD(Text, PayloadUpFreq);
    FIELD(Text, PayloadDownFreq);
    FIELD(Text, NetUpFreq);
    FIELD(Text, NetDownFreq);
    FIELD(Text, UpExtra);
    FIELD(Text, DownExtra);
    FIELD(int32_t, SendQueue);
    FIELD(int32_t, SendBuf);
    FIELD(int32_t, CmdBuf);
    FIELD(Text, UpEff);  // the share of what the application sent
    FIELD(Text, DownEff);
    FIELD(Text, Life);
    FIELD(int32_t, RTTMin);
    FIELD(int32_t, RTTMax);
    FIELD(int32_t, RTTAvg);
    FIELD(Text, UpSize);
    FIELD(Text, DownSize);
    FIELD(Text, NetUpSize);
    FIELD(Text, NetDownSize);
    FIELD(Text, ReUpSize);
    FIELD(Text, ReDownSize);
    FIELD(int32_t, UpCount);
    FIELD(int32_t, DownCount);
    FIELD(int32_t, NetUpCount);
    FIELD(int32_t, NetDownCount);

    std::string ToText() const;  // JSON over several lines
};

// For whoever watches a link that runs.
struct RDTRunReportRealTime : RDTRunReportCore {
    RDTRunReportRealTime() = default;
    explicit RDTRunReportRealTime(const RDTRunReport& report);

    FIELD(Text, FromLastInput);  // seconds
    FIELD(Text, FromLastOutput);
    FIELD(int32_t, Xmit1Count);
    FIELD(int32_t, Xmit2Count);
    FIELD(int32_t, Xmit3Count);
    FIELD(int32_t, Xmit4Count);
    FIELD(int32_t, XmitOtherCount);
    FIELD(int32_t, XMitMax);
};

namespace RDTRunReportFiller {

// A link that never had an engine has nothing to report, and raises an error.
void Fill(RDTRunReport& report, const IPlayerLink& link);
RDTRunReport GetRDTRunReport(const IPlayerLink& link);
// By the link's own clock.
RDTRunReportRealTime GetRDTRunReportRealTime(const IPlayerLink& link, int64_t tsNowMS);

}  // namespace RDTRunReportFiller

}  // namespace Vellmoor
