// The life of a link in numbers: who used it for what, how long it lived, what it carried on each of its
// layers, and how long the way was. Up is from the client to the server, whoever makes the report.
#pragma once

#include "base/fields.h"

namespace Vellmoor {

// App is what the application sent, AppTag the heads of its messages. Cmd are the heads of segments without
// data, PayloadHead those with data, PayloadRe data sent once more, UDPHeader the heads of datagrams, and Net
// all of it.
struct RDTRunReport {
    FIELD(Text, RoomLogic);
    FIELD(Text, RoomIp);
    FIELD(Text, UserName);
    FIELD(Text, Status);
    FIELD(int64_t, UserId);
    FIELD(Text, ClientEndPoint);
    FIELD(Text, ServerEndPoint);
    FIELD(int32_t, ClientSessionId);
    FIELD(int32_t, ServerSessionId);
    FIELD(int32_t, LoopCount);
    FIELD(Text, LoopFreq);
    FIELD(Text, Side);
    FIELD(int32_t, SndQueueRemained);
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
    FIELD(Text, ClientIP0);
    FIELD(Text, ClientIP1);
    FIELD(Text, Birth);
    FIELD(float, Life);
    FIELD(float, ActiveSeconds);
    FIELD(Text, ConType);
    FIELD(int32_t, RTTMin);
    FIELD(int32_t, RTTMax);
    FIELD(int32_t, RTTAvg);
    FIELD(Text, AppUpMB);
    FIELD(Text, NetUpMB);
    FIELD(Text, AppDownMB);
    FIELD(Text, NetDownMB);
    FIELD(float, UpRate_App);
    FIELD(float, UpRate_AppTag);
    FIELD(float, UpRate_Cmd);
    FIELD(float, UpRate_PayloadHead);
    FIELD(float, UpRate_PayloadRe);
    FIELD(float, UpRate_UDPHead);
    FIELD(float, DownRate_App);
    FIELD(float, DownRate_AppTag);
    FIELD(float, DownRate_Cmd);
    FIELD(float, DownRate_PayloadHead);
    FIELD(float, DownRate_PayloadRe);
    FIELD(float, DownRate_UDPHead);
    FIELD(int32_t, AppUpCount);
    FIELD(int32_t, AppUpSize);
    FIELD(int32_t, NetUpCount);
    FIELD(int64_t, NetUpSize);
    FIELD(int32_t, AppTagUpCount);
    FIELD(int32_t, AppTagUpSize);
    FIELD(int32_t, AppExUpSize);
    FIELD(int32_t, CmdUpCount);
    FIELD(int32_t, CmdUpSize);
    FIELD(int32_t, PayloadUpCount);
    FIELD(int32_t, PayloadHeadUpSize);
    FIELD(int32_t, PayloadReUpCount);
    FIELD(int32_t, PayloadReUpSize);
    FIELD(int32_t, UDPHeaderUpCount);
    FIELD(int32_t, UDPHeaderUpSize);
    FIELD(int32_t, AppDownCount);
    FIELD(int32_t, AppDownSize);
    FIELD(int32_t, NetDownCount);
    FIELD(int64_t, NetDownSize);
    FIELD(int32_t, AppTagDownCount);
    FIELD(int32_t, AppTagDownSize);
    FIELD(int32_t, AppExDownSize);
    FIELD(int32_t, CmdDownCount);
    FIELD(int32_t, CmdDownSize);
    FIELD(int32_t, PayloadDownCount);
    FIELD(int32_t, PayloadHeadDownSize);
    FIELD(int32_t, PayloadReDownCount);
    FIELD(int32_t, PayloadReDownSize);
    FIELD(int32_t, UDPHeaderDownCount);
    FIELD(int32_t, UDPHeaderDownSize);
    FIELD(int32_t, Xmit1Count);
    FIELD(int32_t, Xmit2Count);
    FIELD(int32_t, Xmit3Count);
    FIELD(int32_t, Xmit4Count);
    FIELD(int32_t, XmitOtherCount);
    FIELD(int32_t, XMitMax);
};

}  // namespace Vellmoor
