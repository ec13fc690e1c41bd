// The game's own side of the wire against the server, whose parser shares nothing with it.
#include "env/game_settings.h"
#include "net/client/client_fixture.h"
#include "server/test_server.h"
#include "util/pack/base64.h"
#include "util/pack/rsa_key.h"

namespace Vellmoor {
namespace {

using testing::ElementsAre;
using enum ActionField::Type;

// Lets the game's client log in, save and load against a running server, over a restart of that
// server. The context lists the fields of each action, by which the client writes its requests and
// reads the answers. Ask turns a callback into a plain return value by running frames until it
// comes, and AgreeOnKey must go first on each new server run before encrypted actions are sent.
// The restart shows what the server keeps: the token and the save, but not the session.
class PlayingContext final : public TestContext {
  public:
    std::string GameVersion() const override { return GameSettings::GAME_VERSION; }
    std::span<const ActionRow> ActionAssembly() const override { return rows; }

    // First come the fields of the request, then those of the answer, as text where no type is
    // given. The false stands on 101 and 111, the two that are sent while no key is agreed with
    // the running server.
    const std::vector<ActionRow> rows{
        {101, {{"clientKey"}}, {{"key"}, {"signature"}, {"sid"}}, false},
        {103, {{"userName"}, {"password"}}, {{"result", Int}, {"token"}}},
        {108, {{"userName"}, {"token"}}, {{"result", Int}, {"dataToken"}}},
        {110, {{"clientVersion"}}, {{"time", DateTime}, {"result", Int}}},
        {111, {{"sessionId"}}, {{"result", Int}}, false},
        {405, {{"roleIndex", Int}}, {{"roleId", Int}}},
        {431, {{"pathData"}, {"pathSummary"}}, {{"result", Int}}},
        {433, {{"path"}}, {{"result"}}},
        {2001, {{"msg"}}, {{"msg"}, {"type", Int}}},
    };
};

class RpcClientOnServer : public ClientTest {
  protected:
    // The context has to exist before the client is made from it, and the server is already up
    // because members are built before this body.
    RpcClientOnServer() {
        context = MakeShared<PlayingContext>();
        client = ActionClientFactory::Create(server.Address(), context,
                                             External<IActionClientDefaultErrorHandler>(*this),
                                             MakeShared<SctSocketOptionsDevOnly>());
    }

    ActionResult Ask(int32_t actionId, ActionParam param) {
        // The callbacks write to this local by reference, so the function may not return before
        // one of them has run. An error also fills it, with an empty result, or the loop would
        // never end.
        std::optional<ActionResult> answer;
        client->SendEx({.actionId = actionId,
                        .param = std::move(param),
                        .callback = [&](const ActionResult& result) { answer = result; },
                        .errorCallback =
                            [&](ErrorCode code, const std::string& message) {
                                ADD_FAILURE() << actionId << ": " << NameOf(code) << " " << message;
                                answer.emplace();
                            }});
        while (!answer) Frame();
        return *answer;
    }

    std::string AgreeOnKey() {
        auto own = RsaKey::Generate();
        // The server encrypts its key with the public key sent here, so only this side can read
        // it.
        auto answer = Ask(101, {{"clientKey", own.PublicDocument()}});
        auto key = Base64::Decode(answer.Get<std::string>("key"));
        // The signature covers the key as it came, still encrypted, so it is checked before
        // decrypting.
        EXPECT_TRUE(RsaKey::Read(server.PublicKey())
                        .Verify(key, Base64::Decode(answer.Get<std::string>("signature"))));
        client->SetCryptKey(own.Decrypt(key));
        return answer.Get<std::string>("sid");
    }

    TestServer server;
};

TEST_F(RpcClientOnServer, LogsInSavesAndGoesOnAfterTheServersEnd) {
    auto session = AgreeOnKey();
    context->Sync(Ask(110, {{"clientVersion", "1.2.0.0"}}).Get<Vellmoor::DateTime>("time"));
    auto here =
        engine::LocalTime(Vellmoor::DateTime::FromUnixSeconds(static_cast<double>(std::time(nullptr))));
    // The local time is taken after the server's, so the context may lag behind it by a few
    // seconds but never be ahead.
    EXPECT_LT(here - context->Now(), std::chrono::seconds(5));
    EXPECT_GE(here, context->Now());

    // Spaces, &, %, + and = would cut or change a value if one side encoded it differently from
    // the other.
    auto token = Ask(103, {{"userName", "李 寻&欢"}, {"password", "飞刀 %&+="}}).Get<std::string>("token");
    ActionParam login{{"userName", "李 寻&欢"}, {"token", token}};
    EXPECT_EQ(Ask(108, login).Get<int32_t>("result"), 0);
    EXPECT_EQ(Ask(405, {{"roleIndex", 1}}).Get<int32_t>("roleId"), 0);

    // Two megabytes, as the game writes them.
    std::string text;
    while (text.size() < 2'000'000) text += "江湖%&+= \\n" + std::to_string(text.size());
    // The text holds the same awkward characters and a backslash followed by n, which must come
    // back as two characters and not as a line break.
    auto save = "{\"GameSave_2\":\"" + text + "\"}";
    EXPECT_EQ(Ask(431, {{"pathData", save}, {"pathSummary", "{}"}}).Get<int32_t>("result"), 0);

    server.Stop();
    server.Start();
    // The old connection ended with the server, so the next request needs a new one.
    client->ResetSocket();
    // The new run doesn't know the old session and says so with 1. The client then agrees on a new
    // key, while the token from before still logs in.
    EXPECT_EQ(Ask(111, {{"sessionId", session}}).Get<int32_t>("result"), 1);
    AgreeOnKey();
    EXPECT_EQ(Ask(108, login).Get<int32_t>("result"), 0);
    EXPECT_TRUE(Ask(433, {{"path", "[\"GameSave_2\"]"}}).Get<std::string>("result") == save);
    // Each request arrived once and in this order, so none was silently sent again, even around
    // the restart.
    EXPECT_THAT(server.Seen(), ElementsAre(101, 110, 103, 108, 405, 431, 111, 101, 108, 433));
}

}  // namespace
}  // namespace Vellmoor
