/*
 * Entry points for equipping and using articles. Each one only passes its own name to NotBuilt;
 * the parameters are unnamed because neither the role nor the article is looked at, and nothing is
 * changed in them here.
 */
#include "sect/article_use.h"

#include "articles/records/article_instance_sp.h"
#include "base/not_built.h"
#include "role/records/role_sp.h"

namespace Vellmoor {

void ChangeRoleEquipment(RoleSP&, const Shared<ArticleInstanceSP>&) {
    NotBuilt("VellmoorGame.ChangeRoleEquipment");
}
void DisChargeRoleEquipment(RoleSP&, const Shared<ArticleInstanceSP>&) {
    NotBuilt("VellmoorGame.DisChargeRoleEquipment");
}
void UseArticle(const Shared<RoleSP>&, const Shared<ArticleInstanceSP>&) {
    NotBuilt("VellmoorGame.UseArticle");
}
void UseWuXueMijiToRole(RoleSP&, const Shared<ArticleInstanceSP>&) {
    NotBuilt("VellmoorGame.UseWuXueMijiToRole");
}
void UseWuXueMijiToHallvar(const Shared<ArticleInstanceSP>&) {
    NotBuilt("VellmoorGame.UseWuXueMijiToHallvar");
}

}  // namespace Vellmoor
