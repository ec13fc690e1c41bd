// What changes how heroes are: their health, their purses, and what food and medicine do to them.
#include "app/core/systems/zr_game_system_manager.h"
#include "role/records/role_sp.h"
#include "role/xiake_extension.h"
#include "role/xiake_system.h"
#include "script/commands/all_commands.h"
#include "script/commands/rewards.h"

namespace Vellmoor {

namespace {

// Changes heroes' health, purses, satiation and drug resistance through XiaKeExtension, and mostly
// tells the player the sign and the amount. Lines about health and money are given their hero as
// an argument or go through all members, while those about food and medicine turn to the main role
// of the call, who may be missing.
void EarnFromArticle(ScriptCall& call, RoleSP& role, Sign sign, Something article, float share) {
    // Worked out once, so the sum that is paid and the sum that is told agree.
    int32_t liang = WorthOf(article, share);
    XiaKeExtension::ChangePersonalMoney(role, sign, liang);
    call.Tell({TextOf(sign), liang});
}

}  // namespace

std::vector<Command> HealthCommands() {
    return {
        // A third argument, whatever it is, makes the amount a percentage.
        Command("ChangeXiaKeHp",
                [](ScriptCall& call, RoleSP& role, Sign sign, int32_t amount,
                   std::optional<std::string> percent) {
                    // What ChangeHp returns is told, not the amount of the line; for a percentage
                    // the two are different things.
                    int32_t changed = XiaKeExtension::ChangeHp(role, sign, amount, percent.has_value());
                    call.Tell({TextOf(sign), changed, role.Name()});
                }),
        Command("ChangeAllMemberHp",
                [](Sign sign, int32_t amount, std::optional<std::string> percent) {
                    // Takes no call and so tells nothing; the line changes one member after
                    // another without a word.
                    for (const auto& member : System<XiaKeSystem>().GetXiaKeMembers())
                        XiaKeExtension::ChangeHp(*member, sign, amount, percent.has_value());
                }),
        Command("ChangeXiaKeFixMaxHp",
                [](ScriptCall& call, RoleSP& role, Sign sign, int32_t amount) {
                    // Here the amount of the line itself is told, as nothing is taken back from
                    // the change.
                    XiaKeExtension::ChangeFixMaxHp(role, sign, amount);
                    call.Tell({TextOf(sign), amount});
                }),
        Command("SetXiaKeCanDoInteraction",
                [](RoleSP& role, bool can) { XiaKeExtension::SetCanDoInteraction(role, can); }),
        Command("ChangeXiaKePersonalMoneyFromArticle", EarnFromArticle),
        Command("ChangeSatiation",
                [](ScriptCall& call, Sign sign, int32_t levels) {
                    // Without a main role nobody's satiation changes, but the levels are told all
                    // the same.
                    if (auto role = call.MainRole()) XiaKeExtension::ChangeSatiation(*role, sign, levels);
                    call.Tell({TextOf(sign), levels});
                }),
        Command("ChangeDrugResistance",
                [](ScriptCall& call, Sign sign, int32_t levels) {
                    if (auto role = call.MainRole())
                        XiaKeExtension::ChangeDrugResistance(*role, sign, levels);
                    call.Tell({TextOf(sign), levels});
                }),
    };
}

}  // namespace Vellmoor
