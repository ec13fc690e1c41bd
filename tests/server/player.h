// A client that has logged in and plays its account's role 1.
#pragma once

#include "server/raw_client.h"
#include "util/json/json_reader.h"

namespace Vellmoor {

class Player : public RawClient {
  public:
    // With a new account.
    Player(const std::string& address, const std::string& serverKey, const std::string& name)
        : RawClient(address) {
        AgreeOnKey(serverKey);
        Enter(name, Register(name));
    }
    // With the account's password.
    Player(const std::string& address, const std::string& serverKey, const std::string& name,
           const std::string& password)
        : RawClient(address) {
        AgreeOnKey(serverKey);
        auto answer = Ask(104, {{"key", name}, {"password", password}, {"type", "0"}});
        EXPECT_EQ(answer.TakeInt(), 0);
        Enter(name, answer.TakeText());
    }

    int32_t Submit(const std::string& changes, int32_t toRole) {
        return Ask(401,
                   {{"keyvalues", changes}, {"roleId", std::to_string(toRole)}, {"runtimeToken", dataToken}})
            .TakeInt();
    }
    JsonTable Tree() {
        auto answer = Ask(402, {{"roleIndex", "1"}, {"roleId", std::to_string(role)}});
        EXPECT_EQ(answer.error, 0);
        return ReadJson(answer.TakeText()).AsTable();
    }
    // The texts are JSON's, without their quotes. -1 when the connection has ended.
    int32_t Save(const std::string& path, const std::string& data, const std::string& summary) {
        auto answer = Ask(431, {{"pathData", Table(path, data)}, {"pathSummary", Table(path, summary)}});
        return answer.error == 0 ? answer.TakeInt() : answer.error;
    }
    std::string Load(int32_t actionId, const std::string& paths) {
        return Ask(actionId, {{"path", paths}}).TakeText();
    }
    static std::string Table(const std::string& key, const std::string& text) {
        return "{\"" + key + "\":\"" + text + "\"}";
    }

    std::string token, dataToken;
    int32_t role = 0;

  private:
    void Enter(const std::string& name, const std::string& withToken) {
        token = withToken;
        auto login = Ask(108, {{"userName", name}, {"token", token}});
        EXPECT_EQ(login.TakeInt(), 0);
        dataToken = login.TakeText();
        role = Ask(405, {{"roleIndex", "1"}}).TakeInt();
        if (role != 0) return;
        auto created = Ask(302, {{"name", name}, {"roleIndex", "1"}});
        EXPECT_EQ(created.TakeInt(), 0);
        EXPECT_EQ(created.TakeText(), dataToken);
        role = created.TakeInt();
    }
};

}  // namespace Vellmoor
