// The way into a room: by an account, to a free place or to a new room.
#include <gmock/gmock.h>

#include "engine/loop/routine.h"
#include "engine/platform/small_web_server.h"
#include "engine/play.h"
#include "net/rooms/drovane_room_facade.h"
#include "util/json/kt_smart_json_extensions.h"

namespace Vellmoor {
namespace {

using engine::SmallWebServer;
using testing::ElementsAre;
using testing::HasSubstr;

// Plays the web service that a game asks on its way into a room, and checks which paths were
// asked, in what order, and which room was joined. Start logs in with a password and runs frames
// until the routine has ended. Meanwhile Serve notes each path in asked_ and answers from rooms_
// and created_, which a test changes before a start to choose its outcome. The game's start action
// leaves the room's name in joined_.
class Drovane : public engine::Play {
  protected:
    std::string Serve(const std::string& request) {
        // Skips the five characters of "POST " and ends at the next space: in "POST /Room/GetAll
        // HTTP/1.1" that space is at 17, which leaves 12 characters, "/Room/GetAll".
        auto path = request.substr(5, request.find(' ', 5) - 5);
        std::lock_guard guard(lock_);
        asked_.push_back(path);
        if (path == "/User/ForeighAuthByUserSecret") {
            // The login record travels as JSON text inside another JSON text, so its quotes arrive
            // with backslashes before them.
            bool isRight = request.find(R"(\"Password\":\"right\")") != request.npos;
            return SmallWebServer::Answer(isRight ? R"({"Success":true, "UserId":"7", "BearerToken":"t"})"
                                                  : R"({"Message":"wrong"})");
        }
        // Every request but the login must carry the token that the login gave. The line end in
        // the pattern keeps a longer token from passing.
        if (request.find("Bearer t\r\n") == request.npos)
            return SmallWebServer::Answer("", "401 Unauthorized");
        return SmallWebServer::Answer(path == "/Room/GetAll" ? rooms_ : created_);
    }

    bool Start(const std::string& password, bool forcesNew = false) {
        // Only what a start leaves behind is reset; rooms_ and created_ keep what the test gave
        // them.
        asked_.clear();
        joined_ = "";
        DrovaneGame game{.gameName = "试",
                         .gameServerURL = server_.Url(),
                         .iDServerURL = server_.Url(),
                         .roomLogicPK = "game",
                         .maxUserCount = 4,
                         .roomSetupDataFunc = [] { return "{}"; },
                         .startGameAction = [this] { joined_ = DrovaneClientConfig::Current().TheRoom.Name; },
                         .forceCreateNewRoom = forcesNew,
                         .roomName = "mine"};
        std::optional<bool> hasBegun;
        // The routine refers to the game and the result, which outlive it because the loop below
        // waits for its end. The secret is a temporary of the starting line, so it is taken by
        // value.
        auto run = [](const DrovaneGame& game, std::string secret,
                      std::optional<bool>& hasBegun) -> engine::Routine {
            hasBegun = co_await DrovaneRoomFacade::StartGameQuick(game, "李", secret);
        };
        auto running = StartRoutine(run(game, DrovaneRoomSetup::SecretOf(password), hasBegun));
        while (running.IsRunning()) {
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
            Frame();
        }
        // Throws if the routine ended without giving a result.
        return hasBegun.value();
    }

    std::mutex lock_;
    std::vector<std::string> asked_;
    std::string joined_;
    // Of these only "free" can be joined: the first has four users of four, the second allows
    // none, the third has one of four.
    std::string rooms_ = R"({"Rooms":[{"Name":"full", "MaxUserCount":4, "Users":["a","b","c","d"]},
                                      {"Name":"none", "MaxUserCount":0},
                                      {"Name":"free", "MaxUserCount":4, "Users":["e"]}]})";
    std::string created_ = R"({"Success":true, "RoomInfo":{"Name":"mine"}})";
    // Declared last, so that the members that Serve uses exist before the server does and are
    // destroyed after it.
    SmallWebServer server_{[this](const std::string& request) { return Serve(request); }};
};

TEST_F(Drovane, AFreePlaceComesBeforeANewRoom) {
    EXPECT_TRUE(Start("right"));
    EXPECT_EQ(joined_, "free");
    EXPECT_THAT(asked_, ElementsAre("/User/ForeighAuthByUserSecret", "/Room/GetAll"));
    // The service sends the id as the text "7".
    EXPECT_EQ(DrovaneClientConfig::Current().UserId, 7);

    // "free" still has places, but a forced new room skips the list altogether.
    EXPECT_TRUE(Start("right", true));
    EXPECT_EQ(joined_, "mine");
    EXPECT_THAT(asked_, ElementsAre("/User/ForeighAuthByUserSecret", "/Room/Create"));

    // An empty list is a good answer and leads to a new room. An answer with no list at all, as in
    // the next test, is a failure.
    rooms_ = R"({"Rooms":[]})";
    EXPECT_TRUE(Start("right"));
    EXPECT_THAT(asked_, ElementsAre("/User/ForeighAuthByUserSecret", "/Room/GetAll", "/Room/Create"));
    EXPECT_THAT(errors, testing::IsEmpty());
}

TEST_F(Drovane, EachFailureIsOneLine) {
    EXPECT_FALSE(Start("wrong"));
    EXPECT_THAT(asked_, ElementsAre("/User/ForeighAuthByUserSecret"));
    // One line holds the whole chain: the game's failure, the login's failure with the server, and
    // the service's own message.
    EXPECT_THAT(errors,
                ElementsAre(HasSubstr("游戏[试]启动失败：[登录失败 [" + server_.Url() + "] [wrong]]")));

    errors.clear();
    rooms_ = "{}";
    EXPECT_FALSE(Start("right"));
    EXPECT_THAT(errors, ElementsAre(HasSubstr("启动失败：[获取房间列表异常]")));

    errors.clear();
    created_ = R"({"ErrorMsg":"too many"})";
    EXPECT_FALSE(Start("right", true));
    // A refused room also makes the start fail, but it is found in the log and not among the
    // errors.
    EXPECT_THAT(errors, testing::IsEmpty());
    EXPECT_THAT(engine::LastLogLines(1)[0].message,
                HasSubstr("创建房间错误 [" + server_.Url() + "] [too many]"));
    EXPECT_EQ(joined_, "");
}

TEST_F(Drovane, TheIdentityServiceHasAHostAndAPort) {
    auto& config = DrovaneClientConfig::Current();
    // Without a port the scheme decides, 80 or 443; a port in the address wins over both, and a
    // path or a last slash is dropped.
    for (auto [url, place] : {std::pair("http://id.example/a", "id.example:80"),
                              {"https://id.example", "id.example:443"},
                              {"http://id.example:9004/", "id.example:9004"}}) {
        config.IdServerURL = url;
        EXPECT_EQ(config.IdServerHostPort(), place);
    }
}

}  // namespace
}  // namespace Vellmoor
