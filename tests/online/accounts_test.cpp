// Accounts, roles and what they save on a real server.
#include "online/accounts/accounts.h"

#include "online/online_test.h"
#include "online/saves/saves.h"
#include "online/session/net.h"

namespace Vellmoor {
namespace {

using testing::ElementsAre;

// Sends requests through ServerTools and checks the lines that their callbacks leave in events.
// Answers arrive later, so a test enters the game server, asks, and then takes the expected number
// of lines with After, whose order is part of the check. Enter brings a new account as far as a
// login by token, for the tests that need a player who is already in.
class Accounts : public Online {
  protected:
    // Logs in with the name as the password, and returns the token.
    std::string Enter(const std::string& name) {
        // Registering already gives a token, so no login by password is needed. The callback
        // writes to this local, which is why the function waits for it before going on.
        std::string token;
        auto keep = [&](auto, const std::string& given) { token = given; };
        ServerTools::Register(name, name, keep, Failed("register"));
        Until([&] { return !token.empty(); });
        ServerTools::LoginByToken(name, token, Note("login"), Failed("login"));
        EXPECT_THAT(After(1), ElementsAre("login 0"));
        return token;
    }
};

TEST_F(Accounts, APlayerComesInByPasswordAndToken) {
    EnterGameServer();
    auto login = [this](LoginResult result, const std::string& token) {
        // Tokens differ from run to run, so only their presence is noted.
        events.push_back(NameOf(result) + (token.empty() ? "" : " with a token"));
    };
    auto registered = [this](RegisterResult result, const std::string&) { events.push_back(NameOf(result)); };
    ServerTools::Login(LoginType::UserName, "李寻欢", "飞刀", login);
    EXPECT_THAT(After(1), ElementsAre("Inexistent"));
    ServerTools::Register("李寻欢", "飞刀", registered);
    EXPECT_THAT(After(1), ElementsAre("Success"));
    // Registering a known name is refused and leaves its password alone: the new one is wrong at
    // the next login, and the old one still works.
    ServerTools::Register("李寻欢", "小刀", registered);
    EXPECT_THAT(After(1), ElementsAre("Repeated"));
    ServerTools::Login(LoginType::UserName, "李寻欢", "小刀", login);
    EXPECT_THAT(After(1), ElementsAre("WrongPw"));
    ServerTools::Login(LoginType::UserName, "李寻欢", "飞刀", login);
    EXPECT_THAT(After(1), ElementsAre("Success with a token"));
}

TEST_F(Accounts, OneAccountsTokenDoesNotBlockAnother) {
    EnterGameServer();
    for (const auto* name : {"李寻欢", "阿飞"}) {
        // In the second round the data token of the first account is still in hand, and the login
        // inside Enter must succeed all the same.
        Enter(name);
        ServerTools::CreateName(name, 1, Note("created"));
        // The token can be checked only after the answer to CreateName has come.
        After(1);
        EXPECT_NE(ServerTools::GetCurrentDataToken(), "");
    }
    // The same account again, with another one's save in hand.
    auto token = Enter("傅红雪");
    // For the same account a data token that isn't its own makes the login fail, until a logout
    // clears the way.
    ServerTools::SetRuntimeDataToken("another's");
    ServerTools::LoginByToken("傅红雪", token, Note("login"), Failed("login"));
    EXPECT_THAT(After(1), ElementsAre("login failed: ClientException"));
    ServerTools::Logout(Note("out"));
    ServerTools::LoginByToken("傅红雪", token, Note("login"), Failed("login"));
    // Both requests were sent without a wait between them, and are answered in that order.
    EXPECT_THAT(After(2), ElementsAre("out 0", "login 0"));
}

TEST_F(Accounts, SavesLieUnderTheirPaths) {
    EnterGameServer();
    Enter("李寻欢");
    // Signs with a meaning in addresses or in JSON, which must all come back unchanged.
    std::string text = "侠%客&=+ \"\\\n\u2028";
    // The first table holds the saves, the second their summaries.
    ServerTools::SaveDataByPath({{"GameSave_2", text}}, {{"GameSave_2", "第二档"}}, Note("saved"));
    auto show = [this](const JsonTable& texts) {
        for (auto [path, value] : texts) events.push_back(std::string(path) + ": " + value.ToText());
        events.emplace_back("end");
    };
    ServerTools::LoadSummaryByPath({"GameSave_1", "GameSave_2"}, show);
    ServerTools::LoadDataByPath({"GameSave_2"}, show);
    ServerTools::LoadDataByPath({"GameSave_1"}, show);
    // A path without a save is left out and is no error. So the six lines are "saved", one entry
    // and "end" for each of the first two loads, and a lone "end" for the third.
    EXPECT_THAT(After(6),
                ElementsAre("saved 0", "GameSave_2: 第二档", "end", "GameSave_2: " + text, "end", "end"));
}

TEST_F(Accounts, WithoutAClientARequestHasFailed) {
    EnterGameServer();
    Net::DestroyInstance("test");
    ServerTools::GetUserInfo({}, Failed("info"));
    ServerTools::SaveDataByPath({}, {}, {}, Failed("save"));
    // The failures may not arrive inside the calls themselves, so this check has to come before
    // After.
    EXPECT_TRUE(events.empty());
    EXPECT_THAT(After(2), ElementsAre("info failed: UserCanceled", "save failed: UserCanceled"));
}

TEST_F(Accounts, AnActionWithoutAnAnswerIsAnError) {
    EnterGameServer();
    // Without a callback the call throws at once, and nothing is left to wait for.
    EXPECT_THROW(ServerTools::Logoff({}), Error);
}

}  // namespace
}  // namespace Vellmoor
