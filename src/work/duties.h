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
// "宋守拙、孙朔", and of many only the first: "等12人".
std::string NameSome(std::vector<std::string> people);
// "已有差事：宋守拙（迎客）、孙朔（练功）". Empty while everybody is free.
std::string WhoIsBusy();

// Asks for one of them. Those at work and those who practise an art stand behind the free ones, and can be
// called away from it; the player reads who is busy with what.
void OfferFreeThenBusy(PickRoles& asked, const std::vector<Shared<RoleSP>>& suited,
                       std::string_view titleIfNoneIsFree);
// What ends then: "会停下：宋守拙（迎客，每旬约6两）、孙朔（练开山拳）". Empty where nothing does.
std::string WhatEndsFor(const std::vector<Shared<RoleSP>>& called);
void CallAway(RoleSP& role);

}  // namespace Vellmoor
