// What somebody of the sect is busy with, in a word or two: "掌门", "迎香客", "管柳溪茶馆", "练功", "闲着".
// Empty for everybody else.
#pragma once

#include <string>

#include "base/shared.h"

namespace Vellmoor {

class RoleSP;

std::string DutyOf(const Shared<RoleSP>& role);
// "已有差事：宋守拙（迎客）、孙朔（练功）". Empty while everybody is free.
std::string WhoIsBusy();

}  // namespace Vellmoor
