/*
 * Fills a window's list with hero cards, one per frame, so that a long list doesn't hold up a
 * single frame. The functions return a routine that the caller starts and keeps; ShowHeroCards
 * clears the old cards at the call itself, AddHeroCards leaves them and appends.
 */
#include "ui/screens/guan_li/people/hero_cards.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "game/config/game_setting.h"
#include "role/condition/health.h"
#include "role/identity/identity.h"
#include "role/records/role_sp.h"
#include "role/xiake_system.h"
#include "ui/framework/windows/shared_widgets.h"
#include "ui/screens/cards/long_list.h"
#include "ui/screens/cards/ui_xia_ke_car_item.h"
#include "ui/screens/guan_li/people/look_at_first.h"
#include "work/duties.h"

namespace Vellmoor {

namespace {

// A face is composed when it is first seen.
constexpr size_t cardsAtOnce = 0, cardsInEachFrame = 1;

// Strictly below: at exactly 0.3 the card still shows the duty.
constexpr float badlyHurt = 0.3f;  // of his hit points

}  // namespace

std::vector<Shared<RoleSP>> GodsToBeSeen() {
    if (!GameSetting::Setting().DISPLY_GOD_ROLE) return {};
    return System<XiaKeSystem>().GetRoleGods();
}

// The list is copied into the callback, since cards are made over later frames when the caller's
// vector may be gone. The window is held by reference and must outlive the routine.
engine::Routine AddHeroCards(ZRUIBase& window, const engine::Handle<engine::Node>& content,
                             const std::vector<Shared<RoleSP>>& people) {
    return FillLongList(
        people.size(), cardsAtOnce, cardsInEachFrame, [&window, content, people](size_t index) {
            auto& card = window.AddWidget<UIXiaKeCarItem>(OriginalOf<UIXiaKeCarItem>("GuanLi"), content);
            card.Bind(people[index], [people](const auto& role) { LookAtFirst(role, people); });
            // Only mortals have a wound or a duty to show, and a bad wound takes the place of the
            // duty.
            if (XiaKeExtension::GetRoleGodType(*people[index]) == RoleGodType::None) {
                bool isHurt = XiaKeExtension::GetHpPrecent(*people[index]) < badlyHurt;
                card.SetState(isHurt ? "伤得不轻" : DutyOf(people[index]));
                return;
            }
            card.SetState("一方神明");
            card.HideGrade();  // nobody trains them
        });
}

engine::Routine ShowHeroCards(ZRUIBase& window, const engine::Handle<engine::Node>& content,
                              const std::vector<Shared<RoleSP>>& people) {
    window.DestroyAllWidget<UIXiaKeCarItem>();
    return AddHeroCards(window, content, people);
}

}  // namespace Vellmoor
