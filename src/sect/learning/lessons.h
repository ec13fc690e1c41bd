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

// Whoever is called back on the day on which he came has learnt nothing yet. The teacher gives his fee back,
// and he was never a pupil.
void EndLessons(const std::vector<Shared<RoleSP>>& students, RoleSP& teacher);
bool HasOnlyCome(RoleSP& student);
int FeeGivenBackFor(const std::vector<Shared<RoleSP>>& students);

}  // namespace Vellmoor
