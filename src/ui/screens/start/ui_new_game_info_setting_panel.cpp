/*
 * Lets the player write or draw the two names, checks them and hands them on. OnOpen fills the
 * fields and hides the parts that EnterAnim then brings in. Confirm goes through its tests in
 * order: nothing empty, nothing forbidden. Only then do the names go into the choices of the new
 * game and into the settings, from which a fresh panel fills its fields, and the message goes out
 * last.
 */
#include "ui/screens/start/ui_new_game_info_setting_panel.h"

#include "engine/platform/settings.h"
#include "engine/widgets/widget_tweens.h"
#include "game/texts/sensitive_text_tool.h"
#include "online/accounts/local_save_data.h"
#include "role/creation/random_name_tool.h"
#include "ui/framework/utility/ui_utility.h"
#include "ui/screens/start/new_game_messages.h"

namespace Vellmoor {

using engine::FadeTo;
using engine::MoveTo;

namespace {

// Confirm writes under these keys and OnOpen reads under them. Names that were saved under another
// spelling would not be found again.
constexpr char hallvarFirstKey[] = "UINewGameInfoSetting_hallvarFirstStr";
constexpr char hallvarLastKey[] = "UINewGameInfoSetting_hallvarLastStr";
constexpr char roleFirstKey[] = "UINewGameInfoSetting_roleStrFirst";
constexpr char roleLastKey[] = "UINewGameInfoSetting_roleStrLast";

// Takes the name out of its fields when there is a forbidden word in it, and tells the player which.
bool IsForbidden(engine::TextInput& first, engine::TextInput& last, const char* tipsFormat) {
    // Both halves are joined before the check, so a word that begins in one field and ends in the
    // other is in the text too.
    std::string message;
    if (!SensitiveTextTool::CheackHasSensitiveText(first.GetText() + last.GetText(), tipsFormat, message)) {
        return false;
    }
    first.SetText("");
    last.SetText("");
    UIUtility::OpenSystemPopUpPanel2SingleSelect(message, "重新输入");
    return true;
}

}  // namespace

void UINewGameInfoSettingPanel::OnOpen() {
    // The exchange gives back the old value and sets the flag at once: false the first time, so
    // the fields are filled, and true from then on.
    if (!std::exchange(wasHere_, true)) {  // whoever comes back finds what he wrote
        auto& settings = engine::Settings();
        hallvarNameInputA->SetText(settings.GetText(hallvarFirstKey));
        hallvarNameInputB->SetText(settings.GetText(hallvarLastKey));
        userNameInputA->SetText(settings.GetText(roleFirstKey));
        userNameInputB->SetText(settings.GetText(roleLastKey));
    }
    WhileInUse(returnButton->clicked, [] { Tell(NewGameStepBack()); });
    WhileInUse(hallvarNameRandomButton->clicked, &UINewGameInfoSettingPanel::RandomHallvarName);
    WhileInUse(userNameRandomButton->clicked, &UINewGameInfoSettingPanel::RandomUserName);
    WhileInUse(confirmButton->clicked, &UINewGameInfoSettingPanel::Confirm);
    PanelCanvas().SetAlpha(0);
    carRect->SetPosition(car_HidePos);
    confirmButtonRect->SetPosition(confirmButton_HidePos);
}

engine::Routine UINewGameInfoSettingPanel::EnterAnim() {
    FadeTo(PanelCanvas(), 1, animationTimes);
    MoveTo(*carRect, car_ShowPos, animationTimes);
    MoveTo(*confirmButtonRect, confirmButton_ShowPos, animationTimes);
    co_await engine::Seconds(animationTimes + 0.2f);
}

void UINewGameInfoSettingPanel::RandomHallvarName() {
    hallvarNameInputA->SetText(RandomNameTool::NextHallvarName());
    hallvarNameInputB->SetText(RandomNameTool::NextHallvarLast());
}

void UINewGameInfoSettingPanel::RandomUserName() {
    // Only 0 is taken as a woman; every other value, such as -1, draws a man's name.
    constexpr int woman = 0, man = 1;  // and whoever has not chosen yet
    auto name =
        RandomNameTool::GetRandomNames(LocalSaveData::NewGame().NewGameSelectSex == woman ? woman : man);
    userNameInputA->SetText(name.first);
    userNameInputB->SetText(name.last);
}

bool UINewGameInfoSettingPanel::HasForbiddenName() {
    // The second name is checked only when the first has passed, so one press opens one message at
    // most and empties one name at most.
    return IsForbidden(*userNameInputA, *userNameInputB, "角色名称中含有敏感词汇：{0}") ||
           IsForbidden(*hallvarNameInputA, *hallvarNameInputB, "门派名称中含有敏感词汇：{0}");
}

void UINewGameInfoSettingPanel::Confirm() {
    const auto &hallvarFirst = hallvarNameInputA->GetText(), &hallvarLast = hallvarNameInputB->GetText();
    const auto &roleFirst = userNameInputA->GetText(), &roleLast = userNameInputB->GetText();
    // One empty field of the four is enough to stop here, before anything has been stored.
    if (hallvarFirst.empty() || hallvarLast.empty() || roleFirst.empty() || roleLast.empty()) {
        return UIUtility::OpenSystemPopUpPanel2SingleSelect("信息不完整，请输入完整信息", "确定");
    }
    if (HasForbiddenName()) return;

    auto& choices = LocalSaveData::NewGame();
    choices.NewGameUserNameFirst = roleFirst;
    choices.NewGameUserNameLast = roleLast;
    choices.NewGameUserHallvarNameFirst = hallvarFirst;
    choices.NewGameUserHallvarNameLast = hallvarLast;

    // The choices above serve the game that begins now; these four serve the next one. They are
    // set on one change and committed together.
    engine::Guarded("remembering the names for the next new game", [&] {
        engine::SettingsChange change(engine::Settings());
        change.Set(hallvarFirstKey, hallvarFirst);
        change.Set(hallvarLastKey, hallvarLast);
        change.Set(roleFirstKey, roleFirst);
        change.Set(roleLastKey, roleLast);
        change.Commit();
    });
    // Told after the choices are filled, so whoever hears it can read the names there.
    Tell(NewGameSettingConfirm());
}

}  // namespace Vellmoor
