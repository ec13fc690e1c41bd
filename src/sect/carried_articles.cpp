/*
 * Both overloads report the same name to NotBuilt, and the role that is passed is not read.
 */
#include "sect/carried_articles.h"

#include "base/not_built.h"
#include "role/records/role_sp.h"

namespace Vellmoor {

void CheackXiaKeGiveBackArticle() {
    NotBuilt("VellmoorGame.CheackXiaKeGiveBackArticle");
}
void CheackXiaKeGiveBackArticle(const Shared<RoleSP>&) {
    NotBuilt("VellmoorGame.CheackXiaKeGiveBackArticle");
}

}  // namespace Vellmoor
