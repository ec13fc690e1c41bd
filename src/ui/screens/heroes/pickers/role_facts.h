// What matters of somebody who may be picked, in lines for the player.
#pragma once

#include <string>
#include <vector>

#include "base/shared.h"

namespace Vellmoor {

class RoleSP;
struct PickRoles;

std::vector<std::string> FactsFor(const PickRoles& asked, RoleSP& role);

// Why he had better be left in peace: his illness, or how low he is. Empty for everybody else.
std::string TroubleOf(RoleSP& role);

// The same in a word, to compare people by: "智慧3 管理5". Empty where nothing makes one better than another.
std::string WorthFor(const PickRoles& asked, RoleSP& role);
std::string WorthIn(const std::vector<std::string>& attributes, RoleSP& role,
                    bool countsOnlyTraining = false);
// By the same: the strongest, or whoever has most to heal. Where nothing makes one better they stay as they are.
void PutBestFirst(PickRoles& asked);

// What a martial art asks for, by its row: 外功 and 8. Empty where it asks for nothing.
struct PracticeAttribute {
    std::string name, value;
};
PracticeAttribute PracticeAttributeOf(std::string_view wuxueKey);
// Practice that it takes to learn the art.
int32_t PracticeToLearn(std::string_view wuxueKey);

}  // namespace Vellmoor
