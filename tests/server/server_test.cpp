// What the server answers, to a client that knows it only by its bytes.
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <filesystem>
#include <thread>

#include "engine/platform/files.h"
#include "persist/save/test_records.h"
#include "server/player.h"
#include "server/test_server.h"
#include "util/json/kt_mini_json_extensions.h"

namespace Vellmoor {
namespace {

using testing::ElementsAre;

// Drives a server over real connections and checks its replies value by value. RawClient asks by
// action number, while Player comes with an account, a role and a data token that the later tests
// use. The cases go from the session key, through accounts and tokens, to role data merged from
// submits and saves kept by path. A reply is read front to back, so the order of the Take calls is
// part of what is checked. Every test runs a server with a data file of its own.
class PlayerHere : public Player {
  public:
    PlayerHere(const TestServer& server, const std::string& name)
        : Player(server.Address(), server.PublicKey(), name) {}
};

TEST(ServerSession, BeginsWithAKeyAndKeepsItOverABreak) {
    TestServer server("pack");
    RawClient client(server.Address());
    // No key is agreed on yet, so this comes in the clear. The client's 1.0 doesn't matter: the
    // list names the server's own 1.2.0.
    auto early = client.Ask(102, {{"gameVersion", "1.0"}});
    EXPECT_FALSE(early.wasEnciphered);
    EXPECT_EQ(early.TakeText(), R"(<serverlist><gameversion v="1.2.0"/><server name="Quillfen" addr=")" +
                                    server.Address() + R"("/></serverlist>)");

    auto session = client.AgreeOnKey(server.PublicKey());
    auto config = client.Ask(112);
    EXPECT_TRUE(config.wasEnciphered);
    auto table = ReadJson(config.TakeText()).AsTable();
    EXPECT_EQ(table.Get("ClientVersion").AsText(), "1.2.0");
    EXPECT_EQ(table.Get("EncryptKey").AsText(), "pack");
    EXPECT_EQ(table.Get("ServerConfig").AsTable().Get("SOCKET_CONNECT_TIMEOUT").As<int>(), 15);

    auto time = client.Ask(110, {{"clientVersion", "1.0.0"}});
    EXPECT_NEAR(static_cast<double>(time.TakeLong()), static_cast<double>(std::time(nullptr)), 5);
    EXPECT_EQ(time.TakeInt(), 0);
    // Action 1 is answered in the clear even though this connection has a key by now.
    EXPECT_FALSE(client.Ask(1).wasEnciphered);

    // A new connection takes up a session by its id. An unknown id gives 1 and leaves the answers
    // in the clear; the known one gives 0, and from then on the key of the first connection holds,
    // which the test has to hand over itself.
    RawClient again(server.Address());
    EXPECT_EQ(again.Ask(111, {{"sessionId", "another"}}).TakeInt(), 1);
    EXPECT_FALSE(again.Ask(112).wasEnciphered);
    EXPECT_EQ(again.Ask(111, {{"sessionId", session}}).TakeInt(), 0);
    again.UseKey(client.SessionKey());
    EXPECT_TRUE(again.Ask(112).wasEnciphered);

    // Seen() lists the asks of both connections in order, with 101 from AgreeOnKey. Action 1 is
    // missing, since heartbeats are left out.
    EXPECT_THAT(server.Seen(), ElementsAre(102, 101, 112, 110, 111, 112, 111, 112));
}

TEST(ServerSession, NamesTheAddressThatPlayersReach) {
    // The server still listens on a free local port, where the client connects; the second
    // argument only changes what the list tells players.
    TestServer server("", "play.example:9103");
    EXPECT_THAT(RawClient(server.Address()).Ask(102).TakeText(),
                testing::HasSubstr(R"(addr="play.example:9103")"));
}

size_t OpenFiles() {
    namespace fs = std::filesystem;
    // The iterator holds a descriptor of its own while it counts, so each result is one too high.
    // Only differences between two calls mean anything.
    return static_cast<size_t>(std::distance(fs::directory_iterator("/proc/self/fd"), {}));
}

TEST(ServerSession, ClosesTheSocketOfWhoeverLeaves) {
    TestServer server;
    { Player first(server.Address(), server.PublicKey(), "阿飞"); }  // the first use of the data opens files
    size_t during = 0;
    {
        Player player(server.Address(), server.PublicKey(), "李寻欢");
        // Client and server live in this one process, so a connection costs two descriptors: with
        // 30 counted here, the loop below waits for 28. It has to wait, because the server closes
        // its end on another thread.
        during = OpenFiles();
    }
    while (OpenFiles() > during - 2) std::this_thread::yield();  // his own end, and the server's
}

TEST(ServerAccounts, AreOpenedByPasswordAndThenByToken) {
    TestServer server;
    RawClient client(server.Address());
    // Type "0" logs in by password and "1" by token. Only the result code is read here, not the
    // token that follows it on success.
    auto login = [&](const std::string& name, const std::string& password, const std::string& type = "0") {
        return client.Ask(104, {{"key", name}, {"password", password}, {"type", type}}).TakeInt();
    };
    auto first = client.Register("李寻欢");
    EXPECT_EQ(client.Ask(103, {{"userName", "李寻欢"}, {"password", "x"}}).TakeInt(), 1);
    // Each of these gives 3: empty, a leading space, a line break, a byte that isn't UTF-8, three
    // characters that are invisible or turn the text around, and a name of 33 characters.
    for (auto* name : {"", " 阿飞", "阿\n飞", "\xFF", "阿\u200B飞", "\u202E飞阿", "阿\u3164飞",
                       "一二三四五六七八九十一二三四五六七八九十一二三四五六七八九十一二三"}) {
        EXPECT_EQ(client.Ask(103, {{"userName", name}, {"password", "x"}}).TakeInt(), 3) << name;
    }
    EXPECT_EQ(client.Ask(103, {{"userName", "阿飞"}, {"password", ""}}).TakeInt(), 3);

    // A wrong password gives 1, a name without an account 2. 阿飞 has none, as every attempt to
    // register it above was refused.
    EXPECT_EQ(login("李寻欢", "wrong"), 1);
    EXPECT_EQ(login("阿飞", "x"), 2);
    // The right password is no token, so it fails under type "1".
    EXPECT_EQ(login("李寻欢", "李寻欢's password", "1"), 2);
    EXPECT_EQ(client.LogIn("李寻欢", first), 0);

    // A login by password issues a new token and ends the old one: first gave 0 just above and
    // gives 1 below.
    auto answer = client.Ask(104, {{"key", "李寻欢"}, {"password", "李寻欢's password"}, {"type", "0"}});
    EXPECT_EQ(answer.TakeInt(), 0);
    auto second = answer.TakeText();
    EXPECT_EQ(client.LogIn("李寻欢", first), 1) << "the account was opened anew";
    EXPECT_EQ(client.LogIn("李寻欢", ""), 1);
    // A valid token under a name that isn't its owner's gives 4, and the try doesn't use it up:
    // the owner still gets in with it.
    EXPECT_EQ(client.LogIn("阿飞", second), 4);
    EXPECT_EQ(client.LogIn("李寻欢", second), 0);
}

TEST(ServerAccounts, TokensOutliveARestartAndSessionsDoNot) {
    TestServer server;
    RawClient client(server.Address());
    auto key = server.PublicKey();
    auto session = client.AgreeOnKey(key);
    auto token = client.Register("阿飞");

    server.Stop();
    EXPECT_TRUE(client.HasEnded());
    // The new server gets nothing but the same settings, so the account and its token can only
    // come back from the data file. The session isn't found again and gives 1.
    server.Start();
    EXPECT_EQ(server.PublicKey(), key);
    RawClient again(server.Address());
    EXPECT_EQ(again.Ask(111, {{"sessionId", session}}).TakeInt(), 1);
    EXPECT_EQ(again.LogIn("阿飞", token), 0);
}

TEST(ServerAccounts, NoSecretLiesInTheDataFile) {
    auto file = engine::DataFolder() + "/secrets.db";
    std::string token;
    {
        // The block ends the server before the file is read, so nothing writes to it during the
        // search.
        server::Server server({.dataFile = file, .port = 0});
        token = RawClient(server.Address()).Register("阿飞");
    }
    auto bytes = *engine::ReadFile(file);
    // Finding the name shows that this is the right file and that text in it can be found as plain
    // bytes. Without that, the two searches below would also pass on an empty file.
    EXPECT_NE(bytes.find("阿飞"), bytes.npos);
    EXPECT_EQ(bytes.find("'s password"), bytes.npos);
    EXPECT_EQ(bytes.find(token), bytes.npos);
}

TEST(ServerAccounts, ALaterLoginTakesThePlace) {
    TestServer server;
    PlayerHere first(server, "阿飞");
    RawClient second(server.Address());
    EXPECT_EQ(second.LogIn("阿飞", first.token), 0);

    // Nobody asked for this message: the server sends it by itself, with msgId 0, when the second
    // login succeeds.
    auto news = first.Read();
    EXPECT_EQ(news.msgId, 0);
    EXPECT_EQ(news.actionId, 2001);
    EXPECT_TRUE(news.wasEnciphered);
    EXPECT_EQ(news.TakeText(), "您的帐号已在其它地方登录，请重新登录！");
    EXPECT_EQ(news.TakeInt(), 1);
    // The first connection stays open but is logged out, so its asks fail with 10004 until it logs
    // in again.
    EXPECT_EQ(first.Ask(405, {{"roleIndex", "1"}}).error, 10004);
    EXPECT_EQ(second.Ask(405, {{"roleIndex", "1"}}).TakeInt(), first.role);

    // Being pushed out doesn't spend the token. The first client takes the place back with it, and
    // now the second gets the notice.
    EXPECT_EQ(first.LogIn("阿飞", first.token), 0);
    EXPECT_EQ(first.Ask(405, {{"roleIndex", "1"}}).TakeInt(), first.role);
    EXPECT_EQ(second.Read().actionId, 2001);
}

TEST(ServerRoles, SubmitsAreMergedByNameAndAttribute) {
    TestServer server;
    PlayerHere player(server, "阿飞");
    // A fresh role holds no records; the one entry is the data token, which comes with every tree
    // here.
    EXPECT_EQ(player.Tree().Count(), 1);
    EXPECT_EQ(player.Submit(R"({"Root:1":{"_id":"1","name":"飞剑\"%&+=","log":"a"},"Role:2":{"_id":"2"}})",
                            player.role),
              0);
    // A null removes an attribute, and does no harm where there was none. What isn't named stays:
    // Root:1 loses its log, gets a new name and keeps its _id, while Role:2 stays beside the new
    // Role:3.
    EXPECT_EQ(
        player.Submit(R"({"Root:1":{"name":"快剑","log":null,"never":null},"Role:3":{"list":"[1,-1]"}})",
                      player.role),
        0);
    // Nothing of a submit that can't be read is kept.
    for (auto* wrong : {"", R"({"Root:1":{"name":"x"})", R"({"Root:1":{"name":"x"},"Role:2":null})",
                        R"({"Root:1":{"name":"x","age":3}})", R"({"Root:1":{"name":"x","a":{"b":"c"}}})",
                        R"([{"name":"x"}])"}) {
        // Several of these set the name to "x" before the part that can't be read, so a submit
        // applied halfway would show in the tree below in place of 快剑.
        auto answer = player.Ask(401, {{"keyvalues", wrong}, {"roleId", std::to_string(player.role)}});
        EXPECT_EQ(answer.error, 10003) << wrong;
    }

    auto tree = player.Tree();
    // Take also removes the token from the tree, so that the comparison below sees only records.
    EXPECT_EQ(tree.Take("runtimedataToken").AsText(), player.dataToken);
    EXPECT_EQ(std::string(KTMiniJsonExtensions::toJson(tree)),
              R"({"Role:2":{"_id":"2"}, "Role:3":{"list":"[1,-1]"}, "Root:1":{"_id":"1", "name":"快剑"}})");

    // By name, as a load clears what it didn't reach, and with the slot in front, as a reset does.
    auto remove = [&](const std::string& keys) {
        return player
            .Ask(403, {{"keys", keys},
                       {"roleId", std::to_string(player.role)},
                       {"runtimeToken", player.dataToken},
                       {"log", ""}})
            .TakeInt();
    };
    // Role:9 doesn't exist, which isn't an error: the rest of the list is still removed.
    EXPECT_EQ(remove("Role:2,Role:9"), 0);
    EXPECT_EQ(remove("1:Root:1"), 0);
    tree = player.Tree();
    // Role:3 and the data token are left.
    EXPECT_EQ(tree.Count(), 2);
    EXPECT_TRUE(tree.Has("Role:3"));
}

// As the game plays: it submits what changed, and a later start loads all of it.
TEST(ServerRoles, ASaveTreeComesBackFromItsSubmits) {
    TestServer server;
    PlayerHere player(server, "阿飞");
    auto hero = Saveable::Facade::CreateRoot<HeroSP>();
    auto submit = [&] {
        JsonTable changes;
        Saveable::Facade::GenerateSubmit(*hero, changes);
        EXPECT_EQ(player.Submit(KTMiniJsonExtensions::toJson(changes), player.role), 0);
    };
    hero->Name = "李青";
    // Values that are easily lost on the way: a null inside a list, an empty key, and signs that
    // have a meaning in a query string.
    hero->Herd = {MakeShared<HorseSP>(), nullptr};
    hero->Notes->Set("", "江湖 %&+=");
    submit();
    // The name has already been submitted, so this null must reach the server as a removal, or the
    // load would bring the old name back.
    hero->Name = nullptr;
    hero->Horse->Speed = 3;
    submit();

    auto tree = player.Tree();
    EXPECT_TRUE(tree.Remove("runtimedataToken"));
    EXPECT_EQ(Saveable::Facade::Save(*Saveable::Facade::LoadRoot<HeroSP>(tree)),
              Saveable::Facade::Save(*hero));
    // Loading takes what it reads out of the tree. Anything left would be a record that the hero
    // no longer reaches.
    EXPECT_EQ(tree.Count(), 0);
}

TEST(ServerRoles, AFilledSlotStartsAfresh) {
    TestServer server;
    PlayerHere player(server, "阿飞");
    auto old = player.role;
    player.Submit(R"({"Root:1":{"_id":"1"}})", old);
    auto created = player.Ask(302, {{"name", "阿飞"}, {"roleIndex", "1"}});
    EXPECT_EQ(created.TakeInt(), 0);
    // The text between the result and the new role's id has to be taken to get at the id.
    created.TakeText();
    player.role = created.TakeInt();
    EXPECT_NE(player.role, old);
    EXPECT_EQ(player.Submit(R"({"Root:1":{"_id":"1"}})", old), 1) << "a late save of the role that has gone";
    // Only the data token: neither the old record nor the late submit has got into the new role.
    EXPECT_EQ(player.Tree().Count(), 1);
    EXPECT_EQ(player.Ask(405, {{"roleIndex", "1"}}).TakeInt(), player.role);
    // An empty slot is no error, its role is 0.
    EXPECT_EQ(player.Ask(405, {{"roleIndex", "2"}}).TakeInt(), 0);
}

TEST(ServerSaves, AreKeptByPathWithTheirSummaries) {
    TestServer server;
    PlayerHere player(server, "阿飞");
    EXPECT_EQ(player.Load(433, R"(["GameSave_1"])"), "{}");
    EXPECT_EQ(player.Save("GameSave_1", "old", "第一年"), 0);
    // An empty save is still a save: the load below lists it as "", whereas GameSave_2, never
    // saved, is left out.
    EXPECT_EQ(player.Save("UserSave", "", ""), 0);
    EXPECT_EQ(player.Save("GameSave_1", R"(江湖\n%&+=\")", "第二年"), 0);
    // The number spoils the whole request, so "half" isn't kept either, and the load below still
    // finds the second save. A path asked for twice comes back once.
    EXPECT_EQ(player.Ask(431, {{"pathData", R"({"GameSave_1":"half","b":3})"}, {"pathSummary", "{}"}}).error,
              10003);
    EXPECT_EQ(player.Load(433, R"(["GameSave_1","GameSave_2","UserSave","GameSave_1"])"),
              R"({"GameSave_1":"江湖\n%&+=\"", "UserSave":""})");
    EXPECT_EQ(player.Load(432, R"(["GameSave_1"])"), R"({"GameSave_1":"第二年"})");
    EXPECT_EQ(player.Ask(433, {{"path", R"({"a":"b"})"}}).error, 10003);
}

TEST(ServerAccounts, NobodyReachesAnothersData) {
    TestServer server;
    RawClient stranger(server.Address());
    for (int actionId : {301, 302, 401, 402, 403, 405, 431, 432, 433}) {
        EXPECT_EQ(stranger.Ask(actionId).error, 10001) << actionId;
    }
    // 404 gets 10000 rather than the 10001 that the actions above give a client without a login.
    EXPECT_EQ(stranger.Ask(404).error, 10000);

    PlayerHere owner(server, "李寻欢"), thief(server, "阿飞");
    owner.Submit(R"({"Root:1":{"_id":"1"}})", owner.role);
    owner.Save("GameSave_1", "mine", "mine");

    auto role = std::to_string(owner.role);
    // The role exists, but under another account: asks that name it give 1, except the load by
    // 402, which fails with 10003.
    EXPECT_EQ(thief.Ask(301, {{"roleIndex", "1"}, {"roleId", role}, {"name", ""}}).TakeInt(), 1);
    EXPECT_EQ(thief.Submit(R"({"Root:1":{"_id":"9"}})", owner.role), 1);
    EXPECT_EQ(thief.Ask(402, {{"roleIndex", "1"}, {"roleId", role}}).error, 10003);
    EXPECT_EQ(thief.Ask(403, {{"keys", "Root:1"}, {"roleId", role}}).TakeInt(), 1);
    EXPECT_EQ(thief.Load(433, R"(["GameSave_1"])"), "{}");
    // A game that still holds the save of the account before.
    thief.dataToken = owner.dataToken;
    EXPECT_EQ(thief.Submit(R"({"Root:1":{"_id":"9"}})", thief.role), 1);
    // An empty data token is let through for the player's own role; only a wrong one is refused.
    thief.dataToken = "";
    EXPECT_EQ(thief.Submit(R"({"Root:1":{"_id":"9"}})", thief.role), 0);

    EXPECT_EQ(owner.Ask(301, {{"roleIndex", "1"}, {"roleId", role}, {"name", ""}}).TakeInt(), 0);
    // Still "1", where each submit of the other player carried "9".
    EXPECT_EQ(owner.Tree().Get("Root:1").AsTable().Get("_id").AsText(), "1");
    EXPECT_EQ(owner.Load(433, R"(["GameSave_1"])"), R"({"GameSave_1":"mine"})");
}

}  // namespace
}  // namespace Vellmoor
