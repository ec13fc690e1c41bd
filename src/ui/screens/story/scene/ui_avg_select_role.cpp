/*
 * Lets a scene offer strangers to the player and sends the scene its reply. UIAVGSimpleSelectRole
 * offers roles that are given; AVGCustomSelectXiaKe first shows a menu of grades with prices, then
 * offers roles for the chosen one. Both leave the choice of a person to UIAVGRecruits.
 */
#include "ui/screens/story/scene/ui_avg_select_role.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "base/utf8.h"
#include "life/recruits.h"
#include "role/records/role_sp.h"
#include "script/script_values.h"
#include "sect/hallvar_system.h"
#include "ui/framework/utility/ui_utility.h"

namespace Vellmoor {

void UIAVGSimpleSelectRole::Bind(const std::vector<Shared<RoleSP>>& roles,
                                 const ReplyTo<SimpleSelectRole>& reply) {
    // The scene goes on in the same way whether somebody joined or not.
    recruits->Offer(roles, [this, reply](bool /*hasJoined*/) {
        Hide();
        reply.Send();
    });
    Show();
}

void UIAVGRecruitOption::Bind(const std::string& label, bool isAffordable, std::function<void()> whenChosen) {
    text->SetText(label);
    clickBtn->SetInteractable(isAffordable);
    WhileInUse(clickBtn->clicked, std::move(whenChosen));
}

void AVGCustomSelectXiaKe::OnCreate() {
    giveUpBtn->clicked.Add(this, [this] { GoOn(asked_.giveUpKey); });
}

void AVGCustomSelectXiaKe::Bind(const CustomSelectXiaKe& asked, const ReplyTo<CustomSelectXiaKe>& reply) {
    // The request is copied because its keys, count and tags are needed at clicks long after this
    // call.
    asked_ = asked;
    reply_ = reply;
    int points = System<HallvarSystem>().GetRenCaiPoint();
    titleText->SetText(Format("当前可使用人才点数：{0}", {points}));
    options_.ReturnAll("options");
    for (const auto& option : Split(asked.selectConfig, "&")) {
        auto fields = Split(option, "#");
        // "高手#4#30" gives the label 高手, grade 4 and price 30: with 30 points it can be clicked,
        // with 29 it cannot.
        int32_t grade = ReadInt(fields.at(1)), price = ReadInt(fields.at(2));
        auto& item =
            dynamic_cast<UIAVGRecruitOption&>(options_.Add(optionTemplate, optionContent, "options"));
        item.Bind(fields[0], points >= price, [=, this] { OnSelectItem(grade, price); });
    }
    recruits->Hide();
    menuGo->SetActive(true);
    Show();
}

void AVGCustomSelectXiaKe::OnSelectItem(int32_t grade, int32_t price) {
    menuGo->SetActive(false);
    UIUtility::DisplyPopUpText("消耗人才点：" + std::to_string(price));
    // A count of 0 or less from the script still asks for one role.
    int count = std::max(1, GetScriptNumberVlueInt(asked_.count));
    recruits->Offer(SelectXiaKeForPoints(price, count, grade, asked_.tags),
                    [this](bool hasJoined) { GoOn(hasJoined ? asked_.overKey : asked_.giveUpKey); });
}

void AVGCustomSelectXiaKe::GoOn(const std::string& key) {
    Hide();
    // The reply leaves reply_ as it is sent, so a second way out sends nothing.
    if (auto reply = std::exchange(reply_, {})) reply->Send(key);
}

}  // namespace Vellmoor
