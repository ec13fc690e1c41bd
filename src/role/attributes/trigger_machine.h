// All effects that act on a role, and what is worked out from them. Whatever changes its traits, equipment or
// arts refreshes them; nothing else has to.
#pragma once

#include <string>
#include <vector>

#include "role/attributes/base_attributes.h"

namespace Vellmoor {
class BattleAtrribute;
class GameScriptTriggerMachine;
class XiaKeAttribute;
}  // namespace Vellmoor

namespace Vellmoor::XiaKeExtension {

// They come into being when somebody first asks, and live as long as the role.
XiaKeAttribute& XiaKeAttr(RoleSP& role);
BattleAtrribute& BattleAttr(RoleSP& role);
GameScriptTriggerMachine& TriggerMachine(RoleSP& role);

void RefreshTriggerMachine(RoleSP& role, int gameLv = noWorldLevel);
// After a change of what they depend on. It costs nothing while nobody has asked for them.
void EffectsChanged(RoleSP& role);

// What the role brings along itself, for a fighter or a soldier who is made from it.
GameScriptTriggerMachine ExportTriggerMachine(RoleSP& role);
// The effects that a hero has on the soldiers who follow him.
std::vector<std::string> ExportSoldierTriggers(RoleSP& role);

// Effects that last until the role goes. They count from the next refresh.
void AddTemporaryTrigger(RoleSP& role, std::string_view line);
void AddTemporaryTrigger(RoleSP& role, const std::vector<std::string>& lines);
void ClearTemporaryTrigger(RoleSP& role);

}  // namespace Vellmoor::XiaKeExtension
