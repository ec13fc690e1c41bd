/*
 * Logs the player in, finds or makes a room and starts the game there, as a chain of coroutines.
 * LoginForeign comes first because it stores the token that the later requests carry. AskForRooms
 * and CreateJoinRoom then talk to the game server, and both ways into a room end in
 * JoinRoomStartGame. Failures of a step become DrovaneRoomSetupException through Rename, and
 * StartGameQuick turns them into a log entry and false.
 */
#include "net/rooms/drovane_room_setup.h"

#include "backend/id_service.h"
#include "base/field_text.h"
#include "base/utf8.h"
#include "log/kt_log_manager.h"
#include "net/rest/request_helper_extensions.h"
#include "net/rooms/drovane_client_config.h"
#include "util/common/exe_timer.h"
#include "util/common/string_ext.h"

namespace Vellmoor {

using engine::Routine;
using GameService::CreateRoom;
using GameService::GetRoomList;
using GameService::GetRoomListResponse;
using GameService::Room;
using IDService::ForeignAuthByUserSecret;
using StringExt::f;

namespace {

const LazyLogger logger("RVFacade");

struct PasswordSecret {
    FIELD(Text, Password);
};
struct TokenSecret {
    FIELD(Text, Token);
    FIELD(Text, DeviceId);
};

DrovaneClientConfig& Config() {
    return DrovaneClientConfig::Current();
}

// Reads the token when called, so it is of use only after LoginForeign has stored one.
engine::HttpRequest WithToken(const std::string& url) {
    return {.url = url, .headers = {"Authorization: Bearer " + Config().Token}};
}

template <class Request>
std::string UrlOf(const std::string& server) {
    return server + std::string(Request::route.Path);
}

// To be called where an error is being handled. A failure that has its message keeps it.
[[noreturn]] void Rename(const std::string& message) {
    // Rethrows the current exception to sort it by type; without one being handled, the bare throw
    // would end the process. A DrovaneRoomSetupException passes unchanged, so a message and its
    // IsWarn survive several nested steps. Anything else is nested in a new one with IsWarn false.
    try {
        throw;
    } catch (const DrovaneRoomSetupException&) {
        throw;
    } catch (...) {
        std::throw_with_nested(DrovaneRoomSetupException(message));
    }
}

// Takes the secret by value, since a coroutine's reference parameter could outlive its string
// across the co_await.
Routine LoginForeign(std::string secret) {
    auto& config = Config();
    try {
        ForeignAuthByUserSecret request;
        request.Region = "DUN";
        request.UserName = config.UserName;
        request.Secret = std::move(secret);
        auto answer = co_await RequestHelperExtensions::Post(
            UrlOf<ForeignAuthByUserSecret>(config.IdServerURL), request);
        // Thrown inside the try on purpose: Rename lets it through, so the server's message
        // reaches the log.
        if (!answer.Success)
            throw DrovaneRoomSetupException(f("登录失败 [{0}] [{1}]", config.IdServerURL, answer.Message));
        config.UserId = FromText<int32_t>(answer.UserId);
        config.Token = answer.BearerToken;
    } catch (...) {
        Rename(f("登录异常 [{0}]", config.IdServerURL));
    }
}

void JoinRoomStartGame(const Room& room, const std::string& clientIP) {
    // The start action gets no arguments, so room and address must be in the configuration before
    // it is called.
    Config().TheRoom = room;
    Config().MyIP = clientIP;
    logger->Info("开始启动游戏核心");
    Config().StartGameAction();
}

Routine CreateJoinRoom(std::string roomName) {
    auto& config = Config();
    try {
        logger->Info("创建一个新的房间：[{0}] ...", {roomName});
        CreateRoom request;
        request.RoomLogicPK = config.RoomLogicPK;
        request.Name = roomName;
        request.MaxUserCount = config.RoomMaxUserCount;
        request.ExpireMS = config.RoomExpireMS;
        // Asked for only when a room is made; a player who joins an existing one does not need it.
        // If it throws, the handler below reports it as a failure to create the room.
        request.RoomLogicSetupData = config.RoomSetupDataFunc();
        auto answer = co_await RequestHelperExtensions::Post(
            WithToken(UrlOf<CreateRoom>(config.GameServerURL)), request);
        if (!answer.Success) {
            // A refusal by the platform counts as a warning, unlike a request that breaks down.
            throw DrovaneRoomSetupException(
                true, f("创建房间错误 [{0}] [{1}]", config.GameServerURL, answer.ErrorMsg));
        }
        logger->Info("创建一个新房间成功 [{0}].", {roomName});
        JoinRoomStartGame(answer.RoomInfo, answer.ClientIP);
    } catch (...) {
        Rename(f("创建房间异常[{0}]", config.GameServerURL));
    }
}

engine::RoutineOf<GetRoomListResponse> AskForRooms() {
    auto& config = Config();
    try {
        GetRoomList request;
        request.RoomLogicPK = config.RoomLogicPK;
        // Awaited here and not handed on, so that a failed request is caught by this try and gets
        // its message.
        co_return co_await RequestHelperExtensions::Post(WithToken(UrlOf<GetRoomList>(config.GameServerURL)),
                                                         request);
    } catch (...) {
        Rename(f("获取房间列表异常 [{0}]", config.GameServerURL));
    }
}

Routine JoinOrCreateJoinRoom(std::string roomName) {
    try {
        auto answer = co_await AskForRooms();
        // A missing list is an error, whereas an empty one falls through the loop and leads to a
        // new room.
        if (!answer.Rooms) throw DrovaneRoomSetupException("获取房间列表异常");
        for (const auto& room : *answer.Rooms) {
            // The first room with a free place wins, in the order of the answer: with a maximum of
            // 4, one with 4 users is skipped and one with 3 is taken.
            if (room.UserCount() >= room.MaxUserCount) continue;
            std::vector<std::string> users(room.Users.begin(), room.Users.end());
            logger->Info("找到一个有空的房间：[{0}], 最多 {1}个玩家，现有 {2}个：[{3}]",
                         {room.Name, room.MaxUserCount, room.UserCount(), Join(users, ",")});
            co_return JoinRoomStartGame(room, answer.ClientIP);
        }
        logger->Info("找不到空余房间。");
        co_await CreateJoinRoom(roomName);
    } catch (...) {
        Rename("获取房间列表异常");
    }
}

}  // namespace

std::string DrovaneRoomSetup::SecretOf(const std::string& password) {
    PasswordSecret secret;
    secret.Password = password;
    return KTSmartJsonExtensions::KTSmartToJson(secret);
}

std::string DrovaneRoomSetup::SecretOf(const std::string& token, const std::string& deviceId) {
    TokenSecret secret;
    secret.Token = token;
    secret.DeviceId = deviceId;
    return KTSmartJsonExtensions::KTSmartToJson(secret);
}

engine::RoutineOf<bool> DrovaneRoomSetup::StartGameQuick(std::string gameName, std::string secret,
                                                         bool forceCreateNewRoom, std::string roomName) {
    auto elapsed = ExeTimerS::Get();
    try {
        co_await LoginForeign(std::move(secret));
        // Only the chosen routine is created, so forcing a new room skips the request for the
        // list.
        co_await (forceCreateNewRoom ? CreateJoinRoom(roomName) : JoinOrCreateJoinRoom(roomName));
        logger->Info("游戏启动成功，花费 [{0}]", {StringExt::FormatTimeSpanShort(elapsed.Elapsed())});
        co_return true;
    } catch (const DrovaneRoomSetupException& error) {
        // Also catches what Rename has nested, as that type derives from
        // DrovaneRoomSetupException. A warning is logged by its text alone, an error together with
        // the exception and its cause.
        if (error.IsWarn)
            logger->Warn("游戏[{0}]启动失败：[{1}]", {gameName, error.what()});
        else
            logger->Error(std::current_exception(), "游戏[{0}]启动失败：[{1}]", {gameName, error.what()});
    } catch (const std::exception& error) {
        logger->Error(std::current_exception(), "游戏[{0}]启动失败：[{1}]", {gameName, error.what()});
    }
    co_return false;
}

}  // namespace Vellmoor
