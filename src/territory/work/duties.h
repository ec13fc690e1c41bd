// What somebody of the sect is busy with, in a word or two: "掌门", "迎香客", "管柳溪茶馆", "练功", "闲着".
// Empty for everybody else.
#pragma once

#include <string>
#include <vector>

#include "base/shared.h"

namespace Vellmoor {

class RoleSP;
struct PickRoles;

std::string DutyOf(const Shared<RoleSP>& role);
// "已有差事：宋守拙（迎客）、孙朔（练功）". Empty while everybody is free.
std::string WhoIsBusy();
// Where nobody but the leader is among those asked for, whoever is at work can be called away from it. Else
// the player reads who is busy.
void OfferThoseAtWork(PickRoles& asked, const std::vector<Shared<RoleSP>>& atWork, std::string_view title);

}  // namespace Vellmoor
