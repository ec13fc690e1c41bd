/*
 * Runs one throw of the dice in a contest, from the first look to the verdict. Bind takes the
 * player's data and the current round and lays out the dice; after that the player may spend
 * strength on better dice, as often as it helps, and then throw once. The contest system works out
 * levels, chances and points, and the window shows them: RollDic has the result before a die
 * moves, then CountPoints and ShowResult tell it step by step. Closing hands the result back.
 * Until the dice lie still, neither strength nor a throw is accepted.
 */
#include "ui/screens/story/contest/ui_run_competition_win.h"

#include <algorithm>
#include <cmath>

#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "base/lines.h"
#include "base/random.h"
#include "engine/loop/call_after.h"
#include "engine/widgets/widget_tweens.h"
#include "game/tables/element_sets.h"
#include "log/game_debug.h"
#include "role/condition/rest.h"
#include "role/records/role_sp.h"
#include "role/xiake_extension.h"
#include "script/script_names.h"
#include "story/game_avg_system.h"
#include "story/tables/competition_table.h"
#include "ui/screens/story/scene/where_the_player_is.h"
#include "ui/screens/story/story_sounds.h"
#include "world/story_car_picture.h"

namespace Vellmoor {

namespace {

ComCompetitionSystem& Contest() {
    return System<ComCompetitionSystem>();
}

std::string WhatPowerAdds(const ComCompetitionData& player) {
    // Chances are fractions. A gain of 0.05 to 0.12 reads "5% - 12%"; if both round to the same
    // number, it is told once.
    if (player.winPro >= 1) return "稳赢，不必再费力。";
    auto [least, most] = player.upWinPro;
    if (most <= 0) return "再费力也没有用。";
    auto low = std::lround(least * 100), high = std::lround(most * 100);
    return low == high ? Format("成功率增加{0}%", {low}) : Format("成功率增加{0}% - {1}%", {low, high});
}

// The least sum is that of all the least points, the greatest that of all the most.
DicePointRange SumOf(const std::array<DicePointRange, diceCount>& dice) {
    DicePointRange sum;
    for (const auto& die : dice) sum = {sum.least + die.least, sum.most + die.most};
    return sum;
}

// What somebody says as the dice lie still, before anything is counted.
std::string FirstWords(int32_t points, int32_t needed, int32_t greatness) {
    // If 18 are needed, 20 wins plainly, 18 and 19 narrowly; 17 loses narrowly and 16 plainly. A
    // greater victory goes before all of these.
    constexpr int32_t close = 2;
    int32_t ahead = points - needed;
    const char* set = greatness > 0    ? "骰子·大胜"
                      : ahead >= close ? "骰子·胜"
                      : ahead >= 0     ? "骰子·险胜"
                      : ahead > -close ? "骰子·险败"
                                       : "骰子·败";
    auto words = Lines(ElementSets::GetElementSetsStrValue(set));
    return SharedRandom().Element(words);
}

// The last one is waited for a little longer.
float HeldInHand(size_t die) {
    // With five dice: 0.3, 0.5, 0.7, 0.9 and then 1.45 seconds. The growing wait lets them land
    // one after another, in the order in which they are counted.
    return 0.3f + 0.2f * static_cast<float>(die) + (die + 1 == diceCount ? 0.35f : 0);
}

}  // namespace

void UIRunCompetitionWin::OnOpen() {
    // The window may have been used before, so every trace of a former contest is cleared before
    // Bind fills it.
    targetNumber->SetText("对方：0");
    ourNumber->SetText("我方：0");
    for (const auto& fill : {progressFill, sureFill, reachFill}) fill->SetFill(0);
    for (const auto& toggle : tagLvs) toggle->SetOn(false);
    for (const auto& text : tagLvText) text->SetText("0");
    menuGo->SetActive(true);
    overBtn->GetNode().SetActive(false);
    resultImage->GetNode().SetActive(false);
    countNumberText->GetNode().SetActive(false);
    tableLight->GetNode().SetActive(false);
    gainedText->SetText("");
    // A maximum of 0 hides all the marks of strength.
    SetPower(0, 0);
    WhileInUse(rollBtn->clicked, &UIRunCompetitionWin::OnRollDic);
    WhileInUse(upBtn->clicked, &UIRunCompetitionWin::OnChangeLv);
    WhileInUse(overBtn->clicked, &UIRunCompetitionWin::OnOverClick);
}

void UIRunCompetitionWin::OnClose() {
    data_ = nullptr;
    role_ = nullptr;
}

void UIRunCompetitionWin::Bind(const PlayContest& asked) {
    data_ = asked.player;
    role_ = FindRole(data_->ownerKey);
    const auto* round = Contest().CurrentRound();
    // Without a role or a round nothing below could be shown. The contest is given up and ended
    // the usual way, so that whoever waits for the result still hears one.
    if (!role_ || round == nullptr) {
        GameDebug::LogError("比拼角色为空：" + data_->ownerKey);
        Contest().GiveUp();
        return OnOverClick();
    }
    const auto& target = round->targetReslutData;
    auto picture = GetStoryCarPicture(asked.picture);
    place->SetSprite(picture ? picture : WhereThePlayerIs());
    titleText->SetText("比" + data_->attrName);
    ourSide->ShowRole(role_);
    // Three kinds of opponent: somebody with a role, a face named in the table, or a mere thing,
    // which gets the picture of the scene.
    if (round->IsAgainstSomebody(*data_))
        targetSide->ShowRole(FindRole(target.ownerKey));
    else if (const auto& face = round->comTable->face; !face.empty())
        targetSide->ShowFace(round->comTable->tag, System<GameAVGSystem>().PortraitFor(face));
    else
        targetSide->ShowThing(round->comTable->tag, asked.picture);
    // The dice come before ShowChances, which asks them whether they lie still.
    CreateDices();
    SetPower(role_->Exection, XiaKeExtension::GetXiaKeMaxExecution(*role_));
    targetNumber->SetText(Format("对方：{0}", {std::lround(target.attrSumNum)}));
    ourNumber->SetText(Format("我方：{0}", {std::lround(data_->attrSumNum)}));
    ShowTiers();
    ShowChances();
    ShowReach(0);
}

void UIRunCompetitionWin::ShowTiers() {
    // Bind has made sure that there is a round; from here on it is taken for granted.
    const auto& round = *Contest().CurrentRound();
    auto tiers = VictoryTiers(round.targetWinCount);
    for (size_t i = 0; i < tiers.size(); ++i) {
        tagLvText[i]->SetText(std::to_string(tiers[i]));
        tagExpText[i]->SetText(Format("{0}经验{1}", {data_->attrName, round.comExps[i]}));
    }
    // The first tier is the least that wins; the last one fills the bar.
    goalText->SetText(Format("五颗骰子加起来，满{0}点就赢", {tiers.front()}));
}

void UIRunCompetitionWin::ShowChances() {
    probTipsText->Tell(InPercent(data_->winPro));
    upTipsText->SetText(WhatPowerAdds(*data_));
    restText->SetText(TellNextPoint(*role_));
    upBtn->SetInteractable(CanUseChangeLv());
}

void UIRunCompetitionWin::ShowReach(float seconds) {
    // At least 1, since it divides both sums.
    auto whole =
        static_cast<float>(std::max(1, VictoryTiers(Contest().CurrentRound()->targetWinCount).back()));
    auto sum = SumOf(data_->diceRanges);
    // If the last tier is 24 and the dice give 9 to 30, the sure part fills to 0.375 and the reach
    // is cut off at 1.
    engine::FillTo(*sureFill, std::min(1.f, static_cast<float>(sum.least) / whole), seconds);
    engine::FillTo(*reachFill, std::min(1.f, static_cast<float>(sum.most) / whole), seconds);
    reachText->SetText(Format("能掷{0}到{1}点", {sum.least, sum.most}));
}

void UIRunCompetitionWin::SetPower(int32_t power, int32_t maximum) {
    for (size_t i = 0; i < exectionsToggles.size(); ++i) {
        // Marks up to the maximum are visible, and those up to the present strength are lit.
        exectionsToggles[i]->GetNode().SetActive(static_cast<int32_t>(i) < maximum);
        exectionsToggles[i]->SetOn(static_cast<int32_t>(i) < power);
    }
}

void UIRunCompetitionWin::CreateDices() {
    // Old dice go first; otherwise the list would hold both sets and no longer match the data by
    // index.
    DestroyAllWidget<StoryCompetitionDic>();
    auto places = RollRandomPos(diceCount);
    for (size_t i = 0; i < diceCount; ++i) {
        auto& die = AddWidget<StoryCompetitionDic>(dicTemplate, dicePanel);
        die.SetPosition(places[i]);
        die.SetLv(data_->diceLvs[i]);
        die.SetRange(data_->diceRanges[i]);
    }
}

// Apart from each other, as long as there is room.
std::vector<engine::Vector2> UIRunCompetitionWin::RollRandomPos(size_t count) const {
    constexpr int patience = 1000;
    constexpr float closer = 0.9f;
    float apart = 190;
    auto leftTop = Rect::Of(*diceBorderLeftTop)->Position();
    auto rightBottom = Rect::Of(*diceBorderRightBottom)->Position();
    auto between = [](float low, float high) { return static_cast<float>(SharedRandom().Real(low, high)); };
    std::vector<engine::Vector2> places;
    for (int attempt = 1; places.size() < count; ++attempt) {
        // Height grows upwards here, so the lower corner gives the smaller y.
        engine::Vector2 place = {between(leftTop.x, rightBottom.x), between(rightBottom.y, leftTop.y)};
        bool isFree =
            std::ranges::all_of(places, [&](auto taken) { return (taken - place).Length() >= apart; });
        if (isFree)
            places.push_back(place);
        else if (attempt % patience == 0)
            apart *= closer;  // the table of a wide window is low
    }
    return places;
}

bool UIRunCompetitionWin::CanRollDic() const {
    // Asks every die, since a single one that still moves keeps both buttons from working.
    return std::ranges::all_of(GetWidgetList<StoryCompetitionDic>(),
                               [](const auto& die) { return die->RollFinish() && die->ChangeFinish(); });
}

bool UIRunCompetitionWin::CanUseChangeLv() const {
    // Strength can be spent if some of it is left and it could still raise the chance.
    return CanRollDic() && data_->upWinPro.second > 0 && XiaKeExtension::GetXiaKeExecution(*role_) > 0;
}

void UIRunCompetitionWin::OnChangeLv() {
    if (!CanUseChangeLv()) return;
    // Taken beforehand, because SpendEffort changes the same data.
    int32_t before = InPercent(data_->winPro);
    Contest().SpendEffort(*data_, *role_);
    int32_t gained = InPercent(data_->winPro) - before;
    PlaySound(StorySound::Knock);
    auto dice = GetWidgetList<StoryCompetitionDic>();
    // All dice are told; those whose level has not risen ignore it.
    for (size_t i = 0; i < dice.size(); ++i) dice[i]->ChangeLv(data_->diceLvs[i], data_->diceRanges[i]);
    SetPower(role_->Exection, XiaKeExtension::GetXiaKeMaxExecution(*role_));
    // The dice have just begun to change, so this locks the button; WaitForDice opens it again.
    ShowChances();
    ShowReach(0.5f);
    // The gain is the difference of two rounded numbers and can be 0 though the dice improved.
    // Then words take its place.
    gainedText->SetText(gained > 0 ? Format("+{0}%", {gained}) : "骰子更好了");
    gainedText->GetNode().SetLocalScale({1.6f, 1.6f, 1});
    engine::ScaleTo(gainedText->GetNode(), {1, 1, 1}, 0.4f);
    engine::StartRoutine(*this, WaitForDice());
}

// The button is usable again once they lie still.
engine::Routine UIRunCompetitionWin::WaitForDice() {
    while (!CanRollDic()) co_await engine::NextFrame();
    // Asked anew and not simply switched on: the last strength may be gone.
    upBtn->SetInteractable(CanUseChangeLv());
}

void UIRunCompetitionWin::OnRollDic() {
    // The hidden menu marks a throw that has begun, so a second click does not throw again.
    if (!CanRollDic() || !menuGo->IsActive()) return;
    menuGo->SetActive(false);
    engine::StartRoutine(*this, RollDic());
}

engine::Routine UIRunCompetitionWin::RollDic() {
    // Fixes the points before anything moves; the dice and the counting below read them from the
    // data.
    Contest().RollDicData(*data_, *role_);
    auto places = RollRandomPos(diceCount);
    auto dice = GetWidgetList<StoryCompetitionDic>();
    auto hand = Rect::Of(*handPlace)->Position();
    for (size_t i = 0; i < dice.size(); ++i)
        dice[i]->Roll(hand, HeldInHand(i), places[i], data_->dicePoints[i]);
    PlaySound(StorySound::Dice);
    // Each part waits for the one before, so the verdict does not come before the last die is
    // counted.
    co_await CountPoints();
    co_await engine::Seconds(0.3f);
    co_await ShowResult();
}

// Each die counts as soon as it lies there, so that the last one can still decide.
engine::Routine UIRunCompetitionWin::CountPoints() {
    int32_t sum = 0;
    reachText->SetText("");
    auto dice = GetWidgetList<StoryCompetitionDic>();
    for (size_t i = 0; i < dice.size(); ++i) {
        while (!dice[i]->RollFinish()) co_await engine::NextFrame();
        PlaySound(StorySound::Knock);
        // Added up from the data and not from the numbers on the dice, which flicker while they
        // roll.
        sum += data_->dicePoints[i];
        reachText->SetText(Format("掷出{0}点", {sum}));
        auto progress = GradeOf(sum, Contest().CurrentRound()->targetWinCount).progress;
        // The tiers are checked at each step of the filling, so a mark lights up as the bar
        // reaches it.
        engine::FillTo(*progressFill, progress, 0.2f).OnStep([this] { LightTiers(); });
    }
}

void UIRunCompetitionWin::LightTiers() {
    // One threshold for each tier mark, in the same order. Marks are only switched on here; OnOpen
    // puts them out.
    constexpr std::array thresholds = {0.5f, 0.75f, 1.f};
    for (size_t i = 0; i < tagLvs.size(); ++i)
        if (progressFill->Fill() >= thresholds[i]) tagLvs[i]->SetOn(true);
}

void UIRunCompetitionWin::LightUp() {
    tableLight->GetNode().SetActive(true);
    // Starts from nothing, or the light would flash at its former strength before it fades in.
    tableLight->SetColor(tableLight->GetColor().WithAlpha(0));
    engine::FadeTo(*tableLight, 0.6f, 0.4f);
    for (const auto& die : GetWidgetList<StoryCompetitionDic>()) die->Shine();
}

engine::Routine UIRunCompetitionWin::ShowResult() {
    const auto& round = *Contest().CurrentRound();
    // The result is kept as text: "1" is a victory, and anything else counts as lost.
    bool isWon = round.CompetitionResult == "1";
    if (isWon) LightUp();
    if (isWon) PlaySound(round.CompetitionResultLv > 0 ? StorySound::Gong : StorySound::Bell);
    resultImage->GetNode().SetActive(true);
    resultText->SetText(round.ResultDesc);
    int needed = VictoryTiers(round.targetWinCount).front();
    // A lost contest passes 0, so that no greater victory is spoken of.
    firstWordsText->SetText(FirstWords(data_->pointCount, needed, isWon ? round.CompetitionResultLv : 0));
    // With 15 points where 18 are needed, 3 are missing. After a victory the line is hidden, as
    // the difference would be 0 or less.
    neededText->SetText(Format("要{0}点才算胜，差{1}点。", {needed, needed - data_->pointCount}));
    neededText->GetNode().SetActive(!isWon);
    countNumberText->GetNode().SetActive(true);
    countNumberText->GetNode().SetLocalScale({2, 2, 1});
    countNumberText->SetText(std::to_string(data_->pointCount));
    verdictText->SetText(isWon ? "胜" : "负");
    countNumberText->SetColor(isWon ? wonColor : lostColor);
    verdictSeal->SetColor(isWon ? engine::Color() : lostColor);
    verdictSeal->GetNode().SetLocalScale({2.4f, 2.4f, 1});
    engine::ScaleTo(verdictSeal->GetNode(), {1, 1, 1}, 0.3f);
    // This one is waited for, so the button that ends the contest appears once the number has
    // settled after 0.6 seconds.
    co_await engine::ScaleTo(countNumberText->GetNode(), {1, 1, 1}, 0.6f);
    overBtn->GetNode().SetActive(true);
}

void UIRunCompetitionWin::OnOverClick() {
    const auto* round = Contest().CurrentRound();
    // Copied before the callback, which may end the round it is read from. Without a round the
    // contest counts as lost.
    auto result = round == nullptr ? "0" : round->CompetitionResult;
    Contest().CompetitionOverCallback();
    // Whoever asked for the contest is told before the window closes.
    Tell(ComCompetitionOver{result});
    Close();
}

}  // namespace Vellmoor
