// How the game gets to a server, and what both tell each other before anyone logs in.
#include "engine/loop/clock.h"
#include "online/online_test.h"
#include "online/played_server.h"
#include "online/servers/server_list_info.h"
#include "online/session/kt_time_helper.h"
#include "online/session/net.h"
#include "online/session/server_config.h"
#include "ui/framework/popups/ui_system_pop_up_tips_panel.h"
#include "util/pack/tdes.h"

namespace Vellmoor {
namespace {

using testing::ElementsAre;

// Follows the client from the index server to a game server, and checks how it judges a server's
// key, its configuration, its clock and its list. Requests go through ServerTools, their answers
// are noted as events, and After waits for them. Where a test needs a particular configuration, a
// played server gives it, and Net::ResetURL has to point the client there before GetConfig asks.
// The tests of the clock and of the list's text send no requests.
TEST_F(Online, TheWayLeadsOverTheIndexToAGameServer) {
    ServerTools::ConnectIndexServer(Note("index"));
    EXPECT_THAT(After(1), ElementsAre("index 0"));
    ServerTools::GetServerList(
        [this](const std::string& xml, bool isEnciphered) {
            EXPECT_TRUE(isEnciphered);
            auto list = ServerListInfo::Create(xml);
            // Pushed as a single event, so that After(1) below waits for it as it does for a noted
            // answer.
            events.push_back(list->servers[0].name + " " + list->servers[0].addr + " " +
                             list->gameVersions[0].version);
        },
        Failed("list"));
    EXPECT_THAT(After(1), ElementsAre("Quillfen " + server.Address() + " 1.2.0"));
    // Seen() hands over the actions since the last call, so the next list starts afresh with the
    // game server's 101.
    EXPECT_THAT(server.Seen(), ElementsAre(101, 102));

    ServerTools::SelectServer(server.Address(), Note("entered"), Failed("entered"));
    EXPECT_THAT(After(1), ElementsAre("entered"));
    EXPECT_THAT(server.Seen(), ElementsAre(101, 112, 110));
    // The fallback is 3, so 15 can come only from the configuration that the server sent.
    EXPECT_EQ(ServerTools::GetConfigInt("SOCKET_CONNECT_TIMEOUT", 3), 15);
    // Now() throws until the clock is synchronised, so this also shows that entering a server has
    // done that.
    EXPECT_EQ(KTTimeHelper::ToSummaryString(KTTimeHelper::Now()), "刚刚");
}

TEST_F(Online, AServerThatCannotProveItselfIsNone) {
    // The key of a freshly made pair is well formed but doesn't belong to this server, so the
    // connection must fail on the proof and not on the format.
    engine::Settings().Set(PlayerServer::SERVER_PUBLIC_KEY, RsaKey::Generate().PublicDocument());
    ServerTools::ConnectIndexServer(Note("index"));
    EXPECT_THAT(After(1), ElementsAre("index -1"));
    // A missing key must not switch the proof off: the result is -1 again.
    engine::Settings().Remove(PlayerServer::SERVER_PUBLIC_KEY);
    ServerTools::ConnectIndexServer(Note("index"));
    EXPECT_THAT(After(1), ElementsAre("index -1"));
}

TEST_F(Online, AServerSaysWhichGamesItLetsIn) {
    // isOutdated says whether the tip about an old client appears, and outcome is the one event
    // that follows. The two are independent: a tip may end in success, and a failure may come
    // without a tip.
    struct Case {
        const char* config;
        bool isOutdated;
        // Entries between semicolons are compared whole: "1.1.0;1.2.0;" lets this game in, while
        // "1.1.0;1.2" doesn't, although 1.2.0 begins with 1.2.
        const char* outcome;
    };
    for (auto [config, isOutdated, outcome] :
         {Case{R"({"ClientVersion":"1.2.0"})", false, "config"},
          {R"({"ClientVersion":"1.1.0;1.2.0;"})", false, "config"},
          {R"({"ClientVersion":"1.1.0;1.2"})", true, "config"},  // he may go on
          {R"({"VersionMD5":""})", false, "config"},
          {R"({"VersionMD5":"ABC"})", true, "config failed: ClientException"},
          {"no JSON", false, "config failed: ClientException"}}) {
        PlayedServer played({{112, Counted(config)}});
        Net::ResetURL(played.Url());
        ServerTools::GetConfig(Note("config"), Failed("config"));
        if (isOutdated) {
            engine::Handle<UISystemPopUpTipsPanelLocalRes> tip;
            // The condition keeps the panel it finds in tip, for the text and the button below.
            // The assertion stops the test if none appears, before the handle is used.
            ASSERT_TRUE(
                Until([&] { return (tip = Manager().GetUI<UISystemPopUpTipsPanelLocalRes>()) != nullptr; }));
            EXPECT_EQ(TextOn(*tip, "textInfo"), "当前客户端已过期，请尽快更新客户端");
            ClickOn(*tip, "button1");
        }
        EXPECT_THAT(After(1), ElementsAre(outcome)) << config;
        Pass(1);
    }
}

TEST_F(Online, OnlyAServerWithAKeyChangesThatOfThePacks) {
    TDES::LocalInstance().Init("packs");
    // This ciphertext stands for the key: the same text enciphered later gives the same result
    // only while the key is unchanged. It is taken once, so the case that replaces the key has to
    // be the last.
    auto packed = TDES::LocalInstance().Encrypt("table");
    for (auto [config, isKept] :
         {std::pair{"{}", true}, {R"({"EncryptKey":""})", true}, {R"({"EncryptKey":"new"})", false}}) {
        PlayedServer played({{112, Counted(config)}});
        Net::ResetURL(played.Url());
        ServerTools::GetConfig(Note("config"));
        After(1);
        EXPECT_EQ(TDES::LocalInstance().Encrypt("table") == packed, isKept) << config;
    }
}

TEST_F(Online, TheServersClockRunsOnByItself) {
    // Before the first Sync there is no time to tell, and Now() throws rather than fall back on
    // the machine's clock.
    EXPECT_THROW(KTTimeHelper::Now(), Error);
    auto time = DateTime::Of(2024, 5, 1, 12);
    KTTimeHelper::Sync(time);
    EXPECT_EQ(KTTimeHelper::Now(), time);
    engine::TheClock().MoveBy(10);
    EXPECT_EQ(KTTimeHelper::Now(), time + std::chrono::seconds(10));
    // Minutes before now, so -3 lies in the future. Up to 5 minutes count as just now, and larger
    // spans are cut to whole units: 25 * 60 minutes are 25 hours, which gives 1 day.
    for (auto [minutes, text] : {std::pair{-3, "刚刚"},
                                 {5, "刚刚"},
                                 {6, "6分钟前"},
                                 {59, "59分钟前"},
                                 {60, "1小时前"},
                                 {25 * 60, "1天前"}}) {
        EXPECT_EQ(KTTimeHelper::ToSummaryString(KTTimeHelper::Now() - std::chrono::minutes(minutes)), text);
    }
}

TEST(ServerList, SaysWhatTheIndexServerKnows) {
    auto list = ServerListInfo::Create(R"(<serverlist forum_url="" home_page="https://home">
        <announcement time="今日" status="2"><content>开服</content></announcement>
        <gameversion v="1.1.0"><patches v="9"/></gameversion>
        <gameversion v="1.2.0"><patches v="3" size="2MB"><patch name="a" url="http://a"/></patches></gameversion>
        <server name="A" addr="a:1" status="1"/><server name="B" addr="b:2" suggest="1"/><server name="C" suggest="1"/>
    </serverlist>)");
    ASSERT_TRUE(list);
    // Version 1.2.0 and its patches' v="3" are joined; the higher 9 belongs to 1.1.0 and doesn't
    // count.
    EXPECT_EQ(list->GetVersionAndPatch(), "1.2.0.3");
    // Both B and C are suggested, and the earlier one is taken. Without servers the result is
    // null, as checked below.
    EXPECT_EQ(list->getSuggestServer()->addr, "b:2");
    EXPECT_TRUE(list->announcement->IsForceShow());
    EXPECT_EQ(list->announcement->content, "开服");
    EXPECT_EQ(list->getHomepage() + list->getForumUrl(), "https://home");
    EXPECT_EQ(ServerListInfo().GetVersionAndPatch(), "1.2.0.0");
    EXPECT_EQ(ServerListInfo().getSuggestServer(), nullptr);
    // A proxy's error page may be well-formed XML, but its root isn't a server list, so nothing is
    // created.
    EXPECT_FALSE(ServerListInfo::Create("<html>502</html>"));
}

}  // namespace
}  // namespace Vellmoor
