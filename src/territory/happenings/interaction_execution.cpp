/*
 * Decides whether an interaction is shown and allowed, takes its points and starts what its row
 * describes. DoInteraction is the whole path: SpendForInteraction, a word to the player about the
 * points, then ExecuteInteraction, which notes the current place and interaction, counts the visit
 * and hands over to Begin. Begin chooses by the type in the row whether a script, a menu, a
 * theater, a tree or a window follows. DoInteraction doesn't ask CanDoInteraction itself, so the
 * caller has to do that first.
 */
#include "territory/happenings/interaction_execution.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "base/field_text.h"
#include "base/utf8.h"
#include "game/texts/gs_text.h"
#include "game/texts/gs_text_key.h"
#include "places/game_territory_system.h"
#include "places/location_interactions.h"
#include "role/records/role_sp.h"
#include "role/xiake_system.h"
#include "script/conditions.h"
#include "script/game_script_system.h"
#include "script/script_names.h"
#include "sect/hallvar_system.h"
#include "sect/records/strategy_tree_sp.h"
#include "sect/spending_points.h"
#include "sect/standing/strategy_trees.h"
#include "story/auto_save.h"
#include "story/game_avg_system.h"
#include "story/records/theater_sp.h"
#include "story/theater.h"
#include "territory/happenings/seen_doing.h"
#include "territory/happenings/territory_requests.h"
#include "territory/records/territory_location_interaction_sp.h"
#include "territory/records/territory_location_sp.h"
#include "territory/tables/territory_location_interaction_table.h"
#include "ui/framework/utility/ui_utility.h"
#include "world/text_now.h"

namespace Vellmoor {

namespace {

using InteractionRow = Row<TerritoryLocationInteractionTable>;

void RunScript(const InteractionRow& row) {
    System<GameScriptSystem>().ExcuteGameScript(row->configScripts);
}

// "RunTheater:柳溪戏台,柳溪戏单", or with somebody for whom it is played.
void GoToTheater(TerritoryLocationSP& location, const InteractionRow& row) {
    auto parts = Split(row->configScripts, ":");
    auto arguments = parts.size() > 1 ? Split(parts[1], ",") : std::vector<std::string>();
    // A script without a colon has no arguments and ends here too, so both indexes below exist.
    if (arguments.size() < 2) throw FormatError("not a theater and its plays: " + row->configScripts);
    auto theater = location.GetTheater(arguments[0]);
    // The location is asked first, so a theater is created only where it has none by that key.
    if (!theater) theater = location.CreateTheater(arguments[0]);
    // Written at each visit, so a theater that was there before also follows the present row.
    theater->MovieSets = Text(arguments[1]);
    theater->Name = row->title;
    theater->Desc = row->desc;
    RefreshTheaterMovie(location, *theater);  // nobody gets in for what was played last week

    Shared<RoleSP> visitor;
    // The third argument counts only with this word; otherwise the visitor stays empty, which
    // stands for the sect itself.
    if (parts[0] == "RunSomebodyTheater" && arguments.size() > 2)
        visitor = GetScriptTargetValueRole(arguments[2], false, nullptr);
    Ask(LookAtTheater{theater, visitor});
}

void Explore(const InteractionRow& row) {
    auto lines = Split(row->configScripts, "\n");
    if (lines.size() < 2) throw FormatError("not a tree and its first node: " + row->configScripts);
    // The points are an optional third line: "5" there gives 5, while two lines alone give 0.
    int points = lines.size() == 3 ? FromText<int32_t>(lines[2]) : 0;
    Ask(ExploreLocation{lines[0], lines[1], points});
}

void PlanStrategy(const InteractionRow& row) {
    auto lines = Split(row->configScripts, "\n");
    if (lines.size() < 2) throw FormatError("not a tree and its first node: " + row->configScripts);
    // The second line is needed only while the tree isn't there yet; the window is opened by the
    // first line in both cases.
    if (!GetStrategyTree(lines[0])) OpenStrategyTree(lines[1]);
    UIUtility::OpenStrategyTree(lines[0]);
}

// By now the points are taken and the visit is counted, also for a row that begins nothing, such
// as an Event without RunAVGStory or the type Error.
void Begin(TerritoryLocationSP& location, const TerritoryLocationInteractionSP& interaction,
           const InteractionRow& row) {
    switch (row->TableType()) {
        case InteractionTableType::Event:
            if (row->configScripts.find("RunAVGStory") != std::string::npos) RunScript(row);
            break;
        case InteractionTableType::Role:
            // Shares its call with Menu, but adds the person and what he is seen doing; Menu
            // passes an empty key instead.
            return System<GameAVGSystem>().RunInteractionMenuAVG(
                interaction.InteractionRoleKey.Get(), row->title, row->configScripts, LevelOf(interaction),
                SeenDoing(interaction.InteractionRoleKey.Get()));
        case InteractionTableType::Menu:
            return System<GameAVGSystem>().RunInteractionMenuAVG("", row->title, row->configScripts,
                                                                 LevelOf(interaction));
        case InteractionTableType::Transaction:
        case InteractionTableType::Manufacture:
            return RunScript(row);
        case InteractionTableType::Theater:
            return GoToTheater(location, row);
        case InteractionTableType::Explore:
            return Explore(row);
        case InteractionTableType::Carriage:
            Ask(ShowCarriages());
            break;
        case InteractionTableType::Stable:
            Ask(ShowStable());
            break;
        case InteractionTableType::Strategy:
            return PlanStrategy(row);
        case InteractionTableType::Error:
            break;
    }
}

// In old saves, whoever has left for good can still be met.
bool HasLeft(const std::string& role) {
    // An empty key means that the interaction has no person, so nobody can have left.
    return !role.empty() && !System<XiaKeSystem>().GetGlobalXiaKeForKey(role);
}

}  // namespace

// The row is tested first because the conditions are read from it. Limits don't matter here: what
// has had its turn is still shown, and CanDoInteraction refuses it.
bool IsInteractionShown(const TerritoryLocationInteractionSP& interaction) {
    auto row = interaction.Table();
    return row && !HasLeft(interaction.InteractionRoleKey.Get()) && ConditionsHold(row->conditions);
}

std::string DescNow(const TerritoryLocationInteractionTable& row) {
    return TextNow(row.descNow, row.desc);
}

// A limit of -1 means as often as one likes, and a missing row is treated the same. With a limit
// of 2, a count of 1 is still free and a count of 2 is not.
bool HasHadItsTurn(const TerritoryLocationInteractionSP& interaction) {
    auto row = interaction.Table();
    int most = row ? row->EveryInteraction() : -1;
    return most != -1 && interaction.CurrentTimeInteractionCount >= most;
}

// The first obstacle gives the answer: no row, then too often, then too few points. The points are
// asked for Manufacture as well, though SpendForInteraction doesn't take them.
Verdict CanDoInteraction(const TerritoryLocationInteractionSP& interaction) {
    auto row = interaction.Table();
    if (!row) return Verdict::No("这里已经没有这件事了。");
    if (HasHadItsTurn(interaction)) {
        int done = interaction.CurrentTimeInteractionCount;
        return Verdict::No(GSText::GetText(GSTextKey::TerritoryEveryInteractionLimit, {done}));
    }
    return HasInteractionPoints(row->InteractionSpend());
}

void SpendForInteraction(const TerritoryLocationInteractionSP& interaction) {
    // Comes before the points are taken, and also runs when there is no row.
    AutoSave();
    auto row = interaction.Table();
    if (row && row->TableType() != InteractionTableType::Manufacture)
        SpendInteractionPoints(row->InteractionSpend());
}

// With "+", a row of level 3 and a fame level of 4 give 3 + 4 - 1 = 6; fame level 1 adds nothing.
// Without a row the level is 0.
int LevelOf(const TerritoryLocationInteractionSP& interaction) {
    auto row = interaction.Table();
    if (!row) return 0;
    return row->LevelMode() == "+" ? row->Level() + System<HallvarSystem>().GetShengWangLv() - 1
                                   : row->Level();
}

void ExecuteInteraction(const Shared<TerritoryLocationSP>& location,
                        const Shared<TerritoryLocationInteractionSP>& interaction) {
    auto row = interaction->Table();
    if (!row) return;
    auto& land = System<GameTerritorySystem>();
    // Both are set before Begin, so whatever it starts finds the current interaction and its
    // place.
    land.CurrentInteraction = interaction;
    land.SetCurrentInteracationLocation(location);
    interaction->InteractionCount += 1;
    MarkHappenDoStory(row->key);
    // The count has gone up before this check. Begin goes on with the row fetched above, whatever
    // the check does to the list of the place.
    CheackRemoveInteraction(*location, interaction);
    Begin(*location, *interaction, row);
}

void DoInteraction(const Shared<TerritoryLocationSP>& location,
                   const Shared<TerritoryLocationInteractionSP>& interaction) {
    auto row = interaction->Table();
    // Without a row it ends before the spending, so nothing is saved, taken or counted.
    if (!row) return;
    SpendForInteraction(*interaction);
    if (row->TableType() != InteractionTableType::Manufacture) TellSpentPoints(row->InteractionSpend());
    ExecuteInteraction(location, interaction);
}

}  // namespace Vellmoor
