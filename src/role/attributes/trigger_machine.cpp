/*
 * Gathers the effect lines of a role's traits, worn articles and arts into one trigger machine and
 * derives its battle numbers. The results live in the role's RoleInPlay, and the getters run the
 * first refresh themselves if none has happened. Later changes arrive through EffectsChanged,
 * which rebuilds the machine from nothing. Of the two exports, one fills a fresh machine from the
 * role's own effects, while the other picks lines out of the refreshed one.
 */
#include "role/attributes/trigger_machine.h"

#include "articles/article_effects.h"
#include "articles/records/article_instance_sp.h"
#include "articles/tables/article_table.h"
#include "arts/martial_arts.h"
#include "arts/records/wu_xue_sp.h"
#include "base/utf8.h"
#include "role/belongings/bag.h"
#include "role/condition/health.h"
#include "role/condition/mood.h"
#include "role/in_play.h"
#include "role/records/role_sp.h"
#include "role/records/role_trait_sp.h"
#include "role/role_messages.h"
#include "role/tables/role_trait.h"
#include "role/wuxue/martial_arts.h"
#include "role/wuxue/secret_techniques.h"
#include "script/effects/global_triggers.h"

namespace Vellmoor {

using namespace XiaKeExtension;

namespace {

// One string may hold several effects, one to a line.
void AddLines(GameScriptTriggerMachine& machine, const std::string& lines) {
    if (!lines.empty()) machine.AddTriggerLines(Split(lines, "\n"));
}

void AddTraits(GameScriptTriggerMachine& machine, const RoleSP& role) {
    for (const auto& trait : role.RoleTraitList) {
        if (auto row = RoleTrait::GetTrait(trait->Key)) AddLines(machine, row->effectScripts);
    }
}

void AddEquipment(GameScriptTriggerMachine& machine, const RoleSP& role) {
    // One worn article at most counts for each of these types, since GetCurrentEquipment stops at
    // the first it finds.
    for (auto type : {ArticleType::Weapon, ArticleType::Armor, ArticleType::Jewelry, ArticleType::Sundrie}) {
        if (auto article = GetCurrentEquipment(role, type))
            machine.AddTriggerLines(ArticleEffects::GetAllEffectScript(*article));
    }
}

// The first of each type. The second one lends it some of its features.
void AddArts(GameScriptTriggerMachine& machine, const RoleSP& role) {
    for (auto type : {WuXueType::WaiGong, WuXueType::NeiGong, WuXueType::QingGong}) {
        auto art = GetWuXue(role, type, WuXueSPState::FirstPos);
        // An empty place and an art whose key has no row both end as a null row, and both are
        // skipped.
        auto row = art ? WuXueTable::GetTable(art->Key) : nullptr;
        if (!row) continue;
        AddLines(machine, row->effectTrigger);
        for (const auto& feature : FeatureList(role, *art))
            machine.AddTriggerLines(feature.GetAllEffectTriggers());
    }
}

void AddAllOwn(GameScriptTriggerMachine& machine, const RoleSP& role) {
    AddTraits(machine, role);
    AddEquipment(machine, role);
    AddArts(machine, role);
}

// Both must hold: who controls the role, and that it fights as a hero. Only then do the sect's
// effects reach it.
bool IsHeroOfSect(const RoleSP& role) {
    auto driver = role.RoleCtrlValue.Get();
    return (driver == RoleControlType::Member || driver == RoleControlType::UserRole) &&
           role.XiaKeBattleIdentityValue.Get() == XiaKeBattleIdentity::Hero;
}

void RefreshBattleAttributes(BattleAtrribute& attributes, RoleSP& role, int gameLv) {
    auto number = [&](std::string_view attribute) {
        return GetXiaKeBaseAttributeNumber(role, attribute, true, gameLv);
    };
    attributes.RefreshAttribute(number("waigong"), number("neigong"), number("qinggong"), number("guanli"),
                                number("zhihui"), static_cast<float>(GetXiaKeWuLi(role)), GetFixMaxHp(role));
}

// Whoever reads sums needs them worked out.
RoleInPlay& Refreshed(RoleSP& role) {
    // RefreshTriggerMachine sets the flag before it does anything else, so a getter called during
    // a refresh passes through here instead of starting another one without end.
    if (!InPlay(role).isWorkedOut) RefreshTriggerMachine(role);
    return *role.inPlay;
}

}  // namespace

RoleInPlay& InPlay(RoleSP& role) {
    // The getters hand out references into this object, so replacing it would leave them dangling.
    if (!role.inPlay) role.inPlay = std::make_shared<RoleInPlay>();
    return *role.inPlay;
}

Shared<RoleSP> Lent(RoleSP& role) {
    // Shares an empty owner, so the pointer leads to the role but never deletes it. Nobody may
    // keep it longer than the role lives, and a weak pointer made from it counts as expired at
    // once.
    return std::shared_ptr<RoleSP>(std::shared_ptr<void>(), &role);
}

XiaKeAttribute& XiaKeExtension::XiaKeAttr(RoleSP& role) {
    return Refreshed(role).xiaKeAttr;
}
BattleAtrribute& XiaKeExtension::BattleAttr(RoleSP& role) {
    return Refreshed(role).battleAttr;
}
GameScriptTriggerMachine& XiaKeExtension::TriggerMachine(RoleSP& role) {
    return Refreshed(role).triggerMachine;
}

void XiaKeExtension::RefreshTriggerMachine(RoleSP& role, int gameLv) {
    auto& own = InPlay(role);
    auto& machine = own.triggerMachine;
    own.isWorkedOut = true;  // whoever asks on the way gets what is there so far
    machine.Clear();
    own.battleAttr.Init(machine, role.XiaKeBattleIdentityValue);
    FirstRefreshWuXueAoYi(role);

    AddAllOwn(machine, role);
    // These lines are kept outside the machine, so they survive the Clear above and are added
    // again at each refresh.
    machine.AddTriggerLines(own.temporaryTrigger);
    if (IsHeroOfSect(role)) machine.AddTriggers(AllTriggers().ExportGlobalTriggerMachineAboutXiaKe());

    RefreshBattleAttributes(own.battleAttr, role, gameLv);
    machine.RefreshTriggetActive(Lent(role));
    FitXiaYiRange(role);
    // Told last, so that whoever listens and reads the role finds the new numbers.
    Tell(RoleAttributeChange{role});
}

void XiaKeExtension::EffectsChanged(RoleSP& role) {
    // A role that isn't worked out yet needs nothing here: its first getter reads the changed
    // state anyway.
    if (InPlay(role).isWorkedOut) RefreshTriggerMachine(role);
}

// Leaves out the temporary lines and those of the sect, which only RefreshTriggerMachine adds. The
// role's own machine isn't touched.
GameScriptTriggerMachine XiaKeExtension::ExportTriggerMachine(RoleSP& role) {
    GameScriptTriggerMachine machine;
    AddAllOwn(machine, role);
    return machine;
}

std::vector<std::string> XiaKeExtension::ExportSoldierTriggers(RoleSP& role) {
    std::vector<std::string> lines;
    for (const auto& [name, triggers] : TriggerMachine(role).TriggerMap()) {
        for (const auto& trigger : *triggers) {
            // The whole condition must equal this text. A trigger that joins it with another
            // condition isn't picked.
            if (trigger->ActiveConditionScript == "CDTXiaKeBattleIdentityIs:随从")
                lines.push_back(trigger->InitString);
        }
    }
    return lines;
}

void XiaKeExtension::AddTemporaryTrigger(RoleSP& role, std::string_view line) {
    // Only stored here. EffectsChanged afterwards makes it count at once for a role that is
    // already worked out.
    InPlay(role).temporaryTrigger.emplace_back(line);
}
void XiaKeExtension::AddTemporaryTrigger(RoleSP& role, const std::vector<std::string>& lines) {
    for (const auto& line : lines) AddTemporaryTrigger(role, line);
}
void XiaKeExtension::ClearTemporaryTrigger(RoleSP& role) {
    // What the machine has already taken in stays in force until the next refresh.
    InPlay(role).temporaryTrigger.clear();
}

}  // namespace Vellmoor
