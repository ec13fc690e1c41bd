// Members go to somebody who teaches a skill, and the sect pays him for each.
#pragma once

#include <string>
#include <vector>

#include "base/shared.h"
#include "base/verdict.h"

namespace Vellmoor {

class RoleSP;

constexpr int feeOfLesson = 50;

Verdict CanPayLessons(size_t students);
// Nobody goes when the sect can't pay for all of them. Whoever is at work leaves it.
Verdict BeginLessons(const std::vector<Shared<RoleSP>>& students, RoleSP& teacher, const std::string& skill);

}  // namespace Vellmoor
