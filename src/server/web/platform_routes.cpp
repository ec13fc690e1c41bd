/*
 * Answers three POST requests: a login that gives out a pass, and the listing and making of rooms,
 * which ask for that pass in the Authorization header. The routes share one Passes object through
 * a shared_ptr, so it lives as long as they do; it is kept in memory alone, and a new start of the
 * server ends what was given. `hall` and `rooms` are held by reference and must outlive the
 * routes.
 */
#include "server/web/platform_routes.h"

#include <chrono>
#include <map>
#include <mutex>

#include "backend/id_service.h"
#include "base/numbers.h"
#include "server/actions/hall.h"
#include "server/data/secrets.h"
#include "server/rooms/room_server.h"
#include "server/web/room_routes.h"
#include "util/json/kt_smart_json_extensions.h"

namespace Vellmoor::server {

using GameService::Room;
using IDService::ForeignAuthByUserSecret;
using IDService::ForeignAuthResponse;

namespace {

struct Secret {
    FIELD(Text, Password);
    FIELD(Text, Token);
    FIELD(Text, DeviceId);
};

// What was given to those who have shown who they are. Each account has one, and the next one ends it.
class Passes {
  public:
    // Account 42 gets "42." and the secret behind it, while the map keeps just the secret's mark.
    // The number in front lets IsGood look the account up without searching through all marks.
    std::string Give(int64_t account) {
        auto pass = Secrets::Make();
        std::lock_guard guard(lock_);
        marks_[account] = {Secrets::MarkOf(pass), Clock::now()};
        return std::to_string(account) + "." + pass;
    }

    // Takes "Bearer 42.abc" apart: the kind has 7 characters and the dot stands at 9, so the 2
    // characters from 7 on are the account and "abc" is the secret. Without a dot or a readable
    // number it is no pass.
    bool IsGood(std::string_view header) {
        constexpr std::string_view kind = "Bearer ";
        if (!header.starts_with(kind)) return false;
        auto dot = header.find('.');
        auto account =
            dot == header.npos ? std::nullopt : ParseLong(header.substr(kind.size(), dot - kind.size()));
        if (!account) return false;
        std::lock_guard guard(lock_);
        // Clears old marks of all accounts, so the map needs no timer and the search below can't
        // meet one that has run out. Use doesn't renew `since`: a pass ends an hour after the
        // login, however often it is shown.
        std::erase_if(marks_, [](const auto& mark) { return Clock::now() - mark.second.since > lasts; });
        auto mark = marks_.find(*account);
        return mark != marks_.end() && mark->second.mark == Secrets::MarkOf(header.substr(dot + 1));
    }

  private:
    using Clock = std::chrono::steady_clock;
    static constexpr std::chrono::hours lasts{1};
    struct Mark {
        std::string mark;
        Clock::time_point since;
    };

    std::mutex lock_;
    std::map<int64_t, Mark> marks_;
};

ForeignAuthResponse Refused(const char* reason) {
    ForeignAuthResponse response;
    response.Message = reason;
    return response;
}

ForeignAuthResponse LogIn(Hall& hall, Passes& passes, const ForeignAuthByUserSecret& request,
                          const std::string& from) {
    // This side has few threads, so nobody waits on one of them: he has to come again.
    if (hall.guesses.HasToWait(from)) return Refused("请稍后再试");
    auto secret = KTSmartJsonExtensions::KTSmartFromJson<Secret>(request.Secret);
    auto account = hall.accounts.Find(request.UserName);
    // A token that isn't empty decides alone, and the password is then not looked at. An unknown
    // name gives the same refusal as a wrong password, and counts as a wrong guess too.
    bool isRight =
        account && (secret.Token.empty() ? Secrets::IsPassword(secret.Password, account->passwordHash)
                                         : Secrets::MarkOf(secret.Token) == account->tokenMark);
    if (!isRight) {
        hall.guesses.WasWrong(from);
        return Refused("账号或密码错误");
    }
    ForeignAuthResponse response;
    response.Success = true;
    response.UserName = request.UserName;
    response.UserId = std::to_string(account->id);
    response.BearerToken = passes.Give(account->id);
    return response;
}

template <class Request, class Answer>
WebRoute Route(Answer answer) {
    // The body is parsed before `answer` runs, so for the routes behind forKnown this happens
    // before their pass is looked at.
    return {"POST", std::string(Request::route.Path), [=](const WebRequest& request) {
                return answer(request, KTSmartJsonExtensions::KTSmartFromJson<Request>(request.body));
            }};
}

template <class Response>
WebAnswer Json(const Response& response) {
    return {KTSmartJsonExtensions::KTSmartToJson(response)};
}

}  // namespace

std::vector<WebRoute> PlatformRoutes(Hall& hall, RoomServer& rooms, const std::string& publicHost) {
    auto passes = std::make_shared<Passes>();
    // Wraps a handler so that it runs only with a good pass. `asked` is generic because the two
    // handlers take different request types.
    auto forKnown = [passes](auto answer) {
        return [=](const WebRequest& request, const auto& asked) {
            if (!passes->IsGood(request.Header("Authorization"))) return WebAnswer{.status = 401};
            return answer(request, asked);
        };
    };
    auto logIn = [&hall, passes](const WebRequest& request, const ForeignAuthByUserSecret& asked) {
        return Json(LogIn(hall, *passes, asked, request.clientHost));
    };
    auto list = [&rooms, publicHost](const WebRequest& request, const GameService::GetRoomList& asked) {
        GameService::GetRoomListResponse response;
        response.ClientIP = request.clientHost;
        response.Rooms = rooms.GetRooms().List(asked.RoomLogicPK);
        // Placed anew for each request, since two clients may have reached the server at different
        // addresses.
        for (auto& room : *response.Rooms) PlaceRoom(room, request, rooms, publicHost);
        return Json(response);
    };
    auto create = [&rooms, publicHost](const WebRequest& request, const GameService::CreateRoom& asked) {
        return MakeRoom(rooms, publicHost, request, asked);
    };
    return {Route<ForeignAuthByUserSecret>(logIn), Route<GameService::GetRoomList>(forKnown(list)),
            Route<GameService::CreateRoom>(forKnown(create))};
}

}  // namespace Vellmoor::server
