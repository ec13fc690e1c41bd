/*
 * Shows the people who may join as a set of heads, opens a card for the one who is looked at, and
 * lets the player take him in or refuse. Offer fills the heads and keeps the callback; a click on
 * a head sets currentLookRole_ and puts the card in place of the heads, and CancelLookCar goes
 * back. Refusal and joining both end in Decide, which hides the window and answers the offer.
 */
#include "ui/screens/story/scene/ui_avg_recruits.h"

#include "base/format.h"
#include "base/utf8.h"
#include "game/config/game_string_key_config.h"
#include "game/config/rounding.h"
#include "game/config/running_config.h"
#include "game/money.h"
#include "game/texts/display_texts.h"
#include "game/texts/tag_translation.h"
#include "life/joining.h"
#include "role/records/role_sp.h"
#include "role/records/role_trait_sp.h"
#include "role/tables/role_structure_table.h"
#include "role/tables/role_trait.h"
#include "role/xiake_extension.h"
#include "territory/economy/best_openings.h"
#include "territory/records/work_project_sp.h"
#include "territory/tables/work_project_table.h"
#include "ui/framework/utility/ui_utility.h"
#include "ui/framework/widgets/color_define.h"
#include "util/common/text_tools.h"

namespace Vellmoor {

namespace {

using namespace XiaKeExtension;

std::string TraitsOf(const RoleSP& role) {
    std::vector<std::string> names;
    for (const auto& trait : GetRoleTraits(role)) {
        // A trait without a row in the table is left out. Where none remains, the heading is left
        // out as well.
        if (auto row = TraitData(*trait)) names.push_back(row->name);
    }
    return names.empty() ? "" : "特性：" + Join(names, "、");
}

// What he could bring at once, for whoever counts his wage.
std::string BestWorkFor(const Shared<RoleSP>& role) {
    // The pay is rounded before it is tested, so an opening worth less than 1 after rounding is
    // told as if there were none. best.project is read only beyond that return.
    auto best = BestOpening(role);
    int pay = Round(best.pay);
    if (pay < 1) return "眼下没有空着的好差事。盖一座屋，或是扩一层，便多一份活。";
    return Format("眼下空着的差事，{0}最合适，每旬约挣{1}两。", {best.project->Table()->name, pay});
}

}  // namespace

void UIAVGCandidate::Bind(const Shared<RoleSP>& role, std::function<void()> whenLookedAt) {
    headAvata->Bind(role->LiHuiData.Get());
    nameText->SetText(role->Name());
    WhileInUse(lookBtn->clicked, std::move(whenLookedAt));
}

void UIAVGRecruitDetail::Bind(const Shared<RoleSP>& role) {
    constexpr std::array attributes = {"外功", "内功", "轻功", "智慧", "管理"};
    deatilHead->Bind(role->LiHuiData.Get());
    nameText->SetText(role->Name());
    // Grades count from 1 and icons from 0: grade 3 lights levelIcons[2] alone. Grade 0, or one
    // beyond the last icon, lights none.
    auto grade = static_cast<size_t>(GetXiaKeAptitudeLeve(*role));
    for (size_t i = 0; i < levelIcons.size(); ++i) levelIcons[i]->SetActive(i + 1 == grade);
    auto row = RoleStructureTable::GetTable(role->XmlRoleKey.Get());
    // The card is used again for the next role, so a missing row must still write an empty text
    // over the former one.
    descText->SetText(row ? VellmoorGameUtility::TranslationDescMatchLabel(row->desc, role) : "");
    traitsText->SetText(Format("{0}，{1}岁\n{2}", {GenderChinese(*role), role->Age.Get(), TraitsOf(*role)}));
    workText->SetText(BestWorkFor(role));

    for (size_t i = 0; i < attributes.size(); ++i) {
        int lv = GetXiaKeBaseAttributeAptitudeLv(*role, attributes[i]);
        const auto& colors = ColorDefine::Instance().AptitudeLevesColor;
        // The level picks the colour by its number, so AptitudeLevesColor needs an entry for each
        // level that can come back.
        baseAttributeLvIcons[i]->SetColor(colors.at(static_cast<size_t>(lv)));
        baseAtttibuteLvTexts[i]->SetText(VellmoorGameUtility::AptitudeToChinese(lv));
        baseAtttibuteNumberTexts[i]->SetText(
            ToText(TextTools::FloatKeepOnePointFloat(GetXiaKBaseAttributeFinalNumber(*role, attributes[i]))));
    }
    auto wage = GetWage(*role);
    const std::array others = {
        Format("{0}/{1}", {GetXiaKeExecution(*role), GetXiaKeMaxExecution(*role)}),
        Format("每旬{0}两{1}文", {wage.liang, wage.wen}),
        ToText(GetXiaKeAttributeNumberForChinese(*role, GetStringKeyConfig().ZhangMenRelation)),
        std::to_string(GetXiaYiFinal(*role))};
    for (size_t i = 0; i < others.size(); ++i) otherAtttibuteNumberTexts[i]->SetText(others[i]);
    Show();
}

void UIAVGRecruits::OnCreate() {
    cancelSelectBtn->clicked.Add(this, [this] { Decide(false); });
    cancelBtn->clicked.Add(this, &UIAVGRecruits::CancelLookCar);
    lookDetailBtn->clicked.Add(this, [this] {
        // currentLookRole_ is kept while the window is hidden, so the player comes back to the
        // same card.
        Hide();
        UIUtility::OpenLookRoleDetail(currentLookRole_, [this] { Show(); });
    });
    confirmBtn->clicked.Add(this, [this] {
        // A second click while the first is still being answered does nothing; otherwise two
        // routines could take in the same role.
        if (!confirming_.IsRunning())
            confirming_ = engine::StartRoutine(*this, ConfirmSelectRole(currentLookRole_));
    });
}

void UIAVGRecruits::Offer(const std::vector<Shared<RoleSP>>& roles,
                          std::function<void(bool hasJoined)> whenDecided) {
    whenDecided_ = std::move(whenDecided);
    frames_.ReturnAll("frames");
    for (const auto& role : roles) {
        auto& frame = dynamic_cast<UIAVGCandidate&>(frames_.Add(roleHeadItemTemplate, roleContent, "frames"));
        // Each head holds its own share of the role, so the click still finds him after the
        // caller's list is gone.
        frame.Bind(role, [this, role] { LookRoleDetailCar(role); });
    }
    // A card left open by the last offer is put away before the window is seen.
    CancelLookCar();
    Show();
}

void UIAVGRecruits::LookRoleDetailCar(const Shared<RoleSP>& role) {
    currentLookRole_ = role;
    roleDetailGo->Bind(role);
    carGo->SetActive(false);
}

void UIAVGRecruits::CancelLookCar() {
    currentLookRole_ = nullptr;
    roleDetailGo->Hide();
    carGo->SetActive(true);
}

engine::Routine UIAVGRecruits::ConfirmSelectRole(Shared<RoleSP> role) {
    // Until somebody asks for it, nobody has a past to choose.
    auto isConfirmed = IsAnswered<SelectExperience>() ? co_await Ask(SelectExperience{role}) : true;
    // A refusal or a missing answer leaves the card open and the callback unused, so the player
    // can still choose.
    if (!isConfirmed.value_or(false)) co_return;
    TakeIntoSect(role);
    Decide(true);
}

void UIAVGRecruits::Decide(bool hasJoined) {
    currentLookRole_ = nullptr;
    Hide();
    // The callback is taken out before it is called. It may therefore make a new Offer at once:
    // that one's callback is not lost, and its window is not hidden, since Hide came first.
    if (auto call = std::exchange(whenDecided_, nullptr)) call(hasJoined);
}

}  // namespace Vellmoor
