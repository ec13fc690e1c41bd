/*
 * Lays down the protocol as rows of number, request fields and answer fields, where a field
 * without a type of its own leaves it to the default of ActionField. The callbacks in session.cpp
 * read answers by these names, such as "key", "xml" and "time", so a name changed here has to
 * change there, too.
 */
#include "online/session/game_actions.h"

namespace Vellmoor {

// The span looks into a static vector, which the first call fills and which lives until the
// process ends. Callers may keep the span, as long as nothing changes the vector.
std::span<const ActionRow> GameActions() {
    constexpr auto Int = ActionField::Int, DateTime = ActionField::DateTime;
    // Stands last in the rows of 101 and 111. Row 101 can't do without it: its answer brings the
    // very key that GetKey() then sets on the client.
    constexpr bool plain = false;  // sent before both sides have a key
    static const std::vector<ActionRow> actions = {
        // The session
        {101, {{"clientKey"}}, {{"key"}, {"signature"}, {"sid"}}, plain},
        {102, {{"gameVersion"}}, {{"xml"}}},
        {110, {{"clientVersion"}}, {{"time", DateTime}, {"result", Int}}},
        {111, {{"sessionId"}}, {{"result", Int}}, plain},
        {112, {}, {{"config"}}},

        // Accounts
        {103, {{"userName"}, {"password"}, {"deviceId"}, {"otherInfo"}}, {{"result", Int}, {"token"}}},
        {104,
         {{"key"}, {"password"}, {"type", Int}, {"deviceId"}, {"otherInfo"}},
         {{"result", Int}, {"token"}}},
        {105,
         {{"thirdId"}, {"thirdType", Int}, {"deviceId"}, {"otherInfo"}},
         {{"result", Int}, {"token"}, {"userName"}}},
        {106, {{"type", Int}, {"to"}}, {{"result", Int}}},
        {107, {{"key"}, {"code"}, {"type", Int}, {"userName"}}, {{"result", Int}}},
        {108,
         {{"userName"}, {"token"}, {"deviceId"}, {"md5Verify"}, {"otherInfo"}},
         {{"result", Int}, {"dataToken"}}},
        {109, {{"type", Int}, {"pk"}, {"key"}, {"newPw"}}, {{"result", Int}}},
        {114, {}, {{"mail"}, {"phone"}, {"userId", Int}}},

        // Roles and what they save
        {301, {{"roleIndex", Int}, {"roleId", Int}, {"name"}}, {{"result", Int}}},
        {302, {{"name"}, {"roleIndex", Int}}, {{"result", Int}, {"runtimeToken"}, {"roleId", Int}}},
        {401, {{"keyvalues"}, {"roleId", Int}, {"runtimeToken"}, {"log"}}, {{"result", Int}}},
        {402, {{"roleIndex", Int}, {"roleId", Int}}, {{"data"}}},
        {403, {{"keys"}, {"roleId", Int}, {"runtimeToken"}, {"log"}}, {{"result", Int}}},
        {404, {}, {{"result"}}},
        {405, {{"roleIndex", Int}}, {{"roleId", Int}}},
        {431, {{"pathData"}, {"pathSummary"}}, {{"result", Int}}},
        {432, {{"path"}}, {{"result"}}},
        {433, {{"path"}}, {{"result"}}},

        // What the server says unasked
        {2001, {{"msg"}}, {{"msg"}, {"type", Int}}},
    };
    return actions;
}

}  // namespace Vellmoor
