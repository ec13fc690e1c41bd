/*
 * Shows how far a building has been extended, and starts further extensions or its demolition.
 * ShowOffers draws the scale and then the tree, whose nodes LookOf makes from the extension table
 * and the finish records of the place. Touching a node tells what a finished step brought, or
 * opens the window for one still to come. Extensions come back through Extend, which links the
 * current team and hands the plan to Carry; Destroy links its team before it asks the player.
 */
#include "ui/screens/land/building/ui_territory_build_construction_tree_panel.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "base/field_text.h"
#include "base/format.h"
#include "base/numbers.h"
#include "base/utf8.h"
#include "places/game_territory_system.h"
#include "places/location_effects.h"
#include "territory/building/building_system.h"
#include "territory/economy/location_income.h"
#include "territory/records/building_plan_sp.h"
#include "territory/records/territory_location_sp.h"
#include "territory/tables/build_team_table.h"
#include "territory/tables/building_structure.h"
#include "territory/tables/territory_build_extension_table.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/framework/utility/ui_utility.h"
#include "ui/screens/land/building/ui_build_construction_feature_pop_up_win.h"
#include "ui/screens/land/building/ui_build_plan_construction_pop_up_win.h"

namespace Vellmoor {

namespace {

// The most steps AddChain follows below a root. It also ends the walk if the keys of the table
// lead in a circle.
constexpr int longestChain = 6;

// Of a step that leads on by chance, each key has its weight behind it: "药圃^2".
std::vector<std::string> KeysAfter(const TerritoryBuildExtensionTable& step) {
    std::vector<std::string> keys;
    for (const auto& line : Split(step.nextTableKeys, "\n")) {
        // "药圃^2" gives "药圃". Without a mark find returns npos, and substr then keeps the whole
        // line.
        if (!line.empty()) keys.push_back(line.substr(0, line.find('^')));
    }
    return keys;
}

// "Number:3" with ':' gives "3". A text without the mark gives an empty string, which callers
// treat as nothing to show.
std::string After(const std::string& text, char mark) {
    auto at = text.find(mark);
    return at == std::string::npos ? "" : text.substr(at + 1);
}

}  // namespace

void UITerritoryBuildConstructionTreePanel::OnOpen() {
    WhileInUse(extensionBtn->clicked, &UITerritoryBuildConstructionTreePanel::ExtendNormally);
    WhileInUse(destroyBtn->clicked, &UITerritoryBuildConstructionTreePanel::Destroy);
}

std::string UITerritoryBuildConstructionTreePanel::WhatIsDone(const BuildingPlanSP& plan) const {
    switch (plan.PlanType.Get()) {
        case BuildingPlanType::Build:
            return "正在建造" + Place()->ShowName() + "......";
        case BuildingPlanType::Destroy:
            return "正在拆除" + Place()->ShowName() + "......";
        case BuildingPlanType::Extension:
            return "正在扩建" + Place()->ShowName() + "......";
        case BuildingPlanType::Repair:
            return "正在修复" + Place()->ShowName() + "......";
    }
    return "";
}

void UITerritoryBuildConstructionTreePanel::ShowOffers() {
    auto structure = Place()->GetBuildingStructure();
    destroyBtn->GetNode().SetActive(structure && structure->enableDestroy == "1");
    ShowScale();
    ShowTree();
}

void UITerritoryBuildConstructionTreePanel::ShowScale() {
    const auto& levels = GameTerritorySystem::EXTENSION_LV_NUMBER;
    // A float, so that the division for the bar keeps its fraction.
    auto scale = static_cast<float>(FinalScaleLv(*Place()));
    scaleCountText->SetText("规模 " + std::to_string(FinalScaleLv(*Place())));
    scaleMeansText->SetText(WhatScaleRaises(*Place()));
    scaleFill->SetValue(scale / levels.back());
    // There must be no more tags than levels, as at() throws beyond the last one.
    for (size_t i = 0; i < scaleTag.size(); ++i) scaleTag[i]->SetOn(scale >= levels.at(i));
    extensionCountText->SetText(Format(
        "扩建次数：{0}/{1}", {Place()->CurrentExtensionCount.Get(), Place()->MaxExtensionCount.Get()}));
}

// --- The tree ---

void UITerritoryBuildConstructionTreePanel::ShowTree() {
    std::vector<TreeNodeLook> looks;
    for (const auto& key : Place()->GetExtensionTableRecord()) {
        auto step = TerritoryBuildExtensionTable::GetTerritoryBuildExtensionTable(key);
        // A recorded key without a row is passed over. Children and chance steps get no node here
        // even if recorded, because AddChain reaches them from their root.
        if (!step) continue;
        if (step->NodeType() == ExtensionTableNodeType::Single) looks.push_back(LookOf(step, nullptr, false));
        if (step->NodeType() == ExtensionTableNodeType::Root) AddChain(looks, step);
    }
    tree->Show(looks, [this](const std::string& key) { Touch(key); });
    ShowFuture(looks);
}

void UITerritoryBuildConstructionTreePanel::ShowFuture(const std::vector<TreeNodeLook>& steps) {
    constexpr int rowsAbove = 2;
    // With no steps at all, all_of is true, so an empty tree counts as finished and the future
    // stays hidden.
    bool isFinished =
        std::ranges::all_of(steps, [](const auto& step) { return step.state == TreeNodeState::Reached; });
    // Rows 0 and 1 leave the room free; a step in row 2 or further down takes it.
    bool hasRoom = std::ranges::all_of(steps, [](const auto& step) { return step.row < rowsAbove; });
    future->SetActive(!isFinished && hasRoom);
    if (!future->IsActiveSelf()) return;
    whenFinished->ShowFinished(*Place());
}

// Follows one path from the root. Where a step names several successors, the finished one is
// taken, or else the first. Say root A leads to the chance step R, and R to B. Before B is
// finished, A, R and an unknown B are drawn, unless B shares the position of R. Once R and B are
// finished, R is left out and B hangs directly below A.
void UITerritoryBuildConstructionTreePanel::AddChain(std::vector<TreeNodeLook>& looks,
                                                     const Step& root) const {
    looks.push_back(LookOf(root, nullptr, false));
    Step step = root, chance;
    bool isDrawn = false;
    for (int i = 0; i < longestChain; ++i) {
        auto keys = KeysAfter(*step);
        if (keys.empty()) return;
        auto isFinished = [this](const std::string& key) { return Place()->HasExtensionFinishRecord(key); };
        auto next = std::ranges::find_if(keys, isFinished);
        // chance stays set further down, so later children remain unknown too, until another
        // chance step takes its place. isDrawn tells whether one of its successors is finished.
        if (step->NodeType() == ExtensionTableNodeType::RandomSelect) {
            chance = step;
            isDrawn = next != keys.end();
        }
        auto following = TerritoryBuildExtensionTable::GetTerritoryBuildExtensionTable(
            next != keys.end() ? *next : keys.front());
        if (!following) return;
        bool isDoneByChance =
            following->NodeType() == ExtensionTableNodeType::RandomSelect && isFinished(following->key);
        bool isUnknown = chance && !isDrawn && following->NodeType() == ExtensionTableNodeType::Child;
        // A finished chance step gives way to what came of it. An unknown child at the position of
        // its chance step is left out, or two nodes would lie on each other.
        if (!isDoneByChance && !(isUnknown && following->posID == chance->posID)) {
            looks.push_back(LookOf(following, step, isUnknown));
            // The parent is the node drawn last, not step, which may have been left out and would
            // leave the line without a start. The root was added first, so there is always a node
            // before this one.
            looks.back().parents = {looks[looks.size() - 2].key};
        }
        // Moves on even when the step wasn't drawn, so the walk gets past it.
        step = following;
    }
}

TreeNodeLook UITerritoryBuildConstructionTreePanel::LookOf(const Step& step, const Step& before,
                                                           bool isUnknown) const {
    // "1,2" means row 1 and column 2. Without a comma at(1) throws.
    auto place = Split(step->posID, ",");
    int column = FromText<int32_t>(place.at(1));
    TreeNodeLook look{.key = step->key,
                      .title = isUnknown ? "未知" : std::string(step->name),
                      .picture = isUnknown || step->icon.empty()
                                     ? ""
                                     : Format("Assets/BuildSource/GameUI/GuanLi/build/{0}.png", {step->icon}),
                      .row = FromText<int32_t>(place.at(0)),
                      .column = column};
    bool isFinished = !isUnknown && Place()->HasExtensionFinishRecord(step->key);
    bool isOpen = !isUnknown && System<BuildingSystem>().CanExtend(*Place(), *step);
    // A child also waits for the step before it, even if CanExtend would allow it. Roots and
    // single steps come with no step before them.
    if (before && step->NodeType() == ExtensionTableNodeType::Child &&
        !Place()->HasExtensionFinishRecord(before->key))
        isOpen = false;
    // Finished is asked first, so a step that is done never shows as offered.
    look.state = isFinished ? TreeNodeState::Reached
                 : isOpen   ? TreeNodeState::Offered
                            : TreeNodeState::Locked;
    // A locked step can be touched too, to read what it would bring; only an unknown one can't.
    look.canBeTouched = !isUnknown;
    if (!isFinished && !isUnknown) look.price = PriceOf(*step);  // nobody saves for what he can't see
    return look;
}

// Two ways at 80 and 120 give "80两起", the lower price. A chance step shows the price of option 1,
// the single project that its window offers.
std::string UITerritoryBuildConstructionTreePanel::PriceOf(const TerritoryBuildExtensionTable& step) const {
    auto cost = [&](int option) { return System<BuildingSystem>().CostOfExtension(*Place(), step, option); };
    bool isOneWay = step.ProjectCount() < 2 || step.NodeType() == ExtensionTableNodeType::RandomSelect;
    return isOneWay ? Format("{0}两", {cost(1)}) : Format("{0}两起", {std::min(cost(1), cost(2))});
}

// --- What the player decides ---

void UITerritoryBuildConstructionTreePanel::Touch(const std::string& key) {
    // A finished step has nothing left to offer, so it is told and no window for a plan opens.
    if (Place()->HasExtensionFinishRecord(key)) return TellFinished(key);
    auto step = TerritoryBuildExtensionTable::GetTerritoryBuildExtensionTable(key);
    ZRUIManager::Instance().OpenUI<UIBuildConstructionFeaturePopUpWin>().OnExtentionFeature(
        Place(), step, [this](const Plan& plan) { Extend(plan); });
}

// "Number:3/Features:晾药架": how much larger it became, and what that brought.
void UITerritoryBuildConstructionTreePanel::TellFinished(const std::string& key) const {
    // The example splits at "/" into "Number:3" and "Features:晾药架", and After takes what follows
    // each colon. A number that is 0 or can't be read leaves out its line, and so does an empty
    // feature.
    auto parts = Split(Place()->GetExtensionFinishRecordProject(key), "/");
    auto step = TerritoryBuildExtensionTable::GetTerritoryBuildExtensionTable(key);
    std::string text = "已完成扩建：" + (step ? std::string(step->name) : key);
    if (int more = ParseInt(After(parts[0], ':')).value_or(0); more >= 1)
        text += "\n规模增加：" + std::to_string(more);
    if (parts.size() > 1 && !After(parts[1], ':').empty()) text += "\n获得特性：" + After(parts[1], ':');
    UIUtility::OpenSystemPopUpPanel2SingleSelect(text, "确定");
}

void UITerritoryBuildConstructionTreePanel::ExtendNormally() {
    auto& building = System<BuildingSystem>();
    // Has to be checked here, because OnExtentionNormal offers its plan without asking for a
    // verdict. The plan itself can still be missing, which gets its own message.
    if (auto verdict = building.CanExtend(*Place()); !verdict)
        return UIUtility::OpenSystemPopUpPanelTips(verdict.Why());
    auto plan = building.GenerateNormalExtensionPlan(*Place());
    if (!plan) return UIUtility::OpenSystemPopUpPanelTips("没有可以扩建的了。");
    ZRUIManager::Instance().OpenUI<UIBuildConstructionFeaturePopUpWin>().OnExtentionNormal(
        Place(), plan, [this](const Plan& chosen) { Extend(chosen); });
}

void UITerritoryBuildConstructionTreePanel::Extend(const Plan& plan) {
    // A plan maker may come back with nothing; then no team is linked and nothing begins.
    if (plan) Carry(System<BuildingSystem>().ConnectBuilTeamToBuildingPlan(plan, CurrentTeam()));
}

void UITerritoryBuildConstructionTreePanel::Destroy() {
    auto& building = System<BuildingSystem>();
    auto plan = building.GenerateDestroyPlan(*Place());
    auto builders = BuildTeamTable::GetTable(Place()->CurrentBuildTeamKey);
    // Linked before the window opens, so that its CanBuild sees the plan together with its team.
    building.ConnectBuilTeamToBuildingPlan(plan, building.WhoHasTimeFor(*plan, builders));
    ZRUIManager::Instance().OpenUI<UIBuildPlanConstructionPopUpWin>().OnSelectPlan(
        *plan, *Place(), [this, plan](bool isConfirmed) {
            if (isConfirmed) Carry(plan);
        });
}

}  // namespace Vellmoor
