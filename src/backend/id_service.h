// Who somebody is, and what the back end knows of its servers and hosts.
#pragma once

#include "backend/optional_fields.h"
#include "backend/service_attrs.h"

namespace Vellmoor::IDService {

// Needs no login, and the answer is a bare bool without a struct around it.
struct CheckName : IReturn<bool> {
    static constexpr RouteAttribute route{"/User/CheckExistance"};
    FIELD(Text, Name);
};

// People.

struct AuthInfoEasy {
    FIELD(Text, UserName);
    FIELD(Text, UserId);
    FIELD(Text, BearerToken);
};

// Has no fields: who is meant follows from the bearer token with which it is sent.
struct GetAuthInfoEasy : IReturn<AuthInfoEasy> {
    static constexpr RouteAttribute route{"/User/GetAuthInfoEasy"};
    static constexpr AuthenticateAttribute authenticate{};
};

struct AuthUserSessionG {
    FIELD(Text, UserAuthId);
    FIELD(Text, UserAuthName);
    FIELD(Text, UserName);
    FIELD(Text, DisplayName);
    FIELD(Text, Email);
    FIELD(Text, BearerToken);
};

struct GetAuthUserSession : IReturn<AuthUserSessionG> {
    static constexpr RouteAttribute route{"/User/GetAuth"};
    static constexpr AuthenticateAttribute authenticate{};
};

// The inherited fields hold the login itself; Success tells whether they can be used.
struct ForeignAuthResponse : AuthInfoEasy {
    FIELD(bool, Success);
    FIELD(Text, Message);
};

// Goes without `authenticate`, since its answer is what first brings a bearer token. Name and
// secret stand in the fields instead.
struct ForeignAuthByUserSecret : IReturn<ForeignAuthResponse> {
    static constexpr RouteAttribute route{"/User/ForeighAuthByUserSecret"};
    FIELD(Text, Region);
    FIELD(Text, UserName);
    FIELD(Text, Secret);
};

// Names nobody: it concerns the one whose token comes with it. With a void Response there is
// nothing to read afterwards.
struct DeleteMe : IReturnVoid {
    static constexpr RouteAttribute route{"/User/DeleteMe"};
    static constexpr AuthenticateAttribute authenticate{};
};

// Game servers.

struct GameServerBasic {
    FIELD(Text, Name);
    FIELD(Text, URL);
};

struct GetAllGameServer : IReturn<std::vector<GameServerBasic>> {
    static constexpr RouteAttribute route{"/GameServer/GetAll"};
    static constexpr AuthenticateAttribute authenticate{};
};

// Name and URL come from GameServerBasic, so that a server reports itself in the same form in
// which GetAllGameServer lists it.
struct GameServerHeartBeat : GameServerBasic, IReturnVoid {
    static constexpr RouteAttribute route{"/GameServer/HeartBeat"};
    static constexpr AuthenticateAttribute authenticate{};
    FIELD(int32_t, ExpirePeriod);
};

// The request is itself the list, while its Response names a single row. Code that goes by field
// types learns of this from isList at the end of this header. A vector has no virtual destructor,
// so never delete one of these through a pointer to its base.
struct GetGameServerListAsCSV : std::vector<GameServerBasic>, IReturn<GameServerBasic> {
    using vector::vector;
    static constexpr RouteAttribute route{"/GetGameServerListAsCSV"};
};

// The machines that programs of the back end run on.

struct AppHostBasic {
    FIELD(Text, BirthDayBJ);  // when the program was started
    FIELD(Text, ComputerName);
    FIELD(Text, ComputerAccountName);
    FIELD(Text, URL);
    FIELD(Text, ExePath);

    std::string ExeName() const;
};

struct AppHostHeartBeat : AppHostBasic, IReturnVoid {
    static constexpr RouteAttribute route{"/AppHostHeartBeat"};
    static constexpr AuthenticateAttribute authenticate{};
    FIELD(int32_t, ExpireMS);
};

// A heartbeat with two more fields. It also inherits the heartbeat's route, login and void
// Response, though here it serves as a row of GetAllAppHost.
struct AppHostInfo : AppHostHeartBeat {
    FIELD(Text, SourceIP);
    FIELD(Text, LastHeartbeat);

    std::string AutoUniqueKey() const;
};

// A list in itself like GetGameServerListAsCSV, and it needs its own isList in the same way.
struct GetAllAppHost : std::vector<AppHostInfo>, IReturn<AppHostInfo> {
    using vector::vector;
    static constexpr RouteAttribute route{"/AppHosts"};
};

// Small texts that are kept for a while.

struct KeyValue : IReturnVoid {
    // One struct serves two verbs, so whoever sends it must choose between POST and DELETE.
    static constexpr RouteAttribute route{"/KeyValue/{Key}", "POST DELETE"};
    static constexpr AuthenticateAttribute authenticate{};
    // Refers to the field by its text. If Key is renamed, this and both routes have to follow, and
    // the compiler won't notice.
    static constexpr PrimaryKeyAttribute primaryKey{"Key"};
    FIELD(Text, Key);
    FIELD(Text, Value);
    FIELD(int32_t, ExpireMS);
};

struct GetKeyValue : IReturn<Text> {
    // The same path as KeyValue, told apart by the verb alone. It is a struct of its own because
    // it answers with a Text, where KeyValue answers nothing.
    static constexpr RouteAttribute route{"/KeyValue/{Key}", "GET"};
    static constexpr AuthenticateAttribute authenticate{};
    FIELD(Text, Key);
};

// Files, and the store of run reports.

struct UploadFilesResult {
    FIELD(std::vector<Text>, Files);
};

// The files travel beside it, as parts of a form.
struct UploadFilesAsGuest : IReturn<UploadFilesResult> {
    static constexpr RouteAttribute route{"/Upload", "POST"};
};

struct BasicAppInfo {
    FIELD(Text, ExePath);
    FIELD(Text, ExeBuildTime);
    FIELD(Text, Birthday);
    FIELD(Text, Age);
    FIELD(Text, CpuUsage);
    FIELD(Text, CpuInfo);
    FIELD(Text, Jotwell);

    std::string ExeName() const;
};

struct RDTDBInfo {
    FIELD(Text, Disabled);
    // A text, as are all OptionalNumber fields here: see whether it is missing, and parse it,
    // before reckoning with it.
    FIELD(OptionalNumber, Posted);
    FIELD(OptionalNumber, Queued);
    FIELD(OptionalNumber, Wrote);
    FIELD(OptionalNumber, MaxQueued);
    FIELD(OptionalNumber, MaxBatch);
    FIELD(OptionalNumber, LastBatch);
    FIELD(Text, MaxWriteCost);
    FIELD(Text, AvgWriteCost);
    FIELD(Text, MinWriteCost);
    FIELD(Text, WriteThread);
    FIELD(Text, AreaDisabled);
    FIELD(OptionalNumber, AreaGot);
    FIELD(OptionalNumber, AreaError);
    FIELD(OptionalNumber, AreaActive);
    FIELD(BasicAppInfo, App);
};

struct GetRDTDbInfo : IReturn<RDTDBInfo> {
    static constexpr RouteAttribute route{"/RDTDb"};
};

}  // namespace Vellmoor::IDService

namespace Vellmoor::detail {

// Two requests are lists themselves.
template <>
inline constexpr bool isList<IDService::GetGameServerListAsCSV> = true;
// Must be declared before isList is first used for this class, as C++ demands of an explicit
// specialization.
template <>
inline constexpr bool isList<IDService::GetAllAppHost> = true;

}  // namespace Vellmoor::detail
