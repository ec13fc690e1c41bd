/*
 * Fills the stable's stalls with the horses in use, and the choice with those that are not. The
 * base windows do the showing; the code here gives them names, pictures and texts, and the lambdas
 * that put a horse in or take it out. The lists are read afresh at each call, so a change shows as
 * soon as a window asks again.
 */
#include "ui/screens/land/travel/stable_windows.h"

#include "articles/article_facts.h"
#include "articles/records/article_instance_sp.h"
#include "articles/stable.h"
#include "base/format.h"
#include "game/records/game_runtime_data.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/screens/land/action_pictures.h"

namespace Vellmoor {

namespace {

std::string PictureOf(ArticleInstanceSP& horse) {
    auto icon = ArticleFacts::Icon(horse);
    return icon.empty() ? "" : PictureOfAction(icon);
}

std::string DescOf(ArticleInstanceSP& horse) {
    // The words handed to GetHorseValue are keys as well as text: changing one changes which value
    // is asked for.
    return ArticleFacts::Desc(horse) +
           Format("\n\n马力：{0}\n马力恢复速度：{1}/旬\n提供额外负重：{2}\n",
                  {GetHorseValue(horse, "马力"), GetHorseValue(horse, "马力恢复速度"),
                   GetHorseValue(horse, "负重")});
}

}  // namespace

std::vector<Stall> UIStablePopUpWin::Taken() const {
    std::vector<Stall> stalls;
    for (const auto& horse : GetEquipedHorseList()) {
        stalls.push_back({.name = ArticleFacts::Name(*horse),
                          .picture = PictureOf(*horse),
                          .desc = DescOf(*horse),
                          .giveUp = [horse] { UnEquipHorse(*horse); },
                          .canGiveUp =
                              [horse] {
                                  // Asked when the player wants to give the horse up, not when the
                                  // stall is drawn, so the answer is current.
                                  return horse->CanUnEquip() ? Verdict::Yes()
                                                             : Verdict::No("装备马匹当旬无法卸下或更换");
                              }});
    }
    return stalls;
}

size_t UIStablePopUpWin::StallCount() const {
    // A negative limit cast to size_t would become a huge number, and ShowStalls would add free
    // stalls almost without end.
    return static_cast<size_t>(std::max(0, GetHorseLimit()));
}

std::string UIStablePopUpWin::Title() const {
    int now = GameRuntimeData::Instance()->CurrentHorsePower, most = GetEquipedHorseMaxPower();
    auto power = std::to_string(now);
    // A present power of -5 is shown in red; the warning about travel depends on the maximum alone
    // being below 0.
    return Format("马力：{0}/{1}{2}\n马力恢复速度：{3}马力/旬\n提供额外负重：{4}",
                  {now < 0 ? "<color=red>" + power + "</color>" : power, most,
                   most < 0 ? "（当前马力超载，无法进行远行）" : "", GetEquipedHorseMaxRecoverPower(),
                   GetEquipedHorseMaxWeight()});
}

void UIStablePopUpWin::AskForNew(std::function<void()> taken) {
    ZRUIManager::Instance().OpenUI<UISelectHorsePopUpWin>().Bind(std::move(taken));
}

std::vector<PickedThing> UISelectHorsePopUpWin::Things() const {
    std::vector<PickedThing> things;
    for (const auto& horse : GetHorseList()) {
        if (horse->Equiped()) continue;
        things.push_back(
            {ArticleFacts::Name(*horse), PictureOf(*horse), DescOf(*horse), [horse] { EquipHorse(*horse); }});
    }
    return things;
}

}  // namespace Vellmoor
