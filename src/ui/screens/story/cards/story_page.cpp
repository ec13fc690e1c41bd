/*
 * Lays a story card out on paper. Bind fills picture, stars and texts, then lets the ways of a
 * crossroads and the two opponents decide whether they appear; the two answers take the place when
 * neither does. The card is remembered, because ShowChoices can be called again later to show
 * prices for a different worker. Whoever is the worker at present is read from the system each
 * time and not stored here.
 */
#include "ui/screens/story/cards/story_page.h"

#include "adventure/cards/answering.h"
#include "adventure/cards/prices.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "base/utf8.h"
#include "role/records/role_sp.h"
#include "role/xiake_extension.h"
#include "ui/framework/utility/ui_utility.h"
#include "world/story_car_picture.h"

namespace Vellmoor {

using Side = StoryCar::Side;

std::string TellPrices(const StoryCar& car, Side side, const char* between) {
    std::vector<std::string> lines;
    // The left side always tells its prices. The right one stays empty if the card can only be let
    // be.
    if (side == Side::Left || !CanOnlyLetItBe(car))
        for (const auto& price : PricesOf(car, side)) lines.push_back(price.text);
    return Join(lines, between);
}

// --- Whoever stands against whom ---

void CarOpponent::ShowFighter(const Shared<RoleSP>& role, const std::string& name,
                              const std::string& number) {
    // Without a role there is neither face nor detail button, but name and number are still shown.
    faceGo->SetActive(role != nullptr);
    detailBtn->GetNode().SetActive(role != nullptr);
    nameText->SetText(name);
    numberText->SetText(number);
    if (!role) return;
    headAvata->Bind(role->LiHuiData.Get());
    // The click holds the role itself, so that it outlives the caller's pointer.
    WhileInUse(detailBtn->clicked, [role] { UIUtility::OpenLookRoleDetail(role); });
}

void CarWay::Bind(const std::string& text, std::function<void()> take) {
    wayText->SetText(text);
    WhileInUse(wayBtn->clicked, std::move(take));
}

// --- The page ---

void StoryPage::Bind(const Shared<StoryCar>& car) {
    car_ = car;
    auto picture = GetStoryCarPicture(std::string(car->story->picture));
    pic->GetNode().SetActive(picture != nullptr);
    if (picture) pic->SetSprite(picture);
    starsGo->SetActive(car->level > 0);
    for (size_t i = 0; i < stars.size(); ++i) {
        // Two levels make a star. Level 3 lights the first (3 > 1), shows the second unlit (3 >=
        // 3) and hides the third, which needs 5.
        auto needed = 2 * static_cast<int32_t>(i) + 1;  // the second half lights it
        stars[i]->GetNode().SetActive(car->level >= needed);
        stars[i]->SetOn(car->level > needed);
    }
    descText->SetText(car->desc);
    // A copy, so that adding the tips does not change the card's own feedback.
    auto told = car->feedback;
    told.insert(told.end(), car->tips.begin(), car->tips.end());
    feedbackText->SetText(Join(told, "　"));
    ShowWays();
    ShowSides();
    // Reads what ShowWays and ShowSides have just switched, so it has to come after both.
    choicesGo->SetActive(!waysGo->IsActiveSelf() && !sidesGo->IsActiveSelf());
    ShowChoices();
}

void StoryPage::ShowChoices() {
    // Also called from outside, when the card may show ways or opponents instead.
    if (!choicesGo->IsActiveSelf()) return;
    ShowChoice(Side::Left, *leftText, *leftPriceText);
    ShowChoice(Side::Right, *rightText, *rightPriceText);
    SelectSide(0, false);
    ShowWorker();
}

void StoryPage::ShowChoice(Side side, Label& text, Label& price) const {
    text.SetText(AnswerText(*car_, side));
    price.SetText(TellPrices(*car_, side, "\n"));
    price.SetColor(CanAnswer(*car_, side) ? canColor : cantColor);
}

void StoryPage::SelectSide(float way, bool isMeant) {
    constexpr float away = 0.35f;
    // To the right, the left answer fades to 0.35 and the right one stays full, or vanishes once
    // it is meant. A way of 0 shows both in full.
    float chosen = isMeant ? 0 : 1;
    leftGo->SetAlpha(way > 0 ? away : way < 0 ? chosen : 1);
    rightGo->SetAlpha(way < 0 ? away : way > 0 ? chosen : 1);
}

void StoryPage::ShowWorker() {
    const auto& worker = System<XingXiaSystem>().currentWorker;
    // The place can be shown without a face: the card may ask for it while nobody is chosen.
    workerGo->SetActive(worker || car_->showsWorker);
    workerHead->GetNode().SetActive(worker != nullptr);
    if (worker) workerHead->Bind(worker->LiHuiData.Get());
}

void StoryPage::ShowWays() {
    waysGo->SetActive(!car_->branches.empty());
    for (size_t i = 0; i < ways.size(); ++i) {
        bool isThere = i < car_->branches.size();
        // Done here for every way, as CarWay::Bind does not do it and a hidden way would keep its
        // old click.
        ways[i]->EndUse();
        ways[i]->GetNode().SetActive(isThere);
        if (isThere)
            ways[i]->Bind(car_->branches[i].text, [this, i] {
                // Nothing is sent if the branch was not accepted, so the page stays as it is.
                if (AnswerBranch(*car_, i)) answered.Send();
            });
    }
}

void StoryPage::ShowSides() {
    bool isDuel = car_->type == CarType::SingleCombat, isContest = car_->type == CarType::CompetitionReady;
    sidesGo->SetActive(isDuel || isContest);
    // Both are let go before the kind of card is known, because ShowFighter connects a click and
    // does not drop the former one.
    ourSide->EndUse();
    enemySide->EndUse();
    const auto& worker = System<XingXiaSystem>().currentWorker;
    // The number under a fighter is his martial strength, read anew each time the page is bound.
    auto showFighter = [](CarOpponent& side, const Shared<RoleSP>& role) {
        if (role)
            side.ShowFighter(role, role->Name(), Format("武力{0}", {XiaKeExtension::GetXiaKeWuLi(*role)}));
    };
    if (isDuel) {
        showFighter(*ourSide, worker);
        showFighter(*enemySide, car_->opponents.empty() ? nullptr : car_->opponents[0]);
    } else if (isContest) {
        // In a contest the card brings names and numbers ready as text; the other side is a task
        // without a role, hence no face.
        const auto& contest = car_->contest;
        ourSide->ShowFighter(worker, contest.ourName, contest.ourNumber);
        enemySide->ShowFighter(nullptr, contest.title, contest.targetNumber);
    }
}

}  // namespace Vellmoor
