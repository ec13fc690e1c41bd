/*
 * Plays a contest of dice whose numbers all come from CompetitionSystem; the page itself keeps no
 * result. Bind lays out the dice, the target and the action points. Until the throw, OnChangeLv
 * can raise the dice while the contest allows it. OnRollDic then takes the menu away and starts
 * Roll, which throws, fills the bar, lights the tiers, shows the result and at last sends
 * finished. No button acts while a die still moves.
 */
#include "ui/screens/story/cards/dice_page.h"

#include <algorithm>

#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "base/random.h"
#include "engine/widgets/widget_tweens.h"
#include "role/records/role_sp.h"
#include "role/xiake_extension.h"
#include "story/competition_system.h"
#include "ui/screens/story/story_sounds.h"

namespace Vellmoor {

namespace {

CompetitionSystem& Contest() {
    return System<CompetitionSystem>();
}

}  // namespace

void DicePage::Bind(const Shared<StoryCar>& /*car*/) {
    const auto& contest = Contest();
    // The same page is bound again for later contests, so the last use ends before the connections
    // below are made for the new one.
    EndUse();
    titleText->SetText("比" + contest.TargetAttributeName());
    targetNumber->SetText(Format("目标：{0:0.#}", {contest.TargetValue()}));
    ourNumber->SetText(Format("我方：{0:0.#}", {contest.SrcValue()}));
    progressFill->SetFill(0);
    // There must be a tier for each lamp, as both are walked with the same index.
    auto tiers = VictoryTiers(contest.TargetCount());
    for (size_t i = 0; i < tagLvs.size(); ++i) {
        tagLvs[i]->SetOn(false);
        tagLvText[i]->SetText(std::to_string(tiers[i]));
    }
    auto places = DrawPlaces();
    auto ranges = contest.DiceRanges();
    for (size_t i = 0; i < dice.size(); ++i) {
        dice[i]->OnSpawn();
        dice[i]->SetPosition(places[i]);
        dice[i]->SetLv(contest.DiceLvs()[i]);
        dice[i]->SetRange(ranges[i]);
    }
    menuGo->SetActive(true);
    resultImage->SetActive(false);
    SetPower();
    CheckChangeBtnEnable();
    WhileInUse(rollBtn->clicked, &DicePage::OnRollDic);
    WhileInUse(upBtn->clicked, &DicePage::OnChangeLv);
}

// Who has more than ten action points sees ten.
void DicePage::SetPower() {
    const auto& role = Contest().SelectRole();
    int32_t power = XiaKeExtension::GetXiaKeExecution(*role),
            most = XiaKeExtension::GetXiaKeMaxExecution(*role);
    for (size_t i = 0; i < exectionsToggles.size(); ++i) {
        // The first line shows as many marks as the role can have, the second lights those he has
        // left: with 3 of 5, five are seen and three are lit.
        exectionsToggles[i]->GetNode().SetActive(static_cast<int32_t>(i) < most);
        exectionsToggles[i]->SetOn(static_cast<int32_t>(i) < power);
    }
}

bool DicePage::AreDiceStill() const {
    return std::ranges::all_of(dice,
                               [](const auto& die) { return die->RollFinish() && die->ChangeFinish(); });
}

void DicePage::CheckChangeBtnEnable() {
    upBtn->SetInteractable(AreDiceStill() && Contest().CanChangeDicLv());
}

// Apart from each other, as long as there is room.
std::vector<engine::Vector2> DicePage::DrawPlaces() const {
    constexpr float apart = 150, edge = 75;
    constexpr int patience = 1000;
    // Places are drawn for the middle of a die, measured from the middle of the panel. With the
    // edge taken off, a panel 900 wide gives -375 to 375.
    auto room = dicePanel->Size() * 0.5f - engine::Vector2{edge, edge};
    auto within = [](float most) { return static_cast<float>(SharedRandom().Real(-most, most)); };
    std::vector<engine::Vector2> places;
    // The attempts are counted for all dice together. From the thousandth on, any place is taken,
    // even one too near, so the loop ends in a crowded panel too.
    for (int attempt = 1; places.size() < dice.size(); ++attempt) {
        engine::Vector2 place{within(room.x), within(room.y)};
        bool isFree =
            std::ranges::all_of(places, [&](auto taken) { return (taken - place).Length() >= apart; });
        if (isFree || attempt >= patience) places.push_back(place);
    }
    return places;
}

void DicePage::OnChangeLv() {
    // The same test as for the button, made again on the click, since the button is only brought
    // up to date at certain moments.
    if (!AreDiceStill() || !Contest().CanChangeDicLv()) return;
    // The contest changes first; levels, ranges and action points are read from it afterwards.
    Contest().ChangeDicLv();
    PlaySound(StorySound::Knock);
    auto ranges = Contest().DiceRanges();
    for (size_t i = 0; i < dice.size(); ++i) dice[i]->ChangeLv(Contest().DiceLvs()[i], ranges[i]);
    SetPower();
    engine::StartRoutine(*this, WaitForDice());
}

engine::Routine DicePage::WaitForDice() {
    // Locked while the dice change, then opened again only if the contest allows one more step.
    upBtn->SetInteractable(false);
    while (!AreDiceStill()) co_await engine::NextFrame();
    CheckChangeBtnEnable();
}

void DicePage::OnRollDic() {
    // The hidden menu is the sign that the dice have been thrown. Bind alone shows it again, so
    // each binding has one throw.
    if (!AreDiceStill() || !menuGo->IsActive()) return;
    menuGo->SetActive(false);
    engine::StartRoutine(*this, Roll());
}

engine::Routine DicePage::Roll() {
    // The points are settled before a die moves; the dice only show them.
    Contest().RollDicPoint();
    auto places = DrawPlaces();
    // Each die gets 0.15 more than the one before: 0.3, 0.45, 0.6. Points below zero are shown as
    // 0.
    for (size_t i = 0; i < dice.size(); ++i)
        dice[i]->Roll({0, -dicePanel->Height() * 0.4f}, 0.3f + 0.15f * static_cast<float>(i), places[i],
                      std::max(0, Contest().OurPoints()[i]));
    PlaySound(StorySound::Dice);
    while (!AreDiceStill()) co_await engine::NextFrame();
    co_await engine::Seconds(0.2f);
    co_await engine::FillTo(*progressFill, Contest().ResultProgress(), 1).With(engine::Ease::OutCirc);
    LightTiers();
    co_await ShowResult();
    // Sent last, since CarManager lets the card be dragged again on this signal, and the result
    // should have been seen by then.
    finished.Send();
}

void DicePage::LightTiers() {
    // One threshold for each lamp, in rising order: a progress of 0.8 lights the first two and
    // leaves the third dark.
    constexpr std::array thresholds = {0.5f, 0.75f, 1.f};
    for (size_t i = 0; i < tagLvs.size(); ++i) tagLvs[i]->SetOn(Contest().ResultProgress() >= thresholds[i]);
}

engine::Routine DicePage::ShowResult() {
    PlaySound(Contest().CompetitionResult() == "1" ? StorySound::Bell : StorySound::Knock);
    resultImage->SetActive(true);
    resultText->SetText(Contest().ResultDesc());
    countNumberText->SetText(std::to_string(Contest().OurPointCount()));
    // The number starts at double size and shrinks to its own. Roll waits for this before it goes
    // on.
    countNumberText->GetNode().SetLocalScale({2, 2, 1});
    co_await engine::ScaleTo(countNumberText->GetNode(), {1, 1, 1}, 0.6f);
}

}  // namespace Vellmoor
