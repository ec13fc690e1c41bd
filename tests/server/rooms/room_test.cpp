// The fast line from end to end, on ways as bad as they come. No second passes but on the test's own clock.
#include <gmock/gmock.h>

#include <filesystem>
#include <set>

#include "engine/logged_errors.h"
#include "engine/platform/log.h"
#include "log/kt_log_manager_engine_impl.h"
#include "net/link/ktudp_ping_helper.h"
#include "rdt/engine/rdt_lib.h"
#include "rdt/reports/drovane_utils.h"
#include "rdt/reports/run_report.h"
#include "server/rooms/played_room.h"

namespace Vellmoor {
namespace {

using testing::ElementsAre;
using enum PlayerLinkStatus;

// Plays whole links on the simulated clock, from handshake to end, and checks statuses, exit
// messages, transferred bytes, logs and reports. A test usually makes a PlayedRoom with a chosen
// kind of way, enters a client and runs the clock until the status it waits for. Failures are
// brought about by silencing the server, by global or client switches, or by handlers that throw.
// Some of that state is global, so what one test leaves behind can reach the next.
class FastLine : public testing::Test {
  protected:
    // The size found by one search is kept outside any room and is where the next search begins.
    // Without this reset the first pings would depend on which test ran before.
    ~FastLine() override { KTUDPPingHelperConfig::LastSavedMTU = 0; }

    static bool Has(const std::shared_ptr<RDTClient>& client, PlayerLinkStatus status) {
        return client->Status() == status;
    }
};

TEST_F(FastLine, TwoHundredHandshakesWhereOneDatagramInFiveIsLost) {
    // The seed picks the pattern of losses, so a failure can be repeated from the number it
    // prints.
    for (uint32_t seed = 0; seed < 200; ++seed) {
        PlayedRoom play({.lost = 0.2, .doubled = 0.05}, seed);
        auto client = play.Enter(play.MakeRoom());
        // Waiting for the end of InConnect, not for Connected, lets a refusal or a timeout show up
        // as a wrong status in the next check.
        ASSERT_TRUE(play.RunUntil([&] { return !Has(client, InConnect); })) << seed;
        ASSERT_EQ(client->Status(), Connected) << seed;
        ASSERT_EQ(client->Facts().ClientEndPoint, "10.0.0.1:1001");
    }
}

TEST_F(FastLine, AllHasArrivedWhenALinkCloses) {
    for (double lost : {0.0, 0.2}) {
        PlayedRoom play({.lost = lost});
        FileUpDownRoomSetup setup;
        auto client = play.Enter(play.MakeRoom(setup));
        ASSERT_TRUE(play.RunUntil([&] { return Has(client, Connected); }));
        // The head announces 60'000 bytes, which the two messages fill with 40'000 and 20'000. The
        // close follows at once, while they are still on their way, so it has to wait for them.
        client->Send(FileHead(60'000));
        client->Send(std::string(40'000, 'a'));
        client->Send(std::string(20'000, 'b'));
        client->CloseGracefully();
        ASSERT_TRUE(play.RunUntil([&] { return IsDead(client->Status()); }));
        EXPECT_THAT(client->StatusHistory(),
                    ElementsAre(InConnect, Connected, Closing1, Closing2, Disconnected));
        EXPECT_EQ(client->ExitMessage(), "正常退出");
        EXPECT_EQ(client->SendingSize(), 0);
        // The server's side may finish later than the client's. These three seconds let it drop
        // the link and the room before they are counted.
        play.RunFor(3000);
        EXPECT_EQ(play.rooms.Count().links, 0u);
        EXPECT_EQ(play.rooms.Count().rooms, 0u);
    }
}

// What arrives decides, not what somebody says.
TEST_F(FastLine, FindsTheLargestDatagramThatPasses) {
    std::vector<std::set<int>> batches;
    // Records the sizes of the pings, one set for each moment at which pings were seen. The
    // reference to batches is shared by both measurements, so each clears it first.
    auto measure = [&batches](PlayedRoom& play) {
        batches.clear();
        int64_t last = -1;
        play.way.Watch = [&, last](std::string_view datagram) mutable {
            auto copy = std::string(datagram);
            if (DataPackUtils::UnPackUDPData(copy) != UDPDataTypeTag::PING) return;
            // The exchange stores the present time and yields the former one. Pings at the same
            // millisecond join the last set, and the first ping at a new one opens another; -1
            // makes the very first open one too.
            if (std::exchange(last, play.way.Now()) != play.way.Now()) batches.emplace_back();
            batches.back().insert(static_cast<int>(datagram.size()));
        };
        auto client = play.Enter(play.MakeRoom());
        play.RunUntil([&] { return client->Secret()->UDPMTU() == 1400; }, 10'000);
        // The size can be known before the last pings have gone out, so they get another second to
        // be recorded.
        play.RunFor(1000);
        // Those without an answer are asked a second time.
        auto isRepeated = [](const auto& one, const auto& next) {
            return std::includes(one.begin(), one.end(), next.begin(), next.end());
        };
        // A set wholly contained in the one kept before it is a repetition and goes: {1472} after
        // {829, 1150, 1472} is dropped, {1257, 1364, 1471} stays.
        batches.erase(std::unique(batches.begin(), batches.end(), isRepeated), batches.end());
        return client;
    };
    {
        PlayedRoom play({.mtu = 1400});
        auto client = measure(play);
        ASSERT_GE(batches.size(), 4u);
        // Each batch cuts the range still open into thirds. From 508 to 1472 that gives 829, 1150
        // and 1472.
        EXPECT_THAT(batches.front(), ElementsAre(829, 1150, 1472));
        // With a limit of 1400 the 1150 came through and 1472 didn't. What is left, 1150 to 1471,
        // has thirds of 107, hence 1257, 1364 and 1471.
        EXPECT_THAT(batches[1], ElementsAre(1257, 1364, 1471));
        // Of these two neighbours only the smaller passes, which settles the size at 1400.
        EXPECT_THAT(batches.back(), ElementsAre(1400, 1401));
        EXPECT_EQ(client->Secret()->UDPMTU(), 1400u);
        // The server has to know the size as well, since it sends on the same link.
        EXPECT_EQ(play.rooms.LargestDatagramOf(client->Facts().ServerSessionId), 1400u);
    }
    // A new room and a new client, yet the search begins at the 1400 found before. It asks for
    // that size, the next one up and the largest.
    PlayedRoom play({.mtu = 1400});
    measure(play);
    EXPECT_THAT(batches.front(), ElementsAre(1400, 1401, 1472));
}

TEST_F(FastLine, TellsWhoeverWaitsForTheLargestDatagram) {
    PlayedRoom play;
    int32_t found = 0;
    std::vector<int32_t> sizes;
    // The search runs here without a client or a room, so the test has to call its steps and
    // answer its pings.
    KTUDPPingHelper search({"10.0.0.9", 9004}, {"10.0.0.1", 1001}, play.World());
    search.Completed.Add([&](int32_t mtu) { found = mtu; });
    // Removed before the search begins, so a call would mean that Remove had no effect.
    int silent = search.Completed.Add([](int32_t) { ADD_FAILURE() << "he had gone"; });
    search.Completed.Remove(silent);
    play.way.Watch = [&](std::string_view ping) { sizes.push_back(static_cast<int32_t>(ping.size())); };
    while (!search.HasEnded()) {
        // At least one millisecond, so that the clock moves even when the next step is already
        // due.
        play.RunFor(std::max<int64_t>(1, search.NextStep()));
        search.Step();
        // The sizes are taken out before they are answered, because a ping sent during OnPong
        // would add to the vector being walked. Every ping gets its answer, so the largest size
        // must win.
        for (int32_t size : std::exchange(sizes, {})) search.OnPong(size);
    }
    EXPECT_EQ(found, 1472);
}

TEST_F(FastLine, CarriesRandomMessagesBothWays) {
    for (auto direction : {SpeedyDirection::UP, SpeedyDirection::DOWN, SpeedyDirection::BOTH}) {
        PlayedRoom play({.lost = 0.05, .doubled = 0.02});
        RandomUDRoomSetup setup;
        setup.Direction = direction;
        setup.RunningSeconds = 2;
        auto client = play.Enter(play.MakeRoom(setup));
        // The client has been started, but no step has run yet, so this handler is in place before
        // any message comes. The client closes only once the room has said bye.
        client->RecvData.Add([&](IPlayerLink& link, std::string_view data) {
            if (data == bye) link.CloseGracefully();
        });
        ASSERT_TRUE(play.RunUntil([&] { return Has(client, Connected); }));
        RandomMessages messages;
        // Ten messages go up when the direction asks for it. For DOWN none do, and the bye below
        // is all the client sends.
        for (int i = 0; setup.NeedUp() && i < 10; ++i) client->Send(messages.Next(), false, i % 2 == 0);
        client->Send(bye);
        ASSERT_TRUE(play.RunUntil([&] { return IsDead(client->Status()); }));
        EXPECT_EQ(client->ExitMessage(), "正常退出");
        // Works in both senses: more than 100'000 bytes must have come if the room sends down, and
        // no more than that if it doesn't.
        EXPECT_EQ(client->DebugInfo().AppData.Recv.Size() > 100'000, setup.NeedDown());
    }
}

TEST_F(FastLine, AFileComesWholeAndNoneFromOutside) {
    PlayedRoom play({.lost = 0.1});
    std::string content(300'000, '\0');
    // A changing pattern, since with equal bytes a lost piece replaced by a repeated one would go
    // unnoticed.
    for (size_t i = 0; i < content.size(); ++i) content[i] = static_cast<char>(i * i >> 7);
    engine::WriteFile(play.folder + "/song.ogg", content);
    // This file really exists one folder above the rooms, so an empty answer for "../server.db" or
    // the link can't be explained by its absence.
    engine::WriteFile(engine::DataFolder() + "/server.db", "secret");
    // The target is relative to the folder of the link, so it leads to that same server.db.
    std::filesystem::create_symlink("../server.db", play.folder + "/link");

    // An empty second value means that the room answers with a head of size 0 and nothing after
    // it. The last entry is refused for being an absolute path, although it names the very file
    // that the first one gets.
    for (const auto& [name, wanted] : std::map<std::string, std::string>{{"song.ogg", content},
                                                                         {"", ""},
                                                                         {"missing", ""},
                                                                         {"../server.db", ""},
                                                                         {"link", ""},
                                                                         {".", ""},
                                                                         {"..", ""},
                                                                         {play.folder + "/song.ogg", ""}}) {
        FileUpDownRoomSetup setup;
        setup.DownFileName = name;
        auto client = play.Enter(play.MakeRoom(setup));
        std::string came;
        client->RecvData.Add([&](IPlayerLink&, std::string_view data) { came += data; });
        // A head of size 0 says that nothing comes up. The test never closes the link itself.
        client->Event.Add([&](IPlayerLink& link, PlayerLinkStatus status) {
            if (status == Connected) link.Send(FileHead(0));
        });
        ASSERT_TRUE(play.RunUntil([&] { return IsDead(client->Status()); }));
        EXPECT_EQ(client->ExitMessage(), "正常退出") << name;
        // Compared inside EXPECT_TRUE so that a failure prints the name and not 300'000 bytes.
        EXPECT_TRUE(came == FileHead(static_cast<uint32_t>(wanted.size())) + wanted) << name;
    }
    // create_symlink throws when the name is taken, so a link left behind would break the next run
    // in this folder.
    std::filesystem::remove(play.folder + "/link");
}

TEST_F(FastLine, WhoIsNotWelcomeIsToldSo) {
    PlayedRoom play({.lost = 0.1});
    uint32_t room = play.MakeRoom();
    auto first = play.Enter(room);
    // Asks the server, not the client, because the room is full only once the server counts the
    // link.
    ASSERT_TRUE(play.RunUntil([&] { return play.rooms.Count().links == 1; }));
    // Only one room was made, so the key after it belongs to none.
    for (auto [key, reason] : {std::pair(room, "房间已满"), {room + 1, "没有这个房间"}}) {
        // Not done with Enter, so that the handler for the refusal is there before the start.
        auto client = RDTClient::Create({}, play.World());
        std::string refusal;
        client->RefusedEvent.Add([&](IPlayerLink&, std::string_view answer) { refusal = answer; });
        play.Start(client, key);
        ASSERT_TRUE(play.RunUntil([&] { return IsDead(client->Status()); }));
        EXPECT_THAT(client->StatusHistory(),
                    ElementsAre(InConnect, ConnectRefused, Closing1, Closing2, Disconnected));
        EXPECT_EQ(refusal, reason);
    }
    // Neither refusal may disturb the one who is already in.
    EXPECT_EQ(first->Status(), Connected);
}

TEST_F(FastLine, EndsInAllItsWays) {
    // The event happens once the link is connected; status and message are what it must end with.
    struct Case {
        const char* what;
        std::function<void(PlayedRoom& play, RDTClient& client)> happens;
        PlayerLinkStatus status;
        const char* message;
    };
    // Cases that send a message need it to set off their failure. The others wait for data from
    // the room or for its silence.
    const std::vector<Case> cases = {
        {"silence", [](auto& play, auto&) { play.isServerThere = false; }, TimedOut, "超时"},
        {"a hard close", [](auto&, auto& client) { client.CloseForcefully(); }, Disconnected, "被强制终止"},
        {"a send that fails",
         [](auto&, auto& client) {
             RDTGlobalOptions::SimuUdpSendExcetionClient = true;
             client.Send("x");
         },
         SendFail, "Udp发送异常"},
        {"an engine that fails",
         [](auto&, auto& client) {
             RDTGlobalOptions::SimuRDTLibUpdateExceptionClient = true;
             client.Send("x");
         },
         InnerException, "UpdateThread_MT 出现异常"},
        {"a message that can't be handed on",
         [](auto&, auto& client) {
             client.SimuSendInnerException = true;
             client.Send("x");
         },
         InnerException, "DoSendToRDT_SENDTHREAD 出现异常"},
        {"a record without sense",
         [](auto&, auto&) { RDTGlobalOptions::SimuRDTUpDataFormatErrorClient = true; }, DataError,
         "RDT输出的数据格式不对，无法UnPackRDTUpDownData。"},
        {"a record that belongs elsewhere",
         [](auto&, auto&) { RDTGlobalOptions::SimuRDTUpDataTypeErrorClient = true; }, DataError,
         "RDT输出的数据格式不对：rdtUpDataType不对。"},
        {"a mistake of its user",
         [](auto&, auto& client) {
             client.RecvData.Add([](IPlayerLink&, std::string_view) { throw Error("a mistake"); });
         },
         CallbackException, "调用RecvData过程出现异常。RecvData实现者BUG。"},
    };
    for (const auto& [what, happens, status, message] : cases) {
        // Made before the room and so destroyed after it, which covers errors logged while the
        // room is taken down.
        engine::LoggedErrors errors;
        PlayedRoom play;
        RandomUDRoomSetup setup;  // the room has something to say
        auto client = play.Enter(play.MakeRoom(setup));
        ASSERT_TRUE(play.RunUntil([&] { return Has(client, Connected); }));
        happens(play, *client);
        int64_t begin = play.way.Now();
        ASSERT_TRUE(play.RunUntil([&] { return IsDead(client->Status()); })) << what;
        EXPECT_EQ(client->Status(), status) << what;
        EXPECT_EQ(client->ExitMessage(), message) << what;
        // Counted from the moment the server fell silent, between 4950 and 5150 milliseconds may
        // pass.
        if (status == TimedOut) EXPECT_NEAR(play.way.Now() - begin, 5050, 100);
        errors.Take();
    }
}

TEST_F(FastLine, AHandlerThatFailsIsCalledNoMore) {
    // Connected fails in the middle of the link's life, Disconnected when it is already ending for
    // another reason.
    for (auto fatal : {Connected, Disconnected}) {
        engine::LoggedErrors errors;
        PlayedRoom play;
        auto client = play.Enter(play.MakeRoom());
        std::vector<PlayerLinkStatus> heard;
        client->Event.Add([&](IPlayerLink&, PlayerLinkStatus status) {
            heard.push_back(status);
            // Comes before the close, so for Connected the handler throws and never asks for an
            // end. For Disconnected the close leads to the status at which it throws.
            if (status == fatal) throw Error("a mistake");
            if (status == Connected) client->CloseForcefully();
        });
        ASSERT_TRUE(play.RunUntil([&] { return IsDead(client->Status()); }));
        EXPECT_EQ(client->Status(), CallbackException);
        // No status may be heard after the one that threw, though the link still changes to
        // CallbackException.
        EXPECT_EQ(heard.back(), fatal);
        // An error at the very end must not hide why the link was closed, so the original message
        // is kept in brackets.
        EXPECT_EQ(client->ExitMessage(),
                  fatal == Connected ? "调用Event回调出现异常。"
                                     : "调用Event [Disconnected] 回调出现异常。原始退出消息：[被强制终止]");
        errors.Take();
    }
}

TEST_F(FastLine, WhoeverClosesItBeforeItsStartKeepsItFromStarting) {
    PlayedRoom play;
    auto client = RDTClient::Create({}, play.World());
    EXPECT_EQ(client->VerboseStatus(), "NA");
    client->CloseGracefully();
    play.Start(client, play.MakeRoom());
    // A single entry: the link never even reached InConnect.
    EXPECT_THAT(client->StatusHistory(), ElementsAre(StoppedBeforeStarted));
    EXPECT_FALSE(client->Send("x"));
}

TEST_F(FastLine, CanBeFollowedStepByStep) {
    std::vector<std::string> lines;
    engine::LogListener listener([&](const engine::LogLine& line) { lines.push_back(line.message); });
    // These switches are global. They go on before the room is made, to catch the first lines, and
    // off before the checks, so that later tests run without them.
    KTLogManagerEngineImpl::TraceEnabled = KTLogManagerEngineImpl::DebugEnabled = true;
    // The count runs through the whole process, so only the difference tells whether tracing
    // itself went wrong.
    int failed = KTLogManager::ExceptionCount();
    PlayedRoom play;
    // The display name 7 is what appears as C7 in the expected lines.
    auto client = play.Enter(play.MakeRoom(), {.displayName = 7, .traceMe = true});
    play.RunUntil([&] { return Has(client, Connected); });
    client->Send(std::string(1000, 'x'), false, true);
    client->CloseGracefully();
    play.RunUntil([&] { return IsDead(client->Status()); });
    KTLogManagerEngineImpl::TraceEnabled = KTLogManagerEngineImpl::DebugEnabled = false;

    EXPECT_EQ(KTLogManager::ExceptionCount(), failed);
    // Each text must occur within some line; the order of the lines isn't checked.
    for (const char* wanted :
         {"UDPMTU 初始值: 508.", "NK1CF →→        C7[", "SEGCF >>        C7[", "LIBAP >> UDPCFC7[",
          "NK2CR ←←        C7[", "RDTC7 HANDSHAKE RET OK, 连接成功 本机[10.0.0.1:1001].",
          "\t\t\t\t\tRDTC7 Loop1 ▲▲C▲▲ C",
          "\t\t\t\t\tRDTC7 LOOP1 ▼▼C▼▼ MSG[空0/发0/收0/信0] 正常刷新 Flushed",
          "》》》Batched Ping [10.0.0.9] with 829, 1150, 1472", "Stopped by User. [10.0.0.9]",
          "Disconnected"})
        EXPECT_THAT(lines, testing::Contains(testing::HasSubstr(wanted)));
}

TEST_F(FastLine, ItsReportTellsWhatItHasDone) {
    PlayedRoom play({.lost = 0.1});
    // The limits are small enough for the logs to fill up in this short run, so their sizes can be
    // foretold below.
    auto client = play.Enter(play.MakeRoom(), {.displayName = 9,
                                               .appSRLogMaxSize = 10,
                                               .segLogMaxSize = 2500,
                                               .udpRecvRecordMemSize = 60,
                                               .state = std::string("mine")});
    EXPECT_EQ(std::any_cast<std::string>(client->State()), "mine");
    ASSERT_TRUE(play.RunUntil([&] { return Has(client, Connected); }));
    client->Send(std::string(5000, 'x'), false, true);
    play.RunFor(2000);
    auto report = RDTRunReportFiller::GetRDTRunReport(*client);
    EXPECT_EQ(report.UserId, 9);
    EXPECT_EQ(report.Side, "C");
    EXPECT_EQ(report.Status, "Connected");
    // The limits come back as readable sizes: 2500 / 1024 is 2.44 and gives 2.4KB, while 60 stays
    // in bytes.
    EXPECT_EQ(report.RDTArgs,
              "FastResend=8, SndWin=64, RecWin=1024, ACKInterval=5, UDPBuf=256.0KB, AppSendLogMemSize=2.4KB, "
              "UDPRcvLogMemSize=60B");
    EXPECT_GT(report.AppDownSize, 100'000);
    // The shares split up all that came down, so together they make about one whole.
    EXPECT_NEAR(report.DownRate_App + report.DownRate_AppTag + report.DownRate_Cmd +
                    report.DownRate_PayloadHead + report.DownRate_PayloadRe + report.DownRate_UDPHead,
                1, 0.1);
    EXPECT_GE(report.RTTMin, 50);
    EXPECT_LT(report.RTTAvg, 200);

    // The report above needs a live link, the record below one that has ended.
    client->CloseForcefully();
    play.RunFor(100);
    KTLogManager::GetLogger("test");
    auto record =
        DrovaneUtils::CreateUploadRDTSumaryAsGuest(*KTLogManager::GetLogger("test"), "memo", *client);
    ASSERT_TRUE(record);
    EXPECT_EQ(record->AppSendRecvLogSize, 150);
    // This log and the next come out exactly at their limits, so both were full.
    EXPECT_EQ(record->SegLogSize, 2500);
    EXPECT_EQ(record->UDPRcvLogSize, 60);
    EXPECT_EQ(record->UDPSndLogSize, 28);
    // The 5000 is the length of the one message sent above, before packing.
    EXPECT_THAT(record->ZipLogCSV, testing::StartsWith("Org,Zipped\r\n5000,"));
    // The closing quote in the search keeps AppSendRecvLogSize from matching. The size may be in
    // the JSON, the log itself may not.
    EXPECT_THAT(KTSmartJsonExtensions::KTSmartToJson(*record), Not(testing::HasSubstr("AppSendRecvLog\"")));
}

}  // namespace
}  // namespace Vellmoor
