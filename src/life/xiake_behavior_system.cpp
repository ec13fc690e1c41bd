/*
 * Carries one event from choice to reports. The sponsor and the candidates go into ChooseBehavior,
 * which names the event; then the sponsor's feedback scripts run and his report is finished, and
 * after him the same is done for each member in order. Texts are made only after the scripts of
 * the one who tells them, through the details that report_texts shares, so the order of these
 * steps matters.
 */
#include "life/xiake_behavior_system.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "base/utf8.h"
#include "life/behavior_choice.h"
#include "life/participants.h"
#include "life/report_texts.h"
#include "log/game_debug.h"
#include "role/memory/behavior_reports.h"
#include "role/records/role_sp.h"
#include "role/relations/occasion.h"
#include "role/tables/behavior_event_table.h"
#include "script/game_script_system.h"

namespace Vellmoor {

namespace {

// What the lines change for the role, as the player reads it. One that fails keeps none of the others.
std::string RunFeedback(const Text& lines, const Shared<RoleSP>& role) {
    std::vector<std::string> effects;
    auto& scripts = System<GameScriptSystem>();
    for (const auto& line : Split(lines, "\n")) {
        if (line.empty()) continue;
        auto content = GameScriptSystem::CreateGameScriptExcuteContent(line);
        // The line acts on this role, so it has to be set before the script runs.
        content.MainRole = role;
        if (!scripts.ExcuteGameScript(content)) continue;
        // Read at once, before the next line of the loop runs another script.
        auto result = scripts.CurrentExcuteResult();
        if (result->excuteResult == ExcuteResult::Success && !result->GetEffectDesc().empty())
            effects.push_back(result->GetEffectDesc());
    }
    return Join(effects, "\n");
}

// By which of its texts he tells of the event.
int TextOf(const RoleSP& role, const Participants& participants) {
    const auto& members = participants.Members();
    // Compares addresses, so the role must be the very object that takes part. The first member
    // gets 1, which matches the "1:" lines and [name@1]; whoever isn't a member, such as the
    // sponsor, gets sponsorText.
    auto member = std::ranges::find(members, &role, [](const auto& each) { return each.Get(); });
    return member == members.end() ? DetailsToTell().sponsorText
                                   : static_cast<int>(member - members.begin()) + 1;
}

}  // namespace

void XiaKeBehaviorSystem::GenerateXiaKeBehaviorReport(const Role& sponsor, const Roles& others,
                                                      const std::string& date, bool isGodBehavior) {
    Participants participants(sponsor);
    // Emptied before the choice, or an item or building of the previous event could turn up in
    // this one's text.
    DetailsToTell() = {};
    auto chosen = ChooseBehavior(participants, others);
    // Leaves before a report is begun, so nobody has one from this call.
    if (chosen.event.empty()) return GameDebug::LogWarning("没有找到行为事件！！");
    auto event = BehaviorEventTable::GetBehaviorEvent(chosen.event);

    // Reads the details each time it is called and not here, so later calls see what scripts have
    // left by then.
    auto tell = [&](const RoleSP& role) {
        return TellEvent(event->desc1, TextOf(role, participants), participants);
    };
    Occasion occasion(tell);
    // Begun before the feedback and finished after it, as the effects are known only then.
    auto report = XiaKeExtension::BeginBehaviorReport(*sponsor, date);
    auto effects = RunFeedback(event->feedbackScripts, sponsor);
    // A tag of 1 makes the event important for the sponsor alone; with 2 it is a great day, and
    // important for the members as well.
    bool isImportant = event->importanceTag >= 1, isGreatDay = event->importanceTag >= 2;
    XiaKeExtension::FinishBehaviorReport(
        *report, {chosen.type, chosen.event, date, tell(*sponsor), effects, isImportant, isGreatDay});

    const Text* feedbacks[] = {&event->memberFeedbackScripts1, &event->memberFeedbackScripts2,
                               &event->memberFeedbackScripts3};
    // Scripts and members go by the same order, the first list for the first member. This counts
    // on no more than three members.
    int place = 0;
    for (const auto& member : participants.Members()) {
        auto memberEffects = RunFeedback(*feedbacks[place++], member);
        // The member has felt the effects by now; only his report is left out.
        if (isGodBehavior) continue;
        XiaKeExtension::AddBehaviorReport(
            *member, {chosen.type, chosen.event, date, tell(*member), memberEffects, isGreatDay, isGreatDay});
    }
}

}  // namespace Vellmoor
