// The save slots that games keep on the server.
#include "server/actions/actions.h"
#include "server/actions/visit.h"

namespace Vellmoor::server {

namespace {

// Both load actions end here and differ only in the kind. The account comes from the visit, while
// the request supplies just the path.
void Load(const Visit& visit, Saves::Kind kind) {
    visit.reply.Text(visit.hall.saves.Load(visit.account, kind, visit.request.Text("path")));
}

}  // namespace

void Actions::SaveDataByPath(const Visit& visit) {
    visit.hall.saves.Store(visit.account, visit.request.Text("pathData"), visit.request.Text("pathSummary"));
    // Reached only when Store() returns; an exception from it skips the zero.
    visit.reply.Int(0);
}

void Actions::LoadSummaryByPath(const Visit& visit) {
    Load(visit, Saves::Kind::Summary);
}

void Actions::LoadDataByPath(const Visit& visit) {
    Load(visit, Saves::Kind::Data);
}

}  // namespace Vellmoor::server
