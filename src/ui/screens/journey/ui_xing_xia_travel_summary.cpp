/*
 * Two windows that close a journey: one adds up what it has brought, the other tells of a bad end
 * with a text and a picture. Both are filled through Bind and do nothing more than close on their
 * button.
 */
#include "ui/screens/journey/ui_xing_xia_travel_summary.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "role/attributes/base_attributes.h"
#include "role/purse/personal_money.h"
#include "role/records/role_sp.h"
#include "sect/hallvar_system.h"
#include "travel/traveller.h"
#include "world/story_car_picture.h"

namespace Vellmoor {

void UIXingXiaTravelSummary::OnOpen() {
    WhileInUse(closeBtn->clicked, [this] { Close(); });
}

void UIXingXiaTravelSummary::Bind(const ShowTravelSummary& summary) {
    auto traveller = TravelRole();
    if (!traveller) return;
    const auto& before = summary.record;
    auto& sect = System<HallvarSystem>();
    // The record holds the totals from before the journey, so the gain is the difference: 340 now
    // against 300 then shows 40.
    auto gained = [&](const char* attribute, int32_t then) {
        return Format("累积获得{0}经验：{1}",
                      {attribute, XiaKeExtension::GetXiaKeBaseAttributeSumExp(*traveller, attribute) - then});
    };
    // His purse and the sect's are added together, so silver that merely passed between them
    // counts neither as gain nor as loss. TotalMoneyLiang must be summed the same way.
    int32_t money = XiaKeExtension::GetPersonalMoneyLiang(*traveller) + sect.GetHallvarMoney().liang;
    exploreBenifitText->SetText(
        Format("累计获得游历点：{0}\n马力消耗：{1}\n剩余游历点：{2}\n剩余游历点转化全属性经验：{3}\n{4}\n{5}"
               "\n{6}\n{7}\n{8}\n银两：{9}两\n声望：{10}",
               {summary.gainedPoints, summary.horsePower, summary.pointsLeft, summary.exp,
                gained("外功", before.WaigongExp), gained("内功", before.NeigongExp),
                gained("轻功", before.QinggongExp), gained("智慧", before.ZhihuiExp),
                gained("管理", before.GuanliExp), money - before.TotalMoneyLiang,
                sect.GetShengWang() - before.Shengwang}));
}

void UITravelOverPopUpWin::OnOpen() {
    WhileInUse(jiesuanBtn->clicked, [this] { Close(); });
}

void UITravelOverPopUpWin::Bind(const ShowTravelOver& over) {
    overText->SetText(over.text);
    overImage->SetSprite(GetStoryCarPicture(over.picture));
}

}  // namespace Vellmoor
