// How the game gets to a server, and what both tell each other before anyone logs in.
#include "online/online_test.h"
#include "online/servers/server_list_info.h"
#include "online/session/kt_time_helper.h"
#include "online/session/net.h"
#include "online/session/server_config.h"
#include "util/pack/tdes.h"

namespace Vellmoor {
namespace {

using testing::ElementsAre;

TEST_F(Online, TheWayLeadsOverTheIndexToAGameServer) {
    ServerTools::ConnectIndexServer(Note("index"));
    EXPECT_THAT(After(1), ElementsAre("index 0"));
    ServerTools::GetServerList(
        [this](const std::string& xml) {
            auto list = ServerListInfo::Create(xml);
            events.push_back(list->servers[0].name + " " + list->servers[0].addr + " " +
                             list->gameVersions[0].version);
        },
        Failed("list"));
    EXPECT_THAT(After(1), ElementsAre("Quillfen " + server.Address() + " 1.2.0"));
    EXPECT_THAT(server.Seen(), ElementsAre(101, 102));

    auto before = TDES::LocalInstance().HasKey();
    ServerTools::SelectServer(server.Address(), Note("entered"), Failed("entered"));
    EXPECT_THAT(After(1), ElementsAre("entered"));
    EXPECT_THAT(server.Seen(), ElementsAre(101, 112, 110));
    EXPECT_EQ(TDES::LocalInstance().HasKey(), before);  // a server without a key leaves the packs theirs
    EXPECT_EQ(ServerTools::GetConfigInt("SOCKET_CONNECT_TIMEOUT", 3), 15);
    EXPECT_EQ(KTTimeHelper::ToSummaryString(KTTimeHelper::Now()), "刚刚");
}

}  // namespace
}  // namespace Vellmoor
