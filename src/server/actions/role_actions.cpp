// Roles and their save trees. The ids that a request names only choose among the roles of the account that
// has logged in.
#include "base/utf8.h"
#include "server/actions/actions.h"
#include "server/actions/visit.h"

namespace Vellmoor::server {

namespace {

constexpr int32_t failedName = 2;

int32_t RoleId(const Visit& visit) {
    return visit.request.Int("roleId");
}

// A game that still holds another account's save must not submit it here. One that has just started doesn't
// know the token yet and sends none.
bool FitsTheAccount(const Visit& visit) {
    const auto& token = visit.request.Text("runtimeToken");
    return token.empty() || token == visit.hall.accounts.DataToken(visit.account);
}

void Tell(const Visit& visit, bool succeeded) {
    visit.reply.Int(succeeded ? 0 : 1);
}

}  // namespace

void Actions::GetRoleIdByRoleIndex(const Visit& visit) {
    visit.reply.Int(visit.hall.roles.InSlot(visit.account, visit.request.Int("roleIndex")));
}

void Actions::CreateName(const Visit& visit) {
    const auto& name = visit.request.Text("name");
    if (!name.empty() && !Accounts::IsGoodName(name)) {
        visit.reply.Int(failedName).Text("").Int(0);
        return;
    }
    auto role = visit.hall.roles.Create(visit.account, visit.request.Int("roleIndex"), name);
    visit.reply.Int(0).Text(visit.hall.accounts.DataToken(visit.account)).Int(role);
}

void Actions::SelectRole(const Visit& visit) {
    Tell(visit, visit.hall.roles.Has(visit.account, RoleId(visit)));
}

void Actions::SaveKeyvalues(const Visit& visit) {
    const auto& changes = visit.request.Text("keyvalues");
    Tell(visit, FitsTheAccount(visit) && visit.hall.roles.Merge(visit.account, RoleId(visit), changes));
}

void Actions::SyncData(const Visit& visit) {
    auto tree =
        visit.hall.roles.Read(visit.account, RoleId(visit), visit.hall.accounts.DataToken(visit.account));
    if (!tree) throw Refusal(RefusalCode::ParamError, "没有这个角色");
    visit.reply.Text(*tree);
}

void Actions::DeleteKeyvalues(const Visit& visit) {
    auto saves = Split(visit.request.Text("keys"), ",");
    Tell(visit, FitsTheAccount(visit) && visit.hall.roles.Remove(visit.account, RoleId(visit), saves));
}

}  // namespace Vellmoor::server
