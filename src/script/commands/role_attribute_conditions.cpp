// What may depend on numbers of roles: alone, against somebody else's, or against the sect's.
#include "app/core/systems/zr_game_system_manager.h"
#include "role/records/role_sp.h"
#include "role/xiake_extension.h"
#include "script/commands/all_commands.h"
#include "sect/hallvar_system.h"
#include "util/common/vellmoor_game_utility.h"

namespace Vellmoor {

namespace {

using VellmoorGameUtility::ChangeNumber;
using XiaKeExtension::GetXiaKeAttributeNumberForChinese;

// "+" and "-" put both numbers together and compare that; any other sign compares them with each other.
bool CompareTogether(float first, const std::string& join, float second, Comparison compare, int32_t number) {
    // With "-", 45 and 30 become 15, and that is what gets compared with number. With any sign but
    // these two, number is ignored and 45 is compared with 30 directly.
    if (join == "+") return compare(first + second, static_cast<float>(number));
    if (join == "-") return compare(first - second, static_cast<float>(number));
    return compare(first, second);
}

float NumberOf(const Somebody& role, const std::string& attribute) {
    return GetXiaKeAttributeNumberForChinese(*role.role, attribute);
}

// Both sides go the same way: read the attribute, apply the sign and change to that reading, then
// hand the pair to CompareTogether. The changes touch temporary numbers, so a condition can ask
// "what if he had 5 more" and the role's attribute stays as it was.
bool CompareWithRole(Somebody first, AttributeName firstAttribute, Sign firstSign, float firstChange,
                     Somebody second, AttributeName secondAttribute, Sign secondSign, float secondChange,
                     std::string join, Comparison compare, int32_t number) {
    return CompareTogether(ChangeNumber(NumberOf(first, firstAttribute), firstSign, firstChange), join,
                           ChangeNumber(NumberOf(second, secondAttribute), secondSign, secondChange), compare,
                           number);
}

// The same question as CompareWithRole, but the second number is the sect's. The order of the
// parameters is the order in which the script line writes its arguments, so it can't be rearranged
// here without changing the content too.
bool CompareWithSect(Somebody role, AttributeName attribute, Sign sign, float change, std::string ofSect,
                     Sign sectSign, float sectChange, std::string join, Comparison compare, int32_t number) {
    // Made a float so that the sect's number can go through the same ChangeNumber and comparison
    // as the role's.
    auto sect = static_cast<float>(System<HallvarSystem>().GetHallvarAttributeForChinese(ofSect));
    return CompareTogether(ChangeNumber(NumberOf(role, attribute), sign, change), join,
                           ChangeNumber(sect, sectSign, sectChange), compare, number);
}

bool CompareWithSomebody(RoleSP& role, AttributeName attribute, Comparison compare, Somebody other) {
    return compare(GetXiaKeAttributeNumberForChinese(role, attribute), NumberOf(other, attribute));
}

}  // namespace

std::vector<Command> RoleAttributeConditions() {
    return {
        Command("CDTRoleAttributeNumber",
                [](RoleSP& role, AttributeName attribute, Comparison compare, Share number) {
                    return compare(GetXiaKeAttributeNumberForChinese(role, attribute), number.number);
                }),
        Command("CDTRoleAttributeFinalNumber",
                [](RoleSP& role, AttributeName attribute, Comparison compare, Share number) {
                    // The command above asks GetXiaKeAttributeNumberForChinese, this one
                    // GetXiaKBaseAttributeFinalNumber. Content picks between the two readings by
                    // the name of the command, so they must not be merged.
                    return compare(XiaKeExtension::GetXiaKBaseAttributeFinalNumber(role, attribute),
                                   number.number);
                }),
        Command("CDTRoleAttributeNumberWithSb", CompareWithSomebody),
        Command("CDTRoleAttributeFinalNumberWithSb", CompareWithSomebody),
        Command("CDTRoleAttributeNumberCompare", CompareWithRole),
        Command("CDTRoleAttributeNumberCompareHallvarAttribute", CompareWithSect),
    };
}

}  // namespace Vellmoor
