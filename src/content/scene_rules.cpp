#include "content/scene_rules.h"

#include "adventure/tables/story_event_construction.h"
#include "base/utf8.h"
#include "territory/tables/territory_location_interaction_table.h"

namespace Vellmoor {

namespace {

using Lines = std::vector<std::string>;
using Commands = std::vector<std::string_view>;

const Commands waiting = {"AVGDialogue",
                          "AVGDialogueClick",
                          "AVGDialogueLiHui",
                          "AVGDialogueLiHuiClick",
                          "AVGDesc",
                          "AVGDescClick",
                          "AVGDescRoleClick",
                          "AVGTellOfDuel",
                          "AVGQuickCompetition",
                          "AVGCompetition",
                          "AVGBattle",
                          "AVGBattleStrategyTree",
                          "AVGSubmitArticleAtOnce",
                          "AVGSimpleSelectXiaKe",
                          "AVGCustomSelectXiaKe"};
// Choices that a player can be short of something for, or has made before.
const Commands sometimesOpen = {"AVGSelectOne",       "AVGSelectSpend",          "AVGSelectOneSpend",
                                "AVGSelectCondition", "AVGSelectWorkerToDo",     "AVGAutoSelectWorkerToDo",
                                "AVGSubmitArticle",   "AVGMultipleSubmitArticle"};
// What always leads on, to another scene or out of all of them.
const Commands exits = {"AVGSelect",
                        "AVGContinue",
                        "AVGEnd",
                        "AVGTalk",
                        "AVGTalkTogether",
                        "AVGTalkInClass",
                        "AVGCompetition",
                        "AVGBattle",
                        "AVGQuickCompetition",
                        "RunAVGStory",
                        "RunNormalAVG",
                        "AVGBattleStrategyTree",
                        "AVGToTravel",
                        "AVGCustomSelectXiaKe",
                        "AVGSubmitArticleAtOnce"};

// Also where another command runs it.
bool Calls(std::string_view line, std::string_view command) {
    auto at = line.find(std::string(command) + ":");
    return at != line.npos && (at == 0 || line[at - 1] == '#' || line[at - 1] == '*');
}

bool CallsOneOf(std::string_view line, const Commands& commands) {
    return std::any_of(commands.begin(), commands.end(), [&](auto command) { return Calls(line, command); });
}

// Any command whose name begins so.
bool CallsKind(std::string_view line, std::string_view beginning) {
    for (auto at = line.find(beginning); at != line.npos; at = line.find(beginning, at + 1))
        if (at == 0 || line[at - 1] == '#' || line[at - 1] == '*') return true;
    return false;
}

bool IsScene(const ContentRow& row, const Field& column) {
    if (row.type.type != typeid(StoryEventConstruction) || column.key != "scripts") return false;
    return row.row.As<StoryEventConstruction>()->storyType == "AVG";
}

// Of a story that is told on cards.
bool IsCard(const ContentRow& row) {
    return row.type.type == typeid(StoryEventConstruction) &&
           row.row.As<StoryEventConstruction>()->storyType != "AVG";
}

bool IsTheatre(const ContentRow& row) {
    return row.type.type == typeid(TerritoryLocationInteractionTable) &&
           row.row.As<TerritoryLocationInteractionTable>()->type == "Theater";
}

std::string FaultOfScene(const Lines& lines) {
    auto some = [&](auto&& is) { return std::any_of(lines.begin(), lines.end(), is); };
    bool isCaught = some([](const auto& line) { return CallsOneOf(line, sometimesOpen); }) &&
                    !some([](const auto& line) { return line.starts_with("AVGSelect:"); });
    if (isCaught) return "no choice is always open: an AVGSelect is";
    bool leadsOn = some([](std::string_view line) {
        return std::ranges::count(exits, line.substr(0, line.find_first_of(":*"))) > 0;
    });
    return leadsOn ? "" : "where no condition holds nothing follows: AVGContinue:Over below the others does";
}

std::string FaultOfCard(const ContentRow& row, const Lines& lines) {
    static const Commands beginnings = {"Test", "Story", "NeiWu", "Ostrel", "YingSheng"};
    auto some = [&](const Commands& commands) {
        return std::ranges::any_of(lines, [&](const auto& line) { return CallsOneOf(line, commands); });
    };
    const auto& type = row.row.As<StoryEventConstruction>()->storyType;
    bool speaks = some({"StoryNpcSay", "StoryDoRoleSay", "StorySomebodySay"});
    bool asks = std::ranges::count(beginnings, std::string_view(type)) > 0 ||
                some({"StoryCompetition", "StoryCompetitionWithRole", "StoryConfigBranchSelect"});
    return speaks && asks ? "this card can't show who speaks: dialogue needs a Child of its own" : "";
}

// Nobody waits for a line that another one runs several times, and none that comes days later finds its
// scene.
std::string FaultOfInnerLine(std::string_view line) {
    bool isLater = line.starts_with("AddDelayGameScript*");
    bool isSeveral = line.starts_with("RepeatRunCommand*") || line.starts_with("EveryWorkerRunCommand*");
    if (isLater && line.find("#AVG") != line.npos) return "no scene is open when this line comes";
    return isSeveral && CallsOneOf(line, waiting) ? "nobody reads what comes several times at once" : "";
}

std::string FaultOfMenu(const Lines& lines) {
    bool isMenu = false, canBeLeft = false;
    for (const auto& line : lines) {
        isMenu |= line.starts_with("[MenuItem]") || line.starts_with("[ConditionMenuItem]");
        canBeLeft |= line.starts_with("[MenuItem]") && line.ends_with("#AVGEnd:Over");
    }
    return isMenu && !canBeLeft ? "nobody can leave this menu without [MenuItem]#告辞#AVGEnd:Over" : "";
}

}  // namespace

std::vector<std::string> FaultsOfScenes(const ContentRow& row) {
    std::vector<std::string> faults;
    for (const auto& column : row.type.fields()) {
        if (column.form.find("{script}") == column.form.npos && !column.form.starts_with("=")) continue;
        auto lines = Split(*static_cast<const Text*>(column.In(row.row.Get())), "\n");
        auto refuse = [&](size_t line, const std::string& why) {
            if (!why.empty())
                faults.push_back(row.PlaceOf(column.key, line) + ", " + column.key + ": " + why);
        };
        refuse(0, FaultOfMenu(lines));
        for (size_t i = 0; i < lines.size(); ++i) refuse(i, FaultOfInnerLine(lines[i]));
        if (IsCard(row)) refuse(0, FaultOfCard(row, lines));
        if (IsScene(row, column)) {
            refuse(0, FaultOfScene(lines));
            for (size_t i = 0; i < lines.size(); ++i)
                if (CallsKind(lines[i], "Story"))
                    refuse(i, "only a card understands this, and here is a scene");
            continue;
        }
        for (size_t i = 0; i < lines.size(); ++i) {
            if (CallsOneOf(lines[i], waiting))
                refuse(i, "waits for the player, but no scene goes on here");
            else if (IsCard(row) && CallsKind(lines[i], "AVG"))
                refuse(i, "only a scene understands this, and here is a card");
            if (!IsTheatre(row) && CallsOneOf(lines[i], {"RunTheater", "RunSomebodyTheater"}))
                refuse(i, "only an interaction of the type Theater plays");
        }
    }
    return faults;
}

}  // namespace Vellmoor
