/*
 * Builds the page of a hero's followers and lets the player change their number. RefreshUI throws
 * all rows away and rebuilds them by the hero's control type: members get editable groups from the
 * sect's schools, while NPCs and fighters in battle get rows that can only be looked at. Changes
 * go to the hero's records first and then back through RefreshUI, so the rows hold no counts of
 * their own. Bind must set currentRole_ before a refresh or a recruit click, as both dereference
 * it.
 */
#include "ui/screens/heroes/soldiers/ui_role_soldier_panel.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "arts/records/wu_xue_sp.h"
#include "arts/tables/wu_xue_table.h"
#include "base/format.h"
#include "battle/battle_system.h"
#include "battle/tables/battle_team_config_table.h"
#include "fighters/battle_atrribute.h"
#include "game/texts/gs_text.h"
#include "game/texts/gs_text_key.h"
#include "role/attributes/base_attributes.h"
#include "role/attributes/trigger_machine.h"
#include "role/identity/identity.h"
#include "role/records/role_soldier_group_sp.h"
#include "role/records/role_sp.h"
#include "role/soldiers/soldier_groups.h"
#include "role/tables/role_structure_table.h"
#include "role/wuxue/martial_arts.h"
#include "role/xiake_system.h"
#include "script/flags/game_record_system.h"
#include "sect/hallvar_system.h"
#include "sect/learning/schools.h"
#include "sect/records/hallvar_liu_pai_template_sp.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/framework/utility/ui_utility.h"
#include "ui/screens/heroes/soldiers/ui_look_soldier_detail_panel.h"
#include "ui/screens/heroes/soldiers/ui_role_soldier_liu_pai_select_panel.h"

namespace Vellmoor {

using namespace XiaKeExtension;

namespace {

constexpr const char* BG_PIC_1 =
    "Assets/BuildSource/GameUI/Normal/liupai/guanli-liupai-suicongInfoCar-style_0.png";
constexpr const char* BG_PIC_2 =
    "Assets/BuildSource/GameUI/Normal/liupai/guanli-liupai-suicongInfoCar2-style_0.png";

// Only the outer art in first position counts; a hero without one passes an empty key.
BattleWeaponType WeaponOf(const RoleSP& role) {
    auto art = GetWuXue(role, WuXueType::WaiGong, WuXueSPState::FirstPos);
    return BattleTools::WeaponOfArt(art ? art->Key.Get() : "");
}

}  // namespace

// --- One kind of followers ---

void UIRoleSoldierItem::OnSpawn() {
    modelImage->GetNode().SetActive(true);
    DisableIcon->SetActive(false);
    // The buttons stay hidden unless OnChange or ShowDead brings them back, so rows of support,
    // NPC and battle followers show none.
    for (const auto* button : {&AddBtn, &ReduceBtn, &UpgradeBtn}) (*button)->GetNode().SetActive(false);
}

void UIRoleSoldierItem::Bind(const Content& content) {
    modelImage->SetupSprite(content.model, content.weapon);
    modelImage->SetupAnimation();
    modelImage->ChangeAnimationType(AnimationTypeTwoD::AttackIdle, DirTwoD::Right);
    modelImage->PlyAnimation();
    NameText->SetText(content.name);
    background->SetSprite(content.isOfSect ? BG_PIC_1 : BG_PIC_2);
    // Dereferences the follower, so it may be called only in the branch below where follower isn't
    // null.
    auto number = [&](const char* name) { return GetXiaKBaseAttributeFinalNumber(*content.follower, name); };
    AttributeText->SetText(content.follower ? Format("外功：{0}\t内功：{1}\t轻功：{2}",
                                                     {number("外功"), number("内功"), number("轻功")})
                                            : "");
}

void UIRoleSoldierItem::ShowButtons(bool canAdd, bool canReduce) {
    for (const auto* button : {&AddBtn, &ReduceBtn, &UpgradeBtn}) (*button)->GetNode().SetActive(true);
    AddBtn->SetInteractable(canAdd);
    ReduceBtn->SetInteractable(canReduce);
    // Upgrade is shown beside the other two but can't be pressed in either state.
    UpgradeBtn->SetInteractable(false);
}

// Reducing is open even when the hero leads as many as he can; only adding depends on canAdd. The
// same callback serves both buttons, with 1 or -1.
void UIRoleSoldierItem::OnChange(bool canAdd, const std::function<void(int32_t number)>& call) {
    ShowButtons(canAdd, true);
    WhileInUse(AddBtn->clicked, [call] { call(1); });
    WhileInUse(ReduceBtn->clicked, [call] { call(-1); });
}

// The fallen keep their buttons in view but greyed out, with DisableIcon over the row.
void UIRoleSoldierItem::ShowDead() {
    ShowButtons(false, false);
    DisableIcon->SetActive(true);
}

// --- The page ---

void UIRoleSoldierPanel::OnOpen() {
    currentRole_ = nullptr;
    hallvarToggle->SetOn(true);
    // The lists are set by hand here, because the listener that switches them is connected only
    // afterwards.
    hallvarList->SetActive(true);
    otherList->SetActive(false);
    WhileInUse(hallvarToggle->changed, [this](bool isOn) {
        hallvarList->SetActive(isOn);
        otherList->SetActive(!isOn);
    });
    WhileInUse(recruitButton->clicked, &UIRoleSoldierPanel::CollectNewSolider);
}

void UIRoleSoldierPanel::OnClose() {
    DestroyAllWidget<UIRoleSoldierItem>();
    currentRole_ = nullptr;
}

void UIRoleSoldierPanel::Bind(const Role& role) {
    currentRole_ = role;
    RefreshUI();
}

// Rows go first, so every control type starts from empty lists. The recruit button is also set
// before the switch, since ShowWhetherAnySchoolIsLeft asks whether it is active.
void UIRoleSoldierPanel::RefreshUI() {
    DestroyAllWidget<UIRoleSoldierItem>();
    recruitButton->GetNode().SetActive(
        System<GameRecordSystem>().SystemFlagActive(GameSystemFlag::SYS_GUANLI_LIUPAI_ENTER));
    switch (GetRoleCtrlType(*currentRole_)) {
        case RoleControlType::Member:
        case RoleControlType::UserRole:
            return RefreshUIMember();
        case RoleControlType::NPC:
            return RefreshUINPCRole();
        case RoleControlType::BattleRole:
            return RefreshUIBattleRole();
        case RoleControlType::None:
            // No rows are added for a hero without a control type, and the totals read 0.
            return ShowTotal(0);
    }
}

void UIRoleSoldierPanel::RefreshUIMember() {
    // With 3 followers of at most 5 the text reads 3/5 and groups can still grow; at 5/5 isFull is
    // true and each plus button is greyed out. Those alive are counted separately, on the second
    // line.
    int32_t count = GetSoliderGroupCount(*currentRole_), most = GetLeaderSoliderCount(*currentRole_);
    infoText->SetText(Format("随从总数：{0}/{1}\n当前可用总随从：{2}",
                             {count, most, GetSoliderGroupLiveCount(*currentRole_)}));
    expText->SetText(Format("随从经验：{0}", {currentRole_->SoldierBattleExp.Get()}));
    // Must follow the line that sets expText, because it may append a reason to that text.
    ShowWhetherAnySchoolIsLeft();
    for (const auto& group : GetSoldierGroups(*currentRole_)) AddGroup(*group, count >= most);
    // The switch between the two lists appears only if at least one supporter was added.
    ShowViews(AddSupport() > 0);
}

// His own men, and those who come to help him.
void UIRoleSoldierPanel::RefreshUINPCRole() {
    // Supporters open the total, and the team's slots are added to it: 2 supporters with slots of
    // 3 and 4 give 9.
    int32_t total = AddSupport();
    auto row = RoleStructureTable::GetTable(currentRole_->XmlRoleKey.Get());
    // An NPC without a structure row or a battle team leaves team empty, and the loop below then
    // runs over an empty list.
    auto team = row && !row->battleTeam.empty() ? BattleTeamConfigTable::GetTable(row->battleTeam)
                                                : Row<BattleTeamConfigTable>();
    // The sect's fame is used twice, to choose the team's make-up and to create each follower at a
    // matching level.
    int fame = System<HallvarSystem>().GetShengWangLv();
    for (const auto& [slot, count] :
         team ? team->GetComposeMatchLv(fame) : std::vector<std::pair<std::string, int32_t>>()) {
        auto follower = System<XiaKeSystem>().CreateRoleInstanceFromXmlMatchLevelTemplate(
            team->GetComposeRoleKey(slot), fame, XiaKeBattleIdentity::Soldier, currentRole_);
        // A slot whose follower can't be created adds neither a row nor its count to the total.
        if (!follower) continue;
        SetRoleCtrlType(*follower, RoleControlType::BattleRole);
        AddFollower(follower, count, soldierRect);
        total += count;
    }
    ShowTotal(total);
    ShowViews(false);
}

void UIRoleSoldierPanel::RefreshUIBattleRole() {
    int32_t total = 0;
    for (const auto& kind :
         System<BattleSystem>().GetSoliders(System<BattleSystem>().GetTeamID(*currentRole_))) {
        // The first fighter stands for his whole kind in the row, so an empty kind has to be
        // skipped before front() is called.
        if (kind.empty()) continue;
        AddFollower(kind.front(), static_cast<int32_t>(kind.size()), soldierRect);
        total += static_cast<int32_t>(kind.size());
    }
    ShowTotal(total);
    ShowViews(false);
}

// For heroes whose followers aren't kept in groups: one number serves as count, limit and those
// available, so a total of 9 reads 9/9 and 9, with experience at 0.
void UIRoleSoldierPanel::ShowTotal(int32_t total) {
    infoText->SetText(Format("随从总数：{0}/{0}\n当前可用总随从：{0}", {total}));
    expText->SetText("随从经验：0");
}

void UIRoleSoldierPanel::ShowViews(bool hasOthers) {
    viewToggles->SetActive(hasOthers);
    // A refresh also brings the player back to the first list, which matters when the toggles are
    // about to be hidden.
    hallvarToggle->SetOn(true);
}

// --- Its rows ---

// Those who live and those who fell stand apart.
void UIRoleSoldierPanel::AddGroup(const RoleSoldierGroupSP& group, bool isFull) {
    auto school = GetHallvarLiuPaiTemplate(group.SoldierTemplateIndex.Get());
    // Without its school a group has no name, model or art to show, so it gets no row.
    if (!school) return;
    // One sample follower is made at the group's level. It supplies the attributes of both rows
    // and is what the detail window shows.
    auto follower =
        System<XiaKeSystem>().CreateRoleInstanceFromSoldierTemplate(currentRole_, *school, group.Level);
    // A school that names no battle model is drawn with "m".
    std::string model = school->BattleModel.Get().empty() ? "m" : school->BattleModel.Get();
    UIRoleSoldierItem::Content content{.name = Format("{0}x{1}", {school->Name.Get(), LiveCount(group)}),
                                       .model = model,
                                       .weapon = BattleTools::WeaponOfArt(school->WaiGongKey.Get()),
                                       .follower = follower};
    // A group with both living and fallen men gives two rows, and one with neither gives none.
    // Only the living row can be changed or opened.
    if (LiveCount(group) > 0) {
        auto& item = AddWidget<UIRoleSoldierItem>(soldierItem, soldierRect);
        item.Bind(content);
        // The key is captured, not the group: ChangeNumber looks the group up again and copes if
        // it has gone by then.
        item.OnChange(!isFull,
                      [this, key = SoldierGroupKey(group)](int32_t number) { ChangeNumber(key, number); });
        item.OnDetail([=, name = SoldierGroupName(group)] { LookDetail(name, model, follower); });
    }
    if (group.DeadCount > 0) {
        auto& item = AddWidget<UIRoleSoldierItem>(soldierItem, soldierRect);
        item.Bind(content);
        item.ShowDead();
    }
}

// Adds one row per supporter and returns how many were really created, which callers use for the
// total or to decide whether to show the second list.
int32_t UIRoleSoldierPanel::AddSupport() {
    int32_t count = 0;
    for (const auto& key : BattleAttr(*currentRole_).GetBattleSoldierSupport()) {
        auto follower = System<XiaKeSystem>().CreateRoleInstanceForSoldierSupport(key, currentRole_);
        if (!follower) continue;
        AddFollower(follower, 1, otherSoldierRect);
        ++count;
    }
    return count;
}

void UIRoleSoldierPanel::AddFollower(const Role& follower, int32_t count, const Handle<Node>& list) {
    auto& item = AddWidget<UIRoleSoldierItem>(soldierItem, list);
    item.Bind({.name = Format("{0}x{1}", {follower->Name(), count}),
               .model = BattleModelOf(*follower),
               .weapon = WeaponOf(*follower),
               .follower = follower,
               .isOfSect = false});
    // The follower is captured as a shared pointer, so he stays alive for the detail window as
    // long as the row's listener does.
    item.OnDetail([follower] { LookDetail(follower->Name(), BattleModelOf(*follower), follower); });
}

// --- What the player changes ---

// One group comes from each school.
std::vector<std::string> UIRoleSoldierPanel::SchoolsLeft() const {
    // Runs before the templates are read, so that the loop sees what it generates.
    // ShowWhetherAnySchoolIsLeft relies on this too when it asks for the templates after calling
    // here.
    CheackAndGenHallvarLiuPai();
    std::vector<std::string> names;
    for (const auto& school : GetHallvarLiuPaiTemplates()) {
        if (!HasSoldierGroupTemplate(*currentRole_, school->LiuPaiIndex)) names.push_back(school->Name.Get());
    }
    return names;
}

// The button stays usable for a hero at his limit, because CollectNewSolider then explains the
// limit. It is greyed out only when he has room but no school is left.
void UIRoleSoldierPanel::ShowWhetherAnySchoolIsLeft() {
    bool isFull = GetSoliderGroupCount(*currentRole_) >= GetLeaderSoliderCount(*currentRole_);
    bool isLeft = isFull || !SchoolsLeft().empty();  // who leads as many as he can is told so
    recruitButton->SetInteractable(isLeft);
    // Past this point no school is left and the player can see the button, so he is told why:
    // either every school already follows this hero or the sect has none.
    if (isLeft || !recruitButton->GetNode().IsActive()) return;
    bool hasSchools = !GetHallvarLiuPaiTemplates().empty();
    expText->SetText(expText->GetText() + (hasSchools ? "\n各流派都有人跟着了" : "\n讲武堂还没有开流派"));
}

void UIRoleSoldierPanel::ChangeNumber(const std::string& groupKey, int32_t number) {
    auto group = GetSoldierGroup(*currentRole_, groupKey);
    // The group may have gone since the row was built; then nothing changes.
    if (!group) return;
    ChangeCount(*group, number);
    // A group that falls below 1 is removed whole, which also puts its school back among those
    // SchoolsLeft offers.
    if (group->Count < 1) RemoveSoldierGroup(*currentRole_, groupKey);
    RefreshUI();
}

void UIRoleSoldierPanel::LookDetail(const std::string& name, const std::string& model, const Role& follower) {
    ZRUIManager::Instance().OpenUI<UILookSoldierDetailPanel>().Bind(name, model, follower);
}

// The checks run from the hero's state to his limit to the schools left. The first two tell the
// player why nothing happens; the last returns silently.
void UIRoleSoldierPanel::CollectNewSolider() {
    if (!CanEditable(*currentRole_))
        return UIUtility::OpenSystemPopUpPanelTips("当前角色状态，无法进行该操作");
    if (GetSoliderGroupCount(*currentRole_) >= GetLeaderSoliderCount(*currentRole_))
        return UIUtility::OpenSystemPopUpPanelTips(GSText::GetText(GSTextKey::RoleSoliderGroupCountLimit));
    auto names = SchoolsLeft();
    if (names.empty()) return;
    ZRUIManager::Instance().OpenUI<UIRoleSoldierLiuPaiSelectPanel>().Bind(
        names, [page = Handle<UIRoleSoldierPanel>(this), role = currentRole_](int32_t index) {
            AddSoldierGroup(*role, index, 1, 1);
            if (page && page->currentRole_ == role) page->RefreshUI();
        });
}

}  // namespace Vellmoor
