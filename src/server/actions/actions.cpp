/*
 * Maps the numbers in requests to the functions that answer them, together with the conditions for
 * each: who may ask, how large the request may be and how it is treated. FindAction() looks a
 * number up in this constant table.
 */
#include "server/actions/actions.h"

#include <algorithm>

namespace Vellmoor::server {

namespace {

constexpr auto player = Action::Access::Player;
// The longest games that can be played have 5,000 roles. One takes up 60 MB on the way, and a player may send
// all his slots at once.
constexpr size_t wholeTree = 128 << 20, allSlots = 384 << 20;

// What an entry leaves out keeps the default from the header: anyone may ask, 1 MiB at most, and
// all flags off. The short form gives number, answer, access and size in that order.
constexpr Action actions[] = {
    {.id = 1, .answer = Actions::Heartbeat, .isPlain = true},
    {.id = 101, .answer = Actions::GetKey, .isPlain = true},
    {.id = 102, .answer = Actions::GetServerList},
    {.id = 103, .answer = Actions::Register, .triesPasswords = true},
    {.id = 104, .answer = Actions::Login, .triesPasswords = true},
    {.id = 108, .answer = Actions::LoginByToken},
    {.id = 110, .answer = Actions::ServerTime},
    {.id = 111, .answer = Actions::ReconnectKey, .isPlain = true},
    {.id = 112, .answer = Actions::GetConfig},
    {301, Actions::SelectRole, player},
    {302, Actions::CreateName, player},
    {401, Actions::SaveKeyvalues, player, wholeTree},
    {.id = 402, .answer = Actions::SyncData, .access = player, .givesSaves = true},
    {403, Actions::DeleteKeyvalues, player, wholeTree},
    {405, Actions::GetRoleIdByRoleIndex, player},
    {431, Actions::SaveDataByPath, player, allSlots},
    {.id = 432, .answer = Actions::LoadSummaryByPath, .access = player, .givesSaves = true},
    {.id = 433, .answer = Actions::LoadDataByPath, .access = player, .givesSaves = true},
};

}  // namespace

const Action* FindAction(int32_t id) {
    // The first match wins, so a number must stand here only once.
    auto* found = std::ranges::find(actions, id, &Action::id);
    return found == std::end(actions) ? nullptr : found;
}

}  // namespace Vellmoor::server
