// The save tree of a role that lies on the server, and what this device keeps beside all saves.
#include "game/saves/save_manager.h"

#include "engine/platform/settings.h"
#include "game/records/runtime_data.h"
#include "game/running_game.h"
#include "game/saves/global_data.h"
#include "game/saves/save_server.h"
#include "util/container/container.h"
#include "util/json/json_value.h"

namespace Vellmoor {
namespace {

using testing::Contains;
using testing::ElementsAre;

// The object is left open after its comma, so that a test can add entries before it closes the
// brace. With "}" alone the text ends in ", }", and the reader has to accept that comma.
constexpr char tree[] =
    R"({"runtimedataToken":"t7", "Vellmoor.RuntimeData:1":{"_id":"1", "RuntimeVersion":"9"}, )";

// Answers within the call itself, or not at all when isSilent is set. The three path methods leave
// their callbacks uncalled, so a test that waited for one of them would wait in vain.
struct RoleServer : ISaveServer {
    void SaveDataByPath(const Texts&, const Texts&, Result) override {}
    void LoadDataByPath(const std::vector<std::string>&, Found) override {}
    void LoadSummaryByPath(const std::vector<std::string>&, Found) override {}
    void SelectRole(int32_t, int32_t roleId, const std::string&, Result answer) override {
        selected = roleId;
        if (!isSilent) answer(0);
    }
    // The callback is kept before it is answered, so that a test can call it once more, long after
    // the caller gave up.
    void SyncDataNew(int32_t, int32_t, std::function<void(const Text&)> answer) override {
        late = answer;
        if (!isSilent) answer(json);
    }
    void SetRuntimeDataToken(const std::string& newToken) override { token = newToken; }
    // Each call adds one element, the whole comma-separated key list, so the tests see both the
    // keys and the number of calls. It answers even when isSilent is set.
    void DeleteKeyvaluesNew(int32_t, const std::string& keyList, Result answer) override {
        deleted.push_back(keyList);
        answer(deleteResult);
    }

    // May be null, which is how Init(nullptr) stands for a server without any tree.
    Text json;
    bool isSilent = false;
    int32_t selected = 0, deleteResult = 0;
    std::string token;
    std::vector<std::string> deleted;
    std::function<void(const Text&)> late;
};

class RoleOnTheServer : public RunningGame {
  protected:
    RoleOnTheServer() {
        // The factory holds a copy of the shared pointer, so whoever asks the container gets the
        // very server that the test fills and inspects.
        Container::Register<ISaveServer>([server = server] { return server; });
    }
    ~RoleOnTheServer() override { server->late = nullptr; }  // it holds the server in turn

    // The version of the root that is then the current one.
    int Init(const Text& json) {
        server->json = json;
        bool isDone = false;
        SaveManager::Init(1, 42, "李青山", [&] { isDone = true; });
        // Waiting is bounded to 60 steps: a silent server has to be given up within them, or
        // isDone stays false and the check below fails. The returned version tells the roots
        // apart, 9 for the one in tree and 0 for a fresh one.
        for (int i = 0; i < 60 && !isDone; ++i) Pass(1);
        EXPECT_TRUE(isDone);
        return RuntimeData::Instance()->RuntimeVersion;
    }

    Shared<RoleServer> server = MakeShared<RoleServer>();
};

TEST_F(RoleOnTheServer, IsTakenOver) {
    std::string seen;
    // Set before Init, because the answer arrives during it. The listener must get the text
    // exactly as the server sent it.
    SaveManager::ServerDataGotAction() = [&](int, int, const std::string& json, const JsonTable&) {
        seen = json;
    };
    auto json = std::string(tree) + "}";
    EXPECT_EQ(Init(json), 9);
    EXPECT_EQ(seen, json);
    EXPECT_EQ(server->selected, 42);
    EXPECT_EQ(server->token, "t7");
    EXPECT_EQ(RuntimeData::roleId, 42);
    EXPECT_THAT(server->deleted, ElementsAre());
}

// Nothing in the root refers to the two roles, so both keys go out in a single request. The
// refusal with 5 is only logged, and the root with version 9 stays in use.
TEST_F(RoleOnTheServer, LosesOnlyWhatNobodyReaches) {
    server->deleteResult = 5;  // the tree is good all the same
    EXPECT_EQ(Init(std::string(tree) + R"("Vellmoor.RoleSP:3":{}, "Vellmoor.RoleSP:4":{}})"), 9);
    EXPECT_THAT(server->deleted, ElementsAre("Vellmoor.RoleSP:3,Vellmoor.RoleSP:4"));
    EXPECT_THAT(Errors(), ElementsAre("gc error!"));
}

TEST_F(RoleOnTheServer, LosesNothingWithoutARoot) {
    // A tree without its root, one cut off, an array and an empty text. Without a root every entry
    // would count as unreached, so cleaning up here would delete the role's whole save.
    for (const char* json :
         {R"({"runtimedataToken":"t7", "Vellmoor.RoleSP:3":{"_id":"3"}})", "{", "[]", ""}) {
        EXPECT_EQ(Init(json), 0) << json;
        EXPECT_THAT(server->deleted, ElementsAre()) << json;
        EXPECT_THAT(Errors(), Contains("服务器上没有可用的角色存档")) << json;
    }
}

TEST_F(RoleOnTheServer, IsNotWaitedForForEver) {
    server->isSilent = true;
    EXPECT_EQ(Init(nullptr), 0);
    auto root = RuntimeData::Instance();
    // A good tree that comes too late must not replace the root, since the game already works with
    // the current one.
    server->late(std::string(tree) + "}");
    EXPECT_EQ(RuntimeData::Instance(), root) << "the game went on without it";
    EXPECT_THAT(Errors(), ElementsAre("服务器上没有可用的角色存档"));
}

TEST_F(RunningGame, KeepsItsGlobalData) {
    EXPECT_EQ(GlobalData::CurrentServerName(), "");
    // A missing key counts as 0, and the new sum is returned: 0 + 5 = 5, then 5 + 2 = 7.
    EXPECT_EQ(GlobalData::ParamAdd("分享", 5), 5);
    EXPECT_EQ(GlobalData::ParamAdd("分享", 2), 7);
    GlobalData::SetCurrentServerName("Quillfen");
    Restart();
    EXPECT_EQ(GlobalData::GetParam("分享"), 7);
    EXPECT_EQ(GlobalData::CurrentServerName(), "Quillfen");
    // The server's name lies among the same parameters, but "Quillfen" is no number, so reading it
    // as one throws.
    EXPECT_THROW(GlobalData::GetParam(GlobalData::LAST_SERVER_NAME), FormatError);
    EXPECT_THAT(engine::Settings().GetText("global"),
                testing::HasSubstr("<GameSaveKeyValues><key>分享</key><value>7</value></GameSaveKeyValues>"));

    // Unreadable text costs one logged error and leaves no parameters: the sum is 0 again, not the
    // 7 from before.
    engine::Settings().Set("global", "<broken");
    GlobalData::Load();
    EXPECT_EQ(GlobalData::GetParam("分享"), 0);
    EXPECT_EQ(Errors().size(), 1);
}

}  // namespace
}  // namespace Vellmoor
