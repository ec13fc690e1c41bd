/*
 * Passes the name of each operation on the sect's 稳定 and 侠义 values to NotBuilt. The readers then
 * return 0, and the two that change a value ignore their arguments and store nothing, so no reader
 * depends on an earlier change. The partial values are separate functions, and none of them is
 * added up into another here.
 */
#include "sect/stability.h"

#include "base/not_built.h"

namespace Vellmoor {

int GetHallvarWenDing() {
    NotBuilt("VellmoorGame.GetHallvarWenDing");
    return {};
}
void ChangeHallvarWenDing(Sign, int) {
    NotBuilt("VellmoorGame.ChangeHallvarWenDing");
}
int GetBaseHallvarWenDing() {
    NotBuilt("VellmoorGame.GetBaseHallvarWenDing");
    return {};
}
int GetBaseHallvarWenDingFromHallvarState() {
    NotBuilt("VellmoorGame.GetBaseHallvarWenDingFromHallvarState");
    return {};
}
int GetBaseHallvarWenDingFromShengWang() {
    NotBuilt("VellmoorGame.GetBaseHallvarWenDingFromShengWang");
    return {};
}
int GetBaseHallvarWenDingFromHallvarXiaYi() {
    NotBuilt("VellmoorGame.GetBaseHallvarWenDingFromHallvarXiaYi");
    return {};
}
int GetBaseHallvarWenDingFromBuilding() {
    NotBuilt("VellmoorGame.GetBaseHallvarWenDingFromBuilding");
    return {};
}
int GetBaseHallvarWenDingFromXiaKeMemberCount() {
    NotBuilt("VellmoorGame.GetBaseHallvarWenDingFromXiaKeMemberCount");
    return {};
}
int GetHallvarWenDingChangeValue() {
    NotBuilt("VellmoorGame.GetHallvarWenDingChangeValue");
    return {};
}
int GetHallvarXiaYi() {
    NotBuilt("VellmoorGame.GetHallvarXiaYi");
    return {};
}
void SetHallvarXiaYi(int) {
    NotBuilt("VellmoorGame.SetHallvarXiaYi");
}

}  // namespace Vellmoor
