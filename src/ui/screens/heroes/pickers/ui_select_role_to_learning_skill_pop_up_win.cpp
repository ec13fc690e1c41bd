/*
 * Sends people to a teacher for one skill, or calls them back, as often as the player likes before
 * he closes the window. selectingToggle decides which of the two it is, and with it the list, the
 * limit, the button and the labels. Confirm and Cancel change the lessons at once and note the
 * outcome in decided_, then forget the choice and list everybody anew. The close button answers
 * with decided_ as it stands by then.
 */
#include "ui/screens/heroes/pickers/ui_select_role_to_learning_skill_pop_up_win.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "articles/recipes.h"
#include "base/format.h"
#include "base/utf8.h"
#include "role/members.h"
#include "role/pick_roles.h"
#include "role/records/role_sp.h"
#include "role/records/role_trait_sp.h"
#include "role/tables/role_trait.h"
#include "role/traits/skills.h"
#include "role/traits/studies.h"
#include "role/traits/traits.h"
#include "role/xiake_system.h"
#include "sect/hallvar_system.h"
#include "sect/learning/lessons.h"
#include "ui/framework/utility/ui_utility.h"
#include "work/duties.h"

namespace Vellmoor {

using namespace XiaKeExtension;

namespace {

// The most who can be ticked for one sending. Confirm forgets the choice, so the ticks are counted
// from 0 again for the next.
constexpr int mostStudents = 3;

std::string ProgressIn(const std::string& skillKey, const RoleSP& role) {
    auto skill = GetSkillMatchSkillKey(role, skillKey);
    int32_t level = skill ? SkillLevel(*skill) : 0;
    int32_t exp = skill ? skill->Exp.Get() : 0;
    // Somebody without the skill and somebody who has begun but not reached level 1 are told
    // alike, by the key, since the name of a trait is read just from level 1 on.
    if (level < 1) return Format("{0}未掌握：{1}/{2}", {skillKey, exp, ExpToLeave(0)});
    return Format("{0}：{1}/{2}", {std::string(TraitData(*skill)->name), exp, ExpToLeave(level)});
}

// "学成了能做夹袄、夜行衣，自用或卖钱。"
std::string WhatCanBeMade(const RoleTrait& skill) {
    auto recipesOfSkills = GetCompositionTableDic();
    const auto* recipes = recipesOfSkills.Find(skill.SkillKey());
    if (!recipes) return "";
    std::vector<std::string> made;
    // Lower levels count as well: a skill of level 2 gathers the recipes under NormalL1 and then
    // NormalL2. A level without recipes is passed over.
    for (int level = 1; level <= skill.Level(); ++level) {
        const auto* ofLevel = recipes->Find(Format("NormalL{0}", {level}));
        if (!ofLevel) continue;
        for (const auto& recipe : *ofLevel) made.push_back(recipe->compositionArticleName);
    }
    return made.empty() ? "" : Format("学成了能做{0}，自用或卖钱。", {Join(made, "、")});
}

int PeriodsToLearn(RoleSP& role, const std::string& skill) {
    constexpr int daysOfPeriod = 10;
    // Rounded up, so a period just begun counts in full: 20 days give 29 / 10 = 2, and 21 days
    // give 30 / 10 = 3.
    return (DaysToLearn(role, skill) + daysOfPeriod - 1) / daysOfPeriod;
}

}  // namespace

void UISelectRoleToLearningSkillPopUpWin::OnOpen() {
    RolePickerWindow::OnOpen();
    selectingToggle->SetOn(true);
    // Runs whichever way the toggle goes, as both ways need another list. The choice is forgotten
    // first: people ticked to be sent must not stay ticked among those to be called back.
    WhileInUse(selectingToggle->changed, [this](bool /*isOn*/) {
        ForgetChoice();
        OnFilter();
    });
    WhileInUse(confirmBtn->clicked, &UISelectRoleToLearningSkillPopUpWin::Confirm);
    WhileInUse(cancelBtn->clicked, &UISelectRoleToLearningSkillPopUpWin::Cancel);
}

void UISelectRoleToLearningSkillPopUpWin::Bind(const LearnSkillFrom& asked,
                                               const ReplyTo<LearnSkillFrom>& reply) {
    skill_ = asked.skill;
    teacher_ = asked.teacher;
    decided_ = {};
    // decided_ is read when the button is clicked and not now, so the answer holds whatever was
    // done in between.
    WhileInUse(closeBtn->clicked, [this, reply] { CloseWith(reply, decided_); });
    auto row = RoleTrait::GetTrait(skill_);
    titleText->SetText(Format("这里最高可以学习{0}", {row ? std::string(row->name) : skill_}));
    ForgetChoice();
    OnFilter();
}

// --- Who is listed ---

RolePickerWindow::Roles UISelectRoleToLearningSkillPopUpWin::WhoCanStudy() const {
    Roles members = System<XiaKeSystem>().GetXiaKeMembers();
    std::erase_if(members, [this](const Role& role) { return !CanLearningSkill(*role, skill_); });
    // Borrowed for its list alone: OfferFreeThenBusy puts the members into it in order, and
    // nothing else of it is used.
    PickRoles offered;
    OfferFreeThenBusy(offered, members, "");
    return offered.selectRoles;
}

RolePickerWindow::Roles UISelectRoleToLearningSkillPopUpWin::WhoStudy() const {
    return WhoStudySkill(System<XiaKeSystem>().GetXiaKeMembers(), *teacher_, skill_);
}

void UISelectRoleToLearningSkillPopUpWin::OnFilter() {
    // Without a teacher there is nobody to study with, and WhoStudy would read through null.
    if (!teacher_) return;
    ShowCards(Filtered(IsSelecting() ? WhoCanStudy() : WhoStudy()));
    Look(nullptr);
    // ShowCards doesn't report a choice, and the buttons and labels depend on the mode too, so
    // they are renewed here.
    OnChoice();
}

int UISelectRoleToLearningSkillPopUpWin::MostChosen() const {
    // As many as there are can be called back at once; the limit holds just for sending.
    return IsSelecting() ? mostStudents : std::numeric_limits<int>::max();
}

// How good he is already, and how long the rest takes.
void UISelectRoleToLearningSkillPopUpWin::BindCard(UIRoleFrameItem& card, const Role& role) {
    RolePickerWindow::BindCard(card, role);
    auto known = GetSkillMatchSkillKey(*role, RoleTrait::GetTrait(skill_)->SkillKey());
    bool isBeginner = !known || SkillLevel(*known) < 1;
    // Of the name only what follows the last "·" is shown, so "A·B" gives "B". A beginner gets the
    // time alone.
    card.TellOnTop((isBeginner ? "" : Split(TraitData(*known)->name, "·").back() + " ") +
                   Format(IsSelecting() ? "约{0}旬" : "还要{0}旬", {PeriodsToLearn(*role, skill_)}));
}

std::string UISelectRoleToLearningSkillPopUpWin::WhoKnowsIt() const {
    std::vector<std::string> names;
    for (const auto& member : System<XiaKeSystem>().GetXiaKeMembers()) {
        if (!CanLearningSkill(*member, skill_)) names.push_back(member->Name());
    }
    return names.empty() ? "" : "已经学成：" + NameSome(names);
}

// --- What is told ---

std::string UISelectRoleToLearningSkillPopUpWin::WhatBecomesOfFee() const {
    if (Chosen().empty()) return "";
    int back = FeeGivenBackFor(Chosen());
    return back > 0 ? Format("今天刚来，召回便退还学费{0}两。", {back}) : "已经学了几天，召回不退学费。";
}

void UISelectRoleToLearningSkillPopUpWin::OnChoice() {
    confirmBtn->GetNode().SetActive(IsSelecting());
    cancelBtn->GetNode().SetActive(!IsSelecting());
    confirmBtn->SetInteractable(!Chosen().empty());
    cancelBtn->SetInteractable(!Chosen().empty());
    auto ends = IsSelecting() ? WhatEndsFor(Chosen()) : WhatBecomesOfFee();
    endsText->SetText(ends);
    endsText->GetNode().SetActive(!ends.empty());
    std::vector<std::string> others;
    auto row = RoleTrait::GetTrait(skill_);
    if (IsSelecting() && row) others.push_back(WhatCanBeMade(*row));
    // What ends for the chosen goes before these two lines, which are told just while it is empty.
    // What can be made is told in either case.
    if (IsSelecting() && ends.empty()) others.insert(others.end(), {WhoKnowsIt(), WhoIsBusy()});
    // Empty lines go before the join, or they would leave gaps in the label and keep it visible
    // with nothing to say.
    std::erase(others, "");
    busyText->SetText(Join(others, "\n"));
    busyText->GetNode().SetActive(!others.empty());
    int count = static_cast<int>(Chosen().size());
    infoText->GetNode().SetActive(IsSelecting());
    infoText->SetText(
        Format("已选人数：{1}　可选人数：{0}　修炼中人数：{2}\n花费金额：{4}（一人{5}）　门派资金：{3}",
               {mostStudents, count, WhoStudy().size(), System<HallvarSystem>().GetHallvarMoney().liang,
                feeOfLesson * count, feeOfLesson}));
}

void UISelectRoleToLearningSkillPopUpWin::OnLook(const Role& role) {
    if (!role) return lookedAt->Clear();
    lookedAt->Show(role);
    auto row = RoleTrait::GetTrait(skill_);
    if (!row) return;
    lookedAt->AddLine(GetEffectStringFormRoleAttrTag("attr:" + row->SkillRequirementAttr(), *role));
    lookedAt->AddLine(ProgressIn(row->SkillKey(), *role));
    lookedAt->AddLine(Format(IsSelecting() ? "学到{0}，约要{1}旬" : "学到{0}，还要约{1}旬",
                             {row->name, PeriodsToLearn(*role, skill_)}));
}

// --- What the player decides ---

void UISelectRoleToLearningSkillPopUpWin::Confirm() {
    // A refusal is told and leaves the ticks as they are, so the player can change his choice and
    // try again.
    if (auto verdict = BeginLessons(Chosen(), *teacher_, skill_); !verdict)
        return UIUtility::OpenSystemPopUpPanelTips(verdict.Why());
    std::ranges::copy(Chosen(), std::back_inserter(decided_.sent));
    ForgetChoice();
    OnFilter();
}

void UISelectRoleToLearningSkillPopUpWin::Cancel() {
    for (const auto& role : Chosen()) {
        // Somebody sent and called back in this window leaves sent again. If he has only come he
        // isn't put into calledBack either, so the answer doesn't mention him at all; anybody else
        // is reported as called back.
        std::erase(decided_.sent, role);
        if (!HasOnlyCome(*role)) decided_.calledBack.push_back(role);
    }
    // After the loop, so that HasOnlyCome is asked while the lessons still stand. ForgetChoice has
    // to wait until here, because Chosen() refers to the list it empties.
    EndLessons(Chosen(), *teacher_);
    ForgetChoice();
    OnFilter();
}

}  // namespace Vellmoor
