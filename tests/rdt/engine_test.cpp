// The engine against its fixed bytes and times, worked out by hand: both ends share one codec, so a mistake
// in it would agree with itself.
#include "rdt/engine/rdt_lib.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "net/wire/wire_bytes.h"
#include "util/common/string_ext.h"

namespace Vellmoor {
namespace {

using testing::ElementsAre;
using namespace std::string_literals;

struct Sent {
    int64_t at;
    size_t size;
    bool operator==(const Sent&) const = default;
};

// An engine with a clock to turn, and what it has sent.
struct Bench {
    explicit Bench(int64_t start = 0) : now(start) { SetUpAsLink(engine); }

    // 64 is the window for sending and 1024 the one for receiving, which the tests below count on.
    // The last argument of NoDelay leaves out the congestion window;
    // TheCongestionWindowOpensByItself brings it in with false.
    static void SetUpAsLink(RDTLib& engine) {
        engine.NoDelay(true, 0, 8, true);
        engine.WndSize(64, 1024);
        engine.ACKFlushInterval = 5;
    }

    // Members are built in this order and the engine last, so that its callbacks find a clock
    // already set and a list to write to. They hold this, so a bench stays where it was built.
    int64_t now;
    std::vector<Sent> sent;
    std::string last;
    RDTLib engine{[this] { return now; }, true, 0,
                  [this](uint32_t, std::string_view datagram) {
                      sent.push_back({now, datagram.size()});
                      last = datagram;
                  }};
};

std::string SegmentOf(SegmentHead head, const std::string& payload = "") {
    std::string bytes(IRDT_OVERHEAD, '\0');
    head.len = static_cast<uint16_t>(payload.size());
    head.EncodeHeader(bytes.data());
    return bytes + payload;
}

TEST(RDTLib, SegmentsAreTheirFixedBytes) {
    EXPECT_EQ(RDTPackUtils::CreateHandShake1ACK(123),
              FromHex("52000004 7B000000 00000000 01000000 00000000"));
    // Different digits show the order of the fields and that low bytes come first: 0x0304 goes out
    // as 04 03. The length given as 0 goes out as 2, because SegmentOf takes it from "ab".
    EXPECT_EQ(SegmentOf({81, 2, 0x0304, 0x05060708, 0x090A0B0C, 0x0D0E0F10, 0, 0x1112}, "ab"),
              FromHex("51020403 08070605 0C0B0A09 100F0E0D 02001211 6162"));

    uint32_t ts = 1;
    auto first = SegmentOf({.cmd = IRDT_CMD_PUSH, .ts = 77}, "x");
    EXPECT_FALSE(RDTPackUtils::IsFirstAppData(first.substr(0, 20), ts));
    EXPECT_EQ(ts, 0u);
    EXPECT_TRUE(RDTPackUtils::IsFirstAppData(first, ts));
    EXPECT_EQ(ts, 77u);
    EXPECT_FALSE(RDTPackUtils::IsFirstAppData(first + "x", ts));
    EXPECT_FALSE(RDTPackUtils::ContainsOnlyAppData(first + first));
}

TEST(RDTLib, SendsAgainWhatNobodyAnswers) {
    Bench bench;
    bench.engine.Send(std::string(1000, 'x'), 0);
    for (; bench.now <= 300; ++bench.now) bench.engine.Update();
    std::vector<Sent> wanted;
    // The first wait is 30 ms and each further one 15 longer: 30, 45, 60, 75, 90. The 1000 bytes
    // go as 477 + 477 + 46, each with a head of 20.
    for (int64_t at : {0, 30, 75, 135, 210, 300}) {
        for (size_t size : {497, 497, 66}) wanted.push_back({at, size});
    }
    EXPECT_EQ(bench.sent, wanted);
    EXPECT_FALSE(bench.engine.Idle());
}

// What a single later acknowledgement has passed needn't wait for its time-out, if somebody wants that.
TEST(RDTLib, SendsEarlyWhereLittleIsUnderWay) {
    for (bool looksEarly : {false, true}) {
        Bench bench;
        bench.engine.Sending().EnableEarlyRetransmit = looksEarly;
        // An echoed time of -100 at time 0 means a trip of 100 ms, from which the time-out becomes
        // 140.
        bench.engine.Input(SegmentOf({.cmd = IRDT_CMD_ACK, .wnd = 64, .ts = static_cast<uint32_t>(-100)}), 0);
        ASSERT_EQ(bench.engine.RX_RTO(), 140u);
        for (uint16_t i = 0; i < 2; ++i) bench.engine.Send(std::string(400, 'x'), i);
        bench.engine.Update();
        bench.now = 60;  // the second has come, the first hasn't
        // una stays 0, so this confirms segment 1 alone and passes over segment 0. Without the
        // early way that one waits until 140, its time-out counted from 0.
        bench.engine.Input(SegmentOf({.cmd = IRDT_CMD_ACK, .wnd = 64, .sn = 1}), 0);
        bench.sent.clear();
        while (bench.sent.empty()) {
            ++bench.now;
            bench.engine.Update();
        }
        EXPECT_EQ(bench.now, looksEarly ? 71 : 140);
        EXPECT_EQ(bench.engine.WaitSnd(), 1);
    }
}

TEST(RDTLib, WakesWhoeverFillsItsQueue) {
    Bench bench;
    auto& sending = bench.engine.Sending();
    bench.engine.WndSize(2, 0);
    sending.EnableSndQueueShortenedEvent = true;
    sending.SndQueueLowEventThreshold = 300;
    // The events reset themselves, so asking also clears them, and each check sees only what came
    // since the last.
    auto isSet = [](AutoResetEvent& event) { return event.Wait(std::chrono::milliseconds(0)); };
    for (uint16_t i = 0; i < 5; ++i) bench.engine.Send(std::string(100, 'x'), i);
    EXPECT_FALSE(isSet(sending.SndQueueShortened));
    bench.engine.Update();
    EXPECT_TRUE(isSet(sending.SndQueueShortened));
    EXPECT_FALSE(isSet(sending.SndQueueLowEvent));  // 300 bytes wait, which isn't less
    EXPECT_EQ(sending.CurrentWaitAppSeqStr(), "(0002,0004)");
    // una = 1 confirms message 0 and frees one of the two places. Message 2 moves up, so 200 bytes
    // wait, which is less than 300, and the four unconfirmed messages make the 400 below.
    bench.engine.Input(SegmentOf({.cmd = IRDT_CMD_WINS, .wnd = 64, .una = 1}), 0);
    bench.engine.Update();
    EXPECT_TRUE(isSet(sending.SndQueueLowEvent));
    EXPECT_EQ(sending.SendingDataSize(), 400);
}

// A clock of 32 bits goes round after 49 days, or in the first minute.
TEST(RDTLib, SendsOnAsItsClockGoesRound) {
    constexpr int64_t round = int64_t{1} << 32;
    // The second wait runs out at 85, just before the clock goes round at 86 or 90, and is looked
    // at only at 100, after that. A plain comparison of the two 32-bit times would get it wrong.
    for (int64_t start : {int64_t{0}, round - 86, round - 90}) {
        Bench bench(start);
        bench.engine.Send("0123456789", 0);
        // The engine is only asked every 20 ms, and a wait counts from the actual sending: 30 is
        // seen at 40, 40 + 45 = 85 at 100, 100 + 60 at 160, and 160 + 75 = 235 at 240.
        for (; bench.now <= start + 240; bench.now += 20) bench.engine.Update();
        std::vector<int64_t> times;
        for (auto sent : bench.sent) times.push_back(sent.at - start);
        EXPECT_THAT(times, ElementsAre(0, 40, 100, 160, 240)) << start;
    }
}

TEST(RDTLib, CutsMessagesIntoPartsAndRefusesTooLargeOnes) {
    Bench bench;
    // A datagram of 508 bytes less 20 for the segment's head and 11 for the wrapping.
    constexpr size_t mss = 477;
    struct Case {
        size_t size;
        int count;
    };
    int all = 0;
    for (auto [size, count] : {Case{1, 1}, {mss, 1}, {mss + 1, 2}, {255 * mss, 255}}) {
        bench.engine.Send(std::string(size, 'x'), 0);
        // Nothing leaves the queue before Update, so the parts add up: 1, 2, 4, 259. A part's
        // place is kept in the single byte of frg, and 255 parts are the most.
        EXPECT_EQ(bench.engine.Sending().SndQueueCount(), all += count) << size;
    }
    EXPECT_ANY_THROW(bench.engine.Send("", 0));
    EXPECT_ANY_THROW(bench.engine.Send(std::string(255 * mss + 1, 'x'), 0));
    EXPECT_EQ(bench.engine.Sending().SndQueueCount(), all);
    bench.engine.Update();
    EXPECT_EQ(bench.engine.Sending().SndBufCount(), 64);  // as the window allows
}

TEST(RDTLib, PutsInOrderWhatComesMixedUpAndTwice) {
    Bench bench;
    // frg counts down to 0 at the last part, so 2, 1, 0 make one message. ts differs with sn,
    // which tells the acknowledgements apart.
    auto part = [](uint32_t sn, uint8_t frg, const std::string& text) {
        return SegmentOf({.cmd = IRDT_CMD_PUSH, .frg = frg, .wnd = 64, .ts = 10 + sn, .sn = sn}, text);
    };
    bench.engine.Input(part(2, 0, "c") + part(0, 2, "a"), 0);
    bench.engine.Input(part(0, 2, "a"), 0);
    EXPECT_EQ(bench.engine.PeekSize(), -1);
    EXPECT_EQ(bench.engine.Recv(), std::nullopt);
    bench.engine.Input(part(1, 1, "bb"), 0);
    EXPECT_EQ(bench.engine.PeekSize(), 4);
    EXPECT_EQ(bench.engine.Recv(), "abbc");

    // All four are acknowledged, together and within 5 ms.
    EXPECT_EQ(bench.engine.NextFlush(), 5);
    EXPECT_FALSE(bench.engine.Update());
    bench.now = 5;
    EXPECT_TRUE(bench.engine.Update());
    // The first acknowledgement sits in the head: time 12, number 2, and 3 as the next number
    // wanted. The payload of 24 bytes holds three more of 8, number before time: 0 and 10 twice,
    // as the copy is acknowledged, too, then 1 and 11.
    EXPECT_EQ(bench.last, FromHex("52000004 0C000000 02000000 03000000 1800FC01"
                                  "00000000 0A000000 00000000 0A000000 01000000 0B000000"));

    // What lies beyond the window is neither kept nor acknowledged.
    bench.engine.Input(part(3 + 1024, 0, "x"), 0);
    // Number 3 is wanted next, so the window of 1024 reaches from 3 to 1026, and 1027 is out.
    EXPECT_EQ(bench.engine.Log().SegCountOutOfRevcWnd, 1);
    EXPECT_EQ(bench.engine.CmdCount(), 0);
    bench.engine.Input(part(3 + 1023, 0, "x"), 0);
    EXPECT_EQ(bench.engine.Receiving().RcvBufCount(), 1);
}

TEST(RDTLib, RefusesSegmentsThatCannotBe) {
    auto data = SegmentOf({.cmd = IRDT_CMD_PUSH}, "x");
    // In turn: less than a head, a head whose byte of payload is missing, two unknown commands,
    // data without payload, an acknowledgement whose payload isn't a multiple of 8, and two parts
    // in a row that both say 5 where the second has to say 4.
    for (const auto& wrong :
         {data.substr(0, 19), data.substr(0, 20), SegmentOf({.cmd = 80}), SegmentOf({.cmd = 86}),
          SegmentOf({.cmd = IRDT_CMD_PUSH}), SegmentOf({.cmd = IRDT_CMD_ACK}, "1234"),
          SegmentOf({.cmd = IRDT_CMD_PUSH, .frg = 5}, "x") +
              SegmentOf({.cmd = IRDT_CMD_PUSH, .frg = 5, .sn = 1}, "x")}) {
        Bench bench;
        EXPECT_THROW(bench.engine.Input(wrong, 0), DataInvalidException) << StringExt::ToHex(wrong, true);
    }
}

TEST(RDTLib, MeasuresTheWayThereAndBack) {
    CRTOHelper rto;
    rto.RX_MinRTO = CRTOHelper::IRDT_RTO_NDL;
    EXPECT_EQ(rto.GetRttVerboseInfo().min, INT32_MAX);
    rto.Update(100, 0);
    EXPECT_EQ(rto.RX_RTO(), 140u);
    rto.Update(20, 0);
    EXPECT_EQ(rto.RX_RTO(), 198u);
    rto.Update(INT32_MAX, 0);  // whatever the peer claims
    rto.Update(INT32_MAX, 0);
    EXPECT_EQ(rto.RX_RTO(), 1000u);
    EXPECT_EQ(rto.GetRttVerboseInfo().min, 20);
    EXPECT_EQ(rto.GetRttVerboseInfo().avg, (2LL * INT32_MAX + 120) / 4);
}

TEST(RDTLib, ItsDatagramsOnlyGrowToSizesThatExist) {
    Bench bench;
    for (uint32_t mtu : {0u, 10u, 507u, 508u, 1473u, 65535u}) bench.engine.IncUDPPacketMTUTo(mtu);
    EXPECT_EQ(bench.engine.UDPMTU(), 508u);
    bench.engine.IncUDPPacketMTUTo(1400);
    bench.engine.IncUDPPacketMTUTo(1200);
    EXPECT_EQ(bench.engine.UDPMTU(), 1400u);
    EXPECT_EQ(bench.engine.MSS(), 1369u);

    bench.engine.Input(SegmentOf({.cmd = IRDT_CMD_WINS, .appSeq = 1472}), 0);
    EXPECT_EQ(bench.engine.UDPMTU(), 1400u);  // only a server believes its client
    bench.engine.ServerSide = true;
    bench.engine.Input(SegmentOf({.cmd = IRDT_CMD_WINS, .appSeq = 1472}), 0);
    EXPECT_EQ(bench.engine.UDPMTU(), 1472u);
}

TEST(RDTLib, AsksAPeerThatTakesNothingMore) {
    Bench bench;
    bench.engine.Input(SegmentOf({.cmd = IRDT_CMD_WINS, .wnd = 0}), 0);
    bench.engine.Send("x", 0);
    bench.engine.TryFlush(true);
    for (; bench.now < 20000; ++bench.now) bench.engine.Update();
    // The second question comes 10,500 ms after the first, half as long again as the first wait of
    // 7000. Each is a bare head of 20 bytes.
    EXPECT_THAT(bench.sent, ElementsAre(Sent{7000, 20}, Sent{17500, 20}));
    EXPECT_EQ(bench.last[0], IRDT_CMD_WASK);
    bench.engine.Input(SegmentOf({.cmd = IRDT_CMD_WINS, .wnd = 1}), 0);
    EXPECT_TRUE(bench.engine.Update());
    EXPECT_EQ(bench.last[0], IRDT_CMD_PUSH);
}

TEST(RDTLib, TheCongestionWindowOpensByItself) {
    Bench bench;
    bench.engine.NoDelay(true, 0, 8, false);
    bench.engine.Send("one", 0);
    bench.engine.Send("two", 1);
    while (bench.sent.empty() && bench.now < 100) {
        bench.engine.Update();
        ++bench.now;
    }
    // The update at 0 sends nothing, and the one at 1 finds room for a single segment: "one" goes
    // with 20 + 3 bytes, and "two" still waits.
    EXPECT_THAT(bench.sent, ElementsAre(Sent{1, 23}));
}

TEST(RDTLib, EndsOnceAndKeepsItsFigures) {
    Bench bench;
    bench.engine.Send("abc", 0);
    bench.engine.Update();
    bench.engine.Dispose();
    bench.engine.Dispose();
    EXPECT_ANY_THROW(bench.engine.Send("abc", 0));
    EXPECT_ANY_THROW(bench.engine.Update());
    EXPECT_ANY_THROW(bench.engine.Input("", 0));
    // The log outlives Dispose, although the calls that send or receive throw by then.
    EXPECT_EQ(bench.engine.Log().RDTHeaderWithPayload.Send.Count(), 1);
}

}  // namespace
}  // namespace Vellmoor
